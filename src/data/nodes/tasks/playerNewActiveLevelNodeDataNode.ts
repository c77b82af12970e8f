/*
 * Keeps the player's activity level and the reward boxes that belong to it, as the server reports
 * them. Levels pass through setData, which tells the SDK of a change and, once a first level is
 * known, asks the server for the details again. The reply brings fresh boxes, and a granted claim
 * then marks its box in place.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import {
  type ActiveLevelRewardSimpleBean,
  ReqDailyActivitySimpleInfoMsg,
  ResActiveLevelUpdatedMsg,
  ResDailyActivitySimpleInfoMsg,
  ResReceiveActiveLevelRewardsMsg,
} from '../../../protocol/dailyActivity';
import { DataNode } from '../dataNode';

const GRANTED = 1;
const CLAIMED = 3;
const ACTIVITY_EVENT = 13;

/** How active the player was today, and the boxes that this earns. */
export class PlayerNewActiveLevelNodeDataNode extends DataNode {
  /**
   * Undefined until the first report, which setData must tell from a later change because it needs
   * no further request.
   */
  private activelVal: number | undefined;
  private boxes: ActiveLevelRewardSimpleBean[] = [];

  init(): void {
    this.on(ResActiveLevelUpdatedMsg, ({ newActiveLevel }) => {
      // A new day brings new boxes, also to a player who did nothing the day before.
      if (newActiveLevel === 0 && this.activelVal === 0) this.ReqDailyActivityInfo();
      // For 0 after 0 setData sees no change and asks for nothing, hence the request above.
      this.setData(newActiveLevel);
    });
    this.on(ResDailyActivitySimpleInfoMsg, ({ activeLevel, activeLevelRewardSimpleList }) => {
      this.setData(activeLevel);
      this.boxes = activeLevelRewardSimpleList;
    });
    this.on(ResReceiveActiveLevelRewardsMsg, ({ result, rewardId }) => {
      if (result !== GRANTED) return;
      for (const box of this.boxes) if (box.rewardId === rewardId) box.rewardsState = CLAIMED;
    });
  }

  override getData(): number {
    return this.activelVal ?? 0;
  }

  override setData(level: number): void {
    // The reply to the request below comes back through here with the same level; without this
    // return each reply would cause another request.
    if (level === this.activelVal) return;
    if (this.activelVal !== undefined) this.ReqDailyActivityInfo();
    this.activelVal = level;
    SDKOperate.fireBaseNotify(ACTIVITY_EVENT, 'activi_change', level);
  }

  get activeLevelRewardList(): readonly ActiveLevelRewardSimpleBean[] {
    return this.boxes;
  }

  ReqDailyActivityInfo(): void {
    this.send(new ReqDailyActivitySimpleInfoMsg());
  }
}
