import { sum } from '../../framework/mathUtils';
import { clock } from '../../platform/clock';
import type { Sheet } from '../../platform/leaves';
import { LoadError } from '../../platform/resources/httpRequest';
import { Loader } from '../../platform/resources/loader';
import { LoaderManager } from '../../platform/resources/loaderManager';
import { AnimationClip } from '../animator/animationClip';
import { Avatar } from '../animator/avatar';
import { Mesh } from '../model/mesh';
import { Model } from '../model/model';
import { MeshRenderStaticBatchManager } from '../render/staticBatch';
import type { FindResource, Json, JsonObject } from '../scene/kinds';
import { readMaterial, texturesOf } from '../scene/materialReader';
import type { CountedResource } from '../scene/resource';
import type { Scene3D } from '../scene/scene3D';
import type { Sprite3D } from '../scene/sprite3D';
import { Texture2D, type TextureParams } from '../scene/texture2D';
import { addressesBeside, gatherNeeds, type Need } from './gather';
import { lateTexture } from './lateTextures';
import { hierarchyNodes, readHierarchy } from './readHierarchy';
import { TextureWait } from './textureWait';

type Progress = (share: number) => void;

/** Some eight seconds of tries. Fights and the login wait for 3D files; what is missing then comes later. */
const PATIENCE = 6;

function newManager(): LoaderManager {
  const manager = new LoaderManager();
  manager.patience = PATIENCE;
  return manager;
}

/** Loads prefabs, scenes and what they are made of, and keeps all of it by address. */
export const loader3D = newManager();
loader3D.on('unwanted', ({ data }) => (data as Partial<CountedResource>).destroy?.());

/** Kinds of the 3D files by their ending. Pictures are of a kind of their own here, so it is always named. */
const KINDS = {
  lh: 'HIERARCHY',
  ls: 'HIERARCHY',
  lm: 'MESH',
  lmat: 'MATERIAL',
  lani: 'ANIMATIONCLIP',
  lav: 'AVATAR',
  mdl: 'MODEL',
};

/**
 * A level has its own queue, so that a prefab's own parts never wait behind other prefabs that wait
 * for parts of theirs.
 */
class Levels {
  private readonly managers = new Map<number, LoaderManager>();

  get _innerFirstLevelLoaderManager() {
    return this.level(1);
  }
  get _innerSecondLevelLoaderManager() {
    return this.level(2);
  }
  get _innerThirdLevelLoaderManager() {
    return this.level(3);
  }
  get _innerFourthLevelLoaderManager() {
    return this.level(4);
  }

  private level(number: number): LoaderManager {
    let manager = this.managers.get(number);
    if (!manager) {
      manager = newManager();
      manager.on('error', _eventLoadManagerError);
      this.managers.set(number, manager);
    }
    return manager;
  }
}

export const levels = new Levels();
export const textureWait = new TextureWait();

/** The level has written its line; whoever listens for failures of 3D files hears of it from the one loader. */
function _eventLoadManagerError(address: string) {
  loader3D.emit('error', address);
}

const wishes = new Map<string, TextureParams>();

/**
 * Loads files on a level and keeps them; ends when each has come or failed. Those that came are held, so that
 * nobody frees them before `readWith` lets them go. A texture that is out of reach comes later.
 */
async function loadOn(
  level: LoaderManager,
  needs: readonly Need[],
  progress: Progress,
  priority = 1,
): Promise<CountedResource[]> {
  const held: CountedResource[] = [];
  const hold = (url: string) => {
    const resource = loader3D.getRes(url) as CountedResource | undefined;
    resource?._addReference();
    if (resource) held.push(resource);
    return resource !== undefined;
  };
  const missing = needs.filter(({ url }) => !hold(url));
  const shares = missing.map(() => 0);
  const tell = (i: number, share: number) => {
    shares[i] = share;
    progress(sum(shares) / shares.length);
  };
  const loads = missing.map(({ url, type, propertyParams }, i) => {
    if (type === 'TEXTURE2D') wishes.set(url, (propertyParams ?? {}) as TextureParams);
    return new Promise<void>(resolve => {
      const done = (loaded: unknown) => {
        const isLate = loaded === undefined && type === 'TEXTURE2D' && level.isOutOfReach(url);
        const data = isLate && loader3D.getRes(url) === undefined ? lateTexture(url, level) : loaded;
        if (data !== undefined && loader3D.getRes(url) === undefined) loader3D.cacheRes(url, data);
        hold(url);
        tell(i, 1);
        resolve();
      };
      level.load(url, done, { type, priority, cache: false, progress: share => tell(i, share) });
    });
  });
  await Promise.all(loads);
  return held;
}

/** That all is there is told by the end of the load. */
const untilAll =
  (progress: Progress): Progress =>
  share => {
    if (share < 1) progress(share);
  };

const outOfReach = ([level, needs]: readonly [LoaderManager, readonly Need[]]) =>
  needs.map(({ url }) => url).filter(url => loader3D.getRes(url) === undefined && level.isOutOfReach(url));

/** What is read uses the held files itself from then on. */
function readWith<T>(held: readonly CountedResource[], read: () => T): T {
  try {
    return read();
  } finally {
    for (const resource of held) resource._removeReference();
  }
}

