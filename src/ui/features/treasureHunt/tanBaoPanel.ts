/*
 * Runs the page on which the player hunts, refreshes the prizes and opens the luck boxes.
 * `tanbaoType` picks the record, prices and tickets that everything else reads, and changes of the
 * data end in `redraw`. That method does nothing while the wheel spins, so the result of a hunt is
 * shown, and the info asked for again, only when the spin is over. Hunts and refreshes go through
 * `takeUp` with their costs, and boxes are ordered directly.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { orders } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { DIAMONDS } from '../../../data/config/currencies';
import {
  HuntKind,
  HuntTicket,
  huntSetting,
  type LuckBox,
  TreasureHuntCfgProtoMgr,
  TreasureHuntProtoMgr,
} from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { inBag, itemIconUrl } from '../../../data/config/itemProtoManager';
import { HUNT_DONE } from '../../../data/nodes/holyLand/tanBaoDataNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { secondsOrOverdue, toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/treasureHunt';
import { ifConfirmed } from '../../common/askFirst';
import { alertItemList1, alertOK } from '../../framework/alerts';
import { drawByMeans } from '../../framework/drawnByMeans';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { priceColour, showPriceNumber } from '../../framework/utils/itemTexts';
import { mustWait } from '../../framework/utils/mustWait';
import { showTanBaoPreview } from '../../framework/utils/uiOpeners';
import { PageTanBao } from '../../packages/PageTanBao';
import { PaidHunt } from './paidHunt';
import { colouredName, type HuntView, iconInText, MSG_ONE_MORE, priceOf } from './parts';
import { ScoreStrip } from './scoreStrip';
import { Wheel } from './wheel';

const View = layout(PageTanBao, 'TanBaoPanel', {
  kind: 'm_tab_type',
  tabs: 'm_tab_bt',
  disc: 'm_disc',
  arrow: 'm_arrow',
  effect: 'm_n102',
  strip: 'm_treasure',
  preview: 'm_btn_preview',
  refresh: 'm_btn_refresh',
  counts: 'm_state',
  timeIcon: 'm_img_mao',
  time: 'm_refreshTime',
  once: 'm_btn_tanbao1',
  many: 'm_btn_tanbao15',
  logBack: 'm_n28',
  log: 'm_ls_playergets',
  noLog: 'm_noPlayerTip',
  skip: 'm_flag',
});

const Prompt = { noRefreshNow: 137003, noBoxNow: 137006 } as const;
const NAME_LENGTH = 6;
const EFFECT_FRAMES = 10;

const data = () => services.data.tanbaoData;
const settings = TreasureHuntCfgProtoMgr.Instance;

/** The two wheels of the treasure hunt. */
export class TanBaoPanel extends page(View) {
  tanbaoType: number = HuntKind.ordinary;
  private wheel!: Wheel;
  private strip!: ScoreStrip;
  private scene: UI3DScene | undefined;
  private readonly hunt = new PaidHunt(this);

  /**
   * Zero, also while there is no data yet, means that the spin is animated.
   */
  get skipAnim(): number {
    return data().getData()?.skipAnim ?? 0;
  }

  private get record() {
    return data().getInfo(this.tanbaoType);
  }

  private get manyCount(): number {
    return huntSetting(this.tanbaoType, 'CONTINUATION_TIMES')[0] ?? 0;
  }

  /**
   * Only the amount is taken from the setting; the currency is fixed to diamonds where the price
   * is used.
   */
  private get refreshPrice(): number {
    return huntSetting(this.tanbaoType, 'REFRESH_CONSUME')[1] ?? 0;
  }

  /**
   * With one free refresh, a count of 0 is free and a count of 1 is not. A missing record counts
   * as no refresh made.
   */
  private get refreshesFree(): boolean {
    return (this.record?.refreshNum ?? 0) < settings.getRefreshFree(this.tanbaoType);
  }

