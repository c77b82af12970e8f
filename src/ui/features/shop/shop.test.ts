/*
 * Tests the shop from the request to the purchase: its cards, the countdown, presses on goods, the
 * windows for amounts and terms, and the question before a refresh. Tables are filled anew before
 * each test, and givenShop adds a player and a view on the stage. The tests play both sides:
 * performDisplay stands for the frame that shows a tab, and tell for the server. An answer is
 * therefore followed by another performDisplay before the cards are checked.
 */
import { beforeEach, expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_item } from '../../../data/config/itemTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_shop_desc } from '../../../data/config/shopPages';
import { q_shop, q_shop_rule } from '../../../data/config/shopProtoManager';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { stage } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ResItemChangeMsg } from '../../../protocol/items';
import {
  ReqBuyItemMsg,
  ReqShopInfoMsg,
  ResShopInfoMsg,
  ShopDynItemInfo,
  ShopItemInfo,
} from '../../../protocol/shop';
import { createCommand } from '../../framework/composite';
import type { DialogWindowVO } from '../../framework/dialogVo';
import { discountText } from '../../framework/utils/itemTexts';
import { ItemBatchHandleTips } from '../items/itemBatchHandleTips';
import { FreshPage } from './freshPage';
import type { GoodsCell } from './goodsCell';
import { Shop } from './shop';
import { ShopBuyChoose } from './shopBuyChoose';
import { batchHandleBuy } from './shopUtils';

const GOLD = -1;
const bread = 7;
/**
 * Goods of shop 2 for 100 gold. What is passed as more comes last and so wins over these values.
 */
const goods = (q_id: number, more: object) => ({
  q_id,
  q_type: 2,
  q_item_id: bread,
  q_cost_id: GOLD,
  q_price: 100,
  q_end_level: 99,
  ...more,
});

beforeEach(() => {
  // The stage is shared, so views left by the test before have to go.
  stage.removeChildren();
  given(q_item, [
    { q_id: bread, q_name: 'Bread' },
    { q_id: GOLD, q_name: 'Gold' },
  ]);
  // The fifth field is the shop: tab 0 leads to shop 2 and tab 1 to shop 6.
  given(q_shop_desc, [{ q_id: 1, q_desc: 'Market,a.png,Market,0,2,120|Arena,b.png,Arena,0,6,122' }]);
  given(q_shop_rule, [{ q_id: 2, q_renew_type: 1, q_manual: 0 }]);
  // Each text has three wordings, and the tests expect the middle one for shop 2.
  given(q_lang, [
    { q_id: '106303', q_text: 'gone|gone today|gone', q_isArr: 1 },
    { q_id: '106304', q_text: 'left|left today|left', q_isArr: 1 },
  ]);
  // The player of givenShop has level 10, so the third is just within his reach and the fourth
  // just beyond it.
  given(q_shop, [
    goods(1, { q_buy_limit: 5, q_order: 1 }),
    goods(2, { q_buy_limit: 1, q_order: 2 }),
    goods(3, { q_need_level: 10, q_order: 3 }),
    goods(4, { q_need_level: 11, q_order: 4 }),
  ]);
});

function givenShop() {
  // 250 gold pays for two pieces at 100 but not for three.
  const player = givenPlayer({ level: 10, gold: 250 });
  const shop = createCommand(Shop);
  stage.add(shop.View!);
  // Read anew with each call, since the cards change as the shop is displayed.
  const cells = () => (shop.View as unknown as { m_listBuy: { children: GoodsCell[] } }).m_listBuy.children;
  // The server's word on shop 2: other goods in five seconds, three of the first goods bought, and
  // the single piece of the second gone.
  const answer = () =>
    player.tell(
      new ResShopInfoMsg({
        shopModelId: 2,
        refreshTime: BigInt(GameUtils.ServerTime + 5000),
        shopItems: [new ShopItemInfo({ shopId: 1, times: 3 }), new ShopItemInfo({ shopId: 2, times: 1 })],
      }),
    );
  return { ...player, shop, cells, answer };
}

