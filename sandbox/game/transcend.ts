/*
 * Runs a climb through chapters of fights in which the health of heroes and monsters is kept
 * between fights. Joining a stage makes it the one fought for and ties the climb to its chapter;
 * the messages that save health or report a win act on that stage and are ignored when there is
 * none. A win records the conditions met as lasting stars, while the climb is dropped by a reset
 * or once its chapter has all stars. Stars open chapters, stages and targets, and a chapter that
 * somebody has passed holds a reward for each player.
 */
import {
  q_transcend_main,
  q_transcend_stage,
  q_transcend_stars,
  TsrProtoMgr,
} from '../../src/data/config/voyage/tsrProtoMgr';
import { PassReward, STARS_OF_STAGE, TsrRedPoint } from '../../src/data/nodes/voyage/tsrDataNode';
import type { Health } from '../../src/data/troops/health';
import * as wire from '../../src/protocol/transcend';
import { ResSglZoneCountDownMsg } from '../../src/protocol/zoneFight';
import { SglZoneAbilityBean } from '../../src/protocol/zoneRecords';
import { STAGES_OF_CHAPTER, stageId, WIN_CONDITION } from '../content/transcend';
import { TRANSCEND_TROOP } from '../content/troops';
import { zoneId } from '../content/zones';
import { badge } from './badges';
import { doneStage } from './campaign';
import { endFight, prepareFight } from './fights';
import { on, type Turn } from './handlers';
import { camp, MAIN_TROOP, troopOf } from './heroes';
import { roleOf } from './people';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award } from './wallet';

const TRANSCEND_ROAD = 1605;
const SECONDS = 90;
/** So many chapters a neighbour has passed before anybody came. */
const PASSED_BY_NEIGHBOURS = 2;

/** The climb through one chapter. A reset forgets it. */
const newClimb = () => ({
  chapter: 0,
  won: [] as number[],
  gods: {} as Record<string, Health>,
  uses: {} as Record<string, number>,
  /** By stage and place. */
  monsters: {} as Record<number, Record<number, Health>>,
});

/**
 * Only `climb` is thrown away by a reset; stars, visits and claimed rewards outlive it. Chapter 0
 * and stage 0 stand for none, and the handlers below test for them.
 */
const road = keep('transcend', () => ({
  climb: newClimb(),
  /** The stage that is fought for. */
  stage: 0,
  /** The best that was reached, by stage. */
  conditions: {} as Record<number, number[]>,
  visits: {} as Record<number, number>,
  targets: [] as number[],
  passRewards: [] as number[],
}));

const tables = TsrProtoMgr.Instance;
const stagesOf = (chapter: number) => (tables.chapterDic.get(chapter) ?? []).map(({ q_key }) => q_key);
const metIn = (player: Player, stage: number) => road(player).conditions[stage] ?? [];
/**
 * Every met condition is one star, so stages with 2 and 1 conditions make 3 stars.
 */
const starsOf = (player: Player) => Object.values(road(player).conditions).flat().length;
/**
 * A chapter without stages counts as complete, because `every` is true for an empty list.
 */
export const hasAllStars = (player: Player, chapter: number) =>
  stagesOf(chapter).every(stage => metIn(player, stage).length === STARS_OF_STAGE);
/**
 * For a chapter that is not being climbed this gives an empty climb that is stored nowhere, so use
 * the result for reading only: a write to it could be lost.
 */
const climbIn = (player: Player, chapter: number) =>
  road(player).climb.chapter === chapter ? road(player).climb : newClimb();

/**
 * The first stage is open, and each later one needs the stage before it won in this climb. With
 * stages A, B, C and only A won, A and B are open. Stars from earlier climbs do not help until the
 * chapter has all of them, which opens every stage.
 */
function openStages(player: Player, chapter: number): number[] {
  const { won } = climbIn(player, chapter);
  const stages = stagesOf(chapter);
  return hasAllStars(player, chapter)
    ? stages
    : stages.filter((_, i) => i === 0 || won.includes(stages[i - 1]));
}

const openChapters = (player: Player) =>
  q_transcend_main
    .values()
    .filter(
      ({ q_needStageId, q_needStars }) =>
        doneStage(player) >= q_needStageId && starsOf(player) >= q_needStars,
    )
    .map(({ q_key }) => q_key);

/**
 * The early chapters use the chapter number as an index into the neighbours, so they are passed
 * from the start. For later ones it takes the first player in the world's list with any condition
 * met on the chapter's last stage, and gives undefined if there is none.
 */
function firstClimber({ world }: Turn, chapter: number): Player | undefined {
  if (chapter <= PASSED_BY_NEIGHBOURS) return world.neighbours[chapter];
  return world.players.find(player => metIn(player, stagesOf(chapter).at(-1) ?? 0).length);
}

/**
 * A chapter waits when somebody has passed it and this player has not claimed it; the player need
 * not have passed it.
 */
const waitingRewards = (turn: Turn) =>
  q_transcend_main
    .keys()
    .filter(chapter => firstClimber(turn, chapter) && !road(turn.player).passRewards.includes(chapter));

