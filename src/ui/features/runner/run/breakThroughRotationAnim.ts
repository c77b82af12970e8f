/*
 * Draws one of the gains at random and lets the needle act out the result. `start` settles both
 * the sector and the angle to stop at before the first movement; `step` then swings the needle and
 * finally reports the sector, which is not worked out from where the needle rests.
 */
import { randomNum } from '../../../../framework/utils/text';
import { commonPictureUrl } from '../breakThoughUtils';
import { type RunPart, runClock } from './parts';

/** In degrees, from the left. */
const SECTOR_BOUNDS = [-36, -10, 6, 18, 36];
const SWING = 36;
const SPEED = 2;
const LEAST_TURNS = 4;

/** A needle that swings over four gains and stops on one. Each is as likely, however wide its sector. */
export class BreakThroughRotationAnim {
  private sector = 0;
  private target = 0;
  private direction = 1;
  private turns = 0;
  private callback: ((sector: number) => void) | undefined;

  constructor(private view: RunPart<'BreakThroughAdd2'> | undefined) {}

  start(values: readonly number[], callback: (sector: number) => void) {
    const { view } = this;
    if (!view) return;
    view.m_bg.url = commonPictureUrl('cf_hl1.png');
    for (const [i, text] of [view.m_num_0, view.m_num_1, view.m_num_2, view.m_num_3].entries())
      text.text = `+${values[i] ?? 0}`;
    view.visible = true;
    this.callback = callback;
    this.turns = 0;
    this.sector = randomNum(0, SECTOR_BOUNDS.length - 2);
    this.target = randomNum(SECTOR_BOUNDS[this.sector], SECTOR_BOUNDS[this.sector + 1]);
    runClock.frameLoop(1, this, this.step);
  }

  destroy() {
    // The loop has to go before the view does, since `step` relies on the view being there.
    runClock.clearAll(this);
    this.view = this.callback = undefined;
  }

  private step() {
    const view = this.view!;
    const needle = view.m_arrow;
    needle.rotation += SPEED * this.direction;
    if (Math.abs(needle.rotation) > SWING) {
      needle.rotation = SWING * this.direction;
      this.direction *= -1;
      this.turns++;
    }
    // After four turns the needle stops where it reaches or passes the target. Rising from -36 by
    // 2 towards 10, it goes on at 8 and stops at 10.
    if (this.turns < LEAST_TURNS || (needle.rotation - this.target) * this.direction < 0) return;
    view.visible = false;
    // Cleared before the callback, so that a `start` made from there would keep its new loop.
    runClock.clear(this, this.step);
    this.callback?.(this.sector);
  }
}
