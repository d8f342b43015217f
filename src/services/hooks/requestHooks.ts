/*
 * Hooks that make requests and expose their progress as React state. The loading hooks take a
 * token from `useLatestRequest` before they wait and check it afterwards, so that an overtaken
 * answer does not replace newer state. Failures are stored or handed to the session instead of
 * thrown, and the status tells the screen which of the returned values to use.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { endsWithOther, type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type RedemptionCompany } from '@/model/Wallet';
import {
  type ApiError,
  type ApiResult,
  getListApiClient,
  getSchemaResponse,
} from '@/services/api/clients';
import { type QuestStatusAction, updateQuestStatus } from '@/services/api/questActions';
import { isFormSchema, requireValidBody } from '@/services/api/responseChecks';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { type Session } from '@/services/session/session.types';

type RequestStatus = 'idle' | 'start' | 'finish' | 'error';

/** The status of a request that the caller runs itself, and its setter. */
export const useLoadingRequest = () => useState<RequestStatus>('idle');

/** Calls `load` once for each `key`, waiting for the network if the device is offline. */
export function useLoadWhenOnline(key: string, hasInternet: boolean | null, load: () => unknown) {
  // Callers pass a new function on each render. Reading it through a ref keeps it out of the
  // effect's triggers while still running the newest one.
  const latestLoad = useLatest(load);
  const loadedKey = useRef<string>(undefined);
  useEffect(() => {
    // Null, a connection state not known yet, does not hold the load back. While offline the key
    // is not marked, so the effect loads it once the connection returns.
    if (hasInternet === false || loadedKey.current === key) return;
    // Marked before the call, so a failed load is not repeated for the same key when the
    // connection drops and comes back.
    loadedKey.current = key;
    latestLoad.current();
  }, [key, hasInternet, latestLoad]);
}

type CompaniesQuery = { serviceType: string } & Pick<
  Session,
  'country' | 'hasInternet' | 'updateError'
>;

/** The companies of a redemption option, and whether they are loading. */
export function useFetchRedemptionCompanies(query: CompaniesQuery) {
  const { serviceType, country = '', hasInternet, updateError } = query;
  const [companies, setCompanies] = useState<RedemptionCompany[]>([]);
  const [isLoading, setLoading] = useState(false);
  const requests = useLatestRequest();

  // The key is the service type alone: a change of country by itself does not load again.
  useLoadWhenOnline(serviceType, hasInternet, async () => {
    const isLatest = requests.begin();
    setLoading(true);
    const { data, error, traceId } = await getListApiClient<RedemptionCompany>(
      `${k.api.REDEMPTION_COMPANIES}?service_type=${encodeURIComponent(serviceType)}` +
        `&country=${encodeURIComponent(country)}`,
    );
    // Reported before the check below, so the failure of an overtaken request is tracked too.
    if (error) errorTrack(new Error('redemption-options'), { error });
    // An overtaken request must leave `isLoading` alone, as the newer one is still running.
    if (!isLatest()) return;
    setLoading(false);
    if (error) updateError({ ...error, traceId });
    else setCompanies(data);
  });

  return [companies, isLoading] as const;
}

/** In a cancellation form's footer, a dropdown that ends with "other" also takes free text. */
function withFreeTextDropdowns(form: FormSchema): FormSchema {
  if (!form.footer_questions) return form;
  return {
    ...form,
    footer_questions: form.footer_questions.map((question) => {
      const { response_type, question_options: options } = question;
      if (response_type !== 'DROPDOWN') return question;
      // A dropdown without options does not count as plain, so it gets no `hideOther`. ['Sí',
      // 'No'] does; ['Sí', 'Otro motivo'] does not.
      const isPlain = Boolean(options?.length) && !endsWithOther(options);
      return { ...question, response_type: 'DROPDOWN_TEXT', ...(isPlain && { hideOther: true }) };
    }),
  };
}

export async function fetchCancellationForm(params: object): Promise<ApiResult<FormSchema>> {
  const response = await getSchemaResponse<FormSchema>(k.api.FORM_SCHEMA, { params });
  // A body that is not a form schema becomes an error here, so the footer is only rewritten on a
  // checked form.
  const result = requireValidBody(response, isFormSchema);
  return result.error ? result : { ...result, data: withFreeTextDropdowns(result.data) };
}

/** A task's cancellation form, as `[form, isLoading, isLoaded, hasFailed, error]`. */
export function useFetchQuorviForm({ quest, correlative }: { quest: Quest; correlative: number }) {
  const [form, setForm] = useState<FormSchema>({});
  const [status, setStatus] = useLoadingRequest();
  const [error, setError] = useState<ApiError | null>(null);
  const requests = useLatestRequest();

  const { load } = useStable({
    async load() {
      const isLatest = requests.begin();
      setStatus('start');
      const result = await fetchCancellationForm({
        brand_id: quest.brand?.id,
        quest_id: quest.id,
        type: 'CANCELLATION',
        order_id: quest.pickingAndDelivery?.quorviOrderId || undefined,
        correlative,
      });
      if (!isLatest()) return;
      // Neither branch clears the other value: after a failure the previous form remains, and
      // after a later success the old error does. Go by the status flags.
      if (result.error) setError(result.error);
      else setForm(result.data);
      setStatus(result.error ? 'error' : 'finish');
    },
  });
  // A new `correlative` fetches the form again. `void` drops the promise, because an effect may
  // return nothing but a cleanup function.
  useEffect(() => void load(), [load, correlative]);

  return [form, status === 'start', status === 'finish', status === 'error', error] as const;
}

type QuestStatusUpdate = {
  userId: string | null | undefined;
  questId: string;
  action: QuestStatusAction;
  quest?: Quest;
  additionalData?: Record<string, unknown>;
};

/**
 * Posts a task's status. `mutate` is stable and resolves to the call's `ApiResult`. `error` keeps
 * the last failure, even after a later success.
 */
export function useUpdateQuestStatus() {
  const [status, setStatus] = useLoadingRequest();
  const [error, setError] = useState<ApiError | string | null>(null);

  const mutate = useCallback(
    async ({ userId, questId, action, quest, additionalData }: QuestStatusUpdate) => {
      setStatus('start');
      const result = await updateQuestStatus(userId, questId, action, quest, additionalData);
      if (result.error) {
        // In this case `error` is a ready text instead of an `ApiError`, so whoever shows it must
        // handle both.
        const wasNeverSent = result.error.raw.type === 'general';
        setError(wasNeverSent ? strings.networkError : result.error);
      }
      setStatus(result.error ? 'error' : 'finish');
      // Lets the caller act on this call's own outcome without waiting for a render.
      return result;
    },
    [setStatus],
  );

  return {
    mutate,
    isLoading: status === 'start',
    isLoadingSuccess: status === 'finish',
    isLoadingRejected: status === 'error',
    error,
  };
}
