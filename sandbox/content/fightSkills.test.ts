import { expect, test, vi } from 'vitest';
import { getDisposeResImpl } from '../../src/d3/res/disposeLists';
import { collectAllSkillName } from '../../src/d3/res/skillEffects';
import { q_monster_model } from '../../src/data/config/monsterTables';
import { q_buffs } from '../../src/data/config/skillTables';
import { MakeMonsterParam, MonsterFactory, MonsterPlacement } from '../../src/fight/field/monsterFactory';
import type { Player3D } from '../../src/fight/fighter/player3D';
import { FightLabelType } from '../../src/fight/rules/damage/hitRecords';
import { givenField, givenFight } from '../../test/givenFight';
import { mapDisposeLists, modelFile } from '../models';
import { buffs } from './fightBuffs';
import { heroes } from './heroes';

const SHIELDS = 1003;
const HEALERS = [1006, 1009];

/** Until the fighter has landed a blow and then his big skill, on a target that stands still and can take it. */
function expectBothAttacks(
  { fight, until }: ReturnType<typeof givenFight>,
  fighter: Player3D,
  target: Player3D,
) {
  target.setFSMStop(true);
  fighter.getFightData().addHitPer += 10000;
  const labels = vi.spyOn(fight.getFightLabelManager(), 'handleFightLabel');
  const hasShown = (...types: FightLabelType[]) =>
    labels.mock.calls.some(([{ type }]) => types.includes(type));
  until(() => hasShown(FightLabelType.Injure, FightLabelType.InjureCrit), 'a blow');

  fighter.setHp(fighter.getHpMax() / 2);
  fighter.setSp(fighter.getSpMax());
  const { tsModelID } = fighter.getFightData();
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
  battle.team2[0].setFSMStop(true);
  monster.initLogicFSM();
  expectBothAttacks(battle, monster, battle.team1[0]);
});

test('every effect that a skill or a buff names is made, and every monster stands for a hero', () => {
  givenField();
  const names = [
    ...heroes.flatMap(({ id }) => collectAllSkillName(id, 0)),
    ...q_buffs.values().map(buff => buff.q_effect),
  ];
  expect([...new Set(names)].filter(name => name && !modelFile(`res/d/${name}.lh`))).toEqual([]);
  expect(
    q_monster_model.values().filter(({ q_addgod }) => !heroes.some(({ id }) => id === q_addgod)),
  ).toEqual([]);
});

test('the meadow blocks its trees but not the arena, and lists files that are there', () => {
  const map = givenFight({ team1: [1001], team2: [1002] }).fight.getMapManager();
  expect([map.pathHaveBlock(-18, 45, 18, -45), map.pathHaveBlock(-55, -85, -50, 85)]).toEqual([false, true]);
  const files = getDisposeResImpl('map_meadow', mapDisposeLists())!.split(';');
  expect(files.filter(path => !modelFile(path))).toEqual([]);
});
