/*
 * Plays the voyage on the sandbox's sea: plundering ships, wounding bosses, turning the treasure
 * map, improving the ship and posting its defenders, often on a slow or broken line. Most tests
 * start with `putToSea`, pick an event by its kind with `eventsOf`, tap through the windows and
 * compare the client's `sailRob` data, the shown text or the requests sent. What the client and
 * the server know outlives a test, so some tests depend on their place. Whoever raises
 * `outside.delay` sets it back to 1.
 */
import { expect, test } from 'vitest';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { fights } from '../src/core/fights';
import { hostPage } from '../src/core/hostPage';
import { orders } from '../src/core/orders';
import { DIAMONDS } from '../src/data/config/currencies';
import { EShipPartType } from '../src/data/config/voyage/sailRobProtoMgr';
import { GodDataCtrl } from '../src/data/gods/godDataCtrl';
import { placeEvents } from '../src/data/nodes/voyage/eventSlots';
import {
  ESailEventType,
  EventChange,
  FULL_HP,
  NO_PIECE,
  Revenge,
} from '../src/data/nodes/voyage/sailRecords';
import { SailRobUtils } from '../src/data/nodes/voyage/sailRobUtils';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { hpRateLeft, type OceanBossFight } from '../src/fight/modes/oceanBossFight';
import { DialogWindowType as Type } from '../src/framework/dialogTypes';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { GlobalConst } from '../src/framework/utils/globalConst';
import { LvStr } from '../src/framework/utils/text';
import { pointer } from '../src/platform/pointer';
import { storage } from '../src/platform/storage';
import type { TextField } from '../src/platform/text/textField';
import { ResCurrencyChangeMsg } from '../src/protocol/player';
import {
  ReqShipPartMsg,
  ReqUWBossSaveAbilityMsg,
  ReqUWPlunderMsg,
  ResUWEventsChangeMsg,
} from '../src/protocol/voyage';
import { ReqSvrFightSglZoneMsg } from '../src/protocol/zoneFight';
import { opBoxReward, opRobDetail } from '../src/ui/framework/utils/uiOpeners';
import { centreOf } from './hand';
import { outside, type Player, play } from './headless';
import { shownNodes } from './shownNodes';
import { isOpen, newVeteran } from './stories';

const A_FIGHT = 400_000;
const voyage = () => services.data.sailRob;
/**
 * Reads the list anew at each call and keeps its order. The tests choose by position, so an event
 * that has gone moves the later ones forward.
 */
const eventsOf = (type: number) =>
  voyage()
    .getData()
    .sailEvents.filter(event => event.type === type);

async function putToSea(account = 'veteran') {
  const player = await play({ account });
  await player.open(PageUIType.voyage);
  await player.wait(1000);
  return player;
}

/**
 * Closes the result of a fight and returns only when the sea is open again, so that the next tap
 * can go to an event.
 */
async function readResult(player: Player) {
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', A_FIGHT);
  await player.wait(3000);
  await player.taps('OK');
  await player.until(() => voyage().getData().hasOpenedMainUI, 'the sea');
}

// First, because a ship that was told once stays known.
test('on a slow line the own ship has neither a level nor a name until the server tells them', async () => {
  const player = await play({ account: 'veteran' });
  outside.delay = 40;
  await player.open(PageUIType.voyage);
  await player.taps('ownShip', 'PADDLE');
  // Read while the answers are still under way; the same window is read again after they have
  // come.
  const early = player.text();
  await player.wait(4000);
  outside.delay = 1;
  expect(early).toContain('Your ship');
  // The pattern finds a minus before a digit, as in a level of -1, and the name "Tub". Neither may
  // fill in for what is not known yet.
  expect(early).not.toMatch(/-\d|Tub/);
  expect(player.text()).toContain(`${LvStr}18 Sloop`);
  closeDialogByType(Type.BoatInfoDlg);
});

// Parts are cut down to whole ones, 2.7 to 2, except below one: 0.4 gives 1, so that a boss who
// still lives isn't reported as beaten. Only 0 gives 0.
test.each([
  [0.4, 1],
  [2.7, 2],
  [3, 3],
  [0, 0],
])('a boss left with %d parts of 10000 reports %d', (hp, told) => expect(hpRateLeft(hp, 10000)).toBe(told));

test.each([777, 12_345, 98_765_431])('a boss of %d whom nobody hits keeps every part', max => {
  const parts = Array.from({ length: FULL_HP }, (_, i) => i + 1);
  // Turns each part into hit points and back. Such divisions may end a hair below the whole
  // number, and merely cutting that off would take a part from a boss whom nobody has hit.
  expect(parts.filter(part => hpRateLeft((max * part) / FULL_HP, max) !== part)).toEqual([]);
});

