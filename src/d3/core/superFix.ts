import type { HookFightAdapterClass, Main3D } from '../../fight/entry/main3D';
import type { Other3DResLoader } from '../res/other3DResLoader';

/** Classes that modules reach without importing them. Each fills its slot when its module loads. */
export const SuperFix = {
  sf_Other3DResLoader: null as typeof Other3DResLoader | null,
  sf_HookFightAdapter: null as HookFightAdapterClass | null,
  sf_Main3D: null as typeof Main3D | null,
};
