/*
 * Shows what a draw can bring and how likely each thing is, in two dialogs on one layout: arms in
 * rows by grade, and dragons or gods in one flat list. Each hands the draw's `q_type` to a
 * function of the odds module and keeps the order that it returns. Both draw their icons through
 * `drawChance`, and the chances arrive in percent, so nothing is divided here.
 */
import type { Chance } from '../../../../data/config/drawChances';
import { type DrawKind, Rolled } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { cfg, isOn } from '../../../../framework/cfg';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { itemUI } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import { _toFixed, type ArmGrade, armOdds, prizeOdds, starsOf } from '../odds';
import type { ViewOf } from '../tabs/drawButtons';

const View = layout(PageJiTan2, 'JiTanYuLan', { frame: 'm_bg', grades: 'm_yuLanList', goods: 'm_goodsList' });

type Icon = ViewOf<'ActGodItem'>['m_god'];

const GRADE_COLOR = '#FF7E00';
const COLUMNS = 5;
const LINE_HEIGHT = 144;
const MARGIN = 10;

/** What an arm draw can bring, by grade. */
export class JiTanArmPre extends dialog(View) {
  override initLogic() {
    this.title = lang('2801');
    this.ui.grades.scrollsToTapped = false;
    this.ui.grades.rows<ArmGrade>((grade, row, index) => this.renderJiTanYuLanItem(grade, row, index));
  }

  override fill([kind]: readonly [DrawKind]) {
    this.ui.grades.items = armOdds(kind.q_type);
  }

  private renderJiTanYuLanItem(
    { percent, arm, chances }: ArmGrade,
    row: ViewOf<'JiTanYuLanItem'>,
    index: number,
  ) {
    const { m_godIconList: icons, m_rarity } = row;
    row.m_n28.visible = false;
    row.m_gailvTxt.text = `${percent}%`;
    m_rarity.m_name.color = GRADE_COLOR;
    m_rarity.m_name.text = arm.q_levelDesc;
    // A row can be drawn again for another grade, so its old icons go before the drawer is
    // replaced; the new ones follow once the height is set.
    icons.items = [];
    icons.rows<Chance>((chance, icon) => drawChance(icon, chance));
    // Twelve chances fill three lines of five, which gives 10 + 144 * 3 = 442. Here the margin is
    // added for a single line too, making 154.
    icons.height = MARGIN + LINE_HEIGHT * Math.ceil(chances.length / COLUMNS);
    icons.items = chances;
    // Needs the new height of the icons, so it has to come after that is set.
    row.height = icons.y + icons.height + MARGIN;
    // The last grade gets no line below it.
    row.m_line.visible = index < this.ui.grades.items.length - 1;
  }
}

/** What a draw of dragons, or of gods, can bring. */
export class DragonSummonPreview extends dialog(View) {
  override initLogic() {
    const { goods, grades } = this.ui;
    this.title = lang('121007');
    grades.visible = false;
    goods.visible = true;
    goods.rows<Chance>((chance, icon) => drawChance(icon, chance));
  }

  /**
   * Takes the draw kind itself, whereas JiTanArmPre unpacks it from an array of one; openers must
   * pass the matching shape.
   */
  override fill(kind: DrawKind) {
    this.ui.goods.items = prizeOdds(kind.q_type);
  }
}

function drawChance(icon: Icon, { prize, percent }: Chance): void {
  // Gods are drawn with the stars they come with; other prizes open their tips when clicked.
  if (prize.q_kind === Rolled.god) godItemUI(icon, { modelId: prize.q_item_id, starCnt: starsOf(prize) });
  else itemUI(icon, prize.q_item_id, { click: ItemClick.tips });
  if (!isOn(cfg.enableDrawRate)) return;
  // The field shrinks what is wider than the icon.
  Object.assign(icon.m_name, { visible: true, alpha: 1, text: `${_toFixed(percent)}%` });
}
