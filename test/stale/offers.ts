import { makeOverlay } from '../../sandbox/web/overlay';
import { makePlatformShell } from '../../sandbox/web/platformShell';
import { hostPage } from '../../src/core/hostPage';
import { DIAMONDS, GOLD } from '../../src/data/config/currencies';
import { DialogWindowType } from '../../src/framework/dialogTypes';
import { services } from '../../src/framework/services';
import { lang } from '../../src/framework/utils/lang';
import type { Box } from '../../src/platform/box';
import { Button } from '../../src/platform/kit/button';
import { List } from '../../src/platform/kit/list';
import { Loader } from '../../src/platform/kit/loader';
import { SkinShape } from '../../src/platform/kit/skins';
import { type DisplayNode, GREY, stage } from '../../src/platform/node';
import { page } from '../../src/platform/page';
import { TextField } from '../../src/platform/text/textField';
import { TextInput } from '../../src/platform/text/textInput';
import { RiseTextTip } from '../../src/ui/framework/tips/riseTextTip';
import { cashier } from '../headless';
import { targets } from '../monkey/targets';
import { isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { answer, payingShell } from '../payingShell';
import { boxOf, holdersOf } from '../screens/boxes';
import { uiSystem } from '../screens/sitting';
import { shownNodes } from '../shownNodes';
import type { Clerk } from './clerk';
import { agreement, type Deed, deeds, IS_DRAG, MOST_QUESTIONS, OF_EVERY_PAGE, REACTION } from './deeds';
import { CHOSEN, coloured, isOnScreen, look, plain, textOf } from './seen';
import type { Means, Scene, Visits } from './visits';

/** An empty one hides what a button forgets to ask for beside gold and diamonds. */
const ONLY_MONEY = 'only gold and diamonds';
const purses = [undefined, 'an empty purse', ONLY_MONEY] as const;
type Purse = (typeof purses)[number];

/** Frames after which whatever a tap does has begun. */
const EFFECT = 16;
/** Text on parchment is of a brown whose red is below this. */
const DARK = 0x99;
const IS_SHORT = /can’t pay|costs more/;
/** Where the player can get no more of something, he reads this in place of a window. */
const isShortage = (said: string) => said.startsWith('You need more: ');
const tellsShortage = () => services.uiSystem.hasDialogOpening(DialogWindowType.InsufficientTip);
/** They tell what has been done: a call, an application, a new look, another language. */
const GOOD_NEWS = ['523', '522', '102018', '552', 'languageLater'];
/** Who taps himself in a list of players isn't refused anything. */
const isGoodNews = (said: string) =>
  said === 'That is you.' || GOOD_NEWS.some(key => lang(key).split('|').includes(said));
/** The count beside them shows why they do nothing. */
const STEPS = /^[+−]$/;

interface Inquiry {
  isWanted(deed: string): boolean;
  note(deed: string, what: string[]): void;
}

/**
 * Finds buttons that don't keep their word: with a full purse and with poor ones it taps whatever looks as if it could be
 * tapped, and says yes to what the game asks.
 */
export class Offers {
  private readonly tried = new Set<string>();
  /** One of each kind is told. */
  private readonly known = new Set<string>();
  private readonly words: string[] = [];
  /** Whether the page or the shell around the game was asked for something: there the player finds the answer. */
  private isHeardOutside = false;

  constructor(
    private readonly visits: Visits,
    private readonly clerk: Clerk,
    private readonly figures: Record<'offers taken up', number>,
  ) {
    const { words } = this;
    const { performDisplay } = RiseTextTip.prototype;
    RiseTextTip.prototype.performDisplay = function (text) {
      if (text) words.push(String(text));
      performDisplay.call(this, text);
    };
  }

  async explore(scene: Scene, inquiry: Inquiry): Promise<void> {
    const ask = (operation: string, order: string) =>
      this.clerk.note(operation, () => answer(operation, order));
    hostPage.native = this.heard({
      ...payingShell(ask),
      ...makePlatformShell(hostPage as never, makeOverlay()),
    });
    const { copy, paste, open } = page;
    Object.assign(page, this.heard({ copy: () => true, paste: () => 'Pepper', open: () => {} }));
    try {
      for (const purse of purses) await this.explorePurse(scene, purse, inquiry);
    } finally {
      hostPage.native = undefined;
      Object.assign(page, { copy, paste, open });
    }
  }

  /** What lies outside the game, noted when it is asked for something. */
  private heard(calls: Record<string, (...args: never[]) => unknown>): Record<string, unknown> {
    return Object.fromEntries(
      Object.entries(calls).map(([name, call]) => [
        name,
        (...args: never[]) => {
          this.isHeardOutside = true;
          return call(...args);
        },
      ]),
    );
  }

  private async explorePurse(scene: Scene, purse: Purse, { isWanted, note }: Inquiry): Promise<void> {
    const { visits, tried } = this;
    const isPoor = !!purse;
    const come = async (anew: boolean) => {
      if (!(await (anew ? visits.begin(scene) : visits.again(scene)))) return false;
      if (!purse) return true;
      visits.setMeans(poor(visits.means(), purse));
      await visits.frames(EFFECT);
      return true;
    };
    let isThere = await come(isPoor);
    let isSpoilt = false;
    if (!isThere || visits.hasResult()) return;
    const place = whereabouts();
    const names = deeds().map(({ name }) => name);
    for (const name of names) {
      const title = purse ? `${name}, with ${purse}` : name;
      const key = `${place} ${title}`;
      if (OF_EVERY_PAGE.test(name) || IS_DRAG.test(name) || tried.has(key) || !isWanted(title)) continue;
      if (!isThere && !(await come(isSpoilt))) return;
      tried.add(key);
      const deed = deeds().find(one => one.name === name);
      if (!deed) continue;
      const before = textOf(look(coloured));
      cashier.takeFaults();
      // When the game asked him, he could still pay.
      const wasAsked = isPoor && uiSystem().getOpeningDialogs().at(-1)?.isQuestion;
      const said = await this.take(deed);
      this.figures['offers taken up']++;
      const faults = [...cashier.takeFaults(), ...(said ? [said] : [])].filter(
        one => !this.known.has(kindOf(one)) && !(wasAsked && IS_SHORT.test(one)),
      );
      for (const one of faults) this.known.add(kindOf(one));
      if (faults.length) note(title, faults);
      isSpoilt = this.clerk.stop().some(one => one.hasActed) || isLoggedOut();
      isThere = !isSpoilt && whereabouts() === place && textOf(look(coloured)) === before;
    }
  }

  /** Gives what is wrong with a tap that came to nothing. */
  private async take(deed: Deed): Promise<string | undefined> {
    const { visits, clerk, words } = this;
    const { name, node } = deed;
    const place = whereabouts();
    const { tab } = visits;
    const isLive = looksLive(node);
    const isChosen = hasSkin(node, CHOSEN);
    const wasShort = tellsShortage();
    const before = textOf(look(coloured));
    const all = screenText();
    let warning = warningOn(node);
    words.length = 0;
    this.isHeardOutside = false;
    clerk.start();
    let next: Deed | undefined = deed;
    for (let questions = 0; next && questions <= MOST_QUESTIONS; questions++) {
      await next.perform(() => visits.frames(1));
      await visits.frames(REACTION);
      if (clerk.heard.length || whereabouts() === place) break;
      next = place.startsWith(whereabouts()) ? undefined : agreement();
      if (next) warning = warningOn(next.node);
    }
    await visits.frames(EFFECT);
    const { isLocked, isRed, isSign, says } = warning;
    if (!isLive || this.isHeardOutside) return undefined;
    if ((tellsShortage() && !wasShort) || words.some(isShortage))
      return isLocked || isRed || isSign
        ? undefined
        : `${name} costs more than he has, and its price isn’t red`;
    const hasLeft = whereabouts() !== place || visits.tab !== tab;
    if (hasLeft || clerk.heard.some(one => one.hasActed) || words.some(isGoodNews)) return undefined;
    // What names no deed promises none: a picture that is tapped explains itself.
    if (!(node instanceof Button && node.title)) return undefined;
    if (words.length)
      return isLocked || isRed || answersInput() || words.every(says)
        ? undefined
        : `${name} looks live, and only says “${words.join('”, “')}”`;
    const isDead =
      !clerk.heard.length &&
      !isChosen &&
      !STEPS.test(node.title) &&
      screenText() === all &&
      textOf(look(coloured)) === before;
    return isDead ? `${name} does nothing` : undefined;
  }
}

/** What he has written there may be wrong, and he is told so. */
const answersInput = () => shownNodes(stage).some(node => node instanceof TextInput);

/** Whether a text is in one of the many reds. */
const hasRed = (text: string) =>
  !!text.match(/#[\da-f]{6}/gi)?.some(colour => {
    const [red, green, blue] = [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16));
    return red > DARK && red > 1.7 * Math.max(green, blue);
  });

