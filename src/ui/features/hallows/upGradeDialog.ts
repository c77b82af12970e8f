/*
 * Shows what the next break of a hallow brings: the level cap now and after, the skill grade and
 * halo it unlocks, and its price. initLogic binds the taps and the offer once; fill compares the
 * break rows of this stage and the next, and keeps the halo's id for the tap.
 */
import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageHallows } from '../../packages/PageHallows';
import { drawNeed, haloIconOf, node, type Part, skillIconOf, skillNameOf, tables } from './parts';

const View = layout(PageHallows, 'UpGradeWindow', {
  frame: 'm_n0',
  capTitle: 'm_n2',
  cap: 'm_n3',
  nextCap: 'm_n5',
  skill: 'm_n7',
  halo: 'm_n8',
  costs: 'm_n13',
  button: 'm_n14',
  unlocks: 'm_type',
});

/** Added up, they are the page of the view's controller. */
const Unlocks = { skill: 1, halo: 2 } as const;

/** The break to a hallow's next stage. */
export class UpGradeDialog extends dialog(View) {
  override readonly renewal = 'closes';
  /**
   * Undefined when the next stage unlocks no halo; a tap on the halo then does nothing.
   */
  private haloId: number | undefined;

  override initLogic(): void {
    const { capTitle, skill, halo, costs, button } = this.ui;
    this.title = button.title = lang('103002');
    capTitle.text = lang('103007');
    skill.m_caption.text = lang('8013');
    halo.m_caption.text = lang('8014');
    costs.rows<CostInfo>(drawNeed);
    this.click(skill, () => node().showSkillWindow(this.args, true));
    this.click(halo, () => {
      if (this.haloId) node().showHaloLvUpWindow(this.haloId);
    });
    this.offers(button, () => ({
      costs: this.costs,
      does: () => node().ReqHolyUpStage(this.args, this.closesThis),
    }));
  }

  /**
   * Worked out at each read, so the offer asks for the price anew whenever its function runs.
   */
  private get costs(): CostInfo[] {
    return costsOf(node().stepPrice(this.args));
  }

  override fill(holyId: number): void {
    const { ui } = this;
    const hallow = tables.get_holyrelic(holyId);
    const { stage } = node().getLvStage(holyId);
    // After the last stage there is no next row: the next cap stays empty and nothing counts as
    // unlocked.
    const [now, next] = [tables.get_holyrelic_break(stage), tables.get_holyrelic_break(stage + 1)];
    // q_unlock_halo counts from 1, so 2 means index 1. With 0 or no row the index is -1, which
    // finds no halo.
    const haloId = tables.get_haloIds(holyId)[(next?.q_unlock_halo ?? 0) - 1];
    const halo = tables.get_holyrelic_haloinfo(haloId);
    this.haloId = halo?.q_id;

    ui.cap.text = String(now?.q_maxLv ?? '');
    ui.nextCap.text = String(next?.q_maxLv ?? '');
    ui.costs.items = this.costs;
    if (next?.q_unlock_skill)
      drawUnlock(ui.skill, skillIconOf(hallow), next.q_unlock_skill, skillNameOf(hallow));
    // A newly unlocked halo is shown at level 1, the skill at the grade it reaches.
    if (halo) drawUnlock(ui.halo, haloIconOf(haloId), 1, halo.q_halo_name);
    // Skill alone gives page 1, halo alone 2, both 3 and neither 0.
    ui.unlocks.selectedIndex = (next?.q_unlock_skill ? Unlocks.skill : 0) + (halo ? Unlocks.halo : 0);
  }
}

function drawUnlock({ m_skill, m_name }: Part<'GradeCom'>, icon: string, level: number, name: string): void {
  m_skill.m_icon.url = icon;
  m_skill.m_level.text = String(level);
  m_name.text = name;
}
