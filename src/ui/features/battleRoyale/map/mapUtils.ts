/*
 * Answers the questions that the parts of the map share: plain geometry, the rules of the map, and
 * what the model knows of castles, mines, rogues and the player. Nothing is cached here: the
 * getters read the model at each call, so their answers follow it. Several methods call others
 * through `this`, so they must be called on `MapUtils` itself and not be pulled out of it.
 */
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import * as rules from '../../../../data/config/battleRoyale/rules';
import { GuildInfo } from '../../../../data/nodes/guild/guildInfo';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { services } from '../../../../framework/services';
import type { BRCastleViewBean } from '../../../../protocol/battleRoyale';

const { Camp, PointType } = rules;

/** Five drawings of a walker serve eight directions: those to the left are mirrored. */
export interface DirAndScaleX {
  readonly dirAngle: number;
  readonly scaleX: number;
}

/** Clockwise, from the right. */
const facings: readonly DirAndScaleX[] = [
  { dirAngle: 0, scaleX: 1 },
  { dirAngle: 45, scaleX: 1 },
  { dirAngle: 90, scaleX: 1 },
  { dirAngle: 45, scaleX: -1 },
  { dirAngle: 0, scaleX: -1 },
  { dirAngle: 315, scaleX: -1 },
  { dirAngle: 270, scaleX: 1 },
  { dirAngle: 315, scaleX: 1 },
];

/**
 * The answer of `getTargetPos` for an unknown id. It is one shared object, so nobody may change it
 * in place.
 */
export const NOWHERE: rules.Tile = { x: -1, y: -1 };

export const royaleData = () => services.data.BattleRoyaleNode.getData();
export const royaleReq = () => services.data.BattleRoyaleNode.getReq();

/** What the pieces of the map ask of geometry and of the model. */
export const MapUtils = {
  toPosKey: (x: number, y: number): string => `${x},${y}`,
  distance: (x1: number, y1: number, x2: number, y2: number): number => Math.hypot(x2 - x1, y2 - y1),
  // Orders distances as `distance` does but without the root, so a limit must be squared too:
  // within 5 means at most 25.
  distNoSqrt: (x1: number, y1: number, x2: number, y2: number): number => (x2 - x1) ** 2 + (y2 - y1) ** 2,
  /** In degrees from 0 up to 360; 90 is down the screen. */
  angle: (x1: number, y1: number, x2: number, y2: number): number =>
    ((Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI + 360) % 360,
  // Each facing covers 45 degrees around its own angle. 350 gives 372.5 / 45, so 8, which the
  // remainder turns into 0, the right. 200 gives 4, the left. An angle below -22.5 would find
  // nothing, so pass what `angle` returns.
  clacDirAndScaleX: (angle: number): DirAndScaleX =>
    facings[Math.floor((angle + 22.5) / 45) % facings.length],

  getBlock: rules.getBlock,
  getMapCfg: rules.getMapCfg,
  parseNumbers: rules.parseNumbers,
  parseRectStr: (text: string): number[] => rules.parseNumbers(text).slice(0, 4),
  inWhichArea: rules.getAreaId,
  getArea: (id: number) => BattleRoyaleProtoMgr.Instance.areaRange.get(id),

  getStageId: (): number => royaleData().season.getStageId(),
  getMyRoleId: (): bigint => services.data.CharactorInfo.personId,
  getMyGuildId: (): bigint => services.data.CharactorInfo.guild,
  getMapInfo: () => royaleData().mapInfo,
  getMineBean: (id: bigint) => royaleData().mapInfo.mapMine.get(id),
  getCastleBean: (id: bigint) => royaleData().mapInfo.mapCastle.get(id),
  getRogueBean: (id: bigint) => royaleData().mapInfo.mapBuff.get(id),
  getMyCastleInfo: () => royaleData().myCastle,
  getMyTeamInfos: () => royaleData().myCastle.teams,
  getMyCastleId: (): bigint => royaleData().myCastle.data.castleId,
  getMyCastleBean: () => royaleData().myCastle.getMapMyCastle(),
  isMyCastleId: (id: bigint): boolean => id === royaleData().myCastle.data.castleId,

  /** A castle's owner. The guild that he is in now stands beside his record, which may still name an earlier one. */
  ownerOf({ facade, guildFacade: [guild] }: BRCastleViewBean): RoleInfo {
    const owner = new RoleInfo(facade);
    // With an empty `guildFacade` the guild named in the record stands.
    if (guild) {
      const { guildName, badgeId } = new GuildInfo(guild);
      owner.write({ guildName, guildBadge: badgeId });
    }
    return owner;
  },

  /** One of `Camp`, as the player sees a castle. */
  checkCampType: (castleId: bigint): number => royaleData().getCityType(castleId),

  checkCampBetween(a: bigint, b: bigint): number {
    const [one, other] = [this.getCastleBean(a), this.getCastleBean(b)];
    // Comes before the test for equal ids, so an unknown castle gives `none` even when compared
    // with itself.
    if (!one || !other) return Camp.none;
    // Here `own` means that both ids are the same castle, whoever the player is.
    if (a === b) return Camp.own;
    return rules.areAllies(one.guildId, other.guildId) ? Camp.guild : Camp.other;
  },

  getTargetPos(id: bigint): rules.Tile {
    // Relies on an id being in just one of the three collections, because `getTargetType` looks
    // through them in another order.
    return (this.getCastleBean(id) ?? this.getRogueBean(id) ?? this.getMineBean(id))?.point ?? NOWHERE;
  },

  getTargetType(id: bigint): number {
    if (this.getMineBean(id)) return PointType.mine;
    if (this.getRogueBean(id)) return PointType.rogue;
    return this.getCastleBean(id) ? PointType.castle : PointType.none;
  },
};
