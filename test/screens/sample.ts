/**
 * What a sample can do as the veteran, in a test as well as before the camera. Times are milliseconds of the game. Texts are
 * named in English, whatever language is played.
 */
export interface Sitter {
  /** Taps what bears this text or this name, as soon as it can be tapped. */
  tap(what: string): Promise<void>;
  /** Waits until something bears this text or this name. */
  see(what: string): Promise<void>;
  wait(ms: number): Promise<void>;
  /** Waits until something has come true; `what` names it, should it never. */
  until(isTrue: () => unknown, what: string): Promise<void>;
  /** Presses a button of the page /sandbox, by its title. */
  press(title: string): Promise<void>;
  /** Names a panel that lies over the rest of its screen on purpose: only its own layout is judged. */
  lookAt(name: string): void;
  /** Lets the faults of the layout pass whose description has these words, because they are meant: say why. */
  allow(words: string, why: string): void;
}

/** Opens one screen, or brings it into one state. It begins on the main page; what is in front at its end counts. */
export interface Sample {
  (player: Sitter): unknown;
  /** The sample of its feature from which it goes on. */
  origin?: string;
}

/**
 * What the file `samples.ts` beside a feature's `index.ts` exports as `samples`, by what each shows. They run in their
 * order, for a veteran who is new with each feature, so what can't be undone comes last. Some are also played alone.
 * The client never imports them.
 */
export type Samples = Readonly<Record<string, Sample>>;

/** A sample that needs what an earlier one of its feature has made. */
export const after = (origin: string, sample: Sample): Sample =>
  Object.assign((player: Sitter) => sample(player), { origin });

/** What a new veteran plays before a sample, by name. */
export function wayTo(samples: Samples, name: string): string[] {
  const { origin } = samples[name];
  return origin ? [...wayTo(samples, origin), origin] : [];
}
