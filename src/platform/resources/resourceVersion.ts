import { report } from '../report';
import { loader } from './loaderManager';
import { ResourceURL } from './url';

type Manifest = Readonly<Record<string, string>>;

/** Each file lies on the server under a name that holds the hash of its version. The manifest tells the hashes. */
export class ResourceVersion {
  static readonly FOLDER_VERSION = 1;
  /** The only mode that rewrites names. */
  static readonly FILENAME_VERSION = 2;

  /** Hash by path below "res/". */
  static manifest: Manifest | null = null;
  static encrypted = false;
  static type = ResourceVersion.FOLDER_VERSION;
  /** With which scrambled manifests were made: 16 characters. */
  static key = '';

  /** Loads the manifest, also anew. `ready` runs when it is settled, even if there is none: then an older one goes on. */
  static enable(address: string, ready: () => void, type = ResourceVersion.FILENAME_VERSION): void {
    ResourceVersion.type = type;
    ResourceVersion.encrypted = address.includes('.bin');
    ResourceURL.customFormat = ResourceVersion.addVersionPrefix;
    ResourceURL.isListed = ResourceVersion.lists;
    loader.load(address, data => ResourceVersion.onManifestLoaded(ready, data), {
      type: ResourceVersion.encrypted ? 'arraybuffer' : 'json',
      cache: false,
    });
  }

  static onManifestLoaded(ready: () => void, data: unknown): void {
    if (!data && !ResourceVersion.manifest)
      report.warn('资源版本清单文件不存在，不使用资源版本管理。忽略ERR_FILE_NOT_FOUND错误。');
    const isScrambled = ResourceVersion.encrypted && data;
    const manifest = (isScrambled ? ResourceVersion.decrypt(data as ArrayBuffer) : data) as Manifest | null;
    const hasStart = manifest?.['uil/AppPreload_atlas0.png'] && manifest['ui/AppPreload_atlas0.png'];
    const { showModal } = globalThis as { showModal?: (text: string) => void };
    if (manifest && !hasStart) showModal?.('缺少AppPreload资源版本号');
    ResourceVersion.manifest = manifest ?? ResourceVersion.manifest;
    ready();
  }

  /** Null when the bytes hold no manifest. */
  static decrypt(scrambled: ArrayBuffer): Manifest | null {
    const bytes = new Uint8Array(scrambled);
    const { key } = ResourceVersion;
    if (key) bytes.forEach((byte, i) => (bytes[i] = byte ^ key.charCodeAt(i % key.length)));
    try {
      return JSON.parse(new TextDecoder().decode(bytes));
    } catch (cause) {
      report.error("The list of versions can't be read: was it scrambled with another key?", cause);
      return null;
    }
  }

  /** "res/a/b.lh" becomes "res/a/b-<hash>.lh" when the manifest lists it. */
  static addVersionPrefix(path: string): string {
    const plain = ResourceURL.getAdptedFilePath(path);
    const hash = hashOf(path);
    if (!hash || ResourceVersion.type !== ResourceVersion.FILENAME_VERSION) return plain;
    return versioned(keyOf(path), hash);
  }

  /** Whether the manifest names files in a folder below "res/". */
  static listsFolder(folder: string): boolean {
    return Object.keys(ResourceVersion.manifest ?? {}).some(key => key.startsWith(`${folder}/`));
  }

  /** An empty manifest says nothing. */
  static lists(path: string): boolean | undefined {
    for (const _ in ResourceVersion.manifest) return !!hashOf(path);
    return undefined;
  }
}

const keyOf = (path: string) => path.replace('res/', '');

function hashOf(path: string): string {
  const { manifest } = ResourceVersion;
  const key = keyOf(path);
  return manifest && Object.hasOwn(manifest, key) ? manifest[key] : '';
}

/** The path of a version of a file that is named below "res/". */
export function versioned(key: string, hash: string): string {
  const dot = key.lastIndexOf('.');
  return dot < 0 ? `res/${key}-${hash}` : `res/${key.slice(0, dot)}-${hash}${key.slice(dot)}`;
}
