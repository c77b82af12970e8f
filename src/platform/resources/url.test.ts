/*
 * Sends one address per row through formatURL, with a fixed server, root and rewriting function.
 */
import { expect, test } from 'vitest';
import { ResourceURL } from './url';

test.each([
  ['', ''],
  ['http://other/x.png', 'http://other/x.png'],
  ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
  ['/top/x.png', '/top/x.png'],
  ['res/x.png', 'https://cdn/game/res/x.png'],
  ['./x.png', 'https://cdn/game/x.png'],
  ['../x.png', 'https://cdn/x.png'],
  ['~/x.png', 'https://root/x.png'],
  ['versioned', 'https://cdn/game/versioned-1'],
  ['moved', 'https://spare/moved'],
])('"%s" is fetched from "%s"', (address, expected) => {
  ResourceURL.basePath = 'https://cdn/game/';
  ResourceURL.rootPath = 'https://root';
  // Its result is judged again: "versioned-1" is still relative and goes behind basePath, while
  // the full address for "moved" is returned untouched.
  ResourceURL.customFormat = path =>
    path === 'versioned' ? 'versioned-1' : path === 'moved' ? 'https://spare/moved' : path;
  expect(ResourceURL.formatURL(address)).toBe(expected);
});
