/*
 * Plays the formation window as a player would: an account logs in, taps and drags go through the
 * platform's pointer, and the outcome is read from the texts on screen, the messages sent and the
 * calls to the opener. The tests share one player and one mock callback; open starts a new player,
 * while reopen keeps the current one and clears the mock. Server delays are changed through
 * outside.delay, and a test that raises it sets it back to 1 itself.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { SMALL_TROOP } from '../../../../sandbox/content/troops';
import { outside, type Player, play } from '../../../../test/headless';
import { orders } from '../../../core/orders';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { EnemyInfo } from '../../../data/enemyInfo';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { BossInfo } from '../../../data/troops/bossInfo';
import { SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { TroopGroup, TroopIndex } from '../../../data/troops/troopIndex';
import { type NamedTroops, WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DynamicFormation } from '../../../fight/fighter/dynamicFormation';
import type { DialogType } from '../../../framework/dialogTypes';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { CrossArenaGodTroop } from '../../../protocol/crossArena';
import { ReqJoinExpedFBMsg } from '../../../protocol/expedition';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResDecomposeGodMsg } from '../../../protocol/gods';
import * as wire from '../../../protocol/troops';
import { ResEnterSglZoneMsg } from '../../../protocol/zoneFight';
import { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { openPage } from '../../framework/openPage';
import { findTarget } from '../../main/guide/findTarget';
import { elementOf } from './opening';
import type { FormationView } from './windowPart';

/** Far enough from anything else for a tap, and its animation, to be over. */
const MOMENT = 450;

let anna: Player;
/**
 * The opener's callback. Its calls show what the window told and how often; an empty argument list
 * means that it closed without an answer.
 */
const heard = vi.fn();
const troops = WarTeamMsg.Instance;
const isShown = (type: DialogType = Type.SelectGodPage) => services.uiSystem.hasDialogOpening(type);
/**
 * The window is reached through a child with a known name, so this throws while the window is
 * closed.
 */
const view = () => anna.find('LeavePageBox')!.parent as FormationView;
const bag = () => view().m_gods.items as GodPictorialInfo[];
const middle = (node: DisplayNode) => node.localToStage(node.width / 2, node.height / 2);
/** The frames stay where they are, whatever the icons do. */
const slot = (index: number) => middle(view().m_team.child(`bg${2 * index}`)!);

/**
 * For tests that need nothing prepared before the window opens. The others call play themselves,
 * change the account's data, and then use reopen.
 */
async function open(
  source: NamedTroops | wire.ResZoneFightSelectorMsg,
  type: OpeningType = OpeningType.fight,
  options?: SelectGodPageParam,
  account = 'veteran',
) {
  anna = await play({ account });
  await reopen(source, type, options);
}

async function reopen(
  source: NamedTroops,
  type: OpeningType = OpeningType.fight,
  options?: SelectGodPageParam,
) {
  // Whatever an earlier window told its opener must not count for this one.
  heard.mockClear();
  troops.OpenSelectGodPage(source, null, heard, type, options);
  await anna.until(isShown, 'the formation window');
  // Being open is not enough: a tap during the opening animation could miss its target.
  await anna.wait(MOMENT);
}

/**
 * With no offset this is a tap, with a long hold a press, and with an offset a drag. The release
 * happens at the moved point, and the default wait lets the animation end before the next step.
 */
async function touch(
  { x, y }: { x: number; y: number },
  { by = { x: 0, y: 0 }, hold = 0, after = MOMENT } = {},
) {
  pointer.press(x, y);
  await anna.wait(hold);
  pointer.move(x + by.x, y + by.y);
  pointer.release(x + by.x, y + by.y);
  await anna.wait(after);
}

/**
 * short is added to the vertical distance, so the release misses the middle of the target slot by
 * that much.
 */
const drag = (from: number, to: number, { short = 0, after = MOMENT } = {}) =>
  touch(slot(from), { by: { x: slot(to).x - slot(from).x, y: slot(to).y - slot(from).y + short }, after });

/**
 * The id is read before the tap, which may change the list. The row is scrolled to before its
 * position is taken, since the tap goes to a point on the stage and not to the row itself.
 */
async function pick(index: number, hold = 0): Promise<bigint> {
  const { godId } = bag()[index];
  view().m_gods.scrollTo(index);
  await touch(middle(view().m_gods.rowOf(index)!), { hold });
  return godId;
}

/** With a look at what the button says next. */
async function confirm() {
  await touch(middle(view().m_fight), { after: 950 });
}

