/*
 * Checks that drawAmount fits the field to each new amount, since a field that shrinks its text
 * would otherwise keep large amounts small after a short one.
 */
import { expect, test } from 'vitest';
import { Loader } from '../../../../platform/kit/loader';
import { TextField } from '../../../../platform/text/textField';
import { drawAmount } from './packetParts';

test('an amount is written as large after a shorter one as by itself', () => {
  const amount = new TextField();
  amount.autoSize = 'shrink';
  amount.setSize(100, 36);
  const widthOf = (count: number) => {
    drawAmount(new Loader(), amount, [1, count], 100);
    return amount.textWidth;
  };
  const width = widthOf(1100);
  widthOf(8);
  expect(widthOf(1100)).toBe(width);
});
