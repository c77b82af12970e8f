/*
 * Keeps the fighters of a fight in one array per team and answers questions about them: lists of
 * mates or enemies, and single picks by chance, hit points, attack, defence or distance. Joining
 * and leaving change the team arrays and drop a flat list of all members, which is built again
 * when next asked for. The filtered lists go through counts, and the picks hand a list to anyOf,
 * lowest or highest, which give null when it is empty. Joining also puts a fighter into the scene,
 * while removePlayer alone doesn't take it out again.
 */
import { Component } from '../../framework/gamelib/behaviorObject';
import { random } from '../../framework/random';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import { counts, EVERYBODY, SUMMONED_TOO, type WhoCounts } from './whoCounts';

type Measure = (fighter: Player3D) => number;

/** Formation positions up to this one are the front row. */
const LAST_OF_FRONT_ROW = 2;
/**
 * Stands in for any team without an entry, hence readonly: a fighter put in here would turn up in
 * all of them.
 */
const NOBODY: readonly Player3D[] = [];

const hp: Measure = fighter => fighter.health.getHp();
/**
 * 50 of 200 hit points give 0.25. A maximum of 0 is replaced by 1, since 0 / 0 is NaN, which
 * lowest can't put in order.
 */
const hpShare: Measure = fighter => fighter.health.getHp() / (fighter.health.getHpMax() || 1);
/**
 * A fighter without a fightDataGetter measures 0 but stays in the running, so it can still be
 * picked when nobody has more.
 */
const attack: Measure = fighter => fighter.fightDataGetter?.getAttack() ?? 0;
const defence: Measure = fighter => fighter.fightDataGetter?.getDefence() ?? 0;
const distanceTo =
  (from: Player3D): Measure =>
  fighter =>
    Math.hypot(fighter.getX() - from.getX(), fighter.getZ() - from.getZ());

/**
 * Position 2 is still in front, 3 is behind.
 */
const isInFront = (fighter: Player3D) => fighter.teamPos <= LAST_OF_FRONT_ROW;
const canBeCured = (fighter: Player3D) => {
  const { canBeSelectCure, thanatosis } = fighter.getFightData();
  return canBeSelectCure && !thanatosis;
};

/**
 * The fighters of a fight by team, and whom a skill should aim at. Every list is the caller's own. Of equals a pick
 * takes the one who joined first.
 */
export class FightPlayerManager extends Component {
  /**
   * Members stand in the order of joining. A team whose last member has left stays here as an
   * empty array.
   */
  private readonly teams = new Map<number, Player3D[]>();
  /** Team by team; dropped whenever somebody joins or leaves. */
  private everybody: Player3D[] | null = null;
  nextID = 1;

  constructor(private readonly fight: BaseFight) {
    super('FightPlayerManager');
  }

  /** The candidates but for those who are hidden from the attacker. */
  static excludeConcealSuccess(attacker: Player3D, candidates: readonly Player3D[]): Player3D[] {
    return candidates.filter(candidate => !attacker.targets.isMislead(candidate));
  }

  // members and ids

  /** The teams with a living fighter. Phantoms and pets alone don't keep a team in the fight. */
  get teamIDArray(): number[] {
    const ids: number[] = [];
    // Worked out anew at each reading; the ids come in the order in which the teams got their
    // first member.
    for (const [id, team] of this.teams) if (team.some(fighter => counts(fighter))) ids.push(id);
    return ids;
  }

  /** Nothing happens for a member. */
  addPlayer(fighter: Player3D) {
    // Looks through all teams, so a fighter can't be entered a second time under another teamID.
    if (this.members().includes(fighter)) return;
    const team = this.teams.get(fighter.teamID);
    if (team) team.push(fighter);
    else this.teams.set(fighter.teamID, [fighter]);
    // The check above has just filled this list; if it were kept, members() would miss the
    // newcomer.
    this.everybody = null;
    this.addToScene(fighter);
  }

