/*
 * Checks how an offer's button looks and what a tap on it leads to: a refusal, a hint at the
 * missing currency, a question or the purchase. `givenShop` builds a dialog with one such button,
 * and the tests change its `terms` between steps. Questions are caught instead of shown, and a
 * test agrees by calling `call` with `CONFIRMED`. The `thumb` flags are shared by the tests, so
 * each test that changes one sets it back at its end.
 */
import { expect, test, vi } from 'vitest';
import { givenDialog } from '../../../test/givenDialog';
import { givenPlayer } from '../../../test/givenPlayer';
import { DIAMONDS } from '../../data/config/currencies';
import type { CostInfo } from '../../data/config/gods/costs';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import type { Button } from '../../platform/kit/button';
import { GREY } from '../../platform/node';
import { ResGoldChangeMsg } from '../../protocol/player';
import { ResShopInfoMsg } from '../../protocol/shop';
import { CONFIRMED } from '../common/askFirst';
import { offerOfDraw } from '../common/draws/drawPrices';
import { PageGatherSoulGodStatue } from '../packages/PageGatherSoulGodStatue';
import type { AlertArgs } from './alerts';
import { dialog } from './dialog';
import { layout } from './layout';
import { type Offer, takeUp } from './offers';

/**
 * Vitest lifts `vi.mock` above the imports, so its factory can only use a variable that is lifted
 * as well.
 */
const thumb = vi.hoisted(() => ({ isHasty: false, isInPassing: true }));
vi.mock('./guardTaps', async original => ({
  ...(await original<object>()),
  // Read at each call, so a test can switch the flag between two taps; the rest of the module
  // stays real.
  isHasty: () => thumb.isHasty,
  isInPassing: () => thumb.isInPassing,
}));

const drawFor = (first: CostInfo) => offerOfDraw({ id: 1, prices: { first }, does() {} });
const View = layout(PageGatherSoulGodStatue, 'OneKeyDcmpDlg', { button: 'm_sure' });

/** A shop that sells a hat for 50 diamonds, to somebody who has so many. */
function givenShop(diamond: number) {
  // `bought` and `questions` are handed out as live arrays: they grow while a test runs and are
  // not emptied between its steps.
  const bought: string[] = [];
  const questions: AlertArgs[] = [];
  const terms: Offer = {
    title: 'Buy',
    costs: [{ id: DIAMONDS, num: 50 }],
    question: 'A hat?',
    does: () => bought.push('a hat'),
  };
  class Shop extends dialog(View) {
    override initLogic() {
      // Hands out a copy each time, so later changes to `terms` reach the code under test only
      // when it asks again, not through an object it has kept.
      this.offers(this.ui.button, () => ({ ...terms }));
    }
  }
  const { tell, pass, tips, opened } = givenPlayer();
  services.sendUIMsg = (...[type, vo]) => {
    // Keeps the arguments of dialogs and drops other messages; nothing opens, so a question stays
    // unanswered until the test answers it.
    if (type === UIMsgType.openDialog) questions.push(vo.args as AlertArgs);
  };
  const hold = (count: number) => {
    tell(new ResGoldChangeMsg({ diamond: count }));
    pass(200);
  };
  const { part, tap } = givenDialog(Shop);
  // Read before the first balance is told: with 49 diamonds the title turns red in `hold`, and red
  // would then be compared with itself.
  const usual = part<Button>('sure').titleField!.color;
  hold(diamond);
  const look = () => {
    const { saturation, titleField, title } = part<Button>('sure');
    return { isGrey: saturation === GREY, isRed: titleField!.color !== usual, title };
  };
  return { terms, hold, look, tell, pass, bought, questions, tips, opened, buy: () => tap('sure') };
}

