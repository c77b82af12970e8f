/*
 * Paints the banners of the fates, the portraits of the skins and the stages behind them. The
 * rules are generated from the content lists, one for each skin and each fate, so a new entry
 * there gets its rule without a change here. A skin's portrait starts from its wearer's face,
 * whose colours are turned before portrait draws it.
 */
import { fates } from '../../content/heroCollection';
import { heroes } from '../../content/heroes';
import { type Skin, skins, wearerOf } from '../../content/skins';
import { dye, dyes } from '../../models/dye';
import { backdrop } from '../backdrop';
import { ship } from '../buildings';
import { glow, picture, put, rounded } from '../draw';
import { faces } from '../faces';
import { icon } from '../icons';
import type { PictureRule } from '../pictureRule';
import { creatures, type Face, portrait } from '../portraits';
import { hills, sky, stars } from '../scenery';

/**
 * Creatures come first, so a name in both lists shows the creature.
 */
const faceOf = (name: string) => creatures[name] ?? portrait(faces[name]);

/**
 * Picked by a fate's position in the list, so the order has to match.
 */
const skies = ['#e8885a', '#4fa070', '#c8504a', '#6a64d0'];

/** The heroes of a fate, side by side under one sky. */
function fateBanner(index: number): string {
  const [width, height, step] = [684, 150, 92];
  // The ids must exist among the heroes: the assertion only quiets the type checker, and a missing
  // hero would fail when its face is read below.
  const members = fates[index].heroes.map(id => heroes.find(hero => hero.id === id)!);
  // Centres the row. Four members take 368 of the 684 units, so it starts at 158 and the first
  // head stands at 162.
  const left = (width - step * members.length) / 2;
  const heads = members.map(({ face }, i) =>
    put(
      { x: left + step * i + 4, y: i % 2 ? 42 : 24, scale: 0.84, turn: i % 2 ? 3 : -3 },
      rounded(faceOf(face)),
    ),
  );
  const land = hills(width, height, 110, 24, '#2c2354', index);
  return picture(
    width,
    height,
    sky(width, height, '#2c2354', skies[index]) + stars(width, 90, 24, index) + land + heads.join(''),
  );
}

/** Before it is drawn: a drawing keeps the colours of its lights and shadows elsewhere. */
const dyedFace = (skin: Skin): Face =>
  JSON.parse(dye(JSON.stringify(faces[wearerOf(skin).face]), dyes[skin.model].turn));

/** A night with a moon, before which a hero stands. */
const skinStage = () =>
  picture(
    660,
    600,
    sky(660, 600, '#241a52', '#8a5bb0') +
      stars(660, 380, 60, 3) +
      hills(660, 600, 400, 50, '#4a3a88', 2) +
      hills(660, 600, 470, 20, '#342868', 5) +
      glow(330, 480, 220, '#ffd97a', 0.35),
  );

/**
 * The slash and the dot enclose the number, so the rule for skin 1 does not answer for skin 12.
 */
export const pictures: readonly PictureRule[] = [
  ...skins.map(
    (skin): PictureRule => [
      new RegExp(`/skin_${skin.id}\\.`),
      () => icon(rounded(portrait(dyedFace(skin))), 160),
    ],
  ),
  ...fates.map((_, i): PictureRule => [new RegExp(`/fate_${i}\\.`), () => fateBanner(i)]),
  [/zhanmeng_bossbg/, skinStage],
  [/tianshen_bg_tsgm/, backdrop({ evening: 'teal', sight: ship() }, 648, 420)],
];
