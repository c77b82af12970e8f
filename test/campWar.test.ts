/*
 * Plays the war of camps against a sandbox server, mostly by tapping on things by name as a player
 * would. A test compares what the client's war model holds, what is on the screen and which
 * messages were sent. Where play alone wouldn't bring a situation about, `outside.world.act`
 * changes the server's state directly, or `orders.deliver` hands the client a message.
 * `outside.delay` and `outside.isDeaf` are shared by all tests, so a test that changes them sets
 * them back. Most tests begin with `atWar`, which starts afresh and ends on the map.
 */
import { expect, test, vi } from 'vitest';
import { TaskKind } from '../sandbox/content/campWar';
import { cityChanged } from '../sandbox/game/campWar/reports';
import { findCity, newTroop, payInterval, today, warOf } from '../sandbox/game/campWar/war';
import { closeDialogByType } from '../src/core/dialogs';
import { fights, type ShownFight } from '../src/core/fights';
import { orders } from '../src/core/orders';
import { q_god } from '../src/data/config/godTables';
import { GodDataCtrl } from '../src/data/gods/godDataCtrl';
import { getGodInTroopIds } from '../src/data/gods/godRules';
import { Period } from '../src/data/nodes/campWar/campArenaModel';
import { TroopIndex } from '../src/data/troops/troopIndex';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { DialogWindowType as Type } from '../src/framework/dialogTypes';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { DAY } from '../src/framework/utils/durations';
import { lang } from '../src/framework/utils/lang';
import type { Component } from '../src/platform/kit/component';
import type { List } from '../src/platform/kit/list';
import { pointer } from '../src/platform/pointer';
import {
  CrossSvsGodPhysical,
  ReqCrossSvsAttackMsg,
  ReqCrossSvsDownCampMsg,
  ReqCrossSvsLeaveMsg,
  ReqCrossSvsReviveMsg,
  ResCrossSvsEndPanelInfoMsg,
  ResCrossSvsGetGodPhysicalMsg,
} from '../src/protocol/campWar';
import { neighbours } from '../src/ui/framework/neighbours';
import { RiseTextTip } from '../src/ui/framework/tips/riseTextTip';
import { centreOf } from './hand';
import { outside, type Player, play, startAfresh } from './headless';
import { isOpen } from './stories';

/**
 * Looked up at each call, as the tests start the client afresh.
 */
const war = () => services.data.campArena;
/**
 * Numbers of cities. On the map their buttons are named after them, such as `city14`.
 */
const [LARKGATE, SANDWELL, SKY_SEAT] = [14, 22, 25];

async function doubleTap(player: Player, name: string) {
  await player.wait(700);
  // The place is measured once, before the first tap. The second tap lands there even if the first
  // has removed or moved the button, as with a hasty finger.
  const { x, y } = centreOf(player.find(name)!);
  for (const _ of [1, 2]) {
    pointer.tap(x, y);
    await player.wait(50);
  }
  await player.wait(500);
}

async function closeResult(player: Player) {
  await player.until(() => isOpen(Type.WarResultCmd), 'the result');
  await player.wait(2000);
  closeDialogByType(Type.WarResultCmd);
}

/** In the formation window. */
async function pickFirstGod(player: Player) {
  await player.wait(1000);
  // Gives the first row a name, because `taps` finds things by name.
  (player.find('gods') as List).rowOf(0)!.name = 'firstGod';
  await player.taps('firstGod');
}

/**
 * Goes forward stage by stage until the wanted one is reached, and only then opens the map. The
 * stage is known only from the server's answer, so the camps are asked for and awaited first.
 */
async function atWar(period: number = Period.war) {
  startAfresh();
  const player = await play({ account: 'veteran' });
  war().reqCampArenaInfo();
  await player.until(() => war().getMyCampId(), 'the camps');
  while (war().getData().period !== period) {
    await player.press('Next stage of the war of camps');
    await player.wait(500);
  }
  await player.open(PageUIType.campWar);
  return player;
}

