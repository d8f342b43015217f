import { fireEvent, screen } from '@testing-library/react-native';

/** Pastes into a text field, which cuts the text to its `maxLength`, as phones do. */
export function pasteText(testID: string, text: string) {
  const field = screen.getByTestId(testID);
  fireEvent.changeText(field, text.slice(0, field.props.maxLength as number | undefined));
}
