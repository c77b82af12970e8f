/*
 * Shows one god with a row of its skins, dresses a model in the chosen one, and lets an owned god
 * put it on or take it off. fill receives the god and leads to show or select; both dress the
 * model and then call refresh, which draws the rest from m_data and selected. Events that change
 * the god call refresh alone, so the model keeps standing as it is. Replies to wearing come back
 * later and are checked against the god and skin they were asked for.
 */
import { ResPath } from '../../../core/resPath';
import { UIMGodSkin } from '../../../d3/ui/pages/uimGodSkin';
import type { Skin } from '../../../data/config/godLookTables';
import { q_skin } from '../../../data/config/godLookTables';
import { type AttributeRow, getProperty } from '../../../data/config/gods/attributeTexts';
import { getGodBreachMaxLvl } from '../../../data/config/gods/godLevels';
import { getGodSkillLvl } from '../../../data/config/gods/godSkills';
import { GodSkinProtoMgr, SKIN_SKILL_POSITION } from '../../../data/config/gods/godSkinProtoMgr';
import { q_skill } from '../../../data/config/skillTables';
import { getGodProto } from '../../../data/gods/godRules';
import type { GodSkinParam } from '../../../data/gods/godSkinParam';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../framework/utils/markup';
import type { View as ViewOf } from '../../../platform/kit/package';
import { dialog } from '../../framework/dialog';
import { setCellTap } from '../../framework/icons/clicks';
import { skinIcon } from '../../framework/icons/gearIcons';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { openGotoDlg } from '../../framework/utils/uiOpeners';
import { PageGodSkin } from '../../packages/PageGodSkin';
import { showGodHead } from './skinGodHead';
import { skinName } from './skinLooks';

const View = layout(PageGodSkin, 'GodSkinDlg', {
  frame: 'm_frame',
  background: 'm_bg',
  backdrop: 'm_bg2',
  stage: 'm_stage',
  head: 'm_head',
  element: 'm_troopClick',
  quality: 'm_quality',
  icon: 'm_icon',
  name: 'm_name',
  attributes: 'm_attrs',
  hasSkill: 'm_c1',
  skillTitle: 'm_skillTitle',
  skill: 'm_skill',
  skins: 'm_skins',
  tip: 'm_tip',
  wear: 'm_wear',
});
type Cell = ViewOf<(typeof PageGodSkin)['components']['SkinCell']>;

/**
 * A god that wears no skin has this as its worn id. It is a real argument to show and must not be
 * mistaken for a missing one.
 */
const OWN_LOOK = 0;
const ButtonStyle = { plain: 1, wear: 2 } as const;
/** Skins of this quality come in one way only. */
const RAREST = 5;

const protos = GodSkinProtoMgr.Instance;

/** A god in its skins. An own god can wear them. */
export class GodSkinDlg extends dialog(View) {
  private m_data!: GodSkinParam;
  /**
   * Stays undefined when the data yields no skin for the god; refresh and onWear then do nothing.
   */
  private selected: Skin | undefined;
  private model!: UIMGodSkin;

  override initLogic() {
    const { background, backdrop, stage, element, skillTitle, skins, attributes, wear } = this.ui;
    this.title = lang('skintext3');
    background.url = backdrop.url = `${ResPath.CommonUIPath}zhanmeng_bossbg.png`;
    // One model serves the dialog through all its skins: dress empties and refills it, and
    // onRemove clears it.
    this.model = new UIMGodSkin(stage, background);
    skillTitle.text = lang('skintext6');
    skins.rows<Skin>((skin, cell) => this.drawSkin(skin, cell));
    attributes.rows<AttributeRow>(([icon, name, value], row) => {
      row.m_icon.url = icon;
      row.m_name.html = GetAttrFontStyle(name, false);
      row.m_num.text = value;
    });
    // The handler is set once and reads selected at the tap, so it follows later choices.
    this.click(this.ui.icon, () => {
      if (this.selected) openDialog(DialogWindowType.GodSkinTips, [this.selected.q_id]);
    });
    this.click(wear, () => this.onWear());
    // The hero's new power may come behind the reply.
    this.listen(services.data.onChangGod, () => this.refresh());
    this.click(element, () => {
      const god = getGodProto(this.m_data.getGodModelId());
      if (god) openDialog(DialogWindowType.GodEleRestraintDlg, [god.q_troopId]);
    });
  }

  override get heroId() {
    // Read from args and not from m_data, so it does not depend on fill having run. It is
    // undefined for a param without god info.
    return this.args[0].getGodInfo()?.godId;
  }

  override fill([param]: [GodSkinParam]) {
    this.m_data = param;
    // The first fill lets the data choose the skin. A later one keeps the skin that the player is
    // looking at and dresses the model anew for the new param.
    if (this.isFirstFill || !this.selected) this.show();
    else this.select(this.selected);
  }

  /**
   * Leaves the model alone, so it can run after any change of data without starting the figure
   * again.
   */
  override refresh() {
    const skin = this.selected;
    if (!skin) return;
    const { head, name, quality, icon, skins, attributes } = this.ui;
    showGodHead(head, this.m_data);
    name.fontSize = cfg.language === 'de' ? 22 : 24;
    name.ubb = skinName(skin);
    quality.url = ResPath.ItemColor(skin.q_quality);
    skinIcon(icon, skin.q_id, 0, false);
    this.showSkill(skin);
    // Setting the items draws the cells again, which moves the tick and the worn mark to their new
    // places.
    skins.items = protos.getGodSkins(this.m_data.getGodModelId());
    this.showWearButton(skin);
    attributes.items = getProperty(skin.q_attrs);
  }

  override onRemove() {
    this.model.clear();
  }

