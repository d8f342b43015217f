/*
 * Runs the bank account form from loading its questions to opening the withdrawal. The questions
 * arrive once, prefilled with the account from the route, while the number lives apart in `field`
 * because its rule depends on the country and the PIX key type. Saving formats and checks the
 * number, in Mexico also with the server, and keeps the answers in `checked`. Confirming sends
 * those answers with the number, and proceeding reads the account back and moves on to the amount
 * screen. Failures that do not concern the number itself go to the session.
 */
import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Answer, type Answers, type FormSchema } from '@/model/Form';
import {
  type ApiError,
  getSchemaResponse,
  patchRequest,
  postRequest,
} from '@/services/api/clients';
import { hasField, requireValidBody } from '@/services/api/responseChecks';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { errorTrack, getCorrelativeCountry, k, mapAnswers } from '@/utils';
import { getBankAccount, validateClabe } from './accountApi';
import {
  type AccountFields,
  type AccountForm,
  followPixKind,
  fullNameOf,
  type NumberField,
  numberRule,
  prefilledForm,
  saveRequest,
  shownNumber,
} from './accountRules';
import { formatCPF } from './brazilFormatters';

type Dialog = 'security' | 'help' | 'confirm' | 'saved' | 'updated';

/** The answers that passed the checks, awaiting the worker's confirmation. */
type Checked = { fields: AccountFields; bankName?: string };

