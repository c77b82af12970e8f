/*
 * Tests how `ExchangeLists` draws requirements and rewards, and how it keeps up with the player's
 * bag. The tests write choices straight into `_selectData` and `_selectItem` instead of going
 * through a dialog, then read the drawn rows or the entries. News from the server comes through
 * `tell`.
 */
import { expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { givenGods } from '../../../../test/givenGods';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_god } from '../../../data/config/godTables';
import { q_item } from '../../../data/config/itemTables';
import { WidgetType } from '../../../data/nodes/activities/activityKinds';
import { createView } from '../../../platform/kit/build';
import { WidgetInfo } from '../../../protocol/activities';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ResItemListRemoveMsg, ResItemRemoveMsg } from '../../../protocol/items';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { Overlay } from '../../framework/icons/overlay';
import { partsOf } from '../../framework/icons/parts';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { SelectType } from './exchangeEntries';
import { ExchangeLists } from './exchangeLists';

// A positive count is meant for each chosen piece, so 2 becomes 2 × 10 = 20. A negative one
// doesn't grow with the stack: -3 only loses its sign.
test.each([
  [undefined, ['-3', '2']],
  [10, ['3', '20']],
])('with a stack of %s chosen, the rewards show %j', (num, counts) => {
  givenClient();
  given(q_item, [{ q_id: 7, q_icon_id: 'gem' }]);
  const list = createView(PageNewActivity, 'body_11').m_n3;
  const exchange = new ExchangeLists(() => {});
  exchange.showRewards(new WidgetInfo({ type: WidgetType.rewards, params: ['1,7,-3', '1,7,2'] }), list);
  if (num) exchange._selectItem = new ItemInfo({ num });
  // The stack was set after the rewards were shown, so the rows have to be drawn again to take it
  // in.
  list.redraw();
  expect(counts.map((_, i) => partsOf(list.rowOf(i)!).m_item_num?.text)).toEqual(counts);
});

// The server has two messages for this, and each must release the choice. The second also names a
// stack that wasn't chosen.
test.each([
  ['one stack', new ResItemRemoveMsg({ itemId: 5n })],
  ['several stacks', new ResItemListRemoveMsg({ itemIds: [4n, 5n] })],
])('what was chosen is no longer offered once %s left the bag', (_, news) => {
  const { tell } = givenPlayer();
  given(q_item, [{ q_id: 7, q_icon_id: 'gem' }]);
  const list = createView(PageNewActivity, 'body_11').m_n2;
  const exchange = new ExchangeLists(() => {});
  exchange.showRequirements(new WidgetInfo({ type: WidgetType.itemsWanted, params: ['7,1'] }), list);
  // Held across the message on purpose: the exchange must reset this very entry, not just put a
  // new one in its place.
  const [entry] = exchange._selectData;
  Object.assign(entry, { LongId: [5n], num: 1 });
  tell(news);
  expect(entry).toMatchObject({ LongId: undefined, num: 0 });
});

// No choice has been made in either case, so the overlay depends on the bag alone: one piece is
// needed, and the player has 10 or none.
test.each([
  { owned: 10, overlay: Overlay.add },
  { owned: 0, overlay: Overlay.done },
])('who has $owned and has chosen none yet sees whether he can', ({ owned, overlay }) => {
  givenPlayer({ items: owned ? [new ItemInfo({ itemId: 5n, itemModelId: 7, num: owned })] : [] });
  given(q_item, [{ q_id: 7, q_icon_id: 'gem' }]);
  const list = createView(PageNewActivity, 'body_11').m_n2;
  const wanted = new WidgetInfo({ type: WidgetType.itemsWanted, params: ['7,1'] });
  new ExchangeLists(() => {}).showRequirements(wanted, list);
  expect(partsOf(list.rowOf(0)!).m_other?.selectedIndex).toBe(overlay);
});

test('where any hero of an element will do, the one who is chosen is to be seen', () => {
  givenGods([{ modelId: 2, starCnt: 3 }]);
  given(q_god, [{ q_id: 2, q_troopId: 2, q_icon: 'tamsin' }]);
  const list = createView(PageNewActivity, 'body_11').m_n2;
  const exchange = new ExchangeLists(() => {});
  // In order: the kind, element 2, star 3, one hero needed, and the select type. The hero set up
  // above has that star, and his config row that element.
  const wanted = [WidgetType.heroesWanted, 2, 3, 1, SelectType.element];
  exchange.showRequirements(new WidgetInfo({ type: WidgetType.mixWanted, params: [wanted.join()] }), list);
  const face = () => partsOf(list.rowOf(0)!).m_icon?.url;
  // Before the choice the row must not show a particular hero, even though only one would fit.
  expect(face()).not.toContain('tamsin');
  Object.assign(exchange._selectData[0], { LongId: [1n], num: 1 });
  list.redraw();
  expect(face()).toContain('tamsin');
});

// Both orders are tried because the reward counts depend on a choice that belongs to the
// requirements, whichever list is filled first.
test.each(['requirements', 'rewards'])(
  'what a chosen stack brings follows it through a lost connection, if the %s come first',
  first => {
    const itemId = 5n;
    const { tell } = givenPlayer({ items: [new ItemInfo({ itemId, itemModelId: 7, num: 10 })] });
    given(q_item, [{ q_id: 7, q_icon_id: 'gem' }]);
    const { m_n2: wanted, m_n3: rewards } = createView(PageNewActivity, 'body_11');
    const exchange = new ExchangeLists(() => {});
    // Empties the exchange and fills both lists anew, as a repeated display would, then gives the
    // count on the first reward. The choice has to outlast this.
    const show = () => {
      exchange.empty();
      const showRewards = () =>
        exchange.showRewards(new WidgetInfo({ type: WidgetType.rewards, params: ['1,7,2'] }), rewards);
      if (first === 'rewards') showRewards();
      exchange.showRequirements(new WidgetInfo({ type: WidgetType.itemsWanted, params: ['7,1'] }), wanted);
      if (first !== 'rewards') showRewards();
      return partsOf(rewards.rowOf(0)!).m_item_num?.text;
    };
    show();
    Object.assign(exchange._selectData[0], { LongId: [itemId], num: 10 });
    exchange._selectItem = new ItemInfo({ itemId, num: 10 });
    // Each of the 10 chosen pieces brings 2, which makes 20.
    expect(show()).toBe('20');
    exchange.rest();
    // The same stack comes back with 4 pieces, while the choice was made with 10. The next display
    // must therefore count by the new bag: 4 × 2 = 8.
    tell(new ResMyPlayerInfoMsg({ items: [new ItemInfo({ itemId, itemModelId: 7, num: 4 })] }));
    expect(show()).toBe('8');
  },
);
