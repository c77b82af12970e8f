import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';

/** The members of the player's guild, as far as they are known. */
export function ownGuildMembers(): RoleInfo[] {
  const { GuildData, CharactorInfo } = services.data;
  const members = CharactorInfo.guild ? GuildData.memberList?.get(CharactorInfo.guild) : undefined;
  return (members ?? []).map(({ role }) => new RoleInfo(role));
}
