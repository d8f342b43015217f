const wordJoiner = '\u2060';

/**
 * Escapes an untrusted name (product, customer, sender) for text with `<b>` markup: an invisible
 * word joiner after each "<" keeps it from being parsed as a tag.
 */
export function plainName(name: string): string {
  return name.replaceAll('<', `<${wordJoiner}`);
}

const maxNameLength = 30;

/** A product name for toasts and notifications, truncated to 30 characters. */
export function shortName(name: string): string {
  const characters = Array.from(name);
  return plainName(
    characters.length > maxNameLength ? `${characters.slice(0, maxNameLength).join('')}...` : name,
  );
}
