import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync } from 'node:fs';
import { open, rename, rm } from 'node:fs/promises';
import { ClassicLevel } from 'classic-level';
import { HOUR } from '../src/framework/utils/durations';
import { reasonOf } from '../src/platform/report';
import type { Records } from './game';
import {
  type Changes,
  joinShared,
  mayHaveChanged,
  type Shared,
  sharedFields,
  takeChanges,
} from './game/changes';
import { inLog, type Player } from './game/player';
import { fromText, toText } from './game/records';
import { writeWhole } from './writeWhole';

// A player's own fields stand under his id, and each part of his record under its name behind that. What several players
// have together stands before them all, under the name of the part that holds it.

const SHARED = '!';
/** Its text tells how many keys there are: where some are missing, something was lost. No shared thing has this mark alone. */
const COUNT = '!';

const keyOf = (owner: string, part: unknown) => `${owner}/${part}`;
/** Of a short text, itself: that is quicker. */
const digest = (text: string) =>
  text.length < 100 ? text : createHash('sha1').update(text).digest('base64');

/**
 * Keeps players in a folder, each part of a record by itself. Only what has changed is written, and all changes of one moment
 * are there together, or none of them, whenever the power fails. A file beside the folder has a copy of all.
 */
export class Database implements Records {
  private readonly database: ClassicLevel;
  private readonly copy: string;
  private players: Player[] = [];
  /** Digests of all that is written down, or will be next, by owner and part. */
  private readonly known = new Map<string, Map<string, string>>();
  private readonly shared = new Map<string, Shared>();
  /** What is to be written by key, or taken away. */
  private changes = new Map<string, string | undefined>();
  private writing = Promise.resolve(true);
  private next?: Promise<boolean>;
  private isFailing = false;
  /** One that has crashed has left an older copy. */
  private isCopied = false;
  private copying = Promise.resolve();
  private readonly hourly = setInterval(() => {
    this.copying = this.writeCopy();
  }, HOUR).unref();

  private constructor(private readonly folder: string) {
    this.database = new ClassicLevel(folder);
    this.copy = `${folder}.json`;
    for (const name of sharedFields.keys()) this.known.set(SHARED + name, new Map());
  }

  /**
   * A folder that is new, or can't be read, gets the players of the copy. So older versions kept them, too, or else in the
   * file `older`. An error's message says what to do.
   */
  static async open(folder: string, older?: string): Promise<Database> {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
    const opened = new Database(folder);
    try {
      if (!(await opened.read())) await opened.takeOver(older);
      return opened;
    } catch (error) {
      await opened.end();
      const { code = '', message } = ((error as Error).cause ?? error) as NodeJS.ErrnoException;
      if (code === 'LEVEL_LOCKED')
        throw Error(
          `Another game is running with the players in ${folder}. Stop it, or choose another port with --port, which has players of its own.`,
        );
      if (
        code !== 'LEVEL_CORRUPTION' &&
        !(error instanceof SyntaxError) &&
        !/No such file|Invalid argument/.test(message)
      )
        throw Error(
          `The players can't be kept in ${folder}: ${message}. Make room there, and see that all in it is yours.`,
          { cause: error },
        );
      console.error(
        `The players in ${folder} can't be read (${message}). The folder is now ${putAside(folder, 'broken')}.`,
      );
      return Database.open(folder, older);
    }
  }

  load(): Player[] {
    return this.players;
  }

  /** What comes while something is being written is written together behind it. */
  save(players: readonly Player[]): Promise<boolean> {
    this.gather(players);
    this.next ??= this.writing.then(() => {
      this.next = undefined;
      this.writing = this.write();
      return this.writing;
    });
    return this.next;
  }

  setAside(players: readonly Player[]): void {
    const aside = unusedName(`${this.copy}.forgotten`);
    writeWhole(aside, JSON.stringify(players, toText));
    console.log(`All players are forgotten. ${aside} still has them.`);
  }

