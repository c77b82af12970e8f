/*
 * Plays a list of steps one at a time on the overlay of GuideBase. setGuides takes the list and
 * shows its first step, trigGuide moves on when a tap carries the number the current step waits
 * for, and running out of steps hides the overlay and calls onDone. A step is put inside the page
 * only if setPage came before it.
 */
import { TASK_LESSON } from '../../../../data/config/battleRoyale/tables';
import { GuideBase } from '../../../main/guide/guideBase';
import type { BattleRoyalePage } from '../battleRoyalePage';
import type { BattleRoyaleGuideParam } from './guideParam';

const IN_PAGE = 1;

/** Shows the steps of a lesson; each ends with the tap that it asks for. */
export class BattleRoyaleGuide extends GuideBase {
  private page?: BattleRoyalePage;
  private first?: BattleRoyaleGuideParam;
  private current?: BattleRoyaleGuideParam;
  private pending: BattleRoyaleGuideParam[] = [];
  private onDone?: (last?: BattleRoyaleGuideParam) => void;

  get isTaskGuide(): boolean {
    return this.current?.proto.q_type === TASK_LESSON;
  }

  get isTrigGuideType(): boolean {
    return (this.current?.proto.q_trigEventId ?? 0) > 0;
  }

  get isAtStart(): boolean {
    return this.isUIShow && this.current === this.first;
  }

  /** Else it stands on the map. */
  get isInWindow(): boolean {
    return !this.isAtStart && this.current?.proto.q_layer !== IN_PAGE;
  }

  setPage(page: BattleRoyalePage): void {
    this.page = page;
  }

  setGuides(steps: readonly BattleRoyaleGuideParam[], onDone: (last?: BattleRoyaleGuideParam) => void): void {
    // advance empties this list as it goes, so it works on a copy and the caller's array stays
    // whole.
    this.pending = [...steps];
    this.first = steps[0];
    this.onDone = onDone;
    this.advance();
  }

  trigGuide(click: number): void {
    if (this.isUIShow && this.current?.proto.q_clickEventId === click) this.advance();
  }

  override onFullScreenClick(): void {
    this.hide();
  }

  private advance(): void {
    const step = this.pending.shift();
    if (!step) {
      this.hide();
      // The last step stays in current after the end. An empty list gets here at once, without
      // showing anything.
      this.onDone?.(this.current);
      return;
    }
    this.current = step;
    if (step.proto.q_layer === IN_PAGE && this.page) this.setParent(this.page.view);
    else this.recoveryParent();
    this.setGuideData(step.guideParam);
    this.setTouchable(step.proto.q_isUntouchable !== 1);
  }
}
