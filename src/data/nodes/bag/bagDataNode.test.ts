/*
 * Checks the bag node through messages, the way the game feeds it: `givenPlayer` builds a player,
 * `tell` hands over what a server would send, and `pass` lets time go by. The config tables are
 * filled by `given` with just the rows that a case needs. The cases then read the node's answers
 * on stacks, god equipment and imprint marks, or the windows that were opened.
 */
import { describe, expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ItemInfo, ValueItemInfo } from '../../../protocol/itemRecords';
import {
  ResItemAddMsg,
  ResItemChangeMsg,
  ResItemListRemoveMsg,
  ResItemRemoveMsg,
  ResLoginAllValueItemsMsg,
  ResRonglianResultMsg,
  ResTruncheonMarkActiveMsg,
  ResTruncheonMarkInfoMsg,
  ResValueItemChangeMsg,
  TruncheonMarkBean,
} from '../../../protocol/items';
import { ResSglGodElfsMsg } from '../../../protocol/zoneFight';
import { SglZoneFightAffectAttInfo, SglZoneGodElfGroup, SglZoneMark } from '../../../protocol/zoneRecords';
import { q_imprint, q_imprintlevel, q_office } from '../../config/achieveProtoManager';
import { q_godequip } from '../../config/gods/godEquipTables';
import { q_item } from '../../config/itemTables';

/**
 * Takes plain numbers and turns the id into a bigint, as the bag compares ids with `===` and 1 is
 * not 1n.
 */
const stack = (itemId: number, itemModelId: number, num = 1) =>
  new ItemInfo({ itemId: BigInt(itemId), itemModelId, num });

describe('the bag', () => {
  it('follows the messages about its stacks', () => {
    const { data, tell } = givenPlayer({ items: [stack(1, 10), stack(2, 20), stack(3, 30)] });
    // Stack 4 is added twice and must end as one stack of 7. A count of 0 takes stack 2 out, and
    // for the unknown stack 9 it must not put an empty one in.
    tell(
      new ResItemAddMsg({ item: stack(4, 40) }),
      new ResItemAddMsg({ item: stack(4, 40, 7) }),
      new ResItemChangeMsg({ item: stack(1, 10, 5) }),
      new ResItemChangeMsg({ item: stack(2, 20, 0) }),
      new ResItemChangeMsg({ item: stack(9, 90, 0) }),
    );
    expect(data.BagPack).toEqual([stack(1, 10, 5), stack(3, 30), stack(4, 40, 7)]);
    // The unknown id 8 must do no harm beside the known one.
    tell(new ResItemRemoveMsg({ itemId: 3n }), new ResItemListRemoveMsg({ itemIds: [1n, 8n] }));
    expect(data.BagPack).toEqual([stack(4, 40, 7)]);
  });

  it('tells once of a burst, and warns when it gets full', () => {
    const items = Array.from({ length: 94 }, (_, i) => stack(i + 1, 10));
    const { data, tell, pass } = givenPlayer({ items, cellnum: 100 });
    let notices = 0;
    data.onChangeBagPack.add(null, () => notices++);
    // This makes 95 stacks in 100 cells, so 5 cells are free where 10 are wanted: 95 + 10 - 100 =
    // 5, the number expected below.
    tell(new ResItemAddMsg({ item: stack(100, 10) }));
    pass(50);
    // Even a removal that finds nothing starts the wait anew. That is why 100 ms after the first
    // message there is still no notice, and 50 ms later there is one for both.
    tell(new ResItemRemoveMsg({ itemId: 999n }));
    pass(50);
    expect(notices).toBe(0);
    pass(50);
    expect([notices, data.RPData.getData().get(102)]).toEqual([1, 5]);
  });

  it('counts value items by their model', () => {
    const { data, tell } = givenPlayer();
    const item = (itemMId: number, num: number) => new ValueItemInfo({ itemMId, num });
    // The login list sets model 1 to 1. The first change replaces that entry, and the second finds
    // no model 5 and appends it.
    tell(
      new ResLoginAllValueItemsMsg({ infos: [item(1, 1)] }),
      new ResValueItemChangeMsg({ info: item(1, 2) }),
      new ResValueItemChangeMsg({ info: item(5, 3) }),
    );
    expect(data.bagValueItems).toEqual([item(1, 2), item(5, 3)]);
  });

  it('shows what smelting brought, if it worked', () => {
    const { tell, opened } = givenPlayer();
    // The failed attempt brings items too, so it is `success` that must keep the window shut, not
    // an empty list.
    tell(new ResRonglianResultMsg({ success: 0, items: [stack(1, 10)] }));
    tell(new ResRonglianResultMsg({ success: 1, items: [stack(1, 10, 3)] }));
    expect(opened).toEqual([['showItems', [[10, 3, 1]]]]);
  });
});

