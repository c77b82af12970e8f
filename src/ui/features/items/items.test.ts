/*
 * Plays through the item windows in a headless client: each player gets goods, taps named nodes,
 * and the test compares what he holds, what the window says or which orders were sent. The first
 * few tests need no player and check pure functions for odds, prices and the progress bar. Most
 * others start with holding, which brings a new player as far as the open tips of his first item.
 * Answers can be slowed through outside.delay, which is shared, so the tests that raise it set it
 * back to 1.
 */
import { expect, test, vi } from 'vitest';
import { Box, Pieces } from '../../../../sandbox/content/boxes';
import { gearId, piecesOf } from '../../../../sandbox/content/gear';
import { WHETSTONE } from '../../../../sandbox/content/gearGrowth';
import { outside, play } from '../../../../test/headless';
import { shownNodes } from '../../../../test/shownNodes';
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { orders } from '../../../core/orders';
import { held } from '../../../data/config/gods/costs';
import { getRdebrisCanComposeGods } from '../../../data/config/gods/godDebris';
import { q_god_rdebris } from '../../../data/config/gods/godGrowthTables';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_shop } from '../../../data/config/shopProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { Loader } from '../../../platform/kit/loader';
import { stage } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { ReqComposeGodMsg, ReqComposeUniversalGodMsg } from '../../../protocol/gods';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ReqSellItemMsg, ResItemChangeMsg } from '../../../protocol/items';
import { GodInfoPage, GodTab } from '../../common/gods/godPage';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { getItemDialogShow00, ItemOrigin, openItemsPreviewDlg } from '../../framework/utils/itemDialogs';
import { chanceText, fineChanceText } from './odds';
import { ladderPrice, listPrice } from './prices';
import { barValue } from './proRewardPreview';

const GOLD = -1;
const DIAMONDS = -2;
const ARDAN_PIECES = 1500701001;
const STRAW_CROWN = 1500471020;
const DRAGON_SHELL = 1500630026;

/**
 * Opens the first stack of the item as if from the bag, which is what makes the use button appear.
 * The player must hold at least one.
 */
const openInBag = (itemId: number) =>
  getItemDialogShow00(ItemProtoManager.Instance.getItemByMId(itemId).itemS_s[0], { origin: ItemOrigin.bag });

/** A new player who has opened the first of these goods in his bag. */
async function holding(account: string, goods: string) {
  const player = await play({ account });
  await player.until(() => player.find('Market'), 'the city');
  await player.receive(goods);
  // parseInt stops at the comma, so of "5,3;7,1" the id 5 is opened.
  openInBag(Number.parseInt(goods, 10));
  await player.wait(500);
  // Waits after each tap, so that the windows and answers it causes are there before the next one.
  const tap = async (...taps: string[]) => {
    for (const what of taps) {
      await player.tap(what);
      await player.wait(700);
    }
  };
  return { player, tap };
}

test('odds round half up, and get a third decimal where they would read as nothing', () => {
  // 1005 of 100,000 is 1.005%, which has to round up to 1.01%; as a binary fraction 1.005 lies
  // slightly below the half, and plain toFixed would give 1.00.
  expect([chanceText(1, 3), chanceText(2, 3), chanceText(1005, 100_000), chanceText(3, 100_000)]).toEqual([
    '33.33%',
    '66.67%',
    '1.01%',
    '0.00%',
  ]);
  expect([fineChanceText(3, 100_000), fineChanceText(1, 300_000)]).toEqual(['0.003%', '0.000%']);
});

test('the last price stands for those that a list lacks', () => {
  // With one bought, the ladder gives 20 + 50 + 50 = 120. In the list the 0 counts as lacking and
  // takes the last price: 10 + 30 + 30 = 70. No list at all costs 0.
  expect([ladderPrice([10, 20, 50], 1, 3), listPrice([10, 0, 30], 3), listPrice(undefined, 3)]).toEqual([
    120, 70, 0,
  ]);
});

test.each([
  [5, 0],
  [20, 75],
  [60, 112.5],
  [101, 150],
])('a progress of %i fills the bar to %f', (current, value) => {
  // The marks at 20 and 100 lie at 75 and 150 on the bar, so 60, halfway between them, gives
  // 112.5. Below the first mark the bar is at 0, and beyond the last it stays full.
  expect(barValue([10, 20, 100], current)).toBeCloseTo(value);
});

