/*
 * Turns the arguments of the abyss into a fight that is ready to load, and registers itself under
 * the name `abyss` when the module is imported. The rules and the floor are set before loading
 * starts, since the fight reads them once it begins.
 */
import type { AbyssFightArguments } from '../../data/nodes/copies/abyssDataNode';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { registerAdapter } from '../registry';
import { CopyUtil } from '../zone/copyUtil';
import { AbyssFight } from './abyssFight';

/**
 * Adds the name and its arguments to the registry's own interface, so that both are checked by
 * type.
 */
declare module '../registry' {
  interface FightArguments {
    abyss: AbyssFightArguments;
  }
}

export class AbyssFightAdapter extends BaseFightAdapter {
  makeFight({ fighters, entry, countdown, floor, onFinish }: AbyssFightArguments): AbyssFight {
    const fight = new AbyssFight();
    // the fight itself lets everybody begin
    fight.rules.disableAutoFSM = fight.rules.disableTeam1FSM = true;
    fight.rules.team2ElementTroop = true;
    fight.camera.setTestFightAddCamera();
    fight.setGoldInfo(fighters);
    fight.setZoneInfo(entry, { showTitle: false });
    // A countdown of 0 is allowed here; the fight then takes its usual limit.
    fight.setCopyInfo(floor, countdown.countDown, onFinish);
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

registerAdapter('abyss', AbyssFightAdapter);
