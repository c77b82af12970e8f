import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import {
  ReqExpedOneKeyPassMsg,
  ReqExpedTargetInfosMsg,
  ReqExpedTargetRewardMsg,
  ResExpedGetStageIdMsg,
  ResExpedHookChangeMsg,
  ResExpedStageIdChangeMsg,
  ResExpedTargetInfosMsg,
  ResExpedTargetRewardMsg,
} from '../../../protocol/expedition';
import { SimpleItem } from '../../../protocol/itemRecords';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  chapterOf,
  ExpeditionProtoManager2,
  q_expedition_main,
  q_expedition_stage,
  type StageTarget,
} from '../../config/campaignTables';
import { getSimpleItem } from '../../text/simpleItems';
import { DataNode } from '../dataNode';

/** What the main page shows of the next reward for coming far. */
export interface PassIcon {
  icon: SimpleItem;
  desc: string;
  /** 1 when it can be claimed. */
  state: 0 | 1;
}

/** How far the player has come in the campaign. */
export class ExpeditionNode extends DataNode {
  /** Whether the last change of the stage led into another chapter. */
  m_isNewChapter = false;
  /** While the stages of a one-key pass are walked through. */
  readonly inSweeping: boolean = false;
  /** The last stage of the one-key pass that is offered. */
  sweepStageId = 0;
  private myStageData?: ResExpedGetStageIdMsg;
  /** When the next stage may be fought for, in server time. */
  private nextFightTime = 0;
  private claimed = new Set<number>();

  init(): void {
    this.on(
      ResExpedGetStageIdMsg,
      ResExpedStageIdChangeMsg,
      ResExpedHookChangeMsg,
      ResMyPlayerInfoMsg,
      message => this.onUpdateExpeditionInfo(message),
    );
    this.on(ResExpedTargetInfosMsg, ({ targetIds }) => {
      this.claimed = new Set(targetIds);
    });
    this.on(ResExpedTargetRewardMsg, ({ targetId }) => this.claimed.add(targetId));
  }

  override getData(): ResExpedGetStageIdMsg | undefined {
    return this.myStageData;
  }

  // the stage

  onUpdateExpeditionInfo(
    message: ResExpedGetStageIdMsg | ResExpedStageIdChangeMsg | ResExpedHookChangeMsg | ResMyPlayerInfoMsg,
  ): void {
    const held = this.myStageData;
    if (message instanceof ResExpedGetStageIdMsg) {
      this.myStageData = message;
      this.nextFightTime = GameUtils.ServerTime + 1000 * message.nLeftTime;
    } else if (message instanceof ResExpedStageIdChangeMsg) {
      const { nStageId, doneStageId } = message;
      this.m_isNewChapter = !!held && leadsOn(held.nStageId, nStageId);
      if (held) Object.assign(held, { nStageId, doneStageId });
    } else if (message instanceof ResExpedHookChangeMsg) {
      if (held) held.nHookStageId = message.nStageId;
    } else {
      this.myStageData = undefined;
      this.claimed.clear();
      this.nextFightTime = 0;
    }
  }

  /** Seconds before the next stage may be fought for. */
  get NeextFightCDTime(): number {
    return Math.max(Math.ceil((this.nextFightTime - GameUtils.ServerTime) / 1000), 0);
  }
  /** Where the idle fight is, 0 before the server has told. */
  get HookStageId(): number {
    return this.myStageData?.nHookStageId ?? 0;
  }
  /** The chapter of the next stage. */
  get ChapterId(): number {
    return chapterOf(this.myStageData?.nStageId ?? 0);
  }
  get m_expedition_stage() {
    return q_expedition_stage.find(this.myStageData?.nStageId);
  }
  get mChaperName(): string {
    return q_expedition_main.get(this.ChapterId)?.q_name ?? '';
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

  ReqExpedOneKeyPass(): void {
    this.send(new ReqExpedOneKeyPassMsg());
  }
  reqExpedTargetInfos(): void {
    this.send(new ReqExpedTargetInfosMsg());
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
