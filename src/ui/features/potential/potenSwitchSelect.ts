/*
 * Lets the player choose which skills should end an automatic transform, then hands god, slot and
 * chosen ids to the switch dialog. The candidates come from the slot's current data and start out
 * ticked. Each row shares its candidate object with `skillInfo`, so a tap changes what `chosen`
 * returns later.
 */
import { costsOf } from '../../../data/config/gods/costs';
import { PotenProtoMgr } from '../../../data/config/gods/potenProtoMgr';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { PotenDataNode } from '../../../data/nodes/gods/potenDataNode';
import { lang } from '../../../framework/utils/lang';
import { setSkillCom } from '../../common/gods/potenUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openPotenSwitchDlg } from '../../framework/utils/openings';
import { PagePotential } from '../../packages/PagePotential';
import { autoTargetsOf, slotIdIn, slotOf } from './slots';

const View = layout(PagePotential, 'SwitchSelect', {
  frame: 'm_n0',
  skills: 'm_n3',
  sure: 'm_n4',
  hint: 'm_n5',
});

const NONE_CHOSEN = 233006;

interface Candidate {
  modelId: number;
  selected: boolean;
}

/** The player ticks the skills at which the automatic transform is to stop. */
export class PotenSwitchSelect extends dialog(View) {
  private godId = 0n;
  private skillInfo: Candidate[] = [];

  override initLogic() {
    const { skills, sure, hint } = this.ui;
    this.title = lang('124028');
    hint.text = lang('124029');
    skills.rows<Candidate>((candidate, cell) => {
      setSkillCom(cell, candidate.modelId, true, 0);
      cell.m_select.selectedIndex = 1;
      cell.m_n4.visible = candidate.selected;
      this.click(cell, () => {
        cell.m_n4.visible = candidate.selected = !candidate.selected;
      });
    });
    // Built from the ticks as they stand; with none left, `whyNot` carries the prompt text instead
    // of `false`.
    this.offers(sure, () => ({
      title: lang('sure'),
      whyNot: !this.chosen.length && PromptProtoMgr.Instance.getProtoText(NONE_CHOSEN),
      costs: costsOf(PotenProtoMgr.Instance.main?.q_trans),
      does: () => this.begin(),
    }));
    // A talent update may change the candidates, so the old ticks are dropped and all come back
    // ticked.
    this.listen(PotenDataNode.MSG_UPDATE_GOD_TALENT, () => {
      this.skillInfo = [];
      this.refresh();
    });
  }

  /**
   * Without this, skills unticked during an earlier opening would stay unticked.
   */
  override onOpen() {
    this.skillInfo = [];
  }

  override get heroId() {
    return this.args;
  }

  override fill(godId: bigint) {
    this.godId = godId;
    this.refresh();
  }

  override refresh() {
    GodDataCtrl.Instance.drawGodInfo(this.godId, god => {
      // An answer for a god shown earlier is ignored.
      if (god.godId !== this.godId) return;
      const slot = slotOf(god, slotIdIn(this.dataVO?.others));
      // Unticked ids are remembered, not ticked ones, so that new candidates start ticked. If 102
      // was unticked and the slot now offers 102 and 103, 102 stays off and 103 is on.
      const refused = this.skillInfo.filter(one => !one.selected).map(one => one.modelId);
      this.skillInfo = (slot ? autoTargetsOf(slot) : []).map(modelId => ({
        modelId,
        selected: !refused.includes(modelId),
      }));
      this.ui.skills.items = this.skillInfo;
    });
  }

  private get chosen(): number[] {
    return this.skillInfo.filter(one => one.selected).map(one => one.modelId);
  }

  /**
   * Choice and slot are read before hiding, so the next dialog gets them whatever hiding does to
   * this one's data.
   */
  private begin() {
    const { chosen } = this;
    const slotId = slotIdIn(this.dataVO?.others);
    this.onHideSelf();
    openPotenSwitchDlg(this.godId, slotId, true, chosen);
  }
}
