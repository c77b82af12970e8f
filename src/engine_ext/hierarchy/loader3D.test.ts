/*
 * Runs the shared 3D loader against a transport that answers from a map in memory and notes what
 * was asked. Time moves only as `load` steps the clock, so tests can compare the frames in which
 * prefabs are handed out. Tests of failures put a spy over the transport and pass the other
 * requests on to it. As the loader keeps its results between tests, what was loaded is cleared
 * after each one.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { clock } from '../../platform/clock';
import { pictureNews } from '../../platform/pictures';
import { report } from '../../platform/report';
import { transport } from '../../platform/resources/httpRequest';
import { LoaderManager } from '../../platform/resources/loaderManager';
import { Animator } from '../animator/animator';
import { type MeshContent, writeMesh, writeModel } from '../model/write';
import type { MeshSprite3D, SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import type { CountedResource } from '../scene/resource';
import { Scene3D } from '../scene/scene3D';
import type { Sprite3D } from '../scene/sprite3D';
import type { UnlitMaterial } from '../shader/materials';
import { loader3D, start3DLoading } from './loader3D';

/**
 * Content by address: plain objects go out as JSON when text is asked for, byte arrays as buffers.
 * An address that is not in here gets a 404.
 */
const files = new Map<string, unknown>();
/**
 * Addresses in the order of the requests, repeats included. A request that a spy answers by itself
 * does not show up.
 */
let asked: string[] = [];

/**
 * The first path becomes the albedo texture and later ones get the names t1, t2 and so on; without
 * paths the material has no textures.
 */
const material = (...textures: string[]) => ({
  props: {
    type: 'Unlit',
    textures: textures.map((path, i) => ({ name: i ? `t${i}` : 'albedoTexture', path })),
  },
});
const triangle: MeshContent = { vertices: { POSITION: [0, 0, 0, 1, 0, 0, 0, 1, 0] }, indices: [0, 1, 2] };
const model = writeModel({
  skinMeshes: [
    { name: 'body', materials: [material('skin.png')], mesh: triangle },
    { name: 'sword', materials: [material('../T/steel.png', 'a.png', 'b.png')], mesh: triangle },
  ],
  avatar: { name: 'root', position: [0, 0, 0] },
  clips: { idle: { duration: 1, looping: true, tracks: [] } },
});
/** A PNG file of 8 by 8 pixels, with its first part and its end. */
const picture = Uint8Array.of(
  ...[0x89, 0x50, 0x4e, 0x47, 0, 0, 0, 0],
  ...[0, 0, 0, 8, 0x49, 0x48, 0x44, 0x52, 0, 0, 0, 8, 0, 0, 0, 8, 0, 0, 0, 0],
  ...[0, 0, 0, 0, 0x49, 0x45, 0x4e, 0x44, 0, 0, 0, 0],
);

const skinned = (name: string) => ({ type: 'SkinnedMeshSprite3D', props: { name, modelPath: 'M/hero.mdl' } });
/**
 * The animator and both skinned meshes name the same model. The avatar has no path of its own, so
 * the skeleton is taken from the model.
 */
const hero = {
  data: {
    type: 'Sprite3D',
    child: [
      {
        type: 'Sprite3D',
        components: [{ type: 'Animator', modelPath: 'M/hero.mdl', avatar: {}, layers: [{ name: '' }] }],
        child: [skinned('body'), skinned('sword')],
      },
    ],
  },
};

/** Steps the clock until the loads have ended, and tells in which frame each did. */
async function load(...addresses: string[]) {
  // A failed load counts as ended too, with an undefined sprite. Addresses must differ, since the
  // loop compares the size of this map with their number.
  const ends = new Map<string, { sprite: Sprite3D | undefined; frame: number }>();
  for (const address of addresses) {
    loader3D.load(address, data => ends.set(address, { sprite: data as Sprite3D, frame: clock.frame }));
  }
  // The limit of 300 steps, 30 seconds on the clock, makes a load that never ends fail its test
  // instead of hanging it.
  for (let frame = 0; ends.size < addresses.length && frame < 300; frame++) {
    clock.step(100);
    // Gives pending promises and callbacks a turn before the next step; stepping the clock alone
    // would not let the replies through.
    await new Promise(resolve => setTimeout(resolve));
  }
  return addresses.map(address => ends.get(address)!);
}

beforeAll(() => {
  transport.send = async ({ url, responseType }) => {
    asked.push(url);
    const file = files.get(url);
    if (!file) return { status: 404, data: undefined };
    // `slice` copies the bytes, so that each reply has a buffer of its own that holds exactly the
    // file.
    const data = responseType === 'text' ? JSON.stringify(file) : (file as Uint8Array).slice().buffer;
    return { status: 200, data };
  };
  start3DLoading();
});

