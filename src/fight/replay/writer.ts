import * as E from '../../data/replays/entries';
import { type EntryClass, SFRecord } from '../../data/replays/entries';

type Values<Entry> = Omit<Entry, keyof SFRecord> & { time: number };

/** Writes a record, one call for each entry. Mind that the calls differ in where they take the time. */
export class SFRecordLogic {
  /** Free entries by type, for all writers: a battle makes thousands. */
  private static readonly pool = new Map<number, SFRecord[]>();

  isDeleted = false;
  private m_enable = true;
  private m_list: SFRecord[] | null = [];

  static getFromPool<Entry extends SFRecord>(type: number, Class: EntryClass<Entry>): Entry {
    return (SFRecordLogic.pool.get(type)?.pop() as Entry | undefined) ?? new Class();
  }

  static enterPool(type: number, entry: SFRecord) {
    const free = SFRecordLogic.pool.get(type);
    if (free) free.push(entry);
    else SFRecordLogic.pool.set(type, [entry]);
  }

  setEnable(enabled: boolean) {
    this.m_enable = enabled;
  }

  /** The entries stay the writer's: who keeps a record takes `toArray` of each before the writer is deleted. */
  getRecords(): SFRecord[] | null {
    return this.m_list;
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    // Emptied, since whoever still has the list would find the entries of others there.
    for (const entry of this.m_list?.splice(0).reverse() ?? []) SFRecordLogic.enterPool(entry.type, entry);
    this.m_list = null;
  }

  onPlayerMove(pID: number, x: number, z: number, time: number) {
    this.put(SFRecord.TYPE_MOVE, E.SFRMove, { pID, x, z, time });
  }

  onPlayerAngle(pID: number, angle: number, time: number) {
    this.put(SFRecord.TYPE_CHANGE_ANGLE, E.SFRChangeAngle, { pID, angle, time });
  }

  onPlayerSetHp(pID: number, hp: number, hpMax: number, time: number) {
    this.put(SFRecord.TYPE_SET_HP, E.SFRSetHp, { pID, hp, hpMax, time });
  }

  onPlayerSetSp(pID: number, sp: number, spMax: number, time: number) {
    this.put(SFRecord.TYPE_SET_SP, E.SFRSetSp, { pID, sp, spMax, time });
  }

  onPlayerAction(time: number, pID: number, action: number) {
    this.put(SFRecord.TYPE_ACTION, E.SFRAction, { time, pID, action });
  }

  onFightLabel(time: number, selfTeamID: number, targetPID: number, labelType: number, value: number) {
    this.put(SFRecord.TYPE_FIGHT_LABEL, E.SFRFightLabel, { time, selfTeamID, targetPID, labelType, value });
  }

  onSetTarget(time: number, pID: number, targetPID: number) {
    this.put(SFRecord.TYPE_SET_TARGET, E.SFRSetTarget, { time, pID, targetPID });
  }

  onPlayerAddBuff(
    pID: number,
    buffID: number,
    userPID: number,
    buffTime: number,
    runingTime: number,
    time: number,
    chainType: number,
  ) {
    this.put(SFRecord.TYPE_ADD_BUFF, E.SFRAddBuff, {
      pID,
      buffID,
      userPID,
      buffTime,
      runingTime,
      time,
      chainType,
    });
  }

  onPlayerRemoveBuff(pID: number, buffID: number, time: number) {
    this.put(SFRecord.TYPE_REMOVE_BUFF, E.SFRRemoveBuff, { pID, buffID, time });
  }

  onEndFight(time: number, winTeam: number) {
    this.put(SFRecord.TYPE_END_FIGHT, E.SFREndFight, { time, winTeam });
  }

  onBuildPhantom(
    time: number,
    controlTeamID: number,
    pID: number,
    copyPID: number,
    x: number,
    z: number,
    aliveTime: number,
    phantomID: number,
    color: number,
    hasSp: number | boolean,
  ) {
    this.put(SFRecord.TYPE_BUILD_PHANTOM, E.SFRBuildPhantom, {
      time,
      controlTeamID,
      pID,
      copyPID,
      x,
      z,
      aliveTime,
      phantomID,
      color,
      hasSp,
    });
  }

  onBuildBB(
    time: number,
    pID: number,
    teamID: number,
    x: number,
    z: number,
    angle: number,
    bbModelID: number,
    aliveTime: number,
  ) {
    this.put(SFRecord.TYPE_BUILD_BB, E.SFRBuildBB, { time, pID, teamID, x, z, angle, bbModelID, aliveTime });
  }

  onRelive(time: number, srcPID: number) {
    this.put(SFRecord.TYPE_RELIVE, E.SFRRelive, { time, srcPID });
  }

  onLimitTime(time: number, limitTime: number) {
    this.put(SFRecord.TYPE_LIMIT_TIME, E.SFRLimitTime, { time, limitTime });
  }

  onDeletePhantom(time: number, pID: number, phantomID: number) {
    this.put(SFRecord.TYPE_DELETE_PHANTOM, E.SFRDeletePhantom, { time, pID, phantomID });
  }

