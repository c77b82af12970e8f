/*
 * Keeps which heroes are put into the statue for one card, and draws the main slot and the
 * material slots from that. `choose` has to come first, as `_showMid` does nothing without a card.
 * After that a tap on a slot opens the selection dialog, whose callback stores the ids and draws
 * everything again. `order` makes the request out of the same stored ids.
 */
import { CostType, getUpStarConds, type UpStarCond } from '../../../../data/config/gods/godStarRise';
import { GatherSoulCounter, isSpare } from '../../../../data/gods/gatherSoulCounter';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { ConditionGod } from '../../../../protocol/gods';
import { drawMaterial } from '../../../common/gods/starMaterials';
import { setCellTap } from '../../../framework/icons/clicks';
import { itemUIRedPoint } from '../../../framework/icons/marks';
import { openDialog } from '../../../framework/openDialog';
import type { PageGodView } from '../parts';
import { mainGodsOf, type StatueCard } from './recipes';

type Slot = PageGodView<'MaterialSlot'>;

const MAIN_SLOT = -1;
/** A card of these stars gets two plain copies put in. */
const PREFILL = { star: 4, copies: 2 };

/** The hero that the statue raises and those that it uses up, as the player has chosen them. */
export class StatueSlots {
  /**
   * Ids by slot: the main hero under `MAIN_SLOT`, the material under the index of its condition in
   * `m_godData`. They can be out of date, so what is drawn or sent goes through `chosenFor`.
   */
  private readonly m_useGodIds = new Map<number, readonly bigint[]>();
  private m_godData: readonly UpStarCond[] = [];
  private card: StatueCard | undefined;

  constructor(
    private readonly mainSlot: Slot,
    private readonly slots: readonly Slot[],
    private readonly counter: GatherSoulCounter,
  ) {}

  /** Nothing while somebody is missing. */
  get order(): { godId: bigint; conditions: ConditionGod[] } | undefined {
    const [godId] = this.chosenFor(MAIN_SLOT);
    const isFilled = this.m_godData.every(([, , count], slot) => this.chosenFor(slot).length >= count);
    const conditions = this.m_godData.map(
      ([type], slot) => new ConditionGod({ type, godIds: [...this.chosenFor(slot)] }),
    );
    // `every` is true for an empty list, hence the check of the length: a star without conditions
    // gives no order.
    return godId && conditions.length && isFilled ? { godId, conditions } : undefined;
  }

  choose(card: StatueCard): void {
    this.card = card;
    this.m_godData = getUpStarConds(card.star - 1);
    this.m_useGodIds.clear();
    const main = mainGodsOf(card)
      .slice(0, 1)
      .map(god => god.godId);
    this.m_useGodIds.set(MAIN_SLOT, main);
    // Comes after the main hero is picked, since his id must not go into the material as well.
    this._setMateInfo(card, main);
    this._showMid();
  }

  _showMid(): void {
    const { card } = this;
    if (!card) return;
    const [main] = this.m_useGodIds.get(MAIN_SLOT) ?? [];
    // The news that he has risen comes behind the answer.
    if (main && !mainGodsOf(card).some(god => god.godId === main)) {
      // `choose` calls `_showMid` again, but this ends there: the new main hero comes from the
      // same list that is checked, or there is none.
      this.choose(card);
      return;
    }
    const { now } = this.counter.countSingleBigHead(card.cfg, card.star, this.takenBeside(MAIN_SLOT));
    this.draw(this.mainSlot, card, MAIN_SLOT, [CostType.sameModel, card.star - 1, 1], now);
    this.slots.forEach((view, slot) => this._handleCost(view, card, slot));
  }

  private _handleCost(view: Slot, card: StatueCard, slot: number): void {
    // `at` gives undefined past the last condition, so with two conditions the views from the
    // third on are hidden.
    const cond = this.m_godData.at(slot);
    view.visible = !!cond;
    if (cond)
      this.draw(
        view,
        card,
        slot,
        cond,
        this.counter.countSingle(card.cfg, card.star, slot, this.takenBeside(slot)).now,
      );
  }

  private draw(view: Slot, card: StatueCard, slot: number, cond: UpStarCond, available: number): void {
    const [, , count] = cond;
    drawMaterial(view, card.cfg, card.star - 1, cond, this.chosenFor(slot));
    itemUIRedPoint(view.m_item, available >= count);
    setCellTap(view, () => {
      const raised = { godId: 0n, modelId: card.cfg.q_id, starCnt: card.star - 1 };
      const callback = (answered: number, godIds: readonly bigint[]) => {
        // The dialog may answer when another card has been chosen. Its ids were picked for the old
        // card's conditions, so they are dropped.
        if (card === this.card) this.m_useGodIds.set(answered, godIds);
        this._showMid();
      };
      openDialog(
        DialogWindowType.UpStarSelectGodsDialog,
        { slot, raised, cond, chosen: this.m_useGodIds },
        { isModal: true, callback },
      );
    });
  }

  private _setMateInfo(card: StatueCard, leftOut: readonly bigint[]): void {
    if (card.star !== PREFILL.star) return;
    const copies = mainGodsOf(card).filter(god => god.level === 1 && !leftOut.includes(god.godId));
    if (copies.length < PREFILL.copies) return;
    // With a first condition that asks for one hero, only one of the two copies goes in. With
    // fewer than two copies the slot stays empty, even if one would do.
    const room = Math.min(PREFILL.copies, this.m_godData.at(0)?.[2] ?? 0);
    this.m_useGodIds.set(
      0,
      copies.slice(0, room).map(god => god.godId),
    );
  }

  /** Without those who have gone, or were locked meanwhile. */
  private chosenFor(slot: number): readonly bigint[] {
    return (this.m_useGodIds.get(slot) ?? []).filter(godId => isSpare({ godId }));
  }

  private takenBeside(slot: number) {
    const taken = [...this.m_useGodIds].flatMap(([other, ids]) => (other === slot ? [] : ids));
    return GatherSoulCounter.transformLongsToGodPictorialInfos(taken);
  }
}
