import { makePlatformShell } from '../../sandbox/web/platformShell';
import { hostPage } from '../../src/core/hostPage';
import { DialogWindowType } from '../../src/framework/dialogTypes';
import { services } from '../../src/framework/services';
import { Button } from '../../src/platform/kit/button';
import { List } from '../../src/platform/kit/list';
import { Loader } from '../../src/platform/kit/loader';
import { SkinShape } from '../../src/platform/kit/skins';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { RiseTextTip } from '../../src/ui/framework/tips/riseTextTip';
import { cashier } from '../headless';
import { isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { answer, payingShell } from '../payingShell';
import { holdersOf } from '../screens/boxes';
import { uiSystem } from '../screens/sitting';
import { shownNodes } from '../shownNodes';
import type { Clerk } from './clerk';
import { agreement, type Deed, deeds, IS_DRAG, MOST_QUESTIONS, OF_EVERY_PAGE, REACTION } from './deeds';
import { CHOSEN, coloured, look, plain, type Seen, textOf } from './seen';
import type { Means, Scene, Visits } from './visits';

/** Frames after which whatever a tap does has begun. */
const EFFECT = 16;
/** Text on parchment is of a brown whose red is below this. */
const DARK = 0x99;
const IS_SHORT = /can’t pay|costs more/;
/** Where the player can get no more of something, he reads this in place of a window. */
const isShortage = (said: string) => said.startsWith('You need more ');
/** The count beside them shows why they do nothing. */
const STEPS = /^[+−]$/;

interface Inquiry {
  isWanted(deed: string): boolean;
  note(deed: string, what: string[]): void;
}

/**
 * Finds buttons that don't keep their word: with a full purse and an empty one it taps whatever looks as if it could be
 * tapped, and says yes to what the game asks.
 */
export class Offers {
  private readonly tried = new Set<string>();
  /** One of each kind is told. */
  private readonly known = new Set<string>();
  private readonly words: string[] = [];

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
    hostPage.native = { ...payingShell(ask), ...makePlatformShell(hostPage as never) };
    for (const isPoor of [false, true]) await this.explorePurse(scene, isPoor, inquiry);
    hostPage.native = undefined;
  }

  private async explorePurse(scene: Scene, isPoor: boolean, { isWanted, note }: Inquiry): Promise<void> {
    const { visits, tried } = this;
    const come = async (anew: boolean) => {
      if (!(await (anew ? visits.begin(scene) : visits.again(scene)))) return false;
      if (!isPoor) return true;
      visits.setMeans(poor(visits.means()));
      await visits.frames(EFFECT);
      return true;
    };
    let isThere = await come(true);
    if (!isThere || visits.hasResult()) return;
    const names = deeds().map(({ name }) => name);
    for (const name of names) {
      const title = isPoor ? `${name}, with an empty purse` : name;
      const key = `${whereabouts()} ${title}`;
      if (OF_EVERY_PAGE.test(name) || IS_DRAG.test(name) || tried.has(key) || !isWanted(title)) continue;
      if (!isThere && !(await come(false))) return;
      tried.add(key);
      const deed = deeds().find(one => one.name === name);
      if (!deed) continue;
      const before = textOf(look(coloured));
      const place = whereabouts();
      cashier.takeFaults();
      // When the game asked him, he could still pay.
      const wasAsked = isPoor && uiSystem().getOpeningDialogs().at(-1)?.isQuestion;
      const said = await this.take(deed, isPoor);
      this.figures['offers taken up']++;
      const faults = [...cashier.takeFaults(), ...(said ? [said] : [])].filter(
        one => !this.known.has(kindOf(one)) && !(wasAsked && IS_SHORT.test(one)),
      );
      for (const one of faults) this.known.add(kindOf(one));
      if (faults.length) note(title, faults);
      const hasActed = this.clerk.stop().some(one => one.hasActed);
      if (hasActed || isLoggedOut()) isThere = await come(true);
      else isThere = whereabouts() === place && textOf(look(coloured)) === before;
    }
  }

  /** Gives what is wrong with a tap that came to nothing. */
  private async take(deed: Deed, isPoor: boolean): Promise<string | undefined> {
    const { visits, clerk, words } = this;
    const { name, node } = deed;
    const place = whereabouts();
    const isLive = looksLive(node);
    const isChosen = hasSkin(node, CHOSEN);
    const seen = look(coloured);
    const before = textOf(seen);
    const all = screenText();
    const isRed = showsRed(seen);
    const { isMarked, says } = warningOn(node);
    words.length = 0;
    clerk.start();
    let next: Deed | undefined = deed;
    for (let questions = 0; next && questions <= MOST_QUESTIONS; questions++) {
      await next.perform(() => visits.frames(1));
      await visits.frames(REACTION);
      if (clerk.heard.length || whereabouts() === place) break;
      next = place.startsWith(whereabouts()) ? undefined : agreement();
    }
    await visits.frames(EFFECT);
    if (!isLive || isMarked) return undefined;
    if (services.uiSystem.hasDialogOpening(DialogWindowType.InsufficientTip) || words.some(isShortage))
      return isRed ? undefined : `${name} costs more than he has, and nothing there is red`;
    if (clerk.heard.some(one => one.hasActed) || whereabouts() !== place) return undefined;
    if (words.length)
      return words.every(says) || (isPoor && isRed)
        ? undefined
        : `${name} looks live, and only says “${words.join('”, “')}”`;
    const isDead =
      !clerk.heard.length &&
      !isChosen &&
      node instanceof Button &&
      node.title &&
      !STEPS.test(node.title) &&
      screenText() === all &&
      textOf(look(coloured)) === before;
    return isDead ? `${name} does nothing` : undefined;
  }
}

/** Whether any text is in one of the many reds. */
const showsRed = (seen: Seen) => [...seen.values()].some(places => [...places.values()].some(hasRed));

const hasRed = (text: string) =>
  !!text.match(/#[\da-f]{6}/gi)?.some(colour => {
    const [red, green, blue] = [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16));
    return red > DARK && red > 1.7 * Math.max(green, blue);
  });

/** What tells the player before he taps: a lock or a red count on the thing, or in the row in which it lies, and its words. */
function warningOn(node: DisplayNode) {
  const row = [node, ...holdersOf(node)].find(one => one.parent instanceof List) ?? node;
  const texts = shownNodes(row).filter(one => one instanceof TextField);
  const words = plain(texts.map(({ text }) => text).join(' '));
  return {
    isMarked:
      hasSkin(row, /^lock$/) ||
      texts.some(one => /\d/.test(plain(one.text)) && hasRed(coloured(one.text, one))),
    says: (said: string) => words.includes(plain(said)),
  };
}

const hasSkin = (node: DisplayNode, skin: RegExp) =>
  shownNodes(node).some(one => (one instanceof Loader || one instanceof SkinShape) && skin.test(one.skin));

const poor = (means: Means): Means => new Map([...means].map(([id]) => [id, id < 0 ? 0 : 1]));

const kindOf = (fault: string) => fault.replace(/\d+/g, '');

const looksLive = (node: DisplayNode) =>
  [node, ...holdersOf(node)].every(one => one.saturation === 0 && one.alpha > 0.9) && !hasSkin(node, /Grey$/);

const screenText = () =>
  shownNodes(stage)
    .flatMap(one => (one instanceof TextField ? [one.text] : []))
    .join('|');
