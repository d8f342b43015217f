/*
 * Renders the questions that only inform and never call `onChange`: a label as text, and HTML
 * instructions as a web page whose address comes from `htmlUrl`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ExternalWebView } from '@/components/ExternalWebView';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { type FieldProps } from '../fields.types';
import { htmlUrl } from '../htmlUrl';

/**
 * Neither component is wrapped in `memoInput`, so both render again with their parent, even when
 * the question is the same object.
 */
export const LabelField = ({ question }: FieldProps) => (
  <Text style={styles.label}>{question.title}</Text>
);

/** HTML instructions. The content height is unknown, so it scrolls in a fixed-height box. */
export const HtmlField = ({ question }: FieldProps) => (
  <View style={styles.page}>
    <ExternalWebView
      url={htmlUrl(question.html_content ?? '')}
      title={question.title ?? undefined}
      isInScrollView
    />
  </View>
);

const styles = StyleSheet.create({
  label: {
    ...typeface(font.body1),
    color: color.neutral.x700,
    marginHorizontal: rem(24),
    marginBottom: rem(24),
  },
  page: { width: '100%', height: rem(420), marginBottom: rem(24) },
});
