/*
 * Plays the client through fights on the idle road and checks what it sends to the server, shows
 * the player and leaves in memory. A test starts its own account through onTheRoad, which also
 * records results, sent requests and console errors; meetBoss then calls a boss and untilBack
 * waits until the road runs again. Tests steer from both ends: outside.delay slows the server's
 * answers, orders.deliver hands the client a message directly, and ending.decide settles a round
 * without playing it out. Hub, clock and services are shared, so listeners and spies are taken off
 * after each test, and a test that changes outside.delay sets it back to 1 itself.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fights } from '../src/core/fights';
import { GameConfig } from '../src/core/gameConfig';
import { orders } from '../src/core/orders';
import { running } from '../src/core/running';
import { DelayCore } from '../src/d3/core/delayCore';
import { UpdateCore } from '../src/d3/core/updateCore';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { newOffice } from '../src/data/nodes/player/newOffice';
import { TroopGroup, TroopIndex } from '../src/data/troops/troopIndex';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { EndStatus, endPanelOfReport } from '../src/data/zoneFights/endPanels';
import { FightScene } from '../src/fight/base/fightScene';
import { TEAM_ENEMY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { MainHook } from '../src/fight/hook/mainHook';
import { FlyItemSword } from '../src/fight/missiles/hoveringItems';
import { fightScreen } from '../src/fight/ports';
import { CopyUtil, SkipAnswer } from '../src/fight/zone/copyUtil';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { MINUTE } from '../src/framework/utils/durations';
import { clock } from '../src/platform/clock';
import { ResWingDiffInfoUpdateMsg } from '../src/protocol/copies';
import {
  ReqExpedWinMsg,
  ReqJoinExpedFBMsg,
  ResExpedGetStageIdMsg,
  ResJoinExpedFBMsg,
} from '../src/protocol/expedition';
import {
  ReqEnterSglZoneMsg,
  ReqLeaveSglZoneMsg,
  ReqSglZoneEndRecordMsg,
  ReqSvrFightSglZoneMsg,
  ResOnEnterSglZoneMsg,
} from '../src/protocol/zoneFight';
import { readEndPanel } from '../src/ui/features/results/endPanel';
import type { WarResultVO } from '../src/ui/framework/warResults';
import { GuideStoryCopy } from '../src/ui/main/guide/guideStoryCopy';
import { outside, type Player, play } from './headless';

const hub = MsgDispatcher.Instance;
/**
 * Read afresh at each call, because the fight object can be replaced: a stage on another map
 * deletes the old one and puts a new one in its place.
 */
const road = () => GameCenter.hookFight!;
/**
 * A boss fight runs under StateBattleTemp, so the engine state alone tells the two apart once it
 * has switched; m_fightingBoss covers the moments when state and fight don't yet agree.
 */
const isOnRoad = () =>
  services.engineState() === GameConfig.StateBattle && road().m_begined && !road().m_fightingBoss;
const enemies = () => road().field.getPlayerManager().getAllTeamPlayer(TEAM_ENEMY);
/**
 * Undefined while there is no stage data. The test of broken connections waits for a value here
 * before it goes on after a reconnection.
 */
const nextStage = () => services.data.ExpeditonNode.getData()?.nStageId;

const listener = {};
// The removal names the message and the owner object, not a function. Tests therefore register
// under the same listener object, and need not keep their callbacks for this.
afterEach(() => {
  hub.removeListener(Message.SEND_NET_DATA, listener);
  vi.restoreAllMocks();
});

