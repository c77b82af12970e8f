/*
 * Turns a looping list into a carousel that comes to rest with one picture in the middle. Scroll
 * events scale the pictures by their distance from the middle and report the one that is large
 * enough as chosen. Buttons, taps at the side, flicks and the end of a drag all lead to moveTo,
 * which tweens the scroll position. Three flags tell a drag, a running tween and a flick apart,
 * and rest clears them together. The owner has to call measure once the view has its place on the
 * stage, because all distances count from the middle found there.
 */
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { clock } from '../../../platform/clock';
import type { View } from '../../../platform/kit/package';
import type { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';
import type { PageElementStar } from '../../packages/PageElementStar';

type Parts = (typeof PageElementStar)['components'];
type Item = View<Parts['YSZXItem']>;

const PICTURES = ['shui_pic.png', 'huo_pic.png', 'mu_pic.png', 'guangan_pic.png'];
const CENTRED_SCALE = 0.88;
const SETTLE_MS = 260;
const DRAGGED_STEP_MS = 50;
/** A drag that is over sooner is a flick, and makes one step. */
const FLICK_MS = 300;

/** The four element draws in an endless row; the one in the middle is the largest, and the chosen one. */
export class Carousel {
  curIndex = 0;
  private comparePoint = 0;
  /**
   * Divides in scrolling, so it starts at 1 and not at 0 for scrolls that come before measure.
   */
  private chaPointX = 1;
  private stageOffSetX = 0;
  private isScrolling = false;
  private oneClickFlag = false;
  private cutFlag = false;
  private prePosX = 0;
  private pressed = { at: 0, index: 0 };
  private readonly motion = { x: 0 };

  constructor(
    private readonly view: View<Parts['YSZXBottomCom']>,
    private readonly onCentred: (index: number) => void,
  ) {
    const list = view.m_itemList;
    list.looping = true;
    list.rows<string>((picture, row, index) => {
      row.name = `index${index}`;
      (row as Item).m_iconBg.url = ResPath.UIPath + picture;
    });
    list.items = PICTURES;
    // The first draw begins in the middle.
    list.scrollPane.setPos(-list.width / 3, 0);
    list.on('scroll', () => this.scrolling(false));
    list.on('scrollEnd', () => {
      // While a tween runs, the end of a scroll is its own doing and must not start another
      // settling.
      if (!this.oneClickFlag) this.endEffect(false);
    });
    list.on('press', () => this.press());
    list.on('release', () => this.release());
    list.on('click', ({ x }) => {
      const aside = x - this.comparePoint;
      // Taps in the middle third do nothing: in a list 600 wide, one has to land more than 100
      // from the middle to make a step.
      if (Math.abs(aside) > list.width / 6) this.onClickHander(aside > 0 ? 'left' : 'right');
    });
  }

  private get pane() {
    return this.view.m_itemList.scrollPane;
  }

  measure(): void {
    const { m_midPoint, m_leftPoint } = this.view;
    this.comparePoint = m_midPoint.localToStage().x;
    this.chaPointX = this.comparePoint - m_leftPoint.localToStage().x;
    this.stageOffSetX = (ScreenConfig.WINDOW_WIDTH - ScreenConfig.WINDOW_DESIGN_WIDTH) / 2;
    this.scrolling(true);
  }

  /** Ends every motion where it is. */
  rest(): void {
    stopTweens(this.motion);
    this.isScrolling = this.oneClickFlag = this.cutFlag = false;
  }

  /** One step; the direction is that in which the pictures move. */
  onClickHander(direction: 'left' | 'right'): void {
    const next = this.view.m_itemList.rowOf(this.testToPosX(direction));
    const way = next ? Math.abs(this.offCentre(next)) : 0;
    const target = next ? this.pane.posX + (direction === 'left' ? way : -way) : 0;
    // The duration is chosen before moveTo clears isScrolling, so a step asked for during a drag
    // takes the short time.
    this.moveTo(target, this.isScrolling ? DRAGGED_STEP_MS : SETTLE_MS);
  }

  private testToPosX(direction: 'left' | 'right'): number {
    // Adding the length keeps the sum from going negative: a step to the right from index 0 gives
    // (0 - 1 + 4) % 4 = 3.
    return (this.curIndex + (direction === 'left' ? 1 : -1) + PICTURES.length) % PICTURES.length;
  }

  private scrolling(snaps: boolean): void {
    for (const [index, item] of this.shownItems()) {
      const nearness = this.comparePoint - Math.abs(this.offCentre(item)) - this.stageOffSetX;
      // With the middle at 360, a divisor of 300 and no stage offset, a picture 60 off centre has
      // a nearness of 300 and full scale. One 120 off has 240, scales to 0.86 and falls short of
      // being chosen.
      const scale = Math.min(0.3 + (0.7 * nearness) / this.chaPointX, 1);
      item.touchable = false;
      item.m_iconBg.scaleX = item.m_iconBg.scaleY = scale;
      if (scale < CENTRED_SCALE) continue;
      this.curIndex = index;
      // Comes with each scroll event, often with the same index again, so the callback must bear
      // repeats.
      this.onCentred(index);
    }
    const moved = this.pane.posX - this.prePosX;
    if (snaps) this.endEffect(true);
    else if (this.cutFlag) {
      // A flick only sets cutFlag on release; the step is made here, at the next scroll event. The
      // drag is cancelled first so that its momentum doesn't compete with the tween, and the sign
      // of the last movement gives the direction.
      this.pane.cancelDrag();
      this.isScrolling = this.cutFlag = false;
      if (moved) this.onClickHander(moved > 0 ? 'left' : 'right');
    } else if (!this.oneClickFlag) this.isScrolling = true;
    this.prePosX = this.pane.posX;
  }

  private endEffect(snaps: boolean): void {
    // Takes the shown picture nearest to the middle; with none shown the way is 0 and the position
    // stays.
    const [way = 0] = this.shownItems()
      .map(([, item]) => this.offCentre(item))
      .sort((a, b) => Math.abs(a) - Math.abs(b));
    if (!snaps) {
      this.moveTo(this.pane.posX + way, SETTLE_MS);
      return;
    }
    this.pane.setPos(this.pane.posX + way, 0);
    this.rest();
  }

  private moveTo(x: number, ms: number): void {
    this.rest();
    this.pane.stop();
    // Set only after rest, which would clear it again.
    this.oneClickFlag = true;
    this.motion.x = this.pane.posX;
    tween(this.motion, { x }, ms, {
      ease: ease.cubicOut,
      update: () => this.pane.setPos(this.motion.x, 0),
      complete: () => this.rest(),
    });
  }

  private press(): void {
    this.rest();
    this.pressed = { at: clock.now, index: this.curIndex };
  }

  private release(): void {
    const { at, index } = this.pressed;
    // A drag that has already changed the chosen picture isn't a flick, however short, or it would
    // move on by two.
    if (this.isScrolling) this.cutFlag = clock.now - at < FLICK_MS && index === this.curIndex;
    // The press may have stopped a motion half way.
    else if (!this.oneClickFlag) this.endEffect(false);
  }

  private offCentre(item: DisplayNode): number {
    return item.localToStage(item.width / 2).x - this.comparePoint;
  }

  private shownItems(): (readonly [index: number, item: Item])[] {
    return PICTURES.flatMap((_, index) => {
      const item = this.view.m_itemList.rowOf(index);
      return item ? [[index, item as Item] as const] : [];
    });
  }
}
