/*
 * Measures how the title of the head is laid out, by giving it a text through the config row 190,
 * which `setTitle` reads by default, and building the view.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { createView } from '../../../platform/kit/build';
import { PageGod } from '../../packages/PageGod';
import { GodInfoPageHead } from './head';

test('a long title goes on below, and leaves the moneys beside it free', () => {
  givenPlayer();
  given(q_funcopen, [{ q_id: 190, q_title: 'Heroes and their growth' }]);
  const view = createView(PageGod, 'GodInfoHead');
  // The callback about potential plays no part here, as `setTitle` does not ask it.
  new GodInfoPageHead(view, () => false).setTitle();
  expect(view.m_Name.x + view.m_Name.textWidth).toBeLessThan(view.m_list_money.x);
});

test('a title of one word stays in one line', () => {
  givenPlayer();
  const heightOf = (q_title: string) => {
    given(q_funcopen, [{ q_id: 190, q_title }]);
    const view = createView(PageGod, 'GodInfoHead');
    new GodInfoPageHead(view, () => false).setTitle();
    return view.m_Name.textHeight;
  };
  // "Hero" serves as the measure of one line, so the check holds for whatever font size is used.
  expect(heightOf('Constellations')).toBeLessThanOrEqual(heightOf('Hero'));
});
