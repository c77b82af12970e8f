/*
 * Plays through the hallows, dragons and constellations of the holy land, and checks both what the
 * player sees and what the client asks of the server. Many tests slow the line down or cut it
 * through `outside`, so that taps fall between a request and its answer. `player.sent` then tells
 * how often something was asked, and it hands out each request only once. Whoever changes
 * `outside` has to put it back, as the tests share it.
 */
import { expect, test, vi } from 'vitest';
import { UI3DScene } from '../src/d3/ui/ui3DScene';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import type { List } from '../src/platform/kit/list';
import { pointer } from '../src/platform/pointer';
import { ReqConstellationBindMsg, ReqConstellationUnlockMsg } from '../src/protocol/constellation';
import {
  ReqDragonFeedMsg,
  ReqDragonFightSetMsg,
  ReqDragonTrainMsg,
  ResDragonFightSetMsg,
} from '../src/protocol/dragons';
import type { GodPictorialInfo } from '../src/protocol/godRecords';
import { ResDecomposeGodMsg } from '../src/protocol/gods';
import { openFightDragonDlg } from '../src/ui/common/dragons/dragonDialogs';
import { outside, play } from './headless';

// Real milliseconds, unlike the waits below, which count the time of the game.
vi.setConfig({ testTimeout: 120_000 });

/**
 * Tests with this account build on each other's progress, as the server keeps it between logins. A
 * test that needs something untouched, such as an unlit sign9, takes an account of its own.
 */
const inHolyLand = (...names: string[]) => inHolyLandAs('veteran', ...names);

async function inHolyLandAs(account: string, ...names: string[]) {
  const player = await play({ account });
  await player.taps('Holy land', ...names);
  return player;
}

test('a hallow breaks through at the price shown before, rises, is refined, and a halo shines brighter', async () => {
  const player = await inHolyLand('Cup of Dew');
  const priceIn = (list: string) => (player.find(list) as List).items;
  const shown = priceIn('costs');
  await player.tap('button');
  expect(priceIn('n13')).toEqual(shown);
  await player.taps('n14', 'Level up', 'Refine', 'button');
  const hallows = services.data.HallowsNode;
  expect(hallows.getLvStage(2)).toMatchObject({ stage: 1, level: 6, count: 1 });
  await player.taps('Halos', 'halo1', 'Level up', '×', 'halo3');
  expect(hallows.GethaloLv(2, 202)).toBe(2);
  expect(player.text()).toContain('Opens at stage 3');
  await player.taps('×', 'LeavePageBox');
  expect(player.text()).toContain('Night Lantern');
});

test('a hallow that is looked at can be raised as soon as a lost connection is back', async () => {
  const player = await inHolyLand('Thunder Horn');
  await player.see('Level up');
  player.loseConnection();
  // Without this wait the old button, still on the screen, would satisfy the next line.
  await player.until(() => !player.find('Level up'), 'the new login');
  await player.see('Level up', 500);
});

test.each([
  ['hallow', 'Hallows', 'Thunder Horn', 'Lv.12'],
  ['dragon', 'Dragons', 'Cinder', '35'],
  ['constellation', 'Stars', 'sign8', 'Lv.7'],
])('nobody’s %s looks lost before the server has told which he has', async (_, tab, name, level) => {
  const player = await play({ account: 'veteran' });
  // Frames for each way: a request and its answer take 80 × 50 = 4000 ms together, longer than the
  // taps and the wait before `early` is read.
  outside.delay = 40;
  await player.taps('Holy land', tab);
  await player.wait(1000);
  const early = player.find(name);
  await player.see(name);
  // Put back before the expectation, since a failure there would leave the line slow for the next
  // test.
  outside.delay = 1;
  expect([early, player.text()]).toEqual([undefined, expect.stringContaining(level)]);
});

