import { prompts } from '../sandbox/content/prompts';
import type { Connection } from '../sandbox/game/connection';
import { FrameReader } from '../sandbox/game/frames';
import { onTime } from '../sandbox/game/handlers';
import { messageName } from '../sandbox/game/messageNames';
import type { Player } from '../sandbox/game/player';
import { toText } from '../sandbox/game/records';
import { DIAMONDS, EXPERIENCE, GOLD } from '../src/data/config/currencies';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import { shortNumberByUnit } from '../src/framework/utils/text';
import { clock } from '../src/platform/clock';
import { Loader } from '../src/platform/kit/loader';
import { type DisplayNode, stage } from '../src/platform/node';
import { Pointer } from '../src/platform/pointer';
import { TextField } from '../src/platform/text/textField';
import { ReqGodArmOneKeyCompMsg } from '../src/protocol/godArms';
import { PersonalNoticeMsg } from '../src/protocol/notice';
import { ResGoldChangeMsg } from '../src/protocol/player';
import { isPayment } from '../src/protocol/wire';
import { isPrecious, lossesBetween, namesOf, picturesOf } from './belongings';
import { uiSystem } from './screens/sitting';
import { shownNodes } from './shownNodes';

/*
 * What a button offers, it does, and it takes no more than it says. Here what the server takes is compared with what the
 * player has read before he tapped: he must have seen each price in gold or diamonds, and the name or the picture of whatever
 * else he no longer has, and have been asked about what is precious. Nobody may offer him what he can't pay, and a question
 * with a price is asked only when a yes leads to it.
 */

/** An order may come after two questions. */
const REMEMBERED_TAPS = 3;
/** Milliseconds for which the price of a level may go on standing there while the next ones are bought. */
const LAG = 2000;
const moneys = ['gold', 'diamond'] as const;
type Purse = Record<(typeof moneys)[number], number>;
/** Of these he must have read how much, and experience becomes a level. */
const JUDGED_APART: readonly number[] = [GOLD, DIAMONDS, EXPERIENCE];
const NOTICE = new PersonalNoticeMsg()._id;
const BALANCE = new ResGoldChangeMsg()._id;
const COMBINING = messageName(ReqGodArmOneKeyCompMsg.id);
/** These tell what has been done. */
const GOOD_NEWS: readonly number[] = [prompts.gain, prompts.commands];

/** What stood on the screen when the player tapped. */
interface Tap {
  words: string;
  /** Their addresses. */
  pictures: string;
  /** Whether it answered a question. */
  isAnswer: boolean;
  /** That question, if it names a price. */
  priced: string | undefined;
}

export class Cashier {
  private readonly faults = new Set<string>();
  /** The last ones. */
  taps: readonly Tap[] = [];
  private said: PersonalNoticeMsg[] = [];
  /** What he had after each step of an answer: a prize may give back a part of the price. */
  private balances: Purse[] = [];
  /** By order: the last price that he has read before he paid it, and when. */
  private readonly readPrices = new Map<string, { price: number; at: number }>();
  private isAway = false;
  /** His record when an order comes: what time has taken by then, no order takes. */
  private record: string | undefined;

  constructor() {
    const watch = this;
    onTime(({ player }) => {
      watch.record ??= recordOf(player);
    });
    const { press, release } = Pointer.prototype;
    Pointer.prototype.press = function (x, y) {
      watch.taps = [read(), ...watch.taps].slice(0, REMEMBERED_TAPS);
      press.call(this, x, y);
    };
    Pointer.prototype.release = function (x, y) {
      release.call(this, x, y);
      const { priced } = watch.taps[0] ?? {};
      if (priced && services.uiSystem?.hasDialogOpening(DialogWindowType.InsufficientTip))
        watch.faults.add(`“${priced}” is asked though the player can’t pay it`);
    };
  }

