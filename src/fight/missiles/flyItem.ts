import { DelayCore, type DelayTask } from '../../d3/core/delayCore';
import { q_skill_atkevent, q_skill_bullet, q_skill_effectevent } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import type { AttackEvent, UseSkillParam } from '../rules/damage/hitRecords';
import { FightMessageParam } from '../rules/damage/hitRecords';
import { InjureAdapter } from '../rules/damage/injureAdapter';
import type { AtkEventRow } from '../rules/rows';
import type { BulletRow, EffectEventRow } from './rows';

/** The value in a caster's `bulletEffectChangeMap` that chooses a bullet's second effect. */
const SECOND_EFFECT = 1;

/** The bullet that an attack event shoots. */
export const bulletOf = (eventID: number): BulletRow | undefined =>
  q_skill_bullet.find(q_skill_atkevent.find(eventID)?.q_shootBulletID);

/**
 * Something that a skill shoots. Whoever makes one calls `setAttackEvent`, `setUSP` and `setLayer`, places it, loads
 * its effect and lets it fly. The attack event must have a bullet.
 */
export abstract class FlyItem {
  isDeleted = false;
  protected m_fight: BaseFight | null;
  protected m_usp: UseSkillParam | null = null;
  protected m_attackEvent!: AttackEvent;
  protected m_atkEventCfg!: AtkEventRow;
  protected m_bulletCfg!: BulletRow;
  protected m_effectEventCfg: EffectEventRow | undefined;
  private pending: DelayTask | null = null;

  constructor(fight: BaseFight) {
    this.m_fight = fight;
    fight.field.getFlyItemManager()?.addFlyItem(this);
  }

  abstract setLayer(layer: Sprite3D): void;
  abstract loadEffect(): void;
  abstract fly(): void;

  setAttackEvent(event: AttackEvent) {
    this.m_attackEvent = event;
    this.m_atkEventCfg = q_skill_atkevent.find(event.getID())!;
    this.m_bulletCfg = bulletOf(event.getID())!;
    this.m_effectEventCfg = q_skill_effectevent.find(this.m_bulletCfg.q_effectID);
  }

  setUSP(usp: UseSkillParam) {
    this.m_usp = usp;
    const { bulletEffectChangeMap } = usp.self.getFightData().skillData;
    if (bulletEffectChangeMap.get(this.m_atkEventCfg.q_shootBulletID) === SECOND_EFFECT) {
      this.m_effectEventCfg = q_skill_effectevent.find(this.m_bulletCfg.q_effectID2);
    }
  }

  /** The item's next step. It is called off when the item goes first. */
  waitFor(task: DelayTask) {
    if (this.isDeleted) return;
    this.pending = task;
    DelayCore.Instance.add(task);
  }

  injureTarget(target: Player3D, usp = this.m_usp) {
    if (usp) InjureAdapter.makeInjure(new FightMessageParam(usp, target, this.m_attackEvent));
  }

  onFlyOver() {
    this.onDelete();
  }

  onClearByManager() {
    this.onDelete();
  }

  /** May be called again and again. Kinds call it last. */
  onDelete() {
    this.isDeleted = true;
    this.m_fight?.field.getFlyItemManager()?.removeFlyItem(this);
    clock.clearAll(this);
    if (this.pending) DelayCore.Instance.remove(this.pending);
    this.pending = this.m_fight = this.m_usp = null;
  }
}
