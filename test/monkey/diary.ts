import { clock } from '../../src/platform/clock';
import { whereabouts } from './whereabouts';

const REMEMBERED_STEPS = 8;
/** What is logged without being a fault, when lines break and there is no browser. */
const EXPECTED = [
  /Socket Closed/,
  // The translator tells its success by a code that other servers fail with.
  /\/translate\?/,
  /this page (can’t copy|has no clipboard)/,
];

export const isExpected = (fault: string): boolean => EXPECTED.some(words => words.test(fault));

/** Tells each fault once, with the place and the steps that have led to it. */
export class Diary {
  /** What the stroll began with. */
  outset = 'the login';
  private readonly steps: string[] = [];
  /** The whole story of each fault, by its first line. */
  private readonly stories = new Map<string, string>();

  get faults(): string[] {
    return [...this.stories.values()];
  }

  step(what: string): void {
    if (this.steps.push(what) > REMEMBERED_STEPS) this.steps.shift();
  }

  fault(fault: string): void {
    // Ids and amounts differ from time to time; the numbers of screens and lines are shorter.
    const [kind] = fault.replace(/\d{5,}/g, '').split('\n');
    if (this.stories.has(kind) || isExpected(kind)) return;
    const place = `  at ${Math.round(clock.now / 1000)} s in ${whereabouts()}, on a stroll from ${this.outset}, after`;
    const story = [fault, place, ...this.steps.map(step => `    ${step}`)].join('\n');
    this.stories.set(kind, story);
    // A long round may be broken off.
    console.info(story);
  }
}