test('the guards of a city are beaten, it is taken, and it pays', async () => {
  const player = await atWar();
  const city = war().getCampNode(SKY_SEAT)!;
  await player.taps(`city${SKY_SEAT}`, 'Skip the fight');
  // The loop counts the garrisons left after each victory. The window of the city has closed with
  // the first fight, so the second round taps on the city again.
  for (const left of [1, 0]) {
    if (!left) await player.taps(`city${SKY_SEAT}`);
    await player.taps('Fight');
    await player.until(() => isOpen(Type.WarResultCmd), 'the result');
    expect([city.encampCount, isOpen(Type.CampCityChallengeDlg)]).toEqual([left, false]);
    await player.wait(2000);
    expect(player.text()).not.toContain(lang('nothing'));
    closeDialogByType(Type.WarResultCmd);
  }
  expect(player.sent(ReqCrossSvsAttackMsg)).toHaveLength(2);

  const [leader] = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
  // Each fight costs a hero one of his five energies: 5 - 2 = 3.
  expect(war().getGodEnergyCount(leader)).toBe(3);
  await player.taps(`city${SKY_SEAT}`, 'place0');
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation window');
  await pickFirstGod(player);
  await player.taps('fight');
  await player.until(() => war().getData().allEncampTeams.length, 'the garrison');
  // The city now belongs to the player's camp and is protected from attacks for a while.
  expect([city.protectCDTime > 0, city.camp]).toEqual([true, war().getMyCampId()]);

  await player.taps('closeBtn');
  // The box has something to pay only after the troop has been stationed for some time.
  await player.press('An hour later');
  await player.taps('box');
  await player.until(() => isOpen(Type.GetGiftTip), 'the pay');
  expect(war().getData().boxState).toBe(0);

  await player.press('A day later');
  // A new day fills the energy up from 3 to 5.
  await player.until(() => war().getGodEnergyCount(leader) === 5, "a night's rest");
});

test('a fight that is watched leads back to the same place of the map, and who leaves gives the chat back', async () => {
  const player = await atWar();
  const map = (player.find('map') as Component).scrollPane!;
  await player.wait(500);
  // An assignment yields the sum that was asked for, not what the map made of it. The comparison
  // below therefore needs a map with room to scroll 40 units both ways.
  const place = [(map.posX += 40), (map.posY -= 40)];
  await player.taps(`city${SKY_SEAT}`, 'Fight');
  await closeResult(player);
  await player.taps('Rewards', 'tab2', 'Claim');
  expect([map.posX, map.posY]).toEqual(place);
  await player.until(() => !war().getTaskRp(), 'the claim');

  closeDialogByType(Type.CampRewardDlg);
  player.sent(ReqCrossSvsLeaveMsg);
  await player.open(PageUIType.shop);
  await player.wait(500);
  const view = neighbours.mainPage!.View!;
  // The small icons of the main page, chat included, must hang in it again, and the server must be
  // told once that the player has left.
  expect([view.m_littleIcons.parent === view, player.sent(ReqCrossSvsLeaveMsg).length]).toEqual([true, 1]);
});

test.each([
  ['the city', [`city${LARKGATE}`]],
  ['the list of troops', ['btnDefence']],
])('a troop stays its time, and is then withdrawn once in %s', async (_, way) => {
  const player = await atWar();
  await player.wait(5000);
  // Taken before the troop arrives, to see that its arrival doesn't start the countdown of the
  // city anew.
  const nextPay = war().getCampNode(LARKGATE)!.rewardCDTime;
  await player.taps(`city${LARKGATE}`, 'place1');
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation window');
  await pickFirstGod(player);
  await player.taps('fight');
  await player.until(() => war().getData().allEncampTeams.length, 'the garrison');
  // The seconds by which the countdown has gone down meanwhile. Below zero it would have been set
  // back; 60 or more would mean a jump.
  const waited = nextPay - war().getCampNode(LARKGATE)!.rewardCDTime;
  expect([waited >= 0, waited < 60], 'the city pays when it would have paid').toEqual([true, true]);
  // The player's heroes who count as members of a garrison: one while the troop is stationed, none
  // after it has withdrawn.
  const garrisons = () =>
    GodDataCtrl.Instance.GodPicInfos.filter(({ godId }) =>
      getGodInTroopIds(godId).includes(TroopIndex.campGarrison),
    );
  expect(garrisons()).toHaveLength(1);
  // A server need not say that the player's own troops are his.
  for (const { playerInfo } of war().getData().allEncampTeams) playerInfo.playerId = 0n;
  await player.taps('closeBtn', ...way);
  await player.see('Withdraw');
  // Too early: the troop has to stay for a time first, and the client must not even ask the
  // server.
  await doubleTap(player, 'Withdraw');
  expect(player.sent(ReqCrossSvsDownCampMsg)).toEqual([]);

  await player.wait(30_000);
  await doubleTap(player, 'Withdraw');
  // Two quick taps may send only one request, as the second would withdraw a troop that is already
  // gone.
  expect(player.sent(ReqCrossSvsDownCampMsg)).toHaveLength(1);
  // One garrison remains in the city, but it isn't the player's, whose own list is empty.
  expect([war().getCampNode(LARKGATE)!.encampCount, war().getData().allEncampTeams]).toEqual([1, []]);
  expect(player.find('Withdraw')).toBeUndefined();
  expect(garrisons(), 'who has come back can be spent').toEqual([]);
});

