import { Linking } from 'react-native';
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
