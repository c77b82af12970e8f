import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { reasonOf } from '../../src/platform/report';
import type { Player } from './player';

/** Where the players are kept between two runs. */
export interface Records {
  load(): Player[];
  /** Gives whether they are written down. */
  save(players: Iterable<Player>): boolean;
}

/** Forgets everything at the end. */
export const inMemory: Records = { load: () => [], save: () => true };

/** Without a file of its own yet, the world begins with the players of the other one. */
export function inFile(path: string, other = path): Records {
  let isFailing = false;
  return {
    load() {
      const found = [path, other].find(existsSync);
      if (!found) return [];
      const text = readFileSync(found, 'utf8');
      try {
        const players = JSON.parse(text, fromText);
        if (!Array.isArray(players) || !players.every(player => player?.kept))
          throw Error('No list of players');
        return players;
      } catch (error) {
        // Somebody may want to mend it.
        let aside = `${found}.broken`;
        for (let i = 2; existsSync(aside); i++) aside = `${found}.broken${i}`;
        renameSync(found, aside);
        console.error(
          `The players in ${found} can't be read, so the world starts afresh. The file is now ${aside}:`,
          error,
        );
        return [];
      }
    },
    save(players) {
      const text = JSON.stringify([...players], toText, 1);
      try {
        mkdirSync(dirname(path), { recursive: true });
        // Whoever is stopped in the middle of writing leaves the old file whole.
        writeFileSync(`${path}.new`, text);
        renameSync(`${path}.new`, path);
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
  };
}

/** Ids have 64 bits, for which JSON has no number. */
export const toText = (_: string, value: unknown) =>
  typeof value === 'bigint' ? { long: String(value) } : value;
const fromText = (_: string, value: { long?: string } | null) =>
  typeof value?.long === 'string' ? BigInt(value.long) : value;
