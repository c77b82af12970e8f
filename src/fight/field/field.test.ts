/*
 * Puts two fighters against two enemies at known places and drives the managers of the field
 * through them: the monster factory, the fight's statistics, the floating labels, touches on the
 * ground and on people, and the glow of the god cards. Each group has a given function that wraps
 * the calls in short helpers and turns the outcome into plain arrays to compare. Time moves only
 * when a test calls pass, so what has to wait for a frame or a delay is checked after it.
 */
import { describe, expect, test, vi } from 'vitest';
import { given } from '../../../test/given';
import { givenPlaces } from '../../../test/givenPlaces';
import { D3Const } from '../../d3/core/d3Const';
import { D3Util } from '../../d3/core/d3Util';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import { q_lvattr_base, q_monster_model, q_sglzone_mon_factor } from '../../data/config/monsterTables';
import { fightTexts } from '../../data/ownTexts/fights';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { services } from '../../framework/services';
import { Component } from '../../platform/kit/component';
import { DisplayNode, stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { FightRecord, type GodCard } from '../records';
import { FightFunc } from '../rules/damage/fightFunc';
import { FightLabelType, UseSkillParam } from '../rules/damage/hitRecords';
import { GodEnergyManager } from './godEnergyManager';
import { MakeMonsterParam, MonsterFactory, MonsterPlacement } from './monsterFactory';

/**
 * The main god stands at the origin with his friend 6 beside him, and the enemies stand 12 away at
 * z -12. Several tests below count on these places.
 */
const givenTwoAndTwo = () =>
  givenPlaces(
    [
      [0, -12],
      [6, -12],
    ],
    { friends: [[6, 0]] },
  );

describe('monsters', () => {
  function givenFactory() {
    const field = givenTwoAndTwo();
    // An order overrides the default of monster 3 in team 2. The result is null when the monster
    // cannot be made, hence the exclamation marks where one is expected.
    const make = (order: Partial<MakeMonsterParam> = {}) =>
      MonsterFactory.makeSingleMonster(
        new MakeMonsterParam(field.fight, { monsterID: 3, teamID: 2, ...order }),
      );
    return { ...field, make };
  }

  // The monster's own value and the factor count in ten-thousandths: 1000 * 1.5 * 0.5 is 750. The
  // second row shows that the end is cut and not rounded, as 333 * 1 * 0.3333 is 110.99 and gives
  // 110.
  test.each([
    [1000, 15000, 5000, 750],
    [333, 10000, 3333, 110],
  ])('%i of life at %i and %i are %i', (base, own, factor, hp) => {
    const { make } = givenFactory();
    q_lvattr_base.get(7)!.q_maxhp = base;
    q_monster_model.get(3)!.q_r_maxhp = own;
    given(q_sglzone_mon_factor, [{ q_id: 4, q_r_maxhp: factor }]);
    expect(make({ monsterLevel: 7, monsterCopyID: 4 })!.health.getHp()).toBe(hp);
  });

  test('blows anger it as they do its god, up to its big skill', () => {
    const { make, fight } = givenFactory();
    const monster = make()!;
    fight.addPlayer(monster);
    const [god] = fight.field.getPlayerManager().getAllTeamPlayer(1);
    const { q_attAnger, q_hitAnger } = monster.identity.getGodCfg()!;
    FightFunc.attackAddSp(monster, god, new UseSkillParam());
    // Here the monster is the one who is hit, so after one blow dealt and one taken it must hold
    // the sum of both gains.
    FightFunc.beAttackAddSp(god, monster, new UseSkillParam(), false);
    expect(monster.anger.getSp()).toBe(q_attAnger + q_hitAnger);
    for (let i = 0; i < 9; i++) FightFunc.attackAddSp(monster, god, new UseSkillParam());
    expect(monster.getCPU()!.nextSkill()?.isNormalAttack).toBe(false);
  });

  test('an unknown one is replaced, one without its level is left out with a line in the log', () => {
    const { make, errors } = givenFactory();
    const monster = make({ monsterID: 9999 })!;
    // The unknown ID falls back to monster 101, a boss with a speed of 13.
    expect([monster.identity.getMonsterCfg()?.q_id, monster.isBoss, monster.motion.getMoveSpeed()]).toEqual([
      101,
      true,
      13,
    ]);
    expect(make({ moveSpeed: 20 })!.motion.getMoveSpeed()).toBe(20);
    // The elements are evaluated from left to right, so the monster is asked for before the log is
    // read. splice(0) counts the lines and takes them out of the log at once.
    expect([make({ monsterLevel: 9999 }), errors.splice(0).length]).toEqual([null, 1]);
  });

  test('in an area they keep away from the main god, and take its middle when there is no room', () => {
    const { make } = givenFactory();
    const placeIn = (randomRadius: number) => {
      const monster = make({ randomType: MonsterPlacement.Area, beginX: -1, beginZ: 1, randomRadius })!;
      return [monster.getX(), monster.getZ()];
    };
    // The places are random, so twenty are tried. The area is a square, which is why the larger of
    // both offsets is measured, and each place must be at least 5.5 from the main god at the
    // origin.
    for (const [x, z] of Array.from({ length: 20 }, () => placeIn(5))) {
      expect(Math.max(Math.abs(x + 1), Math.abs(z - 1))).toBeLessThanOrEqual(5);
      expect(Math.hypot(x, z)).toBeGreaterThanOrEqual(3 + 1.2 + 1.3);
    }
    // With a radius of 1 the farthest corner is (-2, 2), only 2.83 from the god and thus short of
    // 5.5. No place fits, and the middle is taken although it is too near as well.
    expect(placeIn(1)).toEqual([-1, 1]);
  });

  test('a single one of a spiral stands at its begin point, whether it is counted from 0 or from 1', () => {
    const { make } = givenFactory();
    const made = [0, 1].map(
      index => make({ randomType: MonsterPlacement.Spiral, beginX: 3, beginZ: 4, index })!,
    );
    expect(made.map(monster => [monster.getX(), monster.getZ()])).toEqual([
      [3, 4],
      [3, 4],
    ]);
  });
});

describe('statistics', () => {
  function givenBooks() {
    const field = givenTwoAndTwo();
    const books = field.fight.field.getFightRecordManager();
    // A blow may come from nobody: self is then null and its ID is -1. The target still counts it
    // as damage taken.
    const book = (type: number, self: Player3D | null, target: Player3D, value: number) =>
      books.handleFightRecord(
        Object.assign(new FightRecord(), {
          type,
          self,
          selfPID: self?.pID ?? -1,
          target,
          targetPID: target.pID,
          value,
        }),
      );
    // bind fixes the type, so both helpers are called with who acts, on whom, and how much.
    const hit = book.bind(null, FightRecord.TYPE_INJURE);
    const cure = book.bind(null, FightRecord.TYPE_CURE);
    const lines = () =>
      books
        .buildInjureRecord()
        .map(row => [row.pID, row.injure, row.bearInjure, row.bearInjurePercent, row.cure, row.curePercent]);
    return { ...field, books, hit, cure, lines, fighters: [...field.team1, ...field.team2] };
  }

  test('who has dealt comes first, then who has only taken or healed, then who has done nothing', () => {
    const { fighters, books, hit, cure, lines } = givenBooks();
    const [a, b, c, d] = fighters;
    hit(b, d, 30);
    hit(null, a, 10);
    hit(d, b, 30);
    // A cure of 0 leaves the team's healing at 0, and the share must come out as 0 and not as the
    // NaN of 0 / 0.
    cure(d, d, 0);
    // Shares are counted within a team: b took 30 of the 40 that hit team 1, which is 0.75, and d
    // took all 30 of team 2. Team 1 stands before team 2, and the order by deeds holds inside
    // each.
    expect(lines()).toEqual([
      [b.pID, 30, 30, 0.75, 0, 0],
      [a.pID, 0, 10, 0.25, 0, 0],
      [d.pID, 30, 30, 1, 0, 0],
      [c.pID, 0, 0, 0, 0, 0],
    ]);
    expect(b.getFightData().fightVerifyData.maxInjure).toBe(30);

    books.simulateClear();
    // After simulateClear the rows stay at 0 in the order of the teams even when a new blow comes
    // in, but the total of team 1 goes on from 30 to 35.
    hit(b, d, 5);
    expect(lines()).toEqual(fighters.map(({ pID }) => [pID, 0, 0, 0, 0, 0]));
    expect([books.getTeam1AllInjure(), books.getTeam1MVP()?.value]).toEqual([35, 35]);
  });

  test('of two who have dealt alike the higher level is the most valuable', () => {
    const { fighters, books, hit } = givenBooks();
    const [a, b, c] = fighters;
    expect(books.getTeam1MVP()).toBeUndefined();
    hit(a, c, 30);
    hit(b, c, 30);
    // Both have dealt 30 and a was booked first, so only the level can put b in front.
    b.identity.getGodInfo()!.level++;
    expect(books.getTeam1MVP()?.player.pID).toBe(b.pID);
  });
});

describe('labels', () => {
  function givenLabels() {
    const field = givenTwoAndTwo();
    services.texts.bringAlong(fightTexts);
    const views: [string, Component, TextField][] = [];
    // Every view that the labels ask for is kept with its name and text field, so that seen and
    // lines can read what is visible at the moment.
    fightScreen.createView = (_, name) => {
      const view = new Component();
      views.push([name, view, view.add(Object.assign(new TextField(), { name: 'label' }))]);
      return view;
    };
    const labels = field.fight.field.getFightLabelManager();
    const raise = (type: FightLabelType, teamID = 1, targetID = field.enemies[0].pID) =>
      labels.handleFightLabel({ targetID, teamID, type, value: 123456 });
    const seen = () =>
      views.filter(([, view]) => view.visible).map(([name, , label]) => `${name} ${label.text}`);
    const lines = () =>
      views
        .filter(([, view]) => view.visible)
        .map(([, { x, y }, { textWidth, fontSize }]) => ({ x, y, width: textWidth, height: 0.9 * fontSize }));
    return { ...field, labels, raise, seen, lines };
  }

  // 123456 is cut to 123.45K, where rounding would give 123.46K. Anger is written in full, and
  // that of team 2 has no view at all. Miss and AddHp look alike for both sides, so their team
  // does not matter.
  test.each([
    ['Injure', 1, ['CutHpLabel -123.45K']],
    ['InjureCrit', 2, ['CutHpLabelCrit2 u123.45K']],
    ['SmallSkill', 2, ['CutHpLabelSmallSkill2 -123.45K']],
    ['BigSkillCrit', 1, ['CutHpLabelBigSkillCrit u123.45K']],
    ['GodInjure', 1, ['CutHpLabelGodInjure -123.45K']],
    ['Miss', 0, ['MissLabel Miss']],
    ['AddHp', 0, ['AddHpLabel +123.45K']],
    ['AddSp', 1, ['KillSp1Label +123456r']],
    ['AddSp', 2, []],
  ] as const)('%s of team %i shows %j, and goes', (type, teamID, expected) => {
    const { raise, seen, pass } = givenLabels();
    raise(FightLabelType[type], teamID);
    // Damage is collected for 200 ms before it rises, so 300 ms are enough to see it. The 1300 ms
    // after that outlast the 1200 ms that a label lives.
    pass(300);
    expect(seen()).toEqual(expected);
    pass(1300);
    expect(seen()).toEqual([]);
  });

  test('what one side does to a fighter at once is one number, also over one who has left meanwhile', () => {
    const { fight, enemies, labels, raise, seen, pass } = givenLabels();
    const [{ pID }] = enemies;
    raise(FightLabelType.Injure);
    // The three blows of team 1 add up to 123456 + 200000 + 123456 = 446912. This one is the
    // greatest of them, so the sum takes the look of a critical hit.
    labels.handleFightLabel({ targetID: pID, teamID: 1, type: FightLabelType.InjureCrit, value: 200000 });
    raise(FightLabelType.SmallSkill);
    raise(FightLabelType.Injure, 2);
    fight.field.getPlayerManager().removePlayer(enemies[0]);
    // The fighter has left, so this blow finds no target and adds nothing. The sums begun before
    // keep their fighter and still rise over him.
    raise(FightLabelType.Injure);
    pass(300);
    expect(seen()).toEqual(['CutHpLabelCrit u446.91K', 'CutHpLabel2 -123.45K']);
  });

  test('a buff that several give says its name once while that can be read', () => {
    const { caster, labels, seen, pass } = givenLabels();
    const say = () => labels.handleBuffText(caster, 'Pride');
    say();
    say();
    expect(seen()).toHaveLength(1);
    // After 1300 ms the first word is gone and may be said again, so there is one label once more
    // and not two.
    pass(1300);
    say();
    expect(seen()).toHaveLength(1);
  });

  test('none covers another, though the fighters stand behind one another', () => {
    const { enemies, raise, lines, pass } = givenLabels();
    for (const [i, enemy] of enemies.entries()) enemy.setPosition(0, 0, -i);
    // Each enemy gets damage from both sides, and the next line adds a healing, which makes six
    // labels. They start from nearly the same spot, and only three may rise in one frame.
    for (const team of [1, 2]) for (const { pID } of enemies) raise(FightLabelType.Injure, team, pID);
    for (const { pID } of enemies) raise(FightLabelType.AddHp, 0, pID);
    pass(300);
    const shown = lines();
    // Each pair is compared once, and two labels touch only if they are too close both across and
    // upwards.
    const touching = shown.flatMap((a, i) =>
      shown.slice(i + 1).filter(b => Math.abs(a.x - b.x) < a.width && Math.abs(a.y - b.y) < a.height),
    );
    expect([shown.length, touching]).toEqual([6, []]);
  });

  test('with words switched off nothing rises, nor over a fight that is hidden', () => {
    const { fight, caster, labels, raise, seen } = givenLabels();
    labels.handleDeBuffText(caster, 'Frost');
    fight.hide();
    labels.handleBuffText(caster, 'Shield');
    // Miss is shown at once and not collected, so if it got through here it would be seen without
    // any time passing. Frost is the only word raised while the fight is shown and words are on.
    raise(FightLabelType.Miss);
    fight.show();
    vi.spyOn(D3Util, 'noWord', 'get').mockReturnValue(true);
    labels.handleBuffText(caster, 'Shield');
    raise(FightLabelType.Miss);
    expect(seen()).toEqual(['BuffText2 Frost']);
  });
});

test('a touch on the ground is marked, and sends the main god there if there is a way', () => {
  const { fight, caster, pass } = givenTwoAndTwo();
  const mark = () => fight.getSceneLayer().getChildByName(D3Const.mouseMoveTargetEffect)?.position;
  const touch = (x: number, y: number) => {
    Object.assign(pointer, { x, y });
    fight.field.getOperateManager().makeTouchRay();
    return fight.getCamera().groundPointAt(x, y)!;
  };
  // The first touch is replaced by the second: both the mark and the command must end up at the
  // later point.
  touch(300, 600);
  const point = touch(400, 700);
  pass(33);
  expect([mark(), caster.getCPU()!.getCommandMovePoint()]).toMatchObject([{ ...point, y: 0 }, point]);

  const blocked = fight.getCamera().groundPointAt(200, 500)!;
  // Without a way the mark still moves to the touched point, lying at a height of 0.3 and not 0,
  // while the god keeps his earlier command.
  vi.spyOn(fight.field.getMapManager(), 'search').mockReturnValue(null);
  touch(200, 500);
  expect([mark(), caster.getCPU()!.getCommandMovePoint()]).toMatchObject([{ ...blocked, y: 0.3 }, point]);
});

test('the one who is selected locks onto the enemy who is selected after him', () => {
  const { fight, caster, enemies } = givenTwoAndTwo();
  const operate = fight.field.getOperateManager();
  // enemies[1] stands at (6, -12). He is found from a ground point 4 behind him, but not from one
  // right beside his feet.
  expect([operate._findPeople(5, -16, 3)?.pID, operate._findPeople(5, -12, 3)]).toEqual([
    enemies[1].pID,
    null,
  ]);
  operate._handleClickPeople(enemies[0]);
  operate._handleClickPeople(caster);
  // An enemy who was selected before the caster does not count; the lock needs the caster first
  // and the enemy second.
  expect(caster.targets.getLockTarget()).toBeFalsy();
  operate._handleClickPeople(enemies[1]);
  expect(caster.targets.getLockTarget()?.pID).toBe(enemies[1].pID);
});

test("a living god's card glows at full anger, and flashes when he casts", () => {
  const { fight, caster, pass } = givenTwoAndTwo();
  fight.bars._showEnergyEffect = false;
  const node = stage.add(new DisplayNode());
  // The new page inherits everything from the old one and replaces just these two methods, so the
  // old object itself stays unchanged.
  fightScreen.page = Object.assign(Object.create(fightScreen.page), {
    getEffectScene: () => node,
    getItemEffectSp: () => node,
  });
  const effects: Sprite3D[] = [];
  vi.spyOn(UI3DScene.prototype, 'addEffect').mockImplementation(effect => void effects.push(effect));
  const godInfo = caster.identity.getGodInfo()!;
  // Each effect is known by the last character of its name, and the characters stand in the order
  // in which the effects were added.
  const lit = () =>
    effects
      .filter(({ active }) => active)
      .map(({ name }) => name.at(-1))
      .join('');
  const litAt = (card: Partial<GodCard>) => {
    GodEnergyManager.Instance.setData([
      { godInfo, hp: 1, hpMax: 1, sp: 1000, spMax: 1000, buffIcons: [], ...card },
    ]);
    pass(33);
    return lit();
  };
  // The calls share one manager and build on each other: the first and the last card are the same
  // full one, yet only the last glows. 999 of 1000, a dead god and a maximum of 0 all stay dark.
  expect([{}, { sp: 999 }, { hp: 0 }, { sp: 0, spMax: 0 }, {}].map(litAt)).toEqual(['', '', '', '', '12']);

  GodEnergyManager.Instance.showClickEffect(godInfo.godId);
  // The waits add up, so the looks are taken at 0, 200, 530 and 730 ms after the cast. Effect 4
  // starts alone, 3 joins it and outlasts it, and the glow of 1 and 2 is off from the start.
  const flash = [0, 200, 330, 200].map(ms => {
    pass(ms);
    return lit();
  });
  expect(flash).toEqual(['4', '43', '3', '']);
  // The manager is a single instance that outlives the fight, so clear has to destroy every effect
  // it has added.
  GodEnergyManager.Instance.clear();
  expect(effects.filter(({ destroyed }) => !destroyed)).toEqual([]);
});
