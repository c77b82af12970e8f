/*
 * Checks how items are looked up, counted and filtered, using a small made-up bag and tables. The
 * setup runs before each test, because some tests change what they share: a lookup blanks an icon,
 * others replace rows or a payment switch. The expected numbers follow from the stacks and rows
 * given there, so changing one of those can break several tests.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { GameConfig } from '../../core/gameConfig';
import { ItemInfo } from '../../protocol/itemRecords';
import { ItemUtils } from '../itemUtils';
import { q_getways } from './itemGetWayProtoManager';
import { ItemProtoManager } from './itemProtoManager';
import { q_item } from './itemTables';

const items = ItemProtoManager.Instance;

/**
 * The stack id is ten times the item id plus the count, so two Rubies (item 5) get id 52, which a
 * test below looks up.
 */
const stack = (itemModelId: number, num: number, more: Partial<ItemInfo> = {}) =>
  Object.assign(new ItemInfo(), { itemModelId, num, itemId: BigInt(itemModelId * 10 + num) }, more);

beforeEach(() => {
  givenClient({
    CharactorInfo: { diamond: 50, job: 2, sex: 1 },
    AbyssNode: { TorchCnt: 4 },
    CharactorNode: { getItemCount: id => (id === -77 ? 8 : undefined) },
    FuncOpenData: { isZRShield: false },
    BagPack: [
      stack(1, 3),
      stack(1, 4),
      stack(5, 2),
      stack(20, 1, { fightPower: 90 }),
      stack(21, 1, { fightPower: 90 }),
      stack(22, 1, { fightPower: 99 }),
    ],
  });
  given(q_item, [
    { q_id: -99, q_name: 'none', q_icon_id: 'question' },
    { q_id: 1, q_name: 'Potion', q_dropid: '7,8,9', q_quality: 3, q_sell_price: 5 },
    { q_id: 5, q_name: 'Ruby', q_type: 10, q_gem_kind: '2,3' },
    { q_id: 6, q_name: 'Opal', q_type: 10, q_gem_kind: '2' },
    { q_id: 20, q_name: 'Hat', q_kind: 4, q_job: 2 },
    { q_id: 21, q_name: 'Cap', q_kind: 4 },
    { q_id: 22, q_name: 'Crown', q_kind: 4, q_job: 1 },
  ]);
  given(q_getways, [
    { q_id: 7, q_typeId: '300' },
    { q_id: 8, q_typeId: '116' },
  ]);
});

// The icon has to be read by name first, since `getProto` with an unknown id blanks it in the
// shared row.
it('answers an unknown id with the row for such items, which loses its icon for good', () => {
  expect(items.getProtoByname('nothing').q_icon_id).toBe('question');
  expect(items.getProto(12345)).toMatchObject({ q_id: -99, q_icon_id: '' });
  expect(items.getProto(-99).q_icon_id).toBe('');
  expect(items.getProtoByname('Potion')).toBe(items.getProto('1'));
});

it('counts the first stack for a record, all stacks for a number', () => {
  const first = items.getItemByMId(1);
  // Item 1 lies in stacks of 3 and 4: the record reports 3, both counts report 7.
  expect([first.item_num, first.itemS_s.length, items.getItemsNum(1), items.getBagNumByMid(1)]).toEqual([
    3, 1, 7, 7,
  ]);
  // The answer object is reused, so `first` now holds the currency's values too; its old ones had
  // to be checked before this call.
  const second = items.getItemByMId(-2);
  expect(second).toBe(first);
  expect(second).toMatchObject({ item_num: 50, item_s: { itemId: 0n, num: 50 }, itemS_s: [] });
  expect(items.getItemBySId(52n)).toMatchObject({ item_c: { q_name: 'Ruby' }, item_num: 2 });
  expect(items.getItemBySId(1n)).toBeUndefined();
});

it('reads currencies where each is kept', () => {
  // The three ids in the middle all read the torch count, -77 is answered by the character node,
  // and -78, unknown there, becomes 0.
  expect([0, -32, -33, -35, -77, -78].map(id => items.getMoneyTypeNumByMid(id))).toEqual([0, 4, 4, 4, 8, 0]);
});

it('lists the gems in the bag, of one kind if asked', () => {
  // Opal is a gem as well, but none is in the bag, so it never shows up.
  const held = (kind?: number) => items.getBagStoneArr(kind).map(gem => [gem.item_c?.q_name, gem.item_num]);
  expect([held(), held(3), held(4)]).toEqual([[['Ruby', 2]], [['Ruby', 2]], []]);
});

it('picks the earlier of two equally strong pieces that the class may wear', () => {
  // Crown is stronger with 99 but belongs to class 1, and the player is of class 2. Hat and Cap
  // tie at 90, and a later piece must be strictly stronger to win.
  expect(items.getBestEquipInBagByPart(4)?.itemModelId).toBe(20);
  expect(items.getBestEquipInBagByPart(9)).toBeUndefined();
});

it('offers sources that need payment only where players can pay', () => {
  const ways = () => items.getItemGetWays(1).map(way => way.q_id);
  // The potion also names way 9, which has no row and is dropped; way 8 has a paid type and goes
  // once payment is off.
  expect(ways()).toEqual([7, 8]);
  GameConfig.ios_pay_enabled = false;
  expect(ways()).toEqual([7]);
  expect([items.getItemGetWays(1, false), items.getItemGetWays(5)]).toEqual([[], []]);
});

it('tells whether an item is for the player', () => {
  const isFor = (id: number) => ItemUtils.IsPlayerJob(stack(id, 1));
  given(q_item, [
    { q_id: 1, q_kind: 1, q_job: 1 },
    { q_id: 2, q_kind: 1, q_job: 2 },
    { q_id: 3, q_kind: 2, q_job: 1 },
  ]);
  // Items 1 and 3 both name class 1, yet only item 1 is refused to this player of class 2, so the
  // kind matters too. Item 4 has no row and is refused.
  expect([1, 2, 3, 4].map(isFor)).toEqual([false, true, true, false]);
  expect([ItemUtils.GetItemQualityId(4), ItemUtils.GetItemIconId(4)]).toEqual([0, '']);
});