/**
 * Replaces values by their order, with equal values sharing a rank: [30, 10, 30, 20] becomes [2,
 * 0, 2, 1]. That makes positions comparable across different scales.
 */
const ranks = (values: number[]) => values.map(value => new Set(values.filter(other => other < value)).size);

/**
 * The tests count on sent handing over what has gone out since it was last asked, so a second call
 * doesn't see the same message again.
 */
const saved = () => anna.sent(wire.ReqEditGodTroopMsg).at(-1)?.godIds;

// The tests share the services, so a window or a spy that is left behind would reach into the next
// test. The wait lets the closing finish.
afterEach(async () => {
  vi.restoreAllMocks();
  for (const type of [Type.SelectGodPage, Type.HookBossTeamDialog])
    services.sendUIMsg(UIMsgType.closeDialog, type);
  await anna.wait(MOMENT);
});

describe('one troop', () => {
  test('heroes are taken out, picked and dragged, and go into the fight', async () => {
    await open({ zoneModelId: 101, troopIndex: 133 });
    await confirm();
    // No rules apply here, so the least is 1 and the empty troop is refused.
    expect(anna.text()).toContain('at least 1');

    const picked = [];
    for (const index of [0, 1, 2, 3, 4]) picked.push(await pick(index));
    const [a, b, , d, e] = picked;
    // The five slots are taken, so the sixth hero finds no gap.
    await pick(5);
    expect(anna.text()).toContain('The troop is full.');
    // The last hero of the same model as the first one. The troop is still full, yet the message
    // is about the twin, because mayJoin checks for twins before it looks for a gap.
    await pick(bag().findLastIndex(god => god.modelId === bag()[0].modelId));
    expect(anna.text()).toContain('A twin of this hero fights already.');
    // c leaves by a tap in the bag and d by a tap on his slot. d is then picked again and takes
    // the first gap, slot 2, which leaves [a, b, d, empty, e].
    await pick(2);
    await touch(slot(3));
    await pick(3);

    // The first drag swaps a and b. The second ends 79 off and still reaches slot 3, which gives
    // [b, a, d, e, empty]. The third ends 80 off, which is too far, and d stays where he is.
    await drag(0, 1);
    await drag(4, 3, { short: 79 });
    await drag(2, 4, { short: 80 });
    pointer.press(slot(0).x, slot(0).y);
    pointer.move(slot(1).x, slot(1).y);
    await anna.wait(MOMENT);
    // A drag that the platform cancels over another slot must not swap anybody.
    pointer.cancel();
    await confirm();
    expect(saved()).toEqual([b, a, d, e, 0n]);
    // The opener hears both replies, first the one to the chosen troop and then the entry into the
    // zone.
    expect(heard.mock.calls.map(([reply]) => reply.constructor)).toEqual([
      wire.ResZoneFightGodsMsg,
      ResEnterSglZoneMsg,
    ]);
  });

  test('heroes who are given up late leave the troop, and can’t be picked', async () => {
    await open({ zoneModelId: 101, troopIndex: 113 });
    const [a, b] = [await pick(0), await pick(1)];
    const others = bag().filter(god => god.godId !== a);
    // The server reports the loss unasked, while the hero already stands in slot 0.
    outside.world.act(anna.record, ({ send }) => send(new ResDecomposeGodMsg({ godId: [a] })));
    await anna.wait(MOMENT);
    expect(bag()).toEqual(others);
    await confirm();
    // b keeps slot 1: the gap that a leaves isn't closed up.
    expect(saved()).toEqual([0n, b, 0n, 0n, 0n]);
  });

  test('the replies come in either order; a second tap sends nothing, and who is refused can try again at once', async () => {
    await open({ zoneModelId: 101, troopIndex: 110 });
    await pick(0);
    const { carrier } = orders;
    // Bound before the spy is set, so that the other messages still go out as usual.
    const send = carrier.send.bind(carrier);
    const replies = [new ResEnterSglZoneMsg(), new wire.ResZoneFightGodsMsg()];
    let answers: typeof replies = [];
    // Holds back the request for the fight and delivers the chosen replies in its place. With
    // answers still empty, nothing comes back for it.
    vi.spyOn(carrier, 'send').mockImplementation(message => {
      if (!(message instanceof wire.ReqSelectZoneFightGodsMsg)) send(message);
      else for (const reply of answers) orders.deliver(reply);
    });
    const saves = () => anna.sent(wire.ReqEditGodTroopMsg).length;
    // Slow enough for the second tap to fall while the first order is still open.
    outside.delay = 5;
    await confirm();
    await confirm();
    expect(saves(), 'while the fight is asked for').toBe(1);
    outside.delay = 1;
    await anna.wait(MOMENT);
    // The entry into the zone comes before the reply to the troop here, and both come twice. The
    // opener must hear one of each, in the order of arrival.
    answers = [...replies, ...replies];
    await confirm();
    expect(saves(), 'after the refusal').toBe(1);
    // Closing after an answer must add no empty call, which the list of calls below would show.
    services.sendUIMsg(UIMsgType.closeDialog, Type.SelectGodPage);
    expect(heard.mock.calls).toEqual(replies.map(reply => [reply]));
  });

  test('a troop that is not saved yet outlives midnight and a lost connection', async () => {
    await open({ troopIndex: 134 }, OpeningType.save);
    const godId = await pick(0);
    await anna.press('A day later');
    await anna.wait(1000);
    anna.loseConnection();
    await anna.wait(6000);
    await confirm();
    // One edit in all, with the hero picked before midnight still in slot 0: neither the new day
    // nor the new connection has reset the slots or sent them early.
    expect(anna.sent(wire.ReqEditGodTroopMsg).map(({ godIds }) => godIds)).toEqual([[godId, 0n, 0n, 0n, 0n]]);
    expect(heard).toHaveBeenCalledOnce();
  });

  test('a reconnection closes the window, the player reads why, and the opener hears of it once', async () => {
    await open({ troopIndex: 133 });
    anna.loseConnection();
    await anna.until(() => !isShown(), 'the window to close');
    await anna.see(lang('troopNotSent'));
    // One call without arguments is how tellLeft reports that no fight comes.
    expect(heard.mock.calls).toEqual([[]]);
  });

  test('what a saved troop closes late is not the window in which the player chooses another', async () => {
    const defence = { zoneModelId: 101, troopIndex: 133 };
    await open(defence, OpeningType.save);
    await pick(0);
    await confirm();
    expect(heard).toHaveBeenCalled();
    await reopen(defence, OpeningType.save);
    // Closes on behalf of the first window, whose troop was saved. The second one has saved
    // nothing yet and must stay; after its own confirming the same call does close it.
    troops.closeFormation();
    expect(isShown()).toBe(true);
    await confirm();
    troops.closeFormation();
    expect(isShown()).toBe(false);
  });

  test('a swap that is cut short by closing does not reach the next opening', async () => {
    await open({ troopIndex: 134 }, OpeningType.save);
    await pick(0);
    await pick(1);
    // 50 instead of the usual wait leaves the swap in the middle of its animation when the window
    // closes.
    await drag(0, 1, { after: 50 });
    services.sendUIMsg(UIMsgType.closeDialog, Type.SelectGodPage);
    const gods = services.data.GodData.getPicData().values().slice(0, 2);
    await reopen({ gods }, OpeningType.arrange);
    await touch(slot(1));
    await confirm();
    // An arrangement is answered with the heroes themselves and not their ids, and empty slots are
    // undefined. A swap left over from the first window would have changed who stands in slot 0.
    expect(heard.mock.calls).toEqual([[[gods[0], undefined, undefined, undefined, undefined]]]);
  });

  test('a troop with rules offers its elements only, and takes three; holding a hero picks nobody', async () => {
    await open({ troopIndex: SMALL_TROOP }, OpeningType.defend, new SelectGodPageParam({ showSwich: true }));
    expect(view().m_tabUI.m_tabs.numItems).toBe(2);
    expect(new Set(bag().map(god => elementOf(god.modelId)))).toEqual(new Set([1]));
    const power = view().m_myPower.m_num.text;
    // The long hold opens the details of the hero instead of choosing him, so the power must be
    // the same as before.
    await pick(0, 1100);
    services.sendUIMsg(UIMsgType.closeDialog, Type.GodDetailInfoTip);
    await anna.wait(MOMENT);
    expect(view().m_myPower.m_num.text).toBe(power);

    // Two tries on each of the two tabs make four, one more than the limit of three. The second of
    // each pair has another model than the first in the list, since a twin would be refused for a
    // different reason.
    for (const tab of [0, 1]) {
      await touch(middle(view().m_tabUI.m_tabs.rowOf(tab)!));
      await pick(0);
      await pick(bag().findIndex(god => god.modelId !== bag()[0].modelId));
    }
    expect(anna.text()).toContain('At most 3 heroes');
    await anna.tap('Skip the fight');
    await confirm();
    expect(view().m_switch.m_switch.selectedIndex).toBe(1);
    // Empty slots are 0n and fall out of the filter, so three heroes are left.
    expect(heard.mock.calls[0][0].godIds.filter(Boolean)).toHaveLength(3);
  });

  test('a hallow adds its power, goes with the troop, and is taken off again', async () => {
    await open({ troopIndex: 108 }, OpeningType.save);
    await pick(0);
    const power = () => Number(view().m_myPower.m_num.text);
    const bare = power();
    // Opens the hallows from the given button, taps the choice and closes that window again, which
    // brings the formation back for the next step.
    const choose = async (button: DisplayNode, title: string) => {
      await touch(middle(button));
      await anna.tap(title);
      await anna.wait(MOMENT);
      await anna.tap('×');
      await anna.wait(MOMENT);
    };
    await choose(view().m_hallowBt, lang('106423'));
    const hallow = services.data.HallowsNode.GetTroopHolyId(108);
    // The hero stays the same, so the difference between both totals is the hallow alone.
    expect(power() - bare).toBe(services.data.HallowsNode.getHolyPower(hallow));
    await confirm();
    expect(anna.sent(wire.ReqEditGodTroopMsg).at(-1)?.holyModelId).toBe(hallow);
    await anna.wait(3000);
    // Saving answers the opener but doesn't close the window, so the test goes on in it. A chosen
    // hallow has a button of its own, and the first one returns with its red point once the hallow
    // is off.
    await choose(view().m_mhallow, lang('106426'));
    expect([power(), view().m_hallowBt.visible, view().m_hallowBt.m_rp.visible]).toEqual([bare, true, true]);
  });

  test('a troop is saved with the hallow that was just chosen, though the answer to that is on its way', async () => {
    await open({ troopIndex: 108 }, OpeningType.save, undefined, 'veteranWhoSavesAtOnce');
    await pick(0);
    await touch(middle(view().m_hallowBt));
    // Raised after the hallows have opened, so it is the answer to the choice that is still under
    // way when the troop is confirmed.
    outside.delay = 20;
    await anna.tap(lang('106423'));
    await anna.tap('×');
    await anna.wait(MOMENT);
    await confirm();
    outside.delay = 1;
    await anna.wait(3000);
    expect(services.data.HallowsNode.GetTroopHolyId(108)).toBeGreaterThan(0);
  });

  test('a troop that is opened again while it is being saved stands as the player has left it', async () => {
    await open({ troopIndex: 108 }, OpeningType.save, undefined, 'veteranWhoComesBack');
    const first = await pick(0);
    outside.delay = 20;
    await confirm();
    // The first save is still unanswered here. If the window took the troop from before that save,
    // the first hero would be missing from the second one.
    await reopen({ troopIndex: 108 }, OpeningType.save);
    const second = await pick(1);
    await confirm();
    outside.delay = 1;
    expect(saved()?.filter(Boolean)).toEqual([first, second]);
  });

  // The same boss with 40 of 100 health both times; what differs is whether the troop belongs to
  // the group whose boss is unknown.
  test.each([
    [106, '40/100'],
    [138, '?????'],
  ])('the boss of troop %i shows %s', async (troopIndex, bar) => {
    const boss = new BossInfo({ id: 101, level: 9, hp: 40, maxHp: 100 });
    await open({ troopIndex }, OpeningType.fight, SelectGodPageParam.buildBoss(boss));
    expect(view().m_boss.m_barText.text).toBe(bar);
  });

  test.each([TroopIndex.hook, 999])('troop %i meets the enemy whom the mode names', async troopIndex => {
    const groups = [new wire.GodTroopShowGroup({ troopIndex })];
    // An enemy with nobody in it still counts as one: the team and its power are shown, and the
    // big picture for nobody is not. The group of the selector has no heroes either, so the panel
    // can't come from there.
    const options = SelectGodPageParam.buildEnemyInfo(new EnemyInfo());
    await open(new wire.ResZoneFightSelectorMsg({ groups }), OpeningType.fight, options);
    const { m_team2, m_enemyPower, m_bigIcon } = view();
    expect([m_team2, m_enemyPower, m_bigIcon].map(part => part.visible)).toEqual([true, true, false]);
  });

  test('both sides stand as in the fight, seen from behind the own troop', async () => {
    await open({ zoneModelId: 101, troopIndex: 133 });
    const { m_team, m_team2 } = view();
    const places = [0, 1, 2, 3, 4] as const;
    // Pairs the icons of each side with the function that places that side in the fight.
    const sides = [
      [places.map(place => m_team[`m_icon${place}`]), DynamicFormation.getTeam1Pos],
      [places.map(place => m_team2[`m_icon2${place}`]), DynamicFormation.getTeam2Pos],
    ] as const;
    for (const [icons, spotOf] of sides) {
      // Positions in the fight count from 1, the places of the window from 0.
      const spots = places.map(place => spotOf(0, 0, place + 1));
      expect(ranks(icons.map(icon => icon.x))).toEqual(ranks(spots.map(spot => spot.x)));
      // The depth of the battlefield, z, is compared with the height on the screen.
      expect(ranks(icons.map(icon => icon.y))).toEqual(ranks(spots.map(spot => spot.z)));
    }
  });

  test('it shows the dragons that fight, though their window was closed before the server had answered', async () => {
    await open({ zoneModelId: 101, troopIndex: 133 });
    const skills = () => view().m_myDragon.children.map(skill => (skill as { url?: string }).url);
    const before = skills();
    await anna.taps('myDragon', 'place0');
    // The choice is confirmed and its window closed while the server's answer is still under way,
    // so the icons have to change when the message arrives and not when the window closes.
    outside.delay = 20;
    await anna.taps(lang('sure'), 'closeBtn');
    await anna.wait(2000);
    outside.delay = 1;
    expect(skills()).not.toEqual(before);
  });

  test('the dungeon has one hero, whom the next replaces; the fallen stay behind', async () => {
    anna = await play({ account: 'veteran' });
    // Done before the window opens, as the dungeon's bag offers three heroes, as many as are saved
    // here.
    troops.sendEditGodTeam(130, [1n, 2n, 3n]);
    await anna.wait(MOMENT);
    await reopen({ troopIndex: 129, onlyCount: 1 }, OpeningType.save);
    const fallen = bag()[2].godId;
    // One hero has no health left and the others plenty, which makes the third pick below the one
    // that is refused.
    vi.spyOn(services.data.GodData, 'getGodHP').mockImplementation((_, godId) =>
      godId === fallen ? 0 : 5000,
    );
    await pick(0);
    const second = await pick(1);
    await pick(2);
    await confirm();
    // The second hero has replaced the first in slot 0 although the limit is one, and the fallen
    // third has changed nothing.
    expect([bag().length, saved()]).toEqual([3, [second, 0n, 0n, 0n, 0n]]);
  });
});

