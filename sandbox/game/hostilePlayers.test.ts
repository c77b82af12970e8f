/*
 * Floods a world with requests whose fields hold extreme values, and checks that the server goes
 * on answering and that a bystander loses nothing. The values are built from the field
 * descriptions of the message classes, so a new request with a handler is covered without being
 * named here. Two further tests send long or numerous values again and again, and measure how long
 * the stored record of a player or a guild becomes.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { seededRandom } from '../../src/framework/random';
import { GmCommandMsg, ReqHeartMsg, ReqQuitMsg, ResHeartMsg } from '../../src/protocol/connection';
import { ReqCrossGvgSaveTroopMsg } from '../../src/protocol/crossGuildWar';
import { ReqCrossLikeRankMsg } from '../../src/protocol/rankings';
import { ReqRechargeMsg } from '../../src/protocol/recharge';
import { messageClasses } from '../../src/protocol/register';
import type { Field, FieldKind, Fields, ListKind, RecordClass, WireMessage } from '../../src/protocol/wire';
import { only, testMachine, Visitor } from '../../test/visitor';
import { press } from './buttons';
import { guildOf } from './guild/guilds';
import { lessonFor } from './handlers';
import { World } from './index';
import type { Player } from './player';
import { toText } from './records';
import { VETERAN } from './veteran';

/*
 * A player need not use our client. This one sends every request with the worst that its fields can hold, before his
 * login and after it.
 */

const ROUNDS = 2;
/**
 * A fixed seed gives the same choices at each run, so a failure can be repeated.
 */
const random = seededRandom(1);
const oneOf = <T>(values: readonly T[]): T => values[Math.floor(random() * values.length)];

const requests = messageClasses.filter(type => lessonFor(type.id) && type.id !== ReqQuitMsg.id);
/**
 * The last two are the ends of the signed 32-bit range.
 */
const numbers = [-1, 0, 1, 5, 100_000, 2 ** 31 - 1, -(2 ** 31)];
const texts = ['', '-1', '1,2;3', '{}', '__proto__', 'W'.repeat(2000), 'W'.repeat(60_000)];

/**
 * Picks a value by the kind of field. A function is a record class, filled in turn; an `item`
 * marks a list, which gets 0, 1 or 10 values; for the rest the type of `zero()` decides. A field
 * whose zero is 0n gets one of the ids, -1n or the largest signed 64-bit number.
 */
function worst(field: Field, ids: readonly bigint[]): unknown {
  if (typeof field === 'function') return filled(field, ids);
  if ('item' in field)
    return Array.from({ length: oneOf([0, 1, 10]) }, () => worst((field as ListKind<Field>).item, ids));
  const zero = (field as FieldKind<unknown>).zero();
  if (typeof zero === 'bigint') return oneOf([...ids, -1n, 2n ** 63n - 1n]);
  // Whatever is neither a bigint nor a string gets a number, a boolean field too.
  return oneOf<unknown>(typeof zero === 'string' ? texts : numbers);
}

function filled(type: RecordClass, ids: readonly bigint[]): WireMessage {
  const { fields } = type as unknown as { fields: Fields };
  const values = Object.entries(fields).map(([name, field]) => [name, worst(field, ids)]);
  // Assigned to an instance, not left a plain object, so that the message keeps the prototype of
  // its class.
  return Object.assign(new type(), Object.fromEntries(values)) as WireMessage;
}

/** What a player has earned. */
const belongings = ({ money, level, name, kept: { bag, heroes } }: Player) =>
  JSON.stringify({ money, level, name, bag, heroes }, (_, value) =>
    typeof value === 'bigint' ? `${value}` : value,
  );

afterEach(() => vi.restoreAllMocks());

test('no request ends the server, fails in it, or costs another player anything', () => {
  const failures = new Set<string>();
  vi.spyOn(console, 'error').mockImplementation((what, error) => {
    // A RangeError is let pass. The set lists a failure once, however many requests run into it.
    if (!(error instanceof RangeError)) failures.add(`${what} ${error?.stack}`);
  });
  const world = new World(testMachine());
  const enter = (account: string) => {
    const visitor = new Visitor(world);
    visitor.play(account);
    return visitor;
  };
  const victim = enter('veteran2');
  let hostile = enter('veteran');
  const before = belongings(victim.player);
  // Real ids let a request point at the victim, at the sender himself or at a neighbour.
  const ids = [victim.player.id, hostile.player.id, world.neighbours[0].id, 1n, 2n];

  for (const type of requests) {
    for (let i = 0; i < ROUNDS; i++) {
      // This visitor has not logged in, while the hostile one has. Each gets values drawn anew.
      new Visitor(world).ask(filled(type, ids));
      hostile.ask(filled(type, ids));
      // Too long a request ends the connection.
      if (hostile.isCutOff) hostile = enter('veteran');
    }
  }
  expect([...failures]).toEqual([]);
  expect(belongings(victim.player)).toBe(before);
  // The sender's own money must not go below zero either, nor past what a number holds exactly.
  for (const [currency, amount] of Object.entries(hostile.player.money))
    expect(Number.isSafeInteger(amount) && amount >= 0, `${amount} of ${currency}`).toBe(true);
  expect(only(victim.ask(new ReqHeartMsg()), ResHeartMsg)).toHaveLength(1);
});

test('nobody makes his record long with words of his own, however often he sends them', () => {
  const visitor = new Visitor();
  visitor.play();
  const words = 'W'.repeat(60_000);
  for (let i = 0; i < 300; i++) {
    visitor.ask(new GmCommandMsg({ command: `mail ${words}` }));
    // The key differs each time, so no entry merely replaces the one before. Kept whole, 300 texts
    // of 60,000 would come to 18 million characters.
    visitor.ask(new ReqCrossLikeRankMsg({ rankKey: `${i}`, unitId: `${i}${words}` }));
  }
  expect(JSON.stringify(visitor.player, toText).length).toBeLessThan(200_000);
});

test('nor that of his guild, which counts towards the record of every member', () => {
  const visitor = new Visitor();
  visitor.play(VETERAN);
  press(visitor.world, 'A new week of the guild war');
  // The digits of these ids alone come to 30,890 characters, about three times the limit below.
  visitor.ask(new ReqCrossGvgSaveTroopMsg({ hideIds: Array.from({ length: 8000 }, (_, i) => BigInt(i)) }));
  for (let i = 0; i < 100; i++) visitor.ask(new ReqRechargeMsg({ qid: 22_000 }));
  const guild = guildOf(visitor.world, visitor.player);
  expect(JSON.stringify(guild, toText).length).toBeLessThan(10_000);
});
