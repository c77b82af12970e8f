/*
 * Collects what happens in a fight as a list of entries, in the order of the calls. Each writing
 * function is tied to one entry type by `writes` and ends in `put`, which fills an entry and
 * appends it. `ENTRY_KINDS` gives both the class to make and the fields that a caller must name.
 * Entries come from a pool shared by all writers and go back to it when their writer is deleted.
 */
import { type EntryClass, SFRecord } from '../../data/replays/entries';
import { ENTRY_KINDS } from './entryKinds';

type EntryType = keyof typeof ENTRY_KINDS;
/** What an entry says, by its type. */
type Said<Type extends EntryType> = Omit<InstanceType<(typeof ENTRY_KINDS)[Type][0]>, keyof SFRecord> & {
  /**
   * Left out with the other members of `SFRecord` and added again, because the caller has to give
   * the time, while `put` fills in the type.
   */
  time: number;
};

/** Writes a record, one call for each entry. */
export class SFRecordLogic {
  /** Free entries by type, for all writers: a battle makes thousands. */
  private static readonly pool = new Map<number, SFRecord[]>();

  isDeleted = false;
  /**
   * While this is false, calls are dropped and the entries written so far stay.
   */
  private m_enable = true;
  /**
   * Null once the writer is deleted; `put` then ignores late calls.
   */
  private m_list: SFRecord[] | null = [];

  /**
   * A used entry comes back with its old values, so whoever takes one must set its fields anew. An
   * empty pool gives a new entry.
   */
  static getFromPool<Entry extends SFRecord>(type: number, Class: EntryClass<Entry>): Entry {
    return (SFRecordLogic.pool.get(type)?.pop() as Entry | undefined) ?? new Class();
  }

  /**
   * The type must be the entry's own: `getFromPool` trusts it and doesn't look at the class.
   */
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

  /**
   * These are arrow functions that keep their writer, so they can be handed on as callbacks.
   */
  readonly onPlayerMove = this.writes(SFRecord.TYPE_MOVE);
  readonly onPlayerAngle = this.writes(SFRecord.TYPE_CHANGE_ANGLE);
  readonly onPlayerSetHp = this.writes(SFRecord.TYPE_SET_HP);
  readonly onPlayerSetSp = this.writes(SFRecord.TYPE_SET_SP);
  readonly onPlayerAction = this.writes(SFRecord.TYPE_ACTION);
  readonly onFightLabel = this.writes(SFRecord.TYPE_FIGHT_LABEL);
  readonly onSetTarget = this.writes(SFRecord.TYPE_SET_TARGET);
  readonly onPlayerAddBuff = this.writes(SFRecord.TYPE_ADD_BUFF);
  readonly onPlayerRemoveBuff = this.writes(SFRecord.TYPE_REMOVE_BUFF);
  readonly onEndFight = this.writes(SFRecord.TYPE_END_FIGHT);
  readonly onBuildPhantom = this.writes(SFRecord.TYPE_BUILD_PHANTOM);
  readonly onBuildBB = this.writes(SFRecord.TYPE_BUILD_BB);
  readonly onRelive = this.writes(SFRecord.TYPE_RELIVE);
  readonly onLimitTime = this.writes(SFRecord.TYPE_LIMIT_TIME);
  readonly onDeletePhantom = this.writes(SFRecord.TYPE_DELETE_PHANTOM);
  readonly onFlyItemRandomPathPos = this.writes(SFRecord.TYPE_FLYITEM_RANDOMPATH_POS);
  readonly onSpecialStatus = this.writes(SFRecord.TYPE_SPECIAL_STATUS);
  readonly onHolyChange = this.writes(SFRecord.TYPE_HOLY_CHANGE);
  readonly onHolyShow = this.writes(SFRecord.TYPE_HOLY_SHOW);
  /**
   * The caller gives only the time; the action is the same for each round.
   */
  readonly onPVPNextRound = ({ time }: { time: number }) =>
    this.put(SFRecord.TYPE_PVP_NEXT_ROUND, { time, action: 1 });
  readonly onHolyEffect = this.writes(SFRecord.TYPE_HOLY_EFFECT);
  readonly onHpMax = this.writes(SFRecord.TYPE_HP_MAX);
  readonly onPlayerSetDun = this.writes(SFRecord.TYPE_SET_DUN);
  readonly onSkillBulletTargetList = this.writes(SFRecord.TYPE_SKILL_BULLET_TARGET_LIST);
  readonly onSFRDragonFly = this.writes(SFRecord.TYPE_DRAGON_FLY);
  readonly onSFRDragonArena = this.writes(SFRecord.TYPE_DRAGON_ARENA);
  readonly onRandomTotem = this.writes(SFRecord.TYPE_RANDOM_TOTEM);
  readonly onSFRExtraBulletPenetrateCount = this.writes(SFRecord.TYPE_EXTRA_BULLET_PENETRATE_COUNT);
  readonly onSFRFixedBulletCount = this.writes(SFRecord.TYPE_FIXED_BULLET_COUNT);
  readonly onSFRLingFuDaoZhangSwordAdd = this.writes(SFRecord.TYPE_LING_FU_DAO_ZHANG_SWORD_ADD);
  readonly onSFRLingFuDaoZhangSwordFly = this.writes(SFRecord.TYPE_LING_FU_DAO_ZHANG_SWORD_FLY);
  readonly onSFRSyncPlayerAttr = this.writes(SFRecord.TYPE_SYNC_PLAYER_ATTR);
  readonly onFlyItemLockTargetPos = this.writes(SFRecord.TYPE_FLYITEM_LOCK_TARGET_POS);
  readonly onVersion = this.writes(SFRecord.TYPE_VERSION);

  /**
   * Fixes the type, and with it the fields that the compiler asks of the caller.
   */
  private writes<Type extends EntryType>(type: Type) {
    return (said: Said<Type>) => this.put(type, said);
  }

  private put<Type extends EntryType>(type: Type, said: Said<Type>) {
    if (!this.m_list || !this.m_enable) return;
    const [Class] = ENTRY_KINDS[type];
    // `type` is assigned last, so that nothing in `said` can replace it: `onDelete` sorts entries
    // back into the pool by it. A list in `said` is taken over, not copied, so the caller must not
    // change it later.
    this.m_list.push(Object.assign(SFRecordLogic.getFromPool<SFRecord>(type, Class), said, { type }));
  }
}
