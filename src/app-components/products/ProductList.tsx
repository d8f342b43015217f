/*
 * Lists a task's products and puts a button below them for moving on. The parent holds the
 * statuses and decides when the task is complete; the list looks up each product's status by id
 * and passes the presses upwards. The button stays below the list instead of scrolling with it.
 */
import { useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type ComponentAction } from '../actions';
import { Button } from '../Button';
import { family } from '../form/formFieldStyles';
import { componentTheme } from '../theme';
import { Product } from './Product';
import { ProductStyles } from './productStyles';

const { color, font } = tokens.qo;

type ProductListProps = {
  products?: readonly OrderProduct[] | null;
  /** By product id. A product without a status is pending. */
  extraData?: Readonly<Record<string, string>>;
  /** Whether the worker may continue. */
  completed?: boolean;
  /**
   * Handed to the memoized rows as it is, like the edit handler; a new function on each render
   * makes all the mounted rows render again.
   */
  onProductPressHandler?: (action: ComponentAction<'SELECT', OrderProduct>) => void;
  onEditPressHandler?: (action: ComponentAction<'EDIT', OrderProduct>) => void;
  onSubmitHandler?: () => void;
  regularFont?: string;
};

export function ProductList(props: ProductListProps) {
  // Besides the lookup, extraData goes to the FlatList, which otherwise would not notice a changed
  // status while the products stay the same. Pass a new object for each change, not a mutated one.
  const { extraData, completed = false, regularFont } = props;
  // Keeps one style object per font, so that the memoized rows do not see a new prop each time.
  const textFont = useMemo(() => family(regularFont), [regularFont]);
  return (
    <View style={styles.page}>
      <FlatList
        data={props.products}
        extraData={extraData}
        keyExtractor={({ id }) => String(id)}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => (
          <Product
            product={item}
            status={extraData?.[item.id]}
            regularFont={textFont}
            onPressHandler={props.onProductPressHandler}
            onEditHandler={props.onEditPressHandler}
          />
        )}
      />
      <Button
        text={componentTheme.string.next}
        textStyle={[styles.label, textFont]}
        disabled={!completed}
        onPress={props.onSubmitHandler}
        containerStyle={[styles.next, completed && styles.active]}
      />
    </View>
  );
}

/**
 * Defined outside the list so that its identity is stable; an inline component would be mounted
 * anew on each render.
 */
const Separator = () => <View style={ProductStyles.separator} />;

/**
 * The button scales with rem but does not get lower than 44. The active colour comes last and so
 * replaces the grey.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  next: {
    alignSelf: 'center',
    width: '90%',
    minHeight: 44,
    height: rem(40),
    marginVertical: rem(16),
    borderRadius: rem(5),
    backgroundColor: color.neutral.x300,
  },
  active: { backgroundColor: color.brand.primary },
  label: { ...typeface(font.heading5), textTransform: 'uppercase', color: color.neutral.x100 },
});
