/*
 * Turns each kind of notice into the texts and button handlers of one modal. Nothing is decided
 * here beyond that: the parent supplies a handler per destination, and contentOf picks the one or
 * two that are offered.
 */
import { type ModalComponentProps } from '@/app-components/modal/ModalComponent';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { NoticeModal } from '../shared/NoticeModal';
import { type Notice } from './cashierRules';

type Props = {
  notice: Notice;
  isLoading: boolean;
  onPressCheckAgain: () => void;
  onPressCart: () => void;
  onPressOrders: () => void;
  onPressReservations: () => void;
};

/**
 * There is no default case. With strict null checks, the declared return type makes the compiler
 * reject a new kind of notice that has no case here.
 */
function contentOf(props: Props): ModalComponentProps {
  switch (props.notice) {
    case 'audited':
      return {
        headerText: strings.audit_warning_title,
        bodyText: strings.audit_notice_copy,
        upperButtonText: strings.audit_notice_cta,
        upperButtonHandler: props.onPressCheckAgain,
        bottomButtonText: strings.audit_notice_cancel,
        bottomButtonhandler: props.onPressCart,
      };
    // The only way on is the cart, so there is neither a second button nor another check.
    case 'backToPicking':
      return {
        headerText: strings.audit_schedule_title,
        bodyText: strings.audit_schedule_copy,
        upperButtonText: strings.audit_schedule_cta,
        upperButtonHandler: props.onPressCart,
      };
    case 'waiting':
      return {
        icon: icons.checkCircle,
        iconColor: color.brand.primary,
        headerText: strings.audit_waiting_title,
        bodyText: strings.audit_waiting_copy,
        upperButtonText: strings.audit_waiting_cta,
        upperButtonHandler: props.onPressCheckAgain,
        bottomButtonText: strings.audit_notice_cancel,
        bottomButtonhandler: props.onPressOrders,
      };
    // Another check is not offered for a cancelled order; its one button leads to the
    // reservations.
    case 'cancelled':
      return {
        headerText: strings.errorTitle,
        bodyText: strings.dastiro_task_cancelled,
        upperButtonText: strings.continue,
        upperButtonHandler: props.onPressReservations,
      };
  }
}

/** Says why VTEX holds the order back, and what the worker can do about it. */
export function ReviewNotice(props: Props) {
  return <NoticeModal {...contentOf(props)} isLoading={props.isLoading} />;
}
