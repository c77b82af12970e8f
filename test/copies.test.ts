/*
 * Plays daily copies, the abyss and the statues through the real dialogs, with a headless player
 * and a simulated server, and checks what is shown, what is sent and what the client's data say
 * afterwards. A test taps its way to a fight or a sweep, waits for a state and confirms the
 * result. Many bend the line through outside: answers come slowly, are held back or get lost. The
 * player variable is shared, and a test that logs in again has to assign it anew, since the
 * helpers act on whoever it holds.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { pay } from '../sandbox/game/wallet';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { fights } from '../src/core/fights';
import { GameConfig } from '../src/core/gameConfig';
import { hostPage } from '../src/core/hostPage';
import { orders } from '../src/core/orders';
import { GbsId, q_statue_title } from '../src/data/config/copies/gbsProtoMgr';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { DIAMONDS } from '../src/data/config/currencies';
import { LangProtoMgr } from '../src/data/config/langProtoMgr';
import { NO_LIMIT, q_vip } from '../src/data/config/vipProtoManager';
import { TroopIndex } from '../src/data/troops/troopIndex';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { GameCenter } from '../src/fight/entry/gameCenter';
import type { WingFight } from '../src/fight/modes/wingFight';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import type { List } from '../src/platform/kit/list';
import { TextField } from '../src/platform/text/textField';
import {
  ReqAbyssSglPanelInfoMsg,
  ReqBuyTorchMsg,
  ReqSweepAbyssSglMsg,
  ReqWinAbyssSglMsg,
} from '../src/protocol/abyss';
import {
  ReqWingFBBuyCntMsg,
  ReqWingFBSweepMsg,
  ReqWinWaveWingFBMsg,
  ReqWinWingFBMsg,
  ResWingDiffInfoUpdateMsg,
  ResWingPanelInfoMsg,
} from '../src/protocol/copies';
import { ReqGodTroopEditHolyMsg } from '../src/protocol/holy';
import { ReqStatueTroopInfoMsg, ResStatueBuyInfoMsg, ResStatueInfoMsg } from '../src/protocol/statue';
import type { MessageClass, WireMessage } from '../src/protocol/wire';
import { ReqEnterSglZoneMsg, ReqSvrFightSglZoneMsg } from '../src/protocol/zoneFight';
import { openDialog } from '../src/ui/framework/openDialog';
import { AttackTip } from '../src/ui/framework/tips/attackTip';
import { link_Click } from '../src/ui/framework/utils/links';
import { cashier, outside, type Player, play } from './headless';
import { shownNodes } from './shownNodes';
import { A_FIGHT, confirmResult, failOnLoggedErrors, isOpen, newVeteran } from './stories';

let player: Player;

const hub = MsgDispatcher.Instance;
/**
 * A function, so that services.data is read at the moment of the call, also after a new login
 * within a test.
 */
const data = () => services.data;

const confirmTroop = () => player.taps('fight');

const ZONE = `zone${CopyTypeName.copyChasm}`;

async function enterAbyss() {
  link_Click('Panel_157');
  await player.taps(ZONE);
}

function countSent() {
  // The spy lets messages through and counts from here on, so it has to be set before the fight
  // that is to be counted.
  const sent = vi.spyOn(hub, 'sendNetData');
  return (Class: new () => object) => sent.mock.calls.filter(([message]) => message instanceof Class).length;
}

beforeEach(async () => {
  player = await newVeteran();
});
failOnLoggedErrors(async () => {
  closeAll();
  await player.wait(500);
});

