/*
 * Shows a counter that fills with the time online and lets the player claim it when full, either
 * free or for money. Each display asks the server for the state, and the change event then runs
 * refresh, which redraws everything from the node's info and the gift pack tables. The button
 * works in two steps: a first press on a full counter opens the choice between the two ways, a
 * second one claims or buys. The step is held in isChoosing and the way in the controller, and a
 * refresh reads both.
 */
import { ResPath } from '../../../../core/resPath';
import { GiftPackProtoManager } from '../../../../data/config/giftPackProtoManager';
import { ItemProtoManager } from '../../../../data/config/itemProtoManager';
import { funcHasOpen } from '../../../../data/config/qFuncopenProtoManger';
import { GiftPackDataNode } from '../../../../data/nodes/welfare/giftPackDataNode';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { rich } from '../../../../framework/utils/text';
import { secondToTimeStr } from '../../../../framework/utils/times';
import { stopTweens, tween } from '../../../../platform/tween';
import { askFirst } from '../../../common/askFirst';
import { restButton } from '../../../common/restButton';
import { dialog } from '../../../framework/dialog';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { warpColorStrByQuality } from '../../../framework/utils/itemTexts';
import { ArcBarCtrl } from '../../../framework/widgets/arcBarCtrl';
import { CommonCom } from '../../../packages/CommonCom';
import { colouredCount } from '../parts';

const View = layout(CommonCom, 'TenOnline', {
  back: 'm_n0',
  emblem: 'm_n1',
  heading: 'm_title',
  free: 'm_n2',
  paid: 'm_n3',
  counter: 'm_n4',
  choice: 'm_n5',
  button: 'm_n6',
  shut: 'm_n7',
  days: 'm_n8',
  view: 'm_c1',
  way: 'm_c2',
});

const FUNCTION = 2004;
/**
 * Pages of the way controller and at the same time positions in the tab list of drawButton, so
 * both orders must agree.
 */
const Way = { free: 0, paid: 1 } as const;
const FREE_CLAIM = 1;
const ARC_STEP = 100;

const tables = GiftPackProtoManager.Instance;
const node = () => services.data.GiftPackNode;

/** The counter that grows with the time online. When it is full it is claimed, for nothing or for money. */
export class TenOnline extends dialog(View) {
  private arc!: ArcBarCtrl;
  /**
   * False while a press still has to open the choice, true once the two ways are on offer.
   */
  private isChoosing = false;

  override initLogic() {
    const { back, emblem, heading, free, paid, counter, choice, shut, way } = this.ui;
    back.url = `${ResPath.CommonUIPath}Z_online_bg1.png`;
    emblem.url = `${ResPath.UIPath}hd_zxzsl_text.png`;
    heading.text = lang('onlineCounter');
    choice.m_n11.text = lang('2104');
    free.title = lang('free');
    paid.title = lang('onlineMore');
    const ring = counter.m_n2.m_n1;
    ring.m_arc1.m_bar.url = ring.m_arc2.m_bar.url = `${ResPath.sysUrl}tf_arc.png`;
    this.arc = new ArcBarCtrl(ring);
    // A new window starts with the paid way. A later choice lasts, since onOpen resets only
    // isChoosing.
    way.selectedIndex = Way.paid;
    this.clickSilently(free, () => this.choose(Way.free));
    this.clickSilently(paid, () => this.choose(Way.paid));
    this.clickSilently(shut, () => this.onHideSelf());
    this.listen(GiftPackDataNode.ONLINE_TENINFO_CHANGE, this.refresh);
    this.closeWhenGone(services.data.onFuncOpenChange);
  }

  override hasGone() {
    return !funcHasOpen(FUNCTION);
  }

  override onOpen() {
    this.isChoosing = false;
  }

  override onDisplay() {
    node().ReqOnlineTenInfo();
  }

  override onRemove() {
    stopTweens(this.arc);
  }

  override refresh() {
    const info = node().TenOnlineInfo;
    // The first answer may still be on its way; its change event brings refresh back here.
    if (!info) return;
    const { counter, choice, days } = this.ui;
    const { countNum, countSec, rewardDay } = info;
    const { tengift_time: unitTime, tengift_max_count: most, tengift_reward_n, tengift_reward_m } = tables;
    const isFull = countNum >= most;
    // Both reward settings are read as a pair, the item id first and the count second.
    const unit = ItemProtoManager.Instance.getProto(tengift_reward_n[0]);
    showItem(counter.m_n2.m_n0, unit.q_id, countNum);
    showItem(choice.m_n6, unit.q_id, tengift_reward_n[1]);
    showItem(choice.m_n7, tengift_reward_m[0], tengift_reward_m[1]);
    // countSec is the part of the current unit that has passed. With a unit of 600 seconds and 150
    // passed, the text counts down from 450 and the arc stands at 150 / 600 = 0.25.
    counter.m_n2.m_n2.text = isFull ? lang('2105') : secondToTimeStr(unitTime - countSec);
    this.turnArc(isFull ? 1 : countSec / unitTime);
    counter.m_n3.html = lang('2106', unitTime / 60, rich(warpColorStrByQuality(unit.q_quality, unit.q_name)));
    counter.m_n4.ubb = lang('2107', colouredCount(countNum), most);
    days.ubb = lang('2108', colouredCount(rewardDay), tables.tengift_day);
    this.drawButton(isFull);
  }

  /**
   * Only an arc that grows and isn't full glides. From 0.2 to 0.25 it is tweened; from 0.95 to
   * 0.05, when a new unit has begun, it jumps, as it does to 1.
   */
  private turnArc(progress: number) {
    stopTweens(this.arc);
    if (progress === 1 || this.arc.progress >= progress) this.arc.progress = progress;
    else tween(this.arc, { progress }, ARC_STEP);
  }

  private choose(way: number) {
    this.ui.way.selectedIndex = way;
    this.refresh();
  }

  private drawButton(isFull: boolean) {
    const { button, view, way, free, paid } = this.ui;
    for (const [i, tab] of [free, paid].entries())
      tab.m_chosen.selectedIndex = Number(i === way.selectedIndex);
    // This can only switch the choice off: when the counter is no longer full, the button falls
    // back to its first step.
    this.isChoosing &&= isFull;
    // Fixed for this drawing and used by the handler below, so a change of way has to draw the
    // button again, as choose does through refresh.
    const pays = this.isChoosing && way.selectedIndex === Way.paid;
    view.selectedIndex = Number(this.isChoosing);
    button.touchable = isFull;
    button.title = pays ? showMoneyTxtById(tables.tengift_recharge_id) : lang('132');
    button.m_color.selectedPage = isFull ? 'gold' : 'grey';
    this.click(button, () => {
      if (pays) {
        restButton(button);
        node().buyOnlineGift(tables.tengift_recharge_id);
      } else if (this.isChoosing) askFirst(lang('2112'), () => node().ReqOnlineTenReward(FREE_CLAIM));
      else {
        this.isChoosing = true;
        this.refresh();
      }
    });
  }
}
