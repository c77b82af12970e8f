/*
 * Rebuilds protocol records and damage rows from the plain JSON that a replay carries in otherMsg,
 * and can move a running replay close to its end. Lists go through each down to converters for a
 * single entry, which fill in defaults and join split 64-bit numbers into bigints. Troops for the
 * arenas take a second step, from GodInfo to CrossArenaGodInfo. The methods are static, hold no
 * state and call one another by the class name instead of this, which lets them be passed on as
 * bare callbacks.
 */
import type { ShowRecord } from '../../fight/records';
import type { SFRecordRunLogic } from '../../fight/replay/runLogic';
import { H5Console } from '../../framework/h5Console';
import { CrossArenaGodInfo, CrossFightResult, ReqCrossArenaResultMsg } from '../../protocol/crossArena';
import {
  GodArmBean,
  GodInfo,
  GodTalentBean,
  type MagicweaponBean,
  type SecretweaponBean,
  SkillInfo,
} from '../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { MonCombinMId, SglMonWithHpInfo } from '../../protocol/zoneFight';
import { SFREndFight } from './entries';
import type {
  GodObject,
  HitPoints,
  InjureObject,
  LongObject,
  MonsterObject,
  OtherMsg,
  ReplayObject,
  Stored,
} from './replayObject';

/** Milliseconds: a quick play shows so much of the end, and never begins before the troops have met. */
const QUICK_LENGTH = 5000;
const EARLIEST_QUICK_START = 4500;

/**
 * A lower bound for getRoundResults, not a cap: a longer series keeps its length.
 */
const USUAL_ROUNDS = 3;

type Maybe<T> = T | null | undefined;
type Replay = Pick<ReplayObject, 'otherMsg'>;

/**
 * Hands over the item alone, so the index and array that map adds can't slip into a converter as
 * extra arguments. Anything that isn't an array gives a new empty list.
 */
const each = <From, To>(list: Maybe<readonly From[]>, convert: (item: From) => To): To[] =>
  Array.isArray(list) ? list.map(item => convert(item)) : [];

/** Makes the client's records of the JSON of a replay. A list that is missing counts as empty. */
export class VideoFightUtil {
  /** Lets a replay that has just begun skip to its last seconds. Gives how many fighters it has skipped. */
  static QuickPlayVideo(runLogic: SFRecordRunLogic): number {
    // Without an end record there is no time to count back from, so the clock stays untouched and
    // 0 is returned.
    const end = runLogic.getLastRecord(SFREndFight);
    if (!end) return 0;
    H5Console.log(`录像最终时间[${end.time}]`);
    // An end at 20000 starts the play at 15000; an end at 8000 would give 3000, which is raised to
    // 4500.
    runLogic.setRuntime(Math.max(end.time - QUICK_LENGTH, EARLIEST_QUICK_START));
    return runLogic.quickClear();
  }

  // troops, as the arenas show them

  static getTeam1TopGodInfo({ otherMsg }: Replay): CrossArenaGodInfo[] {
    return arenaGods(otherMsg.godInfos1);
  }

  static getTeam2TopGodInfo({ otherMsg }: Replay): CrossArenaGodInfo[] {
    return arenaGods(otherMsg.godInfos2);
  }

  static getTeam1CrossArenaGodInfo({ otherMsg }: Replay): CrossArenaGodInfo[][] {
    return VideoFightUtil.getTeamCrossArenaGodInfo(otherMsg.godInfosList1);
  }

  static getTeam2CrossArenaGodInfo({ otherMsg }: Replay): CrossArenaGodInfo[][] {
    return VideoFightUtil.getTeamCrossArenaGodInfo(otherMsg.godInfosList2);
  }

  /**
   * Keeps a list for each troop in the stored order. A troop that is null becomes an empty list
   * instead of dropping out, so the positions of the others don't shift.
   */
  static getTeamCrossArenaGodInfo(troops: Maybe<readonly GodObject[][]>): CrossArenaGodInfo[][] {
    return each(troops, arenaGods);
  }

  static changeGodInfoToCrossArenaGodInfo(god: GodInfo): CrossArenaGodInfo {
    const { modelId, starCnt: star, breakcnt: breakCnt, level, pos, reincarnateLv } = god;
    const info = new CrossArenaGodInfo({ modelId, star, breakCnt, level, pos, reincarnateLv });
    info.godId = god.godId;
    // changeGodInfoFromObj leaves ownerId in its stored form, unlike godId, so it is converted
    // here. A missing owner becomes 0n.
    info.ownerId = VideoFightUtil.changeLongFromobj(god.ownerId);
    return info;
  }

  // results