  /**
   * The look is what the model wears, and may differ from the selected skin: after a skin is taken
   * off it is OWN_LOOK while that skin stays selected.
   */
  private show(look?: number) {
    const isOwned = this.m_data.isOwned();
    this.ui.wear.visible = isOwned;
    this.ui.tip.text = lang(isOwned ? 'pvptips4' : 'skinWornWhere');
    this.selected = this.m_data.getSelectedSkin(protos.getGodSkins(this.m_data.getGodModelId()));
    if (!this.selected) return;
    // OWN_LOOK is 0, so this has to be ?? and not ||, which would put the skin just taken off back
    // on the model.
    this.dress(look ?? this.selected.q_id);
    this.refresh();
  }

  private dress(skinId: number) {
    // The former figure goes first, so that the stage does not show two looks at once.
    this.model.clear();
    this.model.showModel(this.m_data.getGodModelId(), q_skin.find(skinId));
  }

  private showSkill(skin: Skin) {
    const { hasSkill, skill: icon } = this.ui;
    hasSkill.selectedIndex = skin.q_skinSkill ? 1 : 0;
    if (!skin.q_skinSkill) return;
    // Reached with a skin that has a skill; the others have returned after switching the
    // controller to 0.
    const skill = this.skillOf(protos.getSkillId(skin.q_id));
    // An owned god has to have the skill in its own list. For a god that is not owned the skill
    // counts as learnt, so its preview shows the level and no mask.
    const isLearnt =
      !this.m_data.isOwned() || this.m_data.getSkills().some(({ mid }) => mid === skill.skillMid);
    const picture = q_skill.get(skill.skillMid)?.q_icon;
    icon.m_icon.url = picture ? ResPath.getGodSkillIcon(picture) : '';
    icon.m_mask.visible = !isLearnt;
    icon.m_level.text = isLearnt ? String(skill.skillLvl) : '';
    this.click(icon, () => services.windows.openSkillInfoPanel(skill, skin.q_skinSkill_desc));
  }

  /**
   * With god info the level is the one in the god's record, or 0 when the skill is not there.
   * Without it, level and breach are derived from the star alone.
   */
  private skillOf(skillId: number): SkillInfoPanelStruct {
    const data = this.m_data;
    const god = data.getGodInfo();
    if (god) {
      const level = god.skills.find(({ mid }) => mid === skillId)?.level ?? 0;
      return SkillInfoPanelStruct.creatFromGodInfo(skillId, level, god);
    }
    const star = data.getGodStar();
    const level = getGodSkillLvl(star, SKIN_SKILL_POSITION);
    return SkillInfoPanelStruct.creatFromInfo(skillId, level, data.getGodModelId(), getGodBreachMaxLvl(star));
  }

  private drawSkin(skin: Skin, cell: Cell) {
    const copies = services.data.SkinData.getSkinCount(skin.q_id);
    const isSelected = skin.q_id === this.selected?.q_id;
    // Lack of a skin is marked for an owned god; in a preview no cell is greyed for it.
    const isMissing = this.m_data.isOwned() && copies === 0;
    cell.name = `look${skin.q_id}`;
    cell.m_corner.visible = cell.m_worn.visible = skin.q_id === this.m_data.getWearSkinModelId();
    cell.m_worn.text = lang('skintext5');
    // The number leaves out one copy: 3 copies give 2, while 1 copy and none both give 0.
    skinIcon(cell.m_item, skin.q_id, Math.max(copies - 1, 0), false);
    // The tick wins over the inactive look, so a selected skin that the player lacks is shown
    // ticked.
    itemUIMask(cell.m_item, isSelected ? Overlay.ticked : isMissing ? Overlay.inactive : Overlay.none);
    // The selected cell gets no handler, since choosing it again would load the same model once
    // more.
    setCellTap(cell, isSelected ? undefined : () => this.select(skin));
  }

  private select(skin: Skin) {
    // Set before refresh, because refresh and the cells that it draws compare with it.
    this.selected = skin;
    this.dress(skin.q_id);
    this.refresh();
  }

  /**
   * Three cases: a worn skin has the plain button and its own title, a skin in possession the wear
   * style, and a missing one the plain button with a third title. onWear splits its cases in the
   * same order.
   */
  private showWearButton({ q_id }: Skin) {
    const { wear } = this.ui;
    const isWorn = q_id === this.m_data.getWearSkinModelId();
    const canWear = !isWorn && services.data.SkinData.hasSkin(q_id);
    wear.m_c1.selectedIndex = canWear ? ButtonStyle.wear : ButtonStyle.plain;
    wear.title = lang(isWorn ? '106426' : canWear ? '106423' : '5002');
  }

  private onWear() {
    // Both are kept from the moment of the tap, so that a reply can be compared with what is shown
    // when it arrives.
    const { m_data: data, selected: skin } = this;
    const { SkinData } = services.data;
    if (!skin) return;
    const showIfOpen = (look: number) => {
      // The dialog may have been closed, or filled with another god, before the reply came.
      // Drawing then would put one god's look on another.
      if (!this.hasParent || this.m_data !== data) return;
      // On a slow line the player may look at another one by now.
      if (this.selected === skin) this.show(look);
      else this.refresh();
    };
    // A worn skin is taken off, one in possession is put on, and for a missing one the ways to get
    // it are offered. The look put on comes from the reply, not from the tapped skin.
    if (skin.q_id === data.getWearSkinModelId())
      SkinData.reqSkinUnwear(data.getGodId(), () => showIfOpen(OWN_LOOK));
    else if (SkinData.hasSkin(skin.q_id))
      SkinData.reqSkinWear(data.getGodId(), skin.q_id, ({ skinModelId }) => showIfOpen(skinModelId));
    else openGotoDlg(lang('skintext2'), skin.q_quality === RAREST ? '1601' : '1601,7159');
  }
}
