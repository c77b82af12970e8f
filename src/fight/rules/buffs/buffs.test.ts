/*
 * Plays out the life of buffs on a pair of opposed fighters, from being put on through stacking,
 * triggering, theft and dispelling to the end. The cases build a ring from a few table rows, put
 * buffs on with wear, let time run with pass or strike with attack, and then compare hit points,
 * tags and buff state. Time moves in frames, so effects fall on the first frame at or past their
 * due moment. An unhindered attack costs 1000 hit points, which the expected losses build on.
 */
import { expect, it, vi } from 'vitest';
import { attack, givenRing, lost, wear } from '../../../../test/givenRing';
import { WSTimer } from '../../../d3/core/wsTimer';
import { q_skills } from '../../../data/config/skillTables';
import { SFRAddBuff } from '../../../data/replays/entries';
import { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { D3ActionName } from '../../constants';
import { FightRecorder } from '../../replay/recorder';
import { CalculateValueGetter } from './calculateValueGetter';

/**
 * 100 damage at a time, for 3 s, at intervals of 1 s. Cases spread this row and override what they
 * need.
 */
const POISON = { q_id: 1, q_main_effect: 101, q_fixed: 100, q_Tvalue: 3, q_loopTime: 1 };
/**
 * Raises a fighter's selfTagCounter by one per run, so the counter read by tags tells how often a
 * script ran.
 */
const COUNT = '{addSelfTag:1}';
const tags = (fighter: { getFightData(): { selfTagCounter: number } }) =>
  fighter.getFightData().selfTagCounter;

it.each([
  [0, [100, 200, 300, 300]],
  [2, [0, 100, 200, 200]],
])(
  'with first trigger %i a buff of 3 s acts at 1023 and 2046 ms, and ends at 3003',
  (q_first_trigger, losses) => {
    const { a, b, pass } = givenRing({ buffs: [{ ...POISON, q_first_trigger }] });
    const buff = wear(b, 1, a);
    const seen = [990, 33, 1023, 924].map(time => {
      pass(time);
      return lost(b);
    });
    // There is no third interval: the count restarts from 0 at 1023 and 2046, so the next would
    // fall due at 3069, after the end at 3003.
    expect([seen, buff.isDeleted]).toEqual([losses, false]);
    pass(33);
    expect([lost(b), b.getBuffManager().hasBuff(1)]).toEqual([losses[3], false]);
  },
);

it('stands still under the map mask, and runs faster at a quick speed', () => {
  const { b, fight, pass } = givenRing({ buffs: [POISON] });
  const buff = wear(b, 1);
  fight.scene.showMapMask(0, 0);
  pass(990);
  fight.scene.hideMapMask();
  fight.rules.isLockGameSpeed = false;
  WSTimer.setQuickSpeed(3);
  pass(330);
  // The 990 ms under the mask add nothing, and the 330 ms after it count one and a half times.
  expect(buff.time.getRuningTime()).toBeCloseTo(495);
});

it('tells the damage of its interval from that of events', () => {
  const { a, b, pass } = givenRing({ buffs: [{ ...POISON, q_trigger: '8' }] });
  const buff = wear(b, 1, a);
  pass(1023);
  b.getCPU()!.onUseBigSkill(null);
  // Start, interval and event deal 100 each. m_timeInjure takes just what onUpdate measures around
  // its own trigger.
  expect([buff.m_injure, buff.m_timeInjure]).toEqual([300, 100]);
});

// With 30% of each hit the answers shrink to nothing, fractions dropped: 1000 + 300 + 90 + 27 + 8
// + 2 = 1427. A fixed 100 never shrinks, so it is stopped after 32 answers: 1000 + 3200 = 4200.
it.each([
  ['a share of each hit fades out', { q_effectFormula: 2, q_valueType: 27, q_fixed: 3000 }, 1427, 0],
  ['a fixed damage is cut off, and told', {}, 4200, 1],
])('answers its own damage too: %s', (_name, value, loss, faults) => {
  const { a, b, errors } = givenRing({
    buffs: [{ ...POISON, q_first_trigger: 2, q_trigger: '21', ...value }],
  });
  wear(b, 1, a);
  attack(a, b);
  expect([lost(b), errors.splice(0).length]).toEqual([loss, faults]);
});

it('hurts its user unless it is meant for the carrier, and over time takes the rates of both', () => {
  const { a, b } = givenRing({
    buffs: [
      { ...POISON, q_triggerTarget: 1 },
      { ...POISON, q_id: 2, q_typeB: 2 },
    ],
  });
  a.getFightData().skillData.extraDebuffCutHpPer = 2000;
  b.getFightData().skillData.extraBeDebuffCutHpPer = 1000;
  wear(b, 1, a);
  wear(b, 2, a);
  // The second buff deals 100 * (1 + (2000 + 1000) / 10000) = 130. The first isn't continuous
  // damage, so the rates leave its 100 alone.
  expect([lost(a), lost(b)]).toEqual([100, 130]);
});

it('stacks up to its cap, and runs its script at the cap each time', () => {
  const { b, pass } = givenRing({
    buffs: [{ q_id: 1, q_overlapMode: 1, q_overlapMax: 3, q_overlap_full_script: COUNT, q_headicon: 'fire' }],
  });
  const seen = [1, 2, 3, 4].map(() => {
    // Lets some time run up, so that the 0 read below shows that stacking began it again.
    pass(99);
    const buff = wear(b, 1);
    return [buff.getIcon()?.getOverlap(), buff.time.getRuningTime(), tags(b)];
  });
  expect(seen).toEqual([
    [1, 0, 0],
    [2, 0, 0],
    [3, 0, 1],
    [3, 0, 2],
  ]);
});

// Both rows lose 200, because even a refused buff has its first effect. The end script runs for a
// buff that was carried and then replaced, not for one that was refused.
it.each([
  ['replaces the older', 3, true, 1],
  ['is refused', 0, false, 0],
])('a second of its id %s, and starts all the same', (_name, q_overlapMode, replaced, ends) => {
  const { b } = givenRing({ buffs: [{ ...POISON, q_overlapMode, q_end_script: COUNT }] });
  const older = wear(b, 1);
  wear(b, 1);
  expect([older.isDeleted, b.getBuffManager().buffs.length, tags(b), lost(b)]).toEqual([
    replaced,
    1,
    ends,
    200,
  ]);
});

it('adds up its own row and its companions, for as long as it lasts', () => {
  const { a, b } = givenRing({
    buffs: [
      { q_id: 1, q_main_effect: 303, q_fixed: 200, q_lowRank: '2;99', q_first_trigger: 2 },
      { q_id: 2, q_main_effect: 330, q_fixed: 5000, q_end_script: COUNT },
    ],
  });
  // First trigger 2 holds back the buff's own row but not its companion's, so the trigger is
  // called by hand before the blow. Id 99 has no row and is passed over.
  wear(a, 1).onTrigger();
  attack(a, b);
  a.getBuffManager().clearAllBuff();
  attack(a, b);
  expect([lost(b), tags(a)]).toEqual([2200 + 1000, 1]);
});

// A count of 0 sets no limit: 1, 3 and 4 go. Id 2, of type 2000, stays either way.
it.each([
  [2, [2, 4]],
  [0, [2]],
])('a dispel of %i tells of all before the first goes', (count, left) => {
  const { b } = givenRing({ buffs: [1000, 2000, 3000, 1000].map((q_type, i) => ({ q_id: i + 1, q_type })) });
  const manager = b.getBuffManager();
  for (const id of [1, 2, 3, 4]) wear(b, id);
  const carried: number[] = [];
  b.getCPU()!.onBeDispelOneBuffPre = () => void carried.push(manager.buffs.length);
  expect(manager.removeDeBuffWithCount(count)).toBe(4 - left.length);
  expect(manager.buffs.map(buff => buff.getBuffs().q_id)).toEqual(left);
  expect(new Set(carried)).toEqual(new Set([4]));
});

it('passes over the buff after one that ends in the same walk', () => {
  const { b } = givenRing({ buffs: [1, 2, 3].map(q_id => ({ q_id })) });
  const buffs = [1, 2, 3].map(id => wear(b, id));
  const told = buffs.map(buff => vi.spyOn(buff, 'onTargetDie'));
  // Ending inside its own call takes the first buff off the list during the walk, so the second
  // slips into a place already passed.
  told[0].mockImplementation(() => buffs[0].onTimeOver());
  b.getBuffManager().onBuffTriggerPlayerDie();
  expect(told.map(spy => spy.mock.calls.length)).toEqual([1, 0, 1]);
});

it('runs its script for the carrier’s death, and then none for its end', () => {
  const { a, b } = givenRing({
    team2: 2,
    buffs: [{ q_id: 1, q_target_die_script: COUNT, q_end_script: '{addSelfTag:10}' }],
  });
  const buff = wear(b, 1, a);
  b.health.setHp(1);
  attack(a, b);
  // 1 and not 11: the carrier is gone by the time the buff ends, and doEndScript then runs
  // nothing.
  expect([tags(a), buff.isDeleted]).toEqual([1, true]);
});

it('that takes more than the whole maximum leaves 1 hit point, which can be lost', () => {
  const { a, b, fight } = givenRing({ team2: 2, buffs: [{ q_id: 1, q_main_effect: 401, q_fixed: 20000 }] });
  const deaths = vi.spyOn(fight, 'onPeopleDie');
  wear(b, 1, a);
  expect(b.health.getHp()).toBe(1);
  attack(a, b);
  expect(deaths.mock.calls).toEqual([[b]]);
});

it('stuns for its time, but not one who ignores control', () => {
  const { a, b, pass } = givenRing({
    buffs: [
      { q_id: 1, q_action: 2, q_Tvalue: 1 },
      { q_id: 2, q_main_effect: 603 },
    ],
  });
  // This has to come first, since immunity to control is looked up at the moment when the stun is
  // imposed.
  wear(a, 2);
  for (const one of [a, b]) wear(one, 1);
  pass(900);
  expect([a.motion.getActionName(), b.motion.getActionName()]).toEqual([
    D3ActionName.IDLE,
    D3ActionName.STUN,
  ]);
  pass(200);
  expect(b.motion.getActionName()).toBe(D3ActionName.IDLE);
});

it('follows its new carrier when it is moved', () => {
  const { a, b, pass } = givenRing({ buffs: [{ ...POISON, q_first_trigger: 2 }] });
  const buff = wear(b, 1, a);
  // The buff keeps its running time between the two calls; taking on the new manager is what
  // changes its target.
  b.getBuffManager().onBeDetach(buff);
  a.getBuffManager().addBuff(buff);
  pass(1023);
  expect([lost(a), lost(b)]).toEqual([100, 0]);
});

it('begins its time again with whoever steals it, in a replay as well', () => {
  const { a, b, fight, pass } = givenRing({
    buffs: [
      { q_id: 1, q_Tvalue: 5 },
      { q_id: 2, q_main_effect: 901, q_doScript: '{collectAllTarget,compositeP1:10000,compositeSW1}' },
    ],
  });
  const buff = wear(b, 1);
  const recorder = new FightRecorder(fight);
  // Leaves 50 ms of the 5000, so a theft that kept the old time would show in both values below.
  pass(4950);
  wear(a, 2);
  const stolen = recorder
    .finish(1)
    .find(([_, type, carrier, id]) => type === 8 && carrier === a.pID && id === 1);
  expect([buff.time.getRuningTime(), stolen?.slice(4)]).toEqual([0, [b.pID, 5000, SFRAddBuff.FRESH, 1]]);
});

it('counts a skill’s buffs by pairs of fighter and id', () => {
  const { a, b, team1 } = givenRing({
    team1: 3,
    skills: [{ q_id: 1, q_buffIds: '501;502' }],
    buffs: [{ q_id: 501 }, { q_id: 502 }],
  });
  for (const one of team1) wear(one, 501);
  for (const one of [a, b]) wear(one, 502);
  const getter = new CalculateValueGetter(a, b, q_skills.get(1));
  // The team has three of 501 and one of 502, making 4; the enemies have b's 502. Without a skill
  // there are no ids to look for.
  expect([getter.get39(), getter.get40(), new CalculateValueGetter(a, b).get39()]).toEqual([4, 1, 0]);
});

it('hangs its effects on the carrier, and leaves only that of its end behind, for 2 s', () => {
  const { a, b, pass } = givenRing({
    buffs: [{ q_id: 1, q_effect: 'link', q_effectlocation: 5, q_over_effect: 'puff' }],
  });
  const buff = wear(b, 1, a);
  pass(66);
  const [chain, puff] = [buff.effects.get('chain')!, buff.effects.get('over')!];
  const link = new Sprite3D();
  chain.children[0].add(link);
  // One more frame lets the chain be stretched with the new link in it.
  pass(33);
  expect([!!chain.parent, !!puff.parent, link.scale.z]).toEqual([true, false, 2]);
  buff.onTimeOver();
  expect([chain.destroyed, !!puff.parent]).toEqual([true, true]);
  pass(2000);
  expect(puff.destroyed).toBe(true);
});

it('weighs a dynamic increase against each victim', () => {
  const { a, b } = givenRing({
    buffs: [
      { q_id: 1, q_main_effect: 605, q_effectFormula: 3, q_valueObject: 3, q_valueType: 26, q_fixed: 10000 },
    ],
  });
  wear(a, 1);
  // Set after the buff is put on, so the increase must come from the victim's state at the strike:
  // 1000 becomes 1500.
  b.health.setHp(5000);
  attack(a, b);
  expect(b.health.getHp()).toBe(3500);
});
