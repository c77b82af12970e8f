/*
 * Describes one skin by its id: icon, name, text, attributes and, where it has one, its skill.
 * initLogic writes the fixed labels, and fill writes what depends on the skin and then fits the
 * height of the dialog. An id without a table row leads to empty texts and the plain layout.
 */
import { ResPath } from '../../../core/resPath';
import { q_skin } from '../../../data/config/godLookTables';
import { getProperty } from '../../../data/config/gods/attributeTexts';
import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { q_skill } from '../../../data/config/skillTables';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { skinIcon } from '../../framework/icons/gearIcons';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { skinName, skinText } from './skinLooks';

const View = layout(CommonCom, 'GodSkinTips', {
  close: 'm_close',
  icon: 'm_icon',
  kind: 'm_PartText',
  name: 'm_name',
  about: 'm_desc2',
  attributesTitle: 'm_baseTitle',
  attributes: 'm_attr',
  hasSkill: 'm_c1',
  skillTitle: 'm_skillTitle',
  skill: 'm_skill',
  skillName: 'm_skillName',
});

/**
 * Heights of the dialog for an attribute text of ATTRIBUTES_HEIGHT; fill adds or takes off the
 * difference.
 */
const Height = { plain: 480, withSkill: 640 } as const;
const ATTRIBUTES_HEIGHT = 110;
const label = (text: string) => warpColorStr(GlobalConst.BLUE_GRAY2, text);

/** Tells what a skin gives. */
export class GodSkinTips extends dialog(View) {
  override initLogic() {
    const { kind, attributesTitle, skillTitle, skill } = this.ui;
    kind.html = `${label(lang('106016'))} ${lang('skintext3')}`;
    attributesTitle.text = lang('102025');
    skillTitle.text = lang('skintext6');
    // The id is read from args at the tap, so the handler need not be set again when the dialog is
    // filled for another skin.
    this.click(skill, () => GodSkinProtoMgr.Instance.openSkillPanel(this.args[0]));
  }

  override fill([skinId]: [skinId: number]) {
    const { icon, name, about, attributes, hasSkill, skill, skillName } = this.ui;
    const protos = GodSkinProtoMgr.Instance;
    const skin = q_skin.find(skinId);
    hasSkill.selectedIndex = skin?.q_skinSkill ? 1 : 0;
    skinIcon(icon, skinId, 0, false);
    name.ubb = skin ? skinName(skin) : '';
    about.text = (skin && skinText(skin)?.q_desc) ?? '';
    attributes.html = getProperty(skin?.q_attrs)
      .map(([, attribute, value]) => `${label(attribute)} ${value}`)
      .join('<br>');
    // Has to follow the attribute text, whose height it measures. A text 150 high on a skin with a
    // skill gives 640 + 150 - 110 = 680; one of exactly 110 without a skill gives 480.
    this.growTo(
      (skin?.q_skinSkill ? Height.withSkill : Height.plain) + attributes.height - ATTRIBUTES_HEIGHT,
    );
    // The skill row is looked up apart from q_skinSkill, which decides the layout. A missing row
    // leaves icon and name empty.
    const row = q_skill.get(protos.getSkillId(skinId));
    skill.m_icon.url = row ? ResPath.getGodSkillIcon(row.q_icon) : '';
    skillName.text = row?.q_name ?? '';
  }
}
