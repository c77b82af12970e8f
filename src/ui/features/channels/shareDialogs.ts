/*
 * Two share dialogs, one for tiers of share counts and one for single achievements. Both ask
 * WXNode for their data when displayed and draw their lists from the node once a reply arrives. A
 * button either starts a share or claims a reward, depending on the state of its tier or task. The
 * tier dialog also remembers which tier each cell shows, so that a ticker can update the pause on
 * the buttons without touching the rest.
 */
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { q_fb_task_share, WXProtoMgr } from '../../../data/config/welfare/wxProtoMgr';
import { ShareTaskState } from '../../../data/nodes/welfare/wxDataNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { numberPairs } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import { ResTaskShareGetRewardMsg, ResTaskShareOpenPanelMsg } from '../../../protocol/invitation';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResWeiXinShareGetRewardMsg, ResWeiXinSharePanelMsg } from '../../../protocol/share';
import { fillList } from '../../common/activities/rewardIcons';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { art, ChannelFunction } from './parts';
import { shownTiers, TierState } from './shareTiers';

type Cell = View<(typeof CommonCom)['components']['ShareTier']>;
type Tier = WXProtoMgr['share_protos'][number];

/**
 * In milliseconds. Ten rounds a second keep the shown seconds close to the real pause.
 */
const TICK = 100;

const TiersView = layout(CommonCom, 'WXShare', {
  back: 'm_n1',
  close: 'm_n2',
  list: 'm_n3',
  todayLabel: 'm_n5',
  today: 'm_n6',
  heading: 'm_n7',
  about: 'm_n8',
});

/** Rewards for numbers of shares, of which only so many count in a day, with a pause between them. */
export class WXShareDlg extends dialog(TiersView) {
  /** The tier that each cell shows. */
  private readonly cells = new Map<Cell, Tier>();

  override initLogic() {
    const { back, list, todayLabel, today, heading, about } = this.ui;
    back.m_n0.url = art('hd_fxyl_pic.jpg');
    todayLabel.text = lang('qd0018');
    heading.text = lang('qd0016');
    about.text = lang('qd0017');
    this.hideUntilTold(ResWeiXinSharePanelMsg, list, today);
    this.listen(ResWeiXinSharePanelMsg, this.refresh);
    this.listen(ResWeiXinShareGetRewardMsg, this.refresh);
    // New player info while the dialog is open makes it ask for the share data again.
    this.listen(ResMyPlayerInfoMsg, this.onDisplay);
    // Only the buttons change with the time. Drawing the rewards anew would end a tap on them.
    this.every(TICK, () => {
      for (const [cell, tier] of this.cells) this.drawButton(cell, tier);
    });
  }

  override onDisplay() {
    services.data.WXNode.ReqWXShareInfo();
  }

  override refresh() {
    const { list, today } = this.ui;
    const { shareInfos, count, dayCount } = services.data.WXNode;
    const { share_protos, maxShowCnt, maxShareCnt } = WXProtoMgr.Instance;
    // Has to happen before the list is filled, as drawTier enters the cells anew. Old entries
    // would let the ticker draw buttons for tiers that their cells no longer show.
    this.cells.clear();
    fillList(list, shownTiers(share_protos, shareInfos, count, maxShowCnt), (cell, tier) =>
      this.drawTier(cell, tier),
    );
    today.html = `${warpColorStr(GlobalConst.DEEP_GREEN, dayCount)}/${maxShareCnt}`;
  }

