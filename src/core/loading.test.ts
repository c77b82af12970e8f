/*
 * Runs the shared ResourceMgr and LoadingManager against a pretend server: unless a test replaces
 * it, `transport.send` answers from `files`, notes the address in `asked` and gives 404 for what
 * is not there. The clock moves only in `settle`, so tries and pauses that hang on it need that
 * call. Content and packages outlive a test, because both managers are singletons; some tests
 * clear addresses for that reason, and one leans on a package that an earlier one brought.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { givenClient } from '../../test/given';
import { cfg } from '../framework/cfg';
import { services } from '../framework/services';
import { clock } from '../platform/clock';
import { findArt } from '../platform/packageArt';
import { report } from '../platform/report';
import { transport } from '../platform/resources/httpRequest';
import { loader } from '../platform/resources/loaderManager';
import { hostPage } from './hostPage';
import { LoadGroupInfo } from './loadInfo';
import { LoadingManager } from './loadingManager';
import { ResourceMgr } from './resourceMgr';
import { ResPath } from './resPath';
import { running } from './running';

const resources = ResourceMgr.Instance;
const loading = LoadingManager.Instance;
/** The files of the resource server, and the addresses that were asked for. */
let files: Record<string, unknown>;
let asked: string[];
let waits: unknown[];
let tips: string[];

beforeEach(() => {
  tips = givenClient();
  clock.reset();
  asked = [];
  waits = [];
  files = {};
  // `preLoading` changes this number on the shared loader, so it is set anew before each test.
  loader.retryNum = 0;
  report.warn = report.error = () => {};
  services.modalWait = show => waits.push(show);
  services.loadViews = async name => name.startsWith('Page');
  transport.send = async ({ url }) => {
    asked.push(url);
    return url in files ? { status: 200, data: files[url] } : { status: 404, data: undefined };
  };
});

/** Lets loads arrive, and those that failed be tried again. */
async function settle() {
  // The real timeout lets pending promises run before the clock moves on by 500 ms. Twenty rounds
  // make 10 seconds, well over the 3 seconds between two tries for the login screen.
  for (let i = 0; i < 20; i++) {
    await new Promise(done => setTimeout(done));
    clock.step(500);
  }
}

const bytes = (content: unknown) => new TextEncoder().encode(JSON.stringify(content)).buffer;
const art = (name: string) => bytes({ name, id: '', sprites: { coin: ['atlas.png', 1, 2, 30, 40] } });

describe('a group', () => {
  const load = async (oneByone: boolean, failed?: () => void) => {
    const progress: number[] = [];
    // a.json stands here twice but counts once: with three files the shares are 1/3, 2/3 and 1,
    // rounded to 33, 67 and 100.
    const group = new LoadGroupInfo(['a.json', 'b.txt', 'c.json', 'a.json'], 'ui', oneByone);
    const done = vi.fn();
    Object.assign(group, { onComplete: done, onError: failed ?? null });
    group.totalProgress = share => progress.push(Math.round(share * 100));
    resources.loadGroup(group);
    await settle();
    return { done: done.mock.calls.length, progress, loaded: [...group.loadedUrl].sort() };
  };
  // A file that came in an earlier case would otherwise still be held, and a.json and c.json could
  // not be missing in the failing cases.
  beforeEach(() => ['a.json', 'b.txt', 'c.json'].forEach(url => resources.clearByUrl(url)));

  it.each([true, false])('tells how far it is, and its end (one by one: %s)', async oneByone => {
    files = { 'a.json': '{"x":1}', 'b.txt': 'text', 'c.json': 'null' };
    expect(await load(oneByone)).toEqual({
      done: 1,
      progress: [33, 67, 100],
      loaded: ['a.json', 'b.txt', 'c.json'],
    });
    expect(resources.getResByUrl('a.json')!.asData).toEqual({ x: 1 });
    expect(resources.getResByUrl('b.txt')!.asText).toBe('text');
    expect(resources.getResByUrl('new')).toBeNull();
  });

  it.each([true, false])('fails once, or goes on where nobody minds (one by one: %s)', async oneByone => {
    files = { 'b.txt': 'text' };
    const failed = vi.fn();
    // Two files are missing, yet `onError` comes once and `onComplete` not at all. The second load
    // has no `onError`, so it passes over both and ends with b.txt alone.
    expect((await load(oneByone, failed)).done).toBe(0);
    expect(failed).toHaveBeenCalledOnce();
    expect(await load(oneByone)).toMatchObject({ done: 1, loaded: ['b.txt'] });
  });
});

it('brings the tables of the page whenever they come, then the login screen', async () => {
  const opened = vi.fn();
  services.loginScreen = { current: null, open: opened };
  const sound = { setSoundOpen: vi.fn(), setMusicOpen: vi.fn() };
  running.process = { musicSystem: sound } as unknown as typeof running.process;
  loading.preLoading();
  await settle();
  expect(loading.preloadOK).toBe(false);
  files = {
    'res/uien/AppPreload.fui': art('AppPreload'),
    'res/uien/AppPreload_atlas0.png': new ArrayBuffer(40),
  };
  await settle();
  expect(loading.preloadOK).toBe(true);
  // The package is there but `PROTO` is not, so the start waits for `onload_proto`. Calling that
  // hook reads the tables and opens the screen in the same turn, with no `settle` between.
  expect(opened).not.toHaveBeenCalled();
  hostPage.PROTO = { q_test: { 1: { q_id: 1 } } };
  hostPage.onload_proto!();
  expect(opened).toHaveBeenCalledExactlyOnceWith(false, true);
  expect(hostPage.PROTO).toBeUndefined();
  expect(resources.getResByUrl(ResPath.getProto('q_test'))!.data).toEqual({ 1: { q_id: 1 } });
  expect(findArt('ui://AppPreload/coin').frames[0].url).toBe('res/uien/atlas.png');
});

