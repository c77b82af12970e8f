import type { List } from '../../../platform/kit/list';
import { stopTweens, tween } from '../../../platform/tween';

const popTime = 100;
const popStagger = 120;
const popScale = 1.1;

/** Lets rows pop in one after the other, while the list follows them. */
export function playListEffect(list: List): void {
  if (list.disposed) return;
  list.visible = true;
  list.children.forEach((row, i) => {
    stopTweens(row);
    row.alpha = 0;
    if (!row.anchored) row.setPivot(0.5, 0.5);
    row.setScale(popScale);
    const complete = () => {
      if (!list.disposed && row.parent === list && row.isShown) {
        list.scrollPane.scrollTo(row, { animated: true });
      }
    };
    tween(row, { alpha: 1, scaleX: 1, scaleY: 1 }, popTime, { delay: i * popStagger, complete });
  });
}

/** Ends the pop-in: all rows stand. */
export function clearListEffect(list: List): void {
  for (const row of list.children) {
    stopTweens(row);
    row.alpha = 1;
    row.setScale(1);
  }
}
