import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { running } from '../../../core/running';
import { playSound } from '../../../core/soundType';
import type { GuideStep } from '../../../data/config/guideTables';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { Point } from '../../../platform/matrix';
import type { DisplayNode } from '../../../platform/node';
import { neighbours } from '../../framework/neighbours';
import { uiState } from '../../framework/utils/uiState';
import { bringIntoView, findTarget, isReachable } from './findTarget';
import { GuideOverlay } from './guideOverlay';
import { TriggerType } from './guideProto';

export const GuideType = { talk: 0, tip: 1, click: 2, both: 3 } as const;

/** Frames that the main city has to bring a building into view. */
const cityFrames = 2;
/** What a step names may need so long to appear; then the step is given up. */
const patience = 5000;
/** And so long while its page is still loading. */
const longPatience = 60_000;
/** Room around what is to be pressed. */
const margin = 8;

/** Shows a step of the tutorial: where the hand points, what is open, who speaks. */
export class StepView {
  readonly overlay: GuideOverlay;
  private step: GuideStep | undefined;
  /** Out of sight while the scene behind the page changes. */
  private hidden = false;
  /** The step waits before it shows its hand and its text. */
  private delaying = false;
  private soughtSince = 0;
  private begunAt = 0;
  /** When the last page had come. It asks for what it shows before that. */
  private broughtAt = 0;
  /** What the player's last press has asked for may change what the step names, or bring it. */
  private awaitsServer = false;
  /** With that answer the game has asked for more: the formation for a boss takes two. */
  private awaitsMore = false;
  private pointedAt: Point | undefined;
  /** One try each time that the target is out of reach: under a window no scrolling helps. */
  private hasScrolled = false;
  /** The places between which the player shall drag, counted from 1. */
  private slots: readonly [start: number, end: number] = [0, 0];

  constructor(private readonly on: { skip(): void; press(): void; lost(step: GuideStep): void }) {
    this.overlay = new GuideOverlay(on);
  }

  get isShown(): boolean {
    return this.overlay.isOnStage && this.overlay.view.visible;
  }
  /** Whether the hand has arrived and what it points at can be pressed. */
  get isReady(): boolean {
    return this.isShown && !this.delaying && !this.overlay.hand.isMoving;
  }
  get isSlide(): boolean {
    return this.slots[0] > 0;
  }
  isOnChangePos(from: number, to: number): boolean {
    return this.isSlide && this.slots[0] === from && this.slots[1] === to;
  }

  /** Takes a new step over, before anything of it is seen. */
  begin(step: GuideStep): void {
    clock.clearAll(this);
    this.step = step;
    this.delaying = false;
    this.hasScrolled = false;
    this._isHideGuide(false);
    this.overlay.view.m_desCom.visible = false;
    this.overlay.hand.savePos();
    this.begunAt = clock.now;
    this.awaitServer(step);
  }

  private awaitServer(step: GuideStep): void {
    const connection = running.process?.connectSystem;
    const isHeard = !!connection?.IS_SERVER_CONNECT && GameConfig.heartBeatTimeout > 0;
    this.awaitsServer = isHeard && !!step.q_target;
    this.awaitsMore = false;
    if (!this.awaitsServer) return;
    const answered = (asksMore: boolean) => {
      if (this.step !== step) return;
      this.awaitsServer = false;
      this.awaitsMore = asksMore;
      this.soughtSince = clock.now;
      if (asksMore) orders.afterAnswers(() => answered(false));
    };
    // Buttons tell the tutorial of a press first, and ask the server after that.
    clock.frameOnce(1, this, () => {
      const since = clock.now + 1;
      orders.afterAnswers(() => answered(orders.hasSentSince(since)));
    });
  }

  /** Fills the overlay as the step's type asks. */
  fill(step: GuideStep): void {
    const { m_n7 } = this.overlay.view;
    m_n7.visible = step.q_guideType === GuideType.tip;
    if (step.q_guideType === GuideType.both) this._setDesAndClickInfo(step);
    else {
      if (step.q_guideType === GuideType.tip) this.describe(step);
      this._setBaseInfo();
    }
  }

  show(): void {
    this.overlay.view.visible = true;
    this.overlay.show();
    this._onFit();
  }

  hide(): void {
    clock.clearAll(this);
    this.overlay.stopSlide();
    this.overlay.view.removeSelf();
  }

