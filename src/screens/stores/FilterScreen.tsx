import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TaskFilters } from '@/app-components/filters/TaskFilters';
import { appFonts } from '@/app-components/tasks/fonts';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { k } from '@/services/config';
import { emitAppEvent } from '@/services/events';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { type TaskFilters as Filters, useSession } from '@/services/session';
import { storage } from '@/services/storage/storage';

/** Chooses the task types that the store search includes. */
export function FilterScreen({ navigation }: ScreenProps<'FilterScreen'>) {
  const { bottom } = useSafeAreaInsets();
  const { taskFilters, updateFilters } = useSession();

  const onApply = async (typesList: Filters[string][]) => {
    const filters = Object.fromEntries(typesList.map((filter) => [filter.key, filter]));
    updateFilters(filters);
    await storage.set(k.storageKeys.FILTERS, JSON.stringify(filters));
    emitAppEvent('filtersChanged', undefined);
    navigation.goBack();
    const choices = typesList.map((filter) => [filter.name, filter.switch]);
    analyticsTrack('select_apply_filters', Object.fromEntries(choices) as Record<string, boolean>);
  };

  return (
    <View style={styles.screen}>
      <NavHeader
        title={strings.filterBy}
        leftButton={<BackButton isModal goBack={navigation.goBack} />}
        rightButtons="none"
      />
      <TaskFilters
        data={Object.values(taskFilters)}
        onPressHandler={({ typesList }) => void onApply(typesList)}
        buttonText={strings.filter}
        containerStyle={{ paddingBottom: bottom }}
        {...appFonts}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
