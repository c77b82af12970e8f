import { HOUR_SECONDS } from '../../framework/utils/durations';
import { GetNumArray, numberPairs } from '../../framework/utils/text';
import { q_expedition_stage, type Stage } from './campaignTables';
import { CRYSTAL, EXPEDITION_SCROLLS, EXPERIENCE, GOLD } from './currencies';
import { GlobalProto, q_globalcfg } from './globalProto';
import { type Item, ItemType } from './itemTables';
import { WHOLE } from './shares';
import { q_vip } from './vipProtoManager';

const STEPPING_STONE = 1500450020;
/** Global values. */
const SECONDS_OF_A_TICK = 1000617;
const STONES_OF_AN_HOUR = 1000618;
/** The currencies in the order in which they are shown, with their column of a stage's row. Stones come last. */
const COLUMNS: ReadonlyMap<number, keyof Stage> = new Map([
  [GOLD, 'q_hookGold'],
  [EXPERIENCE, 'q_hookExp'],
  [CRYSTAL, 'q_hookGodExp'],
  [EXPEDITION_SCROLLS, 'q_hookFarWar'],
] as const);
const ORDER: readonly number[] = [...COLUMNS.keys(), STEPPING_STONE];

export type Income = readonly [itemId: number, amount: number];

/** What so many cards of idle time bring to a player of this VIP level on his stage. */
export function idleIncome(
  card: Item,
  count: number,
  { stageId, vipLv }: { stageId: number; vipLv: number },
): Income[] {
  if (card.q_type !== ItemType.idleIncome) return [];
  const bonus = vipBonus(vipLv);
  return numberPairs(card.q_property)
    .filter(([id]) => ORDER.includes(id))
    .sort(([a], [b]) => ORDER.indexOf(a) - ORDER.indexOf(b))
    .map(([id, withBonus]) => {
      const amount = earnedIn(card.q_get_term, id, stageId) * count;
      return [id, Math.floor(withBonus ? amount * bonus : amount)];
    });
}

/** How much of a currency the idle fight earns in a minute, for a player of this VIP level. */
export function earnedInMinute(currency: number, stageId: number, vipLv: number): number {
  const bonus = currency === EXPEDITION_SCROLLS ? 1 : vipBonus(vipLv);
  return Math.floor((60 * bonus * earnedInTick(currency, stageId)) / secondsOfTick());
}

/** What a VIP level makes of each coin that the idle fight earns. */
export const vipBonus = (vipLv: number): number => 1 + (q_vip.find(vipLv)?.q_hook_pro ?? 0) / WHOLE;

function earnedIn(seconds: number, id: number, stageId: number): number {
  if (id === STEPPING_STONE)
    return (seconds / HOUR_SECONDS) * (GetNumArray(q_globalcfg.find(STONES_OF_AN_HOUR)?.q_val)[0] ?? 0);
  return ticksIn(seconds) * earnedInTick(id, stageId);
}

function earnedInTick(currency: number, stageId: number): number {
  const column = COLUMNS.get(currency);
  return Number((column && q_expedition_stage.find(stageId)?.[column]) ?? 0);
}

/** How often the idle fight earns in so many seconds. */
export const ticksIn = (seconds: number) => seconds / secondsOfTick();
const secondsOfTick = () => GlobalProto.Instance.getValueByNumber(SECONDS_OF_A_TICK) || 1;
