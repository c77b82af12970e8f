import { askServer } from '../../../core/orders';
import { ifStillHere } from '../../../core/whereabouts';
import { cfg } from '../../../framework/cfg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import * as wire from '../../../protocol/templeRun';
import {
  FIRST_STAGE,
  PAST_LAST_STAGE,
  q_temple_run_chapter,
  q_temple_run_stage_info,
} from '../../config/adventure/breakThroughProtoMgr';
import { DataNode } from '../dataNode';

export const StageState = { playable: 0, locked: 1, behindCampaign: 2 } as const;
const ServerType = { released: 1, inReview: 2 };
const UNKNOWN = -1;
/** The answer's status. */
const STARTED = 1;

const svrType = () => (String(cfg.auditState) === '0' ? ServerType.released : ServerType.inReview);

/** How far the player has come in the runner. */
export class BreakThroughData {
  private m_maxPass = UNKNOWN;

  /** Whether the server has told it. */
  get isKnown(): boolean {
    return this.m_maxPass !== UNKNOWN;
  }

  setMaxPass(stageId: number): void {
    this.m_maxPass = stageId;
  }

  getMaxPassStageId(): number {
    return this.m_maxPass;
  }

  getOpenStageId(): number {
    const passed = q_temple_run_stage_info.find(this.m_maxPass);
    return passed ? passed.q_next_stage || PAST_LAST_STAGE : FIRST_STAGE;
  }

  isPassChapter(chapterId: number): boolean {
    const chapter = q_temple_run_chapter.find(chapterId);
    return !!chapter && this.m_maxPass >= chapter.q_need_stage;
  }

  /** Gives a `StageState`. The campaign doesn't count while the game is in review. */
  isPassStage(stageId: number, neededCampaignStage: number): number {
    if (stageId === FIRST_STAGE || stageId <= this.m_maxPass) return StageState.playable;
    const byProgress = this.getOpenStageId() >= stageId ? StageState.playable : StageState.locked;
    if (String(cfg.auditState) === '1') return byProgress;
    const campaign = services.data.ExpeditonNode;
    if (!campaign.getData()) return StageState.locked;
    return campaign.hasWon(neededCampaignStage) ? byProgress : StageState.behindCampaign;
  }

  isPassNextStage(stageId: number): boolean {
    const next = q_temple_run_stage_info.find(q_temple_run_stage_info.find(stageId)?.q_next_stage);
    return !!next && this.isPassStage(next.q_id, next.q_need_exped) === StageState.playable;
  }
}

/** The runner's stages. */
export class BreakThroughNode extends DataNode {
  private readonly progress = new BreakThroughData();
  private started: number | undefined;
  /** A stage that is won, until the server has answered. */
  private reported: number | undefined;

  init(): void {
    this.on(wire.ResTempleRunInfoMsg, message => this._updateMaxPass(message));
    MsgDispatcher.Instance.addListener(Message.RECONNECT_SOCKET, this, () => {
      if (this.reported) this.reqTempleRunPass(this.reported);
    });
  }

  override getData(): BreakThroughData {
    return this.progress;
  }

  /** The stage that was started last. It may be one that is passed already. */
  get playedStageId(): number {
    return this.started ?? this.progress.getOpenStageId();
  }

  reqTempleRunInfo(): void {
    this.send(new wire.ReqTempleRunInfoMsg());
  }

  /** `answered` hears whether the run may begin. Of several stages only the last that was tapped does. */
  reqStart(stageId: number, owner: object, answered: (mayRun: boolean) => void): void {
    const request = new wire.ReqTempleRunStartMsg({ stageId, svrType: svrType() });
    const begin = ifStillHere(({ status }: wire.ResTempleRunStartMsg) => {
      if (status === STARTED) this.started = stageId;
      answered(status === STARTED);
    });
    askServer(owner, request, wire.ResTempleRunStartMsg, begin);
  }

  reqTempleRunPass(stageId: number): void {
    this.reported = stageId;
    // The player may go on to the next stage before the server has answered.
    this.progress.setMaxPass(Math.max(this.progress.getMaxPassStageId(), stageId));
    this.send(new wire.ReqTempleRunPassMsg({ stageId, svrType: svrType() }));
    this.reqTempleRunInfo();
  }

  private _updateMaxPass({ passMaxStateId }: wire.ResTempleRunInfoMsg) {
    this.progress.setMaxPass(passMaxStateId);
    this.reported = undefined;
  }
}
