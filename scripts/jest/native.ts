// Animations run in the phone's own code, which tests do not have.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// The toolkit's mocks call themselves version 1000; the drawer then reaches for what ours warns of.
const { PlatformConstants } = jest.requireMock(
  'react-native/Libraries/BatchedBridge/NativeModules',
).default;
PlatformConstants.getConstants = () => ({ reactNativeVersion: { major: 0, minor: 85, patch: 3 } });
