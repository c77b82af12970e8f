/*
 * Plays the transcend road in a headless client and checks its arithmetic. onRoad logs in afresh,
 * beginFight enters the fight for STAGE, and backOnRoad waits for its result and returns to the
 * map; in between, the tests read the fighters' health or the data behind road(). The expected
 * numbers rest on the sandbox's veteran, whose gods and monsters already carry wounds. The last
 * group needs no player and feeds the star bar with made-up targets.
 */
import { describe, expect, test, vi } from 'vitest';
import { outside, type Player, play, startAfresh } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { ChapterRule, q_transcend_stage } from '../../../data/config/voyage/tsrProtoMgr';
import { TEAM_ENEMY, TEAM_MY } from '../../../fight/constants';
import { DEAD_TOO } from '../../../fight/field/whoCounts';
import type { Player3D } from '../../../fight/fighter/player3D';
import { OverRoadFight } from '../../../fight/modes/overRoad/overRoadFight';
import { OverRoadFightUtil } from '../../../fight/modes/overRoad/overRoadFightUtil';
import { OverRoadStarCounter } from '../../../fight/modes/overRoad/overRoadStarCounter';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { ReqTranscendResetMsg, ReqTranscendWinFBMsg } from '../../../protocol/transcend';
import { openPage } from '../../framework/openPage';
import type { FormationView } from '../formation/windowPart';
import { BoxState, barValue, groupOf } from './starTargets';

const STAGE = 7113;
const road = () => services.data.transcendRoad;

async function onRoad() {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.transcendRoad);
  return player;
}

/** Until the monsters stand, before anybody strikes. */
async function beginFight(player: Player) {
  await player.taps(`stage${STAGE}`, 'To battle');
  await player.tap('fight');
  // It names fight before that is declared, which works because it is first called when both
  // exist. Without a fight it gives an empty list, and so the wait below goes on.
  const team = (id: number) => fight()?.field.getPlayerManager().getAllTeamPlayer(id, DEAD_TOO) ?? [];
  const fight = () => fights.center?.tempFight as OverRoadFight | null;
  await player.until(() => team(TEAM_ENEMY).length, 'the monsters');
  return { fight: fight()!, gods: team(TEAM_MY), monsters: team(TEAM_ENEMY) };
}

async function backOnRoad(player: Player) {
  // The fight is played to its end here, hence a limit far above that of the other waits.
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', 200_000);
  await player.wait(3000);
  await player.taps('OK');
  await player.until(() => player.find(`stage${STAGE}`), 'the road');
  await player.wait(500);
}

const share = ({ health }: Player3D) => health.getHp() / health.getHpMax();

test('a stage is fought with the old wounds, earns its stars and opens the next', async () => {
  const player = await onRoad();
  const { gods, monsters } = await beginFight(player);
  expect(share(gods[0])).toBeCloseTo(0.62);
  // Place 1 is missing because its monster has already fallen.
  expect(monsters.map(monster => monster.teamPos)).toEqual([2, 3, 4, 5]);
  expect(share(monsters[0])).toBeCloseTo(0.45);
  // Read while the fighter is at hand, since the use count is asked for by this id after the
  // fight.
  const first = gods[0].getFightData().tsLongID;

  await backOnRoad(player);
  // One inner list for each message sent: a single win, with the conditions that were met.
  expect(player.sent(ReqTranscendWinFBMsg).map(one => one.doneConditions)).toEqual([[7202, 7203]]);
  expect([road().getStageStars(STAGE), road().isOpenStage(STAGE + 1)]).toEqual([3, true]);
  // He had fought twice before, so this is his third time.
  expect(road().getGodUseCount(first)).toBe(3);
});

