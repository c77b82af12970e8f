import { GuildPowerManager } from '../../../data/config/guild/guildRights';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';

/** The members of the player's guild, as far as they are known. */
export function ownGuildMembers(): RoleInfo[] {
  const { GuildData, CharactorInfo } = services.data;
  const members = CharactorInfo.guild ? GuildData.memberList?.get(CharactorInfo.guild) : undefined;
  return (members ?? []).map(({ role }) => new RoleInfo(role));
}

export const jobName = (job: number): string => GuildPowerManager.Instance.getProto(job)?.q_name ?? '';
