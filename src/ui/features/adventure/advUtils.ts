/*
 * Gathers what the adventure's screens have in common: telling stories in turn, opening the gift,
 * troop and god dialogs, and a few lookups. A story goes through _talkCtrl into one waiting list;
 * tellNext starts the next one when no talk is running, and the end of each story calls it again.
 * Gift windows go through showGift, which looks after each of them whether the chapter is now
 * complete.
 */
import { ResPath } from '../../../core/resPath';
import { getSceneId } from '../../../data/config/adventure/advProtoMgr';
import {
  type AdvEvent,
  type AdvSceneRow,
  q_advmain,
  q_advscene,
  StoryKind,
} from '../../../data/config/adventure/advTables';
import { HallowsProtoManager } from '../../../data/config/holyLand/hallowsProtoManager';
import { FULL_RATE } from '../../../data/nodes/adventure/adventureNode';
import { isCompleteId } from '../../../data/nodes/adventure/relations';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { ofPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { InnerParamGetGiftTip } from '../../framework/dialogVo';
import { type GiftReward, RewardKind } from '../../framework/icons/rewardList';
import { openDialog } from '../../framework/openDialog';
import { TalkCtrl } from '../../main/talk/talkCtrl';
import type { GodSelection } from './dungeon/troopDialogs';

type Done = () => void;

export const BoxKind = { big: 1, small: 2 } as const;
const ITEM = 1;
const RARITY_LOOKS: Readonly<Record<number, number | undefined>> = { 3: 1, 5: 2 };

const node = () => services.data.AdventureData;
/** Stories that have come while another is told. They follow it. */
const waiting = ofPlayer<Done[]>([]);

/** What the screens of the adventure share. A story that has nothing left to tell is over at once. */
export const AdvUtils = {
  getSceneId,
  isCompleteId,
  getCtrlIndex: (quality: number): number => RARITY_LOOKS[quality] ?? 0,
  getBombIcon: (): string => ResPath.getGoodsIcon('icon_bomb'),

  // A missing scene is passed on as story 0, the same number storyOf gives for an event without a
  // fitting story.
  advSceneTalk: (scene: AdvSceneRow | undefined, done?: Done) => _talkCtrl(scene?.q_enter_story ?? 0, done),
  advCompleteTalk: (event: AdvEvent, done?: Done) => _talkCtrl(storyOf(event, StoryKind.after), done),
  advBeforeTalk: (event: AdvEvent, done: Done) => _talkCtrl(storyOf(event, StoryKind.before), done),

  closeTalk() {
    // The list is emptied before the talk is closed, so that an end reported by the closing finds
    // nothing more to start. The callbacks of the stories that were waiting are dropped with them.
    waiting.length = 0;
    TalkCtrl.Instance.closeAdvTalk();
  },

  advWinTalk() {
    // Each call takes one event from the front, so two won fights need two calls. With an empty
    // list nothing happens.
    const event = node().talkEvents.shift();
    if (event) AdvUtils.advCompleteTalk(event);
  },

  enterSceneTip(chapter: number, scene: number) {
    const name = q_advscene.find(getSceneId(chapter, scene))?.q_mapName;
    if (name) services.floatTip(lang('110030', name));
  },

  hasRedPoint(chapterId: number): boolean {
    const chapter = q_advmain.find(chapterId);
    return !!chapter && services.data.CharactorAllInfo.totalFightPower >= chapter.q_power;
  },

  /** Each text is "type,item,count". */
  openGetRwardDlg(texts: readonly string[]) {
    showGift(texts.map(GetNumArray).map(([type, itemModelId, num]) => ({ type, itemModelId, num })));
  },

  /** From id, count, id, count and so on. */
  openGetHallowDlg(values: readonly (string | number)[]) {
    // Reads the flat list in pairs: [7, 2, 9, 1] gives two of id 7 and one of id 9. A single value
    // left over at the end is dropped.
    const rewards = Array.from({ length: Math.floor(values.length / 2) }, (_, i) => {
      const [itemModelId, num] = values.slice(2 * i, 2 * i + 2).map(Number);
      const type = HallowsProtoManager.Instance.get_holyrelic(itemModelId) ? RewardKind.hallow : ITEM;
      return { type, itemModelId, num };
    });
    const titled = Object.assign(new InnerParamGetGiftTip(), { title: lang('110021') });
    // One plain item among the rewards is enough to lose the title for hallows.
    showGift(rewards, rewards.every(({ type }) => type === RewardKind.hallow) ? titled : null);
  },

  openRsdRwdDlg(chapterId: number, boxKind: number) {
    openDialog(Type.AdvRewardDlg, [chapterId, boxKind]);
  },

  openCompleteDlg() {
    if ((node().getNowPercent(node().nowAdvId) ?? 0) >= FULL_RATE) openDialog(Type.AdvCompleteDlg);
  },

  openTeamDlg(owner: object, callback: Done) {
    openDialog(Type.DgaTeamDlg, owner, { isModal: true, callback });
  },

  openSelectGodDlg(owner: object, onHidden: Done, args: GodSelection) {
    // The callback gets the owner as its this, so a method can be handed over unbound.
    openDialog(Type.DgaSelectGodDlg, args, { isModal: true, hideHandler: () => onHidden.call(owner) });
  },
};

/** 0 unless the event has a story of this kind. */
function storyOf({ q_story }: AdvEvent, wanted: number): number {
  // For "2,305" the result is 305 if kind 2 is wanted and 0 for other kinds. A text without a
  // second number gives 0 too.
  const [kind, story = 0] = GetNumArray(q_story);
  return kind === wanted ? story : 0;
}

function _talkCtrl(story: number, done?: Done) {
  // This is a function because it is asked twice: now, to see whether anything is left to tell,
  // and again when the story's turn comes, since lines told meanwhile may have moved its
  // beginning.
  const firstLine = () => node().getStartTalkId(story);
  const end = () => {
    done?.();
    tellNext();
  };
  // With nothing to tell, the callback runs before _talkCtrl returns and doesn't wait for stories
  // already in the list.
  if (!firstLine()) {
    done?.();
    return;
  }
  waiting.push(() => TalkCtrl.Instance.startAdvTalk(firstLine(), id => node().reqAdvSaveStoryId(id), end));
  tellNext();
}

function tellNext() {
  if (!TalkCtrl.Instance.isAdvTalking) waiting.shift()?.();
}

function showGift(rewards: readonly GiftReward[], innerParam: InnerParamGetGiftTip | null = null) {
  openDialog(Type.GetGiftTip, rewards, { innerParam, hideHandler: () => AdvUtils.openCompleteDlg() });
}
