// Worklets need a native runtime, which Jest does not have.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// React Native's mocks report version 1000, which sends the drawer to an API that 0.86 warns about.
const { PlatformConstants } = jest.requireMock(
  'react-native/Libraries/BatchedBridge/NativeModules',
).default;
PlatformConstants.getConstants = () => ({ reactNativeVersion: { major: 0, minor: 86, patch: 3 } });

// Tests without a SafeAreaProvider run on a screen without insets.
jest.mock('react-native-safe-area-context', () => {
  const actual = jest.requireActual('react-native-safe-area-context');
  const { useContext } = jest.requireActual('react');
  const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };
  return {
    ...actual,
    useSafeAreaInsets: () => useContext(actual.SafeAreaInsetsContext) ?? noInsets,
  };
});
