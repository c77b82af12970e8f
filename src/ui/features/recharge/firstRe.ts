/*
 * Shows what the first recharge brings for two types of reward, and lets the player claim it or
 * leads him to the shop. `fill` picks a type and asks the server; each answer draws the window
 * again, because it can change the type, the rewards or their state. Drawing goes through
 * `showType`, which stores the type that the button later acts on and rebuilds the 3D model when
 * the set of rewards has changed.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { D3ModelVideo } from '../../../d3/ui/pages/d3ModelVideo';
import { q_globalcfg } from '../../../data/config/globalProto';
import { type q_first_charge, ReFirstManager } from '../../../data/config/reFirstManager';
import type { Row } from '../../../data/config/table';
import { RechargeState } from '../../../data/nodes/money/rechargeNode';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { stopTweens, tween } from '../../../platform/tween';
import {
  ReqFirstRechargeInfoMsg,
  ResFirstRechargeInfoMsg,
  ResGetFirstRechargeRewardIndexMsg,
} from '../../../protocol/recharge';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { showGListEffect } from '../../framework/utils/listEffects';
import { uiState } from '../../framework/utils/uiState';
import { GuideUtils } from '../../main/guide/guideUtils';
import { PageReFirst } from '../../packages/PageReFirst';

const View = layout(PageReFirst, 'PageReFirst', {
  stage: 'm_n0',
  heading: 'm_title',
  caption: 'm_n1',
  secondCaption: 'm_n2',
  channelCaption: 'm_n12',
  first: 'm_n3',
  second: 'm_n4',
  third: 'm_n10',
  fourth: 'm_n11',
  days: 'm_n5',
  button: 'm_n6',
  close: 'm_n7',
  paid: 'm_n8',
  hand: 'm_n9',
  type: 'm_type',
  channel: 'm_m_channel',
});

/** With `active` 1 a hand points at the button until the player has paid. */
export type FirstReArgs = readonly [type?: number, active?: number];

type OpenType = 1 | 2;

const TYPE_TITLES = ['601', '602', '607', '608'];
const Global = { levelOfThirdType: 1013003, rechargeFunction: 1013004 } as const;
const RECHARGE = 127;
const THIRD_TYPE = 3;
const OTHER_TYPE_SCALE = 0.88;
const SCALING = 100;
const GUIDE_CHECK = 10;

const tables = ReFirstManager.Instance;
const node = () => services.data.RechargeNode;
const globalOf = (id: number) => q_globalcfg.find(id)?.q_val ?? '';
/**
 * Without a name the result stays empty, so no picture is asked for at a path without a file.
 */
const picture = (name = '') => (name ? `${ResPath.UIPath}${name}.png` : '');

/** What a first payment brings, day by day. */
export class FirstRe extends dialog(View) {
  private type: OpenType | undefined;
  /** The server hasn't answered yet: what is shown may not be what is due. */
  private isGuess = false;
  private isActive = false;
  private isAutomatic = false;
  private showcase: D3ModelVideo | undefined;
  /** The set of rewards that the showcase belongs to. The server may choose another while the window is open. */
  private shownSet = tables.firstChargeProto;

  override initLogic() {
    const { first, second, third, fourth, days, button, paid } = this.ui;
    const { stage, caption, secondCaption, channelCaption } = this.ui;
    [first, second, third, fourth].forEach((tab, index) => {
      tab.title = lang(TYPE_TITLES[index]);
      this.click(tab, () => {
        // A tap is a firm choice: without these resets the server's answer could move the player
        // to another type.
        this.isAutomatic = this.isGuess = false;
        this.showType(index + 1);
      });
    });
    third.visible = fourth.visible = false;
    days.rows<Row<typeof q_first_charge>>(({ q_id, q_reward, q_reward_days }, row) => {
      const rewards = numberPairs(q_reward);
      rollRewards(row.m_n0, rewards);
      row.m_n3.visible = node().hasGetReward(q_id);
      row.m_n4.text = lang('603', q_reward_days);
    });
    this.click(button, this.claimOrLeave);
    // The two messages tell different things: this one the payment, the next one which set of
    // rewards applies. Each part waits for the message it depends on.
    this.hideUntilTold(ResFirstRechargeInfoMsg, button, paid);
    this.hideUntilTold(
      ResGetFirstRechargeRewardIndexMsg,
      stage,
      caption,
      secondCaption,
      channelCaption,
      days,
    );
    // The tables take over the server's choice after this listener.
    this.listen(ResGetFirstRechargeRewardIndexMsg, () => this.nextFrame(() => this.redraw()));
    this.listen(ResFirstRechargeInfoMsg, () => {
      // `dueType` must be read before the guess ends. While it is a guess, the node's open type
      // wins over the type on screen; afterwards the type on screen is kept.
      this.redraw(this.dueType);
      this.isGuess = false;
    });
    this.every(GUIDE_CHECK, () => GuideUtils.checkFirstRecharge());
  }

  /** Who comes back from the shop names no type, and finds what he has left. */
  override fill([type, active]: FirstReArgs = []) {
    // The type in the arguments counts only at the first fill; later fills must not throw away
    // what the player chose.
    const isAsked = this.isFirstFill && type !== undefined;
    if (isAsked) this.isActive = active === 1;
    if (this.isFirstFill) this.isAutomatic = !!this.dataVO?.others;
    // Opened without a type, the window guesses until the server answers. Coming back with type 2
    // already settled is no guess, so it stays at 2.
    this.isGuess = !isAsked && (this.isGuess || this.type === undefined);
    this.showType(isAsked ? type : this.dueType);
    this.MsgDispatcher.sendNetData(new ReqFirstRechargeInfoMsg());
  }

