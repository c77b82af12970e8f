import type { InnerActivityInfo } from '../../../data/nodes/activities/innerActivityInfo';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { clock } from '../../../platform/clock';
import { Composite } from '../../framework/composite';
import type { Layout } from '../../framework/layout';
import { onAddListFit } from '../../framework/utils/placing';
import { type DrawActivity, followedActivity, innerInfoOf } from './followedActivity';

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
    return innerInfoOf(this.id);
  }

  setData(data: Data): void {
    this.data = data;
  }

  /** The view was taken away. */
  onRmove(): void {}

  override onRemove(): void {
    this.onRmove();
  }

  /** For `onDisplay`. `drawTime` gets the seconds that are left, as soon as the server has told them. */
  protected followActivity(draw: DrawActivity, drawTime?: (seconds: number) => void): void {
    const tellTime = () => {
      if (this.innerInfo) drawTime?.(this.innerInfo.time);
    };
    const drawAll: DrawActivity = (info, cause) => {
      draw.call(this, info, cause);
      tellTime();
    };
    this.own(followedActivity(this.id, drawAll));
    clock.loop(SECOND, this, tellTime);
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
