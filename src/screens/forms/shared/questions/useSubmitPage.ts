/*
 * Runs one submit attempt: it fills the hidden inputs, validates, uploads pending photos,
 * validates again and calls `onValid` with the answers. The page's `isBusy` is the lock for the
 * attempt, and once it is set every way out passes through `finally`, which releases it. Options
 * are read through a ref, so the returned callback does not depend on them.
 */
import { useCallback } from 'react';
import { AccessibilityInfo } from 'react-native';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLatest } from '@/lib/useLatest';
import { type Answer, type Answers } from '@/model/Form';
import { beginDraft } from './keptPages';
import { type Page } from './page';
import { pendingPhotos, uploadPhotos } from './uploadPhotos';
import { type HiddenInputs } from './useHiddenInputs';

type Options = {
  page: Page;
  questId: string;
  hidden: HiddenInputs;
  onSave?: (questionId: number, answer: Answer) => void;
  /** The button stays busy until this resolves. */
  onValid: (answers: Answers) => unknown;
  /** Called with the first invalid question. */
  onInvalid: (questionId: number) => void;
};

/** Overrides for one attempt. */
export type SubmitOptions = Partial<Pick<Options, 'onValid'>> & { skipValidation?: boolean };

export type SubmitPage = (options?: SubmitOptions) => Promise<void>;

/** Validates the page, uploads its photos and submits it. Repeated presses are ignored. */
export function useSubmitPage(options: Options): SubmitPage {
  const latest = useLatest(options);
  const isMounted = useIsMounted();

  return useCallback(
    async ({ onValid, skipValidation }: SubmitOptions = {}) => {
      const { page, hidden } = latest.current;
      // Presses are dropped, not queued, while an attempt runs or `pendingAnswers` is above zero.
      if (page.get().isBusy || page.get().pendingAnswers > 0) return;

      hidden.fillMissing();
      if (!skipValidation) page.showErrors();
      // Reads the page afresh on each call, because it runs both before and after the upload. Only
      // the first invalid question is reported and announced.
      const isValid = () => {
        if (skipValidation) return true;
        const { visible, errors } = page.get();
        const invalid = visible.find(({ id }) => errors[id]);
        if (!invalid) return true;
        latest.current.onInvalid(invalid.id);
        const reason = [invalid.title, errors[invalid.id]].filter(Boolean).join(': ');
        AccessibilityInfo.announceForAccessibility(reason);
        return false;
      };
      if (!isValid()) return;

      page.dropHiddenAnswers();
      const isUploading = pendingPhotos(page).length > 0;
      page.set({ isBusy: true, isUploading, upload: { done: 0, total: 0, error: '' } });
      beginDraft(page);
      try {
        const { questId, onSave } = latest.current;
        const isUploaded = await uploadPhotos(page, questId, onSave);
        // `isBusy` stays set, so further presses are still ignored while `onValid` runs.
        page.set({ isUploading: false });
        // Do not navigate if the worker left the page during the upload.
        if (!isUploaded || !isMounted.current || !isValid()) return;
        // Answers may have changed during the upload and hidden further questions.
        page.dropHiddenAnswers();
        // Comes before `onValid`, so that a distance found while that promise is pending is still
        // saved.
        hidden.onSubmitted();
        await (onValid ?? latest.current.onValid)(page.get().answers);
      } finally {
        page.set({ isBusy: false, isUploading: false });
      }
    },
    [isMounted, latest],
  );
}
