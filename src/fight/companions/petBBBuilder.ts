/*
 * Builds pets from settings that are collected first and kept from one build to the next. A
 * monster is made and added to the fight, moved to its place, given shares of its source's values,
 * marked as a pet and handed to a PetBB that watches over its life. Pets of a replay take the same
 * way without the shares, and may have no source.
 */
import type { PointXZ } from '../../d3/core/pointXZ';
import { WHOLE } from '../../data/config/shares';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { MakeMonsterParam, MonsterFactory, MonsterPlacement } from '../field/monsterFactory';
import type { Player3D } from '../fighter/player3D';
import { BeginPosType, beginPoint, pointNear } from './beginPoint';
import { PetBB } from './petBB';

const DEFAULT_PET = 107;

/** What a pet takes a share of, beyond attack and life: its own field, and the source's value. */
const OTHER_ATTRIBUTES = [
  ['addDefence', 'getBaseDefence'],
  ['addDodgePer', 'getBaseDodgeRate'],
  ['addHitPer', 'getBaseHitRate'],
  ['addCritRatePer', 'getBaseCritRate'],
  ['addAniCritRatePer', 'getBaseAntiCritRate'],
  ['critInjureUpRate', 'getBaseForceRate'],
  ['beCritIninjureDownRate', 'getBaseCritDmgReduceRate'],
  ['addDmgAdd', 'getBaseDmgAddRate'],
  ['addDmgReduce', 'getBaseDmgReduceRate'],
  ['addNegUpRate', 'getNegUpRate'],
  ['addAniBuff', 'getAntiNegRate'],
  ['addCureUpRate', 'getCureUpRate'],
  ['addCureRecUpRate', 'getCureRecUpRate'],
] as const;

/** 0 and nothing leave a setting as it is. */
export type Setting = number | null | undefined;

/** Makes pets whose strength follows that of their source. Shares are of 10000. */
export class PetBBBuilder {
  private m_fromPlayer: Player3D | null = null;
  private m_bbModelID = DEFAULT_PET;
  /**
   * Companion counts down only from above 0, so -1 means no limit.
   */
  private m_bbAliveTime = -1;
  private m_attackPercent = WHOLE;
  private m_beginPosType: number = BeginPosType.NearSource;
  private m_hpPercent = WHOLE;
  /**
   * At 0 the pet gets none of OTHER_ATTRIBUTES.
   */
  private m_otherPercent = 0;
  private m_bbSkillLv = 1;
  private m_passiveSkill: readonly number[] | null | undefined = [];

  /** A pet of a replay. The record tells all that it does, so it needs no strength of its own. */
  static buildSFR(
    fight: BaseFight,
    source: Player3D | null | undefined,
    teamID: number,
    x: number,
    z: number,
    angle: number,
    modelID: number,
    aliveTime: number,
  ): PetBB | null {
    const fighter = PetBBBuilder.buildGod(fight, teamID, x, z, angle, modelID);
    if (!fighter) return null;
    fighter.setPosition(x, 0, z);
    markAsPet(fighter, source ?? null);
    return release(fighter, source ?? null, aliveTime);
  }

  /** The pet's fighter, in the fight and ready to be seen. */
  static buildGod(fight: BaseFight, teamID: number, x: number, z: number, angle: number, modelID: number) {
    const fighter = PetBBBuilder.buildBB(fight, teamID, x, z, modelID);
    if (!fighter) return null;
    fighter.setAngle(angle);
    if (teamID === TEAM_MY) fighter.look.getFootLight().showTeam1Light();
    fighter.look.dressTryOnCloth();
    return fighter;
  }

  /**
   * The monster's own passive skills are left out; build teaches the pet those set on the builder.
   * Null when the factory makes no monster, and then nothing joins the fight.
   */
  static buildBB(fight: BaseFight, teamID: number, x: number, z: number, modelID: number): Player3D | null {
    const fighter = MonsterFactory.makeSingleMonster(
      new MakeMonsterParam(fight, {
        monsterID: modelID,
        teamID,
        beginX: x,
        beginZ: z,
        allNumber: 1,
        index: 1,
        randomType: MonsterPlacement.Spiral,
        applyPassiveSkill: false,
      }),
    );
    if (fighter) fight.addPlayer(fighter);
    return fighter;
  }