test('what can be had is asked about, and then it is bought', () => {
  // The balance equals the price, the least that suffices.
  const { look, buy, questions, bought } = givenShop(50);
  expect(look()).toMatchObject({ isGrey: false, isRed: false, title: expect.stringMatching(/^Buy .*50$/) });
  buy();
  expect([questions[0].msg, bought]).toEqual(['A hat?', []]);
  questions[0].call!(CONFIRMED);
  expect(bought).toEqual(['a hat']);
});

test('a price that he can’t pay is red, and a tap tells where to get more before it asks anything', () => {
  const { look, hold, buy, questions, opened } = givenShop(49);
  expect(look()).toMatchObject({ isGrey: false, isRed: true });
  buy();
  expect([questions, opened]).toEqual([[], [['showInsufficientTip', DIAMONDS]]]);
  hold(50);
  expect(look()).toMatchObject({ isRed: false });
});

// Each line alone fits into 50 diamonds, but 50 + 10 = 60 doesn't. With 60 the question comes, and
// 55 is less than what was agreed to, so no second question follows.
test('a price that names an item twice takes both, and is asked about once', () => {
  const { terms, hold, buy, questions, opened, bought } = givenShop(50);
  terms.costs = [50, 10].map(num => ({ id: DIAMONDS, num }));
  buy();
  expect([questions, opened]).toEqual([[], [['showInsufficientTip', DIAMONDS]]]);
  hold(60);
  buy();
  // By the time he agrees it is cheaper, as what is left of a wait.
  terms.costs = [{ id: DIAMONDS, num: 55 }];
  questions[0].call!(CONFIRMED);
  expect([questions.length, bought]).toEqual([1, ['a hat']]);
});

test('a button that has to refuse is grey, and says why', () => {
  const { terms, look, pass, buy, questions, tips, bought } = givenShop(50);
  buy();
  terms.whyNot = 'Sold out.';
  pass(200);
  expect(look()).toMatchObject({ isGrey: true });
  // The last hat went while he thought about the question.
  questions[0].call!(CONFIRMED);
  buy();
  expect([tips, questions.length, bought]).toEqual([['Sold out.', 'Sold out.'], 1, []]);
  terms.whyNot = false;
  pass(200);
  expect(look()).toMatchObject({ isGrey: false });
});

test('nobody is refused for what the server has yet to tell: the tap waits for it', () => {
  const { terms, look, buy, tell, pass, tips, bought } = givenShop(50);
  // `told` names the message that the terms depend on. Until it has come, `whyNot` neither greys
  // the button nor gives a tip.
  Object.assign(terms, { told: ResShopInfoMsg, whyNot: 'Sold out.', question: false });
  pass(200);
  buy();
  expect([look().isGrey, tips, bought]).toEqual([false, [], []]);
  terms.whyNot = false;
  // The answer releases the tap made earlier: the hat is bought without another one.
  tell(new ResShopInfoMsg());
  pass(50);
  expect([tips, bought]).toEqual([[], ['a hat']]);
});

const asksIfHeMeansIt = expect.stringContaining('payThis');
// The last column is the text of the one question expected. An offer's own text takes the place of
// the extra question, while a function that calls `yes` at once counts as asking nothing.
test.each<[string, Offer['question'], unknown[]]>([
  ['what asks nothing', false, [asksIfHeMeansIt]],
  ['what he wants no more questions about', yes => yes(), [asksIfHeMeansIt]],
  ['what asks by itself', 'A hat?', ['A hat?']],
])('a thumb that hurries on is asked once before it pays for %s', (_, question, asked) => {
  const { terms, buy, questions, bought } = givenShop(50);
  terms.question = question;
  thumb.isHasty = true;
  buy();
  expect([questions.map(({ msg }) => msg), bought]).toEqual([asked, []]);
  questions[0].call!(CONFIRMED);
  expect(bought).toEqual(['a hat']);
  // Without costs there is nothing to confirm: the thumb is still hasty here, yet the second hat
  // is bought at once.
  terms.costs = [];
  terms.question = false;
  buy();
  thumb.isHasty = false;
  expect([questions.length, bought.length]).toEqual([1, 2]);
});

