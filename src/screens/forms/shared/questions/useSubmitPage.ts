import { useCallback } from 'react';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLatest } from '@/lib/useLatest';
import { type Answer, type Answers } from '@/model/Form';
import { PRODUCT_STATE, type ProductState } from '@/model/Submission';
import { type Page } from './page';
import { pendingPhotos, uploadPhotos } from './uploadPhotos';
import { type HiddenInputs } from './useHiddenInputs';

type Options = {
  page: Page;
  questId: string;
  hidden: HiddenInputs;
  onSave?: (questionId: number, answer: Answer) => void;
  /** The button stays busy until this resolves. */
  onValid: (answers: Answers, state: ProductState) => unknown;
  /** Called with the first invalid question. */
  onInvalid: (questionId: number) => void;
};

/** Validates the page, uploads its photos and submits it. Repeated presses are ignored. */
export function useSubmitPage(options: Options) {
  const latest = useLatest(options);
  const isMounted = useIsMounted();

  return useCallback(
    async (state: ProductState = PRODUCT_STATE.IN_CART) => {
      const { page, hidden } = latest.current;
      if (page.get().isBusy || page.get().pendingAnswers > 0) return;

      hidden.fillMissing();
      page.showErrors();
      const isValid = () => {
        const { visible, errors } = page.get();
        const invalid = visible.find(({ id }) => errors[id]);
        if (invalid) latest.current.onInvalid(invalid.id);
        return !invalid;
      };
      if (!isValid()) return;

      page.dropHiddenAnswers();
      const isUploading = pendingPhotos(page).length > 0;
      page.set({ isBusy: true, isUploading, upload: { done: 0, total: 0, error: '' } });
      try {
        const { questId, onSave } = latest.current;
        const isUploaded = await uploadPhotos(page, questId, onSave);
        page.set({ isUploading: false });
        // Do not navigate if the worker left the page during the upload.
        if (!isUploaded || !isMounted.current || !isValid()) return;
        page.dropHiddenAnswers();
        await latest.current.onValid(page.get().answers, state);
      } finally {
        page.set({ isBusy: false, isUploading: false });
      }
    },
    [isMounted, latest],
  );
}
