import { beforeEach, expect, test } from 'vitest';
import { givenClient } from '../../../test/given';
import { shownNodes } from '../../../test/shownNodes';
import { askServer, orders } from '../../core/orders';
import { DialogWindowType } from '../../framework/dialogTypes';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { Signal1 } from '../../framework/signal';
import { clock } from '../../platform/clock';
import { Component } from '../../platform/kit/component';
import { definePackage } from '../../platform/kit/package';
import { stage } from '../../platform/node';
import { ReqGodUpToMaxLvMsg } from '../../protocol/gods';
import { ReqMailListMsg } from '../../protocol/mail';
import { ResShopInfoMsg } from '../../protocol/shop';
import { onTap } from './buttonEffects';
import { createCommand } from './composite';
import { dialog } from './dialog';
import type { DialogWindowVO } from './dialogVo';
import { layout } from './layout';
import { openDialog } from './openDialog';
import { openPage } from './openPage';
import { registerDialog } from './registry';

/**
 * The transition fades `n0` from full alpha to 0 within 100 ms, which gives the test of playing
 * films its numbers.
 */
const Shop = definePackage('TestShop', 'testshop', {
  Buy: {
    children: [
      ['n0', 'button'],
      ['n1', 'text'],
      ['n2', 'button'],
    ],
    transitions: [['t0', { steps: [{ child: 'n0', alpha: 0, ms: 100 }] }]],
  },
});
const View = layout(Shop, 'Buy', { close: 'm_n0', price: 'm_n1', buy: 'm_n2' });

const onPrice = new Signal1<number>();

/**
 * Sets up a tap, a signal, a timer and a wait for a message in `initLogic`, and never removes them
 * itself. The tests rely on the base class to end them when the screen leaves the stage.
 */
class BuyDialog extends dialog(View) {
  private price = 0;
  seconds = 0;

  override initLogic() {
    this.click(this.ui.buy, () => this.answer(this.price));
    // `fill` takes its arguments as a list, so the bare price is wrapped.
    this.listen(onPrice, price => this.fill([price]));
    this.every(1000, () => this.seconds++);
    this.hideUntilTold(ResShopInfoMsg, this.ui.price, this.ui.buy);
  }

  override fill([price]: [price: number]) {
    this.price = price;
    this.ui.price.text = `${price}`;
  }

  get text() {
    return this.ui.price.text;
  }

  /**
   * Asks which nodes are really shown, so a button hidden by `hideUntilTold` counts as not for
   * sale.
   */
  get isForSale() {
    return shownNodes(this.View!).includes(this.ui.buy);
  }
}

beforeEach(() => {
  clock.reset();
  givenClient();
});

test('what a screen says once in initLogic holds for each showing, and ends with it', () => {
  const screen = createCommand(BuyDialog);
  for (let showing = 1; showing <= 2; showing++) {
    stage.add(screen.View!);
    onPrice.dispatch(showing);
    clock.step(1000);
    expect([screen.text, screen.seconds]).toEqual([`${showing}`, showing]);

    stage.removeChildren();
    // Off the stage neither the 99 nor the passing second may arrive. So `seconds` is 1 after the
    // first showing and 2 after the second, not 3 or 4.
    onPrice.dispatch(99);
    clock.step(1000);
    expect([screen.text, screen.seconds]).toEqual([`${showing}`, showing]);
  }
  // Counted before `dispose`, so leaving the stage must by itself have released the timer and the
  // listener.
  expect([clock.pending, onPrice.numListeners]).toEqual([0, 0]);
  screen.dispose();
  expect(screen.View).toBeUndefined();
});

test('what plays ends when the player leaves, and the screen is whole when he comes again', () => {
  const screen = createCommand(BuyDialog);
  stage.add(screen.View!);
  const [film] = screen.View!.transitions;
  const close = screen.View!.child('n0')!;
  film.play();
  clock.step(50);
  // Renewing a screen that stays open must not stop the film: halfway through its 100 ms it still
  // plays, at alpha 0.5.
  screen.renew(() => {});
  const seen = [[film.playing, close.alpha]];
  stage.removeChildren();
  stage.add(screen.View!);
  // Had the film gone on, it would have ended at alpha 0 by now. Alpha 1 shows that leaving
  // stopped it and restored the node.
  clock.step(100);
  seen.push([film.playing, close.alpha]);
  expect(seen).toEqual([
    [true, 0.5],
    [false, 1],
  ]);
});

