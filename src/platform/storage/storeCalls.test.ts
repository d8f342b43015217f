import Storage from 'expo-sqlite/kv-store';
import { reloadWith } from '../lifecycle/reload';
import { asyncStore } from './asyncStore';

jest.mock('expo-sqlite/kv-store', () => ({ getItem: jest.fn(), setItem: jest.fn() }));
const { getItem, setItem } = jest.mocked(Storage);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a running read ends before the app reloads, and a new write waits until that has failed', async () => {
  const events: string[] = [];
  let endRead = () => {};
  getItem.mockReturnValue(new Promise((resolve) => (endRead = () => resolve(null))));
  setItem.mockImplementation(async () => void events.push('write'));
  const reload = async () => {
    events.push('reload');
    throw new Error('No activity');
  };

  void asyncStore.getItem('profile');
  const result = expect(reloadWith(reload)).rejects.toThrow('No activity');
  await jest.advanceTimersByTimeAsync(0);
  const write = asyncStore.setItem('answers', 'two crates');
  events.push('read');
  endRead();
  await Promise.all([result, write]);
  expect(events).toEqual(['read', 'reload', 'write']);
});

test('neither a read that never ends nor a reload that does nothing blocks the app', async () => {
  getItem.mockReturnValue(new Promise(() => {}));
  setItem.mockReset().mockResolvedValue();
  const reload = jest.fn(async () => {});

  void asyncStore.getItem('profile');
  void reloadWith(reload);
  await jest.advanceTimersByTimeAsync(2000);
  expect(reload).toHaveBeenCalledTimes(1);

  void asyncStore.setItem('answers', 'two crates');
  expect(setItem).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(setItem).toHaveBeenCalledTimes(1);
});

test('writes that wait for a reload keep their order if it does nothing', async () => {
  const values: string[] = [];
  setItem.mockReset().mockImplementation(async (_, value) => void values.push(String(value)));
  void reloadWith(async () => {});
  await jest.advanceTimersByTimeAsync(0);
  void asyncStore.setItem('answers', 'one crate');
  await jest.advanceTimersByTimeAsync(9000);
  void asyncStore.setItem('answers', 'two crates');
  await jest.advanceTimersByTimeAsync(2000);
  void asyncStore.setItem('answers', 'three crates');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(values).toEqual(['one crate', 'two crates', 'three crates']);
});