  override initLogic() {
    const { ui } = this;
    this.wheel = new Wheel(ui.disc, ui.arrow);
    this.strip = new ScoreStrip(ui.strip, position => this.onClickTreasureBox(position));
    ui.skip.title = lang('666');
    ui.preview.title = lang('2801');
    ui.refresh.m_free.text = lang('free');
    ui.logBack.url = `${ResPath.UIPath}TB_textbox.png`;
    ui.timeIcon.url = `${ResPath.UIPath}TB_time.png`;
    ui.log.rows<wire.PlayerDrawRecord>((entry, row) => drawLogRow(entry, row as HuntView<'LogRow'>));
    // Tabs count from 0 and wheels from 1. A tap on the open tab is ignored, because
    // `setTanbaoType` would stop a running spin.
    [ui.tabs.m_n0, ui.tabs.m_n1].forEach((tab, index) => {
      tab.title = langList('660')[index] ?? '';
      this.click(tab, () => {
        if (this.tanbaoType !== index + 1) this.setTanbaoType(index + 1);
      });
    });
    this.click(ui.preview, () => showTanBaoPreview(this.tanbaoType));
    this.clickSilently(ui.refresh, () => this.reqRefresh());
    this.click(ui.once, () => this.reqHunt(this.tanbaoType, 1));
    this.click(ui.many, () => {
      if (this.manyCount > 0) this.reqHunt(this.tanbaoType, this.manyCount);
    });
    this.hideUntilTold(wire.ResTreasureHuntInfoMsg, ui.strip, ui.refresh, ui.once, ui.many);
    this.listen(MSG_ONE_MORE, this.onOneMore);
    this.listen(services.data.onTanBaoChange, () => this.redraw(true));
    this.every(1000, this.updateRefresh);
    // Both wheels are watched, not just the open one, so the info is also asked for when the time
    // of the hidden wheel runs out.
    for (const type of [HuntKind.ordinary, HuntKind.senior])
      this.whenOver(() => secondsOrOverdue(data().getInfo(type)?.nextTime ?? 0n), this.reqInfo);
    // Must come after the wheel and the strip are made, as both are used from here on.
    this.setTanbaoType(HuntKind.ordinary);
  }

  override onDisplay() {
    this.reqInfo();
    this.wheel.start();
    // The scene is made once and kept; `onRemove` only clears its effect, and the next display
    // loads it again.
    clock.frameOnce(EFFECT_FRAMES, this, () => {
      this.scene ??= new UI3DScene(this.ui.effect);
      this.scene.loadEffectAtSprite('UIEffect_zhuanpan', this.ui.effect, { x: 342, y: 406 });
    });
  }

  override onRemove() {
    this.scene?.clearEffect();
    this.wheel.leave();
  }

  override fill(display?: { args?: { type?: number } }, _unused?: unknown, withEffect = true) {
    // The wheel asked for by the opener counts at the first fill only, so later fills leave the
    // player on the wheel he has chosen.
    if (this.isFirstFill && display?.args?.type) this.setTanbaoType(display.args.type);
    this.redraw(withEffect);
  }

  /**
   * Switches to a wheel and ignores any type but the two known ones. The page of `kind` is one
   * below the type.
   */
  setTanbaoType(type: number) {
    if (type !== HuntKind.ordinary && type !== HuntKind.senior) return;
    const { kind, tabs } = this.ui;
    this.tanbaoType = type;
    kind.selectedIndex = type - 1;
    tabs.m_n0.m_chosen.selectedIndex = Number(type === HuntKind.ordinary);
    tabs.m_n1.m_chosen.selectedIndex = Number(type === HuntKind.senior);
    this.wheel.dress(type);
    // Has to stop before the redraw, which would return at once during a spin and leave the other
    // wheel's prizes on show.
    this.wheel.stopSpinAnim();
    this.redraw(false);
  }

