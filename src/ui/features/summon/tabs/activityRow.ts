/*
 * Turns an activity as the server tells it, a list of numbered widgets and missions, into a row of
 * the altar with its hero, texts and buttons, and makes the draws that are ordered there.
 * `_setActItem` fills ordinary and wish rows, while the pieces it is built from are exported for
 * other rows. A press goes through `_sendOnBtnMsg`, which offers the price, sends the draw and
 * hands the window of results a way to draw again. A wish is remembered here as soon as it is
 * sent, because rows are drawn anew from data that may not know of it yet.
 */
import { OwnChoices } from '../../../../core/orders/ownChoices';
import { CostInfo } from '../../../../data/config/gods/costs';
import { inBag, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { getDynamicText } from '../../../../data/nodes/activities/activityRecords';
import { paramsAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { warpWords3 } from '../../../../data/text/placeholders';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { warpColorStr } from '../../../../framework/utils/markup';
import {
  GetNumArray,
  plain,
  shortNumberByUnit,
  split,
  toNumber,
  warpWords,
} from '../../../../framework/utils/text';
import { toDateTime } from '../../../../framework/utils/times';
import { clock } from '../../../../platform/clock';
import type { ActivityDetailInfo, ActivityMissionInfo, WidgetInfo } from '../../../../protocol/activities';
import { _isSummonEnough, dueOf, offerOfDraw, type Prices } from '../../../common/draws/drawPrices';
import { type NextDraw, sendActivityDraw } from '../../../common/draws/drawResult';
import { prizesOf, whatComes } from '../../../common/draws/whatComes';
import { introduceGod } from '../../../common/gods/godDialogs';
import { onPress } from '../../../framework/buttonEffects';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { takeUp } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { openActDrawPreview } from '../../../framework/utils/uiOpeners';
import type { ActivityDraw } from './activityDraws';
import { drawOneButton, drawTenButton } from './drawButtons';
import { type DrawRow, RowLook } from './godDrawRow';

// The altar's rows of the ordinary limited draw and of the wish draw, and what the miracle row shares with them.

export const RowWidget = {
  picture: 2,
  preview: 3,
  currency: 4,
  wish: 8,
  candidates: 9,
  countdown: 10,
  featured: 20,
  progress: 28,
} as const;
/** The widgets of a mission that draws. */
export const DrawWidget = { price: 1, count: 2, button: 3, otherPrice: 4 } as const;
/**
 * The `modelType` of an activity's missions. One activity can hold several, such as one that takes
 * the wish and others that draw.
 */
const Mission = { draw: 2028, wish: 2029, miracle: 2042 } as const;
const WISH_CONTROL = 1;
export const ICON_SCALE = 0.5;
/** The god for whom the player has just wished, by activity. */
const wishes = new OwnChoices<bigint, number>();

interface Draw {
  activityId: bigint;
  /** As it was told when its button was drawn. */
  mission: ActivityMissionInfo;
}

/** Fills an ordinary or a wish row. */
export function _setActItem(row: DrawRow, entry: ActivityDraw, refresh: () => void): void {
  const { actInfo } = entry;
  const { activityId, activityWidgets, missions } = actInfo;
  // Gives undefined for a widget that the activity lacks, which is how the row learns that it has
  // no wish, no featured god or no progress.
  const first = (ctrlIndex: number) => widgetAt(activityWidgets, ctrlIndex)?.params;
  const [wish, featured, progress] = [RowWidget.wish, RowWidget.featured, RowWidget.progress].map(first);
  // 0 stands for no wish.
  const wished = toNumber(wish?.[1] ?? 0);
  // Writes the count into the row as well as returning the text, so it is called even before the
  // text is needed.
  const description = progress ? drawProgress(row, progress) : '';
  // Asked at each press and not once: the server may still say 0 when the player has just chosen
  // 1006, and then 1006 has to count. Otherwise the draw button would open the choice again.
  const wishNow = () => wishes.get(activityId) ?? wished;
  const selectGod = () => _selectGod(actInfo, wishNow(), description);
  drawCommon(row, entry, {
    heroes: [wished, toNumber(featured?.[0] ?? 0)],
    rule: description,
    timeText: (template, time) => warpWords(template, time),
  });
  if (wish) drawGodSlot(row, wished, selectGod);
  if (featured) {
    const god = toNumber(featured[0]);
    drawGodSlot(row, god, () => god > 0 && introduceGod(god));
  }
  for (const mission of missions) {
    // Missions of another type and those without a price get no button, so a wish mission is
    // passed over here.
    const { first: price } = pricesOfMission(mission);
    if (mission.modelType !== Mission.draw || !price) continue;
    const offer = { price, iconScale: ICON_SCALE, hasRedPoint: _isSummonEnough(price) };
    drawButtonsOf(row, mission.widgets, offer, '', () => {
      // A wish that is on its way reaches the server before the draw.
      if (wish && !wishNow()) selectGod();
      else _sendOnBtnMsg({ activityId, mission }, refresh);
    });
  }
  row.m_c1.selectedIndex = RowLook.limited;
}

/** What each kind of row says in its own way. */
interface RowWords {
  /** Those whom the row shows. */
  heroes: readonly number[];
  /** What becomes of the draws that it counts. */
  rule: string;
  timeText(template: string, time: string): string;
}

/** Name, picture, odds, currency, countdown and preview. The tab ends a row's timers when it draws the row anew. */
export function drawCommon(
  row: DrawRow,
  { actInfo: { activityId, activityWidgets }, flag }: ActivityDraw,
  { heroes, rule, timeText }: RowWords,
): void {
  const params = (ctrlIndex: number) => paramsAt(activityWidgets, ctrlIndex);
  // The second number is the id of the item that pays. If it is missing or 0, the points are
  // hidden.
  const [, currency] = GetNumArray(params(RowWidget.currency)[0]);
  // The type of the activity in the names tells the buttons of several rows apart, as in
  // `oneBtnLotteryChooseDraw`.
  row.m_yuLanBtn.name = `preview${flag}`;
  row.m_oneBtn.name = `oneBtn${flag}`;
  row.m_tenBtn.name = `tenBtn${flag}`;
  row.m_name.text = services.data.ActivityNode.getActTopInfo(activityId)?.displayName ?? '';
  row.m_itemBg.url = params(RowWidget.picture)[0] ?? '';
  row.m_fpPoint.visible = !!currency;
  row.m_fpPoint.m_icon.url = currency ? itemIconUrl(currency) : '';
  row.m_fpPoint.m_num.text = currency ? shortNumberByUnit(inBag(currency)) : '';
  // Empty pieces are dropped, so an activity without a preview has no entries and its button opens
  // nothing.
  const entries = split(params(RowWidget.preview)[0], '|').filter(Boolean);
  row.m_about.text = [whatComes(prizesOf(entries), heroes), rule].filter(Boolean).join('\n');
  onPress(row.m_yuLanBtn, () => {
    if (entries.length) openActDrawPreview(entries, featuredGods(activityWidgets));
  });
  // Reads the seconds from the widget at every turn and does no counting of its own.
  const _onActZHTimerLoop = () => {
    const [template, seconds] = params(RowWidget.countdown);
    if (template !== undefined) row.m_timeTxt.ubb = timeText(template, toDateTime(toNumber(seconds)));
    // Written as "not greater than 0" so that a NaN ends the timer too; `<= 0` would let it run
    // on.
    if (!(toNumber(seconds ?? 0) > 0)) clock.clear(row, _onActZHTimerLoop);
  };
  // The loop starts before the first direct call, so that this call can end it at once when no
  // time is left.
  clock.loop(SECOND, row, _onActZHTimerLoop);
  _onActZHTimerLoop();
}

/**
 * Drops zeros, which stand for no god.
 */
export const featuredGods = (widgets: readonly WidgetInfo[]): number[] =>
  GetNumArray(paramsAt(widgets, RowWidget.featured)[0]).filter(id => id > 0);

/** Only miracles have another price for those who lack the first. */
export function pricesOfMission({ modelType, widgets }: ActivityMissionInfo): Prices {
  const priceAt = (ctrlIndex: number) => {
    // The first of the three numbers is not needed here.
    const [, id, count] = GetNumArray(paramsAt(widgets, ctrlIndex)[0]);
    // An id of 0 or none at all means no price, and a mission without a first price draws no
    // button in `_setActItem`.
    return id ? new CostInfo(id, count) : undefined;
  };
  const second = modelType === Mission.miracle ? priceAt(DrawWidget.otherPrice) : undefined;
  return { first: priceAt(DrawWidget.price), second };
}

/** Fills the button for as many draws as a mission makes. */
export function drawButtonsOf(
  row: DrawRow,
  widgets: readonly WidgetInfo[],
  offer: Parameters<typeof drawOneButton>[1],
  tenLabel: string,
  draw: () => void,
): void {
  for (const { ctrlIndex, params } of widgets) {
    // Widgets other than the count give 0 and are skipped by the next line.
    const count = ctrlIndex === DrawWidget.count ? toNumber(params[0]) : 0;
    if (count < 1) continue;
    // Any count other than 1 goes to the second button: a mission of 5 draws would appear there as
    // well.
    const button = count === 1 ? row.m_oneBtn : row.m_tenBtn;
    if (count === 1) drawOneButton(row.m_oneBtn, offer, 0);
    else drawTenButton(row.m_tenBtn, offer, tenLabel);
    button.visible = true;
    onPress(button, draw);
  }
}

/** Takes a draw. The window of results comes back here for a further one. */
export function _sendOnBtnMsg(draw: Draw, refresh: () => void): void {
  const { activityId, mission } = draw;
  const { index: missionIndex } = mission;
  const { ActivityNode } = services.data;
  // A function and not a value, because the price may change between the first draw and a further
  // one from the window of results.
  const prices = (): Prices => {
    const { missions = [] } = ActivityNode.GetActivityInfoByID(activityId) ?? {};
    // After a login the old one holds until the server has told it anew.
    return pricesOfMission(missions.find(({ index }) => index === missionIndex) ?? mission);
  };
  // Asked for when the result is there. It refreshes the altar, then gives undefined if the
  // activity has ended or nothing is due, so that no further draw is offered.
  const _openJiTanRewards = (): NextDraw | undefined => {
    refresh();
    const next = ActivityNode.getActTopInfo(activityId) && dueOf(prices());
    return (
      next && {
        limitCost: [next.id, next.num],
        limitReq: [activityId, missionIndex, DrawWidget.button],
        // Goes the whole way again with the same `draw`, so prices are looked up afresh and the
        // player has to accept the offer once more.
        drawAgain: () => _sendOnBtnMsg(draw, refresh),
      }
    );
  };
  const does = () =>
    sendActivityDraw({ activityId, missionIndex, ctrlIndex: DrawWidget.button }, _openJiTanRewards);
  // The offer is built inside the function, so each time it is asked for it holds the prices of
  // that moment.
  takeUp(() => offerOfDraw({ id: activityId, prices: prices(), does }));
}

function drawGodSlot({ m_god }: DrawRow, modelId: number, onPick: () => void): void {
  m_god.visible = true;
  m_god.m_arrow.visible = false;
  // Takes 0 for "no god": the slot then shows an empty frame, but it can still be pressed, which
  // is how a first wish is made.
  if (modelId > 0) godItemUI(m_god.m_god, { modelId, click: HeroClick.none });
  else {
    godItemUInil(m_god.m_god);
    // A row may have shown another hero before, whose picture must not stay in the empty slot.
    m_god.m_god.m_icon.url = '';
  }
  itemUIMask(m_god.m_god, modelId > 0 ? Overlay.none : Overlay.emptyHero);
  onPress(m_god, onPick);
}

/** Returns the same in words, for the choice of a wish. */
function drawProgress(row: DrawRow, params: readonly string[]): string {
  const [template, count, most] = params;
  // A missing or zero limit means that there is none: a count of 3 is shown as "3/-", and with a
  // limit of 10 as "3/10".
  const hasMost = toNumber(most ?? 0) > 0;
  row.m_act_num.html = `${warpColorStr(GlobalConst.DEEP_GREEN, count)}/${hasMost ? plain(most) : '-'}`;
  return hasMost ? getDynamicText(params) : warpWords3(template, [count, '-']);
}

function _selectGod(
  { activityId, activityWidgets, missions }: ActivityDetailInfo,
  wished: number,
  description: string,
): void {
  // Several widgets may share this index, so all their lists are joined. The second number of each
  // text is the god.
  const candidates = activityWidgets
    .filter(({ ctrlIndex }) => ctrlIndex === RowWidget.candidates)
    .flatMap(({ params }) => params.map(text => GetNumArray(text)[1]));
  // With nobody to choose from, no window opens and the press does nothing.
  if (!candidates.length) return;
  // Falls back to 0 when the activity has no mission of the wish type.
  const index = missions.find(({ modelType }) => modelType === Mission.wish)?.index ?? 0;
  const callback = (god: number) => {
    services.data.ActivityNode.ReqMissionDo(activityId, index, WISH_CONTROL, 0, String(god));
    // Noted without waiting for an answer, so that a draw pressed right afterwards finds the wish.
    // It is kept by activity and not in the row, which may be drawn anew in the meantime.
    wishes.note([activityId, god]);
  };
  openDialog(DialogWindowType.DrawGodSelDlg, [wished, candidates, description], { isModal: true, callback });
}
