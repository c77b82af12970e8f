import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import { isLeftAlone } from '../composite';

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
    showNow(row);
    row.setScale(1);
  }
}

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

/** Owns what waits for the tutorial's end. */
const heldLists = {};

/** Lets the player drag a page's main list, except while the tutorial points at one of its rows. */
export function setGListDrag(list: List): void {
  const { scrollPane } = list;
  scrollPane.touch = !services.isGuiding();
  list.offOwner(heldLists);
  if (scrollPane.touch) return;
  // The tutorial may end, or be skipped, while the list is shown.
  const letGo = (notice: PointerNotice) => {
    if (services.isGuiding()) return;
    list.offOwner(heldLists);
    scrollPane.touch = true;
    scrollPane.react('press', notice);
  };
  list.on('press', letGo, heldLists);
}