test('a player plunders a ship, takes revenge and replays a report', async () => {
  const player = await putToSea();
  const [ship] = eventsOf(ESailEventType.BATTLE_ROB);
  await player.taps(`event${ship.id}`);
  // The sea is told anew while a dialog shows the ship.
  player.loseConnection();
  await player.wait(10_000);
  // `ship` was picked before the connection broke. That its countdown still falls shows that the
  // client goes on using this object after the sea was told anew.
  const left = ship.cdExpire;
  await player.wait(3000);
  expect(ship.cdExpire).toBeLessThan(left);
  await player.taps('plunder');
  // The spread copies each troop, so that `before` keeps the old places while the troops are
  // changed.
  const troops = () =>
    SailRobUtils.mFightTeamIds.map(troop => [...services.data.WarTeamData.getWarTeam(troop)]);
  const before = troops();
  const { x, y } = player.find('troop0')!.localToStage(60, 40);
  pointer.press(x, y);
  // A drag in steps: the first round moves by 0 after 200 ms, so the finger rests before it goes
  // down by 20 at a time to 100.
  for (let down = 0; down <= 100; down += 20) {
    await player.wait(200);
    pointer.move(x, y + down);
  }
  pointer.release(x, y + 100);
  await player.wait(1000);
  expect(troops()).toEqual(before.reverse());

  await player.taps('Fight');
  // The question comes only when a troop has gaps, so it is answered only if it is there.
  if (player.text().includes('empty places')) await player.taps('OK');
  await readResult(player);
  expect(voyage().getSailEvent(ship.id)?.info).toMatchObject({ plunderCnt: 1 });

  await player.taps('Logbook', 'Revenge', 'Next troop', 'Fight');
  await readResult(player);
  await player.taps('Logbook');
  expect(voyage().getData().robReports.at(-1)?.revenge).toBe(Revenge.taken);

  await player.taps('Replay');
  await readResult(player);
  // Nothing is tapped after the result: a replay has to lead back to the reports by itself.
  await player.until(() => isOpen(Type.BoatRecordDlg), 'the reports again');
});

test('a player plunders the ship that he has chosen, though he goes on to another one meanwhile', async () => {
  const player = await putToSea('veteranWhoPlunders');
  const [chosen, other] = eventsOf(ESailEventType.BATTLE_ROB);
  const plunder = async () => {
    await player.taps('plunder', 'Fight');
    if (player.text().includes('empty places')) await player.tap('OK');
  };
  await player.taps(`event${chosen.id}`);
  // Slow enough for the first plunder to be still unanswered while its window is closed and the
  // second ship is chosen.
  outside.delay = 60;
  await plunder();
  closeDialogByType(Type.SailFightTeamDlg);
  await player.taps('closeBtn', `event${other.id}`);
  await plunder();
  await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
  outside.delay = 1;
  await player.wait(5000);
  // Looked up by id at the end, so that the counts come from the current data and not from the
  // objects picked at the start.
  const counts = [chosen, other].map(({ id }) => voyage().getSailEvent(id)?.info);
  expect(counts).toMatchObject([{ plunderCnt: 1 }, { plunderCnt: 0 }]);
});

test('who wonders on a slow line whether his plunder has begun plunders once', async () => {
  const player = await putToSea('veteranWhoWonders');
  const [ship] = eventsOf(ESailEventType.BATTLE_ROB);
  await player.taps(`event${ship.id}`, 'plunder');
  await player.see('Fight');
  outside.delay = 20;
  // `sent` hands out the requests and forgets them, so this call, whose result is dropped, empties
  // the list before the count.
  player.sent(ReqUWPlunderMsg);
  await player.taps('Fight');
  if (player.text().includes('empty places')) await player.taps('OK');
  // The place is kept because the button may be gone by the later taps, which must then hit the
  // same spot all the same.
  const { x, y } = centreOf(player.find('Fight')!);
  for (let tap = 0; tap < 4; tap++) {
    pointer.tap(x, y);
    await player.wait(900);
  }
  outside.delay = 1;
  // Five presses, one by `taps` and four by the loop, may send only one request.
  expect(player.sent(ReqUWPlunderMsg)).toHaveLength(1);
});

