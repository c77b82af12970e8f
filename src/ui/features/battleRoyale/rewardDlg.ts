/*
 * Shows the rewards by place in one list, which the tabs for players and guilds share. The
 * renderer is set once in `initLogic`, and a change of tab swaps only the table behind the list.
 * The selected index of `kind` is the sole memory of the open tab.
 */
import { parseNumbers } from '../../../data/config/battleRoyale/rules';
import {
  q_battleroyal_lengio_rank_award,
  q_battleroyal_single_rank_award,
  type RankAward,
} from '../../../data/config/battleRoyale/tables';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageBattleRoyale } from '../../packages/PageBattleRoyale';

const View = layout(PageBattleRoyale, 'BattleRoyaleRewardDlg', {
  frame: 'm_bgCom',
  kind: 'm_kind',
  players: 'm_players',
  guilds: 'm_guilds',
  awards: 'm_awards',
});

/** What the places of a season bring, to players and to guilds. */
export class BattleRoyaleRewardDlg extends dialog(View) {
  override initLogic() {
    const { players, guilds, awards } = this.ui;
    this.title = lang('royaleRewards');
    for (const [tab, button] of [players, guilds].entries()) {
      button.title = langList('royaleRewardOf')[tab];
      this.click(button, () => this.showTab(tab));
    }
    awards.rows<RankAward>(({ q_rank, q_awards }, row) => {
      // The set drops a repeated number: 3 and 3 read "3", while 4 and 10 read "4-10".
      row.m_rank.text = [...new Set(parseNumbers(q_rank))].join('-');
      rollRewards(row.m_rewards, numberPairs(q_awards));
    });
  }

  override fill(tab = 0) {
    // Only the first fill heeds the tab it is given; later ones keep the tab the player last
    // chose.
    this.showTab(this.isFirstFill ? tab : this.ui.kind.selectedIndex);
  }

  private showTab(tab: number) {
    this.ui.kind.selectedIndex = tab;
    this.ui.awards.items = (tab ? q_battleroyal_lengio_rank_award : q_battleroyal_single_rank_award).values();
  }
}
