/*
 * Presents rewards in one of three forms: plain, the earnings of the idle fight, or the results of
 * the devils' attack. The form follows from the opener's `others` and from the class of the
 * arguments, whose different shapes are brought to one list. Filling is spread over frames: `fill`
 * sets the texts and hides the view, the next frame hands over the rewards, and `appear` then
 * measures the list and shows the view. Rows and `onRemove` read the chosen form back from the
 * controller. Removal stops the animations and tells the opener.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { DIAMONDS } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { MainHookProto } from '../../../data/config/mainHookProto';
import { levelProgress, q_character } from '../../../data/config/roleProtoManagers';
import { q_vip } from '../../../data/config/vipProtoManager';
import { cfg } from '../../../framework/cfg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { NotifyAwardReciverPanelMsg } from '../../../protocol/devilBefall';
import { UIEffectManager } from '../../effects/uiEffectManager';
import { dialog } from '../../framework/dialog';
import { InnerParamGetGiftTip } from '../../framework/dialogVo';
import { itemRoleHead, setGMIcon } from '../../framework/icons/portraits';
import { type GiftReward, showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { CommonCom } from '../../packages/CommonCom';
import { popIn, type RewardIcon, showLucky, stopPopping } from './giftIcon';

const View = layout(CommonCom, 'GetGiftTip', {
  frame: 'm_kuang',
  form: 'm_c1',
  rewards: 'm_Items',
  tip: 'm_tip',
  hint: 'm_hookTip',
  hintMark: 'm_tanhao',
  closeHint: 'm_closeTip',
  // who earned something while away
  head: 'm_n37',
  label: 'm_n39',
  office: 'm_n47',
  experience: 'm_n43',
  time: 'm_n44',
  picture: 'm_n46',
  // what the devils' attack brought
  rankLabel: 'm_n25',
  rank: 'm_Rank',
  basic: 'm_reward_1',
  second: 'm_reward_2',
  totalLabel: 'm_n30',
  totalIcon: 'm_icon',
  total: 'm_rewardNum',
});

export type GetGiftTipArgs =
  | readonly GiftReward[]
  | NotifyAwardReciverPanelMsg
  | { a: { q_item_id: number }; b: number }
  | { item_id: number; num: number };

/**
 * Page numbers of the controller `m_c1`, so they must keep the order of its pages.
 */
const Form = { plain: 0, idle: 1, devils: 2 } as const;
/**
 * What follows the prefix is a time in seconds: "hookreward_7200" reaches `showIdle` as 7200.
 */
const idlePrefix = 'hookreward_';
const devilCoin = -18;
const ratingAfterReward = 2;

/** Shows what the player has got, one thing after the other. */
export class GetGiftTip extends dialog(View) {
  override readonly renewal = 'goesOn';
  private effect!: HappyGetKuang;

  override initLogic() {
    const { rewards, closeHint } = this.ui;
    this.closesAnywhere(closeHint);
    this.effect = new HappyGetKuang(this.ui.frame);
    rewards.rows<GiftReward>((reward, row, index) => this.renderListItem(reward, row as RewardIcon, index));
  }

  override onDisplay() {
    this.effect.playSoon();
  }

  override fill(args: GetGiftTipArgs) {
    const { form, rewards, hint, hintMark, tip } = this.ui;
    const source = this.dataVO?.others;
    const isIdle = typeof source === 'string' && source.startsWith(idlePrefix);
    const isDevils = args instanceof NotifyAwardReciverPanelMsg;
    const isSource = source === 'shop' || source === 'Composite';
    // Idle wins if both conditions hold. The form has to stand before the rows are rendered,
    // because `renderListItem` reads it.
    form.selectedIndex = isIdle ? Form.idle : isDevils ? Form.devils : Form.plain;
    // A string source doubles as the text of the hint, except for these two, which merely name the
    // opener.
    hint.visible = hintMark.visible = typeof source === 'string' && !isSource;
    hint.html = isIdle ? idleHint() : String(source ?? '');
    if (isIdle) this.showIdle(Number(source.slice(idlePrefix.length)));
    // A rank of 0 means there is none to show, so its label goes too.
    this.ui.rankLabel.visible = this.ui.rank.visible = isDevils && args.rank > 0;
    if (isDevils) this.showDevils(args);
    // The default title and the hidden tip come first, since `setInnerParam` replaces them only if
    // the opener gave such a parameter.
    this.effect.setTitle(lang('gxhd'));
    tip.visible = false;
    this.setInnerParam(this.dataVO?.innerParam);

    // The old rows go at once, so that a window filled again doesn't start with the former rewards
    // or scroll position.
    rewards.items = [];
    rewards.scrollPane.scrollToStart();
    rewards.arrange(isIdle ? { columnGap: 10, lineGap: -6 } : { columnGap: 0, lineGap: 0 });
    // Hidden until `appear`, so that the player doesn't see the window with an empty list and the
    // wrong height.
    this.View!.visible = false;
    this.nextFrame(() => this.showItemInfo(rewardsOf(args)));
    // One frame later than the rewards, because `appear` needs the height of the filled list.
    clock.frameOnce(2, this, this.appear);
  }

