/*
 * Three ways to show an effect share one path: the public method picks the kind and, for a totem,
 * the end point, and `show` loads the model. Only in the loader's callback is an effect built,
 * filled, played and entered in the lists of the fight and of the caster. A model that comes too
 * late is destroyed and leaves no trace in either list.
 */
import { changeSkillEffectSpeed } from '../../d3/res/cloneSetup';
import { SkillLoader } from '../../d3/res/skillLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { Player3D } from '../fighter/player3D';
import { changeSkillLayer } from '../rules/util/effects';
import { feignsDeath } from '../rules/util/people';
import {
  type EffectPlace,
  type SkillEffect,
  SkillEffectSelfAngle,
  SkillEffectSelfChainTotem,
  SkillEffectSelfPostionAngle,
} from './skillEffect';

/** Loads the effects of actions and lets them play. */
export class SkillEffectFactory {
  static readonly Instance = new SkillEffectFactory();

  playSelfSkillEffect(caster: Player3D, name: string, layer: Sprite3D) {
    show(SkillEffectSelfAngle, caster, name, layer, null);
  }

  playSelfPostionSkillEffect(caster: Player3D, name: string, layer: Sprite3D) {
    show(SkillEffectSelfPostionAngle, caster, name, layer, null);
  }

  playChainTotemSkillEffect(caster: Player3D, name: string, layer: Sprite3D, x: number, z: number) {
    show(SkillEffectSelfChainTotem, caster, name, layer, [x, z]);
  }
}

function show(
  Kind: new () => SkillEffect,
  caster: Player3D,
  name: string,
  layer: Sprite3D,
  place: EffectPlace | null,
) {
  const fight = caster.getFight();
  if (fight.scene.isConnectToMinied) return;
  SkillLoader.Instance.load(name, caster.getFightData().tsModelID, instance => {
    // Loading takes time, so the caster and the fight are asked again here and not only before the
    // load.
    const manager = caster.isDeleted || fight.isDeleted ? null : fight.field.getFightSkillManager();
    // a death hides the effects that play, and this one has loaded too slowly
    const lies = caster.m_dieState || feignsDeath(caster);
    if (!manager || lies) {
      instance.destroy();
      return;
    }
    instance.active = true;
    changeSkillEffectSpeed(instance, caster);
    changeSkillLayer(instance);
    const effect = new Kind();
    // The setters come before `play`, which places the effect at once from what they stored. The
    // kind for totems reads its place without a check for null.
    effect.setParam(place);
    effect.setSelf(caster);
    effect.setEffect(instance);
    effect.setLayer(layer);
    effect.play();
    manager.addSkillEffect(effect);
    // Both lists take it, because `SkillEffect.onDelete` removes it from both when its time is up.
    caster.effects.getSkillManager()?.addSkillEffect(effect);
  });
}
