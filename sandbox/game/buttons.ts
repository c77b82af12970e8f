import { DAY, HOUR } from '../../src/framework/utils/durations';
import type { Turn } from './handlers';
import type { Player } from './player';
import type { World } from './world';

// The buttons of the page /sandbox. Tests and samples press them by their titles.

export interface Button {
  /** The heading under which it stands. */
  group: string;
  title: string;
  act(world: World, chosen?: Player): void;
  /** Why it can't do just now what the title promises. */
  whyNot?(world: World, chosen?: Player): string | false;
}

export const CLOCK = 'The clock';
export const ONE_PLAYER = 'One player';
const all = new Map<string, Button>();

/** Adds a button that changes the world. */
export function button(group: string, title: string, act: Button['act'], whyNot?: Button['whyNot']): void {
  if (all.has(title)) throw new Error(`The sandbox has two buttons "${title}"`);
  all.set(title, { group, title, act, whyNot });
}

/**
 * Adds a button that does something for everybody who plays just now.
 *
 *     playerButton('Give', 'A parcel by mail', turn => sendMail(turn, ...));
 */
export function playerButton(group: string, title: string, step: (turn: Turn) => void): void {
  button(
    group,
    title,
    world => world.actForAll(step),
    ({ connections }) => ![...connections].some(({ player }) => player) && 'Nobody plays just now.',
  );
}

/** Adds a button for the one whom the operator has chosen. He need not play just now. */
export function chosenButton(title: string, step: (turn: Turn) => void): void {
  const act = (world: World, chosen?: Player) => world.act(chosen!, step);
  button(ONE_PLAYER, title, act, (_, chosen) => !chosen && 'Choose a player first.');
}

/**
 * Adds the button "Next stage of <name>", which moves the clock to the time that `nextStage` gives, in milliseconds
 * since 1970. What players must be told of a new stage, the feature sends in `onPeriod`.
 */
export function timetable(name: string, nextStage: (world: World) => number): void {
  button(CLOCK, `Next stage of ${name}`, world => world.moveClock(nextStage(world) - world.now()));
}

export const buttons = (): Button[] => [...all.values()];

/** Gives what the page then says, or nothing if there is no such button. */
export function press(world: World, title: string, chosen?: Player): string | undefined {
  const pressed = all.get(title);
  if (!pressed) return undefined;
  const whyNot = pressed.whyNot?.(world, chosen);
  if (!whyNot) pressed.act(world, chosen);
  return whyNot || 'Done.';
}

button(CLOCK, 'An hour later', world => world.moveClock(HOUR));
button(CLOCK, 'A day later', world => world.moveClock(DAY));
