export type StepperLimits = { minValue: number; maxValue: number; step: number };

const within = ({ minValue, maxValue }: StepperLimits, value: number) =>
  Math.min(Math.max(value, minValue), maxValue);

/** A press never leaves the limits, also not from a value that was typed. Nothing: no press. */
export const stepDown = (value: number, limits: StepperLimits): number | undefined =>
  // Less than any scale shows is what rounding has left of nothing.
  value > limits.minValue && value > 0.0001 ? within(limits, value - limits.step) : undefined;

export const stepUp = (value: number, limits: StepperLimits): number | undefined =>
  value < limits.maxValue ? within(limits, value + limits.step) : undefined;
