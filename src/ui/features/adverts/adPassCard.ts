/*
 * Lists the gifts of a table as rows with their rewards, what is left of them, a countdown and a
 * buy button. Each display forgets the old records and asks the server; the reply fills the
 * records by gift id and draws the list. If no reply comes in time, the list is drawn from the
 * table alone, and limited gifts then show neither count nor button. Once drawn, the rows are
 * redrawn every second, and the end of the nearest countdown leads to a new request.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { type AdGift, NEVER, q_view_ads_gift } from '../../../data/config/welfare/incentiveAdMgr';
import { showMoneyTxtById } from '../../../data/text/prices';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { numberPairs, rich } from '../../../framework/utils/text';
import { secondsOrOverdue, secondsUntil, secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import {
  ReqViewadsGiftInfosMsg,
  ResViewadsGiftInfosMsg,
  type ViewadsGiftInfo,
} from '../../../protocol/rewardedAds';
import type { ActivityView } from '../../common/activities/activityView';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { restButton } from '../../common/restButton';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { greenIfAny, REPLY_WAIT } from './parts';

const View = layout(PageNewActivity, 'passCard', { picture: 'm_n0', list: 'm_n1' });

/** Gifts for money beside the adverts. */
export class adPassCard extends innerPage(View) {
  /** None until the server has told how much of each was bought. */
  private records: Map<number, ViewadsGiftInfo> | undefined;

  override initLogic() {
    this.ui.list.rows<AdGift>((gift, row) => this.drawGift(gift, row));
    this.listen(ResViewadsGiftInfosMsg, ({ giftInfos }) => {
      // Replies are merged by gift id, so one that names a few gifts leaves the records of the
      // others as they were.
      this.records ??= new Map();
      for (const info of giftInfos) this.records.set(info.qId, info);
      this.draw();
    });
    this.every(SECOND, () => this.ui.list.redraw());
    this.whenOver(() => this.secondsToReset, this.ask);
  }

  override onDisplay() {
    // Back to undefined, not to an empty map: drawGift() takes an empty map for a reply and would
    // offer limited gifts as if none had been bought.
    this.records = undefined;
    this.ui.picture.url = `${ResPath.UIPath}hd_ggpass.jpg`;
    this.ask();
    this.later(REPLY_WAIT, this.draw);
  }

  /** Until the first of them. */
  private get secondsToReset(): number {
    // Zeros are dropped before the minimum is taken, or a gift with no time to wait for would hide
    // the others: 0, 50 and 20 give 20.
    const resets = [...(this.records?.values() ?? [])]
      .map(info => secondsOrOverdue(info.resetTimeTick))
      .filter(Boolean);
    // Math.min() of nothing is Infinity, hence the 0 for an empty list.
    return resets.length ? Math.min(...resets) : 0;
  }

  private ask() {
    this.MsgDispatcher.sendNetData(new ReqViewadsGiftInfosMsg());
  }

  private draw() {
    // A reply that comes early cancels the draw still waiting from onDisplay().
    clock.clear(this, this.draw);
    this.ui.list.items = q_view_ads_gift.values().toSorted((a, b) => a.q_id - b.q_id);
  }

  private drawGift(gift: AdGift, row: ActivityView<'passCardItem'>) {
    // A gift the server has not named counts as never bought and without a countdown.
    const { buyCnt = 0, resetTimeTick = 0n } = this.records?.get(gift.q_id) ?? {};
    const seconds = secondsUntil(resetTimeTick);
    const hasLimit = gift.q_limit !== NEVER;
    // Without a limit this number means nothing; the text made from it below stays hidden then.
    const left = gift.q_limit - buyCnt;
    const buy = row.m_n3;
    row.m_c1.selectedIndex = Number(seconds > 0 && gift.q_reset !== NEVER);
    rollRewards(row.m_n2, numberPairs(gift.q_reward));
    row.m_n4.text = gift.q_name;
    row.m_n5.visible = hasLimit && !!this.records;
    row.m_n5.html = lang('190002', rich(greenIfAny(left)));
    row.m_n6.html = `${ResPath.clockHTMLURL} ${secondToTimeStr(seconds)}`;
    buy.title = showMoneyTxtById(gift.q_recharge_id);
    // A gift without a limit can be bought at once. A limited one waits for the records and goes
    // when none is left: limit 3 with 3 bought gives 0 and hides the button.
    buy.visible = !hasLimit || (!!this.records && left > 0);
    this.click(buy, () => {
      restButton(buy, SECOND);
      SDKOperate.pay(gift.q_recharge_id, 0, gift.q_recharge_type);
    });
  }
}