/** A player who looks at the road. The windows after a boss are stood in for: he closes each at once. */
async function onTheRoad(account: string) {
  const player = await play({ account });
  await player.tap('Fight');
  await player.until(() => isOnRoad() && enemies().length, 'the first pack');
  const results: Pick<WarResultVO, 'nextFightState' | 'othersData' | 'serverMessageData'>[] = [];
  // Sent one frame later, so that whoever called openWarResult has returned before the news of the
  // closing arrives.
  const close = () => clock.frameOnce(1, {}, () => hub.sendEvent(Message.Copy_Reward_Panel_Close));
  // Stores a shallow copy, so fields that are set anew on the result object afterwards don't
  // change what was recorded.
  vi.spyOn(fightScreen.results, 'openWarResult').mockImplementation(result => {
    results.push({ ...result });
    close();
  });
  vi.spyOn(fightScreen.results, 'LeaveCopyTipWindow').mockReturnValue(undefined);
  const sent: string[] = [];
  // The callback keeps pushing into this one array. Tests that want a fresh start empty it with
  // sent.length = 0; a new array would stay empty.
  hub.addListener(Message.SEND_NET_DATA, listener, (request: object) => sent.push(request.constructor.name));
  return { player, results, sent, errors: vi.spyOn(H5Console, 'error') };
}

/** Without the formation window, as after "next". */
async function meetBoss(player: Player) {
  road().challenge.onHookFightBoss(true);
  // Calling the boss only starts the way to him. Tests that decide the fight need his list to be
  // filled first.
  await player.until(() => road().rounds.m_bossList.length, 'the boss');
}

const untilBack = (player: Player) => player.until(isOnRoad, 'the road', 3 * MINUTE);
/**
 * Ability reports match the pattern too, as in ReqSglFightingAbilityMsg, but are left out so that
 * they can't disturb the order of the requests that are compared.
 */
const ofFight = (sent: string[]) =>
  sent.filter(name => /Sgl|Exped|Zone/.test(name) && !name.includes('Ability'));

test('a boss is won: the server hears of it in order, and the road moves on', async () => {
  const { player, sent, results, errors } = await onTheRoad('winner');
  await meetBoss(player);
  expect(services.engineState()).toBe(GameConfig.StateBattleTemp);
  await untilBack(player);

  // The way in, the fight and the report of the win, ending with the question for the next stage.
  // The end record has to come before ReqExpedWinMsg. Whatever follows the tenth request is not
  // compared.
  expect(ofFight(sent).slice(0, 10)).toEqual([
    'ReqExpedGetStageIdMsg',
    'ReqJoinExpedFBMsg',
    'ReqSelectZoneFightGodsMsg',
    'ReqSglEnterZoneFightMsg',
    'ReqEnterSglZoneMsg',
    'ReqSglEndZoneFightMsg',
    'ReqSglZoneEndRecordMsg',
    'ReqExpedWinWaveMsg',
    'ReqExpedWinMsg',
    'ReqExpedGetStageIdMsg',
  ]);
  expect(sent).toContain('ReqSglFightingAbilityMsg');
  // An array in toMatchObject must also have the same length, so this proves that exactly one
  // result was shown. A win has nextFightState 0 and result 1; a loss has 1 and 0.
  expect(results).toMatchObject([{ nextFightState: 0, othersData: { results: [{ index: 0, result: 1 }] } }]);

  const scene = road().scene._scene;
  await meetBoss(player);
  await untilBack(player);
  // Two wins bring the road to 10002 within the scene object it had before the second boss. A new
  // scene here would mean a reload between stages of the same map.
  expect([road().campaign.m_nowCopy, road().scene._scene]).toEqual([10002, scene]);
  // the camera is still on its way down to the new stage
  expect(road().camera.canDragCamera()).toBe(false);
  // Emptied after the fight, so an ability report found below could only have been sent from the
  // road itself.
  sent.length = 0;
  await player.wait(6000);
  expect(road().camera.canDragCamera()).toBe(true);
  expect(sent).not.toContain('ReqSglFightingAbilityMsg');
  expect(errors).not.toHaveBeenCalled();
});

