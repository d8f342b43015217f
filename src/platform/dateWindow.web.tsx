import { type FormEvent, useRef } from 'react';
import { type DateWindow as DateWindowType, type DateWindowProps } from './dateWindow.types';
import { addPageStyle } from './page.web';
import { Window } from '@/platform/window';

addPageStyle(`
form.system-date { margin: auto; width: 270px; border-radius: 14px; overflow: hidden;
  background: #fff; box-shadow: 0 12px 40px rgba(0,0,0,.25);
  font: 16px/1.4 Lexend, system-ui, sans-serif; }
div.system-date-backdrop { position: absolute; inset: 0; display: flex;
  background: rgba(0,0,0,.4); }
form.system-date h2 { margin: 20px 20px -8px; font-size: 16px; font-weight: 600; color: #1c1c1e; }
form.system-date input { display: block; box-sizing: border-box; width: calc(100% - 40px);
  min-height: 48px; margin: 24px 20px; padding: 0 12px; border: 1px solid #c8c8cc;
  border-radius: 8px; font: inherit; font-size: 18px; color: #1c1c1e; background: #fff; }
form.system-date input:invalid { border-color: #d70015; }
form.system-date div { display: flex; border-top: 1px solid #d8d8dc; }
form.system-date button { flex: 1; min-height: 48px; font: inherit; color: #0a6cff;
  background: none; border: 0; cursor: pointer; }
form.system-date button + button { border-left: 1px solid #d8d8dc; font-weight: 600; }
form.system-date :focus-visible { outline: 2px solid #0a6cff; outline-offset: -3px; }`);

const digits = (value: number, length = 2) => String(value).padStart(length, '0');

const textOf = (date?: Date) =>
  date &&
  `${digits(date.getFullYear(), 4)}-${digits(date.getMonth() + 1)}-${digits(date.getDate())}`;

/** Midnight would do in most places; in others the clocks skip it once a year. */
function noonOf(day: string): Date {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date, 12);
}

function OpenWindow(props: DateWindowProps) {
  const input = useRef<HTMLInputElement>(null);
  // The browser refuses an empty day, or one out of bounds, and says so.
  const confirm = (event: FormEvent) => {
    event.preventDefault();
    if (input.current) props.onConfirm(noonOf(input.current.value));
  };
  return (
    <Window onBack={props.onCancel}>
      <div className="system-date-backdrop">
        <form className="system-date" onSubmit={confirm}>
          {props.title ? <h2>{props.title}</h2> : null}
          <input
            ref={input}
            type="date"
            required
            autoFocus
            aria-label={props.title}
            defaultValue={textOf(props.date)}
            min={textOf(props.minimumDate)}
            max={textOf(props.maximumDate) ?? '9999-12-31'}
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
    </Window>
  );
}

export const DateWindow: DateWindowType = (props) =>
  props.open ? <OpenWindow {...props} /> : null;
