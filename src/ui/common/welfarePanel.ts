import { ScreenConfig } from '../../core/screenConfig';
import { Composite } from '../framework/composite';
import type { Layout } from '../framework/layout';

/** Where a panel stands that a link has opened as a page of its own. */
const ALONE = { x: 14, y: 104, width: 692, below: 126 };

/**
 * A panel of the welfare hub. The hub makes it when its entry is chosen, gives its view the size of the room below the
 * entries, calls `performDisplay` with the function, and disposes of it at the next choice.
 */
export class WelfarePanel<Ui = unknown> extends Composite<Ui> {
  isInHub = false;

  override init(): void {}

  override onResize(): void {
    if (this.isInHub) return;
    const { x, y, width, below } = ALONE;
    this.View?.setPosition(x, y);
    this.View?.setSize(width, ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY - y - below);
  }
}

/** The base of a panel that shows this layout. */
export function welfarePanel<Ui>(view: Layout<Ui>): new () => WelfarePanel<Ui> {
  return class extends WelfarePanel<Ui> {
    override init(): void {
      this.build(view);
    }
  };
}
