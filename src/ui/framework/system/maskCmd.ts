/*
 * Shows one view over everything else and changes its look with each request. `performDisplay`
 * takes the requests: one to cover goes to `show`, one to uncover brings back a loading screen
 * that is still wanted, opens the curtain or hides at once. `shown` is the request on the screen
 * and `loading` the one to return to; they differ while another cover stands in front. A request's
 * `closeCb` runs in `onRemove`, at most once.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { LoadingProtoManager } from '../../../data/config/loadingProtoManager';
import { sayWhy } from '../../../framework/sayWhy';
import { skins } from '../../../platform/kit/skins';
import { Shape } from '../../../platform/leaves';
import { stopTweens, tween } from '../../../platform/tween';
import { Login } from '../../packages/Login';
import { Composite } from '../composite';
import { layout } from '../layout';
import { neighbours } from '../neighbours';
import { backPageMain } from '../utils/uiNav';
import type { MaskVO } from './maskVo';

const View = layout(Login, 'Loading', {
  picture: 'm_mask',
  top: 'm_top',
  down: 'm_down',
  centre: 'm_sun',
  text: 'm_n2',
  look: 'm_type',
});

/**
 * Page numbers of the `m_type` controller, not to be mixed up with `maskType`: a `maskType` of 3
 * gives page 1.
 */
const look = { plain: 0, curtain: 1, loading: 2 };
const loadingAction = 1;
/**
 * This and the next are places in `ResPath.DialogBG`.
 */
const plainBackground = 6;
const curtainBackground = 4;

const isPlain = ({ maskType }: MaskVO) => maskType === 1 || maskType === 2;
const isLoading = ({ actionType }: MaskVO) => actionType === loadingAction;

/** Covers the whole screen while the player has to wait: plainly, with a curtain, or with a text that counts dots. */
export class MaskCmd extends Composite<ReturnType<typeof View.parts>> {
  private shown: MaskVO | undefined;
  /** The loading screen that somebody wants, also while another cover has taken its place. */
  private loading: MaskVO | undefined;
  /** Darkens the screen also where the picture is missing. */
  private readonly shade = new Shape(skins.get('shade').shape);
  private message = '';
  private dots = 0;

  override init(): void {
    DisplayLayerManager.Instance.layer_Popup.show();
    this.build(View);
    const { picture, top, down } = this.ui;
    // These pictures may fail to load, and the cover must not show a sign for that.
    for (const one of [picture, top.m_n0, top.m_n1, down.m_n0, down.m_n1]) one.showsMissing = false;
    this.View!.add(this.shade, 0);
    this.View!.on('click', () => this.onMask());
  }

  override performDisplay(request?: unknown): void {
    const vo = request as MaskVO | undefined;
    // Only a request of the loading kind changes this. Another cover comes and goes without
    // touching it.
    if (vo && isLoading(vo)) this.loading = vo.show ? vo : undefined;
    if (vo?.show) this.show(vo);
    else if (this.loading && this.hasParent) {
      if (this.shown === this.loading) return;
      // The view stays where it is and only changes its look, so the callback of the cover that
      // ends must be run by hand.
      this.onRemove();
      this.show(this.loading);
    } else if (this.shown && !isPlain(this.shown)) this.closeTween();
    else this.Hide();
  }

