/*
 * Checks which failed PIN checks colour the digit as wrong. An outage makes the backend answer in
 * a chosen way, and the test then enters a PIN and confirms it as a user would.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { k } from '@/services/config';
import { alerts, backend, renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { color } from '@/theme/color';
import { type Outage } from '../../../../backend/world/world';
import { PinScreen } from './PinScreen';

// A lost response or a 429 says nothing about the PIN, so the digit must not turn red. A 400, or a
// 200 with valid: false, does judge it.
test.each<[string, Pick<Outage, 'answer' | 'body'>, boolean]>([
  ['gets no response', { answer: 'drop' }, false],
  ['meets a rate limit', { answer: 429 }, false],
  ['is refused', { answer: 400 }, true],
  ['finds it invalid', { answer: 200, body: { data: { valid: false } } }, true],
])('a PIN whose check %s: %j, is shown as wrong: %s', async (_, outage, isWrong) => {
  const { params } = startDeliveries(1, { order: { meta: { pinRequired: true } } });
  await renderScreen(PinScreen, 'FormPinScreen', params);
  backend.world.outages.push({ path: k.api.VERIFY_CODE, ...outage });
  // One digit is enough, because the screen refuses only an empty entry before asking the backend.
  fireEvent.changeText(screen.getByLabelText(strings.verificationPin), '4');
  fireEvent.press(screen.getByText(strings.confirm_pin));
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  const red = { color: color.negative.x700 };
  // The cells are aria-hidden, so the query finds the digit only with hidden elements included.
  const digit = expect(screen.getByText('4', { includeHiddenElements: true }));
  (isWrong ? digit : digit.not).toHaveStyle(red);
});