describe('god equipment', () => {
  function givenPieces() {
    const piece = { q_type: 17, q_sell_price: 10 };
    // Id, model and count are the same number here, so the stack of model 4 holds 4 pieces. Model
    // 99 has no row in `q_item` and must be passed over.
    const items = [1, 2, 3, 4, 5, 6, 99].map(id => stack(id, id, id));
    const player = givenPlayer({ items });
    given(q_item, [
      { ...piece, q_id: 1, q_kind: 5, q_quality: 4, q_star: 2 },
      { ...piece, q_id: 2, q_kind: 5, q_quality: 5, q_star: 1 },
      { ...piece, q_id: 3, q_kind: 5, q_quality: 5, q_star: 3 },
      { ...piece, q_id: 4, q_kind: 1, q_quality: 3, q_star: 1 },
      { ...piece, q_id: 5, q_kind: 1, q_quality: 3, q_star: 2 },
      { q_id: 6, q_kind: 1, q_quality: 3, q_star: 1 },
    ]);
    // Only model 5 has a grade; the others count as 0 and fall back on their model numbers.
    given(q_godequip, [{ q_Id: 5, q_grade: 50 }]);
    return player.data.BagData;
  }
  const ids = (items: readonly ItemInfo[]) => items.map(item => item.itemModelId);

  it('is listed by part, the best first or last', () => {
    const bag = givenPieces();
    // Kind 5 goes by quality, then stars: 3 and 2 share quality 5, and 3 has more stars. Kind 1
    // goes by grade, so 5 leads, and order 0 turns that round.
    expect(ids(bag.getGodEquipList(5))).toEqual([3, 2, 1]);
    expect(ids(bag.getGodEquipList(1))).toEqual([5, 4]);
    expect(ids(bag.getGodEquipList(1, 0))).toEqual([4, 5]);
    expect(ids(bag.getGodEquipList())).toEqual([5, 1, 2, 3, 4]);
  });

  // Every piece sells for 10, so gold is ten times the count. In the first row the stacks of 4 and
  // 5 pieces make 9, and so 90.
  it.each([
    [1, [1, 2], [3], [4, 5], 90],
    [1, [1], [3], [4], 40],
    [2, [1, 2, 3], [4, 5], [1, 2, 3], 60],
    [0, [1], [3, 5], [2, 4], 60],
  ])('sells at one touch: type %i, stars %j, qualities %j', (type, stars, qualities, sold, gold) => {
    const info = givenPieces().getOneKeySellInfo(type, stars, qualities);
    expect([ids(info.equips), info.getGold, info.sellEquipsNum]).toEqual([sold, gold, gold / 10]);
  });
});

describe('imprint marks', () => {
  const mark = (pos: number, level: number) => new TruncheonMarkBean({ pos, level });

  it('may be activated or raised', () => {
    const { data, tell } = givenPlayer({ guanzhiLv: 3, items: [stack(1, 70, 2)] });
    given(q_item, [{ q_id: 70 }]);
    // At office level 3 the first position is open and the second is not. The third has no
    // `q_open`, so it never shows a point.
    given(q_imprint, [{ q_id: 1, q_open: 3 }, { q_id: 2, q_open: 4 }, { q_id: 3 }]);
    given(q_imprintlevel, [
      { q_id: 1, q_upgrate1: '70,2', q_power1: 5 },
      { q_id: 2, q_upgrate1: '70,3', q_power1: 9 },
      { q_id: 3, q_upgrate1: '70,1' },
    ]);
    given(q_office, [{ q_id: 3, q_power: 100 }]);
    const bag = data.BagData;
    const points = () => [1, 2, 3].map(position => bag.hasMarkRP(position));
    expect([points(), bag.canDressEquip(1), bag.markRP]).toEqual([[true, false, false], true, true]);

    tell(new ResTruncheonMarkActiveMsg({ mark: mark(1, 1) }));
    // Raising from level 1 costs two of item 70, which the player has. The power is 100 of the
    // office and 5 of the mark.
    expect([points()[0], bag.canDressEquip(1), bag.officialPower]).toEqual([true, false, 105]);
    tell(new ResTruncheonMarkInfoMsg({ marks: [mark(1, 2)] }));
    // Level 2 asks for three and the player has two, so the point goes out.
    expect([points()[0], bag.officialPower, data.CharactorInfo.totalMarkLv]).toEqual([false, 109, 2]);
    tell(new ResTruncheonMarkInfoMsg({ marks: [mark(1, 3)] }));
    // One of item 70 would be enough for the price in row 3, but that level is the highest.
    expect(points()[0]).toBe(false);
  });

  it('of the last opponent count in fights', () => {
    const { data, tell } = givenPlayer();
    given(q_imprintlevel, [{ q_id: 1, q_attrs1: '2,10;10,5', q_attrs2: '2,7' }]);
    const marks = [1, 2].map(pos => new SglZoneMark({ pos, level: 1 }));
    const affectAttInfo = new SglZoneFightAffectAttInfo({ marks });
    tell(new ResSglGodElfsMsg({ groups: [new SglZoneGodElfGroup({ affectAttInfo })] }));
    // Both marks grant attribute 2, and their values are added up: 10 + 7 = 17.
    expect(data.BagData.fightImprintAttributes(false)).toMatchObject([
      { id: 2, value: 17 },
      { id: 10, value: 5 },
    ]);
    expect(data.BagData.fightImprintAttributes()).toEqual([]);
  });
});
