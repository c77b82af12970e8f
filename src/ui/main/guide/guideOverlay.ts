import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { sayWhy } from '../../../framework/sayWhy';
import { lang } from '../../../framework/utils/lang';
import { clamp } from '../../../platform/clamp';
import { createView } from '../../../platform/kit/build';
import type { Point } from '../../../platform/matrix';
import { gameScreen } from '../../../platform/screen';
import { stopTweens, tween } from '../../../platform/tween';
import { CommonCom } from '../../packages/CommonCom';
import { FocusEffect } from './focusEffect';
import { GuideAnimation } from './guideAnimation';

const makeView = () => createView(CommonCom, 'GuideCom');
export type GuideView = ReturnType<typeof makeView>;

const slideTime = 1000;
/** What can't be seen takes no presses, so the darkness never ends wholly. */
const faintest = 0.001;

/**
 * Covers the screen but for the place that is to be pressed, at which a hand points. The tutorial and guides with steps
 * of their own show theirs with it.
 */
export class GuideOverlay {
  readonly view = makeView();
  readonly hand = new GuideAnimation(this.view);
  readonly focus = new FocusEffect(this.view);
  private readonly skipY = this.view.m_skinBtn.y;
  private hole = { x: 0, y: 0, width: 0, height: 0 };

  /** `skip` is for the button, `press` for a press anywhere while a step waits for that. */
  constructor(on: { skip(): void; press(): void }) {
    const { m_skinTxt, m_skinBtn, m_n7 } = this.view;
    for (const blocker of this.blockers)
      blocker.on('click', () => {
        sayWhy('tap', 'the tutorial points elsewhere');
        this._playFocusAnimation();
      });
    m_skinTxt.text = lang('532');
    m_skinBtn.on('click', on.skip);
    m_n7.on('click', on.press);
  }

  private get blockers() {
    const { m_n1, m_n2, m_n3, m_n4 } = this.view;
    return [m_n1, m_n2, m_n3, m_n4];
  }

  get isOnStage(): boolean {
    return this.view.isOnStage;
  }

  /** Over everything else. */
  show(): void {
    const layer = DisplayLayerManager.Instance.layer_Popup;
    layer.show();
    if (!this.view.parent) layer.add(this.view);
  }

