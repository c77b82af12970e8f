/*
 * Turns the entries of a record into changes of a live fight: places, hit points, moves, buffs,
 * shots, and fighters who come and go. `recordRunOf` ties a fight to a runner and to the clock
 * that calls the runner's method for each entry that is due. Handlers look fighters up by the id
 * in the entry. A value that must be a number and isn't throws, which the clock catches to end the
 * record. Ids go by the order of building, so a build that fails must still use one up.
 */
import { q_buffs } from '../../data/config/skillTables';
import type * as E from '../../data/replays/entries';
import { SFRFightLabel as Label, SFRAddBuff, SFRSpecialStatus } from '../../data/replays/entries';
import { H5Console } from '../../framework/h5Console';
import type { BaseFight } from '../base/baseFight';
import { PetBBBuilder } from '../companions/petBBBuilder';
import { PhantomBuilder } from '../companions/phantomBuilder';
import { D3ActionName, TEAM_MY } from '../constants';
import { StateMachineHelper } from '../fighter/animation/stateMachineHelper';
import { GodBuilder } from '../fighter/godBuilder';
import type { Player3D } from '../fighter/player3D';
import { placeTotem } from '../missiles/skillHandle';
import { addSword, letSwordsFly } from '../missiles/swords';
import { fightScreen } from '../ports';
import { BuffCommon } from '../rules/buffs/buffCommon';
import { FightTextUtil as Text } from '../rules/damage/fightTextUtil';
import { reliveTeam1Clear, reliveWithPlayerMonster } from '../rules/util/revival';
import { actionOfCode } from './codes';
import type { SFRecordRunner } from './entryKinds';
import { SFRecordRunLogic } from './runLogic';

/**
 * `label` is the team, the fighter and the value, and the flag behind it is true in the CRIT rows.
 * A type without a row shows nothing.
 */
const LABELS: Partial<Record<number, (team: number, over: Player3D, value: number) => void>> = {
  [Label.LABEL_KILLSP]: (...label) => Text.showKillSpText(...label),
  [Label.LABEL_CUTHP_CRIT]: (...label) => Text.showInjureText(...label, true),
  [Label.LABEL_CUTHP]: (...label) => Text.showInjureText(...label, false),
  [Label.LABEL_SKILL]: (...label) => Text.showInjureTextBigSkill(...label, false),
  [Label.LABEL_SKILL_CRIT]: (...label) => Text.showInjureTextBigSkill(...label, true),
  [Label.LABEL_ADDHP]: (_, over, value) => Text.showAddHpText(over, value),
  [Label.LABEL_MISS]: (_, over) => Text.showMissText(over),
  [Label.LABEL_SMALL_SKILL]: (...label) => Text.showInjureTextSmallSkill(...label, false),
  [Label.LABEL_SMALL_SKILL_CRIT]: (...label) => Text.showInjureTextSmallSkill(...label, true),
  [Label.LABEL_GOD_INJURE]: (...label) => Text.showInjureTextGodInjure(...label, false),
  [Label.LABEL_GOD_INJURE_CRIT]: (...label) => Text.showInjureTextGodInjure(...label, true),
};

/** A fight that shows a record. */
export interface ShowsRecord extends BaseFight {
  onSFREndFight(entry: E.SFREndFight): void;
  onSFRLimitTime(entry: E.SFRLimitTime): void;
  /** Before the new hit points are set. */
  onSFRSetHp?(fighter: Player3D, hp: number, hpMax: number): void;
  /**
   * A fight without this ignores such entries.
   */
  onPVPNextRound?(entry: E.SFRPVPNextRound): void;
  /** The rest of the record can't be played. */
  onRecordBroken(): void;
}

/** What plays a record in a fight. Whoever has it steps and deletes it. */
export function recordRunOf(fight: ShowsRecord): SFRecordRunLogic {
  // The run has emptied its list before it calls this and looks at the list anew afterwards, so
  // the fight may delete the run from here.
  const run = new SFRecordRunLogic(() => fight.onRecordBroken());
  run.setRunner(new SFRRunner(fight));
  return run;
}

/** Makes a fight show the entries of a record. One that names a fighter who isn't there is passed over. */
export class SFRRunner implements SFRecordRunner {
  constructor(private readonly m_fight: ShowsRecord) {}

  /** All that it has changed is the fight's. */
  onDelete() {}

  // the fight as a whole

  onVersion({ version }: E.SFRVersion) {
    H5Console.log(`A record of version ${version}`);
  }

  onEndFight(entry: E.SFREndFight) {
    this.m_fight.onSFREndFight(entry);
  }

