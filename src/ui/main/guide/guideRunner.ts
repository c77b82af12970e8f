import { announce } from '../../../core/announcements';
import { GameConfig } from '../../../core/gameConfig';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { type GuideStep, q_guide } from '../../../data/config/guideTables';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { cfg, isOn } from '../../../framework/cfg';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import { pointer } from '../../../platform/pointer';
import { neighbours } from '../../framework/neighbours';
import { uiState } from '../../framework/utils/uiState';
import { TalkCtrl } from '../talk/talkCtrl';
import { _behaviorExec, giveBack } from './behaviors';
import { GuideCmdTriggerInput } from './guideCmd';
import { GuideCmdStorage } from './guideCmdStorage';
import { GuideMsg } from './guideMsg';
import { GuideOpenUI } from './guideOpenUI';
import { GuideProto, isForced, restOfLesson, TriggerType } from './guideProto';
import { guideState } from './guideState';
import { holdScreen } from './holdScreen';
import { closeOffers, makeRoom } from './makeRoom';
import { progress } from './progress';
import { _hasSaveGuideGroupId } from './savedGroups';
import { GuideType, playVoice, StepView } from './stepView';
import { stopForGuide } from './stopForGuide';
import {
  functionKeyTable,
  removeGuideModelId,
  resetGuideModelIdInfo,
  type TriggerTable,
} from './triggerTables';

/** What some steps do besides, by their `q_triggerOperate`. */
const Special = { bossGuide: 100001, foldsLeftList: [157, 158] } as const;

const hub = MsgDispatcher.Instance;
/** How often the first step looks whether the main page is there. */
const lookEvery = 100;

/** Milestones that the shell hears of. */
const notices: Readonly<Record<number, number>> = { 201020: 16, 273010: 17 };
export function fireBaseEvent(stepId: number): void {
  if (notices[stepId]) SDKOperate.fireBaseNotify(notices[stepId]);
}

/** Runs the tutorial: one step at a time, from its showing to what follows it. */
export abstract class GuideRunner {
  protected view: StepView | undefined;
  /** The step that runs, or ran last. */
  protected row: GuideStep | undefined;
  /** 0 while no step runs. */
  private currentId = -1;
  private readonly openUI = new GuideOpenUI();
  /** The trigger tables are built anew with the next step. */
  private isResetGuideData = true;
  /** Its building was entered while the connection was lost. */
  private entered: GuideStep | undefined;
  /** Lets the fight go on that stands still for a step. */
  protected releaseFight: (() => void) | undefined;

  get curGuideId(): number {
    return this.currentId;
  }
  /** The `q_triggerOperate` of the step that runs. */
  get runningOperate(): number | undefined {
    return guideState.isGuiding ? this.row?.q_triggerOperate : undefined;
  }
  guideComIsShow(): boolean {
    return !!this.view?.isShown;
  }
  get onSpecificUI(): string {
    return guideState.isGuiding ? (this.row?.q_onSpecificUI ?? '') : '';
  }

  // ---- the tutorial's life

  initGuide(): void {
    guideState.isOpenGuide = true;
    this.row = undefined;
    this.currentId = -1;
    this.isResetGuideData = true;
    this.view ??= new StepView({
      skip: () => this._onJump(),
      press: () => this._onGuideUIClick(),
      lost: step => this.passOver(step),
    });
    this.startGuide();
    hub.addListener(Message.STAGE_RESIZE, this, this.onFit);
    hub.addListener(Message.SOCKET_CLOSED, this, this.onSocketClosed);
    hub.addListener(Message.RECONNECT_SOCKET, this, this.onReconnect);
    hub.addListener(Message.DESTROY_GUIDE, this, this.destroyGuide);
    pointer.watchers.add(this.watchPresses);
  }

  /** Begins with the first lesson that the player must still take, as soon as the main page stands. */
  startGuide(): void {
    if (guideState.isOpenGuide) clock.loop(lookEvery, this, this.begin);
  }

