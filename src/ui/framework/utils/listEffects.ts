import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import { isLeftAlone } from '../showing';

const slideFrom = 40;
const slideTime = 180;
const fadeTime = 480;
const stagger = 30;

/**
 * Lets the rows of a list that was just filled slide in one after the other. A scroll ends it. The first
 * `shownAtOnce` rows stand from the beginning.
 */
export function showGListEffect(
  list: List,
  { refreshVirtual = false, horizontal = false, shownAtOnce = 0, speed = 1, allowRefresh = true } = {},
): void {
  const refresh = () => {
    if (refreshVirtual && allowRefresh) list.redraw();
  };
  if (isLeftAlone()) {
    refresh();
    return;
  }
  const owner = {};
  // No frame is waited for: on a slow phone a few without rows are seconds.
  clock.callLater(owner, () => {
    if (list.disposed) return;
    refresh();
    // An earlier sliding in may have left them on their way.
    list.arrange({});
    const rows = [...list.children];
    for (const [k, row] of rows.entries()) {
      if (k < shownAtOnce) showNow(row);
      else slideIn(row, k * stagger, horizontal, speed);
    }
    list.once(
      'scroll',
      () => {
        clock.clearAll(owner);
        refresh();
        clock.frameOnce(1, owner, () => {
          // Rows that the list has put away since then are shown as well: it may take them again.
          [...rows, ...list.children].forEach(showNow);
          // Those that were sliding stand beside their places.
          if (!list.disposed) list.arrange({});
        });
      },
      owner,
    );
    clock.once((rows.length - 1) * stagger + fadeTime * speed, owner, () => list.offOwner(owner));
  });
}

function hide(row: DisplayNode): void {
  stopTweens(row);
  row.alpha = 0;
}

function showNow(row: DisplayNode): void {
  stopTweens(row);
  row.alpha = 1;
}

function slideIn(row: DisplayNode, delay: number, horizontal: boolean, speed: number): void {
  const { x, y } = row;
  hide(row);
  if (horizontal) row.x += slideFrom;
  else row.y += slideFrom;
  tween(row, { x, y }, slideTime * speed, { delay });
  tween(row, { alpha: 1 }, fadeTime * speed, { delay });
}
