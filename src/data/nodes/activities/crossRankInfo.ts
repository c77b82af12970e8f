import { GameConfig } from '../../../core/gameConfig';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import {
  CrossRankDynBean,
  type CrossRankUnitInfo,
  type ResCrossLikeRankMsg,
  type ResCrossRankingInfoMsg,
} from '../../../protocol/rankings';
import { GuildInfo } from '../guild/guildInfo';
import { RoleInfo } from '../society/roleInfo';

/** The keys of a unit's `dynDatas`. */
export const RankValue = { likes: 1, likesToGive: 2 } as const;
const LOGGED_ATTRIBUTE = 2;

export const rankValue = (unit: CrossRankUnitInfo, key: number): number =>
  Number(unit.dynDatas.find(value => value.key === key)?.value ?? 0);

function setRankValue(unit: CrossRankUnitInfo, key: number, value: number): void {
  const others = unit.dynDatas.filter(other => other.key !== key);
  unit.dynDatas = [...others, new CrossRankDynBean({ key, value: String(value) })];
}

/** The player who holds a place. Of the one who looks at the ranking the server may tell no more than his id. */
export function roleOfUnit(
  { unitId, unitContent: [role] }: CrossRankUnitInfo,
  view = new RoleInfo(),
): RoleInfo | undefined {
  const own = services.data.CharactorInfo;
  if (role) view.setRoleInfo(role);
  else if (unitId === String(own?.personId)) view.setRoleInfoByPlayerInfo(own, GameConfig.Server?.serverID);
  else return undefined;
  return view;
}

/** The guild that holds a place, with the same for the player's own. */
export function guildOfUnit(
  { unitId, guildContent: [guild] }: CrossRankUnitInfo,
  view = new GuildInfo(),
): GuildInfo | undefined {
  const own = services.data.GuildData.mGuildData?.simpleInfo;
  if (!guild && unitId !== String(own?.guildId)) return undefined;
  view.setGuildInfo(guild ?? own, GameConfig.Server?.serverID);
  return view;
}

/** What has come of one ranking of an activity. */
export class CrossRankInfo {
  /** The last one that came, from 0. */
  page = 0;
  myUnit?: CrossRankUnitInfo;
  /** By rank. */
  readonly units = new Map<number, CrossRankUnitInfo>();
  /** By unit id. */
  readonly roles = new Map<string, RoleInfo>();
  readonly guilds = new Map<string, GuildInfo>();

  takePage({ from, units, myUnit }: ResCrossRankingInfoMsg, pageCnt: number): void {
    // A ranking without units has no first one.
    this.page = Math.max(Math.floor((from - 1) / pageCnt), 0);
    if (myUnit.unitId) {
      this.myUnit = myUnit;
      this.updateViews(myUnit);
    }
    for (const [rank, { unitId }] of this.units) {
      if (units.some(unit => unit.unitId === unitId)) this.units.delete(rank);
    }
    for (const unit of units) {
      this.units.set(unit.rank, unit);
      this.updateViews(unit);
      const logged = (unit.unitContent[0] ?? unit.guildContent[0])?.attributes.find(
        ({ type }) => type === LOGGED_ATTRIBUTE,
      );
      if (logged) H5Console.log(`rank ${unit.rank}, points ${unit.points}: ${logged.value}`);
    }
  }

  takeLike({ unitId, likeCnt }: ResCrossLikeRankMsg): void {
    const { myUnit } = this;
    const toGive = myUnit ? rankValue(myUnit, RankValue.likesToGive) : 0;
    if (myUnit && toGive > 0) setRankValue(myUnit, RankValue.likesToGive, toGive - 1);
    const liked = myUnit?.unitId === unitId ? [myUnit] : [...this.units.values()];
    for (const unit of liked) if (unit.unitId === unitId) setRankValue(unit, RankValue.likes, likeCnt);
  }

  private updateViews(unit: CrossRankUnitInfo): void {
    const { unitId } = unit;
    const role = roleOfUnit(unit, this.roles.get(unitId));
    if (role) this.roles.set(unitId, role);
    const guild = guildOfUnit(unit, this.guilds.get(unitId));
    if (guild) this.guilds.set(unitId, guild);
  }
}
