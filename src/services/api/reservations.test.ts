/** @jest-environment node */
import { waitFor } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { storage } from '@/services/storage/storage';
import { store } from '@/store/store';
import { saveReservations, mergeReservations } from './reservations';

const quest = (id: string, more: Partial<Quest> = {}) =>
  ({ id, type: 'SHOPPER', status: 'RESERVED', ...more }) as Quest;

const held = [
  quest('1', { description: 'first', reservation: { userId: '7' } }),
  quest('2', { description: 'second', reservation: { userId: '7' } }),
  quest('3', { reservation: { userId: '8' } }),
];

test('a refresh that fails keeps the tasks held, but for those of another worker', () => {
  expect(mergeReservations(held, null, '7').map(({ id }) => id)).toEqual(['1', '2']);
});

test('a short refresh orders the tasks and changes only what it names', () => {
  const reply = [quest('2', { status: 'IN_PROGRESS' }), quest('4')];
  expect(mergeReservations(held, reply, '7')).toEqual([
    { ...held[1], status: 'IN_PROGRESS' },
    quest('4'),
  ]);
});

test('the list in the store outlives a failure, and an answer for the worker before', async () => {
  const kept = () => store.getState().quests.reservations.map(({ id }) => id);
  await saveReservations('7', { data: held, error: null }, false);
  expect(kept()).toEqual(['1', '2', '3']);
  await saveReservations('7', { data: null, error: {} }, false);
  expect(kept()).toEqual(['1', '2']);

  await storage.set('USER_ID', '8');
  await saveReservations('7', { data: [quest('4')], error: null }, false);
  expect(kept()).toEqual(['1', '2']);
  await saveReservations('8', { data: [], error: null }, false);
  expect(kept()).toEqual([]);
});

test('the orders go along with every position', async () => {
  const setExtras = jest.spyOn(tracker, 'setExtras');
  const order = quest('5', { pickingAndDelivery: { externalOrderId: 'SOL-5' } });
  await saveReservations('8', { data: [order], error: null }, false);
  const orders = [expect.objectContaining({ questId: '5', externalOrderId: 'SOL-5' })];
  await waitFor(() => expect(setExtras).toHaveBeenLastCalledWith({ orders }), { timeout: 10_000 });
});
