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
  private rest = new Uint8Array();

  read(block: Uint8Array): Frame[] {
    const bytes = join([this.rest, block]);
    const frames: Frame[] = [];
    let start = 0;
    while (bytes.length - start >= HEADER_SIZE) {
      const header = new ByteBuffer(bytes.subarray(start)).RU4B();
      const length = header & MAX_LENGTH;
      if (length < ID_SIZE) throw new RangeError(`A frame of ${length} bytes holds no message`);
      const end = start + HEADER_SIZE + length;
      if (bytes.length < end) break;
      const content = new ByteBuffer(bytes.slice(start + HEADER_SIZE, end));
      const id = content.R4B();
      const body = content.readBytes(content.bytesLeft);
      frames.push({
        id,
        body: new ByteBuffer(header >>> 24 === COMPRESSED ? inflate(body, MAX_LENGTH) : body),
      });
      start = end;
    }
    this.rest = bytes.slice(start);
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
