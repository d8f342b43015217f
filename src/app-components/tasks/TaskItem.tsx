/*
 * Maps a task to the card component that draws it. The checks run from specific to general:
 * reservation type, then stack type, then status. `memo` skips rendering while the props are
 * shallowly equal, so callers benefit from passing stable handlers.
 */
import { type ComponentType, memo } from 'react';
import { isReservationTask, TASK_STATUS } from '../actions';
import { type CardProps } from './TaskCard';
import {
  TaskAvailable,
  TaskBellvo,
  TaskDisabled,
  TaskLimit,
  TaskLimitBellvo,
  TaskResByMe,
  TaskResByOther,
  TaskReserved,
  TaskShopper,
  TaskShopperResByMe,
} from './TaskCards';
import { TaskStacked } from './TaskStacked';
import { TaskToReserve } from './TaskToReserve';

/**
 * The key type admits undefined so that a task without a status can be looked up; it finds no
 * entry and gets the default card.
 */
const byStatus = new Map<string | undefined, ComponentType<CardProps>>([
  [TASK_STATUS.shopperReservedByMe, TaskShopperResByMe],
  [TASK_STATUS.disabled, TaskDisabled],
  [TASK_STATUS.reservedByMe, TaskResByMe],
  [TASK_STATUS.reserved, TaskReserved],
  [TASK_STATUS.reservedByOther, TaskResByOther],
  [TASK_STATUS.justReservedByOther, TaskResByOther],
  [TASK_STATUS.limit, TaskLimit],
  [TASK_STATUS.bellvo, TaskBellvo],
  [TASK_STATUS.limitBellvo, TaskLimitBellvo],
  [TASK_STATUS.shopper, TaskShopper],
  [TASK_STATUS.dastiroShopper, TaskShopper],
  [TASK_STATUS.perlanuShopper, TaskShopper],
]);

/** Picks the card for a task's status. An unknown status renders as an available task. */
export const TaskItem = memo(function TaskItem(props: CardProps) {
  const { type, stackType, status } = props.task;
  // Must come before the status lookup, which would otherwise choose a card by status for
  // reservations too.
  if (isReservationTask(type)) return <TaskToReserve {...props} />;
  if (stackType === TASK_STATUS.withCourses) return <TaskStacked {...props} />;
  const Card = byStatus.get(status) ?? TaskAvailable;
  return <Card {...props} />;
});
