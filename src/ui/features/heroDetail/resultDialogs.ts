/*
 * Full windows that celebrate a hero's growth: a level, breach or star gained, skills unlocked or
 * raised, and a rune received. A shared base class builds the layout, wraps the decorated frame,
 * hides the hero's figure while the window is up and closes on a tap. The subclasses set up their
 * rows in initLogic and write titles and values in fill. The growth window compares the hero's
 * present record with the one kept from before, and fills itself again when hero data changes.
 */
import { q_god_rune, type Rune } from '../../../data/config/gods/godGrowthTables';
import { getGodCanMaxLvl } from '../../../data/config/gods/godLevels';
import { q_skill } from '../../../data/config/skillTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import type { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { LvStr, spacedLevel } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { TextField } from '../../../platform/text/textField';
import type { GodInfo } from '../../../protocol/godRecords';
import { drawGod } from '../../common/godIcons';
import { GodInfoPage } from '../../common/gods/godPage';
import * as GodUtils from '../../common/gods/godUtils';
import { UIWndBase } from '../../framework/dialog';
import { RuneState, runeItemUI } from '../../framework/icons/gearIcons';
import { setGodRarity } from '../../framework/icons/labels';
import { type Layout, layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageGod } from '../../packages/PageGod';
import { starLevelName } from './nextStar';
import { drawSkill, SkillResult } from './parts';
import { runeDescription } from './runeTexts';

export type SkillResultArgs = readonly [
  kind: number,
  skillId: number,
  level: number,
  skills: readonly SkillInfoPanelStruct[],
];

const gods = GodDataCtrl.Instance;
const { GrowthKind } = GodUtils;

/** A window that tells what a hero has reached. It stands in for the hero's figure, and any tap closes it. */
abstract class Celebration<Ui extends { kuang: Component; closeTip: TextField }> extends UIWndBase<Ui> {
  override readonly renewal = 'goesOn';
  protected abstract readonly layout: Layout<Ui>;
  /**
   * Created in initLogic, so a subclass has to call super.initLogic before it sets a title or
   * otherwise uses the frame.
   */
  protected kuang!: HappyGetKuang;

  override init() {
    this.build(this.layout);
  }

  override initLogic() {
    this.kuang = new HappyGetKuang(this.ui.kuang);
    this.closesAnywhere(this.ui.closeTip);
  }

  /**
   * Paired with onRemove: the figure hidden here is shown again there, and the effect started here
   * is cleared there. A subclass that overrides onRemove must call super, or the page would be
   * left without its figure. The optional call covers a window opened while no hero page exists.
   */
  override onDisplay() {
    GodInfoPage.Instance?.showGodModel(false);
    this.kuang.playSoon();
  }

  override onRemove() {
    GodInfoPage.Instance?.showGodModel(true);
    this.kuang.clearEffect();
  }
}

/**
 * Derives the type of the view's parts from the layout constant, so the names used through ui
 * follow the layout without a second declaration.
 */
type PartsOf<L extends { parts(view: never): unknown }> = ReturnType<L['parts']>;

const EvolutionView = layout(PageGod, 'EvolutionDialog', {
  kuang: 'm_kuang',
  closeTip: 'm_tip',
  kind: 'm_c1',
  about: 'm_desc',
  first: 'm_godIcon_0',
  second: 'm_godIcon_1',
  lastRarity: 'm_lastRarity',
  rarity: 'm_curRarity',
  breach: 'm_advValue',
  lastLevel: 'm_level0',
  level: 'm_level1',
  changes: 'm_attrList',
});

/** A hero before and after it has grown. Its callback runs when it closes. */
export class GodEvolutionDialog extends Celebration<PartsOf<typeof EvolutionView>> {
  protected readonly layout = EvolutionView;

  override initLogic() {
    super.initLogic();
    this.ui.about.text = lang('107212');
    // The first entry of a change row is skipped here; name, value before and value after follow
    // it.
    this.ui.changes.rows<GodUtils.ChangeRow>(([, name, before, after], row) => {
      row.m_attrName.text = name;
      row.m_lastValue.text = String(before);
      row.m_curValue.text = String(after);
    });
    // The new attributes may come after the reply that opens this window.
    this.listen(services.data.onChangGod, () => this.fill(this.args));
  }

