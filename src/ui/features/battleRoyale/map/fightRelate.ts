/*
 * Keeps one module-wide list of fights and joins the pieces that arrive separately. Each add
 * method looks for an entry with the same attacker and target and creates one if there is none, so
 * the pieces may come in different orders. Returning troops are matched by tiles instead of ids.
 * Removal takes an entry out of the list and empties it, which tells code still holding it that
 * the fight is over.
 */
import { sameTile, type Tile } from '../../../../data/config/battleRoyale/rules';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import type { BRRecordBean, NotifyFightResultMsg } from '../../../../protocol/battleRoyale';
import type { EffectAnim } from './mapAnims';
import type { MapTroop } from './mapTroop';
import { MapUtils, NOWHERE } from './mapUtils';
import type { MiningTask } from './miningTask';

/**
 * Removal replaces this array instead of changing it, so a loop over the old one is not disturbed.
 */
let list: FightRelate[] = [];

/** Gathers what belongs to one of the player's fights: its result, its record and its troop come each by itself. */
export class FightRelate {
  result?: NotifyFightResultMsg;
  mining?: MiningTask;
  record?: BRRecordBean;
  /** The one that returns from it. */
  troop?: MapTroop;
  /** Loops while the fight is replayed. */
  effect?: EffectAnim;
  from = NOWHERE;
  target = NOWHERE;
  /** Its outcome has been shown, so a troop that sets out from there later has nothing to wait for. */
  isTold = false;
  readonly serverTime = GameUtils.ServerTime;

  static find(recordId: bigint): FightRelate | undefined {
    return list.find(entry => entry.record?.id === recordId);
  }

  /**
   * Which ids are compared depends on what the entry already holds: the result comes first, then
   * the mining, then the record. A mining entry stands for the player's own castle, so another
   * attacker never matches it.
   */
  static find2(attackerId: bigint, targetId: bigint): FightRelate | undefined {
    return list.find(({ result, mining, record }) => {
      if (result) return result.attackCastleId === attackerId && result.beenAttackId === targetId;
      if (mining) return MapUtils.isMyCastleId(attackerId) && mining.mineId === targetId;
      return record?.afacade.roleId === attackerId && record.targetId === targetId;
    });
  }

  static find3(from: Tile, target: Tile): FightRelate | undefined {
    return list.find(entry => {
      if (entry.result) return sameTile(entry.from, from) && sameTile(entry.target, target);
      const march = entry.troop?.asset.troopBean;
      return !!march && sameTile(march.beginPoint, from) && sameTile(march.targetPoint, target);
    });
  }

  static addWithRecord(record: BRRecordBean): FightRelate {
    return Object.assign(entryOf(record.afacade.roleId, record.targetId), { record });
  }

  static addWithResult(result: NotifyFightResultMsg): FightRelate {
    const { attackCastleId, beenAttackId } = result;
    const [from, target] = [MapUtils.getTargetPos(attackCastleId), MapUtils.getTargetPos(beenAttackId)];
    // The tiles are kept as they are now, for the later match with a troop. Resetting isTold
    // matters when an entry is reused, or the new fight would count as already shown.
    return Object.assign(entryOf(attackCastleId, beenAttackId), { result, from, target, isTold: false });
  }

  static addWithMining(mining: MiningTask): FightRelate {
    return Object.assign(entryOf(MapUtils.getMyCastleId(), mining.mineId), { mining });
  }

  /** Whether a returning troop comes from a fight that is still shown. */
  static bindWithTroop(troop: MapTroop): boolean {
    const { targetPoint, beginPoint } = troop.asset.troopBean;
    // The way home is the fight's way reversed. A fight from (3, 4) against (10, 12) sends back a
    // troop that begins at (10, 12) and heads for (3, 4), so the two points are swapped for the
    // search.
    const entry = FightRelate.find3(targetPoint, beginPoint);
    if (!entry || entry.isTold) return false;
    entry.troop = troop;
    return true;
  }

  static isRelateWithMe({ attackCastleId, beenAttackId, defendCastles }: NotifyFightResultMsg): boolean {
    // Defenders are included, so a player whose castle merely helps is concerned too.
    return [attackCastleId, beenAttackId, ...defendCastles].some(MapUtils.isMyCastleId);
  }

  static remove(entry: FightRelate, onRemoved?: (entry: FightRelate) => void): void {
    if (!list.includes(entry)) return;
    list = list.filter(other => other !== entry);
    // Runs before the fields are emptied, because callers use it to stop the effect that the entry
    // still holds.
    onRemoved?.(entry);
    entry.result = entry.mining = entry.record = entry.troop = entry.effect = undefined;
  }

  /** Those whose troop still marches stay. */
  static removeAllSafe(onRemoved?: (entry: FightRelate) => void): void {
    for (const entry of list.toReversed())
      if (!entry.troop || entry.troop.endTime < GameUtils.ServerTime) FightRelate.remove(entry, onRemoved);
  }

  static removeAll(onRemoved?: (entry: FightRelate) => void): void {
    // Each removal assigns a new list, while this loop goes on over the one it started with.
    for (const entry of list) FightRelate.remove(entry, onRemoved);
  }
}

/**
 * Returns an existing entry for the pair, or appends an empty one for the caller to fill.
 */
function entryOf(attackerId: bigint, targetId: bigint): FightRelate {
  const known = FightRelate.find2(attackerId, targetId);
  if (known) return known;
  const entry = new FightRelate();
  list.push(entry);
  return entry;
}