describe('a daily copy', () => {
  test('is fought wave by wave, and the player comes back to its dialog', async () => {
    const sent = countSent();
    link_Click('Panel_149');
    await player.taps('copyEXP', 'fight3');
    await confirmTroop();
    await player.until(() => isOpen(DialogWindowType.ExteaRewards), 'the reward for the first win', A_FIGHT);
    await player.wait(2000);
    await player.taps('Claim');
    await confirmResult(player);
    // Exactly one of each: a missing report fails here as well as a doubled one.
    expect([sent(ReqWinWaveWingFBMsg), sent(ReqWinWingFBMsg)]).toEqual([1, 1]);
    expect(data().dailyCopyNode.getMaxDiff(CopyTypeName.copyEXP)).toBe(3);
    expect(isOpen(DialogWindowType.OtherCopyDialog)).toBe(true);
  });

  test('whose time is over is lost, though the field is empty', async () => {
    const sent = countSent();
    link_Click('Panel_149');
    await player.taps('copyWing', 'fight3');
    await confirmTroop();
    // Both no fight at all and a wave number of 0 keep this waiting.
    await player.until(() => (GameCenter.tempFight as WingFight | null)?.m_wingNowRound, 'the first wave');
    const fight = GameCenter.tempFight as WingFight;
    // Both calls follow without a pause: time runs out first, and the check that comes next must
    // not take an empty field for a win.
    fight.onUILimitTimeOver();
    fight.checkFightOver();
    await confirmResult(player);
    // No wave was reported, and the best difficulty is still 2 although 3 was tried.
    expect([sent(ReqWinWaveWingFBMsg), data().dailyCopyNode.getMaxDiff(CopyTypeName.copyWing)]).toEqual([
      0, 2,
    ]);
  });

  test('is swept, with an entry that is bought when the free ones are used', async () => {
    link_Click('Panel_149');
    await player.taps('copyGold');
    // Two entries are free, so the third sweep first asks with OK whether to buy one. That makes
    // three entries, one of them bought.
    for (const taps of [['sweep4'], ['sweep4'], ['sweep4', 'OK']]) {
      await player.taps(...taps);
      await confirmResult(player);
    }
    expect(data().dailyCopyNode.getFBInfo(CopyTypeName.copyGold)).toMatchObject({
      enterTimes: 3,
      buyTimes: 1,
    });
    expect(data().dailyCopyNode.getFightCost(CopyTypeName.copyGold)).toBe(30);

    await player.taps(lang('106053'), lang('sure'));
    await confirmResult(player);
    expect(data().dailyCopyNode.getLeftBuyCnt(CopyTypeName.copyGold)).toBe(0);
  });

  test('whose entry the server refuses to sell can be asked for again at once', async () => {
    cashier.lookAway();
    link_Click('Panel_149');
    await player.taps('copyGold');
    for (let sweeps = 0; sweeps < 2; sweeps++) {
      await player.taps('sweep4');
      await confirmResult(player);
    }
    // The diamonds vanish from the server's record without a turn that could tell the client. So
    // the client still sends its request, and the refusal comes from the server.
    player.record.money[DIAMONDS] = 0;
    for (let tries = 0; tries < 2; tries++) {
      await player.taps('sweep4', 'OK');
      // Reading the sent messages also empties their list: the second try gives one again, not
      // two. A client that went on waiting after the refusal would give none.
      expect(player.sent(ReqWingFBBuyCntMsg)).toHaveLength(1);
    }
  });

  test('says at a tap what keeps the player from a difficulty, as a maze does', async () => {
    link_Click('Panel_149');
    await player.taps('copyGem');
    await player.scrollTo('fight4');
    await player.taps('fight4');
    expect(player.text()).toContain(lang('106051'));
    // Uses up the two free entries, so that the next sweep needs diamonds.
    for (let sweeps = 0; sweeps < 2; sweeps++) {
      await player.taps('sweep2');
      await confirmResult(player);
    }
    // Here the money is paid in a turn of the world, so the client knows that it has none and
    // shows the shortage instead of asking the server.
    outside.world.act(player.record, turn => pay(turn, `${DIAMONDS},${player.record.money[DIAMONDS]}`));
    await player.taps('sweep2');
    expect(isOpen(DialogWindowType.InsufficientTip)).toBe(true);
    closeAll();
    await player.open(PageUIType.starMaze);
    await player.taps('Enter', 'fight3');
    expect(player.text()).toContain(lang('106051'));
  });

  test('is fought with the hallow of its troop, though the player arranges another on his way there', async () => {
    hub.sendNetData(new ReqGodTroopEditHolyMsg({ index: TroopIndex.hook, holyModelId: 1 }));
    link_Click('Panel_149');
    await player.taps('copyEXP', 'fight3');
    await player.see('Presets');
    await player.wait(600);
    // The slow line leaves time to change the preset between the request to enter and the
    // beginning of the fight.
    outside.delay = 40;
    await player.tap('fight');
    // The troop is settled once this request is out. Leaving the window earlier would just cancel
    // the fight.
    await player.until(() => player.sent(ReqEnterSglZoneMsg).length, 'the way in');
    await player.tap('LeavePageBox');
    await player.open(PageUIType.gods);
    await player.tap('Troops');
    await player.wait(300);
    await player.tap('15★');
    await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the preset');
    await player.until(() => GameCenter.tempFight?.openings.hasBegun, 'the fight');
    outside.delay = 1;
    // Hallow 1 was given to the troop before the fight was asked for, so its skill has to be there
    // whatever was tapped since.
    expect(GameCenter.tempFight!.hallows.m_holySkillCfg1).toBeTruthy();
    // Ends the fight at once, as its outcome doesn't matter here.
    GameCenter.tempFight!.ending.decide('timeOver');
    await confirmResult(player);
  });

  test('can be fought at once, though the server tells only then what has been passed', async () => {
    // Holds back the messages with this id until release is called. It has to be set before the
    // login, which brings the panel's news.
    outside.isLate = id => id === ResWingPanelInfoMsg.id;
    player = await play({ account: GameConfig.uid });
    link_Click('Panel_149');
    await player.taps('copyGold', 'fight3');
    expect(player.text()).not.toContain(lang('106051'));
    // The tap on the difficulty was made before the news came, and now leads on without a second
    // one.
    outside.release();
    await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the choice of the troop');
  });

  test('can be fought though the server never tells how far the player is', async () => {
    // Bound before the spy is set: taken afterwards, it would be the mock itself, which would then
    // call itself without end.
    const deliver = orders.deliver.bind(orders);
    // Unlike a late message, this one is dropped for good, so nothing may wait for it.
    vi.spyOn(orders, 'deliver').mockImplementation(news => {
      if (!(news instanceof ResWingPanelInfoMsg)) deliver(news);
    });
    player = await play({ account: GameConfig.uid });
    link_Click('Panel_149');
    await player.taps('copyGold', 'fight1');
    await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the choice of the troop');
  });

  test('begins at the hardest difficulty in reach, though the server tells only then what has been passed', async () => {
    link_Click('Panel_149');
    await player.taps('copyGem');
    await player.see('fight3');
    expect(player.find('fight5')).toBeFalsy();
    // The difficulty in reach is one above the best that was passed: the list stood at 3, and with
    // 4 passed it has to move to 5.
    const news = new ResWingDiffInfoUpdateMsg({ zoneId: CopyTypeName.copyGem, diffMax: 4 });
    outside.world.act(player.record, ({ send }) => send(news));
    await player.see('fight5');
  });
});

