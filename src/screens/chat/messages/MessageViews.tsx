/*
 * Draws what goes inside a chat row: text, a centred notice, a photo or a place. The item's
 * `message` field means something different in each case, namely the text to show, the picture's
 * address or the place that the map helpers turn into links. Photos open in the session's gallery,
 * and places open a sheet that offers navigation apps.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { Image } from '@/components/Image';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { links } from '@/platform/lifecycle/links';
import { directionsUrl, staticMapUrl } from '@/screens/delivery/shared/mapLinks';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';
import { type ChatItem } from './chatItem';

type Props = { message: ChatItem };

export const MessageText = ({ message }: Props) => (
  <TextTokenize style={styles.text}>{message.message}</TextTokenize>
);

export const ConversationNotification = ({ message }: Props) => (
  <View style={styles.pill}>
    <TextTokenize style={styles.notice}>{message.message}</TextTokenize>
  </View>
);

/** An unsent message's bubble is itself a button, and buttons must not be nested. */
function Thumbnail(props: { uri: string; label: string; onPress?: () => void }) {
  const picture = <Image source={props.uri} resizeMode="cover" style={styles.picture} />;
  // With no handler the tap is left to the bubble around the picture, which offers to send the
  // message again.
  if (!props.onPress) return picture;
  return (
    <Pressable role="button" aria-label={props.label} onPress={props.onPress}>
      {picture}
    </Pressable>
  );
}

export function MessageImage({ message: { message: uri, error } }: Props) {
  const { showGallery } = useSession();
  // An unsent photo gets no handler, so tapping it means another try and not a look at the
  // gallery. The gallery takes a list, here of one picture.
  const onPress = error ? undefined : () => showGallery([{ uri }]);
  return <Thumbnail uri={uri} label={strings.chatOpenPhoto} onPress={onPress} />;
}

/**
 * The name is the label, the list key and the value from which directionsUrl builds its link, so
 * changing it changes more than the text.
 */
const navigationApps = [
  { name: 'Waze', icon: 'waze' },
  { name: 'Google Maps', icon: 'google-maps' },
] as const;

export function MessageLocation({ message: { message: place } }: Props) {
  // Each place keeps its own sheet, so opening one leaves those of other messages closed.
  const [isSheetOpen, setSheetOpen] = useState(false);
  const openIn = (app: string) => {
    // The sheet closes without waiting for the link, and the empty catch keeps a failed opening
    // from becoming an unhandled rejection.
    links.open(directionsUrl(app, place)).catch(() => {});
    setSheetOpen(false);
  };
  return (
    <>
      <Thumbnail
        uri={staticMapUrl(place)}
        label={strings.chatOpenLocation}
        onPress={() => setSheetOpen(true)}
      />
      <ModalBottomV2 show={isSheetOpen} onClose={() => setSheetOpen(false)}>
        <View style={styles.sheet}>
          <QoText type="heading6">{strings.open_with}</QoText>
          {navigationApps.map(({ name, icon }) => (
            <Pressable key={name} role="button" onPress={() => openIn(name)} style={styles.app}>
              <Icon name={icon} size={30} color={color.brand.primary} />
              <QoText type="body1">{name}</QoText>
            </Pressable>
          ))}
        </View>
      </ModalBottomV2>
    </>
  );
}

/**
 * The picture's fixed size keeps the row at the same height before and after loading, which spares
 * the list a jump, and its background fills the space until then.
 */
const styles = StyleSheet.create({
  text: { ...typefaces.body1, color: color.neutral.x700 },
  pill: {
    alignSelf: 'center',
    marginVertical: 12,
    marginHorizontal: 16,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 24,
    backgroundColor: color.neutral.x300,
  },
  notice: { ...typefaces.caption, color: color.neutral.x600, textAlign: 'center' },
  picture: {
    width: 200,
    height: 200,
    maxWidth: '100%',
    borderRadius: 4,
    backgroundColor: color.neutral.x300,
  },
  sheet: { gap: 8, padding: 24 },
  app: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48 },
});
