/** What a stored JSON text says. One that is missing, or that cannot be read, says nothing. */
export function storedValue<Value>(text: string | null | undefined): Value | undefined {
  try {
    return (JSON.parse(text || 'null') as Value | null) ?? undefined;
  } catch {
    return undefined;
  }
}
