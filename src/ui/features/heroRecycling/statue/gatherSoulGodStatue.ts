/*
 * Lets the player raise a hero by a star with copies as material, one at a time or many at once.
 * The list holds a card for each model and star; the chosen card sets the figure, the texts and
 * the slots, and the slots yield the order once it is complete. Counts for the cards and the slots
 * come from one shared counter. Orders go out behind replyGuard, which locks the page while it
 * waits. After a success the chosen card is put into the slots again, because its heroes have
 * changed or are gone.
 */
import { ResPath } from '../../../../core/resPath';
import { GetGodModelDisplayId } from '../../../../d3/ui/godLook';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { uiModels } from '../../../../d3/ui/uiModels';
import { getGodCanMaxLvl } from '../../../../data/config/gods/godLevels';
import type { God } from '../../../../data/config/godTables';
import { ALL_ELEMENTS } from '../../../../data/config/godTables';
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import { PropertyProtoManager } from '../../../../data/config/propertyProtoManager';
import { GatherSoulCounter, isSpare } from '../../../../data/gods/gatherSoulCounter';
import { getGodBaseAttrCalculation } from '../../../../data/gods/godAttributes';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { getGodTroop } from '../../../../data/gods/godTexts';
import { lostWithHeroes } from '../../../../data/gods/precious';
import { getRarityColor } from '../../../../data/text/godStars';
import { cfg } from '../../../../framework/cfg';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { getColorByArgs, warpColorStr } from '../../../../framework/utils/markup';
import { LvStr } from '../../../../framework/utils/text';
import {
  ConditionGod,
  ConditionGodGroup,
  ReqStarUpGroupMsg,
  ResStarUpGroupMsg,
} from '../../../../protocol/gods';
import { GrowthKind, onSuccess } from '../../../common/gods/godDialogs';
import { idsIn, questionOfRare } from '../../../common/gods/starMaterials';
import { HeroClick, setCellTap } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { setGodRarity } from '../../../framework/icons/labels';
import { layout } from '../../../framework/layout';
import { openDialog } from '../../../framework/openDialog';
import { page } from '../../../framework/page';
import { setTextScale } from '../../../framework/utils/styling';
import { PageGatherSoulGodStatue } from '../../../packages/PageGatherSoulGodStatue';
import { ElementTabs, heroReward, isOfElement, showReceived } from '../parts';
import {
  findRecipes,
  getAllGodList,
  godsOfRecipe,
  pricesOfStars,
  type Recipe,
  type StatueCard,
} from './recipes';
import { StatueSlots } from './statueSlots';

const View = layout(PageGatherSoulGodStatue, 'GatherSoulGodStatue', {
  picture: 'm_bg',
  model: 'm_bg2',
  texture: 'm_Bg2',
  top: 'm_top',
  main: 'm_godItem1',
  first: 'm_godItem2',
  second: 'm_godItem3',
  third: 'm_godItem4',
  compose: 'm_btnHeCheng',
  oneKey: 'm_oneKeyDcmp',
  tabs: 'm_tabUI',
  cards: 'm_godCardsList',
  empty: 'm_noText',
});

const ctrl = GodDataCtrl.Instance;
const TOO_FEW_HEROES = 80206;
/** Puts the figure's feet on the stone of the picture. */
const FIGURE_LIFT = 0;
const ONE_KEY_WIDTH = 170;

/** The statue at which copies of a hero come together to one with a star more. */
export class GatherSoulGodStatue extends page(View) {
  private readonly m_gatherSoulCounter = new GatherSoulCounter();
  /**
   * Made once for the page. The same card objects are used throughout, since the chosen one is
   * recognised by identity and canComp is written into them.
   */
  private readonly allCards = getAllGodList();
  private m_renderGodList: StatueCard[] = [];
  /**
   * Outlives a change of element, so it may be a card that the list doesn't show at the moment.
   */
  private _lastClickEntity: StatueCard | undefined;
  private elements!: ElementTabs;
  private slots!: StatueSlots;
  private scene: UI3DScene | undefined;

  /** Two orders might take the same materials. */
  protected override get locked() {
    return this.replyGuard.waits;
  }

