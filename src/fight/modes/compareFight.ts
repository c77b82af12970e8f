/*
 * Fights a friendly duel on the client and shows its result. The adapter fills it through
 * setCopyInfo and loads team 2 from the message kept here. Once the outcome is decided, the
 * records go out, the starter of the duel is told, and the server is asked for an end panel.
 * Either its answer or a timer opens the dialog, whichever comes first. Fallen enemies are kept
 * aside until the fight is deleted.
 */
import { askServer, orders } from '../../core/orders';
import { CutName } from '../../core/playerName';
import { D3Const } from '../../d3/core/d3Const';
import { q_arena } from '../../data/config/arenas/arenaProtoManager';
import { CopyTypeName } from '../../data/config/copyTypeName';
import type { CompareArguments } from '../../data/nodes/arenas/compareNotes';
import { END_PANELS, type EndPanelMsg, EndStatus, endPanelOfReport } from '../../data/zoneFights/endPanels';
import type { PageType } from '../../framework/pageUIType';
import { PageUIType } from '../../framework/pageUIType';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { ReqWinCompareMsg } from '../../protocol/relations';
import { ReqSglZoneFailMsg, type ResSglGodElfsMsg } from '../../protocol/zoneFight';
import type { Outcome } from '../base/fightEnding';
import { GameCenter } from '../entry/gameCenter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyFight } from '../zone/copyFight';
import { EndType } from '../zone/endRecord';

/**
 * The row of q_arena that holds the time limit.
 */
const ARENA = 1;
const USUAL_SECONDS = 90;
/** Milliseconds after which the result is shown without the server's word: nothing is at stake in a duel. */
const RESULT_PATIENCE = 6000;
/** By where the duel was started: the arena, the rankings, the friends. */
const RETURN_PAGES: Readonly<Record<number, PageType | undefined>> = {
  1: PageUIType.arenaHall,
  2: PageUIType.rank,
  3: PageUIType.society,
};

/** A friendly duel against another player's troop, which the client fights. */
export class CompareFight extends CopyFight {
  protected override readonly endsByDeaths = true;
  /**
   * Read by the adapter when it loads team 2, so it must be set before the loading starts.
   */
  _godElfsMessage?: ResSglGodElfsMsg;
  private _playerInfo?: CompareArguments['playerInfo'];
  private _enemyRole?: CompareArguments['enemyRole'];
  private _onFinish?: CompareArguments['onFinish'];
  private m_from = 0;
  /** Those of team 2 who have fallen, and are in no team any more. */
  private readonly fallen: Player3D[] = [];

  setCopyInfo({ playerInfo, godElfs, onFinish, from, enemyRole }: CompareArguments) {
    this._playerInfo = playerInfo;
    this._godElfsMessage = godElfs;
    this._onFinish = onFinish;
    this.m_from = from;
    this._enemyRole = enemyRole;
  }

  override beginFight() {
    const { page } = fightScreen;
    this.bars.updateGodInfo(false);
    this.bars.setFightMaxHpCount(1);
    this.bars.startUpdateUIHp();
    this.bars.countHpMaxTeam1();
    this.bars.countHpMaxTeam2();
    page.setEnemyName(CutName(this._playerInfo?.name ?? ''));
    page.setLeaveDialogTxt(null, lang('102224'));
    this.showLimitTime();
    super.beginFight();
    page.dragonSkill.showAll();
  }

  showLimitTime() {
    // A missing row gives NaN; that and a limit of 0 both fall back to 90 seconds.
    this.countdown.beginUILimitTime(Number(q_arena.find(ARENA)?.q_sglzone_limit_time) || USUAL_SECONDS);
  }

  override handleTeam2Die(god: Player3D) {
    // Out of the team at once, so that he no longer counts among the living, but not deleted yet:
    // onDelete does that from the list.
    this.field.getPlayerManager()?.removePlayer(god);
    this.fallen.push(god);
  }

  override onDecided(outcome: Outcome) {
    this.sendFightEndCheckInfoOnCopy();
    this.countdown.stopUILimitTime();
    this.sendEndRecord(outcome === 'won' ? EndType.won : outcome === 'left' ? EndType.left : EndType.other);
    // The injury records are built when this runs, so for a lost duel after the delay.
    const finish = () =>
      this.onFinish(outcome === 'won', this.reports.buildInjureRecord(), outcome === 'left');
    // A loss shows its result after a pause, and onFightOver below runs first; with the other
    // outcomes it runs after finish.
    if (outcome === 'lost') clock.once(D3Const.OVER_FIGHT_DELAY, this, finish);
    else finish();
    this.onFightOver();
  }

  override onServerTimeOver() {
    this.onUILimitTimeOver();
  }

  onFinish(isWon: boolean, records: ShowRecord[], hasLeft = false) {
    // The answer and the timer both end here. Whichever comes first clears the timer and gives up
    // the order, so the dialog doesn't open twice.
    const show = (panel: EndPanelMsg) => {
      clock.clear(this, giveUp);
      orders.leave(this);
      this._openResultDialog(panel, records, hasLeft);
    };
    // Makes up a panel from the client's own outcome.
    const giveUp = () =>
      show(
        endPanelOfReport({ status: isWon ? EndStatus.won : EndStatus.lost, zoneModelId: this.zoneModelId }),
      );
    // Started before the question is sent, so that show finds a timer to clear however soon the
    // answer comes.
    clock.once(RESULT_PATIENCE, this, giveUp);
    // Whatever isn't a win, leaving included, is reported as a failure.
    askServer(this, isWon ? new ReqWinCompareMsg() : new ReqSglZoneFailMsg(), END_PANELS, show);
    // Told at once, without waiting for the panel.
    this._onFinish?.(isWon, records);
  }

  _openResultDialog(panel: EndPanelMsg, records: ShowRecord[], hasLeft = false) {
    const { results } = fightScreen;
    const others = { role: this._playerInfo, enemy: this._enemyRole };
    const result = results.getWarResultVO(CopyTypeName.copyCompareNotes, panel, records, others);
    // An origin other than 1, 2 or 3 has no page, and closing the dialog then opens nothing.
    const page = RETURN_PAGES[this.m_from];
    if (result) results.openWarResult(result, () => page && results.openPage(page), hasLeft);
  }

  override onDelete() {
    if (this.isDeleted) return;
    // Undoes what the adapter forced in makeFight. The check above keeps a second call from
    // restoring again.
    GameCenter.restoreAutoUseBigSkill();
    // The splice empties the list while handing over its gods.
    for (const god of this.fallen.splice(0)) if (!god.isDeleted) god.onDelete();
    super.onDelete();
  }
}
