/*
 * Plays recorded fights, fights settled by the sandbox server and duels through the real game, and
 * compares their end with what the referee or the server decided. A match drawn from a seed gives
 * both the replay to be shown and the verdict to check it by. The tests share one player, one list
 * of logged errors and the game's global fight state, which the hooks set up before a test and
 * clear after it. A test starts a fight through the handler or the dialogs, waits for its end or
 * its result, and reads the field while the fight still exists.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { zoneId } from '../sandbox/content/zones';
import { challenge, type Outcome, selectorAgainst, sideOf } from '../sandbox/game/matches';
import { drawMatch } from '../sandbox/referee/drawBout';
import { type Match, refereeMatch } from '../sandbox/referee/match';
import { simulated } from '../sandbox/simulator';
import { network } from '../src/core/connection/network';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { fights } from '../src/core/fights';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { compareNotes } from '../src/data/nodes/arenas/compareNotes';
import { RoleInfo } from '../src/data/nodes/society/roleInfo';
import { SFRecord } from '../src/data/replays/entries';
import type { ReplayArguments } from '../src/data/replays/replayArguments';
import type { ReplayObject } from '../src/data/replays/replayObject';
import { TroopIndex } from '../src/data/troops/troopIndex';
import { type EndPanelMsg, isWon, recordIdOf } from '../src/data/zoneFights/endPanels';
import { ReplayRoad, type Watched } from '../src/data/zoneFights/replayRoad';
import { showResultDialog, warResult } from '../src/data/zoneFights/warResult';
import { ZoneFight } from '../src/data/zoneFights/zoneFight';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { DEAD_TOO } from '../src/fight/field/whoCounts';
import type { CompareFight } from '../src/fight/modes/compareFight';
import { fightScreen } from '../src/fight/ports';
import { VideoDebug } from '../src/fight/videos/videoDebug';
import type { VideoPVPFight } from '../src/fight/videos/videoPVPFight';
import { DialogWindowType } from '../src/framework/dialogTypes';
import type { SocketLike } from '../src/framework/gdSocket';
import { H5Console } from '../src/framework/h5Console';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { services } from '../src/framework/services';
import { ArenaRankPlayerInfo } from '../src/protocol/arena';
import { ReqWinCompareMsg } from '../src/protocol/relations';
import { ReqLeaveSglZoneMsg, ReqSglZoneEndRecordMsg, ReqSglZoneFailMsg } from '../src/protocol/zoneFight';
import { outside, type Player } from './headless';
import { newVeteran } from './stories';

/**
 * The limit for waits that may last a whole fight; shorter waits leave it out and take the default
 * of player.until.
 */
const LONG = 400_000;
vi.setConfig({ testTimeout: 120_000, hookTimeout: 60_000 });

let player: Player;
let errors: ReturnType<typeof vi.spyOn>;
/**
 * This and the next two are functions because their values change while a test runs: tempFight,
 * for one, is empty again once the result is closed.
 */
const handler = () => fights.handler!;
const fight = () => GameCenter.tempFight!;
const seesResult = () => services.uiSystem.hasDialogOpening(DialogWindowType.WarResultCmd);
/**
 * Pairs of id and health, team 1 before team 2. Without DEAD_TOO the fallen are left out, so the
 * list can be compared directly with the referee's survivors, order included.
 */
const standing = () =>
  [1, 2]
    .flatMap(team => fight().field.getPlayerManager().getAllTeamPlayer(team))
    .map(god => [god.pID, god.health.getHp()]);
/**
 * Only the last round counts, since the field at the end of a match shows nothing of the rounds
 * before.
 */
const survivorsOf = ({ rounds }: Pick<Outcome, 'rounds'>) =>
  rounds.at(-1)!.survivors.map(({ pID, hp }) => [pID, hp]);
/**
 * The same seed draws the match and referees it, so a second call with that seed gives an equal
 * match, even after a test has changed the first one's replay.
 */
const judged = (seed: number, rule?: Match['rule']) => refereeMatch(drawMatch(seed, rule), seed);

/**
 * The replay is passed on as it is, not copied, so a test may still alter it through the
 * arguments. Loading closes the open dialogs, and both callbacks are mocks whose calls can be
 * counted.
 */
function watching(replay: ReplayObject) {
  const onFinish = vi.fn();
  return {
    replay,
    onFinish,
    onLoaded: vi.fn(closeAll),
    showsLoading: true,
    canLeave: true,
  } satisfies ReplayArguments;
}

