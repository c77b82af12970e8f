/*
 * Sets up the mines: the goods they yield, their rules and levels, a card that speeds them up, and
 * their prompts and labels. It all happens on import, through calls that fill tables. The rules,
 * the card's number and the prompt numbers are exported, so that other code can work with the
 * values the client reads from its tables.
 */
import { q_mine_level, q_mine_main } from '../../src/data/config/copies/mineProtoMgr';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { levelOfFunction } from './functions';
import { items } from './items';
import { privilege } from './products';
import { say } from './say';
import { texts } from './texts';

/**
 * One description serves all four goods.
 */
const about = say(
  'Comes from the mines. The legion is glad of it.',
  'Добывается в шахте. Пригодится легиону.',
);
items({
  1500450100: { name: say('Copper ore', 'Медная руда'), icon: 'ore-orange', quality: 1, about },
  1500450110: { name: say('Silver bar', 'Слиток серебра'), icon: 'ingot-silver', quality: 2, about },
  1500450120: { name: say('Jade', 'Нефрит'), icon: 'gem-green', quality: 3, about },
  1500450130: { name: say('Amethyst', 'Аметист'), icon: 'crystal-violet', quality: 4, about },
});

/**
 * Exported as well as written to the table, so a change here reaches both the client's row and
 * whoever imports the object.
 */
export const mineRules = {
  q_id: 1,
  q_mine_price: 20,
  q_mine_Refresh: 5,
  q_stolenmine_Times: 2,
  q_stealmine_Times: 5,
  q_mining_Num: 8,
  q_fast_Upgrade: 2,
  q_fast_Re: 1,
};
rows(q_mine_main, [mineRules]);

/**
 * The row count and the end of the experience curve both hang on this number.
 */
const LEVELS = 10;
// Level 1 needs 40 experience and level 9 needs 360; level 10 has 0, as no level follows it. Each
// profit grows by a fifth of its first value per level, so the four keep their proportions:
// q_profit1 runs from 60 to 168 and q_profit4 from 15 to 42, both 2.8 times the start. q_steal_Num
// rises from 3 to 12.
rows(
  q_mine_level,
  Array.from({ length: LEVELS }, (_, i) => ({
    q_id: i + 1,
    q_exp: i + 1 < LEVELS ? 40 * (i + 1) : 0,
    q_profit1: 60 + 12 * i,
    q_profit2: 40 + 8 * i,
    q_profit3: 25 + 5 * i,
    q_profit4: 15 + 3 * i,
    q_steal_Num: 3 + i,
  })),
);

export const MINER_CARD = 1006;
/**
 * Used twice, for the card itself and as text 743, so the two descriptions cannot drift apart.
 */
const cardGives = say(
  "Its holder's mines are ready in half the time.",
  'С этой картой шахты работают вдвое быстрее.',
);
// The reward is 200 of the copper ore defined above, named by its item number. The limit is looked
// up from function 1491 rather than written out, so it follows that function's level.
privilege(cardGives, {
  q_id: MINER_CARD,
  q_name: say("Miner's card", 'Карта шахтёра'),
  q_reward: '1500450100,200',
  q_type: 2,
  q_consume: '-2,300',
  q_buying_cycle: 30,
  q_limit: levelOfFunction(1491),
  q_icon: 'welfare_hammer',
});

export const minePrompts = {
  notReady: 220001,
  topLevel: 220002,
  noHarvests: 220003,
  robbedBare: 220004,
  noThefts: 220005,
  nothingToTake: 220006,
  taken: 220007,
} as const;

/**
 * Typed by the keys of minePrompts: a prompt number without a text, or a text without a number,
 * fails to compile.
 */
const promptTexts: Record<keyof typeof minePrompts, string> = {
  notReady: say('The miners are still digging.', 'Шахтёры ещё копают.'),
  topLevel: say('The mines are at their highest level.', 'У шахты наивысший уровень.'),
  noHarvests: say('No harvests are left today. You can buy more.', 'Сборов не осталось. Можно купить ещё.'),
  robbedBare: say('This mine has been robbed often enough.', 'Эту шахту уже обобрали.'),
  noThefts: say('No raids are left. Wait for the next one.', 'Набегов не осталось. Подождите.'),
  nothingToTake: say('There is nothing more for you to take.', 'Больше здесь взять нечего.'),
  taken: say('You got away with {0}.', 'Вы унесли: {0}.'),
};
// Joins numbers and texts by their shared key, so `taken` becomes row 220007, whose {0} awaits the
// loot.
rows(
  q_prompt_def,
  Object.entries(minePrompts).map(([name, q_id]) => ({
    q_id,
    q_text: promptTexts[name as keyof typeof minePrompts],
  })),
);

// Placeholders go by number, not by order of appearance: in 118011 the Russian puts the level {2}
// first. Both languages must keep the same meaning for each number.
texts({
  742: say("Miner's card: {0}", 'Карта шахтёра: {0}'),
  743: cardGives,
  744: say('Privilege', 'Бонус'),
  118001: say('My mines', 'Ваши шахты'),
  118002: say('Yield {0}', 'Добыча {0}'),
  118003: say('Digging', 'Копают'),
  118004: say('Raids', 'Набеги'),
  118005: say('Harvests', 'Сборы'),
  118006: say('Rob', 'Ограбить'),
  118008: say('Other mines', 'Чужие шахты'),
  118009: say('Mine level {0}', 'Шахта ур. {0}'),
  118011: say('{0}{1}has raised the mines to level {2}.', 'Уровень шахты {2} у игрока{0}{1}'),
  118012: say('{0}{1}has robbed you.', 'Вашу шахту ограбили:{0}{1}'),
  118014: say('Raise the mines by one level for {0}?', 'Поднять уровень шахты за {0}?'),
  118015: say('Among the miners', 'У шахтёров'),
  118016: say('In my mines', 'В ваших шахтах'),
  118017: say('More harvests', 'Ещё сборы'),
  118018: say('Mines', 'Шахта'),
  118021: say('Nothing has happened yet.', 'Пока ничего не случилось.'),
  118022: say('Nobody has robbed you.', 'Вас никто не грабил.'),
  118024: say('Rob all', 'Ограбить все'),
  118026: say('Finish the digging in all mines for {0}?', 'Закончить работу во всех шахтах за {0}?'),
  118106: say('A rich vein! The harvest is doubled.', 'Богатая жила! Добыча удвоена.'),
  118107: say('The mines yield more from now on.', 'Теперь шахты дают больше.'),
  118108: say('{0} a harvest', '{0} за сбор'),
});
