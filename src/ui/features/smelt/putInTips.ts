/*
 * Shows the details of an arm or a skin and asks how many of the stack go into a compound. The
 * base class sets up the count bar once and answers with its count. Each subclass fills in its own
 * kind of details in `refresh` and ends with `finish`, which stacks the parts by their measured
 * heights and sets the bar's limit. The room comes as a function, called at each refresh, so the
 * limit follows what the opener holds at that time.
 */
import { ResPath } from '../../../core/resPath';
import type { Arm } from '../../../data/config/godLookTables';
import { q_godemblem, q_skin } from '../../../data/config/godLookTables';
import { getProperty } from '../../../data/config/gods/attributeTexts';
import { GodArmProtoMgr, SPECIAL_ARM } from '../../../data/config/gods/godArmProtoMgr';
import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_skill } from '../../../data/config/skillTables';
import { getEleText } from '../../../data/gods/godTexts';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import type { ItemInfo } from '../../../protocol/itemRecords';
import type { GodSkinBean } from '../../../protocol/roleRecords';
import { CountBar } from '../../common/countBar';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { skinIcon } from '../../framework/icons/gearIcons';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { warpColorStrByQuality } from '../../framework/utils/itemTexts';
import { PageSmelt } from '../../packages/PageSmelt';

const Tips = layout(PageSmelt, 'PutInTips', {
  frame: 'm_n0',
  icon: 'm_item',
  quality: 'm_quality',
  name: 'm_name',
  part: 'm_part',
  score: 'm_score',
  body: 'm_body',
  extra: 'm_extra',
  about: 'm_desc2',
  asking: 'm_asking',
});

interface Room {
  /** How many of the stack aren't put in yet. */
  spare: number;
  /** Positions. */
  free: number;
}

export type PutInArgs<Stack> = readonly [stack: Stack, room: () => Room];

const ABOUT_TOP = 341;
const GAP = 16;
const BELOW_BUTTON = 36;

/**
 * Each property becomes one line with its name in grey-blue and its value after it; the first
 * element of the entry is left out.
 */
const attributeLines = (attributes: string) =>
  getProperty(attributes)
    .map(([, name, value]) => `${warpColorStr(GlobalConst.BLUE_GRAY, name)} ${value}`)
    .join('<br>');

/** Shows something of which the player has several, and asks how many go into a compound. */
abstract class PutInTips extends dialog(Tips) {
  protected override answersFirst = true;
  /**
   * Created in `initLogic`, so `finish` must not run before that.
   */
  private bar!: CountBar;

  override initLogic() {
    const { m_count, m_line, m_button } = this.ui.asking;
    this.title = lang('102025');
    m_button.title = lang('106412');
    this.bar = new CountBar(m_count, count => {
      m_line.html = `${lang('106419')} ${warpColorStr(GlobalConst.DEEP_GREEN, count)}`;
    });
    this.click(m_button, () => this.answer(this.bar.count));
  }

  protected setHead(quality: number, name: string) {
    this.ui.quality.url = ResPath.ItemColor(quality);
    this.ui.name.html = warpColorStrByQuality(quality, name);
  }

  /** Puts what is shown below one another, and the question at the end. */
  protected finish({ spare, free }: Room, description: string) {
    // The body text and the visibility of `extra` must be set before this, since the positions
    // below are worked out from them.
    const { body, extra, about, asking } = this.ui;
    extra.y = body.y + body.textHeight + GAP;
    about.text = description;
    // A hidden `extra` takes no room, and the description never starts above ABOUT_TOP. With the
    // body at 100 and 120 high, `extra` lies at 236; if it is visible and 90 high the description
    // starts at 342, if hidden at 341.
    about.y = Math.max(extra.y + (extra.visible ? extra.height + GAP : 0), ABOUT_TOP);
    asking.y = about.y + about.textHeight + GAP;
    // Comes last, because the height depends on where the question ended up.
    this.growTo(asking.y + asking.height + BELOW_BUTTON);
    // Limited by the stack as well as by the positions: with 5 to spare and 2 free, the bar starts
    // at 2 and goes no higher.
    const most = Math.min(spare, free);
    // They only move to the compound, and can be taken out again.
    this.bar.ask(most, most);
  }
}

