/*
 * Holds the unlocked constellations by model id and works out from them what the player can do
 * next. A record's presence means unlocked; its level, stage and god then decide whether it can be
 * upgraded, breached or contracted, with costs taken from the tables. The red point joins these
 * checks with the one for unlocking.
 */
import type { ConstellationBean } from '../../../protocol/constellation';
import { ConstellationProtoMgr } from '../../config/holyLand/constellationProtoMgr';
import { GodDataCtrl } from '../../gods/godDataCtrl';

const tables = ConstellationProtoMgr.Instance;

/** The constellations that the player has unlocked. */
export class ConstellationInfo {
  static readonly UPDATE_CONSTELLATION_INFO = 'UPDATE_CONSTELLATION_INFO';

  private readonly records = new Map<number, ConstellationBean>();

  get hasAny(): boolean {
    return this.records.size > 0;
  }

  getInfo(id: number): ConstellationBean | undefined {
    return this.records.get(id);
  }

  isUnlock(id: number): boolean {
    return this.records.has(id);
  }

  isCanAct(id: number): boolean {
    return !this.isUnlock(id) && tables.getUnlockCostInfo(id).isEnough();
  }

  isUpgrade(id: number): boolean {
    const sign = this.getInfo(id);
    // At a break level the stage has to rise first, so this check and `isCanBreach` are never true
    // together.
    if (!sign || tables.isMaxLevel(sign.level) || tables.isBreak(sign.stage, sign.level)) return false;
    return tables.getUpgradeCostInfo(id, sign.level).isEnough();
  }

  isCanBreach(id: number): boolean {
    const sign = this.getInfo(id);
    return !!sign && tables.isBreak(sign.stage, sign.level) && tables.getBreakCostInfo(sign.stage).isEnough();
  }

  /** Whether its place is empty while some god is free for it. */
  isCanContract(id: number): boolean {
    const sign = this.getInfo(id);
    return !!sign && !sign.godId && GodDataCtrl.Instance.GodPicInfos.some(god => !this.isOnOther(god.godId));
  }

  isOnOther(godId: bigint): boolean {
    // Without this guard a god id of 0n would match each constellation that has no god.
    return !!godId && [...this.records.values()].some(sign => sign.godId === godId);
  }

  getConstellationRp(id: number): boolean {
    return this.isCanAct(id) || this.isUpgrade(id) || this.isCanBreach(id) || this.isCanContract(id);
  }

  // What the node writes.

  setInfos(signs: readonly ConstellationBean[]): void {
    // The list replaces what was held, so a constellation missing from it counts as locked again.
    this.records.clear();
    for (const sign of signs) this.setInfo(sign);
  }

  setInfo(sign: ConstellationBean): void {
    this.records.set(sign.modelId, sign);
  }
}
