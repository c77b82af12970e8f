/*
 * Drives a hero through the fight's clock and checks which actions he goes through, where he
 * stands and when his blows land. Most cases start from a duel with a standing enemy, change a
 * flag, a buff or a position, and then wait for the next changes of action. Tables are replaced
 * where timing or combos matter, before the state machine that reads them is built. The last two
 * tests go below the fighter's decisions, to the events of an animation and to the stepping along
 * a path.
 */
import { describe, expect, it, vi } from 'vitest';
import { buffs } from '../../../../sandbox/content/fightBuffs';
import { given } from '../../../../test/given';
import { givenStandstill, putBuff } from '../../../../test/givenStandstill';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { PointXZ } from '../../../d3/core/pointXZ';
import { q_ani_time, q_godskill, q_skill_anievent } from '../../../data/config/skillTables';
import { D3ActionName } from '../../constants';
import { StateMachineBuilder } from '../animation/stateMachineBuilder';
import { StateMachineHelper } from '../animation/stateMachineHelper';
import type { Player3D } from '../player3D';
import { FSMState } from './fsm';
import { MoveData } from './moveData';

const { ATTACK1, ATTACK2, ATTACK3, SPATTACK1, SP1, SP2, SP3, IDLE, RUN, STUN, STRIKEUP } = D3ActionName;

/** The hero acts, against one enemy who only stands. */
function givenDuel(distance: number, tables?: () => void) {
  const battle = givenStandstill({ team1: [1001], team2: [1003], tables });
  const { hero, enemy } = battle;
  hero.setPosition(0, 0, 0);
  enemy.setPosition(distance, 0, 0);
  enemy.getFightData().lockHp = true;
  hero.getFightData().hasSp = false;
  hero.mind.setFSMPaused(true);
  hero.mind.setFSMPaused(false);
  // Let go last, once positions and flags are set, so that his first decision already sees them.
  hero.mind.setFSMStop(false);
  /** The next actions that the hero goes through. */
  const actions = (count: number) =>
    Array.from({ length: count }, () => {
      // A step is a change of name, so the action under way at the call is not listed, and the
      // same action twice in a row would not be noticed.
      const former = hero.motion.getActionName();
      battle.until(() => hero.motion.getActionName() !== former);
      return hero.motion.getActionName();
    });
  return { ...battle, actions };
}

const apart = (a: Player3D, b: Player3D) => PlayerUtil.distance(a.getX(), a.getZ(), b.getX(), b.getZ());

/** Every blow takes 600 ms, and may be cut short after 300. */
const withCombo = (q_cpu_type: number) => () => {
  // flatMap removes one level of nesting only, which leaves the name and value pairs that
  // Object.fromEntries needs: q_atk1 600, q_atk1_lock 300, and so on up to 3.
  const times = [1, 2, 3].flatMap(n => [
    [`q_atk${n}`, 600],
    [`q_atk${n}_lock`, 300],
    [`q_atk${n}_interval`, 1500],
  ]);
  given(q_ani_time, [{ q_id: 1001, ...Object.fromEntries(times) }]);
  given(
    q_godskill,
    [1001, 1003].map(q_id => ({ q_id, q_cpu_type })),
  );
};

