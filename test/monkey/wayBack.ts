import { leadsOut, type Target, targets } from './targets';
import { whereabouts } from './whereabouts';

/** Beside a window and on it: where "Tap anywhere" is taken. */
const ANYWHERE = [
  { x: 4, y: 640 },
  { x: 360, y: 400 },
];
/** Some windows take no tap while they open. */
const PATIENT_TRIES = 8;

/**
 * Looks for the way back to the main page: what promises to lead out, then a tap beside the window, and at last any other
 * button. Nothing is tried for ever.
 */
export class WayBack {
  private readonly tries = new Map<string, number>();

  /** What to tap next: a button, or a place on the screen. */
  next(): Target | (typeof ANYWHERE)[number] {
    const place = whereabouts();
    const triesOf = (key: string) => this.tries.get(place + key) ?? 0;
    const note = (key: string) => this.tries.set(place + key, triesOf(key) + 1);
    const leastTried = (among: Target[]) => among.sort((a, b) => triesOf(a.kind) - triesOf(b.kind)).at(0);
    let target = leastTried(targets(leadsOut));
    if (!target || triesOf(target.kind) > triesOf('beside')) {
      const isHard = triesOf('beside') > PATIENT_TRIES + triesOf('other');
      note(isHard ? 'other' : 'beside');
      target = isHard ? leastTried(targets()) : undefined;
    }
    if (target) note(target.kind);
    return target ?? ANYWHERE[Number(triesOf('beside') % 3 === 0)];
  }
}
