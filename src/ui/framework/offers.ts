import { hasTold } from '../../core/orders';
import { ResPath } from '../../core/resPath';
import { whenTold } from '../../core/whenTold';
import { DIAMONDS } from '../../data/config/currencies';
import { type CostInfo, sumCosts } from '../../data/config/gods/costs';
import { q_item } from '../../data/config/itemTables';
import type { MessageClass } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { rich, shortNumberByUnit } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { Label } from '../../platform/kit/label';
import { type DisplayNode, GREY } from '../../platform/node';
import type { TextField } from '../../platform/text/textField';
import { askFirst, ifConfirmed } from '../common/askFirst';
import { alert } from './alerts';
import { onPress } from './buttonEffects';
import { isHasty, isInPassing } from './guardTaps';

/**
 * What costs so many diamonds or more is asked about once: by the window that the player has opened for it, or else by a
 * question. A small pack for real money holds fewer. Whatever costs less, or no diamonds, the button itself names.
 */
const MUCH = 100;

/** What a button does, and what may keep the player from it. */
export interface Offer {
  /** The answer without which nobody knows the rest: until it has come, a tap waits for it. */
  told?: MessageClass;
  /** The `newsCount` after which it must have come, where what was told before may have changed. */
  since?: number;
  /** Why it can't be had now: a text, or a prompt with its values. The button is grey then, and a tap says this. */
  whyNot?: string | number | readonly [prompt: number, ...values: unknown[]] | false;
  /** Whether a higher VIP level would help. Then a window says so, with ways to it. */
  needsVip?: boolean;
  /**
   * What it takes from the player, or nothing while it is free. What he can't pay is red, and a tap tells where to get more:
   * who goes there finds no window over it. An item may come twice, as what is given up and as the fee.
   */
  costs?: readonly CostInfo[];
  /** What comes for it, for the question whether he means to pay: a name, or each thing `inPicture`. */
  gains?: string;
  /** Where he gets what he lacks, in place of the window that names all ways to it. */
  sells?: (item: number) => void;
  /** The button's words: the price is written behind them. Without them the screen writes both in its own way. */
  title?: string;
  /** Where the price stands then, if not in the button's title. */
  priceField?: TextField;
  /**
   * What he has now, can't easily have again and loses by it, each by its name: a hero, a rare skill, a result that he has
   * paid for. He is always asked then, and the question names them.
   */
  loses?: readonly string[];
  /**
   * In place of the plain question about a price. Asked only if a yes leads to it. A function asks in its own way, and calls
   * back for a yes, or with what is left to ask, or with `false` if it has nothing to ask.
   */
  question?: string | false | ((yes: (last?: string | false) => void) => void);
  /** What the question's button says. */
  yes?: string;
  does: () => void;
}

/** Whether a yes leads to it, as for a red point. */
export const stands = (offer: Offer): boolean =>
  isKnown(offer) && !offer.whyNot && !lacking(offer.costs ?? []).length;

const isKnown = ({ told, since }: Offer) => !told || hasTold(told, since);

/** What he has too little of, items before currencies. */
const lacking = (costs: readonly CostInfo[]) => services.data.BagData.lacking(costs);

/**
 * What a tap does: the one door for whatever takes something. The player is told what keeps him from it, and a thumb that was
 * busy with something else when the price came up under it is asked whether it means that. Gives whether it was done at
 * once: only then a button that repeats while it is held goes on.
 */
export const takeUp = (terms: () => Offer): boolean => offerAt(terms);

/** With `isDearer` the player has agreed to a lower price than it costs by now. */
function offerAt(terms: () => Offer, isDearer = false): boolean {
  let isDone = false;
  const offer = terms();
  const { told, since, question, loses = [], yes } = offer;
  if (told && !isKnown(offer)) {
    whenTold(told, () => takeUp(terms), since);
    return false;
  }
  if (!mayHave(offer)) return false;
  // While he thinks about the question, an earlier order may be answered: nobody pays or loses more than he was told.
  const go = () => {
    const now = terms();
    if (costsMore(now, offer) || losesMore(now, offer)) offerAt(terms, true);
    else if (mayHave(now)) {
      isDone = true;
      now.does();
    }
  };
  // An offer's own question stands in place of the one about the price, also about a dearer one. If its yes comes with the tap,
  // it has asked nobody, as for him who wants no more questions of its kind: a hasty thumb is still asked then.
  let isUnasked = true;
  const ask = (last: string) => {
    const loss = loses.length > 0 && lang('goneForGood', loses.join('\n• '));
    alert(loss ? `${loss}\n\n${last}` : last, ifConfirmed(go), { okTitle: yes });
  };
  const agree = (last?: string | false) => {
    if (last || loses.length) ask(last || lang('goOnThen'));
    else {
      const isNews = (!question || last === false) && (isDearer || isMuch(offer));
      askFirst(((isUnasked && isHasty()) || isNews) && priceQuestion(offer), go);
    }
  };
  if (typeof question === 'function') question(agree);
  else agree(question);
  isUnasked = false;
  return isDone;
}

