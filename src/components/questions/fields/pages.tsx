import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '../../Button';
import { Loading } from '../../Loading';
import { strings } from '@/locales';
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
  const [progress, setProgress] = useState<'loading' | 'ready' | 'failed'>('loading');
  if (progress === 'failed') {
    return (
      <View style={[styles.page, styles.failed]}>
        <Text style={styles.failure}>{strings.errorDescription}</Text>
        <Button text={strings.errorRetry} noUppercase onPress={() => setProgress('loading')} />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <WebPage
        url={htmlAddress(question.html_content ?? '')}
        title={question.title ?? undefined}
        onLoad={() => setProgress('ready')}
        onError={() => setProgress('failed')}
      />
      {progress === 'loading' ? (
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
  failed: { justifyContent: 'center', paddingHorizontal: rem(24) },
  failure: { ...typeface(font.body1), textAlign: 'center', color: color.neutral.x700 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x100,
  },
});