/** The statuses with which replays open the result themselves. */
function results() {
  // The spy still lets the real result open. The returned function reads the calls when it is
  // asked, so it can be made before the fight. Status 0 is a win for team 1, 2 a defeat.
  const open = vi.spyOn(fightScreen.results, 'openWarResult');
  return () => open.mock.calls.map(([result]) => (result.serverMessageData as { status: number }).status);
}

async function confirmTroop() {
  await player.see('fight');
  await player.wait(500);
  await player.tap('fight');
}

/**
 * Closing the dialog is what leads out of the fight, so it waits until both are gone. Whatever a
 * test wants to read from fight() or standing() must be read before this.
 */
async function closeResult() {
  await player.until(seesResult, 'the result', LONG);
  await player.wait(500);
  closeDialogByType(DialogWindowType.WarResultCmd);
  await player.until(() => !GameCenter.tempFight && !seesResult(), 'the way back');
}

beforeEach(async () => {
  player = await newVeteran();
});
// This hook runs after the one that makes the player, so errors logged while he is made are not
// counted.
beforeEach(() => {
  errors = vi.spyOn(H5Console, 'error');
});
afterEach(async () => {
  // The calls are taken before the mocks are restored and compared last, so that a failed
  // comparison cannot keep the cleaning from being done. A test that expects errors must clear
  // them itself before it ends.
  const logged = errors.mock.calls;
  vi.restoreAllMocks();
  closeAll();
  // A fight that a test has left open would otherwise still be there for the next one.
  if (GameCenter.tempFight) handler().onTempFightOver(true);
  await player.wait(200);
  expect(logged).toEqual([]);
});

