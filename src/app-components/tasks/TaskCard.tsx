import { type ReactNode } from 'react';
import { View } from 'react-native';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { type TaskAction } from '../actions';
import { type CardFonts, fontProps } from './fonts';
import { TaskFooter, type TaskFooterProps } from './TaskFooter';
import { TaskHeader, type TaskHeaderProps } from './TaskHeader';
import { TaskStyles } from './taskStyles';

export type CardProps = CardFonts & {
  task: FormattedQuest;
  onPressHandler?: (action: TaskAction) => void;
  onPressCallHandler?: (holder: { phoneNumber: string }) => void;
  /** Whether the worker meets the store's check-in requirement; if not, the buttons are dimmed. */
  isConnected?: boolean;
};

type Props = CardProps & {
  /** Somebody else has the task, or it is beyond the worker's limit. */
  unavailable?: boolean;
  /** Header props beyond title, brand, reward and id. */
  header?: Partial<TaskHeaderProps>;
  /** Footer props beyond the status; null for a card without actions. */
  footer?: Partial<TaskFooterProps> | null;
  children?: ReactNode;
};

/** The layout that nearly every card shares: header, footer and optional children. */
export function TaskCard({ task, unavailable, header, footer, children, ...props }: Props) {
  const { id, title, product, reward, status, currency, pronto } = task;

  return (
    <View style={unavailable ? TaskStyles.taskContainerUnavailable : TaskStyles.taskContainer}>
      <TaskHeader
        {...{ id, title, product, reward, status, currency, pronto }}
        {...fontProps(props)}
        {...header}
      />
      {footer === null ? null : (
        <TaskFooter
          {...props}
          status={status}
          taskData={{ id, title, product, reward, status }}
          {...footer}
        />
      )}
      {children}
    </View>
  );
}
