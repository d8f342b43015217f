import { QUEST_TYPES } from '@/model/Quest';

const SHOPPER_TASK_TYPES: readonly string[] = [
  QUEST_TYPES.PERLANU_SHOPPER,
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PICKING_DELIVERY_SHOPPER,
  QUEST_TYPES.PICKING_SHOPPER,
];

export const isShopperTaskType = (type: string): boolean => SHOPPER_TASK_TYPES.includes(type);

/** "Ana López Ruiz" becomes "Ana L." */
export function getShortName(name: string): string {
  const [first, second] = name.split(' ');
  return second === undefined ? name : `${first} ${second.charAt(0)}.`;
}

/** Parses the number at the start of a string; null if there is none. */
export function parseFloatString(text: string): number | null {
  const [number] = /^\s*[+-]?(?:\d+\.?\d*|\.\d+)(?:[eE][+-]?\d+)?/.exec(text) ?? [];
  return number === undefined ? null : Number(number);
}

/** Whether the backend sent the task back to the worker for correction. */
export const isSoftReject = (count: number | string | null | undefined): boolean => Boolean(count);
