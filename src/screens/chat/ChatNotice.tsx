import { type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';
import { image } from '@/theme/images';

type Props = { picture: ImageSourcePropType; title?: string; text: string; children?: ReactNode };

/** An illustration with a text that may hold `<b>` markup. */
export function ChatNotice({ picture, title, text, children }: Props) {
  return (
    <View style={styles.notice}>
      <Image aria-hidden source={picture} resizeMode="contain" style={styles.picture} />
      {title ? (
        <QoText type="heading6" isCentred>
          {title}
        </QoText>
      ) : null}
      <TextTokenize style={styles.text}>{text}</TextTokenize>
      {children}
    </View>
  );
}

export const OutsideHoursNotice = () => (
  <ChatNotice
    picture={image.img.chat.catSlepping}
    text={strings.youre_outside_the_hours_to_send_messages}
  />
);

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 32 },
  picture: { width: 160, height: 160 },
  text: { ...typefaces.body1, color: color.neutral.x600, textAlign: 'center' },
});
