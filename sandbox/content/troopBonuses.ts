/*
 * Fills the tables for what the elements of a troop bring: the bonuses, their descriptions and an
 * icon for each mix. Bonuses and descriptions come from one list, so each bonus has its text under
 * its own id, while the icons are worked out from pairs of counts.
 */
import { q_god_troop_light, q_god_troop_light_icon } from '../../src/data/config/gods/godGrowthTables';
import { q_god_nimbus_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';
import { say, sayLike } from './say';

const OF_ONE_ELEMENT = 1;
const LIGHT_AND_DARK = 2;
const ABOUT_LIGHT_AND_DARK = 20;

/** By the number of heroes of one element: more attack and life. */
const ordinary = { 3: '110,500;102,500', 4: '110,1000;102,1000', 5: '110,1500;102,1500' };
/** What each further hero of light or dark adds. */
const lightAndDark = { 1: '112,1000', 2: '120,300', 3: '122,500', 4: '124,1500', 5: '114,800' };

/**
 * Kind and count make the id: three of one element give 13, three of light and dark 23. q_desc
 * names two texts, '13,13' for the former and '20,23' for the latter, whose first is the shared
 * heading.
 */
const bonuses = (q_type: number, byCount: Record<number, string>) =>
  Object.entries(byCount).map(([count, attributes]) => {
    const q_group = Number(count);
    const q_id = 10 * q_type + q_group;
    const isOrdinary = q_type === OF_ONE_ELEMENT;
    return {
      q_id,
      q_type,
      q_group,
      q_desc: `${isOrdinary ? q_id : ABOUT_LIGHT_AND_DARK},${q_id}`,
      q_icon: isOrdinary ? `troop_${count}_0` : 'troop_0_5',
      q_godAttr: attributes,
      q_godAttr1: attributes,
    };
  });
const all = [...bonuses(OF_ONE_ELEMENT, ordinary), ...bonuses(LIGHT_AND_DARK, lightAndDark)];
rows(q_god_troop_light, all);

// The pattern must fit the English sentence built below, and takes one digit only.
sayLike(/^(\d) heroes of one element$/, '$1 {$1/герой/героя/героев} одной стихии');
rows(q_god_nimbus_desc, [
  ...all.map(({ q_id, q_type, q_group }) => ({
    q_id,
    q_desc: q_type === OF_ONE_ELEMENT ? `${q_group} heroes of one element` : `×${q_group}: `,
  })),
  {
    q_id: ABOUT_LIGHT_AND_DARK,
    q_desc: say('Light and dark count as any element, and add:', 'Свет и тень заменяют любую стихию и дают:'),
  },
]);

/**
 * Only sums from 3 to 5 are kept, 15 pairs in all: 2 and 1 give id 121 and troop_2_1.
 */
const counts = [0, 1, 2, 3, 4, 5];
rows(
  q_god_troop_light_icon,
  counts.flatMap(q_normal =>
    counts
      .filter(others => q_normal + others >= 3 && q_normal + others <= 5)
      .map(q_light_dark => ({
        q_id: 100 + 10 * q_normal + q_light_dark,
        q_normal,
        q_light_dark,
        q_icon: `troop_${q_normal}_${q_light_dark}`,
      })),
  ),
);
