/*
 * Shows one dragon in one of five modes, and offers the action that fits the mode. Each draw works
 * out the mode from the panel's parameter, draws stars and attributes for it, and then passes to
 * offerUnlock, offerFood or offerStar; the preview and a finished dragon get no offer. Unlocking
 * and adding a star share one button and go through offer, while feeding goes through long presses
 * on the food rows. The id and level of the last feeding draw are remembered, so that the next one
 * can tell a risen level from a change of dragon.
 */
import { asCost, held } from '../../../data/config/gods/costs';
import type { AttrInfo } from '../../../data/nodes/holyLand/attrInfo';
import { getSimpleItems } from '../../../data/text/simpleItems';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import type { DragonBean } from '../../../protocol/dragons';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { setStars2 } from '../../common/dragons/dragonUtils';
import { addButtonEffects } from '../../framework/buttonEffects';
import { itemUI } from '../../framework/icons/itemIcon';
import { onOffer, takeUp } from '../../framework/offers';
import { LongPressEvent3 } from '../../framework/widgets/pressEvents';
import { PageDragon } from '../../packages/PageDragon';
import { type Click, ComBase } from './comBase';
import { attributesAt, drawCost, node, type Part, redPoints, speaks, tables } from './parts';
import { ProgressAnimation } from './progressAnimation';

/**
 * The values double as the indices of the controller m_c1, so they must keep in step with its
 * pages.
 */
const Mode = { NO: 0, UP_LV: 1, STAR: 2, MAX: 3, PREVIEW: 4 } as const;
const BAR_TIME = 100;
const WORDY_LANGUAGES = ['ru', 'de', 'pl', 'fr', 'cs', 'it'];

/** Unlocks a dragon, feeds it and gives it stars. */
export class UpLevel extends ComBase<Part<'UpLevel'>> {
  /**
   * Zero stands for no dragon drawn yet, so the first feeding draw after onRemove never counts as
   * a rise.
   */
  private m_record_id = 0;
  private m_record_level = 0;
  private readonly m_longPress = new LongPressEvent3<number>();
  private readonly m_exp_progress: ProgressAnimation;

  constructor(click: Click) {
    super(createView(PageDragon, 'UpLevel'), click);
    const { m_progress, m_upLvCosts, m_starCosts, m_tips, m_max } = this.com;
    m_tips.text = lang('128003');
    m_max.text = lang('128007');
    m_starCosts.rows<SimpleItem>(drawCost);
    m_upLvCosts.rows<number>((food, row, index) => this.drawFood(food, row, index));
    this.m_exp_progress = new ProgressAnimation(m_progress.m_fg, BAR_TIME);
    this.m_exp_progress.setUpdateCb((value, span) => {
      // The animated value can be fractional, hence the rounding.
      if (m_progress.isOnStage) m_progress.m_process.text = `${Math.round(value)}/${span}`;
    });
  }

  /**
   * The order of the checks matters: a preview wins over the dragon's own state, a dragon without
   * info is not yet unlocked, and the highest star is ruled out before asking whether the next
   * step is a star or a level.
   */
  get selectIndex(): number {
    const { isPreview, info } = this.m_param;
    if (isPreview) return Mode.PREVIEW;
    if (!info) return Mode.NO;
    if (tables.isMaxStar(info.stars)) return Mode.MAX;
    return tables.isUpStar(info.level, info.stars) ? Mode.STAR : Mode.UP_LV;
  }

  override onRemove(): void {
    this.m_record_id = this.m_record_level = 0;
    this.m_longPress.removeEvent();
    this.m_exp_progress.clear();
  }

  protected draw(): void {
    const { dragonId: id, info, isPreview } = this.m_param;
    const mode = this.selectIndex;
    // The preview stands at the highest level and stars, and a dragon not yet unlocked is shown as
    // it would begin, at level 1 with one star.
    const { level, stars } = isPreview
      ? { level: tables.getDragonMaxLevel(), stars: tables.getDragonMaxStars() }
      : (info ?? { level: 1, stars: 1 });
    // A dragon at level 4 with 2 stars is compared with level 5 and 2 stars while it feeds, but
    // with level 4 and 3 stars when a star is due.
    const next = mode === Mode.UP_LV ? ([level + 1, stars] as const) : ([level, stars + 1] as const);

    this.com.m_c1.selectedIndex = mode;
    // A finger may still be held down when feeding brings the dragon to a star; the hold must not
    // go on feeding then.
    if (mode !== Mode.UP_LV) this.m_longPress.stopLongPress();
    setStars2(this.com.m_star1, stars);
    setStars2(this.com.m_star2, stars + 1);
    this.drawAttributes(attributesAt(id, [level, stars], next), mode === Mode.UP_LV || mode === Mode.STAR);
    if (mode === Mode.NO) this.offerUnlock();
    else if (info && mode === Mode.UP_LV) this.offerFood(info);
    else if (info && mode === Mode.STAR) this.offerStar(info);
  }

