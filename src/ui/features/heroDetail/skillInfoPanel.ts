/*
 * Shows one skill in a dialog, with up to three texts stacked below each other. `skillTexts`
 * supplies the words; `fill` places them and stretches the panel to their height.
 */
import { q_skill } from '../../../data/config/skillTables';
import type { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { H5Console } from '../../../framework/h5Console';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { numberIn } from '../../framework/screenArgs';
import { PageGod } from '../../packages/PageGod';
import { drawSkill } from './parts';
import { skillTexts } from './skillTexts';

const View = layout(PageGod, 'SkillInfoPanel', {
  close: 'm_Close',
  icon: 'm_skillItem',
  name: 'm_descName',
  type: 'm_type',
  first: 'm_descTxt',
  second: 'm_descTxt2',
  third: 'm_descTxt3',
});

const GAP = 12;
const MARGIN = 30;

/** One skill of a hero: what it does now, and what it will do at higher levels. */
export class SkillInfoPanel extends dialog(View) {
  override fill(skill: SkillInfoPanelStruct) {
    const { icon, name, type, first, second, third } = this.ui;
    const row = q_skill.get(skill.skillMid);
    // An unknown skill is only logged: `texts` stays undefined and the fields below fall back to
    // empty strings.
    if (!row) H5Console.error(`There is no skill ${skill.skillMid}`);
    const texts = row && skillTexts(row, skill, numberIn(this.dataVO?.others));
    drawSkill(icon, skill.skillMid);
    name.text = texts?.name ?? '';
    type.text = texts?.type ?? '';
    type.color = GlobalConst.ORANGE;

    let y = first.y;
    [first, second, third].forEach((field, i) => {
      // The text must be in before the height is read, because the next field starts below it.
      field.html = texts?.levels[i] ?? '';
      field.y = y;
      // An empty text takes no room, except the first. If only the first is filled, at y 100 and
      // 40 high, y becomes 152 and the panel grows to 182.
      if (texts?.levels[i] || field === first) y += field.height + GAP;
    });
    this.growTo(y + MARGIN);
  }
}
