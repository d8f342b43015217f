import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { TourStep } from '@/app-components/tour/TourStep';
import { useTour } from '@/app-components/tour/useTour';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { MapMarker, MapView } from '@/platform/map/map';
import { type MapHandle } from '@/platform/map/map.types';
import { batchOf } from '@/services/batch/orders';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppSelector } from '@/store/hooks';
import { SubmissionSelector } from '@/store/selectors/submission';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { getDelta, k } from '@/utils';
import { deliveryStyles } from '../shared/deliveryStyles';
import { BottomBar } from '../shared/OrderFields';
import { stopNumberOf } from '../shared/orderRules';
import { RouteDirections } from '../shared/RouteDirections';
import { StoreMarker } from '../shared/StoreMarker';
import { PlaceSearch } from './PlaceSearch';
import { useAddressCorrection } from './useAddressCorrection';

const MARGINS = { top: 100, right: 50, bottom: 50, left: 50 };
const INITIAL_SPAN_METRES = 3000;
const PIN_SIZE = 52;

/** Corrects an order's drop-off: by a tap on the map, by dragging the pin or by searching. */
export function SearchAdress(props: ScreenProps<'FormSearchAdress'>) {
  const { params } = props.route;
  const { quest } = params;
  const { address, position, ...correction } = useAddressCorrection(props);
  const stop = useAppSelector((state) =>
    stopNumberOf(SubmissionSelector.getSubmission(state, quest.id)),
  );
  const tint = batchOf(params).find(({ id }) => id === quest.id)?.color || color.Orders[0];
  const customer = quest.pickingAndDelivery?.customerInfo?.name ?? undefined;
  const tour = useTour();
  const map = useRef<MapHandle>(null);
  const [isMapReady, setMapReady] = useState(false);
  const [region] = useState(() => {
    const { latitude, longitude } = quest.location ?? k.defaultLocation;
    return getDelta(latitude, longitude, INITIAL_SPAN_METRES);
  });

  useEffect(() => {
    if (position && isMapReady) map.current?.fitTo([position], MARGINS);
  }, [position, isMapReady]);
  useEffect(() => {
    if (position) void tour.startOnce(k.storageKeys.CORRECT_ADDRESS_TOOLTIP);
  }, [position, tour]);
  // A searched place must come into view even if the directions request fails.
  const place = address?.placeId ? address.dropOffLocation : undefined;
  useEffect(() => {
    if (place) map.current?.fitTo([place], MARGINS);
  }, [place]);

  return (
    <View style={deliveryStyles.screen}>
      <View style={deliveryStyles.screen}>
        <MapView
          ref={map}
          region={region}
          minZoom={12}
          maxZoom={17}
          showsUserLocation
          locateButton={{ label: strings.your_location }}
          onReady={() => setMapReady(true)}
          onPress={correction.onChoosePoint}
          style={StyleSheet.absoluteFill}
        >
          <StoreMarker quest={quest} />
          {address ? (
            <MapMarker
              at={address.dropOffLocation}
              title={customer}
              label={`${stop} ${customer ?? ''}`}
              renderKey={`${stop} ${tint}`}
              onDragEnd={correction.onChoosePoint}
            >
              <View style={styles.pin}>
                <Icon name={icons.mapMarker} size={PIN_SIZE} color={tint} />
                <Text style={[deliveryStyles.labelWhite, styles.stop, { backgroundColor: tint }]}>
                  {stop}
                </Text>
              </View>
            </MapMarker>
          ) : null}
          {address && position ? (
            <RouteDirections
              origin={position}
              destination={address.dropOffLocation}
              onReady={(route) => {
                correction.onRoute(route);
                map.current?.fitTo(route.coordinates, MARGINS);
              }}
            />
          ) : null}
        </MapView>
        <TourStep
          name="correct_address_instructions"
          order={1}
          title={strings.correct_address_instructions}
          text={strings.correct_address_instructions_copy}
          style={deliveryStyles.googlePlacesAutocompleteContainer}
        >
          <PlaceSearch
            countryCode={quest.country?.code ?? ''}
            near={quest.location}
            onChoose={correction.onChoosePlace}
          />
        </TourStep>
      </View>
      <BottomBar>
        {address?.routeSummary ? (
          <View style={styles.selection}>
            <Text style={deliveryStyles.subtitle2}>{strings.selected_location}</Text>
            <Text style={[deliveryStyles.body2, deliveryStyles.borderRound]}>
              {address.summary ?? address.routeSummary}
            </Text>
          </View>
        ) : null}
        <QoButton
          size="medium"
          containerStyle={deliveryStyles.fullWidth}
          label={strings.save}
          disabled={!address}
          onPress={correction.onPressSave}
          testID={testids.searchAddressScreen.saveButton}
        />
      </BottomBar>
      {correction.isLoading ? <Loading /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  pin: { width: PIN_SIZE, height: PIN_SIZE, alignItems: 'center' },
  stop: { position: 'absolute', top: 10, width: 20, lineHeight: 20, borderRadius: 10 },
  selection: { gap: 8, marginBottom: 12 },
});