  /** Reads the text "otherMsg" of an end panel. One that can't be read tells nothing. */
  static parseOtherMsg(text: string): OtherMsg {
    // Broken text throws and ends in the catch; the text "null" parses without error, and the ??
    // turns it into an empty object. Callers can read fields of the result without a check.
    try {
      return JSON.parse(text) ?? {};
    } catch {
      H5Console.log('The side data of a fight are no JSON');
      return {};
    }
  }

  static getOceanFightRecordTeamIndex({ otherMsg }: Replay) {
    return otherMsg.recordTeamIndex;
  }

  static getReqCrossArenaResultMsg({ otherMsg }: Replay): ReqCrossArenaResultMsg {
    const results = each(otherMsg.ReqCrossArenaResultMsg?.results, result => new CrossFightResult(result));
    return new ReqCrossArenaResultMsg({ results });
  }

  /** At least three: those that weren't fought have the result 0. */
  static getRoundResults(replay: Replay): CrossFightResult[] {
    const { results } = VideoFightUtil.getReqCrossArenaResultMsg(replay);
    // The index of a filler is its position counted from 0: one stored result gets fillers 1 and
    // 2. The list was newly made by each, so the replay's own list doesn't grow.
    while (results.length < USUAL_ROUNDS) results.push(new CrossFightResult({ index: results.length }));
    return results;
  }

  static getInjureRecordListFromVideo({ otherMsg }: Replay): ShowRecord[][] {
    return VideoFightUtil.changeInjureRecordListFromObj(otherMsg.injureRecordList);
  }

  static getInjureRecordsFromVideo({ otherMsg }: Replay): ShowRecord[] {
    return VideoFightUtil.getInjureRecordsFromVideoOtherMsg(otherMsg);
  }

  /**
   * Takes the side data alone, so it also fits what parseOtherMsg returns.
   */
  static getInjureRecordsFromVideoOtherMsg(otherMsg: OtherMsg): ShowRecord[] {
    return VideoFightUtil.changeInjureRecordsFromObj(otherMsg.injureRecord);
  }

  static changeInjureRecordListFromObj(fights: Maybe<readonly InjureObject[][]>): ShowRecord[][] {
    return each(fights, VideoFightUtil.changeInjureRecordsFromObj);
  }

  static changeInjureRecordsFromObj(rows: Maybe<readonly InjureObject[]>): ShowRecord[] {
    return each(rows, VideoFightUtil.changeInjureRecordFromObj);
  }

  /**
   * A monster's row has no god, so it gets godID 0n and an empty GodInfo, and readers need no null
   * check. Both converters log the missing source, so such log lines are normal for monsters.
   */
  static changeInjureRecordFromObj(row: InjureObject): ShowRecord {
    return {
      pID: row.pID ?? 0,
      teamID: row.teamID ?? 0,
      isMainChar: row.isMainChar ?? false,
      godID: VideoFightUtil.changeLongFromobj(row.godID),
      godInfo: VideoFightUtil.changeGodInfoFromObj(row.godInfo),
      monsterID: row.monsterID ?? 0,
      monsterLevel: row.monsterLevel ?? 0,
      injure: row.injure ?? 0,
      injurePercent: row.injurePercent ?? 0,
      bearInjure: row.bearInjure ?? 0,
      bearInjurePercent: row.bearInjurePercent ?? 0,
      cure: row.cure ?? 0,
      curePercent: row.curePercent ?? 0,
    };
  }

  // monsters

  static objToSglMonWithHpInfo(monster: MonsterObject): SglMonWithHpInfo {
    return new SglMonWithHpInfo({
      monsterId: VideoFightUtil.changeLongFromobj(monster.monsterId),
      monCombinMId: VideoFightUtil.objToMonCombinMId(monster.monCombinMId),
      maxHp: VideoFightUtil.changeLongFromobj(monster.maxHp),
      hp: VideoFightUtil.changeLongFromobj(monster.hp),
    });
  }

  static objToMonCombinMId(key: Stored<MonCombinMId> | undefined): MonCombinMId {
    return new MonCombinMId(key);
  }

  // gods

  static changeGodInfosListFromObj(troops: Maybe<readonly GodObject[][]>): GodInfo[][] {
    return each(troops, VideoFightUtil.changeGodInfosFromObj);
  }

  static changeGodInfosFromObj(gods: Maybe<readonly GodObject[]>): GodInfo[] {
    return each(gods, VideoFightUtil.changeGodInfoFromObj);
  }

