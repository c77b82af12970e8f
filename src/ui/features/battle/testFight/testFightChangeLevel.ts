import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { onTap } from '../../../framework/buttonEffects';
import { centreOnScreen } from '../../../framework/utils/placing';
import { D3TestFight } from '../../../packages/D3TestFight';
import { showToolPage } from './toolPage';

/** Asks for the level of one team of a test fight. What is no level leaves it as it was. */
export class TestFightChangeLevel {
  constructor(current: number, onChanged: (level: number) => void, opener?: Component) {
    const view = showToolPage(createView(D3TestFight, 'ChangeLevel'), opener);
    centreOnScreen(view);
    view.m_level.text = String(current);
    onTap(view.m_btnOk, () => {
      const level = Number(view.m_level.text);
      onChanged(Number.isInteger(level) && level > 0 ? level : current);
      view.dispose();
    });
  }
}