  /** Covers the whole window. */
  fit(): void {
    const { UIPosX, WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    const { view } = this;
    view.setPosition(-UIPosX, 0);
    view.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
    this.drawHole();
  }

  /** The left edge, the middle or the right edge of the screen: 0, 1 or 2. */
  _getScreenX(anchor: number): number {
    return (ScreenConfig.WINDOW_WIDTH * anchor) / 2;
  }
  /** The upper edge, the middle or the lower edge: 0, 1 or 2. */
  _getScreenY(anchor: number): number {
    return ((ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY) * anchor) / 2;
  }

  _setClipShapeSize(width: number, height: number): void {
    Object.assign(this.hole, { width, height });
    this.drawHole();
  }

  /** Points at a place. Without a rotation the hand keeps its own and is there at once. */
  point({ x, y }: Point, rotation?: number): void {
    Object.assign(this.hole, { x, y });
    this.drawHole();
    if (rotation === undefined) this.view.m_n0.setPosition(x, y);
    else this.hand.move(x, y, rotation);
  }

  /** An arrow points alone. */
  showHand(shows: boolean): void {
    this.view.m_n0.visible = shows && !this.view.m_n10.visible;
  }

  /** Whether a place of the stage lies in the hole. */
  isOpenAt(stageX: number, stageY: number): boolean {
    const { x, y } = this.view.stageToLocal(stageX, stageY);
    const { hole } = this;
    return Math.abs(x - hole.x) <= hole.width / 2 && Math.abs(y - hole.y) <= hole.height / 2;
  }

  /** Takes the presses outside of the hole. */
  private drawHole(): void {
    const { width, height } = this.view;
    const { hole } = this;
    // Edges between pixels would show as lines where two blockers meet.
    const { fit } = gameScreen;
    const origin = this.view.localToStage();
    const acrossPixels = fit.canvasWidth / fit.stageWidth;
    const downPixels = fit.canvasHeight / fit.stageHeight;
    const edgeX = (x: number) => clamp(toPixel(x + origin.x, acrossPixels) - origin.x, 0, width);
    const edgeY = (y: number) => clamp(toPixel(y + origin.y, downPixels) - origin.y, 0, height);
    const left = edgeX(hole.x - hole.width / 2);
    const right = edgeX(hole.x + hole.width / 2);
    const top = edgeY(hole.y - hole.height / 2);
    const bottom = edgeY(hole.y + hole.height / 2);
    const [above, before, behind, below] = this.blockers;
    // Beside a notch the window begins above the UI.
    const notch = ScreenConfig.UIPosY;
    above.setPosition(0, -notch);
    above.setSize(width, top + notch);
    before.setPosition(0, top);
    before.setSize(left, bottom - top);
    behind.setPosition(right, top);
    behind.setSize(width - right, bottom - top);
    below.setPosition(0, bottom);
    below.setSize(width, height - bottom);
    this.placeSkip(left, right, top, bottom);
  }

  /**
   * The button hangs on an edge of the narrator's words, where it hides next to nothing. Who presses where the hand
   * points must not skip the lesson by that.
   */
  private placeSkip(left: number, right: number, top: number, bottom: number): void {
    const { m_skinBtn: button, m_skinTxt: label, m_n8: plate, m_desCom: words } = this.view;
    const { m_bg: bubble } = words;
    const lowest = this.view.height - button.height;
    button.x = words.visible ? words.x + words.width - button.width : (this.view.width - button.width) / 2;
    const isAcross = button.x < right && left < button.x + button.width;
    const isFree = (y: number) => y <= lowest && !(isAcross && y < bottom && top < y + button.height);
    const edges = words.visible ? [bubble.y + bubble.height, bubble.y] : [];
    const onWords = edges.map(edge => words.y + edge - button.height / 2);
    button.y = [...onWords, this.skipY].find(isFree) ?? Math.min(bottom, lowest);
    plate.x = label.x = button.x + (button.width - label.width) / 2;
    plate.y = label.y = button.y + (button.height - label.height) / 2;
  }

  /** From 0 to 1. */
  _setMaskAlpha(darkness: number): void {
    for (const blocker of this.blockers) blocker.alpha = Math.max(darkness, faintest);
  }

  _setLeftRightTurn(isTurned: boolean): void {
    this.view.m_n0.scaleX = isTurned ? -1 : 1;
  }

  /** Shows where to look. */
  _playFocusAnimation(): void {
    this.focus.playFocusAnimation(this.hole);
  }

  // ---- dragging

  stopSlide(): void {
    const { m_n10, m_n11 } = this.view;
    stopTweens(m_n10);
    m_n10.visible = m_n11.visible = false;
  }

  /** A marker that goes from one place to another, again and again, and draws a line behind it. */
  slide(from: Point, to: Point): void {
    this.stopSlide();
    const { m_n0, m_n10: marker, m_n11: line } = this.view;
    line.setPosition(from.x, from.y);
    line.width = Math.hypot(to.x - from.x, to.y - from.y);
    line.rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    line.scaleX = 0;
    marker.setPosition(from.x, from.y);
    const update = () => {
      line.scaleX = Math.hypot(marker.x - from.x, marker.y - from.y) / (line.width || 1);
    };
    tween(marker, { x: to.x, y: to.y }, slideTime, { repeat: Number.POSITIVE_INFINITY, update });
    marker.visible = line.visible = true;
    m_n0.visible = false;
  }

  // ---- the narrator, and what he speaks of

  setDescription(picture: string, html: string): void {
    const { m_desHeadIcon, m_contentTxt } = this.view.m_desCom;
    m_desHeadIcon.url = ResPath.getTalkHead(picture);
    // Those inside a tag part its attributes.
    const text = html.replace(/ (?![^<>]*>)/g, '&nbsp;');
    m_contentTxt.html = text;
  }

  placeDescription({ x, y }: Point): void {
    this.view.m_desCom.setPosition(x, y);
    this.drawHole();
  }

  /** Frames a place. */
  setProminent(at: Point | undefined, width = 0, height = 0): void {
    const { m_prominent } = this.view;
    m_prominent.visible = !!at;
    m_prominent.setSize(width, height);
    if (at) m_prominent.setPosition(at.x, at.y);
  }

  dispose(): void {
    this.stopSlide();
    this.focus.destroyFocusEffects();
    this.hand.destroy();
    this.view.dispose();
  }
}

const toPixel = (value: number, perUnit: number) => Math.round(value * perUnit) / perUnit;