  /**
   * Runs at opening and again whenever hero data changes, so it has to set everything anew from
   * the two records and not add to what is shown.
   */
  override fill([kind, godId]: readonly [kind: number, godId: bigint]) {
    const { ui } = this;
    const [now, before] = [gods.getGodInfoByGodId(godId), gods.getInfoBefore(godId)];
    ui.kind.selectedIndex = kind;
    // Emptied first, so that no old rows stay when one of the records is missing. In that case a
    // later change of hero data calls fill again.
    ui.changes.items = [];
    if (!now || !before) return;
    if (kind === GrowthKind.star) {
      this.showStar(now, before);
      return;
    }
    // From here on the kind is a breach or a gain of levels. Both show a single hero icon, drawn
    // from the present record, and the level before and after.
    this.kuang.setTitle(lang(kind === GrowthKind.breach ? '103016' : '107220'));
    drawGod(ui.first, now);
    ui.breach.text = GodUtils.getBreachDisplay(now.starCnt, now.breakcnt);
    ui.lastLevel.text = spacedLevel(before.level);
    ui.level.text = spacedLevel(now.level);
    ui.changes.items = GodUtils.getGodUpBreachSuccess(now, before);
  }

  override onRemove() {
    super.onRemove();
    // The callback is taken out and cleared before it is called, so it can't run twice, and
    // whatever it opens or sets isn't wiped afterwards. It comes after super.onRemove, when the
    // figure is already back; raising a hero to the maximum uses it to show the new skills next.
    const { callback } = this;
    this.callback = null;
    callback?.();
  }

  private showStar(now: GodInfo, before: GodInfo) {
    const { ui } = this;
    // The title depends on the star count before the rise, not on the one reached.
    this.kuang.setTitle(lang(GodUtils.isCreation(before.starCnt) ? '112016' : '103017'));
    for (const [god, icon, rarity] of [
      [before, ui.first, ui.lastRarity],
      [now, ui.second, ui.rarity],
    ] as const) {
      drawGod(icon, god);
      setGodRarity(rarity, god.starCnt);
      // Centres the rarity mark under or over its icon, after setGodRarity has had its chance to
      // change the width. With an icon at x 100 and 80 wide, a mark 50 wide goes to 100 + (80 -
      // 50) / 2 = 115.
      rarity.x = icon.x + (icon.width - rarity.width) / 2;
    }
    // Built by hand in the shape of a change row: an unused first entry, a name, and the highest
    // level allowed by the old and the new star count. It stands ahead of the ability changes.
    const cap = ['', starLevelName(now), getGodCanMaxLvl(before.starCnt), getGodCanMaxLvl(now.starCnt)];
    ui.changes.items = [cap, ...GodUtils.getUpAbilityInfo(now.abilityInfo, before.abilityInfo)];
  }
}

const SkillView = layout(PageGod, 'getGodSkillDialog', {
  kuang: 'm_kuang',
  closeTip: 'm_closeTip',
  kind: 'm_c1',
  icon: 'm_skillIcon',
  name: 'm_skillName',
  lastLevel: 'm_lastLvl',
  level: 'm_curLvl',
  skills: 'm_skills',
});

/** Announces skills that are unlocked, or one that has risen. */
export class GodSkillUpLvlDialog extends Celebration<PartsOf<typeof SkillView>> {
  protected readonly layout = SkillView;

  override initLogic() {
    super.initLogic();
    this.ui.skills.rows<SkillInfoPanelStruct>(({ skillMid }, row) => {
      drawSkill(row.m_skillIcon, skillMid);
      row.m_skillName.text = q_skill.get(skillMid)?.q_name ?? '';
    });
  }

  override fill([kind, skillId, level, skills]: SkillResultArgs) {
    const { ui } = this;
    ui.kind.selectedIndex = kind;
    this.kuang.setTitle(lang(kind === SkillResult.M_SkillUpLvl ? '103009' : '103021'));
    drawSkill(ui.icon, skillId);
    ui.name.text = q_skill.get(skillId)?.q_name ?? '';
    // The level passed in is the one reached, and the former is taken to be one lower: level 5 is
    // shown as a step from 4 to 5.
    ui.lastLevel.text = LvStr + (level - 1);
    ui.level.text = LvStr + level;
    ui.skills.items = skills;
  }
}

const RuneView = layout(PageGod, 'GetGodRuneDlg', {
  kuang: 'm_kuang',
  closeTip: 'm_closeTip',
  runes: 'm_runes',
  about: 'm_desc',
});
const FIRST_RUNE = 1;

/** The rune that an awakening has brought. */
export class GetGodRuneDlg extends Celebration<PartsOf<typeof RuneView>> {
  protected readonly layout = RuneView;

  override initLogic() {
    super.initLogic();
    this.kuang.setTitle(lang('112017'));
    this.ui.runes.rows<Rune>((rune, icon) => runeItemUI(icon, rune.q_id, RuneState.held, true));
  }

  override fill([god]: readonly [god: GodInfo]) {
    // Looks for the rune on the star the hero has just reached. If the record holds none for that
    // star, the rune with id 1 is shown instead.
    const rune = q_god_rune.get(god.runes.find(({ star }) => star === god.starCnt)?.modelId ?? FIRST_RUNE);
    this.ui.runes.items = rune ? [rune] : [];
    this.ui.about.html = rune ? runeDescription(rune) : '';
  }
}
