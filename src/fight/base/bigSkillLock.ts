import { clock } from '../../platform/clock';

/** Milliseconds after a big skill of team 1 in which it casts no other. */
const BIG_SKILL_LOCK = 1000;

/** Keeps the player's gods from casting their big skills over one another. */
export class BigSkillLock {
  m_lockEnergyBigSkill = false;
  m_nowTime = 0;
  m_cdTime = BIG_SKILL_LOCK;

  isLockEnergyBigSkill(): boolean {
    return this.m_lockEnergyBigSkill;
  }

  godEnergyLockTime() {
    this.m_lockEnergyBigSkill = true;
    this.m_nowTime = 0;
    clock.frameLoop(1, this, this._innerGodEnergyLockTime);
  }

  _innerGodEnergyLockTime() {
    this.m_nowTime += clock.delta;
    if (this.m_nowTime < this.m_cdTime) return;
    this.m_lockEnergyBigSkill = false;
    clock.clear(this, this._innerGodEnergyLockTime);
  }
}
