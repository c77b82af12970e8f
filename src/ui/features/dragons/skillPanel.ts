/*
 * Lists a dragon's skills as icons, and opens the dialog for the one that is tapped. The row
 * drawing is set up once in the constructor and reads m_param when it runs, so setting the items
 * in draw is enough to show another dragon.
 */
import { lang } from '../../../framework/utils/lang';
import { createView } from '../../../platform/kit/build';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { PageDragon } from '../../packages/PageDragon';
import { type Click, ComBase } from './comBase';
import { owned, type Part, redPoints, tables } from './parts';

/** The skills of a dragon. */
export class Skill extends ComBase<Part<'Skill'>> {
  constructor(click: Click) {
    super(createView(PageDragon, 'Skill'), click);
    this.com.m_title.text = lang('128008');
    this.com.m_tips.text = lang('128003');
    this.com.m_skills.rows<number>((skillId, icon, index) => {
      icon.name = `skill${index}`;
      this.drawSkill(skillId, icon);
    });
  }

  protected draw(): void {
    this.com.m_skills.items = tables.getDragonSkillIds(this.m_param.dragonId);
  }

  /**
   * A preview takes levels and stars from the tables at their highest. Otherwise they come from
   * the player's data, with one star for a dragon without info.
   */
  private drawSkill(skillId: number, icon: Part<'SkillIcon'>): void {
    const { dragonId: id, dragonCfg, isPreview, info } = this.m_param;
    const level = isPreview ? tables.getDragonMaxSkillLevel(skillId) : owned().getSkillLv(id, skillId);
    const mainLevel =
      isPreview && dragonCfg
        ? tables.getDragonMaxSkillLevel(dragonCfg.q_active_skills)
        : owned().getMainSkillLv(id);
    const stars = isPreview ? tables.getDragonMaxStars() : (info?.stars ?? 1);
    // Three conditions open a skill: the player has the dragon, its stars open skills at all, and
    // its main skill has the level this one asks for.
    const isOpen = !!info && tables.isOpenSkillCom(info.stars) && tables.isOpenSkill(skillId, mainLevel);

    DragonUtils.setSkillIcon(icon, skillId, level, mainLevel);
    // In a preview the lock and the red point stay off, and the dialog is told that nothing can be
    // upgraded.
    DragonUtils.setSkillLock(icon, !isPreview && !isOpen);
    DragonUtils.setSkillRp(icon, !isPreview && redPoints.getSkillRp(id, skillId));
    this.click(icon, () =>
      DragonUtils.openSkillUpLvDlg(id, skillId, level, mainLevel, stars, !isPreview && isOpen),
    );
  }
}
