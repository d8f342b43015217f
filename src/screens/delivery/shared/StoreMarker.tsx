/*
 * Places a pin with the store's title at the order's location, or nothing if the order has no
 * location. When the pin image has loaded, hasPin turns true and the marker's render key changes
 * from "false" to "true".
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type Quest } from '@/model/Quest';
import { MapMarker } from '@/platform/map/map';
import { MarkerImage } from '@/platform/map/markerImage';
import { image } from '@/theme/images';
import { storeTitleOf } from './orderRules';

export function StoreMarker({ quest, onPress }: { quest: Quest; onPress?: () => void }) {
  const [hasPin, setHasPin] = useState(false);
  if (!quest.location) return null;
  return (
    <MapMarker
      at={quest.location}
      title={storeTitleOf(quest)}
      onPress={onPress}
      renderKey={String(hasPin)}
    >
      <MarkerImage source={image.icon.StorePin} onLoad={() => setHasPin(true)} style={styles.pin} />
    </MapMarker>
  );
}

const styles = StyleSheet.create({ pin: { width: 36, height: 44 } });
