/*
 * Lists past grabs in a pop-up window. Each display asks the server for the records, and the reply
 * triggers a draw from the node's list, which is what the rows are built from. One function words
 * each row from the player's side, and another turns its time into an age in days.
 */
import { CutName } from '../../../core/playerName';
import { services } from '../../../framework/services';
import { ownDayBegin } from '../../../framework/utils/calendar';
import { DAY_SECONDS } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { formatTimes, getTimeUnit2, timestampFormat } from '../../../framework/utils/times';
import { type GrabRecordsBean, ReqGrabRecordsMsg, ResGrabRecordsMsg } from '../../../protocol/soulFerry';
import { type FerryPart, outcomePicture } from './parts';
import { PopWindow } from './popWindow';

/** Whom the player has grabbed, and who him. */
export class RecordWindow extends PopWindow<FerryPart<'RecordWindow'>> {
  override initLogic() {
    this.ui.m_frame.m_title.text = lang('285');
    this.ui.m_list.rows<GrabRecordsBean>(drawRecord);
  }

  override onDisplay() {
    this.request(new ReqGrabRecordsMsg(), ResGrabRecordsMsg, () => this.draw());
  }

  draw() {
    this.ui.m_list.items = this.node.records;
  }
}

function drawRecord(record: GrabRecordsBean, row: FerryPart<'RecordRow'>) {
  const wasRobbed = record.robederId === services.data.CharactorInfo.personId;
  const hasLoot = record.items.length > 0;
  const time = 1000 * record.rcdTime;
  // A win is a grab that brought loot, or an attack on the player that took none.
  row.m_outcome.url = outcomePicture(wasRobbed !== hasLoot);
  row.m_story.ubb = wasRobbed
    ? lang(hasLoot ? '290' : '291', CutName(record.roberName))
    : lang(hasLoot ? '292' : '293', CutName(record.robederName));
  row.m_date.text = `${timestampFormat(time).replaceAll('-', '.')} ${formatTimes(time)}`;
  row.m_age.text = ageOf(record.rcdTime);
}

/** Counts the whole days before today began, on the clock that also shows the date. */
export function ageOf(seconds: number): string {
  // Seconds from the record to the start of today, so zero or less is today. A record 259199
  // seconds before midnight is 2.99 days back and reads as 2.
  const before = ownDayBegin(GameUtils.ServerTime) / 1000 - seconds;
  if (before > 2 * DAY_SECONDS) return Math.floor(before / DAY_SECONDS) + lang('289');
  return getTimeUnit2(before <= 0 ? 0 : before <= DAY_SECONDS ? 1 : 2);
}