  override initLogic() {
    const { ui } = this;
    ui.texture.url = `${ResPath.CommonUIPath}zhanmeng_bossbg.png`;
    ui.compose.m_title.fontSize = cfg.language === 'de' ? 22 : 24;
    ui.oneKey.title = lang('106031');
    setTextScale(ui.oneKey, ONE_KEY_WIDTH);
    // Reasons, losses and question are read from the order in the slots at each call. Without an
    // order the lists are empty and whyNot holds the prompt about too few heroes; the costs need
    // only a chosen card.
    this.offers(ui.compose, () => ({
      title: lang('hcBtnTxt'),
      whyNot: !this.slots.order && PromptProtoMgr.Instance.getProtoText(TOO_FEW_HEROES),
      costs: pricesOfStars(this._lastClickEntity ? [this._lastClickEntity.star] : []),
      loses: lostWithHeroes(idsIn(this.slots.order?.conditions ?? [])),
      question: questionOfRare(this.slots.order?.conditions ?? []),
      does: () => this._onHeCheng(),
    }));
    this.click(ui.oneKey, () => this.onOneKey());
    // Narrows the list only. Figure and slots stay with the chosen card, whatever its element.
    this.elements = new ElementTabs(ui.tabs, () => this.refresh());
    this.slots = new StatueSlots(ui.main, [ui.first, ui.second, ui.third], this.m_gatherSoulCounter);
    ui.cards.rows<StatueCard>((card, cell) => {
      const { now, max } = this.m_gatherSoulCounter.countForGatherSoulGodStatue(card.cfg, card.star);
      godItemUI(cell.m_cardItem, { modelId: card.cfg.q_id, click: HeroClick.none, starCnt: card.star });
      cell.m_cardItem.m_sel_frame.visible = card === this._lastClickEntity;
      cell.m_name.html = warpColorStr(getRarityColor(card.star), card.cfg.q_name);
      cell.m_labelCount.html = getColorByArgs(now, max);
      // The bar is scaled by the share of what is needed: 2 of 4 gives 0.5.
      cell.m_progress.scaleX = now / max;
      setCellTap(cell, () => this._onClickItem(card));
    });
    this.listen(services.data.onChangGod, () => this.refresh());
  }

  override onOpen() {
    this.elements.show(ALL_ELEMENTS);
    this._lastClickEntity = undefined;
  }

  override onDisplay() {
    GodRedPointCtrl.Instance.setEnterGatherSoul(true);
    GodRedPointCtrl.Instance.GatherSoulRP();
    // Has to run first, because it fills the list from which the first card is taken below.
    this.refresh();
    // Shown anew, it keeps the materials that the player has chosen.
    const card = this._lastClickEntity ?? this.m_renderGodList.at(0) ?? this.allCards.at(0);
    // Only a new card goes into the slots, as choosing it again would replace the materials picked
    // there. showCard runs in either case, because onRemove has cleared the figure.
    if (card && card !== this._lastClickEntity) this.slots.choose(card);
    if (card) this.showCard(card);
  }

  override onRemove() {
    uiModels.leave(this.View);
    this.scene?.clearEffect();
  }

  override refresh() {
    this._filterRenderGodList(this.elements.element);
    this.slots._showMid();
  }

  /** The models that the player has met; what can be composed now comes first. */
  private _filterRenderGodList(element: number) {
    // Cards of models the player hasn't met are left out, even if nothing else remains; the text
    // for an empty list then appears.
    const shown = this.allCards.filter(
      card => ctrl.hasGods.includes(card.cfg.q_id) && isOfElement({ modelId: card.cfg.q_id }, element),
    );
    for (const card of shown) {
      const { now, max } = this.m_gatherSoulCounter.countForGatherSoulGodStatue(card.cfg, card.star);
      // Written into the shared cards at each refresh, so the sort below works with present
      // counts: with 3 needed, 3 or more give 1 and 2 give 0.
      card.canComp = now >= max ? 1 : 0;
    }
    // Cards with 1 come before those with 0, and otherwise keep the order of allCards, which the
    // sort of a filtered copy leaves untouched.
    this.ui.cards.items = this.m_renderGodList = shown.sort((a, b) => b.canComp - a.canComp);
    this.ui.empty.text = shown.length ? '' : lang('103036');
  }

  private _onClickItem(card: StatueCard) {
    // A tap while an order is under way would change the slots that the order was read from.
    if (this.locked) return;
    this.slots.choose(card);
    this.showCard(card);
  }

  private showCard(card: StatueCard) {
    const { q_id, q_troopId } = card.cfg;
    this._lastClickEntity = card;
    this._showTop(card.cfg, card.star);
    // The same list is set again so that the rows compare themselves with the new choice and the
    // frame moves. This must follow the assignment of _lastClickEntity.
    this.ui.cards.items = this.m_renderGodList;
    this.ui.picture.url = ResPath.getBgUrlByName(`statue_element_${q_troopId}`);
    // The scene is created with the first card shown and then reused for later ones.
    this.scene ??= new UI3DScene(this.ui.model);
    uiModels.showGatherSoulGodStatueGod(this.scene, q_id, GetGodModelDisplayId(q_id), FIGURE_LIFT);
  }

