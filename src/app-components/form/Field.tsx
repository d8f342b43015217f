import { type ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { type CommonFieldProps } from './fieldProps';
import { family, formFieldStyles } from './formFieldStyles';
import { QuestionHeader, type QuestionHeaderProps } from './QuestionHeader';

type Props = Omit<CommonFieldProps, 'inputContainerStyle'> &
  Pick<QuestionHeaderProps, 'labelAlignment' | 'labelWeight' | 'helperFont'> & {
    labelTestID?: string;
    errorStyle?: StyleProp<TextStyle>;
    children?: ReactNode;
  };

/** A form field's layout: question, input and validation error. */
export function Field(props: Props) {
  return (
    <View style={[formFieldStyles.block, props.mainContainerStyle]}>
      <QuestionHeader
        question={props.question}
        helper={props.helper}
        helperContent={props.helperContent}
        labelFont={props.questionFont}
        labelSize={props.questionSize}
        labelAlignment={props.labelAlignment}
        labelWeight={props.labelWeight}
        helperFont={props.helperFont}
        isDark={props.isDark}
        testID={props.labelTestID}
      />
      {props.children}
      {props.error ? (
        <View role="alert">
          <Text style={[formFieldStyles.textError, family(props.inputFont), props.errorStyle]}>
            {props.error}
          </Text>
        </View>
      ) : null}
    </View>
  );
}
