/*
 * Drives a GDSocket over a hand-made wire in place of a WebSocket. Before each test a new socket
 * is connected to it and opened, and its callbacks turn what happens into words in `events`. Tests
 * build frames as number arrays, push them through the handler that the socket hung on the wire,
 * and compare `events` with what should come of them. Bytes that go out gather in `sent`. All of
 * it runs synchronously, so nothing is awaited.
 */
import { zlibSync } from 'fflate';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { ByteBuffer } from './byteBuffer';
import { cfg } from './cfg';
import { GDSocket } from './gdSocket';
import { inflate } from './inflate';
import { MsgRegPool } from './msgRegPool';
import { services } from './services';

/**
 * The text stays 'unread' until read() runs, which shows whether the socket read a body at all.
 */
class TextMsg {
  _id = 900101;
  text = 'unread';
  write(buffer: ByteBuffer) {
    buffer.WS(this.text);
  }
  read(buffer: ByteBuffer) {
    this.text = buffer.RS();
  }
}
MsgRegPool.Instance.register(900101, TextMsg);
const UNKNOWN = 900199;

let wire: WebSocket;
let sent: Uint8Array[];
let socket: GDSocket;
let events: string[];

beforeEach(() => {
  events = [];
  sent = [];
  const send = (bytes: Uint8Array) => sent.push(bytes);
  services.inflate = inflate;
  wire = { readyState: 1, close: vi.fn(), send } as unknown as WebSocket;
  socket = new GDSocket(() => wire);
  socket.fireErrorId = 900142;
  // The close and error callbacks note isConnected too: false proves that the socket was cleaned
  // before it called back.
  socket.configCallBack(
    () => events.push('open'),
    () => events.push(`close ${socket.isConnected}`),
    () => events.push(`error ${socket.isConnected}`),
    message => {
      const { text } = message as TextMsg;
      events.push(text);
      if (text === 'throw') throw new Error('handler is broken');
      if (text === 'leave') socket.cleanSocket();
    },
  );
  socket.connect('localhost', 80);
  wire.onopen?.(new Event('open'));
  events = [];
});

const bodyOf = (text: string) => {
  const buffer = new ByteBuffer();
  buffer.WS(text);
  return buffer.bytes;
};
/**
 * A length given by hand can contradict the body. The multiplication puts the flags into the top
 * byte: flag 1 with length 10 gives 0x0100000a.
 */
function frame(id: number, body: Uint8Array = new Uint8Array(), flags = 0, length = body.length + 4) {
  const buffer = new ByteBuffer();
  buffer.WU4B(flags * 2 ** 24 + length);
  buffer.W4B(id);
  buffer.writeBytes(body);
  return [...buffer.bytes];
}
const text = (word: string) => frame(900101, bodyOf(word));
const receive = (...bytes: number[]) => {
  const data = new Uint8Array(bytes).buffer;
  wire.onmessage?.(new MessageEvent('message', { data }));
};

test('a frame goes out as header, id and fields, and comes back', () => {
  socket.sendData(Object.assign(new TextMsg(), { text: 'go' }));
  // The 10 counts the id, four bytes for the text's length and two letters, but not the header.
  // 900101 is 0x0dbc05, hence 13, 188, 5.
  expect([...sent[0]]).toEqual([0, 0, 0, 10, 0, 13, 188, 5, 0, 0, 0, 2, 103, 111]);
  receive(...sent[0]);
  expect(events).toEqual(['go']);
});

test('however the stream is cut, whole messages arrive in their order', () => {
  const words = Array.from({ length: 60 }, (_, i) => `word ${i}`);
  const stream = words.flatMap(text);
  // Blocks of 300 also reach the compaction: after the second, 598 bytes are read and 2 are left,
  // and 598 is above the 512 that may stay.
  for (const size of [1, 2, 7, 300, stream.length]) {
    events = [];
    for (let at = 0; at < stream.length; at += size) receive(...stream.slice(at, at + size));
    expect(events).toEqual(words);
  }
});

test('only flag 1 marks a compressed body, and a frame without body is not read', () => {
  receive(
    ...frame(900101, zlibSync(bodyOf('packed')), 1),
    ...frame(900101, bodyOf('plain'), 2),
    ...frame(900101),
  );
  expect(events).toEqual(['packed', 'plain', 'unread']);
});

// The 2 ** 24 zeros pack into a small frame but unpack to one byte more than 0xffffff, the limit
// handed to inflate.
test.each([
  ['a class is missing', frame(UNKNOWN, new Uint8Array(10)), []],
  ['a body is short', frame(900101, new Uint8Array([0, 0, 0, 9, 1])), []],
  ['a packed body is broken', frame(900101, new Uint8Array([120, 156, 3, 99]), 1), []],
  ['a packed body outgrows every frame', frame(900101, zlibSync(new Uint8Array(2 ** 24)), 1), []],
  ['a handler fails', text('throw'), ['throw']],
])('when %s, only that message is lost', (_what, bytes, before) => {
  receive(...bytes, ...text('next'));
  expect(events).toEqual([...before, 'next']);
  expect(socket.isConnected).toBe(true);
});

test.each([
  ['the id that means an error', frame(900142), ['error false']],
  ['a length without room for an id', frame(900101, undefined, 0, 3), ['error false']],
  ['a handler that leaves', text('leave'), ['leave']],
])('%s ends the connection and drops what is behind it', (_what, bytes, expected) => {
  receive(...bytes, ...text('next'));
  expect(events).toEqual(expected);
  expect(wire.close).toHaveBeenCalled();
});

test('without a connection, or above the length that the header holds, nothing is sent', () => {
  // Id and text length add 8 bytes, so 0xffffff letters make a length of 16777223, 8 above the
  // limit.
  socket.sendData(Object.assign(new TextMsg(), { text: 'x'.repeat(0xffffff) }));
  wire.onclose?.(new Event('close') as CloseEvent);
  socket.sendData(new TextMsg());
  expect(sent).toEqual([]);
  expect(events).toEqual(['close false']);
});

test('the log names messages with their fields, but tells no password', () => {
  cfg.debug = true;
  onTestFinished(() => void (cfg.debug = undefined));
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  socket.setDebug(true);
  // Until a list is set nothing is logged, even in debug mode; an empty list leaves no id out.
  socket.logExceptRecvIds([]);
  socket.logExceptSendIds([]);
  socket.sendData(Object.assign(new TextMsg(), { text: 'hello', password: 'abc', id: 5n }));
  receive(...frame(900101, bodyOf('news')));
  expect(log.mock.calls).toEqual([
    ['send', 900101, 'TextMsg', '{"text":"hello","password":***,"id":"5"}'],
    ['recv OP:', 900101, 'TextMsg', 'len:', 8],
    ['TextMsg', '{"text":"news"}'],
  ]);
});
