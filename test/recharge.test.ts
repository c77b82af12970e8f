/*
 * Plays purchases and rewards through the windows of the game, from the tap on a price to the
 * diamonds, texts and data that follow. Apart from the newcomer's, each test starts with
 * `customer`, which signs in a fresh veteran and puts a paying shell in place of the host page. An
 * order goes from the button to that shell, and its answer leads to the goods. The configuration,
 * the size of the screen and `outside` are shared, so a test that changes them for the others must
 * put them back.
 */
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { offers } from '../sandbox/content/offers';
import { GIFT_CODE } from '../sandbox/content/onlineRewards';
import { answerShell } from '../sandbox/web/shell';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { GameConfig } from '../src/core/gameConfig';
import { hostPage } from '../src/core/hostPage';
import { q_sign_reward } from '../src/data/config/giftPackProtoManager';
import { showMoneyTxtById } from '../src/data/text/prices';
import type { DialogType } from '../src/framework/dialogTypes';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { lang } from '../src/framework/utils/lang';
import type { View } from '../src/platform/kit/package';
import { gameScreen } from '../src/platform/screen';
import type { TextInput } from '../src/platform/text/textInput';
import { ReqClickSignToClientMsg } from '../src/protocol/benefits';
import { ResGetFirstRechargeRewardIndexMsg } from '../src/protocol/recharge';
import { link_Click } from '../src/ui/framework/utils/links';
import type { PageNewActivity } from '../src/ui/packages/PageNewActivity';
import { outside, type Player, play } from './headless';
import { answer, payingShell } from './payingShell';
import { inEdition } from './screens/editions';
import { isOpen } from './stories';

/**
 * Gives the rows of a pack their types, so that a renamed button is noticed when the types are
 * checked.
 */
type Bodies = (typeof PageNewActivity)['components'];

const diamonds = () => services.data.CharactorInfo.diamond;

/** Taps a button whose title other rows bear too. */
const tapInRowOf = (player: Player, text: string, button: string) =>
  player.tap(player.find(text)!.parent!.child(button)!);

// The shell belongs to one customer; without this the next test would begin with it.
afterEach(() => {
  hostPage.native = undefined;
});

/**
 * Gives each customer an account of his own, `veteran1`, `veteran2` and so on, so that nobody
 * finds the purchases of another.
 */
let customers = 0;

/** A new veteran, with a shell that pays while `shell.answers`. */
async function customer() {
  const player = await play({ account: `veteran${++customers}` });
  const shell = { answers: true, orders: 0, last: '' };
  const ask = async (operation: string, order: string) => {
    shell.orders++;
    shell.last = order;
    // The order is counted and remembered before this. The promise without an end is a payment
    // that nobody answers; a test can answer it later by `shell.last`.
    return shell.answers ? answer(operation, order) : new Promise<string>(() => {});
  };
  hostPage.native = payingShell(ask);
  const see = (what: string) => player.until(() => player.find(what), what);
  /** Lets windows and rows come to rest first. */
  const tap = async (...things: string[]) => {
    for (const what of things) {
      await see(what);
      await player.wait(700);
      await player.tap(what);
    }
  };
  // Waits for the dialog before it closes it, so a dialog that never opens fails the test.
  const close = async (dialog: DialogType) => {
    await player.until(() => isOpen(dialog), `dialog ${dialog}`);
    services.sendUIMsg(UIMsgType.closeDialog, dialog);
    await player.wait(600);
  };
  // Proves at the same time that the window with the rewards has come.
  const takeRewards = () => close(DialogWindowType.GetGiftTip);
  return { player, shell, see, tap, close, takeRewards };
}

test('diamonds raise the VIP level, whose gift is bought once', async () => {
  const { player, see, tap, takeRewards } = await customer();
  const before = diamonds();
  await tap('Diamonds', '300');
  await tapInRowOf(player, '300', 'button');
  await see('New VIP level');
  expect(diamonds()).toBe(before + 600);

  await tap('See VIP');
  await see('Rights of VIP 13');
  await tap('Buy', 'QD');
  await takeRewards();
  // The purchase brought 600 and the balance ends 100 below the start, so the gift has cost 700 on
  // balance.
  expect([diamonds(), !!player.find('Bought'), player.find('Buy')]).toEqual([before - 100, true, undefined]);
});

