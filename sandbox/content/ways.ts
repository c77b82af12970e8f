import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { q_getways_desc } from '../../src/data/config/modeTextTables';
import { q_shop, q_shop_rule } from '../../src/data/config/shopProtoManager';
import { rows, rowsOf } from './content';
import { say } from './say';

// Where players find what they lack: items name these places by their numbers.

export const ways = {
  shop: 1,
  campaign: 2,
  tasks: 4,
  diamonds: 5,
  calendar: 6,
  vip: 7,
  story: 8,
  stages: 9,
  market: 10,
  stoneDungeon: 11,
  gemDungeon: 12,
  gearDungeon: 13,
  luckyChest: 14,
  /** Under this number clients know it as the way to an artifact. */
  smithsBag: 7176,
  fairgroundBox: 16,
  jewelBox: 17,
  armSummon: 18,
  dragonSummon: 19,
  forge: 20,
} as const;
type Way = keyof typeof ways;

const summoning = [
  say('Sometimes it comes with a summoning', 'Иногда приходит с призывом'),
  'zjm_icon_baozang',
] as const;
const dungeon = [say('A daily dungeon brings it', 'Добыча с вылазок'), 'zjm_icon_dungeons'] as const;
/** The function behind each, its text and its picture. */
const places: Partial<Record<Way, readonly [functionId: number, text: string, icon: string]>> = {
  shop: [120, say('The shop has some', 'Есть в лавке'), 'coins'],
  campaign: [110, say('Enemies of the campaign drop it', 'Бывает у врагов в походе'), 'zjm_icon_guajidw'],
  armSummon: [168, ...summoning],
  dragonSummon: [6005, ...summoning],
  tasks: [230, say('A reward for daily tasks', 'Награда за ежедневные задания'), 'zjm_icon_huoyuedu'],
  diamonds: [127, say('Buy diamonds', 'Купить алмазы'), 'zjm_icon_chongzhitb'],
  calendar: [1876, say('A gift for signing in', 'Подарок в календаре'), 'zjm_icon_fuli3'],
  vip: [116, say('See what VIPs get', 'Что получают VIP'), 'zjm_icon_vip'],
  story: [4001, say('The reward of "Your story"', 'Награда за задания главы'), 'zjm_icon_customs'],
  stages: [4002, say('A reward for passed stages', 'Награда за пройденные этапы'), 'zjm_icon_guajidw'],
  market: [120, say('The Market has it on some days', 'Иногда бывает в лавке'), 'coins'],
  stoneDungeon: [154, ...dungeon],
  gemDungeon: [150, ...dungeon],
  gearDungeon: [172, ...dungeon],
  forge: [170, say('Made of three weaker ones', 'Собирается из трёх попроще'), 'hammer'],
};
/** What no shop sells by itself lies in a box that one sells. */
const boxes: Partial<Record<Way, readonly [box: number, text: string]>> = {
  luckyChest: [1500471001, say('Lucky chests may hold it', 'Бывает в сундуке удачи')],
  jewelBox: [1500471002, say('Jewel boxes may hold it', 'Бывает в шкатулке')],
  smithsBag: [1500471003, say("Choose it from a Smith's bag", 'Можно выбрать из сумки кузнеца')],
  fairgroundBox: [1500471005, say('A prize of the Fairground box', 'Приз ярмарочного ящика')],
};

const byNumber = <Place>(all: Partial<Record<Way, Place>>) =>
  Object.entries<Place>(all as Record<Way, Place>).map(
    ([name, place]) => [ways[name as Way], place] as const,
  );
rows(q_getways, [
  ...byNumber(places).map(([q_id, [functionId, , q_Icon]]) => ({
    q_id,
    q_typeId: String(functionId),
    q_descid: q_id,
    q_Icon,
  })),
  ...byNumber(boxes).map(([q_id, [box]]) => ({
    q_id,
    get q_typeId() {
      return shopOf(box);
    },
    q_descid: q_id,
    q_Icon: 'coins',
  })),
]);
rows(
  q_getways_desc,
  [...byNumber(places), ...byNumber(boxes)].map(([q_id, [, q_desc]]) => ({ q_id, q_desc })),
);

/** Each shop has a way of its own, by its number. */
export const FIRST_SHOP_WAY = 8000;
/**
 * To the shop that has an item on every day: some show a few of their goods, of which only the first is always there. Ask
 * when every shop has its goods.
 */
export function wayToBuy(itemId: number): number {
  const changing = rowsOf(q_shop_rule).flatMap(shop => (shop.q_dynamic_shop ? [shop.q_id] : []));
  const goods = rowsOf(q_shop).find(
    ({ q_item_id, q_order, q_type }) => q_item_id === itemId && (q_order === 0 || !changing.includes(q_type)),
  );
  if (!goods) throw new Error(`no shop has item ${itemId} on every day`);
  return FIRST_SHOP_WAY + Number(goods.q_type);
}

/** The link to that shop. */
export const shopOf = (itemId: number) =>
  String(rowsOf(q_getways).find(way => way.q_id === wayToBuy(itemId))?.q_typeId);

/** The ways to a higher VIP level. */
rows(q_globalcfg, [{ q_id: '1001800', q_val: `${ways.diamonds}|${ways.vip}` }]);
