/*
 * Sets up every pass from one table of orders. As the module loads, a loop gives each order its
 * opening level, its levels with rewards, its products to buy and its help page. Most orders count
 * points; the campaign and the abyss go by stages instead, split into pages, and each page is a
 * product of its own. The exported functions answer from the same table, so rows and callers agree
 * on pages, products and fights.
 */
import type { CopyFlag } from '../../src/data/config/copyTypeName';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_recharge } from '../../src/data/config/moneyTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { OrderKey, orderLevels, q_secret_order } from '../../src/data/config/secretOrderMgr';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { levelOfFunction } from './functions';
import { inRussian, say } from './say';
import { texts } from './texts';
import { zoneName } from './zones';

/**
 * Taken from OrderKey, so a key added there doesn't compile until orders has an entry for it.
 */
export type OrderName = keyof typeof OrderKey;

/** Title, a thing for its icon, the player's level that opens it, the number of its help, and the fights that count. */
const orders: Readonly<
  Record<
    OrderName,
    readonly [title: string, icon: string, level: number, help: number, ...fights: readonly CopyFlag[]]
  >
> = {
  god: [say('Hero pass', 'Пропуск героев'), 'helmet', 15, 73],
  starZone: [say('Star tower pass', 'Пропуск башни'), 'star', levelOfFunction(158), 74, 'copyStar'],
  expedition: [say('Campaign pass', 'Пропуск похода'), 'map', 15, 75],
  abyss: [say('Abyss pass', 'Пропуск бездны'), 'rune', 15, 76],
  devil: [say('Devil pass', 'Пропуск демонов'), 'lantern', 20, 93, 'copyLowBefall', 'copyHighBefall'],
  sail: [say('Voyage pass', 'Пропуск плавания'), 'fish', 20, 94, 'sailRob', 'sailBoss'],
  dungeon: [say('Dungeon pass', 'Пропуск глубин'), 'key', 20, 95, 'copyDga'],
  guild: [say('Guild pass', 'Пропуск гильдии'), 'flag', 20, 96, 'copyGuild2'],
  troy: [say('Cross arena pass', 'Пропуск арены'), 'swords', 20, 97, 'troyWar'],
  ladder: [say('Ladder pass', 'Пропуск лестницы'), 'cup', 20, 98, 'ladderWar'],
  starMaze: [say('Star maze pass', 'Пропуск лабиринта'), 'moon', 20, 99, 'starsMaze'],
  superRank: [say('Masters’ pass', 'Пропуск мастеров'), 'crown', 20, 108, 'superWar'],
};
export const orderNames = Object.keys(orders) as OrderName[];

/** What the levels need, page by page, in the orders that go by stages. */
const stagesOf: Partial<Record<OrderName, readonly (readonly number[])[]>> = {
  expedition: [
    [10003, 10006, 10010, 20005, 20010],
    [30005, 30010, 40005, 40010],
    [50003, 50006, 50010],
  ],
  abyss: [
    [2, 5, 10, 15, 20],
    [25, 30, 35, 40],
    [45, 50, 60],
  ],
};
/**
 * The gaps widen by 10 each time, from 20 up to 80. At 10 points a fight the first level takes one
 * fight and the last 36.
 */
const SCORES = [10, 30, 60, 100, 150, 210, 280, 360];
export const POINTS_OF_FIGHT = 10;
const SCROLL = 1500450201;
const FINE_SCROLL = 1500450202;
const PAY_TYPE = 55;
const CENTS = 999;

export const titleOf = (name: OrderName): string => orders[name][0];
/**
 * Skips the four fixed places and keeps the rest; an order without fights gives an empty list.
 */
export function fightsOf(name: OrderName): readonly CopyFlag[] {
  const [, , , , ...fights] = orders[name];
  return fights;
}

/** What brings a player on in an order. The fights have the names that he reads above them. */
function wayOf(name: OrderName): string {
  // The three orders without fights are answered first, as the sentence at the end would have
  // nothing to list for them.
  if (name === 'god') return say('Each summon brings a point.', 'Каждый призыв приносит очко.');
  if (name === 'expedition')
    return say('The stages count that you have won in the campaign.', 'Считаются пройденные этапы похода.');
  if (name === 'abyss')
    return say('The floors count that you have passed in the abyss.', 'Считаются пройденные этажи бездны.');
  const fights = fightsOf(name).map(zoneName);
  // The names are put in before say sees the sentence, so each order registers a whole sentence of
  // its own. Each zone needs its Russian by now: join writes a missing one as nothing.
  return say(
    `Fights that bring ${POINTS_OF_FIGHT} points each: ${fights.join(', ')}.`,
    `Бои, которые приносят по ${POINTS_OF_FIGHT} очков: ${fights.map(inRussian).join(', ')}.`,
  );
}

