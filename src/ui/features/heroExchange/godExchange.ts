/*
 * Runs the page on which the player chooses a hero, pays for a proposal of another, and then takes
 * or declines it. Three states drive the controls: nobody chosen, one chosen, a proposal open.
 * Most paths go through `showChoice`, which sets the chosen hero, state, list and figures
 * together. Requests start only while `replyGuard` isn't waiting, and the answers release it. The
 * proposal lives in the shared hero data and not in the page, so it is found again when the page
 * is next displayed.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { GetGodModelDisplayId } from '../../../d3/ui/godLook';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { uiModels } from '../../../d3/ui/uiModels';
import { q_godexchange } from '../../../data/config/gods/godGrowthTables';
import { ALL_ELEMENTS, q_god } from '../../../data/config/godTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { inTroopsTips, isGodInTroops, onLock } from '../../../data/gods/godRules';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { StateCollection } from '../../../framework/gamelib/stateCollection';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import * as wire from '../../../protocol/godExchange';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { onTap } from '../../framework/buttonEffects';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUIType } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { RewardKind } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { getGodEleIcons } from '../../framework/utils/functionIcons';
import { CENTRED, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageGodExchange } from '../../packages/PageGodExchange';
import { GodExchangeTitle } from './godExchangeTitle';

const View = layout(PageGodExchange, 'GodExchange', {
  picture: 'm_bg',
  stand: 'm_stand',
  list: 'm_godCardsList',
  empty: 'm_empty',
  tabs: 'm_tabUI',
  asking: 'm_panel1',
  deciding: 'm_panel2',
});

const [STATE_INIT, STATE_SELECT, STATE_CAN_EXCHANGE] = [
  'STATE_INIT',
  'STATE_SELECT',
  'STATE_CAN_EXCHANGE',
] as const;
const TAB_WIDTH = 68;
const NAME_STYLE = 2;
const CRYSTALS = -22;
const FIRST_PRICE = 100;

const gods = () => GodDataCtrl.Instance;
/** It was paid for, and stands until the player saves or cancels it. */
const proposal = () => gods().godData.lastExchange;
/**
 * The price for his star count, as item and count. Stars without a row give no such pair, and
 * `refresh` leaves those heroes out.
 */
const priceOf = ({ starCnt }: GodPictorialInfo) => GetNumArray(q_godexchange.find(starCnt)?.q_cost ?? '');

/** Turns an own hero into another that the server proposes. */
export class GodExchange extends page(View) {
  private _renderGodList: GodPictorialInfo[] = [];
  /**
   * 0n stands for nobody. The id is kept rather than the record, so each use looks up the hero as
   * he is now.
   */
  private chosenId = 0n;
  private element = ALL_ELEMENTS;
  private _title1!: GodExchangeTitle;
  private _title2!: GodExchangeTitle;
  private tabBar!: TabUI;
  /**
   * Made when a hero is first shown on the left, then used again for later ones.
   */
  private scene: UI3DScene | undefined;
  private readonly _stateCollection = new StateCollection<string>();
  /** Who has cancelled the proposal may choose another hero before the answer. */
  private isCancelled = false;

  /**
   * Also undefined when the id is set but the hero is gone; the listener for changed heroes counts
   * on that.
   */
  private get chosen(): GodPictorialInfo | undefined {
    return this.chosenId ? gods().getGodPicByGodId(this.chosenId) : undefined;
  }

