import { PointXZ } from '../../d3/core/pointXZ';
import { JQ_Map } from '../../framework/jqMap';
import { FightAdditions } from './fightAdditions';
import { FightSkillData } from './fightSkillData';

/** Why a move failed. */
export const PlayerMoveError = { FAIL_DYNAMIC_BLOCK: 21 } as const;

/** Where an enemy of the idle fight came from. */
export interface FightObjectTag {
  fromBossFight: boolean;
}

/** What a fighter has and has done in a fight. Fields that end in Per or Rate count of 10000. */
export class FightData {
  /** 1 the player's side, 2 the enemy's. */
  teamID = 0;
  isBoss = false;
  isMonster = false;
  /** The god's model; monsters have one too. */
  tsModelID = 0;
  tsLongID = 0n;
  /** Tells the monsters of adventure and dungeon scenes apart. */
  advFightMonsterSoleID = 0;
  troopIndex = 0;
  fightObjectTag: FightObjectTag | null = null;

  hp = 0;
  /** Before any addition. */
  hpMax = 0;
  /** Without it, anger is always 0. */
  hasSp = true;
  spMax = 0;
  sp = 0;
  /** The anger that time brings. */
  spAdd = 0;
  moveSpeed = 0;
  addNormalAtkRange = 0;

  lastBeInjureSourcePID = 0;
  moveStatusTargetPID = 0;
  lockHp = false;
  canBeSelectCure = true;
  /** Feigned death: the fighter lies still but counts as alive. */
  thanatosis = false;
  attackTeammate = false;
  bigSkillNoConsumeSp = false;
  totemCount = 0;
  savedPos = new PointXZ();
  /** A spirit body. */
  isLingTi = false;
  isPhantom = false;
  isPetBB = false;
  bbSkillLv = 1;
  /** The owner of a pet or a phantom. */
  controlSourcePID = 0;
  reliveSourcePID = 0;

  // damage taken
  injureCounterAll = 0;
  injureCounter = 0;
  beInjureCountCounter = 0;
  beInjureMax = 0;
  // damage dealt
  injureOtherCounter = 0;
  injureOtherCounterSpSkill = 0;
  injureOtherTempCounter = 0;
  /** Heals drawn from damage so far: the key into `cureDecreaseMap`. */
  cureDecreaseCount = 0;
  selfTagCounter = 0;

  /** Replaces the next normal attack: bits 1, 2 and 4 for the three specials. The highest wins. */
  triggerBitOnce = 0;
  /** Replaces every normal attack: bit 1 the special attack, 2, 4 and 8 the specials. The highest wins. */
  triggerBitContinue = 0;
  skillData = new FightSkillData();
  /** Counts once, for whoever asks for the attack next. */
  nextAttack = 0;
  /** Ids of the fighters that a skill's bullets will fly to. */
  skillBulletTargetList: number[] = [];
  lookHpMarDic = new JQ_Map<number, number>();

  /** What skills and bonuses add for this fight. */
  readonly additions = new FightAdditions();
  /** The attack that a battle record fixed; unless 0 it holds whatever else does. */
  sfrAttack = 0;
  fightVerifyData = new FightVerifyData();

  /** The troop's elements. */
  geAttr = new GEAttribute();
  /** Hallows. */
  geHolyAttr = new GEAttribute();
  /** Offices and seals. */
  geAchieveAttr = new GEAttribute();
  /** Statues and titles. */
  geStatueAttr = new GEAttribute();
  geNormalAttr = new GEAttribute();

  /** One field of all five groups together. */
  sumGroups(field: GEField): number {
    return (
      this.geAttr[field] +
      this.geHolyAttr[field] +
      this.geAchieveAttr[field] +
      this.geStatueAttr[field] +
      this.geNormalAttr[field]
    );
  }
}

export type GEField = Exclude<keyof GEAttribute, 'clearData'>;

/** What one source of the player's long-term growth adds to a fighter. */
export class GEAttribute {
  ge_addHpMax = 0;
  ge_addHpMaxPer = 0;
  ge_addAttack = 0;
  ge_addAttackPer = 0;
  ge_addMagicAttack = 0;
  ge_addMagicAttackPer = 0;
  ge_addDefence = 0;
  ge_addDefenceUpRate = 0;
  ge_addMagicDefence = 0;
  ge_addMagicDefencePer = 0;
  ge_addDmgAdd = 0;
  ge_addDmgReduce = 0;
  ge_addDodgePer = 0;
  ge_addHitPer = 0;
  ge_addCritRatePer = 0;
  ge_addAniCritRatePer = 0;
  ge_critInjureUpRate = 0;
  ge_beCritIninjureDownRate = 0;
  ge_addCureUpRate = 0;
  ge_addCureRecUpRate = 0;
  ge_addAniBuff = 0;
  ge_addNegUpRate = 0;
  ge_initAngle = 0;
  ge_killAngle = 0;

  /** Keeps the two anger fields. */
  clearData() {
    const { ge_initAngle, ge_killAngle } = this;
    Object.assign(this, new GEAttribute(), { ge_initAngle, ge_killAngle });
  }
}

/** The figures by which the server checks a fight. Times are milliseconds of fight time. */
export class FightVerifyData {
  firstInjureTime = 0;
  lastInjureTime = 0;
  allInjureOtherValue = 0;
  maxInjure = 0;
  /** The fighter's attack when it dealt its largest damage. */
  maxInjureAttack = 0;
}
