/*
 * Runs the page that summons arms, where two selectors switch one pair of draw buttons between the
 * common and the high kind. The chosen kind lives in m_jitanCfg: _onDrawType sets it and
 * refreshes, and the buttons, the preview and the draws all read it. Replies from the server also
 * end in refresh, which redraws buttons, reward boxes and the red points of both selectors from
 * JiTanData. The score and its boxes are common to both kinds.
 */
import { ResPath } from '../../../../core/resPath';
import { tutorial } from '../../../../core/tutorial';
import { point3 } from '../../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import {
  type DrawKind,
  DrawType,
  q_godemblem_award,
  q_lucky_cost,
} from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { ResArmScoreInfoMsg, ResDrawInfoMsg, ResDrawResultMsg } from '../../../../protocol/luckyDraw';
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
import { askDrawInfo, DailyCountdown } from './dailyCountdown';
import { drawOneButton, drawTenButton, type ViewOf } from './drawButtons';
import { ScoreBox } from './scoreBox';

const View = layout(PageJiTan2, 'ArmSummon', {
  picture: 'm_bg',
  about: 'm_about',
  common: 'm_commonClick',
  high: 'm_highClick',
  commonRp: 'm_commonRp',
  highRp: 'm_highRp',
  preview: 'm_preview',
  one: 'm_one',
  ten: 'm_ten',
  strip: 'm_boxDi',
  nextBox: 'm_tianshenIcon',
});

const GUIDE_ONE_DRAW = 200002;
const iconScale = 0.36;
/** Where the boxes of no score and of the highest stand on their strip. */
const Strip = { from: 4, to: 608 } as const;

const infoOf = (kind: DrawKind) => services.data.JiTanData.drawInfoOf(kind.q_type);

/** The summon of arms, common and high. */
export class GodArmJitan extends page(View) {
  /**
   * Undefined when the config lacks the chosen type. _setBtnInfo then leaves the buttons and the
   * countdown as they are, and the preview doesn't open.
   */
  private m_jitanCfg: DrawKind | undefined;
  private readonly rewards = q_godemblem_award.values();
  private boxes: readonly ViewOf<'RewardBox'>[] = [];
  private score!: ScoreBox;
  private countdown!: DailyCountdown;
  private scene: UI3DScene | undefined;

  override initLogic() {
    const { ui } = this;
    const altar = services.data.JiTanData;
    const view = this.View as ViewOf<'ArmSummon'>;
    this.countdown = new DailyCountdown(ui.one);
    this.score = new ScoreBox(view, {
      rewards: this.rewards,
      score: () => altar.armScore,
      claimed: () => altar.armRewardIds,
      claim: id => altar.reqRewardArm(id),
    });
    for (const [button, type] of this.selectors) {
      button.title = q_lucky_cost.find(type)?.q_name ?? '';
      this.click(button, () => this._onDrawType(type));
    }
    this.click(ui.preview, () => this._onPreview());
    this.click(ui.one, this._onOne);
    this.click(ui.ten, this._onTen);
    this.click(ui.nextBox, () => this.score.onBox());
    // This has to come before hideUntilTold below, which is handed the boxes as they are at that
    // moment. It also makes the boxes visible, which would undo the hiding if it ran later.
    this._initBoxinfo([view.m_box0, view.m_box1, view.m_box2, view.m_box3, view.m_box4]);
    this.hideUntilTold(ResArmScoreInfoMsg, view.m_barTxt, ui.nextBox, ...this.boxes);
    this.hideUntilTold(ResDrawInfoMsg, ui.one, ui.ten);
    this.listen(ResDrawInfoMsg, () => this.refresh());
    this.listen(ResArmScoreInfoMsg, () => this.refresh());
    this.listen(ResDrawResultMsg, () => {
      this.refresh();
      askDrawInfo();
    });
  }

  /**
   * Each opening begins with the common arms, whichever kind was chosen before.
   */
  override onOpen() {
    this._onDrawType(DrawType.commonArm);
  }

  override onDisplay() {
    this.refresh();
    askDrawInfo();
    services.data.JiTanData.reqArmScoreInfo();
    this.scene ??= new UI3DScene(this.ui.preview);
    this.scene.setAutoClear(true);
    this.scene.loadEffectEx('Effect_emblemCall', point3(0, -12.5, 0));
  }

  override onRemove() {
    this.countdown.stop();
  }

