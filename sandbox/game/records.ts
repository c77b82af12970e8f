import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Player } from './player';

/** Where the players are kept between two runs. */
export interface Records {
  load(): Player[];
  save(players: Iterable<Player>): void;
}

/** Forgets everything at the end. */
export const inMemory: Records = { load: () => [], save: () => undefined };

export function inFile(path: string): Records {
  return {
    load() {
      let text: string;
      try {
        text = readFileSync(path, 'utf8');
      } catch {
        return [];
      }
      try {
        return JSON.parse(text, fromText);
      } catch (error) {
        // Somebody may want to mend it.
        renameSync(path, `${path}.broken`);
        console.error(`The players in ${path} can't be read, so the world starts afresh:`, error);
        return [];
      }
    },
    save(players) {
      mkdirSync(dirname(path), { recursive: true });
      // Whoever is stopped in the middle of writing leaves the old file whole.
      writeFileSync(`${path}.new`, JSON.stringify([...players], toText, 1));
      renameSync(`${path}.new`, path);
    },
  };
}

/** Ids have 64 bits, for which JSON has no number. */
export const toText = (_: string, value: unknown) =>
  typeof value === 'bigint' ? { long: String(value) } : value;
const fromText = (_: string, value: { long?: string } | null) =>
  typeof value?.long === 'string' ? BigInt(value.long) : value;