test('a sign is unlocked once for two taps, rises, also after a lost connection, and takes a hero; a drag opens nothing', async () => {
  const player = await inHolyLand('Stars', 'sign9', 'Light it', 'Light it');
  await player.wait(1500);
  expect(player.sent(ReqConstellationUnlockMsg)).toHaveLength(1);
  await player.taps('Brighten');
  player.loseConnection();
  await player.wait(5000);
  await player.taps('Brighten', 'contract', 'god0', lang('sure'));
  const signs = services.data.Constellation.getData();
  // One brightening came before the lost connection and one after it, and both must count.
  expect(signs.getInfo(9)?.level).toBe(3);
  expect([0n, signs.getInfo(8)?.godId]).not.toContain(signs.getInfo(9)?.godId);
  // The same hero again is no change that a server could refuse.
  await player.taps('contract', lang('sure'));
  // Covers both confirmations, as these requests haven't been asked for before.
  expect(player.sent(ReqConstellationBindMsg)).toHaveLength(1);

  await player.taps('closeBtn', 'sign7', 'Break through', 'breachBtn');
  expect(player.text()).toContain('A new skill!');
  await player.taps('closeTip', 'closeBtn');
  // A drag of 40 to the right has to turn the view, and its release must not count as a tap on a
  // sign.
  pointer.press(330, 350);
  pointer.move(370, 350);
  pointer.release(370, 350);
  await player.wait(3000);
  expect(player.find('scroll')?.rotation).toBeLessThan(-2);
  expect(player.find('Brighten')).toBeUndefined();
});

test('the light of a step shines over nothing that the player looks at by now', async () => {
  const player = await inHolyLandAs('veteranWhoLooksAround', 'Cup of Dew', 'Halos', 'halo0');
  const lights = vi.spyOn(UI3DScene.prototype, 'loadEffect');
  const seen = () => lights.mock.calls.map(([{ effectName }]) => effectName);
  // At 30 frames a way the request alone travels 1500 ms, while the taps follow each other after
  // about 700 ms. So the last one lands before the answer, which then arrives during the wait of
  // 3000.
  const goOnBeforeAnswer = async (...taps: string[]) => {
    lights.mockClear();
    outside.delay = 30;
    await player.taps(...taps);
    outside.delay = 1;
    await player.wait(3000);
  };
  await goOnBeforeAnswer('Level up', '×', 'halo1');
  // Shows that the step was really made: otherwise a missing light would prove nothing.
  expect(services.data.HallowsNode.GethaloLv(2, 201)).toBe(2);
  expect(seen()).not.toContain('UIEffect_shengwusj');
  await player.taps('×', 'LeavePageBox', 'Dragons', 'Midnight', 'Hatch');
  await goOnBeforeAnswer('feed1', 'leftArrow');
  expect(services.data.DragonNode.getData().getDragonInfo(6)?.exp).toBeGreaterThan(0);
  expect(seen()).not.toContain('UIEffect_GodLevelup3');
});

test('whoever lights a sign again just before the answer asks for nothing that he has', async () => {
  const player = await inHolyLandAs('veteranWhoLightsTwice', 'Stars', 'sign9');
  outside.delay = 20;
  await player.tap('Light it');
  // With the 100 ms of the tap itself, the second tap comes 2350 ms after the first. It would
  // throw if the button were gone or covered.
  await player.wait(2250);
  await player.tap('Light it');
  await player.wait(2500);
  outside.delay = 1;
  expect(player.sent(ReqConstellationUnlockMsg)).toHaveLength(1);
});

test('a sign that was lit without a reply goes on as if the reply had come', async () => {
  const player = await inHolyLandAs('veteranWhoseLineBreaks', 'Stars', 'sign9');
  await player.loseAnswerTo(async () => {
    await player.tap('Light it');
    // The line goes dead 100 + 1200 + 500 = 1800 ms after the tap. By then the request, 500 ms
    // under way, must have arrived, and its answer, which takes another 500 ms, must not.
    await player.wait(1200);
  });
  expect(services.data.Constellation.getData().isUnlock(9)).toBe(false);
  await player.until(() => player.find('Brighten'), 'the lit sign');
  await player.wait(1000);
  expect(player.find('Light it')).toBeUndefined();
});

