import { vi } from 'vitest';
import { VETERAN } from '../../sandbox/game/veteran';
import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { uiRoot } from '../../src/core/screenConfig';
import { H5Console } from '../../src/framework/h5Console';
import { Window } from '../../src/platform/kit/window';
import { type DisplayNode, stage } from '../../src/platform/node';
import { report } from '../../src/platform/report';
import { Composite } from '../../src/ui/framework/composite';
import { outside, type Player, play, startAfresh } from '../headless';
import { layoutFaults, textFaults } from './layoutFaults';
import type { Screen } from './owners';
import type { Sample } from './sample';
import { Sitting, uiSystem } from './sitting';

/** Logged as errors, though nothing is wrong. */
const ROUTINE_ERRORS = [
  // In an edition without a platform's messages, whenever the idle box is emptied.
  'cfg.enableSubscribe',
  'the server opens a panel',
];

/** Plays samples as the veteran, and tells all that is wrong with them. */
export class Inspector {
  private player!: Player;
  private readonly errors: string[] = [];
  /** The screens and parts of screens that have a view. */
  private readonly living = new Set<Composite>();
  /** The classes of those that stood on the screen at the end of a sample. */
  private readonly shown = new Set<unknown>();

  constructor() {
    const note = (...what: unknown[]) => {
      if (ROUTINE_ERRORS.some(line => String(what[0]).includes(line))) return;
      this.errors.push(`Logged: ${what.map(one => (one instanceof Error ? one.stack : one)).join(' ')}`);
    };
    vi.spyOn(H5Console, 'error').mockImplementation(note);
    vi.spyOn(console, 'error').mockImplementation(note);
    report.error = note;
    report.info = report.warn = () => {};

    const { living } = this;
    const { setView } = Composite.prototype;
    Composite.prototype.setView = function (...args) {
      living.add(this);
      setView.apply(this, args);
    };
  }

  /** Begins with a new world and a new veteran. Gives what went wrong at his login. */
  async arrive(): Promise<string[]> {
    startAfresh();
    this.player = await play({ account: VETERAN });
    await new Sitting(this.player).end();
    return this.takeErrors();
  }

  /** Gives the faults of a sample: while it opens, as it stands, and while it closes. */
  async inspect(sample: Sample): Promise<string[]> {
    const sitting = new Sitting(this.player);
    const faults: string[] = [];
    try {
      await sitting.run(sample);
      this.noteShown();
      const layout = this.front(sitting).flatMap(layoutFaults);
      faults.push(
        ...textFaults(stage),
        ...layout.filter(fault => !sitting.allowed.some(words => fault.includes(words))),
      );
      await sitting.end();
    } catch (error) {
      faults.push(...this.takeErrors(), error instanceof Error ? String(error.stack) : String(error));
      // The next sample is not to blame for what this one leaves behind.
      await this.arrive();
    }
    return [...new Set([...this.takeErrors(), ...faults])];
  }

  /** The names of those among the screens that no sample has shown yet. */
  async unseen(screens: readonly Screen[]): Promise<string[]> {
    const classes = await Promise.all(screens.map(screen => screen.load()));
    return screens.flatMap(({ name }, i) =>
      this.shown.has(classes[i]) ? [] : [`${name} (${classes[i]?.name})`],
    );
  }

  private noteShown(): void {
    for (const screen of this.living) {
      if (screen.isDispose) this.living.delete(screen);
      else if (screen.View?.isShown) this.shown.add(screen.constructor);
    }
  }

  /** What the player deals with: each of these must be whole in itself, and covered by nothing. */
  private front({ panel }: Sitting): DisplayNode[] {
    if (panel) {
      const node = this.player.find(panel);
      if (!node) throw new Error(`There is no "${panel}" to look at`);
      return [node];
    }
    const layers = DisplayLayerManager.Instance;
    const passing: DisplayNode[] = [layers.layer_Tip, layers.layer_Notice, layers.layer_Popup];
    const window = uiRoot.children.findLast(
      node => node instanceof Window && node.visible && !passing.includes(node),
    );
    if (window) return [window];
    return uiSystem().hasOpeningPage()
      ? [layers.layer_PageUI]
      : [layers.layer_UI_Scene, layers.layer_UI_Scene_back];
  }

  private takeErrors(): string[] {
    return [...this.errors.splice(0), ...outside.logged.splice(0).map(text => `The sandbox says: ${text}`)];
  }
}
