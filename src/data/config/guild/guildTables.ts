import { toNumber } from '../../../framework/utils/text';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { getSimpleItems } from '../../text/simpleItems';
import { q_god_debris } from '../godLookTables';
import { type Id, num, type Row, table, txt } from '../table';

export const GUILD_CONTRIBUTION = -9;
export const GUILD_MONEY = -10;
export const GUILD_ACTIVITY = -24;

/** The levels of a guild. */
export const q_guildinfo = table('q_guildinfo', {
  q_id: num,
  /** For the next level; -1 on the top level. */
  q_need_guildgold: num,
  q_maxmember: num,
});

/** The tributes. */
export const q_guildwater = table('q_guildwater', {
  q_id: num,
  q_name: txt,
  /** Six hex digits. */
  q_color: txt,
  q_icon: txt,
  /** The picture behind its row. */
  q_kuang: txt,
  q_guild_gold: num,
  q_contribution: num,
  q_activation: num,
  /** "item,count" */
  q_cost: txt,
});
export type Tribute = Row<typeof q_guildwater>;

export const q_guildbadge = table('q_guildbadge', { q_id: num, q_level: num });

/** Rules of the help with hero pieces, by the numbers of `HelpRow`. */
export const q_guild_help_config = table('q_guild_help_config', { q_id: num, q_value: txt });

const TOP = -1;
const USUAL_MEMBERS = 15;

export class GuildInfoManager {
  static readonly Instance = new GuildInfoManager();

  get maxLevel(): number {
    return q_guildinfo.values().findLast(row => row.q_need_guildgold === TOP)?.q_id ?? 0;
  }

  lvUpNeedGold(level: number): number {
    return level >= this.maxLevel ? 0 : (q_guildinfo.get(level)?.q_need_guildgold ?? 0);
  }

  maxMemberNum(level: number): number {
    return q_guildinfo.get(level)?.q_maxmember ?? USUAL_MEMBERS;
  }
}

export class GuildMedalManager {
  static readonly Instance = new GuildMedalManager();

  needLevel(badge: Id): number {
    return q_guildbadge.find(badge)?.q_level ?? 0;
  }
}

/** The rows for heroes of the three common elements, and of light and dark. Rewards go by a piece's quality. */
const HelpRow = {
  common: { camps: [1, 2, 3], level: 10, rewards: { 4: 6, 5: 8 } },
  rare: { camps: [4, 5], level: 1, rewards: { 4: 7, 5: 9 } },
};

function helpRowsOf(itemId: number) {
  const piece = q_god_debris.get(itemId);
  const rows = piece && Object.values(HelpRow).find(({ camps }) => camps.includes(piece.q_troopId));
  return rows && { level: rows.level, rewards: rows.rewards[piece.q_quality as 4 | 5] as number | undefined };
}

export class GuildHelpManager {
  static readonly Instance = new GuildHelpManager();

  get shmLimitLv(): number {
    return toNumber(q_guild_help_config.find(HelpRow.common.level)?.q_value);
  }
  get gaLimitLv(): number {
    return toNumber(q_guild_help_config.find(HelpRow.rare.level)?.q_value);
  }

  /** The level that a guild needs before its members may ask for this piece. */
  levelToAskFor(itemId: number): number {
    return toNumber(q_guild_help_config.find(helpRowsOf(itemId)?.level)?.q_value);
  }

  /** What a member gets for giving this piece. */
  getItemRewards(itemId: number): SimpleItem[] {
    return getSimpleItems(q_guild_help_config.find(helpRowsOf(itemId)?.rewards)?.q_value);
  }
}
