/*
 * Lists the rewards that unlock as the time online grows, and counts down to the next. There are
 * two ways to draw: refresh hands the list its rows, while countDown only redraws them with the
 * button and the time, and books itself again each second while a reward lies ahead. Claims go to
 * GiftPackNode with refresh as their callback.
 */
import { hasTold } from '../../../../core/orders';
import { ResPath } from '../../../../core/resPath';
import { tutorial } from '../../../../core/tutorial';
import { GiftPackProtoManager, type OnlineReward } from '../../../../data/config/giftPackProtoManager';
import { ALL_REWARDS, Rating } from '../../../../data/nodes/welfare/onlineRewards';
import { Message } from '../../../../framework/message';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { lang } from '../../../../framework/utils/lang';
import { inGreen } from '../../../../framework/utils/markup';
import { GetNumArray } from '../../../../framework/utils/text';
import { toDateTime } from '../../../../framework/utils/times';
import { clock } from '../../../../platform/clock';
import { ResOnlineRewardInfoMsg } from '../../../../protocol/benefits';
import { dialog } from '../../../framework/dialog';
import { Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { drawOnlineReward, showItemInfo } from './onlineReward';

const View = layout(CommonCom, 'OnLineGift', {
  back: 'm_n0',
  heading: 'm_title',
  shut: 'm_n1',
  list: 'm_n2',
  claimAll: 'm_n3',
  time: 'm_n4',
});

const GuideCode = { closed: 100074, claimedAll: 100075 } as const;
const NOTHING_TO_CLAIM = 139001;

const node = () => services.data.GiftPackNode;
const series = () => GiftPackProtoManager.Instance.q_onlinerewards;
const isClaimable = ({ q_id }: OnlineReward) => node().isUnLocked(q_id) && !node().hasGeted(q_id);

/** The series of rewards that unlock with the time online. */
export class OnLineGift extends dialog(View) {
  override initLogic() {
    const { back, heading, shut, list, claimAll } = this.ui;
    back.url = `${ResPath.UIPath}Z_online_bg.png`;
    heading.text = lang('onlineSeries');
    claimAll.title = lang('736');
    list.scrollsToTapped = false;
    list.rows<OnlineReward>((reward, icon) => {
      const [itemId, count] = GetNumArray(reward.q_reward);
      const pulses = isClaimable(reward);
      // Matters only for a reward that cannot be claimed, so an unlocked one here has been claimed
      // already.
      const closed = node().isUnLocked(reward.q_id) ? Overlay.claimed : Overlay.locked;
      drawOnlineReward(icon, itemId, count, {
        overlay: pulses ? Overlay.none : closed,
        framed: pulses,
        pulses,
      });
      this.click(icon, () => {
        if (!isClaimable(reward)) return showItemInfo(itemId);
        // The rating is settled before the request goes out, as in claimAll, so that it is in
        // place when the answer comes.
        armRating();
        node().ReqGetOnlineReward(reward.q_id, this, this.refresh);
      });
    });
    this.click(claimAll, this.claimAll);
    this.click(shut, () => {
      tutorial.guide?.triggerGuideByCodeModel(GuideCode.closed);
      this.onHideSelf();
    });
    this.listen(Message.FRESH_ONLINE_GIFT_STATE, this.countDown);
    this.listen(ResOnlineRewardInfoMsg, this.refresh);
  }

  override onDisplay() {
    // What a claim armed during an earlier visit does not carry over to this one.
    node().getEightRewrad = Rating.idle;
  }

  override refresh() {
    // Claims hand this method over as their callback, and the dialog may be gone when the answer
    // comes.
    if (this.isDispose) return;
    // Without the time online all would be locked.
    if (!hasTold(ResOnlineRewardInfoMsg)) return;
    this.ui.list.items = series();
    this.countDown();
  }

  private countDown() {
    const { list, time, claimAll } = this.ui;
    const { onlineTime } = node();
    // Takes the first later time, so the series has to be in rising order. With times 60, 300 and
    // 900 and 300 spent online, the next is 900 and 600 remain; a time just reached no longer
    // counts as ahead.
    const next = series().find(reward => reward.q_time > onlineTime);
    list.redraw();
    // The colour is only a hint: a grey button still takes taps, and claimAll answers them with a
    // prompt.
    claimAll.m_color.selectedPage = series().some(isClaimable) ? 'gold' : 'grey';
    time.ubb = next ? lang('2102') + inGreen(toDateTime(next.q_time - onlineTime)) : lang('2103');
    // Each run books just one more, so the count ends when no reward lies ahead or the dialog has
    // left its parent. The other branch also drops a run still booked.
    if (next && this.hasParent) this.later(SECOND, this.countDown);
    else clock.clear(this, this.countDown);
  }

  private claimAll() {
    armRating();
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.claimedAll);
    if (series().some(isClaimable)) node().ReqGetOnlineReward(ALL_REWARDS, this, this.refresh);
    else services.showPrompt(NOTHING_TO_CLAIM);
  }
}

/**
 * Works both ways: when getEightRewardState() holds, the rating goes back to idle instead of being
 * armed.
 */
function armRating(): void {
  node().getEightRewrad = node().getEightRewardState() ? Rating.idle : Rating.armed;
}
