/*
 * Builds the adventure's scene around its host, loads the map the host's scene row names, and
 * registers the adapter for the mode 'adventure'.
 */
import { registerAdapter } from '../../registry';
import { ExploreAdapter } from '../exploreAdapter';
import { type AdvHost, AdvScene } from './advScene';

declare module '../../registry' {
  interface FightArguments {
    adventure: AdvHost;
  }
}

export class AdvFightAdapter extends ExploreAdapter {
  makeFight(host: AdvHost): AdvScene {
    const scene = new AdvScene(host);
    scene.rules.needCheckDyMapPointBlock = true;
    this.load(scene, host.getSceneCfg()?.q_mapId);
    return scene;
  }
}

registerAdapter('adventure', AdvFightAdapter);
