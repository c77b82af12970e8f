/*
 * Builds the player info message of a robot's castle, with the strongest of its troops as the
 * arena line-up. Each monster of that troop is turned into a god's details by way of the config
 * tables.
 */
import { services } from '../../../framework/services';
import { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { DefenceGod } from '../../../protocol/shownRecords';
import type { Monster } from '../../config/battleRoyale/rules';
import { q_god } from '../../config/godTables';
import { q_lvattr_base, q_monster_model } from '../../config/monsterTables';

type RobotTroop = readonly (Monster | undefined)[];

export interface RobotCastle {
  id: bigint;
  role: RoleSimpleBean;
  troops: Readonly<Record<number, RobotTroop>>;
}

/** By troop, in the rising order of their keys. */
export const getRobotGods = (robot: RobotCastle): RobotTroop[] => Object.values(robot.troops);

/** Lets a robot be shown like a player. */
export class BattleRoyaleRebotInfo {
  readonly player?: ResPlayerInfoMsg;

  constructor(robot?: RobotCastle) {
    if (!robot) return;
    // The start is an empty troop of power 0 and only a greater power replaces it, so the first of
    // equals stays and a robot without troops gets an empty line-up.
    const best = getRobotGods(robot).reduce((a, b) => (powerOf(b) > powerOf(a) ? b : a), []);
    // Empty slots are left out but still count: gods at indexes 0 and 2 get `troopPos` 1 and 3.
    const arenaGods = best.flatMap((god, place) =>
      god ? new DefenceGod({ troopPos: place + 1, godDetailInfo: detailOf(god) }) : [],
    );
    this.player = new ResPlayerInfoMsg({ playerId: robot.id, roleInfo: robot.role, arenaGods });
  }
}

const powerOf = (troop: RobotTroop) => troop.reduce((sum, god) => sum + (god?.fightPower ?? 0), 0);

function detailOf({ modelId, level, fightPower }: Monster) {
  const monster = q_monster_model.find(modelId);
  const hero = monster ? (q_god.find(monster.q_addgod)?.q_id ?? 0) : 0;
  const starCnt = monster ? (q_lvattr_base.find(level)?.q_Star ?? 0) : 0;
  return services.data.CharactorNode._getGodInfo(hero, { level, starCnt, fightPower });
}