test('the energies of the heroes show in the formation window, however late the server tells them', async () => {
  const player = await atWar();
  await player.taps(`city${SKY_SEAT}`, 'adjust');
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation window');
  await player.wait(600);
  // Finds the digit before the closing tag and "/5", so `3</font>/5` gives "3".
  const energies = () => player.text().match(/\d(?=<\/font>\/5)/g);
  // A set makes the number of heroes shown irrelevant: all must have the same energy. If none is
  // shown the set is empty and the check fails.
  expect(new Set(energies())).toEqual(new Set(['5']));
  const godPhysicalInfos = GodDataCtrl.Instance.GodPicInfos.map(
    ({ godId }) => new CrossSvsGodPhysical({ godId, physical: 3 }),
  );
  // The message comes while the window is open, which must take the new numbers in without being
  // opened again.
  orders.deliver(new ResCrossSvsGetGodPhysicalMsg({ godPhysicalInfos }));
  expect(new Set(energies())).toEqual(new Set(['3']));
});

test('a patrol is beaten, and then the troop buys energy and is cured', async () => {
  const player = await atWar(Period.finalBattle);
  await player.wait(1000);
  // The window about the guards opens by itself in this stage and would lie over the map.
  closeDialogByType(Type.EventNodeDlg);
  (player.find('map') as Component).scrollPane!.posX = 0;
  await player.taps(`city${SANDWELL}`, 'Skip the fight', 'Fight');
  await closeResult(player);
  const city = war().getCampNode(SANDWELL)!;
  expect(player.sent(ReqCrossSvsAttackMsg).map(({ troopId }) => troopId)).toEqual([city.guardTroops[0].id]);
  // The patrol is gone while the garrison still stands, so the fight was against the patrol and
  // left the city's own troops alone.
  expect([war().hasGuard(SANDWELL), city.encampCount]).toEqual([false, 1]);

  const [leader] = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
  await player.taps('btnEnergy');
  await player.until(() => war().getLeftPhysicalCnt(), 'the purchases');
  // One fight has brought the energy from 5 to 4, and the purchase below brings it back to 5.
  expect(war().getGodEnergyCount(leader)).toBe(4);
  await player.taps('buyButton', lang('sure'));
  await player.until(() => war().getGodEnergyCount(leader) === 5, 'the energy');
  // The window stays open and already names the price of the next purchase.
  expect(player.text()).toContain('40 Buy');

  await player.taps('closeBtn', 'btnHp');
  await player.see('all');
  await doubleTap(player, 'all');
  // The second tap finds nobody left to cure and must not send another request.
  expect(player.sent(ReqCrossSvsReviveMsg)).toHaveLength(1);
  expect(player.text()).toContain('Everybody is well.');

  // Somebody may have fallen since: only the server knows.
  outside.delay = 30;
  await player.taps('closeBtn', 'btnHp');
  // With a slow answer, the window may not claim this from what the client remembers; it has to
  // wait for the server.
  expect(player.text()).not.toContain('Everybody is well.');
  await player.see('Everybody is well.');
  outside.delay = 1;
});

test('an attack that is refused names the hero and the reason', async () => {
  const player = await atWar();
  const [, tired] = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
  // Five entries of the same hero use up all his energy for today. The change is made on the
  // server alone and no message is sent, so the client still offers the attack and the refusal
  // comes from the server.
  outside.world.act(player.record, turn => today(turn).spent.push(...Array(5).fill(tired)));
  const tip = vi.spyOn(RiseTextTip.Instance, 'performDisplay');
  await player.taps(`city${SKY_SEAT}`, 'Fight');
  const { modelId } = GodDataCtrl.Instance.getGodPicByGodId(tired)!;
  // The name comes from the tables by the hero's model, as the tip must name the one who is tired
  // and not the leader.
  expect(tip.mock.lastCall?.[0]).toContain(`${q_god.get(modelId)!.q_name} has no energy left`);
});

