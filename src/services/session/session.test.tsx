import { render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Text } from 'react-native';
import { ContextManager, type SessionProps, withContextManager } from '.';

function Balance({ userData, error, label }: Pick<SessionProps, 'userData' | 'error'> & Own) {
  const members = ['userTypeData', 'socket', 'showingGallery', 'hasInternet'].filter(
    (name) => name in userData,
  );
  return <Text>{[label, userData.balance, error?.statusText, members].join(' ')}</Text>;
}
type Own = { label: string };
Balance.navigationOptions = { title: 'Balance' };
const WithSession = withContextManager(Balance);

function Worker({ balance }: { balance: number }) {
  const session = useContext(ContextManager);
  const error = { statusCode: 500, statusText: 'down' };
  const foreign = { error: null, userData: {} };
  return (
    <ContextManager.Provider value={{ ...session, balance, error }}>
      <WithSession label="Has" {...foreign} />
    </ContextManager.Provider>
  );
}

test('a wrapped component re-renders with the session, which overrides its own props', async () => {
  render(<Worker balance={1} />);
  screen.getByText('Has 1 down hasInternet');
  screen.rerender(<Worker balance={2} />);
  screen.getByText('Has 2 down hasInternet');
  expect(WithSession).toHaveProperty('navigationOptions.title', 'Balance');
});
