import { fireEvent } from '@testing-library/react-native';

type Field = Parameters<typeof fireEvent.changeText>[0];

/** Pastes into a text field, which cuts the text to its `maxLength`, as phones do. */
export function pasteText(field: Field, text: string) {
  fireEvent.changeText(field, text.slice(0, field.props.maxLength as number | undefined));
}
