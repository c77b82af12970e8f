/*
 * Draws the main page of the devils: their list, the tickets, the event, the lamp with its wishes
 * and the red points. News of devils only sets `isDirty`, and a timer of `LIST_PERIOD` then
 * rebuilds the list, so many messages in a row cost one rebuild; a second timer keeps the times
 * running. `onDisplay` draws everything once, and later messages redraw just the part they
 * concern. The functions after the class work out what a tap on the lamp leads to: a refusal, a
 * wait, the purchase of wishes or the rubbing.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { tutorial } from '../../../core/tutorial';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { DIAMONDS } from '../../../data/config/currencies';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { getGodProto } from '../../../data/gods/godRules';
import { type Devil, DevilState, FRIENDS, isOwn } from '../../../data/nodes/devil/devilBosses';
import { forToday } from '../../../data/text/forToday';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { timestampFormat } from '../../../framework/utils/times';
import * as wire from '../../../protocol/devilBefall';
import { ReqRelationListMsg } from '../../../protocol/relations';
import { BatchTips3Param, batchHandleTips03 } from '../../framework/alerts';
import { layout } from '../../framework/layout';
import { drawOffer, type Offer, takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { PageBoss } from '../../packages/PageBoss';
import { DevilList } from './devilList';
import { DEVIL_NEWS, devils, drawTickets, FRIENDS_NEWS, LAMP, LIST_PERIOD, pictureOf, tables } from './parts';

const View = layout(PageBoss, 'DevilMain', {
  mask: 'm_mask',
  tickets: 'm_ticket',
  nextTicket: 'm_cd',
  eventLabel: 'm_n2',
  period: 'm_time',
  order: 'm_n39',
  empty: 'm_empty',
  list: 'm_list',
  lamp: 'm_hope',
  wished: 'm_hopeBoss',
  wish: 'm_hopeBtn',
  wishes: 'm_n41',
  pool: 'm_bt_unrivaled',
  friends: 'm_bt_friend',
  content: 'm_type',
  state: 'm_state',
});

const SECRET_ORDER = 805;
const GUIDE_WISH = 100077;
const HAS_A_DEVIL = 104026;
const IDLE_EFFECT = 'UIEffect_shendeng_idle';

/** The devils of the player and of his friends, and the lamp that calls one. */
export class DevilComingPage extends page(View) {
  private list!: DevilList;
  private scene!: UI3DScene;
  /**
   * Whether devils have changed since the last rebuild.
   */
  private isDirty = false;

  override initLogic() {
    const { ui } = this;
    ui.mask.url = `${ResPath.CommonUIPath}bg002_black.png`;
    ui.lamp.m_n0.url = pictureOf(LAMP);
    ui.wish.title = lang('101066');
    ui.friends.title = lang('101065');
    ui.pool.title = lang('devilPool');
    ui.eventLabel.text = lang('devilEvent');
    ui.empty.text = lang('devilNone');
    ui.wished.m_desc.text = lang('101030');
    ui.order.title = getFuncName(SECRET_ORDER);
    this.scene = new UI3DScene(ui.lamp.m_n2);
    this.list = new DevilList(ui.list, {
      isFull: true,
      round: percent => GameUtils.toFixed(percent, 1, 1),
      devils: listedDevils,
    });

    this.click(ui.pool, () => openDialog(Type.DevilComingWarriorsDialog, null, { isModal: true }));
    this.click(ui.friends, () => openDialog(Type.FriendBossWindow, null, { isModal: true }));
    this.click(ui.wished, () => openDialog(Type.DevilBossPreDlg, null, { isModal: true }));
    this.click(ui.order, () => link_Click(`Panel_128_${SECRET_ORDER}_2`));
    this.offers(ui.tickets, () => devils().tickets, ui.tickets.m_add);
    // `wish` without `ui` is the function after the class. It is handed over uncalled, so that the
    // offer can follow the state at the tap and not the one at the opening.
    this.click(ui.wish, () => {
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_WISH);
      takeUp(wish);
    });
    drawOffer(ui.wish, wish);
    this.offers(ui.wishes, wishes, ui.wishes.m_add);

