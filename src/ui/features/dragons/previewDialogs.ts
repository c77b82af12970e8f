/*
 * Sums up what the player's dragons give together, and shows how one dragon looks at its different
 * ages. The first dialog computes its three lists anew at each refresh and draws the attributes
 * two to a row. The second keeps one selected period: a tap on a card changes it, redraws the
 * cards and puts the matching model on the stage. It gives that stage up when it is removed, and
 * tells its opener when it is left.
 */
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { uiModels } from '../../../d3/ui/uiModels';
import type { AttributePair } from '../../../data/config/holyLand/dragonProtoMgr';
import type { DragonPeriod } from '../../../data/config/holyLand/dragonTables';
import { AttrInfo } from '../../../data/nodes/holyLand/attrInfo';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import type { DragonBean } from '../../../protocol/dragons';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { centreWithModel } from '../../framework/utils/placing';
import { setTextScale } from '../../framework/utils/styling';
import { XiaoHuiHui } from '../../framework/widgets/xiaoHuiHui';
import { PageDragon } from '../../packages/PageDragon';
import { LAIR_PICTURE, owned, type Part, skillText, speaks, tables } from './parts';

const TotalsView = layout(PageDragon, 'AllAttrsDlg', {
  frame: 'm_bgCom',
  attrTitle: 'm_title1',
  skillTitle: 'm_title2',
  trainTitle: 'm_title3',
  attrs: 'm_attrs1',
  skills: 'm_skills',
  training: 'm_attrs2',
  noSkills: 'm_xhh1',
  noTraining: 'm_xhh2',
  tips: 'm_tips',
});
const VALUE_WIDTH = 280;

/**
 * A passive skill together with the dragon it belongs to, as the text of a skill depends on both.
 */
interface LearnedSkill {
  dragonId: number;
  skillId: number;
  level: number;
}

/** What all the player's dragons give together. */
export class DragonAllAttrsDlg extends dialog(TotalsView) {
  override initLogic(): void {
    const { ui } = this;
    this.title = lang('128023');
    ui.attrTitle.text = lang('128024');
    ui.skillTitle.text = lang('128025');
    ui.trainTitle.text = lang('128026');
    ui.tips.text = lang('128003');
    new XiaoHuiHui(ui.noSkills).setContent(lang('128035'));
    new XiaoHuiHui(ui.noTraining).setContent(lang('128036'));
    // Both lists hold pairs and share one way of drawing. In the last row of an odd number, second
    // is undefined and its half is hidden.
    for (const list of [ui.attrs, ui.training])
      list.rows<AttrInfo[]>(([first, second], row) => {
        drawTotal(row.m_attr1, first);
        drawTotal(row.m_attr2, second);
      });
    ui.skills.rows<LearnedSkill>(({ dragonId, skillId, level }, row) => {
      DragonUtils.setSkillIcon(row.m_skill, skillId, level);
      row.m_desc.html = skillText(dragonId, skillId, level);
      // The height of the description follows from its text, so it can be read once the text is
      // set.
      row.height = row.m_desc.height;
    });
  }

  override refresh(): void {
    const { ui } = this;
    const { dragons } = owned();
    // Folds the dragons into one running list, each with the attributes of its own level and
    // stars. Without dragons the list stays empty.
    const totals = dragons.reduce<AttributePair[]>(
      (sum, { dragonId, level, stars }) =>
        DragonUtils.overlyingAttrs(sum, tables.getDragonAttrs(dragonId, level, stars)),
      [],
    );
    ui.attrs.items = inPairs(totals.map(pair => new AttrInfo(...pair)));
    ui.skills.items = dragons.flatMap(passiveSkills);
    ui.training.items = inPairs(DragonUtils.getTrainAllAttrs(dragons));
    // The notes depend on the lists, so these two lines must come after the items are set.
    ui.noSkills.visible = !ui.skills.items.length;
    ui.noTraining.visible = !ui.training.items.length;
  }
}

/**
 * Starts a pair at every even index and drops the odd ones: [a, b, c] gives [a, b] at 0, nothing
 * at 1 and [c] at 2. An empty list gives no rows.
 */
const inPairs = (all: readonly AttrInfo[]) => all.flatMap((_, at) => (at % 2 ? [] : [all.slice(at, at + 2)]));

