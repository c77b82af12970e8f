/*
 * Loads, turns, animates and frees the model of a flying dragon. Angle and speed may be set before
 * the model has arrived: they are kept in fields, and the load callback puts them to use.
 */
import { Base3DObject } from '../../d3/object/base3DObject';
import { ModelReferenceCounter } from '../../d3/res/referenceCounters';
import { WSModelLoader } from '../../d3/res/wsModelLoader';
import type { WModel } from '../../engine_ext/gamelib/wModel';
import { AnimationConstants } from '../constants';

/** The body of a flying dragon. */
export class FightDragonObj extends Base3DObject {
  private m_angle = 0;
  private m_speed = 1;
  private m_cloth: WModel | null = null;

  dressCloth(modelName: string, onDressed?: () => void) {
    WSModelLoader.Instance.loadModel(modelName, model => {
      // The flight may be over before its model arrives; the model then goes straight back to the
      // loader.
      if (this.isDeleted) {
        WSModelLoader.Instance.recycle(model);
        return;
      }
      this.m_cloth = model;
      // Passes a function and not a number, so a speed set later is found at the next call.
      if (model.wsAnimator.animator) model.wsAnimator.setGameSpeedFunc1(() => this.getAniSpeed());
      model.sprite3D.active = true;
      this.addToAvatar(model.sprite3D);
      this.setAngle(this.m_angle);
      this.playAction(AnimationConstants.RUN);
      onDressed?.();
    });
  }

  getCloth(): WModel | null {
    return this.m_cloth;
  }

  setAniSpeed(speed: number) {
    this.m_speed = speed;
  }

  getAniSpeed(): number {
    return this.m_speed;
  }

  /** Turns the model itself. */
  override setAngle(angle: number) {
    this.m_angle = angle;
    if (this.m_cloth && !this.m_cloth.sprite3D.destroyed) this.m_cloth.sprite3D.angleY = angle;
  }

  playAction(name: string, onFinish?: () => void) {
    // Does nothing while there is no model, which is why the load callback starts the run itself.
    if (!this.isDeleted) this.m_cloth?.wsAnimator.playAction(name, false, onFinish);
  }

  override onDelete() {
    if (this.m_cloth) {
      this.m_cloth.sprite3D.destroy();
      ModelReferenceCounter.removeReference(this.m_cloth.name);
      // Cleared so that a second call doesn't take away another reference.
      this.m_cloth = null;
    }
    super.onDelete();
  }
}
