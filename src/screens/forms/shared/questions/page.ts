import { useSyncExternalStore } from 'react';
import { createLiveState } from '@/lib/liveState';
import { type Answer, type Answers, type FormQuestion, RESPONSE_TYPES } from '@/model/Form';
import { validateAnswers } from './validation';
import { visibleQuestions, withoutHiddenAnswers } from './visibility';

type Upload = { done: number; total: number; error: string };

type PageState = {
  questions: FormQuestion[];
  answers: Answers;
  visible: FormQuestion[];
  /** Current validation errors by question id, whether shown or not. */
  errors: Record<string, string>;
  /** The errors on screen. Empty until the first submit attempt. */
  shownErrors: Record<string, string>;
  /** True from the submit press until it succeeds or fails. */
  isBusy: boolean;
  isUploading: boolean;
  upload: Upload;
  /** Number of answers still being produced. Submitting is blocked while above 0. */
  pendingAnswers: number;
};

export type Page = ReturnType<typeof createPage>;

const NO_ERRORS = {};

/** The pickers fix the format of these types, so `formatInput` is not applied. */
const DATE_TYPES: readonly string[] = [RESPONSE_TYPES.CALENDAR, RESPONSE_TYPES.TIME];

/**
 * External store for one page of answers. Each field subscribes to its own question, so that a
 * keystroke re-renders one field and not the form.
 */
export function createPage(questions: FormQuestion[], initialAnswers: Answers = {}) {
  const setters = new Map<number, (answer: Answer) => void>();
  const clearers = new Map<number, () => void>();
  /** The caller's answers as of the last merge. */
  let lastMerged = initialAnswers;
  let format: ((questionId: number, value: Answer) => Answer) | undefined;
  let areErrorsShown = false;

  const derived = (list: FormQuestion[], answers: Answers) => {
    const visible = visibleQuestions(list, answers);
    const errors = validateAnswers(visible, answers);
    return {
      questions: list,
      answers,
      visible,
      errors,
      shownErrors: areErrorsShown ? errors : NO_ERRORS,
    };
  };

  const { get, set, subscribe } = createLiveState<PageState>({
    ...derived(questions, initialAnswers),
    isBusy: false,
    isUploading: false,
    upload: { done: 0, total: 0, error: '' },
    pendingAnswers: 0,
  });

  const setAnswers = (answers: Answers) => {
    if (answers !== get().answers) set(derived(get().questions, answers));
  };
  const setAnswer = (id: number, answer: Answer | undefined) => {
    if (answer === null || answer === undefined) {
      const { [id]: _removed, ...rest } = get().answers;
      setAnswers(rest);
    } else if (get().answers[id] !== answer) {
      setAnswers({ ...get().answers, [id]: answer });
    }
  };
  const formatted = (id: number, answer: Answer) => {
    const type = get().questions.find((question) => question.id === id)?.response_type ?? '';
    return answer === null || !format || DATE_TYPES.includes(type) ? answer : format(id, answer);
  };

  return {
    get,
    set,
    subscribe,
    setAnswer,
    setQuestions: (list: FormQuestion[]) => {
      if (list !== get().questions) set(derived(list, get().answers));
    },
    setFormat: (formatInput: typeof format) => {
      format = formatInput;
    },
    /** Returns a stable setter for the question. */
    getSetter: (id: number) => {
      const setter = setters.get(id) ?? ((answer: Answer) => setAnswer(id, formatted(id, answer)));
      setters.set(id, setter);
      return setter;
    },
    /**
     * Merges the caller's changed answers. Unchanged ones are skipped, since the worker may have
     * edited them in the meantime.
     */
    merge: (answers: Answers) => {
      const changed = Object.entries(answers).filter(
        ([id, answer]) => lastMerged[id] !== answer && get().answers[id] !== answer,
      );
      lastMerged = answers;
      if (changed.length) setAnswers({ ...get().answers, ...Object.fromEntries(changed) });
    },
    /**
     * Replaces the answers to other pages' questions, which conditions can refer to. A cached page's
     * copy of them may be stale, and would bring back what the worker has since removed.
     */
    replaceOtherAnswers: (answers: Answers) => {
      const ownIds = new Set(get().questions.map(({ id }) => String(id)));
      const own = Object.entries(get().answers).filter(([id]) => ownIds.has(id));
      const others = Object.entries(answers).filter(([id]) => !ownIds.has(id));
      setAnswers(Object.fromEntries([...own, ...others]));
    },
    /**
     * Marks an answer that the caller will echo back, so that `merge` does not undo a later edit.
     */
    expect: (id: number, answer: Answer) => {
      lastMerged = { ...lastMerged, [id]: answer };
    },
    showErrors: () => {
      areErrorsShown = true;
      set({ shownErrors: get().errors });
    },
    /** Returns a stable function that clears the question's shown error. */
    getErrorClearer: (id: number) => {
      const clearer =
        clearers.get(id) ??
        (() => {
          if (!get().shownErrors[id]) return;
          const { [id]: _removed, ...shownErrors } = get().shownErrors;
          set({ shownErrors });
        });
      clearers.set(id, clearer);
      return clearer;
    },
    /** Blocks submitting until the promise settles. */
    awaitAnswer: (work: Promise<unknown>) => {
      const count = (change: number) => set({ pendingAnswers: get().pendingAnswers + change });
      count(1);
      void work.finally(() => count(-1));
    },
    dropHiddenAnswers: () => setAnswers(withoutHiddenAnswers(get().questions, get().answers)),
  };
}

/** `select` must return a referentially stable value, as `useSyncExternalStore` requires. */
export function usePage<Value>(page: Page, select: (state: PageState) => Value): Value {
  const read = () => select(page.get());
  return useSyncExternalStore(page.subscribe, read, read);
}