  override initLogic() {
    const { picture, stand, list, tabs, asking, deciding } = this.ui;
    picture.url = `${ResPath.UIPath}tszk_bg.jpg`;
    stand.m_ta1.url = stand.m_ta2.url = `${ResPath.UIPath}tszk_jzt.png`;
    stand.m_guang1.url = stand.m_guang2.url = `${ResPath.UIPath}tszk_dizhuo_guang.png`;
    stand.m_zhen1.url = stand.m_zhen2.url = `${ResPath.UIPath}tszk_dizhuo.png`;
    stand.m_fang.text = lang('exchangeChoose');
    this._title1 = new GodExchangeTitle(stand.m_title1);
    this._title2 = new GodExchangeTitle(stand.m_title2);
    list.rows<GodPictorialInfo>((god, row, index) => this._onRenderItem(god, row as Card, index));
    this.tabBar = new TabUI(tabs);
    this.tabBar.setListAlign(CENTRED);
    this.tabBar.setTabItemWidth(TAB_WIDTH);
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (element: number) => {
      this.element = element;
      this.refresh();
    });
    asking.m_btnExchange.title = lang('exchangeGod');
    deciding.m_btnCancel.title = lang('exchangeKeep');
    deciding.m_btnSave.title = lang('exchangeTake');
    this.offers(asking.m_btnExchange, () => this.exchange);
    this.click(deciding.m_btnCancel, () => this._onClickCancel());
    this.click(deciding.m_btnSave, () => this._onClickSave());
    // A tap on the left stand gives up the choice, unless a decision or an answer is still due.
    onTap(stand.m_guang1, () => {
      if (this.mayChoose()) this.showChoice(0n);
    });
    // All states share one handler and differ only by the name they pass, so whatever changes
    // between them sits in `setControls`.
    for (const state of [STATE_INIT, STATE_SELECT, STATE_CAN_EXCHANGE])
      this._stateCollection.addState(state, { onHandle: () => this.setControls(state) });
    this.listen(wire.ResLastExchangeResultMsg, this.onProposal);
    this.listen(wire.ResExchangeNewGodDetailInfoMsg, this.onSaved);
    // Heroes may be given up late, the chosen one too, or be told only now, behind a proposal.
    this.listen(services.data.onChangGod, () => {
      // While the chosen hero exists only the list is redrawn. Otherwise the hero of an open
      // proposal is chosen, but not while an answer is due: saving clears the choice first, and
      // the old proposal would come back before its answer.
      if (this.chosen) this.refresh();
      else this.showChoice((!this.replyGuard.waits && proposal()?.godId) || 0n);
    });
  }

  override onOpen() {
    this.element = ALL_ELEMENTS;
    this.chosenId = 0n;
  }

  override onDisplay() {
    this.tabBar.update(new TabUIParam(this.element, getGodEleIcons()));
    // An open proposal goes before the kept choice, since it has to be decided first.
    this.showChoice(proposal()?.godId ?? this.chosenId);
  }

  override onRemove() {
    // Lets the figures go but keeps the scene object, which `_showLeftGodInfo` takes up again.
    uiModels.leave(this.View);
    this.scene?.clearEffect();
  }

  override refresh() {
    // As 0 or 1 this puts free heroes first; then come more stars, higher level and lower model
    // id. A free hero with 4 stars stands before a locked one with 9.
    const isBlocked = (god: GodPictorialInfo) => Number(onLock(god.godId) || isGodInTroops(god.godId));
    // The filter makes a new array, so the sorting doesn't disturb the shared list. `ALL_ELEMENTS`
    // is among the values compared, so under that tab every element passes.
    this._renderGodList = gods()
      .GodPicInfos.filter(
        god =>
          priceOf(god).length > 1 &&
          [ALL_ELEMENTS, q_god.find(god.modelId)?.q_troopId].includes(this.element),
      )
      .sort(
        (a, b) =>
          isBlocked(a) - isBlocked(b) || b.starCnt - a.starCnt || b.level - a.level || a.modelId - b.modelId,
      );
    this.ui.list.items = this._renderGodList;
    this.ui.empty.text = this._renderGodList.length ? '' : lang('exchangeNobody');
  }

  /**
   * Sets each of these parts for every state, on or off, so the states may follow one another in
   * any order.
   */
  private setControls(state: string) {
    const { stand, asking, deciding } = this.ui;
    const isProposed = state === STATE_CAN_EXCHANGE;
    asking.visible = asking.m_btnExchange.visible = !isProposed;
    deciding.visible = isProposed;
    stand.m_fang.visible = state === STATE_INIT;
    stand.m_wenhao2.visible = state === STATE_SELECT;
    stand.m_guang2.visible = state !== STATE_INIT;
    this._title1.setVisible(state !== STATE_INIT);
    this._title2.setVisible(isProposed);
    // Only for show while nobody is chosen. For a chosen hero `showChoice` writes his own price
    // after the state is set.
    if (state === STATE_INIT) this.showPrice([CRYSTALS, FIRST_PRICE]);
  }

  private showPrice([item, count]: readonly number[]) {
    this.ui.asking.m_icon.url = itemIconUrl(item);
    this.ui.asking.m_price.text = String(count ?? '');
  }

  private _onRenderItem({ modelId, godId }: GodPictorialInfo, card: Card, index: number) {
    godItemUI(card.m_icon, { modelId, godId, click: HeroClick.none });
    godItemUIType(card.m_icon, NAME_STYLE);
    // The tick is drawn from `chosenId`, so a change of choice needs a `refresh` to move it.
    itemUIMask(card.m_icon, godId === this.chosenId ? Overlay.ticked : Overlay.none);
    // The same two conditions under which `choose` refuses a hero.
    card.m_lock.visible = onLock(godId) || isGodInTroops(godId);
    card.name = `hero${index}`;
    onTap(card, () => this.choose(godId));
  }

  /**
   * Refuses while an answer is due, or while the chosen hero has an undecided proposal, which a
   * tip then tells. Once a cancel has been sent it agrees at once, though its answer is still to
   * come.
   */
  private mayChoose(): boolean {
    if (this.isCancelled) return true;
    const isUndecided = !!this.chosen && proposal()?.godId === this.chosenId;
    if (isUndecided) services.floatTip(lang('exchangeDecide'));
    return !isUndecided && !this.replyGuard.waits;
  }

  private choose(godId: bigint) {
    if (!this.mayChoose() || onLock(godId, true)) return;
    // A hero in a troop isn't chosen but handed to `inTroopsTips`. A tap on the hero already
    // chosen passes 0n and so frees him.
    if (isGodInTroops(godId)) inTroopsTips(godId);
    else this.showChoice(godId === this.chosenId ? 0n : godId);
  }

  private showChoice(godId: bigint) {
    const god = gods().getGodPicByGodId(godId);
    // Taken from the record that was found, so the id of a hero who is gone becomes 0n.
    this.chosenId = god?.godId ?? 0n;
    uiModels.leave(this.View);
    // Comes before the price, because the first state writes its own. Even with a proposal open
    // the state is first that of a chosen hero; `_showRightGodInfo` moves it on.
    this._stateCollection.handleState(god ? STATE_SELECT : STATE_INIT);
    this.refresh();
    if (!god) return;
    this._showLeftGodInfo(god);
    this.showPrice(priceOf(god));
    const proposed = proposal();
    // The proposal was known before, so it appears without the effect that a new one gets.
    if (proposed?.godId === godId) this._showRightGodInfo(proposed.modelId, godId, false);
  }

  private _showLeftGodInfo(god: GodPictorialInfo) {
    const row = q_god.find(god.modelId);
    if (!row) return;
    this._title1.setGodInfo(god, row);
    this.scene ??= new UI3DScene(this.ui.stand.m_models);
    uiModels.showGodExchangeGod1(this.scene, row.q_id, GetGodModelDisplayId(row.q_id));
  }

  private _showRightGodInfo(modelId: number, godId: bigint, withEffect: boolean) {
    // The right side pairs the own hero's record with the table row of the proposed model.
    const [god, row] = [gods().getGodPicByGodId(godId), q_god.find(modelId)];
    // This and the state are set before the check below, so the buttons for deciding appear even
    // when the figure can't be drawn.
    this.isCancelled = false;
    this._stateCollection.handleState(STATE_CAN_EXCHANGE);
    if (!god || !row || !this.scene) return;
    this._title2.setGodInfo(god, row);
    uiModels.clearPlayerModelOther();
    uiModels.showGodExchangeGod2(this.scene, modelId, GetGodModelDisplayId(modelId), withEffect);
  }

  private get exchange(): Offer {
    const god = this.chosen;
    // With nobody chosen the offer only gives its reason and does nothing.
    if (!god) return { whyNot: lang('exchangeChoose'), does() {} };
    const [id = 0, num = 0] = priceOf(god);
    return {
      costs: [{ id, num }],
      priceField: this.ui.asking.m_price,
      does: () => {
        // Asked at the press itself, so a second press before the answer sends no second request.
        if (!this.replyGuard.waits) this.send(new wire.ReqGodExchangeMsg({ godId: god.godId }));
      },
    };
  }

  private _onClickCancel() {
    if (!this.replyGuard.waits) this.send(new wire.ReqCancelExchangeMsg({ godId: this.chosenId }));
  }

  private _onClickSave() {
    if (this.replyGuard.waits) return;
    // The buttons for deciding go at once, before the answer. If the proposal outlives the
    // answers, `offerAgain` brings them back.
    this.ui.asking.visible = true;
    this.ui.deciding.visible = false;
    this.replyGuard.begin();
    // Must be built before `chosenId` is cleared below, or it would name nobody.
    const request = new wire.ReqGodConfirmExchangeMsg({ godId: this.chosenId });
    this.order(request, wire.ResExchangeNewGodDetailInfoMsg, welcome);
    // Whoever he becomes isn't chosen.
    this.chosenId = 0n;
    // Still there, it wasn't saved.
    orders.afterAnswers(() => this.hasParent && this.offerAgain());
  }

  private offerAgain() {
    const proposed = proposal();
    if (proposed) this.showChoice(proposed.godId);
  }

  private send(request: object) {
    // The guard goes up before the message leaves, so nothing else is sent until the answer.
    this.replyGuard.begin();
    // True only after a cancel. A request for an exchange sets it back, so that its proposal binds
    // the player again.
    this.isCancelled = request instanceof wire.ReqCancelExchangeMsg;
    this.MsgDispatcher.sendNetData(request);
  }

  /** Without a model it says that the proposal is gone. */
  private onProposal({ godId, modelId }: wire.ResLastExchangeResultMsg) {
    // A proposal for the chosen hero only adds the right figure, with the effect. One for another
    // hero goes through `showChoice`, which changes the left side as well.
    this.replyGuard.end();
    if (!modelId) {
      // The left side keeps the hero chosen by now, who may not be the one whose proposal was
      // cancelled; only the other figure is cleared.
      this._stateCollection.handleState(this.chosen ? STATE_SELECT : STATE_INIT);
      uiModels.clearPlayerModelOther();
    } else if (godId === this.chosenId) this._showRightGodInfo(modelId, godId, true);
    else this.showChoice(godId);
  }

  private onSaved() {
    // Frees the page for new requests, then starts again with nobody chosen and a fresh list.
    this.replyGuard.end();
    this.showChoice(0n);
  }
}

/**
 * Shows the heroes in the answer to a save as rewards, one of each entry with its level and stars.
 * An answer without heroes opens nothing.
 */
function welcome({ pictorial }: wire.ResExchangeNewGodDetailInfoMsg): void {
  const rewards = pictorial.map(({ modelId, level, starCnt }) => ({
    type: RewardKind.hero,
    itemModelId: modelId,
    num: 1,
    level,
    star: starCnt,
  }));
  if (rewards.length) openDialog(DialogWindowType.GetGiftTip, rewards);
}

type Card = ViewOf<(typeof PageGodExchange)['components']['GodCard']>;
