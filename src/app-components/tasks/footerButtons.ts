import { type ComponentStringKey } from '@/locales';
import {
  OPEN_DEEP_LINK,
  SHOPPER_STATUS,
  TASK_STATUS,
  type TaskActionType,
  type TaskData,
} from '../actions';
import { componentTheme } from '../theme';

const { testids } = componentTheme;

/** The task state that decides a footer's buttons. */
export type FooterInput = {
  status?: string;
  taskData?: TaskData;
  /** The worker is checked in, or the store does not require it. */
  isConnected?: boolean;
  countSoftReject?: number;
  cancelEnabled?: boolean;
  manualEnd?: string;
  deepLinkButton?: string;
  startText?: string;
  showAssignTask?: boolean;
  disabledButton?: boolean;
};

type ButtonVariant = 'filled' | 'accent' | 'outlined' | 'text' | 'grey' | 'lost';

export type FooterButton = {
  type: TaskActionType;
  /** A literal label, or a key of the kit's strings. */
  label: { text: string } | { key: ComponentStringKey };
  variant: ButtonVariant;
  testID: string;
  /** Takes the full width. */
  full?: boolean;
  disabled?: boolean;
  /** Dims the label. The button stays pressable, and the parent handles the press. */
  dimmed?: boolean;
};

const kit = (key: ComponentStringKey) => ({ key });
const own = (text: string | undefined, key: ComponentStringKey) => (text ? { text } : { key });

const reserve: FooterButton = {
  type: 'RESERVE',
  label: kit('reserveTask'),
  variant: 'filled',
  testID: testids.forms.buttonReserve,
};
const start: FooterButton = {
  type: 'START',
  label: kit('startTask'),
  variant: 'accent',
  testID: testids.forms.buttonStart,
};
const cancel: FooterButton = {
  type: 'CANCEL',
  label: kit('cancelRes'),
  variant: 'text',
  testID: testids.forms.buttonCancel,
};
const openDeepLink: FooterButton = {
  type: OPEN_DEEP_LINK,
  label: kit('reviewTask'),
  variant: 'filled',
  full: true,
  testID: testids.forms.buttonDeepLink,
};

/** The buttons that a task's status allows, from top to bottom. */
export function footerButtons(input: FooterInput): FooterButton[] {
  // A rejected task can be reopened or abandoned, whatever its status.
  if ((input.countSoftReject ?? 0) > 0) {
    return [openDeepLink, { ...cancel, label: kit('cancelTask') }];
  }
  const notCheckedIn = !input.isConnected;
  return buttonsByStatus(input, notCheckedIn).map((button) => ({
    ...button,
    dimmed: button.dimmed ?? notCheckedIn,
  }));
}

function buttonsByStatus(input: FooterInput, notCheckedIn: boolean): FooterButton[] {
  /** The main button of an order, grey until the worker has checked in. */
  const main = { full: true, variant: notCheckedIn ? 'grey' : 'filled' } as const;
  const cancelOrder: FooterButton = {
    ...cancel,
    disabled: !input.cancelEnabled,
    dimmed: notCheckedIn || !input.cancelEnabled,
  };

  switch (input.status) {
    case TASK_STATUS.withCourses:
      return [
        {
          type: 'GO_TO_TRAINING',
          label: kit('completeTraining'),
          variant: 'filled',
          full: true,
          testID: testids.forms.buttonTraining,
        },
      ];
    case TASK_STATUS.bellvo:
      return [{ ...reserve, full: true }];
    case TASK_STATUS.limitBellvo:
    case TASK_STATUS.disabled:
      return [];
    case TASK_STATUS.limit:
      return [{ ...start, full: true }];
    case TASK_STATUS.reserved:
    case TASK_STATUS.reservedByMe:
      return [start, cancel];
    case TASK_STATUS.shopperReservedByMe:
      return [{ ...start, ...main, label: own(input.startText, 'startPicking') }, cancelOrder];
    case SHOPPER_STATUS.Started:
      return [
        { ...start, ...main, label: own(input.startText, 'startPicking') },
        { ...cancelOrder, label: kit('cancelTask') },
      ];
    case SHOPPER_STATUS.Open:
      return [
        {
          ...reserve,
          label: own(input.startText, 'takeTask'),
          full: true,
          variant: input.disabledButton || notCheckedIn ? 'grey' : 'filled',
          disabled: input.disabledButton,
          // Already grey, so not dimmed as well.
          dimmed: false,
        },
        ...(input.showAssignTask ? [assign] : []),
      ];
    case SHOPPER_STATUS.Delivered:
      return [{ ...evidence, ...main }];
    case SHOPPER_STATUS.ContinueBatch:
      return [{ ...evidence, ...main, type: 'CONTINUE_BATCH', label: kit('continue') }];
    case SHOPPER_STATUS.InProgress:
      return [
        ...(input.deepLinkButton
          ? [{ ...openDeepLink, ...main, label: { text: input.deepLinkButton } }]
          : []),
        ...(input.manualEnd ? [{ ...manualEnd, label: { text: input.manualEnd } }] : []),
        ...(input.cancelEnabled ? [{ ...cancel, label: kit('cancelTask') }] : []),
      ];
    case SHOPPER_STATUS.Canceled:
      return [
        {
          ...reserve,
          label: kit('takeTask'),
          variant: 'lost',
          full: true,
          disabled: true,
          dimmed: false,
        },
      ];
    default:
      return [
        notCheckedIn ? { ...reserve, variant: 'grey', full: true } : reserve,
        { ...start, variant: 'outlined' },
      ];
  }
}

const assign: FooterButton = {
  type: 'ASSIGN',
  // Supervisors need no check-in.
  dimmed: false,
  label: kit('assignTask'),
  variant: 'filled',
  full: true,
  testID: testids.forms.buttonAssign,
};
const evidence: FooterButton = {
  type: 'UPLOAD_EVIDENCE',
  label: kit('uploadEvidence'),
  variant: 'filled',
  testID: testids.forms.buttonEvidence,
};
const manualEnd: Omit<FooterButton, 'label'> = {
  type: 'MANUAL_END',
  variant: 'text',
  full: true,
  testID: testids.forms.buttonManualEnd,
};