const redInfos = (turn: Turn) =>
  waitingRewards(turn).map(id => new wire.TranscendRedInfo({ type: TsrRedPoint.passRewards, id }));

const targetInfo = (player: Player) =>
  new wire.TranscendTargetInfo({ stars: starsOf(player), targetIds: road(player).targets });

on(wire.ReqTranscendInfoMsg, turn => {
  const { player, send } = turn;
  send(
    new wire.ResTranscendInfoMsg({
      nowChapterId: road(player).climb.chapter,
      // The first chapter is always shown, so it is always open.
      openChapters: [...new Set([1, ...openChapters(player)])],
      fullChapters: q_transcend_main.keys().filter(chapter => hasAllStars(player, chapter)),
      targetInfo: targetInfo(player),
      redInfos: redInfos(turn),
    }),
  );
});

on(wire.ReqTranscendChapterInfoMsg, ({ player, send }, { chapterId }) => {
  // The visit is counted before the reply is built, so the first request already reports 1.
  const { visits } = road(player);
  // Looking at another chapter than the one being climbed shows no used heroes and no saved
  // health.
  const { gods, uses } = climbIn(player, chapterId);
  visits[chapterId] = (visits[chapterId] ?? 0) + 1;
  const chapterInfo = new wire.TranscendChapterInfo({
    chapterId,
    enterCnt: visits[chapterId],
    openStages: openStages(player, chapterId),
    godAbilitys: Object.entries(gods).map(
      ([id, health]) => new SglZoneAbilityBean({ ...health, id: BigInt(id) }),
    ),
    godsUseCnt: Object.entries(uses).map(
      ([id, cnt]) => new wire.TranscendGodCntInfo({ godId: BigInt(id), cnt }),
    ),
    stageSimpleInfo: stagesOf(chapterId).map(
      stage => new wire.TranscendStageSimpleInfo({ stageId: stage, passConditions: metIn(player, stage) }),
    ),
  });
  send(new wire.ResTranscendChapterInfoMsg({ chapterInfo }));
});

on(wire.ReqTranscendStageInfoMsg, ({ player, send }, { stageId }) => {
  // Monsters are saved under the stage id, so no chapter check is needed. Object keys are strings,
  // hence the `+place` below.
  const saved = road(player).climb.monsters[stageId] ?? {};
  const monAbilitys = Object.entries(saved).map(
    ([place, health]) =>
      new wire.MonElfShowAbility({ id: +place, pos: +place, ability: new SglZoneAbilityBean(health) }),
  );
  const passConditions = metIn(player, stageId);
  // The flag turns 1 with the first condition met, and from then on a join no longer offers the
  // stage's first-win reward.
  const rewardFlag = Number(passConditions.length > 0);
  const stageInfo = new wire.TranscendStageInfo({ stageId, rewardFlag, passConditions, monAbilitys });
  send(new wire.ResTranscendStageInfoMsg({ stageInfo }));
});

on(wire.ReqTranscendResetMsg, ({ player, send }, { chapterId }) => {
  // Only the chapter being climbed can be reset; for any other the reply goes out and nothing
  // changes.
  if (road(player).climb.chapter === chapterId) road(player).climb = newClimb();
  send(new wire.ResTranscendResetMsg({ chapterId }));
});

// rewards

on(wire.ReqTranscendGetTargetMsg, (turn, { targetId }) => {
  const { player, send } = turn;
  const target = q_transcend_stars.find(targetId);
  // An unknown, unreached or already taken target changes nothing, and the reply then shows the
  // state as it was.
  if (target && starsOf(player) >= target.q_stars && !road(player).targets.includes(targetId)) {
    road(player).targets.push(targetId);
    award(turn, target.q_reward);
  }
  send(new wire.ResTranscendGetTargetMsg({ targetInfo: targetInfo(player) }));
});

on(wire.ReqTranscendRolePassInfoMsg, turn => {
  const passInfos = q_transcend_main.keys().flatMap(chapterId => {
    const climber = firstClimber(turn, chapterId);
    // Chapters without a climber are left out below, so a chapter that is listed but not waiting
    // must have been claimed.
    const passRewardState = waitingRewards(turn).includes(chapterId) ? PassReward.waiting : PassReward.taken;
    return climber
      ? new wire.TranscendChapterRolePassInfo({ chapterId, role: roleOf(climber), passRewardState })
      : [];
  });
  turn.send(new wire.ResTranscendRolePassInfoMsg({ passInfos }));
});

badge(TRANSCEND_ROAD, turn => waitingRewards(turn).length);

on(wire.ReqTranscendGetPassRewardMsg, turn => {
  // The list is fixed before the claims are stored. The red infos in the reply are worked out
  // afterwards and so no longer name these chapters.
  const chapterIds = waitingRewards(turn);
  if (!chapterIds.length) return refuse(turn);
  road(turn.player).passRewards.push(...chapterIds);
  // The goods of several chapters are joined with `;` into one string, so they are awarded in a
  // single call.
  award(turn, chapterIds.map(chapter => q_transcend_main.find(chapter)?.q_reward).join(';'));
  turn.send(
    new wire.ResTranscendGetPassRewardMsg({ chapterIds }),
    new wire.ResTranscendUpdateRedInfosMsg({ redInfos: redInfos(turn) }),
  );
});