  /**
   * Ties each selector to its type and its red point, so that clicks, the chosen look and the red
   * points all go by the same table.
   */
  private get selectors() {
    const { common, high, commonRp, highRp } = this.ui;
    return [
      [common, DrawType.commonArm, commonRp],
      [high, DrawType.highArm, highRp],
    ] as const;
  }

  private _onDrawType(type: number) {
    this.m_jitanCfg = q_lucky_cost.find(type);
    this.ui.picture.url = `${ResPath.UIPath}${type === DrawType.highArm ? 'zh_wz_bg2' : 'zh_wz_bg'}.jpg`;
    this.ui.about.text = this.m_jitanCfg?.q_desc ?? '';
    for (const [button, own] of this.selectors) button.m_c1.selectedIndex = own === type ? 1 : 0;
    this.refresh();
  }

  override refresh() {
    this._setBtnInfo();
    this._setBoxInfos();
    for (const [, type, redPoint] of this.selectors) redPoint.visible = _getDrawRp(q_lucky_cost.find(type));
  }

  private _setBtnInfo() {
    const kind = this.m_jitanCfg;
    if (!kind) return;
    const free = freeDraws(kind);
    const hasRedPoint = _getDrawRp(kind);
    drawOneButton(this.ui.one, { price: dueOf(pricesOf(kind, TYPE_ONE)), iconScale, hasRedPoint }, free);
    // Both kinds share one button and one countdown, so a switch to a kind that has no free draws
    // must stop what the other kind has started.
    if (infoOf(kind) && kind.q_freenum > 0 && free <= 0) this.countdown.start();
    else this.countdown.stop();

    const prices = pricesOf(kind, TYPE_TEN);
    const price = dueOf(prices);
    // The label appears when the second price is the one due. Objects are compared by identity, so
    // this needs dueOf to return one of the two in prices and not a copy.
    const label = price === prices.second ? kind.q_text : '';
    drawTenButton(this.ui.ten, { price, iconScale, hasRedPoint: _isSummonEnough(prices.first) }, label);
  }

  private _initBoxinfo(boxes: readonly ViewOf<'RewardBox'>[]) {
    const { strip } = this.ui;
    // The last reward is taken for the highest, so the rewards must come in rising order of score.
    // The 1 stands in when there are no rewards, and then no box is placed either.
    const highest = this.rewards.at(-1)?.q_score ?? 1;
    strip.m_progress.value = strip.m_progress.max;
    // With three rewards only the first three boxes are used and the others stay untouched; of
    // more than five rewards only the first five get a box.
    this.boxes = boxes.slice(0, this.rewards.length);
    this.boxes.forEach((box, i) => {
      const reward = this.rewards[i];
      // With a highest score of 1000, a reward at 500 stands 4 + 500 * 604 / 1000 = 306 to the
      // right of the strip's own x, and the highest stands at 608.
      box.x = strip.x + Strip.from + (reward.q_score * (Strip.to - Strip.from)) / highest;
      box.visible = true;
      box.m_num.text = String(reward.q_score);
      this.click(box, () => this.score.onBox(reward));
    });
  }

  /**
   * Box i belongs to reward i, as _initBoxinfo has laid them out. The score box is updated first,
   * and then gives the picture and the glow of each.
   */
  private _setBoxInfos() {
    this.score.setBoxInfos();
    this.boxes.forEach((box, i) => {
      box.m_box.url = this.score.pictureOf(this.rewards[i]);
      box.m_guang.visible = this.score.isDue(this.rewards[i]);
    });
  }

  private _onPreview() {
    if (this.m_jitanCfg) openDialog(DialogWindowType.JiTanArmPre, [this.m_jitanCfg]);
  }

  private _onOne() {
    // The tutorial hears of the press itself, before takeDraw runs and whatever comes of it.
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_ONE_DRAW);
    takeDraw(this.m_jitanCfg, TYPE_ONE);
  }

  private _onTen() {
    takeDraw(this.m_jitanCfg, TYPE_TEN);
  }
}

const freeDraws = (kind: DrawKind) => getFreeNum(kind, infoOf(kind));

/**
 * Takes the kind as an argument because a selector shows its red point while the other kind is
 * chosen, too. A missing kind or missing draw information gives false.
 */
function _getDrawRp(kind?: DrawKind): boolean {
  return !!kind && !!infoOf(kind) && (freeDraws(kind) > 0 || _isSummonEnough(pricesOf(kind, TYPE_ONE).first));
}
