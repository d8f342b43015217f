/*
 * Defines the card variants as thin wrappers around TaskCard, which supplies the layout and the
 * basic fields. Each wrapper passes what differs through `header` and `footer`. TaskCard spreads
 * these last, so a key given here replaces the default even when its value is undefined.
 */
import { Text } from 'react-native';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { TASK_STATUS } from '../actions';
import { componentTheme } from '../theme';
import { fontStyles } from './fonts';
import { type CardProps, TaskCard } from './TaskCard';
import { TaskStyles } from './taskStyles';

const { string } = componentTheme;

/**
 * Picks the retry fields that header and footer share, so that both judge the same counts.
 */
const softRejects = ({ countSoftReject, maxSoftReject, dueTime }: FormattedQuest) => ({
  countSoftReject,
  maxSoftReject,
  dueTime,
});

export function TaskAvailable(props: CardProps) {
  return <TaskCard {...props} header={{ shifts: props.task.shifts }} />;
}

/**
 * The footer needs these fields too: `dueTime` completes its reserved message, and a
 * `countSoftReject` above 0 hides that message.
 */
export function TaskReserved(props: CardProps) {
  const rejects = softRejects(props.task);
  return <TaskCard {...props} header={rejects} footer={rejects} />;
}

/**
 * `taskData` replaces TaskCard's default object as a whole, without merging, so the basic fields
 * are repeated here to add `store` to the payload.
 */
export function TaskResByMe(props: CardProps) {
  const { id, title, product, reward, status, store, countSoftReject } = props.task;
  return (
    <TaskCard
      {...props}
      header={{ ...softRejects(props.task), store }}
      footer={{ countSoftReject, taskData: { id, title, product, reward, status, store } }}
    />
  );
}

export function TaskResByOther(props: CardProps) {
  const justNow = props.task.status === TASK_STATUS.justReservedByOther;
  return (
    <TaskCard {...props} unavailable footer={null}>
      <Text style={[TaskStyles.redText, fontStyles(props).regular]}>
        {justNow ? string.justBooked : string.reservedByOther}
      </Text>
    </TaskCard>
  );
}

/**
 * `??` keeps a limit of 0; a task without a limit shows 5.
 */
export function TaskLimit(props: CardProps) {
  return <TaskCard {...props} unavailable footer={{ taskLimit: props.task.taskLimit ?? 5 }} />;
}

/**
 * Clears the id in the header alone; the button payload still carries it.
 */
export function TaskBellvo(props: CardProps) {
  // The client retailer's tasks are identified by their brand alone.
  return <TaskCard {...props} header={{ id: undefined }} />;
}

/**
 * Same card as TaskLimit, but a missing limit shows as 15.
 */
export function TaskLimitBellvo(props: CardProps) {
  return <TaskCard {...props} unavailable footer={{ taskLimit: props.task.taskLimit ?? 15 }} />;
}

/**
 * `||` makes an empty text fall back to the default as well.
 */
export function TaskDisabled(props: CardProps) {
  return <TaskCard {...props} footer={{ text: props.task.text || string.taskForVipUser }} />;
}

/**
 * Picking and delivery: the order's status decides what is shown; the handler receives the card's.
 */
export function TaskShopper(props: CardProps) {
  const { pickingAndDelivery: order, ...task } = props.task;
  const rejects = softRejects(task);
  // Undefined without an order, and that undefined still replaces the task's status in header and
  // footer. The payload keeps the task's own status, since `taskData` is not overridden.
  const status = order?.orderStatus;
  return (
    <TaskCard
      {...props}
      header={{
        ...order,
        ...rejects,
        status,
        startOfText: task.startOfText,
        endOfText: task.endOfText,
        endOfValue: task.endOfValue,
        infoUserTask: task.infoUserTask,
        tags: task.tags,
        shifts: task.shifts,
        shiftDate: task.shiftDate,
        onPressCallHandler: props.onPressCallHandler,
      }}
      footer={{
        ...rejects,
        status,
        cancelEnabled: order?.cancelEnabled,
        manualEnd: order?.manualEnd,
        deepLinkButton: task.deepLinkButton,
        startText: task.startText,
        showAssignTask: task.showAssignTask,
        disabledButton: task.disabledButton,
        inProgressMessage: task.inProgressMessage,
        penaltyMessage: task.penaltyMessage,
        punishmentPeriod: task.punishmentPeriod,
      }}
    />
  );
}

/**
 * Unlike TaskShopper, the footer keeps the task's own status here.
 */
export function TaskShopperResByMe(props: CardProps) {
  const { pickingAndDelivery: order, ...task } = props.task;
  const rejects = softRejects(task);
  return (
    <TaskCard
      {...props}
      header={{ ...order, ...rejects }}
      footer={{ ...rejects, cancelEnabled: order?.cancelEnabled }}
    />
  );
}
