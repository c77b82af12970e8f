import { ResPath } from '../../core/resPath';
import type { CostInfo } from '../../data/config/gods/costs';
import { q_item } from '../../data/config/itemTables';
import { services } from '../../framework/services';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { GlobalConst } from '../../framework/utils/globalConst';
import { shortNumberByUnit } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { Label } from '../../platform/kit/label';
import { type DisplayNode, GREY } from '../../platform/node';
import { guarded } from '../../platform/report';
import { TextField } from '../../platform/text/textField';
import { ifConfirmed } from '../common/askFirst';
import { alert } from './alerts';
import { onPress } from './buttonEffects';

/** Milliseconds after which a button looks as its offer stands. */
const LOOK = 100;

/** What a button does, and what may keep the player from it. */
export interface Offer {
  /** Why it can't be had now, as a text or the number of a prompt. The button is grey then, and a tap says this. */
  whyNot?: string | number | false;
  /** Whether a higher VIP level would help. Then a window says so, with ways to it. */
  needsVip?: boolean;
  /** What it takes from the player. What he can't pay is red, and a tap tells where to get more. */
  costs?: readonly CostInfo[];
  /** The button's words: the price is written behind them. Without them the button draws it in its own way. */
  title?: string;
  /** Asked only if a yes leads to it. A function asks in its own way, and calls back for a yes. */
  question?: string | false | ((yes: () => void) => void);
  /** What the question's button says. */
  yes?: string;
  does: () => void;
}

/** Whether a yes leads to it, as for a red point. */
export const stands = ({ whyNot, costs = [] }: Offer): boolean => !whyNot && !lacking(costs).length;

/** What he has too little of, items before currencies. */
const lacking = (costs: readonly CostInfo[]) => services.data.BagData.lacking(costs);

/** What a tap does. The player is told what keeps him from it. */
export function takeUp(terms: () => Offer): void {
  const offer = terms();
  const { question, yes, does } = offer;
  // While he thinks about the question, an earlier order may be answered: nobody pays another price than he was told.
  const go = () => {
    const now = terms();
    if (costsOther(now, offer)) takeUp(terms);
    else if (mayHave(now)) does();
  };
  if (!mayHave(offer)) return;
  if (typeof question === 'function') question(go);
  else if (question) alert(question, ifConfirmed(go), { okTitle: yes });
  else does();
}

/** What is free by now needs no further question. */
const costsOther = (now: Offer, before: Offer): boolean =>
  !!now.costs?.some(({ id, num }) => num > 0 && num !== before.costs?.find(cost => cost.id === id)?.num);

function mayHave({ whyNot, needsVip, costs = [] }: Offer): boolean {
  const [missing] = lacking(costs);
  if (typeof whyNot === 'number') services.showPrompt(whyNot);
  else if (whyNot && needsVip) services.windows.showVipLevelTip(whyNot);
  else if (whyNot) services.floatTip(whyNot);
  else if (missing) services.windows.showInsufficientTip(missing.id);
  return !whyNot && !missing;
}

/** Makes a button of a node that belongs to no screen of its own, as `onPress` does. */
export function onOffer(button: DisplayNode, terms: () => Offer): void {
  onPress(button, () => takeUp(terms));
  drawOffer(button, terms);
}

interface Look {
  terms: () => Offer;
  isGrey: boolean;
  /** The prices that are red, with their usual colours. */
  red: Map<TextField, string>;
}

const looks = new WeakMap<DisplayNode, Look>();
/** Those on the stage. */
const seen = new Set<DisplayNode>();

/** Lets a button look as its offer stands, for as long as it is shown. */
export function drawOffer(button: DisplayNode, terms: () => Offer): void {
  const look = looks.get(button);
  if (look) look.terms = terms;
  else {
    looks.set(button, { terms, isGrey: false, red: new Map() });
    button.on('onStage', () => follow(button), looks);
  }
  if (button.isOnStage) follow(button);
}

/** The button does something else now. */
export function endOffer(button: DisplayNode): void {
  const look = looks.get(button);
  if (!look) return;
  show(button, look, { does() {} });
  looks.delete(button);
  seen.delete(button);
  button.offOwner(looks);
}

function follow(button: DisplayNode): void {
  seen.add(button);
  clock.loop(LOOK, seen, drawAll);
  // By then the screen has been filled.
  clock.callLater(seen, drawAll);
}

function drawAll(): void {
  for (const button of seen) {
    const look = looks.get(button);
    if (!look || !button.isOnStage) seen.delete(button);
    else if (button.isShown) guarded('drawing an offer', () => show(button, look, look.terms()));
  }
  if (!seen.size) clock.clearAll(seen);
}

function show(button: DisplayNode, look: Look, { whyNot, title, costs = [] }: Offer): void {
  const field = button instanceof Label && title !== undefined && button.titleField;
  if (field) field.ubb = [title, ...costs.map(inPicture)].join(' ');
  // The screen may have enabled the button meanwhile.
  if (whyNot) button.saturation = GREY;
  else if (look.isGrey) button.saturation = 0;
  look.isGrey = !!whyNot;
  const short = lacking(costs).flatMap(({ num }) => [String(num), shortNumberByUnit(num)]);
  const red = short.length ? textsIn(button).filter(({ text }) => short.some(num => names(text, num))) : [];
  for (const field of red) {
    if (!look.red.has(field)) look.red.set(field, field.color);
    field.color = GlobalConst.DEEP_RED;
  }
  for (const [field, usual] of look.red)
    if (!red.includes(field)) {
      field.color = usual;
      look.red.delete(field);
    }
}

const inPicture = ({ id, num }: CostInfo): string => {
  const icon = q_item.find(id)?.q_icon_id;
  const picture = icon === undefined ? '' : fullVerPath(ResPath.getGoodsIcon(icon));
  return `[img=32,32,0,middle]${picture}[/img]${shortNumberByUnit(num)}`;
};

const textsIn = (node: DisplayNode): TextField[] => [
  ...(node instanceof TextField ? [node] : []),
  ...node.children.flatMap(textsIn),
];

/** "Buy 50" names 50, and "Buy 500" doesn't. */
const names = (text: string, num: string): boolean =>
  text
    .replace(/[[<][^\]>]*[\]>]/g, ' ')
    .split(/[^\d.KMB]+/)
    .includes(num);
