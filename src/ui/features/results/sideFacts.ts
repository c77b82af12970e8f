/*
 * Reduces the many kinds of record that can describe a side of a fight to one shape that views can
 * show. `sideFacts` picks the branch by the record's class, and an enemy is described through its
 * leader, which may be a player, a monster or a hero. Heads are not drawn at once: each branch
 * returns a function that draws into the component it is given later. `showGuild` then puts the
 * guild part on screen.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { EnemyInfo } from '../../../data/enemyInfo';
import { PlayerInfo } from '../../../data/nodes/player/playerInfo';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import type { FightSide, ModeData } from '../../../data/replays/resultData';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import { ArenaRankPlayerInfo } from '../../../protocol/arena';
import { CrossGvgGodTroop } from '../../../protocol/crossGuildWar';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { StarEnemyGodsBean } from '../../../protocol/starCopy';
import { TopPlayerInfo } from '../../../protocol/topArena';
import { GodTroopShowInfo } from '../../../protocol/troops';
import { godItemUI, monsterHead } from '../../framework/icons/heroIcon';
import { itemRoleHead } from '../../framework/icons/portraits';
import type { Part } from './resultView';

export const NAME_LENGTH = 6;

export interface Guild {
  badge: number;
  name: string;
}

/** What is shown of a side, whichever record tells it. */
export interface SideFacts {
  /**
   * Cut to `NAME_LENGTH` for players, but left whole for an enemy.
   */
  name: string;
  /** A god or monster stands for the side, not a player. */
  isGod?: true;
  /**
   * Can be called for any side; it draws nothing for an enemy whose leader is of no known kind.
   */
  drawHead(head: Component): void;
  /**
   * For a hero this is the id of its owner, and a `GodPictorialInfo` leader has none.
   */
  playerId?: bigint;
  /** Missing where the record knows nothing of guilds. */
  guild?: Guild;
  /**
   * The records call this by different names: `guanzhiLv`, `tuncheonLv`, `truncheonLv` or
   * `officeRank`.
   */
  office?: number;
}

type WithGuild = { badgeQid?: number; guildName?: string };

/** Nothing for a record of an unknown kind. */
export function sideFacts(side: FightSide | ModeData['target']): SideFacts | undefined {
  // The order of the spread matters: the empty `drawHead` is a default the leader may replace,
  // while the enemy's own name comes last and wins over the leader's.
  if (side instanceof EnemyInfo) return { drawHead() {}, ...leaderFacts(side.player), name: side.name };
  // Converted first, so that both kinds of role share `roleFacts`.
  if (side instanceof RoleSimpleBean) return roleFacts(new RoleInfo(side));
  if (side instanceof RoleInfo) return roleFacts(side);
  if (side instanceof PlayerInfo) {
    const drawHead = portrait(side.avatar, side.avatarFrame, side);
    return {
      name: cut(side.name),
      drawHead,
      playerId: side.personId,
      guild: guildOf(side),
      office: side.guanzhiLv,
    };
  }
  if (side instanceof CrossGvgGodTroop || side instanceof TopPlayerInfo) {
    return {
      name: cut(side.playerName),
      drawHead: portrait(side.avatarId, side.avFrameId, side),
      playerId: side.playerId,
      guild: guildOf(side as WithGuild),
      office: side instanceof TopPlayerInfo ? side.guanzhiLv : side.tuncheonLv,
    };
  }
  // The last known kind. Anything else, a missing side included, ends here as undefined.
  if (!(side instanceof ArenaRankPlayerInfo)) return undefined;
  const drawHead = portrait(side.avatarId, side.avFrameId, side);
  return { name: cut(side.name), drawHead, playerId: side.roleId, office: side.truncheonLv };
}

/**
 * Compares ids, not names. A record of an unknown kind has no id and so does not match a player's
 * id.
 */
export const isOwnSide = (side: ModeData['target']): boolean =>
  sideFacts(side)?.playerId === services.data.CharactorInfo.personId;

/** Leaves the place empty for a player without a guild. */
export function showGuild(
  { m_medal, m_guildName }: Part<'Guild'>,
  guild: Guild | undefined,
  length = 0,
): void {
  // The name decides: with an empty name the medal is cleared too, whatever the badge number.
  m_medal.url = guild?.name ? ResPath.getMedal(guild.badge) : '';
  m_guildName.text = CutName(guild?.name, false, length);
}

const cut = (name: string) => CutName(name, false, NAME_LENGTH);

/**
 * Only a missing badge means that the record knows no guilds. Badge 0 with no name still gives a
 * guild, which `showGuild` then leaves blank.
 */
const guildOf = ({ badgeQid, guildName = '' }: WithGuild): Guild | undefined =>
  badgeQid === undefined ? undefined : { badge: badgeQid, name: guildName };

/**
 * Avatar and frame are fixed when this is called, but the title, level and VIP values are read
 * from `more` at drawing time, so a record changed in between shows its new values.
 */
const portrait =
  (avatar: number, frame: number, more: Record<'titleId' | 'level' | 'vipLv' | 'vipShowState', number>) =>
  (head: Component) =>
    itemRoleHead(head, {
      avatar,
      avatarFrame: frame,
      titleId: more.titleId,
      level: more.level,
      vipLv: more.vipLv,
      vipShowState: more.vipShowState,
    });

function roleFacts(role: RoleInfo): SideFacts {
  // `viptype` is renamed here because `portrait` expects `vipLv`.
  const { titleId, level, viptype: vipLv, vipShowState } = role;
  return {
    name: cut(role.name),
    drawHead: portrait(role.avatarid, role.avatarFrameMid, { titleId, level, vipLv, vipShowState }),
    playerId: role.id,
    guild: { badge: role.guildBadge, name: role.guildName },
    office: role.officeRank,
  };
}

/**
 * Returns just what the leader can tell; an empty object leaves the defaults set in `sideFacts` in
 * place.
 */
function leaderFacts(leader: unknown): Partial<SideFacts> {
  if (leader instanceof RoleInfo) return roleFacts(leader);
  if (leader instanceof GodPictorialInfo) {
    return { isGod: true, drawHead: head => monsterHead(head, leader.modelId, leader.level, true) };
  }
  if (leader instanceof GodTroopShowInfo) return godFacts(leader.elfInfo);
  if (!(leader instanceof StarEnemyGodsBean)) return {};
  const { godMId: modelId, godId, lv: level, star: starCnt, reincarnateLv } = leader;
  // The type of the bean does not declare an owner, hence the cast; without one the id becomes 0n
  // rather than undefined.
  const { ownerId = 0n } = leader as { ownerId?: bigint };
  // This path passes skin 0, as no skin is read from the bean.
  return godFacts({ modelId, godId, ownerId, level, starCnt, skinModelId: 0, reincarnateLv });
}

/**
 * Limited to the fields the hero icon needs, so that a bean can be reshaped to fit without filling
 * a whole `elfInfo`.
 */
type God = Pick<
  GodTroopShowInfo['elfInfo'],
  'modelId' | 'godId' | 'ownerId' | 'level' | 'starCnt' | 'skinModelId' | 'reincarnateLv'
>;

function godFacts({
  modelId,
  godId,
  ownerId,
  level,
  starCnt,
  skinModelId,
  reincarnateLv,
}: God): Partial<SideFacts> {
  return {
    isGod: true,
    playerId: ownerId,
    // The fields were copied out when the facts were made, so later changes to the record do not
    // reach this head.
    drawHead: head =>
      godItemUI(head, { modelId, godId, ownerId, level, starCnt, skinModelId, reincarnateLv }),
  };
}
