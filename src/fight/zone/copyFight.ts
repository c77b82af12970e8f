import { askServer, orders } from '../../core/orders';
import { CustomDispose3DRes } from '../../d3/res/customDispose3DRes';
import { CopyTypeName } from '../../data/config/copyTypeName';
import { ModeTextProtoManager } from '../../data/config/modeTextProtoManager';
import { q_mapbase } from '../../data/config/monsterTables';
import { q_sglzone_cfg } from '../../data/config/zoneTables';
import { H5Console } from '../../framework/h5Console';
import { JQ_Map } from '../../framework/jqMap';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import type { ResZoneFightGodsMsg } from '../../protocol/troops';
import { ReqLeaveSglZoneMsg, ResLeaveSglZoneMsg } from '../../protocol/zoneFight';
import { BaseFight } from '../base/baseFight';
import { lastTeamStanding, type Outcome } from '../base/fightEnding';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { InjureAdapter } from '../rules/damage/injureAdapter';
import { waitForResult } from './awaitResult';
import { sendRemainGodMsg } from './endRecord';
import { ResultTelling } from './resultTelling';

/** What the server says of a zone that is entered. */
export interface ZoneMessage {
  readonly zoneModelId: number;
  readonly subModelId: number;
}

/** What a mode may switch on with `registerComponent`. */
export const CopyComponent = { countExp: 0 } as const;
/** The status of a result whose player has left. */
export const STATUS_LEFT = 1003;

const USUAL_MAP = 3031;
/** These go on after a leave, or wait for the server's own result. */
const WITHOUT_LEAVE_TIP = [
  'copyAdventure',
  'copyDga',
  'copyWorldBoss',
  'copyLowBefall',
  'copyHighBefall',
] as const;

/** Where a replay is shown. */
export const mapOfZone = (zone: { q_fightmap: number } | undefined) =>
  q_mapbase.find(zone?.q_fightmap) ?? q_mapbase.find(USUAL_MAP);

/** A fight inside a zone. Each mode brings its enemies, its time limit, and what follows its end. */
export class CopyFight extends BaseFight {
  /** Whether a fallen enemy leaves the field, and `checkFightOver` follows each death. */
  protected readonly endsByDeaths: boolean = false;
  readonly telling = new ResultTelling(this);
  _zoneMessage: ZoneMessage | null = null;
  _godInfo: ResZoneFightGodsMsg | null = null;
  _addExp = 0;
  _isWin = false;
  _maxRound = 0;
  _nowRound = 0;
  /** Off, the leave tip also opens in the zones that do without it. */
  m_needCheckLeaveCopyTipWindow = true;

  private readonly _copyComponent = new JQ_Map<number, unknown>();
  /** Sends the leave request again, as long as it is not answered. */
  private askToLeave: (() => void) | null = null;
  private showsLeaveTip = false;

  setGoldInfo(gods: ResZoneFightGodsMsg) {
    this._godInfo = gods;
  }

  /** Without `loadMap` the mode loads a map of its own. */
  setZoneInfo(message: ZoneMessage | null | undefined, { showTitle = true, loadMap = true } = {}) {
    if (!message) {
      H5Console.error('A zone fight has no zone message');
      return;
    }
    this._zoneMessage = message;
    const zone = this.getZoneRow();
    if (!zone) {
      H5Console.error(`The zone ${message.zoneModelId} has no row`);
      if (loadMap) this.scene.initSceneWithMapData(null);
      return;
    }
    const { page } = fightScreen;
    this.rules.isPVEFight = zone.q_is_pvp === 0;
    if (showTitle)
      page.setListTitle(
        zone.q_zone_name,
        ModeTextProtoManager.Instance.get_q_cfgzone_desc(zone.q_desc_id) ?? '',
      );
    else page.setListTitle('', '');

    if (!zone.q_fightmap) Object.assign(zone, { q_fightmap: USUAL_MAP });
    const map = q_mapbase.find(zone.q_fightmap);
    if (!map) H5Console.error(`The map ${zone.q_fightmap} has no row`);
    if (map && loadMap) page.setCopyName(map.mapName, '');
    // on empty ground if need be: the door only opens when there is a scene
    if (loadMap) this.scene.initSceneWithMapData(map);
    if (map) this.scene.beginAtBirthPoint(map);
    page.setZoneModelId(message.zoneModelId);
  }

  getZoneInfo(): ZoneMessage | null {
    return this._zoneMessage;
  }

  /** 0 before the zone is set. */
  get zoneModelId(): number {
    return this._zoneMessage?.zoneModelId ?? 0;
  }

  registerComponent(key: number | null | undefined, value: unknown) {
    if (key !== null && key !== undefined && value !== null && value !== undefined)
      this._copyComponent.set(key, value);
  }

  hasComponent(key: number): boolean {
    return !!this._copyComponent.get(key);
  }

