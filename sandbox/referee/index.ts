import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { compileFunction } from 'node:vm';
import type { ReplayObject } from '../../src/data/replays/replayObject';
import { VideoFightUtil } from '../../src/data/replays/videoFightUtil';
import type { ShowRecord } from '../../src/fight/records';
import { dataSheet } from '../content';
import type { Bout, Ending, Judgement } from './bout';

export type { Bout, Honours, Monster, Side, Survivor } from './bout';
export { stored } from './stored';

export interface Verdict extends Judgement {
  /** What everybody has dealt, taken and healed. The replay holds the same, as `otherMsg.injureRecord`. */
  statistics: ShowRecord[];
}

type Ring = typeof import('./ring');
let ring: Ring | undefined;

/**
 * Lets two sides fight by the client's own rules, at once, and tells how it went. A client in the same process notices
 * nothing. The first call takes a moment, each further one about a tenth of a second.
 *
 *     const { winner, replay } = referee({ team1: { gods }, team2: { monsters }, seed: world.roll(1e9) });
 */
export function referee(bout: Bout): Verdict {
  const judgement = theRing().judge(bout);
  if (judgement.faults.length)
    console.error(`The fight of seed ${bout.seed} has logged: ${judgement.faults[0]}`);
  return { ...judgement, statistics: VideoFightUtil.getInjureRecordsFromVideo(judgement.replay) };
}

/** How a replay ends for a client whose frames take so many milliseconds. */
export const replayed = (replay: ReplayObject, frame?: number): Ending => theRing().rerun(replay, frame);

/** A copy of the client's modules that shares nothing with those of this process. */
function theRing(): Ring {
  if (ring) return ring;
  const exports = {} as Ring;
  compileFunction(ringCode(), ['exports', 'require'], { filename: 'ring.cjs' })(
    exports,
    createRequire(import.meta.url),
  );
  exports.open(dataSheet('data.ss', 'en')!);
  return (ring = exports);
}

/** A built sandbox has it beside itself; one that runs from its sources has it bundled now. */
function ringCode(): string {
  const here = dirname(fileURLToPath(import.meta.url));
  const built = join(here, 'ring.cjs');
  if (existsSync(built)) return readFileSync(built, 'utf8');
  const bundler = join(here, '..', '..', 'scripts', 'ring.mjs');
  return execFileSync(process.execPath, [bundler], { encoding: 'utf8', maxBuffer: Number.POSITIVE_INFINITY });
}
