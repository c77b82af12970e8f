/*
 * Shows the daily tributes that a player can pay and the activity bar with its reward boxes,
 * beside a 3D model. onDisplay makes the scene, fills the list and asks the server for the current
 * state; the messages listened to lead to refresh, which redraws tributes, bar and boxes from the
 * shared data. Paying and opening only send requests, so nothing here marks a tribute as paid or a
 * box as opened by itself. barShare and refresh rely on the same even spacing of the boxes and
 * must change together.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { uiModels } from '../../../d3/ui/uiModels';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { type ActivityBox, GuildConfigManager } from '../../../data/config/guild/guildRights';
import { q_guildwater, type Tribute } from '../../../data/config/guild/guildTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { diamondQuestion } from '../../../data/text/icons';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray, shortNumberByUnit, warpWords } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import * as wire from '../../../protocol/guild';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { type Offer, stands } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { spendDiamondConfirm } from '../../framework/utils/confirmations';
import { showGListEffect } from '../../framework/utils/listEffects';
import { centreWithModel } from '../../framework/utils/placing';
import { CommonCom } from '../../packages/CommonCom';
import { PageGuild } from '../../packages/PageGuild';
import { type GuildView, ownGuild } from './parts';

const Layout = layout(PageGuild, 'GuildTree', {
  frame: 'm_n0',
  picture: 'm_n1',
  model: 'm_model',
  saying: 'm_n15',
  activity: 'm_n16',
  tributes: 'm_list',
  tip: 'm_tip',
});

const ALREADY_PAID = 27059;
const LUCKY_CAT = 3;
const SECOND_TRIBUTE = 2;
const Bar = { max: 10_000, moves: 250, boxY: -28 } as const;

/** How far the bar is filled, 0 to 1: the boxes stand at equal distances, whatever they need. */
export function barShare(activity: number, needs: readonly number[]): number {
  // The needs must be in rising order. For needs of 100, 300 and 600 and an activity of 200, one
  // box is reached and half the way to the next is done: (1 + 100 / 200) / 3 = 0.5. Below the
  // first need the way starts at 0, so 50 gives 0.5 / 3.
  const reached = needs.findLastIndex(need => activity >= need) + 1;
  // From the last need on the bar is full, and there is no next need to divide by. With no boxes
  // at all both sides are 0 and so is the share.
  if (reached === needs.length) return Number(reached > 0);
  const from = needs[reached - 1] ?? 0;
  return (reached + (activity - from) / (needs[reached] - from)) / needs.length;
}

/** The daily tributes, and the boxes that the guild's activity earns. */
export class GuildTree extends dialog(Layout) {
  private scene3D: UI3DScene | undefined;
  private readonly _boxList: View<(typeof CommonCom)['components']['GuildBox']>[] = [];

  override initLogic() {
    const { picture, saying, activity, tributes, tip } = this.ui;
    this.title = lang('581');
    picture.url = `${ResPath.CommonUIPath}zhanmeng_tu2.png`;
    tip.text = lang('508') + choiceNote();
    saying.text = lang('580');
    activity.m_n1.text = langList('582')[0];
    activity.m_n3.max = Bar.max;
    tributes.rows<Tribute>((tribute, row) => this.drawTribute(tribute, row));
    this.hideUntilTold(wire.ResGuildWaterTimeMsg, activity);
    // This answer sets the bar at once, while the messages in the loop below make it glide to its
    // new value.
    this.listen(wire.ResGuildWaterTimeMsg, () => this.refresh());
    const { ResGuildWaterMsg, ResGuildGetBoxMsg, ResGuildGetGuildListMsg, ResGuildInfoUpdateMsg } = wire;
    for (const type of [
      ResGuildWaterMsg,
      ResGuildGetBoxMsg,
      ResGuildGetGuildListMsg,
      ResGuildInfoUpdateMsg,
      wire.ResGuildAloneGuildInfoMsg,
    ])
      this.listen(type, () => this.refresh(true));
  }

  override onResize() {
    centreWithModel(this.View!);
  }

  override onDisplay() {
    const { tributes, model } = this.ui;
    // Must come before the rows are filled, since ReqBuy uses scene3D without a check. The scene
    // is kept for later displays.
    this.scene3D ??= new UI3DScene(model);
    this.sendUIMsg(UIMsgType.model, {
      caller: this,
      show: true,
      type: LUCKY_CAT,
      data: { scene3D: this.scene3D },
    });
    tributes.items = q_guildwater.values();
    showGListEffect(tributes);
    this.MsgDispatcher.sendNetData(new wire.ReqGuildWaterTimeMsg());
  }

  override onRemove() {
    stopTweens(this.ui.activity.m_n3);
    uiModels.leave(this.View);
  }

  override refresh(glides = false) {
    const { m_n2: count, m_n3: bar } = this.ui.activity;
    const boxes = GuildConfigManager.Instance.activityBoxes;
    const activity = ownGuild()?.guildActivityValue ?? 0;
    const value =
      Bar.max *
      barShare(
        activity,
        boxes.map(box => box.need),
      );
    this.ui.tributes.redraw();
    count.text = String(activity);
    // A tween still running would go on writing its own values over the new one.
    stopTweens(bar);
    if (glides) tween(bar, { value }, Bar.moves);
    else bar.value = value;
    // The same spacing as in barShare: with three boxes on a bar 600 wide they stand 200, 400 and
    // 600 from its left end, so the fill arrives at a box just when its need is met.
    boxes.forEach((box, i) =>
      this.drawBox(box, i, bar.x + (bar.width * (i + 1)) / boxes.length, activity >= box.need),
    );
  }

