/*
 * Sells speed-ups of the altar, each worth a configured number of hours of spirit, for diamonds.
 * The slider holds the chosen count, and the small functions at the top derive hours, spirit and
 * price from it and from the current altar data. Each change of the count redraws the texts and
 * shares; the button takes the price and the remaining speed-ups at the moment they are asked for.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { Profit, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { q_vip } from '../../../data/config/vipProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getSmallIcon } from '../../common/messageMarkup';
import { dialog } from '../../framework/dialog';
import { showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { Slider3Com } from '../../framework/widgets/slider3Com';
import { PageSacrifice } from '../../packages/PageSacrifice';
import { drawShares } from './parts';
import { altar, altarNode, protos } from './sacrificeUtils';

const View = layout(PageSacrifice, 'SpeedUpDlg', {
  frame: 'm_bgCom',
  about: 'm_desc',
  left: 'm_desc2',
  reward: 'm_item',
  shares: 'm_rewards',
  slider: 'm_slider',
  button: 'm_button',
  price: 'm_price',
});

const used = () => altar().info?.spiritSpeedCnt ?? 0;
/**
 * The allowance comes from the row of the player's VIP level, less what is used: 5 allowed and 2
 * used leave 3. Without a row the allowance is 0.
 */
const speedUpsLeft = () => (q_vip.find(services.data.CharactorInfo?.vipLv)?.q_sacrifice2 ?? 0) - used();
const hoursOf = (count: number) => (protos.mainCfg?.q_time ?? 0) * count;
/**
 * The hourly profit of the gods times the hours: 100 an hour, 2 hours a speed-up and a count of 3
 * give 600.
 */
const spiritOf = (count: number) =>
  protos.getBeadsProfit(altar().sacrificeGods, Profit.spirit) * hoursOf(count);
/**
 * The unit price depends on the speed-ups used before this purchase and holds for the whole count,
 * so 3 at 20 cost 60.
 */
const priceOf = (count: number) => protos.getSpeedCostCount(used()) * count;

/** Buys hours of the altar's spirit for diamonds. */
export class SpeedUpDlg extends dialog(View) {
  private readonly slider = new Slider3Com();

  override initLogic() {
    const { button, price } = this.ui;
    this.title = lang('123007');
    button.title = '';
    this.offers(button, () => ({
      whyNot: speedUpsLeft() <= 0 && lang('101005'),
      needsVip: true,
      costs: [{ id: DIAMONDS, num: priceOf(this.slider.count) }],
      priceField: price,
      does: () => this._onButton(),
    }));
  }

  override refresh() {
    // The slider gets its component before it listens and asks, since both work on that component.
    this.slider.setCom(this.ui.slider);
    this.slider.addListen();
    this.slider.ask(speedUpsLeft(), 1, count => this.draw(count));
  }

  override onDispose() {
    super.onDispose();
    this.slider.remove();
  }

  private draw(count: number) {
    const { about, left, reward, shares, price } = this.ui;
    about.html = lang('123008', hoursOf(count));
    left.html = lang('102152', speedUpsLeft());
    showReward(reward, { itemModelId: SPIRIT, num: spiritOf(count) });
    price.html = `${UBB2HTML(getSmallIcon(String(DIAMONDS)))}${priceOf(count)} ${lang('123007')}`;
    drawShares(shares, altar().sacrificeGods, Profit.spirit, spiritOf(count));
  }

  private _onButton() {
    const { count } = this.slider;
    // The gain is fixed from the slider and the gods before the dialog hides. The window after the
    // reply shows this figure, as nothing is read from the reply itself.
    const gained = { itemModelId: SPIRIT, num: spiritOf(count) };
    this.onHideSelf();
    altarNode().reqSacrificeSpeedUp(count, () => showHappyGetDialog([gained]));
  }
}
