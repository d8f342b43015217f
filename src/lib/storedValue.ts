/** Parses stored JSON; a missing or corrupt value gives `undefined`. */
export function storedValue<Value>(text: string | null | undefined): Value | undefined {
  try {
    return (JSON.parse(text || 'null') as Value | null) ?? undefined;
  } catch {
    return undefined;
  }
}
