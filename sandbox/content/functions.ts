import { q_funcopen_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';

/**
 * A function of the game: its number, title, the level that opens it, and where it is: the number of a page and one
 * of its tabs.
 */
type Function = readonly [id: number, title: string, level: number, page?: number, tab?: number];

const functions: readonly Function[] = [
  [1, 'City', 1, 45],
  [101, 'Summon', 1, 14],
  [102, 'Bag', 1, 3],
  [103, 'Profile', 1, 11],
  [104, 'Chat', 1],
  [105, 'Tasks', 2],
  [107, 'Office', 8],
  [108, 'Mail', 1, 9, 1],
  [110, 'Campaign', 1, 19],
  [116, 'VIP', 1, 8, 1],
  [117, 'First gift', 2],
  [118, 'Gifts', 5, 10],
  [120, 'Shop', 1, 4],
  [126, 'Quick fight', 4],
  [127, 'Diamonds', 1, 8],
  [128, 'Benefits', 3, 26],
  [129, 'Events', 3, 29],
  [130, 'Daily tasks', 3],
  [131, 'Rankings', 6, 20],
  [132, 'Heroes', 1, 5],
  [137, 'Hero book', 2, 5, 1],
  [139, 'Recycling', 6, 30, 1],
  [145, 'Friends', 5, 9],
  [149, 'Daily dungeons', 6, 23],
  [155, 'Arena', 8, 18],
  [157, 'Abyss', 10, 39],
  [158, 'Star tower', 12, 77],
  [159, 'Portraits', 1],
  [163, 'Guild', 7, 22],
  [166, 'Market', 1, 4],
  [182, 'Airship', 5, 30],
  [194, 'Hall of fame', 6, 20],
  [198, 'Gold mine', 1],
  [245, 'Friends', 1, 9],
  [331, 'Journey rewards', 3],
  [422, 'Treasure hunt', 15, 2],
  [503, 'Forge', 9, 34],
  [602, 'Pantheon', 16, 58],
  [604, 'Hero expedition', 11, 54],
  [700, 'Great arena', 14, 59],
  [702, 'Guild war', 18, 15],
  [1147, 'Devils', 13, 37],
  [1280, 'Festival square', 3, 52],
  [1600, 'Adventure', 10, 60],
  [4001, 'Chapter tasks', 2],
  [4002, 'Stage rewards', 1],
];

/** What the notice shows when they open. */
const pictures: Readonly<Record<number, string>> = {
  105: 'scroll',
  107: 'crown-silver',
  117: 'gift',
  118: 'gift-green',
  126: 'swords',
  128: 'chest',
  129: 'bell',
  130: 'scroll',
  137: 'book',
  139: 'flame',
  145: 'heart',
  149: 'key',
  155: 'shield',
  157: 'rune',
  158: 'star',
  163: 'flag-blue',
  182: 'feather',
  194: 'cup',
  331: 'map',
  422: 'dice',
  503: 'hammer',
  602: 'sun',
  604: 'boots',
  700: 'swords',
  702: 'flag',
  1147: 'lantern',
  1280: 'gift-gold',
  1600: 'map',
  4001: 'map',
};

rows(
  q_funcopen,
  functions.map(([q_id, q_title, q_needlv, q_ui_type = -1, q_page_foot = 0]) => ({
    q_id,
    q_title,
    q_needlv,
    q_ui_type,
    q_page_foot,
    q_noticeicon: pictures[q_id] ?? '',
    q_noticelv: q_needlv > 1 ? q_needlv : 0,
    q_opendoor: q_needlv > 1 ? 1 : 0,
    q_open_descid: q_id,
    q_unopen_descid: q_id,
  })),
);

rows(
  q_funcopen_desc,
  functions.map(([q_id, title, level]) => ({
    q_id,
    q_desc: `${title}: from level ${level}.`,
    q_open_desc: `Now open: ${title}!`,
  })),
);
