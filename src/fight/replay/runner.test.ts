/*
 * Plays small hand-made records into real fights and checks what becomes of fighters, labels,
 * buffs and shots. Most tests take their fight from `givenReplay`, hand entries to its `show` and
 * then read the fight's state; its clock moves only through `pass`. An entry is written as its
 * type code and then its fields. The tests of broken records look at how the fight ends and at the
 * `errors` that the field has gathered.
 */
import { expect, test, vi } from 'vitest';
import { buffs } from '../../../sandbox/content/fightBuffs';
import { stored } from '../../../sandbox/referee/stored';
import { givenField, STEP } from '../../../test/givenFight';
import { q_god } from '../../data/config/godTables';
import type { StoredEntry } from '../../data/replays/entries';
import type { OtherMsg } from '../../data/replays/replayObject';
import { D3ActionName } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { GameMessageHandler } from '../entry/gameMessageHandler';
import { FlyItemRandomPath } from '../missiles/flyItemRandomPath';
import { FlyItemLockTarget } from '../missiles/homingItems';
import type { TestFight } from '../modes/testFight';
import { TestFightAdapter } from '../modes/testFightAdapter';
import { FightLabelType } from '../rules/damage/hitRecords';
import type { VideoArenaFight } from '../videos/videoFight';
import { SFRReader } from './reader';

/**
 * Ids follow the order of building: the god of team 1, the god of team 2, then the monster. So 4
 * goes to whoever is built next, and nobody in these tests gets as far as 99.
 */
const [GOD, ENEMY, MONSTER, NEXT, NOBODY] = [1, 2, 3, 4, 99];

/** A god against a god and a monster, in a replay that waits for entries: `show` runs them, without their time. */
function givenReplay(more: OtherMsg = {}) {
  const field = givenField();
  const god = (model: number) => stored(TestFightAdapter.makeGodInfo(q_god.get(model)!, 30, BigInt(model)));
  const monsters2 = [{ monCombinMId: { monModelId: 1, lvAttrId: 30, zoneFactorId: 1 } }];
  const otherMsg = { godInfos1: [god(1001)], godInfos2: [god(1002)], team2Pos: [3], monsters2, ...more };
  const fight = GameMessageHandler.Instance.startTempFight('test', {
    replay: { record: [], otherMsg },
  }) as TestFight;
  const people = fight.field.getPlayerManager();
  // Lets the fight begin before entries are shown. A test that brings its own `godInfos1` must
  // step the field itself, since that step may throw.
  if (!more.godInfos1) field.pass(2200);
  // Puts time 0 before each entry and steps by 0 ms: an entry runs once its time is not above the
  // runtime, so these are due at once. Each call replaces the list of the call before.
  const show = (...entries: StoredEntry[]) => {
    fight.m_SFRRunLogic!.readRecordList(SFRReader.read(entries.map(entry => [0, ...entry])));
    fight.m_SFRRunLogic!.onUpdate(0);
  };
  // The `!` hides that an id without a fighter gives null. Some tests below expect just that null.
  return { ...field, fight, show, one: (pID: number) => people.getPlayer(pID)! };
}

// The pet is built by the first entry and so has the id NEXT. With a target given as well, a
// fighter who acted by himself would show in the places, hit points or anger within the 20
// seconds.
test('nobody does anything that the record does not say, not even a pet', () => {
  const { show, pass, one } = givenReplay();
  show([12, GOD, 1, 5, 10, 0, 107, 0], [7, GOD, ENEMY], [4, GOD, 1000, 1000]);
  const state = () =>
    [GOD, ENEMY, MONSTER, NEXT]
      .map(one)
      .map(it => [it.motion.getPositionXZ(), it.health.getHp(), it.anger.getSp()]);
  const before = state();
  pass(20_000);
  expect(state()).toEqual(before);
  // No entry has moved the enemy, so this is the place that the fight itself gave him.
  expect(before[1][0]).toEqual([12, -28]);
});

