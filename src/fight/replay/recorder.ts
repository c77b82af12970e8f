/*
 * Turns a running fight into a list of timed entries for a replay. Events such as actions, labels,
 * buffs and new fighters are told through the on… methods and written at once. State such as
 * place, hit points or shields is compared after each frame with the text last written for it, and
 * only differences are stored. Both ways share the map of followed fighters: one who isn't in it
 * is left out of actions and buffs. The order is construction, afterFrame for each frame, finish,
 * then onDelete.
 */
import { SFRAddBuff, SFRSpecialStatus, type StoredEntry } from '../../data/replays/entries';
import type { JQ_Map } from '../../framework/jqMap';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import type { HolyShowEntry } from '../base/fightHallows';
import type { FightMessage } from '../field/fightLabelManager';
import type { Player3D } from '../fighter/player3D';
import type { FightBuff } from '../rules/buffs/fightBuff';
import { getPlayerBuffShield } from '../rules/util/buffQueries';
import { CODE_OF_LABEL, codeOfAction } from './codes';
import { SFRecordLogic } from './writer';

export const RECORD_VERSION = 1;
/** Milliseconds after which all hit points are written again, for replays that have skipped ahead. */
const REMINDER_PERIOD = 1000;
/** The time of a buff that lasts until it is taken off. */
const ENDLESS = 86_400_000;

/** What the record has said last, by subject. */
type Said = Map<string, string>;

/** Places need be no finer than a hundredth. */
const short = (value: number) => Math.round(value * 100) / 100;

/**
 * Makes the record of a fight, from the moment in which it is made. The fight tells it what happens; how everybody
 * is, it finds out by comparing. It only reads, so a recorded fight runs as any other.
 */
export class FightRecorder {
  private readonly writer = new SFRecordLogic();
  /**
   * The zero of the record: all entry times are counted from here.
   */
  private readonly begin = clock.now;
  /** Those whom a replay knows by now. */
  private readonly fighters = new Map<Player3D, Said>();
  private readonly saidOfFight: Said = new Map();
  private nextReminder = REMINDER_PERIOD;

  /** Both troops must stand, and the fight must be about to begin. */
  constructor(private readonly fight: BaseFight) {
    fight.recorder = this;
    this.writer.onVersion({ time: 0, version: RECORD_VERSION });
    for (const fighter of fight.field.getPlayerManager().members()) this.follow(fighter);
  }

  /** To be called after each frame. */
  afterFrame() {
    const isReminding = this.time >= this.nextReminder;
    // Moves on by one period per frame, not to the present. After a long frame, say at 3500 with
    // the reminder due at 2000, it becomes 3000 and the next frame reminds again.
    if (isReminding) this.nextReminder += REMINDER_PERIOD;
    for (const [fighter, said] of this.fighters) {
      // With its text forgotten, the unchanged value counts as news in compare and is written once
      // more.
      if (isReminding) said.delete('hp');
      // A Map may lose the current key while it is walked. From now on actions and buffs of this
      // fighter are ignored.
      if (fighter.isDeleted) this.fighters.delete(fighter);
      else this.compare(fighter);
    }
    this.compareFight();
  }

  /** Ends the record and gives it, as it is stored. */
  finish(winTeam: number): StoredEntry[] {
    // Writes what the last frame changed, so that it stands before the end entry.
    this.afterFrame();
    this.writer.onEndFight({ time: this.time, winTeam });
    // Whatever the fight still tells after its end must not follow the end entry.
    this.writer.setEnable(false);
    return (this.writer.getRecords() ?? []).map(entry => entry.toArray());
  }

  onDelete() {
    this.writer.onDelete();
    this.fighters.clear();
  }

  // what the fight tells

  onAction(fighter: Player3D, action: number) {
    // A replay couldn't place an action of somebody it hasn't been told of.
    if (!this.fighters.has(fighter)) return;
    // the dead must have lost their hit points before they fall
    this.compare(fighter);
    this.writer.onPlayerAction({ time: this.time, pID: fighter.pID, action: codeOfAction.get(action)! });
  }

  onLabel({ teamID, targetID, type, value }: FightMessage) {
    this.writer.onFightLabel({
      time: this.time,
      selfTeamID: teamID,
      targetPID: targetID,
      labelType: CODE_OF_LABEL[type],
      value,
    });
  }

  onAddBuff(carrier: Player3D, buff: FightBuff) {
    if (!this.fighters.has(carrier)) return;
    // Below zero stands for a buff without an end. Otherwise the whole length is the passed time
    // plus the rest: 1200 passed and 1800 left give a buffTime of 3000 and a runingTime of 1200. A
    // buff that has just begun gets the FRESH mark instead of 0.
    const passed = buff.time.getRuningTime();
    this.writer.onPlayerAddBuff({
      time: this.time,
      pID: carrier.pID,
      buffID: buff.getBuffs().q_id,
      userPID: buff.getUser()?.pID ?? 0,
      buffTime: passed < 0 ? ENDLESS : Math.round(passed + buff.time.getLessTime()),
      runingTime: passed > 0 ? Math.round(passed) : SFRAddBuff.FRESH,
      chainType: buff.chainType,
    });
  }

