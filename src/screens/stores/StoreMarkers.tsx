/*
 * Draws the two kinds of marker on the stores map: a pin for one listing and a round counter for a
 * group. Both give `MapMarker` a `renderKey` built from values that change their look, so a new
 * key signals that the drawn marker is out of date. The pin also keeps one piece of state, whether
 * its logo has loaded, because that changes the picture without a change of props.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { type StoreListing } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';
import { MapMarker } from '@/platform/map/map';
import { color, translucent } from '@/theme/color';
import { testids } from '@/theme/testids';
import { formatReward } from './listingDisplay';
import { MapItem } from './MapItem';

type StoreMarkerProps = {
  listing: StoreListing;
  at: Coordinates;
  /** 1-based index in the search results. */
  position: number;
  onPress: (listing: StoreListing) => void;
  currencySymbol: string;
  showLock?: boolean;
};

export const StoreMarker = memo(function StoreMarker(props: StoreMarkerProps) {
  const { listing, currencySymbol, showLock } = props;
  // Goes from false to true once and never back. That changes the last part of `renderKey`, so the
  // pin is drawn again with its logo.
  const [hasLogo, setHasLogo] = useState(false);
  // The key holds only whether there are reservations: going from 3 to 2 leaves it as it was,
  // going from 1 to 0 changes it.
  const { store, type, availableReservations } = listing;
  const reward = formatReward(listing, currencySymbol);
  return (
    <MapMarker
      at={props.at}
      onPress={() => props.onPress(listing)}
      label={`${store.name ?? store.retailer?.name ?? ''}, ${reward}`}
      renderKey={[type, reward, !!availableReservations, showLock, hasLogo].join()}
    >
      <MapItem
        item={listing}
        currencySymbol={currencySymbol}
        showLock={showLock}
        onLoadLogo={() => setHasLogo(true)}
        testID={`${testids.taskScreen.mapTask}${props.position}`}
      />
    </MapMarker>
  );
});

type ClusterMarkerProps = { at: Coordinates; count: number; onPress: () => void };

export const ClusterMarker = ({ at, count, onPress }: ClusterMarkerProps) => (
  <MapMarker
    at={at}
    anchor="center"
    onPress={onPress}
    label={String(count)}
    renderKey={String(count)}
  >
    <View style={styles.halo}>
      <View style={styles.cluster}>
        <QoText type="heading5" color={color.neutral.x100}>
          {count}
        </QoText>
      </View>
    </View>
  </MapMarker>
);

/**
 * The halo is 48 + 2 × 6 = 60 wide, so a radius of 30 makes it a circle, as 24 does for the
 * counter inside.
 */
const styles = StyleSheet.create({
  halo: { padding: 6, borderRadius: 30, backgroundColor: translucent(color.brand.primary, '55') },
  cluster: {
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 2,
    borderColor: color.neutral.x100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.brand.primary,
  },
});
