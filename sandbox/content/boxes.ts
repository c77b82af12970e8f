/*
 * Defines the bag items that are opened or assembled, and the tables that say what comes out of
 * them. The ids in Box and Pieces tie it together: each is registered as an item first, and the
 * content tables then use the same id as their key. Many contents are themselves pieces or boxes
 * from here, so the amounts given by one table and needed by another have to be weighed together.
 * The prizes of the wheel are an exported list instead of a table row, and the item's description
 * is built from that list.
 */
import { q_world_boss_renprice } from '../../src/data/config/copies/wordBossProtoManager';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_god_debris } from '../../src/data/config/godLookTables';
import { q_godartifact_debris } from '../../src/data/config/gods/godEquipTables';
import { q_god_rdebris } from '../../src/data/config/gods/godGrowthTables';
import { q_skin_debris } from '../../src/data/config/gods/godSkinProtoMgr';
import {
  ItemType,
  q_drop_item,
  q_god_item,
  q_random_item,
  q_turntable_box_item,
} from '../../src/data/config/itemTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { armId, GEM_DUST, GLOW_WORM, SPECIAL } from './arms';
import { rows } from './content';
import { AMULET, gearId } from './gear';
import { MAGIC_DUST, SEALING_WAX, SECRET_SCROLL, WHETSTONE } from './gearGrowth';
import { BREAKTHROUGH_STONE, GOLD, HERO_EXPERIENCE, items, listGoods } from './items';
import { say } from './say';

// What is opened or put together in the bag.

export const Box = {
  lucky: 1500471001,
  jewels: 1500471002,
  smiths: 1500471003,
  heroes: 1500471004,
  wheel: 1500471005,
  idle: 1500471006,
} as const;
export const Pieces = {
  stranger: 1500471011,
  anyHero: 1500471012,
  amulet: 1500471013,
  skin: 1500471014,
  fox: 1500471015,
} as const;
export const STRAW_HAT = 1500471020;
/**
 * The item type of the straw crown, given as a plain number where the other items here take theirs
 * from ItemType.
 */
export const FASHION = 9;

/**
 * Names one source for an item and wraps it in the list that ways expects. Without the last
 * argument the source is the shop. The other three sources should agree with the contents below:
 * for example, the lucky chest does hold Pieces.stranger, and the smith's bag does hold
 * Pieces.amulet.
 */
const thing = (
  type: number,
  icon: string,
  quality: number,
  name: string,
  about: string,
  way: 'shop' | 'luckyChest' | 'smithsBag' | 'fairgroundBox' = 'shop',
) => ({ type, icon, quality, name, about, ways: [way] });

// For the wheel, aboutWheel is handed over as a function and not called here. It reads
// wheelPrizes, a const declared further down, and a call at this point would throw. In the idle
// box, q_get_term is the two hours of its name in seconds.
items({
  [Box.lucky]: thing(
    ItemType.randomGift,
    'chest-green',
    3,
    say('Lucky chest', 'Сундук удачи'),
    say('Shaking it does not help.', 'Трясти бесполезно.'),
  ),
  [Box.jewels]: thing(
    ItemType.randomGift,
    'chest-red',
    4,
    say('Jewel box', 'Шкатулка'),
    say('Arms for heroes, unsorted.', 'Оружие героев, вперемешку.'),
  ),
  [Box.smiths]: thing(
    ItemType.rewardChoice,
    'bag-blue',
    4,
    say("Smith's bag", 'Сумка кузнеца'),
    say('He will not miss two things.', 'Двух вещей он не хватится.'),
  ),
  [Box.heroes]: thing(
    ItemType.godChoice,
    'letter',
    4,
    say('Invitation', 'Приглашение'),
    say('The name is still blank.', 'Имя ещё не вписано.'),
  ),
  [Box.wheel]: {
    ...thing(
      ItemType.turntable,
      'gift-violet',
      5,
      say('Fairground box', 'Ярмарочный ящик'),
      say('The first go is free.', 'Первый раз бесплатно.'),
    ),
    use: aboutWheel,
  },
  [Box.idle]: {
    ...thing(
      ItemType.idleIncome,
      'hourglass',
      4,
      say('Two spare hours', 'Два часа добычи'),
      say('Somebody else has done the waiting.', 'Кто-то уже подождал за вас.'),
    ),
    columns: { q_get_term: 7200, q_property: `${HERO_EXPERIENCE},1;${GOLD},1;${BREAKTHROUGH_STONE},0` },
  },
  [Pieces.stranger]: thing(
    ItemType.godPiece,
    'shard-blue',
    3,
    say('Pieces of a stranger', 'Осколки незнакомца'),
    say('The face is on the last piece.', 'Лицо на последнем осколке.'),
    'luckyChest',
  ),
  [Pieces.anyHero]: thing(
    ItemType.godPiece,
    'shard-gold',
    5,
    say('Wishing pieces', 'Осколки желания'),
    say('They fit together in many ways.', 'Складываются по-разному.'),
    'fairgroundBox',
  ),
  [Pieces.amulet]: thing(
    ItemType.artifactPiece,
    'shard-teal',
    3,
    say('Amulet bits', 'Осколки амулета'),
    say('It only needs some glue.', 'Нужно лишь немного клея.'),
    'smithsBag',
  ),
  [Pieces.skin]: thing(
    ItemType.skinPiece,
    'cloak-pink',
    4,
    say('Bright patches', 'Яркие лоскуты'),
    say('Enough of them make a costume.', 'Из них выйдет костюм.'),
  ),
  [Pieces.fox]: thing(
    ItemType.skinPiece,
    'cloak-silver',
    4,
    say('White fur', 'Белый мех'),
    say('Combed out, not hunted.', 'Вычесан, а не добыт.'),
    'fairgroundBox',
  ),
  [STRAW_HAT]: {
    ...thing(
      FASHION,
      'crown-orange',
      3,
      say('Straw crown', 'Соломенная корона'),
      say('For the king of the haystack.', 'Для короля стога.'),
    ),
    columns: { q_relation_pro: '10,2', q_attack: 20, q_maxhp: 150 },
  },
});

