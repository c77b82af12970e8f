/*
 * Sets up four draws that call heroes of a chosen element, along with the orb that pays for them.
 * Each draw has a pool of heroes under its own number and shares one pool of crystals with the
 * others. `draws` is the common source of the costs, the chances between pools and the pools
 * themselves, so their numbers agree.
 */
import {
  q_luckdraw,
  q_lucky_cost,
  q_probability,
  Rolled,
} from '../../src/data/config/holyLand/jiTanCostProtoManager';
import { rows } from './content';
import { heroes } from './heroes';
import { items } from './items';
import { say } from './say';
import { texts } from './texts';

export const ELEMENT_ORB = 1500500090;
/** The function that opens these draws. */
export const ELEMENTS = 5002;
/** The first of them is free once a day. */
export const FIRST_DRAW = 1001;
const CRYSTALS = -22;
/** The pool of what isn't a hero. */
const CRYSTAL_POOL = 1100;
/**
 * The weight of one hero, not of all with so many stars: two heroes of 3 stars weigh 120 together.
 * Every hero of these elements needs an entry for his stars.
 */
const weightByStars: Readonly<Record<number, number>> = { 3: 60, 4: 30, 5: 10 };

items({
  [ELEMENT_ORB]: {
    name: say('Element orb', 'Сфера стихий'),
    icon: 'crystal-teal',
    quality: 5,
    about: say('Calls a hero of the element that you choose.', 'Призывает героя выбранной стихии.'),
    ways: ['shop'],
  },
});

/**
 * Numbers follow the order here, from 1001 to 1004, and the labels at the end keep the same order.
 * Light and shadow share the last draw.
 */
const draws = [['water'], ['fire'], ['wood'], ['light', 'shadow']].map((elements, i) => ({
  q_type: FIRST_DRAW + i,
  called: heroes.filter(({ element }) => elements.includes(element)),
}));

rows(
  q_lucky_cost,
  draws.map(({ q_type }) => ({
    q_type,
    q_freenum: q_type === FIRST_DRAW ? 1 : 0,
    q_freetime: -1,
    q_singlecost1: `${ELEMENT_ORB},1`,
    q_tencost1: `${ELEMENT_ORB},10`,
  })),
);
rows(
  q_probability,
  draws.map(({ q_type }) => ({ q_type, q_jackid: `${q_type},60;${CRYSTAL_POOL},40` })),
);
// A hero's row is 100 × draw + place, so a pool has room for 100 before it runs into the next.
// Crystals weigh less the more there are: 20 of them weigh 5, 50 weigh 2.
rows(q_luckdraw, [
  ...draws.flatMap(({ q_type, called }) =>
    called.map(({ id, stars }, i) => ({
      q_id: 100 * q_type + i,
      q_type,
      q_kind: Rolled.god,
      q_item_id: id,
      q_num: 1,
      q_rate2: weightByStars[stars],
    })),
  ),
  ...[20, 50].map((q_num, i) => ({
    q_id: 100 * CRYSTAL_POOL + i,
    q_type: CRYSTAL_POOL,
    q_kind: Rolled.item,
    q_item_id: CRYSTALS,
    q_num,
    q_rate2: 100 / q_num,
  })),
]);

texts({
  102048: [
    say('Water', 'Вода'),
    say('Fire', 'Огонь'),
    say('Wood', 'Лес'),
    `${say('Light', 'Свет')},${say('Dark', 'Тень')}`,
  ],
  102049: say(' summon', ' зовёт'),
});
