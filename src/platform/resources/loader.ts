import type { Size } from '../box';
import type { Sheet } from '../leaves';
import { reasonOf, report } from '../report';
import { HttpRequest, isRefusal, LoadError, type ResponseType, unreadable } from './httpRequest';
import { readPreloadPack } from './preloadPack';
import { ResourceURL } from './url';
import { needWhole } from './wholeFile';

/** Makes a resource from its address. Fails with a `LoadError`; any other error counts as a broken file. */
export type Reader = (address: string, progress: (share: number) => void) => Promise<unknown>;

/** What needs a device. The browser side fills them; without them pictures have a size and no pixels. */
export const decoders = {
  /** The painter wants colours multiplied with their alpha; 3D materials do that themselves. */
  async image(bytes: ArrayBuffer, address: string, _multiplied = true): Promise<Sheet> {
    const { width, height } = pictureSize(new DataView(bytes));
    return { url: address, width, height, pixels: undefined };
  },
  /** Makes a font usable under its file's name. */
  async font(_bytes: ArrayBuffer, _name: string): Promise<void> {},
};

/** Addresses whose last answer was no such file. The browser may have kept it. */
const doubted = new Set<string>();

/** Finds out how a file is read, and reads it. The kinds of 3D files are added by those who know them. */
export class Loader {
  /** File ending to kind. */
  static readonly typeMap: Record<string, string> = {
    png: 'image',
    jpg: 'image',
    jpeg: 'image',
    ktx: 'image',
    pvr: 'image',
    mp3: 'sound',
    json: 'json',
    txt: 'text',
    plf: 'plf',
    plfb: 'plfb',
    fui: 'arraybuffer',
    bin: 'arraybuffer',
    ttf: 'ttf',
  };

  static readonly readers: Record<string, Reader> = {
    text: address => fetchFile(address, 'text'),
    json: address => fetchFile(address, 'json'),
    arraybuffer: address => fetchFile(address, 'arraybuffer'),
    image: address => _loadImage(address, true),
    plainImage: address => _loadImage(address, false),
    sound: _loadSound,
    ttf: _loadTTF,
    plf: async address => keepFiles(Object.values((await fetchFile(address, 'json')) as object)),
    plfb: async address =>
      keepFiles([readPreloadPack((await fetchFile(address, 'arraybuffer')) as ArrayBuffer)]),
  };

  /** Files that came in a preload pack. Loads of their addresses send no request. */
  static readonly preLoadedMap = new Map<string, unknown>();

  /** What came can't be used: the next load asks the server itself. */
  static doubt(address: string): void {
    doubted.add(address);
  }

  static getTypeFromUrl(address: string): string {
    const ending = /\.(\w+)(?:[?#].*)?$/.exec(address)?.[1].toLowerCase();
    if (!ending) report.warn(`Not recognize the resources suffix ${address}`);
    return (ending && Loader.typeMap[ending]) || 'text';
  }

  static async read(address: string, type: string, progress: (share: number) => void): Promise<unknown> {
    const reader = Loader.readers[type];
    if (!reader) throw new LoadError(400, `unknown kind "${type}"`);
    try {
      const content = await reader(address, progress);
      doubted.delete(address);
      return content;
    } catch (cause) {
      Loader.doubt(address);
      if (cause instanceof LoadError) throw cause;
      throw new LoadError(unreadable, reasonOf(cause));
    }
  }
}

async function fetchFile(address: string, responseType: ResponseType): Promise<unknown> {
  if (!Loader.preLoadedMap.has(address)) {
    const file = ResourceURL.formatURL(address);
    const isFresh = doubted.has(address);
    const content = await HttpRequest.send(file, undefined, 'get', responseType, undefined, isFresh);
    needWhole(address, content);
    return content;
  }
  const content = Loader.preLoadedMap.get(address);
  if (!(content instanceof ArrayBuffer) || responseType === 'arraybuffer') return content;
  const text = new TextDecoder().decode(content);
  return responseType === 'json' ? JSON.parse(text) : text;
}

async function _loadImage(address: string, multiplied: boolean): Promise<Sheet> {
  const file = ResourceURL.formatURL(address);
  if (!file || file.endsWith('/')) throw new LoadError(400, 'the address names no picture');
  const decode = (bytes: unknown) => decoders.image(bytes as ArrayBuffer, address, multiplied);
  return fetchFile(address, 'arraybuffer').then(decode).catch(unseen);
}

/** The player decodes sounds, when they are first heard. */
function _loadSound(address: string): Promise<unknown> {
  return fetchFile(address, 'arraybuffer').catch(unseen);
}

/** The game goes on without a picture or a sound, also while its server is in trouble. */
function unseen(cause: unknown): never {
  const isFinal = cause instanceof LoadError && isRefusal(cause.status);
  throw isFinal ? cause : new LoadError(unreadable, reasonOf(cause));
}

async function _loadTTF(address: string): Promise<string> {
  const name = /([^/]*)\.\w+(?:\?.*)?$/.exec(address)?.[1] ?? address;
  await decoders.font((await fetchFile(address, 'arraybuffer')) as ArrayBuffer, name);
  return name;
}

function keepFiles(groups: readonly object[]): void {
  for (const files of groups) {
    for (const [address, content] of Object.entries(files)) Loader.preLoadedMap.set(address, content);
  }
}

/** The size that a PNG or JPEG file tells; 1 by 1 for any other. */
function pictureSize(view: DataView): Size {
  if (view.byteLength > 24 && view.getUint32(0) === 0x89504e47) {
    return { width: view.getUint32(16), height: view.getUint32(20) };
  }
  for (let at = 2; at + 9 < view.byteLength && view.getUint16(0) === 0xffd8; ) {
    const mark = view.getUint16(at);
    const isFrame = mark >= 0xffc0 && mark <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(mark);
    if (isFrame) return { width: view.getUint16(at + 7), height: view.getUint16(at + 5) };
    at += 2 + view.getUint16(at + 2);
  }
  return { width: 1, height: 1 };
}
