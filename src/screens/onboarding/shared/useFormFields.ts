import { useState } from 'react';

type FieldErrors<Values> = Partial<Record<keyof Values, string>>;

/** A form's values and validation messages. Editing a field clears its message. */
export function useFormFields<Values extends object>(initial: Values) {
  const [values, setValues] = useState(initial);
  const [errors, updateErrors] = useState<FieldErrors<Values>>({});
  /** Counts the calls of `setErrors` and `addErrors`, for `FormArea`. */
  const [errorReports, setErrorReports] = useState(0);

  function change<Field extends keyof Values>(field: Field, value: Values[Field]) {
    setValues((current) => ({ ...current, [field]: value }));
    updateErrors((current) => ({ ...current, [field]: '' }));
  }
  /** For when a field is left: its message stays. */
  const tidy = <Field extends keyof Values>(
    field: Field,
    clean: (value: Values[Field]) => Values[Field],
  ) => setValues((current) => ({ ...current, [field]: clean(current[field]) }));
  const setErrors: typeof updateErrors = (next) => {
    updateErrors(next);
    setErrorReports((count) => count + 1);
  };
  const addErrors = (more: FieldErrors<Values>) =>
    setErrors((current) => ({ ...current, ...more }));

  return { values, errors, errorReports, change, tidy, setValues, setErrors, addErrors };
}

export type FormFields<Values extends object> = ReturnType<typeof useFormFields<Values>>;
