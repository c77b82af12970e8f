/*
 * Events of the fight are turned into condition numbers and handed to the dragons of the side
 * concerned, both those that fly and those that only lend passive skills. A death or a big skill
 * is told to both sides, under a different condition for each. All of it goes through `tell`,
 * which reads the manager's current lists at each event, so dragons that enter later need no
 * registration.
 */
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { SkillsConstant } from '../rules/control/skillsConstant';
import type { SkillParamEx } from '../rules/damage/hitRecords';
import type { DragonFightManager } from './dragonFightManager';

/** The condition that an event meets for the dragons of the fighter whom it is about, and for those of the other side. */
const Condition = {
  ownNormalAttack: SkillsConstant.c_28,
  ownHealed: SkillsConstant.c_18,
  ownDeath: SkillsConstant.c_10,
  enemyDeath: SkillsConstant.c_11,
  ownHitCritically: SkillsConstant.c_39,
  ownBigSkill: SkillsConstant.c_99,
  enemyBigSkill: SkillsConstant.c_88,
  ownHurt: SkillsConstant.c_47,
};

const otherSide = ({ teamID }: Player3D) => (teamID === TEAM_MY ? TEAM_ENEMY : TEAM_MY);

/** Tells the dragons what happens in a fight, for their passive skills. */
export class DragonFightEventHandler {
  /**
   * Only stores the manager, which creates this handler before its own lists are set; they can't
   * be read yet here.
   */
  constructor(private manager: DragonFightManager | null) {}

  onPeopleNormalAttack(attacker: Player3D, target: Player3D) {
    // The target is the one struck, while the other events pass the fighter they are about.
    this.tell(attacker.teamID, Condition.ownNormalAttack, target);
  }

  onPeopleBeCure(fighter: Player3D) {
    this.tell(fighter.teamID, Condition.ownHealed, fighter);
  }

  onPeopleDie(fighter: Player3D) {
    this.tell(fighter.teamID, Condition.ownDeath, fighter);
    // The fallen fighter's own side hears of it first, then the other.
    this.tell(otherSide(fighter), Condition.enemyDeath, fighter);
  }

  /** A passive skill may raise `addSp` of the record. */
  onPeopleBeCritAddSp(fighter: Player3D, gain: SkillParamEx) {
    this.tell(fighter.teamID, Condition.ownHitCritically, fighter, gain);
  }

  onPeopleUseBigSkill(fighter: Player3D) {
    this.tell(fighter.teamID, Condition.ownBigSkill, fighter);
    this.tell(otherSide(fighter), Condition.enemyBigSkill, fighter);
  }

  onSeePeopleBeInjure(fighter: Player3D, _attacker: Player3D | null) {
    this.tell(fighter.teamID, Condition.ownHurt, fighter);
  }

  onDelete() {
    // From here on `tell` returns at once, so late events are harmless.
    this.manager = null;
  }

  private tell(teamID: number, condition: number, skillTarget: Player3D, spEx: SkillParamEx | null = null) {
    const { manager } = this;
    if (!manager) return;
    const isTeam1 = teamID === TEAM_MY;
    // Any team other than `TEAM_MY` counts as the second side.
    const flying = isTeam1 ? manager.getDragonListTeam1() : manager.getDragonListTeam2();
    const lending = isTeam1 ? manager.getPassiveDragonListTeam1() : manager.getPassiveDragonListTeam2();
    // An empty place is null in this list and is skipped; the lending list has no gaps.
    for (const dragon of flying) dragon?.triggerEvent({ condition, skillTarget, spEx });
    for (const dragon of lending) dragon.triggerEvent({ condition, skillTarget, spEx });
  }
}
