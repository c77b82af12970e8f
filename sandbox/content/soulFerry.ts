/*
 * Describes the soul ferry, where players send ships with cargo and rob those of others. The list
 * of ships drives two tables: each ship's row names a drop, and the drop's row shows what a robber
 * gets from that ship. The cargo is worked out in one function, for the owner as a whole and for
 * the robber as a share. The zone, its limits, its prompts and its labels follow.
 */
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_ferry_ship, q_ferry_zone } from '../../src/data/config/voyage/ferryProtoManagers';
import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { BREAKTHROUGH_STONE, GOLD, HERO_EXPERIENCE } from './items';
import { Maps } from './maps';
import { say } from './say';
import { texts } from './texts';

export const FERRY_ZONE = 266;
/**
 * The drops take the numbers from here on, one for each ship. The ship rows and the drop rows both
 * count from it, and so they meet.
 */
const FIRST_DROP = 26600;

/**
 * The place in this list, counted from 1, is the ship's type. It sets the id, the texture, the
 * price of 20 to 80 and the worth of the cargo, so the order must run from the poorest to the
 * richest.
 */
const ships = [
  say('Reed boat', 'Чёлн'),
  say('Cutter', 'Парусник'),
  say('Night barge', 'Ночная барка'),
  say('Sun ship', 'Ладья солнца'),
];

/** What a ship carries; a grab wins a share. */
export const cargoOf = (type: number, share = 1) =>
  `${GOLD},${20000 * type * share};${HERO_EXPERIENCE},${4000 * type * share};${BREAKTHROUGH_STONE},${20 * type * share}`;
/**
 * A quarter keeps all amounts whole: ship 1 yields 5000 gold, 1000 experience and 5 stones, ship 4
 * four times as much. A finer share could put fractions into the string.
 */
export const GRABBED_SHARE = 0.25;

rows(
  q_ferry_ship,
  ships.map((q_name, i) => ({
    q_id: i + 1,
    q_name,
    q_texture: `linhun_chuan${i + 1}`,
    q_reward: FIRST_DROP + i,
    q_pay_up_dia: 20 * (i + 1),
  })),
);
// The share shown is the robber's, not the full cargo: for ship 2 that is 10000 gold out of 40000.
rows(
  q_sgl_zone_drop,
  ships.map((_, i) => ({ q_id: FIRST_DROP + i, q_show: cargoOf(i + 1, GRABBED_SHARE) })),
);
rows(q_ferry_zone, [
  {
    q_id: 1,
    q_ferry_cnt: 2,
    q_ferry_dia: 10,
    q_free_up_cnt: 1,
    q_pay_up_cnt: 3,
    q_rob_cnt: 3,
    q_free_fresh_cnt: 2,
    q_pay_fresh: '1,1000;3,2000;5,5000',
  },
]);
rows(q_sglzone_cfg, [
  { q_zoneid: FERRY_ZONE, q_zone_name: say('Soul ferry', 'Паром душ'), q_is_pvp: 1, q_fightmap: Maps.sea },
]);

rows(q_prompt_def, [
  { q_id: 103101, q_text: say('No more ferries leave today.', 'Сегодня паромов больше нет.') },
  { q_id: 103112, q_text: say('This ship can’t be upgraded again.', 'Этот корабль больше не улучшить.') },
  { q_id: 103115, q_text: say('There is no better ship.', 'Лучшего корабля нет.') },
]);

// The colour tags enclose {0}, the other player's name, in both languages. The text about days
// begins with a space because the number goes before it.
texts({
  227: say('You can win', 'Можно добыть'),
  269: say('Under way', 'В пути'),
  270: say('Ferries left', 'Паромы'),
  273: say('Upgrade', 'Улучшить'),
  274: say('Set sail', 'Отплыть'),
  275: say('Draw a ship', 'Взять корабль'),
  276: say('What the ferry brings', 'Что привезёт паром'),
  277: say('Grab a ship', 'Захват корабля'),
  278: say('Ferryman', 'Паромщик'),
  279: say('Grabs left', 'Захваты'),
  283: say('Grab', 'Захватить'),
  285: say('Records', 'Журнал'),
  289: say(' days ago', ' дн. назад'),
  290: say(
    '[color=#ffd97a]{0}[/color] has robbed your ship.',
    'Ваш корабль ограбил игрок [color=#ffd97a]{0}[/color].',
  ),
  291: say(
    'Your guards drove off [color=#ffd97a]{0}[/color].',
    'Ваша стража прогнала игрока [color=#ffd97a]{0}[/color].',
  ),
  292: say(
    'You have robbed the ship of [color=#ffd97a]{0}[/color].',
    'Вы ограбили корабль игрока [color=#ffd97a]{0}[/color].',
  ),
  293: say(
    'The guards of [color=#ffd97a]{0}[/color] drove you off.',
    'Вас прогнала стража игрока [color=#ffd97a]{0}[/color].',
  ),
  309: say('Trial of strength', 'Проба сил'),
  310: say('Your troop', 'Ваш отряд'),
  311: say('The enemy', 'Противник'),
  quickfight_1: say('Quick fight', 'Быстрый бой'),
});
