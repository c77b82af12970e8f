/*
 * Plays bullets, area attacks and skill effects in a small fight and compares who was struck, in
 * which order and when. A shared setup puts fighters on the field, changes the config rows and
 * returns functions to shoot and to wait until the air is empty. Strikes read as letters: capitals
 * are enemies, small ones the caster's side, with `a` for the caster himself. Frames last 33 ms,
 * and game time runs slower than frame time: 1000 ms of it take 1250.
 */
import { describe, expect, test } from 'vitest';
import { givenPlaces, type Place } from '../../../test/givenPlaces';
import { D3Util } from '../../d3/core/d3Util';
import { SkillLoader } from '../../d3/res/skillLoader';
import { q_godskill, q_skill_bullet } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { AttackEvent } from '../../framework/gamelib/machineEvents';
import type { AtkEventRow } from '../rules/rows';
import { EmitterUtil } from './emitterUtil';
import type { FlyItemLockTarget } from './homingItems';
import { FlyItemSword } from './hoveringItems';
import { type BulletRow, CampType, EmitterType, RangeType } from './rows';
import type { SingleFlyItem } from './singleFlyItem';
import { SkillEffectFactory } from './skillEffectFactory';
import { SkillHandle } from './skillHandle';

const SKILL = 77;
/** A is the main target, B the nearest and C the farthest. */
const THREE: readonly Place[] = [
  [0, 12],
  [-6, 4],
  [10, 18],
];
/**
 * All stand straight ahead of the caster, but not in the order of their letters: going outwards
 * they are B, C, D, E and A. A piercing bullet therefore meets the main target last.
 */
const LINE: readonly Place[] = [
  [0, 30],
  [0, 6],
  [0, 12],
  [0, 18],
  [0, 24],
];

/** The archer's arrow, with other cells. `area` is the row of an attack that bullets may make. */
function givenShot(
  by: EmitterType,
  cells: Partial<BulletRow> = {},
  places = THREE,
  friends: readonly Place[] = [],
) {
  const field = givenPlaces(places, { friends });
  const { caster, enemies, fight } = field;
  const [row] = D3Util.collectAtkEvent(1002, 100);
  const [area] = D3Util.collectAtkEvent(1001, 105);
  // Small against the 10 units or more between the enemies of THREE, so an area attack on one of
  // them leaves the others alone.
  area.q_radius = 3;
  // The row itself is changed, not a copy, so a test can alter `bullet` between two shots and the
  // next shot uses the new cells. `cells` comes last and may override the speed of 20.
  const bullet = Object.assign(
    q_skill_bullet.get(row.q_shootBulletID)!,
    { q_emitterType: by, q_speed: 20 },
    cells,
  );
  const usp = Object.assign(caster.skills.makeSkillUse(), {
    mainTarget: enemies[0] as typeof caster | null,
    spSkillBaseID: SKILL,
  });
  const event = new AttackEvent(row.q_id, 0);
  const inTheAir = () =>
    fight.field
      .getFlyItemManager()
      .getFlyItems()
      .filter(item => !item.isDeleted) as SingleFlyItem[];
  // Each shot has a handle of its own, so whatever carries over from one shot to the next, such as
  // the rotation, cannot be kept in the handle instance.
  const shoot = (fromSp = 0) => new SkillHandle().handleSkillFlyItem(usp, event, row, fromSp);
  /** Gives the milliseconds that it took. */
  const land = () => field.until(() => !inTheAir().length, 'the last item');
  return {
    ...field,
    bullet,
    area,
    usp,
    event,
    inTheAir,
    shoot,
    land,
    skillData: caster.getFightData().skillData,
  };
}

const sorted = (letters: string) => [...letters].sort().join('');

