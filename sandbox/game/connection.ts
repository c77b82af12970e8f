import { reasonOf } from '../../src/platform/report';
import { ResDiscardMsgMsg } from '../../src/protocol/connection';
import type { WireMessage } from '../../src/protocol/wire';
import { type Frame, FrameReader, frameOf, join } from './frames';
import {
  enter,
  leave,
  lessonFor,
  passTime,
  settle,
  settleChanges,
  standings,
  type Turn,
  told,
} from './handlers';
import { messageName } from './messageNames';
import { inLog, type Player } from './player';
import { recordOf } from './record';
import { inLanguage, speechIn } from './spoken';
import { isChange, isUnasked } from './strictFace';
import type { World } from './world';

/** What carries the bytes of one client: a socket, or a pair of functions in a test. */
export interface Line {
  /** The address of who speaks, unless he is at this machine. */
  visitor?: string;
  send(block: Uint8Array): void;
  close(): void;
}

const PIECE = 7;
/** Bytes. The longest that a client has sent was the end of a fight, with 950. */
export const LONGEST_REQUEST = 2 ** 16;
/** Clients send a request in a block of its own. Of many at once others would feel the delay. */
const MOST_AT_ONCE = 10;
/** Letters of what is kept of a player at another machine. One who has everything has 60,000; endless ones would take the others' time and room. */
const LONGEST_RECORD = 400_000;

/** One client that is connected, and the role that it plays. */
export class Connection {
  account = '';
  /** The server that the client chose in its list. */
  server = 0;
  /** The role that the login is for. */
  chosen?: Player;
  /** The role that plays. */
  player?: Player;
  private readonly frames = new FrameReader(LONGEST_REQUEST);
  private waiting: Uint8Array[] = [];
  private isAnswering = false;
  private isEntering = false;
  /** The id of the request that is being answered, or 0. */
  asked = 0;
  /** What the answer changes, if that is told last. */
  private changes: Uint8Array[] = [];

  constructor(
    private readonly world: World,
    readonly line: Line,
  ) {}

  /** Takes what the client has sent. */
  receive(block: Uint8Array): void {
    let frames: Frame[];
    try {
      frames = this.frames.read(block);
      if (frames.length > MOST_AT_ONCE) throw new RangeError(`${frames.length} requests at once`);
    } catch (error) {
      this.world.machine.log(`A client sends what is no frame: ${reasonOf(error)}`);
      this.close();
      return;
    }
    this.isAnswering = true;
    for (const frame of frames) {
      this.answer(frame);
      this.waiting.push(...this.changes.splice(0));
    }
    this.isAnswering = false;
    this.flush();
  }

  readonly send = (...messages: WireMessage[]): void => {
    const { compressed, isStrict, changesLast } = this.world.switches;
    const language = this.player?.language ?? 'en';
    for (const message of messages) {
      if (this.player) told(this.player, this.world, message);
      if (isStrict && isUnasked(message, this.asked)) {
        this.world.withheld.add(
          `${messageName(message._id)}, which doesn’t answer ${messageName(this.asked)}`,
        );
        continue;
      }
      if (isStrict) for (const text of speechIn(message)) this.world.said.add(text);
      if (this.isEntering) this.world.toldAtLogin.add(messageName(message._id));
      const isLate = this.isAnswering && changesLast && isChange(message, this.asked);
      (isLate ? this.changes : this.waiting).push(frameOf(inLanguage(message, language), compressed));
    }
    if (!this.isAnswering) this.flush();
  };

  /** Lets the client play a role, and tells it all that it must know for that. */
  enter(player: Player): void {
    this.player = player;
    // Who goes on at another device, or in another tab, would see here what is true no longer. His client asks him there.
    for (const other of [...this.world.connections])
      if (other !== this && other.player === player) other.close();
    player.lastLogin = this.world.now();
    player.language = this.world.languages.get(player.account) ?? player.language;
    this.isEntering = true;
    // The record comes first: the client drops what it has heard before.
    this.send(recordOf(player));
    enter(this.turn(player));
    this.isEntering = false;
    settle(this.turn(player));
  }

  /** Hangs up. */
  close(): void {
    this.leave();
    this.line.close();
  }

  /** The client has gone. */
  leave(): void {
    const { player, world } = this;
    this.player = undefined;
    world.connections.delete(this);
    if (!player || world.isThere(player)) return;
    player.lastLeft = world.now();
    world.save(player);
    leave(this.turn(player));
  }

  private answer({ id, body }: Frame): void {
    body.isStrict = true;
    const lesson = lessonFor(id);
    const { player, send, world } = this;
    try {
      if (player) passTime(this.turn(player));
      this.asked = id;
      if (lesson?.byVisitor) {
        lesson.byVisitor({ connection: this, send, world }, new lesson.request(body));
      } else if (lesson?.byPlayer && player) {
        if (this.line.visitor && (standings.get(player)?.length ?? 0) > LONGEST_RECORD)
          throw new RangeError('This player has more than any game brings, so he may do nothing more.');
        const request = new lesson.request(body);
        const turn = { ...this.turn(player), request };
        lesson.byPlayer(turn, request);
        settleChanges(turn);
      } else {
        const why = lesson ? 'no role is chosen' : 'nobody answers this';
        world.machine.log(`${messageName(id)} is dropped: ${why}`);
        send(new ResDiscardMsgMsg({ msgid: id, msgcont: why }));
      }
    } catch (error) {
      const who = player ?? this.chosen;
      console.error(`${messageName(id)} of ${who ? inLog(who) : 'somebody without a role'} failed:`, error);
      send(new ResDiscardMsgMsg({ msgid: id, msgcont: String(error) }));
    } finally {
      this.asked = 0;
      // Also after a failure: what the player has paid and got by then is his.
      world.save(this.player);
    }
  }

  private turn(player: Player): Turn {
    return { player, send: this.send, world: this.world };
  }

  private flush(): void {
    const frames = this.waiting;
    this.waiting = [];
    if (!frames.length) return;
    const { blocks } = this.world.switches;
    if (blocks === 'single') for (const frame of frames) this.line.send(frame);
    else if (blocks === 'joined') this.line.send(join(frames));
    else {
      const bytes = join(frames);
      for (let at = 0; at < bytes.length; at += PIECE) this.line.send(bytes.slice(at, at + PIECE));
    }
  }
}
