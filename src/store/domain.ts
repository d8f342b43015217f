/*
 * Holds the brand settings of one task at a time: the action carries a whole settings level, and
 * the reducer puts it in place of the previous one without merging.
 */
import { type SettingsLevel } from '@/model/TaskSettings';
import { createSliceReducer } from './slice';

type DomainState = {
  /** The settings of the task that the worker is starting. */
  brand: SettingsLevel;
};

type Payloads = { 'domain/setBrandDomainByQuest': SettingsLevel };

export const setBrandDomainByQuest = (brand: SettingsLevel) => ({
  type: 'domain/setBrandDomainByQuest' as const,
  payload: brand,
});

export const domainReducer = createSliceReducer<DomainState, Payloads>(
  { brand: {} },
  { 'domain/setBrandDomainByQuest': (state, brand) => ({ ...state, brand }) },
);
