const wordJoiner = '\u2060';

/**
 * A name from outside (of a product, a customer, a sender) for a text that marks bold parts with
 * `<b>`: an invisible mark behind each "<" keeps the name's own characters from being read as marks.
 */
export function plainName(name: string): string {
  return name.replaceAll('<', `<${wordJoiner}`);
}

const longestName = 30;

/** A product's name as the short notices show it: what passes 30 characters is cut. */
export function shortName(name: string): string {
  const characters = Array.from(name);
  return plainName(
    characters.length > longestName ? `${characters.slice(0, longestName).join('')}...` : name,
  );
}
