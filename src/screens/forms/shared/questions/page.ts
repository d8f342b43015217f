import { useSyncExternalStore } from 'react';
import { createLiveState } from '@/lib/liveState';
import { type Answer, type Answers, type FormQuestion, RESPONSE_TYPES } from '@/model/Form';
import { validateAnswers } from './validation';
import { visibleQuestions, withoutHiddenAnswers } from './visibility';

export type Upload = { done: number; total: number; error: string };

export type PageState = {
  questions: FormQuestion[];
  answers: Answers;
  visible: FormQuestion[];
  /** What is wrong now, by question id, told or not. */
  errors: Record<string, string>;
  /** What the inputs say. Nothing before the first attempt to go on. */
  shownErrors: Record<string, string>;
  /** From the press of the button until the page is handed over or refused. */
  isBusy: boolean;
  isUploading: boolean;
  upload: Upload;
  /** So many inputs have an answer on its way: the page cannot go on without it. */
  pendingAnswers: number;
};

export type Page = ReturnType<typeof createPage>;

const nothing = {};

/** These have one form only, which the picker writes. */
const DATES: readonly string[] = [RESPONSE_TYPES.CALENDAR, RESPONSE_TYPES.TIME];

/**
 * Holds what the worker enters on a page. Inputs watch their own question in it, so that typing
 * redraws one input and not the form.
 */
export function createPage(questions: FormQuestion[], given: Answers = {}) {
  const setters = new Map<number, (answer: Answer) => void>();
  const clearers = new Map<number, () => void>();
  /** What the caller's map held when it was last laid over the answers. */
  let known = given;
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
      shownErrors: areErrorsShown ? errors : nothing,
    };
  };

  const { get, set, subscribe } = createLiveState<PageState>({
    ...derived(questions, given),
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
      const { [id]: _gone, ...left } = get().answers;
      setAnswers(left);
    } else if (get().answers[id] !== answer) {
      setAnswers({ ...get().answers, [id]: answer });
    }
  };
  const formatted = (id: number, answer: Answer) => {
    const type = get().questions.find((question) => question.id === id)?.response_type ?? '';
    return answer === null || !format || DATES.includes(type) ? answer : format(id, answer);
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
    /** The same function for as long as the page is shown. */
    getSetter: (id: number) => {
      const setter = setters.get(id) ?? ((answer: Answer) => setAnswer(id, formatted(id, answer)));
      setters.set(id, setter);
      return setter;
    },
    /**
     * Takes over what came from outside. An entry that the caller had before is older than what
     * the worker has entered since.
     */
    merge: (answers: Answers) => {
      const changed = Object.entries(answers).filter(
        ([id, answer]) => known[id] !== answer && get().answers[id] !== answer,
      );
      known = answers;
      if (changed.length) setAnswers({ ...get().answers, ...Object.fromEntries(changed) });
    },
    /** The caller will give this answer back; by then the worker may have changed it. */
    expect: (id: number, answer: Answer) => {
      known = { ...known, [id]: answer };
    },
    showErrors: () => {
      areErrorsShown = true;
      set({ shownErrors: get().errors });
    },
    /** Takes the question's shown error away; the same function for as long as the page is shown. */
    getErrorClearer: (id: number) => {
      const clearer =
        clearers.get(id) ??
        (() => {
          if (!get().shownErrors[id]) return;
          const { [id]: _gone, ...shownErrors } = get().shownErrors;
          set({ shownErrors });
        });
      clearers.set(id, clearer);
      return clearer;
    },
    /** Has the page wait for an answer, which is there when the work ends. */
    awaitAnswer: (work: Promise<unknown>) => {
      const count = (change: number) => set({ pendingAnswers: get().pendingAnswers + change });
      count(1);
      void work.finally(() => count(-1));
    },
    dropHiddenAnswers: () => setAnswers(withoutHiddenAnswers(get().questions, get().answers)),
  };
}

/** `select` picks a value that is the same one for as long as nothing about it has changed. */
export function usePage<Value>(page: Page, select: (state: PageState) => Value): Value {
  const read = () => select(page.get());
  return useSyncExternalStore(page.subscribe, read, read);
}
