type PickerValue = { date?: Date };
type FilterValue = { start?: Date; end?: Date };

type Common = {
  visible: boolean;
  /** Called on confirm and on dismiss; the parent hides the calendar. */
  onPressClose: () => void;
  minDate?: Date;
  maxDate?: Date;
  blockedDates?: readonly Date[];
  testID?: string;
};

/** All dates passed to callbacks are local midnights. */
type Picker = { type?: 'picker'; value?: PickerValue; onConfirm: (value: { date: Date }) => void };
type Filter = {
  type: 'filter';
  value?: FilterValue;
  /** Confirming an empty selection clears the filter. */
  onConfirm: (value?: { start: Date; end: Date }) => void;
};

export type CalendarProps = Common & (Picker | Filter);
