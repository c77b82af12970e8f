/*
 * Shows the rewards for a day's time online, to be claimed singly or together, and sells the cards
 * that allow a second claim. GiftPackNode owns the whole state, and the dialog keeps no copy.
 * Opening asks the server, taps only send requests, and the node's change event leads to refresh,
 * which draws page, list and times from the node.
 */
import { hasTold } from '../../../../core/orders';
import { ResPath } from '../../../../core/resPath';
import {
  type DailyOnlineReward,
  GiftPackProtoManager,
  q_onlinedaily_recharge,
} from '../../../../data/config/giftPackProtoManager';
import { funcHasOpen } from '../../../../data/config/qFuncopenProtoManger';
import { GiftPackDataNode } from '../../../../data/nodes/welfare/giftPackDataNode';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { services } from '../../../../framework/services';
import { lang, langList } from '../../../../framework/utils/lang';
import { inGreen } from '../../../../framework/utils/markup';
import { secondToTimeStr } from '../../../../framework/utils/times';
import { ResOnlineLoopInfoMsg } from '../../../../protocol/benefits';
import { restButton } from '../../../common/restButton';
import { dialog } from '../../../framework/dialog';
import { Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { colouredCount } from '../parts';
import { drawOnlineReward, type RewardLook, showItemInfo } from './onlineReward';

const View = layout(CommonCom, 'DailyOnline', {
  back: 'm_n0',
  emblem: 'm_n1',
  heading: 'm_title',
  list: 'm_n4',
  claimAll: 'm_n5',
  firstCard: 'm_n6',
  otherCard: 'm_n7',
  claimAgain: 'm_n8',
  done: 'm_n9',
  shut: 'm_n10',
  days: 'm_n12',
  time: 'm_n13',
  firstLabel: 'm_n14',
  otherLabel: 'm_n15',
  state: 'm_c1',
});

const FUNCTION = 2005;
/**
 * An index into the list of texts 604, counted from 0, so the third is taken; a shorter list gives
 * an empty title.
 */
const COME_LATER = 2;

const tables = GiftPackProtoManager.Instance;
const node = () => services.data.GiftPackNode;

/** The rewards for a day's time online, and the cards with which they come twice. */
export class DailyOnline extends dialog(View) {
  override initLogic() {
    const { back, emblem, heading, list, claimAll, claimAgain, done, shut } = this.ui;
    back.url = `${ResPath.CommonUIPath}Z_online_bg1.png`;
    emblem.url = `${ResPath.UIPath}hd_mrzxjl_text.png`;
    heading.text = lang('onlineDaily');
    claimAll.title = lang('736');
    claimAgain.title = lang('2110');
    done.title = langList('604')[COME_LATER] ?? '';
    this.offerCards();
    list.rows<DailyOnlineReward>(({ modeId, itemId, itemNum }, icon) => {
      drawOnlineReward(icon, itemId, itemNum, lookOf(modeId));
      this.click(icon, () => {
        // One tap has two meanings, decided when it happens: a reward that is unlocked and
        // unclaimed is requested, any other shows what it is.
        if (node().hasUnLocked(modeId) && !node().isGeted(modeId)) node().ReqOnlineLoopReward(modeId);
        else showItemInfo(itemId);
      });
    });
    const isDue = ({ modeId }: DailyOnlineReward) => node().hasUnLocked(modeId) && !node().isGeted(modeId);
    // The reason is false as long as some reward is due, and the text 'nothingToClaim' otherwise.
    this.offers(claimAll, () => ({
      told: ResOnlineLoopInfoMsg,
      whyNot: !tables.get_daily_online_reward(node().week).some(isDue) && lang('nothingToClaim'),
      does: () => node().ReqOnlineLoopRewardAll(),
    }));
    // With a card all can be claimed a second time, and then nothing is left to wait for.
    this.click(claimAgain, () => node().ReqOnlineLoopRewardAll());
    this.clickSilently(shut, () => this.onHideSelf());
    this.listen(GiftPackDataNode.ONLINE_DAILYINFO_CHANGE, this.refresh);
    this.closeWhenGone(services.data.onFuncOpenChange);
  }

  override hasGone() {
    return !funcHasOpen(FUNCTION);
  }

  private offerCards() {
    const { firstCard, firstLabel, otherCard, otherLabel } = this.ui;
    // The dialog has room for two cards: the row with q_id 1 fills the first, any other row the
    // second.
    for (const { q_id, q_recharge_id, q_oncemore_time } of q_onlinedaily_recharge.values()) {
      const [button, label] = q_id === 1 ? [firstCard, firstLabel] : [otherCard, otherLabel];
      button.title = showMoneyTxtById(q_recharge_id);
      // A value of 3 gives text 2111 with the 3 in it, while 1 gives the plain text 2110 that
      // claimAgain also bears.
      label.text = q_oncemore_time > 1 ? lang('2111', q_oncemore_time) : lang('2110');
      this.click(button, () => {
        restButton(button);
        node().buyOnlineGift(q_recharge_id);
      });
    }
  }

  override onDisplay() {
    // Every opening makes both cards touchable, whatever a tap during an earlier visit left
    // behind.
    this.ui.firstCard.touchable = this.ui.otherCard.touchable = true;
    node().ReqOnlineLoopInfo();
  }

  override refresh() {
    // Whose card is yet to be told would seem to have none.
    if (!hasTold(ResOnlineLoopInfoMsg)) return;
    const { state, list, days, time } = this.ui;
    const { cardType, isAllGeted, week, day, nextTime } = node();
    // That all are claimed means two things. With a card nothing is left, so the page is 'done';
    // without one a second round can still be bought, so it is 'cardsOffered'. While some are left
    // it is 'again' with a card and 'open' without.
    if (cardType > 0) state.selectedPage = isAllGeted ? 'done' : 'again';
    else state.selectedPage = isAllGeted ? 'cardsOffered' : 'open';
    list.items = tables.get_daily_online_reward(week);
    days.ubb = lang('2109', colouredCount(day));
    time.ubb = nextTime > 0 ? lang('2102') + inGreen(secondToTimeStr(nextTime)) : '';
  }
}

/**
 * Locked is tested first and unclaimed next, so the last two cases concern claimed rewards only.
 * Without a card, a claimed one wears the claimed overlay while others are left; once the last is
 * taken, all lose it and get a frame.
 */
function lookOf(modeId: number): RewardLook {
  const { cardType, isAllGeted } = node();
  if (!node().hasUnLocked(modeId)) return { overlay: Overlay.locked, framed: false, pulses: false };
  if (!node().isGeted(modeId)) return { overlay: Overlay.none, framed: true, pulses: true };
  if (cardType > 0) return { overlay: Overlay.claimed, framed: true, pulses: false };
  // Once all are taken they show what a card would bring again.
  return { overlay: isAllGeted ? Overlay.none : Overlay.claimed, framed: isAllGeted, pulses: false };
}
