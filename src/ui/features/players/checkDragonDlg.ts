/*
 * Shows one dragon of another player without changing anything: its level, stars, fight power,
 * skill levels and trainers come from the bean in the argument, while its name, quality,
 * attributes and list of skills are looked up in the config tables. initLogic sets the fixed
 * labels and says how a row of each list is drawn. fill then stores the bean and hands the lists
 * their items. The skill and trainer rows read the stored bean, so it has to be in place before
 * those lists get items.
 */
import { ResPath } from '../../../core/resPath';
import { DragonProtoMgr } from '../../../data/config/holyLand/dragonProtoMgr';
import { type DragonTrain, q_dragon_main } from '../../../data/config/holyLand/dragonTables';
import { AttrInfo } from '../../../data/nodes/holyLand/attrInfo';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { LvStr } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { DragonOtherBean } from '../../../protocol/shownRecords';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { type CheckDragonParam, setDragonIcon } from '../../common/players/checkUtils';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'CheckDragonDlg', {
  frame: 'm_bg',
  head: 'm_dragonIcon',
  quality: 'm_quality',
  level: 'm_level',
  name: 'm_name',
  power: 'm_power',
  stars: 'm_star',
  attributes: 'm_attrs',
  divider: 'm_n3',
  skills: 'm_skills',
  trainers: 'm_gods',
  starLabel: 'm_starText',
  attributeLabel: 'm_attrText',
  skillLabel: 'm_skillText',
  trainerLabel: 'm_trainText',
});
type Rows = (typeof CommonCom)['components'];

const tables = DragonProtoMgr.Instance;

/** Somebody's dragon, only to be looked at. */
export class CheckDragonDlg extends dialog(View) {
  private dragon!: DragonOtherBean;

  override initLogic() {
    const { starLabel, attributeLabel, skillLabel, trainerLabel, attributes, skills, trainers } = this.ui;
    this.title = lang('107418');
    starLabel.text = lang('106047');
    attributeLabel.text = lang('102025');
    skillLabel.text = lang('128008');
    trainerLabel.text = lang('128045');
    attributes.rows<AttrInfo>((attribute, cell) => {
      cell.m_icon.url = attribute.icon;
      cell.m_text.html = `${attribute.getStyleName()} ${attribute.getNum1Text()}`;
    });
    skills.rows<number>((skillId, cell) => this.drawSkill(skillId, cell));
    trainers.rows<DragonTrain>((slot, cell) => this.drawTrainer(slot, cell));
  }

  override fill([param]: readonly [param?: CheckDragonParam | null]) {
    const dragon = param?.dragon;
    // Without a dragon the dialog stays as it was, and the bean stored before is kept.
    if (!dragon) return;
    this.dragon = dragon;
    const { dragonId, level, stars, fightPower } = dragon;
    const row = q_dragon_main.drawn(dragonId);
    const { ui } = this;
    // Level and stars go in as 0 here, whereas the heads on the player's card pass the real
    // values. This dialog has its own fields for both.
    setDragonIcon(ui.head, dragonId, 0, 0);
    ui.quality.url = ResPath.ItemColor(DragonUtils.changeItemQuality(row.q_quality));
    ui.level.text = LvStr + level;
    ui.name.text = row.q_name;
    ui.power.m_num.text = String(fightPower);
    DragonUtils.setStars3(ui.stars, stars);
    // The bean brings no attributes to this list: they are worked out from the tables by id, level
    // and stars, as pairs of attribute id and value.
    ui.attributes.items = tables
      .getDragonAttrs(dragonId, level, stars)
      .map(([id, value]) => new AttrInfo(id, value));
    // Two attributes leave the divider hidden, a third one shows it. The items must be set first,
    // since numItems counts them.
    ui.divider.visible = ui.attributes.numItems > 2;
    ui.skills.items = tables.getDragonSkillIds(dragonId);
    ui.trainers.items = tables.getTrains(dragonId);
  }

  private drawSkill(skillId: number, cell: ViewOf<Rows['CheckDragonSkill']>): void {
    const { dragonId, stars, skillInfos } = this.dragon;
    // A skill that the bean doesn't list counts as level 0. The same holds when the dragon has no
    // main row: Number(undefined) is NaN, which equals no skillId.
    const levelOf = (id: unknown) => skillInfos.find(skill => skill.skillId === Number(id))?.level ?? 0;
    const [level, mainLevel] = [levelOf(skillId), levelOf(tables.getDragonMain(dragonId)?.q_active_skills)];
    DragonUtils.setSkillIcon(cell, skillId, level, mainLevel, stars);
    this.click(cell, () => DragonUtils.openSkillUpLvDlg(dragonId, skillId, level, mainLevel, stars, false));
  }

  /**
   * A slot has three states. If the bean has no entry for q_id, the icon is empty under the closed
   * overlay; an entry without a god gives an empty icon without it; an entry with a god shows him
   * and the bonus from his stars.
   */
  private drawTrainer({ q_id, q_name }: DragonTrain, cell: ViewOf<Rows['CheckDragonTrainer']>): void {
    const { m_god: icon, m_name: name, m_count: bonus } = cell;
    const slot = this.dragon.trainInfos.find(({ trainId }) => trainId === q_id);
    const god = slot?.godSimple[0];
    bonus.visible = !!god;
    if (god) {
      godItemUI(icon, {
        modelId: god.modelId,
        click: HeroClick.none,
        starCnt: god.starCnt,
        reincarnateLv: god.reincarnateLv,
      });
      icon.m_name.visible = false;
      bonus.text = DragonUtils.getPlusTextByStars(god.starCnt, god);
      bonus.color = GlobalConst.DEEP_GREEN;
    } else {
      godItemUInil(icon);
    }
    itemUIMask(icon, slot ? Overlay.none : Overlay.closedSlot);
    // The width has to be set before the position, which depends on it: a name 60 wide in a cell
    // of 100 starts at 20.
    name.width = getWidth(name, UBB2HTML(q_name));
    name.x = (cell.width - name.width) / 2;
  }
}
