/*
 * Checks that the registry maps ids to classes and that a deep copy is independent of its source.
 */
import { expect, test } from 'vitest';
import { ClassUtil } from './classUtil';
import { MsgRegPool } from './msgRegPool';

class OldMsg {}
class NewMsg {}
class GodBean {
  godId = 2n ** 60n;
  skin: unknown = null;
  slots = [{ ids: [1, 2] }];
}

test('an id gives a fresh object of the last class registered', () => {
  const pool = new MsgRegPool();
  pool.register(20, OldMsg);
  pool.register(20, NewMsg);
  pool.register(5, NewMsg);
  expect(pool.getMessage(20)).toBeInstanceOf(NewMsg);
  expect(pool.getMessage(20)).not.toBe(pool.getMessage(20));
  expect(pool.getMessage(1)).toBeNull();
  // Id 20 now belongs to NewMsg, so its smallest id is 5 and OldMsg has none left.
  expect([pool.getMessageId(NewMsg), pool.getMessageId(OldMsg)]).toEqual([5, -1]);
});

test('a deep copy shares nothing with its source and keeps the class of its target', () => {
  const source = new GodBean();
  const copy = ClassUtil.deepCopy(source, ClassUtil.createClassByConstructor(source));
  // A shared inner list would show up in the copy as [1, 2, 3].
  source.slots[0].ids.push(3);
  expect(copy).toBeInstanceOf(GodBean);
  expect(copy).toEqual({ godId: 2n ** 60n, skin: null, slots: [{ ids: [1, 2] }] });
});