test('who leaves keeps the wounds of both sides, though the connection breaks', async () => {
  const player = await onRoad();
  const { fight, gods, monsters } = await beginFight(player);
  const second = gods[1].getFightData().tsLongID;
  gods[1].health.setHp(1);
  // The second in the list stands at place 3, as place 1 is empty. Half of its full 10000 is the
  // 5000 expected below.
  monsters[1].health.setHp(monsters[1].health.getHpMax() / 2);
  // The connection goes before he leaves, so the wounds have to reach the server in spite of that.
  player.loseConnection();
  fight.onBtnLeaveImpl();

  await backOnRoad(player);
  await player.taps(`stage${STAGE}`);
  expect(road().getGodHpInfo(second).hp).toBe(1);
  expect([1, 3].map(place => road().monsterHealth(STAGE, place).hp)).toEqual([0, 5000]);
});

test('the troop is chosen in sight of the wounded and the fallen', async () => {
  const player = await onRoad();
  await player.taps(`stage${STAGE}`, 'To battle');
  const { m_team2 } = player.find('LeavePageBox')!.parent as FormationView;
  const heads = [m_team2.m_icon20, m_team2.m_icon21].map(({ m_item }) => m_item);
  // The first head is marked as fallen, and the second isn't.
  expect(heads.map(head => head.m_god_dead_img.visible)).toEqual([true, false]);
});

test('who leaves before the fight has begun is not healed by that', async () => {
  const player = await onRoad();
  await player.taps(`stage${STAGE}`, 'To battle');
  // With an empty beginFight the gods stand on the field, but the fight never starts, which holds
  // open the moment in which the player leaves.
  const prepare = vi.spyOn(OverRoadFight.prototype, 'beginFight').mockImplementation(() => {});
  await player.tap('fight');
  await player.until(() => prepare.mock.calls.length, 'the gods');
  // The prototype is shared by all these fights, so the method comes back as soon as the moment is
  // reached.
  prepare.mockRestore();
  const fight = fights.center?.tempFight as OverRoadFight;
  const [first] = fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY, DEAD_TOO);
  const id = first.getFightData().tsLongID;
  fight.onBtnLeaveImpl();
  await backOnRoad(player);
  // The 0.62 of his health with which he came, out of 10000, and not the full value.
  expect(road().getGodHpInfo(id).hp).toBe(6200);
});

test("the chapters' rules, and the stars that the client counts", async () => {
  const { fight, gods } = await beginFight(await onRoad());
  const [first, second] = gods;
  // Measures the change and not the value, because the rules are applied to the same gods one
  // after another.
  const attackLostBy = (rule: () => void) => {
    const before = first.getFightData().additions.addAttackPer;
    rule();
    return before - first.getFightData().additions.addAttackPer;
  };
  const elements = new Set(gods.map(god => god.fightDataGetter?.getElement())).size;
  const { handleAttrReduce, handleAttrReduceType5, handleSceneType4 } = OverRoadFightUtil;
  // Each has fought twice.
  expect(attackLostBy(() => handleAttrReduce(gods, { q_type: 2, q_param: 2000 }))).toBe(4000);
  // Two fights at 7000 would make 14000, but the loss stops at 10000.
  expect(attackLostBy(() => handleAttrReduce(gods, { q_type: 2, q_param: 7000 }))).toBe(10000);
  // The loss grows with the number of different elements in the troop: three of them would cost
  // 4500.
  expect(attackLostBy(() => handleAttrReduceType5(gods, { q_type: 5, q_param: 1500 }))).toBe(1500 * elements);

  // The one who is passed in keeps his share of 0.62, while the second loses 1500 parts of 10000
  // and falls to 0.85.
  handleSceneType4(fight, first, { q_type: ChapterRule.sharedLoss, q_param: 1500 });
  expect([share(first), share(second)].map(part => part.toFixed(2))).toEqual(['0.62', '0.85']);

  // Gives all gods the same share of health and returns, for each condition of the stage, whether
  // it is met.
  const metAt = (part: number) => {
    for (const god of gods) god.health.setHp(god.health.getHpMax() * part);
    return OverRoadStarCounter.exit(fight, q_transcend_stage.get(7112)!).inputs.map(input => input.finish);
  };
  // Half is the border of the first condition: 0.4999 misses it and 0.501 meets it. The second is
  // met both times.
  expect([metAt(0.4999), metAt(0.501)]).toEqual([
    [false, true],
    [true, true],
  ]);
});

