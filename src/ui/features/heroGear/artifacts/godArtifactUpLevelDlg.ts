/*
 * Runs the screen on which an artifact, worn or in the bag, uses up others to reach its next
 * level. fill says which one rises; refresh derives the rest from it and the places: the
 * experience put in, what is missing and what the bag can spare. Food enters through addCost, from
 * the count dialog or from putInAll, and refresh then redraws everything. Levelling up may ask two
 * questions before it sends; the reply empties the places and refills the dialog with the new id,
 * or closes it at the top level.
 */
import { orders } from '../../../../core/orders';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { inBag } from '../../../../data/config/itemProtoManager';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import {
  ConsumeItem,
  ReqGodEquipUpgradeMsg,
  type ResGodEquipUpgradeMsg,
} from '../../../../protocol/godEquip';
import { ItemInfo } from '../../../../protocol/itemRecords';
import { askFirst } from '../../../common/askFirst';
import * as GodUtils from '../../../common/gods/godUtils';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import { openDialog } from '../../../framework/openDialog';
import { GearPart } from '../equipment/slots';
import type { Stack } from '../shared/feedDialog';
import { FeedDialog, whyFull } from '../shared/feedDialog';
import { colouredName, itemRow, setButton } from '../shared/parts';

const gear = GodEquipProtoManager.Instance;

export interface ArtifactUpLevelArgs {
  itemModelId: number;
  /** The hero that wears it; none for an artifact in the bag. */
  godId?: bigint;
}

const PLACES = 5;
/** Artifacts above this quality are too good to be used up without a word. */
const COMMON_QUALITY = 4;

/**
 * What one piece gives when it is used up; 0 for a model without an artifact row, which also keeps
 * it out of the food.
 */
const experienceOf = (modelId: number) => gear.getGodArtifact(modelId)?.q_toExp ?? 0;

/** The key of what the player is told before he uses up artifacts with more stars. The last of them decides. */
export function warningAbout(
  modelId: number,
  costs: readonly Pick<Stack, 'itemModelId'>[],
): string | undefined {
  // Artifacts with no more stars than the rising one pass silently. Of those with more, an equal
  // q_count gives 106421 whatever the quality, and otherwise a quality of 5 or more gives 106420.
  const warnings = costs.flatMap(({ itemModelId }) => {
    const { q_star, q_quality } = itemRow(itemModelId);
    if (q_star <= itemRow(modelId).q_star) return [];
    if (gear.getGodArtifact(itemModelId)?.q_count === gear.getGodArtifact(modelId)?.q_count) return '106421';
    return q_quality > COMMON_QUALITY ? '106420' : [];
  });
  // Costs that yield 106421 and then 106420 end in 106420; with no warnings at all this is
  // undefined.
  return warnings.at(-1);
}

/** Raises an artifact by using up others. */
export class GodArtifactUpLevelDlg extends FeedDialog {
  private m_itemModelId = 0;
  private m_godId: bigint | undefined;
  private m_costArtifacts: (ItemInfo | undefined)[] = [];

  override initLogic() {
    const { progressTitle, costTitle, none, putInAll, go, places, bag } = this.ui;
    this.title = lang('106404');
    progressTitle.text = lang('106405');
    costTitle.text = lang('106406');
    none.text = lang('106407');
    this.showTab('tianming_shenqi', lang('106102'));
    setButton(putInAll, lang('114011'), 'blue');
    setButton(go, lang('LevelUp'));
    this.offers(putInAll, () => ({ whyNot: this.whyNoMore, does: () => this.putInAll() }));
    this.offers(go, () => ({
      whyNot: (!this.next && lang('106411')) || (this.missing > 0 && lang('explack')),
      does: () => this.levelUp(),
    }));
    // A filled place gives its stack back when it is clicked: the entry becomes undefined, but the
    // array keeps its length, so the other places don't move.
    places.rows<ItemInfo | undefined>((stack, icon, place) =>
      this.drawStack(icon, stack, () => {
        this.m_costArtifacts[place] = undefined;
        this.refresh();
      }),
    );
    bag.rows<ItemInfo>((stack, icon) =>
      this.drawFood(icon, stack, () => ({
        whyNot: whyFull(stack, this.meal),
        does: () => this.askCount(stack),
      })),
    );
    // Both the bag and the heroes matter, as the artifact may lie in either. The check runs a
    // frame after the news, not within it.
    for (const news of [services.data.onChangeBagPack, services.data.onChangGod])
      this.listen(news, () => this.nextFrame(() => this.hasGone() && this.onHideSelf()));
  }

