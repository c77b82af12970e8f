import '../d3/ui/code';
import './hook/hookFightAdapter';
import './modes/storyFightAdapter';
import './modes/testFightAdapter';
import './wiring';

// Everything that fights need, loaded in one piece. Each mode's adapter has a line above.

export { Main3D } from './entry/main3D';
export { HookDataCtrl } from './hook/hookDataCtrl';
export { MainHook } from './hook/mainHook';
