/*
 * Runs a charge for each side's hallow and, once one is full, plays its effect and a second later
 * has a fighter of that side cast its skill. beginAddHallowTime sets up both sides and must come
 * before addHalowTime, which gathers time and starts the casts through useHallowTeam1 and
 * useHallowTeam2. Both lead into useHallow, where m_usingHoly keeps the two sides from
 * overlapping. A fight that plays a record takes another path: onSFRHolyShow stores what each side
 * carries, and onSFRHolyEffect later shows the effect without casting anything.
 */
import { WSTimer } from '../../d3/core/wsTimer';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { HallowsProtoManager } from '../../data/config/holyLand/hallowsProtoManager';
import { q_skills } from '../../data/config/skillTables';
import { WarTeamMsg } from '../../data/troops/warTeamMsg';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { fightScreen } from '../ports';
import { FightSkillUtil } from '../rules/control/fightSkillUtil';
import { type HallowSkillRow, HolySkillHandler } from '../rules/holySkillHandler';
import type { SkillRow } from '../rules/rows';
import { fightLog } from '../rules/util/fightLog';
import type { BaseFight } from './baseFight';

/** A record announces the hallows of both sides. */
export interface HolyShowEntry {
  /**
   * An ID of 0 means that the side has no hallow, and its display is then switched off.
   */
  team1HolyID: number;
  team2HolyID: number;
  lv1: number;
  lv2: number;
  stage1: number;
  stage2: number;
  count1: number;
  count2: number;
  spirit1: number;
  spirit2: number;
}

/**
 * Holds until beginAddHallowTime puts the hallow's own charging time in its place.
 */
const DEFAULT_FULL_CHARGE = 4000;
/** Milliseconds of charge that are gathered before the hallows get them. */
const CHARGE_STEP = 100;
/** Milliseconds from a hallow's appearance until it casts, and until its effect is taken away. */
const HOLY_CAST_DELAY = 1000;
const HOLY_EFFECT_LIFE = 3000;

/** The hallows of both teams: they charge with the fight, and cast for their team. */
export class FightHallows {
  /** Which of the player's troops fights: its hallows are used. */
  m_troopIndex = 0;
  /**
   * Null until beginAddHallowTime has run, and afterwards if no skill was found for the side;
   * canCast covers both cases.
   */
  m_holySkillCfg1: HallowSkillRow | null = null;
  m_holySkillCfg2: HallowSkillRow | null = null;
  m_holyRes1 = '';
  m_holyRes2 = '';
  m_hallowTimeTeam1 = 0;
  m_hallowTimeTeam2 = 0;
  m_hallowMaxTimeTeam1 = DEFAULT_FULL_CHARGE;
  m_hallowMaxTimeTeam2 = DEFAULT_FULL_CHARGE;
  /**
   * Time gathered but not yet given to the teams; both share it, so they charge in the same steps.
   */
  _addTime = 0;
  /** One hallow plays at a time, whichever side's. */
  m_usingHoly = false;
  /**
   * Kept from the record's announcement, because the later effect message names just the team and
   * the ID must be looked up here.
   */
  m_sfrHolyID1 = 0;
  m_sfrHolyID2 = 0;
  m_sfrHolyLv1 = 0;
  m_sfrHolyLv2 = 0;
  m_sfrHolyStage1 = 0;
  m_sfrHolyStage2 = 0;
  m_sfrHolyCount1 = 0;
  m_sfrHolyCount2 = 0;
  isChargingHallows = false;

  constructor(private readonly fight: BaseFight) {}

  /** A record charges and uses its hallows itself. */
  beginAddHallowTime() {
    if (!this.fight.rules.usesHallows || this.fight.scene.isConnectToMinied || this.fight.isServerFight)
      return;
    const hallows = services.data.HallowsNode;
    const troopKey = WarTeamMsg.fightTroops[this.m_troopIndex] ?? 0;
    const ready = (isTeam1: boolean) => {
      const id = hallows.GetTroopHolyId(troopKey, isTeam1);
      const fullCharge = hallows.GetHolySkillCD(troopKey, isTeam1);
      H5Console.log(`The hallow ${id} of team ${isTeam1 ? 1 : 2} charges for ${fullCharge} ms`);
      fightScreen.page.setHallowComActivity(isTeam1, true, id, troopKey);
      return [effectOfHallow(id), fullCharge] as const;
    };
    this.m_holySkillCfg1 = hallows.GetHolySkillCfg(troopKey, true) ?? null;
    this.m_holySkillCfg2 = hallows.GetHolySkillCfg(troopKey, false) ?? null;
    H5Console.log('Hallow skills', this.m_holySkillCfg1, this.m_holySkillCfg2);
    this.m_hallowTimeTeam1 = this.m_hallowTimeTeam2 = 0;
    // the troops of the round before may have carried others
    fightScreen.page.setHallowComActivity(true, false);
    fightScreen.page.setHallowComActivity(false, false);
    // A side that can't cast keeps its former effect name and full charge; addHalowTime skips it
    // by the same canCast test.
    if (canCast(this.m_holySkillCfg1)) [this.m_holyRes1, this.m_hallowMaxTimeTeam1] = ready(true);
    if (canCast(this.m_holySkillCfg2)) [this.m_holyRes2, this.m_hallowMaxTimeTeam2] = ready(false);
    fightScreen.page.setHallowSkillSlide(0, true);
    fightScreen.page.setHallowSkillSlide(0, false);
    this.isChargingHallows = true;
  }