  private drawAttributes(attributes: readonly AttrInfo[], withNext: boolean): void {
    const { m_attr_has_1, m_attr_has_2, m_attr_not_1, m_attr_not_2 } = this.com.m_attr;
    const rows = [
      [m_attr_has_1, m_attr_not_1],
      [m_attr_has_2, m_attr_not_2],
    ] as const;
    rows.forEach(([has, not], index) => {
      // There are two places. With a single attribute the second lookup is undefined, and both
      // variants of that place are hidden.
      const attribute = attributes.at(index);
      has.visible = !!attribute && withNext;
      not.visible = !!attribute && !withNext;
      if (!attribute) return;
      const row = withNext ? has : not;
      row.m_name.text = attribute.name;
      row.m_icon.url = attribute.icon;
      row.m_num.text = String(attribute.num1);
      has.m_num2.text = String(attribute.num2);
    });
  }

  private offerFood({ dragonId, level, exp }: DragonBean): void {
    const { m_lv1, m_lv2, m_upLvCosts } = this.com;
    // Experience is a running total, while the bar shows only the part within the level. With
    // totals of 100 for the previous level and 250 for this one, a dragon with 160 shows 60/150.
    const start = tables.getLevelExp(dragonId, level - 1);
    // Has to be worked out before the two records below are overwritten, since it compares the new
    // level with the one drawn last.
    const hasRisen = dragonId === this.m_record_id && level > this.m_record_level;
    // Another dragon's bar must not run on from where the previous one stood.
    if (dragonId !== this.m_record_id) this.m_exp_progress.clear();
    this.m_record_id = dragonId;
    this.m_record_level = level;
    m_lv1.text = LvStr + level;
    m_lv2.text = LvStr + (level + 1);
    this.m_exp_progress.play(exp - start, tables.getLevelExp(dragonId, level) - start, hasRisen);

    this.m_longPress.addOnceCall(food => this.feed(food));
    this.m_longPress.addLoopCall(food => this.feed(food));
    m_upLvCosts.items = tables.feedCosts.map(food => food.q_goods_id);
  }

  private drawFood(food: number, row: Part<'Food'>, index: number): void {
    const { m_button: button } = row;
    itemUI(row.m_item, food);
    row.m_item_num.text = String(held(food));
    button.name = `feed${index}`;
    button.m_title.text = button.m_n6.text = lang('128002');
    button.m_redPoint.visible = held(food) > 0;
    addButtonEffects(button);
    this.m_longPress.onAddEvent(button, food);
  }

  /**
   * Serves both the single press and each turn of a hold. The one piece named as the cost has to
   * match the count in the request. When the offer isn't taken up, the hold ends instead of trying
   * again and again.
   */
  private feed(food: number): void {
    const isFed = takeUp(() => ({
      costs: [{ id: food, num: 1 }],
      does: () => node().reqFeed(this.m_param.dragonId, food, 1),
    }));
    if (!isFed) this.m_longPress.stopLongPress();
  }

  private offerUnlock(): void {
    const { dragonId, dragonCfg } = this.m_param;
    // Only the first item of q_compose is asked for. If there is none, the list is empty and the
    // red point stays off.
    const pieces = getSimpleItems(dragonCfg?.q_compose).slice(0, 1);
    this.offer(lang('128039'), lang('128033'), pieces, () => node().reqActivate(dragonId));
    this.com.m_upStarBtn.m_redPoint.visible = pieces.some(({ itemModelId, num }) => held(itemModelId) >= num);
  }

  private offerStar(dragon: DragonBean): void {
    const { dragonId, stars } = dragon;
    const { m_upStarBtn: button } = this.com;
    const costs = tables.getUpStarCosts(dragonId, stars);
    this.offer(lang('128004'), lang('128006'), costs, () => node().reqStarsUp(dragonId));
    button.m_type.selectedIndex = Number(speaks(...WORDY_LANGUAGES));
    button.m_redPoint.visible = redPoints.getUpstarRp(dragon);
  }

  private offer(title: string, action: string, costs: readonly SimpleItem[], does: () => void): void {
    const { m_title, m_starCosts, m_upStarBtn: button } = this.com;
    m_title.text = title;
    m_starCosts.items = costs;
    button.m_title.text = button.m_n6.text = action;
    // The costs are converted inside the callback, each time it is asked for the offer.
    onOffer(button, () => ({ costs: costs.map(asCost), does }));
  }
}
