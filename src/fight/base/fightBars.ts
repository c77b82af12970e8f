import { ResPath } from '../../core/resPath';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { GlobalConst } from '../../framework/utils/globalConst';
import { clamp } from '../../platform/clamp';
import { clock } from '../../platform/clock';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { GodTroop } from '../entry/godTroop';
import { GodEnergyManager } from '../field/godEnergyManager';
import { buffsOf } from '../fighter/buffReads';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { GodCard, GodTroopDisplayData } from '../records';
import { buffCanBigSkill } from '../rules/util/buffQueries';
import { countGodElement } from '../rules/util/teams';
import type { BaseFight } from './baseFight';

/** Milliseconds between two refreshes. The page takes as long to move a bar. */
const REFRESH_PERIOD = 250;
/** An enemy with exactly so many hit points gets no bar. */
const HIDDEN_ENEMY_HP = 2;
const HP_OF_ONE_BAR = 100_000;
const MOST_BARS = 99;

/** What a fight tells the battle page: both teams' bars, the gods' cards, the troop bonuses. */
export class FightBars {
  m_t1HpMax = 0;
  m_t2HpMax = 0;
  /** The sums that were shown last. */
  m_t1Hp: number | undefined;
  m_t2Hp: number | undefined;
  /** The next refresh begins the enemy's bar anew, or the player's. */
  m_firstInitHp = true;
  m_firstInitHpTeam1 = true;
  /** Both bars are shown full. */
  m_lockShowEnemyMaxHp = false;
  /** What a fight elsewhere has left of the enemies, in place of what those on the field have. */
  enemyHpLeft: number | undefined;
  m_updateUIHp = false;
  m_NextUpdateUIHpTime = 0;
  m_fightMaxHpCount = -1;

  private showsCards = false;
  private nextCardsTime = 0;
  private pendingBarStart: DelayTask | null = null;

  /** Cards show when a god may cast. */
  _showEnergyEffect = true;

  constructor(private readonly fight: BaseFight) {}

  countHpMaxTeam1() {
    this.m_t1HpMax = this.countHpMaxTeam1Impl();
  }
  countHpMaxTeam2() {
    this.m_t2HpMax = sum(this.fight.fightersOf(TEAM_ENEMY, true), hpMax);
  }
  countHpTeam1Impl(): number {
    return sum(this.fight.fightersOf(TEAM_MY, true), hp);
  }
  countHpMaxTeam1Impl(): number {
    return sum(this.fight.fightersOf(TEAM_MY, true), hpMax);
  }
  getTeam2HpMax(): number {
    return this.m_t2HpMax;
  }
  setHpMaxTeam2(value: number) {
    this.m_t2HpMax = value;
  }

  setFightMaxHpCount(count: number) {
    this.m_fightMaxHpCount = count;
  }
  setFightMaxHpCountByHp(hitPoints: number) {
    this.m_fightMaxHpCount = clamp(Math.ceil(hitPoints / HP_OF_ONE_BAR), 1, MOST_BARS);
  }
  /** How many bars are stacked for the enemy. */
  getMaxHpCount(): number {
    return Math.max(this.m_fightMaxHpCount, 1);
  }

  setAllHpBarAlpha(alpha: number) {
    for (const fighter of this.fight.field.getPlayerManager()?.getAllPeopleExcept(null) ?? [])
      fighter.labels.setHpBarAlpha(alpha);
  }

  startUpdateUIHp() {
    this.m_updateUIHp = true;
    this.m_NextUpdateUIHpTime = 0;
  }

  stopUpdateUIHp() {
    this.m_updateUIHp = false;
    if (this.pendingBarStart) DelayCore.Instance.remove(this.pendingBarStart);
    this.pendingBarStart = null;
  }

  /** The last state is shown, and stays. */
  stopWithLast() {
    if (this.m_updateUIHp) this._innerUpdateUIHp();
    this.stopUpdateUIHp();
  }

  /** Bars and cards follow the fight from now on. */
  updateUIMsg() {
    this.startUpdateUIHp();
    this.showsCards = true;
  }

  stopUIMsg() {
    this.stopUpdateUIHp();
    this.showsCards = false;
  }

  stopUIMsgButHp() {
    this.showsCards = false;
  }

  /** Fills the god cards, which follow the fight from then on. */
  updateGodInfo(withDamageRanking = false) {
    this.showsCards = true;
    if (this.isOnPage()) fightScreen.page.updateGodInfo(this.collectGodInfo(), withDamageRanking);
  }

  collectGodInfo(): GodCard[] {
    if (this.fight.isDeleted) return [];
    return this.fight
      .fightersOf(TEAM_MY, true)
      .filter(fighter => fighter.getFightData().tsModelID && fighter.identity.getGodInfo())
      .sort((a, b) => a.teamPos - b.teamPos) // one who is revived joins the team last, and keeps his card
      .map(cardOf);
  }