  /** Lets the server answer a request that followed these taps: on a slow line the player has gone on meanwhile. */
  serve(connection: Connection, id: number, taps: readonly Tap[], answer: () => void): void {
    const { player } = connection;
    const before = purse(player);
    this.said = [];
    this.balances = [];
    this.record = undefined;
    answer();
    if (!player) return;
    const name = messageName(id);
    // Whoever only asks, or chooses, gives up nothing: he may be the first to hear what a new day has ended.
    if (isPayment({ _id: id })) this.missThings(name, recordOf(player), taps);
    const steps = [...this.balances, purse(player)];
    const spent = moneys.flatMap(money => {
      const amount = before[money] - Math.min(...steps.map(step => step[money]));
      return amount > 0 ? [[money, amount] as const] : [];
    });
    for (const [money, amount] of spent) this.take(name, amount, money);
    const refusals = this.said.filter(({ promptIndex }) => !GOOD_NEWS.includes(promptIndex));
    const { priced } = this.taps[0] ?? {};
    if (refusals.some(({ promptIndex }) => promptIndex === prompts.tooFew))
      this.faults.add(`${name} is sent though the player can’t pay it`);
    // A question that still stands there hasn't been answered.
    else if (refusals.length && !spent.length && priced && read().priced !== priced)
      this.faults.add(`“${priced}” is asked, and the yes refused`);
  }

  private missThings(order: string, left: string, taps: readonly Tap[]): void {
    if (!this.record || this.record === left) return;
    for (const [id, count] of lossesBetween(this.record, left)) {
      if (JUDGED_APART.includes(id)) continue;
      const isShown = ({ words, pictures }: Tap) =>
        // Of a long list of arms the button says how many there are.
        (order === COMBINING && new RegExp(lang('combineArms', '\\d+')).test(words)) ||
        namesOf(id).some(name => words.includes(name)) ||
        picturesOf(id).some(picture => pictures.includes(`/${picture}.`));
      const isTold = taps.some(tap => tap.isAnswer || (!isPrecious(id) && isShown(tap)));
      const thing = namesOf(id)[0] ?? `thing ${id}`;
      if (!isTold) this.faults.add(`${order} takes ${thing} × ${count}, and nothing has told the player`);
    }
  }

  /**
   * Somebody is paid. The screen may lag behind for a moment: to end a waiting has become cheaper by a diamond, or the
   * next level is bought while the price of the last one still stands there.
   */
  take(name: string, amount: number, money: string): void {
    const isRead = (price: number) => this.taps.some(({ words }) => names(words, price));
    const order = `${name} ${money}`;
    const known = this.readPrices.get(order);
    const late = money === 'diamond' ? amount + 1 : known && clock.now - known.at < LAG && known.price;
    if (isRead(amount)) this.readPrices.set(order, { price: amount, at: clock.now });
    else if (!late || !isRead(late))
      this.faults.add(`${name} takes ${amount} ${money}, of which nothing on the screen has told`);
  }

  /** What the server says meanwhile. */
  hear(block: Uint8Array): void {
    for (const { id, body } of new FrameReader().read(block.slice())) {
      if (id === NOTICE) this.said.push(new PersonalNoticeMsg(body));
      if (id === BALANCE) this.balances.push(new ResGoldChangeMsg(body));
    }
  }

  /** For a story whose player is poor on purpose, pays without a tap, or gives up what he has been told of long before. */
  lookAway(): void {
    this.isAway = true;
  }

  takeFaults(): string[] {
    const found = this.isAway ? [] : [...this.faults];
    this.faults.clear();
    this.isAway = false;
    return found;
  }
}

const purse = (player: Player | undefined): Purse => ({
  gold: player?.money[GOLD] ?? 0,
  diamond: player?.money[DIAMONDS] ?? 0,
});

/** The way into a fight holds a copy of what he had before it. */
const recordOf = (player: Player) => JSON.stringify({ ...player, way: undefined }, toText);

const wordsOf = (nodes: readonly DisplayNode[]) =>
  nodes.flatMap(one => (one instanceof TextField && one.text ? [one.text] : [])).join(' | ');

const names = (words: string, amount: number) =>
  [String(amount), shortNumberByUnit(amount), amount.toLocaleString('en')].some(number =>
    new RegExp(`(?<![\\d.,])${number.replace('.', '\\.')}(?![\\d.,]*\\d)`).test(words),
  );

function read(): Tap {
  const question = services.uiSystem && uiSystem().getOpeningDialogs?.().at(-1);
  // What tells him that he lacks something asks for nothing.
  const asks = question?.isQuestion && question.dialogType !== DialogWindowType.InsufficientTip;
  const asked = asks ? wordsOf(shownNodes(question.window)) : '';
  const nodes = shownNodes(stage);
  const words = wordsOf(nodes);
  const pictures = nodes.flatMap(node => (node instanceof Loader ? [node.url] : []));
  return {
    words,
    // Texts hold some, too.
    pictures: [words, ...pictures].join(' '),
    isAnswer: !!asks,
    priced: /\d.*(diamond|gold)|(diamond|gold).*\d/i.test(asked) ? asked : undefined,
  };
}
