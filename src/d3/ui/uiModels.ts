import { calls3D } from './onDemand';

/** The models of pages, for screens: see `UIModelManager`. */
export const uiModels = calls3D(
  code => code.UIModelManager.Instance,
  ['clear', 'leave', 'clearPlayerModelOther'],
);
