import { services } from '../../src/framework/services';
import { UIMsgType } from '../../src/framework/uiMsgType';
import { GameUtils } from '../../src/framework/utils/gameUtils';
import { neighbours } from '../../src/ui/framework/neighbours';
import type { UISystem } from '../../src/ui/framework/system/uiSystem';
import { canTap, FRAME, type Hand } from '../hand';
import { leaveEdition } from './editions';
import { shownFor } from './meaning';
import { type Sample, type Samples, type Sitter, wayTo } from './sample';

/** What a sample waits for comes within this time, or never. */
const PATIENCE = 20_000;
/** So long screens take to slide in and to get their answers. */
const SETTLING = 800;

export const uiSystem = () => services.uiSystem as UISystem;

/** One run of a sample, and what it has said of how it wants to be judged. */
export class Sitting implements Sitter {
  panel: string | undefined;
  readonly allowed: string[] = [];

  constructor(
    private readonly hand: Hand,
    private readonly patience = PATIENCE,
  ) {}

  /** Runs the sample, and waits until what it has opened stands still. */
  async run(sample: Sample): Promise<void> {
    leaveEdition();
    await sample(this);
    await this.wait(2 * FRAME);
    await this.until(() => !uiSystem().maskUIisShow, 'the end of loading');
    await this.wait(SETTLING);
  }

  /** Goes back to the main page. Closing one screen may open the next, and dialogs may be waiting for their turn. */
  async end(): Promise<void> {
    const system = uiSystem();
    await this.until(() => {
      const isOpen = system.hasDialogOpening() || system.hasOpeningPage() || system.hasWait();
      services.sendUIMsg(UIMsgType.closeAll);
      return !isOpen;
    }, 'all screens to close');
    if (GameUtils.ChatShow) neighbours.mainPage?.showChatPanel(false);
    leaveEdition();
    await this.wait(2 * FRAME);
  }

  async tap(what: string): Promise<void> {
    await this.see(what);
    const isFree = () => {
      const target = this.hand.find(this.found(what));
      return target && canTap(target);
    };
    // The tap itself tells what covers it.
    await this.until(isFree, what).catch(() => {});
    await this.hand.tap(this.found(what));
  }

  see(what: string): Promise<void> {
    return this.until(() => this.hand.find(this.found(what)), `"${what}"`);
  }

  /** Samples name English texts. Gives the one that is shown for it. */
  private found(what: string): string {
    return shownFor(what).find(text => this.hand.find(text)) ?? what;
  }

  wait(ms: number): Promise<void> {
    return this.hand.wait(ms);
  }

  until(isTrue: () => unknown, what: string): Promise<void> {
    return this.hand.until(isTrue, what, this.patience);
  }

  press(title: string): Promise<void> {
    return this.hand.press(title);
  }

  lookAt(name: string): void {
    this.panel = name;
  }

  allow(words: string): void {
    this.allowed.push(words);
  }
}

/** Runs one of a feature's samples after those that it needs, unless this veteran has `played` them. */
export async function runNamed(hand: Hand, samples: Samples, name: string, played = new Set<string>()) {
  const sitting = new Sitting(hand);
  for (const one of wayTo(samples, name).filter(before => !played.has(before))) {
    await sitting.run(samples[one]);
    await sitting.end();
    played.add(one);
  }
  played.add(name);
  await sitting.run(samples[name]);
}
