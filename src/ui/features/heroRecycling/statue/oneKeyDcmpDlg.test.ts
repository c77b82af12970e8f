/*
 * Renders one hand-made recipe in the dialog and reads the three count labels of its row, so the
 * grouping of heroes is checked through the view alone.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../../test/givenDialog';
import { givenGods } from '../../../../../test/givenGods';
import type { Component } from '../../../../platform/kit/component';
import type { TextField } from '../../../../platform/text/textField';
import { GodPictorialInfo } from '../../../../protocol/godRecords';
import { OneKeyDcmpDlg } from './oneKeyDcmpDlg';

test('a row counts every hero that comes together, also the raised one and those that find no place of their own', () => {
  givenGods([]);
  const [main, ...used] = [1, 1, 2, 3, 4].map(
    (modelId, i) => new GodPictorialInfo({ godId: BigInt(i + 1), modelId, starCnt: 3, level: 1 }),
  );
  const { part } = givenDialog(OneKeyDcmpDlg, [{ main, slots: [{ type: 1, gods: used }] }]);
  const [row] = part('list').children as Component[];
  const counts = ['godItem2', 'godItem3', 'godItem4'].map(name => {
    const count = (row.child(name) as Component).child('item_num') as TextField;
    return count.visible ? count.text : '1';
  });
  // Model 1 comes twice, as main and as material. Model 2 stands alone, so its label is hidden and
  // read as 1. Models 3 and 4 share the last icon.
  expect(counts).toEqual(['2', '1', '2']);
});