describe('a fighter', () => {
  it('runs to its target, faces it and strikes; and follows when the target is gone from its reach', () => {
    const { hero, enemy, actions, until } = givenDuel(25);
    const reach =
      hero.motion.getPeopleColliderRange() +
      hero.mind.getAttackRange() +
      enemy.motion.getPeopleColliderRange();

    expect(actions(2)).toEqual([RUN, ATTACK1]);
    // The approach aims half a unit inside the reach, and the last step can carry him a little
    // further. With 0 digits the check accepts a difference below 0.5, so from reach - 1.2 to
    // reach - 0.2.
    expect(apart(hero, enemy)).toBeCloseTo(reach - 0.7, 0);
    expect(hero.getAngle()).toBe(90);
    // A blow has to land before the enemy is moved away, or the chase would begin without a first
    // strike.
    until(() => enemy.getFightData().beInjureCountCounter > 0);

    enemy.setPosition(-10, 0, 0);
    until(() => hero.motion.getActionName() === RUN);
    // Running is an animation within the idle state, where the fighter is steered, so the two
    // names differ on purpose.
    expect(hero.mind.getFSM().getCurrentStateName()).toBe(FSMState.NAME_IDLE);
    expect(actions(1)).toEqual([ATTACK1]);
  });

  // Type 1 strikes three blows, type 3 two and type 2 one before he idles and starts over with the
  // first.
  it.each([
    [1, [ATTACK1, ATTACK2, ATTACK3, IDLE, ATTACK1]],
    [3, [ATTACK1, ATTACK2, IDLE, ATTACK1, ATTACK2]],
    [2, [ATTACK1, IDLE, ATTACK1, IDLE, ATTACK1]],
  ])('has the combo of controller type %i', (type, expected) => {
    expect(givenDuel(4, withCombo(type)).actions(5)).toEqual(expected);
  });

  it('waits out its interval between two combos', () => {
    const { hero, actions, until } = givenDuel(4, withCombo(2));
    actions(2);
    // The interval counts from the start of the blow, so 1500 - 600 = 900 ms remain. At game speed
    // 0.8 that takes 1125 ms of clock time, and 33 ms of slack leave 1092.
    expect(until(() => hero.motion.getActionName() === ATTACK1)).toBeGreaterThanOrEqual(
      (1500 - 600) / 0.8 - 33,
    );
  });

  // The highest standing bit decides: 6 is 4 + 2 and gives SP2, while 15 adds 8 and gives SP3. A
  // one-time bit goes before standing ones, so once 1 beats standing 8. When the buff forbids
  // skills, the bits are passed over for a plain blow.
  it.each([
    { once: 0, standing: 1, skills: true, action: SPATTACK1 },
    { once: 0, standing: 6, skills: true, action: SP2 },
    { once: 0, standing: 15, skills: true, action: SP3 },
    { once: 1, standing: 8, skills: true, action: SP1 },
    { once: 5, standing: 0, skills: true, action: SP3 },
    { once: 5, standing: 0, skills: false, action: ATTACK1 },
  ])('chooses by its trigger bits: %o', ({ once, standing, skills, action }) => {
    const { hero, actions } = givenDuel(4);
    Object.assign(hero.getFightData(), { triggerBitOnce: once, triggerBitContinue: standing });
    putBuff(buffs.strength, hero).totals._canUseAllSkill = skills;
    expect(actions(1)).toEqual([action]);
  });

  it('uses each one-time special once, the highest first', () => {
    const { hero, actions } = givenDuel(4);
    // 5 is 4 + 1: the 4 brings SP3, the 1 brings SP1, and with both used up the plain attack
    // follows.
    hero.getFightData().triggerBitOnce = 5;
    expect(actions(5)).toEqual([SP3, IDLE, SP1, IDLE, ATTACK1]);
  });

  it('strikes while rooted, but stays where it is', () => {
    const { hero, enemy, actions, pass } = givenDuel(25);
    putBuff(buffs.strength, hero).totals._canMove = false;
    pass(500);
    expect([hero.getX(), hero.motion.getActionName()]).toEqual([0, IDLE]);

    // Now within reach without a step, so the ban on moving no longer keeps him from striking.
    enemy.setPosition(4, 0, 0);
    expect(actions(1)).toEqual([ATTACK1]);
  });

  it('stays stunned through a knock-up, until the buff is gone', () => {
    const { hero, enemy, actions } = givenDuel(25);
    const stun = putBuff(buffs.stun, hero, enemy);
    stun.time.setTime(5000);
    StateMachineHelper.forceEnterIdle(hero.motion.getStateMachine());
    StateMachineHelper.enterStrikeUp(hero.motion.getStateMachine());
    // The array is filled from left to right, so the knock-up is read before actions waits for the
    // change to the stun.
    expect([hero.motion.getActionName(), ...actions(1)]).toEqual([STRIKEUP, STUN]);

    // Waits until the stun's animation is left. At that moment the buff must be gone and the hero
    // still at 0.
    actions(1);
    expect([stun.isDeleted, hero.getX()]).toEqual([true, 0]);
    expect(actions(1)).toEqual([RUN]);
  });

  it('stands while the fight is held, and runs on afterwards', () => {
    const { fight, hero, pass, until } = givenDuel(25);
    until(() => hero.motion.getActionName() === RUN);
    fight.onPauseForGuide();
    pass(66);
    expect(hero.motion.getActionName()).toBe(IDLE);
    fight.onContinueFromGuide();
    pass(66);
    expect(hero.motion.getActionName()).toBe(RUN);
    until(() => hero.motion.getActionName() === ATTACK1);
  });

  it('leaves its target for the point that the player tapped', () => {
    const { hero, actions, until } = givenDuel(4);
    actions(1);
    hero.getCPU()!.setCommandMovePoint(new PointXZ(-8, 5));
    // The command point is cleared when he is done with it, which serves here as the sign of
    // arrival.
    until(() => !hero.getCPU()!.getCommandMovePoint());
    expect(PlayerUtil.distance(hero.getX(), hero.getZ(), -8, 5)).toBeLessThan(0.6);
  });

  it('does not stand in a friend who came the same way', () => {
    const { hero, friend, enemy, until } = givenStandstill({ team2: [1003] });
    enemy.setPosition(0, 0, 0);
    // Both start on one line to the enemy, at 12 and 18, so without evasion the second would stop
    // in the first.
    for (const [i, fighter] of [hero, friend].entries()) {
      fighter.setPosition(0, 0, 12 + 6 * i);
      fighter.mind.setFSMStop(false);
    }
    until(() => friend.motion.getActionName() === ATTACK1);
    expect(apart(hero, friend)).toBeGreaterThan(
      hero.motion.getPeopleColliderRange() + friend.motion.getPeopleColliderRange() + 1,
    );
  });

  it('lands a blow on whom it began on, not on the next enemy far away', () => {
    const { hero, team2, pass, until } = givenStandstill({ team1: [1001] });
    const [near, far] = team2;
    near.setPosition(hero.getX() + 4, 0, hero.getZ());
    pass(600);
    hero.targets.setTarget(near);
    hero.mind.setFSMStop(false);
    until(() => hero.motion.getActionName() === ATTACK1);
    // The target falls while the blow is under way. The run that follows marks the end of that
    // blow, and the far enemy's full health shows that it was not passed on.
    near.health.setHp(0);
    until(() => hero.motion.getActionName() === RUN);
    expect(far.health.getHp()).toBe(far.health.getHpMax());
  });
});