test('in the abyss the player climbs a floor, sweeps it, claims a reward and skips the next fight', async () => {
  const abyss = data().AbyssNode;
  await enterAbyss();
  await player.taps('floorButton23');
  await confirmTroop();
  // Not the campaign's troop: most zones let in one element only.
  expect(WarTeamMsg.troopIndexs).toEqual([162]);
  await confirmResult(player);
  expect([abyss.Passedfloor, abyss.TorchCnt]).toEqual([23, 9]);
  expect(services.uiSystem.hasOpeningPage(PageUIType.abyss)).toBe(true);

  // Floor 23 has just been won, so the same button now sweeps it, and the count of sweeps falls by
  // one.
  const sweeps = abyss.LeftTimes;
  await player.taps('floorButton23');
  await confirmResult(player);
  expect(abyss.LeftTimes).toBe(sweeps - 1);

  expect(abyss.hasRewardCanGet).toBe(true);
  // On the slow line the second tap comes while the first claim is still unanswered. It must not
  // bring a refusal from the server.
  outside.delay = 8;
  await player.tap('stageRewards');
  await player.wait(300);
  await player.tap('stageRewards');
  await player.until(() => !abyss.hasRewardCanGet, 'the reward');
  outside.delay = 1;
  await player.wait(1000);
  expect(player.text()).not.toContain('That cannot be done now');
  await player.taps('Tap anywhere to go on', 'nextReward');
  expect(isOpen(DialogWindowType.AbyssRewardPanel)).toBe(true);
  await player.taps('closeBtn');

  // The switch is set before floor 24 is chosen, so confirming the troop leads to the result
  // without a fight to wait for.
  await player.taps(lang('107030'), 'floorButton24');
  await confirmTroop();
  await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result');
  await player.wait(1000);
  // The way up is shown to the player, not behind the result.
  expect(abyss.newFloor).toBe(25);
  // Confirming the result sets newFloor from 25 back to 0, while floor 24 stays passed.
  await confirmResult(player);
  expect([abyss.Passedfloor, abyss.newFloor]).toEqual([24, 0]);
});

