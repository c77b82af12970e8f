/*
 * Switches between the season's flag and the match views, following messages from the arena and
 * guess models. The listeners bound in initLogic hand most of them to PeakPageMain, while
 * ON_MSG_UPDATE_TIMER is the central redraw: it picks the state, passes the stored arguments on,
 * starts or stops the flying comments and, during a running match, calls onUpdate. That method
 * compares the stage with the last one seen to notice the end of the betting. An answer with guess
 * information starts the poll, which from then on schedules itself.
 */
import { GameConfig } from '../../../core/gameConfig';
import { WINNER_LEVEL } from '../../../data/nodes/peakArena/bracket';
import { isReportId } from '../../../data/nodes/peakArena/peakRules';
import { MatchStage, SessionState, TopArenaModel } from '../../../data/nodes/peakArena/topArenaModel';
import { TopGuessModel } from '../../../data/nodes/peakArena/topGuessModel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ResTopArenaInfoMsg, ResTopGuessInfoMsg } from '../../../protocol/topArena';
import { UIIndex } from '../../common/notices/reminders';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { setTextScale } from '../../framework/utils/styling';
import { openPeakFlowPathDlg, openPeakResultDlg } from '../../framework/utils/uiOpeners';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { fullHeight, peakPicture, seasonCountdown } from './parts';
import { PeakBulletCtrl } from './peakBulletCtrl';
import { offerReport } from './peakPageGuess';
import { PeakPageMain } from './peakPageMain';
import { StageTip } from './stageTip';

const View = layout(PagePeakArena, 'PeakPage_New', {
  flag: 'm_n0',
  flow: 'm_n1',
  troops: 'm_n2',
  main: 'm_n3',
  look: 'm_state',
});
const Flag = layout(PagePeakArena, 'Flag', {
  picture: 'm_n0',
  title: 'm_n4',
  caption: 'm_n7',
  placing: 'm_n8',
  about: 'm_n9',
  countdown: 'm_n11',
});

/**
 * The delay passed to later, after an answer with guesses as well as after each poll.
 */
const POLL = 5000;
/**
 * The wait for the featured report gives up on its eleventh look without a result.
 */
const REPORT_ATTEMPTS = 11;
/**
 * The wide form spans 207 to 513, the narrow one 76 to 312, which leaves room for the troops
 * button beside it.
 */
const FlowButton = { alone: { x: 207, width: 306 }, beside: { x: 76, width: 236 } } as const;

/** The season's flag while no match runs, and else the views of the matches, which it keeps up to date. */
export class NewPeakPage extends page(View) {
  private main!: PeakPageMain;
  private bullets!: PeakBulletCtrl;
  private tip?: StageTip;
  /**
   * Kept from the last fill, because each redraw by a timer message hands them to the main view
   * again.
   */
  private args: PageArgsVO | null = null;
  /** Outlives a showing: a fight that began while the page was closed is offered, too. */
  private lastStage?: number;
  /**
   * While this is true, onDisplay holds the guess request back and onUpdate opens no result. The
   * tip's callback resets it.
   */
  private waitStageTip = false;
  /** Each background fades in anew, so the flag's is set once. */
  private showsFlag = false;
  /** Owns the wait for the featured report, which goes on when the page leaves. */
  private readonly reportCheck = {};

