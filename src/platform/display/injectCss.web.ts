/** Adds rules to the page's style. Tests run without a page. */
export function injectCss(css: string) {
  if (typeof document === 'undefined') return;
  const style = document.createElement('style');
  style.textContent = css;
  document.head.append(style);
}