  _innerUpdateUIHpTeam1() {
    if (!this.isOnPage() || !this.m_t1HpMax || this.m_t2HpMax === 0) return;
    const first = this.m_firstInitHpTeam1;
    const value = this.m_lockShowEnemyMaxHp ? this.m_t1HpMax : this.countHpTeam1Impl();
    if (first && value === 0) return;
    this.m_t1Hp = value;
    fightScreen.page.setMyAllBlood(value, this.m_t1HpMax, first ? 1 : undefined);
    if (!first) return;
    this.m_firstInitHpTeam1 = false;
    this.letBarsFillUp();
  }

  _innerUpdateUIHp() {
    if (!this.isOnPage() || !this.m_t2HpMax || this.m_t2HpMax === HIDDEN_ENEMY_HP) return;
    const first = this.m_firstInitHp;
    const value = this.m_lockShowEnemyMaxHp
      ? this.m_t2HpMax
      : (this.enemyHpLeft ?? sum(this.fight.fightersOf(TEAM_ENEMY, true), hp));
    if (value === (first ? 0 : this.m_t2Hp)) return;
    this.m_t2Hp = value;
    fightScreen.page.setEnemyAllBlood(value, this.m_t2HpMax, first ? this.getMaxHpCount() : undefined);
    if (!first) return;
    this.m_firstInitHp = false;
    this.letBarsFillUp();
  }

  countElementDataToUI() {
    if (!this.fight.rules.enableUpdateElementUI || !this.isOnPage()) return;
    const troops: GodTroopDisplayData = { dic1: null, dic2: null, team1PicUrl: '', team2PicUrl: '' };
    this._countTeam1Element(troops);
    this._countTeam2Element(troops);
    fightScreen.page.setElement(troops);
  }

  _countTeam1Element(troops: GodTroopDisplayData) {
    troops.dic1 = countGodElement(this.fight.fightersOf(TEAM_MY, true));
    troops.team1PicUrl = GodTroop.iconOf(troops.dic1);
  }

  _countTeam2Element(troops: GodTroopDisplayData) {
    troops.dic2 = countGodElement(this.fight.fightersOf(TEAM_ENEMY, true));
    troops.team2PicUrl = GodTroop.iconOf(troops.dic2);
  }

  isOnPage(): boolean {
    const { fight } = this;
    return fight.isShow && !fight.scene.isConnectToMinied && !fight.isDeleted;
  }

  /** For another battle on the same scene. */
  restart() {
    this._showEnergyEffect = this.m_firstInitHp = this.m_firstInitHpTeam1 = true;
    this.m_t1HpMax = this.m_t2HpMax = 0;
    this.enemyHpLeft = undefined;
  }

  /** Once a frame. */
  updatePage() {
    if (this.m_updateUIHp && clock.now >= this.m_NextUpdateUIHpTime) {
      this.m_NextUpdateUIHpTime = clock.now + REFRESH_PERIOD;
      this._innerUpdateUIHpTeam1();
      this._innerUpdateUIHp();
    }
    if (this.showsCards && clock.now >= this.nextCardsTime && this.isOnPage()) {
      this.nextCardsTime = clock.now + REFRESH_PERIOD;
      const cards = this.collectGodInfo();
      fightScreen.page.refreshGodCards(cards);
      // a new value would put out the flash of a card, which plays while the lock holds
      if (this._showEnergyEffect && !this.fight.bigSkillLock.isLockEnergyBigSkill())
        GodEnergyManager.Instance.setData(cards);
    }
  }

  /** A bar that begins anew takes its time, in which it is left alone. */
  private letBarsFillUp() {
    this.stopUpdateUIHp();
    this.pendingBarStart = new DelayTask(GlobalConst.hpInitDura, () => {
      this.pendingBarStart = null;
      this.startUpdateUIHp();
    });
    DelayCore.Instance.add(this.pendingBarStart);
  }
}

const hp = (fighter: Player3D) => fighter.health.getHp();
const hpMax = (fighter: Player3D) => fighter.health.getHpMax();
const sum = (fighters: readonly Player3D[], value: (fighter: Player3D) => number) =>
  fighters.reduce((total, fighter) => total + value(fighter), 0);

function cardOf(god: Player3D): GodCard {
  const spMax = god.anger.getSpMax();
  const isHeldBack = god.anger.getSp() >= spMax && !buffCanBigSkill(god);
  return {
    godInfo: god.identity.getGodInfo()!,
    hp: god.health.getHp(),
    hpMax: god.health.getHpMax(),
    sp: isHeldBack ? spMax - 1 : god.anger.getSp(),
    spMax,
    buffIcons: buffsOf(god).flatMap(buff => {
      const name = buff.getBuffs().q_headicon;
      return name ? [ResPath.getBuff(name)] : [];
    }),
  };
}