  private _showTop(model: God, star: number) {
    const { top } = this.ui;
    top.m_element.url = getGodTroop(model.q_troopId);
    top.m_labelLevel.text = `${LvStr}${getGodCanMaxLvl(star)}`;
    top.m_labelName.text = model.q_name;
    top.m_labelDesc.text = model.q_definition;
    setGodRarity(top.m_rarity, star);
    const { basicIds } = PropertyProtoManager.Instance;
    const lines = [
      [top.m_labelAttr1Pre, top.m_labelAttr1],
      [top.m_labelAttr2Pre, top.m_labelAttr2],
      [top.m_labelAttr3Pre, top.m_labelAttr3],
    ];
    // The three lines need three basic properties. With fewer, none of them is written, which
    // avoids reading past the end of the list.
    if (basicIds.length < lines.length) return;
    lines.forEach(([name, value], i) => {
      name.text = basicIds[i].q_property_name;
      value.text = String(getGodBaseAttrCalculation(model.q_id, basicIds[i], star));
    });
  }

  // composing

  private _onHeCheng() {
    // The order is taken out of the slots once, so both requests below speak of the same hero and
    // materials, even if the slots change in between.
    const { order } = this.slots;
    if (!order) return;
    const { godId, conditions } = order;
    // The result shows the hero as it was, which takes its details.
    const raise = () => {
      ctrl.setLastGodInfo(godId);
      ctrl.SendGodUpStarMsg(godId, conditions, 0, () => {
        // The slots are filled anew first; then the hero's details are asked for again, since
        // those at hand are from before the rise.
        this.composed();
        ctrl.refreshGodData(godId);
        onSuccess(GrowthKind.star, godId);
      });
    };
    // Begins before the first of the two requests, so that the page is already locked while the
    // details are on their way.
    this.replyGuard.begin();
    ctrl.SendGodDetailInfoMsg(godId, raise);
  }

  private onOneKey() {
    // Searched at each tap, as the heroes may have changed since the last one. An empty result
    // gives a tip instead of an empty dialog.
    const recipes = findRecipes();
    const callback = (ticked: readonly Recipe[]) => this.composeAll(ticked);
    if (recipes.length) openDialog(DialogWindowType.OneKeyDcmpDlg, recipes, { isModal: true, callback });
    else services.floatTip(lang('statueNothing'));
  }

  private composeAll(recipes: readonly Recipe[]) {
    // Heroes may have been locked or spent while the dialog was open. A recipe with even one such
    // hero is dropped whole, and the rest are still ordered.
    const groups = recipes
      .filter(recipe => godsOfRecipe(recipe).every(isSpare))
      .map(({ main, slots }) => {
        const conditions = slots.map(
          ({ type, gods }) => new ConditionGod({ type, godIds: gods.map(god => god.godId) }),
        );
        return new ConditionGodGroup({ godId: main.godId, conditions });
      });
    // Leaves before the guard begins, since without a request no answer would come to release it.
    if (!groups.length) return;
    this.replyGuard.begin();
    this.order(new ReqStarUpGroupMsg({ groups }), ResStarUpGroupMsg, result => {
      this.composed();
      // The answer names the risen heroes, and doesn't say what has become of them.
      const [last, ...others] = result.godId;
      // For the answer a, b, c the details of b and c are requested first, and the dialog waits
      // for those of a alone. An answer without heroes opens it at once.
      for (const godId of others) ctrl.refreshGodData(godId);
      if (last) ctrl.SendGodDetailInfoMsg(last, () => _openGiftGetDlg(result));
      else _openGiftGetDlg(result);
    });
  }

  /**
   * The answer may come after the page has been left, and then the slots are not touched. Choosing
   * the same card again drops materials that the order has used up.
   */
  private composed() {
    if (this.hasParent && this._lastClickEntity) this.slots.choose(this._lastClickEntity);
  }
}

function _openGiftGetDlg(result: ResStarUpGroupMsg): void {
  // An id that has no entry in the list contributes nothing, so heroReward isn't given an
  // undefined hero. The items that came with the answer follow the heroes.
  const heroes = result.godId.flatMap(godId => ctrl.getGodPicByGodId(godId) ?? []);
  showReceived([...heroes.map(heroReward), ...result.items]);
}
