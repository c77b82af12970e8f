/*
 * Loads, places and takes away the effects that accompany hits, big skills and appearing gods.
 * Loading ends in a callback, by which time the fighter or its fight may be gone, so the callbacks
 * look again before they put anything into a scene. Timers then recycle or destroy what was shown.
 * Appearances that must be put out early are also kept in a list on the fight's scene, which
 * several functions here share.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { D3Util } from '../../../d3/core/d3Util';
import { DelayCore, GameDelayTask } from '../../../d3/core/delayCore';
import { D3ResPreLoader } from '../../../d3/res/d3ResPreLoader';
import { Other3DResLoader } from '../../../d3/res/other3DResLoader';
import { SkillLoader } from '../../../d3/res/skillLoader';
import { WBusiness } from '../../../engine_ext/gamelib/wBusiness';
import type { Material3D } from '../../../engine_ext/scene/render';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { BaseMaterial } from '../../../engine_ext/shader/baseMaterial';
import { RenderQueue } from '../../../engine_ext/shader/renderState';
import { clock } from '../../../platform/clock';
import type { BaseFight } from '../../base/baseFight';
import type { Player3D } from '../../fighter/player3D';
import { getGodDisplayEffect, skinOf } from './effectNames';
import { fightOf } from './people';

const CHARGE_EFFECT = 'SceneEffect_BigSkillJuQi';
const NO_MODEL = 0;

// milliseconds
const SPARK_TIME = 1000;
const CHARGE_TIME = 1500;
const APPEARANCE_TIME = 3000;
const APPEARED_AFTER = 200;

/** Above the fighters that a big skill lifts over the darkened map. */
const ABOVE_FIGHTERS = RenderQueue.TRANSPARENT + 10;

/** The hit spark that all share. A fighter shows one at a time. */
export function playInjureEffect(fighter: Player3D) {
  if (fighter.look.isInjureEffectPlaying()) return;
  // Marked before the load begins, so a second hit that comes while the spark is still loading is
  // turned away above.
  fighter.look.triggerInjureEffectPlaying();
  SkillLoader.Instance.load(D3Const.InjureEffectName, NO_MODEL, spark => {
    const giveBack = () => {
      spark.active = false;
      SkillLoader.Instance.recycle(D3Const.InjureEffectName, spark);
    };
    // Asked only now, since the fight may have ended during the load. The spark then goes back to
    // the loader without being shown.
    const layer = fightOf(fighter)?.getSceneLayer();
    if (!layer) return giveBack();
    spark.active = true;
    if (spark.parent !== layer) layer.add(spark);
    // Copied once: the spark does not follow a fighter that moves on.
    spark.position.copy(fighter.getLocalPosition());
    DelayCore.Instance.add(new GameDelayTask(SPARK_TIME, giveBack));
  });
}

export function preloadGodSkill(fighters: readonly Player3D[]) {
  const loader = new D3ResPreLoader();
  for (const fighter of fighters) {
    if (fighter.isDeleted) continue;
    // A fighter without a skin passes 0 as its skin code.
    const names = D3Util.collectAllSkillName(
      fighter.getFightData().tsModelID,
      skinOf(fighter)?.q_skillEffect ?? 0,
    );
    for (const name of names) loader.addSkillTaskSP(name);
  }
  // Started once, after the names of all the fighters have been gathered.
  loader.beginTask();
}

/** Shows how a god appears. `done` follows when that can be seen. */
export function handleSingleGodDisplayEffect(
  fighter: Player3D,
  fight: BaseFight,
  x: number,
  z: number,
  remember: boolean,
  done: (() => void) | null = null,
) {
  const name = getGodDisplayEffect(fighter);
  Other3DResLoader.Instance.load(name, effect => {
    // Set before the check below, so that a caller waiting on `done` goes on even when the fight
    // has been deleted. The 200 ms run from the end of the load, not from the call.
    if (done) clock.once(APPEARED_AFTER, handleSingleGodDisplayEffect, () => done());
    if (fight.isDeleted) return Other3DResLoader.Instance.recycle(name, effect);
    effect.active = true;
    // Only remembered effects can be put out by hideLastLightEffect; the others stay until their
    // time is up.
    if (remember) fight.scene.m_SingleGodDisplayEffectList.push(effect);
    fight.getSceneLayer().add(effect);
    effect.position.set(x, 0, z);
    clock.once(APPEARANCE_TIME, handleSingleGodDisplayEffect, () => {
      // The effect leaves the list before it is recycled, or a later hideLastLightEffect could
      // switch it off while it serves somebody else. The test for membership matters because an
      // effect that was not remembered has index -1, and splice would then remove the last entry,
      // which is another effect.
      const shown = fight.scene.m_SingleGodDisplayEffectList;
      if (shown.includes(effect)) shown.splice(shown.indexOf(effect), 1);
      Other3DResLoader.Instance.recycle(name, effect);
    });
  });
}

/** Puts out what still shows of these fighters' last appearance. */
export function hideLastLightEffect(fighters: readonly Player3D[]) {
  // The set visits a fight once, however many of the fighters share it, and a deleted fighter adds
  // only a null that is passed over. Effects are just made inactive here: they stay in the list
  // until their own timer removes and recycles them.
  for (const fight of new Set(fighters.map(fightOf)))
    for (const effect of fight?.scene.m_SingleGodDisplayEffectList ?? []) effect.active = false;
}

/** The charge that begins a big skill. One that has loaded too slowly would belong to nothing. */
export function playGodBigSkillJuQi(fighter: Player3D) {
  Other3DResLoader.Instance.load(CHARGE_EFFECT, charge => {
    if (!fighter.bigSkill.m_waitUnpauseEvent) return charge.destroy();
    fighter.addToComponentTop(charge);
    charge.scale.set(1, 1, 1);
    charge.position.set(0, 0, 0);
    changeSkillLayer(charge);
    DelayCore.Instance.add(
      new GameDelayTask(CHARGE_TIME, () => {
        // The charge may have been destroyed during the 1500 ms. If only the fighter is gone,
        // there is nothing to detach from, but the charge itself must still be destroyed.
        if (charge.destroyed) return;
        if (!fighter.isDeleted) fighter.removeFromComponentTop(charge);
        charge.destroy();
      }),
    );
  });
}

/** Lets an effect's particles be drawn over the fighters and the map mask. */
export function changeSkillLayer(effect: Sprite3D) {
  const materials: Material3D[] = [];
  WBusiness.collectParticleMaterialFromShuriKenParticle3D(effect, materials);
  // Materials of other classes keep their place in the drawing order.
  for (const material of materials)
    if (material instanceof BaseMaterial) material.renderQueue = ABOVE_FIGHTERS;
}