describe('emitters', () => {
  // The patterns for RandomTarget and Paper fix only the number of strikes, since one enemy may be
  // drawn several times. Six papers are more than the five slots of the fan, and all six must
  // still strike.
  test.each([
    ['LockTarget', {}, 'A'],
    ['LockTargetScaleChain', {}, 'A'],
    ['TargetPos', {}, 'A'],
    ['Nearest', {}, 'B'],
    ['Farthest', {}, 'C'],
    ['LowestHpShare', {}, 'C'],
    ['HighestHpShare', {}, 'B'],
    ['HighestAttack', {}, 'C'],
    ['LowHp', { q_amount: 2 }, 'AC'],
    ['LowHp', { q_amount: 5 }, 'ABC'],
    ['RangeMulTarget', { q_amount: 5 }, 'ABC'],
    ['SkillSelectTarget', {}, 'BC'],
    ['SkillSelectTargetPos', {}, 'BC'],
    ['RandomTarget', { q_amount: 4 }, /^[ABC]{4}$/],
    ['Paper', { q_amount: 6 }, /^[ABC]{6}$/],
  ] as const)('%s %o strikes %s', (kind, cells, expected) => {
    const { caster, enemies, shoot, land, struck } = givenShot(EmitterType[kind], cells);
    const [a, b, c] = enemies;
    // Sets the enemies apart: C has the least health, then A, while B keeps his, and C also gets
    // the highest attack. So LowHp with 2 bullets takes A and C, and HighestHpShare takes B.
    a.health.setHp(200);
    c.health.setHp(100);
    c.getFightData().additions.addAttack += 1000;
    // 999 stands for nobody on the field. It must be passed over without losing C, who comes after
    // it.
    caster.getFightData().skillBulletTargetList.push(b.pID, 999, c.pID);
    shoot();
    land();
    expect(sorted(struck())).toMatch(typeof expected === 'string' ? new RegExp(`^${expected}$`) : expected);
  });

  test('without a main target most shoot nothing, and no kind fails without enemies', () => {
    const { usp, bullet, enemies, fight, shoot, land, inTheAir, struck } = givenShot(EmitterType.LockTarget);
    usp.mainTarget = null;
    for (const kind of [
      'LockTarget',
      'LockTargetScaleChain',
      'TargetPos',
      'TargetPosRandomSp1',
      'RangeMulTarget',
    ] as const) {
      bullet.q_emitterType = EmitterType[kind];
      shoot();
    }
    expect(inTheAir()).toEqual([]);

    for (const enemy of enemies) fight.field.getPlayerManager().removePlayer(enemy);
    // The main target is still null here. 23 is the last value of EmitterType, so a new kind has
    // to raise this bound, and the one in the clearing test below, to be covered. The two strikes
    // that remain both fall on the caster.
    for (bullet.q_emitterType = 1; bullet.q_emitterType <= 23; bullet.q_emitterType++) shoot();
    land();
    expect(struck()).toBe('aa');
  });

  test("a special skill's own target goes before the second, which is used up, and that before the main one", () => {
    const { caster, enemies, usp, shoot, land, struck } = givenShot(EmitterType.LockTarget);
    caster.targets.setSecondTarget((usp.secondTarget = enemies[1]));
    caster.getFightData().moveStatusTargetPID = enemies[2].pID;
    // With 2 the bullet goes to the fighter of moveStatusTargetPID and leaves the second target in
    // place. With 1, below, it goes to the second target and clears him on the caster, while the
    // skill use keeps its own reference.
    shoot(2);
    land();
    expect([struck(), caster.targets.getSecondTarget() === enemies[1]]).toEqual(['C', true]);
    shoot(1);
    land();
    expect([struck(), caster.targets.getSecondTarget(), usp.secondTarget === enemies[1]]).toEqual([
      'CB',
      null,
      true,
    ]);
  });

  test('the rotation strikes everybody once before anybody again', () => {
    const { shoot, struck } = givenShot(EmitterType.TargetPosRandomSp1);
    for (let i = 0; i < 6; i++) shoot();
    // Sorting each round of three leaves the order within a round free; only a repeat inside a
    // round fails.
    expect([sorted(struck().slice(0, 3)), sorted(struck().slice(3))]).toEqual(['ABC', 'ABC']);
  });

  test('a delayed emission reads the selection at its end, and needs a living caster', () => {
    const { caster, enemies, shoot, pass, struck } = givenShot(EmitterType.SkillSelectTargetPos, {
      q_emitterBeginDelay: 300,
    });
    // The list is still empty at this moment. B is entered afterwards, so a strike on him shows
    // that the list is read when the delay ends.
    shoot();
    caster.getFightData().skillBulletTargetList.push(enemies[1].pID);
    pass(500);
    shoot();
    caster.health.setHp(0);
    pass(500);
    expect(struck()).toBe('B');
  });

  // The fan begins floor(amount / 2) steps before the caster's facing: 4 bullets by 20 degrees
  // begin at -40, which is 320. One bullet thus points straight ahead, and an even number has one
  // more on the side where the fan begins.
  test.each([
    [1, 20, [0]],
    [2, 30, [330, 0]],
    [4, 20, [320, 340, 0, 20]],
    [5, 15, [330, 345, 0, 15, 30]],
  ])('%i straight bullets fan out by %i degrees', (q_amount, q_angle, angles) => {
    const { shoot, inTheAir } = givenShot(EmitterType.Direct, { q_amount, q_angle });
    shoot();
    expect(inTheAir().map(item => item.getAngle())).toEqual(angles);
  });

  test('a bullet without a row or an emitter costs a line of the log', () => {
    const { shoot, errors } = givenShot(99 as EmitterType);
    shoot();
    // splice also empties the list, so the expected line does not stay among the errors.
    expect(errors.splice(0)).toHaveLength(1);
  });
});

