/*
 * Checks what each tab of the bag holds and in which order, with a small item table made anew
 * before each test. The bag is given in reverse order of the ids, so the expected order can only
 * come from the sorting.
 */
import { beforeEach, expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_item } from '../../../data/config/itemTables';
import { ItemInfo } from '../../../protocol/itemRecords';
import { bagTabs, itemsOfTab } from './bagOrder';

/**
 * `unknown` gets no row in the table below, so it stands for an item that the config lacks. It may
 * only appear in the first tab.
 */
const [timed, godPiece, gear, artifact, artifactPiece, chest, arm, stone, unknown] = [
  1, 2, 3, 4, 5, 6, 7, 8, 9,
];

beforeEach(() => {
  given(q_item, [
    { q_id: timed, q_type: 7, q_property: '-1,0' },
    { q_id: godPiece, q_type: 15 },
    { q_id: gear, q_type: 17, q_kind: 1 },
    { q_id: artifact, q_type: 17, q_kind: 5 },
    { q_id: artifactPiece, q_type: 18 },
    { q_id: chest, q_type: 20 },
    { q_id: arm, q_type: 22 },
    { q_id: stone, q_type: 1 },
  ]);
  givenPlayer();
});

test('each tab holds its kind, and begins with what the player can do something with', () => {
  const ids = [unknown, stone, arm, chest, artifactPiece, artifact, gear, godPiece, timed];
  const bag = ids.map(itemModelId => new ItemInfo({ itemModelId }));
  // `stone` and `unknown` have the same priority, 30, so their ids 8 and 9 decide between them.
  expect(bagTabs.map((_, tab) => itemsOfTab(bag, tab).map(item => item.itemModelId))).toEqual([
    [timed, chest, godPiece, artifactPiece, stone, unknown, gear, artifact, arm],
    [godPiece, artifactPiece],
    [timed, chest, stone],
    [gear],
    [artifact],
    [arm],
  ]);
});
