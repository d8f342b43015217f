/*
 * Renders a redemption form whose rows come from data: each entry of `logic.inputs` becomes a
 * picker, a text field or nothing, by its `input_type`. The values, validity and loading state
 * live in one `useRedeemForm` call, whose result is handed down to the rows. Edits go back through
 * its handlers, and the next render shows what they changed. The bill, amount and plan rows depend
 * on a chosen company, so the worker fills the form from the company onwards. Closing a picker,
 * the help or the scanner is counted here to protect the continue button.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DoubleTapShield } from '@/app-components/PressShield';
import { QoButton } from '@/app-components/QoButton';
import { BottomPicker } from '@/app-components/sheet/BottomPicker';
import { Input } from '@/components/inputs/Input';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type RedemptionInput } from '@/model/Wallet';
import { color } from '@/theme/color';
import { face, font, typeface } from '@/theme/font';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { redeemInputValues, redeemPickerValues } from '@/utils';
import { AmountScannerModal } from './AmountScannerModal';
import { BillHelpModal } from './BillHelpModal';
import { PinnedButton } from './PinnedButton';
import { type RedeemRewardFormProps, useRedeemForm } from './useRedeemForm';

const { space } = tokens.qo;
const ids = testids.redeemRewardScreen;

type RowProps = {
  input: RedemptionInput;
  /**
   * The one hook result that the rows share. A row that called `useRedeemForm` itself would get
   * separate state, and its edits would not reach the continue button.
   */
  logic: ReturnType<typeof useRedeemForm>;
  userData: RedeemRewardFormProps['userData'];
  onModalClose: () => void;
};

export function RedeemRewardForm(props: RedeemRewardFormProps) {
  const logic = useRedeemForm(props);
  const [isScanning, setScanning] = useState(false);
  // A count and not a flag, because it is also the key of the shield. Going from 1 to 2 makes
  // React mount a new shield for the second closing, where a flag that was already true would
  // change nothing. At 0 there is no shield.
  const [closedModals, setClosedModals] = useState(0);
  const onModalClose = () => setClosedModals((count) => count + 1);
  // The scan button needs both: an account that is a barcode and a company it belongs to.
  const { accountType, companyId } = logic.form;

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (logic.isLoading) return <Loading />;
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {logic.inputs.map((input, index) => (
          <View key={index} style={styles.row}>
            <InputRow
              input={input}
              logic={logic}
              userData={props.userData}
              onModalClose={onModalClose}
            />
          </View>
        ))}
        {accountType === 'barcode' && companyId ? (
          <QoButton
            type="text"
            label={strings.barcodeScanner}
            onPress={() => setScanning(true)}
            testID={ids.barcodeScanButton}
          />
        ) : null}
      </ScrollView>
      <View>
        <PinnedButton
          label={strings.continue}
          onPress={logic.onPressContinue}
          testID={ids.nextButton}
        />
        {/* A double tap that closes a picker or the help would also pay. */}
        {closedModals > 0 ? <DoubleTapShield key={closedModals} /> : null}
      </View>
      <AmountScannerModal
        modalVisible={isScanning}
        onValueRead={logic.onScan}
        onPressClose={() => {
          setScanning(false);
          onModalClose();
        }}
      />
    </>
  );
}

/**
 * Chooses the row for one input. Where it returns null, for an unknown type or a company not yet
 * chosen, the parent's 96-high `View` stays, so the rows below do not jump when the field appears.
 */
function InputRow(props: RowProps) {
  const { form, isLookingUp, track } = props.logic;
  switch (props.input.input_type) {
    case 'picker':
      return <PickerRow {...props} />;
    case 'phone':
      return <TextRow {...props} kind="phone" />;
    case 'barcode':
      return form.companyId ? (
        <TextRow {...props} kind="barcode">
          <BillHelpModal
            onModalOpen={() => track('onHelpModalVisible')}
            onModalClose={props.onModalClose}
          />
        </TextRow>
      ) : null;
    case 'amount':
      if (!form.companyId) return null;
      // The spinner takes the place of the field during a lookup, so an amount can be neither read
      // nor typed until the answer is in.
      if (isLookingUp) return <Loading isFullScreen={false} size="small" />;
      // Some amounts are fixed by the choice of bill or plan; the form says through
      // `isAmountEditable` whether this one may be typed.
      return <TextRow {...props} kind="amount" isReadOnly={!form.isAmountEditable} />;
    default:
      return null;
  }
}

