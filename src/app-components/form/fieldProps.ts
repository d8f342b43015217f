import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

/** The header above the input. Its texts come from the server, which may omit them. */
export type QuestionProps = {
  question?: string | null;
  /** Label of a link under the question that opens `helperContent`. */
  helper?: string | null;
  helperContent?: string | null;
  questionFont?: StyleProp<TextStyle>;
  /** In rem. */
  questionSize?: number;
  /** For light screens: dark text and grey borders. */
  isDark?: boolean;
};

export type CommonFieldProps = QuestionProps & {
  /** Shown under the input, which turns red. */
  error?: string;
  /** Font family of the field's own text. */
  inputFont?: string;
  mainContainerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
};