export class ArmCompoundPutInTips extends PutInTips {
  override fill(_args: PutInArgs<ItemInfo>) {
    // The arguments are read from `this.args` in `refresh`, so a later refresh draws the same
    // stack with its present room.
    this.refresh();
  }

  override refresh() {
    const { icon, part, score, body, extra } = this.ui;
    const [{ itemModelId }, roomNow] = this.args;
    // Called once per refresh, so the icon and the bar work with the same numbers.
    const room = roomNow();
    const texts = ModeTextProtoManager.Instance;
    const arms = GodArmProtoMgr.Instance;
    const item = ItemProtoManager.Instance.getProto(itemModelId);
    const arm = q_godemblem.find(itemModelId);
    showItem(icon, itemModelId, room.spare, ItemClick.none);
    this.setHead(item.q_quality, item.q_name);
    part.html = ItemProtoManager.Instance.getArmTypeTxt();
    score.html = `${warpColorStr(GlobalConst.BLUE_GRAY2, lang('106017'))} ${arm?.q_score ?? 0}`;
    // Special arms show their skills, others their attributes. An arm missing from the table is
    // treated as one with no attributes.
    body.html = arm?.q_type === SPECIAL_ARM ? skillTexts(arm) : attributeLines(arm?.q_attrC ?? '');
    // Set for each arm, so the block of an enchanted one doesn't linger, and `finish` leaves no
    // gap for it.
    extra.visible = arms.isEnchant(itemModelId);
    if (arm && extra.visible) {
      extra.m_kind.selectedIndex = arms.getEnchantBgQualityIdx(itemModelId);
      extra.m_title.text = lang('114049');
      extra.m_text.html = UBB2HTML(texts.getEmblemEnchantDesc(arm.q_skilldesc3));
    }
    this.finish(room, texts.get_q_item_desc(item.q_descid));
  }
}

function skillTexts({ q_skilldesc1, q_skilldesc2, q_troopId }: Arm): string {
  const skill = UBB2HTML(q_skilldesc1);
  // A troop id of 0 or less means that the second skill text is left out. Otherwise a title with
  // the element's name goes between the two texts, each on a line of its own.
  if (q_troopId <= 0) return skill;
  const title = warpColorStr(GlobalConst.BLUE_GRAY, `${getEleText(q_troopId)}: ${lang('112010')}`);
  return [skill, title, UBB2HTML(q_skilldesc2)].join('<br>');
}

export class SkinCompPutInTips extends PutInTips {
  override fill(_args: PutInArgs<GodSkinBean>) {
    this.refresh();
  }

  override refresh() {
    const { icon, body, extra } = this.ui;
    const [{ modelId }, roomNow] = this.args;
    const room = roomNow();
    const skins = GodSkinProtoMgr.Instance;
    const skin = q_skin.find(modelId);
    // The texts are looked up by the name in the skin's record, so without that record there are
    // none, and the fallbacks below leave the fields blank.
    const words = skin && ModeTextProtoManager.Instance.getGodSkinDesc(skin.q_name);
    const skill = q_skill.find(skins.getSkillId(modelId));
    skinIcon(icon, modelId, room.spare, false);
    this.setHead(skin?.q_quality ?? 0, words?.q_name ?? '');
    body.html = attributeLines(skin?.q_attrs ?? '');
    extra.visible = !!skin?.q_skinSkill;
    extra.m_title.text = lang('skintext6');
    extra.m_text.text = skill?.q_name ?? '';
    // An empty address takes away the icon of a skin shown before when this one has no skill.
    extra.m_icon.url = skill ? ResPath.getGodSkillIcon(skill.q_icon) : '';
    onTap(extra.m_icon, () => skins.openSkillPanel(modelId));
    this.finish(room, words?.q_desc ?? '');
  }
}
