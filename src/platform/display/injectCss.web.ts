/** Appends a style element. Does nothing in Jest, which has no DOM. */
export function injectCss(css: string) {
  if (typeof document === 'undefined') return;
  const style = document.createElement('style');
  style.textContent = css;
  document.head.append(style);
}
