/*
 * Tests the secret orders through a visitor's requests, as a client would send them: that sweeps
 * raise the score of an order, and that a paid pass ends with its season and not sooner, even
 * after the clock has jumped.
 */
import { expect, test } from 'vitest';
import { OrderType } from '../../src/data/nodes/activities/secretDataNode';
import { DAY } from '../../src/framework/utils/durations';
import { ReqGuildBossSweepMsg, ReqStartActiveBossMsg } from '../../src/protocol/guildBoss';
import { ReqRechargeMsg } from '../../src/protocol/recharge';
import { ReqSecretPanelMsg, ResSecretPanelMsg } from '../../src/protocol/secretOrder';
import { ReqStarSweepMsg } from '../../src/protocol/starCopy';
import { mailsOf } from '../../test/mails';
import { only, testMachine, Visitor } from '../../test/visitor';
import { productOf } from '../content/secretOrders';
import { press } from './buttons';
import { World } from './world';

// Only a rise is checked, not its size, so the points of a fight can change without breaking this.
test.each([
  ['the star tower', OrderType.starZone, [new ReqStarSweepMsg()]],
  ["the guild's lair", OrderType.guild, [new ReqStartActiveBossMsg(), new ReqGuildBossSweepMsg({ qid: 1 })]],
])('a sweep of %s brings a pass on as fights do', (_, type, requests) => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const score = () => only(veteran.ask(new ReqSecretPanelMsg({ type, page: 0 })), ResSecretPanelMsg)[0].score;
  const before = score();
  for (const request of requests) veteran.ask(request);
  expect(score()).toBeGreaterThan(before);
});

// The pass is bought and scored 60 days ahead, more than two seasons of 28 days. Back in the
// present it must still be open with its 50 points and nothing mailed. Another 28 days lead into
// the next season, where the order is empty and one mail has come.
test('a paid pass lasts for its season, also when the clock was wrong, and mails what was not claimed', () => {
  const machine = testMachine();
  const anna = new Visitor(new World(machine));
  anna.play();
  const panel = () =>
    only(anna.ask(new ReqSecretPanelMsg({ type: OrderType.god, page: 0 })), ResSecretPanelMsg)[0];
  const mails = () => mailsOf(anna).filter(({ title }) => title === 'Hero pass');
  machine.pass(60 * DAY);
  anna.ask(new ReqRechargeMsg({ qid: productOf('god', 0) }));
  press(anna.world, '50 points in every secret order');
  machine.pass(-60 * DAY);
  expect([panel(), mails()]).toMatchObject([{ open: 1, score: 50 }, []]);
  machine.pass(28 * DAY);
  expect([panel(), mails()]).toMatchObject([{ open: 0, score: 0 }, [{ title: 'Hero pass' }]]);
});