  /** A terminal that is closed asks for it twice. */
  async close(): Promise<void> {
    await this.writing;
    if (!this.isFailing) this.copying = this.copying.then(() => this.writeCopy());
    await this.copying;
    await this.end();
  }

  private async end(): Promise<void> {
    clearInterval(this.hourly);
    await this.database.close();
  }

  /** Gives whether there was anything. */
  private async read(): Promise<boolean> {
    let count = 0;
    let told: string | undefined;
    await this.database.open();
    for await (const player of playersIn(this.database, (key, text) => {
      count++;
      const [owner, part] = ownerAndPart(key);
      if (key === COUNT) told = text;
      else this.digestsOf(owner).set(part, digest(text));
    }))
      this.players.push(player);
    for (const { kept } of this.players)
      for (const name of sharedFields.keys()) if (kept[name]) this.withoutShared(name, kept[name]);
    // The first databases told no number, and older versions that play on in a newer one leave it as it is.
    const isWhole = count >= Number(told);
    if (count && !isWhole) throw new SyntaxError('Parts are missing');
    return count > 0;
  }

  private async takeOver(older = ''): Promise<void> {
    const file = [this.copy, older].find(existsSync);
    this.players = file ? playersOf(file) : [];
    joinShared(this.players);
    this.gather(this.players);
    await this.commit();
    if (!file || !existsSync(file)) return;
    console.log(`The players come from ${file}, which is now ${putAside(file, 'old')}.`);
    await this.writeCopy();
  }

  private digestsOf(owner: string): Map<string, string> {
    if (!this.known.has(owner)) this.known.set(owner, new Map());
    return this.known.get(owner)!;
  }

  /** Finds what has changed since it was last asked, among all that `game/changes.ts` has marked. */
  private gather(players: readonly Player[]): void {
    for (const player of players) {
      if (!this.known.has(String(player.id))) mayHaveChanged(player);
      const changes = takeChanges(player);
      try {
        if (changes) this.gatherOf(player, changes);
      } catch (error) {
        console.error(`${inLog(player)} can't be written down:`, error);
      }
    }
    for (const [key, thing] of this.shared) if (takeChanges(thing)) this.note(...ownerAndPart(key), thing);
    if (this.known.size - sharedFields.size === players.length) return;
    const ids = new Set(players.map(({ id }) => String(id)));
    for (const [owner, parts] of this.known) {
      if (owner.startsWith(SHARED) || ids.has(owner)) continue;
      for (const part of parts.keys()) this.changes.set(keyOf(owner, part), undefined);
      this.known.delete(owner);
    }
  }

  private gatherOf(player: Player, { parts, isAll }: Changes): void {
    const owner = String(player.id);
    const { kept } = player;
    if (isAll) this.note(owner, '', { ...player, kept: undefined });
    for (const name of parts) this.note(owner, name, this.withoutShared(name, kept[name]));
    const known = this.digestsOf(owner);
    for (const name of isAll ? known.keys() : []) {
      if (!name || name in kept) continue;
      known.delete(name);
      this.changes.set(keyOf(owner, name), undefined);
    }
  }

  /** Of what others have, too, a part names only the id. */
  private withoutShared(name: string, part: object): object {
    const field = sharedFields.get(name);
    const thing: Shared | undefined = field && Reflect.get(part, field);
    if (!field || !thing) return part;
    this.shared.set(keyOf(SHARED + name, thing.id), thing);
    mayHaveChanged(thing);
    return { ...part, [field]: { id: thing.id } };
  }

  private note(owner: string, part: string, value: object): void {
    const text = JSON.stringify(value, toText);
    const now = digest(text);
    const parts = this.digestsOf(owner);
    if (parts.get(part) === now) return;
    parts.set(part, now);
    this.changes.set(keyOf(owner, part), text);
  }

