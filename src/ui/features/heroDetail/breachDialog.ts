/*
 * Shows what a hero's next breach costs and brings, and orders it. Filling the window empties it
 * first; once the hero's details are there, the skill and the price are drawn and the gain in
 * attributes is asked for. Both answers may come late, so they are dropped when the window has
 * closed or godId has changed. The button looks the hero up anew, and a breach that succeeds
 * closes the window before the success is shown.
 */
import { tutorial } from '../../../core/tutorial';
import type { CostInfo } from '../../../data/config/gods/costs';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { lang } from '../../../framework/utils/lang';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';
import type { GodInfo } from '../../../protocol/godRecords';
import * as GodUtils from '../../common/gods/godUtils';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { heldOverPrice } from '../../framework/utils/itemTexts';
import { setTextScale } from '../../framework/utils/styling';
import { PageGod } from '../../packages/PageGod';
import { drawSkill, SkillResult } from './parts';

const View = layout(PageGod, 'BreachDialog', {
  frame: 'm_bgCom',
  button: 'm_breachBtn',
  attributes: 'm_attrList',
  goldIcon: 'm_goldIcon',
  gold: 'm_goldNum',
  stoneIcon: 'm_crystalIcon',
  stones: 'm_crystalNum',
  skillIcon: 'm_skillIcon',
  skillTitle: 'm_skillTxt',
  skillName: 'm_skillName',
  hasSkill: 'm_c1',
});

const gods = GodDataCtrl.Instance;
const protos = GodProtoManager.Instance;

const GUIDE_BREACH_BUTTON = 200039;
const NAME_WIDTH = 140;
const CAP_ICON_SCALE = 0.8;
/** The dialog's height with a skill, and the room that the skill takes. */
const HEIGHT = 640;
const SKILL_HEIGHT = 130;

/** What the next breach costs and brings. */
export class GodBreakCom extends dialog(View) {
  private godId = 0n;

  override initLogic() {
    const { button, attributes, skillTitle } = this.ui;
    this.title = button.title = lang('103002');
    skillTitle.text = lang('103014');
    // Price and action are worked out on demand, so they follow the hero's current breach count.
    // Without details there is no cost and the action does nothing.
    this.offers(button, () => {
      const god = gods.getGodInfoByGodId(this.godId);
      if (!god) return { does() {} };
      return { costs: priceOf(god), does: () => this.breach(god) };
    });
    attributes.rows<GodUtils.ChangeRow>(([icon, name, before, after], row, index) => {
      row.m_icon.url = icon;
      // Index 0 is falsy, so the first row gets 0.8 and the later ones 1.
      row.m_icon.setScale(index ? 1 : CAP_ICON_SCALE);
      row.m_name.text = GodUtils.GetAttrFontStyle(name, false);
      setTextScale(row.m_name, NAME_WIDTH);
      row.m_num.text = String(before);
      row.m_numPlus.text = String(after);
    });
  }

  override get heroId() {
    return this.args[0];
  }

  /** No breach is due any more: an earlier order, such as a reset, may be answered only now. */
  override hasGone() {
    // The short record is enough here, so this works before the details have come. If the next
    // breach is due at level 100, a real level of 99 gives true and 100 gives false; an unknown
    // hero gives false.
    const god = gods.getGodPicByGodId(this.godId);
    return (
      !!god && protos.getGodRealLevel(god.level, god.pantheonLv) < protos.getGodBreachCanUpLvl(god.breakcnt)
    );
  }

  override fill([godId]: readonly [godId: bigint]) {
    // Set before anything is asked for, because the answers are compared with it.
    this.godId = godId;
    // Until the hero's details are told, nothing stays of the last one.
    this.ui.attributes.items = [];
    this.ui.hasSkill.selectedIndex = 0;
    // With no costs in the list both materials are hidden.
    this.showPrice([]);
    gods.drawGodInfo(godId, god => {
      if (!this.hasParent || this.godId !== godId) return;
      this.showSkill(god);
      this.showPrice(priceOf(god));
      this.askForGain();
    });
  }

  /**
   * Takes the costs by position, gold first and stones second; one that is missing hides its icon
   * and number.
   */
  private showPrice([gold, stones]: readonly CostInfo[]) {
    const { ui } = this;
    showMaterial(ui.goldIcon, ui.gold, gold);
    showMaterial(ui.stoneIcon, ui.stones, stones);
  }

  private askForGain() {
    const { godId } = this;
    // Needs a check of its own, as this answer comes apart from that of the details.
    GodUtils.getBreachAddAttr(godId, rows => {
      if (this.hasParent && this.godId === godId) this.ui.attributes.items = rows;
    });
  }

  private showSkill(god: GodInfo) {
    const { hasSkill, skillIcon, skillName } = this.ui;
    const skill = unlockedSkill(god);
    hasSkill.selectedIndex = skill ? 1 : 0;
    // The height is 640 with a skill and 640 - 130 = 510 without one.
    this.growTo(skill ? HEIGHT : HEIGHT - SKILL_HEIGHT);
    if (!skill) return;
    skillName.text = skill.name;
    drawSkill(skillIcon, skill.id, skill.level);
    // A copy with the count raised by one lets the skill window show the state after the breach,
    // while the stored record keeps its count.
    const afterwards = { ...god, breakcnt: god.breakcnt + 1 };
    this.click(skillIcon, () =>
      openDialog(
        DialogWindowType.SkillInfoPanel,
        SkillInfoPanelStruct.creatFromGodInfo(skill.id, skill.level, afterwards),
      ),
    );
  }

  private breach(god: GodInfo) {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_BREACH_BUTTON);
    // Looked up before the order, while breakcnt still has its old value; with a raised count the
    // lookup would name the skill of the breach after this one.
    const skill = unlockedSkill(god);
    const close = this.closesThis;
    // Has to come before the order, so that the hero's old values are there to compare the new
    // ones with.
    gods.setLastGodInfo(god.godId);
    gods.sendGodBreakMsg(god.godId, [], 0, ({ godId }) => {
      H5Console.log('进阶（突破）成功！！！');
      close();
      // The skill's window waits for the callback of the success display, so the two follow one
      // another.
      GodUtils.onSuccess(GodUtils.GrowthKind.breach, godId, () => {
        if (skill) GodUtils.openGodSkillUpLvlDialog(SkillResult.M_SkillAct, skill.id, skill.level);
      });
    });
  }
}

/** Divine fire has unlocked all skills already. */
function unlockedSkill(god: GodInfo) {
  // Looks one breach ahead: a hero with 2 breaches gets the skill of the third. The result is
  // false or empty when there is none.
  const unlocked = !GodUtils.isGodFire(god) && protos.getBreachUnlockSkillInfo(god.modelId, god.breakcnt + 1);
  if (!unlocked) return undefined;
  // The second field is skipped. The index counts from 0 and getGodSkillLvl is given it plus one,
  // so index 2 asks with 3.
  const [name, , index, id] = unlocked;
  return { name, id, level: protos.getGodSkillLvl(god.starCnt, index + 1) };
}

/**
 * Turns pairs into records in the same order, which showPrice relies on: [[7, 500]] becomes [{ id:
 * 7, num: 500 }].
 */
const priceOf = ({ breakcnt }: GodInfo): CostInfo[] =>
  protos.getBreachMates(breakcnt).map(([id, num]) => ({ id, num }));

function showMaterial(icon: Loader, field: TextField, material?: CostInfo): void {
  icon.visible = field.visible = !!material;
  if (!material) return;
  icon.url = itemIconUrl(material.id);
  drawByMeans(field, () => {
    field.html = heldOverPrice(material);
  });
}
