/*
 * Turns a castle's counters into task progress and pays out the awards. Progress isn't stored:
 * infoOf works it out from the castle each time, and claimedTasks alone remembers what was paid.
 * Players get the whole list on entering and again from reportTasks when their score has changed.
 */
import { q_battleroyal_task, TaskGoal, type TaskRow } from '../../../src/data/config/battleRoyale/tables';
import { TaskKind, TaskStatus } from '../../../src/data/nodes/tasks/taskData';
import * as wire from '../../../src/protocol/tasks';
import { onEnter } from '../handlers';
import { refuse } from '../refuse';
import { onAward } from '../tasks/awards';
import { give } from '../wallet';
import { type Castle, type Season, seasonOf } from './season';

// The tasks of a season count what a castle has done, and begin anew with the next.

function infoOf(castle: Castle, { q_id, q_type, q_num }: TaskRow): wire.TaskInfo {
  const done: Record<number, number> = {
    [TaskGoal.mined]: castle.mined,
    [TaskGoal.kills]: castle.kills,
    [TaskGoal.plundered]: castle.plundered,
  };
  // Progress stops at the goal: 12 kills for a goal of 10 show as 10 and make the task claimable.
  // A claimed task is over whatever the count.
  const value = Math.min(done[q_type], q_num);
  const reached = value < q_num ? TaskStatus.running : TaskStatus.claimable;
  const status = castle.claimedTasks.includes(q_id) ? TaskStatus.over : reached;
  return new wire.TaskInfo({
    type: TaskKind.battleRoyale,
    modelId: q_id,
    status,
    params: [new wire.TaskParamInfo({ key: 0, value })],
  });
}

const tasksOf = (castle: Castle) =>
  new wire.ResTaskInfosMsg({ tasks: q_battleroyal_task.values().map(row => infoOf(castle, row)) });

/** Every deed that tasks count changes the score. */
const toldScores = new WeakMap<Castle, number>();

export function reportTasks(season: Season): void {
  for (const castle of season.standing) {
    // A castle not yet reported has no entry, so its first report goes out even at score 0.
    if (castle.isRobot || toldScores.get(castle) === castle.score) continue;
    toldScores.set(castle, castle.score);
    season.tell(castle, tasksOf(castle));
  }
}

onEnter(({ world, player, send }) => {
  const castle = seasonOf(world)?.standingCastle(player.id);
  if (castle) send(tasksOf(castle));
});

onAward(TaskKind.battleRoyale, (turn, modelId) => {
  // Looks among all castles, so a lord whose castle fell can still claim what he had reached.
  const castle = seasonOf(turn.world)?.castles.get(turn.player.id);
  const row = q_battleroyal_task.find(modelId);
  if (!castle || !row || infoOf(castle, row).status !== TaskStatus.claimable) return refuse(turn);
  // Marked before the award is given and before infoOf runs again, so that the reply below says
  // over and a second claim is refused.
  castle.claimedTasks.push(modelId);
  give(turn, row.q_awards, { shownBy: wire.ResTaskStatusChangeMsg });
  turn.send(new wire.ResTaskStatusChangeMsg({ ...infoOf(castle, row), sclient: 1 }));
});
