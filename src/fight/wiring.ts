import { MakeMonsterParam, MonsterFactory } from './field/monsterFactory';
import { GodBuilder } from './fighter/godBuilder';
import { SkillHandle } from './missiles/skillHandle';
import { type FightMakers, makers } from './registry';
import { makeStatus } from './rules/statuses/makeStatus';

// Fills the registry. No file of the fight imports this one but `code.ts`.

Object.assign(makers, {
  god: (fight, info, teamID) => GodBuilder.buildGodWithInfo(fight, info, teamID),
  monster: (fight, order) => MonsterFactory.makeSingleMonster(new MakeMonsterParam(fight, order)),
  skillHandle: () => new SkillHandle(),
  makeStatus,
} satisfies FightMakers);