test('a shop is asked for once, and shows its goods with the answer', () => {
  const { shop, cells, answer, asked, pass } = givenShop();
  shop.performDisplay(0, 0);
  // Until the answer has come there is one request and no card.
  expect([asked(ReqShopInfoMsg).length, cells().length]).toEqual([1, 0]);
  answer();
  shop.performDisplay(0, 0);
  expect(asked(ReqShopInfoMsg)).toHaveLength(1);
  // The fourth needs a higher level.
  expect(cells().map(cell => [cell.m_buy.selectedIndex, cell.m_lockTip.text])).toEqual([
    [0, ''],
    [1, 'gone today'],
    [0, ''],
  ]);
  // The countdown ends by itself, and brings the new goods.
  pass(4000);
  // Four of the five seconds have passed, so nothing new is asked yet. The next three go beyond
  // the end and must bring one request, not one for each second.
  expect(asked(ReqShopInfoMsg)).toHaveLength(1);
  pass(3000);
  expect(asked(ReqShopInfoMsg)).toHaveLength(2);
  expect((shop.View as unknown as { m_FreshText: { visible: boolean } }).m_FreshText.visible).toBe(false);
});

// A short press opens the window for buying and a long one the tips of the item. Letting go after
// the long press must not open the first as well.
test.each([
  [100, Type.ItemBatchHandleTips],
  [1200, Type.ItemInfoShowTips],
])('goods that are pressed for %i ms open dialog %i alone', (ms, dialog) => {
  const { shop, cells, answer, pass } = givenShop();
  shop.performDisplay(0, 0);
  answer();
  shop.performDisplay(0, 0);
  const opened: number[] = [];
  // Takes the place of the real sender, so the test sees which windows are asked for.
  services.sendUIMsg = (...[_, vo]) => opened.push((vo as DialogWindowVO).type);
  cells()[0].emit('press', undefined as never);
  pass(ms);
  cells()[0].emit('release', {} as never);
  expect(opened).toEqual([dialog]);
});

test('until the next tab has come, the goods of the one before are bought in their own shop', () => {
  const { shop, cells, answer } = givenShop();
  // The first round asks and gets the answer, and the second draws the goods that came with it.
  for (const tell of [answer, () => {}]) {
    shop.performDisplay(0, 0);
    tell();
  }
  // No answer for shop 6 is given, so the cards still belong to shop 2.
  shop.performDisplay(0, 1);
  const asked: unknown[] = [];
  services.sendUIMsg = (...[_, vo]) => asked.push((vo as DialogWindowVO).args);
  cells()[0].emit('press', undefined as never);
  cells()[0].emit('release', {} as never);
  // Three of five are bought and 250 gold pays for two, so two is the most.
  expect(asked).toMatchObject([{ maxNum: 2 }]);
});

test('who comes again sees goods and their refresh when the server has told them', () => {
  const { shop, cells, answer } = givenShop();
  const view = shop.View as unknown as { m_freshBt: { visible: boolean } };
  // The rule set before each test has q_manual 0, which would keep the button hidden.
  given(q_shop_rule, [{ q_id: 2, q_manual: 1 }]);
  const shown = () => [cells().length, view.m_freshBt.visible];
  const tell = () => {
    answer();
    shop.performDisplay(0, 0);
    return shown();
  };
  shop.performDisplay(0, 0);
  expect(tell()).toEqual([3, true]);
  // Taking the view off the stage and adding it again plays the player who leaves and comes back.
  shop.View!.removeSelf();
  stage.add(shop.View!);
  shop.performDisplay(0, 0);
  // The elements are worked out in order, so shown() gives the state before the answer and tell()
  // the one after it.
  expect([shown(), tell()]).toEqual([
    [0, false],
    [3, true],
  ]);
});

