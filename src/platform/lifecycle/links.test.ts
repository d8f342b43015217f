import { type EmitterSubscription, Linking } from 'react-native';
import { restartMark } from './restartMark';

test('after a reload, the launch link is skipped until the app is closed and opened again', async () => {
  restartMark.set('');
  const { links } = await import('./links');
  const openedBy = jest.spyOn(Linking, 'getInitialURL');
  openedBy.mockResolvedValue('quorvi://wallet');
  expect(await links.initial()).toBeNull();
  openedBy.mockResolvedValue('quorvi://task/1');
  expect(await links.initial()).toBe('quorvi://task/1');
});

test('a link that arrives while the launch link is read is reported once', async () => {
  const { links } = await import('./links');
  const listeners = new Set<(event: { url: string }) => void>();
  jest.mocked(Linking.addEventListener).mockImplementation((_name, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) } as EmitterSubscription;
  });
  const press = (url: string) => listeners.forEach((listener) => listener({ url }));
  const onLink = jest.fn();
  links.watch(onLink);
  jest.spyOn(Linking, 'getInitialURL').mockImplementation(async () => {
    press('quorvi://wallet');
    return 'quorvi://wallet';
  });
  expect(await links.initial()).toBeNull();
  press('quorvi://wallet');
  expect(onLink).toHaveBeenCalledTimes(2);
});
