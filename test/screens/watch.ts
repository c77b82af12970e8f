import { report } from '../../src/platform/report';
import { Composite } from '../../src/ui/framework/composite';
import { outside } from '../headless';
import { hearErrors } from './hearErrors';
import type { Screen } from './owners';
import { watchPlayersWords } from './playersWords';

/** The name of the screen, or part of a screen, that each view belongs to. */
export const viewOwners = new WeakMap<object, string>();

/** Hears what goes wrong while the game is played, and sees which screens are shown. Make it before the client starts. */
export class Watch {
  private readonly faults: string[] = [];
  /** The screens and parts of screens that have a view. */
  private readonly living = new Set<Composite>();
  /** The classes of those that stood on the screen when it looked. */
  private readonly shown = new Set<unknown>();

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
      else if (screen.View?.isShown) this.shown.add(screen.constructor);
    }
  }

  /** The names of those among the screens that it has not seen yet. */
  async unseen(screens: readonly Screen[]): Promise<string[]> {
    const classes = await Promise.all(screens.map(screen => screen.load()));
    return screens.flatMap(({ name }, i) =>
      this.shown.has(classes[i]) ? [] : [`${name} (${classes[i]?.name})`],
    );
  }
}
