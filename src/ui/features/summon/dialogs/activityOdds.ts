/*
 * Shows the chances of activity draws in two dialogs built on one layout. One draws groups as rows
 * with an icon list inside each; the other hides the groups and fills the flat goods list with the
 * prizes that prizesOf makes of its entries. Both order things by `byWorth` and draw them through
 * `drawPrize`, which takes a chance already in percent, so each caller divides by `PER_CENT`
 * first.
 */
import { getEleSortOrderByMid } from '../../../../data/gods/godTexts';
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import type {
  ProbabilityGroup,
  ProbabilityItem,
  ProbabilityPreviewInfo,
} from '../../../../data/nodes/activities/probabilityPreview';
import { cfg, isOn } from '../../../../framework/cfg';
import { lang } from '../../../../framework/utils/lang';
import { fillList, showHero } from '../../../common/activities/rewardIcons';
import { prizesOf } from '../../../common/draws/whatComes';
import { dialog } from '../../../framework/dialog';
import { godItemUIType } from '../../../framework/icons/heroIcon';
import { itemUIType, showItem } from '../../../framework/icons/itemIcon';
import { setGodRarity } from '../../../framework/icons/labels';
import { layout } from '../../../framework/layout';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import { _toFixed } from '../odds';
import type { ViewOf } from '../tabs/drawButtons';

const View = layout(PageJiTan2, 'JiTanYuLan', { frame: 'm_bg', groups: 'm_yuLanList', goods: 'm_goodsList' });

type Icon = ViewOf<'ActGodItem'>['m_god'];

const COLUMNS = 5;
const LINE_HEIGHT = 144;
const MARGIN = 10;
const COLUMN_GAP = 8;
const AS_STARS = 1;
/** Rates come in hundredths of a percent. */
const PER_CENT = 100;

const isGod = ({ type }: Pick<ProbabilityItem, 'type'>) => type === RewardType.hero;

function byWorth(a: ProbabilityItem, b: ProbabilityItem): number {
  // Counts only between two gods. For other pairs it is 0, so the comparison falls through to the
  // model id, higher ids first.
  const byElement =
    isGod(a) && isGod(b) ? getEleSortOrderByMid(b.modelId) - getEleSortOrderByMid(a.modelId) : 0;
  return Number(isGod(b)) - Number(isGod(a)) || byElement || b.modelId - a.modelId;
}

/** The chances of the limited draw, group by group. */
export class ProbabilityPreviewDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('2801');
    this.ui.groups.arrange({ columnGap: COLUMN_GAP });
    this.ui.groups.rows<ProbabilityGroup>((group, row, index) => this.drawGroup(group, row, index));
  }

  override fill([{ groups }]: readonly [ProbabilityPreviewInfo]) {
    // Sorts a copy, so the groups in the info that was passed in keep their order.
    this.ui.groups.items = groups.toSorted((a, b) => a.index - b.index);
  }

  private drawGroup(group: ProbabilityGroup, row: ViewOf<'JiTanYuLanItem'>, index: number): void {
    const { rate, quality, allRate, items } = group;
    const icons = row.m_godIconList;
    const lines = Math.ceil(items.length / COLUMNS);
    setGodRarity(row.m_rarity, quality, false);
    row.m_rarity.m_c1.selectedIndex = AS_STARS;
    row.m_n28.visible = row.m_rarity.m_star.visible = false;
    row.m_gailvTxt.text = `${rate / PER_CENT}%`;
    // Seven items need two lines of five, which gives 10 + 144 * 2 = 298; a group with five items
    // or fewer keeps the bare 144.
    icons.height = lines > 1 ? MARGIN + LINE_HEIGHT * lines : LINE_HEIGHT;
    // Builds on the height set just above, so the two lines must stay in this order.
    row.height = icons.y + icons.height + MARGIN;
    // The last group gets no dividing line below it.
    row.m_line.visible = index < this.ui.groups.items.length - 1;
    // An item takes its share of the group's rate: with a rate of 500 and an item at 20 out of
    // 100, 500 * 0.2 / 100 gives 1 percent. If both the item's rate and `allRate` are 0, the
    // quotient is NaN and counts as 0.
    fillList(icons, items.toSorted(byWorth), (icon, item) =>
      drawPrize(icon, item, (rate * (item.rate / allRate || 0)) / PER_CENT),
    );
  }
}

/** What a draw of an activity at the altar can bring; its featured gods come first. */
export class ActDrawPreview extends dialog(View) {
  override initLogic() {
    this.title = lang('2801');
    this.ui.groups.visible = false;
    this.ui.goods.visible = true;
  }

  override fill([entries, gods]: readonly [entries: readonly string[], gods: readonly number[]]) {
    const prizes = prizesOf(entries);
    // The type is checked too, because an item could carry the same model id as a featured god.
    const isFeatured = (prize: ProbabilityItem) => Number(isGod(prize) && gods.includes(prize.modelId));
    prizes.sort((a, b) => isFeatured(b) - isFeatured(a) || byWorth(a, b));
    fillList(this.ui.goods, prizes, (icon, prize) => drawPrize(icon, prize, prize.rate / PER_CENT));
  }
}

function drawPrize(icon: Icon, prize: ProbabilityItem, percent: number): void {
  if (isGod(prize)) showHero(icon, prize.modelId);
  else showItem(icon, prize.modelId, prize.num);
  if (isGod(prize)) godItemUIType(icon);
  else itemUIType(icon);
  // With the switch off, the name field stays as the icon calls above left it.
  if (isOn(cfg.enableDrawRate))
    Object.assign(icon.m_name, { visible: true, alpha: 1, text: `${_toFixed(percent)}%` });
}
