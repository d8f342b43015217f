import { act, fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type SubmissionRecord } from '@/model/Submission';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { DeliveryRecommendation } from './DeliveryRecommendation';

const DOOR = 'FormDeliveryRecomendation';
const atDoor = { atDropOff: true, startedNavigation: true };

it.each<[string, Partial<SubmissionRecord>, string]>([
  ['the PIN', {}, 'FormPinScreen'],
  ['the signature once the PIN is verified', { pinSuccess: true }, 'FormFooter'],
  ['the signature if no PIN could be sent', { flags: ['INVALID_PHONE_NUMBER'] }, 'FormFooter'],
])('leads to %s', async (_, record, route) => {
  const { params } = startDeliveries(1, { order: { meta: { pinRequired: true } } });
  const { stack } = await renderScreen(DeliveryRecommendation, DOOR, params, {
    records: { [params.quest.id]: { ...atDoor, ...record } },
  });
  const label = route === 'FormFooter' ? strings.proceed_to_signature : strings.enter_pin;
  fireEvent.press(screen.getByText(label));
  expect(stack()).toEqual([DOOR, route]);
});

it('resumes with the order that has arrived, and leaves the stack once it is delivered', async () => {
  const { params, orders } = startDeliveries(2);
  const [, arrived] = orders;
  const { stack, currentRoute } = await renderScreen(DeliveryRecommendation, DOOR, params, {
    records: { [arrived.id]: atDoor },
  });
  fireEvent.press(screen.getByText(strings.proceed_to_signature));
  expect(currentRoute()?.params).toMatchObject({ quest: arrived, schema: params.schemas[1] });

  await act(async () => store.dispatch(SubmissionActions.setIsReady(true, arrived.id)));
  expect(stack()).toEqual(['FormFooter']);
});

it('gives way to the map when the worker has not driven to the next order yet', async () => {
  const { params, orders } = startDeliveries(2);
  const [delivered, next] = orders;
  const { stack } = await renderScreen(
    DeliveryRecommendation,
    DOOR,
    { ...params, quest: next },
    { records: { [delivered.id]: { ...atDoor, isReady: true }, [next.id]: {} } },
  );
  expect(stack()).toEqual(['FormDeliveryMap']);
});
