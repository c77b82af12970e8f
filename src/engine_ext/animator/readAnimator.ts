import { Model } from '../model/model';
import { type JsonObject, objectIn, objectsIn, type ParseContext } from '../scene/kinds';
import type { Sprite3D } from '../scene/sprite3D';
import { AnimationClip } from './animationClip';
import { Animator, descendant } from './animator';
import { Avatar } from './avatar';
import { AnimatorControllerLayer, AnimatorState } from './controllerLayer';

/** Puts the animator that a hierarchy file describes on its sprite, whose children stand already. */
export function readAnimator(data: JsonObject, sprite: Sprite3D, context: ParseContext): Animator {
  const animator = new Animator(sprite);
  const model = context.find(data.modelPath, Model);
  const avatarData = objectIn(data.avatar);
  if (avatarData) {
    // shown copies move bones of their own, so the loaded skeleton keeps its pose
    const avatar = model ? model._avatar : context.find(avatarData.path, Avatar);
    animator.avatar = avatar?.clone() ?? null;
    linkSprites(animator, avatarData);
  }
  for (const layerData of objectsIn(data.layers)) {
    const layer = new AnimatorControllerLayer(String(layerData.name ?? ''));
    if (model) addModelStates(layer, model);
    else addStates(layer, layerData, context);
    if (typeof layerData.playOnWake === 'boolean') layer.playOnWake = layerData.playOnWake;
    animator.addControllerLayer(layer);
  }
  return sprite.addComponent(animator);
}

/** `linkSprites` names, for each bone that carries something, the way from the animator's sprite to it. */
export function linkSprites(animator: Animator, avatarData: JsonObject) {
  for (const [bone, path] of Object.entries(objectIn(avatarData.linkSprites) ?? {})) {
    const sprite = Array.isArray(path) && descendant(animator.owner, path.map(String));
    if (sprite) animator.linkSprite3DToAvatarNode(bone, sprite);
  }
}

function addModelStates(layer: AnimatorControllerLayer, model: Model) {
  for (const [name, clip] of model._clips) layer.addState(new AnimatorState(name, clip));
  layer.defaultState = layer.states.get(model.defClipName ?? '') ?? null;
}

export function addStates(layer: AnimatorControllerLayer, layerData: JsonObject, { find }: ParseContext) {
  objectsIn(layerData.states).forEach((stateData, i) => {
    const clip = find(stateData.clipPath, AnimationClip);
    if (!clip) return;
    const state = new AnimatorState(String(stateData.name ?? ''), clip);
    layer.addState(state);
    if (i === 0) layer.defaultState = state;
  });
}