const find: FindResource = (url, kind) => {
  const resource = typeof url === 'string' ? loader3D.getRes(url) : undefined;
  return resource instanceof kind ? (resource as InstanceType<typeof kind> & CountedResource) : undefined;
};

const findTexture = (url: string) => find(url, Texture2D);

async function bytesOf(address: string, progress: Progress) {
  return new Uint8Array((await Loader.readers.arraybuffer(address, progress)) as ArrayBuffer);
}

/** A copy, since addresses are written into it and a preloaded file may be read again. */
async function jsonOf(address: string): Promise<Json> {
  return structuredClone((await Loader.readers.json(address, () => {})) as Json);
}

/** Notes on a resource where it came from. */
function from<T extends CountedResource>(url: string, resource: T): T {
  resource.url = url;
  return resource;
}

/** The textures that material descriptions name; afterwards the descriptions hold their addresses. */
function textureNeeds(file: string, descriptions: readonly JsonObject[]): Need[] {
  const address = addressesBeside(file);
  return descriptions.flatMap(texturesOf).map(entry => {
    entry.path = address(entry.path);
    return { url: entry.path, type: 'TEXTURE2D', propertyParams: entry.propertyParams };
  });
}

const readers = {
  async _loadHierarchy(address: string, progress: Progress): Promise<Sprite3D> {
    const root = hierarchyNodes(await jsonOf(address));
    const [first, second, third, fourth] = gatherNeeds(root, address);
    const total = first.length + second.length + third.length + fourth.length + 1;
    let ready = 1;
    const tell = untilAll(progress);
    const steps = [
      [levels._innerFourthLevelLoaderManager, fourth],
      [levels._innerThirdLevelLoaderManager, third],
      [levels._innerSecondLevelLoaderManager, second],
      [levels._innerFirstLevelLoaderManager, first],
    ] as const;
    const held: CountedResource[] = [];
    tell(ready / total);
    for (const [level, needs] of steps) {
      if (!needs.length) continue;
      held.push(...(await loadOn(level, needs, share => tell((ready + share * needs.length) / total))));
      ready += needs.length;
    }
    const isScene = root.type === 'Scene3D';
    const sprite = readWith(held, () => {
      // a prefab is kept, so it may not miss for good what is only out of reach, and was asked for often enough
      const lost = steps.flatMap(outOfReach)[0];
      if (lost && !isScene) throw new LoadError(0, `${lost} is out of reach`, true);
      const read = readHierarchy(root, { find, isScene });
      if (lost) (read as Scene3D).isIncomplete = true;
      return read;
    });
    if (!isScene) return textureWait.completed(sprite);
    MeshRenderStaticBatchManager.combine(sprite as Scene3D);
    return sprite;
  },

  async _loadMesh(address: string, progress: Progress) {
    return from(address, Mesh._parse(await bytesOf(address, progress)));
  },

  async _loadMaterial(address: string, progress: Progress) {
    const description = (await jsonOf(address)) as JsonObject;
    const textures = textureNeeds(address, [description]);
    const held = await loadOn(levels._innerFourthLevelLoaderManager, textures, progress);
    return from(
      address,
      readWith(held, () => readMaterial(description, findTexture)),
    );
  },

  async _loadTexture2D(address: string, progress: Progress) {
    const sheet = (await Loader.readers.plainImage(address, progress)) as Sheet;
    const texture = from(address, Texture2D.of(sheet, wishes.get(address)));
    wishes.delete(address);
    return texture;
  },

  async _loadAnimationClip(address: string, progress: Progress) {
    return from(address, AnimationClip._parse(await bytesOf(address, progress)));
  },

  async _loadAvatar(address: string, progress: Progress) {
    return from(address, Avatar._parseBin(await bytesOf(address, progress)));
  },

  async _loadModel(address: string, progress: Progress) {
    return _onModelLoaded(address, await bytesOf(address, () => {}), progress);
  },
};

async function _onModelLoaded(address: string, bytes: Uint8Array, progress: Progress) {
  const model = from(address, Model._parse(bytes));
  const textures = textureNeeds(
    address,
    [...model._skinMeshs.values()].flatMap(skin => skin._matsjson),
  );
  const tell = (share: number) => untilAll(progress)((1 + share * textures.length) / (1 + textures.length));
  tell(0);
  const held = await loadOn(levels._innerFirstLevelLoaderManager, textures, tell, 0);
  return readWith(held, () => Model._parse2(model, findTexture));
}

/** Teaches the loader the 3D files. Called once at start-up. */
export function start3DLoading() {
  Object.assign(Loader.typeMap, KINDS);
  Object.assign(Loader.readers, {
    HIERARCHY: readers._loadHierarchy,
    MESH: readers._loadMesh,
    MATERIAL: readers._loadMaterial,
    TEXTURE2D: readers._loadTexture2D,
    ANIMATIONCLIP: readers._loadAnimationClip,
    AVATAR: readers._loadAvatar,
    MODEL: readers._loadModel,
  });
  clock.frameLoop(1, textureWait, textureWait._handleSprite3DLoaderFrameCall);
}