    // Counts mean nothing before the server has sent them. The text for an empty list waits too,
    // since a list that has not come yet looks the same as one without devils.
    this.hideUntilTold(wire.ResTicketInfoMsg, ui.tickets, ui.nextTicket);
    this.hideUntilTold(wire.ResWishRemainingCntMsg, ui.wishes);
    this.hideUntilTold(wire.ResMyBefallsInfoMsg, ui.empty);
    for (const news of DEVIL_NEWS) this.listen(news, () => (this.isDirty = true));
    this.listen(wire.ResDevilBefallActivityMsg, this.drawEvent);
    this.listen(wire.ResDevilBefallActClosedMsg, this.drawEvent);
    this.listen(wire.ResTicketInfoMsg, this.tick);
    this.listen(wire.ResWishRemainingCntMsg, this._updateHopeCnt);
    this.listen(wire.ResWishBefallBossMsg, this._setHopeBossInfo);
    for (const news of FRIENDS_NEWS) this.listen(news, this.drawRedPoints);
    this.listen(services.data.onFuncOpenChange, this.drawRedPoints);
    this.listen(services.data.onRPDataChange, this.drawRedPoints);
    this.every(LIST_PERIOD, () => this.isDirty && this._updateBossList());
    this.every(SECOND, this.tick);
  }

  override onDisplay() {
    // whose devils are those of friends, only their list tells
    if (!services.data.SociData.getDataByType(FRIENDS))
      this.MsgDispatcher.sendNetData(new ReqRelationListMsg());
    // Neither 'empty' nor 'listed', so the rebuild that follows sees a change and loads the idle
    // effect if there are no devils. `onRemove` has cleared that effect; if the page still stood
    // at 'empty', it would not come back.
    this.ui.content.selectedPage = 'unknown';
    this._updateBossList();
    this.drawEvent();
    this._updateHopeCnt();
    this._setHopeBossInfo();
    this.tick();
  }

  override onRemove() {
    this.scene.clearEffect();
  }

  private tick() {
    drawTickets(this.ui.tickets, this.ui.nextTicket);
    this.list.tick();
  }

  private _updateBossList() {
    const { content, lamp } = this.ui;
    this.isDirty = false;
    this.list.rebuild();
    const isEmpty = !this.list.shown.length;
    if (!isEmpty) this.scene.clearEffect();
    else if (content.selectedPage !== 'empty')
      this.scene.loadEffectAtSprite(IDLE_EFFECT, lamp.m_n2, { x: -36, y: -225 }, point3(1, 1, 1));
    // Set after the test above, which needs the page shown before. While the list stays empty,
    // further rebuilds thus do not load the effect again.
    content.selectedPage = isEmpty ? 'empty' : 'listed';
    this.drawRedPoints();
  }

  private drawEvent() {
    const event = devils().getActivityInfo();
    this.ui.state.selectedPage = event ? 'event' : 'plain';
    if (!event) return;
    this.ui.period.m_start.text = timestampFormat(event.begin);
    this.ui.period.m_end.text = timestampFormat(event.end);
  }

  /**
   * Reads everything from the nodes and takes nothing from a message, so any news may call it. The
   * pool is marked if at least one of its devils is in the state `killed`; the order button is
   * hidden altogether until its function is open.
   */
  private drawRedPoints() {
    const { friends, pool, order, wish } = this.ui;
    friends.m_rp.visible = devils().hasNewFriendBoss;
    pool.m_rp.visible = devils()
      .getKillerBoss()
      .some(({ state }) => state === DevilState.killed);
    wish.m_rp.visible = devils().canWish;
    order.visible = funcHasOpen(SECRET_ORDER);
    order.m_rp.visible = services.data.RPData.hasRP(SECRET_ORDER);
  }

  private _setHopeBossInfo() {
    const { m_god, m_c1 } = this.ui.wished;
    // Goes from the wished devil to its preview row, and from there to the god it adds. If a step
    // finds nothing, the page turns to 'none' and the picture is left as it was.
    const god = getGodProto(tables.getBossPreCfg(devils().wishBossMId)?.q_addgod);
    m_c1.selectedPage = god ? 'wished' : 'none';
    if (god) m_god.url = ResPath.get_God_Head(god.q_icon);
  }

  private _updateHopeCnt() {
    const left = devils().remainingCnt;
    // The day's total is the wishes by VIP level plus the free ones: with 2 and 1, and 3 left, the
    // label reads 3/3 in green. With none left the first number turns red.
    const daily = VipProtoManager.Instance.getDevilHopeCnt() + tables.getInitFreeHopeCnt();
    this.ui.wishes.m_n1.ubb = `${lang('107184')} [color=${left > 0 ? '#00FF00' : '#FF0000'}]${left}[/color]/${daily}`;
  }
}

