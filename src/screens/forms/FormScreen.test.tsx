import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { getSchemaResponse } from '@/services/api/clients';
import { StoreProvider, storeReady } from '@/store';
import { FormScreen } from './FormScreen';

jest.mock('@/services/api/clients', () => ({ getSchemaResponse: jest.fn() }));

const Stack = createNativeStackNavigator();

test('a notification for another task replaces the open task', async () => {
  await storeReady;
  const error = { statusCode: 500, statusText: 'No' };
  jest.mocked(getSchemaResponse).mockResolvedValue({ data: null, error, traceId: 't' } as never);
  const container = createNavigationContainerRef<{ FormScreen: object }>();
  const paramsOf = (id: string) => {
    const quest: Quest = { id, type: 'MERCHANDISING', status: 'IN_PROGRESS' };
    return { quest, batchedQuests: [quest] };
  };
  const open = (id: string) => act(async () => container.navigate('FormScreen', paramsOf(id)));

  render(
    <StoreProvider>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="FormFooter">{() => null}</Stack.Screen>
          <Stack.Screen name="FormScreen" component={FormScreen as never} />
        </Stack.Navigator>
      </NavigationContainer>
    </StoreProvider>,
  );
  await open('A');
  await screen.findByText('ID: A');
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(['FormScreen']);
  await open('B');
  await screen.findByText('ID: B');
});
