/*
 * Answers what a constellation costs, gives and allows, by looking up rows of the constellation
 * tables. It keeps no progress of its own: callers pass the id, the level and the stage. The id
 * picks the row of the sign and the numbered attribute column, the level its own row, and the
 * stage the cap on levels and the price of the break.
 */
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { CostInfo, costsOf, sumCosts } from '../gods/costs';
import * as tables from './constellationTables';
import { SingleCostInfo } from './singleCostInfo';

const priceOf = (text: string | undefined) => new SingleCostInfo(...GetNumArray(text));

export class ConstellationProtoMgr {
  static readonly Instance = new ConstellationProtoMgr();

  readonly getConstellation = tables.q_sign_type.find;
  readonly getConstellationLvCfg = tables.q_sign_lv.find;
  readonly getConstellationBreak = tables.q_sign_break.find;
  readonly getSkillParams = tables.getSkillParams;

  get constellationMain() {
    return tables.q_sign_main.find(1);
  }

  get constellations(): tables.Sign[] {
    // `toSorted` sorts a copy, so the table's own row order stays as it is.
    return tables.q_sign_type.values().toSorted((a, b) => a.q_id - b.q_id);
  }

  get maxBreak(): number {
    // Takes the last row, not the highest id, so the rows must end with the top stage.
    return tables.q_sign_break.values().at(-1)?.q_id ?? 1;
  }

  isMaxLevel(level: number): boolean {
    return !this.getConstellationLvCfg(level + 1);
  }

  isExceededMaxBreakLv(stage: number): boolean {
    return stage > this.maxBreak;
  }

  /** Whether the next step is the break to another stage. */
  isBreak(stage: number, level: number): boolean {
    return this.getConstellationBreak(stage)?.q_maxLv === level;
  }

  isUnlockSkill(stage: number): boolean {
    // Without the settings row the threshold is infinite, and the skill stays locked at every
    // stage.
    return stage >= (this.constellationMain?.q_openskill ?? Number.POSITIVE_INFINITY);
  }

  getMaxLevelByBreak(stage: number): number {
    return this.getConstellationBreak(stage)?.q_maxLv ?? 1;
  }

  getUnlockCostInfo(id: number): SingleCostInfo {
    return priceOf(this.getConstellation(id)?.q_unlock);
  }

  getUpgradeCostInfo(id: number, level: number): SingleCostInfo {
    const [sign, row] = [this.getConstellation(id), this.getConstellationLvCfg(level)];
    // The item comes from the sign and the count from the level's row, so both must exist.
    return sign && row ? new SingleCostInfo(sign.q_item_id, row.q_upgrade) : new SingleCostInfo();
  }

  getBreakCostInfo(stage: number): SingleCostInfo {
    return priceOf(this.getConstellationBreak(stage)?.q_costcnt);
  }

  getResetRewards(id: number, level: number, stage: number): CostInfo[] {
    const [sign, row] = [this.getConstellation(id), this.getConstellationLvCfg(level)];
    const forLevels = sign && row ? [new CostInfo(sign.q_item_id, row.q_reset)] : [];
    return sumCosts([...forLevels, ...costsOf(this.getConstellationBreak(stage)?.q_reset)]);
  }

  /** Pairs of attribute and value. */
  getConstellationAttr(id: number, level: number): number[][] {
    // The id names the column: constellation 3 reads `q_attrs3` of the level's row.
    return numberPairs(this.getConstellationLvCfg(level)?.[`q_attrs${id}`]);
  }
}
