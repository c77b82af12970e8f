/*
 * Prepares an OceanBossFight and starts loading it. It switches off the automatic start of the
 * fighters, because the fight lets both sides act itself after its own delay; with the automatic
 * start left on, they could begin before that. Rules, gods, zone and copy info are set before
 * autoLoadAndEnterFight, the last step. Loading the module registers the adapter as oceanBoss.
 */
import type { ResZoneFightGodsMsg } from '../../protocol/troops';
import type { ResSglZoneCountDownMsg } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { registerAdapter } from '../registry';
import type { ZoneMessage } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { OceanBossFight, type OnOceanBossFinish } from './oceanBossFight';

export interface OceanBossArguments {
  fighters: ResZoneFightGodsMsg;
  entry: ZoneMessage;
  countdown: ResSglZoneCountDownMsg;
  onFinish: OnOceanBossFinish;
  /** "group,level,factor" */
  bossText: string;
  /** In parts of 10000. None, or 0, is an unhurt boss. */
  hpRate?: number;
}

declare module '../registry' {
  interface FightArguments {
    oceanBoss: OceanBossArguments;
  }
}

export class OceanBossFightAdapter extends BaseFightAdapter {
  makeFight({ fighters, entry, countdown, onFinish, bossText, hpRate }: OceanBossArguments): OceanBossFight {
    const fight = new OceanBossFight();
    // the fight itself lets everybody begin
    fight.rules.disableAutoFSM = fight.rules.disableTeam1FSM = true;
    fight.rules.team2IgnoreBeCopyPhantom = fight.rules.team2IgnoreDragonKill = true;
    fight.setGoldInfo(fighters);
    fight.setZoneInfo(entry);
    // The rate may be missing or 0 here; setCopyInfo turns both into full health.
    fight.setCopyInfo(countdown, bossText, hpRate, onFinish);
    fight.camera.setTestFightAddCamera();
    // The fight goes into loading here, so whatever beginFight reads, such as the countdown and
    // the boss text, must be in place.
    this.autoLoadAndEnterFight(fight, fighters, CopyUtil.getHallowAttr(0), true);
    return fight;
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.camera.setCameraDefaultPos();
  }

  override onGetBeginFightDelay(): number {
    return 1;
  }
}

registerAdapter('oceanBoss', OceanBossFightAdapter);
