/*
 * Sounds as FLAC files, which all browsers read: they take a quarter of the bytes of plain samples. Each sample is told
 * by how far it lies from where those before it lead.
 */

/** Samples of a second. */
export const RATE = 16_000;
const DEPTH = 12;
const BLOCK = 1024;
/** The format's word for these three, and for one channel. */
const KIND = 0xa504;

class BitFile {
  readonly bytes: number[] = [];
  private rest = 0;
  private free = 8;

  /** The highest bit goes first. */
  put(value: number, count: number): void {
    while (count > 0) {
      const taken = Math.min(count, this.free);
      count -= taken;
      this.free -= taken;
      this.rest |= ((value >>> count) & (2 ** taken - 1)) << this.free;
      if (!this.free) this.fill();
    }
  }

  /** Goes on with the next byte. */
  fill(): void {
    if (this.free < 8) this.bytes.push(this.rest);
    this.rest = 0;
    this.free = 8;
  }

  /** A checksum over what was put since `start`. */
  putSum(start: number, size: 8 | 16, divisor: number): void {
    const top = 1 << (size - 1);
    let sum = 0;
    for (let i = start; i < this.bytes.length; i++) {
      sum ^= this.bytes[i] << (size - 8);
      for (let bit = 0; bit < 8; bit++) sum = (sum << 1) ^ (sum & top ? divisor : 0);
    }
    this.put(sum, size);
  }
}

/** Samples lie between -1 and 1. */
export function flacFile(samples: Float32Array): Uint8Array {
  const file = new BitFile();
  for (const letter of 'fLaC') file.put(letter.charCodeAt(0), 8);
  file.put(0x80, 8); // the only block about the file
  file.put(34, 24); // its size
  file.put(BLOCK, 16);
  file.put(BLOCK, 16);
  file.put(0, 48); // the sizes of frames aren't told
  file.put(RATE, 20);
  file.put(0, 3); // one channel
  file.put(DEPTH - 1, 5);
  file.put(0, 4);
  file.put(samples.length, 32);
  file.put(0, 128); // nor a checksum
  for (let number = 0; number * BLOCK < samples.length; number++) {
    const block = Array.from({ length: BLOCK }, (_, i) =>
      Math.round((samples[number * BLOCK + i] ?? 0) * (2 ** (DEPTH - 1) - 1)),
    );
    putFrame(file, number, block);
  }
  return Uint8Array.from(file.bytes);
}

function putFrame(file: BitFile, number: number, block: number[]): void {
  const start = file.bytes.length;
  file.put(0xfff8, 16);
  file.put(KIND, 16);
  for (const byte of new TextEncoder().encode(String.fromCodePoint(number))) file.put(byte, 8);
  file.putSum(start, 8, 0x07);

  // Differences, the differences of those and so on: the smallest take the fewest bits.
  const orders = [block];
  for (let i = 1; i <= 4; i++)
    orders.push(orders[i - 1].map((value, at, all) => value - (all[at - 1] ?? value)));
  const sizes = orders.map(all => all.reduce((sum, value) => sum + Math.abs(value), 0));
  const order = sizes.indexOf(Math.min(...sizes));
  file.put(8 + order, 7);
  file.put(0, 1);
  for (const value of block.slice(0, order)) file.put(value, DEPTH);

  // The lower bits of a number stand as they are, the higher ones as that many zeros.
  const plain = Math.max(0, Math.floor(Math.log2((sizes[order] / BLOCK) * 1.4 + 1e-6)) + 1);
  file.put(0, 6);
  file.put(plain, 4);
  for (const value of orders[order].slice(order)) {
    const positive = value < 0 ? -2 * value - 1 : 2 * value;
    file.put(0, positive >> plain);
    file.put(1, 1);
    file.put(positive, plain);
  }
  file.fill();
  file.putSum(start, 16, 0x8005);
}
