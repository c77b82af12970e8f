/*
 * Turns requests about bosses into open pages and questions. The pages open directly, while both
 * questions about the guild's sweep hand their next step to `ifConfirmed`, so that it depends on
 * the player's answer.
 */
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { lang, langList } from '../../../framework/utils/lang';
import { warpWords } from '../../../framework/utils/text';
import { alert, alertOK } from '../../framework/alerts';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { ifConfirmed } from '../askFirst';

const BOSS_TAB = 1;
/** What the guild's page is opened with for each of its bosses. */
const SUB_PAGE = { season: 0, copy: 1 } as const;

/** The windows to which the bosses' data leads. */
export const bossWindows = {
  openWorldBosses: () => openPage(PageUIType.worldBoss),

  // The ranking is not opened here but handed to `openPage` as a callback, which leaves its moment
  // to the page. `openGuildBoss('copy')` passes 1 as the argument and null as the callback.
  openGuildBoss(boss: keyof typeof SUB_PAGE, withRanking = false): void {
    const openPageCb = withRanking ? () => openDialog(DialogWindowType.GuildBossHurtDlg) : null;
    openPage(PageUIType.guild, BOSS_TAB, { args: SUB_PAGE[boss], openPageCb });
  },

  offerVipForGuildSweep(): void {
    const answer = ifConfirmed(() => openPage(PageUIType.vip, VIP_TAB));
    alertOK(lang('102217', VipProtoManager.Instance.sweep_viplv_guild), answer, { okTitle: lang('102209') });
  },

  confirmGuildSweep(bestDamage: string, bossName: string, sweep: () => void): void {
    // One text entry holds both parts, the title first. If it has no second part, the body is
    // empty instead of undefined when `warpWords` gets it.
    const [title, body = ''] = langList('107116');
    alert(warpWords(body, bestDamage, bossName), ifConfirmed(sweep), {
      title,
      okTitle: lang('sure'),
      cancelTitle: lang('cancel'),
    });
  },
};