  private begin(): void {
    if (!neighbours.mainPage?.View?.isShown || services.loginScreen.current) return;
    clock.clear(this, this.begin);
    if (!guideState.isGuiding) this.startAt(this._getRelineGuideId());
  }

  /** The step may have been left before: it waits for the player once more. */
  private startAt(stepId: number): void {
    if (stepId <= 0) return;
    this.currentId = 0;
    resetGuideModelIdInfo(stepId, true);
    GuideCmdStorage.Instance.rollBackCmd(stepId);
    this.trigger(stepId, true);
  }

  /** The first step of the first forced group that isn't done; 0 when all are. */
  private _getRelineGuideId(): number {
    const group = GuideProto.Instance.mustGuideGroupIds.find(id => !progress.checkGroupIdIsComplete(id));
    return q_guide.values().find(step => step.q_groupId === group)?.q_guideId ?? 0;
  }

  protected trigger(specific: number, isMustGuide = false): void {
    if (specific > 0)
      GuideCmdStorage.Instance.triggerAllCmd(new GuideCmdTriggerInput({ specific, isMustGuide }));
  }

  private destroyGuide(): void {
    this.release();
    guideState.isGuiding = guideState.isOpenGuide = false;
    guideState.markedSlot = undefined;
    holdScreen();
    for (const event of [
      Message.STAGE_RESIZE,
      Message.SOCKET_CLOSED,
      Message.RECONNECT_SOCKET,
      Message.DESTROY_GUIDE,
    ])
      hub.removeListener(event, this);
    pointer.watchers.delete(this.watchPresses);
    clock.clearAll(this);
    giveBack();
    TalkCtrl.Instance.closeGuideTalk();
    this.view?.dispose();
    this.view = this.row = undefined;
    this.currentId = -1;
    hub.sendEvent(GuideMsg.GUIDE_COMPLETE_MSG);
  }

  private release(): void {
    const { releaseFight } = this;
    this.releaseFight = undefined;
    releaseFight?.();
  }

  // ---- running a step

  /** Commands call it before the first step that they start. */
  prepareTables(stepId: number): void {
    if (this.isResetGuideData) resetGuideModelIdInfo(stepId, true);
    this.isResetGuideData = false;
  }

  /** Commands open what a talk needs; every other step does so itself when it is shown. */
  _openUI(step: GuideStep): void {
    if (step.q_guideType === GuideType.talk) this.openUI.open(step);
  }

  /** Ends the step that runs and begins another one; 0 ends the run. */
  _showGuide(id?: number | null): void {
    if (id === undefined || id === null) return;
    if (this.currentId > 0 && id === this.currentId) {
      if (guideState.isGuiding) {
        H5Console.log(`重复触发 id = ${id}`);
        return;
      }
      // A lost connection has put it away: it begins anew.
      this.currentId = 0;
    }
    if (this.currentId > 0) this.leaveStep();
    if (id === 0) {
      const wasLast = this.currentId === GuideProto.Instance.lastGuideId;
      this.idle();
      if (wasLast) this._completeLastGuide();
      return;
    }
    _behaviorExec(q_guide.find(id)?.q_beforeBehavior);
    H5Console.error(`当前引导id： ${id}`);
    makeRoom();
    this.view?.overlay.focus.hideFocuseEffect();
    if (this.view) this.applyRow(id, this.view);
  }

  private leaveStep(): void {
    const left = q_guide.find(this.currentId);
    _behaviorExec(left?.q_afterBehavior);
    GuideCmdStorage.Instance.removeCmdByID(this.currentId);
    if (left) removeGuideModelId(left);
    this.release();
  }

  /** What every new player must still learn goes on as soon as he is free, whatever has ended or broken off the last step. */
  private idle(): void {
    clock.clear(this, this.countdown);
    clock.clear(this, this.prepareScreen);
    TalkCtrl.Instance.closeGuideTalk();
    this.view?.hide();
    this.currentId = 0;
    guideState.isGuiding = false;
    guideState.markedSlot = undefined;
    holdScreen();
    neighbours.mainPage?.setTouchEffect();
    if (this._getRelineGuideId()) announce('lesson', () => this.startGuide(), this);
  }