export function useBankAccountForm(props: ScreenProps<'WithdrawBankAccountInfoScreen'>) {
  const { navigation } = props;
  const { task, variantId, account, clabeNumber = '' } = props.route.params;
  const { country = '', phone, currencySymbol, shopperDetails, updateError } = useSession();
  const [form, setForm] = useState<AccountForm | 'loading' | 'failed'>('loading');
  // Leaves `pixKind` unset, by which `followPixKind` knows that the first reported type belongs to
  // the saved key and must not empty it. A saved phone key +5511987654321 opens as (11)
  // 98765-4321.
  const [field, setField] = useState<NumberField>(() => ({
    text: shownNumber(clabeNumber, country, account?.accountType),
  }));
  /** A new object for each refusal, so that the field can react to a repeated message. */
  const [numberError, setNumberError] = useState<{ message: string } | null>(null);
  const [checked, setChecked] = useState<Checked>({ fields: {} });
  // An update starts with the security alert, before the worker can change anything.
  const [dialog, setDialog] = useState<Dialog | null>(task === 'update' ? 'security' : null);
  const { isBusy, runExclusive } = useExclusive();
  const isMounted = useIsMounted();

  const questions = typeof form === 'string' ? [] : form.questions;
  // Worked out at each render, so a new key type changes the title, keyboard, format and check
  // together.
  const rule = numberRule(country, field.pixKind);
  const fieldsOf = (answers: Answers) => mapAnswers(answers, questions) as AccountFields;
  const showFailure = ({ error, traceId }: { error: ApiError; traceId: string }) =>
    updateError({ ...error, traceId });

  const { getSchema, formatInput } = useStable({
    async getSchema() {
      const { BRAND_ID, STORE_ID } = k.schemaScreenByCountryParams;
      const response = await getSchemaResponse<FormSchema>(k.api.FORM_SCHEMA, {
        params: {
          brand_id: BRAND_ID,
          store_id: STORE_ID,
          type: 'ACCOUNT',
          correlative: getCorrelativeCountry(country),
        },
      });
      // The worker may have left while the request ran; neither the form nor an error is then of
      // use.
      if (!isMounted.current) return;
      const result = requireValidBody(response, hasField('questions'));
      if (result.error) {
        setForm('failed');
        showFailure(result);
        return;
      }
      // Passing a RUT is what locks the document question, so other countries pass none.
      const rut = country === 'CL' ? shopperDetails.rut : undefined;
      setForm(prefilledForm(result.data.questions ?? [], account, rut));
    },
    formatInput(questionId: number, value: Answer): Answer {
      // Finds the question by its title and cuts the answer to a complete CPF: 123456789091
      // becomes 123.456.789-09.
      const isCpf = questions.find(({ id }) => id === questionId)?.title === 'CPF';
      return isCpf && typeof value === 'string' ? (formatCPF(value) ?? '') : value;
    },
  });
  // The effect runs again if `getSchema` changes identity, which would fetch the form anew and
  // replace it; hence the stable function.
  useEffect(() => void getSchema(), [getSchema]);

  // Receives every change of the answers, not just the key type, because a copied CPF key also
  // follows the document.
  function setAccountType(answers: Answers) {
    if (country !== 'BR') return;
    const fields = fieldsOf(answers);
    const followed = followPixKind(field, fields);
    // An edit to an unrelated answer leaves the message in place, as the refused number is still
    // there.
    if (followed.pixKind !== field.pixKind || followed.text !== field.text) setNumberError(null);
    // Applies the change to the latest state, since `field` is the one from the last render and
    // may miss an update queued after it.
    setField((current) => followPixKind(current, fields));
  }

  function onChangeNumber(typed: string) {
    // Android's keyboards double a word that is rewritten while it is typed.
    const isWord = rule.keyboardType === 'default' && /[a-z]/i.test(typed);
    // A CNPJ with letters thus stays as typed until it is saved, while one of digits alone gets
    // its mask during typing.
    const text = isWord ? typed : rule.format(typed);
    // Typing makes the key the worker's own, so later corrections of the document no longer
    // overwrite it.
    setField((current) => ({ ...current, text, followsCpf: false }));
    setNumberError(null);
  }

  function askToConfirm(fields: AccountFields, validatedBank?: string) {
    // The bank that the server named takes precedence; an empty name falls back to the one in the
    // form.
    setChecked({ fields, bankName: validatedBank || fields.bankName });
    setDialog('confirm');
  }

  async function checkClabe(fields: AccountFields) {
    const result = await validateClabe(field.text);
    if (!result.error) return askToConfirm(fields, result.data.bank);
    const { error, traceId } = result;
    errorTrack(new Error('clabe-register'), { error, clabe: field.text, traceId });
    // A 400 means that the CLABE is wrong, which the worker can correct in the field. Other
    // failures say nothing about the number.
    if (error.statusCode === 400) setNumberError({ message: strings.wrongClabeCode });
    else showFailure(result);
  }

  function onSave(answers: Answers) {
    // Keyboards and pasted texts add blanks around a PIX key.
    const text = rule.format(field.text.trim());
    // Stores the cleaned text, because the confirmation shows `field.text` and the request is
    // built from it.
    setField((current) => ({ ...current, text }));
    const message = rule.errorOf(text);
    setNumberError(message ? { message } : null);
    if (message) return;
    if (country === 'MX') void runExclusive(() => checkClabe(fieldsOf(answers)));
    else askToConfirm(fieldsOf(answers));
  }

  async function dataConfirmed() {
    setDialog(null);
    const send = task === 'create' ? postRequest : patchRequest;
    // Sends the answers that were checked, with the number stripped of its mask where the rule
    // asks for it.
    const body = saveRequest(rule.toSent(field.text), checked.fields, country);
    const result = await send(k.api.SAVE_BANK_ACCOUNT, body);
    // The confirmation is already closed, so after a failure the worker is back on the form and
    // can save again.
    if (result.error) showFailure(result);
    else setDialog(task === 'create' ? 'saved' : 'updated');
  }

  async function proceedToWithdraw() {
    setDialog(null);
    // Reads the account back, so that the withdrawal starts from what the server holds and not
    // from what was typed.
    const result = await getBankAccount();
    if (!isMounted.current) return;
    if (result.error) return showFailure(result);
    const saved = result.data;
    // Not `navigate`, which would bring the wallet to the front: the worker may be elsewhere by now.
    navigation.popTo('BalanceScreen');
    // Pushed on top of the balance, so that going back from the amount does not reopen this form.
    navigation.push('WithdrawAmountScreen', {
      clabeNumber: saved.number,
      fullName: fullNameOf(saved.accountHolder),
      variantId,
      account: saved,
      bankName: checked.bankName,
      phone,
      currencySymbol,
    });
  }

  return {
    form,
    field,
    rule,
    numberError,
    checked,
    dialog,
    isBusy,
    setDialog,
    formatInput,
    setAccountType,
    onChangeNumber,
    onSave,
    // Both steps share one `runExclusive` with the CLABE check, so `isBusy` covers all three
    // requests.
    onConfirm: () => void runExclusive(dataConfirmed),
    onProceed: () => void runExclusive(proceedToWithdraw),
  };
}
