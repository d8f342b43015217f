import { type ReactNode } from 'react';
import { View } from 'react-native';
import { TASK_STATUS } from '../actions';
import { fontProps } from './fonts';
import { type CardProps } from './TaskCard';
import { TaskFooter } from './TaskFooter';
import { TaskHeader } from './TaskHeader';
import { TaskStyles as styles } from './taskStyles';

/** A brand's tasks that stay locked until its courses are completed. */
export function TaskStacked({ task, ...props }: CardProps) {
  const { id, title, product, currency, totalTasks, brandId } = task;
  const reward = task.totalReward ?? undefined;
  const status = TASK_STATUS.withCourses;

  return (
    <Frame piled={task.displayType === 'STACK'}>
      <TaskHeader
        {...{ title, product, currency, reward, totalTasks, status }}
        {...fontProps(props)}
      />
      <TaskFooter
        {...props}
        status={status}
        taskData={{ id, title, product, reward, status, brandId }}
      />
    </Frame>
  );
}

function Frame({ piled, children }: { piled: boolean; children: ReactNode }) {
  if (!piled) return <View style={styles.taskContainer}>{children}</View>;
  return (
    <View style={[styles.stackContainer, styles.body]}>
      <View style={styles.bodyChild}>
        <View style={[styles.bodyChild, styles.bodyContent]}>{children}</View>
      </View>
    </View>
  );
}
