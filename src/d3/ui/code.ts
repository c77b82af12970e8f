import { start3DLoading } from '../../engine_ext/hierarchy/loader3D';

// Everything that pages load with their first 3D view.

export { OrthographicView, PageWorld } from './pageWorld';
export { UIDynamicModelManager } from './uiDynamicModelManager';
export { UIModelManager } from './uiModelManager';

start3DLoading();