test('what a stage brings is told only while it is the latest', async () => {
  const { player } = await onTheRoad('late-news');
  const { HookStageId: stage } = services.data.ExpeditonNode;
  // Both calls pass the same stage - 2, so the id in the last place alone decides whether the news
  // is shown.
  const tell = (name: string, id: number) => hub.sendEvent(Message.Show_HookTips, name, stage - 2, id);
  tell('Passed by', stage - 1);
  // The absence of a text proves something only after it has had time to appear.
  await player.wait(3000);
  expect(player.text()).not.toContain('Passed by');
  tell('Where he stands', stage);
  await player.until(() => player.text().includes('Where he stands'), 'the news');
});

test('a fight that takes the place of a boss keeps its controls', async () => {
  const { player } = await onTheRoad('calledAway');
  await meetBoss(player);
  fights.handler!.onTestFight(undefined);
  // Set after the other fight has taken over but before the boss fight is seen to end. If the
  // ending boss fight cleared the page, the button or the name would be missing below.
  fightScreen.page.setSkipBtnShow(true);
  fightScreen.page.setCopyName('Elsewhere', '');
  await player.until(() => !road().m_fightingBoss, 'the end of the boss fight');
  expect([player.find('skipBt'), player.text()]).toEqual([
    expect.anything(),
    expect.stringContaining('Elsewhere'),
  ]);
  fights.handler!.onTempFightOver(true);
});

test('the stage that locks the automatic big skills takes its lock along', async () => {
  const { player } = await onTheRoad('byHand');
  // Taken before the fight, since the win moves nextStage on and the lock must stay tied to the
  // old stage.
  const lockedStage = nextStage();
  vi.spyOn(CopyUtil, 'hideAutoFightOnHook').mockImplementation(stage => stage === lockedStage);
  const drawSwitch = vi.spyOn(fightScreen.page, 'setAutoFightIconClick');
  await meetBoss(player);
  // The second argument carries the lock: a string on the locked stage, null once the road has
  // moved to a free one.
  expect(drawSwitch).toHaveBeenLastCalledWith(false, expect.any(String), false);
  await untilBack(player);
  await player.until(() => road().campaign.m_bossCopy !== lockedStage, 'the next stage');
  expect(drawSwitch).toHaveBeenLastCalledWith(false, null, false);
});

test('a win is shown as one, though the first that is heard of it is what it opens', async () => {
  const { player, results } = await onTheRoad('opener');
  // Delivers other news from within the sending of the report, so the first message after the win
  // is not the end panel. The result must still be read as a win.
  hub.addListener(Message.SEND_NET_DATA, listener, (request: object) => {
    if (request instanceof ReqExpedWinMsg) orders.deliver(new ResWingDiffInfoUpdateMsg({ diffMax: 1 }));
  });
  await meetBoss(player);
  await untilBack(player);
  expect(results.map(({ serverMessageData }) => readEndPanel(serverMessageData).isVin)).toEqual([true]);
});

test('a win whose end panel is lost is shown all the same; of one that the server has forgotten the player is told', async () => {
  const { player, results } = await onTheRoad('forgotten');
  await meetBoss(player);
  // The wait for the report belongs inside the callback: the request has to go out while answers
  // are being lost, or its end panel would arrive after all.
  await player.loseAnswerTo(async () => {
    road().ending.decide('won');
    await player.until(() => player.sent(ReqExpedWinMsg).length, 'the report');
  });
  await untilBack(player);
  expect(results.map(({ serverMessageData }) => readEndPanel(serverMessageData).isVin)).toEqual([true]);
  await player.until(() => road().campaign.m_bossCopy === 10002, 'the next boss');

  await meetBoss(player);
  // Sent past the road, which goes on believing in its fight while the server has already closed
  // the zone. The win decided next therefore has nothing to count for.
  hub.sendNetData(new ReqLeaveSglZoneMsg());
  road().ending.decide('won');
  await player.see('This fight couldn’t be counted.');
  expect(isOnRoad()).toBe(true);
  // Still the one result of the first boss; the uncounted win gives the player a message instead
  // of a result window.
  expect(results).toHaveLength(1);
});

