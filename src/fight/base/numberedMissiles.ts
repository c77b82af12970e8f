/*
 * Keeps two kinds of missiles in separate lists and hands out numbers for each kind from its own
 * counter.
 */
import type { FlyItemRandomPath } from '../missiles/flyItemRandomPath';
import type { FlyItemLockTarget } from '../missiles/homingItems';

/** The missiles that records address by number. */
export class NumberedMissiles {
  m_flyItemLockTargetList: FlyItemLockTarget[] = [];
  m_flyItemLockTargetNextID = 1;
  m_flyItemRandomPathList: FlyItemRandomPath[] = [];
  m_flyItemRandomPathNextID = 1;

  addFlyItemLockTarget(item: FlyItemLockTarget) {
    this.m_flyItemLockTargetList.push(item);
  }
  /**
   * The list is replaced, not cut, so a loop over the old one is not disturbed.
   */
  removeFlyItemLockTarget(item: FlyItemLockTarget) {
    this.m_flyItemLockTargetList = this.m_flyItemLockTargetList.filter(other => other !== item);
  }
  /**
   * Returns the number before stepping on: 1, then 2.
   */
  getFlyItemLockTargetNextID(): number {
    return this.m_flyItemLockTargetNextID++;
  }

  addFlyItemRandomPath(item: FlyItemRandomPath) {
    this.m_flyItemRandomPathList.push(item);
  }
  removeFlyItemRandomPath(item: FlyItemRandomPath) {
    this.m_flyItemRandomPathList = this.m_flyItemRandomPathList.filter(other => other !== item);
  }
  getFlyItemRandomPathNextID(): number {
    return this.m_flyItemRandomPathNextID++;
  }

  /**
   * The counters run on, so later missiles get no number that was handed out before.
   */
  clear() {
    this.m_flyItemLockTargetList = [];
    this.m_flyItemRandomPathList = [];
  }
}
