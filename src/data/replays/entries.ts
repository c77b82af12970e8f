// A fight's record is a list of entries, each stored as one flat list: time, type, then its fields in the order given
// here. Fighters are named by the ids that a fight hands out as it builds them, from 1 on.

/** A number, but for a list of targets and for flags. Who reads past the end gets nothing. */
export type StoredValue = number | boolean | number[] | undefined;
export type StoredEntry = StoredValue[];
/** By rising time; entries of one time run in their order. */
export type StoredRecord = readonly StoredEntry[];

/** The values of one entry, written or read one after the other. */
export class RecordData {
  private values: StoredEntry = [];
  private cursor = 0;

  setData(values: StoredEntry) {
    this.values = values;
  }

  getData(): StoredEntry {
    return this.values;
  }

  write(value: StoredValue) {
    this.values.push(value);
  }

  read(): StoredValue {
    return this.values[this.cursor++];
  }
}

/** What every entry has. */
export class SFRecord {
  static readonly TYPE_MOVE = 1;
  static readonly TYPE_CHANGE_ANGLE = 2;
  static readonly TYPE_SET_HP = 3;
  static readonly TYPE_SET_SP = 4;
  static readonly TYPE_ACTION = 5;
  static readonly TYPE_FIGHT_LABEL = 6;
  static readonly TYPE_SET_TARGET = 7;
  static readonly TYPE_ADD_BUFF = 8;
  static readonly TYPE_REMOVE_BUFF = 9;
  static readonly TYPE_END_FIGHT = 10;
  static readonly TYPE_BUILD_PHANTOM = 11;
  static readonly TYPE_BUILD_BB = 12;
  static readonly TYPE_RELIVE = 13;
  static readonly TYPE_LIMIT_TIME = 14;
  static readonly TYPE_DELETE_PHANTOM = 15;
  static readonly TYPE_FLYITEM_RANDOMPATH_POS = 16;
  static readonly TYPE_SPECIAL_STATUS = 17;
  static readonly TYPE_HOLY_CHANGE = 18;
  static readonly TYPE_HOLY_SHOW = 19;
  static readonly TYPE_PVP_NEXT_ROUND = 20;
  static readonly TYPE_HOLY_EFFECT = 21;
  static readonly TYPE_HP_MAX = 22;
  static readonly TYPE_SET_DUN = 23;
  static readonly TYPE_SKILL_BULLET_TARGET_LIST = 24;
  static readonly TYPE_DRAGON_FLY = 25;
  static readonly TYPE_DRAGON_ARENA = 26;
  static readonly TYPE_RANDOM_TOTEM = 27;
  static readonly TYPE_EXTRA_BULLET_PENETRATE_COUNT = 28;
  static readonly TYPE_FIXED_BULLET_COUNT = 29;
  static readonly TYPE_LING_FU_DAO_ZHANG_SWORD_ADD = 30;
  static readonly TYPE_LING_FU_DAO_ZHANG_SWORD_FLY = 31;
  static readonly TYPE_SYNC_PLAYER_ATTR = 32;
  static readonly TYPE_FLYITEM_LOCK_TARGET_POS = 33;
  static readonly TYPE_VERSION = 999;

  /** Milliseconds of real time since the record began to run. */
  time = 0;
  type = 0;

  write(data: RecordData) {
    data.write(this.time);
    data.write(this.type);
  }

  read(data: RecordData) {
    this.time = data.read() as number;
    this.type = data.read() as number;
  }

  toArray(): StoredEntry {
    const data = new RecordData();
    this.write(data);
    return data.getData();
  }

  readFromArray(values: StoredEntry) {
    const data = new RecordData();
    data.setData(values);
    this.read(data);
  }
}

/** An entry about one fighter. */
export class SFRPlayer extends SFRecord {
  pID = 0;

  override write(data: RecordData) {
    super.write(data);
    data.write(this.pID);
  }

  override read(data: RecordData) {
    super.read(data);
    this.pID = data.read() as number;
  }
}

export type EntryClass<Entry extends SFRecord = SFRecord> = new () => Entry;

/** The fields that are not always a number. */
interface OtherValues {
  list: number[];
  hasSp: number | boolean;
  isFly: number | boolean;
  value: number | undefined;
}
type Fields<Name extends string> = { [N in Name]: N extends keyof OtherValues ? OtherValues[N] : number };

/** A kind of entry with these fields after those of its base. */
function withFields<Base extends SFRecord, Name extends string>(base: EntryClass<Base>, ...names: Name[]) {
  const valuesOf = (entry: object) => entry as Record<Name, StoredValue>;
  class Entry extends (base as EntryClass) {
    override write(data: RecordData) {
      super.write(data);
      for (const name of names) data.write(valuesOf(this)[name]);
    }

    override read(data: RecordData) {
      super.read(data);
      for (const name of names) valuesOf(this)[name] = data.read();
    }
  }
  return Entry as unknown as EntryClass<Base & Fields<Name>>;
}

// where a fighter is, and how it is

export class SFRMove extends withFields(SFRPlayer, 'x', 'z') {}
/** In degrees. */
export class SFRChangeAngle extends withFields(SFRPlayer, 'angle') {}
export class SFRSetHp extends withFields(SFRPlayer, 'hp', 'hpMax') {}
export class SFRSetSp extends withFields(SFRPlayer, 'sp', 'spMax') {}
/** Its shield. */
export class SFRSetDun extends withFields(SFRPlayer, 'dun', 'dunMax') {}
export class SFRSetTarget extends withFields(SFRPlayer, 'targetPID') {}
export class SFRSyncPlayerAttr extends withFields(SFRPlayer, 'attack') {}

