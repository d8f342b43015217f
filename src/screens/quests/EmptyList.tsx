/*
 * Explains why there are no tasks to show, with an icon, a message and, when online, a retry
 * button. Being offline takes precedence over a failure, and a failure over a store that simply
 * has no tasks.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { TaskList } from '@/app-components/tasks/TaskList';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { type QuestsScreenLogic } from './useQuestsScreen';

/** The empty, failed and offline states of the list. */
export function EmptyList({ logic }: { logic: QuestsScreenLogic }) {
  const { isOffline, state } = logic;
  // Default settings count as a failure even if the task request succeeded, because an empty list
  // may then be due to the missing settings.
  const hasFailed = state.hasFailed || logic.handler.state.hasDefaultSettings;
  const message = isOffline
    ? strings.you_are_offline
    : hasFailed
      ? strings.networkServerError
      : strings.noTasksAtStore;
  const reason = (
    <View style={styles.reason}>
      <Icon
        name={isOffline || hasFailed ? 'network-strength-4-alert' : 'storefront'}
        size={48}
        color={color.neutral.x400}
      />
      <QoText isCentred>{message}</QoText>
      {isOffline ? null : (
        <Button
          text={strings.retry}
          backgroundColor={color.neutral.x200}
          isLoading={state.isLoading}
          onPress={() => void logic.onRefresh()}
          containerStyle={styles.button}
        />
      )}
    </View>
  );
  // An empty TaskList carries the reason as its header, which keeps the list's own refresh
  // available, also while offline.
  return (
    <TaskList
      tasks={[]}
      ListHeaderComponent={reason}
      isLoading={state.isLoading}
      onRefreshData={() => void logic.onRefresh()}
      containerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  reason: { alignItems: 'center', gap: 12, paddingTop: 96, paddingHorizontal: 32 },
  button: { width: 'auto', minWidth: 160, paddingHorizontal: 16 },
});
