/*
 * Draws two tabs of a page about a hero model, working from a model id and a star count instead of
 * a hero record. Both classes set up their fixed texts and list rows once in the constructor;
 * onDisplay then shows the view if the given tab is theirs and fills it. The first keeps no values
 * between calls, while the second remembers the chosen skin until onRemove. A skin is chosen
 * through select, which passes it to the page by way of wear and redraws everything that depends
 * on it.
 */
import { ResPath } from '../../../core/resPath';
import type { Skin } from '../../../data/config/godLookTables';
import { getProperty } from '../../../data/config/gods/attributeTexts';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { GodSkinProtoMgr, SKIN_SKILL_POSITION } from '../../../data/config/gods/godSkinProtoMgr';
import { SkillsProtoManager } from '../../../data/config/skillsProtoManager';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import { GodPicTab } from '../../common/gods/godPage';
import * as GodUtils from '../../common/gods/godUtils';
import { onPress } from '../../framework/buttonEffects';
import { nameOfSkin, skinIcon } from '../../framework/icons/gearIcons';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { openDialog } from '../../framework/openDialog';
import { drawAttribute, drawSkill, fontSizeFor, type GodView, listedSkills } from './parts';

const protos = GodProtoManager.Instance;
const skins = GodSkinProtoMgr.Instance;

/** What any hero of a model is at a star. */
export class GodPicInfoComLogic {
  readonly m_index = GodPicTab.PicInfo;

  constructor(private readonly view: GodView<'PicInfo'>) {
    view.m_advTxt.text = lang('103002');
    view.m_advTxt.fontSize = fontSizeFor(['pl', 'fr'], 20);
    view.m_lvlTxt.text = lang('idealv');
    view.m_maxLvlTxt.text = lang('103003');
    view.m_basicAttri.text = lang('102025');
    view.m_godSuitTitle.text = lang('106703');
    view.m_propertyList.rows(drawAttribute);
  }

  /** Without a level or a breach it has the highest of the star. */
  onDisplay(modelId: number, star: number, tab: number, givenLevel = 0, givenBreach = 0, fireLv = 0): void {
    const { view } = this;
    view.visible = tab === this.m_index;
    const caps = protos.getProto_q_god_star(star);
    // Zero counts as not given, so the order is the given level, then the cap of the star, then
    // the overall maximum if the star has no row. With givenLevel 0 and a q_maxLv of 60 the level
    // is 60; with givenLevel 35 it is 35. The breach below is found in the same way.
    const level = givenLevel || caps?.q_maxLv || protos.godMaxLv;
    const breach = givenBreach || caps?.q_breakcnt || protos.godMaxBreach;
    view.m_advValue.text = GodUtils.getBreachDisplay(star, breach);
    view.m_level.text = LvStr + level;
    view.m_propertyList.items = GodUtils.getPicGodAttrList(modelId, star, true, false, level, breach, fireLv);
    // Set again at each display, because the handler holds the model, star, level and breach of
    // this call.
    onPress(view.m_tanhao, () =>
      openDialog(Type.AttributePanel, GodUtils.getPicGodAttrs(modelId, star, level, breach, fireLv)),
    );
    this.showSkills(modelId, star, fireLv);
  }

  private showSkills(modelId: number, star: number, fireLv: number): void {
    const { m_skillList, m_godSuitTitle, m_skillLine } = this.view;
    const skills = listedSkills(modelId);
    // A fire level above 0 makes the skill levels those of the highest star, though the breach
    // limit handed to the panel is still that of the given star.
    const skillStar = fireLv > 0 ? protos.godMaxStar : star;
    m_godSuitTitle.visible = m_skillLine.visible = skills.length > 0;
    m_skillList.rows<(typeof skills)[number]>(({ row: { q_id }, position }, cell) => {
      // A skill that can't be raised is shown at level 1; for the others the level follows from
      // the star and the position in the list.
      const level = SkillsProtoManager.Instance.isCanUpSkillLevel(q_id)
        ? protos.getGodSkillLvl(skillStar, position)
        : 1;
      const skill = SkillInfoPanelStruct.creatFromInfo(
        q_id,
        level,
        modelId,
        protos.getGodBreachMaxLvl(star),
        fireLv,
      );
      drawSkill(cell, q_id, level);
      onPress(cell, () => openDialog(Type.SkillInfoPanel, skill));
    });
    m_skillList.items = skills;
  }
}

/** The skins of a model, which the page's figure tries on. */
export class GodPicSkinLogic {
  readonly m_index = GodPicTab.PicSkin;

  /**
   * Compared by identity when the rows are drawn and tapped, so it has to be one of the objects
   * that getGodSkins lists for its tick to appear.
   */
  private selected: Skin | undefined;
  private modelId = 0;
  private star = 0;

  /** `wear` gets 0 for the hero's own look. */
  constructor(
    private readonly view: GodView<'PicSkin'>,
    private readonly wear: (skinId: number) => void,
  ) {
    view.m_name.fontSize = fontSizeFor(['de'], 22, 24);
    view.m_skillName.text = lang('skintext6');
    view.m_propertyList.rows(drawAttribute);
    view.m_skins.rows<Skin>((skin, icon) => {
      skinIcon(icon, skin.q_id, 0, false);
      itemUIMask(icon, skin === this.selected ? Overlay.ticked : Overlay.none);
      onPress(icon, () => {
        if (skin !== this.selected) this.select(skin);
      });
    });
  }

  onDisplay(modelId: number, star: number, tab: number, skin?: Skin | null): void {
    this.view.visible = tab === this.m_index;
    // A hidden tab stops here, so the figure doesn't try on a skin while another tab is open.
    if (!this.view.visible || modelId <= 0) return;
    this.modelId = modelId;
    this.star = star;
    // A skin picked earlier wins over the one passed in, and the first skin of the model is the
    // last resort. A model without skins leaves the tab as it was.
    const shown = this.selected ?? skin ?? skins.getGodSkins(modelId)[0];
    if (shown) this.select(shown);
  }

  onRemove(): void {
    this.selected = undefined;
    this.wear(0);
  }

  private select(skin: Skin): void {
    const { view } = this;
    // Set before the list gets its items below, since the row drawing reads it to place the tick.
    this.selected = skin;
    this.wear(skin.q_id);
    view.m_name.text = nameOfSkin(skin);
    view.m_name.color = GlobalConst.EquiptColor[skin.q_quality];
    view.m_quality.url = ResPath.ItemColor(skin.q_quality);
    skinIcon(view.m_icon, skin.q_id, 0, false);
    this.showSkill(skin);
    view.m_skins.items = skins.getGodSkins(this.modelId);
    view.m_propertyList.items = getProperty(skin.q_attrs);
  }

  private showSkill(skin: Skin): void {
    const { view, modelId, star } = this;
    view.m_c1.selectedIndex = skin.q_skinSkill ? 1 : 0;
    // The controller has already been switched to 0 for a skin without a skill, so the skill cell
    // needs no filling.
    if (!skin.q_skinSkill) return;
    const id = skins.getSkillId(skin.q_id);
    const level = protos.getGodSkillLvl(star, SKIN_SKILL_POSITION);
    const skill = SkillInfoPanelStruct.creatFromInfo(id, level, modelId, protos.getGodBreachMaxLvl(star));
    drawSkill(view.m_skill, id, level);
    onPress(view.m_skill, () => openDialog(Type.SkillInfoPanel, skill, { others: [skin.q_skinSkill_desc] }));
  }
}
