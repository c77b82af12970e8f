/*
 * Fights a devil whose hit points the server shares out among many attackers. Damage is gathered
 * locally, reported every few seconds and at the turning points of the fight, and shown in a
 * ranking that mixes the server's members with the player's own row. The client judges deaths and
 * time, but a win waits for the server's end panel, which may arrive at any moment from
 * setCopyInfo on. A defeat is settled here, through the callback.
 */
import { CopyTypeName } from '../../data/config/copyTypeName';
import { DevilComingProtoManager } from '../../data/config/devil/devilComingProtoManager';
import { DevilParam, type PoolRow } from '../../data/config/devil/devilTables';
import { q_buffs } from '../../data/config/skillTables';
import { getEnemyByShowRecord } from '../../data/enemyInfo';
import { isWon } from '../../data/zoneFights/endPanels';
import { showResultDialog, warResult } from '../../data/zoneFights/warResult';
import { H5Console } from '../../framework/h5Console';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { numberPairs } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import {
  ResMemBefallFInfoParamChangeMsg,
  ResMemFightInfoAddMsg,
  ResMemInfoParamChangeMsg,
  ResReadyFightPanelMsg,
} from '../../protocol/devilBefall';
import {
  ReqCountDownOverSglZoneMsg,
  ReqSglHurtMonsterMsg,
  ReqSglZoneFailMsg,
  ResEndPanelBaseMsg,
  type ResGenSglMonWithHpMsg,
  type SglMonWithHpInfo,
} from '../../protocol/zoneFight';
import type { Outcome } from '../base/fightEnding';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { DEAD_TOO, EVERYBODY } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { Status706 } from '../rules/statuses/status706';
import { CopyFight } from '../zone/copyFight';
import { EndType } from '../zone/endRecord';
import { makeEnemy } from '../zone/enemyTeam';
import { DevilRanking } from './devilRanking';

/**
 * Called from onDefeat, with false; a panel from the server leads to the result dialog instead.
 */
export type OnDevilFinish = (isWon: boolean, injuries: ShowRecord[]) => void;

/** Milliseconds between two reports of damage, and two looks at the ranking. */
const UPLOAD_PERIOD = 5000;
const RANKING_PERIOD = 1000;
/**
 * The light under the devil's feet shows whether handleBossDeBuff has weakened him.
 */
const FootLightStyle = { plain: 1, weakened: 2 } as const;
const ALONE = { isBoss: true, beginX: 0, beginZ: 0, allNumber: 1, index: 1, randomType: 1 } as const;
/**
 * Any of these refreshes the ranking. The handler ignores the message itself and reads the members
 * from DevilNode.
 */
const MEMBER_NEWS = [
  ResReadyFightPanelMsg,
  ResMemInfoParamChangeMsg,
  ResMemBefallFInfoParamChangeMsg,
  ResMemFightInfoAddMsg,
] as const;

const hub = MsgDispatcher.Instance;
const tables = DevilComingProtoManager.Instance;
/**
 * Looked up at each call, so that loading this module needs no data node yet.
 */
const devils = () => services.data.DevilNode;

/** One attempt at a devil whom many hit in turn. The server keeps its hit points, and ends the fight. */
export class DevilBossFight extends CopyFight {
  protected override readonly endsByDeaths = true;
  /**
   * The flag of an event whose first parameter raises the damage of the whole team.
   */
  static readonly EXTRA_ATTR_ALL_addDmgAdd = 0;

  _boss: Player3D | null = null;
  /**
   * A placeholder until beginFight, which knows the devil's maximum.
   */
  ranking = new DevilRanking(0);
  /** Damage that the server hasn't been told of. */
  private _tempInjure = 0;
  private m_devilId = 0n;
  private monsters: readonly SglMonWithHpInfo[] = [];
  private _onFinish?: OnDevilFinish;
  private m_poolCfg?: PoolRow;

  setCopyInfo(befallId: bigint, { sglmonWithHp }: ResGenSglMonWithHpMsg, onFinish: OnDevilFinish) {
    this.m_devilId = befallId;
    this.monsters = sglmonWithHp;
    this._onFinish = onFinish;
    // Without a devil, or with a pool id of 0, the lookup gets undefined. Without a row no god is
    // feared.
    this.m_poolCfg = tables.getBossByPool(devils().getDevilBoss(befallId)?.poolMid || undefined);
    // already now: somebody else may kill the devil while the scene loads
    hub.addNetListen(this, this._fightEndCall, ResEndPanelBaseMsg);
  }

