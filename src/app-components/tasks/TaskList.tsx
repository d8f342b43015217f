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

/** A list of task cards with pull-to-refresh. */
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
      // Otherwise the first press on a task would only dismiss the search keyboard.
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
      // Without cards nothing inside takes the focus, and a keyboard could not scroll the header.
      tabIndex={tasks.length === 0 ? 0 : undefined}
      // A store may have hundreds of tasks: render only a few screens around the viewport.
      initialNumToRender={4}
      windowSize={7}
      showsVerticalScrollIndicator={false}
      style={containerStyle}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={ListFooterComponent}
    />
  );
}
