/*
 * Checks how DataSystem makes its nodes and how they forget a player. The second part builds two
 * histories, one in which another player was there first and one that knows only the newcomer, and
 * sends both through the same change of account. Afterwards each node of nodeTable must hold the
 * same in both, compared as the plain values that stateOf draws from it.
 */
import { describe, expect, it, test, vi } from 'vitest';
import { givenPlayer } from '../../test/givenPlayer';
import { sampleMessage } from '../../test/sampleMessage';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { SignalBase } from '../framework/signal';
import { PassedSeconds } from '../framework/utils/passedSeconds';
import { ResMyPlayerInfoMsg } from '../protocol/player';
import type { MessageClass } from '../protocol/wire';
import { DataSystem } from './dataSystem';
import { nodeTable } from './nodes/nodeTable';

test('nodes are made once, in two steps, and go by number and name', () => {
  const data = new DataSystem();
  expect(data.CharactorInfo).toBeUndefined();
  data.addToEngine();
  expect([data.getNode(0), data.getNode(54)]).toEqual([data.CharactorNode, undefined]);
  data.addToEngine2();
  const { ActivityNode } = data;
  // Returns at once because of its flag; without that, setData would throw on the first number
  // already taken.
  data.addToEngine2();
  expect(data.getNode(54)).toBe(ActivityNode);
  expect(data.getNode(18)).toBeUndefined();
  expect(data.onChangeShop).toBe(data.ShopNode.updateNotify);
});

describe('after a change of the account nothing is left of the old one', () => {
  const newcomer = new ResMyPlayerInfoMsg({ personId: 2n, name: 'Ben', level: 3, cellnum: 50 });

  // The order matters: CHANGE_ACCOUNT makes the nodes forget, and only then may the newcomer's
  // record fill them.
  function change(tell: (message: ResMyPlayerInfoMsg) => void) {
    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    tell(newcomer);
  }

  function afterAnotherPlayer() {
    const classes = new Set<MessageClass>();
    // The spy has to be there before givenPlayer, or the subscriptions made during its set-up
    // would be missed.
    const spy = vi.spyOn(MsgDispatcher.Instance, 'addNetListen');
    const { data, tell, pass } = givenPlayer();
    for (const [, , ...followed] of spy.mock.calls)
      for (const type of followed) classes.add(type as MessageClass);
    spy.mockRestore();
    // One sample of each followed type, so that nodes have something of the first player to
    // forget.
    for (const type of classes) tell(sampleMessage(type));
    pass(10_000);
    change(tell);
    return data;
  }

  function fromTheBeginning() {
    const { data, tell, pass } = givenPlayer({ personId: 2n });
    pass(10_000);
    change(tell);
    return data;
  }

  const after = afterAnotherPlayer();
  const fresh = fromTheBeginning();
  it.each(Object.keys(nodeTable) as (keyof typeof nodeTable)[])('%s', name => {
    expect(stateOf(after[name])).toEqual(stateOf(fresh[name]));
  });
});

/** What an object holds, without what listens to it and what only follows the server's clock. */
function stateOf(value: unknown, without: readonly string[] = [], above: readonly unknown[] = []): unknown {
  if (typeof value !== 'object' || value === null) return typeof value === 'function' ? undefined : value;
  // Only ancestors end the descent, which stops cycles; an object that two fields share is still
  // written out under both.
  if (above.includes(value) || value instanceof SignalBase || value instanceof PassedSeconds)
    return undefined;
  const inside = (part: unknown) => stateOf(part, [], [...above, value]);
  // A Map turns into its pairs, so { 5 => 'a' } gives [[5, 'a']], and a different order counts as
  // a difference.
  if (value instanceof Map || value instanceof Set || Array.isArray(value)) return [...value].map(inside);
  const fields = Object.entries(value).filter(([name]) => !without.includes(name));
  return Object.fromEntries(fields.map(([name, part]) => [name, inside(part)]));
}
