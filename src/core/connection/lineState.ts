import { H5Console } from '../../framework/h5Console';

/** What the connection does, and what may follow. A line that is lost or given up is always `closed` first. */
const FOLLOWING = {
  /** Nobody looks for a line: before the login, behind another app, or while the player reads the result of a fight. */
  closed: ['connecting', 'reconnecting', 'asking'],
  /** The login has called for a socket. */
  connecting: ['loggingIn', 'closed'],
  /** One attempt follows the other. */
  reconnecting: ['loggingIn', 'returning', 'asking', 'closed'],
  /** All attempts have failed, or the server has refused the player: he says how to go on. */
  asking: ['closed'],
  /** The socket is open, and no role plays on it yet. */
  loggingIn: ['playing', 'closed'],
  /** The same for a player who was in the game: behind a cover, until the server has told all that a login tells. */
  returning: ['playing', 'closed'],
  playing: ['closed'],
} as const;
export type LineState = keyof typeof FOLLOWING;

const OPEN: readonly LineState[] = ['loggingIn', 'returning', 'playing'];

export const isOpen = (state: LineState): boolean => OPEN.includes(state);

/** Gives the next state. One that can't follow is a mistake in the client, and goes into the log. */
export function follow(state: LineState, next: LineState): LineState {
  const following: readonly LineState[] = FOLLOWING[state];
  if (next !== state && !following.includes(next))
    H5Console.error(`the connection is ${state}, and can't be ${next} after that`);
  return next;
}
