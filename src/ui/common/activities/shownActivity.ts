import { services } from '../../../framework/services';
import type { ActivityDetailInfo } from '../../../protocol/activities';

/**
 * The activity of its type that runs when a screen opens, for screens that find theirs by the type. When the next one of
 * the type takes its place, that is no news of this one: the screen would show the old and press the buttons of the new.
 */
export class ShownActivity {
  /** Nothing if none runs. */
  id?: bigint;
  private known?: ActivityDetailInfo;

  constructor(private readonly type: string) {}

  /** Belongs into `onOpen`. */
  begin(): void {
    this.id = services.data.ActivityNode.getActivityIdByType(this.type);
    this.known = undefined;
  }

  get isOver(): boolean {
    return !this.id || !services.data.ActivityNode.getActTopInfo(this.id);
  }

  /** Nothing before it has been asked for, and when the activity is over. After a login the old one holds until then. */
  get detail(): ActivityDetailInfo | undefined {
    const told = services.data.ActivityNode.GetActivityInfoByID(this.id);
    if (told || this.isOver) this.known = told;
    return this.known;
  }
}
