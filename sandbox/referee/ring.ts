import { D3Engine } from '../../src/d3/core/d3Engine';
import { assets } from '../../src/d3/res/prefabs';
import { DataSystem } from '../../src/data/dataSystem';
import { offerTables } from '../../src/data/offerTables';
import type { ReplayObject } from '../../src/data/replays/replayObject';
import type { BaseFight } from '../../src/fight/base/baseFight';
import { TestFightAdapter } from '../../src/fight/modes/testFightAdapter';
import { resetFights } from '../../src/fight/reset';
import '../../src/fight/wiring';
import { H5Console } from '../../src/framework/h5Console';
import { loadedTables } from '../../src/framework/loadedTables';
import { seededRandom, setRandom } from '../../src/framework/random';
import { services } from '../../src/framework/services';
import { clock } from '../../src/platform/clock';
import { DisplayNode, stage } from '../../src/platform/node';
import { report } from '../../src/platform/report';
import type { Bout, Ending, Judgement, Survivor } from './bout';
import { JudgedFight } from './judgedFight';
import { stored } from './stored';

/*
 * The client's fights without a client around them. This file takes the clock, the dice and the log for itself, so
 * nobody imports it: it is bundled with all that it needs, and `index.ts` runs that copy.
 */

const STEP = 33;
/** Milliseconds after which a fight that no time limit has ended is given up. */
const LONGEST = 900_000;

let faults: string[] = [];

/** Once, with the text of the tables. */
export function open(sheets: string) {
  const note = (...values: unknown[]) => {
    faults.push(values.map(value => (value instanceof Error ? value.stack : value)).join(' '));
  };
  H5Console.error = report.error = note;
  loadedTables.addSheets(sheets);
  offerTables();
  services.data = new DataSystem();
  services.data.addToEngine();
  services.data.addToEngine2();
  assets.areEmpty = true;
  const display = stage.add(new DisplayNode());
  display.visible = false;
  D3Engine.init(display, 720, 1280);
}

export function judge(bout: Bout): Judgement {
  clear(bout.seed);
  const fight = new JudgedFight(bout);
  try {
    // the scene comes
    for (let i = 0; i < 2; i++) clock.step(STEP);
    const begin = clock.now;
    const [recorder, otherMsg] = fight.start();
    while (!fight.winner) {
      step(STEP);
      recorder.afterFrame();
    }
    otherMsg.injureRecord = stored(fight.reports.buildInjureRecord());
    const replay = { record: recorder.finish(fight.winner), otherMsg };
    return {
      winner: fight.winner,
      survivors: survivorsOf(fight),
      faults,
      nextIds: fight.nextIds,
      duration: clock.now - begin,
      replay,
    };
  } finally {
    fight.onDelete();
  }
}

/** Plays a replay as a client would whose frames take so many milliseconds. */
export function rerun(replay: ReplayObject, frame = STEP): Ending {
  clear(0);
  const fight = new TestFightAdapter().makeFight({ replay });
  try {
    while (!fight.recordedWinner && !faults.length) step(frame);
    return { winner: fight.recordedWinner, survivors: survivorsOf(fight), faults };
  } finally {
    fight.onDelete();
  }
}

function clear(seed: number) {
  resetFights();
  setRandom(seededRandom(seed));
  faults = [];
}

function step(ms: number) {
  if (clock.now > LONGEST) throw new Error(`A fight doesn't end. ${faults[0] ?? ''}`);
  clock.step(ms);
}

function survivorsOf(fight: BaseFight): Survivor[] {
  const people = fight.field.getPlayerManager();
  return people.teamIDArray
    .flatMap(teamID => people.getAllTeamPlayer(teamID))
    .map(fighter => ({
      pID: fighter.pID,
      teamID: fighter.teamID,
      godId: fighter.getFightData().tsLongID,
      hp: fighter.health.getHp(),
      hpMax: fighter.health.getHpMax(),
      sp: Math.floor(fighter.anger.getSp()),
    }));
}
