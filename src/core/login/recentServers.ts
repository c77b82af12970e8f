import { H5Console } from '../../framework/h5Console';
import { type HTTP, HTTPResult } from '../../framework/http';
import { clock } from '../../platform/clock';
import { GameConfig } from '../gameConfig';
import { hostPage } from '../hostPage';
import type { ServerData } from '../serverData';
import { SDKOperate } from '../shell/sdkOperate';
import {
  askRecentServers,
  askServerList,
  type KnownServer,
  listIn,
  newestFirst,
  serverOf,
} from './loginServer';

type Answer = (result: HTTPResult) => void;

const LOOK_FOR_SERVERS_EVERY = 100;

/** The servers on which the account has played, and the choice among them. */
export class RecentServers {
  /** Where the player was last comes first. */
  list: readonly KnownServer[] = [];
  /** Whether the account's own answer has come. Until then nobody knows who is new. */
  isTold = false;
  private request?: HTTP;
  /** The server that was chosen when the account's were asked for. */
  private chosen: ServerData | null = null;

  /** Asks for them. Whoever asks again hears only of the new answer. */
  ask(answer: Answer): void {
    this.stop();
    this.isTold = false;
    this.chosen = GameConfig.Server;
    if (!SDKOperate.needCheckServerData) {
      this.request = askRecentServers(answer);
      return;
    }
    // This runtime delivers the list itself, at some time.
    const look = () => {
      if (!hostPage.MiniGameServerData) return;
      clock.clearAll(this);
      const { MiniGameServerData: list } = hostPage;
      const result = new HTTPResult(200, typeof list === 'string' ? list : JSON.stringify(list));
      hostPage.MiniGameServerData = undefined;
      answer(result);
    };
    clock.loop(LOOK_FOR_SERVERS_EVERY, this, look);
    look();
  }

  stop(): void {
    clock.clearAll(this);
    this.request?.destroy();
  }

  /** Takes the servers of an answer and chooses the newest. False when the answer can't be read. */
  take(result: HTTPResult): boolean {
    const servers = listIn<KnownServer>(result, 'servers');
    if (!servers) return false;
    this.isTold = true;
    H5Console.log('servers', servers.length);
    this.list = newestFirst(servers);
    // On a runtime that tells them late the player may have chosen meanwhile.
    if (this.list[0] && GameConfig.Server === this.chosen)
      serverOf(this.list[0]).selectServer(undefined, true);
    if (servers.some(server => server.roleName)) GameConfig.newPlayer = false;
    return true;
  }

  /** Chooses by number: one of the list, or another server at the address of the chosen one. */
  choose(id: number): void {
    const known = this.list.find(server => server.id === id);
    if (known) serverOf(known).selectServer(undefined, true);
    else if (GameConfig.Server) GameConfig.Server.serverID = id;
  }

  /** Hands over a server as it stands now, or as before when nobody answers. */
  renew(server: ServerData, then: (now: ServerData) => void): void {
    this.stop();
    this.request = askServerList(result => {
      const entry = listIn<KnownServer>(result, 'servers')?.find(({ id }) => id === server.serverID);
      const now = entry ? serverOf(entry) : server;
      now.setData(server.roleName, server.Level, server.lastLoginTime);
      then(now);
    });
  }

  has(id: number): boolean {
    return this.list.some(server => server.id === id);
  }
}
