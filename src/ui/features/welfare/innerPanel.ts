import { InnerActivityHandler } from '../../../data/nodes/activities/innerActivityHandler';
import type { InnerActivityInfo } from '../../../data/nodes/activities/innerActivityInfo';
import { services } from '../../../framework/services';
import { WelfarePanel } from '../../common/welfarePanel';
import type { Layout } from '../../framework/layout';

/** A panel of the hub that shows an inner activity. The server knows while it is open. */
export abstract class InnerPanel<Ui> extends WelfarePanel<Ui> {
  protected abstract readonly activityId: number;

  /** Called when the record is there, and at each change of any inner activity. */
  protected abstract draw(info: InnerActivityInfo): void;

  protected get info(): InnerActivityInfo | undefined {
    return services.data.InnerActivity.getData().getActivityInfo(this.activityId);
  }

  override onDisplay(): void {
    services.data.InnerActivity.reqInnerOpenPanel(this.activityId);
    this.listen(InnerActivityHandler.UPDATE_ACTIVITY_INFO, () => this.info && this.draw(this.info));
    if (this.info) this.draw(this.info);
    else this.askDetail();
  }

  override onRemove(): void {
    services.data.InnerActivity.reqInnerClosePanel(this.activityId);
  }

  protected askDetail(): void {
    services.data.InnerActivity.reqInnerActivityDetail(this.activityId);
  }
}

export function innerPanel<Ui>(view: Layout<Ui>): abstract new () => InnerPanel<Ui> {
  abstract class WithView extends InnerPanel<Ui> {
    override init(): void {
      this.build(view);
    }
  }
  return WithView;
}
