/*
 * Two dialogs that ask for confirmation before a product or a suggested replacement is removed.
 * Both take their open state and their cancel handler from `useConfirmation`, and differ in texts,
 * icon and analytics event. Confirming only calls the handler from the props: it neither closes
 * the dialog nor reports an event here, so the owner has to toggle the dialog itself.
 */
import { type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { type ModalHandle, useModal } from '@/app-components/modal/useModal';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { type Quest } from '@/model/Quest';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { analyticsTaxonomies } from '@/utils';

const { space } = tokens.qo;

type Props = { ref: Ref<ModalHandle>; quest: Quest; product: OrderProduct };

/**
 * Binds the dialog to the handle in `ref` and makes one cancel handler for it. Cancelling reports
 * `cancelEvent` with the order and the product, then toggles the dialog. Closing it through the
 * handle instead reports nothing, which keeps a confirmed removal from counting as a cancel.
 */
function useConfirmation({ ref, quest, product }: Props, cancelEvent: string) {
  const { toggle, isModalClosed } = useModal(ref);
  const onCancel = () => {
    analyticsTaxonomies(quest, cancelEvent, 'PENDING_PRODUCT_SCREEN', product);
    toggle();
  };
  return { isModalClosed, onCancel };
}

export function ModalProductDelete(props: Props & { onDeleteProduct: () => void }) {
  const { isModalClosed, onCancel } = useConfirmation(props, 'SELECT_CANCEL_REMOVE_PRODUCT');
  // The hook has to run before this return, as it also connects `ref` while the dialog is closed.
  if (isModalClosed) return null;
  return (
    <ModalComponent
      icon={icons.alertCircle}
      iconSize={55}
      iconColor={color.negative.x700}
      headerText={strings.are_you_sure_you_want_to_remove_this_product}
      headerTextStyle={styles.title}
      bodyText={strings.modalDeletedProductBody}
      bodyTextStyle={styles.body}
      upperButtonText={strings.delete}
      upperButtonStyle={dialogStyles.filled}
      upperButtonTextStyle={[dialogStyles.onFilled, styles.capitals]}
      upperButtonHandler={props.onDeleteProduct}
      onModalClose={onCancel}
    />
  );
}

/**
 * The bottom button and the dialog's own close action share `onCancel`, so either way out reports
 * the same event.
 */
export function ModalDeleteSuggest(props: Props & { onDeleteSuggest: () => void }) {
  // Despite its name, analytics expects this event on cancel.
  const { isModalClosed, onCancel } = useConfirmation(props, 'SELECT_DELETE_SUGGEST_PRODUCT');
  if (isModalClosed) return null;
  return (
    <ModalComponent
      icon={icons.information}
      iconSize={50}
      iconColor={color.brand.primary}
      headerText={strings.modalProductDeleteReplacementTitle}
      headerTextStyle={styles.title}
      bodyText={strings.modalProduceDeleteReplacementBody}
      bodyTextStyle={styles.body}
      upperButtonText={strings.delete}
      upperButtonStyle={dialogStyles.filled}
      upperButtonTextStyle={dialogStyles.onFilled}
      upperButtonHandler={props.onDeleteSuggest}
      bottomButtonText={strings.backTo}
      bottomButtonStyle={dialogStyles.plain}
      bottomButtonTextStyle={dialogStyles.onPlain}
      bottomButtonhandler={onCancel}
      onModalClose={onCancel}
    />
  );
}

const styles = StyleSheet.create({
  title: { ...typeface(font.heading4), marginTop: space.x3 },
  body: { marginTop: space.x3, marginBottom: space.x4 },
  capitals: { textTransform: 'uppercase' },
});
