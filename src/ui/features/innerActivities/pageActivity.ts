import { ResPath } from '../../../core/resPath';
import { InnerActivityHandler } from '../../../data/nodes/activities/innerActivityHandler';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { endActivity } from '../../common/activities/activityEnd';
import { type Composite, createCommand } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { PageComposite } from '../../framework/pages/pageComposite';
import { pageBack } from '../../packages/places';
import { shownFunction } from './frameRules';
import { NewSevenDayTarget } from './newSevenDayTarget';
import { ServerTargetTask } from './serverTargetTask';
import { SevenDayPassion } from './sevenDayPassion';
import { SevenDayReward } from './sevenDayReward';
import { SevenDaySpurt } from './sevenDaySpurt';
import { SevenDayTarget } from './sevenDayTarget';

const PAGES: Readonly<Record<number, [type: new () => Composite, background?: string] | undefined>> = {
  3001: [SevenDayTarget],
  3003: [ServerTargetTask],
  3004: [NewSevenDayTarget],
  3005: [SevenDaySpurt, 'hd_yzcc_pic.jpg'],
  3006: [SevenDayReward, 'hd_7txs_bg.jpg'],
  3007: [SevenDayPassion],
};

/**
 * Shows one of the seven-day activities: that of the function it is given, else the first that is open. An
 * inner activity closes it when it ends.
 */
export class Page_Activity extends PageComposite {
  private key = -1;

  override initLogic() {
    // What has ended while the connection was lost, a login only leaves out.
    const { ADD_ACTIVITY_ID, CLOSE_ACTIVITY } = InnerActivityHandler;
    for (const event of [ADD_ACTIVITY_ID, CLOSE_ACTIVITY]) this.listen(event, this.closeWithActivity);
  }

  private closeWithActivity(): void {
    const inner = services.data.InnerActivity.getData();
    if (!inner.hasFunc(this.key) || inner.isOpen(this.key)) return;
    endActivity();
    this.onClose(PageUIType.sevenDays);
  }

  override performDisplay(data?: unknown, opening?: PageArgsVO | null): void {
    if (this.isDispose) return;
    const key = shownFunction(opening);
    this.key = key;
    const [type, picture] = PAGES[key] ?? [];
    if (type && !this._pages.get(key)) this._pages.set(key, createCommand(type));
    const chosen = this._pages.get(key);
    for (const page of this._pages.values()) if (page !== chosen) page.View?.removeSelf();
    // Before the page is shown, which may bring a background of its own.
    this.sendUIMsg(UIMsgType.background, picture ? ResPath.CommonUIPath + picture : '', { AniBg: true });
    if (chosen?.View && !chosen.hasParent) {
      chosen.View.y = pageBack.y;
      this.View!.add(chosen.View);
    }
    chosen?.performDisplay(data, opening);
  }
}
