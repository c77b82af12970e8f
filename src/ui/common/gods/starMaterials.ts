/*
 * Shows what the next star of a hero uses up, and keeps the heroes that the player has chosen for
 * it. `show` sets the hero and the conditions of its star, and `draw` turns them into one drawing
 * function per slot, with an item slot last where the star costs an item. A tap on a hero slot
 * opens the selection dialog, whose answer is stored by slot and leads to a new drawing. `offer`
 * then bundles price, losses, question and action from the same choice. Chosen ids are checked
 * against the player's present heroes at each reading.
 */
import { ResPath } from '../../../core/resPath';
import { playButtonSound } from '../../../core/soundType';
import { type CostInfo, held } from '../../../data/config/gods/costs';
import { getNeedUpStarCost2, isFullGodStar, priceOfNextStar } from '../../../data/config/gods/godLevels';
import {
  CostType,
  getSpecifiedGodProto,
  getUpStarConds,
  type UpStarCond,
} from '../../../data/config/gods/godStarRise';
import { type God, q_god, q_god_star } from '../../../data/config/godTables';
import { q_item } from '../../../data/config/itemTables';
import { GatherSoulCounter } from '../../../data/gods/gatherSoulCounter';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { onLock } from '../../../data/gods/godRules';
import { getEleText } from '../../../data/gods/godTexts';
import { isLastOfKind, lostWithHeroes } from '../../../data/gods/precious';
import { getQualityColor, getRarityColor, getRarityName } from '../../../data/text/godStars';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { getColorByArgs, warpColorStr } from '../../../framework/utils/markup';
import { plain, rich } from '../../../framework/utils/text';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import type { GodInfo } from '../../../protocol/godRecords';
import { ConditionGod } from '../../../protocol/gods';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { writeElement } from '../../framework/icons/elements';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { itemUI, textQuality } from '../../framework/icons/itemIcon';
import { itemUIRedPoint, setGodLimitEffect } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import type { PageGod } from '../../packages/PageGod';

type Components = (typeof PageGod)['components'];
type Slot = View<Components['MaterialSlot']>;

const gods = GodDataCtrl.Instance;
/** What a hero with all stars shows in place of its materials. */
const EMPTY_SLOTS = 3;
const TOO_FEW_HEROES = 80206;

/** The slots for what a star uses up, and the heroes that the player has put into them. */
export class StarMaterials {
  /** By slot, in the order in which the slots were first filled. */
  private readonly m_useGodIds = new Map<number, readonly bigint[]>();
  /**
   * A slot's number is its index in here. Empty for a hero with all stars.
   */
  private conds: readonly UpStarCond[] = [];
  /**
   * Undefined until the first `show`; until then `draw` does nothing.
   */
  private raised: Pick<GodInfo, 'godId' | 'modelId' | 'starCnt'> | undefined;

  /** `changed` follows whenever the player has put heroes in, or others are shown. */
  constructor(
    private readonly list: List<Slot>,
    private readonly changed = () => {},
  ) {
    // The list's entries are themselves the functions that draw a slot. Tap and texts are reset
    // before, because an entry that sets none, such as an empty slot, would otherwise keep those
    // of the entry drawn there earlier.
    list.rows<(slot: Slot) => void>((draw, slot) => {
      setCellTap(slot);
      slot.m_name.text = slot.m_num.text = '';
      draw(slot);
    });
  }

  private get isComplete(): boolean {
    const isFilled = ([, , count]: UpStarCond, slot: number) => this.chosenFor(slot).length >= count;
    // `every` is true for an empty list, so without the check of the size a hero with all stars
    // would count as complete.
    return this.m_useGodIds.size > 0 && this.conds.every(isFilled);
  }

