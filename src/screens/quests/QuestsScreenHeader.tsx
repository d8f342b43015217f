/*
 * Shows a store's name and address beside a map marker, as a stateless band that QuestsScreen
 * places above the quest list.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { type Store } from '@/model/Quest';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';

export function QuestsScreenHeader({ store }: { store: Pick<Store, 'name' | 'address'> }) {
  return (
    <View style={styles.band}>
      <Icon name={icons.mapMarker} size={33} color={color.neutral.x600} />
      <View style={styles.texts}>
        <QoText type="subtitle1" numberOfLines={1}>
          {store.name}
        </QoText>
        <QoText type="body2" numberOfLines={2}>
          {store.address}
        </QoText>
      </View>
    </View>
  );
}

/**
 * With flex: 1 the texts take the width the icon leaves, so a long name or address meets its line
 * limit inside the band.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: color.neutral.x100,
  },
  texts: { flex: 1 },
});
