import * as Updates from 'expo-updates';
import { appUpdates } from './appUpdates';
import { beforeRestart } from './lastWrites';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  isEmbeddedLaunch: false,
  updateId: '0123abcd-0000-4000-8000-000000000000',
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
  addUpdatesStateChangeListener: jest.fn(() => ({ remove() {} })),
}));

const updates = jest.mocked(Updates);
let events: (string | number)[];
const log = (event: string | number) => void events.push(event);
const sync = (mayRestart = true) =>
  appUpdates.sync({ onStatus: log, onProgress: log, mayRestart: () => mayRestart });

beforeRestart(async () => log('last write'));
beforeEach(() => {
  events = [];
  updates.checkForUpdateAsync.mockResolvedValue({ isAvailable: true } as never);
  updates.reloadAsync.mockImplementation(async () => log('reload'));
});

test('an update is downloaded with progress, and the app restarts after its last writes', async () => {
  updates.fetchUpdateAsync.mockImplementation(async () => {
    const [listener] = updates.addUpdatesStateChangeListener.mock.lastCall ?? [];
    listener?.({ context: { isDownloading: true, downloadProgress: 0.5 } } as never);
    return { isNew: true } as never;
  });
  await sync();
  expect(events).toEqual([
    'checking',
    'downloading',
    0.5,
    'installing',
    'last write',
    'reload',
    'installed',
  ]);
  expect(appUpdates.runningLabel()).toBe('0123abcd');
});

test('an update does not restart the app if the worker has moved on', async () => {
  updates.fetchUpdateAsync.mockResolvedValue({ isNew: true } as never);
  await sync(false);
  expect(events).toEqual(['checking', 'downloading', 'upToDate']);
});

test('one sync runs at a time, and a failed one can be repeated', async () => {
  updates.fetchUpdateAsync.mockRejectedValue(new Error('offline'));
  await Promise.all([sync(), sync()]);
  expect(events).toEqual(['checking', 'alreadySyncing', 'downloading', 'failed']);

  events = [];
  updates.checkForUpdateAsync.mockResolvedValue({ isAvailable: false } as never);
  await sync();
  expect(events).toEqual(['checking', 'upToDate']);
});
