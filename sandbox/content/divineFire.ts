/*
 * Fills the tables by which a hero is reborn in fire: the ember it costs, three fire levels, a
 * factor for every star under each fire, and a trial for each of five elements. `attributes`
 * writes the strings of both fire tables, which keeps their parts in one order. `trialOf` gives a
 * trial's row number from its element, for the table here and for callers.
 */
import { q_god_fire, q_god_fire_star } from '../../src/data/config/godTables';
import { q_story_sglzone } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { BREAKTHROUGH_STONE, items } from './items';
import { STORY_POINT } from './road';
import { say } from './say';
import { texts } from './texts';

export const DIVINE_EMBER = 1500486002;

items({
  [DIVINE_EMBER]: {
    name: say('Divine ember', 'Уголёк богов'),
    icon: 'flame',
    quality: 5,
    about: say('Who steps into its fire comes out young.', 'Кто войдёт в его огонь, выйдет юным.'),
    ways: ['shop'],
  },
});

const FIRES = [1, 2, 3];
const STARS = 15;
/**
 * `attributes(20000, 1500, 500)` gives `2,20000;10,1500;12,500`, each attribute's number before
 * its value.
 */
const attributes = (life: number, attack: number, defence: number) => `2,${life};10,${attack};12,${defence}`;

// Gains and costs both grow in step with the fire: the third gives 60000 life for 30 embers and
// 600 stones.
rows(
  q_god_fire,
  FIRES.map(fire => ({
    q_id: fire,
    q_godfire_attrs: attributes(20000 * fire, 1500 * fire, 500 * fire),
    q_godfire_cost: `${DIVINE_EMBER},${10 * fire};${BREAKTHROUGH_STONE},${200 * fire}`,
  })),
);

// `flatMap` keeps the 45 rows in one flat list. Ids join fire and star, as in 215, which leaves
// room for 99 stars to a fire.
rows(
  q_god_fire_star,
  FIRES.flatMap(fire =>
    Array.from({ length: STARS }, (_, i) => {
      // Fire 1 climbs from 12000 at the first star to 33000 at the fifteenth. Fire 2 starts at
      // 14000, so a new fire begins below the end of the last one but is 2000 ahead at the same
      // star.
      const factor = 10000 + 1500 * i + 2000 * fire;
      return {
        q_id: 100 * fire + i + 1,
        q_godfire_lv: fire,
        q_star: i + 1,
        q_attrs_factor1: attributes(factor, factor, factor),
      };
    }),
  ),
);

/** Each element has its trial. */
export const trialOf = (element: number) => 700 + element;
/**
 * Sets both the guards' level and the level shown, so the two agree.
 */
const TRIAL_LEVEL = 60;

// Element 3 has row 703 and fights group 103 at level 60. Ids 701 to 705 must stay free of other
// rows in this table.
rows(
  q_story_sglzone,
  [1, 2, 3, 4, 5].map(element => ({
    q_id: trialOf(element),
    q_mon_info: `${100 + element},${TRIAL_LEVEL},1`,
    q_mon_pos: STORY_POINT,
    q_limit_time: 90,
    q_show_lv: TRIAL_LEVEL,
    q_show_godfire: 1,
  })),
);

// 107314 ends in a space in both languages, so whatever is put after it stands apart; trimming it
// would run the two together.
texts({
  107306: say('Fire level: {0}', 'Уровень огня: {0}'),
  107307: say('Be reborn', 'Переродиться'),
  107308: say('The fire takes', 'Огню нужно'),
  107309: say('Reborn!', 'Перерождение!'),
  107311: say(
    'The hero falls back to level 1 and its first stars, and keeps its gear. The gold, stones and heroes that its growth took don’t come back. Go on?',
    'Герой вернётся к уровню 1 и первым звёздам, снаряжение останется. Золото, камни и герои, ушедшие на его рост, не вернутся. Продолжить?',
  ),
  107313: say(
    'In divine fire a hero begins anew, and can grow stronger than ever.',
    'В огне богов герой начинает заново и может стать сильнее прежнего.',
  ),
  107314: say('Divine fire ', 'Огонь богов '),
  107316: say('Now / at most', 'Сейчас / предел'),
  107317: say('The hero needs its highest level and breakthrough.', 'Герою нужны высший уровень и прорыв.'),
  107318: say(
    'The fire burns higher only for those who beat its guards. The hero must fight; friends may help.',
    'Огонь разгорится лишь для того, кто победит его стражей. Герой должен биться сам; друзья могут помочь.',
  ),
  107319: say('Trial of fire', 'Испытание огнём'),
  107320: say(
    'The trial opens once you are level {0}.',
    'Испытание откроется, когда вы достигнете уровня {0}.',
  ),
  107321: say(
    'For the trial the hero needs its highest level and breakthrough.',
    'Для испытания нужны высший уровень и прорыв.',
  ),
  107322: say('Prove yourself', 'Докажите свою силу'),
  107323: say(
    'Each fire burns hotter than the last, and leaves a greater hero.',
    'Каждый огонь жарче прежнего, и герой выходит из него сильнее.',
  ),
});