  /** The tutorial ends when nothing of it is left; lessons for later levels keep it. */
  private _completeLastGuide(): void {
    if (q_guide.values().every(step => progress.checkGroupIdIsComplete(step.q_groupId))) this.destroyGuide();
  }

  private applyRow(id: number, view: StepView): void {
    this.currentId = id;
    guideState.isGuiding = true;
    const step = q_guide.find(id);
    if (!step) {
      H5Console.error(`引导表没有id ：${id}`);
      this.idle();
      return;
    }
    const page = neighbours.mainPage;
    page?.changeBossGuideActivity();
    page?.chageMainCityAttackGuide();
    page?.setTouchEffect();
    holdScreen(step);
    clock.clear(this, this.countdown);
    this.row = step;
    closeOffers();
    clock.frameOnce(1, this, this.prepareScreen);
    if (step.q_arrowDelay <= 0) playVoice(step.q_audio);
    if (isOn(cfg.enableGuideDot) && step.q_isMark === 1) GameUtils.sendGuidDot2Back(id);
    fireBaseEvent(id);

    if (step.q_guideType !== GuideType.talk) {
      this.openUI.open(step);
      if (step.q_triggerOperate === Special.bossGuide) GameCenter.hookFight?.challenge.resetTrigBossGuide();
    }
    this.present(step, view);
  }

  /** Lets the player see the step, from its beginning. */
  private present(step: GuideStep, view: StepView): void {
    view.begin(step);
    if (step.q_guideType === GuideType.talk) {
      view.hide();
      this._startDialogue(step);
      return;
    }
    view.fill(step);
    view.show();
    if (step.q_countdown) clock.once(toNumber(step.q_countdown) * 1000, this, this.countdown);
  }

  private prepareScreen(): void {
    const page = neighbours.mainPage;
    page?.openLeftList();
    if (this.row?.q_triggerType !== TriggerType.cityIcon) return;
    const { q_triggerOperate: building } = this.row;
    if (Special.foldsLeftList.some(id => id === building)) page?.closeLeftList();
    // A talk has no hand that would bring it into view.
    uiState.cityFoucsKey2 = building;
  }

  private _startDialogue(step: GuideStep): void {
    TalkCtrl.Instance.startGuideTalk(step.q_talkId, null, () => {
      if (this.row === step && guideState.isGuiding) this.moveOn(step);
    });
  }

  // ---- what the player does

  /** A press anywhere. */
  private _onGuideUIClick(): void {
    if (this.row?.q_triggerType === TriggerType.screen && this.view?.isReady) this.moveOn(this.row);
  }

  /** Whoever has had enough: of the lesson, or of all that every new player goes through. */
  private _onJump(): void {
    const { row } = this;
    if (!row) return;
    const groups = isForced(row)
      ? GuideProto.Instance.mustGuideGroupIds
      : restOfLesson(row).map(step => step.q_groupId);
    for (const id of groups) if (!progress.checkGroupIdIsComplete(id)) progress.sendServerSaveGroupId(id);
    this.breakOff();
  }

  /** The steps that would have followed give nothing back any more. */
  private breakOff(): void {
    this._showGuide(0);
    giveBack();
  }

  /** Nothing on the screen is what the step points at. */
  private passOver(step: GuideStep): void {
    H5Console.error(`Step ${step.q_guideId} doesn't find ${step.q_target || step.q_triggerOperate}`);
    if (this.row === step) this.moveOn(step);
  }

  private countdown(): void {
    if (this.row) this.moveOn(this.row);
  }

