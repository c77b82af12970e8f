import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { chapterOf, q_expedition_main } from '../../data/config/campaignTables';
import { newOffice } from '../../data/nodes/player/newOffice';
import { WarTeamMsg } from '../../data/troops/warTeamMsg';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { GameCenter } from '../entry/gameCenter';
import { PlayerTalk } from '../fighter/hud/playerTalk';
import { fightScreen } from '../ports';
import { onFightReset } from '../registry';

/** Whether the boss of the campaign may be left to the server. */
export const SkipAnswer = { allowed: 0, tooEarly: 1, decided: 2, guided: 3 } as const;

/** Global values that name a stage: a boss may be skipped once it is passed; up to it the player casts by hand. */
const SKIP_AFTER_STAGE = 1390008;
const BY_HAND_UNTIL_STAGE = 1390009;
/** Milliseconds from a new stage until its news are shown. */
const NEWS_DELAY = 500;
const STAGES_OF_CHAPTER = 10000;

/** Small things that modes share: hallows and effects; and what the client asks of the idle fight. */
export const CopyUtil = {
  /** The stage that the idle fight showed last. */
  _cacheChapterId: 0,

  /** By attribute, for the troop at this index of those that fight. */
  getHallowAttr: (troopIndex = 0) =>
    services.data.HallowsNode.GetTroopAttrs(WarTeamMsg.fightTroops[troopIndex] ?? 0, true),
  getHallowAttrTeam2: (troopIndex = 0) =>
    services.data.HallowsNode.GetTroopAttrs(WarTeamMsg.fightTroops[troopIndex] ?? 0, false),

  // effects, for which nobody waits

  playBossComing() {
    MsgDispatcher.Instance.sendEvent(Message.Play_BossArriveEffect);
  },
  playDevilBossComing() {
    MsgDispatcher.Instance.sendEvent(Message.Play_DevilBossArriveEffect);
  },
  playPKBeginEffect() {
    MsgDispatcher.Instance.sendEvent(Message.Play_PKBeginEffect);
  },
  playerRound(round: number) {
    MsgDispatcher.Instance.sendEvent(Message.Play_FightBeginEffect, round);
  },

  // the idle fight

  delayShowHookTips(stageId: number) {
    withNewsDelay(() => {
      const chapter = chapterOf(stageId);
      const title = q_expedition_main.find(chapter)?.q_name ?? '';
      const name = title.slice(title.indexOf('·') + 1).trim();
      const before = CopyUtil._cacheChapterId;
      CopyUtil.showHookTips(`${name} ${chapter}-${stageId % STAGES_OF_CHAPTER}`, before, stageId);
      CopyUtil._cacheChapterId = stageId;
      newOffice.onStage(before, stageId);
    });
  },
  showHookTips(text: string, stageBefore: number, stageId: number) {
    MsgDispatcher.Instance.sendEvent(Message.Show_HookTips, text, stageBefore, stageId);
  },
  delayShowHookRewardEffect() {
    withNewsDelay(() => MsgDispatcher.Instance.sendEvent(Message.HookRewardRefresh));
  },
  delayPlayWordAnimation() {
    withNewsDelay(() => fightScreen.mainPage.playWordAnimation());
  },

  hideAutoFightOnHook(stageId: number): boolean {
    return stageId > 0 && stageId <= stageIn(BY_HAND_UNTIL_STAGE);
  },

  /** A `SkipAnswer`. */
  hasSkipHookButton(): number {
    const passed = services.data.ExpeditonNode.getData()?.doneStageId ?? 0;
    if (passed < stageIn(SKIP_AFTER_STAGE)) return SkipAnswer.tooEarly;
    if (!GameCenter.hookFight?.isBossUndecided) return SkipAnswer.decided;
    return services.isGuiding() ? SkipAnswer.guided : SkipAnswer.allowed;
  },

  /** The gods have nothing more to say to a player of this level. */
  isPlayerSayEnd: (): boolean => PlayerTalk.getNextWord() === '',
};

ofPlayer(CopyUtil);

const stageIn = (globalId: number) => Number(services.globalValue(globalId)) || 0;
const withNewsDelay = (show: () => void) => DelayCore.Instance.add(new DelayTask(NEWS_DELAY, show));

onFightReset(() => {
  CopyUtil._cacheChapterId = 0;
  newOffice.getNewGMIcon = false;
});
