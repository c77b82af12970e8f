import { fights } from '../../../core/fights';
import type { ElementCounts, ShowRecord } from '../../../fight/records';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.FightHaloTips]: [counts: ElementCounts] | null;
    [Type.FightBuffTipsPanel]: [import('../../common/smallWindows/commonBuffDlg').CommonBuffParam];
    [Type.GuildBossBuffDialog]: [readonly import('./guildBossBuffDialog').GuildBossBuff[]];
    [Type.HurtStatisitcs]: readonly ShowRecord[];
  }
}

fights.loadPage = () => import('./offerBattlePage').then(m => m.offerBattlePage());

registerDialog(Type.FightHaloTips, () => import('./fightHaloTips').then(m => m.FightHaloTips));
registerDialog(Type.FightBuffPanel, () => import('./fightBuffPanel').then(m => m.FightBuffPanel));
registerDialog(Type.FightBuffTipsPanel, () =>
  import('../../common/smallWindows/commonBuffDlg').then(m => m.CommonBuffDlg),
);
registerDialog(Type.GuildBossBuffDialog, () =>
  import('./guildBossBuffDialog').then(m => m.GuildBossBuffDialog),
);
registerDialog(Type.HurtStatisitcs, () => import('./hurtStatisitcs').then(m => m.HurtStatisitcs));
