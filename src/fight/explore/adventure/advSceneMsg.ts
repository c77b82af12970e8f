/*
 * Passes what the screens report on to the adventure's scene, as long as that scene is the current
 * temporary fight. The scene is looked up anew at each call and not kept here, so a call that
 * comes too late simply does nothing; a `done` that was handed over is then not called either.
 * Using a key is the one step worked out here: the scene that is left gives the portal, and the
 * portal gives the spot for the god.
 */
import { wayOf } from '../../../data/config/adventure/advProtoMgr';
import {
  type AdvEvent,
  type AdvSceneRow,
  type AdvThing,
  ThingType,
} from '../../../data/config/adventure/advTables';
import { H5Console } from '../../../framework/h5Console';
import { GameCenter } from '../../entry/gameCenter';
import type { ExploreFight } from '../exploreScene';
import type { Done } from '../walkingScene';
import { AdvScene } from './advScene';

export const advScene = (): AdvScene | null =>
  GameCenter.tempFight instanceof AdvScene ? GameCenter.tempFight : null;

/** The portal of a scene that a key opens: empty where it has none, nothing for what is no key. */
export function portalOf(scene: AdvSceneRow, { q_type }: AdvThing): string | undefined {
  if (q_type === ThingType.upKey) return scene.q_portalup;
  return q_type === ThingType.downKey ? scene.q_portaldown : undefined;
}

/** What the screens tell the adventure's scene. Without that scene nothing happens. */
export const AdvSceneMsg = {
  onTPOut: (event: AdvEvent, done: Done) => advScene()?.onTPOut(event, done),
  onKeyOut: (done: Done) => advScene()?.onKeyOut(done),
  onUseBlessing: (event: AdvEvent) => advScene()?.onUseBlessing(event),
  onUseAfterglow: (event: AdvEvent) => advScene()?.onUseAfterglow(event),
  onOpenBox: (event: AdvEvent, done: Done) => advScene()?.onOpenBox(event, done),
  onUseBoom: (event: AdvEvent, done: Done) => advScene()?.onUseBoom(event, done),
  onSetMainPos: (x: number, z: number) => advScene()?.onSetMainPos(x, z),
  onAdvEnterFight: (fight: ExploreFight<AdvEvent>) => advScene()?.onEnterFight(fight),
  onAdvCloseDialog: () => advScene()?.onCloseDialog(),
  onAdvFinishListUpdate: () => advScene()?.onFinishListUpdate(),
  onRefreshAdvAfterFight: () => advScene()?.onUINotifyRefresh(),

  onAdvSceneRefresh(door?: AdvEvent) {
    advScene()?.onSceneRefresh(door);
    // Comes after the refresh, so that the check for entered areas runs on the refreshed scene.
    advScene()?.eventPlayerEnterArea();
  },

  /** `left` is the scene that the god leaves. */
  onUseKey(_targetScene: number, left: AdvSceneRow, key: AdvThing) {
    const portal = portalOf(left, key);
    // Only what is no key gives undefined. An empty portal passes this test and goes on to
    // `wayOf`.
    if (portal === undefined) {
      H5Console.error('钥匙传送参数不对');
      return;
    }
    const { x, z } = wayOf(portal);
    // The god is placed last, on the scene as the refresh has left it.
    AdvSceneMsg.onAdvSceneRefresh();
    AdvSceneMsg.onSetMainPos(x, z);
  },
};
