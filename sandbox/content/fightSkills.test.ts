/*
 * Plays out fights on a given field and checks that the rows for heroes, monsters and buffs have
 * their effect there. Where a fight has to run, `givenFight` sets up two teams, some fighters are
 * held still or given plenty of life, and `until` lets time pass up to a condition.
 * `expectBothAttacks` serves heroes and monsters alike, and a table of probes covers what skills
 * bring onto the field. Other tests compare values, names, files and texts without letting a fight
 * run on.
 */
import { expect, test, vi } from 'vitest';
import { getDisposeResImpl } from '../../src/d3/res/disposeLists';
import { collectAllSkillName } from '../../src/d3/res/skillEffects';
import { q_god } from '../../src/data/config/godTables';
import { q_monster_model } from '../../src/data/config/monsterTables';
import { q_buffs, q_godskill } from '../../src/data/config/skillTables';
import type { Row } from '../../src/data/config/table';
import { D3ActionName } from '../../src/fight/constants';
import { MakeMonsterParam, MonsterFactory, MonsterPlacement } from '../../src/fight/field/monsterFactory';
import type { Player3D } from '../../src/fight/fighter/player3D';
import { FlyItemBounce } from '../../src/fight/missiles/flyItemBounce';
import { FlyItemChain } from '../../src/fight/missiles/flyItemChain';
import { FlyItemSword } from '../../src/fight/missiles/hoveringItems';
import { dragonKill } from '../../src/fight/rules/damage/death';
import { FightLabelType } from '../../src/fight/rules/damage/hitRecords';
import { SkillInfo } from '../../src/protocol/godRecords';
import { givenField, givenFight } from '../../test/givenFight';
import { details, newHero } from '../game/heroes';
import { gearOf } from '../game/heroGear';
import { mapDisposeLists, modelFile } from '../models';
import { toldSkills } from './fight/fighterRows';
import { buffs } from './fightBuffs';
import { heroes } from './heroes';
import { numbersOf } from './skillNumbers';

const SHIELDS = 1003;
const HEALERS = [1006, 1009];

/** Until the fighter has landed a blow and then his big skill, on a target that stands still and can take it. */
function expectBothAttacks(
  { fight, until }: ReturnType<typeof givenFight>,
  fighter: Player3D,
  target: Player3D,
) {
  target.mind.setFSMStop(true);
  // The first wait is for a blow that lands, so hitting is not left to chance.
  fighter.getFightData().additions.addHitPer += 10000;
  // The spy has to be in place before time passes. It hears the labels of the whole field, whoever
  // caused them, so nobody but the fighter should be striking.
  const labels = vi.spyOn(fight.field.getFightLabelManager(), 'handleFightLabel');
  const hasShown = (...types: FightLabelType[]) =>
    labels.mock.calls.some(([{ type }]) => types.includes(type));
  until(() => hasShown(FightLabelType.Injure, FightLabelType.InjureCrit), 'a blow');

  // With half his life gone a healer has something to mend. Full anger then makes the big skill
  // due without a long wait.
  fighter.health.setHp(fighter.health.getHpMax() / 2);
  fighter.anger.setSp(fighter.anger.getSpMax());
  const { tsModelID } = fighter.getFightData();
  // What counts as proof depends on the model: one big skill shows no damage but leaves a shield,
  // the healers show regained life, and the rest show a label of their own. Going by model lets
  // monsters be judged by the same rule as heroes.
  const hasWorked = () => {
    if (tsModelID === SHIELDS) return fighter.getBuffManager().getBuff(buffs.shield);
    return HEALERS.includes(tsModelID)
      ? hasShown(FightLabelType.AddHp)
      : hasShown(FightLabelType.BigSkill, FightLabelType.BigSkillCrit);
  };
  expect(until(hasWorked, 'the big skill')).toBeLessThan(6000);
}

test.each(heroes)('$name strikes, and has a big skill', ({ id }) => {
  const battle = givenFight({ team1: [id], team2: [{ modelId: 1011, level: 200 }] });
  expectBothAttacks(battle, battle.team1[0], battle.team2[0]);
});