describe('several troops', () => {
  // Position 2 is slot 1. The level of 77 is what the tests look for to tell whether he is shown.
  const rival = new wire.GodTroopShowInfo({
    pos: 2,
    elfInfo: new SglZoneGodElfInfo({ modelId: 1001, level: 77 }),
  });
  const selector = (zoneModelId = 0) =>
    new wire.ResZoneFightSelectorMsg({
      zoneModelId,
      groups: [118, 119, 120].map(
        troopIndex => new wire.GodTroopShowGroup({ troopIndex, showInfo: [rival] }),
      ),
    });

  test('the button steps through them, a hero changes troops after a question, and none may be empty', async () => {
    const hidden = [new CrossArenaGodTroop({ index: 120, hide: 1 })];
    await open(
      Object.assign(selector(), { index: 2 }),
      0,
      SelectGodPageParam.buildCrossArenaTeam(hidden, 1n, 1),
      'withoutTroops',
    );
    // The window opens at the third troop, index 2, whose enemy is the one marked as hidden: no
    // power, and the sign for the unknown.
    expect([view().m_enemyPower.m_num.text, view().m_unknowGr.visible]).toEqual(['', true]);
    const wanderer = await pick(0);
    const last = await pick(1);
    await confirm();
    // The third troop is the last, so the button would hand all of them back, but the first two
    // are still empty.
    expect(anna.text()).toContain('Every troop needs a hero.');

    await touch(middle(view().m_selectTeam.rowOf(0)!));
    expect(anna.text()).toContain('77');
    // He stands in the third troop, so the question comes up first. After the consent he leaves
    // slot 0 there and takes slot 0 here.
    await pick(0);
    await anna.tap(lang('sure'));
    await anna.wait(MOMENT);
    await confirm();
    const second = await pick(2);
    // Two taps in quick succession on the second troop. If both counted, the first would step to
    // the third troop and the other would hand the troops back unseen.
    await touch(middle(view().m_fight), { after: 100 });
    await confirm();
    expect(heard, 'by a double tap').not.toHaveBeenCalled();
    await confirm();
    // The last hero keeps slot 1 in the third troop, though the wanderer beside him has gone.
    expect([...heard.mock.calls[0][0]]).toEqual([
      [115, [wanderer, 0n, 0n, 0n, 0n]],
      [116, [second, 0n, 0n, 0n, 0n]],
      [117, [0n, last, 0n, 0n, 0n]],
    ]);
  });

  test('a hero whose troop is on its way across the islands can’t join another', async () => {
    const [away, atHome] = TroopGroup.battleRoyale;
    // Index 1 shows the troop at home, while the other one is on its way.
    const opening = { zoneModelId: CopyTypeName.copyBattleRoyale, troopIndex: [away, atHome], index: 1 };
    await open(opening, OpeningType.save);
    const { myCastle } = services.data.BattleRoyaleNode.getData();
    vi.spyOn(myCastle, 'canEditTeam').mockImplementation(troop => troop === atHome);
    // Makes room at home, so that a full troop can't be the reason for the refusal.
    await touch(slot(0));
    await pick(bag().findIndex(({ godId }) => troops.getWarTeam(away).includes(godId)));
    expect(anna.text()).toContain(lang('205072'));
    // The refusal must come before the question about moving him: mayJoin asks about the troop he
    // would leave as well as the shown one.
    expect(anna.text()).not.toContain(lang('109018'));
  });

  test('whoever only arranges them goes on after a lost connection', async () => {
    await open({ zoneModelId: CopyTypeName.troyWar, troopIndex: [118, 119, 120], multiple: true });
    await touch(slot(0));
    anna.loseConnection();
    await anna.wait(6000);
    // The first two taps step on to the next troop and the third hands them back. Slot 0 of the
    // first is still empty after the lost connection.
    for (const _ of [118, 119, 120]) {
      await confirm();
      // The button says something else by then, which takes a moment to read.
      await anna.wait(MOMENT);
    }
    expect(heard.mock.calls[0][0].get(118)[0]).toBe(0n);
  });

  test('a young hero has the same power in the peak arena whether he stood there or is put back', async () => {
    const peak = { zoneModelId: CopyTypeName.copyPeakArena, troopIndex: [125, 126], multiple: true };
    await open(peak);
    PeakUtils.ReqTopArenaInfo();
    // The index is used again after the window has been reopened, so it relies on the bag keeping
    // its order.
    const young = bag().findIndex(({ level }) => level === 50);
    troops.sendEditGodTeam(125, [bag()[young].godId]);
    await anna.wait(MOMENT);
    await reopen(peak);
    const { m_num } = view().m_myPower;
    const before = m_num.text;
    // Taking him out must change the number first; otherwise the comparison after putting him back
    // would prove nothing.
    await touch(slot(0));
    expect(m_num.text).not.toBe(before);
    await pick(young);
    expect(m_num.text).toBe(before);
  });

  test('a voyage takes the enemies of its options, whatever the selector shows', async () => {
    anna = await play({ account: 'veteran' });
    // The options hold an enemy with nobody in it for troop 115, while the selector shows the
    // rival in slot 1. An empty level there proves that the options won.
    const enemys = new Map([[115, new EnemyInfo()]]);
    await reopen(selector(CopyTypeName.sailRob), 0, new SelectGodPageParam({ enemys }));
    expect(view().m_team2.m_icon21.m_item.m_level.text).toBe('');
  });
});

