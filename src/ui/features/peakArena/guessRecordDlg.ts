/*
 * Lists the player's own bets, latest period first. The records are requested whenever the dialog
 * is displayed, and it redraws from the node's data on each update message. The view passed in at
 * opening travels on to each row, whose report button uses it.
 */
import { hasTold } from '../../../core/orders';
import { TopGuessModel } from '../../../data/nodes/peakArena/topGuessModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResTopGuessInfoMsg, type TopGuessRecord } from '../../../protocol/topArena';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { XiaoHuiHui } from '../../framework/widgets/xiaoHuiHui';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawBet, latestFirst } from './matchRow';

const View = layout(PagePeakArena, 'GuessRecordDlg', {
  frame: 'm_n0',
  list: 'm_n2',
  none: 'm_n3',
  empty: 'm_empty',
});

/** The player's bets, with what he has won and lost. */
export class GuessRecordDlg extends dialog(View) {
  /**
   * The row drawer reads this when a row is drawn, not when it is set up, so fill must store it
   * before it refreshes.
   */
  private from?: number;

  override initLogic() {
    this.title = lang('113028');
    new XiaoHuiHui(this.ui.none).setContent(lang('113015'));
    this.ui.list.rows<TopGuessRecord>((record, row) => drawBet(row, record, this.from));
    this.listen(TopGuessModel.MSG_UPDATE_GUESS, this.refresh);
  }

  override onDisplay() {
    services.data.topGuess.reqTopGuessInfo();
  }

  override fill([from]: readonly [from: number]) {
    this.from = from;
    this.refresh();
  }

  override refresh() {
    const { records } = services.data.topGuess.getData();
    // Records without a bet have a guessWin of 0 and are left out. The filter also makes a new
    // array, so the sort doesn't reorder the node's records.
    const bets = records.filter(({ guessWin }) => guessWin > 0).sort(latestFirst);
    this.ui.list.items = bets;
    // An empty list alone isn't enough: the notice waits until the answer has come, or it would
    // claim that there are no bets while they are still on their way.
    this.ui.empty.selectedIndex = Number(!bets.length && hasTold(ResTopGuessInfoMsg));
  }
}