describe('replays', () => {
  test('one fight ends as the referee saw it, tells its caller once, and gives back the switches', async () => {
    const verdict = judged(3);
    const args = { ...watching(verdict.replay), canLeave: false };
    // Off before the replay, so that the check can tell the replay's own switch (on) from the
    // player's (off), which has to come back at the end.
    GameCenter.setAutoUseBigSkill(false);
    handler().onPlayFightVideoArena(args);
    expect([GameCenter.autoUseBigSkill, fights.page?.isLeaveVisible]).toEqual([true, false]);
    await player.until(() => args.onFinish.mock.calls.length, 'the end', LONG);
    expect(standing()).toEqual(survivorsOf(verdict));

    // The fight is already over here: leaving it and ending it once more must not call onFinish a
    // second time.
    handler().onBtnLeaveCopy();
    handler().onTempFightOver(true);
    expect(args.onFinish).toHaveBeenCalledOnce();
    expect(args.onLoaded).toHaveBeenCalledOnce();
    expect([GameCenter.autoUseBigSkill, fights.page?.isLeaveVisible]).toEqual([false, true]);
    // The switch belongs to GameCenter and not to the player, so it would stay off for the tests
    // that follow.
    GameCenter.setAutoUseBigSkill(true);
  });

  test('saved states say who enters, and how', () => {
    const { replay } = judged(3);
    const [first, second, third] = replay.otherMsg.godInfos1!;
    // Each entry is a hero's id, health and anger. The first has health 0 and does not enter, not
    // even among the dead, so the second becomes number 1 with 77 and 300. The third gives its
    // health as a 64-bit number in two halves: high 0 and low 78 make 78.
    replay.otherMsg.saveData1 = [
      [first.godId!, 0, 0],
      [second.godId!, 77, 300],
      [third.godId!, { low: 78, high: 0, unsigned: false }, 0],
    ];
    handler().onPlayFightVideStar(watching(replay));
    const gods = fight().field.getPlayerManager().getAllTeamPlayer(1, DEAD_TOO);
    expect(
      gods.map(god => [god.pID, god.health.getHp(), god.anger.getSp(), god.motion.getPositionXZ()]),
    ).toEqual([
      [1, 77, 300, [6, 20]],
      [2, 78, 0, [-12, 28]],
    ]);
  });

  test('the clock runs on in a record that sets it only once, and ends nothing', async () => {
    const { replay } = judged(3);
    // The record's own time entries are taken out, so that the single one at 0 is all the clock
    // gets. It says 3 seconds, the page is told 3000 milliseconds, and the clock must count down
    // to 0 by itself while the fight goes on to its end entry.
    const others = replay.record.filter(([, type]) => type !== SFRecord.TYPE_LIMIT_TIME);
    const args = watching({ ...replay, record: [[0, SFRecord.TYPE_LIMIT_TIME, 3], ...others] });
    const clock = vi.spyOn(fightScreen.page, 'externalSetTime');
    handler().onPlayFightVideoArena(args);
    await player.until(() => args.onFinish.mock.calls.length, 'the end', LONG);
    expect(clock.mock.calls.flat()).toEqual([3000, 2000, 1000, 0]);
    expect(standing()).toHaveLength(survivorsOf(judged(3)).length);
  });

  test('the clock of a fight whose time is told every second stands at 0 in the end', async () => {
    const { replay } = judged(3);
    // This makes 2 at 0 ms, 1 at 1001 ms and 0 at 1991 ms. The steps are a little longer and a
    // little shorter than a second, so the clock's own counting and the told times do not fall
    // together; still the last value shown must be 0.
    const seconds = [0, 1001, 1991].map((time, i) => [time, SFRecord.TYPE_LIMIT_TIME, 2 - i]);
    const args = watching({ ...replay, record: [...seconds, [2100, SFRecord.TYPE_END_FIGHT, 2]] });
    const clock = vi.spyOn(fightScreen.page, 'externalSetTime');
    handler().onPlayFightVideoArena(args);
    await player.until(() => args.onFinish.mock.calls.length, 'the end');
    expect(clock.mock.lastCall).toEqual([0]);
  });

  test.each([
    ['bestOf', 5],
    ['relay', 8],
  ] as const)('a match by the rule %s shows every round as it went', async (rule, seed) => {
    const verdict = judged(seed, rule);
    const args = watching(verdict.replay);
    const bars = vi.spyOn(fightScreen.page, 'setEnemyAllBlood');
    if (rule === 'relay') handler().onPlayFightVideoOcean({ ...args, enemyName: 'Pirate' });
    else handler().onPlayFightVideoPVP(args);
    await player.until(() => args.onFinish.mock.calls.length, 'the end', LONG);

    expect((fight() as VideoPVPFight).m_fightResult).toEqual(verdict.rounds.map(({ winner }) => winner));
    expect(standing()).toEqual(survivorsOf(verdict));
    // Such an entry holds the full health of both teams, the enemy's in fourth place. The calls
    // that pass layers are the ones that begin a round, so the two lists must agree round by
    // round.
    const totals = verdict.replay.record.filter(([, type]) => type === SFRecord.TYPE_HP_MAX);
    const begun = bars.mock.calls.filter(([, , layers]) => layers);
    expect(begun.map(([, hpMax]) => hpMax)).toEqual(totals.map(([, , , max2]) => max2));
    expect(player.text()).toContain(rule === 'relay' ? 'Pirate' : 'Blue');
    expect(args.onLoaded).toHaveBeenCalledOnce();
  });

  test('a series ends in the result of its last record, and nothing runs behind an end entry', async () => {
    const [first, last] = [judged(3), judged(11)];
    // It is put behind the end entry of the first record. If it were still run, player 1 would not
    // be alive when the second round is checked below.
    const stray = [0, SFRecord.TYPE_SET_HP, 1, 0, 1];
    const replays = [{ ...first.replay, record: [...first.replay.record, stray] }, last.replay];
    for (const { otherMsg } of replays) otherMsg.zoneModelId = CopyTypeName.copyPeakArena;
    const [onFinish, shown] = [vi.fn(), results()];
    handler().onPlayFightVideoTopContinuous({ replays, onFinish });
    await player.see('Round 1');
    await player.until(() => player.find('Round 2'), 'the second record', LONG);
    expect(fight().field.getPlayerManager().getPlayer(1)?.isDie()).toBe(false);
    await player.until(seesResult, 'the result', LONG);
    // Unlike a single arena replay, a series calls onFinish only once its result has been closed.
    expect(onFinish).not.toHaveBeenCalled();
    await closeResult();
    // The list has one element: the first record opens no result of its own, and the status
    // follows the winner of the last.
    expect(shown()).toEqual([last.isWon ? 0 : 2]);
    expect(onFinish).toHaveBeenCalledOnce();
  });

  test('a record of a series that names no hallows shows none of the record before', async () => {
    const [first, last] = [3, 11].map(seed => judged(seed).replay);
    const hallow = [0, SFRecord.TYPE_HOLY_SHOW, 1, 0, 5, 0, 1, 0, 0, 0, 0, 0];
    // The first record keeps only the hallow and its end entry, and the second loses its hallow
    // entries. An icon seen in round 2 can therefore only be left over from round 1.
    first.record = [hallow, ...first.record.slice(-1)];
    last.record = last.record.filter(([, type]) => type !== SFRecord.TYPE_HOLY_SHOW);
    first.otherMsg.zoneModelId = CopyTypeName.copyPeakArena;
    handler().onPlayFightVideoTopContinuous({ replays: [first, last] });
    const shown = vi.spyOn(fightScreen.page, 'setHallowComActivity');
    await player.until(() => shown.mock.calls.some(([, isShown]) => isShown), 'the hallow', LONG);
    expect(player.find('holyIcon1')).toBeTruthy();
    await player.see('Round 2');
    await player.wait(3000);
    expect(player.find('holyIcon1')).toBeFalsy();
  });

  test('who leaves before the record has begun gets its winner all the same, once', async () => {
    const { replay } = judged(3);
    // The end is moved to 99 seconds, far beyond the few that this test waits, and given to team
    // 1. The status 0 can then only come from leaving, and the second leave must not add another.
    const record = [...replay.record.slice(0, -1), [99_000, SFRecord.TYPE_END_FIGHT, 1]];
    const shown = results();
    handler().onPlayFightVideoTop(watching({ ...replay, record }));
    await player.wait(300);
    handler().onBtnLeaveCopy();
    handler().onBtnLeaveCopy();
    await player.wait(3000);
    expect(shown()).toEqual([0]);
    expect(fight().field.getPlayerManager().getPlayer(1)?.motion.getPositionXZ()).toEqual([-6, 20]);
    await closeResult();
  });

  // Each row spoils the replay in place: a model that does not exist, a missing list of troops, or
  // a list cut to one round where the rule needs more.
  test.each<[string, Match['rule'], (replay: ReplayObject) => unknown]>([
    ['an unknown hero', 'single', ({ otherMsg }) => (otherMsg.godInfos2![0].modelId = -5)],
    ['no troops', 'bestOf', ({ otherMsg }) => (otherMsg.godInfosList1 = undefined)],
    ['a round too few', 'bestOf', ({ otherMsg }) => (otherMsg.godInfosList2!.length = 1)],
  ])('a replay with %s ends as if it was left', async (_, rule, spoil) => {
    const args = watching(judged(5, rule).replay);
    spoil(args.replay);
    // The one error expected here is kept out of the log, counted, and cleared at the end so that
    // the check after each test finds nothing.
    errors.mockImplementation(() => {});
    handler()[rule === 'single' ? 'onPlayFightVideoArena' : 'onPlayFightVideoPVP'](args);
    await player.until(() => args.onFinish.mock.calls.length, 'the end', LONG);
    // Time for a second onFinish to show itself, if there were one.
    await player.wait(2000);
    expect(args.onFinish).toHaveBeenCalledOnce();
    expect(services.uiSystem.maskUIisShow).toBe(false);
    expect(errors).toHaveBeenCalledOnce();
    errors.mockClear();
  });

  test('a simulator that the browser refuses to speak to leaves no cover over the game', async () => {
    // Opening the connection throws at once. The caller must still get the error, but the cover
    // that blocks input has to be gone.
    vi.spyOn(network, 'open').mockImplementationOnce(() => {
      throw new DOMException('not from a secure page', 'SecurityError');
    });
    expect(() => VideoDebug.debugMoNiVersion2('words')).toThrow('not from a secure page');
    await player.wait(500);
    expect(services.uiSystem.maskUIisShow).toBe(false);
  });

  test("the simulator's answer is played, and ends in a result", async () => {
    const socket = { send: vi.fn(), close: vi.fn() } as unknown as SocketLike & WebSocket;
    const open = vi.spyOn(network, 'open').mockReturnValue(socket);
    VideoDebug.debugMoNiVersion2('words');
    // The game has set its callbacks on the fake socket by now, so the test plays the server:
    // first it opens, then it sends the answer as the bytes of a JSON text.
    socket.onopen!(new Event('open'));
    const data = new TextEncoder().encode(JSON.stringify(simulated('words'))).buffer;
    socket.onmessage!(new MessageEvent('message', { data }));
    expect(open).toHaveBeenCalledWith('ws://127.0.0.1:7775/replay');
    await player.wait(1500);
    await player.tap('skipBt');
    await closeResult();
  });
});