  setHidden(hidden: boolean): void {
    this.hidden = hidden;
    if (!this.step || this.delaying) return;
    this._isHideGuide(false);
    if (hidden) this.overlay.stopSlide();
    else if (this.overlay.isOnStage) this._setGuidePos();
  }

  dispose(): void {
    clock.clearAll(this);
    this.overlay.dispose();
  }

  // ---- what the step asks for

  _setBaseInfo(): void {
    const { step, overlay } = this;
    if (!step) return;
    if (step.q_clipShapeSize.includes(',')) {
      const [width, height] = GetNumArray(step.q_clipShapeSize);
      overlay._setClipShapeSize(width, height);
    } else if (step.q_guideType === GuideType.tip) overlay._setClipShapeSize(0, 0);
    overlay._setMaskAlpha(toNumber(step.q_mask));
    overlay._setLeftRightTurn(step.q_isTurn === 1);
    if (step.q_arrowDelay <= 0) return;
    this.delaying = true;
    this._isHideGuide(true);
    clock.once(step.q_arrowDelay, this, this.endDelay);
  }

  private endDelay(): void {
    if (!this.step) return;
    playVoice(this.step.q_audio);
    this._isHideGuide(false);
    this.delaying = false;
    this.overlay.hand.rePlay();
  }

  _setDesAndClickInfo(step: GuideStep): void {
    this.describe(step);
    this.overlay.view.m_n7.visible = false;
    this._setBaseInfo();
  }

  private describe({ q_tipsPicture, q_tipsDesc }: GuideStep): void {
    this.overlay.setDescription(q_tipsPicture, q_tipsDesc);
    this.overlay.view.m_desCom.visible = !this.hidden;
  }

  /** Before the end of a delay there is nothing to see, and nothing to press. */
  _isHideGuide(hides: boolean): void {
    const { step, hidden } = this;
    if (!step) return;
    const { m_n6, m_n7, m_desCom } = this.overlay.view;
    const shows = !hides && !hidden;
    m_n6.visible = hides;
    m_n7.visible = hides || step.q_triggerType === TriggerType.screen;
    this.overlay.showHand(shows && step.q_arrowAnim !== 0);
    this.overlay._setMaskAlpha(shows ? toNumber(step.q_mask) : 0);
    if (step.q_guideType === GuideType.tip || step.q_guideType === GuideType.both) m_desCom.visible = shows;
  }

  // ---- places

  /** Fits the overlay to the window, and the step to the overlay. */
  _onFit(): void {
    const { step, overlay } = this;
    overlay.fit();
    if (!step) return;
    if (step.q_triggerType === TriggerType.cityIcon) {
      clock.frameOnce(1, this, this.focusCity);
      clock.frameOnce(2, this, this.placeInCity);
    } else this._setGuidePos();
    this._setGuideDesComPos();
    this._setProminentXY();
  }

  private focusCity(): void {
    uiState.cityFoucsKey2 = this.step?.q_triggerOperate ?? null;
  }
  private placeInCity(): void {
    this._setGuidePos();
  }

  _setGuidePos(animate = true): void {
    const { step, overlay } = this;
    if (!step) return;
    clock.clear(this, this.seek);
    clock.clear(this, this.follow);
    overlay.stopSlide();
    this.slots = [0, 0];
    const places = GetNumArray(step.q_clipPosition);
    this.soughtSince = clock.now;
    this.pointedAt = undefined;
    if (step.q_triggerType === TriggerType.cityIcon) clock.frameOnce(cityFrames, this, this.seek);
    else if (step.q_target) this.seek();
    else if (places.length >= 2) {
      const [x, y] = places;
      overlay.point(this.at(x, y), animate ? step.q_director : undefined);
    }
    if (places.length > 2) {
      const [, , startX, startY, endX, endY, startSlot = 0, endSlot = 0] = places;
      this.slots = [startSlot, endSlot];
      overlay.slide(this.at(startX, startY), this.at(endX, endY));
    } else this.showHand();
  }

  private showHand(finds = true): void {
    const points = this.step?.q_guideType !== GuideType.tip;
    this.overlay.showHand(finds && points && !this.hidden && !this.delaying);
  }

