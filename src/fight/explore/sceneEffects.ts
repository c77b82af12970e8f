import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import type { BaseFight } from '../base/baseFight';

type Done = () => void;

/** So many milliseconds an effect may be late. */
const PATIENCE = 2000;

/**
 * Shows an effect on the ground for some real time. `done` never runs for a fight that is deleted meanwhile. It doesn't
 * wait for a file that is long in coming, and such an effect isn't shown any more.
 */
export function playEffectImpl(
  name: string,
  ms: number,
  fight: BaseFight,
  x: number,
  z: number,
  done?: Done,
) {
  const loader = Other3DResLoader.Instance;
  const after = (delay: number, then: Done) =>
    DelayCore.Instance.add(new DelayTask(delay, then, { alive: () => !fight.isDeleted }));
  let isAwaited = true;
  const goOn = () => {
    if (isAwaited) done?.();
    isAwaited = false;
  };
  loader.load(name, effect => {
    if (fight.isDeleted || !isAwaited) {
      loader.recycle(name, effect);
      return;
    }
    effect.position.set(x, 0, z);
    effect.scale.set(1, 1, 1);
    fight.getSceneLayer().add(effect);
    after(ms, () => {
      loader.recycle(name, effect);
      goOn();
    });
  });
  after(ms + PATIENCE, goOn);
}

const effect = (name: string, ms: number) => (fight: BaseFight, x: number, z: number, done?: Done) =>
  playEffectImpl(name, ms, fight, x, z, done);

export const playTPOutEffect = effect('Expl_portal1_02', 500);
export const playTPInEffect = effect('Expl_portal1_01', 1000);
export const playBlessing = effect('fuleiya_g@105_02', 1000);
export const playAfterglow = effect('luolan_s@105_02', 1000);
export const playBoxEffectSmall = effect('Expl_case1_caseopen', 1000);
export const playBoxEffectBig = effect('Expl_case2_caseopen', 1000);
export const playBoomTimeEffect = effect('Expl_clock', 700);
export const playBoomEffect = effect('Expl_blast', 1000);
