import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import { secondsUntil } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import {
  ReqChpaterPassInfoMsg,
  ResChapterPassSvrProportionMsg,
  ResChapterStagePassInfoAddMsg,
  ResChapterStagePassInfoDelMsg,
  ResChapterStagePassInfoUpdateMsg,
  ResChpaterPassInfoMsg,
  ResProgressUpdateMsg,
  ResRoleInfoUpdateMsg,
} from '../../../protocol/chapter';
import {
  ReqExpedOneKeyListMsg,
  ReqExpedOneKeyPassMsg,
  ReqExpedTargetRewardMsg,
  ResExpedGetStageIdMsg,
  ResExpedHookChangeMsg,
  ResExpedOneKeyListMsg,
  ResExpedOneKeyPassMsg,
  ResExpedStageIdChangeMsg,
  ResExpedTargetInfosMsg,
  ResExpedTargetRewardMsg,
} from '../../../protocol/expedition';
import { SimpleItem, type ValueItemInfo } from '../../../protocol/itemRecords';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { ChapterStagePassInfo, ScenceRoleInfo } from '../../../protocol/roleRecords';
import {
  chapterOf,
  ExpeditionProtoManager2,
  q_exped_target_reward,
  q_expedition_main,
  q_expedition_stage,
  type StageTarget,
} from '../../config/campaignTables';
import { getSimpleItem, getSimpleItems } from '../../text/simpleItems';
import { DataNode } from '../dataNode';
import { StagePassers } from './stagePassers';

/** What the main page shows of the next reward for coming far. */
export interface PassIcon {
  icon: SimpleItem;
  desc: string;
  /** 1 when it can be claimed. */
  state: 0 | 1;
}

/** One hop of a one-key pass across the map. */
export interface SweepStep {
  /** 0 for the first, 2 for the last, also when it is the only one. */
  index: 0 | 1 | 2;
  fromPos: MapPoint;
  toPos: MapPoint;
  duration: number;
  /** On whose map it lands. */
  chapterId: number;
}
interface MapPoint {
  x: number;
  y: number;
}

const NO_STAGE = -1;
const HOP_TIME = 450;
/** The figure rests on each stage, and before its first hop. */
const HOP_PAUSE = 200;

/** How far the player has come in the campaign. */
export class ExpeditionNode extends DataNode {
  /** Sent with a `SweepStep`. */
  static readonly MSG_SWEEP_UPDATE_STAGEID = 'MSG_SWEEP_UPDATE_STAGEID';

  /** Whether the last change of the stage led into another chapter. */
  m_isNewChapter = false;
  /** The last stage of the one-key pass that is offered; 0 while none is. */
  sweepStageId = 0;
  /** The stages that a one-key pass has still to walk. */
  private sweepIds: number[] = [];
  private sweepRewards: ValueItemInfo[] = [];
  private hopsDone = 0;
  /** Where the server says that the pass ends. */
  private sweepEnd: ResExpedStageIdChangeMsg | undefined;
  private _progress = 0;
  private readonly passers = new StagePassers();
  private readonly _propInfos = new Map<number, number>();
  private myStageData?: ResExpedGetStageIdMsg;
  /** When the next stage may be fought for, in server time. */
  private nextFightTime = 0;
  private claimed = new Set<number>();

