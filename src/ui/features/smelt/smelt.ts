/*
 * Runs the forge page, where lesser pieces of equipment are turned into better ones. The chosen
 * tab, target and charm are its state; refresh derives the counts, prices, red points and chance
 * from them and from what the player holds, so whatever changes one of them must call it. Buttons
 * are described as offers, with a reason for refusal, a cost and an action, which are built when
 * asked for and so follow the current choice. Orders go out through the equipment node, whose
 * replies redraw the page and lead to the window with the products.
 */
import { playSound, SoundType } from '../../../core/soundType';
import { tutorial } from '../../../core/tutorial';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { GOLD } from '../../../data/config/currencies';
import { GlobalProto } from '../../../data/config/globalProto';
import { held } from '../../../data/config/gods/costs';
import {
  ComposeState,
  getGodEquipsByPart,
  getOccupationEquipIds,
  getOneKeyComposeGodEquips,
  JOB_CHARMS,
} from '../../../data/config/gods/equipComposing';
import { type GodEquip, q_godequip } from '../../../data/config/gods/godEquipTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { canCompound, isOpenPage, setSmeltRP } from '../../../data/gods/smeltRedPoints';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { thisPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { ResActivitiesClosedMsg, ResActivitiesInfoMsg } from '../../../protocol/activities';
import {
  ResGodEquipCompoundMsg,
  ResGodEquipInfoMsg,
  ResGodEquipJobCompoundMsg,
  ResGodEquipOnekeyCompoundMsg,
  ResGodEquipToJobMsg,
} from '../../../protocol/godEquip';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { askFirst, ifConfirmed } from '../../common/askFirst';
import { alertOK } from '../../framework/alerts';
import { afterEffect } from '../../framework/guardTaps';
import { ItemClick, setCellTap } from '../../framework/icons/clicks';
import { itemUI, showItem } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { itemUIRedPoint } from '../../framework/icons/marks';
import { show } from '../../framework/icons/parts';
import { layout } from '../../framework/layout';
import { drawOffer, type Offer, takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { SetProcessRect } from '../../framework/utils/styling';
import { Slider3Com } from '../../framework/widgets/slider3Com';
import { TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageSmelt } from '../../packages/PageSmelt';
import { drawCharm, rateLine, type SmeltView, tabBarOf, tabOf } from './parts';
import { SmeltActivityEntrance } from './smeltActivityEntrance';

const Forge = layout(PageSmelt, 'PageSmelt', {
  anvil: 'm_com',
  tabs: 'm_tabUI',
  grid: 'm_Items',
  countBar: 'm_slider',
  entrance: 'm_actEntrance',
  charm: 'm_amulet',
  rate: 'm_rate',
  oneKey: 'm_oneKeyCompose',
  compose: 'm_composieBtn',
  composeForJob: 'm_occupationComp',
  look: 'm_c1',
});

/**
 * Marks the tab of equipment bound to a job. It is no slot of the body, so it must not reach
 * getGodEquipsByPart.
 */
const OCCUPATION = 100;
const SLOTS = [
  { icon: 'tianming_wuqi', slot: 1 },
  { icon: 'tianming_fangju', slot: 2 },
  { icon: 'tianming_shoushi', slot: 3 },
  { icon: 'hecheng_shoe', slot: 4 },
  { icon: 'hecheng_zyzb', slot: OCCUPATION },
];
/**
 * The key of a global setting, not a level itself: the setting's value is the level at which the
 * job tab appears.
 */
const OCCUPATION_LEVEL = 1310003;
/** From this level on, compounding all at once needs no VIP level. */
const ONE_KEY_LEVEL = 30;
const GUIDE_COMPOSE = 200025;
const EFFECT_TIME = 350;
const EFFECT_OFFSET = { x: 190, y: 454 };

const node = () => services.data.GodEquipData;
const targetsOf = (slot: number) =>
  slot === OCCUPATION ? getOccupationEquipIds() : getGodEquipsByPart(slot);
/**
 * The piece that is consumed to make the target, one step down in the table. Gives 0 for an
 * unknown target, which then finds no row and no price.
 */
const neededFor = (target: number) => q_godequip.find(target)?.q_previous ?? 0;
const canMake = (target: number) => canCompound(neededFor(target));

/** Makes better equipment of several lesser pieces. */
export class Smelt extends page(Forge) {
  private readonly slider = new Slider3Com();
  private tabBar!: TabUI;
  private entrance!: SmeltActivityEntrance;
  /**
   * Created when an effect first plays and then used again.
   */
  private effects: UI3DScene | undefined;
  /**
   * The tabs on show. The tab index counts in this list, not in SLOTS.
   */
  private slots = SLOTS;
  private tab = 0;
  /** What is to be made, and the item that raises its chance; 0 for none. */
  private target = 0;
  private buffItem = 0;
  /** What the slot would give at once. */
  private whole!: ReturnType<typeof getOneKeyComposeGodEquips>;
  /** Whether the server has told of the player's compounding, after which all may be compounded at once. */
  private isInformed = false;

  override initLogic() {
    const { tabs, grid, countBar, oneKey, compose, composeForJob, entrance } = this.ui;
    this.entrance = new SmeltActivityEntrance(entrance);
    this.tabBar = tabBarOf(tabs);
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (tab: number) => this.chooseSlot(tab));
    this.slider.setCom(countBar);
    this.slider.addListen();
    grid.rows<number>((id, icon, index) => this.drawTarget(id, icon, index));
    compose.m_button.title = composeForJob.m_button.title = lang('hcTitle');
    oneKey.title = lang('106031');
    // The offer is built anew at each call, so a tap meets the count and price of that moment.
    const plain = () => this.offer(compose, () => this.compose());
    this.click(compose.m_button, () => {
      takeUp(plain);
      // A lesson goes on after its tap, whatever came of that.
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_COMPOSE);
    });
    drawOffer(compose.m_button, plain);
    // These two buttons leave both drawing and tapping to offers. The plain one is wired by hand
    // because the tutorial has to be told after its tap.
    this.offers(composeForJob.m_button, () => this.offer(composeForJob, () => this.composeForJob()));
    this.offers(oneKey, () => this.wholeOffer);
    // Each of these replies means that pieces were used or made, so counts, red points and the
    // slider's limit are out of date.
    for (const reply of [
      ResGodEquipCompoundMsg,
      ResGodEquipOnekeyCompoundMsg,
      ResGodEquipToJobMsg,
      ResGodEquipJobCompoundMsg,
    ])
      this.listen(reply, () => this.refresh());
    // Answers the request that onDisplay sends.
    this.listen(ResGodEquipInfoMsg, () => {
      this.isInformed = true;
      this.offerOneKey();
    });
    for (const news of [ResActivitiesInfoMsg, ResActivitiesClosedMsg])
      this.listen(news, () => this.entrance.display());
  }

  /**
   * With the target back at 0, the following onDisplay picks one. A display that comes without a
   * new opening finds the target set and keeps the player's choice.
   */
  override onOpen() {
    this.tab = this.target = 0;
  }

  override onDisplay() {
    const mayChooseJob =
      services.data.CharactorAllInfo.level >= GlobalProto.Instance.getValueByNumber(OCCUPATION_LEVEL);
    // The job tab is the last in SLOTS, so leaving it out does not move the index of another tab.
    this.slots = SLOTS.filter(({ slot }) => slot !== OCCUPATION || mayChooseJob);
    this.entrance.display();
    node().reqGodEquipInfo();
    if (this.target) this.refresh();
    else this.chooseSlot(this.tab);
    isOpenPage.smelt = true;
    setSmeltRP();
  }

  /**
   * Ends the countdown and the effect. Results still awaited are not cancelled, as the player has
   * paid for them.
   */
  override onRemove() {
    this.entrance.stop();
    this.effects?.clearEffect();
  }

  /**
   * Redraws from the chosen target and the goods held. The charm is checked before the slider's
   * limit and the chance are worked out, as both depend on it.
   */
  override refresh() {
    const { anvil, grid, look, charm, rate } = this.ui;
    const needed = neededFor(this.target);
    const pieces = this.neededRow?.q_alloy_costSelf ?? 0;
    const owned = needed ? held(needed) : 0;
    look.selectedPage = this.slot === OCCUPATION ? 'occupation' : 'plain';
    // Kept for the button that makes everything of the slot, whose offer reads it without
    // computing it again.
    this.whole = getOneKeyComposeGodEquips(this.slot);
    this.offerOneKey();
    // A charm that has run out is taken off, or it would still raise the chance shown.
    if (this.buffItem && held(this.buffItem) <= 0) this.buffItem = 0;

    itemUI(anvil.m_icon1, this.target || null);
    itemUI(anvil.m_icon0, needed || null);
    anvil.m_jinduNum.text = `${owned}/${pieces}`;
    SetProcessRect(anvil.m_jindu1, owned, pieces);
    // With 7 owned and 3 needed, 2 can be made. Without a row pieces is 0, and the fallback of 1
    // avoids a division by zero.
    const possible = pieces ? Math.floor(owned / pieces) : 1;
    // One charm goes into each making, so 2 possible makings with 1 charm held give a limit of 1.
    // The limit never falls below 1, even when nothing can be made; whyNot is what refuses then.
    this.slider.ask(Math.max(this.buffItem ? Math.min(possible, held(this.buffItem)) : possible, 1), 1, () =>
      this.showCost(),
    );

    this.drawTabs();
    grid.items = targetsOf(this.slot);
    drawCharm(charm, this.buffItem, () => this.chooseBuffItem());
    const row = q_godequip.find(this.target);
    // The charm's bonus is added to the chance of the target's own row, while pieces and gold come
    // from the row of the piece consumed.
    rate.m_content.html = row ? rateLine(row.q_alloy_rate + (JOB_CHARMS[this.buffItem] ?? 0)) : '';
  }

  /**
   * A tab bears a red point as soon as one of its targets can be made.
   */
  private drawTabs() {
    const tabs = this.slots.map(({ icon, slot }) => tabOf(icon).setRp(targetsOf(slot).some(canMake)));
    this.tabBar.update(new TabUIParam(this.tab, tabs));
  }

  /**
   * Depends on the server's news and on the tab, so both the reply and refresh call it. Equipment
   * for jobs has no such button.
   */
  private offerOneKey() {
    this.ui.oneKey.visible = this.isInformed && this.slot !== OCCUPATION;
  }

  private get slot(): number {
    return this.slots[this.tab].slot;
  }

  private get neededRow(): GodEquip | undefined {
    return q_godequip.find(neededFor(this.target));
  }

  /**
   * The price of one making times the slider's count, and 0 when there is no piece to consume.
   */
  private get gold(): number {
    return (this.neededRow?.q_alloy_costGold ?? 0) * this.slider.count;
  }

  /** Begins with the least piece that can be made. */
  private chooseSlot(tab: number) {
    this.tab = tab;
    const targets = targetsOf(this.slot);
    // If nothing can be made the first target is shown all the same, and 0 stands for an empty
    // list.
    this.target = targets.find(canMake) ?? targets[0] ?? 0;
    // A charm kept from the job tab would go on limiting the count and raising the chance shown
    // elsewhere.
    this.buffItem = 0;
    this.refresh();
  }

  /**
   * The cell's usual item tap is switched off, because a tap here chooses the target and redraws
   * the page.
   */
  private drawTarget(id: number, icon: Component, index: number) {
    showItem(icon, id, held(id), ItemClick.none);
    itemUIRedPoint(icon, canMake(id));
    show(icon, id === this.target, 'm_sel_frame');
    icon.name = `target${index}`;
    setCellTap(icon, () => {
      this.target = id;
      this.refresh();
    });
  }

  /**
   * Also called by the slider, since the price follows the count. Both buttons get it, whichever
   * look is shown.
   */
  private showCost() {
    for (const { m_cost } of [this.ui.compose, this.ui.composeForJob])
      setIconItem3(m_cost, itemIconUrl(GOLD), shortNumberByUnit(this.gold));
  }

  private chooseBuffItem() {
    const callback = (itemId: number) => {
      this.buffItem = itemId;
      // A charm changes the chance as well as the largest count, so setting the field alone would
      // leave the page out of step.
      this.refresh();
    };
    openDialog(Type.SmeltOccaputionBuffDlg, [this.buffItem], { callback });
  }

  private offer({ m_cost }: SmeltView<'composeButton'>, does: () => void): Offer {
    return {
      whyNot: this.whyNot,
      costs: [{ id: GOLD, num: this.gold }],
      priceField: m_cost.m_txt,
      does,
    };
  }

  /**
   * Gives the first reason that applies, or false when the order may go ahead. With 3 pieces a
   * making, a count of 2 and 5 held, 6 exceeds 5 and the text for missing pieces comes back.
   */
  private get whyNot(): string | false {
    const row = this.neededRow;
    if (!row) return lang('106033');
    if (this.slider.count <= 0) return lang('106034');
    return row.q_alloy_costSelf * this.slider.count > held(row.q_Id) && lang('hcItemTips');
  }

  private compose() {
    const row = this.neededRow;
    if (!row) return;
    // The order names the piece consumed, not the target.
    node().sendGodEquipComposeMsg(row.q_Id, this.slider.count, ({ equips }) => {
      H5Console.log('合成成功！！！');
      const show = () => this.showMade(equips);
      // The reply may come after the page has left the stage. There is nothing to play the effect
      // on then, so the products are shown at once.
      if (this.View?.isOnStage) this.playEffect(show);
      else show();
    });
  }

  private playEffect(then: () => void) {
    playSound(SoundType.EQUIPLVLUP);
    // Needs the view, which compose has found on stage before calling.
    this.effects ??= new UI3DScene(this.View!);
    this.effects.loadEffectAtSprite('UIEffect_yelian', this.ui.anvil.m_icon0, EFFECT_OFFSET, {
      x: 1,
      y: 1,
      z: 1,
    });
    // Who leaves meanwhile sees what was made all the same.
    afterEffect(EFFECT_TIME, thisPlayer, then);
  }

  /**
   * An empty list means that nothing came out, and a floating line says so instead of an empty
   * window.
   */
  private showMade(equips: readonly ItemInfo[]) {
    if (equips.length) showHappyGetDialog(equips);
    else services.floatTip(lang('114023'));
  }

  /**
   * Either the level or the VIP level is enough.
   */
  private get mayComposeAll(): boolean {
    const { level, vipLv } = services.data.CharactorAllInfo;
    return level >= ONE_KEY_LEVEL || vipLv >= VipProtoManager.Instance.getSmeltVip();
  }

  private get wholeOffer(): Offer {
    const { cannotState, costGold } = this.whole;
    const does = () => this.composeAll();
    // Without the right to it, the offer names neither reason nor price, so that the tap gets
    // through to composeAll, which explains what is required.
    if (!this.mayComposeAll) return { does };
    return {
      whyNot: cannotState === ComposeState.nothingToCompose && lang('hcItemTips'),
      costs: [{ id: GOLD, num: costGold }],
      does,
    };
  }

  private composeAll() {
    if (!this.mayComposeAll) {
      alertOK(
        lang('586', ONE_KEY_LEVEL, VipProtoManager.Instance.getSmeltVip()),
        ifConfirmed(() => link_Click('Panel_116')),
        { okTitle: lang('102209') },
      );
      return;
    }
    // Taken before the dialog opens, so the answer is sent for the slot that was asked about.
    const { slot } = this;
    // The dialog answers with the products it listed. They are shown once the server has replied,
    // since its reply is not read for them.
    const callback = (made: readonly ItemInfo[]) =>
      node().sendOneKeyGodEquipsComposeMsg(slot, () => this.showMade(made));
    openDialog(Type.SmeltTips, [slot], { callback });
  }

  private composeForJob() {
    const row = this.neededRow;
    if (!row) return;
    // Target, charm and count are copied before the question, so that what is sent is what was set
    // when the button was tapped.
    const { target, buffItem } = this;
    const { count } = this.slider;
    // One charm for each making, or none at all.
    const charms = buffItem ? count : 0;
    const done = ({ equips }: { equips: readonly ItemInfo[] }) => {
      if (!this.isDispose) this.showMade(equips);
    };
    const start = () => {
      // A piece that already belongs to a job is ordered by its own id. A plain one must also name
      // the target, which decides what it becomes.
      if (row.q_jobAttr) node().reqGodEquipJobComp(row.q_Id, count, buffItem, charms, done);
      else node().reqGodEquipToJob(row.q_Id, count, target, buffItem, charms, done);
    };
    // Choosing a charm counts as consent; without one the player is asked first.
    if (buffItem) start();
    else askFirst(lang('106435'), start);
  }
}
