import { LoadingManager } from '../../core/loadingManager';
import { ResourceMgr } from '../../core/resourceMgr';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import type { CountedResource } from '../../engine_ext/scene/resource';
import { getD3PlatformUrl, replaceTextureURL } from './resourceNames';

const FOLDER_CODES = [
  ['#1', 'res/d/Assets/ResFromUnity/modelTS/'],
  ['#2', 'res/d/Assets/Materials/'],
  ['#3', 'res/d/Assets/Textures/'],
  ['#4', 'res/d/Assets/Modelanimation/'],
  ['#5', 'res/d/Assets/'],
  ['#6', 'res/d/Assets/ResFromUnity/modelJL/'],
  ['#7', 'res/d/Assets/ResFromUnity/modelXB/'],
  ['#8', 'res/d/Assets/ResFromUnity/modelLong/'],
] as const;

type Table = Partial<Record<string, string>>;

/** The files of a resource, parted by ";", as addresses for this device; null when nothing is known of it. */
export function getDisposeResImpl(name: string, table: Table | undefined): string | null {
  const list = table && Object.hasOwn(table, name) ? table[name] : undefined;
  if (!list) return null;
  const full = FOLDER_CODES.reduce((text, [code, folder]) => text.replaceAll(code, folder), list);
  return replaceTextureURL(full.replaceAll('res/d/', getD3PlatformUrl()));
}

const tableOf = (address: string) => ResourceMgr.Instance.getResByUrl(address)?.data as Table | undefined;

export const getDisposeResSkill = (name: string) =>
  getDisposeResImpl(name, tableOf(LoadingManager.DISPOSE_URL_SKILL));
export const getDisposeResGod = (name: string) =>
  getDisposeResImpl(name, tableOf(LoadingManager.DISPOSE_URL_GOD));
export const getDisposeResMap = (name: string) =>
  getDisposeResImpl(name, tableOf(LoadingManager.DISPOSE_URL_MAP));
export const getDisposeResOther = (name: string) =>
  getDisposeResImpl(name, tableOf(LoadingManager.DISPOSE_URL_OTHER));

/** Frees the files of a list that nobody uses any more. */
export function disposeRes(list: string | null) {
  for (const path of list?.split(';') ?? []) {
    if (!path) continue;
    disposeResImpl(path);
    const plain = /^(.*)\.(?:ktx|pvr)$/.exec(path)?.[1];
    if (plain === undefined) continue;
    disposeResImpl(`${plain}.jpg`);
    disposeResImpl(`${plain}.png`);
  }
}

/** Frees a loaded file unless somebody still uses it. */
export function disposeResImpl(path: string) {
  const resource = loader3D.getRes(path) as CountedResource | undefined;
  if (!resource || resource.referenceCount > 0) return;
  resource.destroy();
  loader3D.clearRes(path);
}

/** Frees a prefab and forgets it. Copies that are shown or pooled live on. */
export function disposePrefab(address: string) {
  const prefab = loader3D.getRes(address) as { destroy(): void } | undefined;
  prefab?.destroy();
  loader3D.clearRes(address);
}
