/*
 * Finds the pixels of a packed picture without unpacking them. The mark at the start picks the
 * kind of file; its header then gives size and packing, from which the length of the largest
 * picture follows, unless the file states it. All kinds end in `cut`, which checks that length
 * against the file. Unknown marks or packings throw.
 */
import { CompressedPixels, etc1, etc2 } from './compressedPixels';

const ktxMark = [0xab, 0x4b, 0x54, 0x58, 0x20, 0x31, 0x31, 0xbb];
const pvrMark = 0x03525650;
const astcMark = 0x5ca1ab13;
const ddsMark = 0x20534444;

/** Packings of ".pvr" files by their number there. */
const pvrFormats: Record<number, number> = {
  0: 0x8c01, // 2 bits, no alpha
  1: 0x8c03, // 2 bits, alpha
  2: 0x8c00, // 4 bits, no alpha
  3: 0x8c02, // 4 bits, alpha
  6: etc1,
  22: etc2,
  23: 0x9278, // with alpha
};
/** Packings of ".dds" files by their mark there, "DXT1" and so on, with the bytes of a block. */
const ddsFormats: Record<number, readonly [format: number, block: number]> = {
  827611204: [0x83f1, 8],
  861165636: [0x83f2, 16],
  894720068: [0x83f3, 16],
};
/**
 * The order matters: a place in this list is added to `astcFirst` to give the GPU's number. 8x8
 * stands at 7, so it becomes 0x93b7.
 */
const astcBlocks = [
  '4x4',
  '5x4',
  '5x5',
  '6x5',
  '6x6',
  '8x5',
  '8x6',
  '8x8',
  '10x5',
  '10x6',
  '10x8',
  '10x10',
  '12x10',
  '12x12',
];
const astcFirst = 0x93b0;

/** Reads the largest picture of a ".ktx", ".pvr", ".dds" or ASTC file; the file's own mark tells which it is. */
export function readCompressed(bytes: Uint8Array): CompressedPixels {
  // The bytes may be a part of a larger buffer, so the view needs their offset too.
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const int = (at: number) => view.getUint32(at, true);
  if (bytes.length < 16) throw new Error('the file is cut off');
  if (ktxMark.every((byte, i) => bytes[i] === byte)) {
    // Extra data of the length told at 60 follows the header. Then come four bytes with the
    // picture's length, and after them its pixels.
    const start = 64 + int(60);
    return cut(int(36), int(40), int(28), bytes, start + 4, int(start));
  }
  if (int(0) === pvrMark) {
    const format = pvrFormats[int(8)];
    // The packing takes eight bytes here. The listed ones fit in the lower four, so anything in
    // the upper four means another packing.
    if (!format || int(12)) throw new Error(`unknown packing ${int(8)}`);
    const [height, width] = [int(24), int(28)];
    return cut(width, height, format, bytes, 52 + int(48), pvrLength(format, width, height));
  }
  if (int(0) === astcMark) {
    const block = astcBlocks.indexOf(`${bytes[4]}x${bytes[5]}`);
    if (block < 0) throw new Error(`unknown packing ${bytes[4]}x${bytes[5]}`);
    // ASTC sizes are numbers of three bytes, lowest first.
    const side = (at: number) => bytes[at] | (bytes[at + 1] << 8) | (bytes[at + 2] << 16);
    const [width, height] = [side(7), side(10)];
    // A block takes 16 bytes whatever its sides, and a begun block counts whole: 100 by 45 pixels
    // in 10x10 make 10 times 5 blocks, 800 bytes.
    const blocks = Math.ceil(width / bytes[4]) * Math.ceil(height / bytes[5]);
    return cut(width, height, astcFirst + block, bytes, 16, blocks * 16);
  }
  if (int(0) === ddsMark) {
    const [height, width] = [int(12), int(16)];
    const [format, block] = ddsFormats[int(84)] ?? [];
    if (!format || !block) throw new Error(`unknown packing ${int(84)}`);
    return cut(width, height, format, bytes, 128, blocksOf(width, height) * block);
  }
  throw new Error('no compressed picture');
}

/**
 * Sides that are no multiple of 4 are rounded up: 5 by 4 pixels take two blocks.
 */
const blocksOf = (width: number, height: number) => Math.ceil(width / 4) * Math.ceil(height / 4);

function pvrLength(format: number, width: number, height: number): number {
  const blocks = blocksOf(width, height);
  if (format === 0x9278) return blocks * 16;
  if (format === etc1 || format === etc2) return blocks * 8;
  const twoBits = format === 0x8c01 || format === 0x8c03;
  // These packings have a least size, 16 by 8 pixels at 2 bits and 8 by 8 at 4. A picture of 4 by
  // 4 at 4 bits thus still takes 32 bytes.
  return (Math.max(width, twoBits ? 16 : 8) * Math.max(height, 8) * (twoBits ? 2 : 4)) / 8;
}

function cut(
  width: number,
  height: number,
  format: number,
  bytes: Uint8Array,
  start: number,
  length: number,
): CompressedPixels {
  // What follows the picture, such as its smaller copies, is left out. The result shares memory
  // with the file's bytes, so they must not be changed while it is in use.
  if (start + length > bytes.length) throw new Error('the file is cut off');
  return new CompressedPixels(width, height, format, bytes.subarray(start, start + length));
}