describe('a fight of the server', () => {
  /** The least of a mode: it challenges a neighbour, and shows the replay and the result. */
  async function attack() {
    const zone = zoneId('copyAthletics');
    const [troops, defender] = [[TroopIndex.arenaAttack], [sideOf(outside.world.neighbours[0])]];
    // Filled by the callbacks below while the fight runs: settle notes what the server decided,
    // showResult what the replay road hands over at the end.
    const seen: { outcome?: Outcome; watched: Watched<EndPanelMsg>[] } = { watched: [] };
    const settle = (outcome: Outcome) => {
      seen.outcome = outcome;
      return {};
    };
    outside.world.act(player.record, turn => challenge(turn, { zone, troops, defender, settle }, false));
    const replays = new ReplayRoad<EndPanelMsg>({
      play: (entries, args) => entries.onPlayFightVideoArena(args),
      flags: () => ({ showsLoading: false, canLeave: false }),
      showResult(watched) {
        seen.watched.push(watched);
        showResultDialog(warResult(zone, watched.context, null));
      },
    });
    const road = new ZoneFight();
    // Runs once the troop is confirmed. The server's end panel then leads to its record by id, and
    // the replay road plays that record and calls showResult.
    const onEntered = () =>
      road.serverFight(panel => replays.showFight(recordIdOf(panel), panel, road.isSkipped), 'noSearch');
    road.form(selectorAgainst(zone, troops, defender), { onEntered });
    await confirmTroop();
    await player.until(seesResult, 'the result', LONG);
    return seen;
  }

  test('is replayed, and ends as the server has told', async () => {
    const { outcome, watched } = await attack();
    expect(standing()).toEqual(survivorsOf(outcome!));
    // A list of one also proves that the result was shown only once.
    expect(watched.map(({ context }) => isWon(context))).toEqual([outcome!.isWon]);
    await closeResult();
  });

  test.each(['missing', 'late', 'broken', 'cut short'])(
    'ends in its result if the record is %s',
    async mishap => {
      // The mishap is ordered before the attack, since it strikes the next record that is asked
      // for.
      await player.press(`The next record is ${mishap}`);
      const { watched } = await attack();
      await closeResult();
      // Long enough for a late record to arrive; it must not start a fight after the result has
      // been closed.
      await player.wait(6000);
      // Only a record that was cut short reaches the result as a record; in the other three cases
      // the result comes without one.
      expect(watched.map(({ record }) => !!record)).toEqual([mishap === 'cut short']);
      expect([
        GameCenter.tempFight,
        services.uiSystem.getOpeningDialogs(),
        services.uiSystem.maskUIisShow,
      ]).toEqual([null, [], false]);
    },
  );
});

