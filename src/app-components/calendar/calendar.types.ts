export type PickerValue = { date?: Date };
export type FilterValue = { start?: Date; end?: Date };

type Common = {
  visible: boolean;
  /** The calendar closes, after a choice or without one; its owner hides it. */
  onPressClose: () => void;
  minDate?: Date;
  maxDate?: Date;
  blockedDates?: readonly Date[];
  testID?: string;
};

/** All dates handed over are local midnights. */
type Picker = { type?: 'picker'; value?: PickerValue; onConfirm: (value: { date: Date }) => void };
type Filter = {
  type: 'filter';
  value?: FilterValue;
  /** Nothing selected confirms none: no filter. */
  onConfirm: (value?: { start: Date; end: Date }) => void;
};

export type CalendarProps = Common & (Picker | Filter);
