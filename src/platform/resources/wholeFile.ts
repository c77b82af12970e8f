/** Fails for what isn't a whole file of its kind. */
type Check = (content: never, address: string) => void;

/**
 * By file ending. Those who know a kind add it. A file whose reader fails needs no check: this is for what would be read
 * without a word although half of it is missing.
 */
export const wholeFiles: Record<string, Check> = {
  png: needEnd,
  jpg: needEnd,
  jpeg: needEnd,
  mp3: needNoPage,
  ogg: needNoPage,
  txt: needNoPage,
};

export function needWhole(address: string, content: unknown): void {
  const ending = /\.(\w+)(?:[?#].*)?$/.exec(address)?.[1].toLowerCase() ?? '';
  if (Object.hasOwn(wholeFiles, ending)) wholeFiles[ending](content as never, address);
}

/** Browsers draw the upper half of a picture that was cut off. */
function needEnd(file: ArrayBuffer): void {
  const view = new DataView(file);
  const start = file.byteLength > 8 ? view.getUint32(0) : 0;
  const isCut = start === 0x89504e47 ? !hasLastChunk(view) : start >>> 16 === 0xffd8 && !hasEndMark(view);
  if (isCut) throw new Error('the picture is cut off');
}

function hasLastChunk(png: DataView): boolean {
  for (let at = 8; at + 8 <= png.byteLength; at += 12 + png.getUint32(at)) {
    if (png.getUint32(at + 4) === 0x49454e44) return true;
  }
  return false;
}

/** The end of a JPEG file follows the start of its last part. A small picture within may have an end of its own. */
function hasEndMark(jpeg: DataView): boolean {
  for (let at = jpeg.byteLength - 2; at > 0; at--) {
    const mark = jpeg.getUint16(at);
    if (mark === 0xffd9 || mark === 0xffda) return mark === 0xffd9;
  }
  return false;
}

/** Networks put their own page before the first one that is asked for. */
function needNoPage(file: string | ArrayBuffer): void {
  const start =
    typeof file === 'string' ? file : new TextDecoder().decode(new Uint8Array(file).subarray(0, 100));
  if (/^\s*<(?:!doctype )?html/i.test(start)) throw new Error('a web page came in its place');
}
