/*
 * Fills the five places of the temple with gods, their level labels and their models, and shows a
 * speech bubble when one is tapped. _setGodModel sorts the list of ids into slot order;
 * setShowGodModel turns ids into labels and model pairs and passes the pairs to _showGodModel,
 * which loads them if they differ from those shown. The shown pairs also decide whether a tap on a
 * slot is answered. One timer owner, this object, covers the bubbles.
 */
import type { PantheonSlot } from '../../../d3/ui/shownModels';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { UIModelManager } from '../../../d3/ui/uiModelManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { showRandom } from '../../../fight/showRandom';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { langList } from '../../../framework/utils/lang';
import { spacedLevel } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { setFireGodMask } from '../../framework/icons/labels';
import { type PantheonView, pantheon } from './pantheonUtils';

const CENTRE = 2;
/** Who of the sorted gods stands in each slot: the first in the middle, the others around it. */
const RANK_IN_SLOT = [3, 1, 0, 2, 4];
const TALK_MS = 2000;
/** Where the tip of each slot's bubble is. */
const TALK_AT = [
  [66, 310],
  [184, 288],
  [356, 280],
  [540, 296],
  [658, 310],
] as const;

/**
 * An id of 0n marks an empty slot and is falsy, so it yields undefined without a lookup.
 */
const godOf = (id: bigint | undefined) => (id ? GodDataCtrl.Instance.getGodPicByGodId(id) : undefined);

/**
 * Gods with a reincarnateLv above 0 come before those without. If either god can't be found, the
 * pair counts as equal.
 */
function compare(oneId: bigint, otherId: bigint): number {
  const [a, b] = [godOf(oneId), godOf(otherId)];
  if (!a || !b) return 0;
  return (
    Number(b.reincarnateLv > 0) - Number(a.reincarnateLv > 0) ||
    a.reincarnateLv - b.reincarnateLv ||
    a.level - b.level ||
    b.modelId - a.modelId
  );
}

/** The five who stand in the temple, and talk when they are tapped. */
export class TopGods {
  private readonly scene: UI3DScene;
  /**
   * Model and skin of each slot, with a model of 0 for an empty one. It is compared with the next
   * list and read again when a slot is tapped.
   */
  private shown: readonly PantheonSlot[] = [];

  constructor(private readonly view: PantheonView<'Pantheon'>) {
    this.scene = new UI3DScene(view.m_godModel);
    // The pivots are the bubbles' lower corners, left for the right bubble and right for the left
    // one, so setPosition places the tip and the bubble extends away from it.
    view.m_rightTalk.setPivot(0, 1, true);
    view.m_leftTalk.setPivot(1, 1, true);
  }

  /** Brings the node's list into the order of the slots. */
  _setGodModel(): void {
    const ids = pantheon().getTopGodIds();
    const sorted = ids.filter(Boolean).sort(compare);
    // The array is changed in place, so whoever holds it sees the new order. Sorted gods A, B, C,
    // D, E end up as D, B, A, C, E; with only A, B and C the outer slots get 0n. The result has
    // five entries, whatever came in.
    ids.splice(0, ids.length, ...RANK_IN_SLOT.map(rank => sorted[rank] ?? 0n));
  }

  setShowGodModel(ids: readonly bigint[] = pantheon().getTopGodIds()): void {
    const { view } = this;
    // Off the stage nothing is drawn, and the shown list stays as it was.
    if (!view.isOnStage) return;
    const labels = [view.m_level0, view.m_level1, view.m_level2, view.m_level3, view.m_level4];
    labels[CENTRE].m_level.color = labels[CENTRE].m_fireLevel.color = GlobalConst.ORANGE;
    const slots = labels.map((label, slot): PantheonSlot => {
      const god = godOf(ids[slot]);
      label.visible = !!god;
      if (!god) return [0, 0];
      label.m_level.text = label.m_fireLevel.text = spacedLevel(god.level);
      label.m_c1.selectedIndex = god.reincarnateLv > 0 ? 1 : 0;
      setFireGodMask(label.m_fire, god.reincarnateLv);
      return [god.modelId, god.skinModelId];
    });
    this._showGodModel(slots);
  }

  clear(): void {
    this._hideTalk();
    this.shown = [];
    UIModelManager.Instance.leave(this.view);
    this.scene.clearEffect();
  }

  /** Every reply redraws the page: those who stand there already aren't loaded again. */
  private _showGodModel(slots: readonly PantheonSlot[]): void {
    // Joining flattens the pairs to text, so equal models and skins in equal slots compare as
    // equal. Levels aren't part of it: a god who gains a level gets a new label but keeps his
    // model.
    if (slots.join() === this.shown.join()) return;
    // Must come before the assignment below, because clear empties the shown list.
    this.clear();
    this.shown = slots;
    UIModelManager.Instance.showOnPantheon(this.scene, slots, this.view.m_godModel, slot =>
      this._onGodTalk(slot),
    );
  }

  private _onGodTalk(slot: number): void {
    if (!this.shown[slot]?.[0]) return;
    this._hideTalk();
    // Slots 0 to 2 use the bubble that opens to the right, slots 3 and 4 the one that opens to the
    // left.
    const bubble = slot <= CENTRE ? this.view.m_rightTalk : this.view.m_leftTalk;
    const [x, y] = TALK_AT[slot];
    bubble.m_word.html = showRandom.pick(langList('pantheonTalk')) ?? '';
    bubble.setPosition(x, y);
    bubble.visible = true;
    bubble.m_alphaShow.play();
    clock.once(TALK_MS, this, () => bubble.m_alphaHide.play(() => this._hideTalk()));
  }

  private _hideTalk(): void {
    // Drops the timer of the previous bubble, which would otherwise hide a newer one too early.
    clock.clearAll(this);
    for (const bubble of [this.view.m_leftTalk, this.view.m_rightTalk]) {
      bubble.m_alphaHide.stop();
      bubble.visible = false;
    }
  }
}
