import { clock } from './clock';
import { Emitter } from './emitter';
import type { Texture } from './leaves';
import { type AtlasPart, findArt } from './packageArt';

/** What pictures measure where nothing draws them, as in tests. */
const defaultSize = 64;

type Answer = (texture: Texture | undefined) => void;

/** Raised when the network or a server may be back: what was missing is asked for again. */
export const pictureNews = new Emitter<{ back: undefined }>();

export const askForMissing = () => pictureNews.emit('back', undefined);

/** Milliseconds until what is missing is asked for again, unless there is news before. Each failure doubles them. */
const firstPause = 10_000;
const longestPause = 320_000;

const refusals = new Map<string, { pause: number; at: number }>();
let nextLook = 0;

/** Whoever was refused a file that may come yet tells it here. One timer serves all. */
export function hopeForNews(address: string): void {
  const last = refusals.get(address);
  // One that was refused long ago has come meanwhile.
  const isNew = !last || clock.now > last.at + 2 * last.pause;
  const pause = isNew ? firstPause : Math.min(last.pause * 2, longestPause);
  refusals.set(address, { pause, at: clock.now });
  if (clock.has(pictureNews, askForMissing) && nextLook <= clock.now + pause) return;
  nextLook = clock.now + pause;
  clock.once(pause, pictureNews, askForMissing);
}

/** Where pictures come from. */
export const pictures = {
  /**
   * Loads a picture file. The browser side replaces this; without one every address gives a texture of a
   * default size on the next step of the clock.
   */
  load(url: string, done: Answer): void {
    const sheet = { url, width: defaultSize, height: defaultSize, pixels: undefined };
    const texture = { sheet, x: 0, y: 0, width: defaultSize, height: defaultSize };
    clock.frameOnce(1, {}, () => done(texture));
  },

  /** Calls back once, at once or later: with the texture, or with nothing when there is none. */
  request(url: string, done: Answer): void {
    pictures.requestFrames(url, ([first]) => done(first));
  },

  /** The same for films, which only packages hold: with all their frames and the milliseconds between them. */
  requestFrames(url: string, done: (frames: readonly Texture[], interval?: number) => void): void {
    if (!url.startsWith('ui://')) {
      pictures.load(url, texture => done(texture ? [texture] : []));
      return;
    }
    const { frames, interval } = findArt(url);
    const textures = new Map<AtlasPart, Texture | undefined>();
    if (!frames.length) done([]);
    for (const frame of frames) {
      pictures.load(frame.url, atlas => {
        textures.set(frame, atlas && cut(atlas, frame));
        if (textures.size === frames.length)
          done(
            frames.flatMap(f => textures.get(f) ?? []),
            interval,
          );
      });
    }
  },
};

function cut({ sheet }: Texture, { sprite }: AtlasPart): Texture {
  const [, x, y, width, height, slice] = sprite;
  return { sheet, x, y, width, height, slice };
}
