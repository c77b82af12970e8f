/*
 * Starts a friendly duel that the client itself fights out. The request goes through a shared
 * `road`; once the zone is entered and the god elves are told, everything is bundled into
 * `CompareArguments` and raised as `Compare_COPY_FIGHT`. Whoever listens to that event runs the
 * fight.
 */
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import type { ShowRecord } from '../../../fight/records';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { ArenaRankPlayerInfo } from '../../../protocol/arena';
import { ReqJoinCompareMsg } from '../../../protocol/relations';
import type { ResZoneFightGodsMsg } from '../../../protocol/troops';
import { type ResEnterSglZoneMsg, ResOnEnterSglZoneMsg, ResSglGodElfsMsg } from '../../../protocol/zoneFight';
import { type Entered, ZoneFight } from '../../zoneFights/zoneFight';
import type { RoleInfo } from '../society/roleInfo';

/** With whom the player wants to compare himself. */
export interface Opponent {
  playerInfo: ArenaRankPlayerInfo;
  enemyRole: RoleInfo;
  /** The page to which the result leads back: 1 the arena, 2 the rankings, 3 the friends, 0 none. */
  from: number;
}

/** What `Compare_COPY_FIGHT` is raised with. */
export interface CompareArguments extends Opponent {
  fighters: ResZoneFightGodsMsg;
  zone: ResEnterSglZoneMsg;
  godElfs: ResSglGodElfsMsg;
  /**
   * `compareNotes` doesn't set it; it is for others who raise the event.
   */
  onFinish?(isWon: boolean, records: ShowRecord[]): void;
}

const ALREADY_FIGHTING = 102004;
const HIDE_CHAT = { type: 0, data: false };

const road = new ZoneFight();

/** Starts a friendly duel. Its end is the fight's own affair. */
export function compareNotes(fromType: number, fightRoleId: bigint, opponent: Opponent): void {
  // While a temporary fight is there, the player gets a prompt and nothing is sent.
  if (fights.center?.tempFight) {
    services.showPrompt(ALREADY_FIGHTING);
    return;
  }
  const onEntered = ({ entry: zone, fighters }: Entered) => {
    services.sendUIMsg(UIMsgType.notifyPage, HIDE_CHAT);
    road.check();
    // Waits for both messages. Only the second is used, as the zone and its fighters are known
    // from `onEntered`.
    road.clientFight([ResOnEnterSglZoneMsg, ResSglGodElfsMsg], (_, godElfs) => {
      const args: CompareArguments = { ...opponent, fighters, zone, godElfs };
      MsgDispatcher.Instance.sendEvent(Message.Compare_COPY_FIGHT, args);
      // The dialogs close only once the fight has been raised, so they stay open if it never comes
      // to that.
      closeAll();
    });
  };
  road.join(new ReqJoinCompareMsg({ fromType, fightRoleId }), () => ({ onEntered }));
}
