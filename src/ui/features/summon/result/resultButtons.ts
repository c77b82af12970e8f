/*
 * Drives the buttons at the foot of the results window from one phase, which is kept in the view's
 * controller `m_c1` and not in a field. `enter` changes the phase, `show` applies it to the parts,
 * and `countDown` runs on the button that leads on. The price is worked out apart from this, from
 * the settings of the draw and the altar's data.
 */
import { GameConfig } from '../../../../core/gameConfig';
import { DIAMONDS, FRIENDSHIP } from '../../../../data/config/currencies';
import { CostInfo } from '../../../../data/config/gods/costs';
import { q_lucky_cost } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { inColor } from '../../../../framework/utils/markup';
import { clock } from '../../../../platform/clock';
import { dueOf, getFreeNum, pricesOf, TYPE_ONE } from '../../../common/draws/drawPrices';
import type { DrawSettings } from '../../../common/draws/drawResult';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { priceColour } from '../../../framework/utils/itemTexts';
import { inColorOf, showPriceIcon } from '../prices';
import type { ViewOf } from '../tabs/drawButtons';

/** The states of the window of results. */
export const Phase = { between: 0, again: 1, done: 2, revealing: 3, more: 4 } as const;
type PhaseId = (typeof Phase)[keyof typeof Phase];

const ITEM_SCALE = 0.6;
/**
 * Icon scales by currency id; an id without an entry gets `ITEM_SCALE`.
 */
const iconScales: Readonly<Record<number, number>> = { [FRIENDSHIP]: 0.5, [DIAMONDS]: 0.4 };

/** The foot of the window of results: the buttons of its phase, and the price of another draw. */
export class ResultButtons {
  /**
   * The last value given to `show`. `enter` passes it on, so a new phase doesn't bring out buttons
   * that are still held back.
   */
  private areShown = false;

  constructor(private readonly view: ViewOf<'SummonResult'>) {
    view.m_buyBtn.title = lang('buyAgain');
    view.m_sureBtn.title = lang('sure');
    view.m_skipBtn.m_n30.text = lang('skip');
    view.m_freeTxt.color = GlobalConst.GREEN;
    if (GameConfig.ADAPT_MINI_GAME) view.m_skipBtn.x = 0;
  }

  get phase(): number {
    return this.view.m_c1.selectedIndex;
  }

  /** Whether cards are still hidden. */
  get isRevealing(): boolean {
    return this.phase === Phase.revealing || this.phase === Phase.between;
  }

  enter(phase: PhaseId): void {
    this.view.m_c1.selectedIndex = phase;
    this.show(this.areShown);
  }

  show(areShown: boolean): void {
    const { view, phase } = this;
    this.areShown = areShown;
    // Any change of phase or visibility ends the countdown, so a caller has to start it after this
    // and not before.
    this.stopCountdown();
    // The phase revealing matches none of these conditions, so nothing shows then even if
    // `areShown` is true.
    view.m_goonBtn.visible = areShown && phase === Phase.between;
    view.m_keepBtn.visible = areShown && (phase === Phase.done || phase === Phase.more);
    for (const part of [view.m_sureBtn, view.m_buyBtn, view.m_summonsIcon, view.m_numTxt, view.m_freeTxt])
      part.visible = areShown && phase === Phase.again;
  }

  /** Counts down on the button that leads on; then it acts by itself. */
  countDown(seconds: number, act: () => void): void {
    const button = this.phase === Phase.between ? this.view.m_goonBtn : this.view.m_keepBtn;
    button.title = `${lang('goon')} (${seconds})`;
    // Each step books the next one: from 3 the title shows (3), (2), (1), and `act` runs after the
    // third second. The call is booked under this object, which lets `stopCountdown` find it.
    clock.once(SECOND, this, () => (seconds > 1 ? this.countDown(seconds - 1, act) : act()));
  }

  stopCountdown(): void {
    clock.clearAll(this);
    // Takes the remaining seconds off both titles. The keep button reads differently in the phase
    // more, where it leads on to another batch.
    this.view.m_goonBtn.title = lang('goon');
    this.view.m_keepBtn.title = lang(this.phase === Phase.more ? 'goon' : 'sure');
  }

  /** Shows what the next draw costs. */
  _setSummonNum(settings: DrawSettings): void {
    drawByMeans(this.view.m_buyBtn, () => this.drawPrice(settings));
  }

  private drawPrice({ type, count, limitCost }: DrawSettings): void {
    const { m_buyBtn, m_freeTxt, m_numTxt, m_summonsIcon } = this.view;
    const kind = q_lucky_cost.find(type);
    const info = services.data.JiTanData.drawInfoOf(type);
    // A `limitCost` from the settings goes before the cost table. With neither that nor a row for
    // the type, there is no price.
    const price = limitCost ? new CostInfo(...limitCost) : kind && dueOf(pricesOf(kind, count));
    // Only a single draw without a `limitCost` can be free. The price is then left undefined, so
    // the green text stands in place of the number.
    const isFree = !limitCost && count === TYPE_ONE && getFreeNum(kind, info) > 0;
    const shown = isFree ? undefined : price;
    const name = shown && GameConfig.IS_CN_TW ? inColorOf(shown.id) : '';
    m_buyBtn.title = lang(count === TYPE_ONE ? 'chou1again' : 'chou10again');
    m_freeTxt.text = isFree ? lang('128043') : '';
    m_numTxt.ubb = shown ? name + inColor(priceColour(shown, GlobalConst.GREEN), `x${shown.num}`) : '';
    showPriceIcon(m_summonsIcon, shown, iconScales[shown?.id ?? 0] ?? ITEM_SCALE);
  }
}
