import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join } from 'node:path';
import { reasonOf } from '../src/platform/report';

/**
 * Keeps a file for this process until it ends, and gives whether it could: another one that runs may have it. Its owner
 * listens at a socket in a folder beside the file. So whoever shares the file finds him, also from another container,
 * and nobody answers there once he has died.
 */
export async function claim(file: string): Promise<boolean> {
  const place = `${file}.owner`;
  const name = randomUUID().slice(0, 8);
  const ownPlace = `${place}-${name}`;
  try {
    mkdirSync(ownPlace, { recursive: true });
    const guard = createServer(other => other.destroy()).unref();
    await once(guard.listen({ path: join(ownPlace, name), writableAll: true }), 'listening');
    while (!takesPlace(ownPlace, place))
      for (const other of readdirSync(place)) {
        if (await answers(join(place, other))) return false;
        rmSync(join(place, other), { force: true });
      }
    process.once('exit', () => rmSync(join(place, name), { force: true }));
  } catch (error) {
    // Where there can be no socket, nobody is kept from playing.
    console.error(
      `Nothing keeps a second game from the players in ${file} (${reasonOf(error)}): see to it that only one has them.`,
    );
  } finally {
    rmSync(ownPlace, { recursive: true, force: true });
  }
  return true;
}

/** A folder can be moved over an empty one only, so of several who try at once, one succeeds. */
function takesPlace(folder: string, place: string): boolean {
  try {
    renameSync(folder, place);
    return true;
  } catch (error) {
    if (['ENOTEMPTY', 'EEXIST'].includes((error as NodeJS.ErrnoException).code ?? '')) return false;
    throw error;
  }
}

async function answers(socket: string): Promise<boolean> {
  const call = connect(socket);
  try {
    await once(call, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    call.destroy();
  }
}
