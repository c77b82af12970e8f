import { type GuideStep, q_guide, q_guide_talk } from '../../../data/config/guideTables';
import { services } from '../../../framework/services';
import { progress } from './progress';

/** How a step begins and what moves it on. `q_triggerOperate` tells the number that is meant. */
export const TriggerType = {
  /** A press anywhere. */
  screen: 1,
  /** A press on what the hand points at. */
  target: 2,
  /** A dialog that opens. */
  dialog: 3,
  /** A kind of lesson that the server asks for. */
  server: 4,
  /** A building of the main city, by its function. */
  cityIcon: 5,
  /** A point that features tell of, by its code. */
  codeModel: 6,
  /** The return to the idle fight at a stage of the campaign. */
  stage: 7,
  /** The announcement of a new troop at a stage. */
  stageTroop: 8,
  /** A trial fight, by its row. */
  trialFight: 9,
  /** A moment of the campaign's boss fight: see `FightMoment`. */
  bossFight: 10,
  /** The picture of a hero that closes, by what it showed. */
  godShow: 11,
} as const;

export const FightMoment = { wave: 1, boss: 2, over: 3, back: 4 } as const;

/** These begin a lesson at a stage. */
const stageTriggers: readonly number[] = [TriggerType.stage, TriggerType.stageTroop];

/** Whether every new player goes through this step. */
export const isForced = (step: GuideStep): boolean => step.q_isMustGuide === 0;

/** A step and all that follow it, up to one that begins a lesson of its own if it isn't led to. */
export function restOfLesson(step: GuideStep): GuideStep[] {
  const rest = [step];
  let next = q_guide.find(step.q_nextId);
  while (next && !rest.includes(next) && !stageTriggers.includes(next.q_triggerType)) {
    rest.push(next);
    next = q_guide.find(next.q_nextId);
  }
  return rest;
}

const mustGroups = q_guide.derive(steps =>
  [...new Set(steps.filter(isForced).map(step => step.q_groupId))].sort((a, b) => a - b),
);
const byLevel = q_guide.derive(
  steps => new Map(steps.filter(step => step.q_trigLv > 0).map(step => [step.q_trigLv, step])),
);

/** Answers questions about the tutorial's script. */
export class GuideProto {
  static readonly Instance = new GuideProto();

  /** All steps, by rising id. */
  readonly Protos = q_guide;
  readonly getProto = q_guide.find;
  readonly getTalk = q_guide_talk.find;

  /** The groups that every new player goes through, in their order. */
  get mustGuideGroupIds(): readonly number[] {
    return mustGroups();
  }
  get lastGuideId(): number {
    return q_guide.values().at(-1)?.q_guideId ?? 0;
  }
  isFightGuide(stepId: number): boolean {
    return q_guide.find(stepId)?.q_isFight === 1;
  }

  /** The steps that levels start, by their level. */
  get saveGuideByPlayerLevel(): ReadonlyMap<number, GuideStep> {
    return byLevel();
  }

  /** The lesson of the stage at which the idle fight stands, as long as it is to come. */
  getExpedGuide(): GuideStep | undefined {
    const stage = services.data.ExpeditonNode.HookStageId;
    if (!stage) return undefined;
    return q_guide
      .values()
      .find(
        step =>
          stageTriggers.includes(step.q_triggerType) &&
          step.q_triggerOperate === stage &&
          !progress.checkGroupIdIsComplete(step.q_groupId),
      );
  }
  /** Whether it is the lesson of this moment: 1 the return to the idle fight, 2 the announcement of a troop. */
  isExpedTriggerType(step: GuideStep, kind: number): boolean {
    return step.q_triggerType === (kind === 2 ? TriggerType.stageTroop : TriggerType.stage);
  }
}
