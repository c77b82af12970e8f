/*
 * Shows one match with its two players, the odds and stakes on each, the player's own bet and,
 * once decided, the result and a replay. `initLogic` sets the fixed texts and the clicks; `fill`
 * fetches the current record into `guess` and then runs the update methods, which all draw from
 * it. `sides` pairs the widgets of each player with the number 1 or 2 that also ends the record's
 * field names. The free chips and the comment switch have update methods of their own, because
 * they can change without a new record.
 */
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { CHIP, PEAK_COIN, TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { isReportId, knownWinner } from '../../../data/nodes/peakArena/peakRules';
import { MatchStage } from '../../../data/nodes/peakArena/topArenaModel';
import { GuessNotice } from '../../../data/nodes/peakArena/topGuessModel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor, inGreen, UBB2HTML } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { decimal } from '../../../platform/text/characters';
import { ReqPanelOpenReportMsg } from '../../../protocol/connection';
import { ResOpenFunPanelMsg } from '../../../protocol/functionOpen';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ResTopGuessInfoMsg, type TopGuessRecord } from '../../../protocol/topArena';
import { CONFIRMED } from '../../common/askFirst';
import { OpenPeakPageArgs, UIIndex } from '../../common/notices/reminders';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import * as UIFactory from '../../framework/uiFactory';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import { SetProcessRect } from '../../framework/utils/styling';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { betRateProgress, oddsText } from './odds';
import { offerOfBet } from './offerOfBet';
import { cardParts, drawPlayer, fullHeight, peakPicture } from './parts';

const View = layout(PagePeakArena, 'PageGuess', {
  top: 'm_n0',
  period: 'm_n5',
  stage: 'm_n8',
  first: 'm_n12',
  second: 'm_n13',
  upperTrim: 'm_n16',
  lowerTrim: 'm_n17',
  versusBack: 'm_n6',
  centre: 'm_centre',
  video: 'm_n2',
  result: 'm_n19',
  time: 'm_n18',
  bets: 'm_n14',
  records: 'm_n9',
  overview: 'm_n7',
  comment: 'm_n10',
  bulletSwitch: 'm_n11',
});
const Top = layout(PagePeakArena, 'GuessTop', { chip: 'm_n1', free: 'm_n2', exchange: 'm_n3', help: 'm_n4' });

const HELP = 1071;
const CHIP_TAKEN = 8;
/**
 * The values in these tables go into `selectedIndex`, so they have to agree with the states
 * defined in the package.
 */
const Centre = { versus: 0, fighting: 1, replay: 2 } as const;
const VideoLook = { replay: 1, fighting: 4 } as const;
const ButtonColour = { 1: 0, 2: 1, hasBet: 2 } as const;
const Mark = { open: 0, won: 1, lost: 2 } as const;

/** Asks whether the player wants to watch the featured match. */
export function offerReport(reportId: string, from: number): void {
  if (PeakUtils.inAutoFighting) return;
  UIFactory.alert(lang('113024'), answer => {
    if (answer === CONFIRMED) PeakUtils.autoPlayVideos(reportId, from);
  });
}

/** The featured match of the period, on which the player may bet. */
export class PeakPageGuess extends page(View) {
  /**
   * Null while there is no match to show. The update methods then blank or hide their parts.
   */
  private guess: TopGuessRecord | null = null;
  /**
   * Remembers that the page was opened to offer the replay, until a fill finds a report id to
   * offer.
   */
  private offersReport = false;

  override initLogic() {
    const { ui } = this;
    const top = Top.parts(ui.top);
    const { freeChip, subscriptionRatio } = TopArenaProtoMgr.Instance;
    const [chip, coin] = [CHIP, PEAK_COIN].map(PeakUtils.getItemHtmlIcon);
    top.free.html = UBB2HTML(lang('113051', rich(chip), rich(inGreen(freeChip))));
    top.exchange.html = UBB2HTML(`${inGreen(1)}${chip}= ${inGreen(decimal(subscriptionRatio))}${coin}`);
    ui.upperTrim.url = ui.lowerTrim.url = peakPicture('df_zs_z.png');
    ui.versusBack.url = `${ResPath.CommonUIPath}buzhen_vsdi.png`;
    ui.bets.m_n3.text = lang('113026');
    ui.records.title = lang('113028');
    ui.overview.title = lang('peakOverview');
    ui.comment.title = lang('113059');
    for (const { card, button, side } of this.sides) {
      card.m_n4.url = card.m_n6.url = itemIconUrl(CHIP);
      button.title = PeakUtils.GetLangText_113007(0);
      // The record is read at the click and not here, where it is still null, so a bet goes to the
      // match of the latest fill.
      this.offers(button, () => offerOfBet(side, this.guess));
    }
    this.click(top.help, () => showHelpDialog(HELP));
    this.click(ui.video, () => {
      if (this.reportId) PeakUtils.autoPlayVideos(this.reportId, UIIndex.GUESS);
    });
    this.click(ui.records, () => PeakUtils.showGuessRecordDlg(UIIndex.GUESS));
    this.click(ui.overview, () => openDialog(DialogWindowType.PeakGuessComp, null, { isModal: true }));
    this.click(ui.comment, PeakUtils.sendBulletDlg);
    this.click(ui.bulletSwitch, () => services.data.topGuess.reqChangeBulletState());
  }

