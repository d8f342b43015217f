import { isSoftReject } from './taskKinds';

test('any soft-reject count marks a task as sent back', () => {
  expect([0, 2, '', '0', null, undefined].map(isSoftReject)).toEqual([
    false,
    true,
    false,
    true,
    false,
    false,
  ]);
});