test.each([
  ['a sweep', ['floorButton22'], 800],
  // The formation window can be left again when the server has long been asked to fight.
  ['a skipped fight', ['Skip the fight', 'floorButton23', 'fight'], 4200],
])('on a slow line %s shows what it has brought, though the player taps on', async (_, way, patience) => {
  // Takes the last tap off the way, because it has to be made after the line has become slow,
  // while those before it still run fast.
  const last = way.pop()!;
  await enterAbyss();
  await player.taps(...way);
  await player.see(last);
  await player.wait(700);
  outside.delay = 20;
  await player.tap(last);
  await player.wait(patience);
  // The formation window may still cover the floors, and the next tap has to reach one of them.
  if (isOpen(DialogWindowType.SelectGodPage)) await player.taps('LeavePageBox');
  await player.tap('floorButton23');
  await player.see('Victory');
  await player.wait(3000);
  // The tap on floor 23 during the wait must not have opened a formation window over the result.
  expect(isOpen(DialogWindowType.SelectGodPage)).toBe(false);
  outside.delay = 1;
  await confirmResult(player);
});

test('a VIP level may sell sweeps of the abyss without a limit', async () => {
  const abyss = data().AbyssNode;
  // This changes the table itself, which is not the player's own, so it is restored at the end.
  // Otherwise the next tests would sell without a limit too.
  q_vip.get(data().CharactorInfo.vipLv)!.q_buyAbyss = NO_LIMIT;
  await enterAbyss();
  await player.taps('n6', 'Add', 'sure');
  await player.until(() => abyss.BuyTimes === 2, 'two more sweeps');
  // Runs once more than there are sweeps: with 3 left it goes through 3, 2, 1 and 0, and the round
  // at 0 has to buy one with OK.
  for (let left = abyss.LeftTimes; left >= 0; left--) {
    await player.taps('floorButton22');
    if (!left) await player.taps('OK');
    await confirmResult(player);
  }
  // Two were bought ahead and one in the last round.
  expect(abyss.BuyTimes).toBe(3);
  q_vip.restore();
});

test('a sweep that was paid for on a slow line is made where it was bought', async () => {
  const abyss = data().AbyssNode;
  await enterAbyss();
  while (abyss.LeftTimes) {
    await player.taps('floorButton22');
    await confirmResult(player);
  }
  // With no sweeps left, this tap brings the offer to buy one.
  await player.taps('floorButton22');
  outside.delay = 20;
  await player.tap('OK');
  // The player goes back and into another zone while the purchase is still on its way.
  hostPage.backButtonEvent?.();
  await player.taps(`zone${CopyTypeName.copyChasm1}`);
  // Clears the sweeps made above, so that the check below sees just the one that was paid for.
  player.sent(ReqSweepAbyssSglMsg);
  await confirmResult(player);
  outside.delay = 1;
  // The sweep goes to the zone and floor where it was bought, not to the zone that is open by now.
  expect(player.sent(ReqSweepAbyssSglMsg)).toMatchObject([{ zoneId: CopyTypeName.copyChasm, qId: 22 }]);
  hostPage.backButtonEvent?.();
  await player.taps(ZONE);
});