/**
 * Three types with two kinds each make six entries, all of first level and three pieces apiece.
 */
const plainArms = [1, 2, 3].flatMap(type => [1, 2].map(kind => `15,${armId(type, kind, 1)},3`));
const specialArms = [1, 2].map(kind => `3,${armId(SPECIAL, kind, 1)},3`);
// In each box the leading numbers add up to 100: 50 + 25 + 15 + 9 + 1 for the lucky chest, and six
// times 15, twice 3 and 4 for the jewel box. Adding a type or kind of arms above changes the
// second sum, so lower another entry to match.
rows(q_random_item, [
  {
    q_id: Box.lucky,
    q_reward: `50,${GOLD},8000;25,${WHETSTONE},40;15,${Pieces.stranger},10;9,${Pieces.skin},5;1,${STRAW_HAT},1`,
  },
  { q_id: Box.jewels, q_reward: [...plainArms, ...specialArms, `4,${GEM_DUST},50`].join(';') },
]);
// Two of ten entries may be taken, four pieces of gear and six materials. The item's description
// speaks of two things, so q_select_num and that text belong together.
rows(q_drop_item, [
  {
    q_id: Box.smiths,
    q_select_num: 2,
    q_reward: [
      ...[1, 2, 3, 4].map(part => `${gearId(part, 1)},9`),
      ...[
        `${WHETSTONE},100`,
        `${MAGIC_DUST},50`,
        `${SEALING_WAX},5`,
        `${SECRET_SCROLL},10`,
        `${GLOW_WORM},2`,
        `${Pieces.amulet},20`,
      ],
    ].join(';'),
  },
]);
rows(q_god_item, [{ q_id: Box.heroes, q_reward: '1004,1010', q_select_num: 1, q_init_star: 4 }]);
rows(q_turntable_box_item, [{ q_id: Box.wheel, q_bg: 'turntable_fair' }]);

/** The free reward, then the eight on the wheel. */
export const wheelPrizes = [
  [GOLD, 10_000],
  [Pieces.anyHero, 10],
  [WHETSTONE, 100],
  [Pieces.fox, 10],
  [Box.jewels, 1],
  [STRAW_HAT, 1],
  [BREAKTHROUGH_STONE, 50],
  [Pieces.amulet, 20],
  [Box.idle, 1],
] as const;
/** Diamonds for the second prize. Each further one costs as much more. */
export const WHEEL_PRICE = 20;

/**
 * The text counts eight prizes in words, while the free one is read from the list. Keep
 * wheelPrizes at nine entries with the free one first, or the description becomes untrue.
 */
function aboutWheel(): string {
  const [free, freeRussian] = listGoods(wheelPrizes.slice(0, 1));
  return say(
    `${free} for free, then eight prizes for diamonds.`,
    `${freeRussian} даром, затем восемь призов за алмазы.`,
  );
}

// Twenty pieces make one hero, and the lucky chest gives ten at a time, so it takes two such
// finds.
rows(q_god_debris, [
  {
    q_id: Pieces.stranger,
    q_quality: 3,
    q_godstar: 3,
    q_needDebrisNum: 20,
    q_proPreview: '1001,3;1002,3;1003,3;1008,2;1009,1',
  },
]);
// Fifty pieces are needed against the ten on the wheel, so one wheel covers a fifth of a hero.
rows(q_god_rdebris, [
  { q_id: Pieces.anyHero, q_needDebrisNum: 50, q_compondType: 2, q_compondGodIds: '1006,1007,1011,1012' },
]);
// Both the smith's bag and the wheel give twenty bits, which is exactly one amulet.
rows(q_godartifact_debris, [{ q_id: Pieces.amulet, q_needDebrisNum: 20, q_artifactId: gearId(AMULET, 3) }]);
// The two kinds of piece are set up differently: the patches list several skins in q_preview,
// while the fur names its one skin in q_directSkin. Ten fur from the wheel are enough for it;
// patches come in fives from the lucky chest, so two finds are needed.
rows(q_skin_debris, [
  { q_id: Pieces.skin, q_needDebrisNum: 10, q_preview: '8101,30;8201,30;8401,30;8102,5;8601,5' },
  { q_id: Pieces.fox, q_needDebrisNum: 10, q_directSkin: 8201 },
]);

rows(q_globalcfg, [
  // the most that is made of pieces at once, and the rising stones of an idle hour
  { q_id: '1000110', q_val: '20' },
  { q_id: '1000618', q_val: '10' },
]);
rows(q_funcopen, [{ q_id: 12003, q_title: say('Previews', 'Просмотр'), q_needlv: 1, q_ui_type: -1 }]);

// The ranges meet without overlap: 600 still costs 20, and 601 costs 50. Move both bounds
// together, or some time falls in no range or in two.
rows(q_world_boss_renprice, [
  { q_id: 1, q_timeMin: 1, q_timeMax: 600, q_price: 20 },
  { q_id: 2, q_timeMin: 601, q_timeMax: 86_400, q_price: 50 },
]);
