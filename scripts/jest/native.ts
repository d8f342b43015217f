// Worklets need a native runtime, which Jest does not have.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// React Native's mocks report version 1000, which sends the drawer to an API that 0.85 warns about.
const { PlatformConstants } = jest.requireMock(
  'react-native/Libraries/BatchedBridge/NativeModules',
).default;
PlatformConstants.getConstants = () => ({ reactNativeVersion: { major: 0, minor: 85, patch: 3 } });
