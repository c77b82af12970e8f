/*
 * Shows a mark at its present and its next level with the price of the step, and requests that
 * step. `fill` copies the mark's level into `shownLevel`, from which the price, the check for the
 * top level and the effects are all derived. A press on the button only sends the request. The
 * reply fills the dialog again and, if the level has risen, starts the effects some frames later.
 */
import { playSound } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { AchieveProtoManager, q_imprint, q_imprintlevel } from '../../../data/config/achieveProtoManager';
import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { clock } from '../../../platform/clock';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ResTruncheonMarkInfoMsg, ResTruncheonMarkUpgardeMsg } from '../../../protocol/items';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { heldOverPrice } from '../../framework/utils/itemTexts';
import { PageOffice } from '../../packages/PageOffice';
import { drawMark } from './markIcon';

const View = layout(PageOffice, 'Upgrade', {
  frame: 'm_frame',
  now: 'm_now',
  next: 'm_next',
  costs: 'm_costs',
  note: 'm_note',
  upgrade: 'm_upgrade',
  effects: 'm_effects',
  isMax: 'm_max',
});

const EFFECT_DELAY = 10;
const BURST = { x: -430, y: -180 };
const SPARKLE = { x: -375, y: -272, step: 30 };

const protos = AchieveProtoManager.Instance;

/** Raises one mark by a level. */
export class EquipUpGradeLevelDlg extends dialog(View) {
  private shownLevel = 0;
  private scene: UI3DScene | undefined;

  override initLogic() {
    const { now, next, costs, note, upgrade } = this.ui;
    this.title = lang('5803');
    now.m_label.text = next.m_label.text = lang('8008');
    upgrade.title = lang('LevelUp');
    note.text = lang('5804');
    costs.rows<CostInfo>((cost, row) => {
      row.m_icon.url = itemIconUrl(cost.id);
      row.m_count.html = heldOverPrice(cost);
    });
    this.hideUntilTold(ResTruncheonMarkInfoMsg, now, next, upgrade, note);
    // The offer is a function because the price changes with `shownLevel`, which is still 0 at
    // this point.
    this.offers(upgrade, () => ({ costs: this.costs, does: () => this.UpGradeLevelClick() }));
    // A login tells all marks: the reply to an upgrade may have been lost.
    this.listen(ResTruncheonMarkInfoMsg, () => this.fill(this.args));
    this.listen(ResTruncheonMarkUpgardeMsg, ({ mark }) => {
      // This has to be worked out before `fill`, which brings `shownLevel` up to date and so hides
      // the rise. A reply about another mark, or one that repeats the level shown, plays nothing.
      const hasRisen = mark.pos === this.args && mark.level > this.shownLevel;
      this.fill(this.args);
      if (hasRisen) clock.frameOnce(EFFECT_DELAY, this, this.celebrate);
    });
  }

  override fill(position: number) {
    const { now, next, costs, isMax } = this.ui;
    const mark = services.data.BagData.getImprintEquipt(position);
    // Without a mark at the position, the dialog keeps what it showed before.
    if (!mark) return;
    this.shownLevel = mark.level;
    isMax.selectedIndex = this.isAtMax ? 1 : 0;
    drawLevel(now, position, mark.level);
    drawLevel(next, position, mark.level + 1);
    costs.items = this.costs;
  }

  override onRemove() {
    this.scene?.clearEffect();
  }

  private get costs(): CostInfo[] {
    // The row of the present level holds the price of the next one, with a column for each
    // position: position 2 at level 4 reads `q_upgrate2` in row 4.
    return costsOf(q_imprintlevel.get(this.shownLevel)?.[`q_upgrate${this.args}`]);
  }

  private get isAtMax(): boolean {
    return this.shownLevel >= protos.max_imprint_level;
  }

  private UpGradeLevelClick() {
    const { BagData } = services.data;
    if (BagData.getImprintEquipt(this.args)) BagData.ReqMarkUpgarde(this.args);
  }

  /**
   * Runs after `fill`, so `shownLevel` is already the new level.
   */
  private celebrate() {
    const { now, next, effects } = this.ui;
    // Below the top level the effects stand at their usual place and the lines are those of the
    // following level. At the top they move left by the distance between the two panels and the
    // lines are those of the level just reached. With 200 between the panels, the burst goes from
    // x = -430 to -630.
    const shift = this.isAtMax ? next.x - now.x : 0;
    const lines = protos.get_imprint_arr(this.shownLevel + (this.isAtMax ? 0 : 1), this.args).length;
    this.scene ??= new UI3DScene(effects);
    this.scene.clearEffect();
    playSound('shenli_zh');
    this.scene.loadEffectAtSprite('god_magic_weapon_effect1', effects, { x: BURST.x - shift, y: BURST.y });
    // A single attribute line gets the burst but no sparkles.
    if (lines < 2) return;
    playSound('shenli_up');
    // One sparkle for each attribute line, each 30 below the one before: the third is at y = -272
    // + 30 × 2 = -212.
    for (let line = 0; line < lines; line++) {
      const at = { x: SPARKLE.x - shift, y: SPARKLE.y + SPARKLE.step * line };
      this.scene.loadEffectAtSprite('god_magic_weapon_effect2', effects, at);
    }
  }
}

function drawLevel(
  panel: ViewOf<(typeof PageOffice)['components']['MarkLevel']>,
  position: number,
  level: number,
): void {
  // A position missing from the table is still drawn, without a name and with quality 1.
  const { q_name = '', q_quality = 1 } = q_imprint.get(position) ?? {};
  drawMark(panel.m_icon, position, level);
  panel.m_name.text = q_name;
  panel.m_name.color = GlobalConst.EquiptColor[q_quality] ?? GlobalConst.WHITE;
  panel.m_attributes.html = UBB2HTML(protos.get_imprint_arrstr(level, position));
}
