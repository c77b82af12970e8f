/*
 * Runs fights inside an explored scene and leads back to the map afterwards. Entering saves the
 * walking state, clears the map, brings in the gods and then the monsters one by one; the last of
 * them starts the fight. The end is reported together with the health both sides have left. The
 * way back waits for two signals, the closed result and the refresh, and then rebuilds the walker
 * and the things. `m_gameType` tells walking from fighting, and `report` is set as long as the
 * server owes an answer.
 */
import { askServer } from '../../core/orders';
import { D3Const } from '../../d3/core/d3Const';
import { WSTimer } from '../../d3/core/wsTimer';
import { getEnemyByShowRecord } from '../../data/enemyInfo';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import type { WaitingMonster } from '../../data/troops/health';
import { END_PANELS, type EndPanelMsg } from '../../data/zoneFights/endPanels';
import { clock } from '../../platform/clock';
import { ReqSglZoneFailMsg } from '../../protocol/zoneFight';
import { SglZoneAbilityBean } from '../../protocol/zoneRecords';
import type { Outcome } from '../base/fightEnding';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { BaseFightAdapter, letAct } from '../entry/baseFightAdapter';
import { DisplayEffect } from '../entry/godPlacing';
import { EVERYBODY } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { waitForResult } from '../zone/awaitResult';
import type { ZoneMessage } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { EndType, sendRemainGodMsg } from '../zone/endRecord';
import { makeEnemy, standInFormation } from '../zone/enemyTeam';
import { abilityOf, type SavedGod, setHealth, setPlayersHp } from '../zone/savedHealth';
import type { MapObject } from './mapObject';
import { emptySkillLists, type SkillLists } from './soulSkills';
import { AdvSceneStatus } from './walkingGod';
import { GameType, type SceneHost, WalkingScene } from './walkingScene';

export interface ExploreMonster extends WaitingMonster {
  /** What the server calls its place, in a mode where that isn't `pos`. */
  readonly id?: number;
  readonly factor: number;
  readonly pos: number;
}

/** A fight against a thing of the map, its `foe`. */
export interface ExploreFight<Foe> {
  zone: ZoneMessage;
  gods: readonly GodWarChooseData[];
  godsHp: readonly SavedGod[];
  monsters: readonly ExploreMonster[];
  /**
   * Called right after the end is reported, without waiting for the server's answer.
   */
  onFinish(isWon: boolean): void;
  foe: Foe;
}

/** What a fight has left of both sides. */
export interface Wounds {
  gods: SglZoneAbilityBean[];
  monsters: { id: number; pos: number; ability: SglZoneAbilityBean }[];
}

const DEFEATED = 1;

/** A scene that is explored, and in which the fights against its monsters take place. Wounds carry over. */
export abstract class ExploreScene<Thing extends MapObject, Host extends SceneHost, Foe> extends WalkingScene<
  Thing,
  Host
