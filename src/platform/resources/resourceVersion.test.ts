/*
 * Checks how paths get their hash from the manifest, and which manifest stays in force when a new
 * one can't be read. Tests set the static fields directly or go through enable, with the transport
 * mocked. That state is shared, so the manifest is emptied after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { report } from '../report';
import { transport } from './httpRequest';
import { ResourceVersion } from './resourceVersion';
import { ResourceURL } from './url';

const manifest = {
  'ui/a.png': 'dc8b3136c8',
  'ui/b': '42905254b8',
  'abc/x.png': 'de40592a90',
  'ui/none.png': '',
};

afterEach(() => {
  ResourceVersion.manifest = null;
  // enable installs addVersionPrefix here, and it would go on rewriting addresses in later tests.
  ResourceURL.customFormat = undefined;
});

it('puts the hash of its version into the name of a file', () => {
  ResourceVersion.type = ResourceVersion.FILENAME_VERSION;
  ResourceVersion.manifest = manifest;
  // The first "res/" is dropped wherever it stands, so "abc/res/x.png" is looked up as
  // "abc/x.png". An empty hash leaves the name as it is, and "constructor" must not find what
  // every object inherits.
  const names = {
    'res/ui/a.png': 'res/ui/a-dc8b3136c8.png',
    'ui/a.png': 'res/ui/a-dc8b3136c8.png',
    'res/ui/b': 'res/ui/b-42905254b8',
    'abc/res/x.png': 'res/abc/x-de40592a90.png',
    'res/ui/none.png': 'res/ui/none.png',
    'res/ui/new.png': 'res/ui/new.png',
    'res/constructor': 'res/constructor',
  };
  for (const [path, file] of Object.entries(names)) expect(ResourceVersion.addVersionPrefix(path)).toBe(file);
  // The slash is part of the match, so "u" doesn't pass for "ui/".
  expect(['ui', 'u', 'abc'].map(folder => ResourceVersion.listsFolder(folder))).toEqual([true, false, true]);
});

it('reads a scrambled manifest, and goes on without one that can’t be read, or with the last', async () => {
  ResourceVersion.key = '0123456789abcdef';
  const scrambled = new TextEncoder().encode(JSON.stringify(manifest));
  // XOR undoes itself: decrypt applies the same 16 characters again.
  scrambled.forEach((byte, i) => (scrambled[i] = byte ^ ResourceVersion.key.charCodeAt(i % 16)));
  const error = vi.spyOn(report, 'error').mockImplementation(() => {});
  const unreadable = new TextEncoder().encode('no manifest').buffer;
  ResourceVersion.manifest = null;
  for (const [data, expected] of [
    [unreadable, null],
    [scrambled.buffer, manifest],
    [unreadable, manifest],
  ] as const) {
    vi.spyOn(transport, 'send').mockResolvedValue({ status: 200, data });
    // The ".bin" ending makes enable unscramble the data. Unreadable data must call ready too, or
    // this wait would never end.
    await new Promise<void>(ready => ResourceVersion.enable('version/en_1.bin', ready));
    expect(ResourceVersion.manifest).toEqual(expected);
  }
  expect(error).toHaveBeenCalledTimes(2);
});

it('says that versions aren’t managed only while it has no manifest', () => {
  const warn = vi.spyOn(report, 'warn').mockImplementation(() => {});
  for (const known of [manifest, null]) {
    ResourceVersion.manifest = known;
    // In the second round this proves that the call with a manifest gave no warning.
    expect(warn).not.toHaveBeenCalled();
    ResourceVersion.onManifestLoaded(() => {}, undefined);
  }
  expect(warn).toHaveBeenCalledOnce();
});