test('pieces make one hero, also for a double tap', async () => {
  const { player, tap } = await holding('anna', `${piecesOf(1001)},65`);
  const heroes = GodDataCtrl.Instance.GodNnum;
  await tap('Reduce', 'compose');
  expect(player.text()).toContain('Choose how many first.');
  await tap('Add');
  const button = player.find('compose')!;
  // Both clicks go out in the same turn, with no time for an answer in between. That is why they
  // are emitted here and not sent through tap, which waits.
  button.emit('click', undefined as never);
  button.emit('click', undefined as never);
  await player.see('The Boy with the Big Sword');
  // One hero takes 30 pieces, so 65 leave 35. A second order would have left 5.
  expect([held(piecesOf(1001)), GodDataCtrl.Instance.GodNnum]).toEqual([35, heroes + 1]);
});

test('what an item does stands right below its values, and the preview right behind its name', async () => {
  const player = await play({ account: 'olga' });
  await player.until(() => player.find('Market'), 'the city');
  // The function it gives searches anew at each call, so the figures of one item must be read
  // before the next is opened.
  const look = async (itemId: number) => {
    getItemDialogShow00(new ItemInfo({ itemModelId: itemId }));
    await player.wait(500);
    return (name: string) => player.find(name) as TextField;
  };
  const hat = await look(STRAW_CROWN);
  const values = hat('basicText');
  // Two lines of values give 2 * 28 + 60 = 116. The gap of 11 is the 5 below the values plus the 6
  // above the title of the use text.
  expect([hat('Basic').height, hat('MUse').y - (values.y + values.height)]).toEqual([116, 11]);
  const box = await look(Box.lucky);
  // Leaves out the scale of the name, which holds as long as the name fits its width and stays at
  // scale 1.
  expect(box('preview').x).toBe(box('ItemName').x + box('ItemName').textWidth);
});

test('who has no room for another hero finds nothing over the page that makes room', async () => {
  const { tap } = await holding('veteran', `${piecesOf(1001)},65`);
  // With a limit of 0 there is no room, however many heroes the account has.
  const room = vi.spyOn(GodDataCtrl.Instance, 'godBagMax', 'get').mockReturnValue(0);
  await tap('compose', 'Recycle');
  room.mockRestore();
  const { pageInShowUIType } = DisplayLayerManager.Instance;
  expect([pageInShowUIType, services.uiSystem.getOpeningDialogs().length]).toEqual([PageUIType.airship, 0]);
});

test('nor does whoever looks at the dragon that some window offers find it over the dragon’s page', async () => {
  const player = await play({ account: 'veteran' });
  // Two windows are open before the tap: this one and the tips. Both have to be gone when the
  // dragon page shows.
  openItemsPreviewDlg(null, [{ itemModelId: DRAGON_SHELL, num: 1 }]);
  getItemDialogShow00(new ItemInfo({ itemModelId: DRAGON_SHELL }));
  await player.taps('preview');
  await player.wait(700);
  const { pageInShowUIType } = DisplayLayerManager.Instance;
  expect([pageInShowUIType, services.uiSystem.getOpeningDialogs().length]).toEqual([PageUIType.dragons, 0]);
});

test('shards make an artifact', async () => {
  const { tap } = await holding('ben', `${Pieces.amulet},45`);
  await tap('Add', 'Add', 'compose');
  // Two artifacts from 45 shards with 5 left means 20 apiece. A third would need 60, so the count
  // has to stop at 2 in spite of the second Add.
  expect([held(Pieces.amulet), held(gearId(5, 3))]).toEqual([5, 2]);
});

test('of a gift the player takes what he ticks, no less and no more than it allows', async () => {
  const { player, tap } = await holding('cleo', `${Box.smiths},3`);
  await tap('Add', 'QD');
  expect(player.text()).toContain('You open 2 at once. The amounts are for all of them.');
  expect(player.text()).toContain('200');
  // The first tap on button comes with one choice ticked and must not open the gift, or the later
  // choices would find no window. choice0 is then the third, which the limit of 2 refuses.
  await tap('choice3', 'button', 'choice1', 'choice0');
  expect(player.text()).toContain('No more than 2.');
  await tap('button');
  // One box is left of three. The refused choice brings nothing, and the amounts of the other two
  // cover both opened boxes.
  expect([Box.smiths, gearId(1, 1), gearId(2, 1), gearId(4, 1)].map(held)).toEqual([1, 0, 18, 18]);
});

