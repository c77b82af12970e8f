import { q_guide } from '../../../data/config/guideTables';
import { services } from '../../../framework/services';
import { GuideCmd, type GuideCmdTriggerInput, type StepRunner } from './guideCmd';

/** The steps that can begin. One that has been run leaves. */
export class GuideCmdStorage {
  static readonly Instance = new GuideCmdStorage();

  private readonly commands = new Map<number, GuideCmd>();
  private runner!: StepRunner;

  init(runner: StepRunner): void {
    this.runner = runner;
    this.commands.clear();
    for (const { q_guideId } of q_guide.values()) this.rollBackCmd(q_guideId);
  }

  /**
   * Offers a trigger to the steps, in the order of their ids. A step that is named is told to begin; without a name
   * the first one begins that is not done and whose conditions hold. A step that can be skipped hands on to
   * the one in its place.
   */
  triggerAllCmd(input: GuideCmdTriggerInput): void {
    input.globalParam.nowHookStageId = services.data.ExpeditonNode.HookStageId;
    const named = input.specific > 0;
    const command = named ? this.commands.get(input.specific) : this.findFitting(input);
    if (!command?.containsTriggerCond(input.canTriggerConditions)) return;
    const begins = this.afterSkips(command, input);
    if (named && !input.isMustGuide) begins?.onTrigger(input);
    else begins?.onDoGuide(input);
  }

  removeCmdByID(stepId: number): void {
    this.commands.delete(stepId);
  }

  /** Lets a step begin once more. */
  rollBackCmd(stepId: number): void {
    const step = q_guide.get(stepId);
    if (!step) return;
    const command = new GuideCmd(this.runner);
    command.setCfg(step);
    this.commands.set(stepId, command);
  }

  private findFitting(input: GuideCmdTriggerInput): GuideCmd | undefined {
    return [...this.commands.values()]
      .sort((a, b) => a.getID() - b.getID())
      .find(
        command =>
          (!input.isMustGuide || command.isMustGuide()) &&
          command.containsTriggerCond(input.canTriggerConditions) &&
          command.isTriggerGuide(input),
      );
  }

  private afterSkips(command: GuideCmd, input: GuideCmdTriggerInput): GuideCmd | undefined {
    const seen = new Set<GuideCmd>();
    let begins: GuideCmd | undefined = command;
    while (begins && !seen.has(begins)) {
      seen.add(begins);
      const { canSkip, skipId } = begins.onSkipGuide(input);
      if (!canSkip) return begins;
      begins = this.commands.get(skipId);
    }
    return undefined;
  }
}
