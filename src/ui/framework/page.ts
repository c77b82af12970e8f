import { ScreenConfig } from '../../core/screenConfig';
import { Loader } from '../../platform/kit/loader';
import { DisplayNode } from '../../platform/node';
import { pageRoom } from '../packages/places';
import { Composite } from './composite';
import { refreshByMeans } from './drawnByMeans';
import type { Layout } from './layout';

/** A page of the common frame with one view, or a tab of a page that has several. */
export abstract class HostedPage<Ui = unknown> extends Composite<Ui> {
  /** Whether its view is drawn for the room between the frame's head and foot, and not for the whole screen. */
  protected betweenBars = false;

  constructor() {
    super();
    refreshByMeans(this);
  }

  override init(): void {}

  /** Shows what the page is about; called at each opening and each change of the page's data. */
  fill(..._args: never[]): void {
    this.refresh();
  }
  /** Comes again when the player holds more or less of what it has asked about. */
  refresh(): void {}

  /**
   * A page reaches down to the edge of the screen, and the part that its layout calls `picture` to both sides, if it
   * isn't endless anyway.
   */
  override onResize(): void {
    const { WINDOW_DESIGN_WIDTH, WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
    const bars = this.betweenBars ? ScreenConfig.WINDOW_DESIGN_HEIGHT - pageRoom.h : 0;
    if (this.betweenBars) this.View?.setPosition(0, pageRoom.y);
    this.View?.setSize(WINDOW_DESIGN_WIDTH, WINDOW_HIGHT - UIPosY - bars);
    const { picture } = this.ui as { picture?: unknown };
    if (!(picture instanceof DisplayNode) || (picture instanceof Loader && picture.endless)) return;
    picture.x = -UIPosX;
    picture.width = WINDOW_WIDTH;
  }

  override performDisplay(...args: unknown[]): void {
    if (this.isDispose) return;
    this.display = args[0];
    this.fill(...(args as never[]));
    this.isFirstFill = false;
  }
}

/** The base of a page, or of a tab, that shows this layout. */
export function page<Ui>(view: Layout<Ui>): abstract new () => HostedPage<Ui> {
  return class extends HostedPage<Ui> {
    override init(): void {
      this.build(view);
      this.betweenBars = this.View!.height <= pageRoom.h;
    }
  };
}
