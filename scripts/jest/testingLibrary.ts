// By default `waitFor` and `findBy…` give up after a second, which a busy machine exceeds.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});