  /**
   * Drops an offer left from an earlier showing and asks the server for fresh data. The chip is
   * drawn here because `fill` does not draw it.
   */
  override onDisplay() {
    this.offersReport = false;
    services.data.topArena.getData().clickGuess = 1;
    PeakUtils.ReqTopArenaInfo();
    this.ON_MSG_UPDATE_GUESS_FREE_CHIP();
  }

  /**
   * The chip may still be running the tween that marks it as free, so that is ended when the page
   * goes.
   */
  override onRemove() {
    UIFactory.clearSleTween(Top.parts(this.ui.top).chip);
  }

  override onResize() {
    if (this.hasParent) this.View!.height = fullHeight();
  }

  override fill(opening?: PageArgsVO | null) {
    if (!this.hasParent) return;
    const asked = opening?.args;
    if (asked instanceof OpenPeakPageArgs && asked.openGuessFightDetail) {
      // The request moves from the shared arguments into `offersReport`. Another fill with the
      // same arguments therefore does not ask again.
      asked.openGuessFightDetail = false;
      this.offersReport = true;
    }
    // Comes before the updates, which read `guess` and the getters built on it.
    this.guess = services.data.topGuess.queryRecordShouldShowNow();
    this.updatePlayers();
    this.updateTimeTxt();
    this.updateBetInfo();
    this.updateVideoBtn();
    this.updateGuessResult();
    this.updateBulletState();
    this.ui.period.url = this.guess ? PeakUtils.GetPeriodIcon(this.guess.period) : '';
    PeakUtils.setStageCom(this.ui.stage, UIIndex.GUESS);
    // Without a report id yet, `offersReport` stays set and a later fill makes the offer.
    if (!this.offersReport || !this.reportId) return;
    this.offersReport = false;
    offerReport(this.reportId, UIIndex.GUESS);
  }

  /**
   * Also called from outside `fill`, when the comment setting changes, hence its own check for a
   * parent.
   */
  updateBulletState() {
    if (!this.hasParent) return;
    const { enableBullet } = services.data.topGuess.getData();
    this.ui.bulletSwitch.title = lang(enableBullet ? '113058' : '113057');
    this.ui.bulletSwitch.m_icon.url = ResPath.sysUrl + (enableBullet ? 'df_icon_gb.png' : 'df_icon_kq.png');
  }

  /**
   * Draws the chip in one of three states: free to take, taken, or not yet known. It runs on
   * display and again whenever the state changes, and each run replaces the tap handler, whose
   * closure holds the `isFree` of that run.
   */
  ON_MSG_UPDATE_GUESS_FREE_CHIP() {
    const { chip } = Top.parts(this.ui.top);
    const isFree = services.data.topGuess.getData().freeChipState === 1;
    UIFactory.itemUI(chip, CHIP, { click: UIFactory.ItemClick.own });
    UIFactory.itemUICnt(chip, TopArenaProtoMgr.Instance.freeChip);
    // "Not free" counts as taken only after the server's message has arrived. Before that the chip
    // stays unmasked, so it does not look taken for want of data.
    const isTaken = !isFree && hasTold(ResOpenFunPanelMsg);
    UIFactory.itemUIMask(chip, isTaken ? CHIP_TAKEN : UIFactory.Overlay.none);
    if (isFree) UIFactory.itemSleTween(chip);
    else UIFactory.clearSleTween(chip);
    // A free chip is asked for from the server; otherwise the tap opens the item's dialog. A
    // player who owns none has no `item_s`, so a bare item with just the model id stands in for
    // it.
    const press = () => {
      this.playBtnSound();
      if (isFree) this.askForChips();
      else
        getItemDialogShow00(
          ItemProtoManager.Instance.getItemByMId(CHIP).item_s ?? new ItemInfo({ itemModelId: CHIP }),
          { showGetWays: false },
        );
    };
    UIFactory.setTap(chip, press);
  }

  /**
   * Only sends the request. The chip keeps its look until `ON_MSG_UPDATE_GUESS_FREE_CHIP` runs
   * again.
   */
  private askForChips() {
    this.MsgDispatcher.sendNetData(new ReqPanelOpenReportMsg({ funId: GuessNotice.freeChip, panelFlg: 1 }));
  }

