/*
 * Steps the clock and plays the server's answer by hand, to check that the note of one empty list
 * comes only after that answer and goes when a row or a text takes its place.
 */
import { expect, test, vi } from 'vitest';
import { givenClient } from '../../../../test/given';
import { orders } from '../../../core/orders';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { List } from '../../../platform/kit/list';
import { skins } from '../../../platform/kit/skins';
import { stage } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import { theme } from '../theme';
import { EmptyLists } from './emptyLists';

test('a list without rows says so when the server has answered, unless its screen does', () => {
  givenClient();
  skins.define(theme);
  let answer = () => {};
  vi.spyOn(orders, 'afterAnswers').mockImplementation(then => (answer = then));
  const page = stage.add(new Component());
  // Lies over the list's place, but is drawn earlier and outside the list's parent, so it mustn't
  // count as words for the list.
  page.add(new TextField('A ship behind the window')).setPosition(200, 400);
  const screen = page.add(new Component());
  const list = screen.add(new List());
  list.setSize(600, 800);
  new EmptyLists(() => [page]);
  const words = () => screen.children.flatMap(node => (node instanceof TextField ? [node.text] : []));

  // The first look only remembers the list. The second finds it again and asks.
  for (const _ of [1, 2]) clock.step(500);
  expect(words()).toEqual([]);
  answer();
  expect(words()).toEqual([lang('emptyList')]);
  list.numItems = 1;
  clock.step(16);
  expect(words()).toEqual([]);

  list.numItems = 0;
  const own = screen.add(new TextField('Nobody has asked for help.'));
  own.setPosition(200, 400);
  for (const _ of [1, 2]) clock.step(500);
  answer();
  expect(words()).toEqual([own.text]);

  own.visible = false;
  for (const _ of [1, 2]) clock.step(500);
  answer();
  // The hidden text is still among the children, so the note can't be the only entry.
  expect(words()).toContain(lang('emptyList'));
  own.visible = true;
  // It takes a whole look to notice a text. A new row is seen at the next frame.
  clock.step(500);
  expect(words()).toEqual([own.text]);
});
