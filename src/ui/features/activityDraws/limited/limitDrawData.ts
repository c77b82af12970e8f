/*
 * Reads one state of the limited draw activity into plain values: the two ways to draw, the prize
 * groups, the gods on offer and the gifts. The fields are worked out once on construction, while
 * the preview, the prizes and the gift info are built anew at every access. Prizes rest on the
 * preview, which joins the groups with the jackpot entries and the chosen god. Without a detail
 * the lists are empty and both draws undefined, so a page can be drawn before the data is there.
 */
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import {
  type ActItem,
  ActItemProbability,
  isRechargeMission,
  parseItem,
  parseItems,
} from '../../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import {
  ActCommonGiftInfo,
  RestrictedBuyGiftInfo,
  SlotType,
} from '../../../../data/nodes/activities/optionalReward';
import {
  type ProbabilityItem,
  ProbabilityPreviewInfo,
} from '../../../../data/nodes/activities/probabilityPreview';
import { buttonAt, numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import type { ActivityDetailInfo, ActivityMissionInfo } from '../../../../protocol/activities';
import { countText } from '../parts';

export const LimitWidget = {
  picture: 0,
  time: 1,
  /** Each parameter is "group,rate,quality". */
  groups: 2,
  /** Each is "type,id,count,weight,group". */
  jackpot: 3,
  /** The models that may be chosen. */
  gods: 4,
  /** Which of them is, from 1; a choice is sent under it too. */
  chosen: 5,
  /** A text, the draws made, and those that bring the god for sure. */
  progress: 6,
  giftTitle: 7,
  giftPicture: 8,
} as const;
const Mission = { draw: 2085, gift: 2086 } as const;
/**
 * Widgets of a draw mission; the two costs are kept apart because the page treats them as a first
 * and a second price.
 */
const DrawWidget = { count: 1, cost1: 2, cost2: 3, button: 4 } as const;
const GiftWidget = { button: 1, text: 2, limit: 3, items: 4, cost: 5 } as const;
/** The group in which the chosen god lies. */
const GOD_GROUP = 1;

/**
 * A draw that can be made. It exists only with a button, so its users need not check for one.
 */
export interface LimitDraw {
  cost1: ActItem;
  cost2: ActItem;
  button: ActButtonInfo;
}

/** What the activity of the limited draw says now. */
export class LimitDrawData {
  /**
   * The initialisers rely on TypeScript assigning the constructor's detail before they run, and on
   * their own order: widgets comes before the fields parsed from it, and gods and selectedGodIdx
   * before godMid.
   */
  readonly widgets = this.detail?.activityWidgets ?? [];
  /**
   * A mission with a count of 0 fits neither this nor mulDraw.
   */
  readonly oneDraw = this.drawOf(count => count === 1);
  readonly mulDraw = this.drawOf(count => count > 1);
  /** The rate in hundredths of a percent, and the quality. */
  readonly babilityGroup = new Map(
    paramsAt(this.widgets, LimitWidget.groups)
      .map(GetNumArray)
      .map(([index, ...rest]) => [index, rest]),
  );
  /**
   * Each entry carries the index of its group, by which the preview sorts it in.
   */
  readonly jackpot = paramsAt(this.widgets, LimitWidget.jackpot).map(text => new ActItemProbability(text));
  readonly gods = paramsAt(this.widgets, LimitWidget.gods).map(toNumber);
  readonly selectedGodIdx = numberAt(this.widgets, LimitWidget.chosen);
  /**
   * The choice counts from 1, so 2 picks the second god. With 0 the lookup falls outside the list
   * and gives 0, which stands for no choice.
   */
  readonly godMid = this.gods[this.selectedGodIdx - 1] ?? 0;

  constructor(private readonly detail: ActivityDetailInfo | undefined) {}

  get preview(): ProbabilityPreviewInfo {
    const preview = new ProbabilityPreviewInfo();
    for (const [index, [rate, quality]] of this.babilityGroup) {
      // A group text with fewer than three numbers has no quality and is left out.
      if (quality === undefined) continue;
      // The rates here are weights within the group, not shares of all draws.
      const items = this.jackpot
        .filter(entry => entry.index === index)
        .map(({ item, type = 0, probability = 0 }) => ({
          modelId: item?.itemModelId ?? 0,
          num: Number(item?.num ?? 0),
          type,
          rate: probability,
        }));
      // The chosen god is not a jackpot entry, so it is put at the head of its group with the
      // group's rate as its weight. This has to happen before allRate is summed, or the shares
      // would not add up.
      if (index === GOD_GROUP && this.selectedGodIdx)
        items.unshift({ modelId: this.godMid, num: 0, type: RewardType.hero, rate });
      preview.groups.push({
        index,
        rate,
        quality,
        items,
        allRate: items.reduce((sum, item) => sum + item.rate, 0),
      });
    }
    return preview;
  }

  /** All that it can bring, each with its rate among them all. */
  get prizes(): ProbabilityItem[] {
    // Spreads the rate of a group over its items by weight: a rate of 2000 with weights 30 and 10
    // gives 1500 and 500. If the weights sum to 0, the division gives NaN and the rate becomes 0.
    return this.preview.groups.flatMap(({ rate, allRate, items }) =>
      items.map(item => ({ ...item, rate: (rate * item.rate) / allRate || 0 })),
    );
  }

  /**
   * Keeps its title and picture even if there are no gifts.
   */
  get giftInfo(): RestrictedBuyGiftInfo {
    const { detail } = this;
    return Object.assign(new RestrictedBuyGiftInfo(), {
      title: textAt(this.widgets, LimitWidget.giftTitle),
      bgUrl: textAt(this.widgets, LimitWidget.giftPicture),
      gifts: detail ? this.missionsOf(Mission.gift).map(mission => giftOf(detail, mission)) : [],
    });
  }

  private missionsOf(modelType: number): ActivityMissionInfo[] {
    return this.detail?.missions.filter(mission => mission.modelType === modelType) ?? [];
  }

  /**
   * Takes the first draw mission whose count fits. If it has no button the result is undefined,
   * even if a later mission would fit too.
   */
  private drawOf(fits: (count: number) => boolean): LimitDraw | undefined {
    const mission = this.missionsOf(Mission.draw).find(({ widgets }) =>
      fits(numberAt(widgets, DrawWidget.count)),
    );
    const button = buttonAt(mission, DrawWidget.button);
    if (!mission || !button) return undefined;
    const costAt = (ctrlIndex: number) => parseItem(textAt(mission.widgets, ctrlIndex));
    return { cost1: costAt(DrawWidget.cost1), cost2: costAt(DrawWidget.cost2), button };
  }
}

/**
 * An empty cost text is not parsed but leaves the cost undefined, so a gift without an item price
 * can be told apart.
 */
function giftOf({ activityId }: ActivityDetailInfo, mission: ActivityMissionInfo): ActCommonGiftInfo {
  const { widgets } = mission;
  const cost = textAt(widgets, GiftWidget.cost);
  return Object.assign(new ActCommonGiftInfo(SlotType.fixed, activityId), {
    button: buttonAt(mission, GiftWidget.button),
    desc: textAt(widgets, GiftWidget.text),
    limitDesc: countText(widgets, GiftWidget.limit),
    items: parseItems(paramsAt(widgets, GiftWidget.items)),
    cost: cost ? parseItem(cost) : undefined,
    isRecharge: isRechargeMission(widgets),
  });
}
