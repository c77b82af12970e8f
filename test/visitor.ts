import { type Machine, type Records, type Switches, World } from '../sandbox/game';
import { FrameReader, frameOf } from '../sandbox/game/frames';
import { fromText, toText } from '../sandbox/game/records';
import type { ByteBuffer } from '../src/framework/byteBuffer';
import {
  ReqCreateCharacterMsg,
  ReqLoadFinishMsg,
  ReqLoginMsg,
  ReqSelectCharacterMsg,
  ResCharacterInfosMsg,
} from '../src/protocol/login';
import { messageClasses } from '../src/protocol/register';
import type { MessageClass, WireMessage } from '../src/protocol/wire';

/** A machine whose time passes only when a test says so, and whose luck is always the same. */
export function testMachine() {
  let now = Date.UTC(2024, 5, 1, 12);
  let waiting: { due: number; run: () => void }[] = [];
  const logged: string[] = [];
  const machine: Machine = {
    now: () => now,
    zone: 0,
    random: () => 0.5,
    after(ms, run) {
      const one = { due: now + ms, run };
      waiting.push(one);
      return () => {
        waiting = waiting.filter(other => other !== one);
      };
    },
    log: text => logged.push(text),
  };
  return {
    ...machine,
    logged,
    pass(ms: number) {
      now += ms;
      const due = waiting.filter(one => one.due <= now);
      waiting = waiting.filter(one => one.due > now);
      for (const one of due) one.run();
    },
  };
}

/** Speaks with the game server without being a client: sends requests and reads what comes back. */
export class Visitor {
  private readonly frames = new FrameReader();
  private readonly heard: WireMessage[] = [];
  isCutOff = false;
  private readonly connection;

  constructor(
    readonly world = new World(testMachine()),
    visitor?: string,
  ) {
    this.connection = world.connect({
      visitor,
      send: block => {
        for (const { id, body } of this.frames.read(block)) this.heard.push(read(id, body));
      },
      close: () => {
        this.isCutOff = true;
      },
    });
  }

  /** Sends a request. Gives what was answered. */
  ask(request: WireMessage): WireMessage[] {
    this.heard.length = 0;
    this.connection.receive(frameOf(request));
    return [...this.heard];
  }

  /** The messages of a class since the last request, which may have come without being asked for. */
  hear<M extends WireMessage>(type: MessageClass<M>): M[] {
    return only(this.heard.splice(0), type);
  }

  /** Logs in with an account, which gets its role when it is new. Gives all that the server tells. */
  play(account = 'anna', name = 'Anna'): WireMessage[] {
    const [answer] = this.ask(new ReqLoginMsg({ name: account, serverId: 1, origSvrId: 1 }));
    if (!(answer instanceof ResCharacterInfosMsg)) return [answer];
    const [role] = answer.characters;
    if (!role) return [...this.ask(new ReqCreateCharacterMsg({ name })), ...this.ask(new ReqLoadFinishMsg())];
    this.ask(new ReqSelectCharacterMsg({ playerId: role.playerId }));
    return this.ask(new ReqLoadFinishMsg());
  }

  /** Lets the line break, for good. */
  leave() {
    this.connection.leave();
  }

  get player() {
    return this.connection.player!;
  }

  switch(on: Partial<Switches>) {
    Object.assign(this.world.switches, on);
    return this;
  }
}

/** A server that can stop, and start again with what it has written down. Each start gives the account's player. */
export function lastingServer(account: string) {
  let text = '[]';
  const records: Records = {
    load: () => JSON.parse(text, fromText),
    save(players) {
      text = JSON.stringify(players, toText);
      return true;
    },
  };
  const machine = testMachine();
  const start = () => {
    const visitor = new Visitor(new World(machine, records));
    visitor.play(account);
    return visitor;
  };
  return { start, written: () => text.length };
}

function read(id: number, body: ByteBuffer): WireMessage {
  const type = messageClasses.find(one => one.id === id);
  if (!type) throw new Error(`The server sends ${id}, which is no message`);
  const message = new type(body);
  if (body.bytesLeft) throw new Error(`${body.bytesLeft} bytes of ${type.name} are left over`);
  return message;
}

/** The messages of one class. */
export const only = <M extends WireMessage>(messages: WireMessage[], type: MessageClass<M>): M[] =>
  messages.filter((message): message is M => message instanceof type);
