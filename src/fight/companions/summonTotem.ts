/*
 * A totem is put up by `setInfo`, which must run before anything else, since the later steps read
 * the caster and the row it stores. From then on the update loop drives it: every update adds to
 * the time since the last attack, strikes when the interval is full, and counts down the time
 * left. When that runs out, the totem shows its end effect and deletes itself, which undoes its
 * registrations with the loop and the caster's manager.
 */
import { UpdateCore } from '../../d3/core/updateCore';
import { q_skill_effectevent } from '../../data/config/skillTables';
import { showBriefEffect } from '../missiles/briefEffect';
import { EmitterUtil } from '../missiles/emitterUtil';
import { FlyItemObj } from '../missiles/flyItemObj';
import type { TotemRow } from '../missiles/rows';
import { attackArea } from '../missiles/singleFlyItem';
import type { UseSkillParam } from '../rules/damage/hitRecords';
import { getSkillEffectWithSkin } from '../rules/util/effectNames';
import { lifeDelta } from './companion';

/** A thing that a skill leaves on the field. */
export class SummonItem {
  onDelete() {}
}

/**
 * Stands for its time, and attacks the area around it if its row says so. Its caster's other skills ask where it is.
 * A totem without a time stays until it is cleared.
 */
export class SummonTotem extends SummonItem {
  isDeleted = false;
  private readonly obj = new FlyItemObj();
  private usp!: UseSkillParam;
  private row!: TotemRow;
  private timeLeft = 0;
  private sinceAttack = 0;

  /** Puts it up. Until it is placed it stands where its caster does. */
  setInfo(usp: UseSkillParam, row: TotemRow) {
    const caster = usp.self;
    this.usp = usp;
    this.row = row;
    this.timeLeft = EmitterUtil.getTotemTime(usp, row);
    caster.getTotemManager().add(this);
    // Not lowered in `onDelete`, so a totem that has gone still counts here.
    caster.getFightData().totemCount++;
    UpdateCore.Instance.add(this);

    this.setPosition(caster.getX(), caster.getZ());
    caster.getFight().getSceneLayer().add(this.obj.getGameObject());
    const effect = this.effectName(row.q_effectID);
    if (effect) this.obj.loadEffect(effect, caster);
  }

  setPosition(x: number, z: number) {
    this.obj.setPosition(x, 0, z);
  }

  getX() {
    return this.obj.getX();
  }

  getZ() {
    return this.obj.getZ();
  }

  getTotemCfg(): TotemRow {
    return this.row;
  }

  onUpdate() {
    // While the mask shows, neither the attack nor the remaining time advances.
    if (this.usp.self.getFight().scene.isMapMaskShowing()) return;
    const { q_interval } = this.row;
    const delta = lifeDelta();
    this.sinceAttack += delta;
    if (q_interval > 0 && this.sinceAttack >= q_interval) {
      // The surplus is kept so that the rhythm doesn't drift: with an interval of 1000, 990 + 33
      // gives 1023, one attack, and 23 towards the next. An update makes one attack at most.
      this.sinceAttack -= q_interval;
      this.attack();
    }
    // Tested before the subtraction, so a totem that began with no time never reaches `expire`.
    if (this.timeLeft <= 0) return;
    this.timeLeft -= delta;
    if (this.timeLeft <= 0) this.expire();
  }

  override onDelete() {
    // Deletion may come from `expire` or from outside; the second call does nothing.
    if (this.isDeleted) return;
    this.isDeleted = true;
    UpdateCore.Instance.remove(this);
    this.usp.self.getTotemManager().remove(this);
    this.obj.recycleEffect();
    this.obj.onDelete();
  }

  private attack() {
    if (this.row.q_atkID) attackArea(this.usp, this.row.q_atkID, this.getX(), this.getZ());
  }

  private expire() {
    // Without an interval `onUpdate` never attacks, so the single blow falls here, at the end.
    if (this.row.q_interval <= 0) this.attack();
    const name = this.effectName(this.row.q_endEffectID);
    if (name)
      showBriefEffect(name, this.usp.self, effect => effect.position.set(this.getX(), 0, this.getZ()));
    this.onDelete();
  }

  private effectName(eventID: number): string | undefined {
    const event = q_skill_effectevent.find(eventID);
    return event && getSkillEffectWithSkin(this.usp.self, event);
  }
}
