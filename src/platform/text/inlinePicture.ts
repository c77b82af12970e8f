import type { Size } from '../box';
import { pictures } from '../pictures';
import { ResourceURL } from '../resources/url';
import { layOutAnew } from './measure';

const nothing: Size = { width: 0, height: 0 };
const sizes = new Map<string, Size>();

/** The size of a picture whose tag names none. Until it has come it takes no room. */
export function pictureSize(url: string): Size {
  if (!url) return nothing;
  if (!sizes.has(url)) {
    sizes.set(url, nothing);
    pictures.request(url, texture => {
      if (!texture) return;
      sizes.set(url, { width: texture.width, height: texture.height });
      layOutAnew();
    });
  }
  return sizes.get(url)!;
}

/** Players write texts too: they may not send everybody's device to an address of their own. */
export function isForeign(url: string): boolean {
  return ![NO_SERVER, serverOf(''), serverOf(ResourceURL.basePath)].includes(serverOf(url));
}

const NO_SERVER = 'null';

/** Whom a browser asks for an address, however it is written. */
function serverOf(address: string): string {
  try {
    return new URL(address, globalThis.location?.href ?? 'http://localhost/').origin;
  } catch {
    return NO_SERVER;
  }
}
