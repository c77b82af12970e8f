import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { q_getways_desc } from '../../src/data/config/modeTextTables';
import { q_shop } from '../../src/data/config/shopProtoManager';
import { rows, rowsOf } from './content';
import { say } from './say';

// Where players find what they lack: items name these places by their numbers.

export const ways = {
  shop: 1,
  campaign: 2,
  summon: 3,
  tasks: 4,
  diamonds: 5,
  calendar: 6,
  vip: 7,
  story: 8,
  stages: 9,
} as const;

/** The function behind each, its text and its picture. */
const places: Readonly<Record<keyof typeof ways, readonly [functionId: number, text: string, icon: string]>> =
  {
    shop: [120, say('The shop has some', 'Есть в лавке'), 'coins'],
    campaign: [110, say('Enemies of the campaign drop it', 'Бывает у врагов в походе'), 'zjm_icon_guajidw'],
    summon: [
      101,
      say('Sometimes it comes with a summoning', 'Иногда приходит с призывом'),
      'zjm_icon_baozang',
    ],
    tasks: [230, say('A reward for daily tasks', 'Награда за ежедневные задания'), 'zjm_icon_huoyuedu'],
    diamonds: [127, say('Buy diamonds', 'Купить алмазы'), 'zjm_icon_chongzhitb'],
    calendar: [1876, say('A gift for signing in', 'Подарок в календаре'), 'zjm_icon_fuli3'],
    vip: [116, say('See what VIPs get', 'Что получают VIP'), 'zjm_icon_vip'],
    story: [4001, say('The reward of "Your story"', 'Награда за задания главы'), 'zjm_icon_customs'],
    stages: [4002, say('A reward for passed stages', 'Награда за пройденные этапы'), 'zjm_icon_guajidw'],
  };

const all = Object.entries(places).map(
  ([name, place]) => [ways[name as keyof typeof ways], ...place] as const,
);

rows(
  q_getways,
  all.map(([q_id, functionId, , q_Icon]) => ({ q_id, q_typeId: String(functionId), q_descid: q_id, q_Icon })),
);
rows(
  q_getways_desc,
  all.map(([q_id, , q_desc]) => ({ q_id, q_desc })),
);
/** Each shop has a way of its own, by its number. */
export const FIRST_SHOP_WAY = 8000;
/** Its boxes hold what no shop sells by the piece. */
const MARKET = 1;
/** To the shop that sells an item. Ask when every shop has its goods. */
export function wayToBuy(itemId: number): number {
  const goods = rowsOf(q_shop).find(row => row.q_item_id === itemId);
  return FIRST_SHOP_WAY + Number(goods?.q_type ?? MARKET);
}

/** The ways to a higher VIP level. */
rows(q_globalcfg, [{ q_id: '1001800', q_val: `${ways.diamonds}|${ways.vip}` }]);
