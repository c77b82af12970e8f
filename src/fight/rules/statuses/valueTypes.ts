/*
 * Turns the value type of an effect row into a number. VALUE_TYPES maps a code to a function that
 * reads its base from a ValueSources; small builders make these functions from getter methods, and
 * sum and times join two of them. Building the table reads no fighter: the reads happen when
 * WStatusUtil.getCalculateValue calls an entry, so the result is that of the moment. That caller
 * turns a code without an entry into 0. Shares here run as fractions of 1, not of 10000.
 */
import type { Player3D } from '../../fighter/player3D';
import type { CalculateValueGetter } from '../buffs/calculateValueGetter';

/** What the event that triggered a status hands to its formula. */
export class GetCalculateValueParam {
  /**
   * Both default to 0, so a param made without arguments makes types 27 and 30 count as 0.
   */
  constructor(
    /** The damage of the hit. */
    public cutHp = 0,
    /** What the heal gave beyond full HP. */
    public cureOverflow = 0,
  ) {}
}

/** Where the base of a formula is read from. */
export interface ValueSources {
  /**
   * Must be present: getCalculateValue returns 0 before it reaches the table when there is no
   * subject.
   */
  subject: Player3D;
  /**
   * Filled only for ValueSubject.SelfAndTarget, where it is the target; the entries that use it
   * give 0 without it.
   */
  second: Player3D | null | undefined;
  getter: CalculateValueGetter;
  param: GetCalculateValueParam;
}

/**
 * Kept as a function, so that an entry can be combined with others before there is a fighter to
 * read.
 */
type Quantity = (from: ValueSources) => number;
type Attributes = NonNullable<Player3D['fightDataGetter']>;
/** The names of the methods that take nothing and give a number. */
type Reads<T> = { [K in keyof T]: T[K] extends () => number ? K : never }[keyof T];

/** A fighter without an anger bar has a maximum of 0. */
const share = (part: number, whole: number) => (whole ? part / whole : 0);

/**
 * The name is checked against Reads at compile time, so a method that needs an argument is
 * refused. A fighter without fight data counts as 0.
 */
const attribute =
  (name: Reads<Attributes>): Quantity =>
  from =>
    from.subject.fightDataGetter?.[name]() ?? 0;
const counted =
  (name: Reads<CalculateValueGetter>): Quantity =>
  from =>
    from.getter[name]();
/**
 * Guards the read, so a formula on the second fighter gives 0 instead of failing when there is
 * none.
 */
const ofSecond =
  (read: (fighter: Player3D) => number): Quantity =>
  from =>
    from.second ? read(from.second) : 0;
const sum =
  (a: Quantity, b: Quantity): Quantity =>
  from =>
    a(from) + b(from);
const times =
  (a: Quantity, b: Quantity): Quantity =>
  from =>
    a(from) * b(from);

/**
 * 300 HP of 1200 give 0.25.
 */
const hpShare = (fighter: Player3D) => share(fighter.health.getHp(), fighter.health.getHpMax());
/**
 * The counterpart of hpShare: 300 HP of 1200 give 900 / 1200 = 0.75.
 */
const lostHpShare = (fighter: Player3D) =>
  share(fighter.health.getHpMax() - fighter.health.getHp(), fighter.health.getHpMax());
const skillDamage = counted('get1');
const attack = attribute('getAttack');
const baseAttack = attribute('getBaseAttack');
const hpMax: Quantity = from => from.subject.health.getHpMax();

