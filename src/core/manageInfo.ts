import { ByteBuffer } from '../framework/byteBuffer';
import type { Sheet } from '../platform/leaves';

/** One kept resource. The views read it as what it is known to be, and fail when there is nothing. */
export class ManageInfo {
  constructor(public data?: unknown) {}

  get asData(): unknown {
    return this.data;
  }
  get asTexture(): Sheet {
    return this.content() as Sheet;
  }
  get asText(): string {
    return this.content() as string;
  }
  get asSound(): unknown {
    return this.content();
  }
  /** A copy of the bytes, whose numbers begin with their low byte. */
  get asByte(): ByteBuffer {
    const bytes = new ByteBuffer(new Uint8Array(this.content() as ArrayBuffer).slice());
    bytes.littleEndian = true;
    return bytes;
  }

  private content(): unknown {
    if (this.data === undefined || this.data === null) throw new Error('parseLoadValue of nothing');
    return this.data;
  }
}
