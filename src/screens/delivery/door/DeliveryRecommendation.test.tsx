/*
 * Renders the door screen with prepared submission records and checks where it leads: to the PIN
 * or the signature, to the map, or out of the stack. The last two tests drive the real address
 * correction screen, one from the door and one from the store, and compare what happens to the
 * drafts. They assert on the navigation stack and the store, which is where the effects of the
 * door and of a correction show.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type SubmissionRecord } from '@/model/Submission';
import { MapView } from '@/platform/map/map';
import { DraftActions } from '@/store/drafts';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { SearchAdress } from '../address/SearchAdress';
import { DeliveryRecommendation } from './DeliveryRecommendation';

// The map renders nothing here, but it stays in the tree as a component, so tests can find it by
// type and call its onPress directly.
jest.mock('@/platform/map/map', () => ({ MapView: () => null, MapMarker: () => null }));

const DOOR = 'FormDeliveryRecomendation';
/**
 * atDropOff makes an order count as arrived. startedNavigation is needed as well, since without it
 * a press on the button sets that flag and opens nothing.
 */
const atDoor = { atDropOff: true, startedNavigation: true };

// A required PIN is asked for unless it has been verified or the record carries the flag for an
// invalid phone number. The third column is the route expected on top of the door.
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

// The params open with the first order, but only the second has a record at the drop-off, so the
// screen must switch both quest and schema to the second.
it('resumes with the order that has arrived, and leaves the stack once it is delivered', async () => {
  const { params, orders } = startDeliveries(2);
  const [, arrived] = orders;
  const { stack, currentRoute } = await renderScreen(DeliveryRecommendation, DOOR, params, {
    records: { [arrived.id]: atDoor },
  });
  fireEvent.press(screen.getByText(strings.proceed_to_signature));
  expect(currentRoute()?.params).toMatchObject({ quest: arrived, schema: params.schemas[1] });

  // Finishing the order while the signature covers the door removes the door from beneath it, so
  // going back cannot land there.
  await act(async () => store.dispatch(SubmissionActions.setIsReady(true, arrived.id)));
  expect(stack()).toEqual(['FormFooter']);
});

// The first order is finished and the second has an empty record, so no order is at the door and
// the screen replaces itself with the map.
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

// The PIN case puts one more screen between the door and the correction. It belongs to the old
// address, so it has to close as well.
it.each([
  ['the door', []],
  ['the PIN', ['FormPinScreen']],
] as const)('leaves for the map once the address is corrected from %s', async (_, pages) => {
  const { params, orders } = startDeliveries(3);
  const [delivered, arrived] = orders;
  const { stack, currentRoute, navigate } = await renderScreen(
    DeliveryRecommendation,
    DOOR,
    params,
    {
      records: {
        [delivered.id]: { ...atDoor, isReady: true, delivered: true },
        [arrived.id]: atDoor,
      },
      screens: { FormSearchAdress: SearchAdress },
    },
  );
  const order = { ...params, quest: arrived };
  for (const page of pages) await navigate(page, order);
  await navigate('FormSearchAdress', { ...order, source: 'HAMBURGER_BUTTON' });
  const point = { latitude: 19.42, longitude: -99.16 };
  // Stands in for a tap on the map, which gives the screen an address to save without any search.
  void act(() => screen.UNSAFE_getByType(MapView).props.onPress?.(point));
  // Placed before saving so that the empty drafts below prove that the correction cleared it.
  store.dispatch(DraftActions.setDraft(arrived.id, 'footerAnswers', { answers: { 1: 'typed' } }));
  fireEvent.press(screen.getByText(strings.save));
  // Saving is asynchronous. The door is uncovered first, finds that its order is no longer at the
  // drop-off, and then gives way to the map.
  await waitFor(() => expect(stack()).toEqual(['FormDeliveryMap']));
  expect(store.getState().drafts.tasks).toEqual({});
  expect(currentRoute()?.params).toMatchObject({
    quest: { id: arrived.id },
    driveToStore: undefined,
  });
});

// The counterpart of the test above: the record has neither atDropOff nor pickedOut, so the visit
// is not forgotten, the draft survives, and the screen returns to the product list it came from.
it('keeps what was entered for an order whose address is corrected at the store', async () => {
  const { params } = startDeliveries(1);
  const { id } = params.quest;
  const draft = { answers: { 1: 0.5 } };
  store.dispatch(DraftActions.setDraft(id, 'tomato', draft));
  const { stack } = await renderScreen(
    SearchAdress,
    'FormSearchAdress',
    { ...params, source: 'HAMBURGER_BUTTON' },
    { records: { [id]: {} }, from: 'FormPickingProductList' },
  );
  const point = { latitude: 19.42, longitude: -99.16 };
  void act(() => screen.UNSAFE_getByType(MapView).props.onPress?.(point));
  fireEvent.press(screen.getByText(strings.save));
  await waitFor(() => expect(stack()).toEqual(['FormPickingProductList']));
  expect(store.getState().drafts.tasks).toEqual({ [id]: { tomato: draft } });
});
