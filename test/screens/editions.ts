import { type EditionName, editions } from '../../sandbox/editions';
import { ServerData } from '../../src/core/serverData';
import { cfg } from '../../src/framework/cfg';
import type { Sample } from './sample';

const usualServer = Object.getOwnPropertyDescriptor(ServerData.prototype, 'isTestServer')!;
let giveBack = () => {};

/** Goes back to the settings with which the client has started. */
export function leaveEdition(): void {
  giveBack();
  giveBack = () => {};
}

/** Plays on with the settings of one of the sandbox's editions, in a client that has started without them. */
function enterEdition(name: EditionName): void {
  leaveEdition();
  const { settings } = editions[name];
  const before = Object.fromEntries(Object.keys(settings).map(key => [key, Reflect.get(cfg, key)]));
  Object.assign(cfg, structuredClone(settings));
  // Creators are sponsored on some servers only. Each login brings the sandbox's own back.
  if (name === 'sponsors')
    Object.defineProperty(ServerData.prototype, 'isTestServer', { ...usualServer, get: () => true });
  giveBack = () => {
    Object.assign(cfg, before);
    Object.defineProperty(ServerData.prototype, 'isTestServer', usualServer);
  };
}

/** Runs a story in an edition. */
export const inEdition =
  <Args extends unknown[]>(name: EditionName, story: (...args: Args) => unknown) =>
  async (...args: Args): Promise<void> => {
    enterEdition(name);
    try {
      await story(...args);
    } finally {
      leaveEdition();
    }
  };

/** A sample whose screen belongs to an edition. That lasts until the player has left the screen. */
export const shownInEdition =
  (name: EditionName, sample: Sample): Sample =>
  player => {
    enterEdition(name);
    return sample(player);
  };
