/*
 * Loads the training targets for the session's country, flattens them into one catalogue of brands
 * and filters it by the typed text. Data flows from useTrainingList through getAllBrands and
 * searchBrands to the rows, and a pressed row opens that brand's courses. The search works on
 * loaded data and sends no request. The same reload serves the pull gesture and the route's
 * refresh param.
 */
import { memo, useCallback, useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Card } from '@/components/Card';
import { headerHeight } from '@/components/header/headerStyles';
import { LoadingArea } from '@/components/LoadingArea';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { RefreshControl } from '@/platform/display/refreshControl';
import { getTargets } from '@/services/api/restApi';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { NoCoursesCard } from './NoCoursesCard';
import {
  type CatalogueEntry,
  getAllBrands,
  searchBrands,
  type TrainingTarget,
} from './trainingRules';
import { useTrainingList } from './useTrainingList';

const ids = testids.trainingScreen;

/** The brands that have courses in the worker's country. */
export function TargetsListScreen({ navigation }: ScreenProps<'TargetsListScreen'>) {
  const { country = '' } = useSession();
  // The callback has to keep its identity between renders, because useTrainingList loads again
  // whenever it gets a new function. An inline function would start a new request after each
  // answer, without end. A changed country does start a new load.
  const { progress, data, reload } = useTrainingList(
    useCallback(() => getTargets<{ targets?: TrainingTarget[] }>(country), [country]),
  );
  // Puts reload into the route params so that code outside this component can start a refresh. It
  // is stable as long as the country is, so the params are not set on each render.
  useEffect(() => navigation.setParams({ refresh: reload }), [navigation, reload]);

  const [search, setSearch] = useState('');
  // Rebuilt only when an answer arrives, not on each key press; a missing targets list gives an
  // empty catalogue.
  const catalogue = useMemo(() => getAllBrands(data?.targets ?? []), [data]);
  // Relies on search being lower-case already, which the text field ensures. An empty search
  // matches every name, so the whole catalogue is shown at first.
  const matches = useMemo(() => searchBrands(catalogue, search), [catalogue, search]);

  // Kept stable so that the memoized rows can skip rendering. Ids may be strings in the catalogue,
  // while the next screen is given a number: '201' becomes 201.
  const goToTrainings = useCallback(
    ({ target_id, name }: CatalogueEntry) =>
      navigation.navigate('TrainingsListScreen', {
        brandId: parseInt(String(target_id), 10),
        product: name,
      }),
    [navigation],
  );

  // The body depends on progress. A failed load shows none of the three blocks, leaving just the
  // heading and the search field. The empty card tests the catalogue and not the matches, so a
  // search without a hit shows an empty list and does not claim that there are no courses. Handled
  // taps persist, so a row reacts to the first press while the keyboard is open.
  return (
    <View style={styles.screen}>
      <View style={styles.top}>
        <Text size="medium" fontFamily="bold" testID={ids.trainingCategory}>
          {strings.categories}
        </Text>
        <Text size="regular" fontFamily="bold" color="dark-gray" testID={ids.trainingComplete}>
          {strings.complete_courses}
        </Text>
        <View style={styles.search}>
          <Icon name={icons.magnify} size={20} color={color.neutral.x600} />
          <TextInput
            aria-label={strings.search_by_brand}
            placeholder={strings.search_by_brand}
            placeholderTextColor={color.neutral.x500}
            value={search}
            onChangeText={(text) => setSearch(text.toLowerCase())}
            // Some Android keyboards repeat a capital that the field has just lower-cased.
            autoCapitalize="none"
            autoCorrect={false}
            clearButtonMode="while-editing"
            returnKeyType="search"
            testID={ids.trainingSearch}
            style={styles.input}
          />
        </View>
      </View>
      {progress === 'loading' ? <LoadingArea /> : null}
      {progress === 'ready' && !catalogue.length ? (
        <NoCoursesCard
          text={strings.no_courses_available}
          onPressBack={() => navigation.popToTop()}
        />
      ) : null}
      {progress === 'ready' && catalogue.length ? (
        <FlatList
          data={matches}
          renderItem={({ item }) => <BrandRow entry={item} onPress={goToTrainings} />}
          keyExtractor={({ target_id }) => String(target_id)}
          keyboardShouldPersistTaps="handled"
          maxToRenderPerBatch={6}
          windowSize={7}
          contentContainerStyle={styles.list}
          refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
        />
      ) : null}
    </View>
  );
}

type RowProps = { entry: CatalogueEntry; onPress: (entry: CatalogueEntry) => void };

/**
 * Memoized because each typed letter renders the screen again. Entries keep their identity through
 * the filter and onPress is stable, so the rows that remain need no new render. Passing a fresh
 * closure or a copied entry would undo this.
 */
const BrandRow = memo(function BrandRow({ entry, onPress }: RowProps) {
  return (
    <TouchableOpacity role="button" activeOpacity={0.7} onPress={() => onPress(entry)}>
      <Card containerStyle={styles.row}>
        <Text size="medium" fontFamily="bold" textStyle={styles.name}>
          {entry.name}
        </Text>
        <Icon name={icons.chevronRight} size={25} color={color.neutral.x600} />
      </Card>
    </TouchableOpacity>
  );
});

/**
 * The name takes the free width and so keeps the chevron at the right edge. In the input, minWidth
 * 0 lets the field shrink below its natural width in the browser, where it could otherwise
 * overflow the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: color.neutral.x100 },
  top: { gap: 4, padding: dims.horizontalSpace, paddingBottom: 8 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: color.neutral.x200,
  },
  input: {
    ...face(font.body1),
    flex: 1,
    minWidth: 0,
    height: dims.inputHeight,
    color: color.neutral.x700,
  },
  list: {
    flexGrow: 1,
    paddingHorizontal: dims.horizontalSpace,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom,
  },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 6 },
  name: { flex: 1 },
});
