import { StyleSheet, View } from 'react-native';
import { rem } from '@/theme/rem';
import { type ComponentAction } from '../actions';
import { Check } from './Check';
import { Field } from './Field';
import { type CommonFieldProps } from './fieldProps';

type CheckItem<Id extends string | number = string> = {
  id: Id;
  value: string;
  /** See `Check`. */
  status?: string;
};

type CheckboxProps<Id extends string | number> = CommonFieldProps & {
  checkItems?: readonly CheckItem<Id>[];
  onCheckButtonPress?: (action: ComponentAction<'CHECK', { id: Id; value: string }>) => void;
};

/** Controlled: a press only calls the handler, and the parent updates the items. */
export function Checkbox<Id extends string | number>(props: CheckboxProps<Id>) {
  return (
    <Field {...props} inputFont={undefined} errorStyle={styles.error}>
      <View style={styles.rows}>
        {props.checkItems?.map(({ id, value, status }) => (
          <Check
            key={id}
            value={value}
            status={status}
            isDark={props.isDark}
            textFont={props.inputFont}
            onCheckButtonPressHandler={() =>
              props.onCheckButtonPress?.({ type: 'CHECK', payload: { id, value } })
            }
          />
        ))}
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({ rows: { gap: rem(4) }, error: { marginTop: rem(2) } });
