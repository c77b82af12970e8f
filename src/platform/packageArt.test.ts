/*
 * Checks that `readPackageArt` gives back a well-formed file unchanged and throws on malformed
 * sprites or clips.
 */
import { expect, test } from 'vitest';
import { readPackageArt } from './packageArt';

const sound = { name: 'P', sprites: { a: ['atlas.png', 0, 0, 8, 8] }, clips: { b: { frames: ['a'] } } };
const read = (art: object) => readPackageArt(new TextEncoder().encode(JSON.stringify(art)).buffer);

test.each([
  { sprites: null },
  { sprites: { a: null } },
  { sprites: { a: ['atlas.png', 0] } },
  { clips: null },
  { clips: { b: null } },
])('a package file with %j is refused when it is read, not when it is drawn', broken => {
  // `sound` has no id or interval and still passes: neither is checked.
  expect(read(sound)).toEqual(sound);
  expect(() => read({ ...sound, ...broken })).toThrow('no package file');
});
