/*
 * Draws potential slots, potential skills and their costs into widgets, and answers which skill a
 * god's three slots agree on. `showSlot` takes the values from a slot's record and hands them to
 * `setPotenCom`, which also drives the ring of progress. The ring's controller is made at the
 * first drawing of a widget and kept for the later ones, so progress can run on from where it
 * stood.
 */
import { ResPath } from '../../../core/resPath';
import { playButtonSound } from '../../../core/soundType';
import { PotenProtoMgr, q_talent_potential, q_talent_skill } from '../../../data/config/gods/potenProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { activeSkillOf } from '../../../data/nodes/gods/talentRules';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { GREY } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import type { GodInfo, GodTalentBean } from '../../../protocol/godRecords';
import { priceColour } from '../../framework/utils/itemTexts';
import { ArcBarCtrl } from '../../framework/widgets/arcBarCtrl';
import type { CommonCom } from '../../packages/CommonCom';
import type { PagePotential } from '../../packages/PagePotential';

// What draws the slots and skills of a god's potential: `import * as PotenUtils`.

export type SlotView = View<(typeof CommonCom)['components']['PotenSlotCom']>;
export type SkillView = View<(typeof PagePotential)['components']['Skill']>;
type CostView = View<(typeof PagePotential)['components']['Cost']>;

const SLOT_IS_LOCKED = 233007;
const ARC_TIME = 250;
const SLOTS = 3;

const protos = PotenProtoMgr.Instance;
/**
 * One controller for each widget, since it remembers the progress shown last. The weak keys let a
 * discarded widget go together with its controller.
 */
const arcs = new WeakMap<SlotView, ArcBarCtrl>();

export function onLockClick(slotId: number): void {
  playButtonSound();
  // Slots count from 1 but the limits from 0: slot 2 reads `openLimit[1]`.
  services.showPrompt(SLOT_IS_LOCKED, [String(protos.openLimit[slotId - 1])]);
}

export function setPotenCom(
  widget: SlotView,
  level: number,
  exp: number,
  skillId: number,
  isActive: boolean,
  isLocked = false,
): void {
  const head = q_talent_potential.find(level)?.q_head;
  widget.m_n1.visible = exp > 0;
  // With 30 of 120 the ring stands at 0.25. A level without a row, or with a head of 0, divides by
  // the largest number instead, which leaves the ring practically empty rather than at NaN or
  // Infinity.
  showArc(widget, exp / (head || Number.MAX_VALUE));
  widget.m_n2.url = ResPath.getPotenIcon(skillId);
  widget.m_n2.saturation = isActive ? 0 : GREY;
  widget.m_n5.text = level > 0 ? lang('124001', level) : '';
  widget.m_n7.text = head === undefined ? '' : `${exp}/${head}`;
  widget.m_lock.selectedIndex = isLocked ? 1 : 0;
}

/** Shows a slot as it is. */
export function showSlot(widget: SlotView, slot: GodTalentBean): void {
  // A slot without an active skill gives 0 here, and its icon is drawn grey.
  const skillId = activeSkillOf(slot);
  setPotenCom(widget, slot.level, slot.exp, skillId, skillId > 0, slot.lock);
}

function showArc(widget: SlotView, progress: number): void {
  const arc = arcs.get(widget) ?? createArc(widget);
  // A tween still running would go on writing its old target over the new progress.
  stopTweens(arc);
  // Progress grows smoothly but falls at once: from 0.2 to 0.6 it runs, while from 0.9 to 0.1, as
  // after a new level, it jumps instead of running backwards.
  if (arc.progress >= progress) arc.progress = progress;
  else tween(arc, { progress }, ARC_TIME);
}

function createArc(widget: SlotView): ArcBarCtrl {
  const ring = widget.m_n1;
  ring.m_arc1.m_bar.url = ring.m_arc2.m_bar.url = `${ResPath.sysUrl}tf_arc.png`;
  const arc = new ArcBarCtrl(ring);
  arcs.set(widget, arc);
  return arc;
}

export function setSkillCom(widget: SkillView, skillId: number, isOwned: boolean, state: number): void {
  widget.m_used.selectedIndex = state;
  widget.m_n1.url = ResPath.getPotenIcon(skillId);
  widget.m_n1.saturation = isOwned ? 0 : GREY;
  widget.m_n2.title = lang('124010');
  widget.m_n5.text = q_talent_skill.find(skillId)?.q_skill_name ?? '';
}

/** Draws one of the costs "item,count". */
export function onCostRender(
  costs: readonly string[],
  extraWidth: number,
  index: number,
  cell: CostView,
): void {
  const [id, num] = GetNumArray(costs[index]);
  cell.m_icon.url = itemIconUrl(id);
  cell.m_num.ubb = inColor(priceColour({ id, num }, GlobalConst.DEEP_GREEN), num);
  // The width is measured from the text, so the number has to be written first.
  cell.width = cell.m_num.x + cell.m_num.textWidth + extraWidth;
}

/**
 * Compares by identity with the first entry; an empty list counts as not equal, so a caller may
 * read `list[0]` after a yes.
 */
export const isAllEqual = <T>(list: readonly T[]): boolean =>
  list.length > 0 && list.every(one => one === list[0]);

/** The skill that is active in all three slots, or -1. */
export function getGodTalentSkillModelId({ talents }: Pick<GodInfo, 'talents'>): number {
  // Slots without an active skill drop out, so the length check fails for them: 7, 7, 7 gives 7,
  // while 7, 7, 0 leaves two entries and gives -1.
  const active = talents.map(activeSkillOf).filter(Boolean);
  return active.length === SLOTS && isAllEqual(active) ? active[0] : -1;
}
