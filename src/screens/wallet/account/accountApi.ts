import { isRecord } from '@/lib/isRecord';
import { type BankAccount } from '@/model/Wallet';
import { type ApiResult, errorHandler, getResponse } from '@/services/api/clients';
import { requireValidBody } from '@/services/api/responseChecks';
import { k } from '@/services/config';

type AccountResponse = { accountRequest?: { account?: string } } | null;

/** The status code of `getResponse` for failures that have none. */
const NO_STATUS = 615;

function parseAccount(response: AccountResponse): BankAccount | undefined {
  try {
    const account = JSON.parse(response?.accountRequest?.account ?? '') as BankAccount | null;
    return typeof account?.number === 'string' ? account : undefined;
  } catch {
    return undefined;
  }
}

/** The worker's saved account. Fails with a 404 if there is none. */
export async function getBankAccount(): Promise<ApiResult<BankAccount>> {
  const result = await getResponse<AccountResponse>(k.api.USER_BANK_ACCOUNT);
  if (result.error) return result;
  const account = parseAccount(result.data);
  if (account) return { ...result, data: account };
  const error = errorHandler(new Error('Unreadable bank account'), NO_STATUS);
  return { data: null, error, traceId: result.traceId };
}

/** Names the bank of a CLABE. Fails with a 400 if the CLABE is wrong. */
export const validateClabe = async (clabe: string) =>
  requireValidBody(
    await getResponse<{ bank?: string }>(`${k.api.CLABE_VALIDATION}/${encodeURIComponent(clabe)}`),
    isRecord,
  );