test('a dragon hatches, and is fed by a held finger until it needs a star', async () => {
  const player = await inHolyLand('Dragons', 'Midnight', 'Hatch');
  const dragons = services.data.DragonNode.getData();
  const { x, y } = player.find('feed1')!.localToStage(40, 30);
  pointer.press(x, y);
  await player.wait(5000);
  expect(dragons.getLv(6)).toBe(10);
  // The finger is still down here, so feeding must have stopped by itself at level 10.
  expect(player.sent(ReqDragonFeedMsg).length).toBeLessThan(14);
  pointer.release(x, y);
  await player.taps('upStarBtn');
  expect(player.text()).toContain('Its skills are open');

  await player.taps('tip', 'tab1', 'skill0', 'Level up', 'closeBtn');
  expect(dragons.getMainSkillLv(6)).toBe(2);
  // The arrow leads from dragon 6 to dragon 5. The slot is tapped twice: the first time it only
  // wants a confirmation, the second time a hero is chosen for it.
  await player.taps('leftArrow', 'tab2', 'slot2', lang('sure'), 'slot2', 'god0', lang('sure'));
  expect(dragons.isGodTrain(5, 2)).toBe(true);

  await player.taps('LeavePageBox');
  openFightDragonDlg([1], 0);
  await player.taps('place1', 'Midnight', lang('sure'));
  expect(dragons.fightDragons).toEqual([1, 6, 3]);
});

test('who chooses among his dragons right after the login has them as soon as the server has told them', async () => {
  const player = await play({ account: 'veteranWhoFliesEarly' });
  openFightDragonDlg([1], 0);
  await player.see('place0');
  expect(player.find('Icicle')).toBeUndefined();
  await player.see('Icicle');
});

test('who confirms the fighting dragons before he knows them sends none away', async () => {
  const player = await play({ account: 'veteranWhoFliesBlindly' });
  // Empties what the client knows, while the server's record stays as it is.
  services.data.DragonNode.getData().setFightDragons([]);
  openFightDragonDlg([1], 0);
  await player.taps(lang('sure'));
  openFightDragonDlg([1], 0);
  await player.see('place0');
  outside.world.tell(player.record, new ResDragonFightSetMsg({ fightDragons: [3, 1, 2] }));
  await player.wait(200);
  await player.taps(lang('sure'));
  // A single request, in the order just told: had the first confirmation sent anything, there
  // would be two.
  expect(player.sent(ReqDragonFightSetMsg)).toMatchObject([{ fightDragons: [3, 1, 2] }]);
});

test('a hero trains the dragon for which he was chosen, though the line breaks just then', async () => {
  const player = await inHolyLandAs('veteranWhoTrains', 'Dragons', 'Cinder', 'tab2', 'slot1', 'god1');
  const trainer = () => services.data.DragonNode.getData().getTrainInfo(1, 1)?.godId;
  const before = trainer();
  // Dead before the order is given, so the server never gets it over this line. It must be undone
  // before `settle`, or the new line would carry no messages either.
  outside.isDead = true;
  await player.taps(lang('sure'));
  player.loseConnection();
  outside.isDead = false;
  await player.settle();
  expect(trainer()).not.toBe(before);
});

test.each([
  ['trains a dragon', 'gods', ['Dragons', 'Cinder', 'tab2', 'slot1']],
  ['signs with a star', 'godList', ['Stars', 'sign8', 'contract']],
])('a hero whom an earlier order gives up no longer %s', async (_, list, way) => {
  const player = await inHolyLand(...way);
  const signed = services.data.Constellation.getData().getInfo(8)?.godId;
  const heroes = (player.find(list) as List).items as GodPictorialInfo[];
  // The hero already bound to sign 8 won't do: choosing him again asks for nothing, so the test
  // would pass without proving anything.
  const place = heroes.findIndex(hero => hero.godId !== signed);
  const { godId } = heroes[place];
  await player.taps(`god${place}`);
  // Sent by hand, as the late answer to an order given before this hero was chosen.
  outside.world.act(player.record, ({ send }) => send(new ResDecomposeGodMsg({ godId: [godId] })));
  await player.wait(300);
  await player.taps(lang('sure'));
  // One expectation serves both rows, as each sends at most one of the two kinds. Asking for
  // nothing at all passes, too.
  const asked = [
    ...player.sent(ReqDragonTrainMsg).map(({ trainInfo }) => trainInfo.godId),
    ...player.sent(ReqConstellationBindMsg).map(order => order.godId),
  ];
  expect(asked).not.toContain(godId);
});
