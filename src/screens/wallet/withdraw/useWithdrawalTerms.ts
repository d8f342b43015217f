/*
 * Loads what the withdrawal screen shows about a payout: the fee terms and the name of the
 * receiving bank. On opening, and again when the account changes, an effect requests the terms,
 * and in Mexico also the check of the CLABE number that yields the bank. Elsewhere the name comes
 * from the saved account without a request. The loaders are returned with the state, so a caller
 * can repeat them.
 */
import { useEffect, useState } from 'react';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type WithdrawAmountParams } from '@/model/routeParams/wallet';
import { type BankAccount, type WithdrawalFee } from '@/model/Wallet';
import { getRequestApiClient } from '@/services/api/clients';
import { hasField, requireValidBody } from '@/services/api/responseChecks';
import { useSession } from '@/services/session';
import { k } from '@/utils';
import { validateClabe } from '../account/accountApi';
import { type Terms, termsOf } from './withdrawalRules';

/**
 * In Brazil the account type stands in for a bank: type "CPF" gives "PIX - CPF".
 */
function savedBankName(account: BankAccount, country: string | undefined) {
  if (country === 'BR') return `PIX - ${account.accountType ?? ''}`;
  return country === 'CO' || country === 'CL' ? account.bankName : undefined;
}

/** The fee terms and the name of the receiving bank, both loaded when the screen opens. */
export function useWithdrawalTerms({ account, clabeNumber }: WithdrawAmountParams) {
  const { country, phone, updateError } = useSession();
  const [terms, setTerms] = useState<Terms | null>(null);
  const [clabeBank, setClabeBank] = useState<string>();
  const [isOpening, setOpening] = useState(true);
  const feeRequests = useLatestRequest();
  const isMounted = useIsMounted();
  const isMexico = country === 'MX';

  const actions = useStable({
    async retrieveWithdrawFee(): Promise<Terms | null> {
      const isLatest = feeRequests.begin();
      const { data } = await getRequestApiClient<WithdrawalFee>(
        `${k.api.WALLET_FEE}?phone=${encodeURIComponent(phone)}`,
      );
      // A response overtaken by a newer request, or dropped by `forgetTerms`, must not overwrite
      // the state. Null also means unusable terms.
      if (!isLatest()) return null;
      const loaded = termsOf(data);
      setTerms(loaded);
      return loaded;
    },
    /** A payout may have used up the last free withdrawal. */
    forgetTerms() {
      // Cancelled first, so that a response still on its way does not bring the old terms back.
      feeRequests.cancel();
      setTerms(null);
    },
    async validateClabeMX(): Promise<string | undefined> {
      const { data, error, traceId } = requireValidBody(
        await validateClabe(clabeNumber),
        hasField('bank'),
      );
      if (!isMounted.current) return undefined;
      if (error) updateError({ ...error, traceId });
      // After an error this clears the name found before.
      setClabeBank(data?.bank);
      return data?.bank;
    },
  });

  useEffect(() => {
    const loads = [actions.retrieveWithdrawFee(), ...(isMexico ? [actions.validateClabeMX()] : [])];
    // The worker can start typing after the first response.
    void Promise.race(loads).then(() => setOpening(false));
  }, [actions, account, isMexico]);

  const bankName = isMexico ? clabeBank : savedBankName(account, country);
  return { terms, bankName, isOpening, ...actions };
}