test('a plunder whose end was lost with the connection still shows its fight and its result', async () => {
  const player = await putToSea();
  const [ship] = eventsOf(ESailEventType.BATTLE_ROB);
  await player.taps(`event${ship.id}`, 'plunder');
  await player.loseAnswerTo(async () => {
    await player.taps('Fight');
    if (player.text().includes('empty places')) await player.taps('OK');
    await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
  });
  await readResult(player);
  // The wait above has already taken the first request out of the list. An empty list now means
  // that the fight was not asked for a second time.
  expect(player.sent(ReqSvrFightSglZoneMsg)).toEqual([]);
});

test('a sea boss keeps its wounds, and leaves a chest when it is beaten', async () => {
  const player = await putToSea();
  const [weak, strong] = eventsOf(ESailEventType.BATTLE_BOSS);
  await player.taps(`event${strong.id}`, 'Challenge', 'fight');
  const fight = () => fights.center?.tempFight as OceanBossFight | null;
  // The default value is worked out at each call, so `isWounded()` looks at the boss of that
  // moment. As long as there is none it gives undefined, and the wait goes on.
  const isWounded = (boss = fight()?.m_boss) => boss && boss.health.getHp() < boss.health.getHpMax();
  await player.until(() => isWounded(), 'the first wound', A_FIGHT);
  // Leaves at the first wound, so that the boss is neither whole nor beaten when his state is
  // reported.
  fight()?.onBtnLeaveImpl();
  await readResult(player);
  const [{ hpRate }] = player.sent(ReqUWBossSaveAbilityMsg);
  expect(hpRate).toBeLessThan(FULL_HP);
  expect(hpRate).toBeGreaterThan(0);
  // The sea must show exactly the part that was sent, which the two checks before have placed
  // strictly between 0 and `FULL_HP`.
  expect(voyage().getSailEvent(strong.id)?.info).toMatchObject({ hpRate });

  await player.taps(`event${weak.id}`, 'Challenge', 'fight');
  await readResult(player);
  // What now stands under the boss's id is the chest. Tapping it takes it away, and with it the
  // event.
  await player.taps(`event${weak.id}`);
  expect(voyage().getSailEvent(weak.id)).toBeUndefined();
});

test('the price of a pursuit turns red when its diamonds are spent elsewhere', async () => {
  const player = await putToSea();
  // The weak boss was beaten in the test before and has left the list, so the first one is now the
  // strong one.
  const [strong] = eventsOf(ESailEventType.BATTLE_BOSS);
  await player.taps(`event${strong.id}`);
  const price = (colour: string) => player.text().includes(`<font color="${colour}">20</font>`);
  expect(price(GlobalConst.WHITE)).toBe(true);
  // One less than the price of 20. It is delivered to the client alone, and the server's record
  // stays as it was.
  orders.deliver(new ResCurrencyChangeMsg({ currencyId: DIAMONDS, num: 19n }));
  await player.wait(100);
  expect(price(GlobalConst.DEEP_RED)).toBe(true);
  // The 19 diamonds exist only in the client, so a new connection follows, over which the server
  // can tell its own sum again.
  player.loseConnection();
  await player.wait(10_000);
  closeAll();
});

test("a boss's wounds reach the server though the connection breaks", async () => {
  const player = await putToSea();
  const [strong] = eventsOf(ESailEventType.BATTLE_BOSS);
  await player.taps(`event${strong.id}`, 'Pursue', 'fight');
  const fight = () => fights.center?.tempFight as OceanBossFight | null;
  await player.until(() => fight()?.m_boss, 'the boss');
  fight()?.m_boss?.health.setHp(1);
  // The line breaks before the fight is left, so the report falls into the time without a
  // connection and has to arrive after it.
  player.loseConnection();
  fight()?.onBtnLeaveImpl();
  await readResult(player);
  await player.wait(500);
  // One hit point is left and 1 is reported, the least that isn't a defeat.
  expect(voyage().getSailEvent(strong.id)?.info).toMatchObject({ hpRate: 1 });
});