test('a floor says that nobody has passed it only when it knows', async () => {
  // Gathers what was seen at any moment of the wait, so a text that flashes up once leaves a true
  // in it.
  const told = new Set<boolean>();
  await enterAbyss();
  await player.see('floorButton22');
  outside.delay = 20;
  // The second floor is opened half a second after the first, so news about one floor may come
  // while the other is shown.
  for (const floor of [1, 2]) {
    closeAll();
    openDialog(DialogWindowType.AbyssLayerInfoPanel, floor, { isModal: true });
    await player.wait(500);
  }
  // Looks thirty times, 100 ms apart, instead of once at the end, when the answer might have put
  // things right.
  for (let passed = 0; passed < 3000; passed += 100) {
    await player.wait(100);
    told.add(player.text().includes(lang('3307')));
  }
  outside.delay = 1;
  expect([...told]).toEqual([false]);
});

test('a floor that the player leaves is lost, and can be fought again', async () => {
  await enterAbyss();
  await player.taps('floorButton23');
  await confirmTroop();
  await player.until(() => GameCenter.tempFight, 'the fight');
  await player.wait(1000);
  fights.handler?.onBtnLeaveCopy();
  await player.until(() => player.find(lang('nextFight')), 'the offer to fight again');
  await confirmResult(player);
  // Floor 23 was tried and left, so 22 is still the last one passed.
  expect(data().AbyssNode.Passedfloor).toBe(22);
});

test('the advice to fight on, as other servers give it, leads from a lost floor to the road', async () => {
  const advice = { title: 'Fight on', icon: '', key: 110 };
  // StrongWayTip is a getter, so the spy has to replace its reading and not a method.
  vi.spyOn(LangProtoMgr.Instance, 'StrongWayTip', 'get').mockReturnValue([advice]);
  await enterAbyss();
  await player.taps('floorButton23');
  await confirmTroop();
  await player.until(() => GameCenter.tempFight, 'the fight');
  fights.handler?.onBtnLeaveCopy();
  await player.taps('Fight on');
  await player.until(() => player.find('Fight the boss'), 'the road', 5000);
});