test('a skipped boss has his result, too, when the end panel is lost', async () => {
  const { player, results } = await onTheRoad('skipper');
  vi.spyOn(CopyUtil, 'hasSkipHookButton').mockReturnValue(SkipAnswer.allowed);
  await meetBoss(player);
  await player.see('skipBt');
  await player.loseAnswerTo(async () => {
    await player.tap('skipBt');
    // As with a fight won by hand, the request must leave within the callback for its answer to be
    // lost.
    await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
  });
  await untilBack(player);
  expect(results.map(({ serverMessageData }) => readEndPanel(serverMessageData).isVin)).toEqual([true]);
  await player.until(() => road().campaign.m_bossCopy === 10002, 'the next boss');
});

test('a boss whom the server refuses to fight is over at once, and may be skipped again', async () => {
  const { player, results } = await onTheRoad('skipperRefused');
  vi.spyOn(CopyUtil, 'hasSkipHookButton').mockReturnValue(SkipAnswer.allowed);
  // Only a join request with a fightType is answered with the empty message that stands for a
  // refusal; other join requests go their usual way.
  hub.addListener(Message.SEND_NET_DATA, listener, (request: object) => {
    if (request instanceof ReqJoinExpedFBMsg && request.fightType) orders.deliver(new ResJoinExpedFBMsg());
  });
  await meetBoss(player);
  await player.tap('skipBt');
  // The short limit is the point of the check: the road has to return without the fight being
  // waited out.
  await player.until(isOnRoad, 'the road', 2000);
  await player.see('This fight couldn’t be counted.');
  // Ends the refusals, so the second attempt reaches the server. The names in sent are of no
  // interest from here on.
  hub.removeListener(Message.SEND_NET_DATA, listener);
  await meetBoss(player);
  await player.tap('skipBt');
  await untilBack(player);
  // The refused attempt adds no result and leaves the stage at 10001; the second adds one and
  // moves it to 10002.
  expect([results.length, nextStage()]).toEqual([1, 10002]);
});

test('a skipped boss is left in peace when another fight takes his place before the server has been asked', async () => {
  const { player, results } = await onTheRoad('skipperElsewhere');
  vi.spyOn(CopyUtil, 'hasSkipHookButton').mockReturnValue(SkipAnswer.allowed);
  await meetBoss(player);
  await player.see('skipBt');
  // Slowed before the tap, so that the skip is still waiting for an answer when the other fight
  // starts. With quick answers the fight request could already be out.
  outside.delay = 10;
  await player.tap('skipBt');
  fights.handler!.onTestFight(undefined);
  await player.until(() => !road().m_fightingBoss, 'the end of the boss fight');
  // Gives the late answers time to arrive; a skip that went on regardless would send its fight
  // request now.
  await player.wait(3000);
  outside.delay = 1;
  expect([player.sent(ReqSvrFightSglZoneMsg), results, nextStage()]).toEqual([[], [], 10001]);
  fights.handler!.onTempFightOver(true);
});

test('a skipped boss is won whichever end panel says so', async () => {
  const { player, results } = await onTheRoad('plainWinner');
  vi.spyOn(CopyUtil, 'hasSkipHookButton').mockReturnValue(SkipAnswer.allowed);
  hub.addListener(Message.SEND_NET_DATA, listener, (request: object) => {
    if (request instanceof ReqSvrFightSglZoneMsg) orders.deliver(endPanelOfReport({ status: EndStatus.won }));
  });
  await meetBoss(player);
  // Hides the outer function of the same name and asks for those who are not of team 1, instead of
  // for TEAM_ENEMY.
  const enemies = () => road().field.getPlayerManager()!.getAllDiffTeamPlayerForce(1);
  // Without this the later check for an empty list would also pass if nobody had been there from
  // the start.
  expect(enemies()).not.toEqual([]);
  await player.tap('skipBt');
  await player.until(() => results.length, 'the result');
  expect(enemies(), 'behind the news of their defeat').toEqual([]);
  await untilBack(player);
  expect(results).toMatchObject([{ othersData: { results: [{ result: 1 }] } }]);
});

