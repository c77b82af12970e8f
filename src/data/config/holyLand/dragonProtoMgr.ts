/*
 * Looks up what a dragon has at a given level and number of stars: attributes, looks, skills,
 * training slots and prices. Most lookups go by composed keys such as 100 x dragon + stars, while
 * periods, slots and skill levels come from groupings derived from their tables. The player's
 * progress isn't kept here, so callers pass it in. Several methods take the last fitting row,
 * which makes the rising order of rows and steps a condition for right results.
 */
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { getSimpleItems } from '../../text/simpleItems';
import { groupBy } from '../table';
import * as tables from './dragonTables';

export type AttributePair = [id: number, value: number];

export const DragonSkillType = { passive: 0, main: 1 } as const;

const Setting = { skillStars: 1, trainStars: 2, trainerSteps: 3 } as const;
const ParamType = { number: 1, hundredths: 2 } as const;

/**
 * Only star rows with a model are kept, so a period spans the stars from its own row up to the
 * next row with a model.
 */
const periodsByDragon = tables.q_dragon_stars_up.derive(all =>
  groupBy(
    all.filter(row => row.q_mod),
    row => row.q_dragon_id,
  ),
);
const trainsByDragon = tables.q_dragon_train.derive(all => groupBy(all, row => row.q_dragon));
const levelsBySkill = tables.q_dragon_skill_up.derive(all => groupBy(all, row => row.q_skill));

export class DragonProtoMgr {
  static readonly Instance = new DragonProtoMgr();

  readonly getDragonMain = tables.q_dragon_main.find;
  readonly getMainCfg = tables.q_dragon_cfg.find;

  get dragons() {
    return [...tables.q_dragon_main.values()];
  }

  /** The dragon whose pieces these are. */
  getDragonMainByItemMId(itemModelId: number) {
    // Only the first number of the first pair in `q_compose` is compared; further pairs don't
    // identify a dragon.
    return this.dragons.find(dragon => numberPairs(dragon.q_compose)[0]?.[0] === itemModelId);
  }

  getDragonAttrs(id: number, level: number, stars: number): AttributePair[] {
    // Dragon 2 at level 35 with 3 stars joins the attributes of level row 2035 and star row 203. A
    // missing row should simply add no pairs.
    return overlyingAttrs(parseAttrs(levelRow(id, level)?.q_attrs), parseAttrs(starRow(id, stars)?.q_attrs));
  }

  // periods of growth

  getDragonPeriods(id: number): tables.DragonPeriod[] {
    return [...(periodsByDragon().get(id) ?? [])];
  }

  /** The last that has begun with so many stars; with none, the first. */
  getDragonPeriodCfg(id: number, stars: number): tables.DragonPeriod | undefined {
    const periods = this.getDragonPeriods(id);
    // With periods from 0, 3 and 6 stars, 4 stars give the one from 3. This needs the periods in
    // rising order of stars.
    return periods.findLast(period => period.q_stars <= stars) ?? periods[0];
  }

  getDragonIcon(id: number, stars: number): string {
    return this.getDragonPeriodCfg(id, stars)?.q_icon ?? '';
  }

  getMaxDragonIcon(id: number): string {
    return this.getDragonPeriods(id).at(-1)?.q_icon ?? '';
  }

  getDragonModel(id: number, stars: number): string {
    return this.getDragonPeriodCfg(id, stars)?.q_mod ?? '';
  }

  // levels and stars

  readonly getDragonStars = tables.q_dragon_stars.find;

  get feedCosts() {
    return [...tables.q_dragon_feed.values()];
  }

  /** All the experience with which a level is complete; 0 for level 0. */
  getLevelExp(id: number, level: number): number {
    return levelRow(id, level)?.q_exp ?? 0;
  }

  getDragonMaxLevel(): number {
    // The cap of the top star row is taken for the highest level, so that row must have the
    // largest `q_maxLv`.
    return this.getDragonStars(this.getDragonMaxStars())?.q_maxLv ?? 0;
  }

  getDragonMaxStars(): number {
    // The leading 0 keeps an empty table from giving -Infinity.
    return Math.max(0, ...tables.q_dragon_stars.keys());
  }

  isMaxStar(stars: number): boolean {
    return stars >= this.getDragonMaxStars();
  }

  /** Whether the level is the highest that so many stars allow. */
  isUpStar(level: number, stars: number): boolean {
    const row = this.getDragonStars(stars);
    // False without a row for these stars, so an unknown star count never counts as ready for the
    // next star.
    return !!row && level >= row.q_maxLv;
  }

  getUpStarCosts(id: number, stars: number) {
    return getSimpleItems(starRow(id, stars)?.q_cost);
  }

  isOpenSkillCom(stars: number): boolean {
    // A missing setting becomes NaN, and a comparison with NaN is false, so skills stay closed
    // then.
    return stars >= Number(this.getMainCfg(Setting.skillStars)?.q_param);
  }

  isOpenTrainCom(stars: number): boolean {
    return stars >= Number(this.getMainCfg(Setting.trainStars)?.q_param);
  }

  // skills

  readonly getDragonSkill = tables.q_dragon_skill.find;
  readonly getDragonSkillEffect = tables.q_dragon_skill_effect.find;

