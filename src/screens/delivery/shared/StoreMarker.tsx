import { Image, StyleSheet } from 'react-native';
import { type Quest } from '@/model/Quest';
import { MapMarker } from '@/platform/map/map';
import { image } from '@/theme/images';
import { storeTitleOf } from './orderRules';

export function StoreMarker({ quest, onPress }: { quest: Quest; onPress?: () => void }) {
  if (!quest.location) return null;
  return (
    <MapMarker at={quest.location} title={storeTitleOf(quest)} onPress={onPress} renderKey="store">
      <Image source={image.icon.StorePin} resizeMode="contain" style={styles.pin} />
    </MapMarker>
  );
}

const styles = StyleSheet.create({ pin: { width: 36, height: 44 } });
