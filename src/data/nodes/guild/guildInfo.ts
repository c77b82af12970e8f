/*
 * Holds the facts of one guild as text in a dictionary keyed by attribute number, whichever kind
 * of record told them. setGuildInfo takes both kinds apart and hands each fact to
 * setAttributeBean; the getters fetch the text by the fact's name and convert it. GuildAttribute
 * ties the two sides together, since its numbers are also the types that attribute beans carry.
 */
import { Dictionary } from '../../../framework/dictionary';
import { toLong } from '../../../framework/long';
import { GuildSimpleInfo } from '../../../protocol/guild';
import { GuildSimpleAttributeBean, GuildSimpleBean } from '../../../protocol/roleRecords';

/** The facts that a record tells of a guild. */
export const GuildAttribute = {
  serverId: 0,
  guildId: 1,
  guildName: 2,
  badgeId: 4,
  masterLevel: 5,
  masterName: 6,
  guildPower: 7,
  masterAvatar: 8,
  masterAvatarFrame: 9,
  masterVip: 10,
  masterOfficeRank: 11,
  masterMarkNum: 12,
  masterTotlaFightPower: 13,
  masterTitleID: 14,
  masterVipShowState: 15,
  masterRoleId: 16,
} as const;
type GuildFact = keyof typeof GuildAttribute;

/** A guild in brief, as rankings show it. A fact that nobody has told reads as 0 or "". */
export class GuildInfo {
  readonly attDic = new Dictionary<number, GuildSimpleAttributeBean>();

  constructor(source?: GuildSimpleBean | GuildSimpleInfo | null, serverId?: number) {
    this.setGuildInfo(source, serverId);
  }

  /** The record of any server's guild replaces all facts; that of the own guild writes what it knows. */
  setGuildInfo(source?: GuildSimpleBean | GuildSimpleInfo | null, serverId = 0): void {
    if (source instanceof GuildSimpleBean) {
      // The list must go in first, since setAttribute empties the dictionary. The record's own two
      // ids follow and win over entries of the same type; the serverId parameter plays no part
      // here.
      this.setAttribute(source.attributes);
      this.write({ guildId: source.guildId, serverId: source.serverId });
    } else if (source instanceof GuildSimpleInfo) {
      const { guildId, guildName, masterName, masterLv, badgeQid, memberFightPower } = source;
      this.write({ guildId, serverId, guildName, masterName });
      // Nothing is cleared in this branch, so facts that this record lacks, such as masterVip,
      // keep their value.
      this.write({ masterLevel: masterLv, badgeId: badgeQid, guildPower: memberFightPower });
    }
  }

  setAttribute(attributes: readonly GuildSimpleAttributeBean[]): void {
    this.attDic.clear();
    for (const { type, value } of attributes) this.setAttributeBean(type, value);
  }

  /**
   * Of two entries with the same type the later one wins. A type that GuildAttribute doesn't list,
   * such as 3, is stored too, though no getter here reads it.
   */
  setAttributeBean(type: number, value: string): void {
    this.getAttributeBean(type).value = value;
  }

  /**
   * Adds a bean when the type is new, so merely asking makes the dictionary grow.
   */
  getAttributeBean(type: number): GuildSimpleAttributeBean {
    const bean = this.attDic.get(type) ?? new GuildSimpleAttributeBean({ type });
    this.attDic.set(type, bean);
    return bean;
  }

  get guildName(): string {
    return this.text('guildName');
  }
  get masterName(): string {
    return this.text('masterName');
  }
  get masterRoleId(): bigint {
    return toLong(this.text('masterRoleId'));
  }
  get serverId(): number {
    return Number(this.text('serverId'));
  }
  get badgeId(): number {
    return Number(this.text('badgeId'));
  }
  get masterLevel(): number {
    return Number(this.text('masterLevel'));
  }
  get guildPower(): number {
    return Number(this.text('guildPower'));
  }
  get masterAvatar(): number {
    return Number(this.text('masterAvatar'));
  }
  get masterAvatarFrame(): number {
    return Number(this.text('masterAvatarFrame'));
  }
  get masterVip(): number {
    return Number(this.text('masterVip'));
  }
  get masterOfficeRank(): number {
    return Number(this.text('masterOfficeRank'));
  }
  get masterMarkNum(): number {
    return Number(this.text('masterMarkNum'));
  }
  get masterTotlaFightPower(): number {
    return Number(this.text('masterTotlaFightPower'));
  }
  get masterTitleID(): number {
    return Number(this.text('masterTitleID'));
  }
  get masterVipShowState(): number {
    return Number(this.text('masterVipShowState'));
  }

  private write(facts: Partial<Record<GuildFact, string | number | bigint>>): void {
    for (const [fact, value] of Object.entries(facts))
      this.setAttributeBean(GuildAttribute[fact as GuildFact], String(value));
  }

  /**
   * Looks up without adding a bean, unlike getAttributeBean. Numeric getters rely on the empty
   * text for a missing fact, as Number('') is 0.
   */
  private text(fact: GuildFact): string {
    return this.attDic.get(GuildAttribute[fact])?.value ?? '';
  }
}
