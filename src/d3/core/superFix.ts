import type { Main3D } from '../../fight/entry/main3D';
import type { HookFightAdapter } from '../../fight/hook/hookFightAdapter';
import { slots } from '../../framework/slots';
import type { Other3DResLoader } from '../res/other3DResLoader';

/** Classes that call one another in a circle meet here. Each fills its slot when its module loads. */
export const SuperFix = slots<{
  sf_Other3DResLoader: typeof Other3DResLoader;
  sf_HookFightAdapter: typeof HookFightAdapter;
  sf_Main3D: typeof Main3D;
}>();
