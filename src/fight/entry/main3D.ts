/*
 * Sets up the 3D engine and publishes the fight code to the rest of the client through `fights`
 * and SuperFix. The single instance does the setup in its constructor, and afterwards
 * makeHookFight replaces the idle fight in GameCenter whenever it is called.
 */
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { fights } from '../../core/fights';
import { GameConfig } from '../../core/gameConfig';
import { ScreenConfig } from '../../core/screenConfig';
import { D3Engine } from '../../d3/core/d3Engine';
import { SuperFix } from '../../d3/core/superFix';
import { AutoDispose3DRes } from '../../d3/res/autoDispose3DRes';
import { CustomDispose3DRes } from '../../d3/res/customDispose3DRes';
import { with3D } from '../../d3/ui/onDemand';
import { services } from '../../framework/services';
import { HUDFactory } from '../fighter/hud/hudFactory';
import { fightScreen } from '../ports';
import { onFightReset } from '../registry';
import { FightVerifyLogic } from '../zone/fightVerifyLogic';
import { GameCenter } from './gameCenter';
import { forgetFight, GameMessageHandler } from './gameMessageHandler';
import { HotKeyCtrl } from './hotKeyCtrl';

/** Starts the 3D side of the client, once, and makes the idle fight. */
export class Main3D {
  private static instance: Main3D | null = null;
  static get Instance(): Main3D {
    return (Main3D.instance ??= new Main3D());
  }
  static reset() {
    // The published center and handler are cleared too, so that nobody keeps using those of the
    // old instance.
    Main3D.instance = fights.center = fights.handler = null;
  }

  readonly autoDispose = new AutoDispose3DRes();
  readonly customDispose = CustomDispose3DRes.Instance;
  readonly hotKeys = new HotKeyCtrl();

  private constructor() {
    const { WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    D3Engine.init(DisplayLayerManager.Instance.layer_Game3D, WINDOW_WIDTH, WINDOW_HIGHT);
    HUDFactory.Instance.preCreateRes();
    fights.center = GameCenter;
    // Asking for the instance also registers the message listeners, if nothing has done so before.
    fights.handler = GameMessageHandler.Instance;
    fights.verifyLogic = FightVerifyLogic;
    with3D(code => [code.UIModelManager.Instance, code.UIDynamicModelManager.Instance]);
  }

  /** Takes the place of the idle fight that there is. */
  makeHookFight(
    stageId: number,
    wave: number,
    value: number,
    hidden: boolean,
    showDoor: boolean,
    hideGuide: boolean,
  ) {
    // The old fight is deleted and its reference cleared before the new one is built, so code that
    // runs during the making finds no idle fight instead of a deleted one.
    if (GameCenter.hookFight) forgetFight(GameCenter.hookFight);
    GameCenter.hookFight = null;
    const fight = new SuperFix.sf_HookFightAdapter().makeFightEx(stageId, wave, value, showDoor, hideGuide);
    GameCenter.hookFight = fight;
    GameCenter.fightList.push(fight);
    // Only a visible fight made in StateBattle becomes the one on display. A visible one made in
    // another state shows the battle status instead, and displayFight stays as it is.
    if (hidden) fight.hide();
    else if (services.engineState() === GameConfig.StateBattle) GameCenter.displayFight = fight;
    else fightScreen.showBattleStatus();
  }

  /** The player has chosen other gods for the idle fight. */
  reloadHookFightGod() {
    if (GameCenter.hookFight) SuperFix.sf_HookFightAdapter.reloadGodWhenReselectHookGod(GameCenter.hookFight);
  }
}

// Lets modules that this one imports, such as the message handler, reach the class without
// importing it back.
SuperFix.sf_Main3D = Main3D;
onFightReset(Main3D.reset);
