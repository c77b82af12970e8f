/*
 * Shows the match of the current period with the odds and chips of both sides, and on a second tab
 * the guesses already placed. Display and taps on a tab go through showTab, model messages go
 * straight to refresh, and refresh reads everything anew from the arena and guess models. The
 * dialog itself keeps only the chosen tab. Guesses are requested on display and some time after a
 * new period begins.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { CHIP } from '../../../data/config/peakArena/topArenaProtoMgr';
import { MatchStage, TopArenaModel } from '../../../data/nodes/peakArena/topArenaModel';
import { TopGuessModel } from '../../../data/nodes/peakArena/topGuessModel';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { ResTopGuessInfoMsg, type TopGuessRecord } from '../../../protocol/topArena';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { dialog } from '../../framework/dialog';
import { setTap } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawBet, latestFirst } from './matchRow';
import { oddsText } from './odds';
import { offerOfBet } from './offerOfBet';
import { cardParts, drawPlayer, type Part } from './parts';

const View = layout(PagePeakArena, 'GuessCompWind', {
  frame: 'm_n0',
  tabs: 'm_n2',
  tab: 'm_ui',
  period: 'm_n4',
  countdownBack: 'm_n5',
  countdown: 'm_n6',
  caption: 'm_n7',
  upperTrim: 'm_n8',
  lowerTrim: 'm_n9',
  first: 'm_n14',
  second: 'm_n15',
  centre: 'm_n18',
  emptyText: 'm_n16',
  past: 'm_n1',
});
const Side = layout(PagePeakArena, 'GuessPlayer', { card: 'm_n1', rate: 'm_n2', price: 'm_n3', bet: 'm_n4' });

/**
 * The values serve both as positions in the list of tabs and as indexes of the tab controller.
 */
const Tab = { current: 0, past: 1 } as const;
/** A side can be guessed, or no guess is taken any more or yet, or it is the player's own opponent. */
const SideState = { open: 0, guessed: 1, opponent: 2 } as const;
/**
 * The wait between the message of a new period and the request for its guesses.
 */
const AFTER_NEXT_PERIOD = 2000;

/** The featured match with the chips that lie on each side, and all guesses of the season. */
export class PeakGuessComp extends dialog(View) {
  private _tag: number = Tab.current;

  override initLogic() {
    const { tabs, caption, first, second, past } = this.ui;
    this.title = PeakUtils.GetLangText_113004(0);
    caption.text = lang('113008');
    for (const [view, side] of [
      [first, 1],
      [second, 2],
    ] as const) {
      const { bet } = Side.parts(view);
      bet.title = PeakUtils.GetLangText_113007(1);
      // The match is looked up inside the function, so the offer is not tied to the record that
      // existed when the dialog was built.
      this.offers(bet, () => offerOfBet(side, this.match));
    }
    tabs.rows<string>((entry, tab, index) => {
      // An entry holds the title and the icon's file, parted by a comma: 'A,b.png' gives the title
      // A and the icon b.png under sysUrl.
      const [title, icon] = entry.split(',');
      tab.title = title;
      tab.m_icon.url = ResPath.sysUrl + icon;
      tab.m_state.selectedIndex = Number(index === this._tag);
      this.click(tab, () => {
        if (index !== this._tag) this.showTab(index);
      });
    });
    past.rows<TopGuessRecord>((record, row) => drawBet(row, record));
    const { MSG_UPDATE_ACTIVE, MSG_UPDATE_INFO, MSG_UPDATE_TIMER, MSG_NEXT_PERIOD } = TopArenaModel;
    for (const event of [
      MSG_UPDATE_ACTIVE,
      MSG_UPDATE_INFO,
      MSG_UPDATE_TIMER,
      TopGuessModel.MSG_UPDATE_GUESS,
    ])
      this.listen(event, this.refresh);
    this.listen(MSG_NEXT_PERIOD, () => this.later(AFTER_NEXT_PERIOD, this.askForGuesses));
  }

