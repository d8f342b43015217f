import { useMemo, useState } from 'react';
import { type CalendarProps } from './calendar.types';
import { compareDays, dateOf, dayOf, findNumberOfDays, type Page, addMonths } from './days';
import { isOutside, type Limits, onPressDay, type Selection } from './selection';

type CalendarView = 'days' | 'months' | 'years';

export const YEARS_ON_PAGE = 12;

type State = {
  view: CalendarView;
  page: Page;
  selection: Selection;
  /** Provisional, until the month and year views are confirmed. */
  selectedMonth?: number;
  selectedYear?: number;
  firstYear: number;
};

const pageOf = (date: Date): Page => ({ year: date.getFullYear(), month: date.getMonth() });

/**
 * State to apply on open: a complete value is shown and selected, anything else changes nothing.
 */
function stateOnOpen(props: CalendarProps, now = new Date()): Partial<State> {
  const firstYear = now.getFullYear() - 6;
  const { value } = props;
  if (!value) return { page: pageOf(now), firstYear };
  if ('date' in value && props.type !== 'filter' && value.date) {
    return { page: pageOf(value.date), selection: { start: dayOf(value.date) }, firstYear };
  }
  if (props.type === 'filter' && props.value?.start && props.value.end) {
    const { start, end } = props.value;
    return { page: pageOf(start), selection: { start: dayOf(start), end: dayOf(end) }, firstYear };
  }
  return { firstYear };
}

const EARLIEST = new Date(1900, 0, 1);
const LATEST = new Date(2500, 0, 11);

/** The calendar's state and actions; the views only render it. */
export function useCalendar(props: CalendarProps) {
  const { visible, type = 'picker', minDate = EARLIEST, maxDate = LATEST, blockedDates } = props;
  const limits: Limits = useMemo(
    () => ({ min: dayOf(minDate), max: dayOf(maxDate), blocked: (blockedDates ?? []).map(dayOf) }),
    [minDate, maxDate, blockedDates],
  );

  const [state, setState] = useState<State>(() => ({
    view: 'days',
    page: pageOf(new Date()),
    selection: {},
    firstYear: 0,
    ...stateOnOpen(props),
  }));
  const [wasVisible, setWasVisible] = useState(visible);
  const change = (next: Partial<State>) => setState((last) => ({ ...last, ...next }));
  if (visible !== wasVisible) {
    setWasVisible(visible);
    change(stateOnOpen(props));
  }

  const { view, page, selection, selectedMonth, selectedYear, firstYear } = state;
  const { start, end } = selection;
  const firstDay = { year: page.year, month: page.month + 1, day: 1 };
  const lastDay = { ...firstDay, day: findNumberOfDays(page) };

  const turn = (by: 1 | -1) =>
    change(
      view === 'years'
        ? { firstYear: firstYear + by * YEARS_ON_PAGE }
        : { page: addMonths(page, by) },
    );

  const close = () => {
    change({ view: 'days' });
    props.onPressClose();
  };

  const confirm = () => {
    if (view === 'years') {
      change({ page: { ...page, year: selectedYear ?? page.year }, view: 'months' });
      return;
    }
    if (view === 'months') {
      change({
        page: { year: selectedYear ?? page.year, month: selectedMonth ?? page.month },
        view: 'days',
      });
      return;
    }
    if (props.type === 'filter') {
      props.onConfirm(start && end ? { start: dateOf(start), end: dateOf(end) } : undefined);
    } else if (start) {
      props.onConfirm({ date: dateOf(start) });
    }
    props.onPressClose();
  };

  const canConfirm = {
    years: selectedYear !== undefined,
    months: selectedMonth !== undefined,
    days: type === 'filter' ? Boolean(start) === Boolean(end) : Boolean(start),
  }[view];

  return {
    ...state,
    limits,
    canGoBack:
      view === 'years' ? firstYear >= limits.min.year : compareDays(limits.min, firstDay) < 0,
    canGoOn:
      view === 'years'
        ? firstYear + YEARS_ON_PAGE - 1 <= limits.max.year
        : compareDays(limits.max, lastDay) > 0,
    canConfirm,
    isMonthOutside: (month: number) =>
      isOutside({ year: page.year, month: month + 1, day: 1 }, limits),
    isYearOutside: (year: number) => year < limits.min.year || year > limits.max.year,
    goBack: () => turn(-1),
    goOn: () => turn(1),
    switchView: () =>
      change(
        view === 'days'
          ? { view: 'months', selectedMonth: page.month, selectedYear: page.year }
          : { view: 'years' },
      ),
    pressDay: (day: Parameters<typeof onPressDay>[2]) =>
      change({ selection: onPressDay(type, selection, day, limits) }),
    chooseMonth: (month: number) => change({ selectedMonth: month }),
    chooseYear: (year: number) => change({ selectedYear: year, selectedMonth: undefined }),
    confirm,
    close,
  };
}

export type Calendar = ReturnType<typeof useCalendar>;
