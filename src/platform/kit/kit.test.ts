/*
 * Builds a small shop view from a package and follows one path through the kit: the list fills its
 * rows through a renderer, and a drag scrolls it.
 */
import { expect, test } from 'vitest';
import { clock } from '../clock';
import { stage } from '../node';
import { pointer } from '../pointer';
import { createView } from './build';
import { definePackage } from './package';

const Demo = definePackage('KitDemo', 'kitdemo1', {
  Shop: {
    size: [600, 800],
    children: [
      ['bg', 'loader', { fill: true }],
      ['goods', 'list', { x: 0, y: 100, w: 600, h: 600, item: 'KitDemo/Row', virtual: true }],
      ['buy', 'button'],
    ],
    controllers: [['state', 'open', 'closed']],
    transitions: [['t0']],
  },
  Row: { size: [600, 60], children: [['name', 'text', { x: 10, y: 10 }]] },
});
declare module './package' {
  interface Packages {
    KitDemo: typeof Demo;
  }
}

test('smoke', () => {
  const view = createView(Demo, 'Shop');
  stage.setSize(720, 1280);
  stage.add(view);
  const { m_goods: goods } = view;
  goods.itemRenderer = (i, row) => {
    row.m_name.text = `row ${i}`;
  };
  goods.numItems = 10000;
  // The list is 600 high and a row 60, so ten rows stand for 10000 items.
  expect(goods.children.length).toBe(10);
  pointer.press(100, 400);
  pointer.move(100, 300);
  clock.step(16);
  pointer.release(100, 300);
  expect(goods.scrollPane.posY).toBe(100);
  // Row 1 covers 60 to 120, so at 100 it is still partly in view.
  expect(goods.rowOf(1)?.m_name.text).toBe('row 1');
});
