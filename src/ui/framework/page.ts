import { ScreenConfig } from '../../core/screenConfig';
import { Composite } from './composite';
import type { Layout } from './layout';

/** A page of the common frame with one view, or a tab of a page that has several. */
export abstract class TabPage<Ui = unknown> extends Composite<Ui> {
  override init(): void {}

  /** Shows what the page is about; called at each opening and each change of the page's data. */
  fill(..._args: never[]): void {
    this.refresh();
  }
  refresh(): void {}

  /** A page reaches down to the edge of the screen. */
  override onResize(): void {
    this.View?.setSize(ScreenConfig.WINDOW_DESIGN_WIDTH, ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY);
  }

  override performDisplay(...args: unknown[]): void {
    if (this.isDispose) return;
    this.display = args[0];
    this.fill(...(args as never[]));
  }

  protected build(view: Layout<Ui>): void {
    const built = view.create();
    this.ui = view.parts(built);
    this.setView(built);
  }
}

/** The base of a page, or of a tab, that shows this layout. */
export function page<Ui>(view: Layout<Ui>): abstract new () => TabPage<Ui> {
  return class extends TabPage<Ui> {
    override init(): void {
      this.build(view);
    }
  };
}
