import type { Texture } from './leaves';

/** A part of an atlas: file name of the atlas, place and size in pixels, and the margins that don't stretch. */
export type Sprite = readonly [
  atlas: string,
  x: number,
  y: number,
  width: number,
  height: number,
  slice?: Texture['slice'],
];

/** What the file of a UI package holds: its pictures. Its views are code. */
export interface PackageArt {
  name: string;
  id: string;
  sprites: Readonly<Record<string, Sprite>>;
  /** Films: milliseconds for each frame, and the sprites in their order. */
  clips?: Readonly<Record<string, { interval: number; frames: readonly string[] }>>;
}

interface Known {
  art: PackageArt;
  folder: string;
}
const packages = new Map<string, Known>();

export function readPackageArt(file: ArrayBuffer): PackageArt {
  const art = JSON.parse(new TextDecoder().decode(file)) as Partial<PackageArt> | null;
  const { name, sprites, clips = {} } = art ?? {};
  if (typeof name !== 'string' || !holdsOnly(sprites, isSprite) || !holdsOnly(clips, isClip)) {
    throw new Error('no package file');
  }
  return art as PackageArt;
}

const holdsOnly = (record: unknown, fits: (entry: unknown) => boolean) =>
  typeof record === 'object' && record !== null && Object.values(record).every(fits);

const isSprite = (entry: unknown) =>
  Array.isArray(entry) && typeof entry[0] === 'string' && [1, 2, 3, 4].every(i => Number.isFinite(entry[i]));

const isClip = (entry: unknown) => Array.isArray((entry as { frames?: unknown } | null)?.frames);

/** Makes a package's pictures known as "ui://Package/picture". Its atlases lie in the folder. */
export function addPackageArt(art: PackageArt, folder: string): void {
  const known = { art, folder };
  packages.set(art.name, known);
  if (art.id) packages.set(art.id, known);
}

export interface AtlasPart {
  /** Address of the atlas. */
  url: string;
  sprite: Sprite;
}

/** Where the frames of a picture or film are. None for an unknown address. */
export function findArt(url: string): { interval?: number; frames: AtlasPart[] } {
  const [, name = '', item = ''] =
    /^ui:\/\/([^/]+)\/(.+)$/.exec(url) ?? /^ui:\/\/(.{8})(.+)$/.exec(url) ?? [];
  const known = packages.get(name);
  if (!known) return { frames: [] };
  const { sprites, clips = {} } = known.art;
  const clip = Object.hasOwn(clips, item) ? clips[item] : undefined;
  const frames = (clip?.frames ?? [item])
    .filter(frame => Object.hasOwn(sprites, frame))
    .map(frame => ({ url: known.folder + sprites[frame][0], sprite: sprites[frame] }));
  return { interval: clip?.interval, frames };
}