test('a boss who outlasts the time is lost, and may be tried again', async () => {
  const { player, sent, results } = await onTheRoad('loser');
  await meetBoss(player);
  // Emptied once the boss is there, so the list begins with the end of the fight.
  sent.length = 0;
  // Cuts the remaining time down, so the boss outlasts it without a long wait.
  road().countdown.beginUILimitTime(1);
  await untilBack(player);
  // In a loss the end record goes out before ReqSglEndZoneFightMsg, the reverse of a win, and
  // ReqSglZoneFailMsg takes the place of the win report.
  expect(ofFight(sent).slice(0, 3)).toEqual([
    'ReqSglZoneEndRecordMsg',
    'ReqSglEndZoneFightMsg',
    'ReqSglZoneFailMsg',
  ]);
  expect(results).toMatchObject([{ nextFightState: 1, othersData: { results: [{ result: 0 }] } }]);
  expect(nextStage()).toBe(10001);
});

test('a late boss takes two troops in turn', async () => {
  const { player, results } = await onTheRoad('veteran');
  const winRound = async () => {
    await player.until(() => road().rounds.m_onStandardInitFSMOver && enemies().length, 'a round');
    // Read while the round still stands, before the win is decided. The number of the first
    // fighter's troop tells which troop has taken the field.
    const troops = road()
      .field.getPlayerManager()
      .getAllTeamPlayer(1)
      .map(god => god.getFightData().troopIndex);
    road().ending.decide('won');
    return troops[0];
  };
  // Each pass wins one boss and waits for the road, by which time nextStage has moved on. The loop
  // ends before 50008, the first boss here that is met with two rounds.
  while (nextStage() !== 50008) {
    await meetBoss(player);
    await winRound();
    await untilBack(player);
  }
  await meetBoss(player);
  expect(await winRound()).toBe(135);
  // The conditions winRound waits for held in the round just won, so without a pause it could take
  // that round for the next.
  await player.wait(1200);
  expect(await winRound()).toBe(136);
  await untilBack(player);
  // The list also holds the results of the earlier bosses, so only the last is looked at. Its two
  // rounds share one window.
  expect(results.at(-1)).toMatchObject({ othersData: { results: [{ result: 1 }, { result: 1 }] } });
  expect(nextStage()).toBe(50009);
});

test(
  'wherever the connection breaks in a boss fight, the player gets back to the road',
  async () => {
    const { player, sent, errors } = await onTheRoad('veteran2');
    // Pairs the request at which the line breaks with the step that brings it about. Entries
    // without a step are requests sent on the way to the boss.
    const breaks: [at: string, act?: () => void][] = [
      ['ReqExpedGetStageIdMsg'],
      ['ReqJoinExpedFBMsg'],
      ['ReqSelectZoneFightGodsMsg'],
      ['ReqEnterSglZoneMsg'],
      ['ReqSglFightingAbilityMsg', () => road().reports.sendFightTempCheckInfo()],
      ['ReqExpedWinMsg', () => road().ending.decide('won')],
      ['ReqSglZoneFailMsg', () => road().ending.decide('lost')],
      ['ReqLeaveSglZoneMsg', () => road().onBtnLeaveImpl()],
    ];
    for (const [at, act] of breaks) {
      sent.length = 0;
      // Waiting for the boss is right only where the request comes after his arrival; for the
      // others the moment of the break would have passed by then.
      if (act) await meetBoss(player);
      else road().challenge.onHookFightBoss(true);
      act?.();
      await player.until(() => sent.includes(at), at);
      let isLoggedIn = false;
      // Registered before the connection is lost, so that the reconnection can't be missed.
      hub.addListenerOnce(Message.RECONNECT_SOCKET, listener, () => (isLoggedIn = true));
      player.loseConnection();
      await player.until(() => isLoggedIn && nextStage(), 'the server');
      // A boss fight that survived the break is left by hand, so the return to the road doesn't
      // depend on how it would have been played out.
      if (road().isBossUndecided) road().onBtnLeaveImpl();
      await untilBack(player);
      await player.until(() => enemies().length, `a pack after ${at}`);
      // Whether or not the win was counted before the break, the road must end up at the stage the
      // server names.
      await player.until(
        () => road().campaign.m_nowCopy === services.data.ExpeditonNode.HookStageId,
        `the stage after ${at}`,
      );
    }
    // The breaks themselves log 'Socket Closed'; any other error fails the test.
    expect(errors.mock.calls.filter(([what]) => what !== 'Socket Closed')).toEqual([]);
  },
  4 * MINUTE,
);