beforeEach(() => {
  asked = [];
  files.clear();
  files.set('res/d/hero.lh', hero);
  files.set('res/d/M/hero.mdl', model);
  for (const name of ['M/skin', 'T/steel', 'M/a', 'M/b']) files.set(`res/d/${name}.png`, picture);
  vi.spyOn(report, 'warn').mockImplementation(() => {});
  vi.spyOn(report, 'error').mockImplementation(() => {});
});

afterEach(() => {
  // Without this a later test would be served from what an earlier one loaded, and its list of
  // requests would come out short.
  for (const address of ['res/d/hero.lh', ...asked]) loader3D.clearRes(address);
  vi.restoreAllMocks();
});

it('loads a model once for all sprites of a prefab, with its textures from the model’s folder', async () => {
  const [{ sprite }] = await load('res/d/hero.lh');
  // Comparing the whole list also proves that nothing was asked for twice. The textures start from
  // the model's folder M, so `../T/steel.png` ends up in `res/d/T`.
  expect(asked).toEqual([
    'res/d/hero.lh',
    'res/d/M/hero.mdl',
    'res/d/M/skin.png',
    'res/d/T/steel.png',
    'res/d/M/a.png',
    'res/d/M/b.png',
  ]);
  const [body, sword] = sprite!.children[0].children as SkinnedMeshSprite3D[];
  expect(body.meshFilter.sharedMesh!._vertexCount).toBe(3);
  expect(sword.meshRenderer.sharedMaterial).toMatchObject({
    albedoTexture: { url: 'res/d/T/steel.png', width: 8 },
  });
  const copy = sprite!.clone();
  // Identity matters here: a clone shares the material instead of getting one of its own.
  expect((copy.children[0].children[1] as SkinnedMeshSprite3D).meshRenderer.sharedMaterial).toBe(
    sword.meshRenderer.sharedMaterial,
  );
  expect((copy.children[0] as Sprite3D).getComponent(Animator)!.getDefaultState()!.name).toBe('idle');
});

it('tells how far a prefab is with each file that comes, and never that all is there', async () => {
  const shares: number[] = [];
  // This load only listens to the progress; the next one, for the same address, steps the clock
  // until the prefab is there.
  loader3D.load('res/d/hero.lh', undefined, { progress: share => shares.push(Math.round(share * 100)) });
  await load('res/d/hero.lh');
  // The model is half of it, and made of itself and four textures.
  expect(shares).toEqual([50, 60, 70, 80, 90]);
});

it('hands out one prefab in a frame, in order; a scene doesn’t wait', async () => {
  files.set('a.lh', { data: { type: 'Sprite3D' } });
  files.set('b.lh', { data: { type: 'Sprite3D' } });
  files.set('c.ls', { data: { type: 'Scene3D', child: [{ type: 'Sprite3D' }] } });
  const [a, b, c] = await load('a.lh', 'b.lh', 'c.ls');
  expect(b.frame - a.frame).toBe(1);
  expect(c.sprite).toBeInstanceOf(Scene3D);
  // The scene was asked for last, yet it may not come later than the first prefab, so it takes no
  // place in their queue.
  expect(c.frame).toBeLessThanOrEqual(a.frame);
});

it('dresses each part of a mesh in its own material, though that of another is missing', async () => {
  const materials = ['gone.lmat', 'box.lmat'].map(path => ({ path }));
  files.set('box.lh', { data: { type: 'MeshSprite3D', props: { meshPath: 'box.lm', materials } } });
  files.set('box.lmat', material());
  files.set('box.lm', writeMesh(triangle));
  const [{ sprite }] = await load('box.lh');
  // The order of the slots has to hold. If the missing material were dropped, the second one would
  // move to the first part.
  const [missing, own] = (sprite as MeshSprite3D).material;
  expect([missing.visible, own]).toEqual([false, loader3D.getRes('box.lmat')]);
});

it('holds what has come for a prefab until the rest is there', async () => {
  files.set('box.lh', {
    data: { type: 'MeshSprite3D', props: { meshPath: 'box.lm', materials: [{ path: 'box.lmat' }] } },
  });
  files.set('box.lmat', material());
  files.set('box.lm', writeMesh(triangle));
  const users = () => (loader3D.getRes('box.lmat') as CountedResource).referenceCount;
  const early: number[] = [];
  // Kept before the spy replaces it; calling `transport.send` from within the spy would run the
  // spy again.
  const { send } = transport;
  vi.spyOn(transport, 'send').mockImplementation(request => {
    // Materials load on an earlier level than meshes, so the material is already there when the
    // mesh is requested. The one reference at that point is the hold for the unfinished prefab, as
    // no sprite uses it yet.
    if (request.url === 'box.lm') early.push(users());
    return send(request);
  });
  const [{ sprite }] = await load('box.lh');
  // Still one and not two: the sprite now uses the material, and the temporary hold has been given
  // up.
  expect([early, users()]).toEqual([[1], 1]);
  sprite!.destroy();
  expect(users()).toBe(0);
});

