import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  type MonopolyDiceRecordInfo,
  ReqMonopolyGetRecordInfosMsg,
  ResMonopolyGetRecordInfosMsg,
} from '../../../protocol/monopoly';

/** What the piece has met on each dice board, as the server last told it. */
export class Title33InfoRes {
  /** By activity. */
  readonly recordInfos = new Map<bigint, readonly MonopolyDiceRecordInfo[]>();

  init(): void {
    MsgDispatcher.Instance.addNetListen(this, this.take, ResMonopolyGetRecordInfosMsg);
  }

  reqGetRecordInfos(activityId: bigint): void {
    MsgDispatcher.Instance.sendNetData(new ReqMonopolyGetRecordInfosMsg({ activityId }));
  }

  private take({ activityId, recordInfos }: ResMonopolyGetRecordInfosMsg): void {
    this.recordInfos.set(activityId, recordInfos);
  }
}
