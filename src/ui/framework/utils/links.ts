import { announce } from '../../../core/announcements';
import { closeAll, closeSome } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { tutorial } from '../../../core/tutorial';
import { onceTold, whenTold } from '../../../core/whenTold';
import { type GetWay, ItemGetWayProtoManager } from '../../../data/config/itemGetWayProtoManager';
import { funcHasOpen, q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { shopPlaceOfFunction } from '../../../data/config/shopPages';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { knownPage } from '../../../framework/knownScreens';
import type { PageType } from '../../../framework/pageUIType';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ResActivitiesInfoMsg } from '../../../protocol/activities';
import { GoodsInfoRes } from '../../../protocol/chat';
import type { ResOpenFunPanelMsg } from '../../../protocol/functionOpen';
import { DialogWindowVO } from '../dialogVo';
import { neighbours } from '../neighbours';
import { openDialog } from '../openDialog';
import { openAnyPage, openPage } from '../openPage';
import type { PageArgsVO } from '../pageArgs';
import type { LinkValues } from '../screenArgs';
import { serverPanels } from '../serverPanels';
import { showFuncOpenTip } from './confirmations';
import { openGodDetailDlg } from './heroDialogs';
import { getItemDialogShow00 } from './itemDialogs';
import { ACTIVITY_IS_OVER, openActivity } from './openActivity';
import { uiState } from './uiState';

/** Where the player comes back to when the place that a link opened closes. */
type Return = Partial<PageArgsVO>;

const ACTIVITY_HUBS: readonly number[] = [
  PageUIType.activities,
  PageUIType.serverActivities,
  PageUIType.moreActivities,
];

const WELFARE = 128;
/** Panels that several functions share: only the welfare hub tells them which of those to show. */
const SHARED_PANELS: readonly number[] = [
  PageUIType.secretOrder,
  PageUIType.resourceCard,
  PageUIType.luxuryFund,
  PageUIType.subscription,
  PageUIType.commonGift,
];

const isNumber = (text: string) => /^-?\d+$/.test(text);
/** Ids of players and activities are too long for a number, and stay texts. */
const linkValue = (text: string) =>
  isNumber(text) && Number.isSafeInteger(Number(text)) ? Number(text) : text;

/**
 * Follows a link: "Panel_" and a function with up to three further values for its page, "activity_" and an activity,
 * "Tips_" and a prompt, or "Itemshow_" for what a chat line shows. `second` is the page type to come back to, a
 * dialog to come back to, or the map of what the chat shows.
 */
export function link_Click(
  link: string,
  second?: PageType | -1 | DialogWindowVO | ReadonlyMap<string, unknown> | null,
  footIndex = 0,
  dialogVo: DialogWindowVO | null = null,
): void {
  if (link.includes('Itemshow')) {
    if (second instanceof Map) showChatItem(second.get(link));
    return;
  }
  const openDialogVo = second instanceof DialogWindowVO ? second : dialogVo;
  const page = typeof second === 'number' ? second : -1;
  const back = {
    isCloseAndOpenOtherPage: true,
    closeAndOpenPageType: page,
    closeAndOpenPageFootIndex: footIndex,
    openDialogVo: openDialogVo?.copy() ?? null,
  };
  follow(link, page >= 0 || openDialogVo ? back : undefined);
}

/** Shows the item or hero that a chat line speaks of. */
function showChatItem(record: unknown): void {
  if (!(record instanceof GoodsInfoRes)) return;
  if (record.queryType === 0) getItemDialogShow00(record.ItemInfo, { showGetWays: false });
  else openGodDetailDlg(record.godInfo);
}

/** Follows a link in place of all that is open. The way back leads to the page below the dialogs, and to a hero's over it. */
export function HandlerClickEventWithCloseAndOpenOther(link: string, _mode = 2): void {
  const cover = neighbours.heroPage?.place ?? null;
  follow(link, { cover }, (toPage = true) => (toPage ? uncoverPage() : leaveAll()));
}

/** Closes all, and unlike a fight for good: nothing brings the page again. */
function leaveAll(): void {
  closeAll();
  neighbours.frame?.forgetWayBack();
}

/** Closes what lies over the page: the chat and all dialogs. */
export function uncoverPage(): void {
  if (GameUtils.ChatShow) neighbours.mainPage?.showChatPanel(false);
  closeSome([]);
}

type Leave = (toPage?: boolean) => void;

/** `leave` runs just before something opens. Servers end a link in "_" where they have no value for it. */
function follow(link: string, back?: Return, leave: Leave = () => {}): void {
  const [kind, first = '', ...values] = link.replace(/_+$/, '').split('_');
  if (!isNumber(first)) return;
  if (/^panel$/i.test(kind)) openFunction(Number(first), values, back, leave);
  else if (/^tips$/i.test(kind)) services.showPrompt(Number(first), values);
  else if (/^activity$/i.test(kind)) openActivity(BigInt(first), back, leave);
}