test('an hour on the road, with pages over it, leaves nothing behind', async () => {
  const { player, errors } = await onTheRoad('idler');
  const held = () => {
    let nodes = 0;
    road()
      .getSceneLayer()
      .traverse(() => nodes++);
    // The timers sit in a private list, hence the cast. DelayCore is read through its text form,
    // taking the number after the first colon, so a change to that text breaks this count.
    return {
      nodes,
      timers: (clock as unknown as { tasks: unknown[] }).tasks.length,
      updated: UpdateCore.Instance.getList(10).length,
      delayed: Number(`${DelayCore.Instance}`.split(':')[1]),
    };
  };
  // Finds swords still in flight although their bearer is marked isSaved. Reflect.get reads m_usp
  // without regard to its access modifier.
  const swordsOfNobody = () =>
    road()
      .field.getFlyItemManager()
      .getFlyItems()
      .filter(item => item instanceof FlyItemSword && Reflect.get(item, 'm_usp').self.isSaved);
  const pages = [PageUIType.bag, PageUIType.shop];
  const counts: ReturnType<typeof held>[] = [];
  // Twelve rounds of five minutes make the hour. Bag and shop take turns, and each round also
  // switches between city and road, depending on where the player is.
  for (let round = 0; round < 12; round++) {
    const kills = road().drops.m_allKill;
    await player.open(pages[round % pages.length]);
    await player.tap('LeavePageBox');
    await player.tap(services.engineState() === GameConfig.StateBattle ? 'City' : 'Fight');
    // There is no await in this loop, so promise callbacks get their turn only after the whole
    // five minutes have been stepped through.
    for (let passed = 0; passed < 5 * MINUTE; passed += 100) clock.step(100);
    // Holds in the city as well: the road must go on killing while it is out of sight.
    expect(road().drops.m_allKill).toBeGreaterThan(kills + 50);
    counts.push(held());
    expect(swordsOfNobody()).toEqual([]);
  }
  const most = (some: typeof counts, kind: keyof (typeof counts)[0]) =>
    Math.max(...some.map(count => count[kind]));
  // Compares peaks, since single counts go up and down with the fighting. A peak of 100 in the
  // first four rounds allows less than 160 in the last four; steady growth would pass that.
  for (const kind of ['nodes', 'timers', 'updated', 'delayed'] as const) {
    expect(most(counts.slice(-4), kind), kind).toBeLessThan(1.3 * most(counts.slice(0, 4), kind) + 30);
  }
  expect(errors).not.toHaveBeenCalled();
});

test('a stage on another map gets a fight of its own, and its land a talk', async () => {
  const { player, errors } = await onTheRoad('traveller');
  // Stands in for the map page and reports it opened and closed at once, so the road can carry on
  // without a tap.
  const openMap = vi
    .spyOn(fightScreen.mainPage, 'openMapPage')
    .mockImplementation((_, onOpened, onClosed) => {
      onOpened();
      onClosed();
    });
  const first = road();
  await player.receive('-4,100000');
  // Wins bosses until the fight object itself is another one, which happens at the change of map.
  while (road() === first) {
    await meetBoss(player);
    road().ending.decide('won');
    await untilBack(player);
  }
  await player.until(() => enemies().length, 'a pack');
  expect([first.isDeleted, road().campaign.m_nowCopy, road().isShow, openMap.mock.calls.length]).toEqual([
    true,
    20001,
    true,
    1,
  ]);
  // The old fight must have left the list, and the mask over the screen must be gone, or the
  // player would be stuck behind it.
  expect([GameCenter.fightList.length, services.uiSystem.maskUIisShow]).toEqual([1, false]);
  await player.see('You did it! The first land is free, and its bakers are dancing.');
  await player.taps('diEmpty');
  await player.see('The trees whisper here. Don’t mind them.');
  expect(errors).not.toHaveBeenCalled();
});

