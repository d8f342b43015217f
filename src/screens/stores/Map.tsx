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
import { indexOf, marksIn, storesOf } from './clusters';
import { ClusterMark, StoreMark } from './StoreMarks';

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

/** Workers find no tasks further away than this shows. */
const WIDEST_ZOOM = 11;
/** Above a store stands its pin. */
const margins = { top: 90, right: 50, bottom: 50, left: 50 };

/** The stores around the worker, those near each other drawn as one. */
export const Map = memo(function Map(props: Props) {
  const { items, region, onStoreSelection, currencySymbol, showLock } = props;
  const map = useRef<MapHandle>(null);
  const index = useMemo(() => indexOf(items), [items]);
  const marks = useMemo(() => marksIn(index, region, SCREEN_WIDTH), [index, region]);

  return (
    <View style={styles.box}>
      <MapView
        ref={map}
        region={region}
        onRegionChange={props.onRegionChangeComplete}
        showsUserLocation={props.showLocationButton}
        minZoom={WIDEST_ZOOM}
        style={styles.box}
      >
        {marks.map((mark) =>
          mark.kind === 'store' ? (
            <StoreMark
              key={mark.key}
              listing={mark.listing}
              at={mark.at}
              position={mark.position}
              onPress={onStoreSelection}
              currencySymbol={currencySymbol}
              showLock={showLock}
            />
          ) : (
            <ClusterMark
              key={mark.key}
              at={mark.at}
              count={mark.count}
              onPress={() => map.current?.fitTo(storesOf(index, mark.id), margins)}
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