describe('a statue', () => {
  test('is taken from its guardians, gives its title, and tells who has just taken it', async () => {
    const power = Number(data().CharactorAllInfo.totalFightPower);
    link_Click('Panel_1715');
    // No second opening within the minute asks the server.
    await player.taps(`statue${GbsId.epic1}`, 'video', '×', 'video');
    // The list that was opened twice must say on the second opening, too, that there is nothing in
    // it.
    await player.see(lang('3307'));
    await player.taps('×', lang('statueChallenge'));
    // A gain of power would tell at the fight's beginning who wins it.
    const toldWithResult: boolean[] = [];
    // Stands in place of the display, and notes for each tip whether the result was already open.
    vi.spyOn(AttackTip.Instance, 'performDisplay').mockImplementation(() => {
      toldWithResult.push(isOpen(DialogWindowType.WarResultCmd));
    });
    await confirmTroop();
    await confirmResult(player);
    // Comparing sets also demands that there was a tip: with none, the set would be empty and the
    // test would fail.
    expect(new Set(toldWithResult)).toEqual(new Set([true]));
    // The list was last opened moments ago, but the win has to be in it nevertheless.
    await player.taps(`statue${GbsId.epic1}`, 'video');
    await player.see('replay1');
    expect(data().grabStatue.getMyTitleId()).toBe(GbsId.epic1);
    expect(Number(data().CharactorAllInfo.totalFightPower)).toBeGreaterThan(power);
    expect(services.uiSystem.hasOpeningPage(PageUIType.grabStatue)).toBe(true);

    // He can't hold two.
    await player.press('An hour later');
    await player.taps('×', '×', `statue${GbsId.epic2}`, lang('statueChallenge'));
    // The warning names the title that would be given up for the second statue.
    expect(player.text()).toContain(lang('statueLeaving', q_statue_title.find(GbsId.epic1)?.q_title_name));
    await player.taps('QX');
  });

  test('sells no tickets, and lists no tasks, before the server has told how the player stands', async () => {
    const late = [ResStatueInfoMsg, ResStatueBuyInfoMsg];
    // Holds back both the news of the statues and that of the tickets, from the login on.
    outside.isLate = id => late.some(type => type.id === id);
    player = await play({ account: GameConfig.uid });
    link_Click('Panel_1715');
    await player.taps('task');
    expect(player.find(lang('132'))).toBeUndefined();
    await player.taps('×', `statue${GbsId.epic1}`);
    await player.wait(500);
    expect(player.find(lang('statueChallenge'))).toBeUndefined();
    // The dialog is still open, and has to offer the challenge when the news arrives, without
    // being opened again.
    outside.release();
    await player.taps(lang('statueChallenge'), 'fight');
  });

  test('that was taken while the line broke is found in its reports, and the fight is shown', async () => {
    await player.press('An hour later');
    link_Click('Panel_1715');
    await player.taps(`statue${GbsId.epic2}`, lang('statueChallenge'));
    await player.see('fight');
    // Drops requests from before, so that the wait below ends with the request of this fight.
    player.sent(ReqSvrFightSglZoneMsg);
    await player.tap('fight');
    await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
    // From here the server's answer is lost, though it has the request and decides the fight. The
    // half second gives it time to do so before the line breaks.
    outside.isDeaf = true;
    await player.wait(500);
    player.loseConnection();
    outside.isDeaf = false;
    // With the answer gone, the result can come only from what the client asks after it has
    // connected again.
    await confirmResult(player);
    expect(data().grabStatue.getMyTitleId()).toBe(GbsId.epic2);
    // Forgets the errors logged while the line was down, so that a later look at the mock finds
    // none of them.
    vi.mocked(H5Console.error).mockClear();
  });

  test('shows the troop of its holder, also while a new login asks for it', async () => {
    link_Click('Panel_1715');
    await player.taps(`statue${GbsId.god}`);
    // Collects the texts anew at each call, as the nodes may be built again in between.
    const powers = () =>
      shownNodes(player.find('bestPower')!).flatMap(node => (node instanceof TextField ? node.text : []));
    const before = powers();
    player.sent(ReqStatueTroopInfoMsg);
    player.loseConnection();
    // The check sits inside the wait, so it is made at each look: a troop that is blank for a
    // moment during the login fails the test.
    await player.until(() => {
      expect(powers()).toEqual(before);
      return player.sent(ReqStatueTroopInfoMsg).length;
    }, 'the question about the troop');
    expect(powers()).toEqual(before);
    vi.mocked(H5Console.error).mockClear();
  });

  test('has reports, whose replays lead back to them', async () => {
    link_Click('Panel_1715');
    await player.taps(`statue${GbsId.god}`, 'video', 'replay1');
    await confirmResult(player);
    // The reports lie over the challenge, and both have to be back after the replay.
    expect([DialogWindowType.GbsChallengeDlg, DialogWindowType.GbsRecordDlg].map(isOpen)).toEqual([
      true,
      true,
    ]);
  });
});

test.each([
  ['a floor of the abyss', 'Panel_157', [ZONE, 'floorButton23'], ReqWinAbyssSglMsg],
  ['the next floor, when it counts already,', 'Panel_157', [ZONE, 'floorButton23'], ReqAbyssSglPanelInfoMsg],
  ['a daily copy', 'Panel_149', ['copyGem', 'fight3'], ReqWinWingFBMsg],
])('%s is won, though the connection broke with the news of it', async (_, link, way, News) => {
  link_Click(link);
  await player.taps(...way);
  await confirmTroop();
  const listener = {};
  // Breaks the line at the very moment the request is sent, so the client can't know whether it
  // arrived.
  hub.addListener(Message.SEND_NET_DATA, listener, (request: object) => {
    if (!(request instanceof News)) return;
    // Removed first: the client may send the same request again after the new login, and that one
    // has to get through.
    hub.removeListener(Message.SEND_NET_DATA, listener);
    player.loseConnection();
  });
  await player.until(() => player.find('Victory'), 'the victory', A_FIGHT);
  await confirmResult(player);
  vi.mocked(H5Console.error).mockClear();
});