// A code without an action leaves the god as he was, which is idle.
test.each([
  [7, D3ActionName.SKILL3],
  [15, D3ActionName.SPATTACK1],
  [4, D3ActionName.SP1],
  [77, D3ActionName.IDLE],
])('action code %i is action %i, and hurts nobody', (code, action) => {
  const { show, one, pass } = givenReplay();
  // The entry for NOBODY stands before the one for GOD, to show that it is passed over without
  // stopping those behind it.
  show([1, ENEMY, -6, 17], [7, GOD, ENEMY], [5, NOBODY, code], [5, GOD, code]);
  expect(one(GOD).motion.getActionName()).toBe(action);
  pass(3000);
  // The skill plays as a mere movement: hit points change by entries of their own, and there is
  // none here.
  expect(one(ENEMY).health.getHp()).toBe(one(ENEMY).health.getHpMax());
});

// Of four labels one is left. The first has no value and shows 0; the second is the anger label of
// team 2; 77 is no known label type; the last is over a fighter who isn't there.
test('a label without a value shows 0, and the anger of the enemy shows nothing', () => {
  const { show, fight } = givenReplay();
  const labels = vi.spyOn(fight.field.getFightLabelManager(), 'handleFightLabel');
  show([6, 1, ENEMY, 5], [6, 2, ENEMY, 1, 200], [6, 1, ENEMY, 77, 5], [6, 1, NOBODY, 3, 5]);
  expect(labels.mock.calls).toEqual([
    [{ targetID: ENEMY, teamID: 1, type: FightLabelType.BigSkillCrit, value: 0 }],
  ]);
});

// The first buff lasts 4000 ms and has run for 3000, so 1000 are left. Its giver NOBODY is
// replaced by the carrier. Buff 12345 has no row and is passed over.
test('a buff shows for its time, and its carrier stands in for a giver who is gone', () => {
  const { show, one, pass } = givenReplay();
  show([8, GOD, buffs.burning, NOBODY, 4000, 3000, 0], [8, GOD, 12345, GOD, 4000, -1, 0]);
  const carried = one(GOD).getBuffManager().buffs;
  expect(carried.map(buff => [buff.getUser()?.pID, buff.time.getLessTime()])).toEqual([[GOD, 1000]]);
  // One step past the end, so that the buff is surely over. The full hit points show that it was
  // only displayed.
  pass(1000 + STEP);
  expect([carried.length, one(GOD).health.getHp()]).toEqual([0, one(GOD).health.getHpMax()]);
});

// The god is revived first and takes id 4, the monster takes 5. The old god's id then finds
// nobody.
test('the dead come back under the next ids: a god whole and without his body, a monster with one hit point', () => {
  const { show, one } = givenReplay();
  show([3, GOD, 0, 900], [5, GOD, 10], [3, MONSTER, 0, 900], [5, MONSTER, 10]);
  expect([one(GOD).m_dieState, one(MONSTER).m_dieState]).toEqual([true, true]);
  show([13, GOD], [13, MONSTER]);
  expect([one(GOD), one(NEXT).health.getHp(), one(NEXT + 1).health.getHp()]).toEqual([
    null,
    one(NEXT).health.getHpMax(),
    1,
  ]);
});

// The first phantom has nobody to copy, so it isn't built but uses up id 4. The second has no
// master, copies the enemy, and stands as 5 in team 1, the team that its entry names.
test('a phantom needs no master, and who cannot be built still takes his id', () => {
  const { show, one } = givenReplay();
  show([11, GOD, 1, NOBODY, 0, 0, 0, 1, 0, 0], [11, NOBODY, 1, ENEMY, 0, 0, 0, 1, 0, 0]);
  expect([one(NEXT), one(NEXT + 1).isPhantom(), one(NEXT + 1).teamID]).toEqual([null, true, 1]);
});

// There are no monsters here, so the pets would be 3 and 4. The jump ahead passes over the first
// pet, and the second must still become 4, not 3.
test('who is built after a skipped pet has the id by which the record knows him', () => {
  const { pass } = givenField();
  const god = (model: number) => stored(TestFightAdapter.makeGodInfo(q_god.get(model)!, 30, BigInt(model)));
  const replay = {
    record: [
      [1000, 12, GOD, 1, 0, 0, 0, 107, 0],
      [4700, 12, ENEMY, 2, 0, 0, 0, 107, 0],
      [9500, 10, 2],
    ],
    otherMsg: { godInfos1: [god(1001)], godInfos2: [god(1002)] },
  };
  const args = { replay, showsLoading: false, canLeave: true };
  const fight = GameMessageHandler.Instance.startTempFight('videoArena', args) as VideoArenaFight;
  fight.quickPlayVideo = true;
  pass(3000);
  const people = fight.field.getPlayerManager();
  expect([people.getPlayer(3), people.getPlayer(4)?.teamID]).toEqual([null, 2]);
});