test('between two wars nobody is sent to a city, nor rests or is cured for diamonds', async () => {
  const player = await atWar(Period.none);
  expect(player.text()).toContain(lang('campNextWar'));
  const tip = vi.spyOn(RiseTextTip.Instance, 'performDisplay');
  for (const way of [[`city${SKY_SEAT}`], [`city${LARKGATE}`, 'place1'], ['btnEnergy', 'buyButton']]) {
    // Forgets the tip of the way before, which has the same words and would otherwise satisfy the
    // check.
    tip.mockClear();
    await player.taps(...way);
    expect(tip.mock.lastCall?.[0], way.join()).toBe('The camps are at peace.');
    // Neither the formation window nor the question whether to pay may open behind the refusal.
    expect([isOpen(Type.SelectGodPage), isOpen(Type.AlertDialog)]).toEqual([false, false]);
    if (player.find('closeBtn')) await player.taps('closeBtn');
  }
});

test('a garrison that is cured stands whole in its city', async () => {
  const player = await atWar();
  const [godId] = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
  outside.world.act(player.record, turn => {
    // The garrison is made on the server from the troop for attacks, with one of its heroes nearly
    // dead. Nothing is sent, which is why the client asks for its troops below.
    const garrison = newTroop(warOf(turn), turn.world, turn.player, TroopIndex.campAttack);
    findCity(turn, LARKGATE)!.troops.push(garrison);
    warOf(turn).wounds.push({ godId, hp: 1, anger: 0, hurtAt: 0 });
  });
  war().reqAllMyEncampTeams();
  // False also while no troop has arrived, so waiting for it covers both the arrival and the
  // wound.
  const isHurt = () =>
    war()
      .getData()
      .allEncampTeams[0]?.gods.some(({ hp }) => hp === 1);
  await player.until(isHurt, 'the garrison');
  await player.taps('btnHp', 'Garrison', 'all');
  await player.until(() => !isHurt(), 'the cure');
});

test('a troop that was beaten in its city no longer counts as stationed', async () => {
  const player = await atWar();
  const troops = () => war().getData().allEncampTeams.length;
  outside.world.act(player.record, turn => {
    const garrison = newTroop(warOf(turn), turn.world, turn.player, TroopIndex.campAttack);
    findCity(turn, LARKGATE)!.troops.push(garrison);
    // Here the change is sent at once, as the client must follow such news and not only its own
    // requests.
    turn.send(cityChanged(turn, findCity(turn, LARKGATE)!));
  });
  war().reqAllMyEncampTeams();
  await player.until(troops, 'the garrison');
  outside.world.act(player.record, turn => {
    const city = findCity(turn, LARKGATE)!;
    // Takes away the troop that was pushed last, which is the player's.
    city.troops.pop();
    turn.send(cityChanged(turn, city));
  });
  await player.until(() => !troops(), 'the defeat');
});

test('when a garrison has been paid, its next pay is awaited', async () => {
  const player = await atWar();
  await player.wait(1000);
  const garrisons = [...war().getData().nodeDict.values()].filter(city => city.encampCount);
  // The countdowns are shortened in the client only, so that they run out within the five seconds
  // below.
  for (const city of garrisons) city.rewardCDTime = 2;
  await player.wait(5000);
  // The smallest countdown decides: if one city stayed at zero, its next pay would not have been
  // fetched.
  expect(Math.min(...garrisons.map(city => city.rewardCDTime))).toBeGreaterThan(0);

  // Also when a clock that ran ahead has written down the last one.
  outside.world.act(player.record, turn => {
    const city = findCity(turn, garrisons[0].id)!;
    // The last pay is written down a day too late. The countdown told to the client must still not
    // exceed one usual interval, or the player would wait a day longer.
    city.troops[0].paidUntil += DAY;
    // Milliseconds on the server, seconds in the message.
    const usual = payInterval(turn.world, city) / 1000;
    expect(cityChanged(turn, city).cityInfo?.countDownTime).toBeLessThanOrEqual(usual);
  });
});

