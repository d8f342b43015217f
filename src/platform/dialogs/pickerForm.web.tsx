import { type FormEvent, useRef } from 'react';
import { AppModal } from '@/platform/dialogs/appModal';
import { injectCss } from '../display/injectCss.web';

// The input is a grid because Safari draws the value of a block at its top.
injectCss(`
form.system-date { margin: auto; width: 270px; border-radius: 14px; overflow: hidden;
  background: #fff; box-shadow: 0 12px 40px rgba(0,0,0,.25);
  font: 16px/1.4 Lexend, system-ui, sans-serif; }
div.system-date-backdrop { position: absolute; inset: 0; display: flex;
  background: rgba(0,0,0,.4); }
form.system-date h2 { margin: 20px 20px -8px; font-size: 16px; font-weight: 600; color: #1c1c1e; }
form.system-date input { display: grid; align-items: center; box-sizing: border-box;
  width: calc(100% - 40px); min-height: 48px; margin: 24px 20px; padding: 0 12px;
  border: 1px solid #c8c8cc; border-radius: 8px; font: inherit; font-size: 18px; color: #1c1c1e; background: #fff; }
form.system-date input:invalid { border-color: #d70015; }
form.system-date div { display: flex; border-top: 1px solid #d8d8dc; }
form.system-date button { flex: 1; min-height: 48px; font: inherit; color: #0a6cff;
  background: none; border: 0; cursor: pointer; }
form.system-date button + button { border-left: 1px solid #d8d8dc; font-weight: 600; }
form.system-date :focus-visible { outline: 2px solid #0a6cff; outline-offset: -3px; }`);

type Props = {
  type: 'date' | 'time';
  title?: string;
  value?: string;
  min?: string;
  max?: string;
  confirmText: string;
  cancelText: string;
  onConfirm: (value: string) => void;
  onCancel: () => void;
  testID?: string;
};

/** An HTML date or time input, in a modal. */
export function PickerForm(props: Props) {
  const input = useRef<HTMLInputElement>(null);
  // Built-in form validation has already rejected empty and out-of-range values.
  const confirm = (event: FormEvent) => {
    event.preventDefault();
    if (input.current) props.onConfirm(input.current.value);
  };
  return (
    <AppModal onBack={props.onCancel}>
      <div className="system-date-backdrop">
        <form className="system-date" onSubmit={confirm}>
          {props.title ? <h2>{props.title}</h2> : null}
          <input
            ref={input}
            type={props.type}
            required
            autoFocus
            aria-label={props.title}
            defaultValue={props.value}
            min={props.min}
            max={props.max}
            data-testid={props.testID}
          />
          <div>
            <button type="button" onClick={props.onCancel}>
              {props.cancelText}
            </button>
            <button type="submit">{props.confirmText}</button>
          </div>
        </form>
      </div>
    </AppModal>
  );
}
