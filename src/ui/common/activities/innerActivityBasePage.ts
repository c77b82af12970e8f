import { InnerActivityHandler } from '../../../data/nodes/activities/innerActivityHandler';
import type { InnerActivityInfo } from '../../../data/nodes/activities/innerActivityInfo';
import { services } from '../../../framework/services';
import { Composite } from '../../framework/composite';
import type { Layout } from '../../framework/layout';
import { onAddListFit } from '../../framework/utils/placing';

/**
 * A page that a hub puts on its panel, or takes off. Extend `innerPage(View, id)`, and make it with `createCommand`.
 * Its view grows with the screen.
 */
export abstract class InnerActivityBasePage<Ui = unknown, Data = unknown> extends Composite<Ui> {
  /** The inner activity that it shows, 0 for none. */
  readonly id: number = 0;
  data?: Data;

  override init(): void {}

  get node() {
    return services.data.InnerActivity;
  }

  /** Nothing until the detail has come. */
  get innerInfo(): InnerActivityInfo | undefined {
    return this.node.getData().getActivityInfo(this.id);
  }

  setData(data: Data): void {
    this.data = data;
  }

  /** The view was taken away. */
  onRmove(): void {}

  override onRemove(): void {
    this.onRmove();
  }

  /**
   * For `onDisplay`: tells the server that the panel is open until the showing ends, and has it drawn now, or when
   * its detail has come, and at each change of an inner activity.
   */
  protected followActivity(draw: (info: InnerActivityInfo, cause?: object) => void): void {
    const redraw = (cause?: object) => this.innerInfo && draw.call(this, this.innerInfo, cause);
    this.node.reqInnerOpenPanel(this.id);
    this.own({ dispose: () => this.node.reqInnerClosePanel(this.id) });
    this.listen(InnerActivityHandler.UPDATE_ACTIVITY_INFO, redraw);
    if (this.innerInfo) redraw();
    else this.node.reqInnerActivityDetail(this.id);
  }
}

/** The base of an inner page that shows this layout. */
export function innerPage<Ui, Data = unknown>(
  view: Layout<Ui>,
  id = 0,
): abstract new () => InnerActivityBasePage<Ui, Data> {
  return class extends InnerActivityBasePage<Ui, Data> {
    override readonly id = id;

    override init(): void {
      this.build(view);
      onAddListFit(this.View!, this.View!, 0);
    }
  };
}