  /** The next star of the hero, for what has been put in. */
  offer({ starCnt }: GodInfo, raise: (taken: ConditionGod[]) => void): Offer {
    return {
      whyNot: !this.isComplete && TOO_FEW_HEROES,
      costs: priceOfNextStar(starCnt),
      loses: lostWithHeroes(idsIn(this.conditions)),
      question: questionOfRare(this.conditions),
      // Reads the choice anew when the star is raised: a hero who was locked or lost since the
      // offer was made is not sent along.
      does: () => raise(this.conditions),
    };
  }

  /**
   * Follows the order in which the map got its keys, not the slot numbers. A slot whose heroes
   * have all dropped out still yields a condition, with an empty list.
   */
  private get conditions(): ConditionGod[] {
    return [...this.m_useGodIds.keys()].map(
      slot => new ConditionGod({ type: this.conds[slot][0], godIds: [...this.chosenFor(slot)] }),
    );
  }

  /** The choice stays while the hero and its star do, without those who are gone or were locked. */
  show({ godId, modelId, starCnt }: GodInfo): void {
    // Has to come before `raised` is replaced, as it compares with the hero shown until now. A
    // choice made for another star would stand under conditions it wasn't made for.
    if (this.raised?.godId !== godId || this.raised.starCnt !== starCnt) this.clear();
    // Setting a key that is already there neither adds an entry nor moves it, so the map may be
    // changed during this loop.
    for (const slot of this.m_useGodIds.keys()) this.m_useGodIds.set(slot, this.chosenFor(slot));
    this.raised = { godId, modelId, starCnt };
    this.conds = isFullGodStar(modelId, starCnt) ? [] : getUpStarConds(starCnt);
    this.draw();
  }

  /** For a step that takes no heroes. */
  showItems(costs: readonly CostInfo[]): void {
    // Replaces the rows alone: the choice and `raised` stay as they are, and `changed` isn't
    // called.
    this.list.items = costs.map(cost => (slot: Slot) => drawItemSlot(slot, cost.id, cost.num));
  }

  private selectGodCb(slot: number, godIds: readonly bigint[]): void {
    // The dialog may answer after the conditions have changed; an answer for a slot that no longer
    // exists is dropped.
    if (!this.conds[slot]) return;
    this.m_useGodIds.set(slot, godIds);
    this.draw();
  }

  clear(): void {
    this.m_useGodIds.clear();
  }

  private chosenFor(slot: number): readonly bigint[] {
    // The one place where heroes who are gone or locked are sorted out. A slot that was never
    // filled gives an empty list.
    return this.m_useGodIds.get(slot)?.filter(id => gods.getGodPicByGodId(id) && !onLock(id)) ?? [];
  }

  private draw(): void {
    const { raised } = this;
    if (!raised) return;
    const item = getNeedUpStarCost2(raised.starCnt);
    const heroes = isFullGodStar(raised.modelId, raised.starCnt)
      ? Array.from({ length: EMPTY_SLOTS }, () => (slot: Slot) => godItemUInil(slot.m_item))
      : this.conds.map((_, index) => (slot: Slot) => this.drawHeroes(slot, index));
    // The item comes after the heroes, so the hero slots keep the indices of their conditions.
    this.list.items = item ? [...heroes, (slot: Slot) => drawItemSlot(slot, ...item)] : heroes;
    this.changed();
  }

  private drawHeroes(slot: Slot, index: number): void {
    // Set for certain, since `draw` makes these rows only after it has checked for it.
    const raised = this.raised!;
    const model = q_god.get(raised.modelId)!;
    const cond = this.conds[index];
    const [, , count] = cond;
    drawMaterial(slot, model, raised.starCnt, cond, this.chosenFor(index));

    // Heroes in the other slots and the raised hero itself can't fill this slot, so they don't
    // count for the red point. Those already in this slot do count: with two needed and two put in
    // here, the point stays.
    const taken = [...this.m_useGodIds].flatMap(([other, ids]) => (other === index ? [] : ids));
    const excluded = GatherSoulCounter.transformLongsToGodPictorialInfos([...taken, raised.godId]);
    const { now } = new GatherSoulCounter().countSingle(model, raised.starCnt + 1, index, excluded);
    itemUIRedPoint(slot.m_item, now >= count);

    setCellTap(slot, () => {
      playButtonSound();
      const callback = (answered: number, godIds: readonly bigint[]) => this.selectGodCb(answered, godIds);
      // The dialog gets the map itself, not a copy, and so sees the choice for the other slots
      // too.
      const args = { slot: index, raised, cond, chosen: this.m_useGodIds };
      openDialog(DialogWindowType.UpStarSelectGodsDialog, args, { isModal: true, callback });
    });
  }
}

