/*
 * Holds what is known of one player as texts in a single map, keyed by the server's codes,
 * whichever of three kinds of source it came from. Getters turn the text into a bigint, number or
 * string at each read, so a bad value shows up as 0 or empty instead of failing. The members for
 * numbers are put on the prototype by the loop at the foot; assigning to one writes into the same
 * map and so appears in `attributes`. Only the server id lives outside the map.
 */
import { shortServerId } from '../../../framework/utils/text';
import type { CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import { RoleSimpleAttributeBean, type RoleSimpleBean } from '../../../protocol/roleRecords';
import type { PlayerInfo } from './playerInfo';

/** The numbers under which the server tells the facts about a player. */
export const RoleCode = {
  id: 1,
  name: 2,
  level: 3,
  avatarid: 4,
  sex: 5,
  fanTitle: 6,
  viptype: 7,
  officeRank: 8,
  isOnline: 9,
  offline: 10,
  guildJob: 11,
  totalMarkLv: 12,
  vipShowState: 13,
  guildName: 14,
  fightPower: 15,
  avatarFrameMid: 16,
  guildBadge: 17,
  stageId: 19,
  isBlue: 20,
  blueLv: 21,
  superBlue: 22,
  yearBlue: 23,
  qAvatarSkinId: 24,
  titleId: 25,
  cardFrameId: 26,
  fightPowerRank: 101,
  arenaRank: 102,
  troyGrade: 103,
  extraGrade: 104,
  egoCount: 105,
  ladderRank: 106,
} as const;

type Fact = keyof typeof RoleCode;
/**
 * These have getters written out in the class, and the loop at the foot skips them. `id` and
 * `offline` are here because they are read as bigint: a number is no longer exact above 2^53. A
 * new fact that isn't a plain number needs both an entry here and a getter.
 */
const NO_NUMBERS = ['id', 'name', 'fanTitle', 'guildName', 'offline'] as const;
type NumberFact = Exclude<Fact, (typeof NO_NUMBERS)[number]>;

/** Every fact that is a number is a member under its name in `RoleCode`; it is 0 where the server hasn't told it. */
export interface RoleInfo extends Record<NumberFact, number> {}

/** One player as screens show him. Filling it again keeps what the new source doesn't tell. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the members are defined at the foot of this file
export class RoleInfo {
  serverId = 0;
  /**
   * One text for each code, so a later entry replaces an earlier one. Codes that `RoleCode`
   * doesn't list are kept too and handed on by `attributes`.
   */
  private readonly facts = new Map<number, string>();

  constructor(source?: RoleSimpleBean | PlayerInfo | CrossArenaPlayerSimple | null, serverId?: number) {
    // The sources are told apart by the name of their id field; one with neither `roleId` nor
    // `personId` is taken for a cross-arena player.
    if (source && 'roleId' in source) this.setRoleInfo(source);
    else if (source && 'personId' in source) this.setRoleInfoByPlayerInfo(source);
    else if (source) this.updateRoleInfo(source);
    // Comes last, so that a given server id beats the one in the source. A 0 counts as given.
    if (serverId !== undefined) this.serverId = serverId;
  }

  get id(): bigint {
    return toLong(this.textOf(RoleCode.id));
  }
  get idStr(): string {
    return String(this.id);
  }
  get name(): string {
    return this.textOf(RoleCode.name);
  }
  get guildName(): string {
    return this.textOf(RoleCode.guildName);
  }
  get fanTitle(): string {
    return this.textOf(RoleCode.fanTitle);
  }
  /** When he left the game, in seconds. */
  get offline(): bigint {
    return toLong(this.textOf(RoleCode.offline));
  }
  get showServerId(): number {
    return Number(shortServerId(this.serverId));
  }

  /** As they stand in the server's record. */
  get attributes(): RoleSimpleAttributeBean[] {
    // The beans are new at each read; changing one doesn't change the role.
    return [...this.facts].map(([type, value]) => new RoleSimpleAttributeBean({ type, value }));
  }

  setRoleInfo(role: RoleSimpleBean): void {
    this.serverId = role.serverId;
    for (const { type, value } of role.attributes) this.facts.set(type, value);
    // Written after the list, so `roleId` wins over an id among the attributes.
    this.write({ id: role.roleId });
  }

  /**
   * A `PlayerInfo` doesn't know its server, so the present id stays unless another is passed.
   */
  setRoleInfoByPlayerInfo(me: PlayerInfo, serverId = this.serverId): void {
    const { name, level, sex, totalMarkLv, titleId, vipShowState, guildName, cardFrameId } = me;
    this.serverId = serverId;
    // These bear the same names in `RoleCode`. The fields that are called something else there
    // follow in the second call.
    this.write({ name, level, sex, totalMarkLv, titleId, vipShowState, guildName, cardFrameId });
    this.write({
      id: me.personId,
      avatarid: me.avatar,
      avatarFrameMid: me.avatarFrame,
      officeRank: me.guanzhiLv,
      viptype: me.vipLv,
    });
  }

  /**
   * Codes that this record lacks, such as `offline` or the ranks, keep what an earlier source
   * told.
   */
  updateRoleInfo(player: CrossArenaPlayerSimple): void {
    const { name, sex, level, stageId, titleId, vipShowState } = player;
    this.serverId = player.serverId;
    this.write({ name, sex, level, stageId, titleId, vipShowState });
    this.write({
      id: player.playerId,
      avatarid: player.avatarId,
      avatarFrameMid: player.avFrameId,
      officeRank: player.truncheonLv,
      guildName: player.guilName,
      guildBadge: player.guildBadgeId,
      fightPower: player.teamFightPower,
      isBlue: player.isblue,
      blueLv: player.blueLevel,
      superBlue: player.blueLuxury,
      yearBlue: player.blueYear,
      viptype: player.vipLv,
    });
  }

  /** In the place of all that is known; a player who has an id keeps it. */
  setAttribute(attributes: readonly RoleSimpleAttributeBean[]): void {
    // Has to be read before the map is emptied. 0n is falsy, so a role without an id takes the one
    // from the list; otherwise the old id is put back over it.
    const { id } = this;
    this.facts.clear();
    for (const { type, value } of attributes) this.facts.set(type, value);
    if (id) this.write({ id });
  }

  setAttributeBean(code: number, text: string): void {
    this.facts.set(code, text);
  }

  textOf(code: number): string {
    return this.facts.get(code) ?? '';
  }

  /**
   * Keys must be names from `RoleCode`. `String` turns 3n into '3', which `toLong` can read again;
   * an undefined value would be stored as the word 'undefined', so pass only fields that are
   * filled.
   */
  private write(facts: Partial<Record<Fact, string | number | bigint>>): void {
    for (const [fact, value] of Object.entries(facts)) this.facts.set(RoleCode[fact as Fact], String(value));
  }
}

/**
 * `BigInt` throws on texts like 'soon' or '1.5', hence the test before it: '-5' gives -5n, those
 * two and an empty text give 0n.
 */
const toLong = (text: string) => (/^-?\d+$/.test(text) ? BigInt(text) : 0n);

for (const [fact, code] of Object.entries(RoleCode)) {
  if (NO_NUMBERS.some(other => other === fact)) continue;
  // Accessors on the prototype are shared by all roles and aren't enumerable, so spreading a role
  // or `Object.assign` from it doesn't copy these members.
  Object.defineProperty(RoleInfo.prototype, fact, {
    get(this: RoleInfo) {
      // An empty text is 0 by itself; `|| 0` catches the NaN of a text that is no number.
      return Number(this.textOf(code)) || 0;
    },
    set(this: RoleInfo, value: number) {
      this.setAttributeBean(code, String(value));
    },
  });
}