test('how many the player has chosen stays when an earlier order uses up some of the others', async () => {
  const { player, tap } = await holding('emil', `${Box.lucky},10`);
  await tap('Reduce', 'Reduce');
  const stack = ItemProtoManager.Instance.getItemByMId(Box.lucky).item_s!;
  // Delivers a stack of 9 straight to the client, as if an earlier order had used one box while
  // the window is open.
  orders.deliver(new ResItemChangeMsg({ item: new ItemInfo({ ...stack, num: 9 }) }));
  await player.wait(100);
  await tap('QD');
  // Two left of ten means that eight were opened, which is what two taps on Reduce leave of ten. A
  // count reset to the new stack would have opened more.
  expect(held(Box.lucky)).toBe(2);
});

test('how many heroes the player wants to make stays when more pieces come from elsewhere', async () => {
  const { player, tap } = await holding('elmo', `${ARDAN_PIECES},120`);
  await tap('Add');
  await player.receive(`${ARDAN_PIECES},5`);
  await player.wait(100);
  await tap('compose');
  // The order itself is checked, as its num shows the chosen count directly: 2 after one Add, also
  // with 125 pieces.
  expect(player.sent(ReqComposeGodMsg)).toMatchObject([{ num: 2 }]);
});

test('no more pieces are offered for sale than an earlier order has left', async () => {
  const { player, tap } = await holding('finn', `${ARDAN_PIECES},20`);
  await tap('Sell');
  const stack = ItemProtoManager.Instance.getItemByMId(ARDAN_PIECES).item_s!;
  orders.deliver(new ResItemChangeMsg({ item: new ItemInfo({ ...stack, num: 2 }) }));
  await player.wait(100);
  // Three taps on Add would go past 2, so the order shows whether the bar has taken over the
  // smaller stack. n101 is the sell button.
  await tap('Add', 'Add', 'Add', 'n101');
  expect(player.sent(ReqSellItemMsg)).toMatchObject([{ count: 2 }]);
});

test('the wheel gives its free prize, then one for diamonds, and takes no taps while it runs', async () => {
  const { player, tap } = await holding('dora', `${Box.wheel},1;${DIAMONDS},200`);
  // Taken before the first draw, so the differences below cover both the free draw and the paid
  // one.
  const [gold, diamonds] = [held(GOLD), held(DIAMONDS)];
  await tap('QD', 'freeButton');
  closeDialogByType(Type.GetGiftTip);
  await player.wait(1500);
  // The second tap falls while the wheel is still running.
  await tap('button', 'button');
  await player.wait(6000);
  // 20 diamonds are the price of one draw; had the second tap counted, 40 would be gone.
  expect([held(GOLD) - gold, diamonds - held(DIAMONDS)]).toEqual([10_000, 20]);
  expect(player.text()).toContain('Draws left: 7');

  // An answer that takes longer than the player's patience brings the prize all the same.
  closeDialogByType(Type.GetGiftTip);
  // Slows the answer down so that the wheel's window is closed before it arrives. The prize must
  // then come without that window.
  outside.delay = 120;
  await tap('button');
  closeDialogByType(Type.RotateRewardBoxDlg);
  await player.until(() => GameUtils.dialogWindow?.hasShowingByWindowType(Type.GetGiftTip), 'the prize');
  outside.delay = 1;
});

test('a wheel that is still open comes back with the bag, and nowhere else', async () => {
  const { player, tap } = await holding('dana', `${Box.wheel},1`);
  await tap('QD');
  const isShown = () => !!GameUtils.dialogWindow?.hasShowingByWindowType(Type.RotateRewardBoxDlg);
  closeAll();
  await player.open(PageUIType.bag);
  await player.until(isShown, 'the wheel');
  closeAll();
  outside.delay = 20;
  // The answer is now slow enough for the bag to be closed again before it comes.
  await player.open(PageUIType.bag);
  closeAll();
  // A wait this long gives a late answer time to bring the wheel up, so its absence means
  // something.
  await player.wait(3000);
  outside.delay = 1;
  expect(isShown()).toBe(false);
});

