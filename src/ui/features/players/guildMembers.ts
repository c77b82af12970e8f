import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import {
  ResGuildGetMemberListMsg,
  ResGuildIdAndNameMsg,
  ResGuildJobChangeMsg,
  ResGuildMemberInfoUpdateMsg,
  ResGuildQuitMsg,
} from '../../../protocol/guild';

/** What changes who is in the player's guild, and as what. */
export const memberNews = [
  ResGuildJobChangeMsg,
  ResGuildGetMemberListMsg,
  ResGuildMemberInfoUpdateMsg,
  ResGuildQuitMsg,
  ResGuildIdAndNameMsg,
] as const;

/** The members of the player's guild, as far as they are known. */
export function ownGuildMembers(): RoleInfo[] {
  const { GuildData, CharactorInfo } = services.data;
  const members = CharactorInfo.guild ? GuildData.memberList?.get(CharactorInfo.guild) : undefined;
  return (members ?? []).map(({ role }) => new RoleInfo(role));
}