  init(): void {
    this.onQuietly(ResExpedGetStageIdMsg, ResExpedStageIdChangeMsg, ResExpedHookChangeMsg, message =>
      this.onUpdateExpeditionInfo(message),
    );
    // Nobody tells who moves on during a lost connection, nor how far all have come since.
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      this.passers.clear();
      this._progress = 0;
      this._propInfos.clear();
    });
    this.followChapters();
    this.on(ResExpedOneKeyListMsg, ({ stageIds }) => {
      this.sweepStageId = stageIds.at(-1) ?? 0;
    });
    this.on(ResExpedOneKeyPassMsg, pass => this.onResExpedOneKeyPass(pass));
    this.on(ResExpedTargetInfosMsg, ({ targetIds }) => {
      this.claimed = new Set(targetIds);
    });
    this.on(ResExpedTargetRewardMsg, ({ targetId }) => this.onResExpedTargetReward(targetId));
  }

  override getData(): ResExpedGetStageIdMsg | undefined {
    return this.myStageData;
  }

  // the stage

  onUpdateExpeditionInfo(
    message: ResExpedGetStageIdMsg | ResExpedStageIdChangeMsg | ResExpedHookChangeMsg,
  ): void {
    const held = this.myStageData;
    if (message instanceof ResExpedGetStageIdMsg) {
      this.myStageData = message;
      // No wait must stay no wait when the next heartbeat sets the server's clock back.
      this.nextFightTime = message.nLeftTime > 0 ? GameUtils.ServerTime + 1000 * message.nLeftTime : 0;
      clock.clear(this, this._loopFightTime);
      if (message.nLeftTime > 0) clock.loop(1000, this, this._loopFightTime);
    } else if (message instanceof ResExpedStageIdChangeMsg) {
      const { nStageId, doneStageId } = message;
      this.m_isNewChapter = !!held && leadsOn(held.nStageId, nStageId);
      if (held && this.inSweeping) {
        this.sweepEnd = message;
        this.changeSweepId();
        return;
      }
      if (held) Object.assign(held, { nStageId, doneStageId });
      this.sweepStageId = 0;
      // How much of the chapter that is, the map hears when it is looked at again.
      this._progress = 0;
      this.passers.told.delete(this.ChapterId);
    } else if (held) held.nHookStageId = message.nStageId;
    this.notify();
  }

  /** Tells when the wait for the next fight is over. */
  private _loopFightTime(): void {
    if (this.NeextFightCDTime > 0) return;
    clock.clear(this, this._loopFightTime);
    this.notify();
  }

  /** Seconds before the next stage may be fought for. */
  get NeextFightCDTime(): number {
    return secondsUntil(this.nextFightTime);
  }
  /** Where the idle fight is, 0 before the server has told. */
  get HookStageId(): number {
    return this.myStageData?.nHookStageId ?? 0;
  }
  /** Whether the last stage of all has been won. */
  get isDone(): boolean {
    return this.myStageData?.nStageId === NO_STAGE;
  }
  hasWon(stageId: number): boolean {
    return this.isDone || stageId < (this.myStageData?.nStageId ?? 0);
  }
  /** The chapter of the next stage; the last one when there is none. */
  get ChapterId(): number {
    return chapterOf((this.isDone ? this.myStageData?.doneStageId : this.myStageData?.nStageId) ?? 0);
  }
  get m_expedition_stage() {
    return q_expedition_stage.find(this.myStageData?.nStageId);
  }
  get mChaperName(): string {
    return this.getMapName(this.ChapterId);
  }
  getMapName(chapterId: number): string {
    return q_expedition_main.get(chapterId)?.q_name ?? '';
  }

  // the chapters, and who else is there

  private followChapters(): void {
    const place = (infos: readonly ChapterStagePassInfo[]) => {
      for (const { stageMId, roleInfo } of infos) this._setPlayerInfo(stageMId, roleInfo);
    };
    this.on(ResChpaterPassInfoMsg, ({ infos, progress }) => {
      place(infos);
      this._progress = progress;
    });
    this.on(ResChapterStagePassInfoAddMsg, ({ infos }) => place(infos));
    this.on(ResChapterStagePassInfoUpdateMsg, ({ playerId, toChapterStageId }) =>
      this.passers.move(playerId, toChapterStageId),
    );
    this.on(ResChapterStagePassInfoDelMsg, ({ playerIds }) => this.passers.remove(playerIds));
    this.on(ResRoleInfoUpdateMsg, ({ playerId, params }) => this.passers.change(playerId, params));
    this.on(ResProgressUpdateMsg, ({ progress }) => {
      this._progress = progress;
    });
    this.on(ResChapterPassSvrProportionMsg, ({ chapterIdx, proportion }) =>
      this._propInfos.set(chapterIdx, proportion),
    );
  }

  /** Hundredths of a per cent of the chapter that the player has behind him. */
  get mProgress(): number {
    return this._progress;
  }
  /** The same of the server's players who have passed a chapter. */
  GetPropInfo(chapterId: number): number {
    return this._propInfos.get(chapterId) ?? 0;
  }
  GetPlayerInfos(chapterId: number, stageId: number): readonly ScenceRoleInfo[] {
    return this.passers.at(chapterId, stageId);
  }
  /** Before that nothing may say that a stage is empty. */
  knowsPlayersOf(chapterId: number): boolean {
    return this.passers.told.has(chapterId);
  }
  _setPlayerInfo(stageId: number, passer: ScenceRoleInfo): void {
    this.passers.add(stageId, passer);
  }
  ReqChpaterPassInfo(chapterId: number): void {
    this.ask(new ReqChpaterPassInfoMsg({ chapterId }), ResChpaterPassInfoMsg, () => {
      this.passers.told.add(chapterId);
      this.notify();
    });
  }

  // the one-key pass

  ReqExpedOneKeyList(): void {
    this.send(new ReqExpedOneKeyListMsg());
  }
  ReqExpedOneKeyPass(): void {
    if (!this.inSweeping) this.send(new ReqExpedOneKeyPassMsg());
  }

  /** While the stages of a one-key pass are walked through. */
  get inSweeping(): boolean {
    return this.sweepIds.length > 0;
  }

  private onResExpedOneKeyPass({ items, stageIds }: ResExpedOneKeyPassMsg): void {
    this.sweepStageId = 0;
    if (!stageIds.length) return;
    this.sweepRewards.push(...items);
    // Whoever has left the map meanwhile watches no walk, and may be calling the next boss.
    if (!services.uiSystem.hasOpeningPage(PageUIType.campaignMap)) {
      this.sweepIds = stageIds.slice(-1);
      this.land();
      return;
    }
    this.sweepIds.push(...stageIds);
    // The walk waits for no further message: the map can't be left until it is over.
    this.changeSweepId();
  }

  /** Lets the walk go on, unless it does. */
  changeSweepId(): void {
    if (this.inSweeping && !clock.has(this, this.hop) && !clock.has(this, this.land))
      clock.once(HOP_PAUSE, this, this.hop);
  }

  private hop(): void {
    const [from] = this.sweepIds;
    const next = q_expedition_stage.find(from)?.q_nextStage;
    // The last stage leads nowhere: the walk ends there.
    const to = q_expedition_stage.find(next)?.q_stageId ?? from;
    const step: SweepStep = {
      index: this.sweepIds.length === 1 ? 2 : this.hopsDone ? 1 : 0,
      fromPos: placeOfStage(from),
      toPos: placeOfStage(to),
      duration: HOP_TIME,
      chapterId: chapterOf(to),
    };
    MsgDispatcher.Instance.sendEvent(ExpeditionNode.MSG_SWEEP_UPDATE_STAGEID, step);
    clock.once(HOP_TIME + HOP_PAUSE, this, this.land);
  }

  private land(): void {
    const passed = this.sweepIds.shift()!;
    this.hopsDone++;
    const walked = {
      doneStageId: passed,
      nStageId: q_expedition_stage.find(passed)?.q_nextStage || NO_STAGE,
    };
    const { nStageId, doneStageId } = this.inSweeping ? walked : (this.sweepEnd ?? walked);
    if (this.myStageData) Object.assign(this.myStageData, { nStageId, doneStageId });
    if (this.inSweeping) this.hop();
    else this.moveEnd();
    this.notify();
  }

  moveEnd(): void {
    const args = this.sweepRewards.map(({ itemMId, num }) => ({ itemModelId: itemMId, num }));
    this.clearSweep();
    // Nobody tells how much of the chapter that was.
    this.ReqChpaterPassInfo(this.ChapterId);
    if (args.length) services.openDialog(DialogWindowType.GetGiftTip, { args, hideHandler: endResults });
  }

  clearSweep(): void {
    this.sweepIds = [];
    this.sweepRewards = [];
    this.sweepEnd = undefined;
    this.hopsDone = this.sweepStageId = 0;
    clock.clear(this, this.hop);
    clock.clear(this, this.land);
  }

  // rewards for coming far

  isGot(targetId: number): boolean {
    return this.claimed.has(targetId);
  }
  isPassTarget({ q_need }: StageTarget): boolean {
    return (this.myStageData?.doneStageId ?? 0) >= q_need;
  }
  hasNotGet(targets: readonly StageTarget[]): boolean {
    return targets.some(target => !this.isGot(target.q_id));
  }
  /** How many stages are still to be passed. */
  getNeedPass({ q_need }: StageTarget): number {
    const done = this.myStageData?.doneStageId ?? 0;
    return q_expedition_stage.keys().filter(stage => stage > done && stage <= q_need).length;
  }
  _getIcon({ q_reward }: StageTarget): SimpleItem {
    return getSimpleItem(q_reward.split(';')[0]);
  }

  /** The group that is open: first what can be claimed, last what has been. */
  getPassInfo(): { type: number; rewards: StageTarget[] } {
    const all = ExpeditionProtoManager2.Instance;
    const types = all.getPassRewardsTypes;
    const rewardsOf = (type: number) => all.getPassRewardsByType(type) ?? [];
    const type = types.find(one => this.hasNotGet(rewardsOf(one))) ?? types.at(-1) ?? 0;
    const order = (target: StageTarget) => {
      if (this.isGot(target.q_id)) return -1;
      return this.isPassTarget(target) ? 1 : 0;
    };
    const rewards = rewardsOf(type).toSorted((a, b) => order(b) - order(a) || a.q_id - b.q_id);
    return { type, rewards };
  }

  getPassIconText(): PassIcon {
    const next = this.getPassInfo().rewards.find(target => !this.isGot(target.q_id));
    const icon = next ? this._getIcon(next) : new SimpleItem();
    if (next && this.isPassTarget(next)) {
      return { icon, desc: warpColorStr(GlobalConst.DEEP_GREEN, lang('3101')), state: 1 };
    }
    return { icon, desc: lang('2004', next ? this.getNeedPass(next) : 0), state: 0 };
  }

  private onResExpedTargetReward(targetId: number): void {
    this.claimed.add(targetId);
    const rewards = getSimpleItems(q_exped_target_reward.find(targetId)?.q_reward);
    services.windows.showItems(rewards.map(({ itemModelId, num }) => [itemModelId, Number(num), 1]));
  }

  reqExpedTargetReward(targetId: number): void {
    this.send(new ReqExpedTargetRewardMsg({ targetId }));
  }
}

/** Whether both stages exist and the second lies in another chapter. */
function leadsOn(from: number, to: number): boolean {
  const exist = q_expedition_stage.containsKey(from) && q_expedition_stage.containsKey(to);
  return exist && chapterOf(from) !== chapterOf(to);
}

/** Where a stage lies on the map of its chapter. */
export function placeOfStage(stageId: number): MapPoint {
  const [x = 0, y = 0] = GetNumArray(q_expedition_stage.find(stageId)?.q_pos);
  return { x, y };
}

/** A window for a new level does this when it closes. */
function endResults(): void {
  if (services.uiSystem.hasWait(DialogWindowType.LevelUp)) return;
  closeDialogByType(DialogWindowType.WarResultCmd);
  MsgDispatcher.Instance.sendEvent(Message.Copy_Reward_Panel_Close);
}
