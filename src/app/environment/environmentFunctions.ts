/*
 * Reads, checks and stores the name of the backend environment, and flips the session store's
 * flags for its options and dialog. A new name goes to key-value storage, not to the store, and a
 * restart follows from the alert's one button.
 */
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { restartApp } from '@/platform/lifecycle/restart';
import { settings } from '@/platform/settings';
import { k } from '@/services/config';
import { type SessionFunctions } from '@/services/session';
import { kvstorage } from '@/services/storage/storage';
import { type SessionStore } from '../session/sessionStore';

type EnvironmentFunctions = Pick<
  SessionFunctions,
  'showYafOptions' | 'hideYafOptions' | 'showYafDialog' | 'hideYafDialog' | 'setYafBase'
>;

export const storedEnvironment = (): string => kvstorage.getString(k.storageKeys.YAF) ?? '';

/** The name becomes part of the host that receives the worker's token. */
export const isEnvironmentName = (name: string): boolean => /^[a-z\d-]*$/i.test(name);

/** Switches the backend environment. A no-op outside development builds. */
export const createEnvironment = ({ set }: SessionStore): EnvironmentFunctions => ({
  showYafOptions: async () => {
    // The stored name is read again at each opening, so the options start from what was last
    // saved.
    if (settings.devTools) set({ currentYafValue: storedEnvironment(), showingYafOptions: true });
  },
  hideYafOptions: () => set({ showingYafOptions: false }),
  showYafDialog: () => set({ showingYafDialog: true }),
  hideYafDialog: () => set({ showingYafDialog: false }),
  setYafBase: async (value) => {
    // Null and undefined become '', which passes the name test, is stored and is announced as
    // "prod". "qa-2" would be accepted too, while "qa.2" stops at its dot.
    const name = value ?? '';
    if (!settings.devTools || !isEnvironmentName(name)) return;
    kvstorage.set(k.storageKeys.YAF, name);
    // Not cancelable, so pressing OK, and with it the restart, is the way out.
    showAlert(
      strings.welcomeToYAF,
      `${strings.yourCurrentYafIs} ${name || 'prod'}`,
      [{ text: strings.ok, onPress: restartApp }],
      { cancelable: false },
    );
  },
});