  /** Gives whether all that was gathered is written down. */
  private async write(): Promise<boolean> {
    if (!this.changes.size) return true;
    try {
      await this.commit();
    } catch (error) {
      if (!this.isFailing)
        console.error(
          `The players can't be saved in ${this.folder} (${reasonOf(error)}). Make room there. Until then nobody can play, so that nobody loses what he is told.`,
        );
      this.isFailing = true;
      return false;
    }
    if (this.isFailing) console.log('The players are saved again.');
    this.isFailing = false;
    return true;
  }

  private async commit(): Promise<void> {
    const { changes } = this;
    this.changes = new Map();
    const parts = [...this.known.values()].reduce((sum, { size }) => sum + size, 0);
    changes.set(COUNT, String(parts + 1));
    try {
      await this.database.open();
      await this.database.batch(
        [...changes].map(([key, value]) =>
          value === undefined ? { type: 'del', key } : { type: 'put', key, value },
        ),
        { sync: true },
      );
      this.isCopied = false;
    } catch (error) {
      this.changes = new Map([...changes, ...this.changes]);
      // A part may be written. It is cut off when the database opens again.
      await this.database.close();
      throw error;
    }
  }

  /** Takes its time, and has all players as they stand when it begins. */
  private async writeCopy(): Promise<void> {
    if (this.isCopied) return;
    this.isCopied = true;
    const path = `${this.copy}.new`;
    try {
      const file = await open(path, 'w', 0o600);
      try {
        let before = '[\n';
        for await (const player of playersIn(this.database)) {
          await file.write(before + JSON.stringify(player, toText));
          before = ',\n';
        }
        await file.write(before === ',\n' ? '\n]\n' : '[]\n');
        await file.sync();
      } finally {
        await file.close();
      }
      await rename(path, this.copy);
    } catch (error) {
      this.isCopied = false;
      await rm(path, { force: true });
      console.error(`There is no new copy of the players in ${this.copy} (${reasonOf(error)}).`);
    }
  }
}

/** Gives all players as they stand when it begins. */
async function* playersIn(database: ClassicLevel, see = (_key: string, _text: string) => {}) {
  const shared = new Map<string, Shared>();
  let player: Player | undefined;
  for await (const [key, text] of database.iterator()) {
    see(key, text);
    if (key === COUNT) continue;
    const [owner, part] = ownerAndPart(key);
    const value = JSON.parse(text, fromText);
    if (owner.startsWith(SHARED)) shared.set(key, value);
    else if (!part) {
      if (player) yield player;
      player = { ...value, kept: {} } as Player;
    } else {
      const field = sharedFields.get(part);
      if (field && value[field]) value[field] = shared.get(keyOf(SHARED + part, value[field].id));
      if (String(player?.id) !== owner) throw new SyntaxError(`Nobody has ${key}`);
      player!.kept[part] = value;
    }
  }
  if (player) yield player;
}

function ownerAndPart(key: string): [owner: string, part: string] {
  const end = key.indexOf('/');
  return [key.slice(0, end), key.slice(end + 1)];
}

/** The players of a copy. One that can't be read is put aside: somebody may want to mend it. */
function playersOf(file: string): Player[] {
  const text = readFileSync(file, 'utf8');
  try {
    const players = JSON.parse(text, fromText);
    if (!Array.isArray(players) || !players.every(player => player?.kept)) throw Error('No list of players');
    return players;
  } catch (error) {
    console.error(
      `The players in ${file} can't be read, so the world starts afresh. The file is now ${putAside(file, 'broken')}:`,
      error,
    );
    return [];
  }
}

/** Gives a file or folder another name. */
function putAside(path: string, why: string): string {
  const aside = unusedName(`${path}.${why}`);
  renameSync(path, aside);
  return aside;
}

function unusedName(path: string): string {
  let name = path;
  for (let i = 2; existsSync(name); i++) name = path + i;
  return name;
}