  private redraw(withEffect: boolean) {
    const { record, ui, tanbaoType: type } = this;
    // What a spin changes shows when it has ended.
    if (!record || this.wheel.isSpinning) return;
    const isOrdinary = type === HuntKind.ordinary;
    ui.skip.selected = this.skipAnim !== 0;
    ui.once.title = lang('tanbao_1', 1);
    ui.many.title = lang('tanbao_1', this.manyCount);
    showPriceNumber(ui.once.m_count, priceOf(type, 1)[0]);
    showPriceNumber(ui.many.m_count, priceOf(type, this.manyCount)[0]);
    ui.once.m_ticket.url = ui.many.m_ticket.url = itemIconUrl(
      isOrdinary ? HuntTicket.ordinary : HuntTicket.senior,
    );
    drawByMeans(ui.refresh.m_price, () => {
      const price = { id: DIAMONDS, num: this.refreshPrice };
      const { m_price } = ui.refresh;
      m_price.html = iconInText(DIAMONDS, 36) + warpColorStr(priceColour(price, m_price.color), price.num);
    });
    // Page 0 is for a free refresh, page 1 for one that costs diamonds.
    ui.refresh.m_money.selectedIndex = Number(!this.refreshesFree);
    // Newest first. `toSorted` works on a copy, so the record keeps its own order.
    ui.log.items = record.records.toSorted((a, b) => Number(b.time - a.time));
    ui.noLog.text = record.records.length ? '' : lang('665');
    // The first mark can show on the senior wheel only and the second on the ordinary one only, so
    // they are never seen together.
    ui.tabs.m_n8.visible = !isOrdinary && data().hasRP_LUCK;
    ui.tabs.m_n9.visible = isOrdinary && data().hasRP_HIGH;
    this.wheel.showCells(record.rewardInfo, withEffect);
    this.strip.show(type, record);
    this.updateRefresh();
  }

  /**
   * Runs every second besides ending each redraw, so the countdown goes on while a spin holds the
   * redraw back.
   */
  private updateRefresh() {
    const seconds = secondsOrOverdue(this.record?.nextTime ?? 0n);
    this.ui.counts.selectedIndex = Number(seconds > 0);
    this.ui.time.text = seconds > 0 ? toDateTime(seconds) : '';
  }

  private reqInfo() {
    this.MsgDispatcher.sendNetData(new wire.ReqTreasureHuntInfoMsg());
  }

  // hunting

  reqHunt(type: number, count: number) {
    if (this.wheel.isSpinning) return;
    // Only the ordinary wheel sets a condition, and only for several hunts at once.
    if (type === HuntKind.ordinary && count > 1 && !mayHuntMany()) return;
    const costs = priceOf(type, count);
    if (!costs.length) return;
    const [{ id, num }] = costs;
    // Missing tickets can be bought for the ordinary wheel only. The dialog gets the shortfall:
    // with 10 needed and 3 in the bag it starts at 7.
    takeUp(() => ({
      costs,
      sells:
        type === HuntKind.ordinary
          ? () => openDialog(DialogWindowType.TanBaoBuyDialog, num - inBag(id))
          : undefined,
      does: () => this.hunt.send(type, count),
    }));
  }

  /**
   * Shows what a hunt has won, after a spin where one is possible. The reward and the new request
   * for info wait together in `finish`, so the page does not give the prize away early.
   */
  onResHuntResult(result: wire.ResHuntResultMsg) {
    const row = TreasureHuntProtoMgr.Instance.getProto(result.qid);
    const finish = () => {
      this.hunt.showReward(result);
      this.reqInfo();
    };
    // The reward comes at once if the prize is not in the table, the player has changed wheels,
    // animation is skipped, or another spin is running.
    if (!row || result.type !== this.tanbaoType || this.skipAnim || this.wheel.isSpinning) {
      finish();
      return;
    }
    // They may have been refreshed just now.
    if (this.record) this.wheel.showCells(this.record.rewardInfo, false);
    // `q_location` counts from 1 and the cells of the wheel from 0, so location 3 stops at cell 2.
    this.wheel.animateSpin(row.q_location - 1, finish);
  }

