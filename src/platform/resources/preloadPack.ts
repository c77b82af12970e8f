/** Reads a pack of files: a count, then for each its address and its bytes, both with their length first. */
export function readPreloadPack(pack: ArrayBuffer): Record<string, ArrayBuffer> {
  const view = new DataView(pack);
  const files: Record<string, ArrayBuffer> = Object.create(null);
  const count = view.getUint32(0, true);
  let at = 4;
  for (let i = 0; i < count; i++) {
    const nameLength = view.getUint16(at, true);
    const name = new TextDecoder().decode(new Uint8Array(pack, at + 2, nameLength));
    at += 2 + nameLength;
    const length = view.getUint32(at, true);
    at += 4;
    if (at + length > pack.byteLength) throw new Error(`the pack is cut off in ${name}`);
    files[name] = pack.slice(at, at + length);
    at += length;
  }
  return files;
}
