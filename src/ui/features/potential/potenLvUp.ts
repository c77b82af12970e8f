/*
 * Shows what a slot gained by breaking through: its caps before and after, and the skills of its
 * level. `fill` draws the caps at once from the arguments and the config tables, then asks for the
 * god, and `showSlot` adds the rest when the slot is known. The old and the new level come from
 * the caller, while the experience, the active skill and the list of skills come from the slot as
 * it is now.
 */
import { PotenProtoMgr, q_talent_potential } from '../../../data/config/gods/potenProtoMgr';
import type { Property } from '../../../data/config/propertyTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { activeSkillOf } from '../../../data/nodes/gods/talentRules';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import type { GodTalentBean } from '../../../protocol/godRecords';
import { setPotenCom, setSkillCom } from '../../common/gods/potenUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PagePotential } from '../../packages/PagePotential';
import { amountText, capOf, slotOf, stateOf } from './slots';

export interface PotenLvUpArgs {
  godId: bigint;
  pos: number;
  oldLevel: number;
  nowLevel: number;
}

const View = layout(PagePotential, 'LvUp', {
  banner: 'm_n0',
  before: 'm_n5',
  after: 'm_n6',
  capsTitle: 'm_n10',
  caps: 'm_n7',
  skillsTitle: 'm_n11',
  skills: 'm_n8',
  closeTip: 'm_n12',
});

/** For so long taps that were meant for the button below don't close it. */
const SHOWN_AT_LEAST = 2000;

const protos = PotenProtoMgr.Instance;

/** A slot has broken through: its new caps and skills. */
export class PotenLvUp extends dialog(View) {
  override readonly renewal = 'goesOn';
  private banner!: HappyGetKuang;

  override initLogic() {
    const { banner, capsTitle, caps, skillsTitle, closeTip } = this.ui;
    this.banner = new HappyGetKuang(banner);
    this.banner.setTitle(lang('124020'));
    capsTitle.text = lang('124021');
    skillsTitle.text = lang('124022');
    caps.rows<Property>((property, row) => {
      row.m_n2.html = GetAttrFontStyle(property.q_property_name, false);
      row.m_n3.text = amountText(property, capOf(property, this.args.oldLevel));
      row.m_n4.text = amountText(property, capOf(property, this.args.nowLevel));
    });
    this.closesAnywhere(closeTip, lang('1304'));
  }

  override fill(args: PotenLvUpArgs) {
    const { godId, pos } = args;
    const { caps, closeTip } = this.ui;
    this.banner.playSoon();
    // Hidden anew at every filling, so that the tip also waits when the dialog is filled again
    // while it is open.
    closeTip.visible = false;
    this.later(SHOWN_AT_LEAST, () => (closeTip.visible = true));
    caps.items = protos.energyPropertes;
    GodDataCtrl.Instance.drawGodInfo(godId, god => {
      const slot = slotOf(god, pos);
      // The god may arrive after the dialog has been filled for another slot. Comparing the
      // argument objects drops such a late answer.
      if (slot && this.args === args) this.showSlot(slot);
    });
  }

  override onRemove() {
    this.banner.clearEffect();
  }

  private showSlot(slot: GodTalentBean) {
    const { before, after, skillsTitle, skills } = this.ui;
    const active = activeSkillOf(slot);
    // Both pictures take the slot's current experience and skill; only the level tells them apart.
    setPotenCom(before, this.args.oldLevel, slot.exp, active, active > 0);
    setPotenCom(after, this.args.nowLevel, slot.exp, active, active > 0);
    // Set here and not in `initLogic`, since the renderer needs the slot for each skill's state.
    // It has to come before `items`, or the rows would be drawn with the renderer of an earlier
    // slot.
    skills.rows<number>((skillId, cell) => setSkillCom(cell, skillId, true, stateOf(slot, skillId) ?? 0));
    skills.items = GetNumArray(q_talent_potential.find(slot.level)?.q_skill);
    // The heading goes when the level has no skills to list.
    skillsTitle.visible = skills.numItems > 0;
  }
}
