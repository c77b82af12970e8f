/*
 * Builds a devil boss fight from its arguments and hands it over for loading. makeFight also keeps
 * the fight in devilFight, because onHideUIDoorOver needs it later as the owner of the delayed
 * playDevilBossComing call; until makeFight has run, that hook does nothing. The adapter registers
 * itself as devilBoss while the module loads, so the module must be imported before that name is
 * used.
 */
import type { Entered } from '../../data/zoneFights/zoneFight';
import { clock } from '../../platform/clock';
import type { ResGenSglMonWithHpMsg } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { registerAdapter } from '../registry';
import { CopyUtil } from '../zone/copyUtil';
import { DevilBossFight, type OnDevilFinish } from './devilBossFight';

export interface DevilBossArguments extends Entered {
  monsters: ResGenSglMonWithHpMsg;
  befallId: bigint;
  onFinish: OnDevilFinish;
}

declare module '../registry' {
  interface FightArguments {
    devilBoss: DevilBossArguments;
  }
}

const COMING_DELAY = 400;

export class DevilBossFightAdapter extends BaseFightAdapter {
  private devilFight?: DevilBossFight;

  makeFight({ fighters, entry, monsters, befallId, onFinish }: DevilBossArguments): DevilBossFight {
    const fight = (this.devilFight = new DevilBossFight());
    fight.rules.team2IgnorePerInjure =
      fight.rules.team2IgnoreBeCopyPhantom =
      fight.rules.team2IgnoreDragonKill =
        true;
    fight.setGoldInfo(fighters);
    fight.setZoneInfo(entry, { showTitle: false });
    fight.camera.setTestFightAddCamera();
    fight.setCopyInfo(befallId, monsters, onFinish);
    // Loading and entering start here, so rules, gods, zone, camera and copy info all have to be
    // set above this call.
    this.autoLoadAndEnterFight(fight, fighters, CopyUtil.getHallowAttr(0), true);
    return fight;
  }

  override onHideUIDoorOver() {
    // the fight owns the wait, and takes it along when it ends
    if (this.devilFight) clock.once(COMING_DELAY, this.devilFight, () => CopyUtil.playDevilBossComing());
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.camera.setCameraDefaultPos();
  }
}

registerAdapter('devilBoss', DevilBossFightAdapter);
