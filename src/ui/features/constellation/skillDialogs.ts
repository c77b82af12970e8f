/*
 * Shows what a sign's skill does, and announces a skill that a break has gained or raised. Both
 * dialogs take the sign from the tables by id and leave their fields alone if it is unknown. The
 * effect values come from the stage's parameters, which skillText puts into the sign's
 * description. In the first dialog the texts are stacked by their measured height, so its size
 * follows their length.
 */
import type { Sign } from '../../../data/config/holyLand/constellationTables';
import { SkillNews } from '../../../data/nodes/holyLand/constellationNode';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { LvStr, rich, spacedLevel, split, warpWords } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageConstellation } from '../../packages/PageConstellation';
import { setSkillIcon, signs, tables } from './constellationUtils';

const SkillView = layout(PageConstellation, 'SkillTip', {
  close: 'm_close',
  icon: 'm_icon',
  name: 'm_name',
  kind: 'm_kind',
  current: 'm_current',
  next: 'm_next',
});
const GAP = 22;
const ROUND_UP = 3;

/** A sign's skill at one stage, and at the next. */
export class ConstellationSkillDlg extends dialog(SkillView) {
  override fill([id, level]: [number, number]): void {
    const { icon, name, kind, current, next } = this.ui;
    const sign = tables.getConstellation(id);
    if (!sign) return;
    // Uses || because 0 has to fall through: a level of 0 gives way to the sign's own stage, and a
    // sign that is locked or still at stage 0 is described as at stage 1.
    const stage = level || signs().getInfo(id)?.stage || 1;
    setSkillIcon(icon, sign);
    name.text = `${sign.q_skill_name} ${tables.isUnlockSkill(stage) ? LvStr + stage : ''}`;
    kind.html = warpColorStr(GlobalConst.ORANGE, lang('102034'));
    current.html = skillText(sign, stage);
    // At the last stage there is no next one, and the text is emptied.
    next.html = tables.isExceededMaxBreakLv(stage + 1) ? '' : outlook(sign, stage + 1);
    // Measured after both texts are set. With current at 100 and 60 high, next starts at 182; if
    // that is 40 high, the dialog grows to 266.
    next.y = current.y + current.textHeight + GAP;
    this.growTo(next.y + next.textHeight + 2 * GAP);
  }
}

/**
 * Parameters are a list parted by |, in hundredths of a percent: 1250 stands for 12.5%. Their
 * order has to match the places in the description. If there are no values, the result is empty.
 */
function skillText(sign: Sign, stage: number): string {
  const values = split(tables.getSkillParams(sign.q_id, stage), '|').map(
    value => `${GameUtils.toFixed(Number(value) / 100, 2, ROUND_UP)}%`,
  );
  return values.length ? UBB2HTML(warpWords(sign.q_skill_desc, values)) : '';
}

/**
 * The description in grey, followed in red by the note that names the required stage.
 */
const outlook = (sign: Sign, stage: number) =>
  warpColorStr(GlobalConst.GRAY, rich(`${spacedLevel(stage)}: ${skillText(sign, stage)}`)) +
  warpColorStr(GlobalConst.DEEP_RED, ` (${lang('126011', stage)})`);

const NewsView = layout(PageConstellation, 'ConstellationSkillDlg', {
  kuang: 'm_kuang',
  icon: 'm_skillIcon',
  name: 'm_skillName',
  before: 'm_lastLvl',
  now: 'm_curLvl',
  closeTip: 'm_closeTip',
  kind: 'm_c1',
});

/** A break has brought a skill, or raised it. */
export class ConstellationGotSkillDlg extends dialog(NewsView) {
  override readonly renewal = 'goesOn';
  private kuang!: HappyGetKuang;

  override initLogic(): void {
    this.kuang = new HappyGetKuang(this.ui.kuang);
    this.closesAnywhere(this.ui.closeTip);
  }

  /**
   * Started on display and cleared in onRemove, so the effect does not outlast the dialog.
   */
  override onDisplay(): void {
    this.kuang.playSoon();
  }

  override onRemove(): void {
    this.kuang.clearEffect();
  }

  /**
   * The level is the one just reached, so the level before is derived: 3 shows 2 and 3. Only a
   * gained skill has a number on its icon, a fixed 1; for a raised one the 0 hides it.
   */
  override fill([kind, id, level]: [number, number, number]): void {
    const { ui } = this;
    const sign = tables.getConstellation(id);
    if (!sign) return;
    const isNew = kind === SkillNews.gained;
    this.kuang.setTitle(lang(isNew ? '103021' : '103009'));
    ui.kind.selectedPage = isNew ? 'new' : 'risen';
    ui.name.text = sign.q_skill_name;
    setSkillIcon(ui.icon, sign, isNew ? 1 : 0);
    ui.before.text = LvStr + (level - 1);
    ui.now.text = LvStr + level;
  }
}
