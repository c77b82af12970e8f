/*
 * Connects picture requests to the loader and keeps the resulting textures by URL. A request is
 * answered at once if its URL is known or noted as missing; otherwise the loaded sheet, or failing
 * that a drawing from `ownPicture`, ends in `arrived`, which notes the outcome and calls `done`.
 * News that pictures are back clears the missing URLs that may come now, so that they can be asked
 * for again.
 */
import { lateLoads, loadCode } from '../lateLoads';
import type { Sheet, Texture } from '../leaves';
import { askForMissing, hopeForNews, pictureNews, pictures } from '../pictures';
import { decoders } from '../resources/loader';
import { loader } from '../resources/loaderManager';
import { ownPicture } from './ownPictures';
import { isOpaque } from './sheetTextures';

/** So many pictures stay at hand that nothing may show right now. */
const kept = 300;

const textures = new Map<string, Texture>();
/** Not to be had, unless there is news. */
const missing = new Set<string>();

/** Lets pictures come from files. */
export function startPictures(): void {
  decoders.image = decodeImage;
  pictureNews.on('back', () => {
    for (const url of missing) if (loader.mayCome(url)) missing.delete(url);
  });
  addEventListener('online', askForMissing);
  lateLoads.on('free', askForMissing);
  pictures.load = (url, done) => {
    const known = textures.get(url);
    if (known || missing.has(url)) {
      done(known);
      return;
    }
    const arrived = (sheet: unknown) => {
      if (!sheet) missing.add(url);
      if (!sheet && loader.mayCome(url)) hopeForNews(url);
      done(sheet ? keep(url, sheet as Sheet) : undefined);
    };
    loader.load(
      url,
      sheet => {
        // Only a URL that the loader calls absent gets a drawing of its own; other failures are
        // passed on directly. No drawing and a failed one both reach `arrived` as nothing.
        if (sheet || !loader.isAbsent(url)) arrived(sheet);
        else
          void ownPicture(url)
            .then(drawing => drawing && decodeImage(drawing, url))
            .catch(() => undefined)
            .then(arrived);
      },
      { type: 'image', cache: false },
    );
  };
}

function keep(url: string, sheet: Sheet): Texture {
  const texture = textures.get(url) ?? { sheet, x: 0, y: 0, width: sheet.width, height: sheet.height };
  // Deleting first moves the URL to the end of the map's order, so the first key is the one kept
  // longest ago. Hits in `pictures.load` don't move it. Each call adds at most one entry, so
  // dropping one is enough.
  textures.delete(url);
  textures.set(url, texture);
  if (textures.size > kept) textures.delete(textures.keys().next().value!);
  return texture;
}

async function decodeImage(bytes: ArrayBuffer, url: string, multiplied = true): Promise<Sheet> {
  // A view of 4 bytes over a shorter buffer would throw, hence the minimum.
  const start = new Uint8Array(bytes, 0, Math.min(bytes.byteLength, 4));
  const isCompressed = /\.(ktx|pvr|dds)\b/.test(url) || (start[0] === 0x13 && start[1] === 0xab);
  if (isCompressed) {
    const { readCompressed } = await loadCode(() => import('./compressed'), { always: true });
    const pixels = readCompressed(new Uint8Array(bytes));
    return { url, width: pixels.width, height: pixels.height, pixels };
  }
  const isDrawing = start[0] === '<'.charCodeAt(0);
  const pixels = await createImageBitmap(isDrawing ? await openDrawing(bytes) : new Blob([bytes]), {
    premultiplyAlpha: multiplied && !isOpaque(url) ? 'premultiply' : 'none',
    colorSpaceConversion: 'none',
  });
  return { url, width: pixels.width, height: pixels.height, pixels };
}

/** A vector drawing; as a picture it can run no code and load nothing. */
async function openDrawing(bytes: ArrayBuffer): Promise<HTMLImageElement> {
  const image = new Image();
  // Encoding keeps characters such as # in the drawing from ending the data URL early.
  image.src = `data:image/svg+xml,${encodeURIComponent(new TextDecoder().decode(bytes))}`;
  await image.decode();
  return image;
}
