import { type AppStateStatus, Platform } from 'react-native';
import { appState } from './appState';
import { leaveToReload, reloadOnLink, reloadWith, watchForReload } from './reload';
import { restartMark } from './restartMark';

/** Android's side of the app. */
const listeners = new Set<(state: AppStateStatus) => void>();
const returnToApp = () => listeners.forEach((listener) => listener('active'));

const reload = jest.fn(async () => {});

beforeEach(() => {
  reload.mockClear();
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(appState, 'current').mockReturnValue('background');
  jest.spyOn(appState, 'watch').mockImplementation((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  });
});

test('an app that was closed meanwhile is opened without a reload', async () => {
  const onLink = jest.fn();
  const closeApp = watchForReload(onLink);
  reloadOnLink(() => {});
  const result = reloadWith(reload);
  closeApp();
  returnToApp();
  expect(leaveToReload('quorvi://wallet')).toBe(true);
  watchForReload(onLink);
  await expect(result).rejects.toThrow('closed');
  returnToApp();
  expect(reload).not.toHaveBeenCalled();
  expect(leaveToReload('quorvi://profile')).toBe(false);
  expect(onLink.mock.calls).toEqual([['quorvi://wallet']]);
});

test('a reload in the background waits for the worker, and hands on the link that they opened', async () => {
  watchForReload(() => {});
  const result = reloadWith(reload);
  expect(leaveToReload('quorvi://wallet')).toBe(true);
  expect(reload).not.toHaveBeenCalled();
  returnToApp();
  await result;
  expect(reload).toHaveBeenCalledTimes(1);
  expect(restartMark.take()).toBe('quorvi://wallet');
});

test('a page that ends in a reload starts it when a link arrives', async () => {
  jest.mocked(appState.current).mockReturnValue('active');
  let result: Promise<void> | undefined;
  reloadOnLink(() => (result = reloadWith(reload)));
  expect(leaveToReload('quorvi://profile')).toBe(true);
  await result;
  expect(reload).toHaveBeenCalledTimes(1);
  expect(restartMark.take()).toBe('quorvi://profile');
});
