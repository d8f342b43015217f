/*
 * Shows one stage of the checkout at a time, as chosen by the view that useCashier returns: the
 * PIN page, the cash-register page or the footer form. The confirmation sheet and the loading
 * indicator do not depend on that choice and are rendered after it, so that they can lie over it.
 * The register entered in the second stage is kept here and can be shown above the form.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { PageView } from '@/components/container/PageView';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { getCashierQuestions, getCheckoutSettings, getPickingSteps } from '../shared/checkoutRules';
import { OrderIds } from '../shared/OrderIds';
import { PickingSteps } from '../shared/PickingSteps';
import { type CashRegister, CashRegisterView } from './CashRegisterView';
import { CheckoutBarcode } from './CheckoutBarcode';
import { FooterForm } from './FooterForm';
import { ModalFinalOrder } from './ModalFinalOrder';
import { PinView } from './PinView';
import { useCashier } from './useCashier';

const { space } = tokens.qo;

/** Takes one order through the checkout: PIN, cash register or final order, then the receipt. */
export function PickingCashier(props: ScreenProps<'FormPickingCashier'>) {
  const { quest, schema, batchFlow } = props.route.params;
  const cashier = useCashier(props);
  // Held here and not in the register page, which unmounts when the view changes. The number has
  // to outlive that page for the heading above the form, and must still be there if the page is
  // opened again.
  const [register, setRegister] = useState<CashRegister>({ number: '', isECommerce: false });
  const questions = useMemo(() => getCashierQuestions(schema, quest), [quest, schema]);
  // Optional: without a barcode the form ends with the order's ids instead.
  const barcode = quest.pickingAndDelivery?.cashierBarcode;

  // The register page confirms with the number entered, while the sheet calls confirm without an
  // argument.
  return (
    <View style={styles.screen}>
      {batchFlow ? <PickingSteps steps={getPickingSteps(quest, 'cashier')} /> : null}
      {cashier.view === 'pin' ? (
        <PinView quest={quest} navigation={props.navigation} onValid={cashier.onValidPin} />
      ) : null}
      {cashier.view === 'register' ? (
        <CashRegisterView
          register={register}
          onChange={setRegister}
          onConfirm={() => cashier.confirm(register.number)}
        />
      ) : null}
      {cashier.view === 'form' ? (
        <PageView style={styles.screen}>
          <FooterForm
            savesDrafts
            quest={quest}
            questId={quest.id}
            questions={questions}
            beforeQuestions={
              getCheckoutSettings(quest).isAnyCashier ? (
                <ChosenRegister {...register} onPressChange={cashier.onPressChangeCashier} />
              ) : null
            }
            afterQuestions={
              barcode ? <CheckoutBarcode value={barcode} /> : <OrderIds quest={quest} />
            }
            forceButtonBottom
            buttonTitle={batchFlow ? strings.next : strings.start_delivery}
            onSubmit={cashier.onSubmit}
          />
        </PageView>
      ) : null}
      {cashier.isSheetShown ? (
        <ModalFinalOrder onConfirm={() => cashier.confirm()} onDismiss={cashier.onDismissSheet} />
      ) : null}
      {cashier.isBusy ? <Loading /> : null}
    </View>
  );
}

/**
 * Heads the form with the register's number and a link to change it. The caller spreads the whole
 * register, but only the number is read; trim removes the trailing space when there is no number.
 */
function ChosenRegister({ number, onPressChange }: { number: string; onPressChange: () => void }) {
  return (
    <View style={styles.register}>
      <QoText role="heading" type="heading4" color={color.neutral.x700}>
        {`${strings.cashier} ${number}`.trim()}
      </QoText>
      <QoButton
        type="link"
        label={strings.change_cashier}
        onPress={onPressChange}
        containerStyle={styles.link}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  register: { marginHorizontal: rem(24), marginBottom: space.x4 },
  link: { alignSelf: 'flex-start' },
});