test('stages are shown when the server has told their chapter, also to who comes back', async () => {
  const player = await onRoad();
  // Slower answers open a gap between the tap and the server's word, in which no stage may be
  // shown.
  outside.delay = 40;
  await player.tap('chapter3');
  expect(player.find(`stage${STAGE}`)).toBeUndefined();
  await player.until(() => player.find('stage7121'), 'the third chapter');
  closeAll();
  outside.delay = 10;
  openPage(PageUIType.transcendRoad);
  // Either part proves that the page is up, so what is missing in the next line is missing for
  // want of an answer and not of a page.
  await player.until(() => player.find('stageInfo') || player.find('topList'), 'the road');
  for (const early of ['stage7121', 'arrowRight', 'box_0']) expect(player.find(early)).toBeUndefined();
  await player.until(() => player.find(`stage${STAGE}`), 'the chapter in progress');
  // The delay is kept in a shared object and mustn't slow down the tests that follow.
  outside.delay = 1;
});

test('another chapter begins only when the one in progress is given up; boxes and rewards are claimed', async () => {
  const player = await onRoad();
  await player.taps('chapter3', 'stage7122');
  expect(player.text()).toContain('Win the stage before it first.');
  await player.taps('stage7121');
  // The first tap only raises the question whether to give up the other chapter; the stage opens
  // after "OK" and a second tap.
  expect(isOpen(Type.TsrStageDlg)).toBe(false);
  await player.taps('OK', 'stage7121');
  // The reset names the chapter that is given up, 2, and not the one that is begun.
  expect(player.sent(ReqTranscendResetMsg).map(one => one.chapterId)).toEqual([2]);
  expect(isOpen(Type.TsrStageDlg)).toBe(true);

  await player.taps(
    'closeBtn',
    'box_2',
    'Tap anywhere to go on',
    'reward',
    'Claim all',
    'Tap anywhere to go on',
  );
  // The boxes on screen are counted from 0 and their states from 1, so box_2 is asked for as 3.
  expect([road().getBoxState(3), road().getRedPoint(1)]).toEqual([true, false]);
});

test('a player who lets a fight be looks on at the chapter that he has chosen since', async () => {
  const player = await onRoad();
  await player.taps(`stage${STAGE}`, 'To battle');
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation');
  // The formation is closed without a fight, and this mustn't lead the player back to the former
  // chapter later.
  closeDialogByType(Type.SelectGodPage);
  await player.taps('chapter3', 'reward');
  await player.wait(1000);
  expect(player.find('stage7121')).toBeDefined();
});

describe('the bar of the stars', () => {
  // Eight targets at 3, 6, 9 and so on up to 24 stars make two groups of four.
  const targets = [1, 2, 3, 4, 5, 6, 7, 8].map(q_key => ({ q_key, q_stars: 3 * q_key, q_reward: '' }));

  // With 7 stars the next target is 9, a third of the way from 6, so the bar stands at 73 + 39 / 3
  // = 86. With 13 it is a third of the way from 12 to 15 in the second group: 33 / 3 = 11. If box
  // 2 still waits, the first group stays and is full at 150.
  test.each([
    { stars: 7, taken: [1, 2], first: 1, value: 86 },
    { stars: 13, taken: [1, 2, 3, 4], first: 5, value: 11 },
    { stars: 13, taken: [1, 3, 4], first: 1, value: 150 },
    { stars: 0, taken: [], first: 1, value: 0.00001 },
    { stars: 30, taken: [1, 2, 3, 4, 5, 6, 7, 8], first: 5, value: 150 },
  ])('with $stars stars and the boxes $taken taken', ({ stars, taken, first, value }) => {
    // A taken box may pass as locked here, since groupOf only asks which one is reached.
    const group = groupOf(targets, stars, ({ q_key, q_stars }) =>
      q_stars <= stars && !(taken as number[]).includes(q_key) ? BoxState.reached : BoxState.locked,
    );
    expect([group[0].q_key, barValue(targets, group, stars)]).toEqual([first, value]);
  });
});
