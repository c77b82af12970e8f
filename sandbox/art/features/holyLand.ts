/*
 * Draws dragons, their eggs, troop medals and glowing relics, reading what to show from the parts
 * of the picture's name. Dragons and eggs share one colour lookup, so both follow the content
 * table of dragon kinds.
 */
import { type DragonKind, dragonKinds } from '../../content/dragonKinds';
import { ball, glow, rounded } from '../draw';
import { icon, medal, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { dragonPortrait } from '../portraits';
import { things } from '../things';

/**
 * The cast lets any string be looked up. A kind that is not in the table gets the scales of the
 * fire dragon.
 */
const scalesOf = (kind: string) => (dragonKinds[kind as DragonKind] ?? dragonKinds.fire).scales;

/** The older a dragon, the more of the picture it fills. */
function dragon(name: string): string {
  // dragon_fire_3 splits into the kind fire and the age 3, which gives a size of 0.7 + 0.3 = 1.
  const [, kind, age] = name.split('_');
  return icon(rounded(dragonPortrait(scalesOf(kind), 0.7 + 0.1 * Number(age))));
}

/** A bead for each hero: those of one element, those of light and dark, and the others. */
function troop(name: string): string {
  // troop_2_1 gives 2 and 1: places 0 and 1 turn blue, place 2 gold, and 3 and 4 stay grey. Place
  // 0 is at the top and the others follow clockwise, 72 degrees apart.
  const [alike, lightAndDark] = name.split('_').slice(1).map(Number);
  const beads = [0, 1, 2, 3, 4].map(place => {
    const turn = (2 * Math.PI * place) / 5;
    const color = place < alike ? '#5fd0ff' : place < alike + lightAndDark ? '#ffe08a' : '#6a6484';
    return ball(50 + 34 * Math.sin(turn), 53 - 34 * Math.cos(turn), 17, color);
  });
  return icon(medal(beads.join(''), '#6a4fb8'));
}

/**
 * The egg pattern is built from the keys of dragonKinds, so a new kind is matched without a change
 * here. The empty troop reuses troop with two zeros, which leaves the five beads grey.
 */
export const pictures: readonly PictureRule[] = [
  [/^icon\/dragon\/dragon_[a-z]+_\d/, dragon],
  [
    new RegExp(`^icon/goods/egg-(${Object.keys(dragonKinds).join('|')})\\.`),
    name => icon(things.egg.draw(scalesOf(name.split('-')[1]))),
  ],
  [/^icon\/halo\/troop_/, troop],
  [/ysgh_kong/, () => troop('troop_0_0')],
  [
    /^comui\/hallows\/(horn|cup|lantern|crown)\./,
    (name, seed) => icon(glow(50, 50, 50, '#ffe9a0', 0.7) + thing(name, seed)),
  ],
];
