/*
 * Draws icons, coins with faces, name cards and backgrounds for the profile windows. The picture's
 * name does most of the choosing: it is a key of the signs or card colours, or it holds the name
 * of a face or a thing between a fixed prefix or suffix. The login scene and the evening backdrop
 * come ready from other modules and are used here as they are.
 */
import { backdrop, between } from '../backdrop';
import { house } from '../buildings';
import { ball, box, disc, line, picture, put } from '../draw';
import { faces } from '../faces';
import { icon, thing, tile } from '../icons';
import type { PictureRule } from '../pictureRule';
import { portrait } from '../portraits';
import { sky, stars } from '../scenery';
import { loginScene } from '../scenes';

/**
 * The keys serve twice, as the alternatives of a pattern and for the lookup after a match, so a
 * new entry needs no rule of its own.
 */
const signs: Readonly<Record<string, string>> = {
  shezhi_touxiang1: 'helmet',
  shezhi_touxiangk1: 'ring',
  shezhi_chenghao: 'crown',
  shezhi_mingpian: 'ticket',
  bianqiang_logo: 'book',
  bianqiang_zr: 'swords',
  bianqiang_zy: 'coins',
  bianqiang_bq: 'flag',
  bianqiang_wt: 'lantern',
};

const cardColors: Readonly<Record<string, readonly [top: string, bottom: string]>> = {
  clover: ['#1f5c3a', '#3f9a55'],
  sunrise: ['#7a3560', '#d9793c'],
  starlight: ['#161040', '#47308c'],
};

function card(name: string, seed: number): string {
  // A name without colours of its own gets those of starlight.
  const [top, bottom] = cardColors[name] ?? cardColors.starlight;
  return picture(
    600,
    170,
    sky(600, 170, top, bottom) + stars(600, 170, 30, seed) + line(box(4, 4, 592, 162, 12), '#ffd97a', 5),
  );
}

function coin(name: string): string {
  // Takes the face by the name without its ending, so a coin needs an entry of that name in faces.
  const face = portrait(faces[name.replace('_coin', '')]);
  // At scale 0.8 and moved by 10, the round portrait sits in the middle of the ball and leaves a
  // golden rim around it.
  return icon(ball(50, 50, 48, '#f5b93b', 3) + put({ x: 10, y: 10, scale: 0.8 }, disc(face)), 160);
}

/**
 * For bianqiang_way_ pictures the rest of the name is passed on as the thing itself, so
 * bianqiang_way_book would show a book.
 */
export const pictures: readonly PictureRule[] = [
  [/^icon\/godhead\/\w+_coin\./, coin],
  [new RegExp(`/(${Object.keys(signs).join('|')})\\.`), (name, seed) => icon(thing(signs[name], seed))],
  [/bianqiang_way_/, (name, seed) => icon(thing(name.replace('bianqiang_way_', ''), seed))],
  [/bianqiang_kuang1/, () => icon(tile(4))],
  [/^icon\/cardframe\//, card],
  [/H-pic-1/, loginScene],
  [
    /shejiao_bg/,
    backdrop({ evening: 'blue', sight: between(house('#4fae8f'), house(), house('#5b7fd6')), isQuiet: true }),
  ],
];
