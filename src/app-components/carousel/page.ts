/**
 * The page that the pager rests on, or none while it is between two. Screens of fractional width
 * never match exactly, so within one point counts.
 */
export function pageAt(offset: number, width: number): number | undefined {
  const page = Math.round(offset / width);
  return Math.abs(offset - page * width) <= 1 ? page : undefined;
}
