import { Unzlib } from 'fflate';
import { ByteBuffer } from './byteBuffer';

/** Packed bytes that are read in one go. They grow to a thousand times their size at most. */
const BITE = 1024;

/** Unpacks bytes in the zlib format. Fails as soon as they grow beyond the limit. */
export function inflate(packed: Uint8Array, limit: number): Uint8Array {
  const whole = new ByteBuffer();
  const stream = new Unzlib(piece => {
    if (whole.position + piece.length > limit) throw new RangeError(`unpacks to more than ${limit} bytes`);
    whole.writeBytes(piece);
  });
  for (let at = 0; at < packed.length; at += BITE) {
    stream.push(packed.subarray(at, at + BITE), at + BITE >= packed.length);
  }
  return whole.bytes;
}