  override initLogic() {
    const { flow, troops, main } = this.ui;
    const flag = Flag.parts(this.ui.flag);
    this.main = this.own(new PeakPageMain(() => this.args));
    this.main.setView(main);
    this.bullets = new PeakBulletCtrl(main.m_n7);
    flag.picture.url = peakPicture('df_qz.png');
    flag.title.text = lang('113047');
    flag.caption.text = lang('113048');
    flag.about.text = lang('113049');
    flow.title = lang('113045');
    troops.title = lang('113016');
    setTextScale(troops, 250);
    this.click(flow, openPeakFlowPathDlg);
    this.click(troops, PeakUtils.showTeamWind);

    // Whether it stands there at all follows from that, too.
    this.hideUntilTold(ResTopArenaInfoMsg, this.ui.flag, flow, troops);
    this.listen(services.data.onRPDataChange, this.ON_MSG_UPDATE_TIMER);
    this.listen(TopArenaModel.MSG_UPDATE_TIMER, this.ON_MSG_UPDATE_TIMER);
    // The arrow functions keep the main view as `this` in its own handlers.
    this.listen(TopArenaModel.MSG_UPDATE_INFO, () => this.main.ON_MSG_UPDATE_INFO());
    this.listen(TopArenaModel.MSG_UPDATE_ACTIVE, () => this.main.ON_MSG_UPDATE_ACTIVE());
    this.listen(TopArenaModel.MSG_UPDATE_GROUP, () => this.main.ON_MSG_UPDATE_GROUP());
    this.listen(TopArenaModel.MSG_NEXT_PERIOD, PeakUtils.ReqTopArenaInfo);
    this.listen(TopGuessModel.MSG_UPDATE_GUESS, this.ON_MSG_UPDATE_GUESS);
    this.listen(TopGuessModel.MSG_GUESS_BET, () => this.main.ON_MSG_GUESS_BET());
    this.listen(TopGuessModel.MSG_UPDATE_RATE, () => this.main.ON_MSG_GUESS_BET());
    this.listen(TopGuessModel.MSG_UPDATE_BULLET_STATE, this.ON_MSG_UPDATE_BULLET_STATE);
    this.listen(TopGuessModel.MSG_UPDATE_GUESS_FREE_CHIP, () => this.main.ON_MSG_UPDATE_GUESS_FREE_CHIP());
  }

  override onOpen() {
    services.data.topArena.clearShowData();
    this.main.forgetChoice();
    // Set before the tip is shown, so that the tip's callback can only come after it and its reset
    // is not overwritten.
    this.waitStageTip = services.data.topArena.hasMatchStarted;
    if (this.waitStageTip) this.showTip();
  }

  override onDisplay() {
    this.ON_MSG_UPDATE_BULLET_STATE();
    PeakUtils.ReqTopArenaInfo();
    // With a tip on display the request is made up for in the tip's callback.
    if (!this.waitStageTip) this.requestGuesses();
  }

  override onRemove() {
    this.main.onRemove();
    // Makes the next redraw with the flag send the background again.
    this.showsFlag = false;
    this.bullets.stop();
    this.tip?.clearTip();
  }

  override onDispose() {
    // The loop is registered under reportCheck and not under the page, so it has to be cleared by
    // that key.
    clock.clearAll(this.reportCheck);
    this.bullets.onDispose();
    this.tip?.dispose();
  }

  override onResize() {
    if (!this.hasParent) return;
    this.View!.height = fullHeight();
    this.main.onResize();
  }

  override fill(args: PageArgsVO | null) {
    // Stored first, since the redraw reads the arguments from the field.
    this.args = args;
    this.ON_MSG_UPDATE_TIMER();
  }

  private ON_MSG_UPDATE_TIMER() {
    // A message that arrives while the page is off the display changes nothing, not even
    // lastStage.
    if (!this.hasParent) return;
    const { topArena } = services.data;
    const { flow, troops, look } = this.ui;
    const flag = Flag.parts(this.ui.flag);
    look.selectedIndex = Number(topArena.hasMatchStarted);
    troops.visible = !PeakUtils.LvLimit && !topArena.hasMatchStarted;
    // At the level limit the troops button is hidden, so the flow button takes the wide form.
    Object.assign(flow, PeakUtils.LvLimit ? FlowButton.alone : FlowButton.beside);
    troops.m_redPoint.visible = topArena.getData().redpoint_team === 1;
    flag.placing.text = topArena.myMaxRank > 0 ? String(topArena.myMaxRank) : lang('nomingci');
    // The else branch runs on the first redraw with the flag only; later ones find showsFlag set.
    if (topArena.hasMatchStarted) this.main.performDisplay(this.args);
    else if (!this.showsFlag) {
      // The view that comes with the next season brings its background back.
      this.main.onRemove();
      this.main.forgetChoice();
      this.sendUIMsg(UIMsgType.background, peakPicture('df_bg1.png'), { AniBg: true, ignoreAnim: true });
    }
    // Falls back to false once a match has started, so the flag's return sets its background anew.
    this.showsFlag = !topArena.hasMatchStarted;
    this.runBullets();
    if (topArena.sessionState === SessionState.running && topArena.hasMatchStarted) this.onUpdate();
    flag.countdown.html = seasonCountdown('113019', ' ');
  }