test('a pack has one button: it bears the price, and in the end says that none is left', async () => {
  const { player, takeRewards } = await customer();
  link_Click('activity_2923');
  await player.see('Traveller’s trunk');
  const buttons = () => {
    const { m_button, m_buyBtn } = player.find('Traveller’s trunk')!.parent as View<Bodies['body_6']>;
    // The row has two buttons and shows one of them at a time. Collecting all visible ones would
    // reveal a second.
    return [m_button, m_buyBtn].flatMap(button => (button.visible ? button : []));
  };
  const titles = [];
  for (let left = 3; left > 0; left--) {
    // The first purchase raises the VIP level.
    closeDialogByType(DialogWindowType.VIPLevelUpTip);
    // Gives the row time to show the new state before its button is read.
    await player.wait(1500);
    titles.push(buttons().map(({ title }) => title));
    await player.tap(buttons()[0]);
    await takeRewards();
  }
  titles.push(buttons().map(({ title, touchable }) => [title, touchable]));
  // Three times the price for the three that are left, and after the last a button that can't be
  // touched.
  expect(titles).toEqual([['$9.99'], ['$9.99'], ['$9.99'], [['Sold out', false]]]);
});

test('the rights of a VIP level fill the room above its card, also when the phone is turned', async () => {
  // Later tests count on the usual size, so it comes back even after a failure.
  onTestFinished(() => gameScreen.setScreenSize(720, 1280));
  const { player, see } = await customer();
  link_Click('Panel_116');
  await see('rights');
  // The room between the rights and the card below them; it must stay the same when the height
  // changes.
  const gap = () => player.find('black')!.y - player.find('rights')!.height;
  const before = [gap(), player.find('rights')!.height];
  gameScreen.setScreenSize(1080, 2340);
  // At a width of 720 the new screen is 2340 × 720 / 1080 = 1560 high. That is 280 more than 1280,
  // and the rights take all of it.
  expect([gap(), player.find('rights')!.height]).toEqual([before[0], before[1] + 280]);
});

test('a VIP level of which the lost connection should have told is celebrated on the main page', async () => {
  const { player, see, tap } = await customer();
  await tap('Diamonds', '300');
  // The purchase reaches the server, but its answers don't reach the client. It learns of the new
  // level only by signing in again.
  outside.isDeaf = true;
  await tapInRowOf(player, '300', 'button');
  await player.wait(1000);
  player.loseConnection();
  outside.isDeaf = false;
  await see('V13');
  // The celebration waits for the main page, so the window of the shop must go first.
  closeAll();
  await see('New VIP level');
});

test('the first payment brings one reward a day', async () => {
  const { player, see, tap, takeRewards } = await customer();
  const claimed = () => services.data.RechargeNode.firstRechargeInfo?.gotIds;
  // Today's reward has already been had, so the button offers nothing until the day turns.
  await tap('First gift', 'Come later');
  await player.press('A day later');
  await tap('First gift', 'Claim');
  await takeRewards();
  await see('Come later');
  expect(claimed()).toEqual([1, 2, 4]);
});

test('the rewards of a first payment are shown when the server has told which set it is', async () => {
  // Holds back this one message until `release`; all others arrive as usual.
  outside.isLate = id => id === ResGetFirstRechargeRewardIndexMsg.id;
  const { player, tap, see } = await customer();
  await tap('First gift');
  await see(lang('firstPayment'));
  // Time enough for the rewards to appear if the window didn't wait for the message.
  await player.wait(500);
  expect(player.find(lang('603', 1))).toBeUndefined();
  outside.release();
  await see(lang('603', 1));
});

test('a payment that is never answered grants nothing and leaves the button usable', async () => {
  const { player, shell, tap } = await customer();
  const before = diamonds();
  shell.answers = false;
  link_Click('Panel_1170');
  await tap('$0.99');
  // Long enough for the button to become usable again without any answer.
  await player.wait(6000);
  expect(diamonds()).toBe(before);
  shell.answers = true;
  await tap('$0.99');
  await player.until(() => diamonds() === before + 300, 'the pack');
  // The second tap made an order of its own, and only that one was paid: the pack's 300 came once.
  expect(shell.orders).toBe(2);
});

