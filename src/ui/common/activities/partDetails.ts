import { services } from '../../../framework/services';
import type { ActivityDetailInfo } from '../../../protocol/activities';

/**
 * The details of the activities of which a shown one is made. What has changed in them while the screen was away nobody
 * tells, so each showing asks for them anew.
 */
export class PartDetails {
  private readonly asked = new Set<bigint>();

  /** What is known by now. The answer comes as any change. */
  get(activityId: bigint | undefined): ActivityDetailInfo | undefined {
    const node = services.data.ActivityNode;
    if (activityId && !this.asked.has(activityId)) {
      this.asked.add(activityId);
      node.ReqActivityInfo(activityId);
    }
    return node.GetActivityInfoByID(activityId);
  }

  /** Belongs into `onRemove`. */
  end(): void {
    this.asked.clear();
  }
}
