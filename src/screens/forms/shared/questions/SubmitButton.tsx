/*
 * Draws a form page's submit button from two sources: the page's own state, read through
 * `usePage`, and the submission record in the Redux store. The page state decides the grey colour
 * and the loading indicator, while the store decides whether the label becomes the upgrade text.
 * Nothing is validated here, so a press goes straight to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/app-components/Button';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { PRODUCT_STATE } from '@/model/Submission';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { font, typeface } from '@/theme/font';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { type Page, usePage } from './page';

type Props = {
  page: Page;
  title?: string;
  product?: OrderProduct;
  questId?: string;
  onPress: () => void;
};

/** Grey while the page is invalid, but still pressable: pressing it shows the errors. */
export function SubmitButton({ page, title, product, questId, onPress }: Props) {
  const isIncomplete = usePage(page, ({ errors }) => Object.keys(errors).length > 0);
  // One pending answer is enough to show the loading state, even while `isBusy` itself is false.
  const isBusy = usePage(page, (state) => state.isBusy || state.pendingAnswers > 0);
  const isInCart = useAppSelector((state) => {
    const record = selectors.SubmissionSelector.getSubmission(state, questId ?? '');
    const states = record?.productState ?? {};
    // Either id counts: the product's own or the one in `relatingTo`. `id &&` skips undefined ids,
    // so without a product the result is false and the button keeps `title`.
    return [product?.id, product?.relatingTo].some(
      (id) => id && states[id] === PRODUCT_STATE.IN_CART,
    );
  });
  return (
    <Button
      text={isInCart ? strings.upgrade : title}
      image={product ? image.icon.SuccessSmall : undefined}
      imageStyle={styles.icon}
      isLoading={isBusy}
      onPress={onPress}
      testID={testids.forms.nextButton}
      containerStyle={[styles.button, (isIncomplete || isBusy) && styles.disabled]}
      textStyle={styles.label}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    height: dims.buttonHeight,
    marginHorizontal: rem(24),
    borderRadius: rem(5),
    backgroundColor: color.brand.primary,
  },
  icon: { left: 0, marginRight: rem(8) },
  disabled: { backgroundColor: color.neutral.x400 },
  label: { ...typeface(font.button), color: color.neutral.x100 },
});
