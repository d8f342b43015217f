type StepperLimits = { minValue: number; maxValue: number; step: number };

const clamp = ({ minValue, maxValue }: StepperLimits, value: number) =>
  Math.min(Math.max(value, minValue), maxValue);

/**
 * Clamps to the limits, even from a typed value outside them. Undefined means the press is ignored.
 */
export const stepDown = (value: number, limits: StepperLimits): number | undefined =>
  // Treats floating-point residue, finer than any scale shows, as zero.
  value > limits.minValue && value > 0.0001 ? clamp(limits, value - limits.step) : undefined;

export const stepUp = (value: number, limits: StepperLimits): number | undefined =>
  value < limits.maxValue ? clamp(limits, value + limits.step) : undefined;