  static randomPos(source: Player3D): PointXZ {
    return pointNear(source);
  }

  setSource(source: Player3D | null) {
    this.m_fromPlayer = source;
  }

  /**
   * Since 0 is ignored, a builder cannot be set back to its default this way.
   */
  setBBModelID(monsterID: Setting) {
    if (monsterID) this.m_bbModelID = monsterID;
  }

  setBBAlibeTime(ms: Setting) {
    if (ms) this.m_bbAliveTime = ms;
  }

  setAttackPercent(share: Setting) {
    if (share) this.m_attackPercent = share;
  }

  setBeginPosType(type: Setting) {
    if (type) this.m_beginPosType = type;
  }

  setHpPercent(share: Setting) {
    if (share) this.m_hpPercent = share;
  }

  setOtherPercent(share: Setting) {
    if (share) this.m_otherPercent = share;
  }

  setSkillLv(level: Setting) {
    if (level) this.m_bbSkillLv = level;
  }

  /**
   * Unlike the other setters this one also takes null, which clears the list.
   */
  setPassiveSkill(skillIDs: readonly number[] | null | undefined) {
    this.m_passiveSkill = skillIDs;
  }

  /**
   * Needs a source; build checks for one before it calls this.
   */
  getBeginPos(): PointXZ {
    return beginPoint(this.m_beginPosType, this.m_fromPlayer!);
  }

  /** One more pet with each call. */
  build(): PetBB | null {
    // Without a source, or without its values to take shares of, there is no pet.
    const source = this.m_fromPlayer;
    const values = source?.fightDataGetter;
    if (!source || !values) return null;
    const fighter = PetBBBuilder.buildGod(
      source.getFight(),
      source.teamID,
      source.getX(),
      source.getZ(),
      source.getAngle(),
      this.m_bbModelID,
    );
    if (!fighter) return null;
    // The fighter was made at the source's place and is moved only now to the chosen one.
    const { x, z } = this.getBeginPos();
    fighter.setPosition(x, 0, z);

    const data = fighter.getFightData();
    // The shares are worked out once, at birth: a base attack of 800 with a share of 5000 adds
    // 400. Later changes of the source do not reach the pet's addAttack.
    data.additions.addAttack = (values.getBaseAttack() * this.m_attackPercent) / WHOLE;
    fighter.health.setHpData((source.health.getHpMax() * this.m_hpPercent) / WHOLE);
    // The setter lets a negative share through, but it has no effect here.
    if (this.m_otherPercent > 0) {
      for (const [field, value] of OTHER_ATTRIBUTES)
        data.additions[field] = values[value]() * (this.m_otherPercent / WHOLE);
    }
    // Marks and skills come before release, which starts the fighter's logic, so it begins as a
    // pet that knows its source.
    markAsPet(fighter, source);
    data.bbSkillLv = this.m_bbSkillLv;
    for (const id of this.m_passiveSkill ?? []) fighter.getCPU()?.learnPassiveSkill(id, true);

    // The source's manager holds the pet before the recorder and the birth hook hear of it.
    const pet = release(fighter, source, this.m_bbAliveTime);
    source.getFight().recorder?.onPet(source, fighter, this.m_bbModelID, this.m_bbAliveTime);
    source.getCPU()?.onPetBBBirth();
    return pet;
  }
}

/**
 * Without a source controlSourcePID is left alone. With one, creditedID follows it to credit the
 * pet's deeds to the source.
 */
function markAsPet(fighter: Player3D, source: Player3D | null) {
  const data = fighter.getFightData();
  data.hasSp = false;
  data.isPetBB = true;
  if (source) data.controlSourcePID = source.pID;
}

/**
 * The fighter has to be set before begin, which does nothing without one. A pet without a source
 * is in no manager and lives only through its own updates.
 */
function release(fighter: Player3D, source: Player3D | null, aliveTime: number): PetBB {
  const pet = new PetBB();
  pet.setAliveTime(aliveTime);
  pet.setFromPlayer(source);
  pet.setPlayer(fighter);
  pet.begin();
  source?.getBBManager()?.add(pet);
  return pet;
}
