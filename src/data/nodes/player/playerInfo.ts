import { fillZero } from '../../../framework/utils/text';
import type { ItemInfo } from '../../../protocol/itemRecords';

/** The player in short. Nodes and screens write what they learn of him into it. */
export class PlayerInfo {
  personId = 0n;
  name = '';
  /** 1 man, 2 woman */
  sex = 0;
  job = 0;
  level = 1;
  exp = 0n;
  vipLv = 0;
  vipShowState = 0;
  mapId = 0;
  /** When the role was made, in seconds. */
  createtime = 0;
  /** When the server was, in seconds. */
  svrCreateTime = 0;

  avatar = 0;
  /** What the hero of a drawn portrait wears; 0 until the server tells of a skin. */
  cartoonSkinId = 0;
  avatarFrame = 0;
  dragonAvatar = 0;
  cardFrameId = 0;
  titleId = 0;

  /** The office level. */
  guanzhiLv = 0;
  totalMarkLv = 0;
  /** Cups on the honor wall. */
  cupSize = 0;

  gold = 0;
  diamond = 0;
  elementalCrystal = 0;
  items: ItemInfo[] = [];
  cellnum = 0;
  storecellnum = 0;

  /** 0 without a guild. */
  guild = 0n;
  /** The guild's node keeps name and badge as it hears of them. */
  guildName = '';
  badgeQid = 0;
  enterGuildCnt = 0;

  legionLv = 0;
  legionExp = 0;
  todayLegionExp = 0;

  // the black card
  blackCardNo = 0n;
  blackId = 0;
  /** Server time in milliseconds. */
  blackAdRemainTime = 0n;

  /** The number on the black card, empty without one. */
  get blackIds(): string {
    const series: Record<number, string> = { 7: 'S', 8: 'E' };
    return this.cardNumber(series[this.blackId] ?? '2');
  }
  get blackAdId(): string {
    return this.cardNumber('2');
  }

  private cardNumber(series: string): string {
    return this.blackCardNo > 0n ? series + fillZero(String(this.blackCardNo), 13) : '';
  }
}