// The player holds 100 diamonds and the price is 100 unless a row replaces it: 100 is asked about,
// 99 is not. A draw brings a question function that asks by itself.
test.each<[string, Partial<Offer> & { isInPassing?: boolean }, string[]]>([
  ['much', {}, ['payThis']],
  ['much, and what comes has a name', { gains: 'a hat' }, ['payFor']],
  ['little', { costs: [{ id: DIAMONDS, num: 99 }] }, []],
  ['much, in the window that was opened for it', { isInPassing: false }, []],
  ['much, and the offer asks in its own way', { question: yes => yes() }, []],
  ['much for a draw', { question: yes => drawFor({ id: DIAMONDS, num: 100 }).question(yes) }, ['payThis']],
])('who pays %s is asked as often as he would like', (_, { isInPassing = true, ...offer }, asked) => {
  const { terms, buy, questions, bought } = givenShop(100);
  Object.assign(terms, { question: false, costs: [{ id: DIAMONDS, num: 100 }], ...offer });
  thumb.isInPassing = isInPassing;
  buy();
  thumb.isInPassing = true;
  expect(questions.map(({ msg }) => msg)).toEqual(asked.map(text => expect.stringContaining(text)));
  // Rows that expect no question have bought already at the tap, so there may be nothing to
  // answer.
  questions[0]?.call?.(CONFIRMED);
  expect(bought).toEqual(['a hat']);
});

test('who agrees to a price that has risen meanwhile is asked about the new one', () => {
  const { terms, buy, questions, bought } = givenShop(200);
  Object.assign(terms, { question: false, costs: [{ id: DIAMONDS, num: 100 }] });
  buy();
  terms.costs = [{ id: DIAMONDS, num: 200 }];
  // He taps in the window of the question.
  thumb.isInPassing = false;
  // Outside of passing by, a price of 100 wouldn't be asked about, but consent to 100 doesn't
  // cover 200. The second consent matches the price and buys.
  questions[0].call!(CONFIRMED);
  expect([questions.length, bought]).toEqual([2, []]);
  questions[1].call!(CONFIRMED);
  thumb.isInPassing = true;
  expect([questions.length, bought]).toEqual([2, ['a hat']]);
});

test.each<[string, Offer['question'], string]>([
  ['asks nothing', false, 'goOnThen'],
  ['asks no more', yes => yes(), 'goOnThen'],
  ['asks something else', 'A hat?', 'A hat.'],
])('what he would lose for good is named in one question, also by an offer that %s', (_, question, last) => {
  const { terms, buy, questions, bought } = givenShop(50);
  Object.assign(terms, { question, loses: ['the old hat'] });
  buy();
  // The text is used as a pattern, in which the dot of `A hat.` stands for any character and so
  // matches the question mark of `A hat?`.
  expect([questions.map(({ msg }) => msg), bought]).toEqual([
    [expect.stringMatching(`goneForGood\n\n(undefine:)?${last}`)],
    [],
  ]);
  // By now it would take another one, too, of which he hasn't read.
  terms.loses = ['the old hat', 'the scarf'];
  // Consent covers only the losses that were listed, so the added scarf brings a second question
  // although the price is the same.
  questions[0].call!(CONFIRMED);
  expect([questions.length, bought]).toEqual([2, []]);
  questions[1].call!(CONFIRMED);
  expect(bought).toEqual(['a hat']);
});

// `takeUp` is called without the button and tells whether the purchase happened at once. It gives
// false while a question stands in between, and again when 49 diamonds no longer pay the price of
// 50.
test('a held button goes on only while what it offers is done at once', () => {
  const { terms, hold, bought } = givenShop(50);
  expect([takeUp(() => terms), bought]).toEqual([false, []]);
  terms.question = false;
  expect([takeUp(() => terms), bought]).toEqual([true, ['a hat']]);
  hold(49);
  expect([takeUp(() => terms), bought]).toEqual([false, ['a hat']]);
});