test('a city that is looked at follows the attacks on it', async () => {
  const player = await atWar();
  (player.find('map') as Component).scrollPane!.posX = 200;
  await player.taps('city12');
  await player.see('place0');
  await player.press('Another camp attacks');
  await player.wait(1500);
  // The window was open before the attack, so the name of the holder and the next defender must
  // have come without another tap.
  expect(player.text()).toContain(war().getCampNode(12)!.masterInfo!.playerName);
  expect(war().getCampNode(12)!.challegeTroop).toBeDefined();
});

test('a city that has changed hands shows who holds it now', async () => {
  const player = await atWar();
  await player.taps(`city${SKY_SEAT}`);
  const city = war().getCampNode(SKY_SEAT)!;
  // The defender is asked for when the city is opened. Waiting for him makes sure that an old one
  // is there to be replaced.
  await player.until(() => city.challegeTroop, 'its defenders');
  const before = city.masterInfo!.playerName;
  await player.press('The other camps take cities from one another');
  await player.wait(1500);
  expect(city.camp).toBe(3);
  expect(city.masterInfo!.playerName).not.toBe(before);
  // Holder and defender are kept apart in the model; after the change both must name the same
  // player.
  expect(city.challegeTroop?.playerInfo.playerName).toBe(city.masterInfo!.playerName);
  expect(player.text()).toContain(city.masterInfo!.playerName);
});

test('who looks at a defender whom somebody else has beaten fights the next one', async () => {
  const player = await atWar();
  await player.taps(`city${SKY_SEAT}`, 'Skip the fight');
  // The defender the client has on the screen. The server drops him below and reports the city,
  // and "Fight" must then go to whoever comes next.
  const { challegeId } = war().getCampNode(SKY_SEAT)!;
  outside.world.act(player.record, turn => {
    const city = findCity(turn, SKY_SEAT)!;
    city.troops = city.troops.filter(({ id }) => id !== challegeId);
    turn.send(cityChanged(turn, city));
  });
  await player.wait(1500);
  await player.taps('Fight');
  // A refused attack would bring no result, and the wait for it would fail.
  await closeResult(player);
});

test('the map no longer warns of guards who have gone home since the last visit', async () => {
  const player = await atWar(Period.finalBattle);
  await player.see('kuangAnim');
  await player.open(PageUIType.shop);
  await player.press('Next stage of the war of camps');
  // The stage ends while the player is in the shop, so the client learns of it with the map
  // closed.
  await player.until(() => !war().isOnGuard(), 'the end');
  // The answer is slowed while the map opens: what the client knows already must be enough to
  // leave the warning out.
  outside.delay = 60;
  await player.open(PageUIType.campWar);
  outside.delay = 1;
  expect(player.find('kuangAnim')).toBeUndefined();
});

test('the map shows a city that has changed hands while the line was dead', async () => {
  const player = await atWar();
  const city = war().getCampNode(SKY_SEAT)!;
  // Makes sure that the change below can be noticed at all.
  expect(city.camp).not.toBe(3);
  // The cities change hands while nothing gets through, so the news itself is lost. Only what is
  // fetched after reconnecting can tell of the new owner.
  outside.isDeaf = true;
  await player.press('The other camps take cities from one another');
  player.loseConnection();
  await player.wait(200);
  outside.isDeaf = false;
  await player.until(() => city.camp === 3, 'its new owner');
});

test('the shop of the camp leads back to the map', async () => {
  const player = await atWar();
  await player.taps('Shop');
  await player.see('Camp shop');
  // Leaving the shop has to lead to the map it was opened from, not to the town.
  await player.taps('LeavePageBox');
  await player.until(() => player.find(`city${SKY_SEAT}`), 'the map');
});

test('the map knows the camps, also for a player who has not come through the hall of wars', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  // Unlike `atWar`, nothing asks for the camps beforehand, so opening the map has to do it.
  await player.open(PageUIType.campWar);
  await player.until(() => war().getMyCampId(), 'the camps');
});

test('the server tells who fights, also to a player who has not looked at the war', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  // The message comes unasked to a client that has no data of the war yet.
  await player.press('Tell who fights in the war of camps');
  await player.until(() => war().getMyCampInfo(), 'the camps');
  await player.wait(500);
  expect(isOpen(Type.CampEnterDlg)).toBe(true);
  expect(player.text()).toContain(war().getMyCampInfo()!.serverName);
});