describe('flying items', () => {
  test('a bullet takes its time: game time, after a delay that is stretched once more', () => {
    const { shoot, land } = givenShot(EmitterType.LockTarget, { q_beginDelay: 640, q_injureRadius: 2 });
    shoot();
    // The delay is stretched twice, 640 * 1.25 * 1.25 = 1000. The way is 12 less the radius of 2;
    // at speed 20 that is 500 ms of game time, or 625. The precision of -2 allows 50 ms either
    // way.
    expect(land()).toBeCloseTo(1000 + 625, -2);
  });

  // A range of 26 ends behind E at 24 and before A at 30, so a straight bullet with 9 hits strikes
  // only four. LockTarget does not look at the range and reaches A.
  test.each([
    ['LockTarget', 1, 'A'],
    ['LockTarget', 3, 'BCA'],
    ['Direct', 0, 'B'],
    ['Direct', 2, 'BC'],
    ['Direct', 9, 'BCDE'],
  ] as const)('%s with %i hits goes through %s', (kind, q_penetrateCount, expected) => {
    const { shoot, land, struck } = givenShot(
      EmitterType[kind],
      { q_penetrateCount, q_maxDistance: 26 },
      LINE,
    );
    shoot();
    land();
    expect(struck()).toBe(expected);
  });

  test.each([
    ['has died', false, ''],
    ['has died in a replay', true, 'A'],
  ])('a bullet whose target %s', (_, isReplay, expected) => {
    const { fight, enemies, shoot, land, struck } = givenShot(EmitterType.LockTarget);
    fight.isServerFight = isReplay;
    shoot();
    // The bullet is already under way when its target dies. Outside a replay its next frame drops
    // it; in a replay it flies on and strikes.
    enemies[0].health.setHp(0);
    land();
    expect(struck()).toBe(expected);
  });

  test('a replay places a numbered bullet itself', () => {
    const { fight, shoot, pass, inTheAir } = givenShot(EmitterType.HighestAttack);
    fight.isServerFight = true;
    shoot();
    pass(200);
    const bullet = inTheAir()[0] as FlyItemLockTarget;
    // In a replay its own frames do not move it, so after 200 ms it is still at the caster's
    // place, where it began.
    expect([bullet.id, bullet.getX(), bullet.getZ()]).toEqual([1, 0, 0]);
  });

  test('a bouncing bullet never hits one enemy twice in a row, and turns away from the dead', () => {
    const { enemies, shoot, land, struck, strikes } = givenShot(EmitterType.Bounce, { q_penetrateCount: 8 });
    shoot();
    land();
    expect(struck()).toMatch(/^A[ABC]{7}$/);
    expect(struck()).not.toMatch(/(.)\1/);

    strikes.length = 0;
    shoot();
    enemies[0].health.setHp(0);
    land();
    // With A dead only B and C are left. As nobody may be hit twice in a row, the 8 hits have to
    // alternate, and just the first of them is open.
    expect(struck()).toMatch(/^(BC){4}$|^(CB){4}$/);
  });

  test.each([
    ['Chain', 4, THREE, 'ABC'],
    ['Chain', 2, THREE, 'AB'],
    ['ChainLoop', 4, THREE.slice(0, 2), 'ABAB'],
    ['ChainTeammate', 4, THREE, 'acb'],
    ['ChainTeammateLowHpPer', 4, THREE, 'bcab'],
  ] as const)('%s of %i links', (kind, q_amount, places, expected) => {
    // The friends b and c stand 9 and 4 units from the caster, so ChainTeammate goes to c first.
    // For ChainTeammateLowHpPer the health set below puts b before c, and its fourth link comes
    // back to b.
    const { team1, shoot, land, struck, strikes } = givenShot(EmitterType[kind], { q_amount }, places, [
      [9, 0],
      [-4, 0],
    ]);
    // Gives the first two links skills of their own, 501 and 502; later links report 0.
    q_godskill.get(1002)!.q_chain_skill = '1,501;2,502';
    team1[1].health.setHp(10);
    team1[2].health.setHp(20);
    shoot();
    land();
    expect(struck()).toBe(expected);
    expect(strikes.map(({ skill }) => skill)).toEqual([501, 502, 0, 0].slice(0, expected.length));
  });

  test('an orb attacks at once and then twice a second, waits under the mask, and ends by count or distance', () => {
    const { fight, bullet, area, shoot, land, pass, strikes } = givenShot(
      EmitterType.RandomPath,
      { q_speed: 10, q_penetrateCount: 3 },
      [[0, 12]],
    );
    // A radius of 20 is far wider than the 7 units per axis that the orb strays from its fighter,
    // so the random points do not decide whether it hits.
    bullet.q_atkID = Object.assign(area, { q_radius: 20 }).q_id;
    shoot();
    fight.scene.showMapMask(0, 0);
    pass(990);
    fight.scene.hideMapMask();
    land();
    // The mask holds the orb for 30 frames, 990 ms, so the first attack falls into the next one,
    // at 1023. From then on 16 frames pass between attacks, since 15 * 33 = 495 is still short of
    // 500.
    expect(strikes.map(({ at }) => at)).toEqual([1023, 1551, 2079]);

    Object.assign(bullet, { q_penetrateCount: 0, q_maxDistance: 30 });
    shoot();
    // Without a limit on attacks the distance ends it: 30 units at speed 10 are 3000 ms of game
    // time, or 3750.
    expect(land()).toBeCloseTo(3750, -3);
  });

  test('a strike on a spot follows its fighter, one on the area misses who has left', () => {
    const { enemies, bullet, area, shoot, land, struck, strikes } = givenShot(EmitterType.TargetPos, {
      q_beginDelay: 500,
    });
    shoot();
    enemies[0].setPosition(15, 0, 0);
    expect(land()).toBeCloseTo(625 + 1562, -2);
    // The delay of 500 becomes 625 ms, and the first frame after that is the 19th, at 627.
    expect(strikes).toMatchObject([{ target: 'A', at: 627 }]);

    bullet.q_atkID = area.q_id;
    shoot();
    // The area was aimed at 15, 0, where A stood at the shot. A leaves it, while B comes to 1.4
    // units from that spot, inside the radius of 3, and is struck instead. The A in the result is
    // from the first shot.
    enemies[0].setPosition(0, 0, 12);
    enemies[1].setPosition(16, 0, 1);
    land();
    expect(struck()).toBe('AB');
  });

  test('a strike on the middle of the enemies hits who stands there', () => {
    const { bullet, area, shoot, land, struck } = givenShot(EmitterType.EnemyCenter);
    shoot();
    land();
    expect(struck()).toBe('');
    bullet.q_atkID = area.q_id;
    shoot();
    land();
    // The mean of the three places is about 1.3, 11.3. A stands 1.5 from it, the others more than
    // 10.
    expect(struck()).toBe('A');
  });

  test('papers hover in front of their caster and a sword behind him, until they fly', () => {
    const { fight, caster, enemies, event, shoot, pass, land, inTheAir, strikes } = givenShot(
      EmitterType.Paper,
      { q_amount: 3 },
    );
    shoot();
    const sword = FlyItemSword.make(fight, event, caster, 88, 0);
    pass(100);
    // Adding 0 turns a rounded -0 into 0, which toEqual would otherwise tell apart.
    const stands = (item: SingleFlyItem) =>
      [item.getX(), item.getZ(), item.getAngle()].map(n => Math.round(n) + 0);
    // The third paper has the slot offset 30: at radius 3 it stands 30 degrees aside, near 1.5,
    // 2.6, and turns by half of that, 15. The sword in slot 0 is 4 units straight behind.
    expect([inTheAir()[2], sword].map(stands)).toEqual([
      [1, 3, 15],
      [0, -4, 0],
    ]);
    sword.setFlyItemTarget(enemies[1]);
    sword.fly();
    land();
    expect(strikes.map(({ skill }) => skill).sort()).toEqual([SKILL, SKILL, SKILL, 88]);
  });

  test('a paper is seen on its way, though its caster has died meanwhile', () => {
    // Speed 1 keeps the paper in the air until the last check, for even the nearest enemy is 7
    // units away.
    const { caster, shoot, pass, inTheAir } = givenShot(EmitterType.Paper, { q_amount: 1, q_speed: 1 });
    shoot();
    pass(33);
    // biome-ignore lint/complexity/useLiteralKeys: it is private
    const isSeen = () => inTheAir()[0]['m_obj']?.getEffect()?.active;
    caster.m_dieState = true;
    pass(33);
    expect(isSeen()).toBe(false);
    pass(1000);
    expect(isSeen()).toBe(true);
  });

  test('what is cleared from the air never hits, and its effects go back to their pool', () => {
    const { fight, bullet, area, shoot, pass, strikes } = givenShot(EmitterType.LockTarget, {
      q_beginDelay: 300,
      q_amount: 3,
    });
    bullet.q_atkID = area.q_id;
    for (bullet.q_emitterType = 1; bullet.q_emitterType <= 23; bullet.q_emitterType++) shoot();
    pass(66);
    const shown: Sprite3D[] = [];
    fight.getSceneLayer().traverse(node => node.name === 'skill_arrow' && shown.push(node as Sprite3D));
    fight.field.getFlyItemManager().clearFlyItem();
    // Some kinds may have struck before the clearing; only what comes after it counts.
    strikes.length = 0;
    pass(5000);
    expect(strikes).toEqual([]);
    // Without this an empty list would let the check below pass for nothing.
    expect(shown.length).toBeGreaterThan(23);
    expect(
      shown.filter(effect => !SkillLoader.Instance.getCacheList('skill_arrow').includes(effect)),
    ).toEqual([]);
  });

  test("a caster's own values go before those of the row", () => {
    const { usp, bullet, skillData } = givenShot(EmitterType.LockTarget, {
      q_penetrateCount: 2,
      q_amount: 3,
    });
    const hits = () => EmitterUtil.getBulletPenetrateCount(usp, bullet);
    skillData.extraBulletPenetrateCountMap.set(SKILL, 4);
    // Extra hits are added to those of the row, 2 + 4. The fixed count below replaces the whole
    // sum, extras included.
    expect(hits()).toBe(6);
    skillData.fixedBulletPenetrateCountMap.set(SKILL, 1);
    expect(hits()).toBe(1);

    usp.spSkillBaseID = q_godskill.get(1002)!.q_big_skill;
    const amounts = () =>
      [1, 2, 3].map(q_amountType => EmitterUtil.getBulletAmount(usp, { ...bullet, q_amountType }));
    expect(amounts()).toEqual([3, 4, 1]);
    skillData.fixedBulletNumMap.set(usp.spSkillBaseID, 7);
    expect(amounts()).toEqual([7, 7, 7]);
  });
});