test('wishing pieces stay with a player for whom they have no hero', async () => {
  const { player, tap } = await holding('elsa', `${Pieces.anyHero},50`);
  const row = q_god_rdebris.get(Pieces.anyHero)!;
  const { q_compondGodIds } = row;
  row.q_compondGodIds = '';
  // The tips are opened again because holding opened them before the row was changed.
  getItemDialogShow00(ItemProtoManager.Instance.getItemByMId(Pieces.anyHero).item_s!, {
    origin: ItemOrigin.bag,
  });
  await player.wait(500);
  await tap('compose');
  // The row belongs to a table that the other tests read too. It is put back before the
  // expectations, since a failing one would end the test here.
  row.q_compondGodIds = q_compondGodIds;
  expect(player.sent(ReqComposeUniversalGodMsg)).toEqual([]);
  expect(player.text()).toContain(lang('noChoice'));
});

test('wishing pieces and an invitation bring the hero that the player chooses', async () => {
  const { player, tap } = await holding('emil', `${Pieces.anyHero},50;${Box.heroes},1`);
  const models = () => GodDataCtrl.Instance.GodPicInfos.map(god => god.modelId);
  const before = models().length;
  // Takes the second hero of the list, which belongs to choice1 below, as choices count from 0. He
  // must not be owned yet, or finding him at the end would prove nothing.
  const [, chosen] = getRdebrisCanComposeGods(q_god_rdebris.get(Pieces.anyHero)!);
  expect(models()).not.toContain(chosen);
  await tap('compose', 'choice1', 'sure');
  // A new day doesn't change the choice.
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  // Choosing alone costs nothing: the 50 pieces are spent by the second tap on compose.
  expect(held(Pieces.anyHero)).toBe(50);
  await tap('compose');
  expect([held(Pieces.anyHero), models().length]).toEqual([0, before + 1]);
  expect(models()).toContain(chosen);
  getItemDialogShow00(ItemProtoManager.Instance.getItemByMId(Box.heroes).item_s!, { origin: ItemOrigin.bag });
  await player.wait(700);
  await tap('QD', 'choice1', 'button');
  expect([held(Box.heroes), models().length]).toEqual([0, before + 2]);
});

test('white fur makes a skin', async () => {
  const { tap } = await holding('fay', `${Pieces.fox},12`);
  await tap('compose');
  // One skin takes 10 of the 12 pieces. The whole list is compared, so no other skin may have come
  // along.
  expect([held(Pieces.fox), services.data.SkinData.skinValues.map(skin => skin.modelId)]).toEqual([
    2,
    [8201],
  ]);
});

test('a skin that comes late leaves the window about other pieces open', async () => {
  const { player, tap } = await holding('fiona', `${Pieces.fox},12;${Pieces.amulet},45`);
  // The skin has to arrive after its own window was closed and the one about the amulet opened.
  outside.delay = 30;
  await tap('compose', 'Close');
  openInBag(Pieces.amulet);
  await player.until(() => services.data.SkinData.skinValues.length, 'the skin');
  outside.delay = 1;
  // Leaves time for the arrival of the skin to close a window by mistake before the check.
  await player.wait(500);
  expect(GameUtils.dialogWindow?.hasShowingByWindowType(Type.DebrisComposeDlg)).toBe(true);
});

test('a card of idle time pays what it shows, one by one unless the player wants more', async () => {
  const { player, tap } = await holding('gus', `${Box.idle},3`);
  // The text is read before the card is used, because it is the promise that the gold received is
  // compared with.
  const [gold, shown] = [held(GOLD), player.text()];
  await tap('QD');
  expect(held(Box.idle)).toBe(2);
  // The gold gained must be the very number the tips showed, with a plus before it.
  expect(shown).toContain(`+${held(GOLD) - gold}`);
});

test('what the player puts on makes his heroes stronger, and stays his', async () => {
  const { player, tap } = await holding('gina', `${STRAW_CROWN},1`);
  const power = () => GodDataCtrl.Instance.getMaxPowerGod(1)?.fightPower ?? 0;
  const before = power();
  await tap('QD');
  expect(player.text()).toContain('You wear it now: Straw crown.');
  expect(power()).toBeGreaterThan(before);
  // Wearing the crown doesn't use it up, which is why it can be opened from the bag again below.
  expect(held(STRAW_CROWN)).toBe(1);
  openInBag(STRAW_CROWN);
  await player.wait(500);
  await tap('QD');
  expect(player.text()).toContain('You wear it already.');
});