> {
  /** The fight that runs, or the last one; only with the monsters that lived when it began. */
  protected battle!: ExploreFight<Foe>;
  /**
   * Needed only for saving, as these monsters take no part in the fight.
   */
  private fallenBefore: readonly ExploreMonster[] = [];
  /** Added to a monster's `pos`, gives its place in the team, from 1 on. */
  protected abstract readonly placeOffset: number;

  /**
   * Monsters that have had their turn to come. Null marks one that could not be made, which still
   * counts as come.
   */
  private readonly m_bossList = new Map<ExploreMonster, Player3D | null>();
  private skillLists = emptySkillLists();
  private status = new AdvSceneStatus();
  /**
   * Holds back any outcome until all monsters have had their turn; otherwise the enemy team, still
   * empty, could count as beaten.
   */
  private areMonstersComing = false;
  private m_isCloseReward = false;
  private m_refresh = false;
  /** Tells the server how the fight has ended, as long as that is not answered. */
  private report: (() => void) | null = null;

  protected abstract _prepareBuffSkill(): SkillLists;
  /** In seconds. */
  protected abstract timeLimit(): number;
  protected abstract saveWounds(wounds: Wounds): void;
  protected abstract reportWin(onResult: (panel: EndPanelMsg) => void): void;
  /** The monsters are about to come. */
  protected onTroopEntered() {}
  protected onMonstersStand() {}
  protected onBackFromFight() {}

  // the start

  onEnterFight(battle: ExploreFight<Foe>) {
    // A second call during a fight would overwrite the `battle` whose wounds are still to be
    // saved.
    if (this.isFighting()) return;
    const monsters = battle.monsters.filter(({ hp }) => hp > 0);
    this.battle = { ...battle, monsters };
    // A record without a monster id is an empty place, not a fallen monster.
    this.fallenBefore = battle.monsters.filter(({ hp, monsterId }) => monsterId && hp <= 0);
    this.restartFight();
    // Has to come before the rules and the camera are changed and the walking god is cleared away.
    this._toSaveScene();
    this.m_gameType = GameType.FIGHT;
    this.camera.enableDragCamera = this.areMonstersComing = this.rules.m_cancelInitGodSkill = true;
    this.rules.canClickOperate = this.m_isCloseReward = this.m_refresh = false;
    this.m_fightTime = 0;
    this.host.enterFight();
    this.setZoneInfo(battle.zone, { showTitle: false, loadMap: false });
    this._clearAllGod();
    this._clearSceneObject();

    const hallow = CopyUtil.getHallowAttr(0);
    const { INIT_FSM_DELAY } = D3Const;
    const gods = BaseFightAdapter.godEnter(
      this,
      battle.gods,
      INIT_FSM_DELAY,
      DisplayEffect.inTurn,
      hallow,
      true,
    );
    this.camera.setCameraDefaultPos();
    // Saved health is set before the souls' skills are learnt, because `learnSkills` keeps the
    // share of health that it finds.
    setPlayersHp(gods, battle.godsHp);
    fightScreen.page.showEnterFightEffect(this.bars.collectGodInfo());
    this.skillLists = this._prepareBuffSkill();
    this.learnSkills(TEAM_MY, this.skillLists[0], this.skillLists[2]);

    this.m_bossList.clear();
    // One monster comes per frame time, so three of them come after 0, 1 and 2, which spreads the
    // work of making them.
    for (const [i, monster] of monsters.entries())
      clock.once(i * WSTimer.frameTime, this, () => this.makeBoss(monster));
    this.onTroopEntered();
    // With no living monster `makeBoss` is never called, so the fight has to be started here; the
    // check in `beginFight` can then end it.
    if (!monsters.length) this.beginFight();
  }

  /** Every monster stands. */
  override beginFight() {
    this.onMonstersStand();
    // The enemies learn only now, when the whole team is there.
    this.learnSkills(TEAM_ENEMY, this.skillLists[1], this.skillLists[3]);
    this.bars.setFightMaxHpCount(1);
    super.beginFight();
    this.bars.updateUIMsg();
    CopyUtil.playBossComing();
    // Must be cleared before the check below, since `outcome` gives nothing while it is set.
    this.areMonstersComing = false;
    this.countdown.beginUILimitTime(this.timeLimit());
    // nobody may be left to fight
    this.checkFightOver();
  }

  override onStandardInitFSM() {
    if (!this.isFighting() || this.m_checkedFightOver) return;
    letAct(this.fightersOf(TEAM_ENEMY));
    this.openings.handleGodSkillAfterBeginFight();
  }

  private makeBoss(record: ExploreMonster) {
    // The player may have left between two monsters; the calls already on the clock then do
    // nothing.
    if (this.m_checkedFightOver) return;
    const monster = makeEnemy(this, record.monsterId, record.level, record.factor);
    this.m_bossList.set(record, monster);
    if (monster) {
      this.addPlayer(monster);
      this.onRefreshMonster(monster);
      // A `pos` of 0 with an offset of 1 becomes place 1. `wounds` later finds the monster again
      // by this place.
      monster.teamPos = record.pos + this.placeOffset;
      monster.getFightData().advFightMonsterSoleID = record.id ?? record.pos;
      setHealth(monster, record);
      standInFormation(monster, D3Const.ENEMY_BEGIN_X, D3Const.ENEMY_BEGIN_Z_16, true);
    }
    // Counts records, including those whose monster could not be made, so that one bad record
    // doesn't keep the fight from starting. The records must be separate objects, as the map
    // counts the same one only once.
    if (this.m_bossList.size === this.battle.monsters.length) this.beginFight();
  }

  private learnSkills(teamID: number, ofEach: readonly number[], ofTeam: readonly number[]) {
    for (const fighter of this.field.getPlayerManager().getAllTeamPlayer(teamID, EVERYBODY)) {
      const { health } = fighter;
      const hpMax = health.getHpMax();
      // Taken before the skills are learnt. With 300 of 1000 points the share is 0.3; if a soul
      // raises the maximum to 1500, the fighter gets 450.
      const share = health.getHp() / hpMax;
      for (const id of [...ofEach, ...ofTeam]) fighter.getCPU()?.learnPassiveSkill(id, true);
      // a soul that raises the hit points heals no wounds
      if (health.getHpMax() !== hpMax) health.setHp(share * health.getHpMax());
    }
    // Old limits go first, so that those of an earlier fight don't stay. Each fighter has learnt
    // the team's skills, and the limit of 1 is set for the team as a whole.
    this.skillLimits.clearTeamSkillLimt(teamID);
    for (const id of ofTeam) this.skillLimits.addTeamSkillLimit(teamID, id, 1);
  }

  // the end

  override onPeopleDie(fighter: Player3D) {
    super.onPeopleDie(fighter);
    this.checkFightOver();
  }

  override outcome(): Outcome | undefined {
    // While walking, or while monsters are still coming, nothing is decided.
    return this.isFighting() && !this.areMonstersComing ? super.outcome() : undefined;
  }

  override onDecided(outcome: Outcome) {
    if (outcome !== 'timeOver') this.countdown.stopUILimitTime();
    // A loss is shown for a moment before the fight ends, while a win or the end of the time ends
    // it at once. Time running out counts as not won.
    if (outcome === 'lost') clock.once(D3Const.OVER_FIGHT_DELAY, this, this.lose);
    else this.endFight(outcome === 'won');
  }

  /** Who leaves has lost, and keeps his wounds. After the end it leads back, whatever became of the result. */
  override onBtnLeaveImpl() {
    if (!this.m_checkedFightOver) this.lose();
    else if (!this.report) this.onCopyRewardPanelClose();
  }

  override onSocketClosed() {
    super.onSocketClosed();
    // The wait for the result must not lead back while the connection is down. `onReconnect` sends
    // the report again, which starts a new wait.
    clock.clear(this, this.onCopyRewardPanelClose);
  }

  override onReconnect() {
    this.report?.();
    super.onReconnect();
  }

  private lose() {
    this.endFight(false);
  }

  private endFight(isWon: boolean) {
    // A fight ends only once, even if the player leaves while a delayed loss is pending; the next
    // line takes that loss off the clock.
    if (!this.isFighting() || this.m_checkedFightOver) return;
    clock.clear(this, this.lose);
    this.onFightOverSkill();
    this._onFinish(isWon, true);
    this.onFightOver();
  }

  private _onFinish(isWon: boolean, save: boolean) {
    // Measured once, before the field is cleared. A report that is sent again after a reconnect
    // carries the same numbers.
    const wounds = this.wounds();
    const onResult = (panel: EndPanelMsg) => this._onServerResult(panel);
    this._isWin = isWon;
    // Both signals for the way back must come after this end, so earlier ones are forgotten before
    // anything is sent.
    this.m_refresh = this.m_isCloseReward = false;
    this.countdown.stopUILimitTime();
    this.sendFightEndCheckInfoOnCopy();
    this.report = () => {
      waitForResult(this, this.onCopyRewardPanelClose);
      // The wounds go out before the result is reported.
      if (save) this.saveWounds(wounds);
      sendRemainGodMsg(this.zoneModelId, this, isWon ? EndType.won : EndType.other);
      if (isWon) this.reportWin(onResult);
      else askServer(this, new ReqSglZoneFailMsg({ typeValue: DEFEATED }), END_PANELS, onResult);
    };
    this.report();
    this.sendToServerLeave(true);
    this.battle.onFinish(isWon);
  }

  /**
   * Whoever has come and is in no team any more has fallen. Monsters who fell before this fight are named again: what is
   * saved of a troop may take the place of what was.
   */
  private wounds(): Wounds {
    const left = (teamID: number, id: bigint, isHe: (fighter: Player3D) => boolean) => {
      const fighter = this.fightersOf(teamID, true).findLast(isHe);
      return fighter ? abilityOf(fighter, id) : new SglZoneAbilityBean({ id });
    };
    const gods = this.battle.gods.map(({ godInfo: { godId } }) =>
      left(TEAM_MY, godId, god => god.getFightData().tsLongID === godId),
    );
    const fought = [...this.m_bossList].flatMap(([{ pos, monsterId }, made]) => {
      // A monster that was never made is left out instead of being named as fallen. The same goes
      // for those that had not come yet when the player left, as they are not in the map.
      if (!made) return [];
      // Matched by place and not by monster id, because a troop may hold the same monster twice.
      const ability = left(TEAM_ENEMY, BigInt(monsterId), ({ teamPos }) => teamPos === made.teamPos);
      return { id: made.getFightData().advFightMonsterSoleID, pos, ability };
    });
    const fallen = this.fallenBefore.map(({ id, pos, monsterId }) => {
      return { id: id ?? pos, pos, ability: new SglZoneAbilityBean({ id: BigInt(monsterId) }) };
    });
    return { gods, monsters: [...fallen, ...fought] };
  }

  private _onServerResult(panel: EndPanelMsg) {
    // Drops an answer that comes after the way back has begun, or a second one after the report
    // was sent twice.
    if (this.isDeleted || !this.report) return;
    // From here on a reconnect sends nothing, and the leave button leads back.
    this.report = null;
    clock.clear(this, this.onCopyRewardPanelClose);
    const { results } = fightScreen;
    const records = this.reports.buildInjureRecord();
    const others = { enemy: getEnemyByShowRecord(records) };
    const result = results.getWarResultVO(this.zoneModelId, panel, records, others);
    // If there is no result to show, this counts as closing it.
    if (result) results.openWarResult(result, () => this.onCopyRewardPanelClose());
    else this.onCopyRewardPanelClose();
  }

  // the way back, when the result is closed and the refresh is asked for, in either order

  override onCopyRewardPanelClose() {
    this.m_isCloseReward = true;
    this._next();
  }

  onUINotifyRefresh() {
    this.m_refresh = true;
    this._next();
  }

  private _next() {
    // Whichever signal comes first stops here, and the second one goes through. Once the game type
    // has changed, any further signal stops here as well.
    if (this.isDeleted || !this.isFighting() || !this.m_isCloseReward || !this.m_refresh) return;
    // The way back may start without an answer; clearing this keeps the report from being sent
    // again and a late answer from opening a result.
    this.report = null;
    this.m_gameType = GameType.EXPLORE;
    this.pauses.setPauseFighting(false);
    this.pauses.setStopFighting(false);
    this.camera.enableDragCamera = false;
    this.host.closeFight();
    this.bars.stopUIMsg();
    this.field.getDragonFightManager().onClearDragon();
    fightScreen.page.dragonSkill.hideAll();
    this.field.getPlayerManager()?.clearAllTotem();
    this.field.getFlyItemManager().clearFlyItem();
    this.field.getFightDieManager().clear();
    // The fighters must be gone before the walking god is built, and before the map's things
    // return.
    this._clearAllGod();
    this.m_bossList.clear();
    this.field.getFightRecordManager().clear();
    this.scene.hideMapMask();
    this.buildWalker();
    this._refreshSceneObject();
    this.m_touchTag = null;
    // The state saved on entering is put back once there is a walker again; only then does the
    // camera turn to him.
    this._toLoadScene();
    this.lookAtGod();
    this.onBackFromFight();
  }

  private _toSaveScene() {
    this.status = AdvSceneStatus.saveStatus(this);
  }

  private _toLoadScene() {
    AdvSceneStatus.loadStatus(this, this.status);
  }
}