  /**
   * Drops the part of a step not yet handed out. The teams' own charges stay as they are until
   * beginAddHallowTime empties them.
   */
  stopAddHallowTime() {
    this.isChargingHallows = false;
    this._addTime = 0;
  }

  addHalowTime() {
    if (this.fight.scene.isConnectToMinied) return;
    this._addTime += WSTimer.delta() / WSTimer.resetSpeed;
    // The whole gathered time is handed out, not just one step. If six frames add 16 ms each, the
    // 96 ms wait; a seventh makes 112, and both charges grow by 112.
    if (this._addTime < CHARGE_STEP) return;
    if (canCast(this.m_holySkillCfg1)) {
      const full = this.m_hallowMaxTimeTeam1;
      this.m_hallowTimeTeam1 = Math.min(this.m_hallowTimeTeam1 + this._addTime, full);
      // The slide takes a share from 0 to 1: 1000 of 4000 ms gives 0.25. A full charge of 0 counts
      // as full at once, which also avoids dividing by zero.
      fightScreen.page.setHallowSkillSlide(full ? this.m_hallowTimeTeam1 / full : 1, true);
      // If the other hallow is still playing, this call does nothing and the charge stays at its
      // maximum, so the next step tries again. When both fill in the same step, team 1 goes first.
      if (GameCenter.autoUseBigSkill && this.m_hallowTimeTeam1 >= full) this.useHallowTeam1();
    }
    if (canCast(this.m_holySkillCfg2)) {
      const full = this.m_hallowMaxTimeTeam2;
      this.m_hallowTimeTeam2 = Math.min(this.m_hallowTimeTeam2 + this._addTime, full);
      fightScreen.page.setHallowSkillSlide(full ? this.m_hallowTimeTeam2 / full : 1, false);
      // The enemy has no switch for automatic use: his hallow is tried as soon as it is full.
      if (this.m_hallowTimeTeam2 >= full) this.useHallowTeam2();
    }
    this._addTime = 0;
  }

  /** Also at the player's tap, which may come at any time: only the fight knows whether the hallow is full. */
  useHallowTeam1() {
    if (
      this.fight.scene.isConnectToMinied ||
      this.fight.m_checkedFightOver ||
      this.m_usingHoly ||
      !this.m_holySkillCfg1 ||
      this.m_hallowTimeTeam1 < this.m_hallowMaxTimeTeam1
    )
      return;
    this.m_hallowTimeTeam1 = 0;
    this.useHallow(TEAM_MY, this.m_holySkillCfg1, this.m_holyRes1);
  }

  /**
   * Doesn't look at the charge itself, so the caller must have found it full, as addHalowTime
   * does.
   */
  useHallowTeam2() {
    if (this.m_usingHoly || !this.m_holySkillCfg2) return;
    this.m_hallowTimeTeam2 = 0;
    this.useHallow(TEAM_ENEMY, this.m_holySkillCfg2, this.m_holyRes2);
  }

  /** The team's first living fighter casts for the hallow. */
  useHallowImpl(skill: SkillRow, teamID: number) {
    if (this.fight.isDeleted) return;
    // The caster is chosen when the delay is over, not when the hallow appears, so a fighter who
    // fell in between isn't picked. With nobody left, the cast is dropped.
    const [caster] = this.fight.fightersOf(teamID);
    if (!caster) return;
    fightLog(caster, () => `casts skill ${skill.q_id} for the team's hallow`);
    FightSkillUtil.castWithAdditions(skill, caster);
  }

