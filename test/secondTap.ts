import { World } from '../sandbox/game';
import type { Connection } from '../sandbox/game/connection';
import { FrameReader, frameOf } from '../sandbox/game/frames';
import { standings } from '../sandbox/game/handlers';
import { messageName } from '../sandbox/game/messageNames';
import { seededRandom } from '../src/framework/random';
import { ReqCloseActivityPanelMsg } from '../src/protocol/activities';
import { ReqGetChallengeRankMsg } from '../src/protocol/arena';
import { ReqCrossSvsGetGuardCityInfosMsg } from '../src/protocol/campWar';
import { ReqCrossLadderRefreshMsg } from '../src/protocol/crossLadder';
import { ReqFbEndRewardMsg } from '../src/protocol/guildBoss';
import { PersonalNoticeMsg } from '../src/protocol/notice';
import { ReqRechargeMsg } from '../src/protocol/recharge';
import { ReqTranscendChapterInfoMsg } from '../src/protocol/transcend';
import { ResZoneFightSelectorMsg } from '../src/protocol/troops';
import { isPayment, isReport, type MessageClass } from '../src/protocol/wire';

/*
 * On a slow line players tap twice. Here every request that a test sends is tried so first, unless the connection holds
 * back a second one: a copy of the player asks a server of its own for the same two times.
 */

/** What may be asked for twice, and why. */
const HARMLESS: readonly (readonly [why: string, ...MessageClass[]])[] = [
  ['draws other opponents, for nothing', ReqGetChallengeRankMsg, ReqCrossLadderRefreshMsg],
  ['is a look that also counts the visits', ReqCrossSvsGetGuardCityInfosMsg, ReqTranscendChapterInfoMsg],
  ['is sent by a fight that ends, not by a tap', ReqFbEndRewardMsg],
  ['is sent by the platform that was paid, not by a tap', ReqRechargeMsg],
];

/** Who asks so often in vain only asks how things stand. */
const PATIENCE = 5;

/** Tells what a second tap on a slow line would do. */
export class SecondTap {
  private faults: string[] = [];
  /** Requests that need no further look, and how often the others have changed nothing. */
  private readonly known = new Set(HARMLESS.flatMap(([, ...classes]) => classes.map(({ id }) => id)));
  private readonly vain = new Map<number, number>();
  private copy?: World;

  constructor(private readonly worldNow: () => World) {}

  /** What has been found since it was last asked. */
  takeFaults(): string[] {
    return this.faults.splice(0);
  }

  /** Tries what a client is about to ask for. */
  try({ player, account, server }: Connection, block: Uint8Array): void {
    if (!player) return;
    const [{ id }] = new FrameReader().read(block);
    const vain = this.vain.get(id) ?? 0;
    if (this.known.has(id) || vain > PATIENCE || isPayment({ _id: id }) || isReport({ _id: id })) return;

    const copy = (this.copy ??= new World({
      now: () => this.worldNow().now(),
      zone: 0,
      random: seededRandom(1),
      after: () => () => {},
      log() {},
    }));
    Object.assign(copy.switches, this.worldNow().switches, { compressed: false });
    const double = structuredClone(player);
    // What follows from his record takes long to work out: that is done again only if he has changed since.
    standings.set(double, standings.get(player)!);
    copy.zone = this.worldNow().zone;
    copy.players = [double];
    const noticed: number[] = [];
    let isWayToFight = false;
    const reader = new FrameReader();
    const connection = copy.connect({
      send(answer) {
        for (const { id, body } of reader.read(answer)) {
          if (id === NOTICE) noticed.push(new PersonalNoticeMsg(body).promptIndex);
          isWayToFight ||= id === ResZoneFightSelectorMsg.id;
        }
      },
      close() {},
    });
    Object.assign(connection, { player: double, account, server });
    /** What the player has when the server has done this, and all that follows with time. */
    const after = (request?: Uint8Array) => {
      if (request) connection.receive(request);
      connection.receive(NOTHING);
      return standings.get(double);
    };
    const before = after();
    const once = after(block);
    const first = noticed.splice(0);
    const twice = after(block);
    copy.connections.delete(connection);

    if (once === before && !first.length) this.vain.set(id, vain + 1);
    const isRefused = noticed.some(prompt => !first.includes(prompt));
    const name = messageName(id);
    if (isWayToFight) {
      this.known.add(id);
      this.faults.push(
        `The answer to ${name} doesn’t say whose troops it brings, so another fight may take it. Make its class by \`claim\`.`,
      );
      return;
    }
    if (once === twice && !isRefused) return;
    this.known.add(id);
    const [harm, maker] = isRefused ? ['is refused', 'claim'] : ['counts again', 'payment'];
    this.faults.push(
      `On a slow line a second tap sends ${name} again, which ${harm}. Make its class by \`${maker}\`, or say in test/secondTap.ts why it may come twice.`,
    );
  }
}

const NOTICE = new PersonalNoticeMsg()._id;
/** A report that the server has no use for. Before each request it sees what time has brought. */
const NOTHING = frameOf(new ReqCloseActivityPanelMsg());
