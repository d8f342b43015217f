import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { links } from '@/platform/lifecycle/links';
import { testids } from '@/theme/testids';
import { type Reminder } from './storeRules';

type Props = { items: readonly Reminder[]; onOpenCredential: () => void };

const openUrl = (url: string) =>
  links
    .canOpen(url)
    .then((canOpen) => (canOpen ? links.open(url) : undefined))
    .catch(() => {});

export function BulletList({ items, onOpenCredential }: Props) {
  return (
    <View role="list" style={styles.list}>
      {items.map(({ text, textLink, link }, index) => (
        <View key={index} role="listitem" style={styles.row}>
          <Text size="regular" fontFamily="bold">
            ·
          </Text>
          <Text size="regular" color="black" textStyle={styles.text}>
            {link ? textLink && `${text} ` : text}
            {link ? (
              <Text
                size="regular"
                color="blue"
                underlined="underline"
                onPress={() => (link.kind === 'url' ? void openUrl(link.url) : onOpenCredential())}
                testID={testids.onboardingRevamp.bulletListLink}
              >
                {textLink || text}
              </Text>
            ) : null}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
