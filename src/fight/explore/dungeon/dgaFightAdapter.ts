/*
 * Builds the scene for fights of the kind 'dungeon'; importing the module is what registers the
 * adapter. `makeFight` returns the scene without waiting for its map.
 */
import { services } from '../../../framework/services';
import { registerAdapter } from '../../registry';
import { ExploreAdapter } from '../exploreAdapter';
import { type DgaHost, DgaScene } from './dgaScene';

interface DgaArguments {
  host: DgaHost;
  /** The floor's map has come. */
  onLoaded?: () => void;
}

declare module '../../registry' {
  interface FightArguments {
    dungeon: DgaArguments;
  }
}

export class DgaFightAdapter extends ExploreAdapter {
  makeFight({ host, onLoaded }: DgaArguments): DgaScene {
    // The scene keeps this id, against which later floors are compared.
    const scene = new DgaScene(host, services.data.DgaData.stage?.q_map_id);
    this.load(scene, scene.getMapID(), onLoaded);
    return scene;
  }
}

registerAdapter('dungeon', DgaFightAdapter);
