/*
 * Builds the table of portraits, coin pictures and frames from the hero list, along with their
 * descriptions and the heads for two jobs. Ids of hero portraits and coins are counted from the
 * position in `heroes`, so inserting a hero early renumbers those after it.
 */
import { q_portrait_desc } from '../../src/data/config/modeTextTables';
import { q_job_config, q_portrait } from '../../src/data/config/roleProtoManagers';
import { rows } from './content';
import { heroes } from './heroes';
import { say } from './say';

const FRAME = 1;
const PORTRAIT = 2;
const CARTOON = 4;
/**
 * These are the ids of the description rows further down, which the portrait rows refer to by
 * `q_unlock_descid`.
 */
const About = { traveller: 1, hero: 2, frame: 3 } as const;

/** Travellers have no model: where a player stands on a page, one of these heroes stands for each. */
const STAND_INS = [1008, 1010, 1005, 1009];

/** The first heroes are also seen on a coin. */
export const cartoons = heroes
  .slice(0, 4)
  .map(({ id, name, face }, i) => ({ id: 1401 + i, name, icon: `${face}_coin`, hero: id }));

/** The portraits that come with sex and class, then those of the heroes. */
export const portraits = [
  { id: 1001, name: say('Traveller', 'Путник'), icon: 'traveller1', hero: 0 },
  { id: 1002, name: say('Traveller', 'Путник'), icon: 'traveller2', hero: 0 },
  { id: 1003, name: say('Traveller', 'Путник'), icon: 'traveller3', hero: 0 },
  { id: 1004, name: say('Traveller', 'Путник'), icon: 'traveller4', hero: 0 },
  ...heroes.map(({ id, name, face }, i) => ({ id: 1101 + i, name, icon: face, hero: id })),
];

/** Frame 1000 stands for none. */
export const frames = [
  { id: 1000, name: say('Plain', 'Простая'), icon: '' },
  { id: 2001, name: say('Clover', 'Клевер'), icon: 'clover' },
  { id: 2002, name: say('Sunrise', 'Рассвет'), icon: 'sunrise' },
  { id: 2003, name: say('Starlight', 'Звёздный свет'), icon: 'starlight' },
];

// Portraits must come before coins, as the position alone decides the type. The four travellers
// must also stay first: their hero is 0, so `q_get` falls back to `STAND_INS[i]`, which has just
// four places. Thus 1001 gets hero 1008, and a traveller placed fifth would get `undefined`.
rows(q_portrait, [
  ...[...portraits, ...cartoons].map(({ id, name, icon, hero }, i) => ({
    q_id: id,
    q_type: i < portraits.length ? PORTRAIT : CARTOON,
    q_condition: String(hero),
    q_unlock_descid: hero ? About.hero : About.traveller,
    q_name: name,
    q_icon_id: icon,
    q_get: hero || STAND_INS[i],
  })),
  ...frames.map(({ id, name, icon }) => ({
    q_id: id,
    q_type: FRAME,
    q_name: name,
    q_icon_id: icon,
    q_unlock_descid: About.frame,
  })),
]);

rows(q_portrait_desc, [
  { q_id: About.traveller, q_desc: say('Yours from the start.', 'Ваше с самого начала.') },
  {
    q_id: About.hero,
    q_desc: say('A hero lends you a face.', 'Герой одолжит вам лицо.'),
    q_desc2: say('Comes with the hero.', 'Приходит вместе с героем.'),
  },
  { q_id: About.frame, q_desc: say('Makes any face look better.', 'Украсит любое лицо.') },
]);

// The head icons are ids of the first two traveller portraits, written as strings.
rows(q_job_config, [
  { q_id: 1, q_sex: 1, q_job_type: 1, q_job: 1, q_head_icon: '1001' },
  { q_id: 2, q_sex: 2, q_job_type: 1, q_job: 1, q_head_icon: '1002' },
]);
