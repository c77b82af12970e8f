/*
 * Turns the number of a function into what its button does. onClickButton lets only open functions
 * through, then runs the entry in actions or, if there is none, follows the link that linkOf
 * builds. openWithoutPage is the way in from links; it shares actions but falls back on windows
 * instead of another link. Some actions also leave a mark, locally or through rememberVisit, that
 * their offer has been looked at.
 */
import { GameConfig } from '../../../core/gameConfig';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { playButtonSound } from '../../../core/soundType';
import { tutorial } from '../../../core/tutorial';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { SecretKeys } from '../../../data/nodes/functions/functionLists';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { LocalStorge } from '../../../framework/utils/localStorge';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { showFuncOpenTip } from '../../framework/utils/confirmations';
import { link_Click, linkToHookFight } from '../../framework/utils/links';
import { showFirstRecharge } from '../../framework/utils/openings';
import { getDailyDialogVo, openDialogWindow } from '../../framework/utils/uiNav';
import * as openers from '../../framework/utils/uiOpeners';
import { uiState } from '../../framework/utils/uiState';

/** What buttons do that don't simply lead to their function. */
const actions: Readonly<Record<number, () => void>> = {
  230: () => openDialogWindow(getDailyDialogVo()),
  117: () => {
    // The mark has to be set before the icons are refreshed, or they would still be drawn as if
    // the offer were new.
    LocalStorge.isOpenFirstPay = '1';
    neighbours.mainPage?.refreshIcons();
    openFirstRecharge();
  },
  601: () => {
    // Set before the refresh because shinesByTime reads this flag for 601.
    services.data.GiftPackNode.isOpenGiftPack = true;
    neighbours.mainPage?.refreshIcons();
    openDialog(DialogWindowType.GiftPackWindow, null, { isModal: true, from: 'mainPage' });
  },
  9001: () => {
    services.data.ActivityNode.popUps.rpCount = 0;
    openDialog(DialogWindowType.ActGiftPack, null, { isModal: true });
  },
  // This function has nothing to open.
  184: () => {},
  206: () => {
    LocalStorge.VipRewardIconClicked = 1;
    neighbours.mainPage?.refreshIcons();
    openDialog(DialogWindowType.VIPRewardWindow);
  },
  105: openers.OpenTaskDialog,
  1806: openers.openWXLoginDlg,
  1807: openers.openWXShareDlg,
  // The setting may be a number or a text; as a text, 3 and "3" choose the same way to share.
  1809: () => (String(cfg.enableShare) === '3' ? SDKOperate.SdkShare() : openers.openFBShareDlg()),
  1817: openers.openPublicAccDlg,
  14004: openers.openZandroVIPDlg,
  1810: () => {
    SDKOperate.openFacebook();
    // Adds 1 to an even value and leaves an odd one: 0 becomes 1, 2 becomes 3, and 1 and 3 stay.
    // The mark of seenSecond, which is worth 2, therefore survives.
    rememberVisit(1810, seen => (seen % 2 === 0 ? seen + 1 : seen));
  },
  1811: () => {
    openers.openFBDiscordDlg();
    rememberVisit(1811, seenSecond);
  },
  1816: () => {
    openers.openVIPServiceDlg();
    rememberVisit(1816, seenSecond);
  },
  1294: () => link_Click('Panel_128_-1_2'),
};

/** Where links to functions lead for which the table names no page. */
const windows: Readonly<Record<number, () => void>> = {
  110: linkToHookFight,
  1170: () => openDialog(DialogWindowType.FirstReNew, null, { isModal: true }),
  2001: () => openDialog(DialogWindowType.OnLineGift, null, { isModal: true }),
  2004: () => openDialog(DialogWindowType.TenOnline, null, { isModal: true }),
  2005: () => openDialog(DialogWindowType.DailyOnline, null, { isModal: true }),
  9003: () => openDialog(DialogWindowType.DailyPushPackDlg, null, { isModal: true }),
  3320: () => openDialog(DialogWindowType.SevenDayLoginDlg, null, { isModal: true }),
  8010: () => openDialog(DialogWindowType.HomerWindow, null, { isModal: true }),
  126: () => openers.OpenQuickFightDialog(),
  107: () => openDialog(DialogWindowType.GMPropertyWindow, null, { isModal: true }),
  401: () => openDialog(DialogWindowType.BecomeStrongerWindow, null, { isModal: true }),
  4001: () => openDialog(DialogWindowType.ChapterTaskDialog, null, { isModal: true }),
  4002: () => openDialog(DialogWindowType.ExpedRewardsDlg),
  1201: () => openDialog(DialogWindowType.QQRewardWindow, null, { isModal: true }),
  1812: () => openDialog(DialogWindowType.RedPacketReward, null, { isModal: true }),
  1818: () => openers.showDownLoadAppDlg(false),
  1819: () => openers.showDownLoadAppDlg(true),
};