it('brings the login screen, with or without its background', async () => {
  const done = vi.fn();
  loading.loadLoginRes('res/uien/sky.jpg', done);
  await settle();
  // The group does end, since it has no `onError`, but Login has no data, so `loadLoginRes` clears
  // it and starts over after its pause. The background stays missing to the end.
  expect(done).not.toHaveBeenCalled();
  files = { 'res/uien/Login.fui': art('Login') };
  await settle();
  expect(done).toHaveBeenCalledOnce();
});

describe('a page', () => {
  it.each([
    { packages: ['PageA'], opens: true, why: 'its package has views and no pictures' },
    { packages: ['Art'], opens: true, why: 'its package has only pictures' },
    { packages: ['Nothing'], opens: false, why: 'its package is unknown' },
    { packages: null, opens: true, why: 'it names no package' },
  ])('opens: $opens, because $why', async ({ packages, opens }) => {
    // PageA_atlas0.png is missing and the page opens all the same: a picture that can't be had is
    // passed over, and the empty name is dropped before the load.
    files = { 'res/uien/Art.fui': art('Art') };
    const done = vi.fn();
    loading.onLoadPegeUI([packages, ['PageA_atlas0.png', '']], done);
    await settle();
    expect(done).toHaveBeenCalledTimes(opens ? 1 : 0);
    expect(tips).toHaveLength(opens ? 0 : 1);
    expect(waits).toEqual([true, false]);
  });

  it('opens when its views have come, not with their pictures', async () => {
    let viewsCome = (_isThere: boolean) => {};
    services.loadViews = () => new Promise(come => (viewsCome = come));
    files = { 'res/uien/PageLate.fui': art('PageLate') };
    const done = vi.fn();
    loading.onLoadPegeUI([['PageLate']], done);
    await settle();
    expect(done).not.toHaveBeenCalled();
    viewsCome(true);
    await settle();
    expect(done).toHaveBeenCalledOnce();
  });

  it('loads no package twice', async () => {
    const done = vi.fn();
    // PageA has been there since a case above opened a page with it, so both calls go straight to
    // `done`.
    loading.onLoadPegeUI([['PageA']], done);
    loading.loadFuiAnimRes('PageA', 'atlas.png', done);
    await settle();
    expect(done).toHaveBeenCalledTimes(2);
    expect(asked).toEqual([]);
  });
});

it('loads a film that was out of reach once the network is back', async () => {
  const { send } = transport;
  // A throw means that no answer came, unlike the usual 404. `loadFuiAnimRes` then holds `done`
  // back until there is news that loads work again.
  transport.send = async () => {
    throw new Error('no network');
  };
  const done = vi.fn();
  loading.loadFuiAnimRes('Glow', 'atlas.png', done);
  await settle();
  expect(done).not.toHaveBeenCalled();
  transport.send = send;
  files = { 'res/uien/Glow.fui': art('Glow') };
  // It is asked for again by itself.
  for (let i = 0; i < 3; i++) await settle();
  expect([done.mock.calls.length, findArt('ui://Glow/coin').frames.length]).toEqual([1, 1]);
});

// The first server has a colon, so it is put before the name, and the content moves to the plain
// name once loaded. The second has none and is left out of the address.
it.each([
  ['https://spare/', 'https://spare/res/jsd/disposeResGod.json'],
  ['spare/', 'res/jsd/disposeResGod.json'],
])('keeps the lists of 3D files under their plain names, from %s', async (spare, address) => {
  cfg.spareResCdns = [spare];
  transport.send = async ({ url }) => {
    asked.push(url);
    return { status: 200, data: '{"a":"#1x"}' };
  };
  const done = vi.fn();
  loading.loadResDispose(done, done, () => {});
  await settle();
  expect(done).toHaveBeenCalledOnce();
  expect(asked).toContain(address);
  expect(resources.getResByUrl(LoadingManager.DISPOSE_URL_GOD)!.data).toEqual({ a: '#1x' });
  // The next case expects a request for the plain name, which must not be held from this one.
  for (const name of ['Skill', 'God', 'Map', 'Other']) resources.clearByUrl(`res/jsd/disposeRes${name}.json`);
});

it('reads a sheet of tables, or tells that it failed', async () => {
  const [done, failed] = [vi.fn(), vi.fn()];
  // Backticks part the cells and \v the lines. The last line becomes a row with the number 7 and
  // the text sword, kept under its `q_id` in the table q_item.
  files['res/data/items.ss'] = 'q_item`q_id`\vq_id`q_name\v1`0\v\v7`sword';
  resources.loadDataSheet('items.ss', null, done, failed);
  resources.loadDataSheet('other.ss', null, done, failed);
  await settle();
  expect([done.mock.calls.length, failed.mock.calls.length]).toEqual([1, 1]);
  expect(resources.getResByUrl(ResPath.getProto('q_item'))!.data).toEqual({
    7: { q_id: 7, q_name: 'sword' },
  });
});
