/*
 * Draws the altar page, which switches between the player's own altar and a visited one: host is
 * undefined at the own altar and holds the visited player otherwise, and the drawing, the
 * countdown and the taps on the beads branch on it. Server replies lead to _setCommon, which
 * redraws the figures from altar() or from host, while a timed poll asks for news. An enchanting
 * first runs a progress bar and an effect, and sends its request when the effect ends. The helpers
 * for desks, models and effects are made in initLogic, so nothing may be drawn before it.
 */
import { orders } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { BEADS, Profit, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { SacrificeInfo } from '../../../data/nodes/holyLand/sacrificeInfo';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import * as wire from '../../../protocol/sacrifice';
import { setBubbleIcon, setIconItem3 } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { drawOffer, stands } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { adaptScreenY } from '../../framework/utils/placing';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { SetProcessRect, setTextScale } from '../../framework/utils/styling';
import { PageSacrifice } from '../../packages/PageSacrifice';
import { drawPlayer } from './parts';
import { _onBuy, _onExchange, _onSpeedUp, enchantings, nextGod, offeredGod } from './purchases';
import { ENCHANTING_MS, SacrificeEffect } from './sacrificeEffect';
import { SacrificeGodModel } from './sacrificeGodModel';
import { SacrificeGodsOperate } from './sacrificeGodsOperate';
import * as SacrificeUtils from './sacrificeUtils';
import { altar, altarNode, Prompt, protos, type SacrificeView } from './sacrificeUtils';

const View = layout(PageSacrifice, 'SacrificeMain', {
  picture: 'm_bg',
  ledge: 'm_bg1',
  floor: 'm_bgList',
  own: 'm_myDown',
  other: 'm_otherDown',
  beads: 'm_beads',
  process: 'm_process',
  menu: 'm_menu',
  potential: 'm_potential',
  produce: 'm_produce',
  mode: 'm_mode',
});

const Mode = { own: 0, other: 1 } as const;
const SPIRIT_EVERY = 5000;
const TICK_MS = 1000;
const FULL = 100;
const FLOOR_TILE = 240;
/**
 * The type is an index into ResPath.FileType, so each call must give the one that fits its
 * picture.
 */
const picture = (name: string, type: 0 | 1) => ResPath.CommonUIPath + name + ResPath.FileType[type];

/**
 * After these replies the god models are drawn anew, and the figures with them.
 */
const GODS_CHANGE = [
  wire.ResSacrificeInfoMsg,
  wire.ResSacrificeGoMsg,
  wire.ResSacrificeBackMsg,
  wire.ResSacrificeSellMsg,
];
/**
 * After these replies the figures alone are redrawn; the models stay as they stand.
 */
const COUNTS_CHANGE = [
  wire.ResSpiritNumUpdateMsg,
  wire.ResSacrificeDoMsg,
  wire.ResSacrificeRecoverMsg,
  wire.ResSacrificeSpeedUpMsg,
  wire.ResSacrificePotencyBallMsg,
  wire.ResSacrificeHelpSpeedMsg,
  wire.ResSacrificeMoveMsg,
  wire.ResSacrificeBuyCntMsg,
  wire.ResSacrificeExchangeMsg,
];

/** The player's altar, or the one that he visits. */
export class SacrificeMain extends page(View) {
  private desks!: SacrificeGodsOperate;
  private models!: SacrificeGodModel;
  private effects!: SacrificeEffect;
  /** Nobody at the own altar. */
  private host: wire.SacrificePlayerBean | undefined;
  /**
   * The time handed to the last _setEnchantingBeadsCd, kept so that each tick can work out the
   * remaining seconds anew.
   */
  private enchantingTime = 0n;
  /**
   * Set from the start of the enchanting effect until its callback. Further taps are turned away
   * meanwhile, and onDisplay reads it to take up an interrupted run.
   */
  private isEnchanting = false;
  /**
   * The object that the tween changes. It is the same one for the whole life of the page, because
   * stopTweens finds the running tween by it.
   */
  private readonly progress = { value: 0 };

  override initLogic() {
    const view = this.View as SacrificeView<'SacrificeMain'>;
    const names = [view.m_name0, view.m_name1, view.m_name2, view.m_name3, view.m_name4];
    this.desks = new SacrificeGodsOperate(this.ui.own, (ms, order) => this.afterEffect(ms, order));
    this.models = new SacrificeGodModel(view.m_model, names);
    this.effects = new SacrificeEffect(this.ui.own);
    this.setScene();
    this._initButton();
    const { own, beads, menu, produce } = this.ui;
    const trades = [own.m_buy, own.m_gods, beads.m_countLine, menu.m_speedUp, menu.m_exchange];
    this.hideUntilTold(wire.ResSacrificeInfoMsg, own.m_count, produce, ...trades);
    this.followReplies();
    this.every(SPIRIT_EVERY, () => this._updateSacrificeNum());
  }

  /**
   * An opening starts at the own altar with nothing pending. A display without an opening finds
   * host and isEnchanting as they were and goes on from there.
   */
  override onOpen() {
    this.host = undefined;
    this.isEnchanting = false;
  }

  override onDisplay() {
    // The flag is read before it is cleared: _complete below would refuse to start a new run while
    // it is still set.
    const wasEnchanting = this.isEnchanting;
    this.isEnchanting = false;
    if (this.host) this.visitAgain(this.host);
    else this._setMyModels();
    altarNode().reqSacrificeInfo();
    this.desks.addDragEvent();
    // This has to come before _complete, which may start the tween and show the bar; a reset after
    // it would stop the new run.
    this._resetProcess();
    if (wasEnchanting) this._complete();
  }

  override onResize() {
    super.onResize();
    const { floor } = this.ui;
    // The number of tiles is rounded up so that no gap stays at the end: a floor 1000 high gets
    // ceil(1000 / 240) = 5.
    floor.items = Array.from({ length: Math.ceil(floor.height / FLOOR_TILE) }, () => picture('js_bg2', 1));
  }

  /**
   * Stops what runs while the page is shown. It leaves host and isEnchanting alone, since the next
   * onDisplay needs both.
   */
  override onRemove() {
    this.effects.clearAllEffect();
    this._resetProcess();
    this.desks.removeDragEvent();
    this.models.clearGodModel();
    this.effects.setHarvestGodNum(0);
  }

  private setScene() {
    const { ui } = this;
    ui.picture.url = picture('js_bg', 1);
    ui.ledge.url = picture('js_bg1', 0);
    ui.beads.m_enchant.url = picture('js_bowl', 0);
    ui.potential.m_icon.url = picture('js_potential', 0);
    ui.floor.rows<string>((url, tile) => {
      tile.m_n0.url = url;
    });
    ui.process.m_text.text = lang('123018');
  }

  private _initButton() {
    const { own, other, beads, menu, potential } = this.ui;
    for (const [button, title, onClick] of [
      [own.m_go, lang('123003'), () => this.chooseHost(DialogWindowType.GotoOtherDlg)],
      [
        own.m_gods,
        lang('123004'),
        () => openDialog(DialogWindowType.SacrificeGodsDlg, null, { isModal: true }),
      ],
      [other.m_back, lang('back'), () => this._onOtherBack()],
      [other.m_go, lang('123003'), () => this.chooseHost(DialogWindowType.GotoOtherDlg)],
      [menu.m_speedUp, lang('123007'), _onSpeedUp],
      [menu.m_log, lang('118010'), () => this.chooseHost(DialogWindowType.SacrificeLogDlg)],
      [menu.m_exchange, lang('altarExchange'), _onExchange],
    ] as const) {
      button.title = title;
      this.click(button, onClick);
    }
    setTextScale(own.m_gods, own.m_gods.width - 6);
    this.click(own.m_buy, _onBuy);
    drawOffer(own.m_buy, nextGod);
    // Three parts share one handler; _complete decides whether a tap enchants, helps the host,
    // shows a prompt or does nothing.
    for (const part of [beads.m_enchant, beads.m_bubble, beads.m_recover])
      this.click(part, () => this._complete());
    this.offers(beads.m_countLine, enchantings, beads.m_countLine.m_plus);
    this.click(potential, () => this._getPotential());
    for (const button of [own.m_go, own.m_buy, own.m_gods]) adaptScreenY(this.View!, button, button.y);
  }

  private followReplies() {
    for (const reply of GODS_CHANGE) this.listen(reply, () => this._setMyModels());
    for (const reply of COUNTS_CHANGE) this.listen(reply, () => this._setCommon());
    this.listen(wire.ResSacrificeGodBuyMsg, ({ god }) => {
      this.effects.playEffSacriSummon(god.pos);
      this.showNewGod();
    });
    this.listen(wire.ResSacrificeCompoundMsg, ({ toPos }) => {
      this.effects.playEffSacriSynth(toPos);
      this.showNewGod();
    });
    this.listen(SacrificeInfo.UPDATE_ENCHANTING_CD, () => this._setCommon());
    this.listen(SacrificeInfo.OPEN_SACRIFICE_SPEEDUP_DLG, _onSpeedUp);
  }

  /** The countdown rounds down, so its own question may have come a moment too early. */
  private _updateSacrificeNum() {
    const { info } = altar();
    // The whole info is asked for when there is none yet, or when enchantings remain and the
    // cooldown has run out. With a count of 2 and -3 seconds left it is overdue; with a count of 0
    // the same time is ignored and the spirit number alone is requested.
    const isOverdue = !info || (info.count > 0 && SacrificeUtils.getEnchantingTime(info.sacrifieTime) <= 0);
    if (isOverdue) altarNode().reqSacrificeInfo();
    else altarNode().reqSpiritNum();
  }

  // drawing

  /** News of the own altar doesn't end a visit. */
  private _setMyModels() {
    if (!this.host) this._setModels(altar().sacrificeGods);
    this._setCommon();
  }

  private _setModels(levels: readonly number[]) {
    this.models.setModelInfo(levels);
    this.effects.setHarvestGodNum(levels.length);
  }

  private _setCommon() {
    if (this.host) this._setOtherData();
    else this._setMyData();
  }

  private showNewGod() {
    const { newKind } = altar();
    this._setMyModels();
    // The window opens after the redraw, and not at all when newKind is 0 or missing.
    if (newKind) SacrificeUtils.openUnlockGodDlg(newKind);
  }

  /**
   * Redraws everything at the own altar except the god models, which _setMyModels handles. It may
   * run before any info has come, so missing values fall back to zero.
   */
  private _setMyData() {
    const { mode, own, beads, potential } = this.ui;
    const data = altar();
    const left = data.getCanGetCount();
    mode.selectedIndex = beads.m_c1.selectedIndex = Mode.own;
    this.desks.setGods();
    this._setEnchantingBeads(data.sacrificeGods);
    beads.m_rp.visible = left > 0;
    this.effects.playEnchanting1(left > 0);
    beads.m_recover.m_leaf.visible = false;
    // Without info the count reads as 0, so no countdown starts unless getEnchantingCd asks for
    // one. The look is 1 while that cooldown runs and 0 otherwise.
    this._setEnchantingBeadsCd(data.info?.sacrifieTime ?? 0n, this._isEnchantingCd() ? 1 : 0);
    potential.visible = data.info?.potencyCanGet === 1 && data.getSacrificeCount() > 0;
    potential.m_rp.visible = true;
    drawCount(own.m_count, data.getSacrificeCount());
    this._setDefualtBuyGod();
    beads.m_countLine.m_num.html = `${SacrificeUtils.countLeft(left)}/${protos.mainCfg?.q_sacrifice_times ?? 0}`;
    own.m_go.m_rp.visible = data.hasCanHelpCount();
  }

  /**
   * With a player it begins or refreshes a visit and draws his god models; without one it redraws
   * the figures of the host already kept, or does nothing at the own altar. The host is stored
   * first because the countdown started further down reads it.
   */
  private _setOtherData(player?: wire.SacrificePlayerBean) {
    if (player) {
      this.host = player;
      altar().setOtherPlayer(player);
      this._setModels(player.gods);
    }
    const { host } = this;
    if (!host) return;
    const { mode, other, beads, potential } = this.ui;
    const canHelp = altar().canHelpPlayer(host);
    mode.selectedIndex = beads.m_c1.selectedIndex = Mode.other;
    drawCount(other.m_count, host.gods.length);
    this._setEnchantingBeads(host.gods);
    // The host's own start time is used here, so the countdown on a visit follows his cooldown and
    // not the player's.
    this._setEnchantingBeadsCd(host.sacrifieTime, 1);
    potential.visible = false;
    other.m_name.text = CutName(drawPlayer(other.m_role, other.m_gm, host.role).name);
    beads.m_rp.visible = beads.m_recover.m_leaf.visible = canHelp;
    beads.m_recover.m_desc.text = canHelp ? lang('altarHelp') : lang('altarNoHelp');
    this.effects.playEnchanting1(false);
  }

  private _setEnchantingBeads(levels: readonly number[]) {
    const amount = shortNumberByUnit(protos.getBeadsProfit(levels, Profit.beads));
    setBubbleIcon(this.ui.beads.m_bubble, BEADS);
    setIconItem3(this.ui.produce, itemIconUrl(BEADS), lang('123001', amount));
  }

  private _setDefualtBuyGod() {
    const god = offeredGod();
    if (!god) return;
    const { m_icon, m_item, m_rp, m_plus } = this.ui.own.m_buy;
    // With 300 spirit and a price of 500 canPay is false: the price turns red, the plus appears
    // and the red dot hides. At exactly 500 the price is white and the plus goes, but the dot
    // still depends on whether the offer stands.
    const canPay = altar().getSacrificeNum() >= god.q_price;
    m_icon.url = SacrificeUtils.getSacrificeIcon(god.q_id);
    setIconItem3(
      m_item,
      itemIconUrl(SPIRIT),
      warpColorStr(canPay ? GlobalConst.WHITE : GlobalConst.DEEP_RED, god.q_price),
      26,
    );
    m_rp.visible = canPay && stands(nextGod());
    m_plus.visible = !canPay;
  }

  // the countdown

  private _isEnchantingCd(): boolean {
    return altar().getEnchantingCd() > 0;
  }

  /** An altar that has all its enchantings waits for nothing. */
  private _isTimeShow(): boolean {
    // On a visit the count of the host is taken, at the own altar that of its info; if neither
    // exists it counts as 0.
    return this._isEnchantingCd() || ((this.host ?? altar().info)?.count ?? 0) > 0;
  }

  /**
   * A running getEnchantingCd goes before the altar's own cooldown. The latter is worked out from
   * the server's time at each read, so late ticks don't add up to an error.
   */
  private get secondsLeft(): number {
    return this._isEnchantingCd()
      ? altar().getEnchantingCd()
      : SacrificeUtils.getEnchantingTime(this.enchantingTime);
  }

  /**
   * The time is stored before secondsLeft is read, which depends on it. The old loop and its text
   * are cleared on each call, so repeated redraws never leave two loops; when nothing is left to
   * wait for, the text stays blank.
   */
  private _setEnchantingBeadsCd(time: bigint, look = 0) {
    this.enchantingTime = time;
    this.ui.beads.m_recover.m_c1.selectedIndex = look;
    this._clearTime();
    if (this.secondsLeft <= 0 || !this._isTimeShow()) return;
    clock.loop(TICK_MS, this, this.countDown);
    // Fills the text at once, since _clearTime has just emptied it.
    this.countDown();
  }

  private countDown() {
    const { m_time, m_recover } = this.ui.beads;
    const left = this.secondsLeft;
    if (left > 0) {
      (this.host ? m_recover.m_time : m_time).text = secondToTimeStr(left);
      return;
    }
    // The loop ends before anything is redrawn. A visited altar is drawn again from the bean in
    // hand, which may now allow help; the own altar asks the server, and the reply redraws it
    // through GODS_CHANGE.
    this._clearTime();
    if (this.host) this._setOtherData();
    else altarNode().reqSacrificeInfo();
  }

  private _clearTime() {
    const { m_time, m_recover } = this.ui.beads;
    clock.clear(this, this.countDown);
    m_time.text = m_recover.m_time.text = '';
  }

  // enchanting, and visits: what they bring is shown also to a player who has left meanwhile

  private _complete() {
    // The checks run from general to special. The own altar without info does nothing, without
    // gods it shows a prompt, and during the enchanting cooldown a tap is ignored at either altar.
    // Then the own altar needs something to get, and a visited one must accept help.
    const { host } = this;
    if (!host && !altar().info) return;
    if (!host && !altar().getSacrificeCount()) return PromptProtoMgr.ShowText(Prompt.altarEmpty);
    if (this._isEnchantingCd()) return;
    if (!host && altar().getCanGetCount() > 0) this._getEnchanting();
    else if (host && altar().canHelpPlayer(host)) this._helpSpeedUp(host);
  }

  private _helpSpeedUp(host: wire.SacrificePlayerBean) {
    const { roleId } = host.role;
    altarNode().reqSacrificeHelpSpeed(roleId, ({ itmes, speedupTime }) =>
      SacrificeUtils.openGetSpeedUpRewardDlg(itmes, speedupTime),
    );
  }

  private _getPotential() {
    altarNode().reqSacrificePotencyBall(({ items }) => showHappyGetDialog(items));
  }

  private _getEnchanting() {
    // The wait is checked before the effect, because the request itself goes out only when the
    // effect has ended. Without this the player could watch a whole run that leads to nothing.
    if (this.isEnchanting || orders.mustWaitFor(new wire.ReqSacrificeDoMsg())) return;
    const { process } = this.ui;
    this.isEnchanting = process.visible = true;
    // The tween moves the bar from 0 to 100 and hides it at the end; the request doesn't hang on
    // it but on the callback of the effect below.
    tween(this.progress, { value: FULL }, ENCHANTING_MS, {
      update: () => SetProcessRect(process.m_fg, this.progress.value, FULL),
      complete: () => this._resetProcess(),
    });
    this.effects.playEnchanting0(altar().getSacrificeCount(), () => {
      this.isEnchanting = false;
      altarNode().reqSacrificeDo(({ items }) => SacrificeUtils.openGetRewardsDlg(items));
    });
  }

  private _resetProcess() {
    const { process } = this.ui;
    // The tween stops before the value is zeroed, or its next step would write the old progress
    // again.
    stopTweens(this.progress);
    this.progress.value = 0;
    process.visible = false;
    SetProcessRect(process.m_fg, 0, FULL);
  }

  private chooseHost(list: typeof DialogWindowType.GotoOtherDlg | typeof DialogWindowType.SacrificeLogDlg) {
    const callback = (player: wire.SacrificePlayerBean) => {
      // The list may answer when the page is no longer on screen; the choice is dropped then.
      if (this.hasParent) this._setOtherData(player);
    };
    openDialog(list, null, { isModal: true, callback });
  }

  /** The player may have helped there, and the answer been lost. */
  private visitAgain(host: wire.SacrificePlayerBean) {
    // The bean in hand is drawn at once and the server's answer replaces it later.
    this._setOtherData(host);
    altarNode().reqSacrificeGotoOther(host.role.roleId, ({ player }) => {
      // The answer counts only while the same host is visited. After a return to the own altar
      // host is undefined and the comparison fails, so a late reply can't reopen the visit.
      if (this.hasParent && this.host?.role.roleId === player.role.roleId) this._setOtherData(player);
    });
  }

  private _onOtherBack() {
    // The host must go first: _setMyModels leaves the god models untouched while a visit lasts.
    this.host = undefined;
    this._setMyModels();
  }
}

function drawCount(view: SacrificeView<'Count'>, gods: number): void {
  view.m_num.text = `${gods}/${protos.mainCfg?.q_people_toplimit ?? 0}`;
}
