/*
 * Starts daily copies, with one adapter class registered for four modes. makeFight prepares a
 * WingFight with its waves and both callbacks, then passes it to the inherited loading. With
 * D3Util.test3d set there is no fight at all: the server is asked to leave the zone, a window
 * tells of it, and the player is led back to the daily copies.
 */
import { askServer } from '../../core/orders';
import { D3Util } from '../../d3/core/d3Util';
import type { Difficulty } from '../../data/config/copies/dailyCopies';
import type { Entered } from '../../data/zoneFights/zoneFight';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { ReqLeaveSglZoneMsg, ResLeaveSglZoneMsg } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { GameMessageHandler } from '../entry/gameMessageHandler';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import { STATUS_LEFT, type ZoneMessage } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import type { OnWavesFinish } from './wavesFight';
import { DAILY_COPIES_LINK, type OnWingTimeOver, WingFight } from './wingFight';

export interface WingFightArguments extends Entered {
  difficulty: Difficulty;
  onFinish: OnWavesFinish;
  onTimeOver: OnWingTimeOver;
}

/**
 * Ties each mode's name to its arguments. The keys are the same four names that the loop at the
 * end registers, so a new mode needs an entry in both places.
 */
declare module '../registry' {
  interface FightArguments {
    wing: WingFightArguments;
    gem: WingFightArguments;
    gold: WingFightArguments;
    exp: WingFightArguments;
  }
}

export class WingFightAdapter extends BaseFightAdapter {
  makeFight({ fighters, entry, difficulty, onFinish, onTimeOver }: WingFightArguments): WingFight | null {
    if (D3Util.test3d) {
      this.onTest3D(entry);
      return null;
    }
    const fight = new WingFight();
    fight.rules.team2ElementTroop = true;
    fight.setGoldInfo(fighters);
    fight.setZoneInfo(entry, { showTitle: false });
    fight.camera.setTestFightAddCamera();
    // Has to come before the fight begins: beginFight copies its waves from what is stored here.
    fight.setCopyInfo(difficulty, onFinish, onTimeOver);
    this.autoLoadAndEnterFight(fight, fighters, CopyUtil.getHallowAttr(0), true);
    return fight;
  }

  override onGetBeginFightDelay(): number {
    return 1;
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.camera.setCameraDefaultPos();
  }

  /** Without 3D the zone is left at once. */
  onTest3D({ zoneModelId, subModelId }: ZoneMessage) {
    const goBack = () => {
      GameMessageHandler.Instance.onTempFightOver(true);
      services.openLink(DAILY_COPIES_LINK);
    };
    // The order hangs on nested callbacks: the window opens only with the server's answer, and
    // goBack is put on the clock only by the window's own callback.
    askServer(this, new ReqLeaveSglZoneMsg(), ResLeaveSglZoneMsg, () =>
      fightScreen.results.LeaveCopyTipWindow(zoneModelId, subModelId, STATUS_LEFT, [], () =>
        clock.once(1, this, goBack),
      ),
    );
  }
}

// All daily copies have the same kind of rows, and are fought alike.
for (const mode of ['wing', 'gem', 'gold', 'exp'] as const) registerAdapter(mode, WingFightAdapter);