  private drawTier(cell: Cell, tier: Tier) {
    const { WXNode } = services.data;
    const state = stateOf(tier);
    // The count is red while the tier is still open and green once it is reached: 3 shares towards
    // a tier of 5 read (3/5) with a red 3. A claimed tier shows no progress.
    const color = state === TierState.open ? GlobalConst.DEEP_RED : GlobalConst.DEEP_GREEN;
    const progress =
      state === TierState.claimed ? '' : ` (${warpColorStr(color, WXNode.count)}/${tier.q_count})`;
    rollRewards(cell.m_n1, numberPairs(tier.q_reward));
    cell.m_n4.html = UBB2HTML(lang('qd0019', tier.q_count)) + progress;
    cell.m_n3.visible = state === TierState.claimed;
    cell.m_n2.visible = !cell.m_n3.visible;
    this.cells.set(cell, tier);
    this.drawButton(cell, tier);
    // The handler keeps the state from this drawing. When a reply changes the state, refresh draws
    // the tier again and sets a new handler.
    this.click(cell.m_n2, () =>
      state === TierState.open ? WXNode.ReqWXSDKShare(0) : WXNode.ReqShareGetReward(tier.q_id),
    );
  }

  private drawButton({ m_n2: button }: Cell, tier: Tier) {
    // Rounded up, so 4,200 ms show as 5 seconds, and the button turns blue only when no pause is
    // left.
    const pause = Math.ceil(services.data.WXNode.shareCDTime / 1000);
    const toShare =
      pause > 0 ? (['grey', secondToTimeStr(pause)] as const) : (['blue', lang('qd0020')] as const);
    // Sets the colour and the title in one assignment. The pause matters only to an open tier; a
    // reward that is due can be claimed during it.
    [button.m_color.selectedPage, button.title] =
      stateOf(tier) === TierState.open ? toShare : ['gold', lang('132')];
  }
}

/**
 * A tier the server has sent no state for counts as open. Being a constant below the class, this
 * may be used only once the module has loaded, which holds for calls from the methods.
 */
const stateOf = ({ q_id }: Tier) => services.data.WXNode.shareInfos.get(q_id) ?? TierState.open;

const TasksView = layout(CommonCom, 'FBShareCom', {
  back: 'm_n1',
  list: 'm_n2',
  close: 'm_n3',
  heading: 'm_heading',
});

/** By the state of a task. */
const TASK_COLOURS = ['grey', 'blue', 'gold'] as const;

/** Things that the player has achieved, each with a reward for sharing it. */
export class FBShareDlg extends dialog(TasksView) {
  override initLogic() {
    this.ui.back.m_n0.url = art('hd_jcfx_bg.jpg');
    this.ui.heading.text = getFuncName(ChannelFunction.shareTasks);
    this.listen(ResTaskShareOpenPanelMsg, this.refresh);
    this.listen(ResTaskShareGetRewardMsg, this.refresh);
    this.listen(ResMyPlayerInfoMsg, this.onDisplay);
  }

  override onDisplay() {
    services.data.WXNode.ReqTaskShareOpenPanel();
  }

  override refresh() {
    const { list } = this.ui;
    fillList(list, services.data.WXNode.shareTaskKeys, (cell, id) => this.drawTask(cell, id));
  }

  private drawTask({ m_n1: rewards, m_n2: button, m_n3: done, m_n4: text }: Cell, id: number) {
    const { WXNode } = services.data;
    // A task the node doesn't know is treated as closed: its button does nothing.
    const state = WXNode.shareTask(id)?.state ?? ShareTaskState.closed;
    rollRewards(rewards, numberPairs(q_fb_task_share.find(id)?.q_reward));
    text.html = WXNode.shareTaskDesc(id);
    done.visible = state === ShareTaskState.claimed;
    button.visible = !done.visible;
    // The state is the index into the colours, so their order must match the states' numbers. One
    // without a colour falls back to grey.
    button.m_color.selectedPage = TASK_COLOURS[state] ?? 'grey';
    button.title = state === ShareTaskState.claimable ? lang('132') : lang('qd0020');
    // Closed tasks match neither case, so a tap on their grey button sends nothing. The state is
    // the one at drawing, and a reply renews it through refresh.
    this.click(button, () => {
      if (state === ShareTaskState.toShare) WXNode.ReqWXSDKShare(id);
      if (state === ShareTaskState.claimable) WXNode.ReqTaskShareGetReward(id);
    });
  }
}
