import { hopeForNews, pictureNews } from '../../platform/pictures';
import type { LoaderManager } from '../../platform/resources/loaderManager';
import { Texture2D } from '../scene/texture2D';

const late = new Map<string, { texture: Texture2D; level: LoaderManager }>();

/**
 * Stands in for a texture that can't be reached right now. Its model is kept, and copied, so the texture itself must
 * show the picture as soon as that can be had.
 */
export function lateTexture(url: string, level: LoaderManager): Texture2D {
  const texture = Texture2D.late();
  texture.url = url;
  late.set(url, { texture, level });
  hopeForNews(url);
  return texture;
}

pictureNews.on('back', askAgain);

function askAgain() {
  for (const [url, { texture, level }] of late) {
    late.delete(url);
    if (texture.destroyed) continue;
    const arrived = (data: unknown) => {
      if (data instanceof Texture2D) texture.become(data);
      else if (level.isOutOfReach(url)) {
        late.set(url, { texture, level });
        hopeForNews(url);
      }
    };
    level.load(url, arrived, { type: 'TEXTURE2D', cache: false });
  }
}
