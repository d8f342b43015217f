/** @jest-environment node */
import { type Quest } from '@/model/Quest';
import { mergeReservations } from './reservations';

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
