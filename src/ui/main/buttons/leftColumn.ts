/*
 * Folds a column of icons by changing the height of its view. The state is m_leftBtnPlayIndex:
 * open and close flip it and call move, which tweens the height, while _setLeftBtnHeight jumps to
 * the right height at once when the icons have changed. Both ways end in settle, which derives the
 * arrow, the scrolling and the red point from the state, so these follow the fold.
 */
import { playButtonSound } from '../../../core/soundType';
import { services } from '../../../framework/services';
import { stopTweens, tween } from '../../../platform/tween';
import { onTap } from '../../framework/buttonEffects';
import { guideState } from '../guide/guideState';
import type { LeftColumnView } from '../mainView';
import { isFirstPayNew } from './functionEntry';
import { shinesByTime } from './timedEntries';

const Fold = { open: 0, closed: 1 } as const;
/** So many icons stand in the open column at most, and in the folded one. */
const mostIcons = 6;
const foldedIcons = 1;
const pace = 10;

/** The left column of function icons, which folds up. */
export class LeftColumn {
  m_leftBtnPlayIndex: number = Fold.open;
  m_leftTopListPlayIndex = 0;

  constructor(private readonly view: LeftColumnView) {
    onTap(view.m_arrow, () => this._onAddIcon());
  }

  private get ids(): readonly number[] {
    return this.view.m_LeftButton.items as readonly number[];
  }

  /** Fits the column to its icons after they have changed. */
  _setLeftBtnHeight(): void {
    // A tween still running would go on writing the height and undo the one set here.
    stopTweens(this.view);
    this.view.height = this._getLeftBtnHeight(this.m_leftBtnPlayIndex);
    this.view.visible = this.ids.length > 0;
    this.view.m_bg.visible = this.view.m_arrow.visible = this.ids.length > foldedIcons;
    this.settle();
  }

  _getLeftBtnHeight(fold: number = Fold.open): number {
    // Adds what the view has beyond its list to the lower edge of the last row that shows. With 9
    // icons the open column ends at row 5 and the folded one at row 0; without a row only the
    // surroundings count.
    const { m_LeftButton: list, height } = this.view;
    const shown = Math.min(this.ids.length, fold === Fold.closed ? foldedIcons : mostIcons);
    const last = list.rowOf(shown - 1);
    const around = height - list.height;
    return around + (last ? last.y + last.height : 0);
  }

  /** Folds the column, or unfolds it. */
  _onAddIcon(): void {
    playButtonSound();
    this.m_leftTopListPlayIndex = 1 - this.m_leftTopListPlayIndex;
    if (this.m_leftBtnPlayIndex === Fold.closed) this.open();
    else this.close();
  }

  open(): void {
    if (this.m_leftBtnPlayIndex === Fold.open) return;
    this.m_leftBtnPlayIndex = Fold.open;
    // An open column needs no hint, so the point goes before the movement. On closing it appears
    // only with settle.
    this.view.m_redPoint.visible = false;
    this.move();
  }

  close(): void {
    if (this.m_leftBtnPlayIndex === Fold.closed) return;
    this.m_leftBtnPlayIndex = Fold.closed;
    this.move();
  }

  private move(): void {
    const height = this._getLeftBtnHeight(this.m_leftBtnPlayIndex);
    stopTweens(this.view);
    // The duration grows with the icons: 5 icons take 10 * 4 = 40, and one icon still takes 10
    // instead of 0.
    tween(this.view, { height }, pace * Math.max(this.ids.length - 1, 1), {
      complete: () => {
        this.view.m_LeftButton.scrollPane.scrollToStart();
        this.settle();
      },
    });
  }

  /** The column has its height. */
  private settle(): void {
    this.view.m_arrow.rotation = this.m_leftBtnPlayIndex === Fold.closed ? 180 : 0;
    this.setTouchEffect();
    this._setArrowRp();
  }

  setTouchEffect(): void {
    const isOpen = this.m_leftBtnPlayIndex === Fold.open;
    this.view.m_LeftButton.scrollPane.touch = isOpen && !guideState.isGuiding;
  }

  /** While the column is folded, its arrow tells that something waits inside. */
  _setArrowRp(): void {
    const waits = (id: number) =>
      services.data.RPData.hasRP(id) || shinesByTime(id) || (id === 117 && isFirstPayNew());
    const isFolded = this.m_leftBtnPlayIndex === Fold.closed;
    // The first icon stays in sight when folded and shows its own state, so only those behind it
    // count.
    this.view.m_redPoint.visible = isFolded && this.ids.slice(foldedIcons).some(waits);
  }
}
