import { type ComponentProps } from 'react';
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { RefreshControl } from '@/platform/display/refreshControl';
import { tokens } from '@/theme/tokens';
import { type CardProps } from './TaskCard';
import { TaskItem } from './TaskItem';
import { TaskStyles } from './taskStyles';

type ListProps = ComponentProps<typeof FlatList>;

type Props = Omit<CardProps, 'task'> & {
  tasks: readonly FormattedQuest[];
  onRefreshData?: () => void;
  isLoading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  ListHeaderComponent?: ListProps['ListHeaderComponent'];
  ListFooterComponent?: ListProps['ListFooterComponent'];
};

/** Tasks as cards, one below the other. Pulling the list down asks for them again. */
export function TaskList({
  tasks,
  onRefreshData,
  isLoading = false,
  containerStyle,
  ListHeaderComponent,
  ListFooterComponent,
  ...card
}: Props) {
  return (
    <FlatList
      data={tasks}
      keyExtractor={({ id }) => id}
      // A phone would only close the keyboard of the search with the first press on a task.
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => (
        <View style={TaskStyles.itemContainer}>
          <TaskItem task={item} {...card} />
        </View>
      )}
      refreshControl={
        <RefreshControl
          refreshing={isLoading}
          onRefresh={onRefreshData}
          colors={[tokens.qo.color.brand.primary]}
          tintColor={tokens.qo.color.brand.primary}
        />
      }
      // A store may have hundreds: a few screens' worth is drawn around the one in view.
      initialNumToRender={6}
      windowSize={7}
      showsVerticalScrollIndicator={false}
      style={containerStyle}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={ListFooterComponent}
    />
  );
}
