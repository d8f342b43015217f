/*
 * Saves the profile form and checks the names that reach the backend, one set of fields untouched
 * and one field typed.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { backend, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { UpdateProfileScreen } from './UpdateProfileScreen';

test("typed names are sent in plain letters, and the platform's own as they are", async () => {
  await renderScreen(UpdateProfileScreen, 'UpdateProfileScreen', undefined, {
    worker: '+573010000001',
    session: { name: 'José', lastname1: 'Peña' },
  });
  // Leaving a field without typing in it must not change the name that the session supplied, so
  // 'José' keeps its accent.
  fireEvent(screen.getByLabelText(strings.names), 'blur');
  const surname = screen.getByLabelText(strings.motherMaidenName);
  fireEvent.changeText(surname, 'Núñez');
  // The field still shows the accents as typed; the plain 'Nunez' appears only in what is saved.
  expect(surname).toHaveDisplayValue('Núñez');
  fireEvent.press(screen.getByTestId(testids.common.profileSaveButton));
  await waitFor(() =>
    expect([...backend.world.workers.values()].map(({ profile }) => profile)).toContainEqual(
      expect.objectContaining({ name: 'José', firstSurname: 'Peña', secondSurname: 'Nunez' }),
    ),
  );
});
