import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { family } from './formFieldStyles';
import { HelperModal } from './HelperModal';

const { color, font } = tokens.qo;

export type QuestionHeaderProps = {
  question?: string | null;
  helper?: string | null;
  helperContent?: string | null;
  labelFont?: StyleProp<TextStyle>;
  /** In rem. */
  labelSize?: number;
  labelAlignment?: TextStyle['textAlign'];
  labelWeight?: StyleProp<TextStyle>;
  helperFont?: string;
  isDark?: boolean;
  testID?: string;
};

/** A field's question, with an optional help link. */
export function QuestionHeader(props: QuestionHeaderProps) {
  const { question, helper, labelSize, labelAlignment, isDark = false, testID = '' } = props;
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {question ? (
        <Text
          testID={testID}
          style={[
            styles.label,
            isDark && styles.darkLabel,
            props.labelFont,
            labelSize ? { fontSize: rem(labelSize) } : null,
            labelAlignment ? { textAlign: labelAlignment } : null,
            props.labelWeight,
          ]}
        >
          {question}
        </Text>
      ) : null}
      {helper ? (
        <Pressable
          role="button"
          hitSlop={hitSlopFor(32)}
          onPress={() => setOpen(true)}
          style={styles.link}
        >
          <Text style={[styles.helper, isDark && styles.darkHelper, family(props.helperFont)]}>
            {helper}
          </Text>
        </Pressable>
      ) : null}
      {helper && isOpen ? (
        <HelperModal
          helperTitle={helper}
          helperContent={props.helperContent}
          helperFont={family(props.helperFont)}
          handleCloseButton={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  label: { ...typeface(font.body1), marginBottom: rem(8), color: color.neutral.x100 },
  darkLabel: { color: color.neutral.x700 },
  // Padding enlarges the link's touch target.
  link: { alignSelf: 'flex-start', marginTop: rem(-8), paddingVertical: rem(8) },
  helper: { ...typeface(font.body3), textTransform: 'uppercase', color: color.neutral.x100 },
  darkHelper: { color: color.brand.primary },
});