  onRemoveBuff(carrier: Player3D, buff: FightBuff) {
    if (!this.fighters.has(carrier)) return;
    this.writer.onPlayerRemoveBuff({ time: this.time, pID: carrier.pID, buffID: buff.getBuffs().q_id });
  }

  onPet(owner: Player3D, pet: Player3D, bbModelID: number, aliveTime: number) {
    const [x, z] = pet.motion.getPositionXZ().map(short);
    const { teamID } = pet;
    const angle = short(pet.getAngle());
    this.writer.onBuildBB({ time: this.time, pID: owner.pID, teamID, x, z, angle, bbModelID, aliveTime });
    // Comes after the entry that builds the pet, since follow writes place, hit points and buffs
    // under the pet's id, which a replay must know by then.
    this.follow(pet);
  }

  onPhantom(
    owner: Player3D,
    copied: Player3D,
    phantom: Player3D,
    { id, aliveTime, color }: { id: number; aliveTime: number; color: number },
  ) {
    const [x, z] = phantom.motion.getPositionXZ().map(short);
    const hasSp = Number(phantom.getFightData().hasSp);
    this.writer.onBuildPhantom({
      time: this.time,
      controlTeamID: phantom.teamID,
      pID: owner.pID,
      copyPID: copied.pID,
      x,
      z,
      aliveTime,
      phantomID: id,
      color,
      hasSp,
    });
    this.follow(phantom);
  }

  onPhantomGone(owner: Player3D, id: number) {
    this.writer.onDeletePhantom({ time: this.time, pID: owner.pID, phantomID: id });
  }

  onRelive(srcPID: number, revived: Player3D) {
    this.writer.onRelive({ time: this.time, srcPID });
    // The entry above names only the source; the state of the revived fighter follows here, under
    // its own id.
    this.follow(revived);
  }

  onRandomTotem(caster: Player3D, totemID: number) {
    this.writer.onRandomTotem({ time: this.time, pID: caster.pID, totemID });
  }

  onSwordAdded(owner: Player3D, swordIndex: number) {
    this.writer.onSFRLingFuDaoZhangSwordAdd({ time: this.time, pID: owner.pID, swordIndex });
  }

  onSwordsGone(owner: Player3D, target: Player3D | null) {
    // Without a target the swords vanish without flying, and both numbers are 0.
    const [isFly, targetPID] = target ? [1, target.pID] : [0, 0];
    this.writer.onSFRLingFuDaoZhangSwordFly({ time: this.time, pID: owner.pID, isFly, targetPID });
  }

  onHolyShow(hallows: HolyShowEntry) {
    this.writer.onHolyShow({ time: this.time, ...hallows });
  }

  onHolyEffect(teamID: number) {
    this.writer.onHolyEffect({ time: this.time, teamID });
  }

  onDragonFly(teamID: number, dragonID: number, stars: number, mainSkillLevel: number) {
    this.writer.onSFRDragonFly({ time: this.time, teamID, dragonID, stars, mainSkillLevel });
  }

  onDragonArea(x: number, z: number, lifeTime: number) {
    this.writer.onSFRDragonArena({ time: this.time, x: short(x), z: short(z), lifeTime });
  }

  // what it finds out

  private get time(): number {
    return clock.now - this.begin;
  }

  private follow(fighter: Player3D) {
    // The fighter must be in the map before compare and onAddBuff, which look it up there. The
    // three seeds are the texts of an ordinary state: not feigning, no shield, no aims. They are
    // written only once they differ, while place, angle, hit points and the rest are news at once.
    this.fighters.set(
      fighter,
      new Map([
        ['feigns', 'false'],
        ['shield', '0'],
        ['aims', ''],
      ]),
    );
    this.compare(fighter);
    // Asking for the whole attack would use up what a skill has granted for the next blow.
    const attack =
      (fighter.fightDataGetter?.getBaseAttack() ?? 0) + fighter.getFightData().additions.addAttack;
    this.writer.onSFRSyncPlayerAttr({ time: this.time, pID: fighter.pID, attack: Math.round(attack) });
    // Buffs that were put on before the fighter was followed have been ignored by onAddBuff, and
    // are caught up with here.
    for (const buff of fighter.getBuffManager().buffs) this.onAddBuff(fighter, buff);
  }

