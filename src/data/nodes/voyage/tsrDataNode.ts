/*
 * Keeps the server's latest answers about the road, one chapter and one stage, and runs a stage's
 * fight. Requests return nothing; the answers arrive in the handlers set up by `init`, which
 * replace or amend the stored messages that the getters read. Until an answer is there, the
 * getters report closed, unmet, unused or unhurt. A fight joins, starts and reports its end
 * through one shared `ZoneFight`, while the health saved on the server comes from the stored
 * chapter and stage.
 */
import { fights } from '../../../core/fights';
import { GlobalConst } from '../../../framework/utils/globalConst';
import * as wire from '../../../protocol/transcend';
import { ReqSglZoneFailMsg } from '../../../protocol/zoneFight';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { TsrProtoMgr, type TsrStage } from '../../config/voyage/tsrProtoMgr';
import { type Health, UNHURT } from '../../troops/health';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { type OnEnd, ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';

export const TsrRedPoint = { passRewards: 1 } as const;
export const PassReward = { waiting: 1, taken: 2 } as const;
export const STARS_OF_STAGE = 3;

/** The transcend road: its chapters, the one that was last asked for, and the way into a stage's fight. */
export class TsrDataNode extends DataNode {
  mainInfo: wire.ResTranscendInfoMsg | undefined;
  /** The stage that is looked at, or fought for. */
  stageInfo: wire.TranscendStageInfo | undefined;
  /** Who has first passed each chapter. */
  passInfo: readonly wire.TranscendChapterRolePassInfo[] = [];
  /**
   * Replaced as a whole by each answer. The stage and god getters take no chapter id, so they
   * speak of this chapter only; ask for the right one before using them.
   */
  private chapter: wire.TranscendChapterInfo | undefined;
  /**
   * Filled by the road's main message and by separate updates; each brings the full list, and the
   * later one wins.
   */
  private redInfos: readonly wire.TranscendRedInfo[] = [];
  /**
   * Shared by the join, the fight and the win or fail report, so the end is reported on the same
   * object that joined.
   */
  private readonly road = new ZoneFight();

  init(): void {
    this.on(wire.ResTranscendInfoMsg, message => {
      this.mainInfo = message;
      this.redInfos = message.redInfos;
    });
    this.on(wire.ResTranscendChapterInfoMsg, ({ chapterInfo }) => {
      this.chapter = chapterInfo;
    });
    this.on(wire.ResTranscendStageInfoMsg, ({ stageInfo }) => {
      this.stageInfo = stageInfo;
    });
    this.on(wire.ResTranscendRolePassInfoMsg, ({ passInfos }) => {
      this.passInfo = passInfos;
    });
    this.on(wire.ResTranscendGetPassRewardMsg, ({ chapterIds }) => {
      // Marks the rewards in the list already held, so the state is right without asking for it
      // again. Chapters that are not in the list are passed over.
      for (const pass of this.passInfo)
        if (chapterIds.includes(pass.chapterId)) pass.passRewardState = PassReward.taken;
    });
    this.on(wire.ResTranscendResetMsg, ({ chapterId }) => {
      // Only a reset of the current chapter clears it; 0 then stands for no current chapter.
      if (this.mainInfo?.nowChapterId === chapterId) this.mainInfo.nowChapterId = 0;
      // Dropped whichever chapter was reset, so `monsterHealth` gives unhurt monsters until a
      // stage is asked for again.
      this.stageInfo = undefined;
    });
    this.on(wire.ResTranscendGetTargetMsg, ({ targetInfo }) => {
      // Before the main message there is nothing to amend, and that message brings its own
      // `targetInfo`.
      if (this.mainInfo) this.mainInfo.targetInfo = targetInfo;
    });
    this.on(wire.ResTranscendUpdateRedInfosMsg, ({ redInfos }) => {
      this.redInfos = redInfos;
    });
  }

  // the road

  isOpenChapter(chapterId: number): boolean {
    return !!this.mainInfo?.openChapters.includes(chapterId);
  }

  isChapterCompleted(chapterId: number): boolean {
    return !!this.mainInfo?.fullChapters.includes(chapterId);
  }

  /** Whether a star box is claimed. */
  getBoxState(key: number): boolean {
    return !!this.mainInfo?.targetInfo.targetIds.includes(key);
  }

  getRedPoint(kind: number): boolean {
    return this.redInfos.some(({ type }) => type === kind);
  }

  // the chapter

  isFirstEnterChapter(): boolean {
    // Counts of 0 and 1 both pass as the first visit; with no chapter loaded the answer is false.
    return !!this.chapter && this.chapter.enterCnt <= 1;
  }

  isOpenStage(stageId: number): boolean {
    return !!this.chapter?.openStages.includes(stageId);
  }

  metConditions(stageId: number): readonly number[] {
    // A stage that the chapter does not list has met no conditions, and so has 0 stars.
    return this.chapter?.stageSimpleInfo.find(stage => stage.stageId === stageId)?.passConditions ?? [];
  }

  getStageStars(stageId: number): number {
    // One star for each condition met, up to the limit: 2 conditions give 2 stars, 4 give 3.
    return Math.min(this.metConditions(stageId).length, STARS_OF_STAGE);
  }

  getGodHpInfo(godId: bigint): Health {
    // Only gods in the server's list have a saved health; one that is absent counts as unhurt.
    return this.chapter?.godAbilitys.find(({ id }) => id === godId) ?? UNHURT;
  }

  getGodUseCount(godId: bigint): number {
    return this.chapter?.godsUseCnt.find(use => use.godId === godId)?.cnt ?? 0;
  }

  /** 0 where uses aren't counted. */
  get maxGodUseCount(): number {
    return TsrProtoMgr.Instance.getMaxGodUseCount(this.chapter?.chapterId);
  }

  /** How often a god has fought, and how often he may. */
  getTsrContentText(godId: bigint): string {
    const most = this.maxGodUseCount;
    // Shows the uses that are left, not those spent: with 3 allowed and 1 spent the text is a
    // white 2/3, with 3 spent a red 0/3. The lower bound keeps a count above the limit from
    // showing as negative.
    const left = Math.max(most - this.getGodUseCount(godId), 0);
    return `[color=${left ? GlobalConst.WHITE : GlobalConst.DEEP_RED}]${left}[/color]/${most}`;
  }

  /** What is left of a stage's monsters, by their place from 1 on. */
  monsterHealth(stageId: number, place: number): Health {
    // The saved health belongs to a single stage. Without the comparison, the wounds of the stage
    // last asked for would appear on the monsters of another with the same places.
    const saved = this.stageInfo?.stageId === stageId ? this.stageInfo.monAbilitys : [];
    return saved.find(({ pos }) => pos === place)?.ability ?? UNHURT;
  }

  // requests

  reqTranscendInfo(): void {
    this.send(new wire.ReqTranscendInfoMsg());
  }

  reqChapterInfo(chapterId: number): void {
    this.send(new wire.ReqTranscendChapterInfoMsg({ chapterId }));
  }

  reqStageInfo(stageId: number): void {
    this.send(new wire.ReqTranscendStageInfoMsg({ stageId }));
  }

  reqTranscendReset(chapterId: number): void {
    this.send(new wire.ReqTranscendResetMsg({ chapterId }));
  }

  reqGetTarget(targetId: number): void {
    this.send(new wire.ReqTranscendGetTargetMsg({ targetId }));
  }

  reqRolePassInfo(): void {
    this.send(new wire.ReqTranscendRolePassInfoMsg());
  }

  reqGetPassReward(): void {
    this.send(new wire.ReqTranscendGetPassRewardMsg());
  }

  // a stage's fight

  /** Lets the player choose his troop, and fight. */
  fightStage(stage: TsrStage): void {
    const enemies = CopyAllProtoManager.Instance.getEnemys(stage.q_mon_info);
    const showResult: OnEnd = panel => showResultDialog(warResult(CopyTypeName.copyTsr, panel, null));
    // Handed to `join` along with the troop page and run from there, so the fight is not started
    // by this method itself. If no fight handler is set, nothing starts.
    const onEntered = () =>
      this.road.fight(showResult, ({ entry, fighters, countdown }) =>
        fights.handler?.startTempFight('overRoad', {
          fighters,
          zone: entry,
          stage,
          seconds: countdown.countDown,
          savedGods: this.chapter?.godAbilitys ?? [],
          // Looked up when the fight asks, from the `stageInfo` held at that moment. The stage's
          // info must have been requested before, or its monsters enter unhurt.
          enemyHealth: place => this.monsterHealth(stage.q_key, place),
        }),
      );
    this.road.join(new wire.ReqTranscendJoinFBMsg({ stageId: stage.q_key }), () => ({
      page: SelectGodPageParam.buildEnemyInfo(enemies),
      onEntered,
    }));
  }

  reqSaveAbility(godAbility: SglZoneAbilityBean[], monAbility: wire.MonElfShowAbility[]): void {
    const zoneModelId = CopyTypeName.copyTsr;
    // Sends the health of gods and monsters without touching the stored chapter or stage; the
    // getters show it once the server's next answers replace those.
    this.send(new wire.ReqTranscendSaveAbilityMsg({ zoneModelId, godAbility, monAbility }));
  }

  reqTranscendWinFB(zoneModelId: number, doneConditions: number[], onEnd: OnEnd): void {
    // Goes through `road` and not `send`, so that `onEnd` is passed along with the report.
    this.road.report(new wire.ReqTranscendWinFBMsg({ zoneModelId, doneConditions }), onEnd);
  }

  reqTranscendFailFB(typeValue: number, onEnd: OnEnd): void {
    // A failure uses the general zone message, with no conditions and no transcend message of its
    // own, but ends through the same `road`.
    this.road.report(new ReqSglZoneFailMsg({ typeValue }), onEnd);
  }
}