// The caster stands at 0, 0 and looks along +z. C lies 29 degrees off his facing and B 56, so a
// sector of 80, which is 40 to each side, takes C and A but not B. The lane, 4 wide, holds only A.
test.each<[string, Partial<AtkEventRow>, string]>([
  ['the target', { q_rangeType: RangeType.Target }, 'C'],
  ['the caster', { q_rangeType: RangeType.Caster }, 'a'],
  ['a circle', { q_rangeType: RangeType.Circle, q_radius: 7 }, 'B'],
  ['a circle ahead', { q_rangeType: RangeType.Circle, q_radius: 3, q_frontOffset: 12 }, 'A'],
  ['a sector', { q_rangeType: RangeType.Sector, q_radius: 30, q_sectorAngle: 80 }, 'CA'],
  ['a lane', { q_rangeType: RangeType.Rectangle, q_rectangleLong: 20, q_rectangleWidth: 4 }, 'A'],
  ['two of all enemies', { q_rangeType: RangeType.Camp, q_maxTargets: 2 }, 'CA'],
  ['all friends', { q_rangeType: RangeType.Camp, q_campType: CampType.Friends }, 'ab'],
  ['both sides', { q_rangeType: RangeType.Circle, q_radius: 7, q_campType: CampType.Both }, 'Bab'],
])('a blow reaches %s, the main target first', (_, cells, expected) => {
  const { usp, event, area, enemies, struck } = givenShot(EmitterType.LockTarget, {}, THREE, [[3, 0]]);
  usp.mainTarget = enemies[2];
  new SkillHandle().handleSkillRange(usp, event, { ...area, ...cells }, 0);
  expect(struck()).toBe(expected);
});

