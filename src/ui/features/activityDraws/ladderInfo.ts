/*
 * Turns the widgets and missions of a ladder activity into sorted steps, and works out from their
 * buttons which step to show first and how far the ladder is climbed. The holder is filled anew on
 * each draw: the activity id has to be set before the body, because the missions are looked up by
 * it. Claims and purchases go out through the activity node with the same id.
 */
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import {
  ActBodyBase,
  ActGodSimInfo,
  type ActItem,
  bodySort,
  getBodyMissions,
  parseItems,
} from '../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import type { NewActivityNode } from '../../../data/nodes/activities/newActivityNode';
import { ActOptionalReward, OptionalWidget } from '../../../data/nodes/activities/optionalReward';
import { buttonAt, paramsAt, textAt, widgetAt } from '../../../data/nodes/activities/widgetParams';
import { services } from '../../../framework/services';
import type { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { countText } from './parts';

/**
 * Both kinds make a step; they differ in whether the paid reward has slots to choose for.
 */
const Mission = { fixed: 2089, withChoices: 2090 } as const;
const StepWidget = { god: 1, freeRewards: 2, freeButton: 3, text: 4, paidRewards: 5, paidButton: 6 } as const;

/** A step of the ladder: a god to reach, a free reward and one to buy. */
export class Title32ItemInfo extends ActBodyBase {
  readonly god: ActGodSimInfo;
  readonly freeRewards: ActItem[];
  readonly freeButton?: ActButtonInfo;
  readonly desc: string;
  readonly rechargeReward: ActOptionalReward;
  readonly rechargeButton?: ActButtonInfo;

  constructor(mission: ActivityMissionInfo, activityId: bigint) {
    super();
    const { widgets, index, modelType, sortPriority, sortIndex } = mission;
    const { chosen, offered } = OptionalWidget;
    // Stores the sort values on the step, where bodySort needs them when setBodyInfo orders the
    // list.
    this.setSort(sortPriority, sortIndex);
    this.god = new ActGodSimInfo(textAt(widgets, StepWidget.god));
    this.freeRewards = parseItems(paramsAt(widgets, StepWidget.freeRewards));
    this.freeButton = buttonAt(mission, StepWidget.freeButton);
    this.desc = countText(widgets, StepWidget.text);
    this.rechargeReward = new ActOptionalReward(activityId);
    this.rechargeReward.setItems(paramsAt(widgets, StepWidget.paidRewards));
    this.rechargeButton = buttonAt(mission, StepWidget.paidButton);
    // A fixed pack is complete at this point. Only the other kind goes on to read what was chosen
    // and what is on offer.
    if (modelType !== Mission.withChoices) return;
    this.rechargeReward.setSelecteds(paramsAt(widgets, chosen), index, chosen);
    this.rechargeReward.setSelectItems(paramsAt(widgets, offered), index, chosen);
  }
}

/**
 * A missing button counts as not ready.
 */
const isReady = (button: ActButtonInfo | undefined) => button?.buttonInfo.state === ButtonState.ready;

/** What an activity says of its ladder of rewards. */
export class Title32Info {
  activityID = 0n;
  bgUrl = '';
  time?: WidgetInfo;
  desc = '';
  rewards: Title32ItemInfo[] = [];

  get node(): NewActivityNode {
    return services.data.ActivityNode;
  }

  setActivityId(id: bigint): void {
    this.activityID = id;
  }

  /**
   * The time may be missing and is then undefined, so the caller has to check it.
   */
  setTitleInfo(widgets: readonly WidgetInfo[]): void {
    this.bgUrl = textAt(widgets, 0);
    this.time = widgetAt(widgets, 1);
    this.desc = textAt(widgets, 2);
  }

  /**
   * Builds new steps each time and merges both kinds before sorting, so that fixed packs and packs
   * with choices stand in one order.
   */
  setBodyInfo(): void {
    this.rewards = [Mission.fixed, Mission.withChoices]
      .flatMap(modelType => getBodyMissions(this.activityID, modelType))
      .map(mission => new Title32ItemInfo(mission, this.activityID))
      .sort(bodySort);
  }

  /** The step to show first. */
  getCanGetIndex(): number {
    // A free reward goes before a paid one even if it lies higher: with a free one ready at 3 and
    // a paid one at 1, the result is 3. If nothing is ready, the -1 of the search becomes 0.
    const free = this.rewards.findIndex(step => isReady(step.freeButton));
    return free >= 0
      ? free
      : Math.max(
          this.rewards.findIndex(step => isReady(step.rechargeButton)),
          0,
        );
  }

  /** From 0 to 1. */
  getCurProccess(): number {
    // Finds the highest step whose free button has left the notYet state, whether its reward is
    // taken or not.
    const reached = this.rewards.findLastIndex(
      ({ freeButton }) => freeButton && freeButton.buttonInfo.state !== ButtonState.notYet,
    );
    // Counts the gaps between steps: index 3 of 7 steps gives 3 / 6, or 0.5. Nothing reached and
    // the first step both give 0, which also avoids dividing by zero when there is a single step.
    return reached > 0 ? reached / (this.rewards.length - 1) : 0;
  }

  /**
   * Serves the free button of a step as well as the paid one, since the button itself says which
   * mission and widget to call.
   */
  buyGift({ index, ctrlIndex }: ActButtonInfo): void {
    this.node.ReqMissionDo(this.activityID, index, ctrlIndex);
  }
}
