/*
 * Plays 200 fights one after another in the same field, ends each at a moment picked by its round,
 * and checks that the client is then as it was before the first. `fightOnce` starts a fight, steps
 * it until its moment or its decision, ends it and hands back the fighters it saw. Each round
 * checks the game speed and that those fighters are deleted. After rounds 0, 3, 6 and so on the
 * aftermath is played out too, and a snapshot of timers, tasks, nodes and references must equal
 * the first one.
 */
import { expect, test, vi } from 'vitest';
import { heroes } from '../../sandbox/content/heroes';
import { newDragon, zoneDragon } from '../../sandbox/game/dragons';
import { beginBattle, display, type Field, givenField, STEP } from '../../test/givenFight';
import { lookAtFights } from '../../test/lookAtFights';
import { DelayCore } from '../d3/core/delayCore';
import { UpdateCore } from '../d3/core/updateCore';
import { WSTimer } from '../d3/core/wsTimer';
import {
  D3ResCounter,
  ModelReferenceCounter,
  ReferenceCounter,
  SceneReferenceCounter,
} from '../d3/res/referenceCounters';
import { clock } from '../platform/clock';
import type { DisplayNode } from '../platform/node';
import { D3ActionName, TEAM_MY } from './constants';
import { GameCenter } from './entry/gameCenter';
import { GameMessageHandler } from './entry/gameMessageHandler';
import type { Player3D } from './fighter/player3D';
import type { TestFight } from './modes/testFight';

const FIGHTS = 200;
/** Milliseconds after which all that outlives a fight has ended by itself. */
const AFTERMATH = 6000;

/**
 * Gives real callbacks and promises, such as those of loading, a turn that a synchronous run of
 * game steps would not.
 */
const breathe = () => new Promise(setImmediate);
const countNodes = (node: DisplayNode): number =>
  node.children.reduce((sum, child) => sum + countNodes(child), 1);

/**
 * Just the truth of the result counts, so a moment may return a number: 0 fly items let the fight
 * go on.
 */
type Moment = (fight: TestFight, everybody: readonly Player3D[]) => unknown;

/** When fights are deleted, in turn. */
const MOMENTS: readonly Moment[] = [
  fight => fight.scene.isMapMaskShowing(),
  (_, everybody) => everybody.some(one => one.motion.getActionName() === D3ActionName.ATTACK2),
  fight => fight.field.getFlyItemManager().getFlyItems().length,
  (_, everybody) => everybody.some(one => one.isPetBB() || one.isPhantom() || one.getTotemManager().count()),
  // while the models load
  () => true,
  (_, everybody) => everybody.some(one => one.isDie()),
  () => false,
];

/** Gives all who took part. */
async function fightOnce(field: Field, round: number): Promise<Set<Player3D>> {
  const fight = GameMessageHandler.Instance.startTempFight('test', undefined) as TestFight;
  while (!fight.scene._scene) await breathe();
  field.pass(2 * STEP);
  const troop = (...places: number[]) => places.map(place => heroes[(round + place) % heroes.length].id);
  const { isDecided } = beginBattle(field, fight, {
    team1: troop(0, 4),
    team2: troop(5, 7),
    allSkills: true,
  });
  fight.field
    .getDragonFightManager()
    .enterZoneDragons(TEAM_MY, [zoneDragon(newDragon(1 + (round % 8), 5, 40, 5))]);

  const people = fight.field.getPlayerManager();
  // Keeps those who leave the member list before the end, so that their deletion can be checked
  // too.
  const seen = new Set(people.members());
  for (const one of seen) one.anger.setSp(one.anger.getSpMax() - 200);
  // The moment is asked before the first step: round 4 ends without a step in this loop, while
  // round 6, whose moment never comes, plays on until the fight is decided.
  for (let step = 0; !isDecided() && !MOMENTS[round % MOMENTS.length](fight, people.members()); step++) {
    field.pass(STEP);
    for (const one of people.members()) seen.add(one);
    if (step % 8 === 0) await breathe();
  }
  GameMessageHandler.Instance.onTempFightOver(true);
  return seen;
}

test(`${FIGHTS} fights in a row, deleted at any moment, leave nothing behind`, async () => {
  const field = givenField();
  lookAtFights();
  // The spy still calls the real method and notes the names. It is set right before the first
  // snapshot, so `before.inUse` is empty and a name that is still referenced later shows up.
  const referenced = vi.spyOn(ReferenceCounter.prototype, 'addReference');
  const left = () => ({
    speed: WSTimer.gameSpeed,
    timers: clock.pending,
    updated: UpdateCore.Instance.getList(10).map(member => member.constructor.name),
    delayed: String(DelayCore.Instance),
    fights: GameCenter.fightList.length,
    nodes: countNodes(display),
    inUse: [...new Set(referenced.mock.calls.map(([name]) => name))].filter(name =>
      [ModelReferenceCounter, SceneReferenceCounter, D3ResCounter].some(counter =>
        counter.getReference(name),
      ),
    ),
  });
  const before = left();

  for (let round = 0; round < FIGHTS; round++) {
    // only the first rounds are animated, which takes most of the time
    display.visible = round < 2 * MOMENTS.length;
    const fighters = await fightOnce(field, round);
    expect([WSTimer.gameSpeed, [...fighters].filter(one => !one.isDeleted).length], `round ${round}`).toEqual(
      [0.8, 0],
    );
    // most fights begin in the aftermath of the one before
    if (round % 3) continue;
    for (let passed = 0; passed < AFTERMATH; passed += 10 * STEP) {
      field.pass(10 * STEP);
      await breathe();
    }
    expect(left(), `round ${round}`).toEqual(before);
  }
}, 600_000);
