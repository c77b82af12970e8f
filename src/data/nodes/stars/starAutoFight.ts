import { closeDialogByType } from '../../../core/dialogs';
import { askServer, orders } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ReqAutoFightJoinMsg, ReqAutoFightLeaveMsg } from '../../../protocol/starCopy';
import { ResZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../../protocol/troops';
import {
  ReqSvrFightSglZoneMsg,
  ResEndPanelItemsMsg,
  ResSglZoneGodsAbilityMsg,
} from '../../../protocol/zoneFight';
import { CopyTypeName } from '../../config/copyTypeName';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { dynamicInfo } from '../../zoneFights/endPanels';
import { byGod, type StarResult } from './starLevels';
import type { TwelveStarsNode } from './twelveStarsNode';

/** Raised when the rows of the run have changed. */
export const MSG_UPDATE_FIGHT = 'MSG_UPDATE_STAR_FIGHT';
export const RunState = { idle: 0, running: 1 } as const;
/** The current level when all are done. */
export const NO_LEVEL = -1;
/** The status of an end panel that tells the winner among its values. */
export const TOLD_BY_VALUE = 2000;

const delayTime = 3000;
const NEXT_ROW_DELAY = 300;
const hub = MsgDispatcher.Instance;

/** A run in which the server fights level after level of the twelve stars. */
export class StarAutoFight {
  /** The server changes it. A run doesn't outlive the connection: nobody knows whether its fight was heard. */
  state: number = RunState.idle;
  /** By level, in the order of their first fights. */
  readonly results = new Map<number, StarResult>();
  /** By item. */
  readonly rewards = new Map<number, number>();
  /** The levels whose stamps have been slammed. */
  readonly tween = new Map<number, 1>();
  fightingLv = 0;
  stopFightLv = 0;

  private selector?: ResZoneFightSelectorMsg;
  private nextFightAt = 0;
  /** The player has ended the run. A fight may still be under way, and its window closed. */
  private hasLeft = false;
  /** The player wants the next run, and the server hasn't confirmed yet that the last one is over. */
  private isNextAwaited = false;

  constructor(private readonly tower: TwelveStarsNode) {
    hub.addListener(Message.CHANGE_ACCOUNT, this, this.endFight);
    hub.addListener(Message.RECONNECT_SOCKET, this, () => {
      this.isNextAwaited = false;
      this.endFight();
      if (this.state !== RunState.idle) this.setState(RunState.idle);
    });
  }

  get secondsToNext(): number {
    return Math.max(Math.ceil((this.nextFightAt - clock.now) / 1000), 0);
  }

  /** On a slow line the server's word that a run has ended comes long after the player has left it. */
  private get goesOn(): boolean {
    return this.state === RunState.running && !this.hasLeft;
  }

  /** The player has asked for a run, and the server hasn't answered yet. */
  get isBeginning(): boolean {
    return this.state === RunState.idle && orders.isHandling(this.joining);
  }

  private get joining(): ReqAutoFightJoinMsg {
    return new ReqAutoFightJoinMsg({ qId: this.tower.mLevel });
  }

  /** Asks to begin a run, unless one goes on. */
  begin(): void {
    if (this.state === RunState.idle) this.toggle();
    else this.isNextAwaited = this.hasLeft;
  }

  /** Asks to begin a run, or to end the one that goes on. */
  toggle(): void {
    this.isNextAwaited = false;
    this.hasLeft = this.state !== RunState.idle;
    if (this.hasLeft) hub.sendNetData(new ReqAutoFightLeaveMsg());
    else if (!this.tower.boxHasAllGet) services.floatTip(lang(212));
    else {
      this.selector = undefined;
      const keep = (selector: ResZoneFightSelectorMsg) => {
        this.selector = selector;
      };
      askServer(this, this.joining, ResZoneFightSelectorMsg, keep, isOfTower);
      // It may have refused.
      orders.afterAnswers(() => hub.sendEvent(MSG_UPDATE_FIGHT));
    }
  }

  setState(state: number): void {
    this.state = state;
    if (state === RunState.running) this.startAutoFight();
    if (state !== RunState.idle) return;
    this.clearAutoFight();
    if (this.isNextAwaited) this.toggle();
  }

  private startAutoFight(): void {
    const { selector } = this;
    if (!selector) return;
    // The server may tell again that the run goes on.
    this.selector = undefined;
    // The player may have closed the run's window before the server began.
    if (!services.uiSystem.hasDialogOpening(DialogWindowType.AutoFightWnd)) {
      this.toggle();
      return;
    }
    let isSettled = false;
    WarTeamMsg.Instance.OpenSelectGodPage(selector, null, (reply?: object) => {
      if (isSettled || (reply && !(reply instanceof ResZoneFightGodsMsg))) return;
      isSettled = true;
      if (reply) {
        WarTeamMsg.Instance.closeFormation();
        this.forgetRows();
        this.scheduleFight();
        this.setResultNow();
      } else {
        if (this.state === RunState.running) this.toggle();
        closeDialogByType(DialogWindowType.AutoFightWnd);
      }
    });
  }

  /** The rows stay, for the window. */
  private clearAutoFight(): void {
    clock.clear(this, this.autoLoopFight);
    this.selector = undefined;
    // The row that still waits is for another level than the tower's when the day has ended the run.
    const waiting = [...this.results].find(([, { serverMsg }]) => !serverMsg);
    this.stopFightLv = waiting?.[0] ?? this.tower.mLevel;
    hub.sendEvent(MSG_UPDATE_FIGHT);
  }

  private forgetRows(): void {
    for (const map of [this.results, this.rewards, this.tween]) map.clear();
    this.fightingLv = this.stopFightLv = 0;
  }

  private scheduleFight(): void {
    this.nextFightAt = clock.now + delayTime;
    clock.once(delayTime, this, this.autoLoopFight);
  }

  /** Adds the row of the level that is fought next. */
  private setResultNow(): void {
    const { mLevel } = this.tower;
    if (!this.results.has(mLevel)) this.results.set(mLevel, this.tower.sidesOf(mLevel));
    hub.sendEvent(MSG_UPDATE_FIGHT);
  }

  // one fight

  private heard: { abilities?: ResSglZoneGodsAbilityMsg; panel?: ResEndPanelItemsMsg } = {};

  private autoLoopFight(): void {
    if (!this.goesOn) {
      this.clearAutoFight();
      return;
    }
    this.endFight();
    // No single wait: a message of another zone would use it up, and the run would stand for good.
    hub.addNetListen(this, this.onFightNews, ResSglZoneGodsAbilityMsg, ResEndPanelItemsMsg);
    hub.sendNetData(new ReqSvrFightSglZoneMsg());
  }

  private onFightNews(message: object): void {
    if (message instanceof ResSglZoneGodsAbilityMsg && isOfTower(message)) this.heard.abilities = message;
    if (message instanceof ResEndPanelItemsMsg) {
      const { endStatus } = message.panelInfo;
      if (isOfTower(endStatus) && endStatus.status === TOLD_BY_VALUE) this.heard.panel = message;
    }
    const { abilities, panel } = this.heard;
    if (!abilities || !panel) return;
    this.endFight();
    this.onFought(abilities, panel);
  }

  /** Its answers have come, or never will. */
  private endFight(): void {
    hub.removeNetListen(this, this.onFightNews);
    this.heard = {};
  }

  private onFought({ ability }: ResSglZoneGodsAbilityMsg, panel: ResEndPanelItemsMsg): void {
    const { tower, rewards } = this;
    const isWon = dynamicInfo(panel, 'win') === '1';
    const level = (this.fightingLv = isWon ? tower._passLvSubMId : tower.mLevel);
    this.results.set(level, {
      ...tower.sidesOf(level),
      serverMsg: panel,
      ability: byGod(ability),
      isOfRun: true,
    });
    const { awards } = panel.panelInfo;
    for (const { itemModelId, num } of awards)
      rewards.set(itemModelId, (rewards.get(itemModelId) ?? 0) + num);
    if (this.hasLeft && !services.uiSystem.hasDialogOpening(DialogWindowType.AutoFightWnd))
      services.windows.showHappyGetDialog(awards);
    if (this.goesOn) {
      this.scheduleFight();
      const isAtTop = tower.mLevel === NO_LEVEL || tower.mLevel === tower.q_star_zone_keys[0];
      if (isWon && !isAtTop && ability.every(({ hp }) => hp > 0))
        clock.once(NEXT_ROW_DELAY, this, this.setResultNow);
    }
    hub.sendEvent(MSG_UPDATE_FIGHT);
  }
}

export const isOfTower = ({ zoneModelId }: { zoneModelId: number }) => zoneModelId === CopyTypeName.copyStar;