  /**
   * `as const` keeps `side` as the literal 1 or 2, which lets the compiler check keys such as
   * `player1`, `bet1` and `rate1` built from it.
   */
  private get sides() {
    const { first, second, bets } = this.ui;
    const { m_n2: left, m_n3: right } = bets.m_n0;
    return [
      { side: 1, card: first, button: bets.m_n1, name: bets.m_n4, odds: bets.m_n6, share: left.m_bar },
      { side: 2, card: second, button: bets.m_n2, name: bets.m_n5, odds: bets.m_n7, share: right.m_bar },
    ] as const;
  }

  /** Nothing until there is a report. */
  private get reportId(): string | undefined {
    const id = this.guess?.reportId;
    return isReportId(id) ? id : undefined;
  }

  /**
   * 1 or 2 for the side that won, and 0 without a record or a known winner.
   */
  private get winner(): number {
    return this.guess ? knownWinner(this.guess) : 0;
  }

  private updatePlayers() {
    const { guess, winner } = this;
    for (const { card, side } of this.sides) {
      const parts = cardParts(card);
      const player = guess?.[`player${side}`];
      card.m_empty.selectedIndex = Number(!player);
      card.m_coin.selectedIndex = Number(guess?.guessWin === side);
      // With winner 2, card 1 shows `lost` and card 2 `won`. With 0 both stay `open`.
      card.m_win.selectedIndex = !winner ? Mark.open : winner === side ? Mark.won : Mark.lost;
      card.m_n8.text = String(guess?.[`bet${side}`] ?? '');
      if (player) drawPlayer(parts, player.info);
      else UIFactory.itemRoleHeadnil(parts.head);
      // The closure holds this very player, so the tap is renewed with each update. An empty seat
      // passes no handler.
      UIFactory.setTap(parts.head, player && (() => PeakUtils.ShowPlayer(player, 1)));
    }
  }

  /**
   * Without a match the whole panel is hidden and its parts keep their old contents. After a bet,
   * `guessWin` holds the side chosen; 0 means no bet.
   */
  private updateBetInfo() {
    const { guess } = this;
    this.ui.bets.visible = !!guess;
    if (!guess) return;
    const firstShare = betRateProgress(guess);
    this.ui.bets.m_flag.selectedIndex = guess.guessWin;
    for (const { side, button, name, odds, share } of this.sides) {
      // The two bars always add up to 100: a first share of 60 leaves 40 for the second.
      SetProcessRect(share, side === 1 ? firstShare : 100 - firstShare, 100);
      button.m_n1.visible = services.data.topArena.getData().redpoint_guess > 0;
      // Before a bet each button has the colour of its side, 0 or 1. After one both take 2,
      // whichever side was chosen.
      button.m_color.selectedIndex = ButtonColour[guess.guessWin ? 'hasBet' : side];
      name.text = CutName(guess[`player${side}`].info.playerName);
      odds.text = `${lang('113060')} ${oddsText(guess[`rate${side}`])}`;
    }
  }

  /**
   * Picks one of three texts: no bet, right or wrong. A bet on side 1 with winner 2 gives
   * '113055'. The text is withheld while the winner is 0, since any bet would otherwise read as
   * wrong.
   */
  private updateGuessResult() {
    const { winner } = this;
    const guessWin = this.guess?.guessWin ?? 0;
    const text = guessWin === 0 ? '113053' : guessWin === winner ? '113054' : '113055';
    this.ui.result.text = winner === 0 ? '' : lang(text);
  }

  /**
   * Explains why there is no match, so it is blank as soon as there is one. It is also blank until
   * the server has sent the guess data, when a missing record proves nothing yet.
   */
  private updateTimeTxt() {
    const { topArena, topGuess } = services.data;
    const isPaired = topGuess.flushTimeOverAndGuessCD && topGuess.getRecord(topArena.getData().period);
    const text = inColor(GlobalConst.BLUE_GRAY2, lang(isPaired ? '113056' : '113014'));
    this.ui.time.html = this.guess || !hasTold(ResTopGuessInfoMsg) ? '' : UBB2HTML(text);
  }

  /**
   * A replay needs both a report id and a winner other than 0, and it takes precedence over the
   * running fight. In every stage but the fight, an undecided match shows the versus look.
   */
  private updateVideoBtn() {
    const { centre, video } = this.ui;
    const isDecided = !!this.reportId && this.guess?.whoWin !== 0;
    const isFought = !!this.guess && services.data.topArena.nowMatchStage === MatchStage.fight;
    centre.selectedIndex = isDecided ? Centre.replay : isFought ? Centre.fighting : Centre.versus;
    video.m_type.selectedIndex = isDecided ? VideoLook.replay : VideoLook.fighting;
    video.title = lang(isDecided ? 'peakWatch' : 'peakFighting');
  }
}
