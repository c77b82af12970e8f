/*
 * Runs the page that summons dragons by one or ten draws and shows the score boxes. initLogic
 * builds the helpers and listeners, onDisplay asks for the draw information and the score, and
 * each reply leads back to refresh. Refresh reads free draws and score anew from JiTanData, so the
 * page keeps no copy that could grow stale. The countdown over the button for one runs only while
 * the draw information is there and no free draw is left.
 */
import { ResPath } from '../../../../core/resPath';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import {
  DrawType,
  q_dragon_award,
  q_lucky_cost,
} from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { ResBuyPrivilegeCardMsg, ResPrivileInfoMsg } from '../../../../protocol/benefits';
import { ResDragonScoreInfoMsg, ResDrawInfoMsg, ResDrawResultMsg } from '../../../../protocol/luckyDraw';
import {
  _isSummonEnough,
  dueOf,
  getFreeNum,
  pricesOf,
  TYPE_ONE,
  TYPE_TEN,
} from '../../../common/draws/drawPrices';
import { takeDraw } from '../../../common/draws/takeDraw';
import { layout } from '../../../framework/layout';
import { openDialog } from '../../../framework/openDialog';
import { page } from '../../../framework/page';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import { dragonPack } from '../dialogs/dragonGiftPack';
import { askDrawInfo, DailyCountdown } from './dailyCountdown';
import { drawOneButton, drawTenButton, type ViewOf } from './drawButtons';
import { ScoreBox } from './scoreBox';

const View = layout(PageJiTan2, 'DragonSummon', {
  picture: 'm_imgBg',
  about: 'm_n5',
  one: 'm_btnOne',
  ten: 'm_btnTen',
  preview: 'm_btnPreview',
  pack: 'm_icon',
  packName: 'm_name',
  nextBox: 'm_tianshenIcon',
});

const iconScale = 0.36;

/** The summon of dragons. */
export class DragonSummon extends page(View) {
  private readonly kind = q_lucky_cost.find(DrawType.dragon);
  private score!: ScoreBox;
  private countdown!: DailyCountdown;
  private scene: UI3DScene | undefined;

  override initLogic() {
    const { ui } = this;
    const altar = services.data.JiTanData;
    this.countdown = new DailyCountdown(ui.one);
    const view = this.View as ViewOf<'DragonSummon'>;
    // Score and claimed ids go in as functions, so the box can read what JiTanData holds at that
    // moment instead of what it held when the page was built.
    this.score = new ScoreBox(view, {
      rewards: q_dragon_award.values(),
      score: () => altar.dragonScore,
      claimed: () => altar.dragonRewardIds,
      claim: id => altar.reqDragonReward(id),
    });
    ui.picture.url = `${ResPath.UIPath}zh_jl_bg.jpg`;
    ui.about.text = this.kind?.q_desc ?? '';
    ui.pack.name = 'dragonPack';
    ui.packName.text = dragonPack()?.q_name ?? '';
    this.click(ui.one, this.onSummonOne);
    this.click(ui.ten, this.onSummonTen);
    this.click(ui.preview, this.onPreview);
    this.click(ui.pack, this._onDragonPack);
    this.click(ui.nextBox, () => this.score.onBox());
    this.hideUntilTold(ResDragonScoreInfoMsg, view.m_barTxt, ui.nextBox);
    this.hideUntilTold(ResDrawInfoMsg, ui.one, ui.ten);
    this.listen(ResDrawInfoMsg, () => this.refresh());
    this.listen(ResDragonScoreInfoMsg, () => this.refresh());
    // The page is redrawn at once from what the client knows; the new count of free draws follows
    // with the reply, whose own listener calls refresh again.
    this.listen(ResDrawResultMsg, () => {
      this.refresh();
      askDrawInfo();
    });
    // A privilege may bring free draws. Of one that was bought for things, servers tell no more than the purchase.
    for (const news of [ResPrivileInfoMsg, ResBuyPrivilegeCardMsg]) this.listen(news, () => askDrawInfo());
  }

  override onDisplay() {
    this.refresh();
    askDrawInfo();
    services.data.JiTanData.reqDragonScore();
    this._showTrainEffect();
  }

  /**
   * The countdown ticks on the shared clock, so without the stop it would go on and ask for draw
   * information after the page is gone.
   */
  override onRemove() {
    this.scene?.clearEffect();
    this.countdown.stop();
  }

  private get info() {
    return services.data.JiTanData.drawInfoOf(DrawType.dragon);
  }

  private get free(): number {
    return getFreeNum(this.kind, this.info);
  }

  override refresh() {
    this.setBtnInfo();
    this.score.setBoxInfos();
  }

  private setBtnInfo() {
    const { kind, info, free } = this;
    if (!kind) return;
    const [one, ten] = [pricesOf(kind, TYPE_ONE), pricesOf(kind, TYPE_TEN)];
    // Without draw information the free draws are not known yet, so no red point shows even if the
    // first price could be paid.
    const hasRedPoint = !!info && (free > 0 || _isSummonEnough(one.first));
    drawOneButton(this.ui.one, { price: dueOf(one), iconScale, hasRedPoint }, free);
    const hasTickets = _isSummonEnough(ten.first);
    // The label stands only while the first price for ten can't be paid; an empty one puts the
    // button on its page 0.
    const label = hasTickets ? '' : kind.q_text;
    drawTenButton(this.ui.ten, { price: dueOf(ten), iconScale, hasRedPoint: hasTickets }, label);
    // With 2 free draws left the countdown is stopped and its text emptied. At 0 it starts, and
    // start works out the end of the day anew at each refresh.
    if (info && free <= 0) this.countdown.start();
    else this.countdown.stop();
  }

  private onSummonOne() {
    takeDraw(this.kind, TYPE_ONE);
  }

  private onSummonTen() {
    takeDraw(this.kind, TYPE_TEN);
  }

  private onPreview() {
    if (this.kind) openDialog(DialogWindowType.DragonSummonPreview, this.kind);
  }

  private _onDragonPack() {
    openDialog(DialogWindowType.DragonGiftPack, null, { isModal: true });
  }

  private _showTrainEffect() {
    this.scene ??= new UI3DScene(this.View!);
    this.scene.setAutoClear(true);
    this.scene.loadEffectAtSprite('UIEffect_activity_heart2', this.ui.pack, { x: 50, y: -130 });
  }
}
