/*
 * Shows the form in which a worker enters or updates the account that receives withdrawals.
 * `useBankAccountForm` holds the state and the handlers, and the components here only draw what it
 * returns. Once the form has loaded, answers and number edits go back to the hook, which formats
 * and checks them. The hook then picks the dialog to open: a save leads to the confirmation, the
 * confirmation to the success message, and that one on to the withdrawal.
 */
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, type TextInput, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { Input } from '@/components/inputs/Input';
import { Loading } from '@/components/Loading';
import { LoadingArea } from '@/components/LoadingArea';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { Questions } from '@/screens/forms/shared/questions/Questions';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { WalletPage } from '../components/WalletPage';
import {
  AccountChangeSecurityAlertModal,
  WithdrawBankAccountInfoConfirmModal,
  WithdrawBankInfoSavedModal,
  WithdrawBankInfoUpdatedModal,
  WithdrawCLABEInfoModal,
} from './accountDialogs';
import { fullNameOf } from './accountRules';
import { LegalsFooter } from './LegalsFooter';
import { useBankAccountForm } from './useBankAccountForm';

const { space } = tokens.qo;

/** The form belongs to no task, but the form engine needs an id. */
const QUEST_ID = '1';
/**
 * Sets both the icon's size and its hit slop, so the two cannot drift apart.
 */
const HELP_ICON_SIZE = 20;

/**
 * Derived from the hook, so a value added to its result reaches `NumberField` and `OpenDialog`
 * without another type to maintain.
 */
type Logic = ReturnType<typeof useBankAccountForm>;

export function WithdrawBankAccountInfoScreen(props: ScreenProps<'WithdrawBankAccountInfoScreen'>) {
  const { navigation, route } = props;
  const { country, userId } = useSession();
  // Must stay above the early return below, because React needs the same hooks in the same order
  // at each render.
  const logic = useBankAccountForm(props);
  const { form, field } = logic;

  // A string means that there are no questions to show. After a failure the page stays empty, as
  // the hook has already passed the error to the session.
  if (typeof form === 'string') {
    return (
      <WalletPage navigation={navigation}>{form === 'loading' ? <LoadingArea /> : null}</WalletPage>
    );
  }
  // Goes into one of two places. Outside Brazil it comes before the questions. In Brazil it waits
  // for a key type, which decides its title and format. It cannot appear twice, since the hook
  // sets `pixKind` for Brazil alone.
  const numberField = <NumberField {...logic} />;
  return (
    <WalletPage navigation={navigation}>
      <Questions
        questions={form.questions}
        answers={form.answers}
        userId={userId}
        questId={QUEST_ID}
        buttonTitle={route.params.task === 'update' ? strings.upgrade : strings.save}
        onSubmit={logic.onSave}
        onChangeAnswers={logic.setAccountType}
        formatInput={logic.formatInput}
        beforeQuestions={country === 'BR' ? null : numberField}
      >
        {field.pixKind ? numberField : null}
      </Questions>
      <LegalsFooter color={color.neutral.x600} containerStyle={styles.footer} />
      <OpenDialog {...logic} onCancel={navigation.goBack} />
      {logic.isBusy ? <Loading /> : null}
    </WalletPage>
  );
}

function NumberField({ field, rule, numberError, isBusy, onChangeNumber, setDialog }: Logic) {
  const input = useRef<TextInput>(null);
  // The submit button may be a screen away: focusing scrolls the message into view.
  useEffect(() => {
    // The CLABE check reports its error while the form is still busy, so the focus waits until
    // that ends. Each refusal is a new object, so saving the same wrong number again moves the
    // focus again.
    if (numberError && !isBusy) input.current?.focus();
  }, [numberError, isBusy]);

  return (
    <View style={styles.field}>
      <View style={styles.titleRow}>
        <QoText color={color.neutral.x700} style={styles.title}>
          {rule.title}
        </QoText>
        <Pressable
          role="button"
          // Peru and Chile have no title for the explanation.
          aria-label={strings.clabNumberInterbank || rule.title}
          hitSlop={hitSlopFor(HELP_ICON_SIZE)}
          onPress={() => setDialog('help')}
        >
          <Icon name={icons.information} size={HELP_ICON_SIZE} color={color.brand.primary} />
        </Pressable>
      </View>
      <Input
        reference={input}
        isDark
        value={field.text}
        onChangeText={onChangeNumber}
        error={numberError?.message}
        placeholder={rule.placeholder}
        keyboardType={rule.keyboardType}
        autoCapitalize={rule.autoCapitalize}
        styleContainer={numberError ? null : styles.box}
        style={styles.number}
        errorStyle={styles.error}
        testID={testids.common.account}
      />
    </View>
  );
}

/**
 * Shows at most one dialog, as `dialog` holds a single name or null.
 */
function OpenDialog(props: Logic & { onCancel: () => void }) {
  const close = () => props.setDialog(null);
  switch (props.dialog) {
    case 'security':
      return <AccountChangeSecurityAlertModal dismiss={close} onCancel={props.onCancel} />;
    case 'help':
      return <WithdrawCLABEInfoModal dismiss={close} />;
    // Shows the number as it stands in the field, not as it is sent: a phone key reads (11)
    // 98765-4321 here and is saved as +5511987654321.
    case 'confirm':
      return (
        <WithdrawBankAccountInfoConfirmModal
          bankName={props.checked.bankName}
          clabeNumber={props.field.text}
          fullName={fullNameOf(props.checked.fields)}
          onAccept={props.onConfirm}
          dismiss={close}
        />
      );
    // Dismissing a success dialog continues to the withdrawal, whether by its button or by the
    // back button, so the worker does not return to a form that is already saved.
    case 'saved':
      return <WithdrawBankInfoSavedModal dismiss={props.onProceed} />;
    case 'updated':
      return <WithdrawBankInfoUpdatedModal dismiss={props.onProceed} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  field: { marginHorizontal: rem(24), marginBottom: rem(16) },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  title: { flexShrink: 1 },
  box: { borderColor: color.neutral.x500 },
  number: face(font.body1),
  error: { ...face(font.body2), marginTop: 0, marginBottom: 0 },
  footer: { paddingHorizontal: space.x4, paddingTop: space.x2, paddingBottom: space.x4 },
});