describe('presets', () => {
  const presets = () => services.data.GodData.godTroops;

  test('one is saved, fills the slots, and counts as selected until they change', async () => {
    await open({ troopIndex: 109 }, OpeningType.save, undefined, 'bert');
    await pick(0);
    await anna.tap('Presets');
    const save = middle(view().m_saveGr);
    // No wait between the two taps, so the second comes before the first preset can have been
    // saved. One preset must be the result.
    await touch(save, { after: 0 });
    await touch(save);
    expect(presets().map(({ name }) => name)).toEqual(['Preset 1']);

    // The preset fills the emptied slot again, and saving the same heroes a second time is
    // refused.
    await touch(slot(0));
    await anna.tap('Preset 1');
    await anna.tap('Save');
    expect(anna.text()).toContain('a preset already');
    // Changing places alone is enough to take the mark away, even with the same heroes in the
    // troop.
    await drag(0, 1);
    expect(view().m_troops.rowOf(0)?.m_selectFgGou.visible).toBe(false);
  });

  test('in the peak arena its power is the one that the server gives there, however late that comes', async () => {
    anna = await play({ account: 'veteranOfTheSlowArena' });
    outside.delay = 20;
    await reopen({ zoneModelId: CopyTypeName.copyPeakArena, troopIndex: [125, 126], multiple: true });
    await anna.tap('Presets');
    const power = () => view().m_troops.rowOf(0)!.m_power.text;
    // Read while the arena's numbers are still under way. It must differ from the later one, or
    // the test would not have seen the change.
    const early = power();
    await anna.wait(3000);
    outside.delay = 1;
    const late = power();
    await anna.taps('Back', 'Presets');
    // The late power also has to stay when the list is left and opened again.
    expect([late === early, late]).toEqual([false, power()]);
  });

  test('the one that fills the slots stays marked when another comes to the top', async () => {
    await open({ troopIndex: 109 });
    await anna.taps('Presets', 'Old guard');
    const marked = () =>
      presets()
        .filter((_, index) => view().m_troops.rowOf(index)?.m_selectFgGou.visible)
        .map(({ name }) => name);
    expect(marked()).toEqual(['Old guard']);
    // Whichever preset isn't the marked one is moved to the top by the server, so that the rows
    // change under the mark.
    const { troopId } = presets().find(({ name }) => name !== 'Old guard')!;
    outside.world.act(anna.record, ({ send }) => send(new wire.ResTopPreGodTroopMsg({ troopId })));
    await anna.wait(MOMENT);
    expect([presets()[0].troopId, marked()]).toEqual([troopId, ['Old guard']]);
  });

  test('heroes whom the troop forbids are left out', async () => {
    await open({ troopIndex: SMALL_TROOP });
    await anna.tap('Presets');
    await anna.tap('Old guard');
    expect(anna.text()).toContain('can’t fight here');
    // A preset that loses a hero on the way in isn't marked, because what stands in the slots is
    // no longer the whole preset.
    expect(view().m_troops.rowOf(0)?.m_selectFgGou.visible).toBe(false);
  });

  test('a hero whose twin stands in another troop is left out, as if he were tapped', async () => {
    anna = await play({ account: 'veteran' });
    const gods = services.data.GodData.getPicData().values();
    const [first] = presets()[0].godIds;
    const { modelId } = services.data.GodData.getGodPicInfo(first)!;
    // Same model but another id: a second copy of the preset's first hero, who is put into troop
    // 116 beforehand.
    const twin = gods.find(god => god.modelId === modelId && god.godId !== first)!;
    troops.sendEditGodTeam(116, [twin.godId]);
    await anna.wait(MOMENT);
    await reopen({ zoneModelId: CopyTypeName.troyWar, troopIndex: [115, 116], multiple: true });
    await anna.taps('Presets', 'Old guard');
    expect(anna.text()).toContain('can’t fight here');
    // The first tap steps to the second troop, the next hands both back. Slot 0 of the first is
    // empty where the preset's hero would have stood.
    await confirm();
    await confirm();
    expect(heard.mock.calls[0][0].get(115)[0]).toBe(0n);
  });

  test('the editor makes, moves, renames and deletes them; leaving its window sends nothing', async () => {
    anna = await play({ account: 'veteran' });
    openPage(PageUIType.gods, 4);
    await anna.until(() => anna.find('Preset 3'), 'the row for a new preset');
    const row = (index: number, part: string) => touch(middle(findTarget(`troops#${index}/${part}`)!));
    // Asked just to clear the record, so that the empty list below covers the visit to the editor
    // and nothing before it.
    anna.sent(wire.ReqEditPreGodTroopMsg);
    await row(2, 'gods');
    await anna.tap('LeavePageBox');
    await anna.wait(MOMENT);
    expect(anna.sent(wire.ReqEditPreGodTroopMsg)).toEqual([]);

    await row(2, 'gods');
    const hero = await pick(0);
    await confirm();
    // The new preset goes from row 2 to the top, which pushes the old guard down to row 1, where
    // it is deleted next. The remaining preset then moves up into row 1 and is renamed.
    await row(2, 'top');
    await row(1, 'delete');
    expect(anna.text()).toContain('• the preset “Old guard”');
    await anna.tap('Delete');
    await anna.wait(1000);
    await row(1, 'changeName');
    await anna.until(() => anna.find('NewName'), 'the field for the name');
    Object.assign(anna.find('NewName')!, { text: 'Rangers' });
    await anna.tap('sure');
    await anna.wait(MOMENT);
    expect(presets()).toMatchObject([
      { name: 'Preset 3', godIds: [hero, 0n, 0n, 0n, 0n] },
      { name: 'Rangers' },
    ]);

    await row(1, 'gods');
    // The name changes while the editor is open with the old one. Confirming the heroes must not
    // write that old name back.
    GodDataCtrl.Instance.reqEditTroopName(presets()[1].troopId, 'Wardens');
    await anna.wait(MOMENT);
    await confirm();
    expect(presets()[1].name, 'its new name came late').toBe('Wardens');
  });
});