  private show(vo: MaskVO): void {
    const { picture, top, down, centre, text, look: page } = this.ui;
    this.shown = vo;
    // A curtain that is still opening would otherwise hide the new cover at its end.
    this.stopMotion();
    this.message = vo.message || LoadingProtoManager.Instance.loadingTips;
    centre.m_desp.text = text.text = this.message;
    picture.url = ResPath.DialogBG[isPlain(vo) ? plainBackground : vo.maskType] ?? '';
    page.selectedIndex = isLoading(vo) ? look.loading : isPlain(vo) ? look.plain : look.curtain;
    // Behind the curtain the shade would keep the screen dark while the halves part.
    this.shade.visible = page.selectedIndex !== look.curtain;
    // Comes after the page is chosen, which decides how high the centre stands. It also brings
    // back halves that an earlier opening has moved away.
    this.onResize();
    DisplayLayerManager.Instance.layer_Popup.add(this.View!);
    centre.alpha = this.View!.alpha = 1;
    if (page.selectedIndex === look.curtain) {
      for (const half of [top, down]) {
        half.m_n0.url = half.m_n1.url = ResPath.DialogBG[curtainBackground];
        half.m_n3.alpha = half.m_n4.alpha = 0;
      }
    }
    if (isLoading(vo)) {
      this.dots = 0;
      this.every(1000, this.countDots);
    }
    neighbours.mainPage?.changeKFButton_TTGAME();
  }

  /**
   * Runs once a second: the message gets one dot, then two, then three, then one again.
   */
  private readonly countDots = (): void => {
    this.ui.text.text = this.message + '.'.repeat(this.dots + 1);
    this.dots = (this.dots + 1) % 3;
  };

  /** Opens the curtain, then hides. */
  closeTween(): void {
    const { top, down, centre } = this.ui;
    this.stopMotion();
    // In a window 1000 high the top half goes from 0 to -500 and the lower one from 500 to 1000.
    // No other motion here lasts longer than this one, so its end may hide the view.
    tween(top, { y: top.y - top.height }, 500, { complete: () => this.Hide() });
    tween(down, { y: down.y + down.height }, 500);
    tween(centre, { alpha: 0 }, 450);
    for (const half of [top, down]) for (const edge of [half.m_n3, half.m_n4]) tween(edge, { alpha: 1 }, 400);
  }

  Hide(): void {
    // A tap that takes off a cover also ends the wish for the loading screen behind it.
    this.loading = undefined;
    this.stopMotion();
    this.View?.removeSelf();
    backPageMain();
    neighbours.mainPage?.changeKFButton_TTGAME();
  }

  onMask(): void {
    if (!this.shown?.isHide) sayWhy('tap', 'the screen is covered until the game goes on');
    else if (this.ui.look.selectedIndex === look.curtain) this.closeTween();
    else this.Hide();
  }

  override onResize(): void {
    const { WINDOW_WIDTH: width, WINDOW_HIGHT: height, UIPosX, iPhoneXOffset } = ScreenConfig;
    const { top, down, centre } = this.ui;
    this.View!.setPosition(-UIPosX, iPhoneXOffset);
    this.View!.setSize(width, height);
    this.shade.setSize(width, height);
    for (const half of [top, down]) half.setSize(width, height / 2);
    top.setPosition(0, 0);
    down.setPosition(0, height / 2);
    // Together the halves of the curtain show one picture.
    for (const half of [top, down]) {
      half.clip = true;
      for (const picture of [half.m_n0, half.m_n1]) {
        picture.setSize(width, height);
        // Each half cuts its part out of a picture of full size. With a height of 1000 the lower
        // half stands at 500 and its picture at -500, so the positions must be set before this.
        picture.y = -half.y;
      }
    }
    const lift = this.ui.look.selectedIndex === look.plain ? 35 : 0;
    centre.setPosition((width - centre.width) / 2, (height - centre.height) / 2 - lift);
  }

  override onRemove(): void {
    const done = this.shown?.closeCb;
    // Cleared before the call, so that a callback that covers or uncovers the screen itself can't
    // run again.
    if (this.shown) this.shown.closeCb = null;
    done?.();
  }

  private stopMotion(): void {
    const { top, down, centre } = this.ui;
    for (const node of [this.View!, centre, top, down]) stopTweens(node);
    // Has to name whatever `closeTween` moves.
    for (const half of [top, down]) for (const edge of [half.m_n3, half.m_n4]) stopTweens(edge);
  }
}
