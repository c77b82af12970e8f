/*
 * Checks with the one activity 7n that `PartDetails` asks for it once until `end` is called and
 * once more afterwards, by counting the detail requests among the sent messages.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ReqActivityDetailInfoMsg } from '../../../protocol/activities';
import { PartDetails } from './partDetails';

test('each showing asks once for a detail, known or not', () => {
  const { sent } = givenPlayer();
  const asked = () => sent.filter(message => message instanceof ReqActivityDetailInfoMsg).length;
  const parts = new PartDetails();
  for (const id of [7n, 7n, undefined]) parts.get(id);
  expect(asked()).toBe(1);
  parts.end();
  parts.get(7n);
  expect(asked()).toBe(2);
});
