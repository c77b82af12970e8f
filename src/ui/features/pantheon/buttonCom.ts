/*
 * Drives the resonance button. The owner calls setState and setCosts whenever the resonance
 * changes, and a press hands the last state set back through the callback given to addClicke, so
 * the owner decides what the press does.
 */
import { ResonState } from '../../../data/config/holyLand/pantheonProtoManager';
import { lang } from '../../../framework/utils/lang';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { onPress } from '../../framework/buttonEffects';
import { drawCost, type PantheonView } from './pantheonUtils';

/** The button that takes the resonance a step further. */
export class ButtonCom {
  private state: number = ResonState.fill;
  private onClick: ((state: number) => void) | undefined;

  constructor(private readonly view: PantheonView<'ButtonCom'>) {
    view.m_costs.rows<SimpleItem>(drawCost);
    onPress(view.m_resonate, () => this.onClick?.(this.state));
  }

  setState(state: number): void {
    const { m_resonate: button, m_costs } = this.view;
    this.state = state;
    // The titles are picked by the state's number, so their order has to follow the values of
    // ResonState.
    button.title = [lang('107231'), lang('LevelUp'), lang('107233'), lang('fullLevel')][state];
    button.touchable = state !== ResonState.full;
    button.m_color.selectedPage = button.touchable ? 'gold' : 'grey';
    m_costs.visible = state === ResonState.fill;
  }

  addClicke(onClick: (state: number) => void): void {
    this.onClick = onClick;
  }

  setCosts(items: readonly SimpleItem[]): void {
    // An empty list leaves the former costs in place; setState is what hides them.
    if (!items.length) return;
    this.view.m_costs.items = items;
    this.view.m_costs.fitToRows();
  }
}
