/*
 * Draws the road through the sky, the islands of a chapter's stages and a plain panel. The islands
 * come without a background, as a picture of their own to be laid over another.
 */
import { box, glow, line, picture, put, solid, sweep } from '../draw';
import type { PictureRule } from '../pictureRule';
import { cloud, island, mountains, stars } from '../scenery';

/** Below the stages of a chapter, on the scene that holds them. */
const STEPS = [
  [130, 480],
  [360, 450],
  [580, 370],
  [210, 260],
  [430, 160],
] as const;

const skyRoad = () =>
  picture(
    720,
    1280,
    sweep(box(0, 0, 720, 1280), '#241a5c', '#e89a7a') +
      stars(720, 700, 70, 73) +
      glow(430, 540, 300, '#ffe9a8', 0.55) +
      mountains(720, 1280, 1120, 150, '#6a4a8c', 7) +
      [90, 620, 330].map((x, i) => put({ x, y: 600 + 210 * i, scale: 1.3 }, cloud('#ffffff', 0.35))).join(''),
  );

/**
 * The path links the steps in their listed order, so reordering them reroutes it. It is drawn
 * first, so that the islands cover its bends.
 */
const islands = () =>
  picture(
    720,
    700,
    line(`M${STEPS.map(([x, y]) => `${x} ${y - 10}`).join('L')}`, '#ffe9a8', 10, 0.55) +
      STEPS.map(([x, y]) => put({ x, y: y - 8, scale: 0.62 }, island(''))).join(''),
  );

export const pictures: readonly PictureRule[] = [
  [/cy_bg1/, skyRoad],
  [/cy_islands/, islands],
  [/cy_k1/, () => picture(205, 150, solid(box(2, 2, 201, 146, 14), '#3a2f70'))],
];
