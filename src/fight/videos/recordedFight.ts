import { CutName } from '../../core/playerName';
import { D3Const } from '../../d3/core/d3Const';
import { WSTimer } from '../../d3/core/wsTimer';
import { ModeTextProtoManager } from '../../data/config/modeTextProtoManager';
import { q_sglzone_cfg } from '../../data/config/zoneTables';
import { SFREndFight, type StoredRecord } from '../../data/replays/entries';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import { H5Console } from '../../framework/h5Console';
import { BaseEndPanelStatus } from '../../protocol/zoneFight';
import { TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { GodEnergyManager } from '../field/godEnergyManager';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { SFRReader } from '../replay/reader';
import { recordRunOf, type ShowsRecord } from '../replay/runner';
import { CopyFight, mapOfZone } from '../zone/copyFight';

export type EndEntry = { readonly winTeam: number };
export type Callback = (() => void) | null | undefined;

/** Markers a side, in a replay of several rounds. */
export const ROUND_MARKERS = 3;

const USUAL_ZONE = 2005;
const Status = { won: 0, lost: 2 } as const;

/** What all replays share: a zone's scene, a record that moves the fighters, and one end, however it comes. */
export abstract class RecordedFight extends CopyFight implements ShowsRecord {
  readonly m_SFRRunLogic = recordRunOf(this);
  /** The page names the zone, not its map. */
  m_useSglZoneTitle = false;
  m_record: StoredRecord = [];
  m_outParam: unknown = null;
  m_onFinish: Callback = null;
  m_selfName = '';
  m_enemyName = '';
  m_injureRecord: ShowRecord[] = [];
  /** Shows only the last seconds. */
  quickPlayVideo = false;
  /** It has ended, or was left. */
  isOver = false;

  constructor() {
    super();
    // before anybody is built, so that nobody learns a passive skill
    this.isServerFight = true;
    this.rules.showAutoUseBigSkillUIButton = this.rules.enableUIClickBigSkill = false;
    this.scene.setMainCharBeginPos(D3Const.FIRST_PLAYER_OFFSET_X, D3Const.FIRST_PLAYER_OFFSET_Z);
    this.camera.setPVPFightAddCamera();
    GameCenter.forceAutoUseBigSkill();
  }

  setUseSglZoneTitle(use: boolean) {
    this.m_useSglZoneTitle = use;
  }
  setRecord(record: StoredRecord) {
    this.m_record = record;
  }
  setOutParam(outParam: unknown) {
    this.m_outParam = outParam;
  }
  setFinish(onFinish: Callback) {
    this.m_onFinish = onFinish;
  }
  setOtherMsg(selfName: string | undefined, enemyName: string | undefined, statistics: ShowRecord[]) {
    this.m_selfName = String(selfName ?? '');
    this.m_enemyName = String(enemyName ?? '');
    this.m_injureRecord = statistics;
  }

  setZoneModelId(zoneModelId: number | undefined) {
    const id = zoneModelId || USUAL_ZONE;
    const zone = q_sglzone_cfg.find(id);
    const map = mapOfZone(zone);
    const description = zone && ModeTextProtoManager.Instance.get_q_cfgzone_desc(zone.q_desc_id);
    const { page } = fightScreen;
    page.setListTitle(zone?.q_zone_name ?? '', description ?? '');
    page.setCopyName((this.m_useSglZoneTitle ? zone?.q_zone_name : map?.mapName) ?? '', '');
    this.scene.initSceneWithMapData(map);
    page.setZoneModelId(id);
  }

  override beginFight() {
    if (this.isDeleted || this.isOver) return;
    this.bars.updateGodInfo(this.showsDamageRanking);
    this.bars.setFightMaxHpCount(1);
    // Every round has troops of its own, with other totals.
    this.bars.m_firstInitHp = this.bars.m_firstInitHpTeam1 = true;
    this.bars.startUpdateUIHp();
    fightScreen.page.setMyName(CutName(this.m_selfName));
    fightScreen.page.setEnemyName(CutName(this.m_enemyName));
    this.beginRecord();
    super.beginFight();
  }

  _initSFRRun() {
    const runLogic = this.m_SFRRunLogic;
    runLogic.readRecordList(SFRReader.read(this.m_record));
    runLogic.run();
    if (!this.quickPlayVideo) return;
    // Who is skipped still had an id, and those of all after him count on it.
    const skipped = VideoFightUtil.QuickPlayVideo(runLogic);
    for (let i = 0; i < skipped; i++) this.field.getPlayerManager().getNextID();
  }

  override onUpdate() {
    this.m_SFRRunLogic.onUpdate(WSTimer.deltaNoSpeed());
    // A viewer who may neither skip nor leave would wait for ever.
    if (this.m_SFRRunLogic.isUsedUp) this.onRecordBroken();
    super.onUpdate();
  }

  /** A record may tell it every second, or only once. */
  onSFRLimitTime({ limitTime }: { limitTime: number }) {
    this.countdown.beginUILimitTime(limitTime);
    // For the countdown 0 is no limit. In a record the time is over.
    if (limitTime === 0 && this.bars.isOnPage()) fightScreen.page.externalSetTime(0);
  }

  /** How the fight ended then, its record tells. */
  override onUILimitTimeOver() {}

  abstract onSFREndFight(entry: EndEntry): void;
  abstract onBtnLeaveVideoHandle(): void;

  /** The replay ends as if the viewer had left it. */
  onRecordBroken() {
    this.onBtnLeaveImpl();
  }

  /** The server hears nothing of it. */
  override onBtnLeaveImpl() {
    this.end(() => this.onBtnLeaveVideoHandle());
  }

  override onDelete() {
    if (this.isDeleted) return;
    if (!this.scene.isConnectToMinied) this.releasePage();
    super.onDelete();
    this.m_SFRRunLogic.onDelete();
  }

  /** A small view leaves the battle page to the next fight, which may begin while this one runs. */
  override connectToMini(...view: Parameters<CopyFight['connectToMini']>) {
    super.connectToMini(...view);
    this.releasePage();
    fightScreen.page.setListTitle('', '');
    fightScreen.page.setCopyName('', '');
  }

  private releasePage() {
    GameCenter.restoreAutoUseBigSkill();
    fightScreen.page.setLeaveIconShow(true);
  }

  /** Runs a step that reads the replay. If that fails, the replay ends as if it was left, and this gives false. */
  attempt(step: () => void): boolean {
    try {
      step();
      return true;
    } catch (error) {
      H5Console.error("A replay can't be shown", error);
      this.m_SFRRunLogic.pause();
      this.scene.awaitForSceneLoaded(() => this.onRecordBroken());
      return false;
    }
  }

  clearAllGod() {
    if (this.isDeleted) return;
    const fighters = this.field.getPlayerManager();
    for (const fighter of fighters.getAllPeople())
      if (fighter.getFightData().tsModelID) fighters.deletePlayer(fighter);
    this.gods.setMainGod(null);
  }

  protected get showsDamageRanking(): boolean {
    return false;
  }

  /** Starts the record, or lets it go on. */
  protected abstract beginRecord(): void;

  /** Only the first end counts. */
  protected end(handle: () => void) {
    if (this.isOver || this.isDeleted) return;
    this.isOver = true;
    this.m_SFRRunLogic.pause();
    this.onFightOver();
    handle();
  }

  /** Stops the record at its end entry, with both bars as they have ended. */
  protected stopRecord() {
    this.m_SFRRunLogic.pause();
    this.bars._innerUpdateUIHpTeam1();
    this.bars._innerUpdateUIHp();
    this.countdown.stopUILimitTime();
  }

  /** Takes away what a round has left on the field besides its gods. */
  protected clearField() {
    this.bars.stopUpdateUIHp();
    this.countdown.stopUILimitTime();
    this.field.getPlayerManager()?.clearAllTotem();
    this.field.getPlayerManager()?.clearAllBB();
    this.field.getFlyItemManager().clearFlyItem();
    this.field.getDragonFightManager().onClearDragon();
    this.field.getFightDieManager().clear();
    GodEnergyManager.Instance.clear();
  }

  /** From the stored record: a viewer may leave before it has begun to run. */
  protected get recordedEnd(): EndEntry | undefined {
    return SFRReader.read(this.m_record).findLast(entry => entry instanceof SFREndFight);
  }

  /** For replays that open the result themselves. Without an end entry the fight counts as lost. */
  protected _openRaward(copyType: number, end: EndEntry | undefined) {
    const status = new BaseEndPanelStatus({ status: end?.winTeam === TEAM_MY ? Status.won : Status.lost });
    const { results } = fightScreen;
    const result = results.getWarResultVO(copyType, status, this.m_injureRecord, this.m_outParam);
    if (result) results.openWarResult(Object.assign(result, { isVideo: true }), () => {});
  }
}
