/*
 * Draws the map of a chapter as layers of one tall picture: ground, road, plants and sights, then
 * light and clouds. The chapter number picks the land, the places on the road and the seed of the
 * random numbers. Patches, plants and sights all take their numbers from the same sequence, one
 * after the other, so an additional call of `next` moves everything that is placed after it. The
 * road has to be known first, because plants and sights are tested against its points.
 */
import { arena, castle, house, ship, stall, temple, tower } from './buildings';
import { box, curve, flat, glow, light, line, oval, type Point, picture, put, shade, sweep } from './draw';
import { MAP, roadPlaces } from './road';
import { bush, chance, cloud, hills, pine, tree } from './scenery';

/** The lands of the chapters: their ground, their road, what stands beside it, and what grows in between. */
const lands = [
  {
    ground: '#86c95a',
    road: '#f2ddb0',
    sights: [house(), tree(), tower('#e2574a'), tree('#8cc24a'), house('#5b7fd6')],
    plants: [bush(), tree(), bush('#9ad06a')],
  },
  {
    ground: '#5fae7a',
    road: '#d9c48f',
    sights: [pine(), tower('#3f8f6a'), pine('#5aa05a'), house('#8a5bd0', '#e0d0b8'), tree('#4f9a5a')],
    plants: [pine(), bush('#4f9a5a'), pine('#5aa05a')],
  },
  {
    ground: '#efc878',
    road: '#fff0cc',
    sights: [temple(), tower('#e8a23c', '#f2dcb0'), stall(), arena(), temple('#4fae8f')],
    plants: [bush('#b8b04a'), bush('#d9a860')],
  },
  {
    ground: '#cfe0f4',
    road: '#ffffff',
    sights: [house('#5b7fd6'), pine('#7fb0c4'), tower('#7fb0e0'), pine('#9cc4d8'), castle('#7fb0e0')],
    plants: [pine('#9cc4d8'), pine('#7fb0c4'), bush('#ffffff')],
  },
  {
    ground: '#a878b0',
    road: '#f0c8d0',
    sights: [castle('#8a5bd0'), tree('#e88ac0'), tower('#8a5bd0'), temple('#d06aa8'), tree('#d06aa8')],
    plants: [tree('#e88ac0'), bush('#d06aa8'), tree('#f0a0d0')],
  },
  {
    ground: '#6fb4d8',
    road: '#f5ecd0',
    sights: [ship(), arena(), house('#4fae8f'), ship('#e2574a'), tower()],
    plants: [bush('#86c95a'), tree()],
  },
];

/** The land goes on below the stages, down to the edge of the highest screen. */
const HIGHEST_STAGE = 1680;
/** So far must things stay from the road. */
const CLEAR = 130;

/** The map of a chapter, seen from above, with its road. */
export function chapterMap(chapter: number): string {
  const { width } = MAP;
  const height = HIGHEST_STAGE;
  const next = chance(chapter + 23);
  // Lands repeat after the sixth: chapter 7 gives 6 % 6 = 0, the first land again. Chapter 0 and
  // negative numbers also get the first.
  const { ground, road, sights, plants } = lands[Math.max(chapter - 1, 0) % lands.length];
  const places = roadPlaces(chapter, 25);
  const [[begin]] = places;
  // The road enters 60 below the picture and leaves 60 above it, so that its ends stay out of
  // sight. The last point stands straight above the 25th place, hence the fixed index 24, which
  // must change together with the count asked of `roadPlaces`.
  const way: Point[] = [
    [begin, height + 60],
    [(begin + width) / 2, MAP.height + 180],
    [begin / 2 + 100, MAP.height],
    ...places,
    [places[24][0], -60],
  ];
  // Measures to the points of the road, not to the curve between them. Heights count for 0.9, so a
  // room of 130 means about 144 straight above or below a point.
  const isFree = ([x, y]: Point, room: number) =>
    way.every(([a, b]) => Math.hypot(a - x, (b - y) * 0.9) > room);

  const patches = Array.from({ length: 34 }, () =>
    flat(
      oval(next() * width, next() * height, 60 + next() * 90, 18 + next() * 26),
      next() < 0.5 ? light(ground) : shade(ground),
      0.2,
    ),
  );
  // All 160 places are drawn before any is dropped. The index in the last step counts only those
  // that are left, so the kinds of plants still take turns evenly.
  const growing = Array.from({ length: 160 }, (): Point => [next() * width, 90 + next() * (height - 90)])
    .filter(place => isFree(place, 62))
    .map(([x, y], i) => ({ x, y, scale: 0.34 + next() * 0.2, thing: plants[i % plants.length] }));
  const standing: typeof growing = [];
  // Tries are limited, so the loop ends even where the road leaves too little room; the map then
  // has fewer than 12 sights.
  for (let i = 0; i < 260 && standing.length < 12; i++) {
    const [x, y]: Point = [50 + next() * (width - 100), 190 + next() * (height - 230)];
    const isAlone = standing.every(other => Math.hypot(other.x - x, other.y - y) > 190);
    if (isAlone && isFree([x, y - 40], CLEAR)) {
      // Chosen by the number already standing, so failed tries skip no sight: with five in a land,
      // the sixth to stand is the first kind again.
      standing.push({ x, y, scale: 0.62, thing: sights[standing.length % sights.length] });
    }
  }
  // Plants too near a sight go. Sorting by height paints lower things later, so they cover those
  // behind them.
  const things = [
    ...growing.filter(({ x, y }) => standing.every(one => Math.hypot(one.x - x, one.y - y) > 95)),
    ...standing,
  ].sort((a, b) => a.y - b.y);

  return picture(
    width,
    height,
    [
      sweep(box(0, 0, width, height), light(ground, 0.3), shade(ground, 0.22)),
      hills(width, height, 420, 60, ground, chapter + 3),
      hills(width, height, 800, 70, shade(ground, 0.06), chapter + 8),
      hills(width, height, 1240, 70, shade(ground, 0.1), chapter + 9),
      patches.join(''),
      line(curve(way, false), shade(road, 0.45), 60),
      line(curve(way, false), road, 46),
      line(curve(way, false), shade(road, 0.25), 4, 0.6).replace('/>', ' stroke-dasharray="4 26"/>'),
      things.map(({ thing, ...at }) => put(at, thing)).join(''),
      glow(width * 0.2, 0, 420, '#fff6cf', 0.5),
      // The rest of the world is still to be found.
      [-20, 190, 420, 640]
        .map((x, i) => put({ x, y: 40 + (i % 2) * 24, scale: 1.4 }, cloud('#ffffff', 0.9)))
        .join(''),
    ].join(''),
  );
}
