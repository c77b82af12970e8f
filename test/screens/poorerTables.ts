import { fights } from '../../src/core/fights';
import { SECOND } from '../../src/framework/utils/durations';
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { outside, Player } from '../headless';
import { WayBack } from '../monkey/wayBack';
import { isAtHome, isCovered, isFighting, isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { giveBack, isWhole, type Lack, readsOf, standBeforeTables, take } from './clientsTables';
import { textFaults } from './layoutFaults';
import { leftovers } from './leftovers';
import type { Sample } from './sample';
import { Sitting, uiSystem } from './sitting';
import type { Watch } from './watch';

const LACKS: Readonly<Record<Lack, string>> = {
  rows: 'Without some rows of',
  texts: 'Without texts in',
  entries: 'With one entry or twelve in the lists of',
};

/** Without them no screen opens, or none has words. */
const NEEDED = /^q_(lang|translate|login_desc|funcopen)$/;

const PATIENCE = 4 * SECOND;
const LONGEST_FIGHT = 120 * SECOND;
const WAY_BACK = 90 * SECOND;

/**
 * Plays samples anew for each table that their screens read, as if the client's were older or newer than the server: with
 * rows missing, columns empty, lists short and long. That may cost the player what the table would have told, and one
 * line of the log, and no more: taps lead back, fights end, and nothing is shown that isn't so.
 */
export class PoorerTables {
  private readonly player = new Player();
  /** Who has asked which table, and has been answered with less. */
  private readonly tried = new Set<string>();
  /** Kinds of fights that have no end: the player walks about there. */
  private readonly endless = new Set<unknown>();
  /** Whether the sample's own dialog stands over something that goes on. */
  private isInterrupted = false;

  constructor(private readonly watch: Watch) {
    // What a second tap or a lost answer does, others find out.
    outside.isGuessing = false;
    standBeforeTables();
  }

  /** Gives the faults. `arrive` logs a new veteran in, whom nothing has happened to, and tells what went wrong. */
  inspect(sample: Sample, arrive: () => Promise<string[]>): Promise<string[]> {
    return this.tryAll(() => this.play(sample), arrive);
  }

  /** The same for the login itself. */
  inspectLogin(arrive: () => Promise<string[]>): Promise<string[]> {
    const logIn = async () => {
      const faults = await arrive().catch(error => [String(error)]);
      return [...faults.filter(isLoud), ...textFaults(stage)];
    };
    return this.tryAll(logIn, arrive);
  }

  private async tryAll(play: () => Promise<string[]>, arrive: () => Promise<string[]>): Promise<string[]> {
    const faults: string[] = [];
    let usual: string[] = [];
    const reads = await readsOf(async () => {
      usual = await play();
    });
    for (const [table, { keys, places }] of reads) {
      const news = [...places].map(place => `${table.name} ${place}`).filter(one => !this.tried.has(one));
      for (const one of news) this.tried.add(one);
      if (!news.length || NEEDED.test(table.name)) continue;
      for (const lack of Object.keys(LACKS) as Lack[]) {
        const tryOnce = async () => (await play()).filter(fault => !usual.includes(fault));
        take(table, lack, keys);
        let found = await tryOnce();
        const isStrange = found.length > 0;
        if (isStrange) {
          // No client's tables change while it runs: what was made with the whole one has to go.
          await arrive().catch(() => {});
          found = await tryOnce();
        }
        giveBack();
        if (isStrange) await arrive();
        const told = found.map(fault => `${LACKS[lack]} ${table.name}: ${fault}`);
        faults.push(...told);
        // A long round may be broken off.
        for (const fault of told) console.info(fault);
      }
    }
    return faults;
  }

  private async play(sample: Sample): Promise<string[]> {
    const { watch } = this;
    const sitting = new Sitting(this.player, isWhole() ? undefined : PATIENCE);
    // What the sample wants to tap may have lost its name.
    await sitting.run(sample).catch(() => {});
    watch.noteShown();
    const shown = textFaults(stage);
    // One row shows what is wrong with all.
    if (!isFighting()) shown.push(...leftovers(stage).slice(0, 2));
    const place = whereabouts();
    if (!(await this.seeFightEnd())) shown.push("The fight doesn't end");
    if (!(await this.leave())) shown.push(`There is no way back from ${place}`);
    await sitting.end().catch(() => {});
    const isMeant = (fault: string) => sitting.allowed.some(words => fault.includes(words));
    return [...new Set([...watch.takeFaults().filter(isLoud), ...shown.filter(fault => !isMeant(fault))])];
  }

  private async seeFightEnd(): Promise<boolean> {
    const isOver = () => !isFighting() || uiSystem().hasDialogOpening();
    const kind = fights.center?.displayFight?.constructor;
    if (isWhole()) this.isInterrupted = false;
    if (!kind || this.endless.has(kind) || (this.isInterrupted && !isWhole())) return true;
    for (const end = clock.now + LONGEST_FIGHT; !isOver() && clock.now < end; )
      await this.player.wait(SECOND / 2);
    if (!isOver() && isWhole()) this.endless.add(kind);
    if (isWhole()) this.isInterrupted = isFighting() && !uiSystem().isOnResult;
    return isOver() || isWhole();
  }

  /** By taps. */
  private async leave(): Promise<boolean> {
    const way = new WayBack();
    const isOut = () => isAtHome() || isLoggedOut();
    for (const end = clock.now + WAY_BACK; !isOut() && clock.now < end; ) {
      const next = isCovered() ? undefined : way.next();
      if (next) pointer.tap(next.x, next.y);
      await this.player.wait(SECOND / 3);
    }
    return isOut();
  }
}

/** A line of the log may name what is missing, and so may the reason why a replay can't be shown. */
const isLoud = (fault: string) =>
  !/^Logged: A replay can't be shown/.test(fault) && !/^Logged: (?!.*(undefined|NaN))[^\n]*$/.test(fault);
