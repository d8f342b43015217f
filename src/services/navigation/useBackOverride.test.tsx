import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useBackOverride } from './useBackOverride';

jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));

const App = createNativeStackNavigator();
const Task = createNativeStackNavigator();
const Blank = () => null;

function Review() {
  useBackOverride(useNavigation(), () => {});
  return null;
}

const TaskStack = () => (
  <Task.Navigator>
    <Task.Screen name="List" component={Blank} />
    <Task.Screen name="Review" component={Review} />
    <Task.Screen name="Cashier" component={Blank} />
  </Task.Navigator>
);

test('the stack around it has no back gesture either, but only while the screen is in front', async () => {
  const navigator = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigator}>
      <App.Navigator
        screenOptions={{
          header: ({ options }) => <Text testID="gesture">{String(options.gestureEnabled)}</Text>,
        }}
      >
        <App.Screen name="Task" component={TaskStack} />
      </App.Navigator>
    </NavigationContainer>,
  );
  const gestureAfter = async (action: Parameters<typeof navigator.dispatch>[0]) => {
    await act(async () => navigator.dispatch(action));
    return screen.getByTestId('gesture').props.children as string;
  };
  expect(await gestureAfter(StackActions.push('Review'))).toBe('false');
  expect(await gestureAfter(StackActions.push('Cashier'))).toBe('true');
  expect(await gestureAfter(StackActions.pop())).toBe('false');
  expect(await gestureAfter(StackActions.replace('List'))).toBe('true');
});