  private ON_MSG_UPDATE_GUESS(message: unknown) {
    // Other guess messages redraw the main view without scheduling a poll.
    if (message instanceof ResTopGuessInfoMsg) this.later(POLL, this.poll);
    this.main.ON_MSG_UPDATE_GUESS();
  }

  private ON_MSG_UPDATE_BULLET_STATE() {
    this.runBullets();
    this.main.ON_MSG_UPDATE_BULLET_STATE();
  }

  private runBullets() {
    const { topArena, topGuess } = services.data;
    // Runs at every timer message; start returns at once when the comments are already flying.
    if (topArena.hasMatchStarted && topGuess.getData().enableBullet) this.bullets.start();
    else this.bullets.stop();
  }

  private poll() {
    if (services.data.topArena.hasMatchStarted) {
      PeakUtils.ReqTopArenaInfo();
      this.requestGuesses();
    }
    // Scheduled even while no match has started, so the requests resume by themselves when one
    // does.
    this.later(POLL, this.poll);
  }

  private requestGuesses() {
    const { topArena, topGuess } = services.data;
    topGuess.reqTopGuessInfo();
    // The rates are asked for only while the guess view is the current one.
    if (this.main.currentIndex === UIIndex.GUESS) topGuess.reqTopGuessRate(topArena.getData().period);
  }

  private showTip() {
    // One tip is made at the first need and shown again later. If the page has left before the
    // callback, only the flag is reset.
    this.tip ??= new StageTip(() => {
      this.waitStageTip = false;
      if (this.hasParent) this.requestGuesses();
    });
    this.tip.show(this.View!, services.data.topArena.nowMatchStage);
  }

  /** Watches for the end of the betting, and for the end of a period. */
  private onUpdate() {
    const { topArena } = services.data;
    const stage = topArena.nowMatchStage;
    // Needs both sides of the change: at the first call lastStage is undefined, so a page first
    // opened in mid-fight starts no wait.
    if (stage === MatchStage.fight && this.lastStage === MatchStage.guess) this.awaitFeaturedReport();
    this.lastStage = stage;

    const period = topArena.getData().lastFightPeriod;
    const showsRewards = GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.GetGiftTip);
    // Returning before the period is cleared leaves it in place, so a later timer message tries
    // again.
    if (this.waitStageTip || showsRewards || period <= 0) return;
    // Cleared before the dialog opens, so that the next timer message does not open it a second
    // time; `period` keeps the number for the callback.
    topArena.clearLastPeriod();
    openPeakResultDlg(period, () => {
      if (this.hasParent)
        this.main.changePage(period > WINNER_LEVEL ? UIIndex.FINALFIGHT : UIIndex.TEAMFIGHT, this.args);
    });
  }

  private awaitFeaturedReport() {
    const { topArena, topGuess } = services.data;
    let attempts = 0;
    // Ends an earlier wait, so that two loops never run under the same key.
    clock.clearAll(this.reportCheck);
    clock.loop(1000, this.reportCheck, () => {
      const record = topGuess.getRecord(topArena.getData().period);
      const isKnown = !!record && isReportId(record.reportId) && record.whoWin !== 0;
      // A known report stops the loop at once: found at the third look, it is handled once and
      // there is no fourth.
      if (isKnown || ++attempts === REPORT_ATTEMPTS) clock.clearAll(this.reportCheck);
      // The player may have gone into another fight meanwhile.
      if (!isKnown || services.engineState() === GameConfig.StateBattleTemp) return;
      const view = this.main.currentIndex;
      // Another window than that of the bet would be lost, with what he is typing there.
      const { uiSystem } = services;
      // An open bet window does not count as busy, so the replay may start over it.
      const isBusy = uiSystem.hasDialogOpening() && !uiSystem.hasDialogOpening(DialogWindowType.GuessBetDlg);
      if (view === UIIndex.GUESS && !isBusy) PeakUtils.autoPlayVideos(record.reportId, view);
      else offerReport(record.reportId, view);
    });
  }
}
