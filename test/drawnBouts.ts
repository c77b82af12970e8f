/*
 * Fights out a bout drawn from a seed, plays its replay and compares the two endings. The tables
 * are opened on import, before a bout can be drawn. Checks run in order and the first fault is the
 * answer; a Coverage passed along with many seeds sums up their verdicts.
 */
import { openTables } from '../sandbox/game/tables';
import { referee, replayed, type Verdict } from '../sandbox/referee';
import { drawBout } from '../sandbox/referee/drawBout';
import { kindOf } from '../src/fight/replay/entryKinds';

openTables();

/** Milliseconds of a frame on devices that play the replays. */
const FRAMES = [33, 16, 50];

/** Says what is wrong with the fight of a seed or with its replay; nothing if all is well. */
export function tryBout(seed: number, coverage?: Coverage): string | undefined {
  try {
    const bout = drawBout(seed);
    const verdict = referee(bout);
    // Counted before the verdict is judged, so a bout with faults is in the tally too.
    coverage?.add(verdict);
    // Seed 4 gives 4 % 3 = 1, so 16 ms. Seeds have to be whole and not negative, or there is no
    // frame.
    return faultOf(verdict, FRAMES[seed % FRAMES.length]);
  } catch (error) {
    return error instanceof Error ? error.stack : String(error);
  }
}

function faultOf(
  { winner, survivors, faults, statistics, replay }: Verdict,
  frame: number,
): string | undefined {
  if (faults.length) return `The fight has logged: ${faults[0]}`;
  const broken = replay.record.find(entry => !entry.flat().every(Number.isFinite));
  if (broken) return `An entry holds what is no number: ${broken}`;
  if (
    replay.otherMsg.injureRecord?.some(row => [row.injure, row.bearInjure, row.cure].includes(null as never))
  )
    return 'The statistics hold what is no number';
  if (!statistics.length) return 'There are no statistics';

  // The round trip through JSON leaves the replay only what survives as text, and shares no
  // objects with the fight.
  const again = replayed(JSON.parse(JSON.stringify(replay)), frame);
  if (again.faults.length) return `The replay has logged: ${again.faults[0]}`;
  const [fought, shown] = [{ winner, survivors }, again].map(
    ending =>
      `team ${ending.winner} wins, ${ending.survivors.map(({ pID, hp, hpMax }) => `${pID}: ${hp}/${hpMax}`).join(', ')}`,
  );
  // Order of survivors and exact hp count as well, not just the winner.
  return fought === shown ? undefined : `In the fight ${fought}\nIn its replay ${shown}`;
}

/** What many fights have brought about. */
export class Coverage {
  /** By the name of their class. */
  readonly entries = new Map<string, number>();
  private readonly durations: number[] = [];
  private won = 0;

  add({ winner, duration, replay }: Verdict) {
    this.durations.push(duration / 1000);
    if (winner === 1) this.won++;
    for (const [, type] of replay.record) {
      const { name } = kindOf(type)![0];
      this.entries.set(name, (this.entries.get(name) ?? 0) + 1);
    }
  }

  toString() {
    // Sorted as numbers; the default order would put 100 before 20.
    const seconds = this.durations.toSorted((a, b) => a - b).map(Math.round);
    const lasted = `${seconds[0]} to ${seconds.at(-1)} seconds, half of them under ${seconds[seconds.length >> 1]}`;
    const entries = [...this.entries].map(([name, count]) => `${name} ${count}`).join(', ');
    return `Team 1 has won ${this.won}. They lasted ${lasted}.\nEntries: ${entries}`;
  }
}