test('a daily copy that ends with a change of account doesn’t open its dialog for the next player', async () => {
  player = await play({ account: 'veteran2' });
  link_Click('Panel_149');
  await player.taps('copyEXP', 'fight3');
  await confirmTroop();
  await player.until(() => GameCenter.tempFight, 'the fight');

  player = await play({ account: 'veteran3' });
  link_Click('Panel_149');
  // The list of copies shows that the second player's page is up; a dialog left over from the
  // first would be open by then.
  await player.until(() => player.find('copyEXP'), 'the list of copies');
  expect(isOpen(DialogWindowType.OtherCopyDialog)).toBe(false);
});

test('the result of a daily copy leads only its own player back to the copies', async () => {
  player = await play({ account: 'veteran4' });
  link_Click('Panel_149');
  await player.taps('copyEXP', 'fight3');
  await confirmTroop();
  await player.until(() => GameCenter.tempFight, 'the fight');
  fights.handler?.onBtnLeaveCopy();
  await player.see('sureBtn');
  // The first player's result stays unconfirmed, so whatever was to follow it is still pending
  // when the account changes.
  await player.wait(1500);

  player = await play({ account: 'veteran5' });
  await player.wait(1000);
  expect(services.uiSystem.hasOpeningPage(PageUIType.dailyCopy)).toBe(false);
});

test('what a sweep has brought is shown though its window was closed before the answer came', async () => {
  // Read anew at each call, since the number changes with the server's news.
  const entries = () => data().dailyCopyNode.getLeftCnt(CopyTypeName.copyWing);
  link_Click('Panel_149');
  await player.taps('copyWing');
  await player.see('sweep2');
  const before = entries();
  outside.delay = 10;
  await player.tap('sweep2');
  // The answer is still on its way, so the result has to appear without the dialog that asked for
  // it.
  closeDialogByType(DialogWindowType.OtherCopyDialog);
  await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result');
  outside.delay = 1;
  // The count may follow the result, so it is waited for, and it has to fall by exactly one.
  await player.until(() => entries() === before - 1, 'the entry that it took');
});

test('while all entries are being swept, none is asked for', async () => {
  link_Click('Panel_149');
  await player.taps('copyGold', 'Sweep all');
  await player.see(lang('sure'));
  outside.delay = 20;
  await player.tap(lang('sure'));
  await player.tap('sweep4');
  // The single sweep is not sent at all. The player reads instead that something is still on its
  // way.
  expect([player.sent(ReqWingFBSweepMsg), player.text()]).toEqual([
    [],
    expect.stringContaining(lang('stillOnItsWay')),
  ]);
  outside.delay = 1;
  await confirmResult(player);
});

test('the next day brings the entries back, and with them the red point, without a look at the page', async () => {
  const entries = () => data().dailyCopyNode.getLeftCnt(CopyTypeName.copyGold);
  link_Click('Panel_149');
  await player.taps('copyGold', 'sweep4');
  await confirmResult(player);
  closeAll();
  // Makes sure that an entry is really missing, or the wait for 2 below would prove nothing.
  expect(entries()).toBeLessThan(2);
  await player.press('A day later');
  await player.until(() => entries() === 2, 'the new entries');
});

test('entries that were used today are never shown as left, however late the server tells of them', async () => {
  link_Click('Panel_149');
  await player.taps('copyGold', 'sweep4');
  await confirmResult(player);
  // Set before the login, so the page opens without knowing that an entry was used.
  outside.isLate = id => id === ResWingPanelInfoMsg.id;
  player = await play({ account: GameConfig.uid });
  link_Click('Panel_149');
  await player.see('copyGold');
  expect(player.text()).not.toContain(lang('106002'));
  outside.release();
  // Two free entries less the one swept before leave 1, and this is the first number that may be
  // shown.
  await player.until(
    () => player.text().includes(`${lang('106002')} [color=#00FF00]1[`),
    'the entry that is left',
  );
});

