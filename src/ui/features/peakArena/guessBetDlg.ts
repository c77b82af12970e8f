import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { CHIP } from '../../../data/config/peakArena/topArenaProtoMgr';
import { MatchStage } from '../../../data/nodes/peakArena/topArenaModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResTopGuessBetMsg } from '../../../protocol/topArena';
import { CountBar } from '../../common/countBar';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { BetPrompt } from './odds';
import { drawPlayer } from './parts';

const View = layout(PagePeakArena, 'GambleBetDlg', {
  frame: 'm_n0',
  head: 'm_n2',
  name: 'm_n3',
  server: 'm_n4',
  guild: 'm_guild',
  office: 'm_office',
  slider: 'm_n6',
  owned: 'm_n7',
  note: 'm_n8',
  bet: 'm_n9',
});

const HIGHEST_BET = 2000;
const chipsOwned = () => ItemProtoManager.Instance.getBagNumByMid(CHIP);

/** How many chips to bet on one side of the featured match. */
export class GuessBetDlg extends dialog(View) {
  override readonly renewal = 'closes';
  private amount!: CountBar;
  /** Of the match that is shown. */
  private period = 0;

  override initLogic() {
    const { slider, note, owned, bet } = this.ui;
    this.title = bet.title = PeakUtils.GetLangText_113007(0);
    note.html = lang('113027');
    this.amount = new CountBar(slider, () => {});
    this.offers(bet, () => ({
      costs: [{ id: CHIP, num: Math.max(this.amount.count, 1) }],
      priceField: owned,
      does: () => this.placeBet(),
    }));
    this.listen(ResTopGuessBetMsg, () => this.onHideSelf());
  }

  override fill([side]: readonly [side: number]) {
    const { topArena, topGuess } = services.data;
    this.refresh();
    this.period = topArena.getData().period;
    const record = topGuess.getRecord(this.period);
    if (record) drawPlayer(this.ui, (side === 1 ? record.player1 : record.player2).info);
  }

  /** The free chips may still be on their way when the player begins to bet. */
  override refresh() {
    this.amount.ask(Math.min(chipsOwned(), HIGHEST_BET));
    this.ui.owned.html = lang('106305', chipsOwned());
  }

  private placeBet() {
    const { topArena, topGuess } = services.data;
    // Left open until the next period, it would bet on somebody whom it has never shown.
    const isOpen = topArena.getData().period === this.period && topArena.nowMatchStage === MatchStage.guess;
    if (!isOpen) services.showPrompt(BetPrompt.closed);
    else topGuess.reqTopGuessBet(this.period, this.args[0], this.amount.count);
  }
}
