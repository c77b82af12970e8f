/*
 * Fills one list of function icons on the main page. A refresh works out the ids, hands them to
 * the list as its rows and lets the list fit them; the renderer that the constructor has given to
 * the list draws the icon of an id and ties its tap to a link. Showing and hiding touch the list
 * alone, so the ids stay as they were last worked out.
 */
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { GetNumArray, split } from '../../framework/utils/text';
import type { Component } from '../../platform/kit/component';
import type { List } from '../../platform/kit/list';
import { addButtonEffects, onTap } from '../framework/buttonEffects';
import { link_Click } from '../framework/utils/links';
import { functionIcon, functionName } from './functionIcon';
import type { MainIconView } from './mainView';

/** Their panels hold several activities, and want to know which. */
const shared: readonly number[] = [1290, 1298, 1299];

/** The second group of icons on the left: functions behind which an activity runs. */
export class MainLeft2 {
  private m_keys: readonly number[] = [];

  constructor(private readonly m_list: List<Component>) {
    m_list.rows<number>((id, entry) => this._renderIcon(id, entry as MainIconView));
  }

  refresh(): void {
    this._setKeys();
    this.m_list.items = this.m_keys;
    this.m_list.fitToRows();
  }

  show(): void {
    this.m_list.visible = true;
  }
  hide(): void {
    this.m_list.visible = false;
  }

  private _setKeys(): void {
    const { FuncOpenData, ActivityNode } = services.data;
    // Of the text just the part after the first `|` counts. An id stays if its function is open
    // and an activity belongs to its panel.
    this.m_keys = GetNumArray(split(lang('805'), '|')[1]).filter(
      id => FuncOpenData.funcHasOpen(id) && ActivityNode.HasActivityByPanel(id),
    );
  }

  private _renderIcon(id: number, entry: MainIconView): void {
    entry.m_ButtonIcon.url = functionIcon(id);
    entry.m_ButtonName.text = functionName(id);
    entry.m_RedPoint.visible = services.data.RPData.hasRP(id);
    addButtonEffects(entry, 1);
    onTap(entry, () => this._onItem(id));
  }

  private _onItem(id: number): void {
    // So 1298 gives `Panel_1298_1298`, and an id outside `shared`, say 1300, gives `Panel_1300`.
    link_Click(shared.includes(id) ? `Panel_${id}_${id}` : `Panel_${id}`);
  }
}
