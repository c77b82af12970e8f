import '../d3/ui/code';
import './explore/adventure/advFightAdapter';
import './explore/dungeon/dgaFightAdapter';
import './hook/hookFightAdapter';
import './modes/abyssFightAdapter';
import './modes/activityBossFightAdapter';
import './modes/godTryFightAdapter';
import './modes/compareFightAdapter';
import './modes/devilBossFightAdapter';
import './modes/overRoad/overRoadFightAdapter';
import './modes/oceanBossFightAdapter';
import './modes/guildBossFightAdapter';
import './modes/worldBossFightAdapter';
import './modes/stars/starFightAdapter';
import './modes/stars/starSmazeFightAdapter';
import './modes/storyFightAdapter';
import './modes/testFightAdapter';
import './modes/wingFightAdapter';
import './videos/videoBattleRoyaleAdapter';
import './videos/videoFightAdapter';
import './videos/videoMonsterFightAdapter';
import './videos/videoPVPFightAdapter';
import './videos/videoTopContinuous';
import './wiring';

// Everything that fights need, loaded in one piece. Each mode's adapter has a line above.

export { Main3D } from './entry/main3D';
export { HookDataCtrl } from './hook/hookDataCtrl';
export { MainHook } from './hook/mainHook';
export { VideoDebug } from './videos/videoDebug';
