/*
 * Runs the achievements and the chapter tasks, from measuring progress to paying rewards. Progress
 * is worked out afresh from the player's state or his deeds; only claimed ids and the chapter are
 * stored. On entering, the player gets the full list, and after that each settling compares it
 * with what he was last told and sends the differences. Claims therefore only change the state and
 * leave the news of it to the settling.
 */
import { q_officeactive } from '../../../src/data/config/achieveProtoManager';
import { q_chaptertarget, TaskProtoManager } from '../../../src/data/config/tasks/taskTables';
import { TaskKind, TaskStatus } from '../../../src/data/nodes/tasks/taskData';
import * as wire from '../../../src/protocol/tasks';
import type { GoalName } from '../../content/tasks';
import { doneStage } from '../campaign';
import { on, onEnter, onSettle, type Turn } from '../handlers';
import { addHero, camp } from '../heroes';
import { keep, type Player } from '../player';
import { refuse } from '../refuse';
import { hasAllStars } from '../transcend';
import { forVeteran } from '../veteran';
import { award, give } from '../wallet';
import { onAward } from './awards';
import { atBest, mostHeroes } from './best';
import { deedsOf } from './deeds';
import { goalNamed } from './unclaimed';

// Achievements and the tasks of chapters: each is done once.

const own = keep('milestones', () => ({ claimed: [] as number[], chapter: 1, isFinished: false }));

/**
 * The columns that achievement rows and chapter rows share, so that both go through the same code.
 */
interface Milestone {
  type: number;
  modelId: number;
  q_activetype: number;
  q_value: string;
  q_reward: string;
  /**
   * Empty when the task brings no hero; otherwise the hero's id as text.
   */
  q_reward_god: string;
}

/** Goals that are measured. The others count deeds. */
const measures: Partial<Record<GoalName, (player: Player, value: number) => number>> = {
  level: player => player.level,
  heroes: mostHeroes,
  heroLevel: atBest('heroLevel', player => Math.max(0, ...camp(player).heroes.map(hero => hero.level))),
  stage: doneStage,
  // The goal's value is a chapter number. Returning that number, or 0, makes the progress either
  // complete or nothing: for chapter 3 it is 3 or 0.
  transcend: (player, chapter) => (hasAllStars(player, chapter) ? chapter : 0),
};

const chapterTasks = (player: Player): Milestone[] =>
  TaskProtoManager.Instance.get_q_chaptertasks(own(player).chapter).map(row => ({
    ...row,
    type: TaskKind.chapter,
    modelId: row.id,
  }));

const milestones = (player: Player): Milestone[] => [
  ...q_officeactive.values().map(row => ({ ...row, type: TaskKind.achievement, modelId: row.q_id })),
  ...chapterTasks(player),
];

function infoOf({ player, world }: Turn, { type, modelId, q_activetype, q_value }: Milestone) {
  const [goal, wanted] = [goalNamed(q_activetype), Number(q_value)];
  // A measure goes before the deeds, and one that yields 0 stays 0. The result is capped at the
  // goal, so 12 heroes for a goal of 10 are told as 10.
  const value = Math.min(measures[goal]?.(player, wanted) ?? deedsOf(player, world).ever[goal] ?? 0, wanted);
  const reached = value >= wanted ? TaskStatus.claimable : TaskStatus.running;
  // Claimed ids of both kinds share one list, and only the id is compared, so an achievement and a
  // chapter task must not have the same id.
  const status = own(player).claimed.includes(modelId) ? TaskStatus.over : reached;
  return new wire.TaskInfo({ type, modelId, status, params: [new wire.TaskParamInfo({ key: 0, value })] });
}

const told = new WeakMap<Player, Map<number, wire.TaskInfo>>();

onEnter(turn => {
  const tasks = milestones(turn.player).map(task => infoOf(turn, task));
  told.set(turn.player, new Map(tasks.map(task => [task.modelId, task])));
  turn.send(new wire.ResTaskInfosMsg({ tasks }));
});

onSettle(turn => {
  const known = told.get(turn.player);
  // Before the player has entered there is no list to compare with.
  if (!known) return;
  for (const info of milestones(turn.player).map(task => infoOf(turn, task))) {
    const before = known.get(info.modelId);
    known.set(info.modelId, info);
    // Tasks not told before turn up when the player moves on to the next chapter.
    if (!before) turn.send(new wire.ResAddNewTaskMsg({ info }));
    else {
      if (before.params[0].value !== info.params[0].value) turn.send(new wire.ResTaskParamsChangeMsg(info));
      const sclient = Number(info.status === TaskStatus.over);
      if (before.status !== info.status) turn.send(new wire.ResTaskStatusChangeMsg({ ...info, sclient }));
    }
  }
});

function payTask(turn: Turn, id: number): void {
  const task = milestones(turn.player).find(({ modelId }) => modelId === id);
  if (!task || infoOf(turn, task).status !== TaskStatus.claimable) {
    refuse(turn);
    return;
  }
  // From here on `infoOf` gives the status as over, which the next settling sends to the client.
  own(turn.player).claimed.push(id);
  give(turn, task.q_reward, { shownBy: wire.ResTaskStatusChangeMsg });
  if (task.q_reward_god) addHero(turn, Number(task.q_reward_god));
}
onAward(TaskKind.achievement, payTask);
onAward(TaskKind.chapter, payTask);

on(wire.ReqChapterTaskInfoMsg, ({ player, send }) => {
  const { chapter, isFinished } = own(player);
  send(new wire.ResChapterTaskInfoMsg({ chapterId: chapter, state: Number(isFinished) }));
});

on(wire.ReqChapterTaskRewardMsg, (turn, { chapterId }) => {
  const story = own(turn.player);
  const isDone = chapterTasks(turn.player).every(({ modelId }) => story.claimed.includes(modelId));
  if (chapterId !== story.chapter || story.isFinished || !isDone) return;
  award(turn, q_chaptertarget.get(chapterId)?.q_reward ?? '');
  // Chapters must be numbered without gaps, as the first missing number ends the story. The reply
  // then carries the next chapter, or the last one again.
  if (q_chaptertarget.find(chapterId + 1)) story.chapter++;
  else story.isFinished = true;
  turn.send(new wire.ResChapterTaskRewardMsg({ chapterId: story.chapter }));
});

forVeteran(({ player }) => {
  // The chapter must be set first, because `chapterTasks` on the next line reads it.
  own(player).chapter = q_chaptertarget.size();
  own(player).claimed = [chapterTasks(player)[0].modelId, q_officeactive.keys()[1]];
});