export class SFRAction extends withFields(SFRPlayer, 'action') {
  static readonly ACTION_ATTACK1 = 1;
  static readonly ACTION_ATTACK2 = 2;
  static readonly ACTION_ATTACK3 = 3;
  static readonly ACTION_SP1 = 4;
  static readonly ACTION_SP2 = 5;
  static readonly ACTION_SP3 = 6;
  static readonly ACTION_SKILL = 7;
  static readonly ACTION_IDLE = 8;
  static readonly ACTION_RUN = 9;
  static readonly ACTION_DIE = 10;
  static readonly ACTION_STRIKE = 11;
  static readonly ACTION_STRIKEUP = 12;
  static readonly ACTION_SLEEP = 13;
  static readonly ACTION_STUN = 14;
  static readonly ACTION_SP_ATTACK1 = 15;
  static readonly ACTION_SP_ATTACK2 = 16;
  static readonly ACTION_SP_ATTACK3 = 17;
}

export class SFRFightLabel extends withFields(SFRecord, 'selfTeamID', 'targetPID', 'labelType', 'value') {
  static readonly LABEL_KILLSP = 1;
  static readonly LABEL_CUTHP_CRIT = 2;
  static readonly LABEL_CUTHP = 3;
  static readonly LABEL_SKILL = 4;
  static readonly LABEL_SKILL_CRIT = 5;
  static readonly LABEL_ADDHP = 6;
  static readonly LABEL_MISS = 7;
  static readonly LABEL_SMALL_SKILL = 8;
  static readonly LABEL_SMALL_SKILL_CRIT = 9;
  static readonly LABEL_GOD_INJURE = 10;
  static readonly LABEL_GOD_INJURE_CRIT = 11;
}

/** A feigned death begins or ends. */
export class SFRSpecialStatus extends withFields(SFRPlayer, 'ssType') {
  static readonly SSTYPE_ADD_THANATOSIS = 1;
  static readonly SSTYPE_REMOVE_THANATOSIS = 2;
}

/** Times are milliseconds. */
export class SFRAddBuff extends withFields(
  SFRPlayer,
  'buffID',
  'userPID',
  'buffTime',
  'runingTime',
  'chainType',
) {
  /** As `runingTime`: the buff is new. */
  static readonly FRESH = -1;
}
export class SFRRemoveBuff extends withFields(SFRPlayer, 'buffID') {}

// Each of the next three builds a fighter, who takes the next id. Lifetimes are milliseconds.

export class SFRBuildPhantom extends withFields(
  SFRPlayer,
  'controlTeamID',
  'copyPID',
  'x',
  'z',
  'aliveTime',
  'phantomID',
  'color',
  'hasSp',
) {}
export class SFRBuildBB extends withFields(
  SFRPlayer,
  'teamID',
  'x',
  'z',
  'angle',
  'bbModelID',
  'aliveTime',
) {}
export class SFRRelive extends withFields(SFRecord, 'srcPID') {}
export class SFRDeletePhantom extends withFields(SFRPlayer, 'phantomID') {}

// what a replay can't work out of a skill by itself

export class SFRFlyItemRandomPathPos extends withFields(SFRecord, 'id', 'x', 'z') {}
export class SFRFlyItemLockTargetPos extends withFields(SFRecord, 'id', 'x', 'z', 'targetPID') {}
export class SFRSkillBulletTargetList extends withFields(SFRPlayer, 'list') {}
export class SFRRandomTotem extends withFields(SFRPlayer, 'totemID') {}
export class SFRExtraBulletPenetrateCount extends withFields(SFRPlayer, 'skillID', 'count') {}
export class SFRFixedBulletCount extends withFields(SFRPlayer, 'skillID', 'count') {}
export class SFRLingFuDaoZhangSwordAdd extends withFields(SFRPlayer, 'swordIndex') {}
export class SFRLingFuDaoZhangSwordFly extends withFields(SFRPlayer, 'isFly', 'targetPID') {}

// hallows and dragons

export class SFRHolyChange extends withFields(
  SFRecord,
  'team1Value',
  'team1ValueMax',
  'team2Value',
  'team2ValueMax',
) {}
export class SFRHolyShow extends withFields(
  SFRecord,
  'team1HolyID',
  'team2HolyID',
  'lv1',
  'lv2',
  'stage1',
  'stage2',
  'count1',
  'count2',
  'spirit1',
  'spirit2',
) {}
export class SFRHolyEffect extends withFields(SFRecord, 'teamID') {}
export class SFRDragonFly extends withFields(SFRecord, 'teamID', 'dragonID', 'stars', 'mainSkillLevel') {}
export class SFRDragonArena extends withFields(SFRecord, 'x', 'z', 'lifeTime') {}

// the fight as a whole

export class SFRVersion extends withFields(SFRecord, 'version') {}
/** The full hit points of team 1 and of team 2. */
export class SFRHpMax extends withFields(SFRecord, 'max1', 'max2') {}
/** Seconds that are left. */
export class SFRLimitTime extends withFields(SFRecord, 'limitTime') {}
export class SFRPVPNextRound extends withFields(SFRecord, 'action') {}
export class SFREndFight extends withFields(SFRecord, 'winTeam') {}
