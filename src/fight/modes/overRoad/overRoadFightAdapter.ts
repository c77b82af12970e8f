/*
 * Builds an OverRoadFight, with the fighters and the zone taken out of the arguments and the rest
 * passed on as the fight's info. The chapter's map is loaded here and not by setZoneInfo. Loading
 * the module registers the adapter as overRoad.
 */
import type { ResZoneFightGodsMsg } from '../../../protocol/troops';
import type { BaseFight } from '../../base/baseFight';
import { BaseFightAdapter } from '../../entry/baseFightAdapter';
import { registerAdapter } from '../../registry';
import type { ZoneMessage } from '../../zone/copyFight';
import { CopyUtil } from '../../zone/copyUtil';
import { OverRoadFight, type OverRoadInfo } from './overRoadFight';

interface OverRoadArguments extends OverRoadInfo {
  fighters: ResZoneFightGodsMsg;
  zone: ZoneMessage;
}

declare module '../../registry' {
  interface FightArguments {
    overRoad: OverRoadArguments;
  }
}

export class OverRoadFightAdapter extends BaseFightAdapter {
  makeFight({ fighters, zone, ...info }: OverRoadArguments): OverRoadFight {
    const fight = new OverRoadFight();
    fight.rules.team2ElementTroop = true;
    fight.camera.setPVPFightAddCamera();
    fight.setZoneInfo(zone, { showTitle: false, loadMap: false });
    fight.setGoldInfo(fighters);
    fight.setCopyInfo(info);
    // This has to follow setCopyInfo, since chapter is looked up through the stage in info and
    // would throw without it. A missing chapter gives an undefined map id.
    fight.loadMap(fight.chapter?.q_fightmap);
    this.autoLoadAndEnterFight(fight, fighters, CopyUtil.getHallowAttr(0), true);
    return fight;
  }

  override onGetBeginFightDelay(): number {
    return 1;
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.camera.setCameraDefaultPos();
  }
}

registerAdapter('overRoad', OverRoadFightAdapter);
