import { type GuideStep, q_guide, q_guide_talk } from '../src/data/config/guideTables';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { GuideCmdStorage } from '../src/ui/main/guide/guideCmdStorage';
import { TriggerType } from '../src/ui/main/guide/guideProto';
import { GuideSystem } from '../src/ui/main/guide/guideSystem';
import { progress } from '../src/ui/main/guide/progress';
import { GuideType } from '../src/ui/main/guide/stepView';
import { placeToPress } from './followHand';
import { given } from './given';
import type { Player } from './headless';
import { shownNodes } from './shownNodes';
import { A_FIGHT } from './stories';

/* Lessons that the sandbox's tutorial doesn't give, but an operator's may: each is played in its real screen. */

export type Step = Partial<GuideStep>;

const guide = GuideSystem.Instance;

/** Points at something, and is done when the game tells of this code; without one, with the press. */
export const press = (q_target: string, code = 0, more: Step = {}): Step => ({
  q_guideType: GuideType.click,
  q_triggerType: code ? TriggerType.codeModel : TriggerType.target,
  q_triggerOperate: code,
  q_target,
  q_arrowAnim: 1,
  ...more,
});

/** A word of the narrator, which may wait for its moment. */
export const talk = (q_triggerType = 0, q_triggerOperate = 0, more: Step = {}): Step => ({
  q_guideType: GuideType.talk,
  q_talkId: 1,
  q_isMustGuide: 1,
  q_triggerType,
  q_triggerOperate,
  ...more,
});

/** These steps are the whole tutorial from now on. They have the ids 1, 2, 3 and so on, and follow one another. */
export function giveLesson(steps: readonly Step[]): void {
  MsgDispatcher.Instance.sendEvent(Message.DESTROY_GUIDE);
  given(q_guide_talk, [{ q_id: 1, q_desc: 'Listen!' }]);
  given(
    q_guide,
    steps.map((step, i) => ({
      q_guideId: i + 1,
      q_groupId: i + 1,
      q_nextId: i + 1 < steps.length ? i + 2 : 0,
      q_isMustGuide: steps[0].q_isMustGuide ?? 0,
      ...step,
    })),
  );
  progress.completeGuideGroups = [];
  GuideCmdStorage.Instance.init(guide);
  guide.initGuide();
}

/** Does as the hand says until this step runs. */
export const followTo = (player: Player, step: number): Promise<void> =>
  follow(player, () => guide.curGuideId === step, `step ${step}`);

/** The same until all steps are done. */
export const followToEnd = (player: Player): Promise<void> =>
  follow(
    player,
    () => guide.curGuideId <= 0 && progress.checkGroupIdIsComplete(q_guide.size()),
    'the end of the lesson',
  );

/** Does as the tutorial says, until something is so. */
export function follow(
  player: Player,
  isEnough: () => boolean,
  what = 'the end of the tutorial',
): Promise<void> {
  const pressOn = () => {
    const place = !isEnough() && placeToPress(shownNodes(stage));
    if (place) pointer.tap(place.x, place.y);
    return isEnough();
  };
  return player.until(pressOn, what, A_FIGHT);
}
