/*
 * Lets the player choose how many times to feed one kind of goods to the corps, and sends the
 * request. The slider and the two buttons go through `nowCount`, which keeps the count, the slider
 * and the gain text in step. Changes of the corps or the bag lead to `ON_MSG_UPDATE_LEGION_INFO`,
 * which works out the limit again and fits the count to it.
 */
import { q_goods } from '../../../data/config/honourProtoManagers';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { PlayerDataNode } from '../../../data/nodes/player/playerDataNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageCorps } from '../../packages/PageCorps';
import { type CorpsGoods, corpsState, heldOf, mostUses } from './corpsState';

const View = layout(PageCorps, 'CorpsUseItem', {
  frame: 'm_n0',
  item: 'm_n2',
  counter: 'm_n3',
  use: 'm_n4',
  gain: 'm_n5',
  held: 'm_n6',
});

const TOO_MUCH_FOR_TODAY = 235001;

/** Asks how much of some goods the corps is to get. */
export class CorpsUseItem extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private goods: CorpsGoods | undefined;
  /**
   * 0 means that nothing has been chosen since opening; the next update makes it 1.
   */
  private count = 0;
  private most = 0;
  /** How much the player held when he agreed. */
  private heldBefore = 0;

  get nowCount(): number {
    return this.count;
  }

  set nowCount(count: number) {
    const { counter, gain } = this.ui;
    this.count = count;
    // The slider counts from 0: a count of 3 puts it at 2, and its `change` handler adds the 1
    // again.
    counter.m_Slider.value = count - 1;
    counter.m_Slider.m_grip.m_name.text = String(count);
    gain.html = lang('125010', (this.goods?.q_obtain ?? 0) * count);
  }

  override initLogic() {
    const { m_Slider, m_Reduce, m_Add } = this.ui.counter;
    this.title = lang('125007');
    this.ui.use.title = lang('125008');
    m_Slider.on('change', () => {
      this.nowCount = m_Slider.value + 1;
    });
    this.click(m_Reduce, () => m_Slider.value > 0 && this.nowCount--);
    this.click(m_Add, () => m_Slider.value < m_Slider.max && this.nowCount++);
    this.click(this.ui.use, this.confirm);
    this.listen(PlayerDataNode.MSG_UPDATE_LEGION_INFO, this.ON_MSG_UPDATE_LEGION_INFO);
    // The arrow drops what the signal passes, so a change of the bag cannot be taken for
    // `closeWhenDone`.
    this.listen(services.data.onChangeBagPack, () => this.ON_MSG_UPDATE_LEGION_INFO());
  }

  override hasGone() {
    const { goods } = this;
    // `heldBefore` is 0 until the player confirms, so the last test cannot hold before that. After
    // confirming with 9 held, a fall to 6 shows that the goods were used.
    return !!goods && (mostUses(goods) < 1 || corpsState().isFull || heldOf(goods) < this.heldBefore);
  }

  override onOpen() {
    // Done here and not in `fill`, so that a refill of the open dialog keeps the player's choice.
    this.count = 0;
  }

  override fill(goodsId: number) {
    this.goods = q_goods.get(goodsId);
    this.heldBefore = 0;
    this.ON_MSG_UPDATE_LEGION_INFO();
  }

  ON_MSG_UPDATE_LEGION_INFO(closeWhenDone = false) {
    const { goods } = this;
    if (!goods) return;
    // Must be renewed before the controls below, which take their range from it.
    this.most = mostUses(goods);
    if (closeWhenDone && this.hasGone()) return this.onHideSelf();
    const { m_Slider, m_Reduce, m_Add } = this.ui.counter;
    // With 5 uses the slider runs from 0 to 4. With one or none it still gets a range of 1, but it
    // and the buttons are locked.
    m_Slider.max = Math.max(this.most - 1, 1);
    m_Slider.touchable = m_Reduce.touchable = m_Add.touchable = this.most > 1;
    // A count that no longer fits goes back to 1, not to the highest allowed: 5 chosen with 3 left
    // gives 1.
    this.nowCount = !this.count || this.count > this.most ? 1 : this.count;
    this.showGoods(goods);
  }

  private showGoods(goods: CorpsGoods) {
    const { m_icon, m_name, m_worth } = this.ui.item;
    const item = ItemProtoManager.Instance.getProto(goods.q_goods_id);
    showItem(m_icon, goods.q_goods_id, goods.q_quantity, ItemClick.none);
    m_name.text = item?.q_name ?? '';
    m_name.color = GlobalConst.EquiptColor[item?.q_quality ?? 0];
    m_worth.html = lang('125009', goods.q_obtain);
    this.ui.held.html = lang('106305', heldOf(goods));
  }

  private confirm() {
    const { goods, count } = this;
    if (!goods) return;
    const { today, dailyCap } = corpsState();
    // Checked against the current state once more: 3 uses of 20 on top of 50 make 110, too much
    // for a limit of 100, so a prompt appears and nothing is sent.
    if (!this.most || goods.q_obtain * count + today > dailyCap)
      return PromptProtoMgr.ShowText(TOO_MUCH_FOR_TODAY);
    // Noted before the request, so that `hasGone` can tell when the bag has shrunk.
    this.heldBefore = heldOf(goods);
    services.data.CharactorNode.ReqLegionReward(goods.q_id, count, this.closesThis);
  }
}