test('who loses the connection or closes the game while he pays hears that the payment has arrived', async () => {
  const { player, shell, tap, see } = await customer();
  // Kept now, because others sign in below and the configuration then holds their name.
  const { uid } = GameConfig;
  const hearsOfIt = () => player.text().includes(lang('paymentArrived'));
  link_Click('Panel_1878');
  await see('$9.99');
  // Deaf from before the tap until after the loss, so the client can only hear of the payment when
  // it is back.
  outside.isDeaf = true;
  await tap('$9.99');
  player.loseConnection();
  await player.wait(100);
  outside.isDeaf = false;
  await player.until(hearsOfIt, 'the news of the payment');
  await player.settle();
  await tap('OK');

  link_Click('Panel_1821');
  // This time the order stays open while somebody else signs in, as if the customer had closed the
  // game.
  shell.answers = false;
  await tap('$14.99');
  await play({ account: 'somebodyElse' });
  // Pays the open order straight at the server, while the customer is away.
  answerShell('Recharge', shell.last, outside.world);
  await play({ account: uid });
  await player.until(hearsOfIt, 'the news of the payment');
  // Signs in once more: the news was told the last time and mustn't come twice.
  await play({ account: uid });
  await player.settle();
  expect(hearsOfIt()).toBe(false);
});

test('the three kinds of online reward are claimed, and a card brings the day once more', async () => {
  const { player, see, tap, close, takeRewards } = await customer();
  const node = services.data.GiftPackNode;
  // The rewards lie behind the dialog, so they can be taken only after it is closed.
  const leave = async (dialog: DialogType) => {
    await close(dialog);
    await takeRewards();
  };
  await player.press('Two hours online');
  link_Click('Panel_2001');
  await tap('Claim all');
  // With its last reward claimed the function closes altogether, and that marks the end.
  await player.until(() => !services.data.FuncOpenData.funcHasOpen(2001), 'the end of the series');
  await leave(DialogWindowType.OnLineGift);

  link_Click('Panel_2004');
  await see('Full');
  await tap('Claim', 'Free', 'Claim', 'OK');
  await player.until(() => node.TenOnlineInfo?.countNum === 0, 'an empty counter');
  await leave(DialogWindowType.TenOnline);

  link_Click('Panel_2005');
  await tap('Claim all');
  await takeRewards();
  await tap('$3.99');
  // Only with the card does the day that was just claimed come once more.
  await player.until(() => node.cardType === 2, 'the card');
  await tap('Claim again');
  await see('Come later');
});

test('the hub signs in, redeems a code once and sells packs, funds and cards that pay the next day', async () => {
  const { player, see, tap, close, takeRewards } = await customer();
  const open = (funcId: number) => link_Click(`Panel_128_${funcId}`);
  // Waits for the page to change, since a price of the page before might still be there to tap.
  // `thenShown` is the proof that the purchase has arrived.
  const buy = async (funcId: number, price: string, thenShown: string) => {
    open(funcId);
    await player.wait(1000);
    await tap(price);
    await see(thenShown);
  };
  open(1876);
  // The label follows the clock of the world in UTC, not that of the machine that runs the test.
  await tap(`Day ${new Date(outside.world.now()).getUTCDate()}`);
  await takeRewards();

  open(188);
  for (const isFirst of [true, false]) {
    await see('CodeIpt');
    const before = diamonds();
    // The blanks round the code are meant: they mustn't keep it from being redeemed.
    (player.find('CodeIpt') as TextInput).text = ` ${GIFT_CODE} `;
    await tap('Redeem');
    await (isFirst ? takeRewards() : see('You have used this code.'));
    // The same code brings 200 the first time and nothing the second.
    expect(diamonds() - before).toBe(isFirst ? 200 : 0);
  }

  await buy(118, '$2.99', 'Left: 2/3');
  await buy(9002, '$4.99', '$9.99');
  // Diamonds in packs count as well.
  await close(DialogWindowType.VIPLevelUpTip);
  await buy(211, '$9.99', 'Subscribed');
  await player.until(
    () => player.text().includes(lang('cardBought', 'Royal pass', 30, 200)),
    'the news of the card',
  );
  await tap('OK', 'Subscribed');
  await see(lang('204012'));
  await buy(1821, '$14.99', 'Bought');
  await buy(1878, '$9.99', 'Claim');
  await tap('preview');
  await see('All rewards');
  await close(DialogWindowType.RewardPreDlg);
  await tap('Claim');
  await takeRewards();
  expect(player.find('Claim')).toBeUndefined();

  // The diamonds of the packs have switched on the small month card, too.
  const daily = 200 + 30;
  const { MailNode } = services.data;
  // Finds the letters by their title among those that still hold something; the veteran may have
  // others.
  const letter = () =>
    MailNode.MailIdsHasItem.filter(id => MailNode.find(id)?.title === 'From your cards and passes');
  // Measured after all purchases, so that only the next day's payments count.
  const before = diamonds();
  await player.press('A day later');
  await player.until(() => letter().length, 'the letter of the day');
  MailNode.ReqGetMailItems(letter());
  await takeRewards();
  expect(diamonds()).toBe(before + daily);
  await tap('Investment', 'Oak fund', 'Claim');
  // The letter brought 230 and the fund adds 200, which makes 430 since the day turned.
  await player.until(() => diamonds() === before + daily + 200, "the fund's second day");
  await takeRewards();

  open(185);
  await tap('Activate');
  await see('$19.99');
});

