import type { Entered } from '../../data/zoneFights/zoneFight';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import type { CopyFight } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';

/** Milliseconds until the boss comes. */
const BeginDelay = { least: 200, eachGod: 370 } as const;

/** Leads the player's troop to a boss whom many share: nobody may copy him, nor kill him at a stroke. */
export abstract class BossFightAdapter extends BaseFightAdapter {
  private godCount = 0;

  override onGetBeginFightDelay(): number {
    return BeginDelay.least + BeginDelay.eachGod * this.godCount;
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.camera.setCameraDefaultPos();
  }

  protected enter<Fight extends CopyFight>(fight: Fight, { fighters, entry }: Entered): Fight {
    fight.rules.team2IgnoreBeCopyPhantom = fight.rules.team2IgnoreDragonKill = true;
    fight.setGoldInfo(fighters);
    fight.setZoneInfo(entry);
    fight.camera.setTestFightAddCamera();
    // empty places have the id 0
    this.godCount = fighters.gods.filter(Boolean).length;
    this.autoLoadAndEnterFight(fight, fighters, CopyUtil.getHallowAttr(0), true);
    return fight;
  }
}
