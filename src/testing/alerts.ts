import { act } from '@testing-library/react-native';
import * as alertModule from '@/platform/dialogs/alert';

/** The calls of `showAlert` in this test. A system alert is not part of the React tree. */
export const alerts = jest.spyOn(alertModule, 'showAlert');

beforeEach(() => void alerts.mockReset().mockImplementation(() => {}));

/** Presses a button of the latest alert. */
export async function pressAlertButton(text: string): Promise<void> {
  const [, , buttons] = alerts.mock.lastCall ?? [];
  const button = buttons?.find((candidate) => candidate.text === text);
  if (!button) throw new Error(`The latest alert has no button "${text}"`);
  await act(async () => button.onPress?.());
}