// a stage's fight

on(wire.ReqTranscendJoinFBMsg, (turn, { stageId: id }) => {
  const { player, send } = turn;
  const own = road(player);
  const stage = q_transcend_stage.find(id);
  // The stage must exist, belong to the climbed chapter (or to any chapter while none is climbed,
  // which is 0) and be open. Existence is tested first because the other tests read `q_chapter`.
  if (
    !stage ||
    ![0, stage.q_chapter].includes(own.climb.chapter) ||
    !openStages(player, stage.q_chapter).includes(id)
  )
    return refuse({ send });
  // This is read at the join, because the win handler stores the conditions before it ends the
  // fight, and the list would then no longer be empty.
  const isFirstWin = !metIn(player, id).length;
  // The climb changes only when this runs, so a refused join leaves stage, chapter and use counts
  // alone.
  const begin = () => {
    own.stage = id;
    own.climb.chapter = stage.q_chapter;
    // Places in the troop may be empty. Each hero in it counts one more use, whether the fight is
    // won or lost.
    for (const hero of troopOf(player, TRANSCEND_TROOP))
      if (hero) own.climb.uses[String(hero.id)] = (own.climb.uses[String(hero.id)] ?? 0) + 1;
    return [new ResSglZoneCountDownMsg({ countDown: SECONDS })];
  };
  const win = () => (isFirstWin ? stage.q_reward : '');
  prepareFight(turn, { zone: zoneId('copyTsr'), place: id, begin, win, namesHeroes: true }, [
    TRANSCEND_TROOP,
  ]);
});

on(wire.ReqTranscendSaveAbilityMsg, ({ player }, { godAbility, monAbility }) => {
  const { climb, stage } = road(player);
  if (!stage) return;
  // The stage's monsters are replaced as a whole, so a place missing from the message is
  // forgotten. Heroes are merged instead: one who is not named keeps the health saved earlier.
  const monsters: Record<number, Health> = (climb.monsters[stage] = {});
  for (const { id, hp, anger } of godAbility) climb.gods[String(id)] = { hp, anger };
  for (const { pos, ability } of monAbility) monsters[pos] = { hp: ability.hp, anger: ability.anger };
});

on(wire.ReqTranscendWinFBMsg, (turn, { doneConditions }) => {
  const { player } = turn;
  const own = road(player);
  const { stage, climb } = own;
  // The stage is set to 0 below, so a second win message for the same fight ends here.
  if (!stage) return;
  const met = [WIN_CONDITION, ...doneConditions];
  own.stage = 0;
  // Old and new conditions are merged without duplicates: [a, b] and [a, c] make [a, b, c]. The
  // cut keeps the length from passing STARS_OF_STAGE, which `hasAllStars` compares for equality.
  own.conditions[stage] = [...new Set([...metIn(player, stage), ...met])].slice(0, STARS_OF_STAGE);
  // Winning a stage again may add it twice, which does no harm as the list is only searched.
  climb.won.push(stage);
  delete climb.monsters[stage];
  // This has to follow the storing of the conditions, since it counts them. The new climb has
  // chapter 0, which lets the player join any open chapter next.
  if (hasAllStars(player, climb.chapter)) own.climb = newClimb();
  endFight(turn, true, { conditions: met.join() });
});

/** He has all stars of the first chapter, and is in the middle of the second. */
forVeteran(({ player }) => {
  const own = road(player);
  const heroes = camp(player).troops[MAIN_TROOP];
  const passed = [...stagesOf(1), stageId(2, 1), stageId(2, 2)];
  for (const stage of passed) {
    const conditions = tables.conditionsOf(q_transcend_stage.find(stage)).map(({ q_key }) => q_key);
    // Positions count from 0. If chapter 1 has STAGES_OF_CHAPTER stages, the first stage of
    // chapter 2 sits exactly at that position and still gets all stars; only the second one gets
    // 2.
    own.conditions[stage] = conditions.slice(
      0,
      passed.indexOf(stage) > STAGES_OF_CHAPTER ? 2 : STARS_OF_STAGE,
    );
  }
  own.visits = { 1: 9, 2: 4 };
  own.targets = [1, 2];
  // A copy, so that changing one troop in place leaves the other as it is.
  camp(player).troops[TRANSCEND_TROOP] = [...heroes];
  own.climb = {
    chapter: 2,
    won: passed.slice(STAGES_OF_CHAPTER),
    gods: { [String(heroes[0])]: { hp: 6200, anger: 4000 } },
    uses: Object.fromEntries(heroes.map(id => [String(id), 2])),
    monsters: { [stageId(2, 3)]: { 1: { hp: 0, anger: 0 }, 2: { hp: 4500, anger: 7000 } } },
  };
});
