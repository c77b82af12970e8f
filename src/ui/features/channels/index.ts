/*
 * Connects dialog and page types with the classes that show them. Importing this module runs the
 * registrations, but the screens themselves sit behind dynamic imports and load only when a loader
 * is called. It also gives three dialogs the types of their arguments and lets two function ids
 * open their dialogs through `serverPanels`.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { registerDialog, registerPage } from '../../framework/registry';
import { serverPanels } from '../../framework/serverPanels';
import { ChannelFunction } from './parts';

/**
 * Merges into the shared interface, so the arguments of these dialogs are typed without the
 * framework having to import this feature.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** With 1 it closes itself. */
    [Type.ForceDownloadApp]: number | null;
    [Type.JumpPageDlg]: import('./jumpPageDlg').JumpPageArgs;
    /** The amount, with two decimals. */
    [Type.RedPacketResult]: string;
  }
}

/**
 * Both app dialogs go through one loader. A module is evaluated once however often it is imported,
 * so whichever opens second finds it loaded.
 */
const app = () => import('./appWindows');
registerDialog(Type.DownloadAppGift, () => app().then(m => m.DownloadAppGift));
registerDialog(Type.ForceDownloadApp, () => app().then(m => m.ForceDownloadApp));
registerDialog(Type.SaveDeskGuideDlg, () => import('./saveDeskGuideDlg').then(m => m.SaveDeskGuideDlg));
registerDialog(Type.JumpPageDlg, () => import('./jumpPageDlg').then(m => m.JumpPageDlg));

/**
 * Pages and dialogs come from separate modules, so opening a tip does not load the pages through
 * this loader.
 */
const panels = () => import('./zandroPages');
const tips = () => import('./zandroDialogs');
registerPage(PageUIType.zandroShare, () => panels().then(m => m.ZandroSharePage));
registerPage(PageUIType.zandroLike, () => panels().then(m => m.ZandroLikePage));
registerPage(PageUIType.zandroBind, () => panels().then(m => m.ZandroBindPage));
registerPage(PageUIType.zandroGroup, () => panels().then(m => m.ZandroGroupPage));
registerDialog(Type.ZandroBindTip, () => tips().then(m => m.ZandroBindTip));
registerDialog(Type.ZandroGroupTip, () => tips().then(m => m.ZandroGroupTip));
registerDialog(Type.ZandroVIPDlg, () => tips().then(m => m.ZandroVIPDlg));
// The entry is a function that opens the dialog when called, not at registration. These two tips
// take no arguments, hence the null, and open as modal.
serverPanels.set(ChannelFunction.bind, () => openDialog(Type.ZandroBindTip, null, { isModal: true }));
serverPanels.set(ChannelFunction.group, () => openDialog(Type.ZandroGroupTip, null, { isModal: true }));

const privileges = () => import('./privilegePages');
registerPage(PageUIType.qqBlue, () => privileges().then(m => m.QQBluePage));
registerPage(PageUIType.qqHall, () => privileges().then(m => m.QQHallPage));
// Shares its class with the hall page: two page types lead to the same screen, and a change to
// `QQHallPage` affects both.
registerPage(PageUIType.qqMini, () => privileges().then(m => m.QQHallPage));
registerPage(PageUIType.levelGift, () => privileges().then(m => m.LvRewardGift));
registerDialog(Type.QQRewardWindow, () => import('./qqRewardWindow').then(m => m.QQRewardWindow));

registerDialog(Type.RedPacketReward, () => import('./redPacketReward').then(m => m.RedPacketReward));
registerDialog(Type.RedPacketResult, () => import('./redPacketResult').then(m => m.RedPacketResult));

/**
 * Grouping dialogs of one module behind a named loader keeps its path in one place.
 */
const sharing = () => import('./shareDialogs');
registerDialog(Type.WXShareDlg, () => sharing().then(m => m.WXShareDlg));
registerDialog(Type.FBShareDlg, () => sharing().then(m => m.FBShareDlg));

const logins = () => import('./loginRewards');
registerDialog(Type.WXLoginDlg, () => logins().then(m => m.WXLoginDlg));
registerDialog(Type.BigPlayer360Dlg, () => logins().then(m => m.BigPlayer360Dlg));

const community = () => import('./communityDialogs');
// Type and class names differ in this group, so a search for one does not find the other; these
// lines are the link between them.
registerDialog(Type.FBDiscordDlg, () => community().then(m => m.FBDiscord));
registerDialog(Type.PublicAccDlg, () => community().then(m => m.PublicAccount));
registerDialog(Type.VIPServiceDlg, () => community().then(m => m.VIPService));
