/*
 * Sets the rules and the camera for a scene that is explored, loads its map behind the closed door
 * and then lets the exploring begin. Subclasses create the scene and call `load` once with it.
 */
import { q_mapbase } from '../../data/config/monsterTables';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { GameCenter } from '../entry/gameCenter';
import { DisplayEffect } from '../entry/godPlacing';
import type { MapObject } from './mapObject';
import { makeMainGod } from './walkingGod';
import type { SceneHost, WalkingScene } from './walkingScene';

/** Sets up a scene that is explored. */
export class ExploreAdapter extends BaseFightAdapter {
  static readonly makeMainGod = makeMainGod;

  override onGetDisplayEffect(): number {
    return DisplayEffect.none;
  }

  /** `onLoaded` runs when the map is there, before the god is. */
  protected load(
    scene: WalkingScene<MapObject, SceneHost>,
    mapId: number | undefined,
    onLoaded?: () => void,
  ) {
    GameCenter.forceAutoUseBigSkill();
    // These settings hold while the god walks. For a fight, `ExploreScene` turns clicking off and
    // dragging the camera on.
    scene.rules.isPVEFight = scene.rules.canClickOperate = true;
    scene.camera.enableDragCamera = scene.rules.showAutoUseBigSkillUIButton = false;
    scene.rules.enableLvRestrain = scene.rules.team2ForceSkill = false;
    // Shown before the loading starts; both callbacks below take it away again.
    this.showUIDoor();
    scene.scene.initSceneWithMapData(q_mapbase.find(mapId));
    scene.camera.setTestFightAddCamera();
    const enter = () => {
      this.hideUIDoor();
      onLoaded?.();
      scene.beginExploring();
    };
    // Exploring begins only through `enter`. The second callback just removes the door, without
    // calling `onLoaded`.
    scene.scene.awaitForSceneLoaded(enter, () => this.hideUIDoor());
  }
}
