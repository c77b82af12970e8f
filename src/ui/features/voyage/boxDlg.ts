/*
 * Shows a closed chest for either a box event or a plain box id, and sends the matching request
 * when it is claimed. fill decides which: with an event, eventId is set and leads the claim; with
 * a plain id it is undefined, and only the map's box causes a request.
 */
import { MAP_BOX, q_voyage_box } from '../../../data/config/voyage/sailRobProtoMgr';
import { SailEvent } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { BoxBean, type ResUWEventsChangeMsg } from '../../../protocol/voyage';
import { ChestDialog } from '../../common/chestDialog';

/** A box from the sea, or that of a treasure map. */
export class BoxDlg extends ChestDialog {
  private eventId?: number;
  private boxId?: number;

  override initLogic() {
    super.initLogic();
    this.listen(SailRobModel.MSG_DEL_SAIL_EVTS, ({ ids }: ResUWEventsChangeMsg) => {
      const isGone = this.eventId !== undefined && ids.includes(this.eventId);
      // An opened box may leave the sea at once.
      if (isGone && !this.isOpening) this.onHideSelf();
    });
  }

  override fill(shown: SailEvent | number) {
    const isEvent = shown instanceof SailEvent;
    this.eventId = isEvent ? shown.id : undefined;
    // An event without a BoxBean leaves this undefined, and the chest is then drawn with id 0.
    this.boxId = isEvent ? (shown.info instanceof BoxBean ? shown.info.mId : undefined) : shown;
    const row = q_voyage_box.find(this.boxId);
    this.showClosed(this.boxId ?? 0, row ? lang(row.q_text) : '');
  }

  protected claim() {
    if (this.eventId !== undefined) services.data.sailRob.reqDoEvent(this.eventId);
    else if (this.boxId === MAP_BOX) services.data.sailRob.reqTreasureReward();
  }

  protected isNamed(name: string) {
    // parseInt reads a leading number, so '12' matches event or box 12. A name without one gives
    // NaN, which equals neither id, even when one is undefined.
    return [this.eventId, this.boxId].includes(Number.parseInt(name, 10));
  }
}