test('a boss who is called before the server has told of him comes all the same', async () => {
  const { player } = await onTheRoad('hasty');
  vi.spyOn(CopyUtil, 'hideAutoFightOnHook').mockReturnValue(true);
  const drawSwitch = vi.spyOn(fightScreen.page, 'setAutoFightIconClick');
  // Slow answers let the new road begin, and the boss be called, before the server has told of the
  // stage.
  outside.delay = 15;
  MainHook.Instance.selectMap(services.data.ExpeditonNode.HookStageId, 1, 0, false, false);
  await player.until(() => road().m_begined, 'the new road');
  await player.tap('Fight the boss');
  await player.until(
    () => services.uiSystem.hasDialogOpening(DialogWindowType.SelectGodPage),
    'the formation',
  );
  outside.delay = 1;
  expect(drawSwitch, 'the road’s own lock').toHaveBeenLastCalledWith(false, expect.any(String), false);
});

test('who calls a boss too early reads how long his heroes rest', async () => {
  const { player } = await onTheRoad('restless');
  orders.deliver(new ResExpedGetStageIdMsg({ nStageId: 10001, nHookStageId: 10001, nLeftTime: 30 }));
  await player.tap('Fight the boss');
  // A second may pass between the delivery and the tap, so 29 is as good as 30.
  expect(player.text()).toMatch(/rest for another (29|30) s/);
});

test('a boss who is called while the road still loads comes with it, unless the player has gone elsewhere', async () => {
  const { player } = await onTheRoad('early');
  const loads: (() => void)[] = [];
  // Holds back the callbacks, so a scene counts as loading until the test calls one. Set on the
  // prototype, it also catches scenes that are created later.
  vi.spyOn(FightScene.prototype, 'awaitForSceneLoaded').mockImplementation(loaded => void loads.push(loaded));
  const isFormationOpen = async (goElsewhere?: string) => {
    MainHook.Instance.selectMap(services.data.ExpeditonNode.HookStageId, 1, 0, false, false);
    await player.tap('Fight the boss');
    if (goElsewhere) await player.tap(goElsewhere);
    await player.wait(1000);
    loads.pop()!();
    await player.wait(1500);
    return services.uiSystem.hasDialogOpening(DialogWindowType.SelectGodPage);
  };
  // Going to the bag before the loading ends must drop the call for good: the formation stays
  // closed even after the scene has arrived.
  expect(await isFormationOpen('Bag')).toBe(false);
  await player.tap('LeavePageBox');
  await player.wait(1000);
  expect(await isFormationOpen()).toBe(true);
});

test('a boss who is called on the way back from a sweep comes, though its result moves the road on', async () => {
  const { player } = await onTheRoad('sweeper');
  const before = road();
  await player.press('A sweep of three stages');
  await player.taps('worldMap', 'Sweep to 1-3');
  // Slowed before the sweep is confirmed, so its result arrives only after the boss has been
  // called.
  outside.delay = 30;
  await player.taps('OK', 'LeavePageBox', 'Fight the boss');
  await player.see('Presets');
  outside.delay = 1;
  expect(services.data.ExpeditonNode.HookStageId).toBe(10003);
  await player.wait(15_000);
  // The data already says 10003, but the road must not be exchanged while the formation is open.
  // It moves on once the dialog is closed below.
  expect(road()).toBe(before);
  services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.SelectGodPage);
  await player.until(() => road().campaign.m_nowCopy === 10003, 'the new stage');
  expect(newOffice.getNewGMIcon, 'the office of that stage').toBe(true);
});

