/*
 * Plays the replay of a recorded fight and then leads through a result dialog back to the records.
 * `playVideo` remembers fight and record and fetches the replay; once it is there, the open page
 * and dialogs are closed and the fight starts with a callback for its end. That callback builds
 * the result from the replay and the recorded outcome, since no end message from a server is
 * involved. Closing the result opens the battle royale again, with the record list and the detail
 * on top if the season still allows it.
 */
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { BRRecordBean } from '../../../protocol/battleRoyale';
import { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { CopyTypeName } from '../../config/copyTypeName';
import { getEnemyByShowRecord } from '../../enemyInfo';
import { fetchReplay } from '../../replays/fetchRecord';
import type { ReplayObject } from '../../replays/replayObject';
import type { FightSide } from '../../replays/resultData';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import { EndStatus } from '../../zoneFights/endPanels';
import { clearResults } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import type { BattleRoyaleSeason } from './season';

const WON = 1;
export const DefenderType = { player: 0, mine: 1, rogue: 2 } as const;

/** One fight of a record. */
export interface RecordedRound {
  /** The id of its replay. */
  video: string;
  /** `result` is 1 when he won. */
  attacker: { role: FightSide; result: number };
  defender: { type: number; role?: FightSide };
}

/** Replays a fight, shows its result and leads back to the records. */
export class BattleRoyaleFightRecord {
  /** The record from whose detail the player came. */
  private m_record?: BRRecordBean;
  /**
   * The last fight asked for, used when `playVideo` is called without one.
   */
  private m_fightInfo?: RecordedRound;

  constructor(private readonly season: BattleRoyaleSeason) {}

  /** Without a fight, the last one is played again. */
  playVideo(_recordId?: string, fight = this.m_fightInfo, record = this.m_record): void {
    // Omitted arguments fall back to the remembered values, so a replay can be repeated without
    // naming fight or record again. If nothing was ever played, there is no fight and the method
    // ends.
    this.m_record = record;
    this.m_fightInfo = fight;
    if (!fight) return;
    // Page and dialogs are closed only once the replay has come, so a failed fetch leaves the
    // player where he was.
    fetchReplay(fight.video, (_id, replay) => {
      if (replay) this.onPlayFightVideo(fight, replay);
    });
  }

  private onPlayFightVideo(fight: RecordedRound, replay: ReplayObject): void {
    services.sendUIMsg(UIMsgType.closePage, PageUIType.battleRoyale);
    closeDialogByType(DialogWindowType.BattleRoyaleRecordDlg);
    closeDialogByType(DialogWindowType.BattleRoyaleFightDetailDlg);
    clearResults();
    // The callback holds this fight and replay itself, so its result does not depend on what
    // `m_fightInfo` says by then.
    const onFinish = () => this.onPlayVideoFinish(fight, replay);
    const args = { replay, onFinish, onLoaded: closeAll, showsLoading: false, canLeave: true };
    // Mines and rogues both go the PVE way; only a player as defender makes it PVP.
    if (fight.defender.type === DefenderType.player) fights.handler?.onPlayFightVideoBattleRoyalePVP(args);
    else fights.handler?.onPlayFightVideoBattleRoyalePVE(args);
  }

  private onPlayVideoFinish(fight: RecordedRound, replay: ReplayObject): void {
    const { video, attacker, defender } = fight;
    const rows = VideoFightUtil.getInjureRecordsFromVideo(replay);
    // Only a defending player is sure to have a role in the record. For the others the enemy is
    // worked out from the replay's rows.
    const target = defender.type === DefenderType.player ? defender.role : getEnemyByShowRecord(rows);
    const others = {
      recordId: video,
      EUIWnd: DialogWindowType.WarResultHurtRcdWind,
      self: attacker.role,
      target,
    };
    const result = warResult(CopyTypeName.copyBattleRoyale, this.getServerData(fight), rows, others);
    showResultDialog(ofReport(true, result), () =>
      services.windows.openBattleRoyale(() => this.backToRecords()),
    );
  }

  /**
   * Stands in for the panel message a real fight would bring. The outcome is told from the
   * attacker's side: a result of 1 gives won, anything else lost.
   */
  private getServerData({ attacker }: RecordedRound): ResEndPanelBaseMsg {
    const panel = new ResEndPanelBaseMsg();
    panel.panelInfo.zoneModelId = CopyTypeName.copyBattleRoyale;
    panel.panelInfo.status = attacker.result === WON ? EndStatus.won : EndStatus.lost;
    return panel;
  }

  private backToRecords(): void {
    // Asked on the way back and not at the start, because the season may have moved on while the
    // replay ran.
    if (this.season.isBeforePlay) return;
    services.openDialog(DialogWindowType.BattleRoyaleRecordDlg, {});
    // Opened after the list, so that closing the detail leads back to it. Without a remembered
    // record the list stands alone.
    if (this.m_record)
      services.openDialog(DialogWindowType.BattleRoyaleFightDetailDlg, { args: this.m_record });
  }
}
