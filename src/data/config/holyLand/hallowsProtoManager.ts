/*
 * Reads the hallow tables to give images, power, limits and ready-made descriptions for hallows,
 * their halos, skills, refines and spirits. Plain lookups are the tables' own `find`, and the
 * other methods build on them, with halo levels grouped by halo beforehand. Descriptions are made
 * in two steps: a row names a text, and its values are then put into that text. No player's
 * progress is stored; level, stage and refine count come from the caller.
 */
import { ResPath } from '../../../core/resPath';
import { sum } from '../../../framework/mathUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray, getDigits, numberPairs, rich, split, warpWords2 } from '../../../framework/utils/text';
import { ModeTextProtoManager } from '../modeTextProtoManager';
import { q_property } from '../propertyTables';
import { groupBy, type Id } from '../table';
import * as tables from './hallowTables';

const DEFAULT_SKILL_CD = 5000;
const DEFAULT_MAX_HALO_LEVEL = 30;
const SKILL_PARTS = [1, 2, 3, 4];
/** Rows of `q_holyrelic_cfg`: the player's levels from which hallows are refined, and have spirits. */
const REFINE_FROM = 101;
const SPIRIT_FROM = 102;

const texts = ModeTextProtoManager.Instance;
const levelsOfHalos = tables.q_holyrelic_halo.derive(all => groupBy(all, row => row.q_halo_id));
/**
 * The 0 keeps an empty list from giving -Infinity, so the limits built on this are 0 for an empty
 * table.
 */
const highest = (values: readonly number[]) => Math.max(0, ...values);
/**
 * A missing row reads as 0, which as a level limit shuts nobody out.
 */
const setting = (id: number) => Number(tables.q_holyrelic_cfg.get(id)?.q_param ?? 0);
const green = (text: unknown) => rich(warpColorStr(GlobalConst.DEEP_GREEN, text));

/**
 * `count` is the number of refines, since `powerOf` multiplies it by the power of one refine.
 */
interface GrownHallow {
  level: number;
  stage: number;
  count: number;
  halos: readonly { modelId: number; level: number }[];
}

export class HallowsProtoManager {
  static readonly Instance = new HallowsProtoManager();

  readonly hallows_protos = tables.q_holyrelic;
  readonly get_holyrelic = tables.q_holyrelic.find;

  get holyIds(): number[] {
    return tables.q_holyrelic.keys();
  }

  get_HolyImg(id: Id): string | undefined {
    const hallow = this.get_holyrelic(id);
    return hallow && `${ResPath.HallowsPath}${hallow.q_img}.png`;
  }

  get_SkillCD(id: Id): number {
    // The default of five seconds is for a hallow without a row; a cooldown of 0 in the table is
    // kept.
    return this.get_holyrelic(id)?.q_skill_cd ?? DEFAULT_SKILL_CD;
  }

  get_q_holyrelic_desc(key: Id, column = 0): string {
    return texts.get_q_holyrelic_desc(key, column);
  }

  /** What a hallow adds to the power of its troop, beside what its spirit does. */
  powerOf({ level, stage, count, halos }: GrownHallow): number {
    // Level power 100, stage power 50, halos of 20 and 30, and 3 refines of 10 make 230. Parts
    // whose row is missing count as 0.
    return sum([
      this.get_holyrelic_level(level)?.q_power ?? 0,
      this.get_holyrelic_break(stage)?.q_power ?? 0,
      ...halos.map(halo => this.get_holyrelic_halo(halo.modelId, halo.level)?.q_halo_power ?? 0),
      count * this.q_power,
    ]);
  }

  // levels and stages

  readonly get_holyrelic_level = tables.q_holyrelic_level.find;
  readonly get_holyrelic_break = tables.q_holyrelic_break.find;

  get holyrelic_break() {
    return tables.q_holyrelic_break.values();
  }

  /** The stage that ends at this level. */
  get_holyrelic_break_bylevel(level: number) {
    // Only an exact cap matches: a level in the middle of a stage gives undefined.
    return this.holyrelic_break.findLast(stage => stage.q_maxLv === level);
  }

  /** The stage that unlocks this part of the skill. */
  get_holyrelic_break_byskill(part: number) {
    return this.holyrelic_break.findLast(stage => stage.q_unlock_skill === part);
  }

  get max_grade_level(): number {
    return highest(this.holyrelic_break.map(stage => stage.q_id));
  }

  get max_skill_level(): number {
    // The top level is recognised by its empty price, not by its number. If all levels had a
    // price, this would give 0.
    return tables.q_holyrelic_level.values().findLast(level => !level.q_cost)?.q_id ?? 0;
  }

  // halos

  readonly get_holyrelic_haloinfo = tables.q_holyrelic_haloinfo.find;

  get_haloIds(holyId: Id): number[] {
    return GetNumArray(this.get_holyrelic(holyId)?.q_halo_id);
  }

