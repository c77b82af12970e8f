import { GameConfig } from '../../core/gameConfig';
import { SuperFix } from '../../d3/core/superFix';
import { GodDataCtrl } from '../../data/gods/godDataCtrl';
import { newOffice } from '../../data/nodes/player/newOffice';
import { OpeningType } from '../../data/troops/selectGodParam';
import { WarTeamMsg } from '../../data/troops/warTeamMsg';
import { services } from '../../framework/services';
import { SECOND } from '../../framework/utils/durations';
import { clock } from '../../platform/clock';
import { GameCenter } from '../entry/gameCenter';
import { fightScreen } from '../ports';
import { onFightReset } from '../registry';
import { CopyUtil } from '../zone/copyUtil';
import { HOOK_TROOP, HookDataCtrl } from './hookDataCtrl';

/** Starts and rebuilds the idle fight, and keeps its gods those of the player's troop. */
export class MainHook {
  private static instance: MainHook | null = null;
  static get Instance(): MainHook {
    return (MainHook.instance ??= new MainHook());
  }
  static reset() {
    MainHook.instance = null;
  }

  private _openCb: (() => void) | null = null;
  private _closeCb: (() => void) | null = null;

  openHook(opened: () => void) {
    this._openCb = opened;
    this.EnterFight();
  }

  EnterFight() {
    const opened = this._openCb;
    this._openCb = null;
    opened?.();
  }

  closeHook(closed: () => void) {
    this._closeCb = closed;
    this._closeCb();
  }

  // its gods

  openSelectGod() {
    const chapter = CopyUtil._cacheChapterId;
    const troop = { zoneModelId: chapter, troopIndex: HOOK_TROOP };
    WarTeamMsg.Instance.OpenSelectGodPage(
      troop,
      null,
      () => this.sendSelectGodTeam(chapter, HOOK_TROOP),
      OpeningType.save,
    );
  }

  sendSelectGodTeam(_chapter: number, _troopIndex: number) {
    HookDataCtrl.Instance.SendSelectGodFight2(({ gods }) => {
      this.onSelectSuccess(gods);
      WarTeamMsg.Instance.closeFormation();
    });
  }

  onSelectSuccess(godIds: readonly bigint[]) {
    HookDataCtrl.Instance.godArr = [...godIds];
    SuperFix.sf_Main3D.Instance.reloadHookFightGod();
  }

  /** The troop may have been changed elsewhere. */
  onReSelectGods() {
    if (services.engineState() === GameConfig.StateBattle && this._checkHookGods()) {
      this.onSelectSuccess(HookDataCtrl.Instance.storedTroop);
    }
  }

  /** Whether those on the road differ from the troop. */
  _checkHookGods(): boolean {
    const { godArr, storedTroop } = HookDataCtrl.Instance;
    if (godArr.length !== storedTroop.length) return true;
    const shown = GameCenter.hookFight?.gods.getTeam1ModelIDList();
    return storedTroop.some((id, place) => {
      if ((id || 0n) !== (godArr[place] || 0n)) return true;
      const model = GodDataCtrl.Instance.getGodPicByGodId(id)?.modelId;
      return !!shown && !!model && !shown.includes(model);
    });
  }

  // its stage

  /** Builds it hidden. */
  startHookFight(stageId: number, wave: number, value: number, showDoor: boolean, hideGuide: boolean) {
    CopyUtil._cacheChapterId = stageId;
    SuperFix.sf_Main3D.Instance.makeHookFight(stageId, wave, value, true, showDoor, hideGuide);
  }

  /** Builds it, and shows it. */
  selectMap(stageId: number, wave: number, value: number, showDoor: boolean, hideGuide: boolean) {
    fightScreen.mainPage.setFightProfit();
    SuperFix.sf_Main3D.Instance.makeHookFight(stageId, wave, value, false, showDoor, hideGuide);
  }

  /** From now on there is an idle fight as soon as the server has told the player's stage. */
  followCampaign() {
    services.data.onExpedition.add(this, this.followStage);
    this.followStage();
  }

  /** After a boss the fight moves on by itself. Here it catches up with all else: the login, a sweep. */
  followStage() {
    const { HookStageId: stageId, inSweeping } = services.data.ExpeditonNode;
    const fight = GameCenter.hookFight;
    const state = services.engineState();
    if (!stageId || inSweeping || state === GameConfig.StateLogin || state === GameConfig.StateBattleTemp)
      return;
    if (fight && (fight.campaign.m_nowCopy === stageId || fight.m_fightingBoss)) return;
    // his answers, and the troops that are chosen for him, belong to this road
    if (fight?.isCallingBoss) {
      clock.once(SECOND, this, this.followStage);
      return;
    }
    if (fight) newOffice.onStage(fight.campaign.m_nowCopy, stageId);
    const isNewMap = !!fight?.campaign.isBigChange();
    if (state === GameConfig.StateBattle) {
      CopyUtil._cacheChapterId = stageId;
      this.selectMap(stageId, 1, 0, false, false);
    } else this.startHookFight(stageId, 1, 0, false, false);
    fightScreen.mainPage.onHookFightMade();
    if (isNewMap) HookDataCtrl.Instance.openHookTeams();
  }
}

onFightReset(MainHook.reset);
