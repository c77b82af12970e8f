/*
 * Fills tables on import for the events' games of chance: the tokens that pay for a try, gems to
 * exchange, the functions of the altar's draws, help pages, prompts and texts. The ids are kept in
 * exported constants that also key the rows here, so an item or a draw has its number in one
 * place. Two small helpers give tokens and gems their common fields, and the help pages are
 * written once and then split over two tables.
 */
import { q_skin_debris } from '../../src/data/config/gods/godSkinProtoMgr';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { items } from './items';
import { say } from './say';
import { texts } from './texts';

/** What the games of activities are played for. */
export const Token = {
  wheel: 1500640001,
  reels: 1500640002,
  cards: 1500640003,
  darts: 1500640004,
  wish: 1500640005,
  miracle: 1500640006,
  limited: 1500500060,
} as const;
/** Diamonds for one in the shop, where only a lantern is cheaper, and for a try without one. */
export const TOKEN_PRICE = 60;
/**
 * These ids and those of the tokens are keys of one object below, where a repeated id would
 * silently replace the earlier item. A new one has to differ from both groups.
 */
export const Gem = { red: 1500640011, blue: 1500640012, green: 1500640013 } as const;
/** The functions that list the draws of the altar, and the one with a page of its own. */
export const DrawPanel = { ordinary: 7001, wish: 7003, miracle: 7004, limited: 7008 } as const;

const forOneTry = say('Pays for one try at its event.', 'Даёт одну попытку в событии.');
/**
 * Tokens differ only in icon, name and description; quality, use and the way to get them are the
 * same for all. The const assertion keeps 'shop' as that exact word in the type, where a plain
 * list would widen to any text.
 */
const token = (icon: string, name: string, about: string) =>
  ({ icon, name, about, use: forOneTry, quality: 4, ways: ['shop'] }) as const;
/**
 * The colour serves only to find the icon, so red becomes gem-red. Quality is passed in because it
 * differs: 5 for red, 3 for blue and 2 for green. Unlike tokens, gems name no way to get them.
 */
const gem = (color: string, quality: number, name: string) => ({
  icon: `gem-${color}`,
  quality,
  name,
  about: say('The jeweller of the fair takes it.', 'Его берёт ювелир на ярмарке.'),
  use: say('Is exchanged for prizes.', 'Меняется на призы.'),
});

items({
  [Token.wheel]: token(
    'ticket-gold',
    say('Wheel ticket', 'Билет колеса'),
    say('Spins the lucky wheel.', 'Крутит колесо удачи.'),
  ),
  [Token.reels]: token(
    'coin-blue',
    say('Reel token', 'Жетон'),
    say('Spins the five reels.', 'Крутит пять барабанов.'),
  ),
  [Token.cards]: token(
    'lantern',
    say('Lantern', 'Фонарик'),
    say('Shows what is under a card.', 'Покажет, что под картой.'),
  ),
  [Token.darts]: token('feather-red', say('Dart', 'Дротик'), say('Balloons fear it.', 'Гроза шариков.')),
  [Token.wish]: token(
    'star',
    say('Wishing star', 'Звезда желаний'),
    say('For the altar’s feasts.', 'Для праздничных призывов.'),
  ),
  [Token.miracle]: token(
    'moon',
    say('Miracle moon', 'Луна чудес'),
    say('For the miracle summon.', 'Для чудесного призыва.'),
  ),
  [Token.limited]: token(
    'scroll-pink',
    say('Comet scroll', 'Свиток кометы'),
    say('For the comet summon.', 'Для призыва кометы.'),
  ),
  [Gem.red]: gem('red', 5, say('Ember gem', 'Огненный самоцвет')),
  [Gem.blue]: gem('blue', 3, say('Tide gem', 'Морской самоцвет')),
  [Gem.green]: gem('green', 2, say('Moss gem', 'Лесной самоцвет')),
});

/** They stand above the free summons, and need what a newcomer doesn't have. */
const DRAWS_LEVEL = 15;
// The first three are panels within the altar's list and carry -1 in place of a page. Only the
// limited draw names a page of its own. All four open at the same level.
rows(q_funcopen, [
  {
    q_id: DrawPanel.ordinary,
    q_title: say('Feast summon', 'Призыв праздника'),
    q_needlv: DRAWS_LEVEL,
    q_ui_type: -1,
  },
  {
    q_id: DrawPanel.wish,
    q_title: say('Wish summon', 'Призыв по желанию'),
    q_needlv: DRAWS_LEVEL,
    q_ui_type: -1,
  },
  {
    q_id: DrawPanel.miracle,
    q_title: say('Miracle summon', 'Чудесный призыв'),
    q_needlv: DRAWS_LEVEL,
    q_ui_type: -1,
  },
  {
    q_id: DrawPanel.limited,
    q_title: say('Comet', 'Комета'),
    q_needlv: DRAWS_LEVEL,
    q_ui_type: PageUIType.limitDraw,
  },
]);