/** The bases of the effect formulas, by a row's `q_valueType`. */
export const VALUE_TYPES: Readonly<Record<number, Quantity | undefined>> = {
  1: skillDamage,
  2: attack,
  3: counted('get3'),
  4: from => from.subject.health.getHp(),
  5: from => from.subject.anger.getSp(),
  6: hpMax,
  7: from => from.subject.anger.getSpMax(),
  8: baseAttack,
  10: attribute('getBaseDefence'),
  12: attribute('getBaseHitRate'),
  13: attribute('getBaseDodgeRate'),
  14: attribute('getBaseCritRate'),
  15: attribute('getBaseAntiCritRate'),
  16: attribute('getBaseForceRate'),
  17: attribute('getBaseDmgAddRate'),
  18: attribute('getBaseDmgReduceRate'),
  19: attribute('getAntiNegRate'),
  20: attribute('getInjureOtherCounterSpSkill'),
  21: attribute('getInjureReduce'),
  22: attribute('getCureUpRate'),
  23: attribute('getSpAdd'),
  24: attribute('getJob'),
  25: attribute('getElement'),
  // A fraction; type 34 gives the same loss in hit points.
  26: from => lostHpShare(from.subject),
  27: from => from.param.cutHp,
  28: times(from => lostHpShare(from.subject), baseAttack),
  29: attribute('getInjureCounter'),
  30: from => from.param.cureOverflow,
  31: times(from => hpShare(from.subject), baseAttack),
  32: from => hpShare(from.subject),
  33: attribute('getAliveTeammateNum'),
  // An amount, not a share: 300 HP of 1200 give 900.
  34: ({ subject }) => subject.health.getHpMax() - subject.health.getHp(),
  35: attribute('getInjureOtherCounter'),
  // The missing part of the anger bar: 30 of 100 give 0.7. Without a bar, share makes it 0 rather
  // than a division by zero.
  36: ({ subject }) => share(subject.anger.getSpMax() - subject.anger.getSp(), subject.anger.getSpMax()),
  37: times(attribute('getAliveTeammateNum'), baseAttack),
  38: times(ofSecond(lostHpShare), skillDamage),
  39: counted('get39'),
  40: counted('get40'),
  41: sum(counted('get39'), counted('get40')),
  42: times(counted('get40'), skillDamage),
  43: times(counted('get40'), hpMax),
  44: counted('get44'),
  45: counted('get45'),
  46: sum(counted('get44'), counted('get45')),
  47: times(sum(counted('get44'), counted('get45')), baseAttack),
  48: counted('get48'),
  // The skill's damage, scaled by how full the second fighter's anger is: 200 with 50 of 100 anger
  // give 10000 / 100 = 100. Without a second fighter, or without an anger bar on it, the result is
  // 0.
  49: ({ second, getter }) =>
    second ? share(getter.get1() * second.anger.getSp(), second.anger.getSpMax()) : 0,
  50: counted('get50'),
  51: counted('get51'),
  52: counted('get52'),
  53: counted('get53'),
  54: counted('get54'),
  61: times(counted('get51'), baseAttack),
  62: times(counted('get52'), baseAttack),
  63: times(counted('get53'), baseAttack),
  64: times(counted('get54'), baseAttack),
  71: times(counted('get51'), skillDamage),
  72: times(counted('get52'), skillDamage),
  73: times(counted('get53'), skillDamage),
  74: times(counted('get54'), skillDamage),
  80: counted('get80'),
  81: counted('get81'),
  82: counted('get82'),
  83: counted('get83'),
  84: counted('get84'),
  // The same gap as in type 36, but as an amount of anger.
  91: ({ subject }) => subject.anger.getSpMax() - subject.anger.getSp(),
  92: counted('get92'),
  93: counted('get93'),
  94: counted('get94'),
  95: counted('get95'),
  96: counted('get96'),
  97: times(counted('get96'), skillDamage),
  98: counted('get98'),
  99: attribute('getInjureOtherTempCounter'),
  // A difference, so it goes below 0 when get1 is the larger.
  100: ({ getter }) => getter.get3() - getter.get1(),
  101: times(counted('get95'), skillDamage),
  102: counted('get102'),
  103: counted('get103'),
  104: counted('get104'),
  105: counted('get105'),
  106: times(counted('get105'), attack),
  107: counted('get107'),
  108: counted('get108'),
  109: counted('get109'),
  // Written out, since counted only accepts methods without arguments and this one needs the
  // event's param. The same holds for type 112.
  110: from => from.getter.get110(from.param),
  111: counted('get111'),
  112: from => from.getter.get112(from.param),
};

/** The value types that count from hit points. */
export const HP_VALUE_TYPES: readonly number[] = [4, 6, 104];