/** Each once: a friend's devil is a normal one too. */
function listedDevils(): Devil[] {
  // The set compares objects, so a devil is listed once only if both getters hand out the same
  // object for it. The node's order comes first, then own devils before those of others, then the
  // higher level. Of two that `bossSort` holds equal, an own devil of level 10 stands before a
  // friend's of level 50.
  const node = devils();
  return [...new Set([...node.getNormalBoss(), ...node.getFriendBoss()])].sort(
    (a, b) => node.bossSort(a, b) || Number(isOwn(b)) - Number(isOwn(a)) || b.bossLv - a.bossLv,
  );
}

/** Who has no wish left is offered more. */
function wish(): Offer {
  // The checks go from the strongest reason down, and the first that fits decides. The empty
  // `does` is there because an offer needs one, though this one is refused.
  if (devils().isMyBossInNormal(services.data.CharactorInfo.personId))
    return { whyNot: HAS_A_DEVIL, does() {} };
  // It would be rubbed for nothing: the devil is about to come.
  const order = new wire.ReqTriggerBefallMsg();
  // While the order is under way a tap just waits for it, so no second wish is started.
  if (orders.isHandling(order)) return { does: () => orders.mustWaitFor(order) };
  if (devils().remainingCnt <= 0) return wishes();
  return {
    told: wire.ResWishBefallBossMsg,
    question: !services.isGuiding() && couldChoose() && lang('devilNotChosen'),
    yes: lang('101066'),
    does: rubLamp,
  };
}

/** Only a devil that the player has chosen leaves pieces of a hero. */
function couldChoose(): boolean {
  // With an expedition stage of 40 and devils that open at 50 and 80 this is false: the player is
  // not asked about a choice that he cannot make yet.
  const stage = services.data.ExpeditonNode.HookStageId;
  return !devils().hasChosenDevil && tables.bossPool.some(({ q_unlock_stage }) => q_unlock_stage <= stage);
}

/**
 * Does not send the wish itself: the dialog opened here has to see to that, while `wish` looks
 * only for an order already under way.
 */
function rubLamp() {
  playSound(SoundType.GJUP);
  openDialog(Type.DevilHopeEffectDlg, null, { isModal: true });
}

/**
 * Stands behind the plus at the wish count, and behind the lamp as well when `wish` finds none
 * left.
 */
const wishes = (): Offer => ({
  told: wire.ResWishRemainingCntMsg,
  whyNot: devils().hopeCanBuyCnt <= 0 && lang('201010'),
  needsVip: true,
  does: _buyHopeCntDlg,
});

function _buyHopeCntDlg() {
  // The defaults of `BatchTips3Param` are spread first, so that the fields after them win.
  batchHandleTips03(() => ({
    ...new BatchTips3Param(),
    max: devils().hopeCanBuyCnt,
    boughtCount: devils().hopeBuyCnt,
    title: lang('201012'),
    btnTitle: lang('buyItem'),
    costId: DIAMONDS,
    subDesc: forToday(lang('201011', devils().hopeCanBuyCnt)),
    prices: tables.getHopeBuyCntPrices(),
    sureCb: count => devils().reqBuyWishCharges(count),
  }));
}
