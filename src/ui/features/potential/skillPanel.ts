/*
 * Fills the skills tab for one slot and leads from it to learning, transforming and decomposing.
 * `show` stores the god and slot that the click handlers read later, so it has to come before any
 * of them is used. The list and the roulette rely on the same order of skills, because the
 * roulette knows cells by index alone.
 */
import { held } from '../../../data/config/gods/costs';
import { PotenProtoMgr, q_talent_skill } from '../../../data/config/gods/potenProtoMgr';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { activeSkillOf } from '../../../data/nodes/gods/talentRules';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import { GodTalentBean } from '../../../protocol/godRecords';
import { askFirst } from '../../common/askFirst';
import { setSkillCom } from '../../common/gods/potenUtils';
import { openDialog } from '../../framework/openDialog';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import { openPotenSwitchDlg } from '../../framework/utils/openings';
import { openPotenSkillActDlg } from '../../framework/utils/uiOpeners';
import type { Click } from './potenMainDlg';
import { PotenSkillRoulette } from './potenSkillRoulette';
import { autoTargetsOf, stateOf, type Views } from './slots';

/** Which buttons there are. One more than `empty` and `active` adds the automatic transform. */
const Buttons = { noSkills: 0, free: 1, empty: 2, active: 4 } as const;

const protos = PotenProtoMgr.Instance;
/**
 * Sorted by number, so that a skill has the same index in `show` and in `spin`.
 */
const allSkills = () => q_talent_skill.keys().toSorted((a, b) => a - b);

/** The tab with all skills: those that a slot offers, and the one that is active in it. */
export class SkillPanel {
  readonly roulette: PotenSkillRoulette;
  private godId = 0n;
  private talent = new GodTalentBean();

  constructor(
    private readonly view: View<Views['SkillPanel']>,
    click: Click,
  ) {
    const { m_n1: skills, m_n2: free, m_n3: transform, m_n4: auto, m_n5: decompose } = view;
    this.roulette = new PotenSkillRoulette(skills);
    skills.rows<number>((skillId, cell) => {
      // A skill that the slot doesn't offer has no state. It is drawn as not owned, with 0
      // standing in for the state.
      const state = stateOf(this.talent, skillId);
      // This is the light that the roulette switches; a row starts with it off.
      cell.m_n0.visible = false;
      setSkillCom(cell.m_n1, skillId, state !== undefined, state ?? 0);
      click(cell, () => this.onSkill(skillId));
    });
    view.m_n6.text = lang('124009');
    view.m_n7.text = lang('124013');
    free.title = lang('124015');
    free.m_redPoint.visible = true;
    transform.title = lang('124011');
    auto.title = lang('124028');
    decompose.title = lang('124016');
    click(free, () => this.learnFree());
    click(transform, () => openPotenSwitchDlg(this.godId, this.talent.slotId));
    click(auto, () =>
      openDialog(Type.PotenSwitchSelect, this.godId, { others: this.talent.slotId, isModal: true }),
    );
    click(decompose, () => {
      const { godId, talent } = this;
      openDialog(
        Type.PotenDecomp,
        { godId, pos: talent.slotId, mid: activeSkillOf(talent) },
        { isModal: true },
      );
    });
  }

  /**
   * The fields are set before the items, because the row renderer reads `this.talent`.
   */
  show(godId: bigint, talent: GodTalentBean): void {
    const { m_n1: skills, m_button } = this.view;
    Object.assign(this, { godId, talent });
    skills.items = allSkills();
    m_button.selectedIndex = buttonsOf(talent);
  }

  /** Lets the roulette find the skill that is active in the slot now. */
  spin(talent: GodTalentBean, onFinish: (skillId: number) => void): void {
    // Call `show` first: the roulette takes its length from the list, and finishes at once if the
    // target lies beyond it.
    const skills = allSkills();
    const skillId = activeSkillOf(talent);
    // These are positions, not ids. With skills 3, 5 and 9, of which the slot offers 3 and 9, the
    // skipped list is [1]; if 9 is active, the target is 2.
    const skipped = skills.flatMap((id, index) => (stateOf(talent, id) === undefined ? [index] : []));
    this.roulette.start(skills.indexOf(skillId), skipped, () => onFinish(skillId));
  }

  /** The roulette shows what the slot has got, unless the player has gone on. */
  private learnFree(): void {
    // God and slot are kept from the moment of the tap, because `show` may have moved the panel to
    // another slot before the reply comes.
    const { godId, talent } = this;
    const { slotId } = talent;
    services.data.potenNode.ReqGodTalentFreeUse(godId, slotId, ({ modelId }) => {
      const { isOnStage, visible } = this.view;
      // If the same slot is still in view, no dialog opens and the result is left to the roulette.
      const isHere = isOnStage && visible && this.godId === godId && this.talent.slotId === slotId;
      if (!isHere) openPotenSkillActDlg(modelId);
    });
  }

  /** A skill's book tells about it, and teaches it to a slot that has had its free skill and has none now. */
  private onSkill(skillId: number): void {
    const { godId, talent } = this;
    const skill = q_talent_skill.find(skillId);
    if (!skill) return;
    // The state is compared with `undefined` because 0 is a valid state. All three conditions and
    // a held book are needed; otherwise the tap shows the book.
    const canLearn = talent.freeUse === 1 && !activeSkillOf(talent) && stateOf(talent, skillId) !== undefined;
    if (canLearn && held(skill.q_book_id) > 0) {
      askFirst(lang('potentialUseBook', skill.q_skill_name), () =>
        services.data.potenNode.ReqGodTalentUseBook(godId, talent.slotId, skillId),
      );
      return;
    }
    const book = ItemProtoManager.Instance.getItemByMId(skill.q_book_id).item_s;
    if (book) getItemDialogShow00(book);
  }
}

/**
 * The order of the checks matters: a slot without skills never offers the free one, and an unused
 * free skill hides the other buttons.
 */
function buttonsOf(slot: GodTalentBean): number {
  if (!slot.skills.length) return Buttons.noSkills;
  if (slot.freeUse !== 1) return Buttons.free;
  const hasAuto = slot.level >= protos.AutoTranLvLimit && autoTargetsOf(slot).length > 0;
  // The base values lie two apart to leave room for the 1. An active skill with automatic targets
  // gives 4 + 1 = 5, and an empty slot with them gives 3.
  return (activeSkillOf(slot) ? Buttons.active : Buttons.empty) + (hasAuto ? 1 : 0);
}
