import { DisplayLayerManager } from '../src/core/displayLayerManager';
import { hostPage } from '../src/core/hostPage';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { touchedAt } from '../src/platform/fingertip';
import { List } from '../src/platform/kit/list';
import { type DisplayNode, stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { centreOf, type Hand, pathOf } from './hand';
import { holdersOf, scrollPaneOf } from './screens/boxes';
import { uiSystem } from './screens/sitting';
import { shownNodes } from './shownNodes';

/** So long a screen takes to come or to go, with its answers. */
const STEP = 700;
/** A screen may have opened another over itself, such as its rules at the first visit. */
const MOST_PRESSES = 2;

/** What lies over the main page. */
export function screens(): string {
  const layers = DisplayLayerManager.Instance;
  const shown = [
    GameUtils.ChatShow && 'chat',
    layers.layer_Notice.children.some(node => node.isShown && node.touchable) && 'notices',
    uiSystem().hasOpeningPage() && `page ${layers.pageInShowUIType}`,
    ...uiSystem()
      .getOpeningDialogs()
      .map(({ dialogType }) => `dialog ${dialogType}`),
  ];
  return shown.filter(Boolean).join(', ');
}

/** What a walk has found wrong or worth knowing, by the last names of the entrances' paths. */
export interface Walk {
  /** How many have led to a screen. */
  entered: number;
  /** They open no screen. */
  inPlace: string[];
  /** The back button doesn't lead back from what they open. */
  oneWay: string[];
  /** No finger reaches them, however the place is scrolled. */
  covered: string[];
}

/**
 * Taps all that takes taps in a place, one after the other, and comes back by the back button. `arrive` leads to the
 * place from the main page, unless the player is there.
 */
export async function walkEntrances(
  hand: Hand,
  arrive: () => Promise<unknown>,
  tap = (x: number, y: number): unknown => pointer.tap(x, y),
): Promise<Walk> {
  const walk: Walk = { entered: 0, inPlace: [], oneWay: [], covered: [] };
  const tried = new Set<string>();
  const untried = () => shownNodes(stage).filter(node => node.has('click') && !tried.has(keyOf(node)));
  await arrive();
  for (let [node] = untried(); node; [node] = untried()) {
    const name = keyOf(node).split('/').slice(-2).join('/');
    tried.add(keyOf(node));
    if (!(await bringIntoReach(hand, node))) {
      walk.covered.push(name);
      continue;
    }
    const before = screens();
    const { x, y } = centreOf(node);
    await tap(x, y);
    await hand.wait(STEP);
    if (before.startsWith(screens())) walk.inPlace.push(name);
    else if (await goBack(hand, before)) walk.entered++;
    else walk.oneWay.push(name);
    await arrive();
  }
  return walk;
}

async function goBack(hand: Hand, to: string): Promise<boolean> {
  for (let presses = 0; presses < MOST_PRESSES && screens() !== to; presses++) {
    hostPage.backButtonEvent?.();
    await hand.wait(STEP / 2);
  }
  return screens() === to;
}

async function bringIntoReach(hand: Hand, node: DisplayNode): Promise<boolean> {
  const isReached = () => {
    const { x, y } = centreOf(node);
    return y > 0 && y < stage.height && touchedAt(x, y).isWithin(node);
  };
  for (const pane of holdersOf(node).map(scrollPaneOf)) {
    // Bars and columns lie over the edges of what scrolls, so being in view is not enough.
    for (let share = 0; pane && share <= 1 && !isReached(); share += 0.25) {
      pane.setPos(share * pane.maxX, share * pane.maxY);
      await hand.wait(100);
    }
  }
  return isReached();
}

/** The same for the same entrance, though its view is built anew. */
function keyOf(node: DisplayNode): string {
  const row = node.lineage.find(one => one.parent instanceof List);
  return pathOf(node) + (row ? `#${row.parent!.children.indexOf(row)}` : '');
}
