import { type Page } from '@playwright/test';

/** Heights of the status bar and of Android's three-button navigation bar. */
const insets = { top: 44, bottom: 48 };

/** Runs in the page: elements that take the presses, as the system's bars do. */
function drawBars({ top, bottom }: typeof insets) {
  if (window !== window.top) return;
  const draw = () => {
    for (const edge of [`top: 0; height: ${top}px`, `bottom: 0; height: ${bottom}px`]) {
      const bar = document.createElement('div');
      bar.ariaHidden = 'true';
      bar.style.cssText = `position: fixed; left: 0; right: 0; z-index: 1; ${edge}; background: rgb(0 0 0 / 20%)`;
      document.documentElement.append(bar);
    }
  };
  document.addEventListener('DOMContentLoaded', draw);
}

/**
 * The app is edge-to-edge on phones. This gives a page the insets of one, and covers them, so that a
 * press on a control under a bar fails. Must be called before the app opens.
 */
export async function addSystemBars(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  await page.addInitScript(drawBars, insets);
}
