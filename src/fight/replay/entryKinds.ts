/*
 * Ties the type number of a stored entry to the class that reads it and to the operation that
 * shows it. The reader gets the class through kindOf, while SFRecordRunner is derived from the
 * same table, so whoever shows a record must have an operation for each row. A new kind of entry
 * needs a row here, and the compiler then asks for its operation in the runner.
 */
import * as E from '../../data/replays/entries';
import { SFRecord } from '../../data/replays/entries';

/** By type: the class of an entry, and the runner's operation that shows it. */
export const ENTRY_KINDS = {
  [SFRecord.TYPE_VERSION]: [E.SFRVersion, 'onVersion'],
  [SFRecord.TYPE_MOVE]: [E.SFRMove, 'onMove'],
  [SFRecord.TYPE_CHANGE_ANGLE]: [E.SFRChangeAngle, 'onChangeAngle'],
  [SFRecord.TYPE_SET_HP]: [E.SFRSetHp, 'onSetHp'],
  [SFRecord.TYPE_SET_SP]: [E.SFRSetSp, 'onSetSp'],
  [SFRecord.TYPE_ACTION]: [E.SFRAction, 'onAction'],
  [SFRecord.TYPE_FIGHT_LABEL]: [E.SFRFightLabel, 'onFightLabel'],
  [SFRecord.TYPE_SET_TARGET]: [E.SFRSetTarget, 'onSetTarget'],
  [SFRecord.TYPE_ADD_BUFF]: [E.SFRAddBuff, 'onAddBuff'],
  [SFRecord.TYPE_REMOVE_BUFF]: [E.SFRRemoveBuff, 'onRemoveBuff'],
  [SFRecord.TYPE_END_FIGHT]: [E.SFREndFight, 'onEndFight'],
  [SFRecord.TYPE_BUILD_PHANTOM]: [E.SFRBuildPhantom, 'onBuildPhantom'],
  [SFRecord.TYPE_BUILD_BB]: [E.SFRBuildBB, 'onBuildBB'],
  [SFRecord.TYPE_RELIVE]: [E.SFRRelive, 'onRelive'],
  [SFRecord.TYPE_LIMIT_TIME]: [E.SFRLimitTime, 'onLimitTime'],
  [SFRecord.TYPE_DELETE_PHANTOM]: [E.SFRDeletePhantom, 'onDeletePhaontom'],
  [SFRecord.TYPE_FLYITEM_RANDOMPATH_POS]: [E.SFRFlyItemRandomPathPos, 'onFlyItemRandomPathPos'],
  [SFRecord.TYPE_FLYITEM_LOCK_TARGET_POS]: [E.SFRFlyItemLockTargetPos, 'onFlyItemLockTargetPos'],
  [SFRecord.TYPE_SPECIAL_STATUS]: [E.SFRSpecialStatus, 'onSpeicailStatus'],
  [SFRecord.TYPE_HOLY_CHANGE]: [E.SFRHolyChange, 'onHolyChange'],
  [SFRecord.TYPE_HOLY_SHOW]: [E.SFRHolyShow, 'onHolyShow'],
  [SFRecord.TYPE_PVP_NEXT_ROUND]: [E.SFRPVPNextRound, 'onPVPNextRound'],
  [SFRecord.TYPE_HOLY_EFFECT]: [E.SFRHolyEffect, 'onHolyEffect'],
  [SFRecord.TYPE_HP_MAX]: [E.SFRHpMax, 'onSFRHpMax'],
  [SFRecord.TYPE_SET_DUN]: [E.SFRSetDun, 'onSetDun'],
  [SFRecord.TYPE_SKILL_BULLET_TARGET_LIST]: [E.SFRSkillBulletTargetList, 'onSFRSkillBulletTargetList'],
  [SFRecord.TYPE_DRAGON_FLY]: [E.SFRDragonFly, 'onSFRDragonFly'],
  [SFRecord.TYPE_DRAGON_ARENA]: [E.SFRDragonArena, 'onSFRDragonArena'],
  [SFRecord.TYPE_RANDOM_TOTEM]: [E.SFRRandomTotem, 'onSFRRandomTotem'],
  [SFRecord.TYPE_EXTRA_BULLET_PENETRATE_COUNT]: [
    E.SFRExtraBulletPenetrateCount,
    'onSFRExtraBulletPenetrateCount',
  ],
  [SFRecord.TYPE_FIXED_BULLET_COUNT]: [E.SFRFixedBulletCount, 'onSFRFixedBulletCount'],
  [SFRecord.TYPE_LING_FU_DAO_ZHANG_SWORD_ADD]: [E.SFRLingFuDaoZhangSwordAdd, 'onSFRLingFuDaoZhangSwordAdd'],
  [SFRecord.TYPE_LING_FU_DAO_ZHANG_SWORD_FLY]: [E.SFRLingFuDaoZhangSwordFly, 'onSFRLingFuDaoZhangSwordFly'],
  [SFRecord.TYPE_SYNC_PLAYER_ATTR]: [E.SFRSyncPlayerAttr, 'onSFRSyncPlayerAttr'],
} as const;

/**
 * The union of the rows. Because of "as const" a row keeps its exact class and operation name, so
 * K[0] and K[1] below belong together; without it the link from an operation to its entry's type
 * would be lost.
 */
type Kind = (typeof ENTRY_KINDS)[keyof typeof ENTRY_KINDS];

/** Makes a fight show the entries of a record. */
export type SFRecordRunner = { [K in Kind as K[1]]: (entry: InstanceType<K[0]>) => void } & {
  /**
   * No entry calls for this one, so it has no row and is added by hand.
   */
  onDelete(): void;
};

/**
 * The type comes out of a stored record and may be anything. The test for a number keeps out
 * strings that would find an inherited property, such as "constructor"; a number without a row
 * gives undefined.
 */
export const kindOf = (type: unknown): Kind | undefined =>
  typeof type === 'number' ? ENTRY_KINDS[type as keyof typeof ENTRY_KINDS] : undefined;