  override beginFight() {
    const { page } = fightScreen;
    this.ranking = new DevilRanking(tables.getBossMaxHP(this.m_devilId));
    // Makes the devil and starts the two loops; the ranking must exist already, since both the
    // hits and the loops use it.
    this.refreshRound();
    this.bars.updateGodInfo(true);
    this.bars.startUpdateUIHp();
    hub.addNetListen(this, this._hitBossMemInfoCall, ...MEMBER_NEWS);
    page.setLeaveDialogTxt(null, lang('102151'));
    if (tables.getParam(DevilParam.fightSeconds))
      this.countdown.beginUILimitTime(tables.number(DevilParam.fightSeconds));
    // Needs the troop on the field, as it raises the additions of the fighters standing there.
    this.honourEventGod();
    // Fills the ranking now instead of waiting for the first news.
    this._hitBossMemInfoCall();
    page.setListTitle(lang('hurtRank'), lang('102174'));
    super.beginFight();
    page.dragonSkill.showAll();
  }

  override onPeopleBeInjure(fighter: Player3D, damage: number) {
    super.onPeopleBeInjure(fighter, damage);
    // Phantoms and pets of the enemy team are not the devil, so hits on them mustn't be reported
    // as his.
    if (fighter.teamID !== TEAM_ENEMY || fighter.isPhantom() || fighter.isPetBB()) return;
    // Two sums with different lives: this one is emptied by each report, the ranking's total goes
    // on growing. After hits of 300 and 200 with a report between them, 200 is pending and the
    // total is 500.
    this._tempInjure += damage;
    this.ranking.m_totalInjure += damage;
  }

  override checkFightOver() {
    // with the next frame: the blow that has killed may not be counted yet
    if (!this.isDeleted) clock.once(1, this, this.judge);
  }

  /** Without anybody left he has fallen. */
  override outcome(): Outcome | undefined {
    const teams = this.field.getPlayerManager().teamIDArray;
    // Two teams on the field mean that nothing is decided. With none left, teams[0] is undefined
    // and the fight counts as won.
    if (teams.length > 1) return undefined;
    return teams[0] === TEAM_ENEMY ? 'lost' : 'won';
  }

  override onDecided(outcome: Outcome) {
    if (outcome === 'won') {
      this.sendEndRecord(EndType.won);
      // A win isn't announced by a message of its own: the last damage is already reported, and
      // the end panel comes from the server.
      this.awaitResult();
    } else if (outcome === 'lost') this.onDefeat();
    else this.onTimeOver();
  }

  /** Also when it is decided: the server may not have answered. */
  override onBtnLeaveImpl() {
    this.leaveZone();
  }

  override onBeforeLeave() {
    // Leaving would otherwise lose up to five seconds of damage that no report has carried yet.
    this.autoUploadBossInjure();
    this.awaitResult();
  }

  override onReconnect() {
    // Members may have changed while the connection was down.
    devils().reqHitMember(this.m_devilId);
    super.onReconnect();
  }

  override onAfterLeave() {
    services.windows.openDevilPage();
  }

  override onDelete() {
    if (this.isDeleted) return;
    // Without a handler named, this drops the listeners for the member news along with the end
    // panel's.
    hub.removeNetListen(this);
    // onBossDie takes him out of his team but keeps him here, so he has to be deleted by hand.
    if (!this._boss?.isDeleted) this._boss?.onDelete();
    super.onDelete();
  }

  private refreshRound() {
    this.bars.countHpMaxTeam1();
    for (const monster of this.monsters) this.makeBoss(monster);
    clock.loop(UPLOAD_PERIOD, this, this.autoUploadBossInjure);
    clock.loop(RANKING_PERIOD, this, this._updateRankData);
  }

  private makeBoss({ monCombinMId: key, hp, maxHp }: SglMonWithHpInfo) {
    const boss = makeEnemy(this, key.monModelId, key.lvAttrId, key.zoneFactorId, ALONE);
    if (!boss) return;
    this.addPlayer(boss);
    boss.mind.initLogicFSM();
    // The maximum first, then what earlier attackers have left: with maxHp 1000 and hp 400 he
    // starts at 400 of 1000.
    boss.health.setHpData(Number(maxHp));
    boss.health.setHp(Number(hp));
    this.bars.setHpMaxTeam2(Number(maxHp));
    this.bars.setFightMaxHpCountByHp(Number(maxHp));
    const row = boss.identity.getMonsterCfg();
    if (row) fightScreen.page.setEnemyName(row.q_name);
    else H5Console.error(`The devil ${key.monModelId} has no row`);
    // Before the light, though with several monsters the last one made is kept.
    this._boss = boss;
    boss.look
      .getFootLight()
      .showFootLightBoss(FootLightStyle[this.handleBossDeBuff(boss) ? 'weakened' : 'plain']);
  }

  /** A devil that was wished for fears one god. */
  private handleBossDeBuff(boss: Player3D): boolean {
    if (!this.m_poolCfg) return false;
    // The first list opens with the model id of the feared god, the second holds the buffs: [[12],
    // [301, 302]] means that god 12 brings buffs 301 and 302. The defaults keep an empty text from
    // throwing.
    const [[feared] = [], buffs = []] = numberPairs(this.m_poolCfg.q_enemy_god);
    // A god who has already fallen still frightens the devil.
    const gods = this.field.getPlayerManager().getAllTeamPlayer(TEAM_MY, DEAD_TOO);
    if (!gods.some(god => god.getFightData().tsModelID === feared)) return false;
    for (const id of buffs) {
      if (!q_buffs.find(id)) return false;
      Status706.handleSingleBuffToTarget(id, boss, boss, boss);
      H5Console.log(`The devil gets the buff ${id}`);
    }
    return true;
  }

