import type { GuideStep } from '../../../data/config/guideTables';
import {
  type GameValues,
  type GuideCmdCondition,
  type GuideCmdConditionInput,
  GuideCmdConditionStorage,
  type TriggerValues,
} from './guideConditions';
import { progress } from './progress';

/** What starts steps: which of them, and what their conditions may ask. */
export class GuideCmdTriggerInput {
  /** The one step that is meant, 0 for whichever fits. */
  specific = 0;
  /** Starts the step whatever its conditions say. */
  isMustGuide = false;
  /** The types of conditions that it concerns; -1 stands for all. */
  canTriggerConditions: readonly number[] = [-1];
  triggerSource = 0;
  param: TriggerValues = {};
  globalParam: GameValues = {};

  constructor(values: Partial<GuideCmdTriggerInput> = {}) {
    Object.assign(this, values);
  }
}

export interface GuideCmdTriggerOutput {
  /** The step in place of a skipped one. */
  skipId: number;
  canSkip: boolean;
}

/** A list of conditions, and what holds when there is none. */
export interface GuideConditionParam {
  cfgIndex: 0 | 1;
  noCondResult: boolean;
  conditions: readonly (GuideCmdCondition | undefined)[];
  triggerParam: GuideCmdTriggerInput;
}

/** Carries out what commands decide. */
export interface StepRunner {
  /** The trigger tables are built with the first step that runs, and after they were dropped. */
  prepareTables(stepId: number): void;
  _openUI(step: GuideStep): void;
  _showGuide(stepId: number): void;
}

/** One step of the script, as far as it is about whether the step begins. */
export class GuideCmd {
  private cfg!: GuideStep;
  private triggerConditions: (GuideCmdCondition | undefined)[] = [];
  private skipConditions: (GuideCmdCondition | undefined)[] = [];

  constructor(private readonly runner: StepRunner) {}

  setCfg(cfg: GuideStep): void {
    this.cfg = cfg;
    this.triggerConditions = conditionsOf(cfg.q_trigCond);
    this.skipConditions = conditionsOf(cfg.q_skipCond);
  }

  getID(): number {
    return this.cfg.q_guideId;
  }
  getGroupId(): number {
    return this.cfg.q_groupId;
  }
  isMustGuide(): boolean {
    return this.cfg.q_isMustGuide === 0;
  }
  containsTriggerCond(types: readonly number[]): boolean {
    return types.includes(-1) || this.triggerConditions.some(one => !!one && types.includes(one.getType()));
  }

  /** Runs the step if its conditions hold; if not, the step that runs ends. */
  onTrigger(input: GuideCmdTriggerInput): GuideCmdTriggerOutput {
    if (this._isAllConditionEnough(input)) this.doGuide(input);
    else {
      input.param.useSkillResultList?.push(false);
      this.runner._showGuide(0);
    }
    return { skipId: 0, canSkip: false };
  }

  onDoGuide(input: GuideCmdTriggerInput): void {
    this.doGuide(input);
  }

  private doGuide(input: GuideCmdTriggerInput): void {
    input.param.useSkillResultList?.push(true);
    this.runner.prepareTables(this.getID());
    this.runner._openUI(this.cfg);
    this.runner._showGuide(this.getID());
  }

  isTriggerGuide(input: GuideCmdTriggerInput): boolean {
    return !progress.checkGroupIdIsComplete(this.getGroupId()) && this._isAllConditionEnough(input);
  }

  /** The first condition that holds tells which step comes instead. */
  onSkipGuide(input: GuideCmdTriggerInput): GuideCmdTriggerOutput {
    const index = this.skipConditions.findIndex((one, i) => !one || this.holds(one, i, 1, input));
    if (index < 0) return { skipId: 0, canSkip: false };
    const { q_skipId } = this.cfg;
    return { skipId: Number(q_skipId.split(',')[q_skipId.includes(',') ? index : 0]) || 0, canSkip: true };
  }

  _isAllConditionEnough(input: GuideCmdTriggerInput): boolean {
    return this.evaluate({
      cfgIndex: 0,
      noCondResult: true,
      conditions: this.triggerConditions,
      triggerParam: input,
    });
  }
  _isAllSkipConditionEnough(input: GuideCmdTriggerInput): boolean {
    return this.evaluate({
      cfgIndex: 1,
      noCondResult: false,
      conditions: this.skipConditions,
      triggerParam: input,
    });
  }

  private evaluate({ cfgIndex, noCondResult, conditions, triggerParam }: GuideConditionParam): boolean {
    if (!conditions.length) return noCondResult;
    return conditions.every((one, i) => !one || this.holds(one, i, cfgIndex, triggerParam));
  }

  private holds(condition: GuideCmdCondition, index: number, cfgIndex: 0 | 1, input: GuideCmdTriggerInput) {
    const asked: GuideCmdConditionInput = {
      guideCfg: this.cfg,
      cfgIndex,
      conditionIndex: index,
      inputParam: input.param,
      globalParam: input.globalParam,
    };
    return condition.exec(asked).result;
  }
}

function conditionsOf(text: string): (GuideCmdCondition | undefined)[] {
  const parts = text.split(';').filter(part => part !== '');
  return parts.map(part => GuideCmdConditionStorage.Instance.getCondition(part.split(',')[0]));
}
