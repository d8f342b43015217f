/*
 * Requests a score for an arrival from the backend and tracks the state of that request. The
 * result goes back to the caller of the returned function, while the status and error body are
 * kept as hook state.
 */
import { useState } from 'react';
import { postRequestApiClient } from '@/services/api/clients';
import { type ErrorBody } from '@/services/api/result';
import { useLoadingRequest } from '@/services/hooks/requestHooks';

/**
 * All fields are optional, so an empty object can stand for "no score yet".
 */
export type FastTrackScore = {
  showAlert?: boolean;
  /** "warning", "danger" or "review". */
  alertType?: string;
  totalCurrentAlerts?: number;
  totalAlerts?: number;
};

type ScoreRequest = { userId: string; questId: string; type: 'FAST_TRACK' };

/**
 * For other statuses the error body is not stored and just the request status changes.
 */
const STATUSES_WITH_ERROR_BODY = [400, 404, 501];

/** Asks whether an arrival came suspiciously soon. A failure resolves to undefined. */
export function useFastTrack() {
  const [status, setStatus] = useLoadingRequest();
  const [errorBody, setErrorBody] = useState<ErrorBody>();

  // The user id goes into the path; the order id and type form the body.
  async function postFastTrack({ userId, ...body }: ScoreRequest) {
    setStatus('start');
    const path = `scoring/users/${encodeURIComponent(userId)}/compute`;
    const { data, error } = await postRequestApiClient<FastTrackScore>(path, body);
    setStatus(error ? 'error' : 'finish');
    if (error && STATUSES_WITH_ERROR_BODY.includes(error.statusCode)) {
      setErrorBody(error.raw.response);
    }
    // Turns null into undefined, giving callers one empty value to test.
    return data ?? undefined;
  }

  return [postFastTrack, {}, errorBody, status] as const;
}