  override onRemove() {
    // The model is freed with the window; the missing showcase makes the next `showType` build a
    // new one.
    this.showcase?.onDelete();
    this.showcase = undefined;
  }

  private get dueType(): number {
    const isFarOn = services.data.CharactorInfo.level >= Number(globalOf(Global.levelOfThirdType));
    // An automatic opening from this level on asks for type 3, which `showType` turns into 1.
    if (this.isAutomatic && isFarOn) return THIRD_TYPE;
    return (!this.isGuess && this.type) || node().openType;
  }

  private redraw(type: number = this.type ?? node().openType) {
    const { paid, hand } = this.ui;
    this.showType(type);
    // The amount is divided by 100 for the text, and counts as 0 while the payment info is
    // missing.
    paid.text = lang('605', (node().firstRechargeInfo?.totalMoney ?? 0) / 100);
    // The hand follows the state of type 1, whichever type is on screen.
    hand.visible = this.isActive && node().getRechargeState(1) === RechargeState.notYet;
  }

  private showType(wanted: number) {
    // Only 2 stays 2; 1, 3 and 4 all show the first type.
    const type = wanted === 2 ? 2 : 1;
    const { stage, days, heading } = this.ui;
    const before = this.type;
    this.type = type;
    // A change of type alone keeps the model, since both types share the set of rewards.
    if (!this.showcase || this.shownSet !== tables.firstChargeProto) this.buildShowcase();
    this.ui.type.selectedIndex = type - 1;
    // A purchase alone isn't enough for the second type.
    heading.text = lang(type === 1 ? 'firstPayment' : TYPE_TITLES[1]);
    stage.url = picture(tables.firstChargeProto?.q_pic1);
    this.drawCaptions(type);
    days.items = tables.getProtos(type);
    // The slide belongs to a change of type; a redraw after an answer must not repeat it.
    if (type !== before) showGListEffect(days, { horizontal: true });
    this.drawButtons(type);
  }

  private drawCaptions(type: OpenType) {
    const { caption, secondCaption, channelCaption, channel } = this.ui;
    const { firstReType } = (cfg.zandroParam ?? {}) as { firstReType?: unknown };
    channel.selectedIndex = typeof firstReType === 'number' ? firstReType : 0;
    // All three are emptied first, as each case below fills only some of them and old pictures
    // would stay.
    caption.url = secondCaption.url = channelCaption.url = '';
    if (firstReType === 1) channelCaption.url = picture(type === 1 ? 'sc_biaoyu_1_1' : 'sc_biaoyu_2');
    else if (type === 2) caption.url = picture('sc_biaoyu_2');
    else {
      caption.url = picture(tables.firstChargeProto?.q_pic2);
      secondCaption.url = picture('sc_biaoyu_3');
    }
  }

  private buildShowcase() {
    this.showcase?.onDelete();
    this.showcase = undefined;
    // Noted even if the set has no model, so it counts as shown; then the stage has no showcase.
    const show = (this.shownSet = tables.firstChargeProto);
    if (!show?.q_model_id) return;
    const [x, z] = GetNumArray(show.q_model_pos);
    const [raise, distance] = GetNumArray(show.q_camera_pos);
    const showcase = new D3ModelVideo(this.ui.stage);
    showcase.setXZ(x, z);
    showcase.setCameraXZ(raise, distance);
    showcase.init();
    showcase.loadModel(show.q_model_id);
    showcase.loadEffect(show.q_effect_id);
    showcase.play();
    this.showcase = showcase;
  }

  private drawButtons(shown: OpenType) {
    const { first, second, button } = this.ui;
    // Both tabs are drawn each time: the shown one grows to full size, the other shrinks to 0.88,
    // and each has a red point by its own state.
    for (const [type, tab] of [
      [1, first],
      [2, second],
    ] as const) {
      const state = node().getRechargeState(type);
      const scale = type === shown ? 1 : OTHER_TYPE_SCALE;
      // Taps can follow faster than the scaling ends, and two tweens would pull at the same scale.
      stopTweens(tab);
      tween(tab, { scaleX: scale, scaleY: scale }, SCALING);
      tab.m_rp.visible = state === RechargeState.claimable;
    }
    const state = node().getRechargeState(shown);
    // The state is the position in the list of texts; one without a text leaves the button blank.
    button.title = langList('604')[state] ?? '';
    button.m_rp.visible = state === RechargeState.claimable;
  }

  /**
   * Claims a reward that is ready and stays open. Otherwise the window closes, and only a player
   * whose reward is not claimed yet is led on to the shop.
   */
  private claimOrLeave() {
    const type = this.type ?? 1;
    const state = node().getRechargeState(type);
    if (state === RechargeState.claimable) {
      this.claim(node().getRechargeID(type));
      return;
    }
    this.playBtnSound();
    this.onHideSelf();
    if (state === RechargeState.claimed) return;
    // The panel comes from the global table, except in the mini game, where it is 127. The same
    // number serves if the table has no entry.
    const target = (!GameConfig.IS_TTMINI_GAME && globalOf(Global.rechargeFunction)) || RECHARGE;
    link_Click(`Panel_${target}`, uiState.ReFirstVO);
  }

  private claim(due: number) {
    node().ReqGetFirstRechargeReward(due, ({ qid }) => {
      // An answer for another reward is ignored, and so is one that comes after the window has
      // closed.
      if (qid === due && this.isShowing) this.redraw();
    });
  }
}
