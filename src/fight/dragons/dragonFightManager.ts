import { D3Const } from '../../d3/core/d3Const';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { DragonProtoMgr, DragonSkillType } from '../../data/config/holyLand/dragonProtoMgr';
import { FIGHT_PLACES } from '../../data/nodes/holyLand/dragonDataModel';
import { Component } from '../../framework/gamelib/behaviorObject';
import type { DragonBean } from '../../protocol/dragons';
import type { SglZoneDragonBean } from '../../protocol/zoneRecords';
import type { BaseFight } from '../base/baseFight';
import { CameraCtrl } from '../base/cameraCtrl';
import { CameraShake } from '../base/cameraShake';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { fightScreen } from '../ports';
import { DragonFightEventHandler } from './dragonFightEventHandler';
import { DragonFightParam } from './dragonFightParam';
import { DragonHolyArea, DragonHolyAreaOnlyEff, type HolyArea } from './dragonHolyArea';
import { DragonPlayer } from './dragonPlayer';
import { dragonSkillValues } from './dragonSkillValues';
import { FightDragon } from './fightDragon';

type Skills = readonly { skillId: number; level: number }[];
/** The three places first, empty or not; then those who only lend their passive skills. */
type Lineup<Bean> = readonly (Bean | null | undefined)[];

interface Side {
  flying: (DragonPlayer | null)[];
  lending: DragonPlayer[];
}

/** Milliseconds of the fight from a place's first flight to the other side's. */
const ANSWER_DELAY = 4000;
/** Milliseconds of real time from a dragon's turn until the page shows it, and until it comes. */
const PAGE_EFFECT_DELAY = 900;
const FLIGHT_DELAY = 1000;
const FIRST_SHAKE = { delay: 500, degree: 8, times: 40 };
/** The last digits of passive skills that have values. */
const PASSIVE_COLUMNS = [2, 3, 4, 5];

const tables = DragonProtoMgr.Instance;
const noDragons = (): Side => ({ flying: [], lending: [] });

/** Holds the dragons of both sides, and decides which of them flies when. */
export class DragonFightManager extends Component {
  static learnMainSkill(skills: Skills, dragon: DragonPlayer) {
    for (const { skillId, level } of skills)
      if (tables.getDragonSkill(skillId)?.q_type === DragonSkillType.main)
        dragon.m_param.mainSkillLevel = level;
  }

  /** A skill that has no values is learned as its row stands. */
  static learnPassiveSkill(skills: Skills, dragon: DragonPlayer) {
    for (const { skillId, level } of skills) {
      const skill = tables.getDragonSkill(skillId);
      if (skill?.q_type !== DragonSkillType.passive) continue;
      const column = skillId % 10;
      const values = PASSIVE_COLUMNS.includes(column)
        ? dragonSkillValues(dragon.m_param.dragonID, level, column)
        : undefined;
      dragon.learnPassiveSkill(skill.q_skill_id, values?.tParam ?? '');
    }
  }

  isDeleted = false;

  private readonly m_eventHandler = new DragonFightEventHandler(this);
  private team1 = noDragons();
  private team2 = noDragons();
  private m_hasDragon = false;
  private m_firstDragonFlyed = false;
  /** Seconds at which each place has its turn. */
  private readonly m_dragonActionTime = [8, 23, 38];
  /** Milliseconds, two for each place; 0 once used. */
  private m_usingDragonActionTime: number[] = [];
  /** 10 x team + place */
  private readonly m_flyedFlag = new Set<number>();
  private m_dragonTime = 0;

  constructor(private readonly m_fight: BaseFight) {
    super('DragonFightManager');
    this.onRestartFight();
  }

  // who is there

  /** Those who were there before aren't deleted: `onClearDragon` does that. */
  team1DragonEnter(dragons: Lineup<DragonBean>) {
    this.enter(TEAM_MY, dragons, bean => new DragonFightParam().loadFromDragonBean(bean));
  }

  team2DragonEnter(dragons: Lineup<SglZoneDragonBean>) {
    this.enterZoneDragons(TEAM_ENEMY, dragons);
  }

  /** For a side whose dragons the server has described. */
  enterZoneDragons(teamID: number, dragons: Lineup<SglZoneDragonBean>) {
    this.enter(teamID, dragons, bean => new DragonFightParam().loadFromSglZoneDragonBean(bean));
  }

  getEventHandler() {
    return this.m_eventHandler;
  }

  getDragonListTeam1(): readonly (DragonPlayer | null)[] {
    return this.team1.flying;
  }

  getDragonListTeam2(): readonly (DragonPlayer | null)[] {
    return this.team2.flying;
  }

  getPassiveDragonListTeam1(): readonly DragonPlayer[] {
    return this.team1.lending;
  }

  getPassiveDragonListTeam2(): readonly DragonPlayer[] {
    return this.team2.lending;
  }

  // the course of a fight

  onRestartFight() {
    this.m_dragonTime = 0;
    this.m_usingDragonActionTime = this.m_dragonActionTime.flatMap(at => [
      1000 * at,
      1000 * at + ANSWER_DELAY,
    ]);
    this.m_flyedFlag.clear();
  }

  onBeginFight() {
    for (const dragon of this.everyDragon()) dragon.beginFight = true;
  }

  onAddDragonTime(ms: number) {
    if (!this.m_hasDragon) return;
    this.m_dragonTime += ms;
    const moments = this.m_usingDragonActionTime;
    for (let at = 0; at < moments.length; at++) {
      if (!moments[at] || this.m_dragonTime <= moments[at]) continue;
      this.tryFlight(Math.floor(at / 2));
      moments[at] = 0;
    }
  }

