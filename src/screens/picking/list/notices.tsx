/*
 * Defines the notices of the picking list as thin wrappers around one styled modal. Each wrapper
 * supplies its picture, texts and handlers, and the shared base adds the colours and button styles
 * before handing everything to ModalComponent. None of them keeps state or takes a visibility
 * prop, so whoever renders one decides when it appears.
 */
import { StyleSheet } from 'react-native';
import { ModalComponent, type ModalComponentProps } from '@/app-components/modal/ModalComponent';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { strings } from '@/locales';
import { typeface } from '@/theme/font';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';

const { color, font, space } = tokens.qo;

/**
 * The props are spread last, so a notice can override any default above them.
 */
const Notice = (props: ModalComponentProps) => (
  <ModalComponent
    iconColor={color.brand.primary}
    imageStyle={styles.picture}
    headerTextStyle={styles.title}
    bodyTextStyle={styles.body}
    upperButtonStyle={dialogStyles.filled}
    upperButtonTextStyle={dialogStyles.onFilled}
    {...props}
  />
);

/**
 * The one-button notices pass no close handler, so the button press is all that their owner hears
 * of.
 */
type Props = { onConfirmAction: () => void };

export const ModalTourBatching = ({ onConfirmAction }: Props) => (
  <Notice
    icon={icons.cart}
    iconSize={70}
    headerText={strings.welcome_to_batching}
    bodyText={strings.welcome_to_batching_copy}
    upperButtonText={strings.see_more}
    upperButtonHandler={onConfirmAction}
  />
);

export const ModalParallelOrders = ({ onConfirmAction }: Props) => (
  <Notice
    image={image.icon.ParallelOrders}
    headerText={strings.parallelOrdersModalTitle}
    bodyText={strings.parallelOrdersModalCopy}
    upperButtonText={strings.understood}
    upperButtonHandler={onConfirmAction}
  />
);

export const ModalUpselling = ({ onConfirmAction }: Props) => (
  <Notice
    image={image.img.Puzzle}
    headerText={strings.additional_product}
    bodyText={strings.any_additional_product_will_be_notified_to_the_client_by_chat}
    upperButtonText={strings.continue}
    upperButtonHandler={onConfirmAction}
  />
);

type VerifyProps = {
  /** The pending products that have a suggestion. */
  currentProductCount: number;
  /**
   * Second argument of the body text. Both counts are plain numbers, so the compiler would not
   * notice a swap.
   */
  totalProductCount: number;
  onConfirm: () => void;
  onClose: () => void;
};

/**
 * The bottom button and the modal's own closing share onClose, so only the upper button confirms.
 */
export const ModalVerifyReplacements = (props: VerifyProps) => (
  <Notice
    icon={icons.information}
    iconSize={50}
    headerText={strings.verifyReplacementModalTitle}
    bodyText={strings.verifyReplacementModalBody(
      props.currentProductCount,
      props.totalProductCount,
    )}
    upperButtonText={strings.send}
    upperButtonHandler={props.onConfirm}
    bottomButtonText={strings.backTo}
    bottomButtonStyle={dialogStyles.plain}
    bottomButtonTextStyle={dialogStyles.onPlain}
    bottomButtonhandler={props.onClose}
    onModalClose={props.onClose}
  />
);

const styles = StyleSheet.create({
  picture: { width: 120, height: 120 },
  title: { ...typeface(font.heading4), marginTop: space.x3 },
  body: { marginVertical: space.x4 },
});
