/*
 * Lets a group of coloured lines rise one by one at the left edge, wait there and slip out. A call
 * of show fills the queue, and next takes a line from it every 200 ms until it finds the queue
 * empty. Each raised view carries its own timer and disposes of itself, then reports back so that
 * the group can end.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { tween } from '../../../platform/tween';
import type { AppPreload } from '../../packages/AppPreload';

type Line = View<(typeof AppPreload)['components']['RiseTextTip']>;
interface Waiting {
  text: string;
  color: string;
  y: number;
}

/** Far more than can be seen, so that a line is there at once. */
const opaque = 100;
const between = 200;
const lineHeight = 45;

/** Attributes that rise one after the other at the left edge. While they do, others are dropped. */
export class AttributeLines {
  private waiting: Waiting[] = [];
  private isBusy = false;
  /**
   * The size of the whole group, kept because the queue shrinks while the lines still need it.
   */
  private count = 0;

  /** The next player would take them for his own. */
  constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      // Lines already raised run to their end; the next tick finds nothing and stops.
      this.waiting = [];
    });
  }

  show(lines: readonly (readonly [text: string, color: string])[]): void {
    if (this.isBusy || !lines.length) return;
    this.isBusy = true;
    this.count = lines.length;
    const first = ScreenConfig.WINDOW_HIGHT / 2 - 150;
    // On a screen 1280 high the first line rests at 490, the second at 535.
    this.waiting = lines.map(([text, color], i) => ({ text, color, y: first + lineHeight * i }));
    this.next();
  }

  private next(): void {
    const line = this.waiting.shift();
    if (!line) return;
    clock.once(between, this, this.next);
    const view = createView('AppPreload', 'RiseTextTip') as Line | undefined;
    if (view) this.raise(view, line);
    else this.ended();
  }

  private raise(view: Line, { text, color, y }: Waiting): void {
    const layer = DisplayLayerManager.Instance.layer_Tip;
    view.m_n0.m_Text.text = text;
    view.m_n0.m_Text.color = color;
    view.touchable = false;
    view.alpha = 0;
    view.setPosition(-ScreenConfig.UIPosX - 150, y + 100);
    layer.add(view);
    layer.show();
    const leave = () => {
      view.scaleY = 0.5;
      // Tweening down from 100 would keep the line opaque almost to the end.
      view.alpha = 1;
      tween(view, { x: view.x - 250, alpha: 0 }, 150, {
        complete: () => {
          view.dispose();
          this.ended();
        },
      });
    };
    tween(view, { y, alpha: opaque }, 200, {
      // Each line waits equally long, 700 ms in a group of two, so they leave in the order they
      // came.
      complete: () => clock.once(between * this.count + 300, view, leave),
    });
  }

  private ended(): void {
    // By the time the first line is gone the queue is empty, so a new group may start while later
    // lines are still leaving.
    this.isBusy = this.waiting.length > 0;
  }
}
