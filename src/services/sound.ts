/** The scanner's beep. A phone that cannot play it stays silent. */
export function playSound(): void {
  import('@/platform/sound').then(({ playBeep }) => playBeep()).catch(() => {});
}
