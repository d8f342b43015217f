import { waitFor } from '@testing-library/react-native';
import { lazyClient } from './lazyClient';

test('calls queued while the client fails to load are replayed in order', async () => {
  const told: string[] = [];
  const tell = (text: string) => (client: string[]) => void client.push(text);
  const load = jest.fn(async () => told).mockRejectedValueOnce(new Error('No network'));
  const { open, use } = lazyClient(load);

  use(tell('first'));
  await open();
  expect(told).toEqual([]);
  use(() => {
    throw new Error('The client fails');
  });
  use(tell('second'));
  await waitFor(() => expect(told).toEqual(['first', 'second']));
  expect(load).toHaveBeenCalledTimes(2);
});
