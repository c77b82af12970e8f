/*
 * Writes values into a ByteBuffer, compares the raw bytes as hex, then sets the position back to 0
 * and reads them again.
 */
import { expect, test } from 'vitest';
import { ByteBuffer } from './byteBuffer';

const hex = (buffer: ByteBuffer) => Buffer.from(buffer.bytes).toString('hex');

test('a buffer gives back what was written, big-endian', () => {
  // One byte of room makes the buffer grow while it is being written.
  const buffer = new ByteBuffer(1);
  buffer.WB(-2);
  buffer.WUB(254);
  buffer.W2B(-2);
  buffer.W2UB(65534);
  buffer.W4B(-2);
  buffer.WU4B(4294967294);
  buffer.WF(0.5);
  buffer.W8F(0.1);
  buffer.WL(-(2n ** 63n));
  expect(hex(buffer)).toBe('fefefffefffefffffffefffffffe3f0000003fb999999999999a8000000000000000');

  buffer.position = 0;
  const values = [buffer.RB(), buffer.RUB(), buffer.R2B(), buffer.RU2B(), buffer.R4B(), buffer.RU4B()];
  expect(values).toEqual([-2, 254, -2, 65534, -2, 4294967294]);
  expect([buffer.RF(), buffer.R8F(), buffer.RL()]).toEqual([0.5, 0.1, -(2n ** 63n)]);
});

test('64-bit integers keep their byte order in a little-endian buffer', () => {
  const buffer = new ByteBuffer();
  buffer.littleEndian = true;
  buffer.W2B(1);
  buffer.WL(1n);
  // The 16-bit 1 is turned round to 0100, but the 64-bit 1 still ends in 01.
  expect(hex(buffer)).toBe('01000000000000000001');
});

// é takes two bytes and 中 three, hence the count of 5 for two characters.
test('texts are counted in bytes', () => {
  for (const [text, bytes] of [
    ['go', '00000002676f'],
    ['é中', '00000005c3a9e4b8ad'],
    [null, '00000000'],
  ] as const) {
    const buffer = new ByteBuffer(0);
    buffer.WS(text);
    expect(hex(buffer)).toBe(bytes);
    buffer.position = 0;
    expect(buffer.RS()).toBe(text ?? '');
  }
  const long = new ByteBuffer();
  // 3000 bytes, far more than the first 16 and long enough to go straight to the decoder.
  long.WS('天'.repeat(1000));
  long.position = 0;
  expect(long.RS()).toBe('天'.repeat(1000));
});

test('reading past the end fails, also where the buffer has spare room', () => {
  const buffer = new ByteBuffer(64);
  buffer.W2B(1);
  buffer.position = 0;
  expect(() => buffer.R4B()).toThrow(RangeError);
  buffer.clear();
  // As a signed number this count would be negative and slip past the check for the end.
  buffer.WU4B(4000000000);
  buffer.position = 0;
  expect(() => buffer.RS()).toThrow(RangeError);
});

test('blocks can be appended while earlier bytes are still unread', () => {
  const buffer = new ByteBuffer();
  buffer.append(Uint8Array.of(1, 2, 3));
  buffer.RB();
  buffer.append(Uint8Array.of(4));
  // Drops only the 1 already read; 2, 3 and 4 remain.
  buffer.discardRead();
  expect([buffer.bytesLeft, buffer.RB(), ...buffer.readBytes(2)]).toEqual([3, 2, 3, 4]);
});
