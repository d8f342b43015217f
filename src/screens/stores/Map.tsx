import { memo, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { type StoreListing } from '@/model/Quest';
import { MapView } from '@/platform/map/map';
import { type MapHandle } from '@/platform/map/map.types';
import { type MapRegion } from '@/services/location/geo';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { isIphoneX, SCREEN_WIDTH } from '@/utils';
import { CircularButton } from './CircularButton';
import { buildIndex, markersInRegion, clusterCoordinates } from './clusters';
import { ClusterMarker, StoreMarker } from './StoreMarkers';

type Props = {
  items: readonly StoreListing[];
  region: MapRegion;
  /** Also shows the worker's own position. */
  showLocationButton: boolean;
  getCurrentLocation: () => void;
  onRegionChangeComplete: (region: MapRegion) => void;
  onStoreSelection: (store: StoreListing) => void;
  currencySymbol: string;
  showLock?: boolean;
};

/** Zooming out further would show more than the search radius covers. */
const MIN_ZOOM = 11;
/** The top margin is larger because a pin extends above its coordinate. */
const margins = { top: 90, right: 50, bottom: 50, left: 50 };

/** Map of the nearby stores, with marker clustering. */
export const Map = memo(function Map(props: Props) {
  const { items, region, onStoreSelection, currencySymbol, showLock } = props;
  const map = useRef<MapHandle>(null);
  const index = useMemo(() => buildIndex(items), [items]);
  const markers = useMemo(() => markersInRegion(index, region, SCREEN_WIDTH), [index, region]);

  return (
    <View style={styles.box}>
      <MapView
        ref={map}
        region={region}
        onRegionChange={props.onRegionChangeComplete}
        showsUserLocation={props.showLocationButton}
        minZoom={MIN_ZOOM}
        style={styles.box}
      >
        {markers.map((marker) =>
          marker.kind === 'store' ? (
            <StoreMarker
              key={marker.key}
              listing={marker.listing}
              at={marker.at}
              position={marker.position}
              onPress={onStoreSelection}
              currencySymbol={currencySymbol}
              showLock={showLock}
            />
          ) : (
            <ClusterMarker
              key={marker.key}
              at={marker.at}
              count={marker.count}
              onPress={() => map.current?.fitTo(clusterCoordinates(index, marker.id), margins)}
            />
          ),
        )}
      </MapView>
      {props.showLocationButton ? (
        <CircularButton
          icon={icons.crosshairsGps}
          size={60}
          buttonColor={color.brand.accent}
          tintColor={color.neutral.x100}
          label={strings.your_location}
          onPress={() => props.getCurrentLocation()}
          containerStyle={styles.ownPosition}
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { flex: 1 },
  ownPosition: {
    position: 'absolute',
    right: dims.horizontalSpace,
    bottom: dims.verticalSpace * (isIphoneX() ? 2 : 1),
  },
});
