import { fireEvent, render, screen } from '@testing-library/react-native';
import { logInAs } from '@/testing';
import { App } from './App';
import { preloadMainApp } from './navigator/root';

jest.mock('./navigator/root', () => ({ preloadMainApp: jest.fn() }));
// After five seconds, they would load the vendors' packages.
jest.mock('./startServices', () => ({ startServices: () => {} }));
jest.mock('./session/ContextManagerProvider', () => ({ ContextManagerProvider: () => null }));

test('the main app, whose style sheets read the insets, loads only once they are known', async () => {
  await logInAs();
  render(<App />);
  expect(preloadMainApp).not.toHaveBeenCalled();

  const insets = { top: 24, right: 0, bottom: 48, left: 0 };
  fireEvent(screen.root, 'insetsChange', { nativeEvent: { insets } });
  expect(preloadMainApp).toHaveBeenCalledTimes(1);
});
