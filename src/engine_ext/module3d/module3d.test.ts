/*
 * Checks the loader, the resources and the animator of the data module against the scripts' own
 * readers. The loader tests answer requests from a mocked transport and feed small WebAssembly
 * binaries through `loadWasm`. The other tests write a hero model into bytes, read it once through
 * a `StandInModule` and once through the scripts, and compare the two. The animator test needs a
 * fixed rhythm: the scene's update leaves the time step in memory, and `updateAnims` then uses it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { report } from '../../platform/report';
import { transport } from '../../platform/resources/httpRequest';
import { ResourceURL } from '../../platform/resources/url';
import { readAnimator } from '../animator/readAnimator';
import { Model } from '../model/model';
import { type MeshContent, writeClip, writeModel } from '../model/write';
import type { JsonObject, ParseContext } from '../scene/kinds';
import { SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import { Scene3D } from '../scene/scene3D';
import { Sprite3D } from '../scene/sprite3D';
import { loadWasm, ViewKind, type WasmModule } from './loadWasm';
import { ModuleAnimator } from './moduleAnimator';
import { ModuleClip, ModuleModel, vertexFlagNames } from './resources';
import { StandInModule } from './standIn';

/** Exports a memory and nothing else. */
const onlyMemory = '0061736d010000000503010001070a01066d656d6f72790200';
/** Has both imports, `_initialize`, and `grow`, which takes a page and tells of it. */
const growing =
  'AGFzbQEAAAABCAJgAABgAX8AAkoCA2Vudh9lbXNjcmlwdGVuX25vdGlmeV9tZW1vcnlfZ3Jvd3RoAAEWd2FzaV9zbmFwc2hvdF9wcmV2aWV3MQlwcm9jX2V4aXQAAQMDAgAABQMBAAEHHwMGbWVtb3J5AgALX2luaXRpYWxpemUAAgRncm93AAMKEAICAAsLAEEBQAAaQQAQAAs=';