/**
 * What tells the player before he taps: a lock or a red count of the button's own, a mere sign, which names
 * no price, and the words of its row.
 */
function warningOn(node: DisplayNode) {
  const marks = shownNodes(stage).filter(one => isLock(one) || isRedCount(one));
  const buttons = targets(isOnScreen).flatMap(one => (OF_EVERY_PAGE.test(one.kind) ? [] : [one.node]));
  const own = marks.filter(mark => ownersOf(mark, buttons).includes(node));
  const words = plain(textsIn(rowOf(node) ?? node).join(' '));
  return {
    isLocked: own.some(isLock),
    isRed: own.some(isRedCount) || (node instanceof Button && !!node.titleField && isRed(node.titleField)),
    isSign: hasSkin(node, /^plus$/) || !hasWords(node),
    says: (said: string) => words.includes(plain(said)),
  };
}

const isLock = (node: DisplayNode) => isSkin(node, /^lock$/);

const isRed = (field: TextField) => hasRed(coloured(field.text, field));

const isRedCount = (node: DisplayNode) =>
  node instanceof TextField && /\d/.test(plain(node.text)) && isRed(node);

/**
 * The button of which it is a part, and those next to it: whatever can be tapped, such as another cell that shows a price,
 * and the next button with words.
 */
function ownersOf(mark: DisplayNode, buttons: readonly DisplayNode[]): DisplayNode[] {
  const holders = buttons.filter(one => mark.isWithin(one));
  const innermost = holders.filter(one => !holders.some(other => other !== one && other.isWithin(one)));
  const others = buttons.filter(one => !holders.includes(one));
  const titled = others.filter(one => !(one.parent instanceof List) && hasWords(one));
  return [...innermost, ...nextTo(mark, others), ...nextTo(mark, titled)];
}

