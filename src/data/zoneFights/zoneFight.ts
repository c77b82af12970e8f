import { closeAll } from '../../core/dialogs';
import { fights } from '../../core/fights';
import { askServer, orders } from '../../core/orders';
import { ifLost } from '../../core/orders/ifLost';
import { ifStillHere } from '../../core/whereabouts';
import { DialogWindowType } from '../../framework/dialogTypes';
import { H5Console } from '../../framework/h5Console';
import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { ReqCrossArenaSelectGodMsg } from '../../protocol/crossArena';
import { ResZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../protocol/troops';
import { ReqUWPlunderMsg } from '../../protocol/voyage';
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
import { END_PANELS, type EndPanelMsg, recordIdOf } from './endPanels';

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

type Replies<C extends readonly MessageClass[]> = { [K in keyof C]: InstanceType<C[K]> };
export type OnEnd = (panel: EndPanelMsg) => void;

/** By these a player confirms a fight. The server fights it when it is asked to, with whomever he has chosen last. */
const CONFIRMATIONS = [
  new ReqEnterSglZoneMsg(),
  new ReqCrossArenaSelectGodMsg(),
  new ReqUWPlunderMsg(),
  new ReqSvrFightSglZoneMsg(),
];

/** Whether the player has confirmed a fight that hasn't begun. Until then he can choose nobody else, and is told so. */
export const mustWaitForFight = (): boolean => CONFIRMATIONS.some(request => orders.mustWaitFor(request));

/** The reason of a loss that the client reports. */
const DEFEATED = 1;

/**
 * The road of a mode's fights, from joining to the end panel. A node keeps one, and puts the steps together:
 *
 *     this.road.join(new ReqJoinMsg({ floor }), () => ({
 *       page,
 *       onEntered: () => this.road.fight(panel => this.showResult(panel), entered => raise(event, entered)),
 *     }));
 *
 * The client has one wait for each class of replies, so each step frees those that it no longer needs.
 */
export class ZoneFight {
  /** Only one road is walked at a time. */
  private static current?: ZoneFight;

  request?: object;
  entry?: ResEnterSglZoneMsg;
  fighters?: ResZoneFightGodsMsg;
  countdown?: ResSglZoneCountDownMsg;
  self?: PlayerInfo;
  target?: EnemyInfo;

  /** Stands for one start: what comes for an earlier one is passed over. */
  private start = {};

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
    this.begin(request);
    this.target = forming.target;
    const take = this.collect(forming);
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
    const take = (reply: EndPanelMsg | ResSglZoneCountDownMsg | ResOnEnterSglZoneMsg) => {
      if (reply instanceof ResSglZoneCountDownMsg) this.countdown = reply;
      else if (!(reply instanceof ResOnEnterSglZoneMsg)) {
        this.stopWaiting();
        end(reply);
      } else if (this.countdown) {
        this.stopWaiting();
        closeAll();
        play({ entry, fighters, countdown: this.countdown });
      } else
        H5Console.error(`Zone ${reply.zoneModelId} begins no fight: no ResSglZoneCountDownMsg came ahead`);
    };
    const replies = [ResSglZoneCountDownMsg, ResOnEnterSglZoneMsg, ...END_PANELS] as const;
    MsgDispatcher.Instance.sendNetDataCallback(this, take, new ReqEnterSglZoneMsg(), ...replies);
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
    play: (...replies: Replies<C>) => void,
  ): void {
    const held: object[] = [];
    const take = (reply: object) => {
      if (held.push(reply) < classes.length) return;
      play(...(classes.map(Class => held.find(one => one instanceof Class)) as Replies<C>));
    };
    MsgDispatcher.Instance.sendNetDataCallback(this, take, new ReqEnterSglZoneMsg(), ...classes);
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

  /** The `othersData` of a mode that names both sides itself, and whose node shows the statistics. */
  othersData(panel: EndPanelMsg) {
    const { self, target } = this;
    return {
      recordId: recordIdOf(panel) ?? null,
      self,
      target,
      EUIWnd: DialogWindowType.WarResultHurtRcdWind,
    };
  }

  stopWaiting(): void {
    orders.leave(this);
  }

  private begin(request: object | undefined): void {
    ZoneFight.current?.stopWaiting();
    ZoneFight.current = this;
    this.forget();
    this.request = request;
  }

  private forget(): void {
    this.start = {};
    this.request = this.entry = this.fighters = this.countdown = undefined;
  }

  private collect(forming: Forming): (reply?: object) => void {
    const { start } = this;
    let held: Partial<Entered> = {};
    return reply => {
      if (this.start !== start) return;
      if (reply instanceof ResEnterSglZoneMsg) held.entry = reply;
      if (reply instanceof ResZoneFightGodsMsg) held.fighters = reply;
      const { entry, fighters } = held;
      const isServerFight = 'onOpened' in forming;
      if (!entry || !(fighters || isServerFight)) return;
      // If the fight is refused, the window is still open, and the player may confirm again.
      held = {};
      this.countdown = undefined;
      this.stopWaiting();
      Object.assign(this, { entry, fighters, self: services.data.CharactorInfo });
      if (isServerFight) forming.onOpened();
      else if (fighters) forming.onEntered({ entry, fighters });
    };
  }
}
