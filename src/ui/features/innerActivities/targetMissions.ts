/*
 * Turns one mission into a row with its text, progress, rewards and button. Everything is read
 * from the mission's widgets by fixed position, and a longer widget list marks a mission that is
 * bought, which adds a line with the remaining number and the price. isFreeToClaim and buttonOf
 * judge by the same state and costs, so the mark on a tab and the button under it agree.
 */
import { GameConfig } from '../../../core/gameConfig';
import { costsOf } from '../../../data/config/gods/costs';
import { q_god } from '../../../data/config/godTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { ButtonState, RewardType } from '../../../data/nodes/activities/activityKinds';
import { getDynamicText } from '../../../data/nodes/activities/activityRecords';
import { paramsAt, widgetAt } from '../../../data/nodes/activities/widgetParams';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inGreen } from '../../../framework/utils/markup';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../protocol/activities';
import { drawTaskButton, type TaskButton } from '../../common/activities/taskButton';
import { inPicture } from '../../framework/offers';
import { setObjPos } from '../../framework/utils/placing';
import { drawRewards, titleOfState } from './mergedActivityPage';
import { type TaskRow, wayTo } from './taskRows';

// The missions of one day of the seven-day target.

/** The state of a box or a button that isn't shown. */
export const HIDDEN = 4;

/**
 * Positions in a mission's widget list. With more than five widgets the mission is drawn as an
 * offer.
 */
const Widget = { text: 1, rewards: 2, state: 3, link: 4, progress: 5, price: 6, cost: 7 } as const;
/** A mission with more widgets is one to buy. */
const PLAIN_WIDGETS = 5;
const OFFER_GAP = 13;
const TITLE_SIZE = { chinese: 24, other: 18 } as const;

const stateOf = ({ widgets }: ActivityMissionInfo) => toNumber(paramsAt(widgets, Widget.state)[0]);
/**
 * Costs of 0 are dropped, so a mission priced at nothing counts as free.
 */
const costsOfMission = ({ widgets }: ActivityMissionInfo) =>
  costsOf(paramsAt(widgets, Widget.cost)[0]).filter(({ num }) => num > 0);

/** What costs something has no red point. */
export const isFreeToClaim = (mission: ActivityMissionInfo): boolean =>
  stateOf(mission) === ButtonState.ready && !costsOfMission(mission).length;

/** "item,count" as the item's icon and the count; the text itself where there is no such item. */
function _formatImgString(text = ''): string {
  // "1001,5" gives the numbers 1001 and 5, shown as the icon of item 1001 followed by 5.
  const [itemId, count] = GetNumArray(text);
  const icon = itemIconUrl(itemId);
  return icon ? `[img=32,32,0,middle]${icon}[/img]${count}` : text;
}

export function drawMission(row: TaskRow, activityId: bigint, mission: ActivityMissionInfo): void {
  const { widgets } = mission;
  // Absent numbers count as 0, and a target of 0 later means that no remaining number is shown.
  const [progress = 0, target = 0] = paramsAt(widgets, Widget.progress).map(toNumber);
  const green = (value: number) => inGreen(value);
  const isToBuy = widgets.length > PLAIN_WIDGETS;
  row.m_n1.ubb = getDynamicText(widgetAt(widgets, Widget.text)?.params ?? ['']);
  // Done goes before the offer: a bought mission that is finished shows the done page.
  row.m_type.selectedPage = stateOf(mission) === ButtonState.done ? 'done' : isToBuy ? 'offer' : 'task';
  row.m_n2.ubb = `${green(progress)}/${target}`;
  if (isToBuy) {
    // With a target of 5 and a progress of 2, 3 are left.
    const left = target > 0 ? lang('1803') + green(target - progress) : '';
    drawOffer(row, left, lang('1804') + _formatImgString(paramsAt(widgets, Widget.price)[0]));
  }
  drawRewards(row, paramsAt(widgets, Widget.rewards));
  row.m_n7.m_title.fontSize = GameConfig.IS_CN_TW ? TITLE_SIZE.chinese : TITLE_SIZE.other;
  drawTaskButton(row.m_n7, buttonOf(activityId, mission));
}

/** How many are left, if they are counted, and the price: one line over the button. */
function drawOffer({ m_n3, m_n4, m_n7: button }: TaskRow, left: string, price: string): void {
  m_n3.ubb = left;
  m_n4.ubb = price;
  const fields = left ? [m_n3, m_n4] : [m_n4];
  for (const field of fields) {
    // The field first gets the full width of the button, so that its text is measured with that
    // room, and then shrinks to the measured text. Rounding up keeps the last fraction of a pixel.
    field.width = button.width;
    field.width = Math.ceil(field.textWidth);
  }
  setObjPos(fields, button.x + button.width / 2, OFFER_GAP);
}

/**
 * Undefined stands for no button. Any state other than hidden, done or not yet ends in the claim
 * at the bottom.
 */
function buttonOf(activityId: bigint, mission: ActivityMissionInfo): TaskButton | undefined {
  const { widgets, index } = mission;
  const state = stateOf(mission);
  const title = titleOfState(paramsAt(widgets, Widget.state));
  if (state === HIDDEN) return undefined;
  if (state === ButtonState.done) return { look: 'done' };
  if (state === ButtonState.notYet) {
    // A missing or negative link must end as 0, for which wayTo gives nothing; the button then
    // looks off and has no tap.
    const tap = wayTo(Math.max(toNumber(paramsAt(widgets, Widget.link)[0]), 0));
    return { look: tap ? 'go' : 'off', title, tap };
  }
  // Where there is a cost, the price takes the place of the usual title.
  const costs = costsOfMission(mission);
  return {
    look: 'claim',
    title: costs.length ? _formatImgString(paramsAt(widgets, Widget.cost)[0]) : title,
    costs,
    gains: paramsAt(widgets, Widget.rewards).map(GetNumArray).map(inWordsOrPicture).join(' '),
    // Sends the position of the state widget, 3, along with the mission's index.
    tap: () => services.data.ActivityNode.ReqMissionDo(activityId, index, Widget.state),
  };
}

/**
 * A reward without a count is one piece. Kinds other than items are named through the god table.
 */
const inWordsOrPicture = ([kind, id, num = 1]: readonly number[]) =>
  kind === RewardType.item ? inPicture({ id, num }) : q_god.drawn(id).q_name;
