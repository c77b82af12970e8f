/*
 * Builds the idle fight for a stage and starts it when its scene has loaded. The fight is returned
 * at once, while the entry of the gods waits in a callback: it takes the stored troop, chooses the
 * gods, lets them enter and only then begins the fight. On arrival at a new map a door covers the
 * loading, and the map page and its story follow.
 */
import { tutorial } from '../../core/tutorial';
import { FightDebugSetting } from '../../d3/core/fightDebugSetting';
import { SuperFix } from '../../d3/core/superFix';
import { q_expedition_stage } from '../../data/config/campaignTables';
import { clock } from '../../platform/clock';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { GameCenter } from '../entry/gameCenter';
import { DisplayEffect } from '../entry/godPlacing';
import { fightScreen } from '../ports';
import { HookDataCtrl } from './hookDataCtrl';
import { HookFight } from './hookFight';
import {
  cacheClothOf,
  chooseHookGods,
  enterHook,
  reloadGodWhenReselectHookGod,
  reloadGodWithChooseDatas,
} from './hookGods';
import { Phase, setPhaseFlags } from './hookPhases';
import { showStageNews, tellGuideOfNewStage } from './hookStages';

/** Makes the idle fight. */
export class HookFightAdapter extends BaseFightAdapter {
  static readonly reloadGodWhenReselectHookGod = reloadGodWhenReselectHookGod;
  static readonly reloadGodWithChooseDatas = reloadGodWithChooseDatas;

  /** It is no temporary fight. */
  makeFight() {
    return null;
  }

  /** With the door it is the arrival on a new map, of which the campaign's map and its story tell. */
  makeFightEx(
    stageId: number,
    wave: number,
    value: number,
    showDoor: boolean,
    hideGuide: boolean,
  ): HookFight {
    // Must precede setInfo, whose question about the boss can end in _setAutoFight switching this
    // off again for the stage.
    GameCenter.setAutoUseBigSkill(true);
    const fight = new HookFight();
    setPhaseFlags(fight, Phase.created);
    fight.setInfo(stageId, wave, value);
    fight.camera.setHookFightAddCamera();
    if (showDoor) {
      if (hideGuide) clock.frameOnce(1, this, () => tutorial.guide?.hideGuideCom());
      this.showUIDoor();
    }
    const enter = () => {
      if (showDoor) {
        this.hideUIDoor();
        this.presentMap(stageId, hideGuide);
        showStageNews(stageId);
      }
      HookDataCtrl.Instance.takeStoredTroop();
      const chosen = chooseHookGods();
      cacheClothOf(chosen);
      fight.gods.clearGod();
      // The fight then exists with its scene, but m_begined stays false, so a call of the boss is
      // only noted.
      if (FightDebugSetting.stopHook) return;
      enterHook(fight, chosen, false, DisplayEffect.inTurn, 0);
      fight.beginFight();
    };
    // The second callback takes down just the door; it neither brings in gods nor begins the
    // fight.
    fight.scene.awaitForSceneLoaded(enter, () => showDoor && this.hideUIDoor());
    return fight;
  }

  private presentMap(stageId: number, hideGuide: boolean) {
    // the page's opening, and the end of the talk
    let awaited = 2;
    // Called from both sides in either order: the first call leaves 1 and returns, the second
    // leaves 0 and goes on. A further call would give -1 and return, so the troop news and the
    // guide come once.
    const goOn = () => {
      if (--awaited) return;
      if (hideGuide) clock.frameOnce(1, this, () => tutorial.guide?.showGuideCom());
      HookDataCtrl.Instance.openHookTeams();
      tellGuideOfNewStage();
    };
    fightScreen.mainPage.openMapPage(true, goOn, () => {
      const talk = q_expedition_stage.find(stageId)?.q_story_dialog;
      // Without a story, or without the talks, nothing would report the end of a talk, so its
      // share of the count is given here directly.
      if (talk && tutorial.talks) tutorial.talks.startHookTalk(talk, null, goOn);
      else goOn();
    });
  }
}

// Set when the module loads, so code that reads SuperFix before then doesn't find the adapter.
SuperFix.sf_HookFightAdapter = HookFightAdapter;