// Universal patches: the skins that they make are those that a skin can be turned into.
rows(q_skin_debris, [{ q_id: 239000001, q_needDebrisNum: 10, q_compondSkins: '8101,8102,8201,8401,8601' }]);

/**
 * By the id of the help, its title and then its content. The order matters, because the pair is
 * taken apart by position below.
 */
const helps = {
  111: [
    say('Hero transfer', 'Замена героя'),
    say(
      'Pick a legendary hero, choose who it is to become, and pay with a copy of that one. Level and stars stay.',
      'Выберите легендарного героя и того, кем он станет, и отдайте копию нового. Уровень и звёзды останутся.',
    ),
  ],
  112: [
    say('Skin transfer', 'Замена облика'),
    say(
      'All copies of a skin become another skin of the same quality that you don’t have yet.',
      'Все копии облика станут другим обликом того же качества, которого у вас ещё нет.',
    ),
  ],
  3103: [
    say('The card tower', 'Карточная башня'),
    say(
      'Choose the grand prize and let the cards be dealt. Each card costs lanterns. Under the grand prize lies the way to the next floor.',
      'Выберите главный приз и раздайте карты. За каждую карту платят фонариками. Под главным призом — путь на следующий этаж.',
    ),
  ],
};
// The main row only points to its content, by the help's id with 31 put before it as text: 111
// leads to 31111, and 3103 to 313103.
rows(
  q_help_main,
  Object.keys(helps).map(id => ({ q_id: id, q_contents: `31${id}` })),
);
// Builds the id in the same way as the rows above. If one of the two changed alone, the main rows
// would point to contents that don't exist.
rows(
  q_help_content,
  Object.entries(helps).map(([id, [q_title, q_content]]) => ({ q_id: `31${id}`, q_title, q_content })),
);

// The first prompt needs a value for {0}, the floor from which the choice is allowed; the others
// are complete as they stand.
rows(q_prompt_def, [
  { q_id: 180001, q_text: say('This can be chosen from floor {0} on.', 'Можно выбрать с этажа {0}.') },
  { q_id: 180002, q_text: say('None of these are left.', 'Таких больше нет.') },
  { q_id: 230001, q_text: say('Claim the target’s reward first.', 'Сначала заберите награду за цель.') },
  { q_id: 230002, q_text: say('Missed!', 'Мимо!') },
  { q_id: 230005, q_text: say('Answer every question first.', 'Сначала ответьте на все вопросы.') },
]);

// Braces with slashes hold the forms of a word that fit the number at that position. English has
// two, as in 1 ticket and 5 tickets; Russian needs three, as in 1 билет, 2 билета and 5 билетов. A
// new text with a number needs the full set for its language.
texts({
  '102172': say('Skip', 'Быстрее'),
  '102178': say(
    'Spend {0} wheel {0/ticket/tickets} to spin the wheel?',
    'Потратить {0} {0/билет/билета/билетов} и покрутить колесо?',
  ),
  '3102': say('Choose a hero', 'Выбор героя'),
  '3103': say(
    'Pieces of this hero become the grand prize of the reels.',
    'Осколки этого героя станут главным призом барабанов.',
  ),
  forest_adventure1: say('The grand prize', 'Главный приз'),
  forest_adventure2: say('It lies under one card of this floor.', 'Он лежит под одной из карт этого этажа.'),
  forest_adventure3: say('Higher floors offer more', 'Чем выше этаж, тем больше выбор'),
  forest_adventure4: say(
    'Cards are left on this floor. Go up all the same?',
    'На этаже остались карты. Всё равно подняться?',
  ),
  '203001': say('Choose what the skin is to become.', 'Выберите новый облик.'),
  '203002': say('Change this skin? The old one will be gone.', 'Заменить облик? Прежний пропадёт.'),
  miracle_summon1: say('Miracles', 'Чудеса'),
  miracle_summon2: say(
    'Summons fill the box. Claim it before the event ends.',
    'Призывы наполняют ящик. Заберите его до конца события.',
  ),
  miracle_summon3: say('Paid in diamonds', 'За алмазы'),
});
