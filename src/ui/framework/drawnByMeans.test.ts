/*
 * Checks that a screen draws again just the parts whose counts have changed. The Prices screen
 * asks about the wood in its refresh, about the stone in a part of its own and about one item in
 * each list row, and it notes in drawn what has run. The tests tell a client about changes in the
 * bag, let time pass, and compare the notes and the texts on the screen.
 */
import { beforeEach, expect, test } from 'vitest';
import { given } from '../../../test/given';
import { givenPlayer } from '../../../test/givenPlayer';
import { inBag } from '../../data/config/itemProtoManager';
import { q_item } from '../../data/config/itemTables';
import { definePackage } from '../../platform/kit/package';
import { stage } from '../../platform/node';
import { ItemInfo } from '../../protocol/itemRecords';
import { ResItemChangeMsg, ResItemRemoveMsg } from '../../protocol/items';
import { createCommand } from './composite';
import { dialog } from './dialog';
import { drawByMeans } from './drawnByMeans';
import { layout } from './layout';
import { offerUI } from './system/offerUI';

const Test = definePackage('TestPrices', 'testprices', {
  Row: { size: [100, 50], children: [['n0', 'text']] },
  Prices: {
    size: [300, 400],
    children: [
      ['n0', 'text'],
      ['n1', 'text'],
      ['n2', 'list', { w: 100, h: 100, item: 'TestPrices/Row' }],
    ],
  },
});
declare module '../../platform/kit/package' {
  interface Packages {
    TestPrices: typeof Test;
  }
}
const View = layout(Test, 'Prices', { wood: 'm_n0', stone: 'm_n1', list: 'm_n2' });

const [WOOD, STONE, IRON] = [1, 2, 3];
/**
 * One number serves as the id of the stack and of the item, so that a removal can name WOOD
 * itself.
 */
const stack = (item: number, num: number) => new ItemInfo({ itemId: BigInt(item), itemModelId: item, num });

let client: ReturnType<typeof givenPlayer>;
let prices: Prices;
let drawn: string[];

class Prices extends dialog(View) {
  override initLogic() {
    this.ui.list.rows<number>((item, row) => {
      drawn.push(`row ${item}`);
      row.m_n0.text = `${inBag(item)}`;
    });
  }

  override refresh() {
    const { wood, stone, list } = this.ui;
    drawn.push('all');
    wood.text = `${inBag(WOOD)}`;
    drawByMeans(stone, () => {
      drawn.push('stone');
      stone.text = `${inBag(STONE)}`;
    });
    list.items = [STONE, IRON];
  }

  get look() {
    const { wood, stone, list } = this.ui;
    return [wood.text, stone.text, ...[0, 1].map(row => list.rowOf(row)?.m_n0.text)].join();
  }
}

beforeEach(() => {
  client = givenPlayer({ items: [stack(WOOD, 10), stack(STONE, 20), stack(IRON, 30)] });
  given(q_item, [{ q_id: WOOD }, { q_id: STONE }, { q_id: IRON }]);
  offerUI();
  stage.removeChildren();
  prices = createCommand(Prices);
  stage.add(prices.View!);
  drawn = [];
  prices.refresh();
  // Forgets the first drawing, so that the tests see only what is drawn again.
  drawn = [];
});

const change = (...messages: (ResItemChangeMsg | ResItemRemoveMsg)[]) => {
  client.tell(...messages);
  client.pass(200);
};

test('what shows a count is drawn again when that changes, and nothing else', () => {
  expect(prices.look).toBe('10,20,20,30');
  change(new ResItemChangeMsg({ item: stack(STONE, 5) }));
  expect([prices.look, drawn]).toEqual(['10,5,5,30', ['stone', 'row 2']]);
  // Wood is asked about in refresh itself, so the whole screen is drawn. That renews the stone
  // part and the rows on the way, along with what they ask about, so none of them is drawn a
  // second time.
  change(new ResItemRemoveMsg({ itemId: BigInt(WOOD) }));
  expect([prices.look, drawn.slice(2)]).toEqual(['0,5,5,30', ['all', 'stone', 'row 2', 'row 3']]);
});

test('nothing is drawn for a screen that has gone, nor for what a row showed before', () => {
  // biome-ignore lint/complexity/useLiteralKeys: it isn't public
  const { list } = prices['ui'];
  // The row that showed the stone now shows wood, and nothing asks about iron any more.
  list.items = [WOOD];
  drawn = [];
  change(new ResItemChangeMsg({ item: stack(IRON, 5) }));
  expect(drawn).toEqual([]);
  prices.View!.removeSelf();
  change(new ResItemChangeMsg({ item: stack(WOOD, 5) }));
  expect(drawn).toEqual([]);
});