  onLimitTime(entry: E.SFRLimitTime) {
    this.m_fight.onSFRLimitTime(entry);
  }

  onPVPNextRound(entry: E.SFRPVPNextRound) {
    this.m_fight.onPVPNextRound?.(entry);
  }

  onSFRHpMax({ max1, max2 }: E.SFRHpMax) {
    // Both are checked before either is written, so a broken entry leaves the bars as they were.
    expectNumbers(max1, max2);
    this.m_fight.bars.m_t1HpMax = max1;
    this.m_fight.bars.setHpMaxTeam2(max2);
  }

  // one fighter

  onMove({ pID, x, z }: E.SFRMove) {
    // Checked before the search: a broken place ends the replay even when its fighter is missing.
    // Entries hold no height, so fighters are put at 0.
    expectNumbers(x, z);
    this.find(pID)?.setPosition(x, 0, z);
  }

  onChangeAngle({ pID, angle }: E.SFRChangeAngle) {
    expectNumbers(angle);
    this.find(pID)?.setAngle(angle, true);
  }

  onSetHp({ pID, hp, hpMax }: E.SFRSetHp) {
    expectNumbers(hp, hpMax);
    const fighter = this.find(pID);
    if (!fighter) return;
    this.m_fight.onSFRSetHp?.(fighter, hp, hpMax);
    // Must come before the new hit points are set, as it compares with the old. A fall from 500 to
    // 300 of 900 shows the bar. A fall from 900 to 800 along with a maximum of 800 doesn't,
    // because he is still whole.
    if (hp < fighter.health.getHp() && hp < hpMax) fighter.labels.onInjureToShowHpBar();
    fighter.health.setHpSFR(hp, hpMax);
    // The same fighter gets up again under his old id, whereas `onRelive` builds a new one.
    if (hp > 0 && fighter.m_dieState) fighter.relive();
    // who fell while a replay skipped ahead learns only now that he has no hit points
    else if (fighter.isDie() && fighter.motion.getActionName() === D3ActionName.DIE) fighter.onDie();
  }

  onSetSp({ pID, sp, spMax }: E.SFRSetSp) {
    expectNumbers(sp, spMax);
    this.find(pID)?.anger.setSpSFR(sp, spMax);
  }

  onSetDun({ pID, dun, dunMax }: E.SFRSetDun) {
    // The shield is only drawn on the hit point bar. A fighter without a bar drops the entry.
    this.find(pID)?.labels.getHpBar()?.setShield(dun, dunMax);
  }

  onSFRSyncPlayerAttr({ pID, attack }: E.SFRSyncPlayerAttr) {
    const fighter = this.find(pID);
    // Only stored here. A jump ahead keeps these entries, so the value is up to date after it.
    if (fighter) fighter.getFightData().sfrAttack = attack;
  }

  onSetTarget({ pID, targetPID }: E.SFRSetTarget) {
    const fighter = this.find(pID);
    // Without a fighter the target isn't looked up, so one entry logs one miss. A target who isn't
    // there leaves the old one in place.
    const target = fighter && this.find(targetPID);
    if (target) fighter.targets.setTarget(target);
  }

  onAction({ pID, action: code }: E.SFRAction) {
    const fighter = this.find(pID);
    const action = actionOfCode.get(code);
    if (!fighter || !action) return;
    // Forced, since the record decides the move and not the fighter's own state. `onSetHp` later
    // reads the shown action to tell who has fallen, so DIE must be entered here and not just
    // reported by `onDie`.
    StateMachineHelper.forceEnterActionFSR(fighter.motion.getStateMachine(), action);
    if (action === D3ActionName.DIE) fighter.onDie();
  }

  onSpeicailStatus({ pID, ssType }: E.SFRSpecialStatus) {
    // While the flag is set, a fighter with 0 hit points doesn't count as dead. Other status types
    // change nothing.
    const data = this.find(pID)?.getFightData();
    if (data && ssType === SFRSpecialStatus.SSTYPE_ADD_THANATOSIS) data.thanatosis = true;
    if (data && ssType === SFRSpecialStatus.SSTYPE_REMOVE_THANATOSIS) data.thanatosis = false;
  }

  onFightLabel({ selfTeamID, targetPID, labelType, value }: E.SFRFightLabel) {
    const fighter = this.find(targetPID);
    // Stored values may be text or left out: '120' becomes 120, and undefined becomes NaN and then
    // 0.
    if (fighter) LABELS[labelType]?.(selfTeamID, fighter, Number(value) || 0);
  }

