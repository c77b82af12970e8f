/*
 * Lets the player fill a bench with arms of one type and level, add an item that raises the rate,
 * and compound them. Taps in the list open a dialog whose callback fills the shared `inputs`, and
 * `refresh` then redraws the page from these, the bag and the chosen item. The compound button
 * first plays an effect, and only `send` asks the server once that is over. From the effect's
 * start the bench is locked, and the reply unlocks it, takes out what was used and redraws.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { type Arm, q_godemblem } from '../../../data/config/godLookTables';
import { costsOf, held } from '../../../data/config/gods/costs';
import { GodArmProtoMgr, q_godemblem_item } from '../../../data/config/gods/godArmProtoMgr';
import { CERTAIN } from '../../../data/gods/armCompoundParser';
import {
  getArmIndex,
  getArmLevel,
  getArmType,
  getBagArms,
  getRate,
  sliceArms,
} from '../../../data/gods/armUtils';
import { isGodArmMaxLv } from '../../../data/gods/godRules';
import { enchantmentsOf } from '../../../data/gods/precious';
import { isOpenPage } from '../../../data/gods/smeltRedPoints';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { compGetRewardsDlg } from '../../common/gods/godDialogs';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI, showItem } from '../../framework/icons/itemIcon';
import { setIconQuality } from '../../framework/icons/quality';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageSmelt } from '../../packages/PageSmelt';
import { Inputs } from './inputs';
import {
  ARM_TYPES,
  armTypeIcons,
  drawCharm,
  drawCost,
  drawNextArm,
  rateLine,
  tabBarOf,
  tabOf,
} from './parts';

const Bench = layout(PageSmelt, 'ArmCompound', {
  positions: 'm_positions',
  preview: 'm_bigArm',
  rate: 'm_rate',
  charm: 'm_useItem',
  charmName: 'm_useItemName',
  costs: 'm_costItems',
  tabs: 'm_tabUI',
  list: 'm_Items',
  empty: 'm_noText',
  compound: 'm_btnCompound',
  oneKey: 'm_btnOneKey',
});

/**
 * `tab` is an index into this order, which the tab icons and the list's filter share. Sorting a
 * copy leaves the imported ARM_TYPES as it is.
 */
const TYPES = ARM_TYPES.toSorted((a, b) => getArmIndex(a) - getArmIndex(b));
const EMPTY_CHARM_QUALITY = 3;
const EFFECT_TIME = 600;

/** Makes one arm of the next level of three alike, with luck. */
export class ArmCompound extends page(Bench) {
  private readonly inputs = new Inputs<ItemInfo>(arm => arm.itemId);
  private tabBar!: TabUI;
  private effects: UI3DScene | undefined;
  private tab = 0;
  /**
   * The item that raises the rate, or 0 while none is chosen.
   */
  private rateItem = 0;
  private isEffectPlaying = false;
  /** Whether what is put in may have been used up. */
  private isUnanswered = false;

  /** What is put in mustn't change from the effect's start until the reply. Who comes back before that may put in more. */
  protected override get locked(): boolean {
    // The first half covers the time up to `send`, the second the wait for the reply. `send`
    // switches from one to the other without a pause, so no tap can fall between them.
    return this.isEffectPlaying || this.replyGuard.waits;
  }

