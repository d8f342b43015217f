import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { TwoButtonDialog } from './TwoButtonDialog';

type ModalCancelReservationProps = {
  titleText: string;
  contentText: string;
  onConfirm?: () => void;
  onCancel?: () => void;
};

export function ModalCancelReservation(props: ModalCancelReservationProps) {
  return (
    <TwoButtonDialog
      icon={icons.alertCircle}
      iconColor={color.warning.x700}
      iconSize={25}
      title={props.titleText}
      message={props.contentText}
      upperButtonText={strings.noGoBack}
      upperButtonHandler={props.onCancel}
      upperButtonTestID={testids.common.modalCancelButton}
      bottomButtonText={strings.yesCancelReserve}
      bottomButtonhandler={props.onConfirm}
      bottomButtonTestID={testids.common.modalConfirmButton}
    />
  );
}