  /** It is shown, and does nothing. */
  onAddBuff({ pID, buffID, userPID, buffTime, runingTime, chainType }: E.SFRAddBuff) {
    const target = this.find(pID);
    if (!target) return;
    const row = q_buffs.find(buffID);
    if (!row) {
      H5Console.log(`A record names buff ${buffID}, which has no row`);
      return;
    }
    // The giver is looked up without a log line, because he may well be gone; the carrier then
    // takes his part. The carrier himself must be there.
    const buff = new BuffCommon(this.fighters.getPlayer(userPID) ?? target, target, null, row);
    // The full time is set before the manager gets the buff, as `BuffCommon` asks.
    buff.time.setTime(buffTime);
    buff.chainType = chainType;
    target.getBuffManager().addBuff(buff);
    // A buff that was already running is taken up part of the way: 4000 with 3000 gone leaves 1000
    // ms. FRESH means that it starts from the beginning.
    if (runingTime !== SFRAddBuff.FRESH) buff.time.setRunningTime(runingTime);
  }

  onRemoveBuff({ pID, buffID }: E.SFRRemoveBuff) {
    this.find(pID)?.getBuffManager().removeBuffByID([buffID]);
  }

  // those who come and go

  onBuildPhantom({
    pID,
    controlTeamID,
    copyPID,
    x,
    z,
    aliveTime,
    phantomID,
    color,
    hasSp,
  }: E.SFRBuildPhantom) {
    expectNumbers(x, z);
    // Looked up without `find`, since this case has a message of its own.
    const copied = this.fighters.getPlayer(copyPID);
    if (!copied) {
      H5Console.log(`The phantom of fighter ${pID} has nobody to copy`);
      this.skipID();
      return;
    }
    // May be null: a phantom can be built without a master, but not without someone to copy.
    const owner = this.fighters.getPlayer(pID);
    const fight = this.m_fight;
    if (
      !PhantomBuilder.buildSFR(fight, owner, copied, controlTeamID, x, z, aliveTime, phantomID, color, hasSp)
    )
      this.skipID();
  }

  onDeletePhaontom({ pID, phantomID }: E.SFRDeletePhantom) {
    // Nothing happens if the phantom has already gone.
    this.find(pID)?.getPhantomManager().getPhantom(phantomID)?.onDelete();
  }

  onBuildBB({ pID, teamID, x, z, angle, bbModelID, aliveTime }: E.SFRBuildBB) {
    expectNumbers(x, z);
    // Unlike a phantom, a pet can't do without its owner. If he is missing or the build gives
    // nothing, the id is used up by hand; otherwise the new pet has taken it.
    const owner = this.find(pID);
    if (!owner || !PetBBBuilder.buildSFR(this.m_fight, owner, teamID, x, z, angle, bbModelID, aliveTime))
      this.skipID();
  }

  onRelive({ srcPID }: E.SFRRelive) {
    // The dead fighter must still be known to the fight, since his team, place and god info go
    // into the new one. A monster with god info is revived as a monster.
    const dead = this.find(srcPID);
    const revived =
      dead &&
      (dead.identity.getGodInfo() && !dead.isMonster ? this.reliveGod(dead) : this.reliveMonster(dead));
    if (!revived) this.skipID();
    else if (revived.teamID === TEAM_MY) reliveTeam1Clear(this.m_fight, revived);
  }

  // skills

  onFlyItemRandomPathPos({ id, x, z }: E.SFRFlyItemRandomPathPos) {
    expectNumbers(x, z);
    // An item that no longer flies is passed over without a log line.
    this.m_fight.missiles.m_flyItemRandomPathList.find(item => item.id === id)?.setPos(x, z);
  }

  onFlyItemLockTargetPos({ id, x, z, targetPID }: E.SFRFlyItemLockTargetPos) {
    expectNumbers(x, z);
    const item = this.m_fight.missiles.m_flyItemLockTargetList.find(other => other.id === id);
    item?.setPos(x, z);
    // Gives null for a target who isn't there. Without an item the target isn't even looked up.
    item?.setFlyItemTarget(this.find(targetPID));
  }

  onSFRSkillBulletTargetList({ pID, list }: E.SFRSkillBulletTargetList) {
    const fighter = this.find(pID);
    // Copied, so that changes to the fighter's list don't reach the entry.
    if (fighter) fighter.getFightData().skillBulletTargetList = [...list];
  }

