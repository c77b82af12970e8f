import { q_sgl_zone_drop } from '../../../src/data/config/copies/dropOutManager';
import { monstersOf } from '../../../src/data/config/copyAllProtoManager';
import { q_lvattr_base, q_monster_model, q_sglzone_mon_factor } from '../../../src/data/config/monsterTables';
import { q_sglzone_cfg } from '../../../src/data/config/zoneTables';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import { EndStatus, toDynamicInfos } from '../../../src/data/zoneFights/endPanels';
import { numberPairs } from '../../../src/framework/utils/text';
import {
  BaseEndPanelStatus,
  EndPanelItemsGods,
  ResEndPanelItemsGodsMsg,
} from '../../../src/protocol/zoneFight';
import { SglZoneAwardItem } from '../../../src/protocol/zoneRecords';
import { DIAMONDS } from '../../content/items';
import type { Facts } from '../fights';
import type { Turn } from '../handlers';
import { readyTroop } from '../heroes';
import type { Player } from '../player';
import { type Goods, give, pay } from '../wallet';
import type { World } from '../world';

// What all shared bosses have in common.

/** By the player's id. */
export type Damages = Record<string, number>;

const WHOLE = 10_000;

export function ranked(world: World, damages: Damages): { player: Player; damage: number }[] {
  return Object.entries(damages)
    .flatMap(([id, damage]) => {
      const player = world.findPlayer(BigInt(id));
      return player ? { player, damage } : [];
    })
    .sort((a, b) => b.damage - a.damage);
}

/** What those who don't play have done, each less than the one before. */
export const othersDamage = (ids: readonly bigint[], most: number): Damages =>
  Object.fromEntries(ids.map((id, i) => [String(id), Math.floor(most * 0.85 ** i)]));

export function bossOf(group: number, level: number, factor: number) {
  const [model] = monstersOf(group);
  const own =
    ((q_lvattr_base.get(level)?.q_maxhp ?? 0) * (q_monster_model.get(model)?.q_r_maxhp ?? 0)) / WHOLE;
  return {
    model,
    level,
    factor,
    maxHp: Math.floor((own * (q_sglzone_mon_factor.get(factor)?.q_r_maxhp ?? 0)) / WHOLE),
  };
}

/** The troop against bosses whose health is shown, or hidden. */
export function bossTroops(turn: Turn, kind: 'boss' | 'unknownBoss'): number[] {
  return [readyTroop(turn, TroopGroup[kind][0])];
}

/** Each further entry of a day has its own price; the last one holds from then on. */
export function payForEntries(turn: Turn, zone: number, bought: number, count: number): boolean {
  const prices = q_sglzone_cfg.get(zone)!.q_buycost.split(';').map(Number);
  const each = Array.from({ length: count }, (_, i) => prices[Math.min(bought + i, prices.length - 1)]);
  return pay(turn, `${DIAMONDS},${each.reduce((sum, price) => sum + price)}`);
}

export const goodsOf = (dropId: number): Goods => q_sgl_zone_drop.get(dropId)?.q_show ?? '';

/** The last result of each player. */
const results = new WeakMap<Player, ResEndPanelItemsGodsMsg>();

/** For a client that tells the end of a fight again, as the line broke before the result came. */
export function showResultAgain({ player, send }: Turn, zoneModelId: number): void {
  const result = results.get(player);
  if (result?.panelInfo.endStatus.zoneModelId === zoneModelId) send(result);
}

/** Hands a fight's reward over and shows it, each kind of thing once. */
export function showResult(
  turn: Turn,
  zoneModelId: number,
  reward: Goods,
  facts: Facts,
  status: number = EndStatus.won,
): void {
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg });
  const sums = new Map<number, number>();
  for (const [id, count] of numberPairs(reward)) sums.set(id, (sums.get(id) ?? 0) + count);
  const awards = [...sums].map(([itemModelId, num]) => new SglZoneAwardItem({ itemModelId, num }));
  const panelInfo = new EndPanelItemsGods({
    endStatus: new BaseEndPanelStatus({ status, zoneModelId }),
    awards,
  });
  const result = new ResEndPanelItemsGodsMsg({ panelInfo, dynamicInfos: toDynamicInfos(facts) });
  results.set(turn.player, result);
  turn.send(result);
}