describe('skill effects', () => {
  function givenEffects() {
    const field = givenPlaces(THREE);
    const layer = field.fight.getSceneLayer();
    const factory = SkillEffectFactory.Instance;
    factory.playSelfSkillEffect(field.caster, 'on', layer);
    factory.playSelfPostionSkillEffect(field.caster, 'at', layer);
    factory.playChainTotemSkillEffect(field.caster, 'to', layer, 9, 0);
    field.pass(33);
    const effects = ['on', 'at', 'to'].map(name => layer.getObjectByName(name) as Sprite3D);
    return { ...field, effects, shown: () => effects.map(effect => effect.active) };
  }

  test('one goes with its caster, one stays, one reaches to a totem; all end after five seconds of game time', () => {
    const { fight, caster, effects, shown, until } = givenEffects();
    const [on, at, to] = effects;
    caster.setPosition(5, 0, 5);
    caster.setAngle(45, true);
    expect([on.parent?.parent === caster.getGameObject(), Math.round(on.angleY)]).toEqual([true, 45]);
    expect([at.position.x, at.angleY]).toEqual([0, 0]);
    // The totem at 9, 0 lies along +x from where the caster stood at first, which is angle 90. His
    // later move does not turn the effect.
    expect([to.position.y, Math.round(to.angleY), to.scale.z]).toEqual([5, 90, 1]);

    fight.field.getFightSkillManager().hideSkill();
    expect(shown()).toEqual([false, false, false]);
    fight.field.getFightSkillManager().showSkill();
    // 5000 ms of game time are 6250 of frame time.
    expect(until(() => !shown().includes(true))).toBeCloseTo(6250, -2);
  });

  test.each([
    ['fallen', false],
    ['feigned death', true],
  ])('one that loads slowly plays no more over a caster who has %s', (_, thanatosis) => {
    const { fight, caster, pass } = givenPlaces(THREE);
    SkillEffectFactory.Instance.playSelfSkillEffect(caster, 'late', fight.getSceneLayer());
    caster.getFightData().thanatosis = thanatosis;
    // No time passes between the call and the death, so the effect can only arrive once he is
    // down.
    caster.health.setHp(0);
    caster.onDie();
    pass(33);
    expect(fight.getSceneLayer().getObjectByName('late')).toBeUndefined();
  });

  test('a deleted fight gives each back once', () => {
    const { fight } = givenEffects();
    fight.onDelete();
    // 0 would mean that an effect was not given back, and 2 that the pool holds it twice and could
    // hand it to two users.
    expect(['on', 'at', 'to'].map(name => SkillLoader.Instance.countCache(name))).toEqual([1, 1, 1]);
  });
});
