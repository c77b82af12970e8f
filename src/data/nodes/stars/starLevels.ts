import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import type { StarEnemyBean, StarEnemyGodsBean } from '../../../protocol/starCopy';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { q_god } from '../../config/godTables';
import { EnemyInfo } from '../../enemyInfo';
import type { EndPanelMsg } from '../../zoneFights/endPanels';
import type { PlayerInfo } from '../player/playerInfo';

const PLACES = 5;

/** What fights have left of the player's gods, by their ids as texts. */
export type Abilities = ReadonlyMap<string, SglZoneAbilityBean>;

export const byGod = (beans: readonly SglZoneAbilityBean[]) =>
  new Map(beans.map(bean => [String(bean.id), bean]));

/** What results, statistics and replays know of a fight for a level. */
export interface StarResult {
  /** Nothing before the fight. */
  serverMsg?: EndPanelMsg;
  ability?: Abilities;
  roleInfo?: PlayerInfo;
  enemy?: EnemyInfo;
  /** Whether it was fought in a run. Its replay leads back to the run's window. */
  isOfRun?: boolean;
}

/** One level of the twelve stars, as its last panel told it. */
export class StarCopyInfo {
  mGods: Abilities = new Map();
  enemy?: mStarEnemyBean;

  get roleInfo(): PlayerInfo {
    return services.data.CharactorInfo;
  }
}

/** The player who holds a level. */
export class mStarEnemyBean {
  readonly roleId: bigint;
  readonly roleName: string;
  /** By place. */
  readonly gods: readonly (mStarEnemyGodsBean | undefined)[];

  constructor({ roleId, roleName, gods }: StarEnemyBean) {
    this.roleId = roleId;
    this.roleName = roleName;
    this.gods = Array.from({ length: PLACES }, (_, i) => {
      const god = gods.findLast(({ index }) => index === i + 1);
      return god && enemyGod(roleId, god);
    });
  }

  get fightPower(): number {
    return this.gods.reduce((sum, god) => sum + (god?.fightPower ?? 0), 0);
  }

  /** The strongest god stands for the troop; of equals the first. */
  get enemyInfo(): EnemyInfo {
    const [best] = this.gods.flatMap(god => god ?? []).sort((a, b) => b.fightPower - a.fightPower);
    const player =
      best && new GodPictorialInfo({ ...best, godId: best.id, modelId: best.godMId, starCnt: best.star });
    return Object.assign(new EnemyInfo(), { name: this.roleName, player });
  }
}

export type mStarEnemyGodsBean = ReturnType<typeof enemyGod>;

function enemyGod(ownerId: bigint, god: StarEnemyGodsBean) {
  const { godMId, godId: id, lv: level, star, reincarnateLv, fightPower, index } = god;
  const unhurt = { hp: GlobalConst.maxHp as number, anger: q_god.find(godMId)?.q_startAnger ?? 0 };
  const { hp, anger } = god.enemyabilitys.at(0) ?? unhurt;
  return { ownerId, godMId, id, level, star, reincarnateLv, fightPower, index, hp, anger };
}
