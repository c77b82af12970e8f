/*
 * Draws the full-screen hero cards of the guide, a crown as logo and a wide view with houses and
 * an airship.
 */
import { backdrop, between } from '../backdrop';
import { airship, house } from '../buildings';
import { box, glow, line, picture, put, rounded } from '../draw';
import { faces } from '../faces';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { portrait } from '../portraits';

/** The heroes whom the guide shows on the whole screen, by the number in their picture's name. */
const shownHeroes = ['knight', 'mage', 'sunPriest', 'archer', 'ninja'];

/**
 * The last character of the name counts from 1, so `zy_ts2` shows the mage. At scale 4.4 the
 * portrait is 440 wide and spans 140 to 580, centred on the glow.
 */
const heroCard = (name: string) =>
  picture(
    720,
    900,
    glow(360, 450, 360, '#ffe08a') +
      put(
        { x: 140, y: 230, scale: 4.4 },
        rounded(portrait(faces[shownHeroes[Number(name.at(-1)) - 1]])) +
          line(box(0, 0, 100, 100, 9), '#ffd97a', 3),
      ),
  );

export const pictures: readonly PictureRule[] = [
  [/zy_ts[1-5]\./, heroCard],
  [/cj_icon_logo/, (_, seed) => icon(thing('crown', seed))],
  [/jsqy_pic/, backdrop({ evening: 'blue', sight: between(house(), airship(), house('#5b7fd6')) }, 620, 300)],
];
