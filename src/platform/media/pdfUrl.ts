/** The URL comes from the backend, and both PDF libraries would also read local files. */
export function assertHttpUrl(url: string): void {
  if (!/^https?:\/\//i.test(url)) throw new Error('A PDF is only loaded over http or https');
}
