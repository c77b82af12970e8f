import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY } from '../constants';
import { FightPrepareUtil } from '../entry/fightPrepareUtil';
import { MakeMonsterParam, MonsterFactory } from '../field/monsterFactory';
import { DynamicFormation } from '../fighter/dynamicFormation';
import type { Player3D } from '../fighter/player3D';
import { handleSingleGodDisplayEffect } from '../rules/util/effects';

/** Builds the monsters of a round, in their formation around a point. One that lacks a row is left out. */
export function loadTeam2(
  fight: BaseFight,
  ids: readonly number[],
  level: number,
  factorId: number,
  x: number,
  z: number,
  showEffect: boolean,
): Player3D[] {
  const team = ids.flatMap((id, index) => {
    const monster = id ? makeEnemy(fight, id, level, factorId) : null;
    if (!monster) return [];
    monster.teamPos = index + 1;
    standInFormation(monster, x, z, showEffect);
    fight.addPlayer(monster);
    fight.onRefreshMonster(monster);
    return monster;
  });
  if (fight.rules.team2ElementTroop) FightPrepareUtil.applyElementAttr(team);
  return team;
}

/** A monster of team 2 that has no place yet, and is no member of the fight. */
export function makeEnemy(
  fight: BaseFight,
  monsterID: number,
  monsterLevel: number,
  monsterCopyID: number,
  more?: Partial<MakeMonsterParam>,
): Player3D | null {
  const order = { monsterID, monsterLevel, monsterCopyID, teamID: TEAM_ENEMY, allNumber: 0, ...more };
  return MonsterFactory.makeSingleMonster(new MakeMonsterParam(fight, order));
}

/** At the place of its `teamPos`, facing the player's troop. A sixth stands where the first does. */
export function standInFormation(monster: Player3D, x: number, z: number, showEffect: boolean) {
  const place = ((monster.teamPos - 1) % DynamicFormation.getPosList().length) + 1;
  const spot = DynamicFormation.getTeam2Pos(x, z, place);
  monster.setPosition(spot.x, 0, spot.z);
  monster.motion.setAngleForTeam2();
  if (showEffect) handleSingleGodDisplayEffect(monster, monster.getFight(), spot.x, spot.z, false);
}