/**
 * Pages count from 1 where an order goes by stages, so the campaign gives 1, 2, 3. All others have
 * the single page 0.
 */
export const pagesOf = (name: OrderName): number[] => stagesOf[name]?.map((_, i) => i + 1) ?? [0];
/**
 * Leaves two digits for the page: with a key of 7, page 2 would be 702 and an order without pages
 * 700.
 */
export const productOf = (name: OrderName, page: number): number => OrderKey[name] * 100 + page;

/**
 * Odd levels pay 10,000 of item -1 per level, even ones scrolls, so level / 2 stays whole. Level 3
 * gives 30,000, level 4 two scrolls; the paid side of level 4 gives 180 of item -2 and two fine
 * scrolls.
 */
const rewardsOf = (level: number) => ({
  q_normal_reward: level % 2 ? `-1,${level * 10_000}` : `${SCROLL},${level / 2}`,
  q_secret_reward: `-2,${100 + level * 20};${FINE_SCROLL},${Math.ceil(level / 3)}`,
});

for (const name of orderNames) {
  const [q_title, , q_needlv, help] = orders[name];
  const q_id = OrderKey[name];
  const products = pagesOf(name).map(page => productOf(name, page));
  // Twelve levels for the orders that go by stages, with q_page counted as in pagesOf; eight for
  // the others, from SCORES.
  const needs: readonly object[] =
    stagesOf[name]?.flatMap((page, i) => page.map(q_need_stage => ({ q_page: i + 1, q_need_stage }))) ??
    SCORES.map(q_need_num => ({ q_need_num }));
  const price = { q_cost: CENTS, q_cost_dollar: CENTS, q_cost_euro: CENTS };
  rows(q_funcopen, [{ q_id, q_title, q_needlv, q_ui_type: PageUIType.secretOrder }]);
  // Only the hero pass names an item as its cost; the others have 0.
  rows(q_secret_order, [{ q_id, q_pay_id: products.join(), q_cost_id: name === 'god' ? SCROLL : 0 }]);
  // Ids run on across pages, and the rewards with them: the campaign's second page starts at level
  // 6.
  rows(
    orderLevels[name],
    needs.map((need, i) => ({ q_id: i + 1, ...need, ...rewardsOf(i + 1) })),
  );
  rows(
    q_recharge,
    products.map(id => ({ q_id: id, q_type: PAY_TYPE, q_name: q_title, q_title, ...price })),
  );
  // Joined as text, not added. The ending 02 also keeps it apart from the shared page 80101.
  const ownHelp = `${q_id}02`;
  rows(q_help_main, [{ q_id: String(help), q_contents: `${ownHelp},80101` }]);
  rows(q_help_content, [{ q_id: ownHelp, q_title, q_content: wayOf(name) }]);
}

/** Their lines in the list of the welfare hub, among the ways to grow. */
export const orderEntries = orderNames.map(name => `${OrderKey[name]},welfare_${orders[name][1]},1,2,0`);

// One row for all orders: the help of each lists it behind its own page.
rows(q_help_content, [
  {
    q_id: '80101',
    q_title: say('Passes', 'Пропуска'),
    q_content: say(
      'Play the mode of a pass to reach its levels. Each pays a free reward, and more once the pass is unlocked. Passes with a clock begin anew when it runs out; what you have earned and not claimed comes by mail then.',
      'У каждого режима свой пропуск. Играйте, чтобы повышать его уровень: каждый уровень даёт бесплатную награду, а купленный пропуск — ещё одну. Пропуска с часами начинаются заново, когда время выйдет; незабранные награды придут по почте.',
    ),
  },
]);

// secret_order11 holds three titles, as many as the pages of each order that goes by stages.
texts({
  secret_order1: say('Unlock', 'Открыть'),
  secret_order4: say('Stage', 'Этап'),
  secret_order5: say('You have reached', 'Вы дошли до'),
  secret_order6: say('Floor', 'Этаж'),
  secret_order11: [
    say('First steps', 'Первые шаги'),
    say('Far afield', 'Дальний путь'),
    say('To the end', 'До конца'),
  ],
});