  /** The time goes on from where it was, until the fight is restarted. */
  onClearDragon() {
    for (const dragon of this.everyDragon()) dragon.onDelete();
    this.team1 = noDragons();
    this.team2 = noDragons();
    this.m_hasDragon = this.m_firstDragonFlyed = false;
  }

  override onComponentDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    this.m_eventHandler.onDelete();
    this.onClearDragon();
  }

  // what dragons do

  /** The line along which dragons fly: the middle of the fighters, or of the field when there are none. */
  getDragonBeginX(): number {
    const [followed] = CameraCtrl.Instance.m_cameraData;
    if (followed !== undefined) return followed;
    const fighters = (this.m_fight.field.getPlayerManager()?.members() ?? []).filter(
      fighter => !fighter.isDeleted && !fighter.isDie() && fighter.getX() < D3Const.PLAYER_FIGHT_X,
    );
    return fighters.length ? fighters.reduce((sum, fighter) => sum + fighter.getX(), 0) / fighters.length : 0;
  }

  /** `delay` is real time. A shake that runs isn't disturbed. */
  showShake(delay: number, degree: number, times: number) {
    this.after(delay, () => {
      if (CameraShake.ing) return;
      CameraShake.ing = true;
      new CameraShake().runIt(this.m_fight.getCamera(), degree, times, 0, 1);
    });
  }

  addHolyArea({ effectName, ...area }: HolyArea) {
    this.m_fight.recorder?.onDragonArea(area.x, area.z, area.lifeTime);
    Object.assign(new DragonHolyArea(this.m_fight), area).loadEffect(effectName);
  }

  /** For replays, which carry what an area or a flight does: these only show it. */
  showHolyArea(x: number, z: number, lifeTime: number) {
    Object.assign(new DragonHolyAreaOnlyEff(this.m_fight), { x, z, lifeTime }).loadEffect(
      D3Const.DragonAreaEff,
    );
  }

  showFlight(teamID: number, dragonID: number, stars: number) {
    const dragon = new DragonPlayer(this.m_fight, Object.assign(new DragonFightParam(), { dragonID, stars }));
    dragon.teamID = teamID;
    this.sideOf(teamID).lending.push(dragon);
    this.startFlight(dragon);
  }

  private enter<Bean extends DragonBean | SglZoneDragonBean>(
    teamID: number,
    beans: Lineup<Bean>,
    valuesOf: (bean: Bean) => DragonFightParam,
  ) {
    const make = (bean: Bean | null | undefined, flies: boolean) => {
      if (!bean?.dragonId) return null;
      const dragon = new DragonPlayer(this.m_fight, valuesOf(bean));
      dragon.teamID = teamID;
      if (flies) DragonFightManager.learnMainSkill(bean.skillInfos, dragon);
      DragonFightManager.learnPassiveSkill(bean.skillInfos, dragon);
      return dragon;
    };
    const side = this.sideOf(teamID);
    side.flying = Array.from({ length: FIGHT_PLACES }, (_, place) => make(beans[place], true));
    side.lending = beans.slice(FIGHT_PLACES).flatMap(bean => make(bean, false) ?? []);
    if (side.flying.some(Boolean)) this.m_hasDragon = true;
  }

  /** The stronger dragon of a place has its first turn, the other side the second. */
  private tryFlight(place: number) {
    const hasFlown = (teamID: number) => this.m_flyedFlag.has(10 * teamID + place);
    const [first, second] = [this.team1.flying[place], this.team2.flying[place]];
    let teamID: number;
    if (hasFlown(TEAM_MY)) teamID = TEAM_ENEMY;
    else if (hasFlown(TEAM_ENEMY)) teamID = TEAM_MY;
    else if (first && second)
      teamID = first.m_param.fightPower >= second.m_param.fightPower ? TEAM_MY : TEAM_ENEMY;
    else if (first || second) teamID = first ? TEAM_MY : TEAM_ENEMY;
    else return;
    const dragon = teamID === TEAM_MY ? first : second;
    if (dragon) this.startFlight(dragon);
    this.m_flyedFlag.add(10 * teamID + place);
  }

  /** In a small view only the flight itself shows: the rest of the screen belongs to another page. */
  private startFlight(dragon: DragonPlayer) {
    const { dragonID, stars, mainSkillLevel } = dragon.m_param;
    const { isConnectToMinied } = this.m_fight.scene;
    this.m_fight.recorder?.onDragonFly(dragon.teamID, dragonID, stars, mainSkillLevel);
    if (!this.m_firstDragonFlyed) {
      this.showShake(FIRST_SHAKE.delay, FIRST_SHAKE.degree, FIRST_SHAKE.times);
      if (!isConnectToMinied) fightScreen.effects.showDragonShadow(dragon.teamID);
      this.m_firstDragonFlyed = true;
    }
    this.after(FLIGHT_DELAY, () => {
      if (dragon.isDeleted) return;
      const flight = new FightDragon(this.m_fight, dragon, this);
      flight.setBeginPos(this.getDragonBeginX());
      flight.setAngle(dragon.teamID === TEAM_MY ? 180 : 0);
      flight.fly();
    });
    this.after(PAGE_EFFECT_DELAY, () => {
      if (!dragon.isDeleted && !isConnectToMinied) fightScreen.page.playDragonEffect(dragon.teamID);
    });
  }

  private after(realMs: number, run: () => void) {
    DelayCore.Instance.add(
      new DelayTask(realMs, run, { alive: () => !this.isDeleted && !this.m_fight.isDeleted }),
    );
  }

  private sideOf(teamID: number): Side {
    return teamID === TEAM_MY ? this.team1 : this.team2;
  }

  private everyDragon(): DragonPlayer[] {
    return [this.team1, this.team2]
      .flatMap(({ flying, lending }) => [...flying, ...lending])
      .filter(dragon => !!dragon);
  }
}
