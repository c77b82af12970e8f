import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';

interface Growth {
  stopWhenNoGrowth: boolean;
  total: number;
  step: number;
  onDone?: (() => void) | null;
}
/** One growth for each list: a new one takes the place of the one before. */
const growths = new WeakMap<List, Growth>();

/**
 * Fills a long list over several frames, `step` rows at a time. With `stopWhenNoGrowth` the rest comes at once when
 * the list makes no further rows, as those do that only have rows in view.
 */
export function listSplitFrameHandler<Row extends Component>(
  list: List<Row>,
  stopWhenNoGrowth: boolean,
  total: number,
  step = 1,
  onDone?: (() => void) | null,
): void {
  if (list.disposed) return;
  growths.set(list as List, { stopWhenNoGrowth, total, step: Math.max(step, 1), onDone });
  clock.frameOnce(1, list, grow);
}

function grow(this: List): void {
  const growth = growths.get(this);
  if (this.disposed || !growth) return;
  const { total, step, stopWhenNoGrowth, onDone } = growth;
  const rowsBefore = this.children.length;
  const isLast = total - this.numItems <= step;
  this.numItems = isLast ? total : this.numItems + step;
  const isStuck = stopWhenNoGrowth && this.children.length === rowsBefore;
  if (!isLast && !isStuck) {
    clock.frameOnce(1, this, grow);
    return;
  }
  if (!isLast) this.numItems = total;
  growths.delete(this);
  onDone?.();
}
