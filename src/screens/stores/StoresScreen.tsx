import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { headerHeight } from '@/components/header/headerStyles';
import { type StoreListing } from '@/model/Quest';
import { getStores } from '@/services/api/graphqlApi';
import { getFilteredTaskTypes, mapVerticalDistance } from '@/services/geo';
import { getDefaultLocation } from '@/services/location';
import { type ScreenProps } from '@/services/screen.types';
import { useSession } from '@/services/session';
import { StoresList } from './StoresList';

export function StoresScreen({ navigation }: ScreenProps) {
  const { userId, userTypeId, country, taskFilters, currencySymbol } = useSession();
  const [stores, setStores] = useState<StoreListing[]>([]);
  const [isLoading, setLoading] = useState(false);

  const retrieveStores = useCallback(async () => {
    const { latitude, longitude, longitudeDelta } = getDefaultLocation();
    setLoading(true);
    const { data } = await getStores({
      latitude,
      longitude,
      distance: Math.min(mapVerticalDistance(longitudeDelta), 10),
      userId,
      questTypes: [getFilteredTaskTypes(taskFilters)],
      country: country ?? '',
    });
    setLoading(false);
    if (data) setStores(data);
  }, [userId, country, taskFilters]);

  useEffect(() => void retrieveStores(), [retrieveStores]);

  const onStoreSelection = ({ store, location, type, brand }: StoreListing) =>
    navigation.navigate('QuestsScreen', { store, location, type, brand, userId, userTypeId });

  return (
    <View style={styles.screen}>
      <StoresList
        stores={stores}
        isLoading={isLoading}
        retrieveStores={() => void retrieveStores()}
        onStoreSelection={onStoreSelection}
        currencySymbol={currencySymbol}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, paddingTop: headerHeight } });