/** Codes of the tutorial by function. */
const guideCodes: Readonly<Record<number, number>> = {
  4001: 100042,
  2001: 100069,
  332: 100070,
  3320: 100070,
  102: 100026,
  132: 100078,
  331: 100057,
  1490: 100061,
  148: 100066,
  159: 200041,
};

const HEROES = 132;
/**
 * The page under which linkOf files the functions of the welfare lists, as the second part of
 * their link.
 */
const WELFARE = 128;

/** Does what the button of a function does. */
export function onClickButton(functionId: number): void {
  // The sound comes before the check, so a function that is still closed answers the tap too, with
  // a tip.
  playButtonSound();
  if (!funcHasOpen(functionId)) {
    showFuncOpenTip(functionId);
    return;
  }
  // Has to be set before the link is followed, since the page it opens may read it. It is set only
  // for a function that is open.
  if (functionId === HEROES) uiState.isInitTopIndex = true;
  // An entry replaces the link altogether. That is why 184 has an empty one: without it the tap
  // would follow Panel_184.
  const act = actions[functionId];
  if (act) act();
  else link_Click(linkOf(functionId));
  // Comes after the action or link, for both alike. A closed function has returned above and
  // triggers no guide.
  if (guideCodes[functionId]) tutorial.guide?.triggerGuideByCodeModel(guideCodes[functionId]);
}

/** The same for whoever has followed a link to a function without a page. */
export function openWithoutPage(functionId: number): void {
  // Actions win over windows if a number stands in both. Unlike onClickButton, this makes no
  // sound, triggers no guide and doesn't check whether the function is open.
  const act = actions[functionId] ?? windows[functionId];
  if (act) act();
  else H5Console.error(`Function ${functionId} has neither a page nor a window`);
}

/**
 * Builds one of three forms. A function in SecretKeys gives "Panel_128_id_belong", with 0 if it
 * has no data; one in simplewelfareKeys gives "Panel_128_id"; any other, such as 103, gives
 * "Panel_103". SecretKeys is asked first, so a number in both lists keeps its last part.
 */
function linkOf(id: number): string {
  const { simplewelfareKeys, simplewelfareData } = services.data.FuncOpenNode;
  if (SecretKeys.includes(id)) {
    return `Panel_${WELFARE}_${id}_${simplewelfareData.get(id)?.belong ?? 0}`;
  }
  return simplewelfareKeys.includes(id) ? `Panel_${WELFARE}_${id}` : `Panel_${id}`;
}

/** The offer for a first payment, on one of its tabs. */
export function openFirstRecharge(kind?: number, tab?: number): void {
  // Where paying is switched off, the player gets a tip and no window opens.
  if (GameConfig.ios_pay_enabled) showFirstRecharge(kind, tab);
  else services.floatTip(uiState.canNotChargeTip);
}

/**
 * Adds 2 once: 0 becomes 2 and 1 becomes 3, while 2 and 3 stay. The mark worth 1 is kept.
 */
const seenSecond = (seen: number) => (seen < 2 ? seen + 2 : seen);

/** The server keeps which of these offers the player has looked at. */
function rememberVisit(id: number, next: (seen: number) => number): void {
  const { CharactorNode } = services.data;
  const seen = CharactorNode.getClientRoleParams(id);
  const now = next(seen);
  // A value that stays the same isn't sent again, so repeated taps on a known offer cost no
  // request.
  if (seen === 0 || now !== seen) CharactorNode.ReqSetClientRoleParam(id, String(now));
}