/** From the login to the button of the campaign's boss. */
async function callBoss() {
  await anna.until(() => anna.find('Market'), 'the city');
  await anna.tap('Fight');
  await anna.wait(3000);
  await anna.tap('Fight the boss');
}

/** Who takes three troops. */
async function goToLastBoss() {
  await anna.press('The way to the last boss');
  await callBoss();
  await anna.until(() => isShown(Type.HookBossTeamDialog), 'the troops');
}

test('from the main page the player challenges the boss, and the window gives way to the fight', async () => {
  anna = await play({ account: 'clara' });
  await callBoss();
  await anna.until(isShown, 'the formation window');
  await anna.wait(MOMENT);
  const [first, second, ...others] = troops.getWarTeam(135);
  // The two front heroes change places, which shows at the end that the troop was saved as
  // arranged here.
  await drag(0, 1);
  await confirm();
  await anna.until(() => !isShown(), 'the fight');
  expect(troops.getWarTeam(135)).toEqual([second, first, ...others]);
});

test('the last boss takes three troops: empty ones are filled first, and they can be exchanged', async () => {
  anna = await play({ account: 'veteran2' });
  await goToLastBoss();
  // The third troop is left empty on purpose. The second has its hero in slot 1, so that an
  // exchange can be told from a mere change of the first slot.
  troops.ReqEditGodTroopGroup(
    troops.editsOf(
      new Map([
        [135, [1n]],
        [136, [0n, 2n]],
        [137, []],
      ]),
    ),
  );
  await anna.wait(MOMENT);
  const firstRow = middle(findTarget('n5#0')!);
  // The first row is dragged down by 150 and dropped on the second one.
  const dragFirstTroop = () => touch(firstRow, { by: { x: 0, y: 150 } });
  await dragFirstTroop();
  expect(anna.text()).toContain('Every troop needs a hero.');
  troops.sendEditGodTeam(137, [3n]);
  await anna.wait(MOMENT);
  await dragFirstTroop();
  // Troops 135 and 136 have changed heroes, gaps included, and 137 stays as it was.
  expect([135, 136, 137].map(troop => troops.getWarTeam(troop))).toEqual([[0n, 2n], [1n], [3n]]);

  troops.sendEditGodTeam(137, []);
  await anna.wait(MOMENT);
  await touch(middle(findTarget('n8')!));
  await anna.until(isShown, 'the formation window for the empty troop');
  await confirm();
  await confirm();
  // Heroes 1, 2 and 3 stand in the three troops at some point of this test; the fourth is in none,
  // so no question about moving him comes up.
  const third = await pick(bag().findIndex(god => god.godId === 4n));
  await confirm();
  await anna.until(() => !isShown() && !isShown(Type.HookBossTeamDialog), 'the fight');
  expect(troops.getWarTeam(137)).toEqual([third, 0n, 0n, 0n, 0n]);
});

test('on a slow line a second tap asks for no second fight with the last boss', async () => {
  anna = await play({ account: 'veteranOnASlowLine' });
  await goToLastBoss();
  // One hero for each troop, 1 to 3, so that no empty one holds up the fight.
  const chosen = [135, 136, 137].map((troop, i): [number, bigint[]] => [troop, [BigInt(i + 1)]]);
  troops.ReqEditGodTroopGroup(troops.editsOf(new Map(chosen)));
  await anna.wait(MOMENT);
  const fight = middle(findTarget('n8')!);
  // Asked just to clear the record before the taps are counted.
  anna.sent(ReqJoinExpedFBMsg);
  outside.delay = 35;
  // With the wait of 450 after each tap these go on for about 8 seconds, all of them while the
  // line is slow. One order to join must come of it.
  for (let taps = 0; taps < 18; taps++) await touch(fight);
  outside.delay = 1;
  expect(anna.sent(ReqJoinExpedFBMsg)).toHaveLength(1);
  await anna.until(() => !isShown(Type.HookBossTeamDialog), 'the fight');
});