test('what nobody knows before the server has told it is hidden until then, and again on a new connection', () => {
  const screen = createCommand(BuyDialog);
  // Leaves and returns, since a new showing is when the screen decides afresh whether to hide its
  // nodes.
  const come = () => {
    stage.removeChildren();
    stage.add(screen.View!);
    return screen.isForSale;
  };
  const seen = [come()];
  orders.deliver(new ResShopInfoMsg());
  seen.push(screen.isForSale, come());
  // A new connection forgets which messages have come, so the next showing hides the button again.
  orders.begin();
  seen.push(come());
  // This server never will. A lesson may need the button, so it can't wait until all is shown anew.
  orders.passOver([ResShopInfoMsg.id]);
  // Read without another `come()`: the button must appear on the screen that is already open.
  seen.push(screen.isForSale);
  expect(seen).toEqual([false, true, true, false, true]);
});

// The two counts are the requests sent after the second and after the third tap, the first tap
// included.
test.each([
  ['does nothing right after one that has paid', new ReqGodUpToMaxLvMsg(), [1, 2]],
  ['counts right after one that has only asked', new ReqMailListMsg(), [2, 3]],
])('a second tap %s', (_, request, counts) => {
  const requests: unknown[] = [];
  MsgDispatcher.Instance.addListener('SEND_NET_DATA', requests, message => requests.push(message));
  const button = new Component();
  onTap(button, () => MsgDispatcher.Instance.sendNetData(request));
  const tap = () => button.emit('click', undefined as never);
  tap();
  clock.step(200);
  tap();
  expect(requests).toHaveLength(counts[0]);
  // The third tap comes 600 ms after the first and 400 ms after the second; by then a tap counts
  // again, even after a payment.
  clock.step(400);
  tap();
  expect(requests).toHaveLength(counts[1]);
});

test('a request takes its own first reply, and frees the waits for the others', () => {
  const got: unknown[] = [];
  // Turns down a `Yes` of role 1, so that reply must leave the request waiting.
  const isMine = (reply: Yes | No) => !(reply instanceof Yes && reply.roleId === 1);
  askServer(got, new ReqMailListMsg(), [Yes, No], reply => got.push(reply), isMine);
  const foreign = new Yes();
  foreign.roleId = 1;
  // The foreign `Yes` is passed over, `No` is taken as the answer, and the last `Yes` would be
  // accepted by `isMine` but comes when the request is already settled.
  for (const reply of [foreign, new No(), new Yes()]) orders.deliver(reply);
  expect(got).toEqual([new No()]);
});

/**
 * `_id` tells the two replies apart, also in the comparison above, as `toEqual` does not compare
 * classes. They may stand below their test because its callback runs after the module has been
 * evaluated.
 */
class Yes {
  _id = 1;
  roleId = 0;
}
class No {
  _id = 2;
}

test('openDialog fills the shared descriptor of the type', () => {
  const sent: unknown[] = [];
  // Catches the message instead of showing a dialog; code and descriptor land in `sent` one after
  // the other.
  services.sendUIMsg = (...[code, vo]) => sent.push(code, vo);
  openDialog(DialogWindowType.InsufficientTip, [5], { isModal: true });
  const [code, vo] = sent as [number, DialogWindowVO];
  // 5 is the message code and 85 the dialog's number. The call doesn't pass `isFullScreen`, so its
  // value must come about without the opener.
  expect([code, vo.type, vo.args, vo.isModal, vo.isFullScreen]).toEqual([5, 85, [5], true, true]);
});

/** Never runs: the compiler is what is tested. */
function _wrongOpenings(
  either: typeof DialogWindowType.TimeLimitDlg | typeof DialogWindowType.CharMoveCodeDlg,
) {
  // @ts-expect-error: arguments of another shape
  openDialog(DialogWindowType.FreshPage, 'five');
  // @ts-expect-error: no arguments
  openDialog(DialogWindowType.FreshPage);
  // @ts-expect-error: what only one of the two takes
  openDialog(either, 5);
  // @ts-expect-error: a list for a number
  openPage(PageUIType.shop, 0, { args: [1] });
  // @ts-expect-error: a dialog whose arguments nobody has declared
  registerDialog(9999, async () => BuyDialog);
  // @ts-expect-error: a dialog that takes other arguments than are declared
  registerDialog(DialogWindowType.FreshPage, async () => BuyDialog);
}
