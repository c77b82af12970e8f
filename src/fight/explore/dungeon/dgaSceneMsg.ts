/*
 * Passes what the screens report on to the dungeon's scene, if that is the temporary fight at the
 * time of the call; otherwise nothing happens and a `done` is not called. A change of floor is
 * decided here: the scene is either refreshed in place or left and entered again.
 */
import { fights } from '../../../core/fights';
import { services } from '../../../framework/services';
import type { DungeonBossBean, DungeonTriggerEvent } from '../../../protocol/dungeon';
import { GameCenter } from '../../entry/gameCenter';
import type { ExploreFight } from '../exploreScene';
import type { Done } from '../walkingScene';
import { DgaScene } from './dgaScene';

export const dgaScene = (): DgaScene | null =>
  GameCenter.tempFight instanceof DgaScene ? GameCenter.tempFight : null;

/** What the screens tell the dungeon's scene. Without that scene nothing happens. */
export const DgaSceneMsg = {
  onTPOut: (done: Done) => dgaScene()?.onTPOut(done),
  onUseBlessing: () => dgaScene()?.onUseBlessing(),
  onUseAfterglow: () => dgaScene()?.onUseAfterglow(),
  onOpenBox: (boss: DungeonBossBean, event: DungeonTriggerEvent, done: Done) =>
    dgaScene()?.onOpenBox(boss, event, done),
  onEnterFight: (fight: ExploreFight<DungeonBossBean>) => dgaScene()?.onEnterFight(fight),
  onCloseDialog: () => dgaScene()?.onCloseDialog(),
  onDgaFinishListUpdate: () => dgaScene()?.onFinishListUpdate(),
  onRefreshAdvAfterFight: () => dgaScene()?.onUINotifyRefresh(),

  /** The floor has changed. One on another map needs a scene of its own. */
  onAdvSceneRefresh() {
    const scene = dgaScene();
    if (!scene) return;
    // The scene keeps the map id it was made with, while the node already has the new stage. If
    // two floors share map 7 the scene stays; a step from map 7 to map 8 needs a new one.
    if (scene.getMapID() === services.data.DgaData.stage?.q_map_id) scene.onSceneRefresh(true);
    else {
      fights.handler?.onExitDgaScene();
      // The host is carried over to the new scene. It comes from the local `scene`, as a fresh
      // lookup after the exit need not find the old one.
      fights.handler?.onEnterDgaScene({ host: scene.host });
    }
  },
};
