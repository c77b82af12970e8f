/*
 * Spreads the missions of one draw activity over an altar row by their model type: draw missions
 * become buttons at once, while progress and reward missions are first gathered in fields. Only
 * after the loop are the rewards sorted and the box drawn, so the missions may come in whatever
 * order. A press on the box reads the same fields at that moment and either claims or opens the
 * preview.
 */
import { DIAMONDS } from '../../../../data/config/currencies';
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import { paramsAt } from '../../../../data/nodes/activities/widgetParams';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../../protocol/activities';
import { fillList } from '../../../common/activities/rewardIcons';
import { _isSummonEnough, dueOf } from '../../../common/draws/drawPrices';
import { onPress } from '../../../framework/buttonEffects';
import { HeroClick, ItemClick } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { itemUI } from '../../../framework/icons/itemIcon';
import { SetProcessRect } from '../../../framework/utils/styling';
import { openProRewardPreview } from '../../../framework/utils/uiOpeners';
import type { ProItemInfo } from '../../items/proRewardPreview';
import type { ActivityDraw } from './activityDraws';
import {
  _sendOnBtnMsg,
  drawButtonsOf,
  drawCommon,
  featuredGods,
  ICON_SCALE,
  pricesOfMission,
} from './activityRow';
import { type DrawRow, RowLook } from './godDrawRow';

/**
 * Values of `modelType` that setInfo acts on; missions of other types are passed over.
 */
const Mission = { progress: 2040, reward: 2041, draw: 2042 } as const;
const CLAIM_CONTROL = 1;
const DIAMOND_SCALE = 0.4;
const GLOW_SCALE = 1.2;
const SHOWS_ITEM = 1;

/** The altar's row of the miracle draw, whose draws fill a box of rewards. */
export class MiracleDrawItem {
  private m_rewards: ProItemInfo[] = [];
  /** Of the mission that gives the rewards. */
  private m_index?: number;
  /**
   * Taken from the progress mission; it picks the page of the box and decides between claim and
   * preview in onBox.
   */
  private m_get = false;
  private m_cur = 0;
  private m_max = 0;

  constructor(private readonly m_refresCb: () => void) {}

  setInfo(row: DrawRow, entry: ActivityDraw): void {
    const { activityId, activityWidgets, missions } = entry.actInfo;
    // A new array, not an emptied one: without it each call would add its rewards to those of the
    // call before, and onBox hands the array itself to the preview.
    this.m_rewards = [];
    const heroes = featuredGods(activityWidgets);
    // The time is shown bare, as timeText drops the template it is offered.
    drawCommon(row, entry, { heroes, rule: lang('miracle_summon2'), timeText: (_template, time) => time });
    row.m_gods.visible = true;
    fillList(row.m_gods, heroes, (icon, god) => godItemUI(icon, { modelId: god, click: HeroClick.none }));
    for (const mission of missions) {
      if (mission.modelType === Mission.draw) this.drawButtons(row, activityId, mission);
      else if (mission.modelType === Mission.progress) this.takeProgress(mission);
      else if (mission.modelType === Mission.reward) this.m_rewards.push(rewardOf(mission));
    }
    // Rising thresholds, which drawBox relies on when it falls back to the first reward as the
    // lowest one.
    this.m_rewards.sort((a, b) => a.progress - b.progress);
    // Has to follow the loop and the sort, since it reads the fields that both fill.
    this.drawBox(row.m_rewardBox);
    onPress(row.m_rewardBox, () => this.onBox(activityId));
    row.m_c1.selectedIndex = RowLook.miracle;
  }

  private drawButtons(row: DrawRow, activityId: bigint, mission: ActivityMissionInfo): void {
    const prices = pricesOfMission(mission);
    const price = dueOf(prices);
    // Without a first price or a price that is due the row gets no buttons from this mission.
    if (!prices.first || !price) return;
    // Icon and scale follow the price that is due, but the red point goes by the first price, even
    // when another one is shown.
    const offer = {
      price,
      iconScale: price.id === DIAMONDS ? DIAMOND_SCALE : ICON_SCALE,
      hasRedPoint: _isSummonEnough(prices.first),
    };
    // Compared by identity, so this works as long as dueOf returns one of the objects in `prices`
    // and not a copy. The label stays empty while the first price is the one due.
    const label = price === prices.first ? '' : lang('miracle_summon3');
    drawButtonsOf(row, mission.widgets, offer, label, () =>
      _sendOnBtnMsg({ activityId, mission }, this.m_refresCb),
    );
  }

  private takeProgress({ index, widgets }: ActivityMissionInfo): void {
    // Widget 2 carries what is reached and then what is needed: 30 and 100 give m_cur 30 and m_max
    // 100. A parameter that is absent counts as 0.
    const [reached = 0, most = 0] = paramsAt(widgets, 2).map(toNumber);
    this.m_index = index;
    this.m_get = toNumber(paramsAt(widgets, 1)[0]) === ButtonState.ready;
    this.m_cur = reached;
    this.m_max = most;
  }

  private drawBox(box: DrawRow['m_rewardBox']): void {
    const { m_cur, m_max, m_rewards } = this;
    // Shows the reward whose threshold is the present goal, else the lowest. With thresholds 50,
    // 100 and 200, a goal of 100 picks the second and a goal of 70 picks the first; without
    // rewards the item id is undefined.
    const next = m_rewards.find(({ progress }) => progress === m_max) ?? m_rewards.at(0);
    box.visible = true;
    SetProcessRect(box.m_progressBar, m_cur, m_max);
    box.m_barTxt.html = `${warpColorStr(GlobalConst.DEEP_GREEN, m_cur)}/${m_max}`;
    box.m_c1.selectedIndex = SHOWS_ITEM;
    // Page 1 when the reward can be claimed, page 0 otherwise.
    box.m_type.selectedIndex = Number(this.m_get);
    box.m_guang.setScale(GLOW_SCALE);
    itemUI(box.m_item, next?.itemModelId, { click: ItemClick.none });
  }

  /**
   * The press handler keeps only the activity's id and reads the rest when pressed. A claim needs
   * both the ready flag and the mission's index, which takeProgress sets together; in the other
   * cases the rewards are previewed with the progress so far.
   */
  private onBox(activityId: bigint): void {
    if (!this.m_get || this.m_index === undefined) {
      openProRewardPreview(lang('miracle_summon1'), lang('miracle_summon2'), this.m_rewards, this.m_cur);
    } else services.data.ActivityNode.ReqMissionDo(activityId, this.m_index, CLAIM_CONTROL);
  }
}

/**
 * Reads widgets 1, 2 and 3 as threshold, reward and state. The first number of the reward is
 * skipped: numbers 1, 5001, 3 give item 5001 with a count of 3.
 */
function rewardOf({ widgets }: ActivityMissionInfo): ProItemInfo {
  const [progress, reward, state] = [1, 2, 3].map(ctrlIndex => paramsAt(widgets, ctrlIndex)[0]);
  const [, itemModelId, itemCount] = GetNumArray(reward);
  return { progress: toNumber(progress), itemModelId, itemCount, state: toNumber(state) };
}
