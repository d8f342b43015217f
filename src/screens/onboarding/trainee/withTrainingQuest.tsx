import { type ComponentType, useEffect } from 'react';
import { type Quest } from '@/model/Quest';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';

type Route = 'ProfilingDeliveryMapScreen' | 'StartTrainingScreen';

export type TrainingScreenProps = { navigation: ScreenNavigation<Route>; quest: Quest };

/** The router opens these screens without a task if no store was saved; then the choice restarts. */
export function withTrainingQuest(Screen: ComponentType<TrainingScreenProps>) {
  return function TrainingScreen({ navigation, route }: ScreenProps<Route>) {
    const quest = route.params?.quest;
    useEffect(() => {
      if (!quest) navigation.replace('IdealStoreScreen');
    }, [quest, navigation]);
    return quest ? <Screen navigation={navigation} quest={quest} /> : null;
  };
}
