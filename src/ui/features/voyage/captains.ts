/*
 * Draws the owner of a ship into a view, and opens a player card for a defender. The card's data
 * is assembled here from the role and his troops, in the cross-arena protocol classes, and handed
 * to the shared player dialog ready-made.
 */
import { CutName } from '../../../core/playerName';
import { RobotKind } from '../../../data/nodes/player/robots';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { SailRobUtils } from '../../../data/nodes/voyage/sailRobUtils';
import { lang } from '../../../framework/utils/lang';
import {
  CrossArenaGodInfo,
  CrossArenaGodTroop,
  CrossArenaPlayerInfo,
  CrossArenaPlayerSimple,
} from '../../../protocol/crossArena';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { drawRoleHead } from '../../common/players/roleHead';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { PlayerInfoParam, ShowPlayerInfoDlg } from '../../framework/utils/playerLookup';
import type { Part } from './shipParts';

// The owners of ships.

/** With a length the guild's name is cut as well. */
export function drawCaptain(view: Part<'Captain'>, role: RoleInfo, length = 0): void {
  drawRoleHead(view.m_head, role);
  // The player's name goes through CutName even with length 0, while the guild's name is then used
  // whole.
  view.m_name.text = CutName(role.name, false, length);
  setGMIcon(view.m_office, role.officeRank);
  setGuildItem(
    view.m_guild,
    length ? CutName(role.guildName, false, length) : role.guildName,
    role.guildBadge,
  );
}

/** Opens a defender's card, with his troops. */
export function ShowPlayer(
  role: RoleInfo,
  power = BigInt(role.fightPower),
  defenders: readonly SglZoneGodElfGroup[] = [],
): void {
  // The power defaults to the role's own fightPower. BigInt throws on a fraction, so that must be
  // a whole number. A power of 0n passed by the caller is kept, as only undefined brings in the
  // default.
  const playerInfo = new CrossArenaPlayerSimple({
    playerId: role.id,
    serverId: role.serverId,
    name: role.name,
    sex: role.sex,
    level: role.level,
    avatarId: role.avatarid,
    avFrameId: role.avatarFrameMid,
    truncheonLv: role.officeRank,
    guilName: role.guildName,
    guildBadgeId: role.guildBadge,
    stageId: role.stageId,
    blueLevel: role.blueLv,
    blueLuxury: role.superBlue,
    blueYear: role.yearBlue,
    isblue: role.isBlue,
    titleId: role.titleId,
    vipLv: role.viptype,
    vipShowState: role.vipShowState,
    teamFightPower: power,
  });
  // The order of the groups is kept. Each group's index becomes the troop's, and the index of a
  // god within it becomes his pos. Without defenders the card gets an empty list.
  const troops = defenders.map(
    group =>
      new CrossArenaGodTroop({
        index: group.index,
        fightPower: BigInt(SailRobUtils.getTargetFightPower(group)),
        gods: group.godElfs.map(
          ({ modelId, starCnt: star, breakCnt, level, index: pos, reincarnateLv }) =>
            new CrossArenaGodInfo({ modelId, star, breakCnt, level, pos, reincarnateLv }),
        ),
      }),
  );
  // Object.assign returns the same parameter object with these options set on it, so the ids given
  // to the constructor stay unless an option has the same name.
  ShowPlayerInfoDlg(
    Object.assign(new PlayerInfoParam(role.id, role.serverId), {
      showTab: true,
      showBtn: false,
      skipRobot: true,
      data: new CrossArenaPlayerInfo({ playerInfo, troops }),
      reqType: RobotKind.voyage,
      rTitle: lang('deftroop'),
    }),
  );
}