  override beginFight() {
    super.beginFight();
    // a side that has nobody has lost already, once the mode is ready
    if (this.endsByDeaths) clock.once(1, this, this.checkFightOver);
  }

  /** Overrides call it first. */
  override onPeopleDie(fighter: Player3D) {
    super.onPeopleDie(fighter);
    if (this.isDeleted) return;
    const reliveAfter = this.getZoneRow()?.q_auto_relive_time ?? -1;
    if (fighter.teamID === TEAM_MY && reliveAfter >= 0) {
      const revive = () => !this.ending.isDecided && InjureAdapter.reliveTarget(fighter, fighter, null);
      clock.once(1000 * reliveAfter, this, revive);
    }
    if (fighter.teamID === TEAM_ENEMY && this.hasComponent(CopyComponent.countExp)) {
      this._addExp += fighter.identity.getMonsterCfg()?.q_exp ?? 0;
    }
    if (fighter.getFightData().tsModelID) fighter.anger.setSp(0);
    if (!this.endsByDeaths) return;
    if (fighter.teamID === TEAM_ENEMY) this.handleTeam2Die(fighter);
    this.checkFightOver();
  }

  handleTeam2Die(enemy: Player3D) {
    this.field.getPlayerManager()?.removePlayer(enemy);
  }

  /** At the end. Their bar stays as the fight has left it. */
  protected clearEnemies() {
    this.bars.stopWithLast();
    this.field.getPlayerManager().clearTeamPlayer(TEAM_ENEMY);
  }

  /** The usual rule. */
  override outcome(): Outcome | undefined {
    return lastTeamStanding(this);
  }

  override onDecided(outcome: Outcome) {
    if (outcome === 'left') this.leaveZone();
  }

  protected leaveZone() {
    this.onBeforeLeave();
    this.sendToServerLeave(true);
    this.onFightOver();
  }

  /** Who wants to leave reads that he loses none of it. */
  protected keepsDamage() {
    fightScreen.page.setLeaveDialogTxt(null, lang('leaveWithDamage'));
  }

  onBeforeLeave() {}
  onAfterLeave() {}
  /** Where the player goes when no result has come. */
  onNoResult() {}

  sendToServerLeave(showTip: boolean) {
    this.pauses.setPauseFighting(true);
    this.pauses.setStopFighting(true);
    this.showsLeaveTip = showTip;
    this.askToLeave = () => {
      waitForResult(this, this.onLeft);
      askServer(this, new ReqLeaveSglZoneMsg(), ResLeaveSglZoneMsg, () => this.onLeft());
    };
    this.askToLeave();
  }

  /** Overrides call it too. */
  override onReconnect() {
    this.askToLeave?.();
    this.telling.onReconnect();
  }

  /** Overrides call it too. */
  override onSocketClosed() {
    clock.clear(this, this.onLeft);
    this.telling.onSocketClosed();
  }

  /** What has closed may have told of the fight before: one that goes on has no result yet. */
  override onCopyRewardPanelClose() {
    if (this.ending.isDecided) this.ending.delayFightOver(true, 0);
  }

  /** With an `EndType`. */
  sendEndRecord(endType: number) {
    sendRemainGodMsg(this.zoneModelId, this, endType);
  }

  sendFightEndCheckInfoOnCopy() {
    this.reports.sendFightEndCheckInfo(this.zoneModelId);
  }

  override onDelete() {
    if (this.isDeleted) return;
    CustomDispose3DRes.Instance.delayDispose();
    orders.leave(this);
    fightScreen.page.setLeaveDialogTxt(null, null);
    clock.clearAll(this);
    clock.clearAll(this.telling);
    super.onDelete();
  }

  protected getZoneRow() {
    return this._zoneMessage && q_sglzone_cfg.find(this.zoneModelId);
  }

  /** A server that refuses, or no longer knows of the fight, keeps nobody in it. */
  private onLeft() {
    if (!this.askToLeave) return;
    this.askToLeave = null;
    clock.clear(this, this.onLeft);
    if (this.showsLeaveTip) this.showLeaveTip();
    else this.endAfterLeave();
  }

  private showLeaveTip() {
    const { zoneModelId } = this;
    const goesOn = WITHOUT_LEAVE_TIP.some(name => CopyTypeName[name] === zoneModelId);
    if (goesOn && this.m_needCheckLeaveCopyTipWindow) return;
    const subModelId = this._zoneMessage?.subModelId ?? 0;
    fightScreen.results.LeaveCopyTipWindow(
      zoneModelId,
      subModelId,
      STATUS_LEFT,
      this.reports.buildInjureRecord(),
      () => this.endAfterLeave(),
    );
  }

  private endAfterLeave() {
    this.ending.delayFightOver(true, 1);
    this.onAfterLeave();
  }
}
