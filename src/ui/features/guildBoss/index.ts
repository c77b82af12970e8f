/*
 * Registers the feature's page and dialogs by name or type, each with a function that imports its
 * module, so a window's code is loaded only when that function runs.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

/**
 * The id is optional because both windows can be filled without one: they then ask for nothing and
 * show no ranking.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GuildBossHurtRank]: { bossId?: number };
    [Type.TopPlayerReward]: { bossId?: number };
  }
}

registerTabPage('GuildBossPage', () => import('./guildBossPage').then(m => m.GuildBossPage));
registerDialog(Type.GuildBossHurtRank, () => import('./guildBossHurtRank').then(m => m.GuildBossHurtRank));
registerDialog(Type.TopPlayerReward, () => import('./topPlayerReward').then(m => m.TopPlayerReward));
registerDialog(Type.GuildBossHurtDlg, () => import('./guildBossHurtDlg').then(m => m.GuildBossHurtDlg));
registerDialog(Type.GuildBossRewardDlg, () => import('./guildBossRewardDlg').then(m => m.GuildBossRewardDlg));
registerDialog(Type.SeasonRankDlg, () => import('./seasonRankDlg').then(m => m.SeasonRankDlg));
registerDialog(Type.CheerTipDlg, () => import('./cheerTipDlg').then(m => m.CheerTipDlg));
