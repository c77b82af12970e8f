import { H5Console } from '../../framework/h5Console';
import { Animator } from '../animator/animator';
import type { SpeedHooks } from '../scene/speedHooks';
import type { Sprite3D } from '../scene/sprite3D';
import { bodyOf } from './wBusiness';

const CROSS_FADE = 0.1;

/** Plays the animations of a loaded model, at the speed of its owner. */
export class WAnimator {
  /** None for a model that has none, or that is not loaded yet. */
  readonly animator: Animator | undefined;

  constructor(readonly model: Sprite3D) {
    this.animator = bodyOf(model)?.getComponent(Animator);
    const layer = this.animator?.getControllerLayer();
    if (layer) layer.playOnWake = false;
  }

  /** The callback runs when the clip ends, which a looping one never does. */
  playAction(name: string, crossFade = false, onFinish?: () => void) {
    const { animator } = this;
    if (!animator) {
      H5Console.error('模型的_animator还没有加载完毕');
      return;
    }
    if (animator.destroyed) return;
    if (crossFade) animator.crossFade(name, CROSS_FADE);
    // a clip that has just ended begins again; one that runs goes on
    else animator.play(name, 0, animator.getCurrentAnimatorPlayState()?._finish ? 0 : undefined);
    const state = animator.getCurrentAnimatorPlayState();
    if (state) state._finishCB = onFinish ?? null;
  }

  /** The speed mode of the model's owner: see `SpeedHooks`. */
  setGetNowSpeedMode(mode: SpeedHooks['_jqGetNowSpeedMode']) {
    this.animator!._jqGetNowSpeedMode = mode;
  }

  setGameSpeedFunc1(factor: SpeedHooks['_jqSpeedFunc1']) {
    this.animator!._jqSpeedFunc1 = factor;
  }

  setGameSpeedFunc2(factor: SpeedHooks['_jqSpeedFunc2']) {
    this.animator!._jqSpeedFunc2 = factor;
  }

  setGameSpeedFunc3(factor: SpeedHooks['_jqSpeedFunc3']) {
    this.animator!._jqSpeedFunc3 = factor;
  }

  /** Lets a sprite follow a node of the model's skeleton. */
  linkSprite3DToAvatarNode(nodeName: string, sprite: Sprite3D) {
    return this.animator!.linkSprite3DToAvatarNode(nodeName, sprite);
  }

  /** Tells whether the sprite was linked. */
  unLinkSprite3DToAvatarNode(sprite: Sprite3D) {
    return this.animator!.unLinkSprite3DToAvatarNode(sprite);
  }

  /** A model pauses by its speed hooks, not here. */
  setPause(_paused: boolean) {}
}
