import { useState } from 'react';

type FieldErrors<Values> = Partial<Record<keyof Values, string>>;

/** A form's values and validation messages. Editing a field clears its message. */
export function useFormFields<Values extends object>(initial: Values) {
  const [values, setValues] = useState(initial);
  const [errors, setErrors] = useState<FieldErrors<Values>>({});

  function change<Field extends keyof Values>(field: Field, value: Values[Field]) {
    setValues((current) => ({ ...current, [field]: value }));
    setErrors((current) => ({ ...current, [field]: '' }));
  }
  const addErrors = (more: FieldErrors<Values>) =>
    setErrors((current) => ({ ...current, ...more }));

  return { values, errors, change, setValues, setErrors, addErrors };
}

export type FormFields<Values extends object> = ReturnType<typeof useFormFields<Values>>;
