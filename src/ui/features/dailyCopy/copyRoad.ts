/*
 * Leads the player through a daily copy, by fight or by sweep, up to the window with the result. A
 * CopyRoad joins the zone, plays the fight on the client, reports its outcome and shows the panel
 * that comes back; from there it joins again or follows the link to the daily copies. A sweep
 * reports its request at once and has no fight. Both use the same module-wide ZoneFight, and both
 * ask for the zone's counts afterwards.
 */
import { closeAll } from '../../../core/dialogs';
import type { Difficulty } from '../../../data/config/copies/dailyCopies';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import type { EndPanelMsg } from '../../../data/zoneFights/endPanels';
import { NextFight, showResultDialog, warResult } from '../../../data/zoneFights/warResult';
import { type Entered, ZoneFight } from '../../../data/zoneFights/zoneFight';
import type { WingFightArguments } from '../../../fight/modes/wingFightAdapter';
import type { ShowRecord } from '../../../fight/records';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  ReqJoinWingFBMsg,
  ReqWingEndFinalAddExpMsg,
  ReqWingPanelInfoMsg,
  ReqWinWingFBMsg,
} from '../../../protocol/copies';
import type { WireMessage } from '../../../protocol/wire';
import { ResOnEnterSglZoneMsg } from '../../../protocol/zoneFight';
import type { DialogWindowVO } from '../../framework/dialogVo';
import { link_Click } from '../../framework/utils/links';
import { DailyCopyCmd } from './dailyCopyCmd';

const DAILY_COPIES_LINK = 'panel_149';

/**
 * Lives as long as the module and not as long as a dialog, so an answer still finds its handler
 * after the window that asked has closed.
 */
const road = new ZoneFight();

/** The node keeps the answer, and tells the screens. */
const askForCounts = (zoneId: number) =>
  MsgDispatcher.Instance.sendNetData(new ReqWingPanelInfoMsg({ zoneId }));

/** What it has brought is shown, though the player has closed its window meanwhile. */
export function sweep(zoneId: number, request: WireMessage): void {
  road.report(request, panel => {
    // The counts are asked for twice: right after the result is put up, and again from the
    // callback given to the result window.
    showResultDialog(warResult(zoneId, panel, null, { sweep: true }), () => askForCounts(zoneId));
    askForCounts(zoneId);
  });
}

/** One difficulty's way from the formation window to the result. It outlives the dialog, which closes for the fight. */
export class CopyRoad {
  /**
   * The dialog is the one to reopen when the list of copies is next displayed; null reopens
   * nothing.
   */
  constructor(
    private readonly zoneId: number,
    private readonly difficulty: Difficulty,
    private readonly dialog: DialogWindowVO | null,
  ) {}

  join(): void {
    const { zoneId, difficulty } = this;
    // Waves are separated by semicolons, and the formation page is told of the enemies of the
    // first alone: from 12;13 it takes 12.
    const [firstWave] = difficulty.q_mon_info.split(';');
    road.join(new ReqJoinWingFBMsg({ zoneId, FBIndex: difficulty.q_difficulty }), () => ({
      page: SelectGodPageParam.buildEnemyInfo(CopyAllProtoManager.Instance.getEnemys(firstWave)),
      onEntered: entered => {
        road.check();
        // The fight is set up from what entering has brought, so play receives entered from this
        // closure.
        road.clientFight([ResOnEnterSglZoneMsg], () => this.play(entered));
      },
    }));
  }

  private play(entered: Entered): void {
    const { zoneId, difficulty } = this;
    // Takes the records when the fight ends and the panel when the report is answered, so that
    // showResult has both.
    const show = (records: ShowRecord[]) => (panel: EndPanelMsg) => this.showResult(panel, records);
    const args: WingFightArguments = {
      ...entered,
      difficulty,
      // A victory is reported with its own request, a defeat through reportLoss; both answers end
      // in the same result window.
      onFinish: (isWon, records) => {
        if (isWon) road.report(new ReqWinWingFBMsg({ zoneId }), show(records));
        else road.reportLoss(show(records));
      },
      // A fight that runs out of time reports the experience gained. BigInt throws on a fraction,
      // so that number has to be whole.
      onTimeOver: (experience, records) =>
        road.report(new ReqWingEndFinalAddExpMsg({ zoneId, nFinalExp: BigInt(experience) }), show(records)),
    };
    MsgDispatcher.Instance.sendEvent(Message.Wing_COPY_FIGHT, args);
    // Left in a static field because closeAll is about to close the dialog; DailyCopyCmd takes it
    // from there when it is displayed again.
    DailyCopyCmd.lastOpenDailyCopy = this.dialog;
    closeAll();
  }

  private showResult(panel: EndPanelMsg, records: ShowRecord[]): void {
    const result = warResult(this.zoneId, panel, records, { sweep: false, proto: this.difficulty });
    showResultDialog(result, () => {
      askForCounts(this.zoneId);
      // Any state but none joins once more with this road's own zone and difficulty, which never
      // change.
      if (result.nextFightState === NextFight.none) link_Click(DAILY_COPIES_LINK);
      else this.join();
    });
  }
}