test("the packs of a newcomer's first week stand on the road, and go with it", async () => {
  const player = await play({ account: 'newcomer' });
  await player.tap('Fight');
  await player.receive('-4,20000');
  await player.taps('Tap anywhere to go on', 'Welcome');
  await player.see('$0.99');
  await player.tap('Take it');
  await player.see('It is yours!');
  // After seven days the first week is over, and the packs that follow cost something else.
  for (let day = 0; day < 7; day++) await player.press('A day later');
  await player.see('$2.99');
  expect(player.find('$0.99')).toBeUndefined();
});

test("the page of the month's packs never sells those of the week, also before its answer comes", async () => {
  const { player, see, tap } = await customer();
  link_Click('Panel_118');
  // The week's packs must have been seen once: only then does the client know them and could show
  // them on the wrong page.
  await see('$2.99');
  await tap('LeavePageBox');
  // Makes the answers slow, so that the page stands for a while with nothing but what the client
  // already knows.
  outside.delay = 30;
  link_Click('Panel_1861');
  await see('Monthly');
  expect(player.find('$2.99')).toBeUndefined();
  await see('$19.99');
  // Back to the usual pace for the tests that follow.
  outside.delay = 1;
});

test('a new pack shows itself on the main page and goes when it is sold out; that of a hero asks first', async () => {
  const { player, see, tap, close } = await customer();
  await player.press('Offer a rare pack');
  await see('Left: 2');
  await tap('$9.99');
  // There are two packs. After the first purchase this text goes, but the offer itself stays.
  await player.until(() => !player.find('Left: 2'), 'the first purchase');
  await close(DialogWindowType.VIPLevelUpTip);
  await player.wait(2000);
  await tap('$9.99');
  await player.until(() => !player.find("Pathfinder's pack"), 'its going');
  await close(DialogWindowType.VIPLevelUpTip);
  await close(DialogWindowType.GiftPackWindow);

  await player.press("Offer a hero's pack");
  await player.until(() => player.text().includes('has unlocked a rare offer'), 'the question');
  // The pack of a hero mustn't open its window until the question is answered.
  expect(isOpen(DialogWindowType.GiftPackWindow)).toBe(false);
  await tap(lang('sure'));
  await see("Hero's dowry");
});

test("the office's gift opens itself, a privilege is bought with diamonds, and the investment goes on to the high plan", async () => {
  const { player, see, tap, takeRewards } = await customer();
  const before = diamonds();
  link_Click('Panel_206');
  await tap('Claim');
  await takeRewards();
  // What was claimed opens by itself, so a second window with rewards follows the first.
  await player.until(() => diamonds() === before + 100, 'what the casket holds');
  await takeRewards();

  link_Click('Panel_128_197');
  await tap('500', 'OK');
  await takeRewards();
  expect([services.data.GiftPackNode.hasPrivileCard(1003), player.find('500')]).toEqual([true, undefined]);

  link_Click('Panel_128_186');
  await tap('$12.99');
  for (const level of [5, 10, 20, 30, 40]) {
    await player.wait(700);
    // The rows have buttons of the same name, so each is found by the level in its own row.
    await tapInRowOf(player, `Level ${level}`, 'btn');
    await takeRewards();
  }
  // The high plan is offered once the five levels of the first one are claimed.
  await see('$24.99');
});

