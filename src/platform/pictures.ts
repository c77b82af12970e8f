import { clock } from './clock';
import type { Texture } from './leaves';

/** What pictures measure where nothing draws them, as in tests. */
const defaultSize = 64;

/**
 * Where pictures come from. The browser side replaces `request`; without one every address gives a
 * texture of a default size on the next step of the clock.
 */
export const pictures = {
  /** Calls back once, at once or later: with the texture, or with nothing when there is none. */
  request(url: string, done: (texture: Texture | undefined) => void): void {
    const sheet = { url, width: defaultSize, height: defaultSize, pixels: undefined };
    const texture = { sheet, x: 0, y: 0, width: defaultSize, height: defaultSize };
    clock.frameOnce(1, {}, () => done(texture));
  },
};