/** In a lesson he couldn't answer. */
const isMuch = ({ costs = [] }: Offer): boolean =>
  isInPassing() && !services.isGuiding() && costs.some(({ id, num }) => id === DIAMONDS && num >= MUCH);

/** Asks whether he means to pay this. */
function priceQuestion({ costs = [], gains }: Offer): string | false {
  const prices = costs.filter(({ num }) => num > 0).map(inPicture);
  if (!prices.length) return false;
  const price = rich(prices.join(' '));
  return gains ? lang('payFor', price, rich(gains)) : lang('payThis', price);
}

function costsMore(now: Offer, before: Offer): boolean {
  const told = sumCosts(before.costs ?? []);
  return sumCosts(now.costs ?? []).some(({ id, num }) => num > (told.find(cost => cost.id === id)?.num ?? 0));
}

const losesMore = (now: Offer, before: Offer): boolean =>
  !!now.loses?.some(name => !before.loses?.includes(name));

function mayHave({ whyNot, needsVip, costs = [], sells }: Offer): boolean {
  // A lesson goes on after its tap, and needs the window gone: there the server refuses whoever can't pay.
  const [missing] = services.isGuiding() ? [] : lacking(costs);
  if (typeof whyNot === 'number') services.showPrompt(whyNot);
  else if (typeof whyNot === 'object') services.showPrompt(whyNot[0], whyNot.slice(1));
  else if (whyNot && needsVip) services.windows.showVipLevelTip(whyNot);
  else if (whyNot) services.floatTip(whyNot);
  else if (missing) (sells ?? services.windows.showInsufficientTip)(missing.id);
  return !whyNot && !missing;
}

/** Makes a button of a node that belongs to no screen of its own, as `onPress` does. */
export function onOffer(button: DisplayNode, terms: () => Offer): void {
  onPress(button, () => takeUp(terms));
  drawOffer(button, terms);
}

const looks = new WeakMap<DisplayNode, Look>();

/** Lets a button look as its offer stands, for as long as it is shown. */
export function drawOffer(button: DisplayNode, terms: () => Offer): void {
  endOffer(button);
  looks.set(button, new Look(button, terms));
}

/** The button does something else now. */
export function endOffer(button: DisplayNode): void {
  looks.get(button)?.end();
  looks.delete(button);
}

/** What screens have of it. */
export const offering = { drawOffer, endOffer, takeUp };
export type Offering = typeof offering;

class Look {
  private isGrey = false;
  /** Where the price that he can't pay stands. */
  private red?: { field: TextField; usual: string };

  constructor(
    private readonly button: DisplayNode,
    private readonly terms: () => Offer,
  ) {
    button.on('onStage', () => this.begin(), this);
    button.on('offStage', () => clock.clearAll(this), this);
    if (button.isOnStage) this.begin();
  }

  end(): void {
    this.button.offOwner(this);
    clock.clearAll(this);
    this.show({ does() {} });
  }

  private begin(): void {
    clock.everyBeat(this, this.draw);
    // By then the screen has been filled.
    clock.callLater(this, this.draw);
  }

  private draw(): void {
    if (this.button.isShown) this.show(this.terms());
  }

  private show(offer: Offer): void {
    const { button } = this;
    const { whyNot, costs = [], title, priceField } = offer;
    const words = button instanceof Label ? button.titleField : undefined;
    if (words && title !== undefined) words.ubb = [title, ...costs.map(inPicture)].join(' ');
    const isGrey = !!whyNot && isKnown(offer);
    // The screen may have enabled the button meanwhile.
    if (isGrey) button.saturation = GREY;
    else if (this.isGrey) button.saturation = 0;
    this.isGrey = isGrey;
    this.redden(lacking(costs).length ? (priceField ?? words) : undefined);
  }

  private redden(field: TextField | undefined): void {
    const { red } = this;
    if (red && red.field !== field) red.field.color = red.usual;
    if (red?.field !== field) this.red = field && { field, usual: field.color };
    if (field) field.color = GlobalConst.DEEP_RED;
  }
}

/** A price as its picture and number, in bracket markup. */
export const inPicture = ({ id, num }: CostInfo): string => {
  const icon = q_item.find(id)?.q_icon_id;
  const picture = icon === undefined ? '' : fullVerPath(ResPath.getGoodsIcon(icon));
  return `[img=32,32,0,middle]${picture}[/img]${shortNumberByUnit(num)}`;
};
