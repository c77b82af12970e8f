import { onTestFinished, vi } from 'vitest';
import { dataSheet } from '../sandbox/content';
import { GameConfig } from '../src/core/gameConfig';
import type { GameProcess } from '../src/core/gameProcess';
import { running } from '../src/core/running';
import { D3Engine } from '../src/d3/core/d3Engine';
import { assets } from '../src/d3/res/prefabs';
import { q_god } from '../src/data/config/godTables';
import { resetTables } from '../src/data/config/table';
import '../src/fight/code';
import { TEAM_ENEMY, TEAM_MY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { GameMessageHandler } from '../src/fight/entry/gameMessageHandler';
import type { TestFight } from '../src/fight/modes/testFight';
import { TestFightAdapter } from '../src/fight/modes/testFightAdapter';
import { fightScreen, noScreen } from '../src/fight/ports';
import { resetFights } from '../src/fight/reset';
import { H5Console } from '../src/framework/h5Console';
import { loadedTables } from '../src/framework/loadedTables';
import { seededRandom, setRandom } from '../src/framework/random';
import { services } from '../src/framework/services';
import { clock } from '../src/platform/clock';
import { DisplayNode, stage } from '../src/platform/node';
import { report } from '../src/platform/report';
import type { GodInfo } from '../src/protocol/godRecords';
import { givenPlayer } from './givenPlayer';

export const STEP = 33;
/** No fight of a test takes longer, in milliseconds. */
const LONGEST_FIGHT = 300_000;
/** By then everybody has appeared, and the fight has begun. */
const ENTRY = 2050;

/** A hero of the sandbox by its model, or with what the test sets of it. */
export type Hero = number | (Partial<GodInfo> & { modelId: number });

export interface FightSetup {
  team1: readonly Hero[];
  team2: readonly Hero[];
  level?: number;
  seed?: number;
  /** Without it a hero has only his big skill. */
  allSkills?: boolean;
  /** Runs before anybody is built: the place for `given(table, rows)`. */
  tables?: () => void;
}

/** The layer of the fights. It is hidden, so no scene is stepped. */
export const display = new DisplayNode();

let sheets: string | undefined;

/**
 * Two troops on the sandbox's test map, in the frame in which their fight has begun. A logged error fails the test.
 *
 *     const { team1, toTheEnd } = givenFight({ team1: [1001], team2: [1002] });
 *     expect(toTheEnd()).toBe(1);
 */
export function givenFight(setup: FightSetup) {
  const field = givenField(setup);
  const fight = GameMessageHandler.Instance.startTempFight('test', undefined) as TestFight;
  field.pass(2 * STEP);
  const battle = beginBattle(field, fight, setup);
  field.pass(ENTRY);
  return battle;
}

/** Builds both troops. They appear, and begin to fight two seconds later. */
export function beginBattle(
  field: Field,
  fight: TestFight,
  { team1, team2, level = 30, allSkills }: FightSetup,
) {
  let lastId = 0n;
  const infoOf = (hero: Hero) => {
    const own = typeof hero === 'number' ? { modelId: hero } : hero;
    const info = TestFightAdapter.makeGodInfo(q_god.get(own.modelId)!, own.level ?? level, ++lastId);
    if (!allSkills) info.skills.length = 1;
    return Object.assign(info, own);
  };
  TestFightAdapter.beginWith(fight, team1.map(infoOf), team2.map(infoOf));
  const fighters = fight.field.getPlayerManager();
  const isDecided = () => fighters.teamIDArray.length < 2;
  return {
    ...field,
    fight,
    team1: fighters.getAllTeamPlayer(TEAM_MY),
    team2: fighters.getAllTeamPlayer(TEAM_ENEMY),
    isDecided,
    /** Gives the team that is left. */
    toTheEnd() {
      field.until(isDecided, 'the end of the fight');
      return fighters.teamIDArray[0];
    },
  };
}

export type Field = ReturnType<typeof givenField>;

/** A client with the sandbox's tables in which no fight was held yet, for tests that start one of their own. */
export function givenField({ seed = 1, tables }: Pick<FightSetup, 'seed' | 'tables'> = {}) {
  resetFights();
  resetTables();
  loadedTables.addSheets((sheets ??= dataSheet('data.ss', 'en')!));
  const client = givenPlayer();
  tables?.();
  resetFights();
  setRandom(seededRandom(seed));
  assets.areEmpty = true;
  stage.add(display).visible = false;
  D3Engine.init(display, 720, 1280);
  givenStates();

  /** What was logged as an error. A test that expects one takes it out. */
  const errors: unknown[] = [];
  vi.spyOn(H5Console, 'error').mockImplementation((...values: unknown[]) => {
    errors.push(values.find(value => value instanceof Error) ?? values.join(' '));
  });
  report.error = (what, cause) => errors.push(cause ?? what);
  const expectNoError = () => {
    if (errors.length) throw errors[0] instanceof Error ? errors[0] : new Error(`Logged: ${errors[0]}`);
  };
  onTestFinished(expectNoError);

  const step = () => {
    clock.step(STEP);
    expectNoError();
  };
  return {
    ...client,
    errors,
    shown: recordScreen(),
    /** In whole steps, rounded up. */
    pass(ms: number) {
      for (let passed = 0; passed < ms; passed += STEP) step();
    },
    /** Gives the milliseconds that it took. */
    until(isTrue: () => unknown, what = 'something') {
      const start = clock.now;
      while (!isTrue()) {
        if (clock.now - start > LONGEST_FIGHT) throw new Error(`Waited in vain for ${what}`);
        step();
      }
      return clock.now - start;
    },
  };
}

/** The client's states, of which a fight needs only that they change and put it on screen. */
function givenStates() {
  let state: string = GameConfig.StateGameing;
  services.engineState = () => state;
  const changeState = (next: string) => {
    state = next;
    if (next === GameConfig.StateBattleTemp) GameCenter.displayFight = GameCenter.tempFight;
  };
  running.process = { ...running.process, changeState } as GameProcess;
}

/** Gives the arguments of every call to the screen, by its name: `shown('setEnemyAllBlood')`. */
function recordScreen() {
  const calls = new Map<string, unknown[][]>();
  const callsOf = (name: string) => calls.get(name) ?? calls.set(name, []).get(name)!;
  const recording = <T extends object>(target: T): T =>
    new Proxy(target, {
      get(own, name: string) {
        const member = own[name as keyof T];
        if (typeof member !== 'function') return recording(member as object);
        return (...args: unknown[]) => {
          callsOf(name).push(args);
          return member(...args);
        };
      },
    });
  Object.assign(fightScreen, recording(noScreen()));
  return callsOf;
}
