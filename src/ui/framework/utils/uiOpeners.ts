/*
 * Opens dialogs, and one page, through short functions with typed arguments. Some call openDialog
 * directly; the rest go through small helpers to openAnyDialog: plain for dialogs without
 * arguments, asking for those that answer by a callback, before for those whose hiding lets the
 * opener go on. The shape of the arguments is settled here: one dialog takes a bare value, another
 * an array, a third an object, so a change in what a dialog expects has to be followed here.
 * Nothing is kept between calls.
 */
import type { Skin } from '../../../data/config/godLookTables';
import type { FuncOpen } from '../../../data/config/qFuncopenProtoManger';
import type { AttributeLines } from '../../../data/gods/godAttributes';
import { GodSkinParam } from '../../../data/gods/godSkinParam';
import type { SailEvent } from '../../../data/nodes/voyage/sailRecords';
import type { ShipPart } from '../../../data/nodes/voyage/shipPart';
import type { ElementCounts } from '../../../fight/records';
import { type DialogType, DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { TransferRole } from '../../../framework/utils/gameUtils';
import type { GodInfo } from '../../../protocol/godRecords';
import { type DialogOptions, openAnyDialog, openDialog } from '../openDialog';
import { openPage } from '../openPage';
import type { ArgsOfDialog } from '../screenArgs';

// One function for each dialog that is opened from several places, so that these know neither its number nor how it
// takes its arguments.

type Callback<A extends unknown[] = []> = (...answer: A) => void;

/**
 * One object serves every dialog here. Calls that need further options spread it into a new
 * object, so that a callback meant for one dialog does not stay on it for the next.
 */
const modal = { isModal: true };
/** Opens a dialog whose arguments were checked by the caller's own signature. */
const open = (type: DialogType, args: unknown, options: DialogOptions) =>
  openAnyDialog(type, args, { ...modal, ...options });
/** Opens a dialog that takes no arguments. */
const plain =
  <T extends DialogType>(
    type: T & (null extends ArgsOfDialog<T> ? unknown : 'this dialog takes arguments'),
  ) =>
  () =>
    open(type, null, {});
/** Opens a dialog that tells by its callback what the player chose or did. */
const asking = <T extends DialogType>(type: T, args: ArgsOfDialog<T>, callback?: Callback<never[]> | null) =>
  open(type, args, { callback: callback ?? null });
/** Opens a dialog after which the opener goes on. */
const before = <T extends DialogType>(type: T, args: ArgsOfDialog<T>, hideHandler?: Callback | null) =>
  open(type, args, { hideHandler: hideHandler ? () => hideHandler() : null });

// guild and chat

/** Founds a guild; with 1 gives the guild another name. */
export const openCreatGuildDlg = (mode: 0 | 1 = 0) => openDialog(Type.CreatGuildDlg, mode, modal);
/**
 * plain runs once, as the module loads, and gives back the function that opens. A type whose
 * arguments do not admit null fails to compile here, because its parameter would then also have to
 * be the text 'this dialog takes arguments'.
 */
export const openGuildSetDlg = plain(Type.GuildSetDlg);
export const openGuildApplyDlg = plain(Type.GuildApplyDlg);

/**
 * The tab goes over as a bare number, not in an array.
 */
export const showGuildPkgWind = (tab = 0) => openDialog(Type.GuildRedPkg, tab, modal);
/**
 * before wraps onClose so that it is called without arguments, whatever the dialog hands to its
 * hide handler; without onClose the handler is null.
 */
export const showGuildTreeDialog = (onClose?: Callback) => before(Type.GuildTreeDialog, null, onClose);
export const openHornChatDlg = plain(Type.HornChatDlg);

// arenas

export const openLadderChampDlg = plain(Type.LadderChampDlg);
export const openLadderRewardDlg = plain(Type.LadderRewardDlg);
export const openLadderReportDlg = plain(Type.LadderReportDlg);
export const openExRankChampDlg = plain(Type.ExRankChampDlg);
export const openExRankRewardDlg = plain(Type.ExRankRewardDlg);
export const openExRankReportDlg = plain(Type.ExRankReportDlg);
/**
 * Unlike the guild's tab above, the side travels in an array of one.
 */
export const openPeakBetDlg = (side: number) => openDialog(Type.GuessBetDlg, [side], modal);
export const openPeakFlowPathDlg = plain(Type.PeakFlowPathDlg);
/**
 * A missing callback reaches the dialog as null, since asking replaces undefined.
 */
export const openPeakResultDlg = (period: number, callback?: Callback) =>
  asking(Type.PeriodResultDlg, [period], callback);
export const openPeakRewardDlg = plain(Type.PeakRewardDlg);
export const OpenQuickFightDialog = (onClose?: Callback) => before(Type.QuickFightDialog, null, onClose);

// the voyage

export const opBoatDetail = plain(Type.BoatInfoDlg);
export const opRobDetail = (event: SailEvent) => openDialog(Type.RobDetailDlg, event, modal);
export const opBossDlg = (event: SailEvent) => openDialog(Type.BossDlg, event, modal);
export const opPartDetail = (part: ShipPart) => openDialog(Type.PartInfoDlg, part, modal);
export const opTreasureDlg = plain(Type.TreasureDlg);
export const opRewardDlg = plain(Type.BoatRewardDlg);
export const opRecordDlg = plain(Type.BoatRecordDlg);
/**
 * The box is handed on unchanged, so the dialog itself has to tell a number from an event. A
 * missing callback stays undefined here, as this call does not go through asking.
 */
export const opBoxReward = (box: number | SailEvent, callback?: Callback) =>
  openDialog(Type.BoxDlg, box, { ...modal, callback });

// heroes

export const openGodSkinDlg = (
  kind: number,
  god: GodInfo | null,
  godMid: number,
  star: number,
  skin: Skin | null,
) => openDialog(Type.GodSkinDlg, [new GodSkinParam(kind, god, godMid, star, skin)], modal);
export const openGodAramEnchantPreDlg = (targetId: number) =>
  openDialog(Type.GodArmEnchantPreDlg, [targetId], modal);
/**
 * A god that is left out still takes its place in the array as undefined, so that the slot stays
 * third.
 */
export const openGodAramEnchantment2Dlg = (armId: number, god?: GodInfo | null, slot = 0) =>
  openDialog(Type.GodArmEnchant2Dlg, [armId, god, slot], modal);

/**
 * Both arguments have the same type, so the compiler does not notice if they are swapped: basic
 * comes first, fight second.
 */
export const openAttrDetailsDlg = (basic: AttributeLines, fight: AttributeLines) =>
  openDialog(Type.AttributePanel2, [basic, fight], modal);
/**
 * The change goes over as one object with named fields, which keeps the two levels from being
 * confused by their order.
 */
export const openPotenLvUpDlg = (change: {
  godId: bigint;
  pos: number;
  oldLevel: number;
  nowLevel: number;
}) => openDialog(Type.PotenLvUp, change, modal);
export const openPotenSkillActDlg = (skillId: number) => openDialog(Type.PotenSkillActivate, skillId, modal);
/**
 * Only the old level is the argument; the new one travels in others. A rise from 4 to 5 gives args
 * 4 and others 5. The hide handler is set in any case and does nothing when there is no callback.
 */
export const openCorpsLvUpDlg = (oldLevel: number, newLevel: number, callback?: Callback) =>
  openDialog(Type.CorpsLevelUp, oldLevel, { ...modal, others: newLevel, hideHandler: () => callback?.() });
export const openCorpsUseItemDlg = (itemRow: number) => openDialog(Type.CorpsUseItem, itemRow, modal);
/** A notice with ways to go on, by their numbers in "way,way". */
export const openGotoDlg = (text: string, ways: string, callback?: Callback) =>
  openDialog(Type.GoToDlg, [text, ways, '', callback ?? null], modal);

// star maze and star levels

export const openStarCopyDiffDlg = plain(Type.StarCopyDiffDlg);
export const openStarCopyBossRewardDlg = plain(Type.StarCopyBossRewardDlg);
export const openStarCopyUseDlg = (kind: number) => openDialog(Type.StarCopyUseDlg, [kind], modal);
export const openStarCopGodRecoverDlg = (kind: number) =>
  openDialog(Type.StarCopyGodRecoverDlg, [kind], modal);
export const openSelectDifficultyDlg = plain(Type.SelectDifficultyDlg);

// activities, shop and rewards

/** The candidates stand in one text: "item,count;item,count". */
export const openActOptionalGift = (
  count: number,
  candidates: string,
  callback: Callback<[count: number, chosen: number[][]]>,
) => asking(Type.ActOptionalGift, [count, candidates], callback);
/**
 * The type parameter gives the caller back its own kind of candidate, with any further fields,
 * instead of the dialog's narrower one. The cast is needed because asking takes callbacks of any
 * arguments, so this signature alone states what the answer holds.
 */
export const openActOptionalGift2 = <Candidate extends ArgsOfDialog<typeof Type.ActOptionalGift2>[1][number]>(
  count: number,
  candidates: readonly Candidate[],
  callback: Callback<[count: number, chosen: Candidate[]]>,
) => asking(Type.ActOptionalGift2, [count, candidates], callback as Callback<never[]>);
export const openActDrawPreview = (entries: readonly string[], numbers: readonly number[]) =>
  openDialog(Type.ActDrawPreview, [entries, numbers], modal);
/**
 * The type of the rewards is taken from the dialog's third argument, so it follows when that
 * changes.
 */
export const openProRewardPreview = (
  title: string,
  desc: string,
  rewards: ArgsOfDialog<typeof Type.ProRewardPreview>[2],
  current: number,
) => openDialog(Type.ProRewardPreview, [title, desc, rewards, current], modal);
export const openRotateBoxDlg = plain(Type.RotateRewardBoxDlg);
/** The amount is a text with two decimals. */
export const openRedPacketResult = (amount: string) => openDialog(Type.RedPacketResult, amount, modal);
/**
 * This dialog takes an object with key and page, not a list by position; without a page it gets 0.
 */
export const buySecretOrderDlg = (key: number, page = 0) =>
  openDialog(Type.BuyOrderDlg, { key, page }, modal);
export const showTanBaoPreview = (kind: number) => openDialog(Type.TanBaoPreview, [kind], modal);
export const OpenTanBaoBuyItemWindow = plain(Type.TanBaoBuyDialog);
export const OpenTaskDialog = plain(Type.TaskDialogCmd);
export const openGoldExchangeWindow = plain(Type.GoldExchangeWindow);
export const openHomerRewardWindow = plain(Type.HomerRewardWindow);
export const openBlackCardTip = (isBought = false) => openDialog(Type.BlackCardTip, [isBought], modal);
export const openNewFuncDlg = (row: FuncOpen) => openDialog(Type.NewFuncOpenDlg, row, modal);
export const openVIPServiceDlg = plain(Type.VIPServiceDlg);

// accounts and outside platforms

export const openCharMoveCodeDlg = ({ code }: { code: string }) =>
  openDialog(Type.CharMoveCodeDlg, code, modal);
/**
 * The list of roles is itself the one argument, hence the array around it. In the answer the role
 * that is kept comes first and the one given up second; both have one type, so a swap compiles.
 */
export const openCharMoveSelectDlg = <Role extends TransferRole>(
  roles: readonly Role[],
  callback: Callback<[kept: Role, givenUp: Role]>,
) => asking(Type.CharMoveSelectDlg, [roles], callback as Callback<never[]>);
export const openSaveDeskGuideDlg = plain(Type.SaveDeskGuideDlg);
/** The window for downloading the app, or else that for moving the account there. */
export const showDownLoadAppDlg = (isDownload: boolean, closesItself = false) =>
  isDownload
    ? openDialog(Type.ForceDownloadApp, Number(closesItself), modal)
    : openDialog(Type.DownloadAppGift, null, modal);
export const openBigPlayer360Dlg = plain(Type.BigPlayer360Dlg);
export const openWXLoginDlg = plain(Type.WXLoginDlg);
export const openWXShareDlg = plain(Type.WXShareDlg);
export const openFBShareDlg = plain(Type.FBShareDlg);
export const openFBDiscordDlg = plain(Type.FBDiscordDlg);
export const openPublicAccDlg = plain(Type.PublicAccDlg);
export const openZandroVIPDlg = plain(Type.ZandroVIPDlg);
export const openZandroGroupTip = plain(Type.ZandroGroupTip);
/**
 * Without a halo the arguments are null as a whole, not an array that holds null.
 */
export const openFightHaloTips = (halo: ElementCounts | null = null) =>
  openDialog(Type.FightHaloTips, halo === null ? null : [halo], modal);

/**
 * The arena hall is a page and not a dialog, so the tab goes into the options as args and no modal
 * flag is passed.
 */
export function openLocalArena(tab: number): void {
  openPage(PageUIType.arenaHall, 0, { args: tab });
}
