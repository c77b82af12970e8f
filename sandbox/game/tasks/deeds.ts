import { dailyCopyOf } from '../../../src/data/config/copies/dailyCopies';
import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { TaskFunction } from '../../../src/data/nodes/tasks/taskNode';
import { END_PANELS, type EndPanelMsg, endStatusOf } from '../../../src/data/zoneFights/endPanels';
import * as wire from '../../../src/protocol';
import type { WireMessage } from '../../../src/protocol/wire';
import { levelOfFunction } from '../../content/functions';
import type { Deed } from '../../content/tasks';
import { allBossesBeaten } from '../campaign';
import { onTold, type Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { keep, type Player } from '../player';
import type { World } from '../world';
import { type Counts, unclaimedOfDay, unclaimedOfWeek } from './unclaimed';

// What a player has done, as far as tasks count it. It is read from what the server tells him.

/** The first day of 1970 was a Thursday, and weeks begin on Mondays. */
const THURSDAY = 3;
export const weekOf = (world: World) => Math.floor((world.day + THURSDAY) / 7);
export const weekEnd = (world: World) => world.beginOf(7 * (weekOf(world) + 1) - THURSDAY);

const newPeriod = (period: number) => ({
  period,
  deeds: {} as Counts,
  /** The tasks and the boxes that are claimed. */
  tasks: [] as number[],
  boxes: [] as number[],
});

const book = keep('deeds', () => ({ ever: {} as Counts, day: newPeriod(0), week: newPeriod(0) }));

const dayEnds: ((turn: Turn) => void)[] = [];

/** Runs as on the last day that a player was there, before its deeds are forgotten. What the step sends reaches nobody. */
export function onDayOver(step: (turn: Turn) => void): void {
  dayEnds.push(step);
}

const hasTasks = ({ level }: Player) => level >= levelOfFunction(TaskFunction.button);

export function deedsOf(player: Player, world: World) {
  const own = book(player);
  if (own.day.period !== world.day) {
    // One that is still to come was begun while the machine's clock ran ahead.
    if (own.day.period && own.day.period < world.day)
      world.relive(own.day.period, () => {
        for (const step of dayEnds) step({ player, world, send() {} });
      });
    if (hasTasks(player)) leftOver(player, 'Tasks of the day', unclaimedOfDay(own.day));
    // Who stays over midnight has come on the new day, too.
    own.day = { ...newPeriod(world.day), deeds: { login: 1 } };
  }
  if (own.week.period !== weekOf(world)) {
    if (hasTasks(player)) leftOver(player, 'Tasks of the week', unclaimedOfWeek(own.week));
    own.week = newPeriod(weekOf(world));
  }
  // Who has none left to face has faced enough for every task.
  const bosses = allBossesBeaten(player);
  if (bosses)
    for (const counts of [own.ever, own.day.deeds, own.week.deeds])
      counts.boss = Math.max(counts.boss ?? 0, bosses);
  return own;
}

export function noteDeed(player: Player, world: World, deed: Deed, times = 1): void {
  const { ever, day, week } = deedsOf(player, world);
  for (const counts of [ever, day.deeds, week.deeds]) counts[deed] = (counts[deed] ?? 0) + times;
}

const FIGHTS = {
  copyExped: 'boss',
  copyAthletics: 'arena',
  copyWorldBoss: 'worldBoss',
  sailRob: 'plunder',
  starsMaze: 'stars',
  copyAdventure: 'adventure',
} as const;

export function deedOfFight(zone: number): Deed | undefined {
  if (CopyTypeName.isAbyssZone(zone)) return 'abyss';
  if (dailyCopyOf(zone)) return 'copy';
  return Object.entries(FIGHTS).find(([name]) => CopyTypeName[name as keyof typeof FIGHTS] === zone)?.[1];
}

for (const Panel of END_PANELS) {
  onTold<EndPanelMsg>(Panel, (player, world, panel) => {
    const deed = deedOfFight(endStatusOf(panel).zoneModelId);
    if (deed) noteDeed(player, world, deed);
  });
}

onTold(wire.ResDrawResultMsg, (player, world, { count }) => noteDeed(player, world, 'summon', count));
onTold(wire.ResHuntResultMsg, (player, world, { code, count }) => {
  if (!code) noteDeed(player, world, 'hunt', count);
});

for (const [reply, deed] of [
  [wire.ResMChapterGetBoxRewardMsg, 'idleBox'],
  [wire.ResFastFightingResultMsg, 'quickFight'],
  [wire.ResGoldExchangeMsg, 'gold'],
  [wire.ResStartFerryMsg, 'ferry'],
] as const)
  onTold<WireMessage>(reply, (player, world) => noteDeed(player, world, deed));
