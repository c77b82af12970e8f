/*
 * Checks that a requirement for two items with one chosen yields no request text, whether it
 * stands in a widget of one kind or a mixed one.
 */
import { expect, test } from 'vitest';
import { WidgetType } from '../../../data/nodes/activities/activityKinds';
import { WidgetInfo } from '../../../protocol/activities';
import { exchangeText, requirementsOf } from './exchangeEntries';

test.each([
  ['of one kind', WidgetType.itemsWanted, '7,2'],
  ['mixed', WidgetType.mixWanted, `${WidgetType.itemsWanted},7,2,0`],
])('one of two wanted items is no complete choice (%s)', (_, type, wanted) => {
  const [entry] = requirementsOf(new WidgetInfo({ type, params: [wanted] }));
  expect(exchangeText([{ ...entry, LongId: [5n], num: 1 }])).toBeUndefined();
});
