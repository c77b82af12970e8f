/*
 * Answers the client's voyage requests about the warship, its resources and the task rewards, all
 * from one kept record per player. Stored resources are never written down: they are worked out
 * from the time since the last collection, and collecting moves that time forward. Part levels
 * choose the table rows that set output, room and upgrade price. Upgrades raise a task counter
 * here, and the treasure map raises another through the same function.
 */
import {
  EShipPartType,
  q_voyage_award,
  SailRobProtoMgr,
} from '../../../src/data/config/voyage/sailRobProtoMgr';
import { TroopGroup, TroopIndex } from '../../../src/data/troops/troopIndex';
import { HOUR, MINUTE } from '../../../src/framework/utils/durations';
import { PersonalNoticeMsg } from '../../../src/protocol/notice';
import * as wire from '../../../src/protocol/voyage';
import { PEARL, SailTask, TOP_PART_LEVEL, voyagePrompts, WOOD } from '../../content/voyage';
import { on, type Turn } from '../handlers';
import { camp, oneOfEachKind } from '../heroes';
import { keep, type Player, passedSince } from '../player';
import { notify } from '../refuse';
import { forVeteran } from '../veteran';
import { give, giveInPassing, pay } from '../wallet';

// The player's ship, what it stores, and his tasks.

const PART_TYPES = Object.values(EShipPartType);

const ship = keep('ship', () => ({
  levels: {} as Record<number, number>,
  /** When the store was last empty. */
  emptied: 0,
  counts: {} as Record<number, number>,
  claimed: [] as number[],
}));

/**
 * A part that was never upgraded has no entry and counts as level 1.
 */
const levelOf = (player: Player, type: number) => ship(player).levels[type] ?? 1;
const rowOf = (player: Player, type: number) =>
  SailRobProtoMgr.Instance.get_q_voyage_ship(type, levelOf(player, type));
export const valuesOf = (player: Player, type: number) =>
  rowOf(player, type)?.q_param1.split(';').map(Number) ?? [];

export const warship = (level: (type: number) => number) =>
  new wire.WarshipBean({
    parts: PART_TYPES.map(type => new wire.ShipPartAttBean({ type, lv: level(type) })),
  });

/**
 * The order matters: wood comes first and pearls second, as in the lists that the part rows yield.
 */
export const asGoods = ([wood, pearls]: readonly number[]) => `${WOOD},${wood};${PEARL},${pearls}`;

export function gain(turn: Turn, amounts: readonly number[]): void {
  give(turn, asGoods(amounts), { shownBy: PersonalNoticeMsg });
  notify(turn, voyagePrompts.gained, ...amounts);
}

export function countTask(turn: Turn, task: number): void {
  const { counts } = ship(turn.player);
  counts[task] = (counts[task] ?? 0) + 1;
}

function stored({ player, world }: Turn): number[] {
  // A record that still has 0 is treated as emptied an hour ago, so a new ship holds an hour's
  // output. Without this the time would run from 0 and fill the store at once.
  ship(player).emptied ||= world.now() - HOUR;
  const minutes = Math.floor(passedSince(ship(player), 'emptied', world.now()) / MINUTE);
  const room = valuesOf(player, EShipPartType.DEPOT);
  // Each resource is capped by itself: an output of 3 over 60 minutes makes 180, but room for 100
  // leaves 100.
  return valuesOf(player, EShipPartType.PADDLE).map((output, i) => Math.min(output * minutes, room[i]));
}

on(wire.ReqWarshipMsg, ({ player, send }) =>
  send(new wire.ResWarshipMsg({ warship: warship(type => levelOf(player, type)) })),
);

on(wire.ReqCurResourcesMsg, turn =>
  turn.send(new wire.ResCurResourcesMsg({ resBean: new wire.ResourcesBean({ resources: stored(turn) }) })),
);

on(wire.ReqUWGetTaskInfoMsg, ({ player, send }) => {
  const { counts, claimed } = ship(player);
  const taskTypeValues = Object.entries(counts).map(
    ([type, value]) => new wire.UWTaskBean({ taskType: Number(type), value }),
  );
  send(new wire.ResUWGetTaskInfoMsg({ taskTypeValues, doneTasks: claimed }));
});

on(wire.ReqShipPartMsg, (turn, { type }) => {
  const row = rowOf(turn.player, type);
  // Paying comes last because it takes the price at once. The row is that of the present level, so
  // its price is for leaving that level.
  if (!row || row.q_level >= TOP_PART_LEVEL || !pay(turn, row.q_upgrade)) return;
  const lv = (ship(turn.player).levels[type] = row.q_level + 1);
  turn.send(new wire.ResShipPartMsg({ shipPart: new wire.ShipPartAttBean({ type, lv }) }));
  countTask(turn, SailTask.upgrade);
});

on(wire.ReqGetResourcesMsg, turn => {
  const amounts = stored(turn);
  // With nothing to collect the clock stays as it is, so a minute already begun goes on counting.
  if (!amounts.some(Boolean)) return;
  // The amounts have to be read before this. Collecting after 90 seconds brings one minute's
  // output, and the other 30 seconds are dropped.
  ship(turn.player).emptied = turn.world.now();
  gain(turn, amounts);
});

on(wire.ReqUWGetTaskRewardMsg, (turn, { taskId }) => {
  const { counts, claimed } = ship(turn.player);
  const task = q_voyage_award.get(taskId);
  // Claiming doesn't use up the counter, so one total can satisfy several tasks of the same type.
  if (!task || (counts[task.q_type] ?? 0) < task.q_num || claimed.includes(taskId)) return;
  claimed.push(taskId);
  giveInPassing(turn, task.q_award);
  turn.send(new wire.ResUWGetTaskRewardMsg({ doneTasks: [taskId] }));
});

forVeteran(({ player, world }) => {
  const { troops } = camp(player);
  const levels = Object.fromEntries(PART_TYPES.map(type => [type, 3]));
  // The tasks that 12 upgrades fulfil are marked as claimed too, so none of them is left to
  // collect.
  Object.assign(ship(player), {
    levels,
    emptied: world.now() - HOUR,
    counts: { [SailTask.upgrade]: 12 },
    claimed: q_voyage_award
      .values()
      .filter(({ q_type, q_num }) => q_type === SailTask.upgrade && q_num <= 12)
      .map(({ q_id }) => q_id),
  });
  const crew = oneOfEachKind(player)
    .sort((a, b) => b.level - a.level)
    .map(hero => hero.id);
  troops[TroopIndex.seaBoss] = crew.slice(0, 5);
  // The first attack troop gets heroes 1 to 5 by level, the second 6 to 10.
  for (const i of [0, 1]) troops[TroopGroup.voyageAttack[i]] = crew.slice(5 * i, 5 * i + 5);
  // His best are at sea, and copies are free for stars.
  troops[TroopGroup.voyageDefence[0]] = crew.slice(5, 10);
});
