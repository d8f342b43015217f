/*
 * Fetches the questions of a country's vehicle form and exposes the outcome as one of three
 * states: loading, failed or ready. The request runs on mount, again when the country changes and
 * on retry, each time starting from loading. A response without questions is treated as a failure,
 * so ready is meant to carry at least one.
 */
import { useCallback, useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type FormQuestion, type FormSchema } from '@/model/Form';
import { getSchemaResponse } from '@/services/api/clients';
import { requireValidBody } from '@/services/api/responseChecks';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { getCorrelativeCountry } from '@/services/format/countries';

type State =
  | { kind: 'loading' }
  | { kind: 'failed'; traceId: string }
  | { kind: 'ready'; questions: FormQuestion[] };

/** A form without questions has no button either, and would be a dead end. */
const hasQuestions = (body: unknown) =>
  Boolean((body as Partial<FormSchema> | null)?.questions?.length);

/** Loads the country's vehicle form. */
export function useVehicleForm(country: string | undefined) {
  const [form, setForm] = useState<State>({ kind: 'loading' });
  const requests = useLatestRequest();

  const getSchema = useCallback(async () => {
    const isLatest = requests.begin();
    setForm({ kind: 'loading' });
    // Without a country the state stays at loading. Once the country arrives, getSchema gets a new
    // identity and the effect below runs it again.
    if (!country) return;
    const { BRAND_ID, STORE_ID } = k.schemaScreenByCountryParams;
    const params = {
      brand_id: BRAND_ID,
      store_id: STORE_ID,
      type: 'ONBOARDING',
      correlative: getCorrelativeCountry(country),
    };
    const result = await getSchemaResponse<FormSchema>(k.api.FORM_SCHEMA, { params });
    // A newer call may have begun during the await; this older answer is then dropped before it
    // can overwrite the state.
    if (!isLatest()) return;
    const { data, error, traceId } = requireValidBody(result, hasQuestions);
    if (!error) return setForm({ kind: 'ready', questions: data.questions ?? [] });
    errorTrack(new Error('get-schema-onboarding-step4'), { error, params, traceId });
    setForm({ kind: 'failed', traceId });
  }, [country, requests]);

  // The void matters: an effect may return only a cleanup function or undefined, not a promise.
  useEffect(() => void getSchema(), [getSchema]);

  return { form, retry: () => void getSchema() };
}