test('a player turns the treasure map until its box opens, and gets the next map', async () => {
  const player = await putToSea();
  // A cell counts as found once it has an image other than `NO_PIECE`. Without a map the answer is
  // undefined, which `every` takes as not found.
  const isFound = (cell: number) =>
    voyage()
      .getTreasureInfo()
      ?.posInfos.some(({ pos, image }) => pos === cell && image !== NO_PIECE);
  // Opens the map first, so it can be called again only after the map was closed.
  const turn = async (...cells: number[]) => {
    await player.taps('Treasure');
    for (const cell of cells) {
      await player.taps(`cell${cell}`);
      await player.wait(1000);
    }
  };
  await turn(4, 9);
  // What comes out of the sea is told though the map is closed before the server answers.
  outside.delay = 10;
  await player.tap('cell13');
  closeDialogByType(Type.TreasureDlg);
  await player.until(() => / \+60/.test(player.text()), 'the gain');
  outside.delay = 1;
  // Cell 13 is tapped a second time, now that its answer has come, and must still count as found
  // afterwards.
  await turn(13, 16);
  expect([4, 9, 13, 16].every(isFound)).toBe(true);
  await player.until(() => isOpen(Type.BoxDlg), 'the box');
  // whoever leaves it closed gets it back from the map
  hostPage.backButtonEvent?.();
  await player.until(() => !isOpen(Type.BoxDlg), 'the map');
  // A cell that was turned long ago serves as the way back to the box.
  await player.taps('cell4');
  await player.until(() => isOpen(Type.BoxDlg), 'the box');
  // it is offered again after a lost connection
  player.loseConnection();
  await player.wait(10_000);
  await player.taps('chest');
  // by then it is too late to leave it closed
  hostPage.backButtonEvent?.();
  await player.until(() => isOpen(Type.GetGiftTip), 'the treasure');
  services.sendUIMsg(UIMsgType.closeDialog, Type.GetGiftTip);
  await player.until(() => player.text().includes('Ash Island'), 'the next map');
});

test('what a box holds is shown, though the sea takes the opened box away at once', async () => {
  const player = await play({ account: 'veteranWithABox' });
  await player.open(PageUIType.voyage);
  const [box] = eventsOf(ESailEventType.TREASURE_BOX);
  opBoxReward(box);
  await player.taps('chest');
  // Delivered right after the tap on the chest, so the event is gone from the sea before the gift
  // is shown.
  orders.deliver(new ResUWEventsChangeMsg({ flg: EventChange.removed, ids: [box.id] }));
  await player.until(() => isOpen(Type.GetGiftTip), 'the treasure');
});

test('a ship that leaves with the tide takes its windows along', async () => {
  const player = await putToSea();
  await player.taps(`event${eventsOf(ESailEventType.BATTLE_ROB)[0].id}`, 'plunder');
  // The ship's window stays open beneath that of the troops, so both have to go when the ship
  // does.
  const windows = () => [Type.RobDetailDlg, Type.SailFightTeamDlg].map(isOpen);
  expect(windows()).toEqual([true, true]);
  await player.press('Turn the tide');
  await player.wait(500);
  expect(windows()).toEqual([false, false]);
});

test('a tide that turned before the eyes of the player is no news when he leaves the sea', async () => {
  const player = await putToSea();
  await player.press('Turn the tide');
  // Lets the turn of the tide arrive while the sea is still open; only then is it nothing new to
  // the player.
  await player.wait(500);
  await player.tap('LeavePageBox');
  expect(voyage().getData()).toMatchObject({ hasOpenedMainUI: false, isEventRefreshed: false });
});

test('on a slow line a ship is never shown with the defenders of another', async () => {
  const player = await putToSea();
  const [first, second] = eventsOf(ESailEventType.BATTLE_ROB);
  const troops = () => player.text().includes('Troop 1');
  outside.delay = 20;
  opRobDetail(first);
  await player.wait(1000);
  closeDialogByType(Type.RobDetailDlg);
  opRobDetail(second);
  // The first ship is asked about at 0 s and the second at 1 s; the looks are at 2.5 s and 3.5 s.
  // The second answer falls between the looks, so the first one is there by 2.5 s and must not
  // show under the second ship.
  await player.wait(1500);
  const early = troops();
  await player.wait(1000);
  outside.delay = 1;
  expect([early, troops()]).toEqual([false, true]);
  closeDialogByType(Type.RobDetailDlg);
});

test('who goes to plunder before the server has named the defenders sees them all the same', async () => {
  const player = await putToSea();
  const [ship] = eventsOf(ESailEventType.BATTLE_ROB);
  outside.delay = 20;
  await player.tap(`event${ship.id}`);
  await player.until(() => isOpen(Type.RobDetailDlg), 'the ship');
  await player.tap('plunder');
  await player.until(() => isOpen(Type.SailFightTeamDlg), 'the troops');
  // Splitting gives one piece more than there are matches: two mentions make three pieces, and
  // less one that is 2.
  const firstTroops = () => player.text().split('Troop 1').length - 1;
  const early = firstTroops();
  await player.wait(3000);
  outside.delay = 1;
  // The player's own; then also the defenders' here and in the window below.
  expect([early, firstTroops()]).toEqual([1, 3]);
  closeAll();
});