  onFlyItemRandomPathPos(time: number, id: number, x: number, z: number) {
    this.put(SFRecord.TYPE_FLYITEM_RANDOMPATH_POS, E.SFRFlyItemRandomPathPos, { time, id, x, z });
  }

  onSpecialStatus(time: number, pID: number, ssType: number) {
    this.put(SFRecord.TYPE_SPECIAL_STATUS, E.SFRSpecialStatus, { time, pID, ssType });
  }

  onHolyChange(
    time: number,
    team1Value: number,
    team1ValueMax: number,
    team2Value: number,
    team2ValueMax: number,
  ) {
    this.put(SFRecord.TYPE_HOLY_CHANGE, E.SFRHolyChange, {
      time,
      team1Value,
      team1ValueMax,
      team2Value,
      team2ValueMax,
    });
  }

  onHolyShow(
    time: number,
    team1HolyID: number,
    team2HolyID: number,
    lv1: number,
    lv2: number,
    stage1: number,
    stage2: number,
    count1: number,
    count2: number,
    spirit1: number,
    spirit2: number,
  ) {
    this.put(SFRecord.TYPE_HOLY_SHOW, E.SFRHolyShow, {
      time,
      team1HolyID,
      team2HolyID,
      lv1,
      lv2,
      stage1,
      stage2,
      count1,
      count2,
      spirit1,
      spirit2,
    });
  }

  onPVPNextRound(time: number) {
    this.put(SFRecord.TYPE_PVP_NEXT_ROUND, E.SFRPVPNextRound, { time, action: 1 });
  }

  onHolyEffect(time: number, teamID: number) {
    this.put(SFRecord.TYPE_HOLY_EFFECT, E.SFRHolyEffect, { time, teamID });
  }

  onHpMax(time: number, max1: number, max2: number) {
    this.put(SFRecord.TYPE_HP_MAX, E.SFRHpMax, { time, max1, max2 });
  }

  onPlayerSetDun(pID: number, dun: number, dunMax: number, time: number) {
    this.put(SFRecord.TYPE_SET_DUN, E.SFRSetDun, { pID, dun, dunMax, time });
  }

  onSkillBulletTargetList(time: number, pID: number, list: number[]) {
    this.put(SFRecord.TYPE_SKILL_BULLET_TARGET_LIST, E.SFRSkillBulletTargetList, { time, pID, list });
  }

  onSFRDragonFly(time: number, teamID: number, dragonID: number, stars: number, mainSkillLevel: number) {
    this.put(SFRecord.TYPE_DRAGON_FLY, E.SFRDragonFly, { time, teamID, dragonID, stars, mainSkillLevel });
  }

  onSFRDragonArena(time: number, x: number, z: number, lifeTime: number) {
    this.put(SFRecord.TYPE_DRAGON_ARENA, E.SFRDragonArena, { time, x, z, lifeTime });
  }

  onRandomTotem(time: number, pID: number, totemID: number) {
    this.put(SFRecord.TYPE_RANDOM_TOTEM, E.SFRRandomTotem, { time, pID, totemID });
  }

  onSFRExtraBulletPenetrateCount(time: number, pID: number, skillID: number, count: number) {
    this.put(SFRecord.TYPE_EXTRA_BULLET_PENETRATE_COUNT, E.SFRExtraBulletPenetrateCount, {
      time,
      pID,
      skillID,
      count,
    });
  }

  onSFRFixedBulletCount(time: number, pID: number, skillID: number, count: number) {
    this.put(SFRecord.TYPE_FIXED_BULLET_COUNT, E.SFRFixedBulletCount, { time, pID, skillID, count });
  }

  onSFRLingFuDaoZhangSwordAdd(time: number, pID: number, swordIndex: number) {
    this.put(SFRecord.TYPE_LING_FU_DAO_ZHANG_SWORD_ADD, E.SFRLingFuDaoZhangSwordAdd, {
      time,
      pID,
      swordIndex,
    });
  }

  onSFRLingFuDaoZhangSwordFly(time: number, pID: number, isFly: number | boolean, targetPID: number) {
    this.put(SFRecord.TYPE_LING_FU_DAO_ZHANG_SWORD_FLY, E.SFRLingFuDaoZhangSwordFly, {
      time,
      pID,
      isFly,
      targetPID,
    });
  }

  onSFRSyncPlayerAttr(time: number, pID: number, attack: number) {
    this.put(SFRecord.TYPE_SYNC_PLAYER_ATTR, E.SFRSyncPlayerAttr, { time, pID, attack });
  }

  onFlyItemLockTargetPos(time: number, id: number, x: number, z: number, targetPID: number) {
    this.put(SFRecord.TYPE_FLYITEM_LOCK_TARGET_POS, E.SFRFlyItemLockTargetPos, { time, id, x, z, targetPID });
  }

  onVersion(time: number, version: number) {
    this.put(SFRecord.TYPE_VERSION, E.SFRVersion, { time, version });
  }

  private put<Entry extends SFRecord>(type: number, Class: EntryClass<Entry>, values: Values<Entry>) {
    if (!this.m_list || !this.m_enable) return;
    const entry = Object.assign(SFRecordLogic.getFromPool(type, Class), values);
    entry.type = type;
    this.m_list.push(entry);
  }
}
