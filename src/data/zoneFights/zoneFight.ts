import { closeAll } from '../../core/dialogs';
import { fights } from '../../core/fights';
import { askForAll, askForEach, askServer, orders } from '../../core/orders';
import { ifLost } from '../../core/orders/ifLost';
import { type OneOfEach, whenAll } from '../../core/orders/whenAll';
import { ifStillHere } from '../../core/whereabouts';
import { H5Console } from '../../framework/h5Console';
import type { MessageClass } from '../../framework/msgDispatcher';
import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { ResZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../protocol/troops';
import type { WireMessage } from '../../protocol/wire';
import {
  ReqEnterSglZoneMsg,
  ReqSglZoneFailMsg,
  ReqSvrFightSglZoneMsg,
  ResEnterSglZoneMsg,
  ResOnEnterSglZoneMsg,
  ResSglZoneCountDownMsg,
} from '../../protocol/zoneFight';
import { CopyAllProtoManager } from '../config/copyAllProtoManager';
import type { EnemyInfo } from '../enemyInfo';
import type { PlayerInfo } from '../nodes/player/playerInfo';
import type { SelectGodPageParam } from '../troops/selectGodPageParam';
import { OpeningType } from '../troops/selectGodParam';
import { type NamedTroops, WarTeamMsg } from '../troops/warTeamMsg';
import { mustWaitForFight } from './confirmedFight';
import { END_PANELS, type EndPanelMsg } from './endPanels';

/** The server has opened the zone, and knows who fights. */
export interface Entered {
  entry: ResEnterSglZoneMsg;
  fighters: ResZoneFightGodsMsg;
}

/** What a mode brings to the formation window. */
export type Forming = {
  /** What the window shows of the other side. */
  page?: SelectGodPageParam;
  target?: EnemyInfo;
} & (
  | {
      /** Runs once. The window stays open. */
      onEntered(entered: Entered): void;
    }
  | {
      /** The same where the server always fights: then it needn't tell who does. */
      onOpened(): void;
    }
);

export type OnEnd = (panel: EndPanelMsg) => void;

/** The reason of a loss that the client reports. */
const DEFEATED = 1;

/**
 * The road of a mode's fights, from joining to the end panel. A node keeps one, and puts the steps together:
 *
 *     this.road.join(new ReqJoinMsg({ floor }), () => ({
 *       page,
 *       onEntered: () => this.road.fight(panel => this.showResult(panel), entered => raise(event, entered)),
 *     }));
 */
export class ZoneFight {
  /** Only one road is walked at a time. */
  private static current?: ZoneFight;

  entry?: ResEnterSglZoneMsg;
  fighters?: ResZoneFightGodsMsg;
  self?: PlayerInfo;
  target?: EnemyInfo;

  /** Of the last start: what comes for an earlier one is passed over. */
  private forming?: Forming;

  constructor() {
    ofPlayer(this);
  }

  /**
   * Sends the mode's request, and lets the player choose his troop when the server has agreed. Until then whatever he has
   * asked for before goes on: a fight that he has confirmed, or a sweep whose result he hasn't seen.
   */
  join(request: WireMessage, forming: (selector: ResZoneFightSelectorMsg) => Forming): void {
    if (mustWaitForFight()) return;
    const form = (selector: ResZoneFightSelectorMsg) => this.form(selector, forming(selector), request);
    askServer(this, request, ResZoneFightSelectorMsg, ifStillHere(form));
  }

  /** Opens the formation window. A mode without a request to join begins here. */
  form(troops: ResZoneFightSelectorMsg | NamedTroops, forming: Forming, request?: object): void {
    ZoneFight.current?.stopWaiting();
    ZoneFight.current = this;
    this.entry = this.fighters = undefined;
    this.target = forming.target;
    this.forming = forming;
    // If the fight is refused, the window is still open, and the player may confirm again.
    const take =
      'onOpened' in forming
        ? whenAll([ResEnterSglZoneMsg], entry => {
            if (this.enter(forming, entry)) forming.onOpened();
          })
        : whenAll([ResEnterSglZoneMsg, ResZoneFightGodsMsg], (entry, fighters) => {
            if (this.enter(forming, entry, fighters)) forming.onEntered({ entry, fighters });
          });
    WarTeamMsg.Instance.OpenSelectGodPage(troops, request, take, OpeningType.fight, forming.page);
  }

  /** Whether the player has asked not to watch the fights of the zone that he has entered. */
  get isSkipped(): boolean {
    return !!this.entry && services.data.arenaSeasonNode.GetFightSkipFlg(this.entry.zoneModelId) === 1;
  }

  /**
   * The common choice: the server fights what the player skips, and `onEnd` gets its panel; otherwise `play` starts
   * the mode's fight, with all windows closed.
   */
  fight(onEnd: OnEnd, play: (entered: Entered & { countdown: ResSglZoneCountDownMsg }) => void): void {
    const { entry, fighters } = this;
    if (!entry || !fighters) return;
    const end: OnEnd = panel => {
      WarTeamMsg.Instance.closeFormation();
      onEnd(panel);
    };
    if (this.isSkipped) {
      this.serverFight(end, 'noSearch');
      return;
    }
    this.check();
    let countdown: ResSglZoneCountDownMsg | undefined;
    const take = (reply: EndPanelMsg | ResSglZoneCountDownMsg | ResOnEnterSglZoneMsg) => {
      if (reply instanceof ResSglZoneCountDownMsg) countdown = reply;
      else if (!(reply instanceof ResOnEnterSglZoneMsg)) {
        this.stopWaiting();
        end(reply);
      } else if (countdown) {
        this.stopWaiting();
        closeAll();
        play({ entry, fighters, countdown });
      } else
        H5Console.error(`Zone ${reply.zoneModelId} begins no fight: no ResSglZoneCountDownMsg came ahead`);
    };
    const replies = [ResSglZoneCountDownMsg, ResOnEnterSglZoneMsg, ...END_PANELS] as const;
    askForEach(this, new ReqEnterSglZoneMsg(), replies, take);
  }

  /**
   * Lets the server fight. `onEnd` gets the first end panel, of whichever kind. If the connection breaks first, the fight
   * may have been fought all the same: `findLost` looks for it in the mode's reports since that time, unless it is 'toldByLogin'.
   * Without reports there is 'noSearch', and the player reads only what the fight has brought.
   */
  serverFight(onEnd: OnEnd, findLost: ((since: number) => void) | 'toldByLogin' | 'noSearch'): void {
    const request = new ReqSvrFightSglZoneMsg();
    if (findLost === 'toldByLogin') ifLost(request);
    else if (findLost !== 'noSearch') ifLost(request, findLost);
    this.report(request, onEnd);
  }

  /** Asks to fight in the client, and goes on when one message of each class has come, in any order. */
  clientFight<const C extends readonly MessageClass[]>(
    classes: C,
    play: (...replies: OneOfEach<C>) => void,
  ): void {
    askForAll(this, new ReqEnterSglZoneMsg(), classes, play);
  }

  /** Tells the server with which attributes the gods enter a fight that the client plays. */
  check(assistKey?: string): void {
    if (!this.entry || !this.fighters) return;
    const isPVE = CopyAllProtoManager.Instance.isPVEFight(this.entry.zoneModelId);
    fights.verifyLogic?.handleResZoneFightGodsMsg(this.fighters, assistKey, isPVE);
  }

  /** Sends a request that is answered by an end panel, such as the mode's word for "won". */
  report(request: WireMessage, onEnd: OnEnd): void {
    askServer(this, request, END_PANELS, onEnd);
  }

  reportLoss(onEnd: OnEnd): void {
    this.report(new ReqSglZoneFailMsg({ typeValue: DEFEATED }), onEnd);
  }

  stopWaiting(): void {
    orders.leave(this);
  }

  private enter(forming: Forming, entry: ResEnterSglZoneMsg, fighters?: ResZoneFightGodsMsg): boolean {
    if (this.forming !== forming) return false;
    Object.assign(this, { entry, fighters, self: services.data.CharactorInfo });
    return true;
  }
}