beforeEach(() => {
  vi.spyOn(report, 'info').mockImplementation(() => {});
  vi.spyOn(report, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  // The base path is static and shared by all tests, so a value left here would change which
  // addresses a later test may load.
  ResourceURL.basePath = '';
});

describe('loading a module', () => {
  // Runs `loadWasm` against a mocked transport and resolves with whichever callback fires, so that
  // a refusal is an ordinary result and not a rejection. The addresses requested up to then come
  // along.
  const load = (url: string, status: number | 'no answer', code: Buffer = Buffer.from(onlyMemory, 'hex')) => {
    const asked = vi.spyOn(transport, 'send').mockImplementation(async () => {
      if (status === 'no answer') throw new Error();
      // Node may keep a small Buffer inside a larger shared pool, so its `buffer` could hold
      // foreign bytes. Copying gives an ArrayBuffer of exactly the code.
      return { status, data: Uint8Array.from(code).buffer };
    });
    return new Promise<{ module?: WasmModule; error?: string; asked: string[] }>(resolve => {
      const urls = () => asked.mock.calls.map(([request]) => request.url);
      void loadWasm(
        url,
        module => resolve({ module, asked: urls() }),
        error => resolve({ error, asked: urls() }),
      );
    });
  };

  it.each([200, 204, 0])('starts what came with status %i', async status => {
    const { module, asked } = await load('wasm/jqd3.wasm', status);
    // The text fills bytes 8 to 11, so byte 12 shows that nothing but zero stands behind it.
    module!.writeAscii(8, 'bone');
    expect([module!.readAscii(8, 4), module!.HEAPU8[12], asked]).toEqual(['bone', 0, ['wasm/jqd3.wasm']]);
  });

  it.each([
    ['wasm/jqd3.wasm', 404, 'incorrect status: 404'],
    ['wasm/jqd3.wasm', 'no answer', 'request wasm file error'],
    ['', 200, 'wasm file url invalid'],
    ['https://elsewhere.example/jqd3.wasm', 200, 'wasm file url invalid'],
  ] as const)('tells why %s with status %s can’t be had', async (url, status, message) => {
    // With this base path, the address on another host is refused although the mocked answer would
    // be 200: the address itself decides.
    ResourceURL.basePath = 'https://cdn.example/';
    expect((await load(url, status)).error).toBe(message);
  });

  it('leaves the file to a runtime that reads it from its own package', async () => {
    const instantiate = vi.fn(async () => ({
      instance: { exports: { memory: new WebAssembly.Memory({ initial: 1 }) } },
    }));
    // This global has to stand before the fresh import below, since the runtime is chosen when the
    // modules are first run.
    vi.stubGlobal('WXWebAssembly', { instantiate });
    // the runtime is chosen once for each run of the client
    vi.resetModules();
    // After `resetModules` the import yields new instances. The base path and the spy set on the
    // modules imported at the top don't reach them, so both are set again here.
    (await import('../../platform/resources/url')).ResourceURL.basePath = 'https://cdn.example/';
    vi.spyOn((await import('../../platform/report')).report, 'info').mockImplementation(() => {});
    const ready = vi.fn();
    await (await import('./loadWasm')).loadWasm('wasm/jqd3.wasm', ready, error => expect.fail(error));
    // `restoreAllMocks` doesn't take back stubbed globals, so the stub has to be removed by hand.
    vi.unstubAllGlobals();
    expect(instantiate).toHaveBeenCalledWith('wasm/jqd3.wasm', expect.anything());
    expect(ready).toHaveBeenCalledOnce();
  });

  it('makes room whenever the module has grown, and old views are found again', async () => {
    const { module } = await load('wasm/jqd3.wasm', 200, Buffer.from(growing, 'base64'));
    const grown = vi.fn();
    module!.onMemoryGrow = grown;
    // Float 4 lies at byte 16, which is where the view below starts.
    module!.HEAPF32[4] = 7;
    const view = module!.view(ViewKind.float32, 16, 1);
    (module!.exports.grow as () => void)();
    // One page to begin with, one from `grow` and 63 added by the loader make 65 pages of 64 KiB.
    // That is 4160 KiB, reported as 4MB.
    expect(module!.HEAPU8.length / 65536).toBe(1 + 1 + 63);
    // Growing detaches the old buffer, which leaves the earlier view with length 0. `current`
    // finds the same place in the new buffer, where the 7 has survived.
    expect([view.length, module!.current(view)[0]]).toEqual([0, 7]);
    expect(grown).toHaveBeenCalledOnce();
    expect(report.info).toHaveBeenLastCalledWith('wasm memory: 4MB');
  });
});

/**
 * Sine and cosine of 45 degrees. As the last two parts of a quaternion they make a turn of 90
 * degrees about z.
 */
const step = Math.SQRT1_2;
/**
 * Each vertex hangs wholly on its first bone. The draw part lists its bones as [1, 0], against the
 * order of `boneNames`, so that mixing up slots and bone numbers would show. The inverse bind
 * poses shift by -1 in y, which undoes the resting place of `arm`.
 */
const body: MeshContent = {
  vertices: {
    POSITION: [0, 0, 0, 1, 0, 0, 0, 1, 0],
    BLENDWEIGHT: Array(3).fill([1, 0, 0, 0]).flat(),
    BLENDINDICES: [0, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0],
  },
  indices: [0, 1, 2],
  subMeshes: [{ start: 0, count: 3, parts: [{ start: 0, count: 3, bones: [1, 0] }] }],
  boneNames: ['root', 'arm'],
  inverseBindPoses: Array(2).fill([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, -1, 0, 1]),
};
/**
 * Each key is a time followed by four values, so the two keys make the ten numbers expected of the
 * track further down.
 */
const clip = {
  duration: 1,
  looping: false,
  tracks: [
    {
      name: 'arm',
      type: 2,
      keys: [
        [0, 0, 0, 0, 1],
        [1, 0, 0, step, step],
      ],
    },
  ],
};
/**
 * Both names have the same clip, so the pose at a given time doesn't depend on which of them
 * plays.
 */
const heroFile = writeModel({
  skinMeshes: [{ name: 'body', materials: [], mesh: body }],
  avatar: { name: 'root', position: [0, 0, 0], children: [{ name: 'arm', position: [0, 1, 0] }] },
  clips: { idle: clip, atk100: clip },
});

describe('resources of the module', () => {
  it('know a model by its file’s name, whatever its folder and version', () => {
    const id = ModuleModel.makeUrlToId('res/da/Assets/M_a-0123456789.mdl');
    expect(ModuleModel.getId('res/d/M_a-abcdefabcd.mdl')).toBe(id);
    // Ids are counted on for each new name, hence `id + 1`. Without a slash the ending stays part
    // of the name, so `M_b` is not the same as `M_b.mdl`.
    expect(ModuleModel.makeUrlToId('M_b.mdl')).toBe(id + 1);
    expect(ModuleModel.getId('M_b')).toBeUndefined();
    expect(ModuleModel.makeUrlToId('M_a-1.mdl')).toBe(id);
  });

  it('read attribute lists up to the top bit', () => {
    expect(vertexFlagNames(0x6521)).toEqual(['POSITION', 'UV', 'NORMAL', 'UV1']);
    // `| 0` makes the flag a negative number, as a signed 32-bit value with the top bit set would
    // be.
    expect(vertexFlagNames(0x80000001 | 0).at(-1)).toBe('TANGENT');
  });

  it('hold the same mesh as the scripts read, and free it in the module', () => {
    const module = new StandInModule();
    const model = ModuleModel._parseBytes(module, 77, heroFile);
    const mesh = model._skinMeshs.get('body')!._mesh!;
    const own = Model._parse(heroFile)._skinMeshs.get('body')!._mesh!;
    // Views on the module's memory carry a `meta` property that plain arrays lack, so the expected
    // array gets a matcher for it.
    expect(mesh.vbBuf).toEqual(Object.assign(own.vbBuf!, { meta: expect.anything() }));
    expect([mesh.mdl, mesh._subMeshes[0]._drawCnt, model._avatar]).toEqual([model, 1, null]);
    model.destroy();
    // The second call must not reach the module again: one `deleteMdl` is expected.
    model.destroy();
    expect(module.calls).toEqual(['deleteMdl 77']);
  });

  it('read clips back from their record', () => {
    const { duration, islooping, _nodes } = ModuleClip._parseBytes(new StandInModule(), writeClip(clip));
    expect([duration, islooping, _nodes[0].name, _nodes[0].keyFrames.length]).toEqual([1, false, 'arm', 10]);
  });
});

describe('an animator on the module', () => {
  const url = 'res/d/hero.mdl';
  const data: JsonObject = {
    modelPath: url,
    avatar: { linkSprites: { arm: ['sword'] } },
    layers: [{ name: '' }],
  };

  // Builds a pattern, gives it an animator and shows a clone. The clone matters because
  // `ModuleAnimator` asks the module for an animation in `cloneTo`, not on the pattern. `body` has
  // to be child 0, as the model's only mesh is entry 0 of the record.
  function show(makeAnimator: (pattern: Sprite3D, context: ParseContext) => void, model: Model) {
    const pattern = new Sprite3D('model');
    const sprite = new SkinnedMeshSprite3D('body');
    sprite.meshFilter.sharedMesh = model._skinMeshs.get('body')!._mesh;
    pattern.add(sprite, new Sprite3D('sword'));
    makeAnimator(pattern, { find: () => model as never, isScene: false });
    const scene = new Scene3D();
    const copy = pattern.clone();
    scene.add(copy);
    return {
      scene,
      copy,
      body: copy.children[0] as SkinnedMeshSprite3D,
      sword: copy.children[1] as Sprite3D,
    };
  }

  it('bends and carries as the scripts do, and tells the end while the module reports it', () => {
    const module = new StandInModule();
    // The id must be given out before the animator is parsed, because `_parse` only looks it up.
    const model = ModuleModel._parseBytes(module, ModuleModel.makeUrlToId(url), heroFile);
    const other = show((sprite, context) => {
      sprite.addComponent(new ModuleAnimator(sprite, module))._parse(data, context);
    }, model);
    const own = show((sprite, context) => readAnimator(data, sprite, context), Model._parse(heroFile));

    const animator = other.copy.getComponent(ModuleAnimator)!;
    animator.play('atk100');
    const ended = vi.fn();
    animator.getCurrentAnimatorPlayState()!._finishCB = ended;
    for (const seconds of [0.5, 0.25]) {
      // The scene comes first: it writes the step that `updateAnims` reads.
      for (const { scene } of [own, other]) scene.update(seconds);
      module.updateAnims();
    }
    expect(module.calls).toEqual(['playAnim atk100']);

    /** Where the skin takes the three vertices. */
    const bent = ({ body }: typeof own) => {
      // Looking at the first skin index is enough, as the other weights are 0. Rounding hides
      // small float differences, and `+ 0` turns -0 into 0, which `toEqual` would tell apart.
      const { geometry, skeleton } = body;
      skeleton!.update();
      return [0, 1, 2].map(vertex => {
        const at = geometry.getAttribute('skinIndex').getX(vertex) * 16;
        return Array.from(
          skeleton!.boneMatrices!.slice(at, at + 16),
          value => Math.round(value * 1e4) / 1e4 + 0,
        );
      });
    };
    expect(bent(other)).toEqual(bent(own));
    for (const { scene } of [own, other]) scene.updateMatrixWorld();
    expect(other.sword.matrixWorld.elements).toEqual(own.sword.matrixWorld.elements);

    // The clip stands at 0.75 s. The first step brings it to 1.05 s and sets the end flag after
    // the scene has looked, so the second and third steps call back: two calls.
    for (let i = 0; i < 3; i++) {
      other.scene.update(0.3);
      module.updateAnims();
    }
    expect(ended).toHaveBeenCalledTimes(2);
    expect(animator.unLinkSprite3DToAvatarNode(new Sprite3D())).toBe(false);
    other.copy.destroy();
    // Address 0 means that the module no longer knows a bone for this owner.
    expect(module.getWorldMat(other.copy.id, 'arm')).toBe(0);
  });

  it('tells of a model that nobody has read', () => {
    const animator = new ModuleAnimator(new Sprite3D(), new StandInModule());
    animator._parse({ modelPath: 'res/d/unknown.mdl' }, { find: () => undefined, isScene: false });
    expect(report.error).toHaveBeenCalledWith('invalid mdlId to createAnim: res/d/unknown.mdl');
  });
});
