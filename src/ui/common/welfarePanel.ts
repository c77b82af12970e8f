import { Composite } from '../framework/composite';
import type { Layout } from '../framework/layout';

/**
 * A panel of the welfare hub. The hub makes it when its entry is chosen, gives its view the size of the room below the
 * entries, calls `performDisplay` with the function, and disposes of it at the next choice.
 */
export class WelfarePanel<Ui = unknown> extends Composite<Ui> {
  override init(): void {}
}

/** The base of a panel that shows this layout. */
export function welfarePanel<Ui>(view: Layout<Ui>): new () => WelfarePanel<Ui> {
  return class extends WelfarePanel<Ui> {
    override init(): void {
      this.build(view);
    }
  };
}