test('who is in a fight of another mode when the war ends sees its end afterwards', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  // An empty object is enough for the client to count as being in a fight.
  fights.center!.tempFight = {} as ShownFight;
  orders.deliver(new ResCrossSvsEndPanelInfoMsg());
  // As the hall of wars does, to which he may come back first.
  war().reqCampArenaInfo();
  await player.wait(500);
  fights.center!.tempFight = null;
  // The end was held back as long as the fight lasted, and is shown only once it is over.
  expect(isOpen(Type.CampFinalsResult)).toBe(false);
  await player.until(() => isOpen(Type.CampFinalsResult), 'the end');
});

test('who has fought and gone back to town sees the end of the war', async () => {
  const player = await atWar(Period.finalBattle);
  await player.until(() => isOpen(Type.EventNodeDlg), 'who is on guard');
  closeDialogByType(Type.EventNodeDlg);
  await player.taps(`city${SKY_SEAT}`);
  await player.see('Skip the fight');
  await player.taps('Skip the fight', 'Fight');
  await closeResult(player);
  // Closes the map, so that the end of the war reaches a player who is elsewhere.
  services.sendUIMsg(UIMsgType.closePage, PageUIType.campWar);
  await player.wait(500);
  await player.press('Next stage of the war of camps');
  await player.until(() => isOpen(Type.CampFinalsResult), 'the end');
});

test('the map says how long a stage lasts, who guards a city and that the box is empty when the server has told', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  // Slow answers leave time to look at the windows before any data has come.
  outside.delay = 80;
  await player.open(PageUIType.campWar);
  await player.taps('My troops', 'box');
  // Each of these would be a statement about the war made from empty data.
  for (const claim of ['00:00', '0/3', lang('115071'), lang('campBoxEmpty')])
    expect(player.text()).not.toContain(claim);
  outside.delay = 1;
  // The same words are right once the server has confirmed them.
  await player.see(lang('campBoxEmpty'));
  await player.see(lang('115071'));
});

test('tasks of the war don’t read as untouched, nor the war as over, before the server has told', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  outside.world.act(player.record, turn => {
    // One stationing is done on the server, so a task is ready to be claimed, which the client
    // can't know yet.
    warOf(turn).deeds[TaskKind.stationings] = 1;
  });
  outside.delay = 60;
  await player.open(PageUIType.campWar);
  await player.taps('Rewards', 'tab1');
  expect(player.text()).not.toContain('00:00');
  await player.taps('tab2');
  // "Go" would call the task undone; until the answer comes, neither button is right.
  expect(player.find('Go')).toBeUndefined();
  outside.delay = 1;
  await player.see('Claim');
});

test('energy isn’t offered for the old price while the server tells the new one', async () => {
  const player = await atWar();
  const [leader] = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
  // Two energies are spent, so there is something to buy.
  outside.world.act(player.record, turn => today(turn).spent.push(leader, leader));
  await player.taps('btnEnergy');
  await player.see('20 Buy');
  outside.delay = 15;
  await player.taps('buyButton', lang('sure'));
  // Between payment and answer the old price is already wrong, and a further tap on it would cost
  // 40 instead of 20.
  expect(player.text()).not.toContain('20 Buy');
  await player.see('40 Buy');
  outside.delay = 1;
});

test('who taps on "buy" before the server has told of his rested gods isn’t asked whether to pay', async () => {
  const player = await atWar();
  outside.delay = 15;
  // Nobody has fought, so all heroes are rested. The tap on the purchase comes before the client
  // has been told.
  await player.taps('btnEnergy', 'buyButton');
  await player.see(lang('campRested'));
  // Asking for diamonds would offer a purchase that has no use.
  expect(isOpen(Type.AlertDialog)).toBe(false);
  outside.delay = 1;
});

test('the call of the guards leaves the cities to the player', async () => {
  const player = await atWar(Period.finalBattle);
  const call = lang('115311');
  await player.until(() => player.text().includes(call), 'the call');
  // The call goes away by itself, without a tap, while the guard duty it speaks of goes on.
  await player.until(() => !player.text().includes(call), 'its end');
  expect(war().isOnGuard()).toBe(true);
});