  /** His equipment and both weapons stay as they are stored. */
  static changeGodInfoFromObj(god: Maybe<GodObject>): GodInfo {
    if (!god) {
      H5Console.log('录像工具，转换GodInfo，来源是空');
      return new GodInfo();
    }
    // The four fields named here are left out and fall back to the defaults of GodInfo. Everything
    // else in read reaches the constructor as stored, so a new field that needs converting must be
    // listed after the spread, where it overrides the raw value.
    const { abilityInfoPve, runes, slots, pantheonLv, ...read } = god;
    const info = new GodInfo({
      ...read,
      godId: VideoFightUtil.changeLongFromobj(god.godId),
      abilityInfo: VideoFightUtil.changePlayerAbilityInfoFromObj(god.abilityInfo),
      skills: VideoFightUtil.changeSkillInfosFromObj(god.skills),
      arms: VideoFightUtil.changeGodArmBeansFromObj(god.arms),
      talents: VideoFightUtil.changeGodTalentsBeansFromObj(god.talents),
      magicweapon: god.magicweapon as MagicweaponBean,
      secretweapon: god.secretweapon as SecretweaponBean,
    });
    // Assigned after construction, exactly as stored: a god without pos ends up with pos
    // undefined, and ownerId may still be a split number until changeGodInfoToCrossArenaGodInfo
    // converts it.
    return Object.assign(info, { talentModelId: god.talentModelId, pos: god.pos, ownerId: god.ownerId });
  }

  static changeGodTalentsBeansFromObj(talents: Maybe<readonly Stored<GodTalentBean>[]>): GodTalentBean[] {
    return each(talents, VideoFightUtil.changeGodTalentsBeanFromObj);
  }

  /**
   * Carries over modelId and nothing else of a stored talent.
   */
  static changeGodTalentsBeanFromObj({ modelId }: Stored<GodTalentBean>): GodTalentBean {
    return new GodTalentBean({ modelId });
  }

  static changeGodArmBeansFromObj(arms: Maybe<readonly Stored<GodArmBean>[]>): GodArmBean[] {
    return each(arms, VideoFightUtil.changeGodArmBeanFromObj);
  }

  static changeGodArmBeanFromObj(arm: Stored<GodArmBean>): GodArmBean {
    return new GodArmBean(arm);
  }

  static changeSkillInfosFromObj(skills: Maybe<readonly Stored<SkillInfo>[]>): SkillInfo[] {
    return each(skills, VideoFightUtil.changeSkillInfoFromObj);
  }

  static changeSkillInfoFromObj(skill: Stored<SkillInfo>): SkillInfo {
    return new SkillInfo(skill);
  }

  /** Without what concerns anger: that comes from the record. */
  static changePlayerAbilityInfoFromObj(ability: Maybe<Stored<PlayerAbilityInfo>>): PlayerAbilityInfo {
    // The anger fields are taken out so that they don't reach the constructor, and maxHp because
    // it needs joining. A missing ability gives empty rates and a maxHp of 0n.
    const { initExAnger, attAnger, hitAnger, maxHp, ...rates } = ability ?? {};
    return new PlayerAbilityInfo({ ...rates, maxHp: VideoFightUtil.changeLongFromobj(maxHp) });
  }

  /** Some servers write a small one as a number, or as a text. */
  static changeLongFromobj(long: Maybe<LongObject | number | string>): bigint {
    if (long === null || long === undefined) {
      H5Console.log('解析Long 没有对象');
      return 0n;
    }
    // BigInt throws on text such as "1.5" or "nonsense", so the pattern lets through whole decimal
    // numbers and the rest becomes 0n. Text is converted directly, which keeps digits beyond 2^53.
    if (typeof long !== 'object') return /^-?\d+$/.test(String(long)) ? BigInt(long) : 0n;
    // The sign must come from the high half alone: | 0 makes that one signed, >>> 0 makes the low
    // one unsigned. For -(2^40) - 5 the halves are -257 and -5; the low one is read as 4294967291,
    // and -257 * 2^32 + 4294967291 is the value again.
    const bits = (BigInt(long.high | 0) << 32n) + BigInt(long.low >>> 0);
    // With both halves -1 the sum is -1; unsigned, the same 64 bits mean 2^64 - 1.
    return long.unsigned ? BigInt.asUintN(64, bits) : bits;
  }

  /**
   * Gives a plain number, which is exact up to 2^53; objToSglMonWithHpInfo keeps hit points as
   * bigints.
   */
  static changeHpFromObj(hp: HitPoints): number {
    return Number(typeof hp === 'object' ? VideoFightUtil.changeLongFromobj(hp) : hp);
  }
}

/**
 * Defined below the class that uses it, which works because the methods read it when they are
 * called, after the module has loaded. A static field initialised with it would fail.
 */
const arenaGods = (gods: Maybe<readonly GodObject[]>) =>
  VideoFightUtil.changeGodInfosFromObj(gods).map(VideoFightUtil.changeGodInfoToCrossArenaGodInfo);
