import { writeFileSync } from 'node:fs';
import type { Browser } from 'playwright-core';

export interface Photo {
  title: string;
  /** The address of a PNG picture, which holds its bytes. */
  picture: string;
}

/** More on one sheet could no longer be read. */
export const PHOTOS_PER_SHEET = 10;
const COLUMNS = 5;
const WIDTH = 360;
const GAP = 8;

/** Writes photos side by side into one picture, each with its title. */
export async function writeContactSheet(
  browser: Browser,
  photos: readonly Photo[],
  file: string,
): Promise<void> {
  const columns = Math.min(photos.length, COLUMNS);
  const page = await browser.newPage({ viewport: { width: columns * (WIDTH + GAP) + GAP, height: 100 } });
  const figures = photos.map(
    ({ title, picture }) => `<div><p>${title.replaceAll('<', '&lt;')}</p><img src="${picture}"></div>`,
  );
  await page.setContent(`<style>
    body { display: grid; grid-template-columns: repeat(${columns}, ${WIDTH}px); gap: ${GAP}px; margin: ${GAP}px; }
    p { margin: 0 0 4px; overflow: hidden; font: 16px sans-serif; white-space: nowrap; }
    img { display: block; width: 100%; }
  </style>${figures.join('')}`);
  writeFileSync(file, await page.screenshot({ fullPage: true }));
  await page.close();
}
