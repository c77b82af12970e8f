/*
 * Registers the guild's page, tabs and dialogs and declares which arguments some of the dialogs
 * take. Each registration holds a function with a dynamic import, so registering a screen does not
 * load its module yet. The dialogs for members are also collected in a list, which is the set to
 * close when the player has no guild. Two network listeners watch for that case and pass the guild
 * id to one common function.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import { guildRules } from './frameRules';

/**
 * Adds to an interface of the registry's side, so that the compiler knows the argument of each
 * dialog named here. The inline `import(...)` types vanish when compiled and load nothing.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** 1 renames the player's guild. */
    [Type.CreatGuildDlg]: number | null;
    [Type.RedPkgTipDialog]: import('../../../protocol/guildHelp').GuildRedPacketBean;
    /** The packet's id. */
    [Type.GuildPkgResult]: bigint;
    /**
     * A tuple of one, to match `fill([param])` in the dialog: the parameter object has to be
     * wrapped in an array when the dialog is opened. The next two entries follow the same form.
     */
    [Type.SelectGodPieceDlg]: [import('./help/selectGodPieceDlg').SelectGodPieceParam];
    [Type.ConfirmSelectDlg]: [import('./help/confirmSelectDlg').ConfirmSelectDlgParam];
    [Type.HelpOtherDlg]: [import('../../common/chat/helpParams').HelpOtherDlgParam];
    [Type.GuildAssGodDlg]: import('../../../protocol/mercenaries').MercSimpleInfo;
  }
}

registerPage(PageUIType.guild, () => import('./pageGuildCmd').then(m => m.Page_GuildCmd), guildRules);
// Tab pages are registered under a plain string, not a `PageUIType`, so the compiler does not tie
// this name to that enum.
registerTabPage('GuildPageCtrl', () => import('./guildPageCtrl').then(m => m.GuildPageCtrl));
registerTabPage('GuildSkills', () => import('./guildSkills').then(m => m.GuildSkills));
registerTabPage('GuildAssGods', () => import('./lending/guildAssGods').then(m => m.GuildAssGods));

// This dialog and the next are not collected in `forMembers`, so they stay open when the guild is
// lost.
registerDialog(Type.CreatGuildDlg, () => import('./creatGuildDlg').then(m => m.CreatGuildDlg));
registerDialog(Type.GuildPkgResult, () => import('./packets/guildPkgResult').then(m => m.GuildPkgResult));

/** They close when the player leaves his guild, or is expelled. */
const forMembers = [
  registerDialog(Type.GuildApplyDlg, () => import('./guildApplyDlg').then(m => m.GuildApplyDlg)),
  registerDialog(Type.GuildDetailDlg, () => import('./guildDetailDlg').then(m => m.GuildDetailDlg)),
  registerDialog(Type.GuildSetDlg, () => import('./guildSetDlg').then(m => m.GuildSetDlg)),
  registerDialog(Type.GuildTreeDialog, () => import('./guildTree').then(m => m.GuildTree)),
  registerDialog(Type.GuildRuleDlg, () => import('./guildRuleDlg').then(m => m.GuildRuleDlg)),
  registerDialog(Type.GuildJournalDlg, () => import('./guildJournalDlg').then(m => m.GuildJournalDlg)),
  registerDialog(Type.GuildRedPkg, () => import('./packets/guildRedPkg').then(m => m.GuildRedPkg)),
  registerDialog(Type.RedPkgTipDialog, () =>
    import('./packets/redPkgTipDialog').then(m => m.RedPkgTipDialog),
  ),
  registerDialog(Type.SelectGodPieceDlg, () =>
    import('./help/selectGodPieceDlg').then(m => m.SelectGodPieceDlg),
  ),
  registerDialog(Type.ConfirmSelectDlg, () =>
    import('./help/confirmSelectDlg').then(m => m.ConfirmSelectDlg),
  ),
  registerDialog(Type.HelpOtherDlg, () => import('./help/helpOtherDlg').then(m => m.HelpOtherDlg)),
  registerDialog(Type.GuildAssGodDlg, () => import('./lending/guildAssGodDlg').then(m => m.GuildAssGodDlg)),
  registerDialog(Type.GuildAssGodMgrDlg, () =>
    import('./lending/guildAssGodMgrDlg').then(m => m.GuildAssGodMgrDlg),
  ),
  registerDialog(Type.GuildAssGodRevDlg, () =>
    import('./lending/guildAssGodRevDlg').then(m => m.GuildAssGodRevDlg),
  ),
];
/**
 * A bigint of 0n is falsy and stands for having no guild: 0n closes the dialogs one after the
 * other, while 5n does nothing. The loop relies on `registerDialog` returning the type it has
 * registered.
 */
const closeWithout = (guildId: bigint) => {
  if (!guildId) for (const type of forMembers) closeDialogByType(type);
};
// The two messages name the id differently, `guildId` here and `guild` in the player's info, so
// each listener unpacks its own field before the common function is called.
MsgDispatcher.Instance.addNetListen(forMembers, ({ guildId }) => closeWithout(guildId), ResGuildIdAndNameMsg);
// Who was expelled while the connection was lost learns it with the login.
MsgDispatcher.Instance.addNetListen(forMembers, ({ guild }) => closeWithout(guild), ResMyPlayerInfoMsg);
