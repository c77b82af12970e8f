/*
 * Fills one row with what is known of a person: power, head, name, presence and guild. It sets
 * each part anew, so a row can be used for somebody else, and it leaves ticks and taps to the
 * tabs.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { ExpeditionProtoManager2 } from '../../../data/config/campaignTables';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { lang } from '../../../framework/utils/lang';
import { getBeforeTime } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import { drawRoleHead } from '../../common/players/roleHead';
import { qqBlueIcon } from '../../framework/icons/avatars';
import type { PageSociety } from '../../packages/PageSociety';

export type PlayerRow = View<(typeof PageSociety)['components']['PlayerRow']>;

const ONLINE = '#00FF00';
const OFFLINE = '#9198A8';

/** Who somebody is, without the buttons for friend points. A guild's name is cut to `guildLength`, unless that is 0. */
export function drawPlayer(row: PlayerRow, role: RoleInfo, guildLength = 0): void {
  ExpeditionProtoManager2.Instance.setMapStage(row.m_map, role.stageId);
  row.m_Score.text = String(role.fightPower);
  // Without an icon the empty address removes the one of whoever had the row before.
  row.m_titleImg.url = AchieveProtoManager.Instance.getIconUrl(role.officeRank) ?? '';
  drawRoleHead(row.m_heroBox, role);
  qqBlueIcon(row.m_blue, role.isBlue, role.blueLv, role.superBlue, role.yearBlue);
  row.m_name.text = CutName(role.name);
  row.m_onText.color = role.isOnline ? ONLINE : OFFLINE;
  // `offline` is a bigint, so the factor must be one too: 200n becomes 200000n.
  row.m_onText.text = role.isOnline
    ? lang('online')
    : `${lang('offline')} ${getBeforeTime(role.offline * 1000n)}`;
  // Badge 0 means no medal: it is hidden and its picture cleared.
  row.m_medal.visible = role.guildBadge > 0;
  row.m_medal.url = role.guildBadge > 0 ? ResPath.getMedal(role.guildBadge) : '';
  row.m_Guild.text = CutName(role.guildName, false, guildLength);
  // Hidden here for all lists; `FriendTab` shows them again after this call.
  row.m_bt_song.visible = row.m_bt_shou.visible = false;
}