  /** The fighter is not deleted by this. */
  removePlayer(fighter: Player3D) {
    // Searches the teams for the object itself and doesn't go by teamID, so a fighter is found
    // even if that has changed since it joined. For somebody who is no member nothing happens.
    for (const team of this.teams.values()) {
      const index = team.indexOf(fighter);
      if (index < 0) continue;
      team.splice(index, 1);
      this.everybody = null;
    }
  }

  /** Its fighters are deleted. */
  clearTeamPlayer(teamID: number) {
    // Walks a copy, because deletePlayer splices the team's own array: without the copy the loop
    // would skip every second fighter.
    for (const fighter of [...this.teamOf(teamID)]) this.deletePlayer(fighter);
  }

  /**
   * One that is deleted already is not deleted again, but still leaves its team.
   */
  deletePlayer(fighter: Player3D) {
    if (!fighter.isDeleted) fighter.onDelete();
    this.removePlayer(fighter);
  }

  /**
   * Any member will do, even one whom counts turns down, so a team can exist here and be absent
   * from teamIDArray. The length is asked because an emptied team keeps its entry.
   */
  hasTeam(teamID: number): boolean {
    return this.teamOf(teamID).length > 0;
  }

  /**
   * Gives 1, then 2 and so on. addPlayer neither sets nor checks a pID.
   */
  getNextID(): number {
    return this.nextID++;
  }

  /**
   * Ids given out earlier come round again after this. If a member still has one of them,
   * getPlayer returns whichever of the two stands first in members().
   */
  resetPID() {
    this.nextID = 1;
  }

  getPlayer(pID: number): Player3D | null {
    for (const fighter of this.members()) if (fighter.pID === pID) return fighter;
    return null;
  }

  /** Shows a fighter without making it a member. */
  addToScene(fighter: Player3D) {
    if (!fighter.isDeleted) this.fight.getSceneLayer().add(fighter.getGameObject());
  }

  removeFromScene(fighter: Player3D) {
    if (!fighter.isDeleted) this.fight.getSceneLayer().remove(fighter.getGameObject());
  }

  override onComponentDelete() {
    // Deleting drops the cached list but doesn't alter the array being walked, so nobody is
    // skipped while the teams shrink.
    for (const fighter of this.members()) this.deletePlayer(fighter);
    this.teams.clear();
    this.everybody = null;
  }

  clearAllTotem() {
    for (const fighter of this.getAllPeopleExcept(null)) fighter.getTotemManager()?.clear();
  }
  clearAllBB() {
    for (const fighter of this.getAllPeopleExcept(null)) fighter.getBBManager()?.clear();
  }

  // lists

  /** For those who walk over everybody in every frame: the list is shared, and stays as it is when members change. */
  members(): readonly Player3D[] {
    // Built at the first call after a change, then handed out again until the next one.
    return (this.everybody ??= [...this.teams.values()].flat());
  }

  getAllPeople(): Player3D[] {
    return this.members().slice();
  }

  /**
   * With null nobody is left out by identity. EVERYBODY applies unless the caller says otherwise,
   * whereas the team lists leave a missing choice to counts.
   */
  getAllPeopleExcept(left: Player3D | null, who = EVERYBODY): Player3D[] {
    return this.members().filter(fighter => fighter !== left && counts(fighter, who));
  }

  getAllTeamPlayer(teamID: number, who?: WhoCounts): Player3D[] {
    const list: Player3D[] = [];
    for (const fighter of this.teamOf(teamID)) if (counts(fighter, who)) list.push(fighter);
    return list;
  }

  getAllTeamPlayerButSelf(self: Player3D, who?: WhoCounts): Player3D[] {
    return this.getAllTeamPlayer(self.teamID, who).filter(fighter => fighter !== self);
  }

  getTeammateBufSelf(self: Player3D, who?: WhoCounts): Player3D[] {
    return this.getAllTeamPlayerButSelf(self, who);
  }

  /** A charm doesn't change who a fighter's enemies are: its own choice of targets sees to that. */
  getAllDiffTeamPlayer(self: Player3D, who?: WhoCounts): Player3D[] {
    return this.getAllDiffTeamPlayerForce(self.teamID, who);
  }