  /** A place by its distance from the step's anchors. */
  private at(
    x: number,
    y: number,
    anchorX = this.step!.q_xMatchYype,
    anchorY = this.step!.q_yMatchYype,
  ): Point {
    return { x: this.overlay._getScreenX(anchorX) + x, y: this.overlay._getScreenY(anchorY) + y };
  }

  /** What the step names may still be on its way, scroll, or lie under a window that the player must close first. */
  private seek(): void {
    this.follow();
    clock.frameLoop(1, this, this.follow);
  }

  private follow(): void {
    const { step, overlay } = this;
    if (!step) return;
    // An empty cell may stand where a thing will be.
    const isEarly = this.awaitsServer && step.q_target.includes('#');
    const target = isEarly ? undefined : targetOf(step, overlay.view);
    if (target && isReachable(target, overlay.view)) {
      overlay.view.visible = true;
      this.soughtSince = clock.now;
      this.hasScrolled = false;
      this.pointAt(target, step);
    } else {
      // Under a window the player finds his own way.
      overlay.view.visible = !target;
      overlay._setClipShapeSize(0, 0);
      this.showHand(false);
      this.pointedAt = undefined;
      if (target) this.waitFor(target, step);
      else if (services.uiSystem.isBringing(clock.now - longPatience)) this.broughtAt = clock.now;
      else if (
        !this.awaitsServer &&
        !this.awaitsMore &&
        clock.now - Math.max(this.soughtSince, this.broughtAt) > patience
      )
        this.giveUp(step);
    }
  }

  /** A page that came late has asked late for what it shows. */
  private giveUp(step: GuideStep): void {
    const hasAsked = orders.hasSentSince(this.soughtSince);
    if (hasAsked && clock.now - this.begunAt < longPatience) this.awaitServer(step);
    else this.on.lost(step);
  }

  private waitFor(target: DisplayNode, step: GuideStep): void {
    this.soughtSince = clock.now;
    // The city brings its buildings into view by itself.
    if (this.hasScrolled || step.q_triggerType === TriggerType.cityIcon) return;
    this.hasScrolled = true;
    bringIntoView(target);
  }

  private pointAt(target: DisplayNode, step: GuideStep): void {
    const { overlay } = this;
    const start = overlay.view.stageToLocal(...pair(target.localToStage()));
    const end = overlay.view.stageToLocal(...pair(target.localToStage(target.width, target.height)));
    const isBuilding = step.q_triggerType === TriggerType.cityIcon;
    // A building is found wherever the city shows it: what a table says of its place and size is for other steps.
    const [offsetX = 0, offsetY = 0] = isBuilding ? [] : GetNumArray(step.q_clipPosition);
    const isSized = !isBuilding && step.q_clipShapeSize.includes(',');
    const [width, height] = isSized
      ? GetNumArray(step.q_clipShapeSize)
      : [end.x - start.x + margin, end.y - start.y + margin];
    overlay._setClipShapeSize(width, height);
    const place = { x: (start.x + end.x) / 2 + offsetX, y: (start.y + end.y) / 2 + offsetY };
    if (this.pointedAt?.x === place.x && this.pointedAt.y === place.y) return;
    this.pointedAt = place;
    this.showHand();
    overlay.point(place, step.q_director);
  }

  _setGuideDesComPos(): void {
    const [x = 0, y = 0] = GetNumArray(this.step?.q_tipsOffset);
    this.overlay.placeDescription(this.at(x, y));
  }

  _setProminentXY(): void {
    const { q_prominentXY = '', q_clipShapeSize = '' } = this.step ?? {};
    const [anchors, offsets] = q_prominentXY.split(';').map(GetNumArray);
    const [width = 0, height = 0] = GetNumArray(q_clipShapeSize);
    const place = offsets && this.at(offsets[0], offsets[1], anchors[0], anchors[1]);
    this.overlay.setProminent(place, width, height);
  }
}

const pair = ({ x, y }: Point) => [x, y] as const;

function targetOf(
  { q_triggerType, q_triggerOperate, q_target }: GuideStep,
  cover: DisplayNode,
): DisplayNode | undefined {
  if (q_triggerType === TriggerType.cityIcon) return neighbours.mainCity?.getIcon(q_triggerOperate);
  return findTarget(q_target, cover);
}

/** The music steps back while it speaks. */
export function playVoice(name: string): void {
  if (name && String(cfg.guideVoice) !== '0') {
    playSound(name, true);
  }
}