test('the answer for the tab before brings no free refresh of a shop that the server has yet to tell', () => {
  const { shop, cells, answer, tell } = givenShop();
  const view = shop.View as unknown as { m_freshBt: { visible: boolean } };
  given(q_shop_rule, [{ q_id: 6, q_manual: 1, q_cost_id: GOLD }]);
  shop.performDisplay(0, 0);
  shop.performDisplay(0, 1);
  // This answer is for shop 2, though the tab of shop 6 is open by now.
  answer();
  shop.performDisplay(0, 1);
  // Without the info of shop 6 the cost would count as 0, and the button would offer a refresh for
  // nothing.
  expect(view.m_freshBt.visible).toBe(false);
  tell(new ResShopInfoMsg({ shopModelId: 6, refreshCost: 20 }));
  shop.performDisplay(0, 1);
  // The table has no goods for shop 6, so its answer brings the button but no card.
  expect([view.m_freshBt.visible, cells().length]).toEqual([true, 0]);
});

test('the head shows at once what is paid with in another shop than that of the last visit', () => {
  const { shop, answer, data } = givenShop();
  shop.performDisplay(0, 0);
  answer();
  shop.performDisplay(0, 0);
  shop.View!.removeSelf();
  stage.add(shop.View!);
  shop.performDisplay(0, 1);
  // Shop 6 has not answered, yet the node must name it already, because the moneys in the head
  // follow from CurrentShopId.
  expect(data.ShopNode.CurrentShopId).toBe(6);
});

test('a price that the player cannot pay stands out until he can', () => {
  const { shop, cells, answer, data } = givenShop();
  shop.performDisplay(0, 0);
  answer();
  // Set without a message, so it is the next performDisplay that compares the price again.
  data.CharactorInfo.gold = 0;
  shop.performDisplay(0, 0);
  expect(cells()[0].m_purse.selectedIndex).toBe(1);
  data.CharactorInfo.gold = 250;
  shop.performDisplay(0, 0);
  expect(cells()[0].m_purse.selectedIndex).toBe(0);
});

test('as many can be bought as are left and the player can pay, but always one', () => {
  const { answer, opened, data } = givenShop();
  answer();
  const windows: { maxNum: number; subDesc1: string; subDesc2: string }[] = [];
  services.sendUIMsg = (...[_, dialog]) => windows.push((dialog as { args: (typeof windows)[0] }).args);
  // Three of five are bought, which leaves two, and the gold pays for just as many.
  batchHandleBuy(q_shop.get(1)!, () => 3, 2);
  Object.assign(data.CharactorInfo, { gold: 0 });
  // These goods have no limit, so there is no text about what is left. Without any gold the number
  // still does not fall below 1.
  batchHandleBuy(q_shop.get(3)!, () => 0, 2);
  expect(windows.map(({ maxNum, subDesc1, subDesc2 }) => [maxNum, subDesc1, subDesc2])).toEqual([
    [2, 'left today', '[color=#00FF00]2[/color]/5'],
    [1, null, null],
  ]);
  expect(opened).toEqual([]);
});

test.each<[string, Partial<ResShopInfoMsg>]>([
  ['a refresh has taken the goods away', { shopDynItems: [new ShopDynItemInfo({ shopId: 2 })] }],
  ['an earlier purchase has used them up', { shopItems: [new ShopItemInfo({ shopId: 1, times: 5 })] }],
])('who is asked how many he wants has nothing to answer when %s', (_, news) => {
  const { tell } = givenPlayer({ gold: 250 });
  // What such a shop sells follows from shopDynItems, so news that names only goods 2 takes goods
  // 1 away.
  given(q_shop_rule, [{ q_id: 2, q_dynamic_shop: 1 }]);
  const shop = { shopModelId: 2, shopDynItems: [new ShopDynItemInfo({ shopId: 1 })] };
  tell(new ResShopInfoMsg(shop));
  let args: unknown;
  // Keeps the arguments that batchHandleBuy sends, so the window can be opened with them below.
  services.sendUIMsg = (...[, vo]) => {
    ({ args } = vo as DialogWindowVO);
  };
  batchHandleBuy(q_shop.get(1)!, () => services.data.ShopNode.getBuyTimes(2, 1), 2);
  const { dialog } = givenDialog(ItemBatchHandleTips, args as never);
  dialog.refresh();
  // Checked before the news too, or a window that had never stayed open would pass the test.
  expect(dialog.hasParent).toBe(true);
  // The news goes over the fields of the same name. In the second case goods 1 are still on offer,
  // but five of five are bought.
  tell(new ResShopInfoMsg({ ...shop, ...news }));
  dialog.refresh();
  expect(dialog.hasParent).toBe(false);
});