  override onOpen() {
    // A dialog opened again starts with the current match, whichever tab was chosen last.
    this._tag = Tab.current;
  }

  override onDisplay() {
    this.showTab(this._tag);
    this.askForGuesses();
  }

  override refresh() {
    const { topArena, topGuess } = services.data;
    const { ui } = this;
    const { period } = topArena.getData();
    const isCurrent = this._tag === Tab.current;
    // Null on the tab of past guesses too, which hides both sides there.
    const record = isCurrent ? this.match : null;
    const time = PeakUtils.TimeTxt;
    // Stays blank until the first answer with guesses has come, so the dialog does not report an
    // empty list too early.
    const emptyText = (key: string) => (hasTold(ResTopGuessInfoMsg) ? lang(key) : '');
    ui.countdownBack.visible = isCurrent && !!time;
    ui.first.visible = ui.second.visible = !!record;
    if (!isCurrent) {
      // filter returns a new array, so sorting in place leaves the order of the model's records
      // alone.
      const records = topGuess.getData().records.filter(({ guessWin }) => guessWin > 0);
      ui.past.items = records.sort(latestFirst);
      this.showCentre(false, records.length ? '' : emptyText('113015'));
      return;
    }
    ui.period.url = PeakUtils.GetPeriodIcon(period);
    ui.countdown.html = UBB2HTML(time);
    this.showCentre(!!record, record ? '' : emptyText('113014'));
    if (!record) return;
    this.drawSide(ui.first, record, 1);
    this.drawSide(ui.second, record, 2);
  }

  private get match(): TopGuessRecord | null {
    const { topArena, topGuess } = services.data;
    return topGuess.getRecord(topArena.getData().period);
  }

  private askForGuesses() {
    services.data.topGuess.reqTopGuessInfo();
  }

  private showTab(tab: number) {
    // Set before the tabs are filled, because each tab compares its index with _tag to mark itself
    // as chosen.
    this._tag = this.ui.tab.selectedIndex = tab;
    this.ui.tabs.items = langList('113006');
    this.refresh();
  }

  private showCentre(isVersus: boolean, emptyText: string) {
    const { upperTrim, lowerTrim, centre } = this.ui;
    upperTrim.visible = lowerTrim.visible = isVersus;
    this.ui.emptyText.text = emptyText;
    if (isVersus) Object.assign(centre, { url: `${ResPath.mainUrl}zhandou_vs.png`, x: 287, y: 552 });
    else Object.assign(centre, { url: emptyText && `${ResPath.UIPath}paihang_hbxhh.png`, x: 294, y: 603 });
  }

  private drawSide(view: Part<'GuessPlayer'>, record: TopGuessRecord, side: 1 | 2) {
    const { topArena, CharactorAllInfo } = services.data;
    const { card, rate, price } = Side.parts(view);
    const player = record[`player${side}`];
    const other = side === 1 ? record.player2 : record.player1;
    const chip = itemIconUrl(CHIP);
    const amount = shortNumberByUnit(record[`bet${side}`]);
    // Decided by the other side: if the player himself stands on side 1, side 2 is marked as his
    // opponent.
    const unguessed =
      other.info.playerId === CharactorAllInfo?.personId ? SideState.opponent : SideState.open;

    const isClosed = record.guessWin > 0 || topArena.nowMatchStage !== MatchStage.guess;
    // Closed betting comes first, so after a bet both sides show the guessed state, the opponent's
    // included.
    view.m_state.selectedIndex = isClosed ? SideState.guessed : unguessed;
    drawPlayer(cardParts(card), player.info);
    setTap(cardParts(card).head, () => PeakUtils.ShowPlayer(player));
    card.m_n4.url = chip;
    // Marks the side the bet lies on: a guessWin of 2 selects 1 on side 2 and 0 on side 1.
    card.m_coin.selectedIndex = Number(record.guessWin === side);
    rate.text = `${lang('113060')} ${oddsText(record[`rate${side}`])}`;
    price.html = UBB2HTML(`[img=42,42,0,middle]${chip}[/img]${amount}`);
  }
}