describe('a duel', () => {
  async function duel() {
    // Called for its effect: player.sent tells what has been sent since it was last asked, so this
    // drops earlier requests from the count.
    reports();
    const opponent = { playerInfo: new ArenaRankPlayerInfo({ name: 'Ada' }), from: 0 };
    compareNotes(0, 1n, { ...opponent, enemyRole: new RoleInfo(services.data.CharactorInfo) });
    await confirmTroop();
    await player.see('card0');
    return fight() as CompareFight;
  }
  // End types, wins and failures, in this order: a duel won gives [[1], 1, 0], one that is left
  // gives [[2], 0, 1].
  const reports = () => [
    player.sent(ReqSglZoneEndRecordMsg).map(({ endType }) => endType),
    player.sent(ReqWinCompareMsg).length,
    player.sent(ReqSglZoneFailMsg).length,
  ];

  test('is fought to its end by itself, and a late leave changes nothing', async () => {
    GameCenter.setAutoUseBigSkill(false);
    const running = await duel();
    expect([GameCenter.autoUseBigSkill, player.text().includes('Ada')]).toEqual([true, true]);
    await player.until(() => running.m_checkedFightOver, 'the end', LONG);
    // The fight has already been decided, so neither leaving nor the server's clock may turn the
    // win into a defeat or report it twice.
    running.onBtnLeaveImpl();
    running.onServerTimeOver();
    await closeResult();
    expect(reports()).toEqual([[1], 1, 0]);
    expect(GameCenter.autoUseBigSkill).toBe(false);
  });

  test('that is left is lost, without a request to leave', async () => {
    const running = await duel();
    // Empties the list, so that the check below sees only what leaving sends.
    player.sent(ReqLeaveSglZoneMsg);
    running.onBtnLeaveImpl();
    expect(player.sent(ReqLeaveSglZoneMsg)).toEqual([]);
    await closeResult();
    expect(reports()).toEqual([[2], 0, 1]);
  });

  test('whose time is over is lost once, and has its result though the server is gone', async () => {
    const running = await duel();
    // With the connection lost, requests are counted where the game hands them over for sending.
    // Both clocks run out, yet only one failure may be reported.
    const asked = vi.spyOn(MsgDispatcher.Instance, 'sendNetData');
    player.loseConnection();
    running.onUILimitTimeOver();
    running.onServerTimeOver();
    await closeResult();
    expect(asked.mock.calls.filter(([request]) => request instanceof ReqSglZoneFailMsg)).toHaveLength(1);
    // What was logged for want of a connection does not count against this test.
    errors.mockClear();
  });
});