test.each([
  ['en', '20%\nOFF'],
  ['fr', '-20%'],
])('eight tenths of the price read in %s as %j', (language, text) => {
  givenPlayer({}, { language });
  // The number is what remains to be paid, in tenths: 8 leaves 20% off.
  expect(discountText(8)).toBe(text);
});

test('a term costs the price that it shows, and further taps before the answer buy neither it nor another', () => {
  const { sent, connect } = givenPlayer({ gold: 60 });
  connect();
  const terms = { q_buy_7id: 37, q_now_7cost: 60, q_buy_30id: 38, q_now_30cost: 60 };
  const { part } = givenDialog(ShopBuyChoose, { ...q_shop.get(3)!, ...terms });
  const [week, month] = part('list').children;
  // The same term twice and then the other one, all before any answer, so only the first tap may
  // send a request.
  for (const term of [week, week, month]) {
    clock.step(600);
    term.emit('click', undefined as never);
  }
  // The request carries 37, the id of the term, and not 3, the id of the goods.
  expect(sent.filter(one => one instanceof ReqBuyItemMsg)).toEqual([
    new ReqBuyItemMsg({ shopModelId: 2, shopId: 37, num: 1 }),
  ]);
});

test('nobody buys a term for what he has for good, though one that ends lies before it in his bag', () => {
  // The first stack has an end in lostTime and the second has none, so looking at the first alone
  // would miss what he owns for good.
  const stacks = [{ lostTime: 9 }, {}].map(
    (more, i) => new ItemInfo({ itemId: BigInt(i + 1), itemModelId: bread, num: 1, ...more }),
  );
  const { sent } = givenPlayer({ gold: 60, items: stacks });
  const { part } = givenDialog(ShopBuyChoose, { ...q_shop.get(3)!, q_buy_7id: 37, q_now_7cost: 60 });
  clock.step(600);
  part('list').children[0].emit('click', undefined as never);
  expect(sent.filter(one => one instanceof ReqBuyItemMsg)).toEqual([]);
});

test('a window of terms that is open says so when what it sells has come for good', () => {
  const { tell } = givenPlayer();
  const { part } = givenDialog(ShopBuyChoose, { ...q_shop.get(3)!, q_buy_7id: 37, q_now_7cost: 60 });
  const says = () => (part('desp') as unknown as TextField).text.includes(lang('yoursForGood'));
  expect(says()).toBe(false);
  // Without a lostTime the item is his for good.
  tell(new ResItemChangeMsg({ item: new ItemInfo({ itemId: 1n, itemModelId: bread, num: 1 }) }));
  // The clock moves on before the text is read, so the window has time to renew it.
  clock.step(600);
  expect(says()).toBe(true);
});

test('the question before a refresh closes when an earlier one has changed the price that it names', () => {
  const { tell } = givenPlayer();
  const told = (refreshCost: number) => tell(new ResShopInfoMsg({ shopModelId: 2, refreshCost }));
  told(0);
  // Opened while the refresh costs nothing, so 0 is the price that the window remembers.
  const { dialog } = givenDialog(FreshPage, { shopId: 2, shopRule: q_shop_rule.get(2)!, msg: 'For free?' });
  // The same price again must leave the window open; only the change to 20 closes it.
  told(0);
  expect(dialog.hasParent).toBe(true);
  told(20);
  expect(dialog.hasParent).toBe(false);
});
