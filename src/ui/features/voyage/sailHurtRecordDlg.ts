/*
 * Lists the rounds of a recorded plunder, with a button on each that opens its damage record. The
 * sides are first put in the order of the record, attacker on the left; each round's result is
 * then read for the left side and turned round where the player was the defender.
 */
import { sysPicture } from '../../../core/resPath';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import type { SailFightContext } from '../../../data/nodes/voyage/sailFights';
import { isDefenceReport } from '../../../data/nodes/voyage/sailRecords';
import { RoundResult } from '../../../data/replays/replayObject';
import { HurtData, type ModeData } from '../../../data/replays/resultData';
import { VideoFightUtil } from '../../../data/replays/videoFightUtil';
import { EndStatus } from '../../../data/zoneFights/endPanels';
import type { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { BaseEndPanelStatus } from '../../../protocol/zoneFight';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageResult } from '../../packages/PageResult';

const View = layout(PageResult, 'RoundRecords', { frame: 'm_n0', list: 'm_list' });

/** The rounds of a plunder, each with the way to its damage record. */
export class SailHurtRecordDlg extends dialog(View) {
  override fill(data: ModeData) {
    const { record, enemy, roleInfo, report } = data as SailFightContext;
    // Without a record there are no rounds, so title and list are left alone.
    if (!record) return;
    // The attacker of a record stands on the left.
    const hasDefended = !!report && isDefenceReport(report);
    // Without a report the player counts as the attacker and stands on the left.
    const [left, right] = hasDefended ? [new RoleInfo(enemy), roleInfo] : [roleInfo, new RoleInfo(enemy)];
    const results = VideoFightUtil.getRoundResults(record);
    this.title = lang('jsshtj');
    // Set on each fill, not once at the start, because the rows depend on the sides and results of
    // this record.
    this.ui.list.rows<ShowRecord[]>((injuries, row, index) => {
      // Results and injuries are matched by round index. A round without a result counts as not
      // won by the left.
      const leftWon = results[index]?.result === RoundResult.team1Won;
      // This status speaks for the left side, whoever that is, while the mark on the row speaks
      // for the player.
      const end = new BaseEndPanelStatus({ status: leftWon ? EndStatus.won : EndStatus.lost });
      // The player loses when the left wins and he defended, or when the left doesn't win and he
      // attacked. So a defender whose enemy won compares true with true and gets the losing icon;
      // an attacker who won compares true with false and gets the winning one.
      row.m_mark.url = sysPicture(leftWon === hasDefended ? 'jinji_icon_lose' : 'jinji_icon_win');
      row.m_title.text = lang('resultRound', index + 1);
      row.m_button.title = lang('resultDetails');
      this.click(row.m_button, () =>
        openDialog(
          DialogWindowType.WarResultHurtRcdWind,
          new HurtData(left, right, injuries, undefined, end),
          {
            others: CopyTypeName.sailRob,
          },
        ),
      );
    });
    this.ui.list.items = VideoFightUtil.getInjureRecordListFromVideo(record);
  }
}
