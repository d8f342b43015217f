import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';

/** The fields of a `FormArea` that currently show an error. */
export const InvalidFieldsContext = createContext<Set<View> | null>(null);

/** Wraps a field, so that its `FormArea` can scroll to its error. */
export function ErrorAnchor({ error, children }: { error?: string; children: ReactNode }) {
  const invalidFields = useContext(InvalidFieldsContext);
  const view = useRef<View>(null);

  useEffect(() => {
    const field = view.current;
    if (!error || !field) return undefined;
    invalidFields?.add(field);
    return () => void invalidFields?.delete(field);
  }, [error, invalidFields]);

  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}

/** The distance from the top of `content` to the middle of the topmost field. */
export async function middleOfFirst(fields: Set<View>, content: View): Promise<number> {
  const middleOf = (field: View) =>
    new Promise<number>((resolve) =>
      field.measureLayout(content, (_x, y, _width, height) => resolve(y + height / 2)),
    );
  return Math.min(...(await Promise.all([...fields].map(middleOf))));
}