test.each([1, 2, 3, 4, 5, 101, 105, 107])('monster %i strikes, and has a big skill', monsterID => {
  const battle = givenFight({ team1: [{ modelId: 1011, level: 200 }], team2: [1001] });
  const order = { monsterID, monsterLevel: 30, teamID: 2, randomType: MonsterPlacement.Fixed, beginZ: -10 };
  const monster = MonsterFactory.makeSingleMonster(new MakeMonsterParam(battle.fight, order))!;
  battle.fight.addPlayer(monster);
  // This hero only fills the monster's side. If he could act, his blow would show the same label
  // and pass for the monster's.
  battle.team2[0].mind.setFSMStop(true);
  // The monster joins after the teams have been set up, so its logic is started by hand.
  monster.mind.initLogicFSM();
  expectBothAttacks(battle, monster, battle.team1[0]);
});

type Battle = ReturnType<typeof givenFight>;
const hero = ({ team1 }: Battle) => team1[0];
const everybody = ({ fight }: Battle) => fight.field.getPlayerManager().getAllPeople();
/**
 * Looks at both teams, so one probe serves for buffs on friends and on enemies.
 */
const carried = (id: number) => (battle: Battle) =>
  everybody(battle).some(one => one.getBuffManager().hasBuff(id));
const flies = (Kind: abstract new (...args: never[]) => object) => (battle: Battle) =>
  battle.fight.field
    .getFlyItemManager()
    .getFlyItems()
    .some(item => item instanceof Kind);

// Each row has a name, the hero who brings the thing about, and a probe. Any truthy answer means
// that it is there, which is why a probe may return a count of totems.
test.each<[string, number, (battle: Battle) => unknown]>([
  ['a stun', 1003, battle => battle.team2.some(one => one.motion.getActionName() === D3ActionName.STUN)],
  ['a shield', 1009, carried(buffs.shield)],
  ['a burn', 1012, carried(buffs.burning)],
  ['a push', 1007, battle => battle.team2.some(one => one.comSlide.m_slideUpdateRun)],
  ['a pet', 1009, battle => everybody(battle).some(one => one.isPetBB())],
  ['a phantom', 1005, battle => everybody(battle).some(one => one.isPhantom())],
  ['a totem', 1006, battle => hero(battle).getTotemManager().count()],
  ["a totem's light", 1006, carried(buffs.strength)],
  ['a trap', 1010, battle => hero(battle).getTotemManager().count()],
  ['a flying sword', 1005, flies(FlyItemSword)],
  ['a bouncing shot', 1008, flies(FlyItemBounce)],
  ['a chain', 1004, flies(FlyItemChain)],
])('%s of hero %i takes hold and ends', (_, model, isThere) => {
  const battle = givenFight({ team1: [model], team2: [1001, 1001], allSkills: true });
  // Nobody may die early, or the fight could be over before the effect has come and gone.
  for (const one of everybody(battle)) one.health.setHpData(1e9);
  expect(battle.until(() => isThere(battle))).toBeLessThan(30_000);
  hero(battle).comPlayerData.m_selfCanBeTarget = false;
  // One moment without the effect is enough. Skills that repeat may bring it back later, so this
  // does not ask that it stays away.
  expect(battle.until(() => !isThere(battle))).toBeLessThan(30_000);
});

test('blows heal who drains, but not before he has learnt it', () => {
  const [unlearnt, learnt] = [[], [new SkillInfo({ mid: 10074, level: 1 })]].map(skills => {
    const { team1, team2, until } = givenFight({ team1: [{ modelId: 1007, skills }], team2: [1001] });
    // The target never strikes back, so the hero's life can change only through what he does
    // himself.
    team2[0].mind.setFSMStop(true);
    team1[0].health.setHp(100);
    // Stops as soon as the target has lost life. By then the drain must have worked, and without
    // it the hero must still have exactly 100.
    until(() => team2[0].health.getHp() < team2[0].health.getHpMax());
    return team1[0].health.getHp();
  });
  expect([unlearnt, learnt > 100]).toEqual([100, true]);
});

