/*
 * Shows what a skill does now and at its next level, and offers the upgrade where it is allowed.
 * All drawing happens in fill, which runs again with the same arguments when the dragons' data
 * change. For the player's own dragon the level is therefore read anew, while for another it stays
 * as it was passed in.
 */
import { asCost } from '../../../data/config/gods/costs';
import { DragonDataModel } from '../../../data/nodes/holyLand/dragonDataModel';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { setSkillIcon } from '../../common/dragons/dragonUtils';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { layout } from '../../framework/layout';
import { PageDragon } from '../../packages/PageDragon';
import { drawCost, node, owned, redPoints, skillText, tables } from './parts';

export interface SkillUpLvArgs {
  dragonId: number;
  skillId: number;
  level: number;
  mainLevel: number;
  stars: number;
  /** Only for the player's own dragon. */
  canUpgrade: boolean;
}

const View = layout(PageDragon, 'SkillUpLvDlg', {
  frame: 'm_bgCom',
  icon: 'm_skill',
  level: 'm_level',
  kind: 'm_kind',
  current: 'm_current',
  next: 'm_next',
  costs: 'm_costs',
  button: 'm_button',
  note: 'm_note',
});
const HEIGHT = { withButton: 700, withNote: 540, bare: 480 };

/** What a skill does, and its next level. */
export class DragonSkillUpLvDlg extends dialog(View) {
  override initLogic(): void {
    this.title = lang('128008');
    this.ui.button.title = lang('LevelUp');
    this.ui.costs.rows<SimpleItem>(drawCost);
    this.listen(DragonDataModel.DRAGON_UPDATE_INFO, () => this.fill(this.args));
  }

  override fill(args: SkillUpLvArgs): void {
    const { ui } = this;
    const { dragonId, skillId, canUpgrade } = args;
    const level = canUpgrade ? owned().getSkillLv(dragonId, skillId) : args.level;
    // A skill not yet learned has level 0 but is described as level 1, with level 2 as the next.
    // The costs below are still asked for with 0, the real level.
    const shownLevel = Math.max(level, 1);
    const isMax = tables.isMaxSkillLevel(skillId, shownLevel);
    // From here on this decides on the button, the costs and the height together, so that they
    // can't disagree.
    const isOffered = canUpgrade && !isMax;
    const costs = tables.getDragonUpSkillCosts(dragonId, skillId, level);

    setSkillIcon(ui.icon, skillId, level, args.mainLevel, args.stars);
    ui.level.text = LvStr + shownLevel;
    ui.kind.text = lang(tables.isPassiveSkill(skillId) ? '102034' : '102033');
    ui.current.html = skillText(dragonId, skillId, shownLevel);
    ui.next.html = isMax ? '' : `${LvStr}${shownLevel + 1}: ${skillText(dragonId, skillId, shownLevel + 1)}`;
    // The full level goes before the lock, so a skill at its highest level shows no condition.
    ui.note.text = isMax ? lang('fullLevel') : lockText(args);
    ui.costs.visible = ui.button.visible = isOffered;
    ui.costs.items = isOffered ? costs : [];
    drawByMeans(ui.button, () => {
      ui.button.m_rp.visible = redPoints.getSkillRp(dragonId, skillId);
    });
    this.offers(ui.button, () => ({
      costs: costs.map(asCost),
      does: () => node().reqSkillUp(dragonId, skillId),
    }));
    // The button needs the most room, and with it the height is 700 whether or not there is a
    // note. Without it, a note such as the one for the full level gives 540, and an open skill
    // that can't be upgraded here gives 480.
    if (isOffered) this.growTo(HEIGHT.withButton);
    else this.growTo(ui.note.text ? HEIGHT.withNote : HEIGHT.bare);
  }
}

/**
 * Names the level the main skill must reach, or gives no text once it has. A skill without a row
 * in the tables would name 0.
 */
const lockText = ({ skillId, mainLevel }: SkillUpLvArgs) =>
  tables.isOpenSkill(skillId, mainLevel)
    ? ''
    : lang('dragonSkillFrom', tables.getDragonSkill(skillId)?.q_open_lv ?? 0);
