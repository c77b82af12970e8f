import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';

const FOLD_TIME = 100;

/** A row of a list whose lower part folds away. */
export interface Foldable {
  row: Component;
  /** The row's height while it is folded. */
  headHeight: number;
  /** Cuts `body`, which slides in it. */
  box: Component;
  body: DisplayNode;
}

/** Slides the body into or out of view; a row that is that way already stays. `onOpened` follows the slide. */
export function setFolded(
  { row, headHeight, box, body }: Foldable,
  isOpen: boolean,
  onOpened?: () => void,
): void {
  const wasOpen = row.height > headHeight;
  const fold = () => {
    box.visible = false;
    row.height = headHeight;
  };
  stopTweens(body);
  box.clip = true;
  box.height = body.height;
  if (isOpen) {
    box.visible = true;
    row.height = box.y + box.height;
    body.y = wasOpen ? 0 : -body.height;
    if (!wasOpen) tween(body, { y: 0 }, FOLD_TIME, { ease: ease.quadIn, complete: onOpened });
  } else if (wasOpen) tween(body, { y: -body.height }, FOLD_TIME, { ease: ease.quadOut, complete: fold });
  else fold();
}

/** For a row that is put away: it comes back folded. */
export function resetFolding({ row, headHeight, body }: Foldable): void {
  stopTweens(body);
  row.height = headHeight;
}
