/*
 * Lets the player fill five places with arms from the bag until their experience reaches the goal,
 * then sends them off to enchant the arm. `onOpen` creates the data, `fill` draws the arm with its
 * result and price, and `refresh` reads the bag again and draws places, bag and bar. Each tap
 * changes the data first and then calls `refresh`. The button is refused with a reason while
 * experience is missing.
 */
import type { CostInfo } from '../../../../data/config/gods/costs';
import { inBag } from '../../../../data/config/itemProtoManager';
import { isEnchanted } from '../../../../data/gods/precious';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ConsumeItem } from '../../../../protocol/godEquip';
import * as GodUtils from '../../../common/gods/godUtils';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import { openDialog } from '../../../framework/openDialog';
import { oneOf } from '../shared/choiceDialog';
import { FeedDialog, whyFull } from '../shared/feedDialog';
import { colouredName, setButton, showCosts } from '../shared/parts';
import type { ArmRefinementArgs } from './armRefinement';
import { enchantExperience, GodArmEnchantData, type GodArmEnchantItem } from './godArmEnchantData';
import { ArmMode } from './godArmInfoDlg';

const PLACES = 5;
/** Enchanting takes the experience of so many arms like the one that is enchanted. */
const WORTH = 2;

/** Enchants an arm by using up arms of the bag. */
export class GodArmEnchantDlg extends FeedDialog {
  /**
   * Made in `onOpen`; `fill`, `refresh` and the getters rely on it.
   */
  private data!: GodArmEnchantData;

  override initLogic() {
    const { progressTitle, costTitle, none, putInAll, go, places, bag } = this.ui;
    this.title = lang('114045');
    progressTitle.text = lang('114046');
    costTitle.text = lang('114047');
    none.text = lang('114019');
    setButton(putInAll, lang('114011'), 'blue');
    this.offers(putInAll, () => ({ whyNot: this.whyNoMore, does: () => this.putInAll() }));
    this.offers(go, () => ({
      whyNot: this.missing > 0 && lang('explack'),
      costs: this.price,
      does: () => this.enchant(),
    }));
    this.closeWhenGone(services.data.onChangeBagPack);
    places.rows<GodArmEnchantItem | undefined>((stack, icon) =>
      this.drawStack(icon, stack, () => {
        // Tapping a filled place takes out all that lies in it; an empty one changes nothing.
        this.data.deleteCosts(stack ? [stack] : []);
        this.refresh();
      }),
    );
    bag.rows<GodArmEnchantItem>((stack, icon) =>
      this.drawFood(icon, stack, () => ({
        whyNot: isFood(stack) ? whyFull(stack, this.meal) : lang('114050'),
        does: () => this.askCount(stack),
      })),
    );
  }

  /** The arm was broken up or taken off. */
  override hasGone() {
    const [armId, god, slot = 0] = this.args;
    // A worn arm has gone once its slot holds another one or none; an arm without a hero has gone
    // once the bag lacks it.
    return god ? services.data.GodArmData.getArm(god.godId, slot) !== armId : !inBag(armId);
  }

  override onOpen() {
    super.onOpen();
    const [armId, god, slot] = this.args;
    this.data = new GodArmEnchantData(PLACES, god?.godId, slot);
    this.data.setItem(oneOf(armId));
    // The goal is fixed at opening: an arm worth 150 needs 300.
    this.data._setProgressMax(WORTH * enchantExperience(armId));
  }

  override fill([armId]: ArmRefinementArgs) {
    const { current, next, currentText, nextText, go, price } = this.ui;
    const { data } = this;
    // 0 when the arm has no enchantment to become. The result is then drawn empty and the button
    // turns grey.
    const targetId = data.rightItem.itemModelId;
    itemUI(current, armId, { click: ItemClick.tips });
    currentText.html = colouredName(armId);
    nextText.text = lang('114018');
    this.drawStack(next, targetId ? data.rightItem : undefined, () =>
      openDialog(DialogWindowType.GodArmInfoDlg, [ArmMode.view, 0, targetId, 0n, null, 0, 1]),
    );
    this.showTab(data.tabData.image, data.tabData.text);
    setButton(go, data.rightButton.title, targetId ? 'gold' : 'grey');
    showCosts(price, this.price);
    this.refresh();
  }

  override refresh() {
    // Has to come before the drawing, since it cuts the places down to what the bag still holds.
    this.data.setItems();
    const { costs, items, progress } = this.data;
    this.ui.places.items = costs;
    this.showBag(items);
    this.showProgress(progress.value, progress.maxValue);
    this.lookForFood(items.filter(isFood), this.meal, lang('114019'));
  }

  /**
   * `missing` and `costs` are read afresh at each call, so the reasons for refusing food follow
   * the current state.
   */
  private get meal() {
    return { places: this.data.costs, missing: this.missing, enough: lang('114051') };
  }

  private get price(): CostInfo[] {
    return this.data.costGold ? [this.data.costGold] : [];
  }

  private get missing(): number {
    // Below zero when the last arm overshoots: a goal of 300 with 320 put in gives -20. Callers
    // therefore test for more than 0.
    return this.data.progress.maxValue - this.data.progress.value;
  }

  /** No more of a stack than fill the bar. */
  private neededOf(stack: GodArmEnchantItem): GodArmEnchantItem {
    // Rounded up, so that the bar does get full: with 190 missing and 50 for each arm it takes 4,
    // if so many are left. `exp` must not be 0, which `isFood` sees to.
    return stack.withCount(Math.min(this.data.leftOf(stack), Math.ceil(this.missing / stack.exp)));
  }

  private askCount(stack: GodArmEnchantItem) {
    // Without a chosen stack nothing is put in, and only the drawing is renewed.
    const callback = (chosen?: GodArmEnchantItem) => {
      this.data.putCosts(chosen ? [chosen] : []);
      this.refresh();
    };
    // The limit is handed over as a function, so the card works it out again at each refresh and
    // not just when it opens.
    openDialog(DialogWindowType.GodArmPutInTips, [stack, () => this.neededOf(stack).num], { callback });
  }

  private putInAll() {
    // `filter` makes a copy, so the loop isn't disturbed when `putCosts` replaces `items`. What is
    // missing is checked anew for each stack, because the one before may have filled the bar.
    for (const stack of this.data.items.filter(isFood))
      if (this.missing > 0) this.data.putCosts([this.neededOf(stack)]);
    this.refresh();
  }

  private enchant() {
    const { leftItem, godId, pos, costs } = this.data;
    // Empty places are dropped; the request names model ids and counts, not item ids.
    const items = costs.flatMap(cost =>
      cost ? new ConsumeItem({ itemModelId: cost.itemModelId, num: cost.num }) : [],
    );
    this.renewal = 'closes';
    // Fetched before the request goes out, and called in the reply ahead of the reward, so that
    // closing doesn't come after the new dialog.
    const close = this.closesThis;
    services.data.GodArmData.reqEnchantByArms(leftItem.itemModelId, godId, pos, items, ({ targetId }) => {
      close();
      GodUtils.compGetRewardsDlg([{ itemModelId: targetId, num: 1 }]);
    });
  }
}

/** Enchanted arms are too good for it. */
const isFood = ({ itemModelId, exp }: GodArmEnchantItem) => exp > 0 && !isEnchanted(itemModelId);