/** The nearest in the smallest part of the screen that holds any. */
function nextTo(mark: DisplayNode, buttons: readonly DisplayNode[]): DisplayNode[] {
  const part = holdersOf(mark).find(holder => buttons.some(one => one.isWithin(holder)));
  const near = buttons.filter(one => part && one.isWithin(part));
  const ways = near.map(one => distance(boxOf(mark), boxOf(one)));
  const shortest = Math.min(...ways);
  return near.filter((_, i) => ways[i] === shortest);
}

const distance = (a: Box, b: Box) =>
  Math.hypot(
    Math.max(a.left - b.right, b.left - a.right, 0),
    Math.max(a.top - b.bottom, b.top - a.bottom, 0),
  );

const rowOf = (node: DisplayNode) => node.lineage.find(one => one.parent instanceof List);

const textsIn = (node: DisplayNode) =>
  shownNodes(node).flatMap(one => (one instanceof TextField ? [one.text] : []));

const hasWords = (node: DisplayNode) => /[\p{L}\d]/u.test(textsIn(node).join(''));

const isSkin = (node: DisplayNode, skin: RegExp) =>
  (node instanceof Loader || node instanceof SkinShape) && skin.test(node.skin);

/** Without those of a button that lies in it. */
const partsOf = (node: DisplayNode) =>
  shownNodes(node).filter(
    one => one.lineage.find(holder => holder === node || holder instanceof Button) === node,
  );

const hasSkin = (node: DisplayNode, skin: RegExp) => partsOf(node).some(one => isSkin(one, skin));

const poor = (means: Means, purse: Purse): Means =>
  new Map(
    [...means].map(([id, count]) => {
      const isKept = purse === ONLY_MONEY && (id === GOLD || id === DIAMONDS);
      return [id, isKept ? count : id < 0 ? 0 : 1];
    }),
  );

const kindOf = (fault: string) => fault.replace(/\d+/g, '');

/** A part may be grey in its place, such as the picture of a badge or the "+" beside a count. */
const looksLive = (node: DisplayNode) =>
  node.lineage.every(one => one.saturation === 0 && one.alpha > 0.9) &&
  !partsOf(node).some(one => one.saturation === GREY || isSkin(one, /Grey$/));

const screenText = () => textsIn(stage).join('|');