  onSFRRandomTotem({ pID, totemID }: E.SFRRandomTotem) {
    const fighter = this.find(pID);
    // The record names the totem, so nothing is left to chance here.
    if (fighter) placeTotem(fighter.skills.makeSkillUse(), totemID);
  }

  onSFRExtraBulletPenetrateCount({ pID, skillID, count }: E.SFRExtraBulletPenetrateCount) {
    // Kept by skill, and a later entry for the same skill replaces the count.
    this.find(pID)?.getFightData().skillData.extraBulletPenetrateCountMap.set(skillID, count);
  }

  onSFRFixedBulletCount({ pID, skillID, count }: E.SFRFixedBulletCount) {
    this.find(pID)?.getFightData().skillData.fixedBulletNumMap.set(skillID, count);
  }

  onSFRLingFuDaoZhangSwordAdd({ pID, swordIndex }: E.SFRLingFuDaoZhangSwordAdd) {
    const fighter = this.find(pID);
    if (fighter) addSword(fighter, swordIndex);
  }

  onSFRLingFuDaoZhangSwordFly({ pID, isFly, targetPID }: E.SFRLingFuDaoZhangSwordFly) {
    const fighter = this.find(pID);
    // Number() lets 1 and true both mean flying. With null for a target the swords vanish.
    if (fighter) letSwordsFly(fighter, Number(isFly) === 1 ? this.find(targetPID) : null);
  }

  // hallows and dragons

  onHolyShow(entry: E.SFRHolyShow) {
    this.m_fight.hallows.onSFRHolyShow(entry);
  }

  onHolyChange({ team1Value, team1ValueMax, team2Value, team2ValueMax }: E.SFRHolyChange) {
    if (this.m_fight.scene.isConnectToMinied) return;
    // The slider gets a share: 30 of 120 gives 0.25. A maximum of 0 gives 0, where dividing would
    // give NaN or Infinity.
    fightScreen.page.setHallowSkillSlide(team1ValueMax ? team1Value / team1ValueMax : 0, true);
    fightScreen.page.setHallowSkillSlide(team2ValueMax ? team2Value / team2ValueMax : 0, false);
  }

  onHolyEffect(entry: E.SFRHolyEffect) {
    this.m_fight.hallows.onSFRHolyEffect(entry);
  }

  onSFRDragonFly({ teamID, dragonID, stars }: E.SFRDragonFly) {
    this.m_fight.field.getDragonFightManager().showFlight(teamID, dragonID, stars);
  }

  onSFRDragonArena({ x, z, lifeTime }: E.SFRDragonArena) {
    expectNumbers(x, z, lifeTime);
    this.m_fight.field.getDragonFightManager().showHolyArea(x, z, lifeTime);
  }

  private get fighters() {
    return this.m_fight.field.getPlayerManager();
  }

  /**
   * Logs each miss. Where a missing fighter is to be expected, ask `fighters` directly.
   */
  private find(pID: number): Player3D | null {
    const fighter = this.fighters.getPlayer(pID);
    if (!fighter) H5Console.log(`A record names fighter ${pID}, who is not in the fight`);
    return fighter;
  }

  /** Who can't be built still had an id, and those of all after him count on it. */
  private skipID() {
    // The number is thrown away: if the pet due to be 4 fails, the next fighter is 5, as in the
    // record.
    this.fighters.getNextID();
  }

  private reliveGod(dead: Player3D): Player3D {
    // A new fighter under the next id. His hit points are not carried over from the dead, so he
    // starts whole.
    const god = GodBuilder.buildGodWithInfo(this.m_fight, dead.identity.getGodInfo()!, dead.teamID);
    god.teamPos = dead.teamPos;
    god.setPosition(dead.getX(), 0, dead.getZ());
    if (god.teamID === TEAM_MY) god.look.getFootLight().showTeam1Light();
    god.look.dressTryOnCloth();
    // He joins the fight only when his place, light and clothes are set.
    this.m_fight.addPlayer(god);
    return god;
  }

  private reliveMonster(dead: Player3D): Player3D | null {
    // May be null, and then `onRelive` uses up the id.
    const monster = reliveWithPlayerMonster(this.m_fight, dead);
    // Enough to count as alive; entries that set hit points take it from there.
    monster?.health.setHp(1);
    monster?.mind.initLogicFSM();
    return monster;
  }
}

/** What is no number would spread through places, cameras and bars: such an entry ends its replay. */
function expectNumbers(...values: unknown[]) {
  // Number.isFinite converts nothing, so '5', null and undefined fail just as NaN and Infinity do.
  if (!values.every(Number.isFinite)) throw new Error('A value is no number');
}