it('fires events at their time, one without a time as the action ends, and passes over id 0', () => {
  const { hero, errors, until } = givenDuel(4);
  given(q_skill_anievent, [{ q_id: 7, q_atk_event: '3,0.25;0,1;5;' }]);
  given(q_godskill, [{ q_id: 1001, q_animation_shaft: '100,7' }]);
  // The machine from givenDuel was built before these rows were given, so it has to be built again
  // to contain the events.
  hero.motion.setStateMachine(StateMachineBuilder.buildStateMachine(hero));
  // splice takes the messages out of the list while reading them.
  expect(errors.splice(0)).toEqual(['ID为0', 'ID为0']);

  const fired: number[] = [];
  // Records the event IDs in place of the real skill, so the order of firing can be compared.
  vi.spyOn(hero.skills, 'useSkill').mockImplementation((_normal, _kind, event) => fired.push(event.getID()));
  hero.mind.setFSMStop(true);
  StateMachineHelper.enterAttack(hero.motion.getStateMachine());
  // 0.25 s at game speed 0.8 is 312.5 ms, and the first step of 33 ms past that ends at 330.
  expect(until(() => fired.length)).toBe(330);
  until(() => fired.length === 2);
  expect([fired, hero.motion.getActionName()]).toEqual([[3, 5], IDLE]);
});

it('walks from waypoint to waypoint, and keeps its direction through a change of speed', () => {
  const { hero } = givenDuel(25);
  const walk = new MoveData(hero);
  const at = new PointXZ();
  const step = () => {
    // The same point is passed as start and as result, so each call goes on from where the last
    // one ended.
    walk.getNextPos(at.x, at.z, 100, at);
    hero.setPosition(at.x, 0, at.z);
    return [at.x, at.z];
  };
  hero.motion.setMoveSpeed(5);
  walk.setRoadArray([new PointXZ(1, 0), new PointXZ(1, 3), null]);
  // Speed 5 for 100 ms covers 0.5, so two steps reach the corner at 1, 0 and the third turns
  // towards 1, 3.
  expect([step(), step(), step()]).toEqual([
    [0.5, 0],
    [1, 0],
    [1, 0.5],
  ]);

  hero.motion.setMoveSpeed(0);
  expect(step()).toEqual([1, 0.5]);
  hero.motion.setMoveSpeed(20);
  // Speed 20 covers 2 per step, from 0.5 to 2.5. The next step has only 0.5 left and stops at the
  // last waypoint without overshooting, after which the path is used up.
  expect([step(), step(), walk.IsPathNull()]).toEqual([[1, 2.5], [1, 3], true]);
});