const passiveSkills = ({ dragonId }: DragonBean): LearnedSkill[] =>
  GetNumArray(tables.getDragonMain(dragonId)?.q_passive_skills).flatMap(skillId => {
    // A skill without a record for this dragon returns an empty array, which flatMap removes, so
    // the list holds just the skills that have one.
    const skill = owned().getSkillInfo(dragonId, skillId);
    return skill ? { dragonId, skillId, level: skill.level } : [];
  });

function drawTotal(half: Part<'Attr'>, attribute: AttrInfo | undefined): void {
  // Set on each draw and not just when hiding, so that a half hidden before comes back when it
  // gets an attribute.
  half.visible = !!attribute;
  if (!attribute) return;
  half.m_icon.url = attribute.icon;
  half.m_value.html = `${attribute.getStyleColorName()} ${warpColorStr(GlobalConst.DEEP_GREEN, `+${attribute.getNum1Text()}`)}`;
  // Comes after the text, because the scale needed to fit the width depends on it.
  setTextScale(half.m_value, VALUE_WIDTH);
}

const GrowthView = layout(PageDragon, 'GrowPreDlg', {
  frame: 'm_bgCom',
  lair: 'm_bg',
  modelHolder: 'm_modelNode',
  cards: 'm_dragons',
  tip: 'm_tipTxt',
});
const PERIOD_NAMES = ['128018', '128019', '128020'];

/** How a dragon looks at each age. Its model takes the place of the page's, so the opener hears when it closes. */
export class DragonGrowPreDlg extends dialog(GrowthView) {
  override readonly renewal = 'showsAnew';
  /**
   * Cards find the selected period by identity, not by its stars. It must be the very object that
   * the tables give in their list of periods, or no card is marked.
   */
  private selected: DragonPeriod | undefined;
  private scene: UI3DScene | undefined;

  override initLogic(): void {
    const { lair, tip, cards } = this.ui;
    this.title = lang('128001');
    lair.m_bg.url = LAIR_PICTURE;
    lair.clip = true;
    tip.fontSize = speaks('de') ? 18 : 20;
    tip.text = lang('128044');
    cards.rows<DragonPeriod>((period, card, index) => {
      const { selected, normal } = DragonUtils.DragonItemType;
      // A card shows the lowest level that belongs to the stars of its period, not the level of
      // the player's dragon.
      const level = tables.getDragonStars(period.q_stars)?.q_minLv;
      DragonUtils.setDragonItem(
        card,
        period.q_dragon_id,
        period === this.selected ? selected : normal,
        level,
        period.q_stars,
      );
      // Names go by position in the list. A period beyond the third has no name.
      card.m_name.text = PERIOD_NAMES[index] ? lang(PERIOD_NAMES[index]) : '';
      this.click(card, () => {
        // A tap on the marked card does nothing, which spares loading the same model again.
        if (period !== this.selected) this.select(period);
      });
    });
  }

  override onResize(): void {
    centreWithModel(this.View!);
  }

  override onRemove(): void {
    uiModels.leave(this.View);
  }

  override onLeave(): void {
    this.callback?.();
  }

  override fill([id, stars]: [number, number]): void {
    this.ui.cards.items = tables.getDragonPeriods(id);
    // The first fill picks the period that goes with the given stars, where 0 counts as 1. A later
    // one keeps the period the player has tapped, and shows its model again.
    this.select(this.isFirstFill ? tables.getDragonPeriodCfg(id, stars || 1) : this.selected);
  }

  /**
   * The cards are redrawn before the check, so that their marks are right even when there is no
   * period. In that case no model is asked for.
   */
  private select(period: DragonPeriod | undefined): void {
    const { cards, modelHolder } = this.ui;
    this.selected = period;
    cards.redraw();
    if (!period) return;
    const { q_mod, q_scale, q_y, q_angle, q_dragon_id, q_stars } = period;
    this.scene ??= new UI3DScene(modelHolder);
    uiModels.showDragonModelPreview(
      this.scene,
      q_mod,
      q_scale,
      q_y - 1,
      q_angle,
      modelHolder,
      this.View,
      q_dragon_id,
      q_stars,
    );
  }
}
