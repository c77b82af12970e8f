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
  if (isLeftAlone()) {
    if (refreshVirtual && allowRefresh) list.redraw();
    return;
  }
  const rows = [...list.children];
  for (const row of rows) hide(row);
  const owner = {};
  let isOver = false;
  const finish = () => {
    if (isOver) return;
    isOver = true;
    list.offOwner(owner);
    if (refreshVirtual && allowRefresh) list.redraw();
    // Rows that the list has put away since then are shown as well: it may take them again.
    clock.frameOnce(1, owner, () => {
      [...rows, ...list.children].forEach(showNow);
      // Those that were sliding stand beside their places.
      if (!list.disposed) list.arrange({});
    });
  };
  const start = () => {
    if (list.disposed || isOver) return;
    for (const row of rows) if (row.parent !== list) showNow(row);
    // An earlier sliding in may have left them on their way.
    list.arrange({});
    list.children.forEach((row, k) => {
      if (k < shownAtOnce) showNow(row);
      else slideIn(row, k * stagger, horizontal, speed);
    });
    const last = list.children.length - 1;
    clock.once(last * stagger + fadeTime * speed, owner, () => {
      isOver = true;
      list.offOwner(owner);
    });
  };
  const prepare = () => {
    if (list.disposed) return;
    if (refreshVirtual && allowRefresh) list.redraw();
    list.on('scroll', finish, owner);
    clock.frameOnce(1, owner, start);
  };
  clock.frameOnce(2, owner, prepare);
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
