/*
 * Fills the config tables for the fates and skins tabs as the module loads: the tabs, the ways to
 * get heroes and pieces of skins, and the steps of the fates. Short tuples are written once and
 * mapped into rows, so a way and its text keep the same number in both tables. FATES and the list
 * of fates are exported, so other modules can work from the same data.
 */
import { q_god_fetters } from '../../src/data/config/gods/godFateProtoMgr';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { q_getways_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { Box, Pieces } from './boxes';
import { rows } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS } from './items';
import { say } from './say';
import { texts } from './texts';
import { shopOf } from './ways';

// The tabs of the heroes' page, and the fates.

export const FATES = 1371;
rows(q_funcopen, [
  { q_id: FATES, q_title: say('Fates', 'Судьбы'), q_needlv: 1, q_ui_type: PageUIType.gods, q_page_foot: 2 },
  { q_id: 1372, q_title: say('Skins', 'Облики'), q_needlv: 1, q_ui_type: PageUIType.gods, q_page_foot: 3 },
]);

/** Where heroes come from: the way, its function, its picture and its text. */
const ways = [
  [2901, 101, 'zjm_icon_baozang', say('Summon new heroes', 'Призовите новых героев')],
  [7121, 1147, 'swords', say('Devils leave pieces of heroes', 'Демоны оставляют осколки героев')],
] as const;
// q_descid repeats the way's own id, which is the id its text gets in q_getways_desc below: 2901
// points to text 2901.
rows(
  q_getways,
  ways.map(([q_id, to, q_Icon]) => ({ q_id, q_typeId: String(to), q_descid: q_id, q_Icon })),
);
/** Skins are made of pieces: the way, what is sold there, and its text. */
const skinWays = [
  [1601, Pieces.skin, say('The shop sells pieces of skins', 'В лавке есть осколки обликов')],
  [7159, Box.lucky, say('Lucky chests may hold pieces', 'Осколки бывают в сундуке удачи')],
] as const;
rows(
  q_getways,
  skinWays.map(([q_id, item]) => ({
    q_id,
    // A getter, so shopOf runs when q_typeId is read and not while this row is being built. As a
    // plain property it would be called at once, during the loading of this module.
    get q_typeId() {
      return shopOf(item);
    },
    q_descid: q_id,
    q_Icon: 'coins',
  })),
);
// The text is the fourth entry of a hero way but the third of a skin way, hence the different
// gaps. Both lists land in one table, so their ids must not overlap.
rows(q_getways_desc, [
  ...ways.map(([q_id, , , q_desc]) => ({ q_id, q_desc })),
  ...skinWays.map(([q_id, , q_desc]) => ({ q_id, q_desc })),
]);

/** The heroes of each fate, and how many of them its steps need. */
export const fates = [
  { heroes: [1001, 1002, 1003, 1004, 1008], steps: [2, 3, 5] },
  { heroes: [1002, 1003, 1007, 1011], steps: [2, 4] },
  { heroes: [1001, 1010, 1012], steps: [2, 3] },
  { heroes: [1004, 1005, 1006, 1008, 1009, 1010, 1012], steps: [3, 5, 7] },
] as const;
/**
 * Picked by the step's position, whatever the fate. A fate with a fourth step would get undefined
 * here until a fourth bonus is added.
 */
const bonuses = ['10,20;2,300', '12,15;110,100', '114,200;102,150'];

// One row for each step. The second fate (i = 1) at its first step gets id 7010, group 71, a need
// of 2 heroes and a reward of 40 diamonds and 10 stones. Ids leave room for ten steps in a fate
// before they run into the next one. The last step of each fate equals the length of its hero
// list, so a hero added there should move that number too.
rows(
  q_god_fetters,
  fates.flatMap(({ heroes, steps }, i) =>
    steps.map((needed, step) => ({
      q_id: 7000 + 10 * i + step,
      q_fetters_group: 70 + i,
      q_sort: i,
      q_sort2: step,
      q_need_gods: heroes.join(','),
      q_need_num: needed,
      q_attr: bonuses[step],
      q_activate_reward: `${DIAMONDS},${20 * needed};${BREAKTHROUGH_STONE},${5 * needed}`,
      q_pic: `fate_${i}`,
    })),
  ),
);

texts({
  unlock_2: say('Unlocked:', 'Открыто:'),
  623: say('Grow', 'Развитие'),
  106809: say(
    'Heroes count for a fate once you have had them.',
    'Судьба засчитывается, если герой хоть раз у вас был.',
  ),
  106811: say('Collect {0} heroes', 'Соберите {0} {0/героя/героев/героев}'),
  // On buttons, and in titles after an element's name.
  112010: say('Boost', 'Усиление'),
  107238: [
    say('Idle heroes', 'Герои без дела'),
    say(
      'Some of your heroes have nothing to do. On an expedition they bring back what the others need to grow.',
      'Некоторым героям нечем заняться. Из экспедиции они принесут то, что нужно остальным.',
    ),
  ],
});
