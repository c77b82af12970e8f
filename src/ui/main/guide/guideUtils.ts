import { closeDialogByType } from '../../../core/dialogs';
import { askServer } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import { q_guide } from '../../../data/config/guideTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import {
  ReqStoryGetNowTalkMsg,
  ReqStoryGetTalkGroupMsg,
  ResStoryGetTalkGroupMsg,
  ResStoryNowTalkMsg,
} from '../../../protocol/story';
import { setGListDrag } from '../../framework/utils/listDrag';
import { TalkCtrl } from '../talk/talkCtrl';
import { GuideCmdTriggerInput } from './guideCmd';
import { GuideCmdStorage } from './guideCmdStorage';
import { GuideProto } from './guideProto';
import { guideState } from './guideState';
import { abyssGuide, GuideSystem } from './guideSystem';
import { progress } from './progress';

const formationGuide = 100018;

/** What the login and the features' screens ask of the tutorial. */
export const GuideUtils = {
  debug_isOpenGuide: true,

  // ---- how far the player has come

  /** Asks the server, starts the tutorial if there is more of it, and goes on. */
  createGuide(done: () => void): void {
    TalkCtrl.Instance.initTalk();
    GuideUtils.sendGetServerSaveId(() => {
      if (progress.serverSaveId > 0) {
        done();
        inited();
        return;
      }
      GuideUtils.sendSeverGetGroupIds(() => {
        if (GuideUtils.debug_isOpenGuide && !GuideUtils.isCompleteGuide() && !guideState.isOpenGuide) {
          GuideCmdStorage.Instance.init(GuideSystem.Instance);
          GuideSystem.Instance.initGuide();
        }
        done();
        inited();
        MsgDispatcher.Instance.sendEvent(Message.Complete_Get_Guide_Info);
      });
    });
  },

  sendGetServerSaveId(done: () => void): void {
    askServer(GuideUtils, new ReqStoryGetNowTalkMsg(), ResStoryNowTalkMsg, ({ talkId }) => {
      progress.serverSaveId = talkId;
      done();
    });
  },

  sendSeverGetGroupIds(done: () => void): void {
    askServer(GuideUtils, new ReqStoryGetTalkGroupMsg(), ResStoryGetTalkGroupMsg, ({ talkGroupList }) => {
      progress.completeGuideGroups = [...talkGroupList];
      done();
    });
  },

  /** Whether a step is one that every new player goes through. */
  checkGuideForge: (stepId: number): boolean => q_guide.find(stepId)?.q_isMustGuide === 0,

  isCompleteGuide: (): boolean =>
    q_guide.values().every(step => progress.checkGroupIdIsComplete(step.q_groupId)),

  /** Until then nobody leaves a fight. An operator's tutorial may have no forced lesson. */
  isCompleteMustGuide(): boolean {
    const last = GuideProto.Instance.mustGuideGroupIds.at(-1);
    return last === undefined || GuideUtils.checkBeforeGroup(last);
  },
  /** Whether this group is done, or a later one. */
  checkBeforeGroup: (groupId: number): boolean => progress.completeGuideGroups.some(id => id >= groupId),

  // ---- lessons

  triggerSpecificCmd(specific: number): void {
    GuideCmdStorage.Instance.triggerAllCmd(new GuideCmdTriggerInput({ specific }));
  },

  /** Whether lessons wait: of the player's level, of his stage, of the floor that he has reached. */
  isTrigLevel(): boolean {
    if (!guideState.isOpenGuide) return false;
    const step = GuideProto.Instance.saveGuideByPlayerLevel.get(services.data.CharactorInfo.level);
    return !!step && !progress.checkGroupIdIsComplete(step.q_groupId);
  },
  isExpedTrigger: (): boolean => guideState.isOpenGuide && !!GuideProto.Instance.getExpedGuide(),
  isTrigAbyssGuide(): boolean {
    const { step, floor, passed } = abyssGuide();
    return !!step && passed === floor && !progress.checkGroupIdIsComplete(step.q_groupId);
  },

  // ---- while a step points at something

  isShowGuide: (): boolean => GuideSystem.Instance.guideComIsShow(),

  /** Keeps a list still while the hand points at it. */
  isTouchEffect(list?: List | null): void {
    if (list && GuideUtils.isShowGuide()) setGListDrag(list);
  },
  recoverTouchEffect(list?: List | null): void {
    if (list && !list.scrollPane.touch) list.scrollPane.touch = true;
  },

  /** The offer for a first payment doesn't interrupt the tutorial. */
  checkFirstRecharge(): void {
    if (guideState.isGuiding) closeDialogByType(Type.FirstRe);
  },

  checkIsOnMain5(): void {
    if (GuideSystem.Instance.runningOperate !== formationGuide) return;
    clock.frameOnce(3, GuideUtils, () => closeDialogByType(Type.SelectGodPage));
  },

  /** Puts the hero at whom the hand points into the place to which it points. */
  handleGodCardsPos: (cards: { godId: bigint }[]): void => swap(cards, GuideSystem.Instance.getGodInPos()),
  handleWarTeamPos: (gods: { godId: bigint }[]): void =>
    swap(gods, GuideSystem.Instance.getWarTeamGodInPos()),
};

function inited(): void {
  progress.isGuideInited = true;
  tutorial.guide = GuideSystem.Instance;
  tutorial.talks = TalkCtrl.Instance;
  tutorial.lessons = GuideUtils;
}

function swap(gods: { godId: bigint }[], [choice, place]: readonly number[]): void {
  if (!place) return;
  const godId = GodDataCtrl.Instance.getMaxPowerGod(choice)?.godId;
  const from = Math.max(
    gods.findIndex(one => one.godId === godId),
    0,
  );
  const to = place - 1;
  // A list that is too short for the place stays as it is.
  if (from < gods.length && to < gods.length) [gods[from], gods[to]] = [gods[to], gods[from]];
}