test('a privilege that comes on sale while the player is elsewhere is there when he comes back', async () => {
  const { player, see, tap } = await customer();
  const { CharactorInfo } = services.data;
  const { level } = CharactorInfo;
  // Written straight into the data, without the server. At level 12 this card isn't on sale.
  CharactorInfo.level = 12;
  link_Click('Panel_128_197');
  await see('500');
  expect(player.find("Miner's card")).toBeUndefined();
  link_Click('Panel_116');
  await see('VIP');
  // Changed while another page lies on top, so the page below must notice it on coming back.
  CharactorInfo.level = level;
  await tap('LeavePageBox');
  await see("Miner's card");
});

test('a missed day of the sign-in is made up for diamonds, once', async () => {
  const { player, tap, takeRewards } = await customer();
  const dayBefore = () => new Date(outside.world.now()).getUTCDate() - 1;
  // On the first of a month the day before is 0, which has no row. The text `-2,` then stands in
  // for it and counts as diamonds, so the loop goes on. In a list, `-2,` is looked for at the
  // start or after a semicolon, which keeps `-20,` from fitting.
  const paysOtherGoods = () => !/(^|;)-2,/.test(q_sign_reward.get(dayBefore())?.q_reward ?? '-2,');
  // It must be of this month, and pay no diamonds itself.
  do await player.press('A day later');
  while (!paysOtherGoods());
  // Read only after the loop, since that lets days pass.
  const yesterday = `Day ${dayBefore()}`;
  link_Click('Panel_128_1876');
  await tap(yesterday);
  const before = diamonds();
  await tap(lang('sure'));
  await takeRewards();
  await tap(yesterday);
  // The day costs 20. A reward in diamonds would blur this difference, hence the choice of day
  // above. The second tap has sent no request.
  expect([before - diamonds(), player.sent(ReqClickSignToClientMsg).length]).toEqual([20, 1]);
});

test(
  'a favour and a card that the store renews are subscribed to once',
  inEdition('store', async () => {
    const { player, shell, see, tap } = await customer();
    link_Click('Panel_128_3011');
    await tap(lang('204005', showMoneyTxtById(offers.angel.id)));
    await see('Subscribed');
    expect(player.text()).toContain('More about renewal');
    // Sent without waiting for the window, unlike `takeRewards`: it doesn't matter here whether
    // one is open.
    services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.GetGiftTip);
    await tap('Subscribed');
    await see(lang('204012'));
    // The second tap brought a text and no further order.
    expect(shell.orders).toBe(1);

    link_Click('Panel_127');
    await player.scrollTo(`$9.99${lang('102114')}`);
    await tap(`$9.99${lang('102114')}`);
    await see('Your pass');
    // The price merely opens the page with the terms, so the orders still stand at 1. The button
    // on that page makes the second.
    expect([player.text().includes('200 diamonds'), shell.orders]).toEqual([true, 1]);
    await tap('Subscribe $9.99');
    await see('Subscribed');
    expect(shell.orders).toBe(2);
  }),
);

test('where nothing may be sold, the hub offers only what costs no money', async () => {
  // The client sets this itself when it starts.
  await customer();
  // The first customer is there to have the client started, as that sets the switch. The second
  // then signs in with it off.
  GameConfig.ios_pay_enabled = false;
  onTestFinished(() => void (GameConfig.ios_pay_enabled = true));
  const { player, see, tap } = await customer();
  expect([player.find('First gift'), player.find('Starter pack')]).toEqual([undefined, undefined]);
  await tap('Benefits');
  await see('Find back');
  expect(player.find('Life card')).toBeUndefined();
  link_Click('Panel_128_197');
  await see("Scout's licence");
  // A privilege is paid for with diamonds, so it may stay on offer; a price in money may not.
  expect(player.text()).not.toContain('$');
});