test('who has burnt the last torch of the abyss is offered others with the next floor', async () => {
  player = await play({ account: 'veteranInTheDark' });
  // Leaves a single torch in the server's record and keeps the rest of the abyss as it was. The
  // fight for floor 23 burns it, so the next floor has none.
  const { kept } = player.record;
  kept.abyss = { ...(kept.abyss as object), torches: { 1: { count: 1, since: outside.world.now() } } };
  link_Click('Panel_157');
  await player.taps(ZONE, lang('107030'), 'floorButton23');
  await confirmTroop();
  await player.until(() => player.find(lang('jsNextStage')), 'the offer to go on', A_FIGHT);
  await player.wait(2000);
  await player.taps(lang('jsNextStage'));
  await player.until(() => isOpen(DialogWindowType.ItemBatchHandleTips), 'the torches');
});

test('a win that is told on a line that has died counts as soon as there is another', async () => {
  player = await play({ account: 'veteranInATunnel' });
  link_Click('Panel_149');
  await player.taps('copyEXP', 'fight3');
  await confirmTroop();
  await player.until(() => GameCenter.tempFight?.ending.isDecided, 'the end', A_FIGHT);
  // A copy, because the world's own set loses the line when it ends, and the old connections have
  // to be told from a new one.
  const line = [...outside.world.connections];
  outside.isDead = true;
  // Until the old line is gone the win has nowhere to go. Opening the way sooner would not test
  // the retry on another line.
  await player.until(() => !line.some(one => outside.world.connections.has(one)), 'the end of the line');
  outside.isDead = false;
  await confirmResult(player);
  expect(data().dailyCopyNode.getMaxDiff(CopyTypeName.copyEXP)).toBe(3);
  vi.mocked(H5Console.error).mockClear();
});

test('torches are shown when they are counted, and offered above the troops that a server lets in without', async () => {
  player = await play({ account: 'veteranWithoutALight' });
  const abyss = data().AbyssNode;
  const moneys = () => (player.find('list_money') as List).items.map(money => (money as { id: number }).id);
  // The page opens before the torches are counted, so for a while they must be missing from the
  // list instead of showing a wrong number.
  outside.delay = 10;
  link_Click('Panel_157');
  await player.taps(ZONE);
  expect(moneys()).not.toContain(-32);
  outside.delay = 1;
  await player.until(() => abyss.TorchCnt, 'the torches');
  await player.wait(500);
  expect(moneys()).toContain(-32);

  // Empties the client's own count, while the server's stays. The next floor has to open its
  // formation window all the same, with the torches on offer there.
  abyss.TorchInfos[CopyTypeName.copyChasm]!.torchCnt = 0;
  await player.taps(`floorButton${abyss.Passedfloor + 1}`);
  expect(isOpen(DialogWindowType.SelectGodPage)).toBe(true);
  await player.taps(lang('buyItem'));
  expect(player.sent(ReqBuyTorchMsg)).toMatchObject([{ count: 1 }]);
});

test.each<[what: string, link: string, way: string[], News: MessageClass<WireMessage>]>([
  ['a floor of the abyss', 'Panel_157', [ZONE, 'floorButton23'], ReqWinAbyssSglMsg],
  ['a daily copy', 'Panel_149', ['copyGem', 'fight3'], ReqWinWingFBMsg],
])('what %s has brought is shown, though its result was lost with the line', async (_, link, way, News) => {
  link_Click(link);
  await player.taps(...way);
  await confirmTroop();
  // Clears the list, so that the wait below ends with the news of this fight.
  player.sent(News);
  await player.until(() => player.sent(News).length, 'the end', A_FIGHT);
  // The news has left, but the answer to it is lost. After the new login the spoils have to be
  // shown in a dialog of their own.
  outside.isDeaf = true;
  await player.wait(500);
  player.loseConnection();
  outside.isDeaf = false;
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the spoils', A_FIGHT);
  vi.mocked(H5Console.error).mockClear();
});