  override initLogic() {
    const { tabs, list, costs, empty, charmName, compound, oneKey } = this.ui;
    empty.text = lang('114044');
    charmName.text = lang('114038');
    compound.title = lang('114012');
    oneKey.title = lang('114013');
    this.offers(compound, () => this.compound);
    this.click(oneKey, () => openDialog(Type.ArmOneKeyCompound, [() => this.beginAnew()]));
    this.tabBar = tabBarOf(tabs);
    this.tabBar.on(TabUI.MSG_ITEM_CHANGING, this, () => {
      // Only the effect holds the tabs. During the wait for the reply they may change, since a tab
      // merely decides which arms are listed.
      if (this.isEffectPlaying) this.tabBar.preventChange();
    });
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (tab: number) => {
      this.tab = tab;
      this.refresh();
    });
    costs.rows<number[]>(([id, count], row) => drawCost(row, id, count));
    list.scrollsToTapped = false;
    list.rows<ItemInfo>((arm, icon, index) => {
      // Shows what is left to put in, not what is owned.
      showItem(icon, arm.itemModelId, this.spare(arm), ItemClick.none);
      icon.name = `arm${index}`;
      this.offers(icon, () => ({ whyNot: this.whyNotIn(arm), does: () => this.putIn(arm) }));
    });
  }

  override onOpen() {
    this.tab = this.rateItem = 0;
    this.inputs.clear();
  }

  /** What was to follow the effect has ended with the visit. */
  override onLeave() {
    // `send` would have lowered this, but it doesn't run after leaving. Left raised, it would keep
    // the bench locked on the next visit.
    this.isEffectPlaying = false;
  }

  override onDisplay() {
    this.effects?.clearEffect();
    // Comes before the redraw, which would otherwise show arms that are already spent.
    this.takeOutUsed();
    this.refresh();
    // Set before the notification, so that whoever reads the flag in answer to it finds the new
    // value.
    isOpenPage.armCompound = true;
    services.data.RPData.UpdateNotify();
  }

  override refresh() {
    const { positions, preview, rate, charm, charmName, costs, list, empty, oneKey } = this.ui;
    // Arms may have gone from the bag by other ways, so the inputs are compared with it. While
    // locked they stay as they are, because `send` still has to read them.
    if (!this.locked) this.inputs.check(arm => held(arm.itemModelId));
    const arms = getBagArms();
    const { first } = this;
    this.tabBar.update(
      new TabUIParam(
        this.tab,
        TYPES.map(type => tabOf(armTypeIcons[type])),
      ),
    );
    // A type without arms gives an empty list, and arms that are wholly put in drop out. The rest
    // go by level, then by model: level 2 model 20, level 1 model 31 and level 1 model 30 become
    // 30, 31, 20. `filter` makes a new array, so sorting doesn't disturb the grouped one.
    list.items = (sliceArms(arms).get(TYPES[this.tab]) ?? [])
      .filter(arm => this.spare(arm) > 0)
      .sort((a, b) => getArmLevel(a) - getArmLevel(b) || a.itemModelId - b.itemModelId);
    empty.visible = !list.numItems;
    oneKey.visible = arms.length > 0;

    this.inputs.draw(
      positions,
      (icon, arm) => itemUI(icon, arm.itemModelId, { click: ItemClick.none }),
      position => this.takeOut(position),
    );
    preview.visible = false;
    // The result is previewed only when no position is free.
    if (first && !this.inputs.free) drawNextArm(preview, first.q_type, first.q_level);
    rate.m_content.html = rateLine(this.rate);
    costs.items = numberPairs(this.costRow?.q_synth);

    if (this.rateItem && held(this.rateItem) <= 0) this.rateItem = 0;
    drawCharm(charm, this.rateItem, () => this.chooseRateItem());
    if (!this.rateItem) setIconQuality(charm, EMPTY_CHARM_QUALITY);
    charmName.visible = !this.rateItem;
  }

  /**
   * Stands for all the arms put in, since `whyNotIn` turns away those of another level or type.
   * The cost row, the rate and the preview build on it.
   */
  private get first(): Arm | undefined {
    return q_godemblem.find(this.inputs.filled[0]?.itemModelId);
  }

  private get costRow() {
    return this.first && GodArmProtoMgr.Instance.getGodArmBaptizeCfg2(this.first.q_Id);
  }

  /**
   * The level's own rate plus that of the chosen item: 40 and 15 would make 55. No item adds 0,
   * and an empty bench has rate 0. The sum isn't capped here, so compare it with CERTAIN by order,
   * not by equality.
   */
  private get rate(): number {
    return this.first ? getRate(this.first.q_level) + (q_godemblem_item.find(this.rateItem)?.q_rate ?? 0) : 0;
  }

  /**
   * Of a stack of 5 with 2 put in, 3 are left.
   */
  private spare(arm: ItemInfo): number {
    return arm.num - this.inputs.countOf(arm);
  }

  /** On the way back, and with the reply. Who comes back before it may put in others, which stay. */
  private takeOutUsed() {
    // The flag makes this happen once per request. If the player leaves and returns before the
    // reply, `onDisplay` clears the bench and lowers the flag; arms put in after that survive the
    // reply, which then only compares them with the bag.
    if (this.isUnanswered) this.inputs.clear();
    this.isUnanswered = false;
    this.inputs.check(arm => held(arm.itemModelId));
  }

  private beginAnew() {
    this.inputs.clear();
    // The dialog that was given this callback may call it when the page is already gone.
    if (!this.isDispose) this.refresh();
  }

  private whyNotIn(arm: ItemInfo) {
    const { first, inputs } = this;
    // With nothing put in there is no `first`, so an arm of any type and level may begin. A
    // mismatch is told before a full bench.
    const differs = first && (first.q_level !== getArmLevel(arm) || first.q_type !== getArmType(arm));
    return (!!differs && lang('114025')) || (!inputs.free && lang('114029'));
  }

  private putIn(arm: ItemInfo) {
    const { inputs } = this;
    const callback = (count: number) => {
      inputs.put(arm, count);
      this.refresh();
    };
    // A function, so that the dialog can ask for the present numbers: with 5 held, 2 put in and 1
    // position free it gets 3 and 1.
    const room = () => ({ spare: held(arm.itemModelId) - inputs.countOf(arm), free: inputs.free });
    openDialog(Type.ArmCompoundPutInTips, [arm, room], { callback });
  }

  private takeOut(position: number) {
    if (this.locked) return;
    this.inputs.takeOut(position);
    this.refresh();
  }

  private chooseRateItem() {
    const callback = (itemId: number) => {
      this.rateItem = itemId;
      this.refresh();
    };
    if (!this.locked) openDialog(Type.ArmSelectItemDialog, [this.rateItem], { callback });
  }

  private get compound(): Offer {
    // An empty bench has no cost row. The level then falls back to 0, and the free positions are
    // the reason given for not compounding.
    const { q_needEmblemLevel = 0, q_synth } = this.costRow ?? {};
    return {
      whyNot:
        (this.inputs.free > 0 && lang('114015')) ||
        (!isGodArmMaxLv(q_needEmblemLevel) && lang('114016', q_needEmblemLevel)),
      costs: costsOf(q_synth),
      loses: enchantmentsOf(this.inputs.filled.map(arm => arm.itemModelId)),
      question: this.rate < CERTAIN && lang('114030'),
      // Nothing is requested yet; that is left to `send`.
      does: () => this.playEffect(),
    };
  }

  private playEffect() {
    const { preview } = this.ui;
    // Raised first, as it locks the bench and the tabs for all that follows.
    this.isEffectPlaying = true;
    // To compound all at once would use up the same arms.
    closeDialogByType(Type.ArmOneKeyCompound);
    playSound(SoundType.ARM_COMP);
    // Made at the first compounding and kept for later ones; `onDisplay` clears what it still
    // shows.
    this.effects ??= new UI3DScene(this.View!);
    this.effects.loadEffectWithin('UIEffect_DuanZaoSucceed', preview, {
      x: preview.width / 2,
      y: preview.height / 2,
    });
    this.afterEffect(EFFECT_TIME, () => this.send());
  }

  private send() {
    // Lowered before the early return as well, because `refresh` compares the inputs with the bag
    // only when unlocked.
    this.isEffectPlaying = false;
    // An answer to that has come meanwhile.
    if (this.inputs.free) return this.refresh();
    this.replyGuard.begin();
    // Set before the request goes out, so that both the reply and an earlier return to the page
    // know that these arms may be spent.
    this.isUnanswered = true;
    const arms = this.inputs.filled.map(arm => arm.itemModelId);
    services.data.GodArmData.reqCompArm(arms, this.rateItem, ({ modelId, items }) => {
      // Ended before the redraw below, which would otherwise still find the bench locked.
      this.replyGuard.end();
      // A model id above 0 means success. Either way the bench is then emptied, unless a return to
      // the page has done so already.
      if (modelId > 0) compGetRewardsDlg(items, 1);
      else services.floatTip(lang('114023'));
      this.takeOutUsed();
      if (!this.isDispose) this.refresh();
    });
  }
}
