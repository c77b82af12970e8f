/*
 * Checks which changes to a small tree ask for painting, and that a new child widens what its
 * ancestors cover. Both tests share the panel and label, so the steps depend on their order.
 */
import { expect, test } from 'vitest';
import { changes } from './changes';
import { extentOf } from './extent';
import { DisplayNode, stage } from './node';

const panel = stage.add(new DisplayNode());
const label = panel.add(new DisplayNode());

function asksForPainting(change: () => void): boolean {
  changes.take();
  change();
  return changes.pending;
}

test('only what can be seen asks for a new painting', () => {
  expect(asksForPainting(() => label.setPosition(5, 5))).toBe(true);
  expect(asksForPainting(() => label.setPosition(5, 5))).toBe(false);
  // Once hidden, the panel no longer counts as shown, so its parent reports the change.
  expect(asksForPainting(() => (panel.visible = false))).toBe(true);
  expect(asksForPainting(() => label.setPosition(9, 9))).toBe(false);
  expect(asksForPainting(() => (panel.visible = true))).toBe(true);
  expect(asksForPainting(() => label.removeSelf())).toBe(true);
  expect(asksForPainting(() => label.setPosition(1, 1))).toBe(false);
  expect(asksForPainting(() => panel.add(label))).toBe(true);
});

test('what a node covers grows with the first child of a part below it', () => {
  // Asking now fills the stored extent, which the new child must clear.
  const before = extentOf(panel).right;
  label.add(new DisplayNode()).x = 500;
  expect(extentOf(panel).right).toBeGreaterThan(before + 400);
});
