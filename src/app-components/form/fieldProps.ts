import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

/** What stands above the input. Texts come from the server, which may leave them out. */
export type QuestionProps = {
  question?: string | null;
  /** A link under the question, to what `helperContent` tells. */
  helper?: string | null;
  helperContent?: string | null;
  questionFont?: StyleProp<TextStyle>;
  /** In rem. */
  questionSize?: number;
  /** For light screens: dark texts and grey frames. */
  isDark?: boolean;
};

export type CommonFieldProps = QuestionProps & {
  /** Shown under the input, which turns red. */
  error?: string;
  /** Family of the field's own texts. */
  inputFont?: string;
  mainContainerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
};
