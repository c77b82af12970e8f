/*
 * Turns raw RGBA pixels into a PNG held in memory: encodePng lays out and compresses the rows,
 * then writeChunk frames each piece with its length and checksum, in the order that the format
 * demands.
 */
import { zlibSync } from 'fflate';
import { ByteBuffer } from '../../src/framework/byteBuffer';

const crcTable = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >>> 1) ^ 0xedb88320 : crc >>> 1;
  return crc;
});

const crcOf = (bytes: Uint8Array) =>
  ~bytes.reduce((crc, byte) => (crc >>> 8) ^ crcTable[(crc ^ byte) & 255], ~0) >>> 0;

/** Packs pixels, four bytes each from the top left on, into a PNG file. */
export function encodePng(width: number, height: number, pixels: Uint8Array): Uint8Array {
  // Each row has one extra leading byte, left at zero for no filter: at width 2 a row takes 9
  // bytes, and its pixels start at the second.
  const rows = new Uint8Array(height * (width * 4 + 1));
  for (let y = 0; y < height; y++) {
    rows.set(pixels.subarray(y * width * 4, (y + 1) * width * 4), y * (width * 4 + 1) + 1);
  }
  const header = new ByteBuffer();
  header.WU4B(width);
  header.WU4B(height);
  header.writeBytes(Uint8Array.of(8, 6, 0, 0, 0)); // eight bits each of red, green, blue and alpha

  const file = new ByteBuffer();
  file.writeBytes(Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a));
  writeChunk(file, 'IHDR', header.bytes);
  writeChunk(file, 'IDAT', zlibSync(rows));
  writeChunk(file, 'IEND', new Uint8Array());
  return file.bytes;
}

function writeChunk(file: ByteBuffer, name: string, data: Uint8Array): void {
  file.WU4B(data.length);
  // Taken after the length, because the checksum covers only the name and the data.
  const start = file.position;
  file.writeBytes(new TextEncoder().encode(name));
  file.writeBytes(data);
  file.WU4B(crcOf(file.bytes.subarray(start)));
}
