import type { TransferRole } from '../../src/framework/utils/gameUtils';
import type { World } from '../game';
import type { Player } from '../game/player';
import { moveCodeOf } from '../game/profile';
import { json, missing, type Reply } from './replies';

// The login server moves a role to another account, by the code that the game has shown to its player.

const Refusal = { noSuchCode: 7, used: 16 } as const;

export function moveRole(command: string, query: URLSearchParams, isPost: boolean, world: World): Reply {
  const account = query.get('account');
  const code = query.get('code')?.toUpperCase();
  const coming = code ? world.players.find(player => moveCodeOf(player).text === code) : undefined;
  if (!account || !coming) return json({ code: Refusal.noSuchCode });
  if (moveCodeOf(coming).isUsed || coming.account === account) return json({ code: Refusal.used });
  // An account has one role on a server: of two the player must choose.
  const roles = [coming, ...world.playersOf(account).filter(own => own.server === coming.server)];
  if (command === 'checkTransferInfo') return json({ code: 0, roleInfo: roles.map(listed) });

  const kept = roles.find(({ id }) => String(id) === query.get('selectedRoleId'));
  if (command !== 'transfer2Game' || !isPost || !kept) return missing;
  for (const role of roles) role.account = role === kept ? account : '';
  moveCodeOf(coming).isUsed = true;
  world.save(...roles);
  return json({ code: 0 });
}

const listed = ({ id, account, server, name, level }: Player): TransferRole => ({
  roleId: String(id),
  account,
  serverId: server,
  roleName: name,
  level,
});
