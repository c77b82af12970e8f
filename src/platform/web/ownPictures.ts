import { loader } from '../resources/loaderManager';

type Drawings = Readonly<Record<string, string>>;

let drawings: Promise<Drawings> | undefined;

/**
 * A picture that the release brings along, because a resource server needn't have it. They lie in one file beside the
 * folder of the code, which is loaded when the first one is missing.
 */
export async function ownPicture(address: string): Promise<ArrayBuffer | undefined> {
  drawings ??= load();
  const drawing = (await drawings)[pictureName(address)];
  return drawing === undefined ? undefined : (new TextEncoder().encode(drawing).buffer as ArrayBuffer);
}

/** Its path below "res/", which is the same for all languages: "res/uien/cf_player.png" is "ui/cf_player.png". */
export const pictureName = (address: string): string =>
  address.replace(/^.*?\bres\//, '').replace(/^ui[a-z0-9]*\//, 'ui/');

function load(): Promise<Drawings> {
  const file = import.meta.url.replace(/[^/]*\/[^/]*$/, 'pictures.json');
  return new Promise(done => {
    const arrived = (all: unknown) => {
      if (!all) drawings = undefined;
      done((all ?? {}) as Drawings);
    };
    loader.load(file, arrived, { cache: false });
  });
}
