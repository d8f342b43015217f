/*
 * Renders the delivery summary with a prepared submission record for each order, presses the
 * button of the current step, and checks what follows. The outcome is read from three places: the
 * route the navigation ends on, the Redux store, and the progress the fake backend has received.
 * The records alone decide which step is current, so each test sets just the fields that lead to
 * the button it needs.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type Answers } from '@/model/Form';
import { type QuestType } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';
import { location } from '@/platform/location/location';
import { DraftActions } from '@/store/drafts';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { renderScreen } from '@/testing';
import { backend } from '@/testing/backend';
import { startDeliveries } from '@/testing/deliveries';
import { geofenceQuestions } from '../../../../backend/forms/deliveryProblems';
import { form, question, signature } from '../../../../backend/forms/question';
import { geofenceSettings } from '../../../../backend/world/deliveries';
import { PinScreen } from '../pin/PinScreen';
import { DeliverySummary } from './DeliverySummary';

// Both cases have one delivered order and one that is back at the store, which makes the finalize
// step current. A null submissionTimestamp means that the delivered order is still to be handed
// in, so the route is FormFooter; with 1 it is FormPickingReviewOrders.
it.each([
  ['hands in a delivered order first', null, 'FormFooter'],
  ['closes the returns once all others are handed in', 1, 'FormPickingReviewOrders'],
])('after a return it %s', async (_, submissionTimestamp, route) => {
  const { params, orders } = startDeliveries(2);
  const [delivered, returned] = orders;
  const { currentRoute } = await renderScreen(DeliverySummary, 'FormDeliverySummary', params, {
    records: {
      [delivered.id]: {
        isReady: true,
        delivered: true,
        localState: 'DELIVERED',
        submissionTimestamp,
      },
      [returned.id]: { isReady: true, delivered: false, atStoreToReturn: true },
    },
  });
  fireEvent.press(screen.getByText(strings.continue));
  // The delivered order is the route's quest in both cases, even when it has been handed in
  // already.
  expect(currentRoute()).toMatchObject({ name: route, params: { quest: { id: delivered.id } } });
});

it('drops the reason of an unfinished problem report once the worker delivers after all', async () => {
  const { params, orders } = startDeliveries(2, { order: { meta: { pinRequired: true } } });
  const [delivered, other] = orders;
  // At the door with pinRequired set, the first order's step offers the PIN button. The second
  // order carries a reason of its own, to show that clearing is limited to the order being
  // delivered.
  const atDoor = { pickedOut: true, atDropOff: true, cancellationReason: 'Nobody in' };
  const { currentRoute } = await renderScreen(DeliverySummary, 'FormDeliverySummary', params, {
    records: { [delivered.id]: atDoor, [other.id]: { cancellationReason: 'Refused' } },
    screens: { FormPinScreen: PinScreen },
  });
  // Reads the store anew on each call, since a state object taken before a press would not show
  // the change.
  const reasons = () =>
    [delivered, other].map(({ id }) => store.getState().submission.quests[id]?.cancellationReason);
  expect(reasons()).toEqual(['Nobody in', 'Refused']);
  fireEvent.press(screen.getByText(strings.enter_pin));
  // The reason becomes an empty string, not undefined, as soon as the PIN screen is opened.
  expect(reasons()).toEqual(['', 'Refused']);

  // The PIN screen's drawer can open another report.
  await act(async () =>
    store.dispatch(SubmissionActions.setCancellationReason('Nobody in', delivered.id)),
  );
  // An infinite expiry keeps the code valid however long the test takes.
  const pin = { code: '123', resends: 0, wrong: 0, expiresAt: Infinity };
  backend.world.deliveryCodes.set(delivered.id, pin);
  fireEvent.changeText(screen.getByLabelText(strings.verificationPin), pin.code);
  fireEvent.press(screen.getByText(strings.confirm_pin));
  await waitFor(() => expect(currentRoute()?.name).toBe('FormFooter'));
  // The reason set while the PIN screen was open is gone too, so confirming the PIN has to clear
  // it a second time.
  expect(reasons()).toEqual(['', 'Refused']);
});

it('reports the arrival at the store with the position that was found', async () => {
  const { params } = startDeliveries(1, { order: { driveToStore: true } });
  // The position found is that of the store itself, so the worker counts as near and the button
  // reads as an arrival instead of offering the address.
  const position = params.quest.location as Coordinates;
  const coords = { ...position, accuracy: 5, altitude: null, heading: null, speed: null };
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockResolvedValue({ coords, mock: false, timestamp: 1 });
  await renderScreen(DeliverySummary, 'FormDeliverySummary', params);
  // The position arrives asynchronously, so the button has to be awaited.
  fireEvent.press(await screen.findByText(strings.arrived_at_the_store));
  const reported = { status: 'AT_STORE', additionalData: { lastLocation: position } };
  // toMatchObject compares the array's length as well, so a second progress report would fail the
  // test.
  await waitFor(() => expect(backend.world.progress).toMatchObject([reported]));
});

// The second column holds the footer answers that survive the retry. Answer 9 stays for the type
// that includes picking and goes for the pure delivery, while the geofence answer 220 and the
// signature 201 go in both.
it.each<[QuestType, Answers]>([
  ['PICKING_DELIVERY_SHOPPER', { 9: 'from the till' }],
  ['DELIVERY_SHOPPER', {}],
])('starts a second visit of a %s without the arrival of the first', async (type, kept) => {
  const { params } = startDeliveries(1, { type, settings: { geofenceSettings } });
  const { quest } = params;
  const atTill = question(9, 'TEXT_INPUT', '');
  const schema = form({ footer_questions: [...geofenceQuestions, atTill, signature(201)] });
  const signed = [{ local: 'a.jpg', remote: 'A', meta: {} }];
  // The signature is in the draft as well as in the record; left in either place, it would pass
  // for the signature of the second visit.
  store.dispatch(DraftActions.setDraft(quest.id, 'footerAnswers', { answers: { 201: signed } }));
  const addGeoFence = jest.fn();
  const { currentRoute } = await renderScreen(
    DeliverySummary,
    'FormDeliverySummary',
    { ...params, schema, schemas: [schema] },
    {
      session: { addGeoFence },
      records: {
        [quest.id]: {
          pickedOut: true,
          startedNavigation: true,
          atDropOff: true,
          numberReattempts: 1,
          flags: ['QUEST_REATTEMPT'],
          geofenceAtDropoff: 'ENTER',
          nearGeofenceTimeStamp: 1,
          footerAnswers: { 220: 'Mi GPS está fallando', 9: 'from the till', 201: signed },
        },
      },
    },
  );
  fireEvent.press(screen.getByText(strings.try_again));
  expect(currentRoute()?.name).toBe('FormDeliveryMap');
  // Taken after the press, because the reducers put a new record into the store.
  const record = store.getState().submission.quests[quest.id];
  expect(record).toMatchObject({ geofenceAtDropoff: 'NONE', nearGeofenceTimeStamp: null });
  expect(record?.footerAnswers).toEqual(kept);
  expect(store.getState().drafts.tasks).toEqual({});
  // The retry has to register the drop-off fence again, or the second arrival would not be
  // noticed.
  expect(addGeoFence).toHaveBeenCalledWith(`DROPOFF_${quest.id}`, expect.anything(), 120);
});
