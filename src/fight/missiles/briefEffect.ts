import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { SkillLoader } from '../../d3/res/skillLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { Player3D } from '../fighter/player3D';

/** Milliseconds of frame time. */
const SHOWN_FOR = 3000;

/** Shows one of the caster's effects in the scene for a while. `place` is asked when it has arrived. */
export function showBriefEffect(name: string, caster: Player3D, place: (effect: Sprite3D) => void) {
  const fight = caster.getFight();
  SkillLoader.Instance.load(name, caster.getFightData().tsModelID, effect => {
    if (fight.isDeleted) {
      effect.destroy();
      return;
    }
    fight.getSceneLayer().add(effect);
    effect.active = true;
    place(effect);
    DelayCore.Instance.add(new DelayTask(SHOWN_FOR, () => effect.destroy()));
  });
}