// While he feigns, neither 0 hit points nor the dying move make him dead. Ending the pretence is
// then enough, with no further blow.
test('who feigns death lies down and stays', () => {
  const { show, one } = givenReplay();
  show([17, GOD, 1], [3, GOD, 0, 900], [5, GOD, 10]);
  expect([one(GOD).isDie(), one(GOD).m_dieState]).toEqual([false, false]);
  show([17, GOD, 2]);
  expect(one(GOD).isDie()).toBe(true);
});

test('swords hover until the record lets them fly, and vanish without a target', () => {
  const { show, fight, one, pass } = givenReplay();
  // Fetched once for all rounds, so the checks also need the list to be emptied in place, not
  // replaced by a new one.
  const swords = one(GOD).getFightData().skillData.lingfudaozhangSwordList;
  const inTheAir = () => fight.field.getFlyItemManager().getFlyItems().length;
  // The flag 0 and a missing target both make the swords vanish. The flag may be stored as 1 or as
  // true; with a target who is there, both swords fly.
  for (const [isFly, target, flying] of [
    [0, ENEMY, 0],
    [1, NOBODY, 0],
    [true, ENEMY, 2],
  ] as const) {
    show([30, GOD, 0], [30, GOD, 1]);
    pass(2000);
    expect([swords.length, inTheAir()]).toEqual([2, 2]);
    show([31, GOD, isFly, target]);
    expect([swords.length, inTheAir()]).toEqual([0, flying]);
  }
});

test('what a replay cannot work out of a shot comes from the record', () => {
  // Orb and bullet share the id 1, since each kind is looked up in a list of its own. The entry
  // for item 2 finds nothing and does no harm to those after it.
  const { show, fight, one } = givenReplay();
  const orb = Object.assign(new FlyItemRandomPath(fight), { id: 1 });
  const bullet = Object.assign(new FlyItemLockTarget(fight), { id: 1 });
  show(
    [16, 1, 3, 4],
    [33, 1, 5, 6, MONSTER],
    [16, 2, 0, 0],
    [24, GOD, [ENEMY]],
    [28, GOD, 70, 2],
    [29, GOD, 70, 3],
  );
  expect([orb.getX(), orb.getZ(), bullet.getX(), bullet.getZ(), bullet.getFlyItemTarget()?.pID]).toEqual([
    3,
    4,
    5,
    6,
    MONSTER,
  ]);
  const { skillBulletTargetList, skillData } = one(GOD).getFightData();
  const counts = [skillData.extraBulletPenetrateCountMap.get(70), skillData.fixedBulletNumMap.get(70)];
  expect([skillBulletTargetList, counts]).toEqual([[ENEMY], [2, 3]]);
});

// 'left' is no number, so the first entry throws. The second lacks its place and would throw too,
// and the third would name a winner; one error and the winner 0 show that neither has run.
test('a broken entry is told once and ends its replay, and the next replay plays', () => {
  const { show, fight, errors, pass } = givenReplay();
  show([1, GOD, 'left' as never], [1, GOD], [10, 1]);
  expect(errors.splice(0)).toHaveLength(1);
  pass(2 * STEP);
  expect([fight.isDeleted, fight.recordedWinner, GameCenter.tempFight]).toEqual([true, 0, null]);

  // Begins after the broken replay was deleted, to show that nothing of it hinders the next one.
  const next = GameMessageHandler.Instance.startTempFight('test', {
    replay: { record: [[0, 10, 2]], otherMsg: {} },
  });
  pass(2500);
  expect((next as TestFight).recordedWinner).toBe(2);
});

// The first step throws on the unknown model, and the step after it must delete the fight.
test('a replay with a god whom nobody knows ends before it begins', () => {
  const { fight, errors, pass } = givenReplay({ godInfos1: [{ modelId: 4711 }] });
  expect(() => pass(500)).toThrow('4711');
  errors.length = 0;
  pass(500);
  expect(fight.isDeleted).toBe(true);
});
