import { shortServerId } from '../../../framework/utils/text';
import { CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import { RoleSimpleAttributeBean, type RoleSimpleBean } from '../../../protocol/roleRecords';
import { PlayerInfo } from '../player/playerInfo';
import { RoleAttribute, type RoleFact } from './roleAttribute';

/**
 * A player as lists and windows show him. A fact that nobody has told reads as 0 or "". A refill writes what its
 * source knows and leaves the rest.
 */
export class RoleInfo {
  /** 0 when no record gave one. */
  serverId = 0;
  private roleId = 0n;
  private readonly table = new Map<number, string>();

  constructor(source?: RoleSimpleBean | PlayerInfo | CrossArenaPlayerSimple | null, serverId?: number) {
    if (source instanceof PlayerInfo) this.setRoleInfoByPlayerInfo(source);
    else if (source instanceof CrossArenaPlayerSimple) this.updateRoleInfo(source);
    else if (source) this.setRoleInfo(source);
    this.serverId = serverId ?? this.serverId;
  }

  setRoleInfo({ roleId, serverId, attributes }: RoleSimpleBean): void {
    this.serverId = serverId;
    for (const { type, value } of attributes) this.table.set(type, value);
    if (roleId) this.identify(roleId);
  }

  setRoleInfoByPlayerInfo(own: PlayerInfo, serverId?: number): void {
    this.serverId = serverId ?? this.serverId;
    this.identify(own.personId);
    this.write({
      name: own.name,
      level: own.level,
      sex: own.sex,
      avatarid: own.avatar,
      avatarFrameMid: own.avatarFrame,
      officeRank: own.guanzhiLv,
      totalMarkLv: own.totalMarkLv,
      titleId: own.titleId,
      viptype: own.vipLv,
      vipShowState: own.vipShowState,
      guildName: own.guildName,
      guildBadge: own.badgeQid,
      cardFrameId: own.cardFrameId,
    });
    if (own.cartoonSkinId > 0) this.write({ qAvatarSkinId: own.cartoonSkinId });
  }

  updateRoleInfo(player: CrossArenaPlayerSimple): void {
    this.serverId = player.serverId;
    this.identify(player.playerId);
    this.write({
      name: player.name,
      sex: player.sex,
      level: player.level,
      avatarid: player.avatarId,
      avatarFrameMid: player.avFrameId,
      officeRank: player.truncheonLv,
      guildName: player.guilName,
      guildBadge: player.guildBadgeId,
      fightPower: player.teamFightPower,
      stageId: player.stageId,
      isBlue: player.isblue,
      blueLv: player.blueLevel,
      superBlue: player.blueLuxury,
      yearBlue: player.blueYear,
      titleId: player.titleId,
      viptype: player.vipLv,
      vipShowState: player.vipShowState,
    });
  }

  /** Replaces all facts. */
  setAttribute(attributes: readonly RoleSimpleAttributeBean[]): void {
    this.table.clear();
    for (const { type, value } of attributes) this.table.set(type, value);
  }

  setAttributeBean(code: number, value: string): void {
    this.table.set(code, value);
  }

  /** The facts as a record of the wire carries them. */
  get attributes(): RoleSimpleAttributeBean[] {
    return [...this.table].map(([type, value]) => new RoleSimpleAttributeBean({ type, value }));
  }

  get id(): bigint {
    return this.roleId || this.long('id');
  }
  get idStr(): string {
    return String(this.id);
  }
  /** The number that is printed after "S". */
  get showServerId(): number {
    return this.number('showServerId') || shortServerId(this.serverId);
  }
  /** May hold a marker that `I18nMgr.parseLocName` resolves. */
  get name(): string {
    return this.text('name');
  }
  get guildName(): string {
    return this.text('guildName');
  }
  get fanTitle(): string {
    return this.text('fanTitle');
  }
  /** When he left, in seconds. */
  get offline(): bigint {
    return this.long('offline');
  }
  get ladderRank(): number {
    return this.number('ladderRank');
  }
  set ladderRank(ladderRank: number) {
    this.write({ ladderRank });
  }
  get level(): number {
    return this.number('level');
  }
  get avatarid(): number {
    return this.number('avatarid');
  }
  get avatarFrameMid(): number {
    return this.number('avatarFrameMid');
  }
  /** The skin of a head that shows a god, 0 for none. */
  get qAvatarSkinId(): number {
    return this.number('qAvatarSkinId');
  }
  get cardFrameId(): number {
    return this.number('cardFrameId');
  }
  get titleId(): number {
    return this.number('titleId');
  }
  get sex(): number {
    return this.number('sex');
  }
  get officeRank(): number {
    return this.number('officeRank');
  }
  get totalMarkLv(): number {
    return this.number('totalMarkLv');
  }
  /** The VIP level. */
  get viptype(): number {
    return this.number('viptype');
  }
  get vipShowState(): number {
    return this.number('vipShowState');
  }
  get fightPower(): number {
    return this.number('fightPower');
  }
  /** The stage of the campaign that he has reached. */
  get stageId(): number {
    return this.number('stageId');
  }
  /** 0 for none. */
  get guildBadge(): number {
    return this.number('guildBadge');
  }
  /** From 10, the leader, to 50, a member: the smaller number is the higher job. */
  get guildJob(): number {
    return this.number('guildJob');
  }
  /** 0 while he is away. */
  get isOnline(): number {
    return this.number('isOnline');
  }
  get isBlue(): number {
    return this.number('isBlue');
  }
  get blueLv(): number {
    return this.number('blueLv');
  }
  get superBlue(): number {
    return this.number('superBlue');
  }
  get yearBlue(): number {
    return this.number('yearBlue');
  }
  /** Like `arenaRank`, 0 or less for who is not ranked. */
  get fightPowerRank(): number {
    return this.number('fightPowerRank');
  }
  get arenaRank(): number {
    return this.number('arenaRank');
  }
  get troyGrade(): number {
    return this.number('troyGrade');
  }
  get extraGrade(): number {
    return this.number('extraGrade');
  }
  /** Cups on his wall. */
  get egoCount(): number {
    return this.number('egoCount');
  }

  private identify(id: bigint): void {
    this.roleId = id;
    this.write({ id });
  }

  write(facts: Partial<Record<RoleFact, string | number | bigint>>): void {
    for (const [fact, value] of Object.entries(facts))
      this.table.set(RoleAttribute[fact as RoleFact], String(value));
  }

  private text(fact: RoleFact): string {
    return this.table.get(RoleAttribute[fact]) ?? '';
  }

  private number(fact: RoleFact): number {
    return Number(this.text(fact)) || 0;
  }

  private long(fact: RoleFact): bigint {
    const text = this.text(fact);
    return /^-?\d+$/.test(text) ? BigInt(text) : 0n;
  }
}