test('a secret weapon strikes harder with its second step, and through armour with its third', () => {
  givenField();
  const strengthAt = (secretLevel: number) => {
    const hero = newHero(1n, 1001);
    // The step has to be set before `details` works out the skills, since the fight is given
    // nothing else of this hero's gear.
    gearOf(hero).secretLevel = secretLevel;
    const { team1 } = givenFight({ team1: [{ modelId: 1001, skills: details(hero).skills }], team2: [1002] });
    const values = team1[0].fightDataGetter!;
    return [values.getDmgAddRate(), values.getSkillIgnoreDefenceRate()];
  };
  const [damage, piercing] = strengthAt(0);
  // Measured against a hero with the weapon at 0, so other bonuses do not matter. From 3 to 6 the
  // damage stays at 1500 more, and only the piercing is added.
  expect([1, 3, 6].map(strengthAt)).toEqual([
    [damage + 500, piercing],
    [damage + 1500, piercing],
    [damage + 1500, piercing + 5000],
  ]);
});

test.each([
  [1, 0.4],
  [2, 0.48],
  [3, 0.6],
])('at level %i Soluna brings back one fallen friend, with %f of her life', (level, share) => {
  const skills = [new SkillInfo({ mid: 10064, level })];
  const battle = givenFight({ team1: [{ modelId: 1006, skills }, 1003, 1011], team2: [1001] });
  const [soluna, ...friends] = battle.team1;
  // Both friends fall, one after the other, and no time passes before the check. The first is
  // brought back at once, which uses up the skill's limit of one, so the second stays down.
  for (const friend of friends) dragonKill(battle.team2[0], friend);
  const [, revived, ...others] = battle.fight.field.getPlayerManager().getAllTeamPlayer(1);
  expect([revived.getFightData().tsModelID, others]).toEqual([1003, []]);
  // The share is of Soluna's full life, not of the friend's. It is 0.4 times the strength of the
  // level: 0.4, 0.48 and 0.6.
  expect(revived.health.getHp() / soluna.health.getHpMax()).toBeCloseTo(share);
});

test('every effect that a skill or a buff names is made, and every monster is a god of its own', () => {
  givenField();
  const names = [
    ...heroes.flatMap(({ id }) => collectAllSkillName(id, 0)),
    ...q_buffs.values().map(buff => buff.q_effect),
  ];
  // Buffs without an effect have an empty name, which is skipped. Comparing with an empty list
  // makes a failure print the names that have no model.
  expect([...new Set(names)].filter(name => name && !modelFile(`res/d/${name}.lh`))).toEqual([]);
  // Fights name monsters after their gods, and lists of heroes leave locked ones out.
  const isOwn = ({ q_name, q_addgod }: Row<typeof q_monster_model>) => {
    const god = q_god.find(q_addgod);
    // The monster's name may have words in front of the god's, but has to end with it.
    return god?.q_lock === 1 && q_name.endsWith(god.q_name) && !!q_godskill.find(q_addgod);
  };
  expect(q_monster_model.values().filter(monster => !isOwn(monster))).toEqual([]);
});

test('a map blocks its trees but not the arena, and lists files that are there', () => {
  const map = givenFight({ team1: [1001], team2: [1002] }).fight.field.getMapManager();
  // The first path crosses the arena and has to be free; the second runs through the trees and has
  // to be blocked.
  expect([map.pathHaveBlock(-18, 45, 18, -45), map.pathHaveBlock(-55, -85, -50, 85)]).toEqual([false, true]);
  const lists = mapDisposeLists();
  const files = ['map_meadow', 'map_dungeon'].flatMap(map => getDisposeResImpl(map, lists)!.split(';'));
  expect(files.filter(path => !modelFile(path))).toEqual([]);
});

test('a skill says what each of its buffs does', () => {
  // A status without words leaves a gap where they belong: the text then begins with a space, or
  // has a second one after a bullet.
  const silent = [...toldSkills.keys()].filter(id => /(^|• ) /.test(numbersOf(id, 1)));
  expect(silent, 'skillNumbers.ts has no words for their status').toEqual([]);
});