type TextRowProps = RowProps & {
  /**
   * Selects both the field's settings in `redeemInputValues` and its entry in `logic.validity`, so
   * the two must use the same names.
   */
  kind: 'phone' | 'barcode' | 'amount';
  isReadOnly?: boolean;
  /** Rendered at the right end of the field. */
  children?: ReactNode;
};

/**
 * The value shown depends on `selected_key` and not on `kind`: 'account' shows `form.account`, and
 * anything else shows `form.amount`. A phone number and a bill number can thus share one form
 * value.
 */
function TextRow({ input, logic, kind, isReadOnly, children }: TextRowProps) {
  // The message is taken out because the rest is spread onto `Input`, which should get an error
  // just when the field is invalid.
  const { errorMessage, ...field } = redeemInputValues(kind);
  // An empty or half-typed field is not marked until the worker has tried to continue.
  const isInvalid = logic.isSubmitted && !logic.validity[kind];
  return (
    <Input
      {...field}
      isDark
      title={input.label ?? ''}
      isPlaceholderCapital={false}
      value={input.selected_key === 'account' ? logic.form.account : logic.form.amount}
      onChangeText={(text) => logic.onChangeText(input, text)}
      editable={!isReadOnly}
      error={isInvalid ? errorMessage : undefined}
      customView={children}
      titleStyle={styles.label}
      styleContainer={[styles.box, isReadOnly && styles.readOnly, isInvalid && styles.invalid]}
      style={styles.value}
      errorStyle={styles.error}
    />
  );
}

/**
 * Serves the company picker and the pickers that depend on it. The latter stay hidden until there
 * is a `companyId`, since what they offer belongs to a company.
 */
function PickerRow({ input, logic, userData, onModalClose }: RowProps) {
  const { form } = logic;
  const { shownLabel, summaryLabel, listTitle, testID } = redeemPickerValues(input.list_type);
  const isCompanies = input.list_type === 'companies';
  // Both list types read the same `form.services`. Another type would be given the companies as
  // its data.
  const isServices = input.list_type === 'services' || input.list_type === 'recharge_plans';
  // A picker that is not for companies reads `serviceId`, so two such pickers in one form would
  // show the same choice. An empty value after submitting brings up the "select an option" error.
  const value = isCompanies ? form.companyId : form.serviceId;
  return (
    <BottomPicker
      question={input.label ?? ''}
      data={isServices ? form.services : logic.companies}
      value={value}
      selectedValue="id"
      selectedValue2={summaryLabel}
      selectedLabel={shownLabel}
      itemImageKey="image_uri"
      listTitle={listTitle}
      placeholder={strings.select}
      emptyListText={strings.emptyList}
      currencySymbol={userData.currencySymbol}
      error={logic.isSubmitted && !value && strings.selectOption}
      hide={!isCompanies && !form.companyId}
      onModalOpen={() => logic.track(isCompanies ? 'viewCompanyPicker' : 'viewPlanPicker')}
      onModalClose={onModalClose}
      onChange={isCompanies ? logic.onChooseCompany : logic.onChooseService}
      testID={testID}
    />
  );
}

// The text rows look like `BottomPicker`.
const styles = StyleSheet.create({
  // The banner covers the end of the form, which must be able to scroll out from under it.
  content: { paddingHorizontal: space.x4, paddingTop: space.x6, paddingBottom: space.x12 },
  row: { height: 96 },
  label: typeface(font.subtitle2),
  box: {
    height: space.x9,
    marginTop: space.x1,
    marginBottom: 0,
    borderRadius: space.x1,
    borderColor: color.neutral.x400,
  },
  readOnly: { backgroundColor: color.neutral.x200 },
  invalid: { borderColor: color.negative.x700 },
  value: { ...face(font.body1), paddingHorizontal: space.x4 },
  error: { ...face(font.body2), marginTop: space.x1 },
});