it('gives a model its texture later, and loads a prefab anew, when they were out of reach', async () => {
  const { send } = transport;
  let unreachable = 'res/d/M/skin.png';
  vi.spyOn(transport, 'send').mockImplementation(request =>
    request.url === unreachable ? Promise.reject(new Error('no network')) : send(request),
  );
  const [{ sprite }] = await load('res/d/hero.lh');
  // Cloned while the picture is still missing, to show that copies made before it arrives get it
  // as well. That works because they share the texture object, which is filled in place.
  const body = sprite!.clone().children[0].children[0] as SkinnedMeshSprite3D;
  const { albedoTexture } = body.meshRenderer.sharedMaterial as UnlitMaterial;
  expect(albedoTexture!.width).toBe(1);
  unreachable = '';
  pictureNews.emit('back', undefined);
  // The news only starts a new request, whose reply comes later, so the width is polled.
  await expect.poll(() => albedoTexture!.width).toBe(8);

  // Both would otherwise be answered from what is already loaded, and the unreachable model would
  // not be noticed.
  for (const address of ['res/d/hero.lh', 'res/d/M/hero.mdl']) loader3D.clearRes(address);
  unreachable = 'res/d/M/hero.mdl';
  expect((await load('res/d/hero.lh'))[0].sprite).toBeUndefined();
  unreachable = '';
  // Nothing is cleared before this second try, so a load that failed for lack of network must not
  // be remembered as final.
  expect((await load('res/d/hero.lh'))[0].sprite).toBeDefined();
});

// A reply with status 200 but cut-off bytes has to be treated like a server error: out of reach
// for now, and asked for again at the next load.
it.each([
  ['fails for longer', { status: 503, data: undefined }],
  ['has only half of it', { status: 200, data: model.slice(0, 300).buffer }],
])('goes on without a file whose server %s, and has it once that is well again', async (_, reply) => {
  const { send } = transport;
  let isWell = false;
  vi.spyOn(transport, 'send').mockImplementation(request =>
    isWell || request.url !== 'res/d/M/hero.mdl' ? send(request) : Promise.resolve(reply),
  );
  expect((await load('res/d/hero.lh'))[0].sprite).toBeUndefined();
  expect(loader3D.isOutOfReach('res/d/hero.lh')).toBe(true);
  isWell = true;
  expect((await load('res/d/hero.lh'))[0].sprite).toBeDefined();
});

// Status 0 stands for no answer and leaves the scene marked incomplete, while a 404 is final and
// does not. Either way the scene is handed out and keeps the child whose mesh failed.
it.each([
  ['out of reach', 0, true],
  ['nowhere', 404, false],
])('shows a scene without a part that is %s', async (_, status, isIncomplete) => {
  files.set('map.ls', {
    data: { type: 'Scene3D', child: [{ type: 'MeshSprite3D', props: { meshPath: 'rock.lm' } }] },
  });
  const { send } = transport;
  vi.spyOn(transport, 'send').mockImplementation(request =>
    request.url === 'rock.lm' ? Promise.resolve({ status, data: undefined }) : send(request),
  );
  expect((await load('map.ls'))[0].sprite).toMatchObject({ isIncomplete, children: [{}] });
});

it.each([
  ['texture', 'res/d/M/skin.png'],
  ['model', 'res/d/M/hero.mdl'],
])('completes a prefab without a %s that there is not, and tells of it once', async (_, address) => {
  files.delete(address);
  const failed = vi.fn();
  loader3D.on('error', failed);
  const [{ sprite }] = await load('res/d/hero.lh');
  expect(sprite!.children[0].children).toHaveLength(2);
  expect(vi.mocked(report.error).mock.calls).toHaveLength(1);
  // One event with the address of the missing file itself, not of the prefab that needed it,
  // however many tries were made.
  expect(failed.mock.calls).toEqual([[address]]);
  expect(asked.filter(url => url === address)).toHaveLength(1 + LoaderManager.DEFAULT_RETRY_NUM);
  // The loader outlives the test, so the listener has to be taken off by hand; restoring the mocks
  // does not do that.
  loader3D.off('error', failed);
});
