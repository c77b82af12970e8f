/*
 * Checks that getWidth measures a shrinking field in its first room of 60, although each result is
 * written back as the width of the field.
 */
import { expect, test } from 'vitest';
import { TextField } from '../../platform/text/textField';
import { getWidth } from './measure';

test('a field that was made as narrow as a short text has its room back for the next', () => {
  const field = new TextField();
  field.autoSize = 'shrink';
  field.setSize(60, 30);
  const show = (text: string) => (field.width = getWidth(field, text));
  const width = show('1100');
  show('8');
  expect(show('1100')).toBe(width);
  expect(show('More than there is room for')).toBeLessThanOrEqual(60);
});