test('the road moves on also after a boss to whom the server has not let the player', async () => {
  const { player } = await onTheRoad('refused');
  // Bound before the spy is set; calling orders.deliver from within the replacement would call the
  // replacement again without end.
  const deliver = orders.deliver.bind(orders);
  // Swallows just the permission to enter the zone, so the client keeps waiting for a fight that
  // never begins.
  vi.spyOn(orders, 'deliver').mockImplementation(news => {
    if (!(news instanceof ResOnEnterSglZoneMsg)) deliver(news);
  });
  await player.taps('Fight the boss');
  await player.see('Presets');
  await player.wait(600);
  await player.tap('Fight');
  await player.until(() => player.sent(ReqEnterSglZoneMsg).length, 'the way in');
  services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.SelectGodPage);
  await player.wait(12_000);
  orders.deliver(new ResExpedGetStageIdMsg({ nStageId: 10003, nHookStageId: 10003 }));
  await player.until(() => road().campaign.m_nowCopy === 10003, 'the new stage');
});

test('on a slow line a boss whose fight the player has asked for twice is reported in his zone, and met with his own troops', async () => {
  const { player } = await onTheRoad('impatient');
  await player.taps('Fight the boss');
  await player.see('Presets');
  await player.wait(600);
  // Long enough for the player to tap a second time while the first request is still under way.
  outside.delay = 36;
  await player.tap('Fight');
  await player.wait(4000);
  await player.tap('Fight');
  await player.until(() => player.sent(ReqEnterSglZoneMsg).length, 'the way in');
  // Changes the shared troop choice while the boss is on his way. He must still be met with the
  // hookBoss troop, not with whatever was set last.
  WarTeamMsg.fightTroops = [TroopIndex.arenaDefence];
  await player.until(() => road().m_fightingBoss, 'the boss');
  outside.delay = 1;
  expect(WarTeamMsg.fightTroops[0]).toBe(TroopGroup.hookBoss[0]);
  road().ending.decide('won');
  await player.until(() => player.sent(ReqExpedWinMsg).length, 'the report');
  // One record only, despite the two taps, and it names the zone of the boss.
  expect(player.sent(ReqSglZoneEndRecordMsg)).toMatchObject([{ zoneModelId: CopyTypeName.copyExped }]);
});

test("the tutorial's story fight runs from its request to its result, while the road stands still", async () => {
  const { player, sent, errors } = await onTheRoad('reader');
  outside.delay = 15;
  new GuideStoryCopy().triggerCopy(0);
  // Opens a page while the story fight is still being asked for; the start of the fight has to
  // close it.
  await player.taps('Bag');
  expect(player.find('LeavePageBox')).toBeDefined();
  await player.until(() => GameCenter.tempFight, 'the story fight');
  outside.delay = 1;
  await player.wait(500);
  expect(player.find('LeavePageBox'), 'a page over the fight').toBeUndefined();
  const kills = road().drops.m_allKill;
  await player.until(() => sent.includes('ReqSglStoryWinMsg'), 'the win', 2 * MINUTE);
  // A few kills are allowed for what was already under way when the count was taken; a running
  // road would make far more in that time.
  expect(road().drops.m_allKill - kills).toBeLessThan(3);
  expect(errors).not.toHaveBeenCalled();
});

test('the road and the city each have their music', async () => {
  const { player } = await onTheRoad('veteran3');
  const music = vi.spyOn(running.process.musicSystem, 'playMusic');
  const heard = () => music.mock.lastCall?.[0];
  await player.tap('City');
  await player.until(() => heard() === 'maincity', 'the music of the city');
  await player.tap('Fight');
  // The map may name several pieces, separated by commas; the first is the one expected.
  await player.until(() => heard() === road().scene._mapBase?.music.split(',')[0], 'the music of the road');
  // Rules out that the wait above was met merely because road and city share a piece.
  expect(heard()).not.toBe('maincity');
});
