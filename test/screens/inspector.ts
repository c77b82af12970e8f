import type { Language } from '../../sandbox/content/languages';
import { openTables } from '../../sandbox/game/tables';
import { VETERAN } from '../../sandbox/game/veteran';
import { ScreenConfig } from '../../src/core/screenConfig';
import { cfg } from '../../src/framework/cfg';
import { stage } from '../../src/platform/node';
import { gameScreen } from '../../src/platform/screen';
import { textMeasurer } from '../../src/platform/text/measure';
import { outside, type Player, play, startAfresh } from '../headless';
import { colourFaults } from './colourFaults';
import { EarlyNotes } from './earlyNotes';
import { EffectPlaces } from './effectPlaces';
import { englishTexts } from './englishTexts';
import { hiddenRows } from './hiddenRows';
import { inFront } from './inFront';
import { layoutFaults, textFaults } from './layoutFaults';
import { leftovers } from './leftovers';
import { enrich, lengthenValues } from './longestValues';
import type { Screen } from './owners';
import { PoorerTables } from './poorerTables';
import { enrichTables } from './richerRows';
import type { Sample } from './sample';
import { Sitting } from './sitting';
import { staysOpen } from './staysOpen';
import { Watch } from './watch';
import { WidestFont } from './widestFont';

/** Of the phones' screens, which are 720 wide. */
const heights = { usual: 1280, tall: 1680, notch: 1560 };

/** How the samples are played. */
export interface Conditions {
  phone?: keyof typeof heights;
  language?: Language;
  /** With the longest names and numbers that the game knows. */
  longest?: boolean;
  /** With tables that have more to tell. */
  richer?: boolean;
  /** With tables that lack what the server names, one after the other. */
  poorer?: boolean;
}

/** Plays samples as the veteran, and tells all that is wrong with them. */
export class Inspector {
  private player!: Player;
  private readonly watch: Watch;
  private readonly earlyNotes = new EarlyNotes();
  private readonly effectPlaces = new EffectPlaces();
  private readonly poorerTables?: PoorerTables;

  constructor(private readonly conditions: Conditions = {}) {
    if (conditions.longest) lengthenValues();
    // Nobody has the longest values and the widest letters.
    else textMeasurer.context = new WidestFont();
    // Only an app around the game knows of a notch, and here is none.
    if (conditions.phone === 'notch') Object.defineProperty(ScreenConfig, 'hasFringe', { value: true });
    if (conditions.richer) {
      enrichTables();
      openTables();
    }
    this.watch = new Watch();
    if (conditions.poorer) this.poorerTables = new PoorerTables(this.watch);
  }

  /** Begins with a new world and a new veteran. Gives what went wrong at his login. */
  async arrive(): Promise<string[]> {
    const { language, longest, phone = 'usual' } = this.conditions;
    startAfresh();
    // Other servers may answer in this order. Stories are played in the sandbox's own.
    outside.world.switches.changesLast = true;
    this.player = await play({ account: VETERAN, language });
    if (longest) {
      enrich(this.player);
      await play({ account: 'nobody' });
      this.player = await play({ account: VETERAN, language });
    }
    gameScreen.setScreenSize(720, heights[phone]);
    await new Sitting(this.player).end();
    this.earlyNotes.takeFaults();
    this.effectPlaces.takeFaults();
    return this.watch.takeFaults();
  }

  /** Gives the faults of a sample: while it opens, as it stands, and while it closes. */
  async inspect(sample: Sample): Promise<string[]> {
    if (this.poorerTables) return this.poorerTables.inspect(sample, () => this.arrive());
    const sitting = new Sitting(this.player);
    const faults: string[] = [];
    try {
      await sitting.run(sample);
      this.watch.noteShown();
      const layout = inFront(this.player, sitting.panel).flatMap(node => [
        ...layoutFaults(node),
        ...colourFaults(node),
        ...hiddenRows(node),
      ]);
      const english = cfg.language === 'en' ? [] : englishTexts();
      faults.push(
        ...textFaults(stage),
        ...[
          ...layout,
          ...english,
          ...this.earlyNotes.takeFaults(),
          ...this.effectPlaces.takeFaults(),
          ...leftovers(stage),
        ].filter(fault => !sitting.allowed.some(words => fault.includes(words))),
      );
      faults.push(...(await staysOpen(this.player)));
      await sitting.end();
    } catch (error) {
      faults.push(...this.watch.takeFaults(), error instanceof Error ? String(error.stack) : String(error));
      // The next sample is not to blame for what this one leaves behind.
      await this.arrive();
    }
    return [...new Set([...this.watch.takeFaults(), ...faults])];
  }

  /** What goes wrong at a login with poorer tables. */
  async inspectLogin(): Promise<string[]> {
    return (await this.poorerTables?.inspectLogin(() => this.arrive())) ?? [];
  }

  /** The rows of these screens that no sample has shown yet. */
  undrawnRows(screens: readonly Screen[]): Promise<string[]> {
    return this.watch.undrawnRows(screens);
  }

  /** The names of those among the screens that no sample has shown yet. */
  unseen(screens: readonly Screen[]): Promise<string[]> {
    return this.watch.unseen(screens);
  }
}