  /**
   * In a fight of three teams this gives the members of both others, one team after the other.
   */
  getAllDiffTeamPlayerForce(teamID: number, who?: WhoCounts): Player3D[] {
    const list: Player3D[] = [];
    for (const [id, team] of this.teams) {
      if (id === teamID) continue;
      for (const fighter of team) if (counts(fighter, who)) list.push(fighter);
    }
    return list;
  }

  getAllDiffTeamPlayerForCamera(teamID: number, who?: WhoCounts): Player3D[] {
    return this.getAllDiffTeamPlayerForce(teamID, who);
  }

  getAllTeamPlayerCanBeCure(teamID: number, who?: WhoCounts): Player3D[] {
    return this.getAllTeamPlayer(teamID, who).filter(canBeCured);
  }

  getTeammateSameRow(self: Player3D, who?: WhoCounts): Player3D[] {
    // Both in front or both behind: for a fighter at position 2, a mate at 1 is in the same row
    // and a mate at 3 is not.
    return this.getAllTeamPlayerButSelf(self, who).filter(mate => isInFront(mate) === isInFront(self));
  }

  getAllTeammateFrontRow(teamID: number, who?: WhoCounts): Player3D[] {
    return this.getAllTeamPlayer(teamID, who).filter(isInFront);
  }

  getAllTeammateBackRow(teamID: number, who?: WhoCounts): Player3D[] {
    return this.getAllTeamPlayer(teamID, who).filter(mate => !isInFront(mate));
  }

  // picks by chance

  getRandomTarget(self: Player3D, who?: WhoCounts) {
    return anyOf(this.getAllDiffTeamPlayer(self, who));
  }

  getRandomTargetForce(teamID: number, who?: WhoCounts) {
    return anyOf(this.getAllDiffTeamPlayerForce(teamID, who));
  }

  getRandomTeammate(teamID: number, who?: WhoCounts) {
    return anyOf(this.getAllTeamPlayer(teamID, who));
  }

  getRandomTeammateElement(teamID: number, element: number, who?: WhoCounts) {
    const team = this.getAllTeamPlayer(teamID, who);
    // A mate without a fightDataGetter yields undefined here, which equals no element, so it drops
    // out.
    return anyOf(team.filter(mate => mate.fightDataGetter?.getElement() === element));
  }

  getRandomTeammateSex(teamID: number, sex: number, who?: WhoCounts) {
    const team = this.getAllTeamPlayer(teamID, who);
    return anyOf(team.filter(mate => mate.fightDataGetter?.getSex() === sex));
  }

  getTeammateFrontRow(teamID: number, who?: WhoCounts) {
    return anyOf(this.getAllTeammateFrontRow(teamID, who));
  }

  getTeammateBackRow(teamID: number, who?: WhoCounts) {
    return anyOf(this.getAllTeammateBackRow(teamID, who));
  }

  // picks by hit points

  getLowHpTarget(self: Player3D, who?: WhoCounts) {
    return lowest(this.getAllDiffTeamPlayer(self, who), hp);
  }

  getTopHpTarget(self: Player3D, who?: WhoCounts) {
    return highest(this.getAllDiffTeamPlayer(self, who), hp);
  }

  getLowHpTeammate(teamID: number, who?: WhoCounts) {
    return lowest(this.getAllTeamPlayer(teamID, who), hp);
  }

  getTopHpTeammate(teamID: number, who?: WhoCounts) {
    return highest(this.getAllTeamPlayer(teamID, who), hp);
  }

  getLowHpTeammateButSelf(self: Player3D, who?: WhoCounts) {
    return lowest(this.getAllTeamPlayerButSelf(self, who), hp);
  }

  getLowHpPerTarget(self: Player3D, who?: WhoCounts) {
    return lowest(this.getAllDiffTeamPlayer(self, who), hpShare);
  }