  /** What the hand points at does its own work first. */
  private readonly watchPresses = (type: string, { x, y, target }: PointerNotice): void => {
    const { row, view } = this;
    if (type !== 'click' || !row || !view?.isReady || !guideState.isGuiding) return;
    if (target.isWithin(view.overlay.view) || !view.overlay.isOpenAt(x, y)) return;
    clock.frameOnce(1, this, () => {
      if (this.row !== row) return;
      if (row.q_triggerType === TriggerType.cityIcon) this.enter(row);
      else if (row.q_triggerType === TriggerType.target && guideState.isGuiding) this.moveOn(row);
    });
  };

  /** The building opens without the server, so the step is done although the line may just have broken. */
  private enter(step: GuideStep): void {
    this.entered = guideState.isGuiding ? undefined : step;
    if (!this.entered) this._triggerGuideByDic(step.q_triggerOperate, functionKeyTable);
  }

  // ---- moving on

  /** Goes from a step to the one that follows it, and keeps that it is done. */
  protected moveOn(left: GuideStep): void {
    _hasSaveGuideGroupId(left.q_nextId, left);
    this._showGuide(left.q_nextId);
  }

  /** Something has happened that steps wait for. */
  _triggerGuideByDic(key: number, table: TriggerTable): void {
    if (!guideState.isOpenGuide || !guideState.isGuiding) return;
    // What is done, or was skipped, waits for nothing any more.
    const waits = (step: GuideStep) =>
      step.q_guideId === this.currentId || !progress.checkGroupIdIsComplete(step.q_groupId);
    const first = table.get(key).find(waits);
    if (!first) return;
    const leavesRunning = first.q_isMustGuide !== 0 && this.row && this.row.q_nextId !== 0;
    this.moveOn(leavesRunning ? this.row! : first);
  }

  // ---- interruptions

  private onFit(): void {
    if (this.view?.overlay.isOnStage) this.view._onFit();
  }

  /** While the scene behind the page changes. */
  hideGuideCom(): void {
    this.view?.setHidden(true);
    TalkCtrl.Instance.showGuideTalkCom(false);
  }
  showGuideCom(): void {
    this.view?.setHidden(false);
    TalkCtrl.Instance.showGuideTalkCom(true);
  }

  /** Makes room for a window that matters more. */
  forceCloseGuide(): void {
    if (this.currentId > 0) this.breakOff();
  }

  /** The step waits for the connection, and the player can answer how to go on without one. */
  private onSocketClosed(): void {
    if (this.currentId <= 0) return;
    clock.clear(this, this.countdown);
    this.view?.hide();
    guideState.isGuiding = false;
    holdScreen();
    // In a fight the step doesn't come back, and nobody would let the fight go on.
    if (services.engineState() !== GameConfig.StateBattleTemp) return;
    this.release();
    stopForGuide(false);
  }

  private onReconnect(): void {
    const step = q_guide.find(this.currentId);
    if (!step || services.engineState() === GameConfig.StateBattleTemp) return;
    if (step.q_linkReId > 0) this.startAt(step.q_linkReId);
    else if (GuideProto.Instance.isFightGuide(step.q_guideId)) return;
    else if (this.view) {
      this.row = step;
      guideState.isGuiding = true;
      holdScreen(step);
      this.present(step, this.view);
      if (this.entered === step) this.enter(step);
    }
  }

  // ---- what the step that runs asks of a drag

  isMoveGuide(): boolean {
    return !!this.view?.isSlide;
  }
  isOnChangePos(from: number, to: number): boolean {
    return !!this.view?.isOnChangePos(from, to);
  }

  /** A drag ends in no click, so the screen tells when the guided one is done. */
  onMoveDone(): void {
    if (this.row && guideState.isGuiding && this.isMoveGuide()) this.moveOn(this.row);
  }

  /** Which hero stands where, as [one of the strongest, place counted from 1]. */
  getGodInPos(): readonly number[] {
    return guideState.isGuiding ? GetNumArray(this.row?.q_godInPos) : [];
  }
  getWarTeamGodInPos(): readonly number[] {
    return guideState.isGuiding ? GetNumArray(this.row?.q_warTeamGodInPos) : [];
  }
}