  private compare(fighter: Player3D) {
    const { writer, time } = this;
    const { pID } = fighter;
    const said = this.fighters.get(fighter)!;
    const { thanatosis, skillBulletTargetList: aims, skillData } = fighter.getFightData();

    const [x, z] = fighter.motion.getPositionXZ().map(short);
    // Compared after rounding, so a step from 12.341 to 12.344 writes nothing.
    if (isNews(said, 'place', x, z)) writer.onPlayerMove({ time, pID, x, z });
    const angle = Math.round(fighter.getAngle());
    if (isNews(said, 'angle', angle)) writer.onPlayerAngle({ time, pID, angle });
    const target = fighter.targets.peekMainTarget();
    // isNews must come last, as it marks the value as said. A lost target writes nothing, so the
    // record keeps the last one.
    if (target && !target.isDeleted && isNews(said, 'target', target.pID))
      writer.onSetTarget({ time, pID, targetPID: target.pID });

    if (isNews(said, 'feigns', thanatosis)) {
      const { SSTYPE_ADD_THANATOSIS, SSTYPE_REMOVE_THANATOSIS } = SFRSpecialStatus;
      writer.onSpecialStatus({
        time,
        pID,
        ssType: thanatosis ? SSTYPE_ADD_THANATOSIS : SSTYPE_REMOVE_THANATOSIS,
      });
    }
    const [hp, hpMax] = [fighter.health.getHp(), fighter.health.getHpMax()];
    if (isNews(said, 'hp', hp, hpMax)) writer.onPlayerSetHp({ time, pID, hp, hpMax });
    // Rounded down, so that 999.6 of 1000 isn't shown as full.
    const [sp, spMax] = [Math.floor(fighter.anger.getSp()), fighter.anger.getSpMax()];
    if (isNews(said, 'sp', sp, spMax)) writer.onPlayerSetSp({ time, pID, sp, spMax });
    // Rounded up, so that a shield with 0.2 left still shows as 1 until it is gone.
    const dun = Math.ceil(getPlayerBuffShield(fighter));
    if (isNews(said, 'shield', dun)) writer.onPlayerSetDun({ time, pID, dun, dunMax: hpMax });

    // The entry gets a copy, as it lives on while the fight may change its own list.
    if (isNews(said, 'aims', ...aims)) writer.onSkillBulletTargetList({ time, pID, list: [...aims] });
    for (const [skillID, count] of changed(said, 'pierces', skillData.extraBulletPenetrateCountMap))
      writer.onSFRExtraBulletPenetrateCount({ time, pID, skillID, count });
    for (const [skillID, count] of changed(said, 'bullets', skillData.fixedBulletNumMap))
      writer.onSFRFixedBulletCount({ time, pID, skillID, count });
  }

  private compareFight() {
    const { writer, time, fight, saidOfFight: said } = this;
    const { m_t1HpMax: max1, m_t2HpMax: max2 } = fight.bars;
    // While team 1 has no maximum yet there is nothing to show, and isNews isn't asked, so the
    // first real pair still counts as news.
    if (max1 && isNews(said, 'hpMax', max1, max2)) writer.onHpMax({ time, max1, max2 });
    const limitTime = fight.countdown.getRemainTime();
    if (isNews(said, 'time', limitTime)) writer.onLimitTime({ time, limitTime });
    const { hallows } = fight;
    const [team1Value, team2Value] = [hallows.m_hallowTimeTeam1, hallows.m_hallowTimeTeam2].map(Math.round);
    // The maxima are stored along with the values but don't cause an entry by themselves.
    if (isNews(said, 'hallows', team1Value, team2Value))
      writer.onHolyChange({
        time,
        team1Value,
        team1ValueMax: hallows.m_hallowMaxTimeTeam1,
        team2Value,
        team2ValueMax: hallows.m_hallowMaxTimeTeam2,
      });

    const placeOf = (one: { id: number; getX(): number; getZ(): number }) => ({
      time,
      id: one.id,
      x: short(one.getX()),
      z: short(one.getZ()),
    });
    // Flying things are written in each frame without comparison, even if they stand still.
    for (const orb of fight.missiles.m_flyItemRandomPathList) writer.onFlyItemRandomPathPos(placeOf(orb));
    for (const bullet of fight.missiles.m_flyItemLockTargetList) {
      // A bullet without an id couldn't be found again in a replay, and one without a target has
      // nothing to follow; both are left out.
      const target = bullet.id ? bullet.getFlyItemTarget() : null;
      if (target) writer.onFlyItemLockTargetPos({ ...placeOf(bullet), targetPID: target.pID });
    }
  }
}

/** Whether these are other values than were said last. They count as said from now on. */
function isNews(said: Said, subject: string, ...values: (number | boolean)[]): boolean {
  // The commas keep values apart: 1 and 23 give "1,23", 12 and 3 give "12,3". No values give the
  // empty text, which is the seed of the aims.
  const text = values.join();
  if (said.get(subject) === text) return false;
  said.set(subject, text);
  return true;
}

/**
 * Gives the pairs of skill and count that differ from what was said, and marks them as said. Each
 * skill has its own subject, such as "pierces 12", so one change doesn't repeat the others. A
 * skill that has left the map isn't noticed.
 */
function changed(said: Said, subject: string, bySkill: JQ_Map<number, number>): [number, number][] {
  const news: [number, number][] = [];
  bySkill.forEach((count, skillID) => {
    if (isNews(said, `${subject} ${skillID}`, count)) news.push([Number(skillID), count]);
  });
  return news;
}
