/*
 * Fills the two panes of a level window: a subclass hands over a pane with its level and
 * attributes, or turns the next pane into a single text without either.
 */
import type { AttributeRow } from '../../../../data/config/gods/attributeTexts';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageGodGear } from '../../../packages/PageGodGear';
import type { GearView } from './parts';
import { showAttributes } from './parts';

const View = layout(PageGodGear, 'LevelsDlg', {
  frame: 'm_frame',
  current: 'm_cur',
  next: 'm_next',
  tipIcon: 'm_tipsIcon',
  tip: 'm_tipsText',
  equips: 'm_equips',
});

const ATTRIBUTE_WIDTH = 220;

/** Shows what a level grants, beside the next one. */
export abstract class LevelsDialog extends dialog(View) {
  /**
   * Clears m_maxLv because showTop may have written to the same pane before; otherwise its text
   * would stay beside the level number.
   */
  protected showLevel(pane: GearView<'LevelPane'>, level: number, attributes: readonly AttributeRow[]): void {
    pane.m_level.text = String(level);
    pane.m_maxLv.text = '';
    showAttributes(pane.m_attrs, attributes, ATTRIBUTE_WIDTH);
  }

  protected showTop(text: string): void {
    const { m_level, m_maxLv, m_attrs } = this.ui.next;
    m_level.text = '';
    m_maxLv.text = text;
    m_attrs.numItems = 0;
  }
}
