import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { reasonOf } from '../../src/platform/report';
import { writeWhole } from '../writeWhole';
import type { Player } from './player';

/** Where the players are kept between two runs. */
export interface Records {
  load(): Player[];
  /** Gives whether they are written down. */
  save(players: Iterable<Player>): boolean;
  /** Keeps what is written down, before all players are forgotten. */
  setAside?(): void;
}

/** Forgets everything at the end. */
export const inMemory: Records = { load: () => [], save: () => true };

/**
 * Older versions kept all players in one file. The first game that has none of its own yet takes it, and leaves a copy: it
 * may have been started only to have a look.
 */
export function takeOver(old: string, path: string): void {
  if (existsSync(path) || !existsSync(old)) return;
  const copy = `${old}.old`;
  renameSync(old, path);
  writeFileSync(copy, readFileSync(path), { mode: 0o600 });
  console.log(
    `The players come from ${old}, the file of an older version. It is now ${path}, and ${copy} is a copy.`,
  );
}

export function inFile(path: string): Records {
  let isFailing = false;
  return {
    load() {
      if (!existsSync(path)) return [];
      const text = textOf(path);
      try {
        const players = JSON.parse(text, fromText);
        if (!Array.isArray(players) || !players.every(player => player?.kept))
          throw Error('No list of players');
        return players;
      } catch (error) {
        // Somebody may want to mend it.
        const aside = putAside(path, 'broken');
        console.error(
          `The players in ${path} can't be read, so the world starts afresh. The file is now ${aside}:`,
          error,
        );
        return [];
      }
    },
    save(players) {
      try {
        writeWhole(path, JSON.stringify([...players], toText, 1));
      } catch (error) {
        if (!isFailing)
          console.error(
            `The players can't be saved in ${path} (${reasonOf(error)}). The game keeps trying; what isn't saved when it stops is lost.`,
          );
        isFailing = true;
        return false;
      }
      if (isFailing) console.log('The players are saved again.');
      isFailing = false;
      return true;
    },
    setAside() {
      if (existsSync(path))
        console.log(`All players are forgotten. ${putAside(path, 'forgotten')} still has them.`);
    },
  };
}

/** Gives the file another name, which no other has had. */
function putAside(path: string, why: string): string {
  let aside = `${path}.${why}`;
  for (let i = 2; existsSync(aside); i++) aside = `${path}.${why}${i}`;
  renameSync(path, aside);
  return aside;
}

function textOf(path: string): string {
  try {
    return readFileSync(path, 'utf8');
  } catch (error) {
    // Not every reason names the file.
    (error as Error).message = `The players in ${path} can't be read (${reasonOf(error)}).`;
    throw error;
  }
}

/** Ids have 64 bits, for which JSON has no number. */
export const toText = (_: string, value: unknown) =>
  typeof value === 'bigint' ? { long: String(value) } : value;
export const fromText = (_: string, value: { long?: string } | null) =>
  typeof value?.long === 'string' ? BigInt(value.long) : value;