  /** Shows a hallow over its team. `done` comes from the timer, whether or not the effect has come by then. */
  playHolyEffect(teamID: number, effectName: string, done?: (() => void) | null) {
    if (this.fight.isDeleted) return;
    // Set before the test below, so that done still runs when there is no effect to show or no
    // fighter to show it over. Otherwise m_usingHoly would stay true and block both hallows.
    if (done) clock.once(HOLY_CAST_DELAY, this, () => done());
    const team = this.fight.fightersOf(teamID);
    if (!effectName || !team.length) return;
    // The effect stands at the average place of the team: fighters at x 2, 4 and 9 put it at 5.
    // The place is fixed before loading and doesn't follow them.
    const x = team.reduce((total, fighter) => total + fighter.getX(), 0) / team.length;
    const z = team.reduce((total, fighter) => total + fighter.getZ(), 0) / team.length;
    const effects = Other3DResLoader.Instance;
    effects.load(effectName, effect => {
      // The fight may be deleted while the effect loads; it then goes back to the loader without
      // touching the scene.
      if (this.fight.isDeleted) {
        effects.recycle(effectName, effect);
        return;
      }
      effect.position.set(x, 0, z);
      effect.angleY =
        teamID === TEAM_MY
          ? this.fight.scene._mainCharBeginAngle
          : this.fight.scene._mainCharBeginAngle + 180;
      this.fight.scene._sceneLayer.add(effect);
      // Counted from the moment the effect is in the scene, so slow loading doesn't shorten its
      // showing.
      clock.once(HOLY_EFFECT_LIFE, this, () => effects.recycle(effectName, effect));
    });
  }

  onSFRHolyShow(entry: HolyShowEntry) {
    if (this.fight.scene.isConnectToMinied) return;
    this.m_sfrHolyID1 = entry.team1HolyID;
    this.m_sfrHolyID2 = entry.team2HolyID;
    this.m_sfrHolyLv1 = entry.lv1;
    this.m_sfrHolyLv2 = entry.lv2;
    this.m_sfrHolyStage1 = entry.stage1;
    this.m_sfrHolyStage2 = entry.stage2;
    this.m_sfrHolyCount1 = entry.count1;
    this.m_sfrHolyCount2 = entry.count2;
    services.data.HallowsNode.setHallowInfo(
      entry.team1HolyID,
      entry.lv1,
      entry.stage1,
      entry.count1,
      entry.spirit1,
      true,
    );
    services.data.HallowsNode.setHallowInfo(
      entry.team2HolyID,
      entry.lv2,
      entry.stage2,
      entry.count2,
      entry.spirit2,
      false,
    );
    fightScreen.page.setHallowComActivity(true, entry.team1HolyID !== 0, entry.team1HolyID);
    fightScreen.page.setHallowComActivity(false, entry.team2HolyID !== 0, entry.team2HolyID);
  }

  onSFRHolyEffect({ teamID }: { teamID: number }) {
    if (this.fight.scene.isConnectToMinied) return;
    const isTeam1 = teamID === TEAM_MY;
    fightScreen.page.playHolyUseEffect(isTeam1);
    // No done is passed: the effect is only for show here, and m_usingHoly is left alone.
    this.playHolyEffect(teamID, effectOfHallow(isTeam1 ? this.m_sfrHolyID1 : this.m_sfrHolyID2));
  }

  private useHallow(teamID: number, hallowSkill: HallowSkillRow, effectName: string) {
    const skill = skillOfHallow(hallowSkill);
    // Must come before m_usingHoly is set, since without a skill no timer would start to clear it
    // again.
    if (!skill) return;
    this.m_usingHoly = true;
    this.fight.recorder?.onHolyEffect(teamID);
    fightScreen.page.playHolyUseEffect(teamID === TEAM_MY);
    this.playHolyEffect(teamID, effectName, () => {
      this.m_usingHoly = false;
      this.useHallowImpl(skill, teamID);
    });
  }
}

/** The skill that a hallow casts, filled with the values of its level. */
export function skillOfHallow(hallowSkill: HallowSkillRow): SkillRow | undefined {
  // Must run before the row is read, since it fills in the values of the hallow's level.
  HolySkillHandler.insteadHolySkill(hallowSkill);
  const skill = q_skills.find(hallowSkill.q_skill_template_id);
  if (!skill) H5Console.error(`The hallow skill ${hallowSkill.q_skill_template_id} has no row`);
  return skill;
}

const canCast = (hallowSkill: HallowSkillRow | null) => !!hallowSkill?.q_skill_template_id;
const effectOfHallow = (id: number) => HallowsProtoManager.Instance.get_holyrelic(id)?.q_mod ?? '';
