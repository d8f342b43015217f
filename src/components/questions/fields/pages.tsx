import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Loading } from '../../Loading';
import { WebPage } from '@/platform/webPage';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { htmlAddress } from '../htmlAddress';
import { type FieldProps } from '../fields.types';

export const LabelField = ({ question }: FieldProps) => (
  <Text style={styles.label}>{question.title}</Text>
);

/** A page of instructions. It cannot tell its height, so it scrolls within a window of its own. */
export function HtmlField({ question }: FieldProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={styles.page}>
      <WebPage
        url={htmlAddress(question.html_content ?? '')}
        title={question.title ?? undefined}
        onLoad={() => setLoading(false)}
        onError={() => setLoading(false)}
      />
      {isLoading ? (
        <View style={styles.loading}>
          <Loading isFullScreen={false} size={80} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    ...typeface(font.body1),
    color: color.neutral.x700,
    marginHorizontal: rem(24),
    marginBottom: rem(24),
  },
  page: { width: '100%', height: rem(420), marginBottom: rem(24) },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x100,
  },
});
