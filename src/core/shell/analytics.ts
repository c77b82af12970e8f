/*
 * Builds one flat record from account, server and role, logs it and passes it to the shell. Events
 * that the start-up settings name go out a second time under that name.
 */
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GameConfig } from '../gameConfig';
import { CutName } from '../playerName';
import { callShell } from './bridge';
import { EventUpload } from './eventUpload';

/** The first entry into the game after a role was made. */
const GAME_ENTERED = 7;

/** Tells the shell's analytics of an event, with whatever is known of account, server and role by then. */
export function reportEvent(type: number, key?: string, value?: unknown): void {
  const event: Record<string, unknown> = { evenType: type, uid: GameConfig.uid, ...server(), ...role() };
  // Set after the spreads, so a key that matches a known field replaces its value.
  if (key) event[key] = value;
  H5Console.log('analytics', event);
  callShell('firebaseLogEvent', event);
  // Type 2 with value 5 looks up "5" under changeLevel, while type 1 looks up "-1" whatever its
  // value. Without a name the second call is left out.
  const eventName = EventUpload.getEventName(type, value);
  if (eventName) callShell('eventUpload', { ...event, eventName, eventValue: value });
  if (type === GAME_ENTERED) callShell('preLoadProduct');
}

function server() {
  const { Server } = GameConfig;
  return Server && { server_id: Server.serverID, server_name: Server.serverName };
}

function role() {
  // Events may come before the game data exists; the role's fields are then simply absent.
  const data = 'data' in services ? services.data : undefined;
  const player = data?.CharactorInfo;
  const all = data?.CharactorAllInfo;
  return {
    ...(player && {
      role_id: String(player.personId),
      createTime: all?.createtime,
      role_name: CutName(player.name),
      role_sex: player.sex,
      role_level: player.level,
      role_vip: player.vipLv,
      curMoney: Number(player.diamond),
      guildId: String(player.guild),
      guildName: CutName(player.guildName),
    }),
    ...(all && { power: Number(all.totalFightPower) }),
  };
}