  /** The halo that comes before this one. */
  get_halo_lock_info(haloId: number) {
    // The first check keeps rows that name no next halo from matching a `haloId` of 0. The first
    // halo of a chain gives undefined.
    return tables.q_holyrelic_haloinfo
      .values()
      .findLast(({ q_next_id }) => q_next_id && q_next_id === haloId);
  }

  get_holyrelic_halo(haloId: number, level: number) {
    return levelsOfHalos()
      .get(haloId)
      ?.find(row => row.q_halo_level === level);
  }

  get_halo_attrs(haloId: number, level: number): number[][] {
    return numberPairs(this.get_holyrelic_halo(haloId, level)?.q_halo_attrs);
  }

  /** In angle markup. Level 0 is described as level 1, and one without a row not at all. */
  get_halo_attrs_desp(haloId: number, level?: number): string {
    const info = this.get_holyrelic_haloinfo(haloId);
    // `||` rather than `??`, because level 0 must turn into 1 just as a missing level does.
    if (!info || !this.get_holyrelic_halo(haloId, level || 1)) return '';
    // The pairs are flattened to name, amount, name, amount, and the text's placeholders have to
    // follow that order. An attribute without a property row brings its amount alone, so the later
    // values move up one place.
    const values = this.get_halo_attrs(haloId, level || 1).flatMap(([id, value]) => {
      const property = q_property.get(id);
      const amount = green(property?.q_isPercent ? `${getDigits(value)}%` : value);
      return property ? [green(property.q_property_name), amount] : [amount];
    });
    // The text is converted before the values go in, so the conversion doesn't touch the markup
    // that `green` has already made.
    return warpWords2(UBB2HTML(texts.get_q_holyrelic_halo_desc(info.q_halo_desc)), values);
  }

  get_max_halo_lv(haloId: number): number {
    const levels = levelsOfHalos().get(haloId);
    // The default is for a halo that has no level rows at all; otherwise the highest level in its
    // rows counts, whatever their order.
    return levels ? highest(levels.map(row => row.q_halo_level)) : DEFAULT_MAX_HALO_LEVEL;
  }

  // refining

  get refineLimitLv(): number {
    return setting(REFINE_FROM);
  }

  get q_cost_item(): string[] {
    return split(tables.q_refine_cost.get(1)?.q_cost_item, ';');
  }

  get q_atrrs(): string[] {
    return split(tables.q_refine_cost.get(1)?.q_atrrs, ';');
  }

  get q_power(): number {
    return tables.q_refine_cost.get(1)?.q_power ?? 0;
  }

  get maxRefineCnt(): number {
    return highest(tables.q_refine_level.values().map(step => step.q_lv_limit));
  }

  maxRefineCount(level: number): number {
    const steps = tables.q_refine_level;
    // The keys are the starting levels. With 5 refines from level 10 and 8 from level 20, level 15
    // gives 5, and a level below 10 gives 0. The keys must rise for `findLast` to meet the right
    // step.
    return steps.find(steps.keys().findLast(from => from <= level))?.q_lv_limit ?? 0;
  }

  /** The level that a hallow needs to be refined more than `count` times. */
  limitLv(count: number): number {
    const steps = tables.q_refine_level;
    const levels = steps.keys();
    // In the same example a count of 5 gives level 20, the first step that allows more. A count of
    // 8 exceeds no step's offer, so the last level, 20, is returned as well; callers can't tell
    // from the result that the maximum is reached. The `!` holds because the keys come from this
    // very table.
    return levels.find(from => steps.get(from)!.q_lv_limit > count) ?? levels.at(-1) ?? 0;
  }

  // skills

  readonly get_holyrelic_skill = tables.q_holyrelic_skill.find;

  /** Part 0 is all four parts, a line each; part 5 is the short form. */
  get_q_holyrelic_skill_desc(skillId: Id, part = 0): string {
    const skill = this.get_holyrelic_skill(skillId);
    if (!skill) return '';
    // A part without text still takes its line, as `get_skill_desc` returns "" for it and `join`
    // keeps empty entries.
    return (part ? [part] : SKILL_PARTS)
      .map(one => this.get_skill_desc(skill[`q_skill_des${one}`]))
      .join('\n');
  }

  get_skill_desc(text: string | undefined): string {
    if (!text) return '';
    // "7|10,20" looks up text 7 and fills in 10 and 20. The values stay strings, so they appear as
    // the table writes them.
    const [key, values] = text.split('|');
    return warpWords2(texts.get_q_holyrelic_skill_desc(key), split(values, ','));
  }

  // spirits

  readonly holyspirit_protos = tables.q_holyspirit;
  readonly get_q_holyspirit = tables.q_holyspirit.find;

  get spiritLimitLv(): number {
    return setting(SPIRIT_FROM);
  }

  get maxSpiritLv(): number {
    // The keys are the spirit's levels, so the highest key is the top level whatever the row
    // order.
    return highest(tables.q_holyspirit.keys());
  }
}