  private onOneMore({ type, count }: { type: number; count: number }) {
    closeDialogByType(DialogWindowType.TanBaoReward);
    // The player may have changed wheels since; without going back, `onResHuntResult` would show
    // the next result without a spin.
    if (type !== this.tanbaoType) this.setTanbaoType(type);
    this.reqHunt(type, count);
  }

  reqRefresh() {
    if (this.wheel.isSpinning) {
      // The button is bound with `clickSilently`, so the refusal has to make the sound itself.
      this.playBtnSound();
      services.showPrompt(Prompt.noRefreshNow);
      return;
    }
    // The type is fixed at the tap, so the request still goes to this wheel if the player changes
    // tabs before it is sent.
    const { tanbaoType: type } = this;
    // A refresh has to wait for a hunt on the same wheel, as it would exchange the prizes among
    // which the result is to be shown.
    if (mustWait(orders.isHandling(new wire.ReqHuntMsg({ type })))) return;
    const does = () =>
      this.request(new wire.ReqRefreshMsg({ type }), wire.ResRefreshMsg, () =>
        playSound(SoundType.DRESS_EQUIP),
      );
    // No costs means a free refresh. The function reads the record when it is called, so a refresh
    // counted in the meantime changes the price.
    takeUp(() => ({ costs: this.refreshesFree ? [] : [{ id: DIAMONDS, num: this.refreshPrice }], does }));
  }

  // boxes

  private onClickTreasureBox(position: number) {
    const box = settings.getLuckReward(this.tanbaoType)?.[position];
    if (box) this.reqGetBox(this.tanbaoType, box);
  }

  /**
   * Claims a box that is earned and not yet taken; in other cases the player sees what it holds.
   * Luck equal to the threshold is enough.
   */
  reqGetBox(type: number, box: LuckBox) {
    const [boxId, needed] = box;
    const record = data().getInfo(type);
    if (this.wheel.isSpinning) services.showPrompt(Prompt.noBoxNow);
    else if (!record || record.boxIds.includes(boxId) || record.exp < needed) showBoxTips(box);
    else this.order(new wire.ReqGetBoxMsg({ type, boxId }), wire.ResGetBoxMsg, reply => this.onGetBox(reply));
  }

  private onGetBox({ code, items }: wire.ResGetBoxMsg) {
    const rewards = items.map(({ itemId, num }) => ({ itemModelId: itemId, num }));
    // A refusal, or a reply without items, opens no window.
    if (code === HUNT_DONE && rewards.length) openDialog(DialogWindowType.GetGiftTip, rewards);
  }
}

/** If not, the player is told what it takes. */
function mayHuntMany(): boolean {
  // Either one is enough: with VIP 3 and level 80 asked, a player of level 85 without VIP passes.
  // A missing setting counts as 0.
  const [vip = 0, level = 0] = huntSetting(HuntKind.ordinary, 'CONTINUATION_CONDITION');
  const me = services.data.CharactorInfo;
  if (me.vipLv >= vip || me.level >= level) return true;
  const toVip = ifConfirmed(() => openPage(PageUIType.vip, VIP_TAB));
  alertOK(lang('586', level, vip), toVip, { okTitle: lang('102209'), isModal: false });
  return false;
}

function showBoxTips([, needed, ...content]: LuckBox): void {
  // What follows the threshold is a flat run of ids and counts: 11, 2, 12, 5 becomes [11, 2] and
  // [12, 5]. A last id without a count gets 1.
  const things = content.flatMap((id, i): [number, number][] => (i % 2 ? [] : [[id, content[i + 1] ?? 1]]));
  alertItemList1(things, { subDesc: lang('huntBox', needed) });
}

function drawLogRow({ name, itemId }: wire.PlayerDrawRecord, row: HuntView<'LogRow'>): void {
  const who = warpColorStr('#FFDC64', CutName(name, false, NAME_LENGTH));
  row.m_text.html = lang('huntWon', rich(who), rich(`${iconInText(itemId, 30)}${colouredName(itemId)}`));
}
