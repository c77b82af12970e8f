/*
 * Shows three dialogs that send no requests: the grades of a skill, a hallow at its highest
 * levels, and a short tip. Each looks up the hallow, turns its skill tag, stage and level into a
 * skill id, and writes the description for that id. The text is then measured, because its height
 * decides where later parts stand or how tall the dialog grows. An unknown hallow gives skill id
 * 0.
 */
import { ResPath } from '../../../core/resPath';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { LvStr } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageHallows } from '../../packages/PageHallows';
import { type Attribute, drawAttribute, node, skillIconOf, skillLineOf, sorted, tables } from './parts';

// The dialogs that only tell about a hallow.

const GAP = 20;
const MARGIN = 24;
const SUMMARY = 5;

const SkillView = layout(PageHallows, 'SkillInfoPanel', {
  icon: 'm_n1',
  name: 'm_n2',
  kind: 'm_n3',
  close: 'm_n4',
  grade1: 'm_n8',
  grade2: 'm_n9',
  grade3: 'm_n10',
  grade4: 'm_n11',
});

/** The four grades of a hallow's skill. */
export class HolySkillDialog extends dialog(SkillView) {
  override initLogic(): void {
    this.ui.kind.text = lang('102033');
  }

  override fill(holyId: number): void {
    const { icon, name, grade1, grade2, grade3, grade4 } = this.ui;
    const hallow = tables.get_holyrelic(holyId);
    const { level, stage: reached } = node().getLvStage(holyId);
    // With `others` a hallow at stage 2 is treated as stage 3, so a grade that opens at 3 already
    // shows as unlocked.
    const stage = reached + (this.dataVO?.others ? 1 : 0);
    const skillId = hallow ? node().getSkillId(hallow.q_skill_tag, stage, level) : 0;
    icon.m_icon.url = skillIconOf(hallow);
    name.text = skillLineOf(hallow, level);

    // Starts at the laid-out place of the first grade; the others follow from the measured
    // heights.
    let { y } = grade1;
    [grade1, grade2, grade3, grade4].forEach((field, index) => {
      const text = tables.get_q_holyrelic_skill_desc(skillId, index + 1);
      // A grade that no stage unlocks is there from the start.
      const from = tables.get_holyrelic_break_byskill(index + 1)?.q_id ?? 0;
      // A grade that opens at stage 3 is grey with a note while the stage is 2, and white without
      // one from 3 on. The note has its own colour in the markup.
      const note = stage < from ? warpColorStr(GlobalConst.DEEP_RED, `（${lang('8007', from)}）`) : '';
      field.color = note ? GlobalConst.GRAY : GlobalConst.WHITE;
      field.html = UBB2HTML(text) + note;
      field.y = y;
      // textHeight has to be read after the html is set. A field at 100 with 60 of text puts the
      // next at 180.
      y += field.textHeight + GAP;
    });
    // y already includes a gap after the last grade, so 44 stay free below it.
    this.growTo(y + MARGIN);
  }
}

const PreviewView = layout(PageHallows, 'PreviewWindow', {
  frame: 'm_n0',
  skillWell: 'm_n2',
  haloWell: 'm_n3',
  spiritWell: 'm_n4',
  skillTitle: 'm_n5',
  icon: 'm_n6',
  name: 'm_n7',
  about: 'm_n8',
  haloTitle: 'm_n9',
  halos: 'm_n10',
  kind: 'm_n11',
  spiritTitle: 'm_n12',
  spirits: 'm_n13',
});
/**
 * The least height of the skill's well, and the y at which the list of spirits ends.
 */
const SKILL_HEIGHT = 340;
const SPIRITS_END = 886;

/** What the shown hallow gives when it is full-grown. */
export class HolyPreviewDialog extends dialog(PreviewView) {
  override initLogic(): void {
    const { ui } = this;
    this.title = lang('8005');
    ui.kind.text = lang('102033');
    ui.skillTitle.text = lang('8012');
    ui.haloTitle.text = lang('8006');
    ui.spiritTitle.text = lang('8024');
    for (const list of [ui.halos, ui.spirits])
      list.rows<Attribute>((attribute, row, index) => {
        row.m_bg.visible = index % 2 === 0;
        drawAttribute(attribute, row);
      });
  }

  /**
   * Takes the hallow from the node instead of arguments; with none chosen the id is 0. Stage and
   * level are the highest in the tables, not the player's own.
   */
  override refresh(): void {
    const { ui } = this;
    const holyId = node().curHolyId ?? 0;
    const hallow = tables.get_holyrelic(holyId);
    const { max_grade_level, max_skill_level } = tables;
    const skillId = hallow ? node().getSkillId(hallow.q_skill_tag, max_grade_level, max_skill_level) : 0;
    ui.icon.m_icon.url = skillIconOf(hallow);
    ui.name.text = skillLineOf(hallow, max_skill_level);
    ui.about.html = UBB2HTML(tables.get_q_holyrelic_skill_desc(skillId));
    // Follows the description, whose height it measures.
    this.stack();
    ui.halos.items = sorted(node().get_max_halo_attrs(holyId));
    ui.spirits.items = sorted(node().get_spirit_attrs(tables.maxSpiritLv));
  }

  /** A long description moves what stands below it, and the last list gives way. */
  private stack(): void {
    const { skillWell, about, haloWell, haloTitle, halos, spiritWell, spiritTitle, spirits } = this.ui;
    // With the well at 100, the text at 200 and 300 high, the need is 200 + 300 + 20 - 100 = 420.
    const height = Math.max(SKILL_HEIGHT, about.y + about.textHeight + GAP - skillWell.y);
    // Measured from the present height, not the first one, so a second call with the same text
    // shifts nothing and a shorter text moves the parts back up.
    const shift = height - skillWell.height;
    skillWell.height = height;
    for (const part of [haloWell, haloTitle, halos, spiritWell, spiritTitle, spirits]) part.y += shift;
    // The spirits' well moves down by the shift and loses as much height, so its lower edge stays
    // in place.
    spiritWell.height -= shift;
    spirits.height = SPIRITS_END - spirits.y;
  }
}

/**
 * The caller supplies level and stage, for the hallow need not be the player's; the node serves
 * just to find the skill id.
 */
export interface HolyInfoArgs {
  holyId: number;
  level: number;
  stage: number;
}

const TipView = layout(PageHallows, 'HolyTip', {
  icon: 'm_icon',
  name: 'm_name',
  level: 'm_level',
  about: 'm_desc',
  close: 'm_close',
});

/** Anybody's hallow, in short. */
export class HolyInfoDialog extends dialog(TipView) {
  override initLogic(): void {
    // The leading counts in the text height that `fill` measures.
    Object.assign(this.ui.about, { letterSpacing: -2, leading: 10 });
  }

  override fill({ holyId, level, stage }: HolyInfoArgs): void {
    const { ui } = this;
    const hallow = tables.get_holyrelic(holyId);
    const skillId = hallow ? node().getSkillId(hallow.q_skill_tag, stage, level) : 0;
    ui.icon.url = hallow ? ResPath.getGoodsIcon(hallow.q_icon) : '';
    ui.name.text = hallow?.q_name ?? '';
    ui.level.text = hallow ? LvStr + level : '';
    // Asks for description 5, where HolySkillDialog uses 1 to 4 for the grades.
    ui.about.html = UBB2HTML(tables.get_q_holyrelic_skill_desc(skillId, SUMMARY));
    this.growTo(ui.about.y + ui.about.textHeight + GAP + MARGIN);
  }
}
