/*
 * Keeps a place on the ground going for a span of fight time, shows an effect there and, in the
 * subclass, hands out buffs around it. Construction joins the update loop, and each update runs
 * the act hook and then counts the lifetime down to the deletion. Position and lifetime are plain
 * fields, so the position has to be set before the effect is loaded, and nothing runs until the
 * lifetime is above 0.
 */
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { SkillLoader } from '../../d3/res/skillLoader';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import { FlyItemObj } from '../missiles/flyItemObj';
import type { BaseStatus } from '../rules/statuses/baseStatus';
import { Status706 } from '../rules/statuses/status706';
import { CPUUtil } from '../rules/targets/cpuUtil';

/** A place on the ground that only shows, as in a replay. Times are milliseconds of the fight. */
export class DragonHolyAreaOnlyEff {
  x = 0;
  z = 0;
  lifeTime = 0;
  isDeleted = false;
  private readonly m_obj = new FlyItemObj();

  constructor(protected readonly fight: BaseFight) {
    UpdateCore.Instance.add(this);
  }

  loadEffect(name: string) {
    const obj = this.m_obj;
    this.fight.getSceneLayer().add(obj.getGameObject());
    obj.setPosition(this.x, 0, this.z);
    SkillLoader.Instance.load(name, 0, effect => {
      // The load may answer after the area has ended; the effect is then destroyed, as the object
      // that would hold it has already been given up.
      if (this.isDeleted) {
        effect.destroy();
        return;
      }
      obj.setEffect(effect);
      obj.setEffectAngle(obj.getAngle());
      obj.addToComponentSkill(effect);
      effect.position.set(0, 0, 0);
      effect.active = true;
    });
  }

  onUpdate() {
    if (this.fight.scene.isMapMaskShowing() || this.lifeTime <= 0) return;
    const elapsed = WSTimer.delta() / WSTimer.resetSpeed;
    // It acts before its life is counted down, so a trigger due in the last frame still happens:
    // with 10 ms left and a frame of 16, it acts first and is deleted after.
    this.act(elapsed);
    this.lifeTime -= elapsed;
    if (this.lifeTime <= 0) this.onDelete();
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    UpdateCore.Instance.remove(this);
    this.m_obj.recycleEffect();
    this.m_obj.onDelete();
  }

  protected act(_elapsed: number) {}
}

/** A place on the ground that keeps giving buffs to a dragon's side. */
export class DragonHolyArea extends DragonHolyAreaOnlyEff {
  /** The hidden fighter of the dragon. */
  dragon: Player3D | null = null;
  range = 0;
  intervalTime = 0;
  triggerTime = 0;
  buffIDList: readonly number[] = [];
  m_status: BaseStatus | null = null;

  triggerEvent() {
    const { dragon, m_status } = this;
    if (this.fight.isDeleted) this.onDelete();
    else if (dragon && !dragon.isDeleted) {
      for (const { player3D } of CPUUtil.getCircleTeammateSimple(this.x, this.z, this.range, dragon))
        for (const buffID of this.buffIDList)
          Status706.handleSingleBuffToTarget(
            buffID,
            dragon,
            player3D,
            player3D,
            m_status?.getSkills(),
            m_status,
          );
    }
  }

  protected override act(elapsed: number) {
    // A start value of 0 or less means that it doesn't trigger by itself.
    if (this.triggerTime <= 0) return;
    this.triggerTime -= elapsed;
    if (this.triggerTime > 0) return;
    this.triggerEvent();
    // The count restarts in full and drops the overshoot: 500 ms in frames of 16 fire after 32
    // frames, at 512 ms. An interval of 0 gives a single trigger.
    this.triggerTime = this.intervalTime;
  }
}

/** What a skill says of the area that it leaves. */
export type HolyArea = Pick<
  DragonHolyArea,
  'x' | 'z' | 'range' | 'intervalTime' | 'triggerTime' | 'lifeTime' | 'dragon' | 'm_status' | 'buffIDList'
> & { effectName: string };
