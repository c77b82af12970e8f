import { List } from '../../src/platform/kit/list';
import type { DisplayNode } from '../../src/platform/node';
import { report } from '../../src/platform/report';
import { Composite } from '../../src/ui/framework/composite';
import { outside } from '../headless';
import { shownNodes } from '../shownNodes';
import { hearErrors } from './hearErrors';
import type { Screen } from './owners';
import { watchPlayersWords } from './playersWords';

/** The name of the screen, or part of a screen, that each view belongs to. */
export const viewOwners = new WeakMap<object, string>();

/** The package of rows that every feature may have. */
const COMMON = 'CommonCom/';

/** Hears what goes wrong while the game is played, and sees which screens are shown. Make it before the client starts. */
export class Watch {
  private readonly faults: string[] = [];
  /** The screens and parts of screens that have a view. */
  private readonly living = new Set<Composite>();
  /** The classes of those that stood on the screen when it looked. */
  private readonly shown = new Set<unknown>();
  /** By the class of a screen: the components of the rows in its lists, and whether one was there. */
  private readonly rows = new Map<unknown, Map<string, boolean>>();

  constructor() {
    hearErrors(error => this.faults.push(`Logged: ${error}`));
    report.info = report.warn = () => {};
    watchPlayersWords(fault => this.faults.push(fault));

    const { living } = this;
    const { setView } = Composite.prototype;
    Composite.prototype.setView = function (...args) {
      living.add(this);
      viewOwners.set(args[0], this.constructor.name);
      setView.apply(this, args);
    };
  }

  /** Since it was last asked: errors, requests that the sandbox has dropped, markup of players that was obeyed. */
  takeFaults(): string[] {
    return [...this.faults.splice(0), ...outside.logged.splice(0).map(text => `The sandbox says: ${text}`)];
  }

  noteShown(): void {
    for (const screen of this.living) {
      if (screen.isDispose) this.living.delete(screen);
      else if (screen.View?.isShown) {
        this.shown.add(screen.constructor);
        this.noteRows(screen.constructor, screen.View);
      }
    }
  }

  private noteRows(type: unknown, view: DisplayNode): void {
    const rows = this.rows.get(type) ?? new Map<string, boolean>();
    this.rows.set(type, rows);
    for (const list of shownNodes(view)) {
      if (list instanceof List && list.itemRenderer && !list.item.startsWith(COMMON))
        rows.set(list.item, rows.get(list.item) || list.numItems > 0);
    }
  }

  /** The rows that some of these screens have a list for, and that it has seen in none. */
  async undrawnRows(screens: readonly Screen[]): Promise<string[]> {
    const classes = await classesOf(screens);
    const rows = classes.flatMap(type => [...(this.rows.get(type) ?? [])]);
    const drawn = new Set(rows.flatMap(([row, isDrawn]) => (isDrawn ? row : [])));
    return [...new Set(rows.map(([row]) => row))].filter(row => !drawn.has(row));
  }

  /** The names of those among the screens that it has not seen yet. */
  async unseen(screens: readonly Screen[]): Promise<string[]> {
    const classes = await classesOf(screens);
    return screens.flatMap(({ name }, i) =>
      this.shown.has(classes[i]) ? [] : [`${name} (${classes[i]?.name})`],
    );
  }
}

/** Nobody steps the clock meanwhile, and code that is late comes by it. */
function classesOf(screens: readonly Screen[]) {
  outside.code.delay = 0;
  return Promise.all(screens.map(screen => screen.load()));
}