/** Who is used up. */
export const idsIn = (conditions: readonly ConditionGod[]): bigint[] =>
  conditions.flatMap(({ godIds }) => godIds);

/** Names the rare heroes in slots that a common one would fill as well, but nobody whom the loss names anyway. */
export function questionOfRare(conditions: readonly ConditionGod[]): string | false {
  // Holds the heroes of all slots, also of those left out below, because whether somebody is the
  // last of his kind depends on everything that is used up together.
  const ids = idsIn(conditions);
  const names = conditions
    .filter(({ type }) => type !== CostType.sameModel && type !== CostType.specified)
    .flatMap(({ godIds }) => godIds)
    .flatMap(godId => {
      const god = gods.getGodPicByGodId(godId);
      const model = q_god.find(god?.modelId);
      const isRare = god && model?.q_rare === 1 && !isLastOfKind(god, ids);
      return isRare ? `[color=${getQualityColor(god.starCnt)}]${plain(model.q_name)}[/color]` : [];
    });
  return names.length > 0 && lang('103032', rich(names.join(', ')));
}

/** The first hero put into a slot, or the one that it asks for, with a stranger's face where many will do. */
export function drawMaterial(
  { m_item, m_name, m_num }: Slot,
  raised: God,
  raisedStar: number,
  [type, star, count]: UpStarCond,
  chosen: readonly bigint[],
): void {
  // The hero that the slot insists on: the raised one's own model, or a specified one. For the
  // other types it is false, and any hero who meets the condition will do.
  const named =
    type === CostType.sameModel
      ? raised
      : type === CostType.specified && getSpecifiedGodProto(raised.q_id, raisedStar);
  const hero = chosen.length ? gods.getGodPicByGodId(chosen[0]) : undefined;
  // A chosen hero goes first, then the named one. With neither, the raised hero only stands in
  // here, and his face is replaced below.
  godItemUI(m_item, {
    modelId: hero?.modelId ?? (named || raised).q_id,
    click: HeroClick.none,
    starCnt: hero?.starCnt ?? star,
  });
  if (!hero && !named) {
    m_item.m_icon.url = ResPath.get_God_Head(q_god_star.get(star)?.q_random_icon ?? '');
    setGodLimitEffect(m_item.m_god_eff_frame, false);
    // The element drawn so far is the raised hero's. It is right only where the slot asks for the
    // same element; otherwise it is written anew without one.
    if (type !== CostType.sameElement) writeElement(m_item.m_ele);
  }
  // With one of two heroes put in, the plus stays over the first one's picture.
  itemUIMask(m_item, chosen.length < count ? Overlay.add : Overlay.none);
  const anyone = lang('106601', getRarityName(star));
  const element = type === CostType.sameElement && getEleText(raised.q_troopId);
  m_name.html = warpColorStr(
    getRarityColor(star),
    named ? named.q_name : element ? `${anyone} (${element})` : anyone,
  );
  m_num.html = getColorByArgs(chosen.length, count);
}

export function drawItemSlot(slot: Slot, id: number, count: number): void {
  const item = q_item.get(id);
  itemUI(slot.m_item, id);
  // An id without a row leaves the name blank; the held and needed numbers are written all the
  // same.
  slot.m_name.ubb = item ? textQuality(item.q_quality, item.q_name) : '';
  slot.m_num.html = getColorByArgs(held(id), count);
}
