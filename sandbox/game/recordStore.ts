import type { ReplayObject } from '../../src/data/replays/replayObject';
import { ResServerParamMsg } from '../../src/protocol/connection';
import { Latest } from '../latest';
import { button } from './buttons';
import { onEnter } from './handlers';
import type { World } from './world';

/** The folder of the site below which records are served. */
export const RECORD_FOLDER = 'records';
/** Milliseconds that a late record takes. */
const LATE = 12_000;

/** Old reports bring new records whenever they are told. Nobody watches fights so far back. */
const MOST_RECORDS = 1000;

const MISHAPS = ['missing', 'late', 'broken', 'cut short'] as const;

interface Store {
  /** One seed is one fight, so a record is made again when it is asked for. They end with the run of the sandbox. */
  makers: Latest<string, () => ReplayObject | undefined>;
  /** So many were stored so far. */
  count: number;
  mishap?: (typeof MISHAPS)[number];
}

const stores = new WeakMap<World, Store>();

function storeOf(world: World): Store {
  if (!stores.has(world)) stores.set(world, { makers: new Latest(MOST_RECORDS), count: 0 });
  return stores.get(world)!;
}

/** Gives the id under which a client can download the record. */
export function storeRecord(world: World, make: () => ReplayObject | undefined): string {
  const store = storeOf(world);
  // With the time, so that a report of an earlier run never names a record of this one.
  const id = `${world.machine.now().toString(36)}-${++store.count}.json`;
  store.makers.set(id, make);
  return id;
}

/** The file of a record; nothing if there is none. */
export async function recordFile(world: World, id: string): Promise<string | undefined> {
  const store = storeOf(world);
  const { mishap } = store;
  store.mishap = undefined;
  const replay = mishap === 'missing' ? undefined : store.makers.get(id)?.();
  if (!replay) return undefined;
  if (mishap === 'late') await new Promise<void>(done => world.machine.after(LATE, done));
  const { record } = replay;
  const text = JSON.stringify(
    mishap === 'cut short' ? { ...replay, record: record.slice(0, record.length / 2) } : replay,
  );
  return mishap === 'broken' ? text.slice(0, text.length / 2) : text;
}

onEnter(({ send }) => send(new ResServerParamMsg({ recDlUrl: `/${RECORD_FOLDER}` })));

for (const mishap of MISHAPS) {
  button('Records of fights', `The next record is ${mishap}`, world => {
    storeOf(world).mishap = mishap;
  });
}