  getTopHpPerTarget(self: Player3D, who?: WhoCounts) {
    return highest(this.getAllDiffTeamPlayer(self, who), hpShare);
  }

  getLowHpPerTeammate(teamID: number, who?: WhoCounts) {
    return lowest(this.getAllTeamPlayer(teamID, who), hpShare);
  }

  getTopHpPerTeammate(teamID: number, who?: WhoCounts) {
    return highest(this.getAllTeamPlayer(teamID, who), hpShare);
  }

  getLowHpPerTeammateButSelf(self: Player3D, who?: WhoCounts) {
    return lowest(this.getAllTeamPlayerButSelf(self, who), hpShare);
  }

  getTopHpPerTeammateButSelf(self: Player3D, who?: WhoCounts) {
    return highest(this.getAllTeamPlayerButSelf(self, who), hpShare);
  }

  getLowHpPerTeammateCanBeCure(teamID: number, who?: WhoCounts) {
    return lowest(this.getAllTeamPlayerCanBeCure(teamID, who), hpShare);
  }

  /** Of both sides, the asking fighter too. */
  getLowHpPerAll(_self: Player3D, who?: WhoCounts) {
    const all = this.members().filter(fighter => counts(fighter, who));
    return lowest(all, hpShare);
  }

  // picks by attributes and distance

  getTopAttackTarget(self: Player3D, who?: WhoCounts) {
    return highest(this.getAllDiffTeamPlayer(self, who), attack);
  }

  getTopAttackTeammate(teamID: number, who?: WhoCounts) {
    return highest(this.getAllTeamPlayer(teamID, who), attack);
  }

  getTopDefenceTeammate(teamID: number, who?: WhoCounts) {
    return highest(this.getAllTeamPlayer(teamID, who), defence);
  }

  /**
   * The team says who the enemies are, self only from where the distance is measured; the two
   * needn't belong together.
   */
  getMinDistanceEnemy(teamID: number, self: Player3D) {
    const enemies = this.getAllDiffTeamPlayerForce(teamID, SUMMONED_TOO);
    return lowest(enemies, distanceTo(self));
  }

  /** The nearest other fighter of that team. */
  getMinDistancePeople(teamID: number, self: Player3D) {
    const others = this.getAllTeamPlayer(teamID, SUMMONED_TOO).filter(fighter => fighter !== self);
    return lowest(others, distanceTo(self));
  }

  /**
   * self is not left out if it is in that team. At distance 0 it loses to anybody farther away,
   * but alone in the list it is the answer.
   */
  getMaxDistanceTeammate(teamID: number, self: Player3D, who?: WhoCounts) {
    return highest(this.getAllTeamPlayer(teamID, who), distanceTo(self));
  }

  getTopDistanceTarget(self: Player3D, who?: WhoCounts) {
    return highest(this.getAllDiffTeamPlayer(self, who), distanceTo(self));
  }

  private teamOf(teamID: number): readonly Player3D[] {
    return this.teams.get(teamID) ?? NOBODY;
  }
}

/**
 * The draw is scaled to an index: with three fighters, 0.5 gives floor(1.5) = 1, the second. For
 * an empty list no random number is drawn.
 */
function anyOf(fighters: readonly Player3D[]): Player3D | null {
  return fighters.length ? fighters[Math.floor(random() * fighters.length)] : null;
}

/**
 * Goes through the list once and keeps the smallest value so far. An equal value doesn't replace
 * it, which is what lets the earlier fighter win.
 */
function lowest(fighters: readonly Player3D[], measure: Measure, sign = 1): Player3D | null {
  let best: Player3D | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const fighter of fighters) {
    const value = sign * measure(fighter);
    if (value >= least) continue;
    best = fighter;
    least = value;
  }
  return best;
}

/**
 * Negated values turn the largest into the smallest: 300 and 500 become -300 and -500, and 500
 * wins. Sorting upwards and taking the last would break the rule for equals.
 */
const highest = (fighters: readonly Player3D[], measure: Measure) => lowest(fighters, measure, -1);
