/**
 * The page that the pager rests on, or undefined between two. Allows one point of tolerance,
 * because fractional screen widths never match exactly.
 */
export function pageAt(offset: number, width: number): number | undefined {
  const page = Math.round(offset / width);
  return Math.abs(offset - page * width) <= 1 ? page : undefined;
}
