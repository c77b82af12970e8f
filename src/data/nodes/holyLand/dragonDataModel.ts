/*
 * Stores the player's dragons by id, the ids placed for fights and the opponent's dragons, and
 * answers questions about levels, skills, trainers and line-ups. Reads hand out the held records
 * themselves, and partial news is written into those same records, so whoever keeps one sees later
 * changes until a full record replaces it. Some checks compare records by identity and depend on
 * this. A dragon that isn't held reads as undefined, or as level 0 and power 0.
 */
import type { DragonBean, DragonTrainBean } from '../../../protocol/dragons';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { DragonSkillBean } from '../../../protocol/shownRecords';
import type { SglZoneDragonBean, SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { DragonProtoMgr, getTrainId } from '../../config/holyLand/dragonProtoMgr';
import { GodDataCtrl } from '../../gods/godDataCtrl';
import { isGodFire } from '../../gods/godRules';

/** So many dragons of a side fly in a fight. */
export const FIGHT_PLACES = 3;
/** A god without divine fire needs so many stars to train a dragon. */
const TRAINER_STARS = 6;

const tables = DragonProtoMgr.Instance;

/** The player's dragons, those he takes into fights, and those of the next opponent. */
export class DragonDataModel {
  static readonly DRAGON_UPDATE_INFO = 'DRAGON_UPDATE_INFO_MSG';
  static readonly DRAGON_UNLOCK = 'DRAGON_UNLOCK_MSG';
  static readonly DRAGON_UP_LEVEL = 'DRAGON_UP_LEVEL_MSG';
  static readonly DRAGON_ON_TRAIN = 'DRAGON_ON_TRAIN_MSG';

  private readonly m_dragons = new Map<number, DragonBean>();
  private m_fightDragons: readonly number[] = [];
  private m_enemyDragons: readonly SglZoneDragonBean[] = [];

  get dragons(): DragonBean[] {
    // The array is new at each call and can be sorted freely, but its elements are the held
    // records: editing one changes the store.
    return [...this.m_dragons.values()];
  }

  hasDragonActive(): boolean {
    return this.m_dragons.size > 0;
  }

  isActive(id: number): boolean {
    return this.m_dragons.has(id);
  }

  getDragonInfo(id: number): DragonBean | undefined {
    return this.m_dragons.get(id);
  }

  getLv(id: number): number {
    return this.getDragonInfo(id)?.level ?? 0;
  }

  getPower(id: number): number {
    return this.getDragonInfo(id)?.fightPower ?? 0;
  }

  getAllPower(): number {
    return this.dragons.reduce((sum, dragon) => sum + dragon.fightPower, 0);
  }

  // skills

  getSkillInfo(id: number, skillId: number): DragonSkillBean | undefined {
    return this.getDragonInfo(id)?.skillInfos.find(skill => skill.skillId === skillId);
  }

  getSkillLv(id: number, skillId: number): number {
    return this.getSkillInfo(id, skillId)?.level ?? 0;
  }

  getMainSkillLv(id: number): number {
    const row = tables.getDragonMain(id);
    return row ? this.getSkillLv(id, row.q_active_skills) : 0;
  }

  // training

  getTrainInfo(id: number, pos: number): DragonTrainBean | undefined {
    const trainId = getTrainId(id, pos);
    // A slot's record carries a train id and not a position, so the position is turned into one
    // first.
    return this.getDragonInfo(id)?.trainInfos.find(slot => slot.trainId === trainId);
  }

  isOpenTrain(id: number, pos: number): boolean {
    // A slot is open once it has a record, with or without a god in it.
    return !!this.getTrainInfo(id, pos);
  }

  isGodTrain(id: number, pos: number): boolean {
    return !!this.getTrainInfo(id, pos)?.godId;
  }

  /** Whether the god trains in any slot but this one. */
  isGodTraining(id: number, pos: number, godId: bigint): boolean {
    const here = this.getTrainInfo(id, pos);
    // Compared by identity, which works because both lookups return the held records. If this slot
    // isn't open, `here` is undefined and any slot that the god has counts as another.
    return this.slotsOf(godId).some(slot => slot !== here);
  }

  isGodOnTraining(godId: bigint): boolean {
    return this.slotsOf(godId).length > 0;
  }

  /** Who can train in this slot, with the one who does. */
  trainersFor(id: number, pos: number): GodPictorialInfo[] {
    return GodDataCtrl.Instance.GodPicInfos.filter(
      god => (isGodFire(god) || god.starCnt >= TRAINER_STARS) && !this.isGodTraining(id, pos, god.godId),
    );
  }

  getTrainPlusPercent(id: number, pos: number): number {
    const godId = this.getTrainInfo(id, pos)?.godId;
    const god = godId ? GodDataCtrl.Instance.getGodPicByGodId(godId) : undefined;
    // The share follows the god's present stars, so it is looked up at each call. An empty slot,
    // or a god that isn't found, gives 0.
    return god ? tables.getDragonPlus(god.starCnt, god) : 0;
  }

  isPushTrain(trainInfos: readonly DragonTrainBean[]): boolean {
    return trainInfos.some(slot => slot.godId);
  }

  // fights

  /** The ids of the three places; 0 or nothing for an empty one. */
  get fightDragons(): readonly number[] {
    return this.m_fightDragons;
  }

  /** The three places, empty or not, and after them the dragons that only lend their passive skills. */
  getFightDragons(): (DragonBean | null)[] {
    // With the ids [7, 0] and dragon 7 held, this gives dragon 7, null, null: an empty place, a
    // missing entry and an id that isn't held all become null, so the length stays at three.
    const flying = Array.from(
      { length: FIGHT_PLACES },
      (_, place) => this.getDragonInfo(this.m_fightDragons[place]) ?? null,
    );
    const lending = this.dragons.filter(
      dragon =>
        !flying.includes(dragon) && dragon.skillInfos.some(skill => tables.isPassiveSkill(skill.skillId)),
    );
    return [...flying, ...lending];
  }

  getEnemyFightDragons(): readonly SglZoneDragonBean[] {
    return this.m_enemyDragons;
  }

  // What the node writes. News of a dragon that isn't held is dropped.

  setDragonInfos(dragons: readonly DragonBean[]): void {
    // Adds and replaces but removes nothing: a dragon absent from the list stays held.
    for (const dragon of dragons) this.setDragonInfo(dragon.dragonId, dragon);
  }

  setDragonInfo(id: number, dragon: DragonBean): void {
    this.m_dragons.set(id, dragon);
  }

  setDragonFeed(id: number, exp: number, level: number): void {
    this.change(id, { exp, level });
  }

  setDragonStarUp(id: number, exp: number, level: number, stars: number): void {
    this.change(id, { exp, level, stars });
  }

  setPower(id: number, fightPower: number): void {
    this.change(id, { fightPower });
  }

  setDragonSkillUp(id: number, skillInfos: readonly DragonSkillBean[]): void {
    for (const skill of skillInfos) {
      // A known skill keeps its record and takes only the new level, a new one is appended, and
      // skills that the news leaves out stay as they are.
      const known = this.getSkillInfo(id, skill.skillId);
      if (known) known.level = skill.level;
      else this.getDragonInfo(id)?.skillInfos.push(skill);
    }
  }

  setActveTrains(trainInfos: readonly DragonTrainBean[]): void {
    for (const slot of trainInfos) {
      const row = tables.getDragonTrain(slot.trainId);
      // The news names only the slot, so the table row has to tell whose it is. Without a row or a
      // held dragon `slots` is undefined, and neither branch below does anything.
      const slots = row && this.getDragonInfo(row.q_dragon)?.trainInfos;
      const known = slots?.find(({ trainId }) => trainId === slot.trainId);
      if (known) known.godId = slot.godId;
      else slots?.push(slot);
    }
  }

  setFightDragons(ids: readonly number[]): void {
    this.m_fightDragons = ids;
  }

  setEnemyFightDragons(dragons: readonly SglZoneDragonBean[]): void {
    this.m_enemyDragons = dragons;
  }

  setEnemyFightDragons2(groups: readonly SglZoneGodElfGroup[]): void {
    // Only the first group counts. Without groups the list is emptied, so the dragons of the last
    // opponent don't linger.
    this.m_enemyDragons = groups[0]?.affectAttInfo.dragons ?? [];
  }

  setEnemyFightDragons3(groups: readonly { dragons: readonly SglZoneDragonBean[] }[]): void {
    this.m_enemyDragons = groups[0]?.dragons ?? [];
  }

  private change(id: number, news: Partial<DragonBean>): void {
    const dragon = this.getDragonInfo(id);
    if (dragon) Object.assign(dragon, news);
  }

  private slotsOf(godId: bigint): DragonTrainBean[] {
    // A god id of 0n means no god; without the guard it would gather the empty slots.
    return this.dragons.flatMap(dragon => dragon.trainInfos).filter(slot => godId && slot.godId === godId);
  }
}
