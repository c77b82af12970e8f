import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { tutorial } from '../../core/tutorial';
import { D3Const } from '../../d3/core/d3Const';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { CustomDispose3DRes } from '../../d3/res/customDispose3DRes';
import { chapterOf } from '../../data/config/campaignTables';
import { q_main_hook_cfg } from '../../data/config/mainHookProto';
import { q_hook_mon_build, q_mapbase } from '../../data/config/monsterTables';
import { services } from '../../framework/services';
import { CameraHook } from '../base/cameraMoves';
import { TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { DisplayEffect } from '../entry/godPlacing';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { CopyUtil } from '../zone/copyUtil';
import type { HookFight } from './hookFight';
import { HookFightHelper } from './hookFightHelper';
import { reloadGodWithChooseDatas } from './hookGods';
import { dropPendingContinue, hookStatics, NextFight, Phase, setPhaseFlags } from './hookPhases';
import { MainHook } from './mainHook';

const PARKING = -1000;
/** Milliseconds of real time. */
const EXIT = { first: 100, smallStep: 1, bigStep: 200 };
const BIG_CHANGE = { afterExits: 900, perGod: 125, behindDoor: 400 };
/** Shown on the way into the land of the divine fire. */
const NEW_WORLD = { effect: 'UIEffect_shenmodalu_01', x: 0, y: -9, ms: 1200 };
const BACK_FROM_BOSS = 1;

/** The ways from a boss back to the road: on the same stage, on the next, or on another map. */
export class HookStages {
  constructor(private readonly fight: HookFight) {}

  takePendingContinue() {
    if (!hookStatics.autoFightBossOnce) return;
    const goToNext = hookStatics.enterFightState === NextFight.nextStage;
    dropPendingContinue();
    this.fight.challenge.onHookFightBoss(goToNext);
  }

  /** With fresh gods. A challenge that waits begins. */
  _toFightMonster(displayEffect: number) {
    this._closeFightUI();
    this.leaveBossPhase();
    reloadGodWithChooseDatas(this.fight, null, displayEffect, 0);
    this.freeModels();
    this.fight.packs.m_nowWave = this.fight.packs._refreshMonsterDelay = 1;
    this.fight.packs.delayToRefresh();
    this.takePendingContinue();
    CustomDispose3DRes.Instance.delayDispose();
  }

  /** Without any show. */
  _returnToHook() {
    this._closeFightUI();
    if (this.fight.isDeleted) return;
    this.leaveBossPhase();
    reloadGodWithChooseDatas(this.fight, null, DisplayEffect.none, 0);
    this.fight.packs.m_nowWave = 1;
    this.fight.packs.delayToRefresh();
    fightScreen.mainPage.backPageMain();
    tutorial.guide?.onOutWarGoBackToGuide();
  }

  /** The gods vanish, the camera rises, and it comes down on the next stage of the same map. */
  _handleSmallChangeEx(stageId: number) {
    this.fight.camera.setScriptedCamera(true);
    this.letGodsLeave(EXIT.smallStep, god => {
      PlayerUtil.handleSingleGodOutEffectSmall(god, god.getX(), god.getZ(), () => park(god, true));
    });
    const onTop = () => {
      this._handleSmallChange(stageId);
      tellGuideOfNewStage();
      this._autoFightBossTest();
    };
    new CameraHook(this.fight, onTop, () => this.fight.camera.setScriptedCamera(false)).run();
  }

  _handleSmallChange(stageId: number) {
    this.fight.campaign.setStage(stageId, 1);
    this.fight.campaign._getNewStage();
    this._toFightMonster(DisplayEffect.together);
    this.fight.field.getPlayer3DPreparer().clearPlayerAndRemoveFromScene();
    this.freeModels();
    showStageNews(stageId);
  }

  /** The gods vanish, the door closes, and another fight takes this one's place. */
  _handleBigChange(stageId: number) {
    this._checkWillGCScene(stageId);
    this.fight.camera.setScriptedCamera(true);
    const gods = this.letGodsLeave(EXIT.bigStep, god => {
      PlayerUtil.handleSingleGodOutEffect(god, god.getX(), god.getZ(), () => park(god, false));
    });
    const changeMap = () => {
      this._closeFightUI();
      fightScreen.showDoor();
      this.after(BIG_CHANGE.behindDoor, () => {
        MainHook.Instance.selectMap(stageId, 1, 0, true, false);
        this._autoFightBossTest();
      });
    };
    this.after(BIG_CHANGE.afterExits + BIG_CHANGE.perGod * gods, () => {
      const isNewWorld = chapterOf(stageId) === q_main_hook_cfg.find(1)?.q_godfire_map;
      if (isNewWorld) fightScreen.effects.showTestEffect(NEW_WORLD.effect, NEW_WORLD.x, NEW_WORLD.y, true);
      this.after(isNewWorld ? NEW_WORLD.ms : 1, changeMap);
    });
  }

  /** The battle page closes with the state. */
  _closeFightUI() {
    if (services.engineState() === GameConfig.StateBattleTemp && this.page) {
      running.process.changeState(GameConfig.StateBattle);
    }
  }

  /** The models of the stage and of its boss stay loaded. */
  _collectGCModelIgnoreList() {
    this.fight.scene.gcModelIgnoreList = HookFightHelper.getAllMonsterCfg(this.fight).map(row =>
      D3Const.getClothNameMonster(row),
    );
  }

  freeModels() {
    this._collectGCModelIgnoreList();
    this.fight.scene._gc();
  }

  /** Everybody but the gods goes, and all that skills have left. */
  clearField() {
    this.fight.packs._clearMonster();
    this.fight.packs._replenishMonsterOperator?.clear();
    this.fight.field.getPlayerManager()?.clearAllTotem();
    this.fight.field.getPlayerManager()?.clearAllBB();
    this.fight.field.getFlyItemManager().clearFlyItem();
  }

  clearDragons() {
    this.fight.field.getDragonFightManager().onClearDragon();
    this.page?.dragonSkill.hideAll();
  }

  leaveBossPhase() {
    this.clearField();
    this.fight.camera.setHookFightAddCamera();
    this.fight.m_fightingBoss = false;
    this.fight.countdown.stopUILimitTime();
    this.fight.hallows.stopAddHallowTime();
    this.fight.restartFight();
    setPhaseFlags(this.fight, Phase.idle);
    this.clearDragons();
    this.fight.bars.stopUIMsg();
    this.fight.rules.recordFightInjure = false;
    this.fight.scene.hideMapMask();
    this.page?.setCopyName('', '');
    this.page?.setExpedSkipBtnShow(false);
  }

  /** The controls over a boss; nothing once a mode's fight has taken the screen, with controls of its own. */
  private get page() {
    return GameCenter.tempFight ? undefined : fightScreen.page;
  }

  /** Two maps may share a scene, which then stays loaded. */
  private _checkWillGCScene(stageId: number) {
    const map = q_mapbase.find(q_hook_mon_build.find(stageId)?.q_map);
    this.fight.scene.willGCScene = map?.modelId !== this.fight.scene._sceneName;
  }

  private _autoFightBossTest() {
    if (!hookStatics.gameMemoryTest) return;
    Object.assign(hookStatics, { autoFightBossOnce: true, enterFightState: NextFight.nextStage });
    // the fight of a new map takes it when it begins
    if (!this.fight.isDeleted) this.takePendingContinue();
  }

  /** Gives their number. */
  private letGodsLeave(step: number, leave: (god: Player3D) => void): number {
    const gods = this.fight.fightersOf(TEAM_MY);
    for (const [index, god] of gods.entries())
      this.after(EXIT.first + step * index, () => god.isDeleted || leave(god));
    return gods.length;
  }

  private after(ms: number, run: () => void) {
    DelayCore.Instance.add(new DelayTask(ms, run, { alive: () => !this.fight.isDeleted }));
  }
}

export function showStageNews(stageId: number) {
  CopyUtil.delayShowHookTips(stageId);
  CopyUtil.delayShowHookRewardEffect();
  CopyUtil.delayPlayWordAnimation();
}

export function tellGuideOfNewStage() {
  tutorial.guide?.fightCompleteStartGuide();
  tutorial.guide?.onExpedTrigger(BACK_FROM_BOSS);
  tutorial.guide?.onGuideByLevel(true);
}

function park(god: Player3D, hide: boolean) {
  if (god.isDeleted) return;
  if (hide) god.look.hideForGuide();
  god.setPosition(PARKING, 0, PARKING);
}
