import type { TestFight } from '../../../../fight/modes/testFight';
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { onTap } from '../../../framework/buttonEffects';
import { centreOnScreen } from '../../../framework/utils/placing';
import { D3TestFight } from '../../../packages/D3TestFight';
import { showToolPage } from './toolPage';

const RED = '#FF0000';
const WHITE = '#FFFFFF';

/** The log of a test fight. */
export class TestFightDetail {
  constructor(fight: TestFight, opener?: Component) {
    const view = showToolPage(createView(D3TestFight, 'FightDetailPage'), opener);
    centreOnScreen(view);
    const lines = fight.getFightLogList();
    view.m_list.itemRenderer = (index, { m_label: label }) => {
      label.color = lines[index].startsWith(`[color=${RED}]`) ? RED : WHITE;
      label.ubb = lines[index];
    };
    const refresh = () => {
      view.m_list.numItems = lines.length;
    };
    onTap(view.m_btnRefresh, refresh);
    onTap(view.m_btnClose, () => view.dispose());
    refresh();
  }
}
