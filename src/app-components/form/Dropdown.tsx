import { type StyleProp, type ViewStyle } from 'react-native';
import { Field } from './Field';
import { type CommonFieldProps } from './fieldProps';
import { Picker, type PickerProps } from './picker/Picker';

type DropdownProps<Id extends string | number> = CommonFieldProps &
  Pick<
    PickerProps<Id>,
    | 'selectOptions'
    | 'placeholder'
    | 'togglePickerHandler'
    | 'withSearchBar'
    | 'searchBarPlaceholder'
    | 'leftButtonText'
    | 'rightButtonText'
  > & {
    /** The chosen option's value. */
    dropdownValue?: string;
    onSelect?: PickerProps<Id>['onSelectHandler'];
    listContainerStyle?: StyleProp<ViewStyle>;
  };

export function Dropdown<Id extends string | number>(props: DropdownProps<Id>) {
  return (
    <Field {...props}>
      <Picker
        {...props}
        inputText={props.dropdownValue}
        title={props.question}
        textFont={props.inputFont}
        withError={Boolean(props.error)}
        onSelectHandler={props.onSelect}
      />
    </Field>
  );
}