  /** It was sold or taken off. */
  override hasGone() {
    const { m_godId, m_itemModelId } = this;
    // Its next level takes its place first, and the reply that tells of it comes right behind.
    const rise = new ReqGodEquipUpgradeMsg({ godId: m_godId, itemModelId: m_itemModelId });
    if (orders.isHandling(rise)) return false;
    // A worn artifact is gone once its hero wears another model in that slot. For one in the bag
    // the imported inBag is asked, not the method of the same name below.
    return m_godId
      ? services.data.GodEquipData.getGodEquipModelId(m_godId, GearPart.artifact) !== m_itemModelId
      : !inBag(m_itemModelId);
  }

  override onOpen() {
    super.onOpen();
    // Five entries of undefined. addCost looks for undefined with indexOf, which skips the holes
    // of a sparse array, so the entries must really exist.
    this.m_costArtifacts = Array.from({ length: PLACES });
  }

  override fill({ itemModelId, godId }: ArtifactUpLevelArgs) {
    this.m_itemModelId = itemModelId;
    this.m_godId = godId;
    this.refresh();
  }

  override refresh() {
    const { current, next, currentText, nextText, places } = this.ui;
    // Must come first: the experience, the missing amount and the spare stacks below are all
    // counted from these places. A stack that has shrunk in the bag shrinks here as well, and one
    // that is gone frees its place.
    this.m_costArtifacts = this.m_costArtifacts.map(cost => this.whatIsLeftOf(cost));
    const artifact = gear.getGodArtifact(this.m_itemModelId);
    const about = (id: number) => [colouredName(id), ...gear.getGodArtifactAttrs(id)].join('<br>');
    itemUI(current, this.m_itemModelId, { click: ItemClick.tips });
    itemUI(next, artifact?.q_nextId ?? null, { click: ItemClick.tips });
    currentText.html = about(this.m_itemModelId);
    nextText.html = artifact?.q_nextId ? about(artifact.q_nextId) : '';
    this.showProgress(this.experience, artifact?.q_upExp ?? 0);
    places.items = this.m_costArtifacts;
    const spare = this.spare();
    this.showBag(spare);
    // Two different texts for an empty result: one when stacks are left but none counts as food,
    // the other when nothing is left at all.
    this.lookForFood(this.food, this.meal, lang(spare.length ? 'artifactsLeftBetter' : '106407'));
  }

  private get meal() {
    return { places: this.m_costArtifacts, missing: this.missing, enough: lang('106409') };
  }

  private get costs(): ItemInfo[] {
    return this.m_costArtifacts.filter(stack => !!stack);
  }

  private get experience(): number {
    // Three artifacts worth 20 each and one worth 50 make 110.
    return this.costs.reduce((sum, { itemModelId, num }) => sum + experienceOf(itemModelId) * num, 0);
  }

  private get missing(): number {
    // Goes below zero when more is put in than needed: 100 wanted and 110 put in gives -10.
    // Callers therefore test for more than 0.
    return (gear.getGodArtifact(this.m_itemModelId)?.q_upExp ?? 0) - this.experience;
  }

  private get next() {
    return gear.getGodArtifact(gear.getGodArtifact(this.m_itemModelId)?.q_nextId ?? 0);
  }

  /** The bag's artifacts but for the one that rises. */
  private inBag(): ItemInfo[] {
    const stacks = services.data.BagData.getGodEquipList(GearPart.artifact);
    // One piece of the first stack with the rising model is held back, so the artifact can't be
    // used up for itself: a stack of 3 offers 2. A worn one isn't in the bag, and nothing is held
    // back.
    const rising = this.m_godId ? undefined : stacks.find(stack => stack.itemModelId === this.m_itemModelId);
    return stacks.map(stack => new ItemInfo({ ...stack, num: stack.num - (stack === rising ? 1 : 0) }));
  }

  private whatIsLeftOf(cost: ItemInfo | undefined): ItemInfo | undefined {
    // Stacks are matched by itemId, not by model, since several stacks may share a model. With 5
    // put in and 3 still held, 3 stay; with none held the place becomes empty.
    const held = this.inBag().find(({ itemId }) => itemId === cost?.itemId)?.num ?? 0;
    return cost && held > 0 ? new ItemInfo({ ...cost, num: Math.min(cost.num, held) }) : undefined;
  }