  private showItemInfo(rewards: readonly GiftReward[]) {
    // A reward may carry its item number in either field; `itemModelId` counts first.
    this.ui.rewards.items = rewards;
    UIEffectManager.Instance.setNextHasDiamond(
      rewards.some(({ itemModelId, q_id }) => (itemModelId ?? q_id) === DIAMONDS),
    );
  }

  private appear() {
    const { rewards } = this.ui;
    // Only a list that can be dragged is cut at its edges, over which the first icons reach while they shrink into their
    // places.
    rewards.clip = rewards.scrollPane.maxY > 0;
    // The height ends with the content or with the list, whichever is shorter. With the list at
    // 100 and 240 high, content of 90 gives 190 and content of 600 gives 340.
    this.contentHeight = rewards.y + Math.min(rewards.scrollPane.contentHeight, rewards.height);
    this.View!.visible = true;
  }

  /**
   * Anything but an `InnerParamGetGiftTip` leaves title and tip as they are. An empty title keeps
   * the present one, while an empty tip hides the field.
   */
  setInnerParam(param: unknown) {
    if (!(param instanceof InnerParamGetGiftTip)) return;
    const { tip } = this.ui;
    if (param.title) this.effect.setTitle(param.title);
    tip.visible = !!param.tip;
    tip.fontSize = cfg.language === 'pl' ? 18 : 22;
    tip.html = param.tip;
  }

  private showIdle(seconds: number) {
    const { head, label, office, experience, time, picture } = this.ui;
    const me = services.data.CharactorInfo;
    itemRoleHead(head, me);
    label.text = '';
    // The label is empty in this form, and the picture of the office takes its place.
    office.x = label.x;
    setGMIcon(office, me.guanzhiLv);
    // Without a row for the level the bar keeps its width.
    if (q_character.get(me.level)) experience.scaleX = levelProgress(me);
    time.text = lang('44', secondToTimeStr(seconds));
    picture.url = `${ResPath.UIPath}jianglihuode_xhh.png`;
  }

  private showDevils({ rank, baseCoin, attempCoin }: NotifyAwardReciverPanelMsg) {
    const ui = this.ui;
    const coin = itemIconUrl(devilCoin);
    ui.rankLabel.text = lang('101015');
    ui.rank.text = String(rank);
    ui.basic.m_desp.text = lang('101019');
    ui.basic.m_icon.url = ui.totalIcon.url = coin;
    ui.basic.m_num.text = String(baseCoin);
    ui.second.visible = false;
    ui.totalLabel.text = lang('101021');
    // The total is summed here: 300 and 50 show 300 as the basic reward and 350 as the total.
    ui.total.text = String(baseCoin + attempCoin);
  }

  private renderListItem(reward: GiftReward, row: RewardIcon, index: number) {
    showReward(row.m_icon, reward);
    showLucky(row, reward, this.ui.form.selectedIndex === Form.devils);
    popIn(row, index);
  }

  override onRemove() {
    const { GiftPackNode, WXNode } = services.data;
    // Resetting the mark before the notice makes it come once for each time the mark is set to 2.
    if (GiftPackNode.getEightRewrad === 2) {
      GiftPackNode.getEightRewrad = 0;
      SDKOperate.scoreNotice(ratingAfterReward);
    }
    if (this.ui.form.selectedIndex === Form.idle) {
      WXNode.onMsgPush();
      MsgDispatcher.Instance.sendEvent(Message.Play_UIGoldEffect);
    }
    // Icons that still wait for their turn have timers, which would otherwise fire after the
    // window is gone.
    for (const row of this.ui.rewards.children) stopPopping(row);
    this.effect.clearEffect();
    // Taken out before the call, so that it can't be told twice and a callback set meanwhile isn't
    // wiped.
    const told = this.callback as (() => void) | null;
    this.callback = null;
    told?.();
  }
}

/** For how long the idle fight earns, and what the VIP level adds. */
function idleHint(): string {
  const { vipLv } = services.data.CharactorInfo;
  // Full hours only: 45000 seconds give 12.
  const hours = Math.floor(MainHookProto.Instance.maxHookTime / 3600);
  if (!vipLv) return lang('100108', hours);
  // The table holds hundredths of a percent, so 1500 reads as 15%. A level without a row reads as
  // 0%.
  return lang('100109', hours, vipLv, `${(q_vip.find(vipLv)?.q_hook_pro ?? 0) / 100}%`);
}

/**
 * Brings the four shapes of the arguments to one. A plain list has neither of the keys asked for
 * below and is returned as it is, not copied.
 */
function rewardsOf(args: GetGiftTipArgs): readonly GiftReward[] {
  if (args instanceof NotifyAwardReciverPanelMsg) {
    return args.reciverItems.map(({ type, itemMId, num }) => ({ type, itemModelId: itemMId, num }));
  }
  if ('a' in args) return [{ itemModelId: args.a.q_item_id, num: args.b }];
  if ('item_id' in args) return [{ itemModelId: args.item_id, num: args.num }];
  return args;
}