  /** The main skill first. */
  getDragonSkillIds(id: number): number[] {
    const dragon = this.getDragonMain(id);
    // `filter(Boolean)` drops ids of 0, so a dragon without a main skill starts with its first
    // passive one.
    return dragon ? [dragon.q_active_skills, ...GetNumArray(dragon.q_passive_skills)].filter(Boolean) : [];
  }

  isPassiveSkill(skillId: number): boolean {
    return this.getDragonSkill(skillId)?.q_type === DragonSkillType.passive;
  }

  isOpenSkill(skillId: number, mainSkillLevel: number): boolean {
    const skill = this.getDragonSkill(skillId);
    return !!skill && mainSkillLevel >= skill.q_open_lv;
  }

  getDragonMaxSkillLevel(skillId: number): number {
    // Relies on the skill's rows rising by level. A skill without rows gives 0, which makes
    // `isMaxSkillLevel` true from level 0 on.
    return levelsBySkill().get(skillId)?.at(-1)?.q_level ?? 0;
  }

  isMaxSkillLevel(skillId: number, level: number): boolean {
    return level >= this.getDragonMaxSkillLevel(skillId);
  }

  /** What leads from this level to the next. */
  getDragonUpSkillCosts(_id: number, skillId: number, level: number) {
    // Skill 12 at level 3 reads row 1203, so a level must stay below 100 or it would reach into
    // the next skill's rows.
    return getSimpleItems(tables.q_dragon_skill_up.get(100 * skillId + level)?.q_cost);
  }

  /** The skill's column of `q_dragon_skill_effect`. */
  getSkillPos(id: number, skillId: number): number {
    // The last digit of a passive skill's id is its column: skill 13 reads column 3. New passive
    // skills must therefore end in 2 to 5.
    return this.getDragonMain(id)?.q_active_skills === skillId ? 1 : skillId % 10;
  }

  /** The values for the skill's description. */
  getDragonSkillParams(id: number, skillId: number, level: number): string[] {
    const effect = this.getDragonSkillEffect(getSkillEffectId(id, level));
    // The part before "|" is skipped. From "13|250,40" only 250 and 40 are used.
    const values = GetNumArray(effect?.[`q_skill_des${this.getSkillPos(id, skillId)}`]?.split('|')[1]);
    const types = GetNumArray(this.getDragonSkill(skillId)?.q_skill_param_type);
    // Values and types are matched by position. With types 2 and 1, the value 250 is divided to
    // 2.5 and shown as a percentage, while 40 stays as it is. A value of another type is left out,
    // which moves the later ones forward in the list.
    return values.flatMap((value, at) => {
      if (types[at] === ParamType.number) return String(value);
      return types[at] === ParamType.hundredths ? `${GameUtils.toFixed(value / 100, 2, 2)}%` : [];
    });
  }

  // training

  readonly getDragonTrain = tables.q_dragon_train.find;

  getTrains(id: number): tables.DragonTrain[] {
    return [...(trainsByDragon().get(id) ?? [])];
  }

  /** The share by which a trainer raises a slot's attributes: 0.2 for a fifth. Only his stars count. */
  getDragonPlus(stars: number, _god?: unknown): number {
    // With steps "1,3,10;5,4,20", 6 stars reach the second step and give 0.2. Fewer stars than the
    // first step asks for give 0. `findLast` needs the steps in rising order.
    const [, , percent = 0] = this.trainerSteps().findLast(([from]) => stars >= from) ?? [];
    return percent / 100;
  }

  /** "rarity,per cent" of each step. */
  getTrainQualitys(): string[] {
    return this.trainerSteps().map(([, rarity, percent]) => `${rarity},${percent}`);
  }

  private trainerSteps() {
    return numberPairs(this.getMainCfg(Setting.trainerSteps)?.q_param);
  }
}

export const getSkillEffectId = (dragonId: number, level: number): number => 100 * dragonId + level;

/** 0 for a place that the dragon doesn't have. */
export const getTrainId = (dragonId: number, pos: number): number =>
  DragonProtoMgr.Instance.getTrains(dragonId).find(slot => slot.q_pos === pos)?.q_id ?? 0;

/**
 * A pair without a value counts as 0, so the sums in `overlyingAttrs` don't turn into NaN.
 */
export const parseAttrs = (text: string | undefined): AttributePair[] =>
  numberPairs(text).map(([id, value = 0]) => [id, value]);

/** One pair for each attribute, in the order in which they first come. */
export function overlyingAttrs(
  first: readonly AttributePair[],
  second: readonly AttributePair[],
): AttributePair[] {
  // A Map keeps the order of first insertion, so 1:100, 2:50 joined with 1:20, 3:5 gives 1:120,
  // 2:50, 3:5.
  const sums = new Map<number, number>();
  for (const [id, value] of [...first, ...second]) sums.set(id, (sums.get(id) ?? 0) + value);
  return [...sums];
}

/**
 * Levels must stay below 1000: level 1000 of dragon 1 would share its key with level 0 of dragon
 * 2. Stars have the same bound at 100.
 */
const levelRow = (id: number, level: number) => tables.q_dragon_level.get(1000 * id + level);
const starRow = (id: number, stars: number) => tables.q_dragon_stars_up.get(100 * id + stars);
