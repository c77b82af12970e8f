import { PlayerUtil } from '../../d3/core/playerUtil';
import { PointXZ } from '../../d3/core/pointXZ';
import { WMath } from '../../framework/gamelib/wMath';
import { SUMMONED_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { TotemPlace, type TotemRow } from '../missiles/rows';
import type { UseSkillParam } from '../rules/damage/hitRecords';
import { StatusUtil } from '../rules/statuses/statusUtil';
import {
  getAllPeopleCenterPoint,
  getEnemyCenterPoint,
  getEnemyLowDistanceFootPoint,
  getEnemyTopDistanceAttackPoint,
  getTeamCenterPoint,
} from '../rules/util/places';
import { SummonTotem } from './summonTotem';

/** The `q_countType` of totems that grow in number with their skill's level. No other makes any. */
const COUNT_BY_LEVEL = 2;
/** How far from the middle of a crowd a totem may land, along each axis. */
const SCATTER = 5;

/** Nothing stands for a totem that has found no place. */
type Spot = PointXZ | null | undefined;

/** Puts up the totems of one event. */
export class TotemMaker {
  /** A hit that was under way may ask for a caster who has left: nobody would take his totems down. */
  make(usp: UseSkillParam, row: TotemRow) {
    if (usp.self.isDeleted) return;
    for (const spot of spotsOf(usp, row)) {
      const totem = new SummonTotem();
      totem.setInfo(usp, row);
      if (spot) totem.setPosition(spot.x, spot.z);
    }
  }
}

function spotsOf({ self: caster, spSkillBaseID }: UseSkillParam, row: TotemRow): Spot[] {
  const players = caster.getFight().field.getPlayerManager();
  if (!players) return [];
  switch (row.q_posType) {
    case TotemPlace.Default:
    case TotemPlace.InFront:
      return [PlayerUtil.getPlayerDirPoint(caster, row.q_move)];
    case TotemPlace.WeakestFriend:
      return [on(players.getLowHpPerTeammate(caster.teamID, SUMMONED_TOO) ?? caster)];
    case TotemPlace.EachEnemy: {
      if (row.q_countType !== COUNT_BY_LEVEL) return [];
      const count = StatusUtil.spSkillBaseIDToSkillLevel(caster, spSkillBaseID) + row.q_countParam1;
      return players.getAllDiffTeamPlayer(caster, SUMMONED_TOO).slice(0, Math.max(count, 0)).map(on);
    }
    case TotemPlace.AmongFriends:
      return [around(getTeamCenterPoint(caster))];
    case TotemPlace.AmongEnemies:
      return [around(getEnemyCenterPoint(caster))];
    case TotemPlace.AmongAll:
      return [around(getAllPeopleCenterPoint(caster))];
    case TotemPlace.FarthestEnemy:
      return [on(getEnemyTopDistanceAttackPoint(caster)[1])];
    case TotemPlace.NearestEnemy:
      return [getEnemyLowDistanceFootPoint(caster)[0]];
    case TotemPlace.RandomEnemy:
      return [on(players.getRandomTarget(caster, SUMMONED_TOO))];
    case TotemPlace.MainTarget:
      return [on(caster.targets.getMainTarget() ?? players.getRandomTarget(caster, SUMMONED_TOO))];
    case TotemPlace.WeakestOfAll:
      return [on(players.getLowHpPerAll(caster, SUMMONED_TOO) ?? caster)];
    default:
      return [];
  }
}

const on = (fighter: Player3D | null | undefined): Spot =>
  fighter && new PointXZ(fighter.getX(), fighter.getZ());

const around = ({ x, z }: PointXZ) =>
  new PointXZ(x + WMath.randomInt(-SCATTER, SCATTER), z + WMath.randomInt(-SCATTER, SCATTER));
