/*
 * Paints the landscape behind a hero and the emblems of the hero's page: sigils, padlocks, an
 * unknown figure, runes and small signs. The rules read an element or rune number from the end of
 * the name and pass it on. The function land serves both the full page and the lower statue view,
 * which differ only in the four measures it is given.
 */
import { runes } from '../../content/heroStars';
import { temple, tower } from '../buildings';
import {
  ball,
  box,
  curve,
  flat,
  glow,
  light,
  line,
  mix,
  oval,
  picture,
  put,
  shade,
  solid,
  star,
  sweep,
} from '../draw';
import { icon, medal, qualities, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, grove, hills, island, mountains, stars } from '../scenery';

/** The lands of water, fire, wood, shadow and light. */
const lands = [
  { top: '#27408f', low: '#8fdcf0', far: '#5a8fd0', ground: '#3f86b0' },
  { top: '#4a1f55', low: '#ffb070', far: '#b8566a', ground: '#8a4048' },
  { top: '#2a5a80', low: '#e0f0b0', far: '#6aa890', ground: '#4f9a58' },
  { top: '#150e38', low: '#8a5cc8', far: '#4f3a90', ground: '#3a2c70' },
  { top: '#5a62c8', low: '#fff0c0', far: '#d0a8c8', ground: '#c0955a' },
];

/**
 * Behind a hero: the land of its element, and the stone on which it stands. Only tall screens see below 720, or the sky
 * above 0.
 */
function land(element: number, [height, horizon, feet, above] = [1700, 560, 660, 200]): string {
  // Elements count from 1. Zero, a number beyond the list or a missing number finds no entry and
  // gets the first land.
  const { top, low, far, ground } = lands[element - 1] ?? lands[0];
  const width = 720;
  // The edge of the near ground. It begins and ends 60 units outside the picture and is left open,
  // so that the path can be carried on down to the bottom corners and the same curve drawn again
  // as a bright rim.
  const field = curve(
    [
      [-60, horizon + 48],
      [170, horizon + 32],
      [430, horizon + 50],
      [780, horizon + 30],
    ],
    false,
  );
  const stone = mix(light(ground, 0.55), '#c9c2e0', 0.6);
  const view = [
    sweep(box(0, -above, width, above + horizon + 40), top, low),
    stars(width, 340, 36, element),
    glow(360, 470, 380, light(low, 0.4), 0.8),
    put({ x: 110, y: 400, scale: 0.8 }, cloud(light(low), 0.5)),
    put({ x: 610, y: 330, scale: 0.6 }, cloud(light(low), 0.4)),
    put({ x: 570, y: 420, scale: 0.3, alpha: 0.7 }, island(element % 2 ? temple() : tower(), ground)),
    mountains(width, horizon + 60, horizon, 150, far, element),
    hills(width, horizon + 120, horizon + 10, 40, mix(ground, far, 0.5), element + 7),
    element === 3 ? put({ alpha: 0.8 }, grove(width, horizon + 10, 24, 9, 4)) : '',
    sweep(`${field}L780 ${height}L-60 ${height}Z`, ground, '#0c0624'),
    line(field, light(ground, 0.25), 4, 0.5),
    solid(oval(360, feet + 18, 216, 50), shade(stone, 0.45)),
    solid(oval(360, feet, 206, 44), stone),
    line(oval(360, feet, 168, 32), light(low), 3, 0.9),
  ];
  // The view keeps 0 as the top of the usual screen and paints its extra sky at negative heights.
  // Moving it down by above brings that part into the picture, which is 1900 high with the default
  // measures.
  return picture(width, above + height, put({ y: above }, view.join('')));
}

/** Rays in two rings. */
const sigil = (color: string) =>
  icon(
    glow(50, 50, 50, color, 0.6) +
      flat(star(50, 50, 46, 20, 12), color, 0.3) +
      line(oval(50, 50, 47), color, 0.5) +
      line(oval(50, 50, 40), color, 0.3),
    600,
  );

/**
 * The bow is stroked twice, 14 wide in dark and 8 in light, which leaves an outline of 3 on either
 * side. The body then hides the ends that reach y 48; the open lock's right end stops at 28 and
 * hangs free.
 */
const padlock = (color: string, bow: string) =>
  icon(
    line(bow, '#2c1640', 14) +
      line(bow, '#e8e0f4', 8) +
      solid(box(22, 46, 56, 42, 9), color) +
      ball(50, 66, 5, '#2c1640'),
  );

const stranger = () =>
  icon(
    flat('M16 100C16 68 34 62 50 62S84 68 84 100Z', '#1c143c', 0.55) +
      flat(oval(50, 38, 21), '#1c143c', 0.55),
    160,
  );

function rune(id: number): string {
  // Ids start at 1 and run through the list again and again, a quality higher each time, beginning
  // with qualities[3]. Were the list four long, id 6 would show the second rune in qualities[4].
  const { icon: shown } = runes[(id - 1) % runes.length];
  return icon(medal(thing(shown, id), qualities[3 + Math.floor((id - 1) / runes.length)]));
}

/**
 * The keys serve twice, as alternatives in the last rule's pattern and as the lookup by name, so
 * they must equal the bare picture name.
 */
const signs: Readonly<Record<string, string>> = {
  tianshen_peiyang: 'potion',
  tianshen_shengxing: 'star',
  tianshen_juexing: 'rune',
  tianshen_yp1: 'gem-gold',
  hallows_sx: 'book',
  tianming_up: 'crown',
  tianming_pvp: 'swords',
  tianming_pve: 'paw',
};

/**
 * Gives NaN when the name does not end in digits, so the name has to come without its extension.
 */
const numberAtEnd = (name: string) => Number(/\d+$/.exec(name)?.[0]);

/**
 * The statue view passes an above of 0 and therefore has no extra sky.
 */
export const pictures: readonly PictureRule[] = [
  [/god_element_\d/, name => land(numberAtEnd(name))],
  [/statue_element_\d/, name => land(numberAtEnd(name), [520, 370, 450, 0])],
  [/elemental_ring/, () => sigil('#fff2c0')],
  [/tianshen_fwdi/, () => sigil('#c8a8ff')],
  [/tianshen_icon_duoding/, () => padlock('#f5b93b', 'M34 48V32a16 16 0 0 1 32 0V48')],
  [/tianshen_icon_jiesuo/, () => padlock('#a89ad8', 'M34 48V26a16 16 0 0 1 32 0V28')],
  [/godhead\/stranger/, stranger],
  [/skill\/rune_\d+/, name => rune(numberAtEnd(name))],
  [new RegExp(`/(${Object.keys(signs).join('|')})\\.`), (name, seed) => icon(thing(signs[name], seed))],
];