test('what was bought for a week says when it ends, and nobody buys a term for what he has for good', async () => {
  const crown = q_shop.values().find(({ q_item_id }) => q_item_id === STRAW_CROWN)!;
  const { player, tap } = await holding('gwen', `${Box.idle},1`);
  await player.receive(`${DIAMONDS},3000`);
  const buyWeek = async () => {
    closeAll();
    openDialog(Type.ShopBuyChoose, crown);
    await player.wait(700);
    await tap('150');
  };
  await buyWeek();
  await tap('QD');
  closeAll();
  await player.open(PageUIType.bag);
  // Finds the crown in the bag by the url of its icon. The tap goes to the node around that icon.
  const icon = shownNodes(stage).find(
    node => node instanceof Loader && node.url === itemIconUrl(STRAW_CROWN),
  );
  await player.tap(icon!.parent!);
  await player.see('Use');
  // Moments after the purchase a little less than seven days remain, hence 6 days and 23:59.
  expect(player.text()).toContain('Ends in 6d23:59');
  await player.receive(`${STRAW_CROWN},1`);
  // Read after the first purchase, so an unchanged amount shows that the second one was refused
  // before it cost anything.
  const diamonds = held(DIAMONDS);
  await buyWeek();
  expect(player.text()).toContain('You have it for good already.');
  expect(held(DIAMONDS)).toBe(diamonds);
});

test('the way to the shop leads there', async () => {
  const { player, tap } = await holding('hana', `${Box.lucky},1`);
  await tap('goBtn');
  await player.until(() => player.find('Shops'), 'the shop');
});

test("a whetstone leads to the strongest hero's equipment, and so does a link to that page", async () => {
  const { player, tap } = await holding('hugo', `${WHETSTONE},1`);
  await tap('QD');
  await player.until(() => player.find('equip'), 'the equipment');
  // The page must be about the player's strongest hero, the same one that getMaxPowerGod puts
  // first.
  expect(GodInfoPage.Instance?.godInfo?.godId).toBe(GodDataCtrl.Instance.getMaxPowerGod(1)?.godId);

  closeDialogByType(Type.GodInfoPage);
  await player.until(() => !player.find('equip'), 'the page to close');
  // The sandbox has no function with that page.
  const isOpen = vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockReturnValue(true);
  openPage(PageUIType.godInfo, GodTab.Equip);
  await player.until(() => player.find('equip'), 'the equipment again');
  // The hero's window opens by itself here, with no page counted as open beneath it.
  expect(services.uiSystem.hasOpeningPage()).toBe(false);

  closeDialogByType(Type.GodInfoPage);
  await player.open(PageUIType.bag);
  openPage(PageUIType.godInfo, GodTab.Equip);
  await player.until(() => player.find('equip'), 'the equipment over the bag');
  isOpen.mockRestore();
  // Opened over the bag, the window must leave the bag's page in place.
  expect(services.uiSystem.hasOpeningPage(PageUIType.bag)).toBe(true);
});

test('equipment of the ticked qualities is sold at once', async () => {
  const player = await play({ account: 'ivo' });
  await player.until(() => player.find('Market'), 'the city');
  await player.receive(`${gearId(1, 1)},3;${gearId(1, 10)},1`);
  const gold = held(GOLD);
  await player.open(PageUIType.bag);
  for (const what of ['tab3', 'sellButton', 'quality1', 'quality2', 'sell']) {
    await player.tap(what);
    await player.wait(700);
  }
  // Gear of the ticked qualities is gone in full, all 3 pieces, and the other piece stays. For the
  // gold it is enough that it grew.
  expect([held(gearId(1, 1)), held(gearId(1, 10)), held(GOLD) > gold]).toEqual([0, 1, true]);
});

test('a tab counts that is tapped while the bag is still opening', async () => {
  const player = await play({ account: 'ivo' });
  const tapEquipment = async () => {
    services.sendUIMsg(UIMsgType.openPage, PageUIType.bag);
    await player.see('tab3');
    // Taps as soon as the tab is seen, without the usual wait, so the bag is still opening.
    await player.tap('tab3');
  };
  await tapEquipment();
  // Leaves the bag and repeats the whole thing, so that a second opening is covered as well as the
  // first.
  await player.taps('LeavePageBox');
  await tapEquipment();
  await player.wait(700);
  // sellButton belongs to the equipment tab, so finding it shows that the early tap was kept.
  expect(player.find('sellButton')).toBeDefined();
});
