import { DelayCore, type DelayTask, GameDelayTaskOri } from '../../d3/core/delayCore';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { SkillLoader } from '../../d3/res/skillLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { Player3D } from '../fighter/player3D';
import { STRETCHED_LENGTH } from './flyItemObj';

export type EffectPlace = readonly [x: number, z: number];

/** How high over the ground an effect runs to a totem. */
const TOTEM_LINK_HEIGHT = 5;

/** What an action shows for a while, on its caster or from his place. */
export abstract class SkillEffect {
  /** Milliseconds of game time. */
  static readonly EXIST_TIME = 5000;

  protected m_effect!: Sprite3D;
  protected m_self!: Player3D;
  protected m_layer!: Sprite3D;
  protected m_param: EffectPlace | null = null;
  private m_delayTask: DelayTask | null = null;

  setParam(param: EffectPlace | null) {
    this.m_param = param;
  }

  setSelf(caster: Player3D) {
    this.m_self = caster;
  }

  setEffect(effect: Sprite3D) {
    this.m_effect = effect;
  }

  setLayer(layer: Sprite3D) {
    this.m_layer = layer;
  }

  setVisible(visible: boolean) {
    if (this.m_delayTask) this.m_effect.active = visible;
  }

  play() {
    this.place();
    this.m_delayTask = new GameDelayTaskOri(SkillEffect.EXIST_TIME, () => this.onFightDelete());
    DelayCore.Instance.add(this.m_delayTask);
  }

  /** Ends it, once: when a fight goes, both its caster and the fight ask for that. */
  onFightDelete() {
    if (!this.m_delayTask) return;
    DelayCore.Instance.remove(this.m_delayTask);
    this.m_delayTask = null;
    this.m_effect.active = false;
    this.release();
    this.onDelete();
  }

  /** A fight that is being deleted walks its list and drops it whole. */
  onDelete() {
    const fight = this.m_self.getFight();
    if (fight.isDeleted) return;
    this.m_self.effects.getSkillManager()?.removeSkillEffect(this);
    fight.field.getFightSkillManager()?.removeSkillEffect(this);
  }

  protected abstract place(): void;

  /** It waits for its next use where it is. */
  protected release() {
    SkillLoader.Instance.recycle(this.m_effect.name, this.m_effect, false);
  }

  protected standAtCaster() {
    const { m_effect: effect, m_layer: layer } = this;
    if (effect.parent !== layer) layer.add(effect);
    effect.active = true;
    effect.position.copy(this.m_self.getLocalPosition());
  }
}

/** On the caster; it goes and turns with him. */
export class SkillEffectSelfAngle extends SkillEffect {
  updateAngle() {
    if (!this.m_effect.destroyed) this.m_effect.angleY = this.m_self.getAngle();
  }

  protected place() {
    this.m_self.effects.addToSkillEffectList(this);
    this.m_self.addToComponentSkill(this.m_effect);
    this.m_effect.position.set(0, 0, 0);
    this.updateAngle();
  }

  protected override release() {
    this.m_self.effects.removeFromSkillEffectList(this);
    this.m_self.removeFromComponentSkill(this.m_effect);
    SkillLoader.Instance.recycle(this.m_effect.name, this.m_effect);
  }
}

/** Stays where the caster stood, and as he faced. */
export class SkillEffectSelfPostionAngle extends SkillEffect {
  protected place() {
    this.standAtCaster();
    this.m_effect.angleY = this.m_self.getAngle();
  }
}

/** Stretched from the caster to a totem. */
export class SkillEffectSelfChainTotem extends SkillEffect {
  protected place() {
    const { m_effect: effect, m_self: caster } = this;
    const [x, z] = this.m_param!;
    this.standAtCaster();
    effect.position.y = TOTEM_LINK_HEIGHT;
    effect.angleY = PlayerUtil.get360AngleForPlayer(caster.getX(), caster.getZ(), x, z);
    effect.scale.z = (PlayerUtil.distance(caster.getX(), caster.getZ(), x, z) + 1) / STRETCHED_LENGTH;
  }
}