  /** What isn't put in, the least first. */
  private spare(): ItemInfo[] {
    return this.inBag()
      .map(stack => {
        // A stack of 10 with 4 put in shows 6. The records are copies, so the counts in the bag
        // data stay as they are.
        const putIn = this.costs.find(cost => cost.itemId === stack.itemId)?.num ?? 0;
        return new ItemInfo({ ...stack, num: stack.num - putIn });
      })
      .filter(stack => stack.num > 0)
      .sort((a, b) => experienceOf(a.itemModelId) - experienceOf(b.itemModelId));
  }

  private leftOf({ itemId }: ItemInfo): number {
    return this.spare().find(left => left.itemId === itemId)?.num ?? 0;
  }

  private askCount(stack: ItemInfo) {
    // The dialog writes into its record what the bag holds, with what is put in.
    const asked = new ItemInfo({ ...stack });
    openDialog(DialogWindowType.GodArtifactPutInTips, [asked, () => this.leftOf(stack)], {
      callback: (chosen?: ItemInfo) => this.addCost(chosen),
    });
  }

  private addCost(stack: ItemInfo | undefined) {
    // Nothing comes back when the player gave no answer.
    if (!stack) return;
    // Some may have been used up while the player was asked.
    stack.num = Math.min(stack.num, this.leftOf(stack));
    if (!stack.num) return;
    // A stack takes up one place however often it is added to: 4 put in and 6 more become 10 in
    // the same place. If all places are taken and the stack is new, it is not added.
    const same = this.costs.find(cost => cost.itemId === stack.itemId);
    const free = this.m_costArtifacts.indexOf(undefined);
    if (same) same.num += stack.num;
    else if (free >= 0) this.m_costArtifacts[free] = stack;
    this.refresh();
  }

  /** Nothing that the player would be warned of. */
  private get food(): ItemInfo[] {
    return this.spare().filter(
      stack => experienceOf(stack.itemModelId) > 0 && !warningAbout(this.m_itemModelId, [stack]),
    );
  }

  /** No more than the level takes. */
  private putInAll() {
    for (const stack of this.food) {
      // Read anew for each stack, because addCost lowers what is missing. With 50 missing and 20 a
      // piece, 3 are taken, which is 10 too much but the least that suffices. Food is worth more
      // than 0, so this never divides by zero.
      const needed = Math.ceil(this.missing / experienceOf(stack.itemModelId));
      if (needed > 0) this.addCost(new ItemInfo({ ...stack, num: Math.min(stack.num, needed) }));
    }
  }

  private levelUp() {
    const artifact = gear.getGodArtifact(this.m_itemModelId);
    const { next } = this;
    if (!artifact || !next) return;
    const warning = warningAbout(this.m_itemModelId, this.costs);
    // Asked only if the requirement grows: from 5 to 7 gives the text, from 5 to 5 gives false.
    const needsFire = next.q_godfire_lv > artifact.q_godfire_lv && lang('106424', next.q_godfire_lv);
    // The second question waits until the first has gone.
    const goOn = () => askFirst(needsFire, () => this.send());
    if (warning) askFirst(lang(warning), () => this.nextFrame(goOn));
    else goOn();
  }

  private send() {
    // The wrapper is made before the message goes out, so that it is tied to what the dialog shows
    // now and not to what it shows when the reply comes.
    const goOn = this.ifStillThis((itemModelId: number) => this.goOn(itemModelId));
    const items = this.costs.map(({ itemModelId, num }) => new ConsumeItem({ itemModelId, num }));
    // The message names no hero with 0n, where the dialog keeps undefined.
    services.data.GodEquipData.sendGodEquipUpLevelMsg(this.m_itemModelId, items, this.m_godId ?? 0n, reply =>
      this.risen(reply, goOn),
    );
  }

  private risen({ itemModelId, equips }: ResGodEquipUpgradeMsg, goOn: (itemModelId: number) => void) {
    if (this.isDispose) return;
    H5Console.log('神器升级成功！！！');
    // The dialog moves on to the new level before the rewards open. They list the risen artifact
    // once, and what else came back in a count above zero.
    goOn(itemModelId);
    GodUtils.compGetRewardsDlg([{ itemModelId, num: 1 }, ...equips.filter(({ num }) => num > 0)]);
  }

  private goOn(itemModelId: number) {
    if (gear.artifactIsMaxLevel(itemModelId)) {
      services.floatTip(lang('106411'));
      this.onHideSelf();
    } else {
      // Called by hand to empty the places; otherwise the artifacts put in for the last level
      // could be carried over to the next.
      this.onOpen();
      this.refill({ itemModelId, godId: this.m_godId });
    }
  }
}
