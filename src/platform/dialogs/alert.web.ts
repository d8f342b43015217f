/*
 * Builds a native dialog for each alert, styled by a sheet that is injected once on import. A
 * button press, the back button, Escape and a press on the backdrop all end in `close`, which
 * cleans up before it runs the callback of the chosen button. The last three work only if the
 * alert is cancelable, and then count as the declining button. There is no queue: a second alert
 * opens on top of the first.
 */
import { injectCss } from '../display/injectCss.web';
import { onBackPress } from '../lifecycle/backButton';
import { type AlertButton, decliningButton, type ShowAlert } from './alert.types';

injectCss(`
dialog.system-alert { border: 0; border-radius: 14px; padding: 20px 0 0; width: 270px;
  box-shadow: 0 12px 40px rgba(0,0,0,.25); font: 14px/1.4 Lexend, system-ui, sans-serif;
  color: #1c1c1e; text-align: center; overflow: hidden; }
dialog.system-alert::backdrop { background: rgba(0,0,0,.4); }
dialog.system-alert h2 { font-size: 17px; font-weight: 600; margin: 0 16px 4px;
  white-space: pre-line; }
dialog.system-alert p { margin: 0 16px; white-space: pre-line; overflow-wrap: anywhere;
  max-height: 60vh; overflow-y: auto; }
dialog.system-alert div { display: flex; flex-direction: column; margin-top: 20px; }
dialog.system-alert div.pair { flex-direction: row; }
dialog.system-alert button { flex: 1; min-height: 46px; padding: 8px; font: inherit; font-size: 16px;
  color: #0a6cff; background: none; border: 0; border-top: 1px solid #d8d8dc; cursor: pointer; }
dialog.system-alert div.pair button + button { border-left: 1px solid #d8d8dc; }
dialog.system-alert button.cancel { font-weight: 600; }
dialog.system-alert button.destructive { color: #d70015; }
dialog.system-alert button:focus-visible { outline: 2px solid #0a6cff; outline-offset: -3px; }`);

/**
 * Setting `textContent` shows any markup in a title or message as plain text.
 */
function element<Tag extends 'h2' | 'p' | 'div' | 'button'>(tag: Tag, text = '') {
  const node = document.createElement(tag);
  node.textContent = text;
  return node;
}

const ok: AlertButton[] = [{ text: 'OK' }];

/** A modal <dialog>, which sits above everything that React renders and traps focus. */
export const showAlert: ShowAlert = (title, message, buttons, options = {}) => {
  const choices = buttons?.length ? buttons : ok;
  const dialog = document.createElement('dialog');
  dialog.className = 'system-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message || '');

  // The callback runs last, so an alert or navigation that it starts finds this dialog and its
  // back handler already gone. `stopListening` is assigned further down, so nothing may call this
  // before then.
  const close = (then?: () => void) => {
    stopListening();
    dialog.close();
    dialog.remove();
    then?.();
  };
  const dismiss = () => close(decliningButton(choices)?.onPress);
  // As on a phone, the back button never reaches the screen behind the alert.
  const stopListening = onBackPress(() => {
    if (options.cancelable) dismiss();
    return true;
  });
  const row = element('div');
  // Two buttons sit side by side; one, or three and more, are stacked.
  if (choices.length === 2) row.className = 'pair';
  for (const { text, onPress, style = 'default' } of choices) {
    const button = element('button', text);
    button.className = style;
    button.addEventListener('click', () => close(onPress));
    row.append(button);
  }
  if (title) dialog.append(element('h2', title));
  if (message) dialog.append(element('p', message));
  dialog.append(row);

  dialog.addEventListener('cancel', (event) => {
    // Left to itself, the browser would close the dialog but keep the element in the page and the
    // back handler registered.
    event.preventDefault();
    if (options.cancelable) dismiss();
  });
  // Browsers close the dialog on a second Escape even if "cancel" was prevented.
  dialog.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && !options.cancelable) event.preventDefault();
  });
  dialog.addEventListener('click', (event) => {
    // A press on the backdrop has the dialog itself as its target, while one on the text or a
    // button has that child.
    if (event.target === dialog && options.cancelable) dismiss();
  });
  document.body.append(dialog);
  // The dialog must be in the document by now, or `showModal` throws.
  dialog.showModal();
};
