import { type EditionName, editions, SPONSORS_SERVER } from '../../sandbox/editions';
import { GameConfig } from '../../src/core/gameConfig';
import { cfg } from '../../src/framework/cfg';

/** Runs a story with the settings of one of the sandbox's editions, in a client that has started without them. */
export const inEdition =
  <Args extends unknown[]>(name: EditionName, story: (...args: Args) => unknown) =>
  async (...args: Args): Promise<void> => {
    const { settings } = editions[name];
    const before = Object.fromEntries(Object.keys(settings).map(key => [key, Reflect.get(cfg, key)]));
    const server = GameConfig.Server!;
    const { serverID } = server;
    Object.assign(cfg, structuredClone(settings));
    if (name === 'sponsors') server.serverID = SPONSORS_SERVER;
    try {
      await story(...args);
    } finally {
      Object.assign(cfg, before);
      server.serverID = serverID;
    }
  };