  private drawTribute(tribute: Tribute, row: GuildView<'GongXian'>) {
    const { m_gx_bt: button } = row;
    const { waterMids } = services.data.GuildData;
    const [item, price] = GetNumArray(tribute.q_cost);
    const isPaid = waterMids.includes(tribute.q_id);
    // With a daily limit of 2 and two tributes paid, those two count as paid and the rest wait.
    // Both kinds get the button's done page and differ only in its text.
    const isForTomorrow = !isPaid && waterMids.length >= GuildConfigManager.Instance.ZM_DAILY_DONATE;
    row.m_bg.url = ResPath.sysUrl + tribute.q_kuang;
    row.m_icon.url = ResPath.sysUrl + tribute.q_icon;
    row.m_name.text = tribute.q_name;
    row.m_name.color = `#${tribute.q_color}`;
    row.m_n5.text = lang('515');
    row.m_exp.text = String(tribute.q_guild_gold);
    row.m_n7.text = lang('513');
    row.m_gongxian.text = String(tribute.q_contribution);
    row.m_n11.text = lang('583');
    row.m_n12.text = String(tribute.q_activation);
    const [pay, done] = langList('504');
    button.m_font.m_gx.text = pay;
    button.m_ygx.text = isForTomorrow ? lang('guildTributeWaits') : done;
    button.m_font.m_icon.url = itemIconUrl(item);
    button.m_font.m_need.text = shortNumberByUnit(price);
    // Until the server has answered, nobody knows which are paid.
    button.alpha = Number(hasTold(wire.ResGuildWaterTimeMsg));
    button.m_enable.selectedPage = isPaid || isForTomorrow ? 'done' : 'ready';
    const question = diamondQuestion(tribute.q_id === SECOND_TRIBUTE ? '215007' : '215008', price);
    // Built while drawing, from what was paid by then, and handed out unchanged later; it is the
    // redraw in refresh that brings it up to date. Only a price in diamonds comes with a question.
    const offer: Offer = {
      whyNot: (isPaid && ALREADY_PAID) || (isForTomorrow && lang('guildTributesPaid', waterMids.length)),
      costs: [{ id: item, num: price }],
      priceField: button.m_font.m_need,
      question: item === DIAMONDS && (yes => spendDiamondConfirm(price, 'tribute', yes, question)),
      does: () => this.ReqBuy(tribute.q_id),
    };
    button.m_RP.visible = [GOLD, DIAMONDS].includes(item) && stands(offer);
    this.offers(button, () => offer);
  }

  private ReqBuy(waterId: number) {
    this.request(new wire.ReqGuildWaterMsg({ waterId }), wire.ResGuildWaterMsg, () =>
      uiModels.playGuildTreeZhaoCaiMaoEffect(this.scene3D!),
    );
  }

  private drawBox(box: ActivityBox, index: number, x: number, isReached: boolean) {
    // One view is made for each index and then reused, since refresh draws the boxes again and
    // again.
    const view = (this._boxList[index] ??= this.ui.activity.add(createView(CommonCom, 'GuildBox')));
    const isOpened = services.data.GuildData.doneRewardList.includes(box.id);
    view.name = `box${box.id}`;
    // A fourth box and those after it take the look of the third.
    view.m_type.selectedIndex = Math.min(index, 2);
    view.m_box.url = `${ResPath.newBoxName}${isOpened ? 2 : 1}.png`;
    view.m_guang.visible = isReached && !isOpened;
    view.m_num.text = String(box.need);
    // Puts the middle of m_n86, not of the whole view, at x. With x 300 and m_n86 at 10 and 60
    // wide, the view goes to 260.
    view.setPosition(x - view.m_n86.x - view.m_n86.width / 2, Bar.boxY);
    // The handler holds isReached and isOpened as they were at this drawing, so it has to be set
    // anew with each one. A box that is not ready, or is already opened, shows its contents
    // instead.
    this.click(view, () => {
      if (isReached && !isOpened)
        this.MsgDispatcher.sendNetData(new wire.ReqGuildGetBoxMsg({ boxId: box.id }));
      else preview(box, isOpened);
    });
  }
}

/** Who may not pay them all must know before he pays the first. */
function choiceNote(): string {
  // With a limit of 1 and three tributes the note gives both numbers; where the limit covers them
  // all, the tip stays without it. The leading space parts the note from the text before it.
  const limit = GuildConfigManager.Instance.ZM_DAILY_DONATE;
  const all = q_guildwater.keys().length;
  return limit < all ? ` ${lang('guildTributeChoice', limit, all)}` : '';
}

function preview({ dropId, need }: ActivityBox, isOpened: boolean) {
  // The first entry is skipped here because it is the label that initLogic puts on the activity
  // part.
  const [, title, desp, needs] = langList('582');
  const rewards = DropOutManager.Instance.getDropShow(dropId, true);
  openDialog(
    DialogWindowType.GetRewards,
    [rewards, lang(isOpened ? '136' : '132'), false, warpWords(needs, need)],
    {
      others: { type: 1, title, desp },
      lucency: true,
      isFullScreen: true,
      showGetWays: false,
    },
  );
}
