/*
 * Builds the smallest files of four kinds by hand and checks the size, packing and pixel bytes
 * read from them.
 */
import { expect, test } from 'vitest';
import { readCompressed } from './compressed';

/**
 * Numbers are written as 32 bits, lowest byte first, at the byte offsets given as keys; all else
 * stays zero.
 */
function file(length: number, numbers: Record<number, number>): Uint8Array {
  const bytes = new Uint8Array(length);
  const view = new DataView(bytes.buffer);
  for (const [at, number] of Object.entries(numbers)) view.setUint32(Number(at), number, true);
  return bytes;
}

/** 8 by 4 pixels in each of the files. */
const files = {
  ktx: file(64 + 4 + 16, { 0: 0x58544bab, 4: 0xbb313120, 28: 0x9274, 36: 8, 40: 4, 64: 16 }),
  pvr: file(52 + 3 + 16, { 0: 0x03525650, 8: 22, 24: 4, 28: 8, 48: 3 }),
  dds: file(128 + 32, { 0: 0x20534444, 12: 4, 16: 8, 84: 0x35545844 }),
  astc: file(16 + 32, { 0: 0x5ca1ab13, 4: 0x08010404, 8: 0x00040000, 12: 0x00000100 }),
};

// 8 by 4 pixels make two blocks of 4 by 4: 16 bytes at 8 a block, 32 at 16.
test.each([
  ['ktx', 0x9274, 16],
  ['pvr', 0x9274, 16],
  ['dds', 0x83f3, 32],
  ['astc', 0x93b0, 32],
] as const)('a %s file tells its size and packing', (name, format, length) => {
  const pixels = readCompressed(files[name]);
  expect(pixels).toMatchObject({ width: 8, height: 4, format, data: { length } });
  expect(() => readCompressed(files[name].subarray(0, -1))).toThrow('cut off');
});
