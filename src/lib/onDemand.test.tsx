import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { onDemand } from './onDemand';

const Page = ({ text }: { text: string }) => <Text>{text}</Text>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('retries a chunk that failed to download', async () => {
  const load = jest.fn(async () => Page).mockRejectedValueOnce(new Error('lost'));
  const Late = onDemand(load, ({ hasFailed }) => <Text>{hasFailed ? 'failed' : 'loading'}</Text>);
  render(<Late text="here" />);
  expect(screen.getByText('loading')).toBeTruthy();
  await act(async () => {});
  expect(screen.getByText('failed')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('here')).toBeTruthy();
});

test('a preloaded component renders at once and preloads its own children', async () => {
  const preload = jest.fn();
  const Late = onDemand(async () => Object.assign(Page, { preload }));
  Late.preload();
  await act(async () => {});
  expect(preload).toHaveBeenCalled();
  render(<Late text="here" />);
  expect(screen.getByText('here')).toBeTruthy();
});