  private honourEventGod() {
    const event = devils().getActivityInfo();
    const isEventGod = (id: bigint) => services.data.GodData.getGodPicInfo(id)?.modelId === event?.actGod;
    // One event god in the troop is enough, and the bonus below then goes to the whole team.
    if (!event || !this._godInfo?.gods.some(isEventGod)) return;
    const { specialAttFlag, attParams } = event.specialAttr;
    if (specialAttFlag !== DevilBossFight.EXTRA_ATTR_ALL_addDmgAdd) return;
    // This adds to what is there, so a second call would grant the bonus twice.
    for (const fighter of this.field.getPlayerManager().getAllTeamPlayer(TEAM_MY, EVERYBODY))
      fighter.getFightData().additions.addDmgAdd += attParams[0] ?? 0;
  }

  private autoUploadBossInjure() {
    // A quiet period sends nothing.
    if (this.isDeleted || this._tempInjure <= 0) return;
    this.reports.sendFightTempCheckInfo();
    // BigInt needs a whole number, and rounding up keeps small damage from vanishing: 0.4 is
    // reported as 1.
    const dmgCnt = BigInt(Math.ceil(this._tempInjure));
    // Emptied as soon as it is read, so that no later report carries the same damage again.
    this._tempInjure = 0;
    const dmgMonsterId = this.monsters[0]?.monsterId;
    hub.sendNetData(new ReqSglHurtMonsterMsg({ dmgMonsterId, dmgCnt, duration: UPLOAD_PERIOD }));
    H5Console.log(`${dmgCnt} damage to the devil is reported`);
  }

  private _hitBossMemInfoCall() {
    this.ranking.takeMembers(devils().getHitMember(this.m_devilId));
    fightScreen.page.setInjureRank(this.ranking.m_rankList);
  }

  private _updateRankData() {
    // Keeps the player's own row moving between two pieces of news from the server.
    this.ranking.updateOwnRow();
    fightScreen.page.setInjureRank(this.ranking.m_rankList);
  }

  private judge() {
    // Several deaths may have asked for a judgement, and the end panel may have come in the
    // meantime.
    if (this.ending.isDecided) return;
    // Before the decision, so that the server hears of the last blow before it hears of the end.
    this.autoUploadBossInjure();
    // The base class's check, since this class's own would merely put it off by another frame.
    super.checkFightOver();
  }

  private onTimeOver() {
    this.sendEndRecord(EndType.other);
    // The rest of the damage must go out before the message that the time is over.
    this.autoUploadBossInjure();
    this.telling.tell(() => hub.sendNetData(new ReqCountDownOverSglZoneMsg()));
    // After the report, as it needs no devil on the field any more.
    this.clearEnemies();
  }

  private onDefeat() {
    this.sendFightEndCheckInfoOnCopy();
    this.sendEndRecord(EndType.other);
    this.telling.tell(() => hub.sendNetData(new ReqSglZoneFailMsg()));
    this.countdown.stopUILimitTime();
    this.onFightOver();
    // The callback comes last, when the fight is already over.
    this._onFinish?.(false, this.reports.buildInjureRecord());
  }

  /** The server ends it by itself. */
  private awaitResult() {
    this.ending.leaveToServer();
    this.telling.tell(() => {});
  }

  override onNoResult() {
    this.onAfterLeave();
  }

  private _fightEndCall(panel: ResEndPanelBaseMsg) {
    // Stored first, even if the fight is deleted and onBossDie returns at once.
    devils().setDevilEndPanelBaseMsg(panel);
    this.onBossDie(panel);
  }

  private onBossDie(panel: ResEndPanelBaseMsg) {
    if (this.isDeleted) return;
    this.ending.leaveToServer();
    // A second panel would open a second dialog.
    hub.removeNetListen(this, this._fightEndCall);
    // The server has closed the fight, so further reports are pointless.
    clock.clear(this, this.autoUploadBossInjure);
    this.countdown.stopUILimitTime();
    // Before the devil leaves the field, while his row can still be read.
    const injuries = this.reports.buildInjureRecord();
    // perhaps by somebody else’s hand
    if (isWon(panel) && this._boss && !this._boss.isDeleted) {
      // The local devil may have hit points left when the server says he is dead, so he is brought
      // to 0 and removed here.
      this._boss.health.setHp(0);
      this.field.getPlayerManager()?.removePlayer(this._boss);
    }
    this.bars.stopWithLast();
    this.onFightOver();
    const others = { enemy: getEnemyByShowRecord(injuries) };
    const result = warResult(CopyTypeName.copyHighBefall, panel, injuries, others);
    // Closing the dialog leads back to the devil page.
    showResultDialog(result, services.windows.openDevilPage);
  }
}
