/*
 * Turns the step it is given into what the overlay shows: the hand or a sliding marker, a
 * narrator's words, a prominent spot, and a voice to go with them. setGuideData applies the
 * narrator and the delay, then lays the step out through _onFit, which runs again when the stage
 * changes its size. The current step, whether it is running and whether its delay still lasts are
 * shared by these methods. hide ends a step but leaves the guide ready for the next one, while
 * dispose also gives up the listener and the overlay.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import type { Point } from '../../../platform/matrix';
import type { DisplayNode } from '../../../platform/node';
import type { Answer } from '../../framework/alerts';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { GuideOverlay } from './guideOverlay';
import type { GuideParam, GuideXY } from './guideParam';
import { playVoice } from './stepView';

type Text = string | null;

/** A guide that is led by its own code: it hands over one step after another. Dispose of it when it is over. */
export class GuideBase {
  /**
   * The arrow functions look the methods up when they are called, so overrides in a subclass take
   * effect.
   */
  protected readonly overlay = new GuideOverlay({
    skip: () => this.skipGuideStep(),
    press: () => this.onFullScreenClick(),
  });
  private param: GuideParam | null = null;
  private guiding = false;
  /**
   * While it is set, showHand keeps the hand hidden, even if a resize lays the step out again.
   */
  private delaying = false;

  constructor() {
    const { view } = this.overlay;
    view.visible = false;
    this.overlay._setMaskAlpha(0);
    this.overlay.show();
    this.setSkipButton(false);
    neighbours.lesson = this;
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this._onFit);
  }

  // ---- what a guide does with its steps

  setGuideData(param: GuideParam): void {
    // Drops a pending delay of the step before, whose end would otherwise play its voice in the
    // middle of this one. Its callback can then no longer reset delaying, so that is done below.
    clock.clearAll(this);
    this.param = param;
    this.guiding = true;
    this.delaying = false;
    const { view, hand } = this.overlay;
    view.visible = true;
    view.m_desCom.visible = false;
    view.m_n7.visible = !!param.narrator && !param.narrator.isShowHand;
    // Must come before _onFit sends the hand off: rePlay starts from this place when a delay ends.
    hand.savePos();
    // The narrator comes first, as _setBaseInfo hides the words again when the step has a delay.
    this._setNarrator(param);
    this._setBaseInfo();
    this._onFit();
  }

  hide(): void {
    clock.clearAll(this);
    this.overlay.stopSlide();
    // A ripple that is cut short would stand still in the next lesson.
    this.overlay.focus.hideFocuseEffect();
    this.overlay.view.visible = this.guiding = false;
  }

  get isUIShow(): boolean {
    return this.guiding;
  }

  /** Into the view of a page, and back over everything. */
  setParent(view: DisplayNode): void {
    view.add(this.overlay.view);
  }
  recoveryParent(): void {
    this.overlay.view.removeSelf();
    this.overlay.show();
  }

  setTouchable(touchable: boolean): void {
    this.overlay.view.touchable = touchable;
  }
  setSkipButton(show: boolean): void {
    const { m_skinBtn, m_skinTxt, m_n8 } = this.overlay.view;
    m_skinBtn.visible = m_skinTxt.visible = m_n8.visible = show;
  }

  /** The player has pressed somewhere, where that is all that a step waits for. */
  onFullScreenClick(): void {}
  skipGuideStep(): void {
    this.hide();
  }

  /** A question in the guide's way: over all other windows. */
  alert(
    msg: string,
    call: Answer,
    title?: Text,
    okTitle?: Text,
    cancelTitle?: Text,
    isModal = true,
    sortingTop = true,
    changeBtnPos = false,
    tip?: Text,
  ): void {
    const args = { title, msg, call, okTitle, cancelTitle, changeBtnPos, tip };
    openDialog(DialogWindowType.GuideAlertDialog, args, { isModal, sortingTop });
  }

  dispose(): void {
    this.hide();
    neighbours.lesson = undefined;
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this);
    this.overlay.dispose();
  }

  // ---- a step

  _setNarrator({ narrator }: GuideParam): void {
    if (!narrator) return;
    const { view } = this.overlay;
    this.overlay.setDescription(narrator.tipsImg, narrator.tipsDesc);
    view.m_desCom.visible = true;
    this.showHand();
  }

  /** A narrator may speak without it. */
  private showHand(): void {
    // Without a narrator the value is undefined, which counts as showing the hand; an explicit
    // false hides it.
    this.overlay.showHand(!this.delaying && this.param?.narrator?.isShowHand !== false);
  }

  _setBaseInfo(): void {
    const { param, overlay } = this;
    if (!param) return;
    overlay._setClipShapeSize(param.hand?.width ?? 0, param.hand?.height ?? 0);
    overlay._setLeftRightTurn(!!param.hand?.isTurn);
    if (param.relay <= 0) {
      playVoice(param.audio);
      return;
    }
    this.delaying = true;
    overlay.view.m_n0.visible = overlay.view.m_desCom.visible = false;
    clock.once(param.relay, this, () => {
      this.delaying = false;
      playVoice(param.audio);
      this.showHand();
      overlay.view.m_desCom.visible = !!param.narrator;
      // The hand has already been sent off unseen during the delay, so it goes the way again from
      // the place that savePos kept.
      overlay.hand.rePlay();
    });
  }

  _setGuidePos(animate = true): void {
    const { param, overlay } = this;
    if (!param) return;
    if (param.hand) overlay.point(this.at(param.hand), animate ? param.hand.rotation : undefined);
    overlay.stopSlide();
    if (param.slide) overlay.slide(this.at(param.slide.pos1), this.at(param.slide.pos2));
    else this.showHand();
  }

  _onFit(): void {
    const { param, overlay } = this;
    // param outlives hide, so guiding is what keeps a resize from laying out a step that is over.
    if (!param || !this.guiding) return;
    overlay.fit();
    this._setGuidePos();
    const { narrator, prominent } = param;
    if (narrator) overlay.placeDescription(this.at(narrator.pos));
    overlay.setProminent(prominent ? this.at(prominent.pos) : undefined, prominent?.width, prominent?.height);
  }

  /**
   * The fit values select a base on the screen, to which x and y are added: with a base of 640, an
   * x of 100 gives 740.
   */
  private at({ x, y, fitX, fitY }: Pick<GuideXY, 'x' | 'y' | 'fitX' | 'fitY'>): Point {
    return { x: this.overlay._getScreenX(fitX) + x, y: this.overlay._getScreenY(fitY) + y };
  }
}
