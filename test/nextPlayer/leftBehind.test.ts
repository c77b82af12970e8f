import { expect, test } from 'vitest';
import { VETERAN } from '../../sandbox/game/veteran';
import { orders } from '../../src/core/orders';
import { outside, play, startAfresh, visit } from '../headless';
import { featuresWithSamples, samplesOf } from '../screens/features';
import { Sitting } from '../screens/sitting';
import { type ClientState, clientState, NEW } from './clientState';

/*
 * Plays the samples of every feature as the veteran, who changes his account while the last of them is on the screen. What
 * the client then still holds of him would reach the next player on the same device.
 */

/** Places where something may stay. */
const HARMLESS = [
  // The sandbox's buttons have moved its clock on, or switched something on in the page around the client.
  'GVGMatchDataNode.data',
  'data/nodes/player/serverDataNode.ts: closing',
  'framework/cfg.ts: cfg.siaState',
  // The next tap, opening, fight, talk or login sets it anew.
  'core/displayLayerManager.ts',
  'core/fights.ts: fights.page',
  'core/fights.ts: fights.mainPage.touchedBefore',
  'core/orders.ts: orders.outbox.paidAt',
  'core/orders.ts: orders.told',
  'core/running.ts: running.process.connectSystem',
  'core/tutorial.ts: tutorial.talks',
  'fight/entry/gameCenter.ts: GameCenter.saveUseBigSkill',
  'ui/framework/showing.ts',
  'ui/framework/descriptors.ts',
  'ui/framework/dialogs/dialogWindow.ts: tappedIn',
  'ui/framework/guardTaps.ts',
  // The main page and the city are drawn for each player.
  'core/fights.ts: fights.mainPage.parts',
  'ui/framework/neighbours.ts',
  'ui/main/mainRedPointSystem.ts',
  // It follows from the device, the language or the tables.
  'core/running.ts: running.process.musicSystem',
  'fight/entry/gameCenter.ts: GameCenter.shake',
  'framework/utils/globalConst.ts: GlobalConst.maxInputLength',
  'framework/utils/times.ts: dates',
  'ui/common/activities/activityComMgr.ts: classes',
  'ui/common/gods/godPage.ts: loaded',
  'ui/features/battleRoyale/map/mapCfg.ts',
  // Windows that were made once, spare rows, and what has long expired.
  'framework/services.ts: services.uiSystem',
  'framework/utils/gameUtils.ts: GameUtils.dialogWindow',
  'ui/framework/widgets/rewardListRollCtrl.ts',
  'ui/framework/buttonEffects.ts: asking',
  'data/nodes/bag/bagDataNode.ts: changes',
  'data/nodes/society/chatDataNode.ts: ChatDataNode.cast',
  'ui/features/battleRoyale/map/mapAnims.ts: lastId',
];

const modules = import.meta.glob([
  '../../src/*/**/*.ts',
  '!**/*.{test,d}.ts',
  '!**/samples.ts',
  '!**/platform/web/**',
]);

/** Of what the server has told the veteran, and of nobody else. */
const told = new WeakSet<object>();
let isVeteran = false;
const deliver = orders.deliver.bind(orders);
orders.deliver = message => {
  if (isVeteran) mark(message);
  deliver(message);
};
function mark(thing: unknown): void {
  if (typeof thing !== 'object' || !thing || told.has(thing)) return;
  told.add(thing);
  Object.values(thing).forEach(mark);
}

test('a later login brings the data nodes all that the first one has brought', async () => {
  outside.isGuessing = false;
  const arrive = async () => {
    startAfresh();
    const veteran = await play({ account: VETERAN });
    await veteran.wait(10_000);
    return clientState();
  };
  const [first, second, third] = [await arrive(), await arrive(), await arrive()];
  const missing = [...first.keys()].filter(place => {
    const now = second.get(place);
    return /^\w+\./.test(place) && now !== first.get(place) && now === third.get(place);
  });
  expect(missing).toEqual([]);
});

/** The state of the client at the login screen, after somebody has played. */
async function afterGame(account: string, look = clientState): Promise<ClientState> {
  isVeteran = false;
  await visit(account);
  return look();
}

test('of whoever has played before, nothing is left for the next player', { timeout: 0 }, async () => {
  for (const load of Object.values(modules)) await load();
  const others: ClientState[] = [];
  for (const account of ['anna', 'carl', 'dora']) {
    startAfresh();
    await play({ account });
    others.push(await afterGame('ben'));
  }
  // The first of them finds what is made only once.
  const [, one, another] = others;

  const left = new Map<string, string>();
  for (const feature of featuresWithSamples.filter(name => name !== 'login')) {
    startAfresh();
    isVeteran = true;
    const veteran = await play({ account: VETERAN });
    for (const sample of Object.values(await samplesOf(feature))) {
      const sitting = new Sitting(veteran);
      await sitting.end();
      // Whether it succeeds is judged elsewhere.
      await sitting.run(sample).catch(() => {});
    }
    const note = (place: string, what: string) => {
      if (!left.has(place) && !HARMLESS.some(known => place.startsWith(known)))
        left.set(place, `${place} is ${what} after the samples of ${feature}`);
    };
    const state = await afterGame('ben', () =>
      clientState((thing, place) => told.has(thing) && note(place, 'what the server told the veteran')),
    );
    for (const [place, value] of state) {
      const usual = one.get(place);
      // What differs between two others follows from the time. What a player needs first is made late.
      if (value === usual || usual !== another.get(place) || (value === NEW && !usual)) continue;
      note(place, `${value} in place of ${usual}`);
    }
  }
  expect([...left.values()]).toEqual([]);
});
