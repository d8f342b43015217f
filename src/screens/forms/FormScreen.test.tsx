import { act, render, screen } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { getSchemaResponse } from '@/services/api/clients';
import { StoreProvider, storeReady } from '@/store';
import { FormScreen } from './FormScreen';

jest.mock('@/services/api/clients', () => ({ getSchemaResponse: jest.fn() }));

test('a notice that leads to another task opens that one, also over an open form', async () => {
  await storeReady;
  const error = { statusCode: 500, statusText: 'No' };
  jest.mocked(getSchemaResponse).mockResolvedValue({ data: null, error, traceId: 't' } as never);
  const navigation = { setOptions: jest.fn() } as never;
  const formOf = (id: string) => {
    const quest: Quest = { id, type: 'MERCHANDISING', status: 'IN_PROGRESS' };
    const route = { key: 'k', name: 'FormScreen', params: { quest, batchedQuests: [quest] } };
    return (
      <StoreProvider>
        <FormScreen navigation={navigation} route={route} />
      </StoreProvider>
    );
  };
  render(formOf('A'));
  // The pages that follow are loaded first.
  await act(async () => {});
  await screen.findByText('ID: A');
  screen.rerender(formOf('B'));
  await screen.findByText('ID: B');
});
