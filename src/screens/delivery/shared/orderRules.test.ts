import { type Quest } from '@/model/Quest';
import { customerNameOf } from './orderRules';

test.each([
  ['ÁNGEL NÚÑEZ', 'Ángel Núñez'],
  ['joão conceição', 'João Conceição'],
  ['lucía'.normalize('NFD'), 'Lucía'.normalize('NFD')],
  ["D'ANGELO O’HIGGINS", "D'Angelo O’Higgins"],
  ['jean-pierre', 'Jean-Pierre'],
  ['юлия (2a)', 'Юлия (2a)'],
])('the customer "%s" is shown as "%s"', (name, expected) => {
  const order = { pickingAndDelivery: { customerInfo: { name } } } as unknown as Quest;
  expect(customerNameOf(order)).toBe(expected);
});
