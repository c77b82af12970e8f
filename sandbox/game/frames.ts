import { zlibSync } from 'fflate';
import { ByteBuffer } from '../../src/framework/byteBuffer';
import { inflate } from '../../src/framework/inflate';
import type { WireMessage } from '../../src/protocol/wire';

/*
 * How messages travel: a header with eight bits of flags and the length of what follows, the id of the message, its
 * fields. The length counts the id.
 */

const HEADER_SIZE = 4;
const ID_SIZE = 4;
const COMPRESSED = 1;
const MAX_LENGTH = 0xffffff;

export interface Frame {
  id: number;
  body: ByteBuffer;
}

export function frameOf(message: WireMessage, compressed = false): Uint8Array {
  const fields = new ByteBuffer();
  message.write(fields);
  const body = compressed ? zlibSync(fields.bytes) : fields.bytes;
  const frame = new ByteBuffer(HEADER_SIZE + ID_SIZE + body.length);
  frame.WU4B((compressed ? COMPRESSED << 24 : 0) + ID_SIZE + body.length);
  frame.W4B(message._id);
  frame.writeBytes(body);
  return frame.bytes;
}

/** Puts frames together from blocks that may end anywhere. */
export class FrameReader {
  private readonly waiting = new ByteBuffer();

  /** A frame may have so many bytes. */
  constructor(private readonly longest = MAX_LENGTH) {}

  read(block: Uint8Array): Frame[] {
    const { waiting, longest } = this;
    waiting.append(block);
    const frames: Frame[] = [];
    while (waiting.bytesLeft >= HEADER_SIZE) {
      const header = waiting.RU4B();
      const length = header & MAX_LENGTH;
      if (length < ID_SIZE || length > longest) throw new RangeError(`No message has ${length} bytes`);
      if (waiting.bytesLeft < length) {
        waiting.position -= HEADER_SIZE;
        break;
      }
      const id = waiting.R4B();
      const body = waiting.readBytes(length - ID_SIZE);
      const isPacked = header >>> 24 === COMPRESSED;
      frames.push({ id, body: new ByteBuffer(isPacked ? inflate(body, longest) : body.slice()) });
    }
    if (waiting.position) waiting.discardRead();
    return frames;
  }
}

export function join(blocks: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(blocks.reduce((sum, block) => sum + block.length, 0));
  let at = 0;
  for (const block of blocks) {
    joined.set(block, at);
    at += block.length;
  }
  return joined;
}
