/*
 * Turns a hand-written table, in which dialog types that need the same files share a row, into a
 * map that gives the files for a single type. The rows are only the readable form: the exported
 * map is derived from them once, while the module loads, so a new dialog is added to a row and not
 * to the map. The calls of atlas run at that moment too, so its module must have been evaluated
 * before this one.
 */
import type { PageFiles } from '../../../core/loadingManager';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { atlas } from '../pages/pageTypes';

/**
 * What must be loaded before dialogs of these types open. All others stand on what is there already. A bare number
 * belongs to a dialog that this client doesn't have.
 */
const files: readonly (readonly [types: readonly number[], files: PageFiles])[] = [
  [[Type.DrawResultDlg, Type.ProbabilityPreviewDlg], atlas('PageJiTan2')],
  [[Type.SelectGodPage, Type.HookBossTeamDialog], [['PageWarTeam']]],
  [[Type.QuickFightBuy], [['OffLine']]],
  [[Type.QuickFightDialog], [['OffLine'], ['kuaisuzhandou_di.jpg']]],
  [[Type.ShopBuyChoose], [['PageShop']]],
  [[Type.GodEvolutionDialog, Type.GodExtractPreview, Type.GodInfoPage, 38, 394, 395], atlas('PageGod')],
  [[Type.BackPlayerCmd], [['PageBackPlayer']]],
  [
    [Type.ActivityAdWindow, Type.GreatGiftPackDlg, Type.ActivityGuideDlg, 51, 65, 231, 253],
    atlas('PageNewActivity'),
  ],
  [[Type.FirstRe, Type.FirstReNew], [['PageReFirst']]],
  [[Type.FightPKCmd], [['PageSoulFerry']]],
  [[Type.GiftPackWindow, Type.ActGiftPack, Type.DailyPushPackDlg], [['PageGiftPack']]],
  [[Type.FightHaloTips], [['PageHalo', 'PageVip']]],
  [[Type.Daily, Type.TaskDialogCmd, Type.ChapterTaskDialog], [['PageDaily']]],
  [[Type.FAQ], [['Login']]],
  [[Type.DevilBoxAnim, 91, 92, 93, 99, 129, 130], atlas('PageBoss')],
  [[101], [['PageJiTan2']]],
  [[Type.TanBaoBuyDialog, Type.TanBaoPreview, Type.TanBaoReward], atlas('PageTanBao')],
  [
    [
      Type.GuessBetDlg,
      Type.GuessRecordDlg,
      Type.SendBulletDlg,
      Type.PeakFlowPathDlg,
      Type.PeriodResultDlg,
      Type.PeakGuessComp,
      Type.PeakRewardDlg,
      Type.PeakFightDetail,
      Type.PeakHurtRecord,
      Type.PeakTeamWind,
    ],
    [['PagePeakArena']],
  ],
  [[Type.SelectGodPieceDlg, Type.ConfirmSelectDlg, 219, 380], [['PageGuild']]],
  [[Type.FightBuffPanel, Type.CommonBuffDlg], [['PageFightBuff']]],
  [[Type.BuyOrderDlg], [['PageSecretOrder']]],
  [
    [
      Type.BoatInfoDlg,
      Type.PartInfoDlg,
      Type.RobDetailDlg,
      Type.BoatRecordDlg,
      Type.BoatRewardDlg,
      Type.BossDlg,
      Type.TreasureDlg,
    ],
    [['PageOnePiece']],
  ],
  [
    [Type.DragonAllAttrsDlg, Type.DragonGrowPreDlg, Type.DragonSkillPreDlg, Type.FightDragonDlg],
    atlas('PageDragon'),
  ],
  [
    [
      Type.BreakThroughMain,
      Type.BreakThroughStage,
      Type.BreakThroughSuccessDlg,
      Type.BreakThroughFailDlg,
      Type.BreakThroughCloseDlg,
    ],
    atlas('MGBreakThrough'),
  ],
  [[Type.ComplainPlayerDlg], [['PageSetting']]],
];

/**
 * Each row is spread into one entry per type: the row of FirstRe and FirstReNew gives two entries,
 * both with PageReFirst. The entries of a row hold the same array, so changing it for one type
 * would change it for the others. A type listed in two rows would keep only the files of the later
 * one, as a Map overwrites equal keys. For a type in no row, get returns undefined. Without "as
 * const" the pairs would be typed as plain arrays, which the Map constructor doesn't accept.
 */
export const DialogLoadFui = {
  /** By dialog type. */
  loadFui: new Map(files.flatMap(([types, needed]) => types.map(type => [type, needed] as const))),
};
