/*
 * Prepares a maze fight and, once its scene has loaded, brings in the player's gods and dragons
 * and schedules the beginning. The monsters aren't placed here; the fight does that itself in
 * prepareTeams. The same goes for setting the fighters going, which is why the automatic start is
 * switched off in the rules.
 */
import type { MazeFightArguments } from '../../../data/nodes/stars/mazeFightRoad';
import { type BuffData, BuffType } from '../../../data/nodes/stars/starCopyInfo';
import { guarded } from '../../../platform/report';
import { BaseFightAdapter, letDragonsEnter } from '../../entry/baseFightAdapter';
import { beginFightAfter } from '../../entry/fightEnterUtil';
import { registerAdapter } from '../../registry';
import { ConfigType, StarSmazeBuff, StarSmazeFight } from './starSmazeFight';

declare module '../../registry' {
  interface FightArguments {
    starSmaze: MazeFightArguments;
  }
}

export class StarSmazeFightAdapter extends BaseFightAdapter {
  makeFight({ zone, buffs, ...info }: MazeFightArguments): StarSmazeFight {
    const fight = new StarSmazeFight();
    fight.rules.disableAutoFSM = fight.rules.disableTeam1FSM = fight.rules.team2ElementTroop = true;
    fight.camera.setTestFightAddCamera();
    fight.setZoneInfo(zone, { showTitle: false });
    // Needed before the scene is awaited, because loadTeam1 takes the gods and the buffs from this
    // info.
    fight.setCopyInfo({ ...info, buffs: this._splitBuffList(buffs) });
    const enter = () => {
      guarded("the entry of the maze's gods", () => {
        fight.loadTeam1(this.onGetDisplayEffect());
        fight.bars.setAllHpBarAlpha(0);
      });
      this.hideUIDoor();
      fight.camera.setCameraDefaultPos();
      letDragonsEnter(fight);
      beginFightAfter(this.onGetBeginFightDelay(), fight);
    };
    this.showUIDoor();
    fight.scene.awaitForSceneLoaded(enter, () => this.hideUIDoor());
    return fight;
  }

  override onGetBeginFightDelay(): number {
    return 1;
  }

  /**
   * Sorts each row into the field that fits its type, event or buff, and leaves the other unset.
   * loadTeam1 relies on this when it falls back from buff to event.
   */
  _splitBuffList(buffs: readonly BuffData[]): StarSmazeBuff[] {
    return buffs.map(({ type, proto }) =>
      Object.assign(
        new StarSmazeBuff(),
        type === BuffType.negative
          ? { configType: ConfigType.negative, event: proto }
          : { configType: ConfigType.buff, buff: proto },
      ),
    );
  }
}

registerAdapter('starSmaze', StarSmazeFightAdapter);