test('after a login the town knows the ship, and so whether its store is worth a visit', async () => {
  // Starts with a client that knows nothing from the tests before, and the sea is not opened here,
  // so the level can only come with the login.
  const player = await newVeteran();
  await player.settle();
  expect(voyage().getShipPart(EShipPartType.DEPOT)?.level).toBe(3);
});

test('an upgrade whose answer is lost shows on the sheet, before the player pays for the next', async () => {
  const player = await putToSea();
  await player.taps('ownShip', 'PADDLE');
  const title = (level: number) => `Oars ${LvStr}${level}`;
  // Takes the number out of the part, so that `level + 1` stays the same goal when the part itself
  // rises.
  const { level } = voyage().getShipPart(EShipPartType.PADDLE)!;
  expect(player.text()).toContain(title(level));
  await player.loseAnswerTo('Upgrade');
  await player.until(() => player.text().includes(title(level + 1)), 'the new level');
});

test('a ship that nobody defends shows a power of 0', async () => {
  const player = await putToSea('veteranUndefended');
  const power = () => {
    const nodes = shownNodes(player.find('ownShip')!);
    return (nodes.find(({ name }) => name === 'num') as TextField).text;
  };
  expect(Number(power())).toBeGreaterThan(0);
  // An empty list clears a troop, and each defending troop must be cleared before the power can
  // fall to 0.
  for (const troop of SailRobUtils.mDefTeamIds) WarTeamMsg.Instance.sendEditGodTeam(troop, []);
  await player.wait(500);
  expect(power()).toBe('0');
});

// Last, because the third troop stays empty.
test('a player opens a box, claims a task and gets a third troop from a better sail', async () => {
  const player = await putToSea();
  const model = voyage().getData();
  await player.taps(`event${eventsOf(ESailEventType.TREASURE_BOX)[0].id}`, 'Tasks');
  // Ends only when the list is empty, so each claim has to take a task out of it.
  while (model.taskIds.length) await player.taps('Claim');
  await player.taps('Go');
  expect([model.hasBoxReword, model.taskHasRp]).toEqual([false, false]);

  const [troop] = SailRobUtils.defTeamIds;
  const defenders = SailRobUtils.defTeamIds.flatMap(id => services.data.WarTeamData.getWarTeam(id));
  // Needs a hero who is in none of the defending troops; the next line relies on there being one.
  const reserve = GodDataCtrl.Instance.GodPicInfos.find(({ godId }) => !defenders.includes(godId))!;
  // Replaces the first hero and keeps the next four, so the troop stays full while its power is
  // worked out anew.
  WarTeamMsg.Instance.sendEditGodTeam(troop, [reserve.godId, ...defenders.slice(1, 5)]);
  await player.wait(500);
  expect(player.text()).toContain(String(SailRobUtils.mDefPower));

  await player.taps('ownShip', 'SAIL', 'Upgrade');
  expect(player.sent(ReqShipPartMsg)).toMatchObject([{ type: EShipPartType.SAIL }]);
  // The better sail opens a third troop with room for two, so the defence that was full no longer
  // is.
  expect([SailRobUtils.teamGodLimit, SailRobUtils.defTeamFull]).toEqual([[5, 5, 2], false]);
  // It holds two heroes, wherever they stand.
  const [one, , another] = GodDataCtrl.Instance.GodPicInfos;
  // 0n leaves a place empty: the heroes stand at the second and the fifth place of a troop that
  // holds only two.
  WarTeamMsg.Instance.sendEditGodTeam(SailRobUtils.defTeamIds[2], [0n, one.godId, 0n, 0n, another.godId]);
  await player.wait(500);
  const levels = shownNodes(player.find('troop2')!).filter(node => node.name === 'level');
  // Exactly two levels, in the order of the places; the empty places between them show none.
  expect(levels.map(node => Number((node as TextField).text))).toEqual([one.level, another.level]);
  await player.taps('troop2');
  expect(isOpen(Type.SelectGodPage)).toBe(true);

  // what the device has stored may name one slot twice
  const [first, second] = model.sailEvents;
  storage.store.setItem('slots', JSON.stringify({ [first.id]: 0, [second.id]: 0 }));
  // The slots held in memory are dropped, so that the stored ones, with slot 0 given twice, are
  // used.
  model.evtPosDict = null;
  placeEvents(model, 'slots');
  // A set keeps equal slots only once, so the sizes agree only if no two events share one; two
  // events in slot 0 would make it smaller by one.
  expect(new Set(model.sailEvents.map(({ pos }) => pos)).size).toBe(model.sailEvents.length);
});