function openFunction(id: number, values: readonly string[], back: Return | undefined, leave: Leave): void {
  if (!funcHasOpen(id)) {
    showFuncOpenTip(id);
    return;
  }
  const row = q_funcopen.get(id);
  if (row && SHARED_PANELS.includes(row.q_ui_type)) {
    openFunction(WELFARE, [String(id)], back, leave);
    return;
  }
  const hasPage = !!row && row.q_ui_type > 0;
  leave(hasPage);
  if (!hasPage) {
    neighbours.mainPage?.openWithoutPage(id);
    return;
  }
  // One hub serves many functions, and without arguments it shows the last.
  if (ACTIVITY_HUBS.includes(row.q_ui_type)) services.data.ActivityNode.m_lastFunc = id;
  // The seven-day page must be told which of its functions is meant.
  const unasked = row.q_ui_type === PageUIType.sevenDays ? [id] : null;
  const args: LinkValues | null = values.length ? values.map(linkValue) : unasked;
  const page = knownPage(row.q_ui_type);
  // The row names only the page on which the shop is one of many.
  const shop = page === PageUIType.shop && !args ? shopPlaceOfFunction(id) : undefined;
  if (shop) openPage(PageUIType.shop, shop.page, { ...back, args: shop.tagIndex });
  else if (page !== undefined) openAnyPage(page, row.q_page_foot, { ...back, args });
}

/** Whether a fight keeps the player from going elsewhere. Then he is told. */
export function isKeptByFight(): boolean {
  if (services.engineState() !== GameConfig.StateBattleTemp) return false;
  services.floatTip(lang('1301'));
  return true;
}

/** Leads to where an item comes from. An item of activities leads to those that run. */
export function openItemGetWay(activityIds: readonly number[], way: GetWay): void {
  if (way.q_id !== ItemGetWayProtoManager.ACTIVITY_GET_WAY_ID) {
    HandlerClickEventWithCloseAndOpenOther(`panel_${way.q_typeId}`, 2);
    return;
  }
  if (!activityIds.length) return;
  // Right after a login those that run may be still to come.
  whenTold(ResActivitiesInfoMsg, () => {
    const running = activityIds
      .map(id => services.data.ActivityNode.getWayActivityID(id) ?? 0n)
      .filter(id => id > 0n);
    for (const id of running) HandlerClickEventWithCloseAndOpenOther(`activity_${id}`, 2);
    if (!running.length) services.showPrompt(ACTIVITY_IS_OVER);
  });
}

/** Opens a function's panel because the server asks for it. */
export function serverOpenPanel(notice: ResOpenFunPanelMsg): void {
  const { funId, addParam, panelFlg } = notice;
  const isPaid = funId === 117 || funId === 1170;
  if (panelFlg !== 1 && funId !== 14005 && !(isPaid && GameConfig.ios_pay_enabled)) return;
  const openOwnDialog = serverPanels.get(funId);
  if (openOwnDialog) openOwnDialog(notice);
  else link_Click(`Panel_${funId}_${addParam}`);
}

/** Leads to the road, from wherever the player is. */
export function linkToHookFight(): void {
  if (services.engineState() === GameConfig.StateBattleTemp) {
    // The fight whose result has led here is still leaving.
    clock.frameOnce(1, linkToHookFight, linkToHookFight);
    return;
  }
  if (!GameUtils.inGaming) return;
  leaveAll();
  neighbours.mainPage?.showHookFight();
}

/**
 * Shows the campaign map when the idle fight moves to another one. The tutorial goes on when it has closed. What follows
 * the map comes also if the player has gone elsewhere before it was there.
 */
export function openMapPage(_show: boolean, onOpened: () => void, onReady: () => void): void {
  let hasOpened = false;
  const openPageCb = () => {
    if (!hasOpened) onOpened();
    hasOpened = true;
  };
  const closePageCb = () => {
    uiState.isMapGuide = false;
    openPageCb();
    onReady();
    tutorial.guide?.resume();
  };
  uiState.isMapGuide = true;
  openAnyPage(PageUIType.campaignMap, 0, { openPageCb, closePageCb });
}

/** Offers the page to which the activity of the type "ClientJump" leads. */
export function openJumpPageDlg(): void {
  if (Number(cfg.enableJumpPage) === 1) onceTold(ResActivitiesInfoMsg, offerJumpPage);
}

function offerJumpPage(): void {
  const { ActivityNode } = services.data;
  const id = ActivityNode.getActivityIdByType('ClientJump');
  if (!id) return;
  ActivityNode.ReqActivityInfo(id, ({ activityWidgets }) => {
    const paramOf = (index: number) => activityWidgets.find(w => w.ctrlIndex === index)?.params[0];
    const [picture, address] = [paramOf(0), paramOf(1)];
    if (!picture || !address) return;
    const { JumpPageDlg } = DialogWindowType;
    announce('offer', () => openDialog(JumpPageDlg, [picture, address]), JumpPageDlg);
  });
}
