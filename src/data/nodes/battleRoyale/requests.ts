/*
 * Sends the requests of the battle royale and notes in the node's data what some of them make
 * outdated or pending. Except for the season request, they pass through `send` or `ask`, which
 * look for a season first. With a callback, `ask` waits for the matching reply through
 * `askServer`; without one it just sends.
 */
import { askServer } from '../../../core/orders';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/battleRoyale';
import type { WireMessage } from '../../../protocol/wire';
import { type Tile, TroopJob } from '../../config/battleRoyale/rules';
import type { BattleRoyaleDataNode } from './battleRoyaleDataNode';

/** The requests of the battle royale. Without a season all but the first are dropped, with their callbacks. */
export class BattleRoyaleDataReq {
  constructor(private readonly node: BattleRoyaleDataNode) {}

  reqBRRSeason(): void {
    // This goes past `send`, because `hasSeason` is false until a season has been set, and the
    // request that fetches it would be held back.
    MsgDispatcher.Instance.sendNetData(new wire.ReqBRSeasonMsg());
  }

  reqBRRRank(flg: number, from: number, cnt: number): void {
    this.send(new wire.ReqBRRankMsg({ flg, from, cnt }));
  }

  /** The answer takes the place of all that is held of the map. */
  reqBRView(callback?: () => void): void {
    this.node.getData().mapInfo.expire();
    this.ask(new wire.ReqBRViewMsg(), wire.ResBRViewMsg, callback);
  }

  reqBRMyCastleInfo(callback?: () => void): void {
    this.ask(new wire.ReqBRMyCastleInfoMsg(), wire.ResBRMyCastleInfoMsg, callback);
  }

  reqBREnterMap2Play({ x, y }: Tile): void {
    // What is held of the castle dates from before this wish. `setData` raises the flag again.
    this.node.getData().myCastle.isTold = false;
    this.send(new wire.ReqBREnterMap2PlayMsg({ enterPoint: new wire.PointBean({ x, y }) }));
  }

  reqAttackWarning(): void {
    this.send(new wire.ReqAttackWarningMsg());
  }

  /** The job is one of `TroopJob`. */
  reqReqBRTroopOpt(jobFlg: number, troopIdx: number, targetId: bigint, friendCastleId = 0n): void {
    this.send(new wire.ReqBRTroopOptMsg({ jobFlg, troopIdx, targetId, friendCastleId }));
    // Until the server tells of the task, this note makes `isFree` and `isFightSameTarget` treat
    // the troop as already on its way. A recall has no new target, so it leaves no note.
    if (jobFlg !== TroopJob.recall) this.node.getData().myCastle.justSent.note([troopIdx, targetId]);
  }

  /** The newest record is number 1. */
  reqBRRecords(from: number, cnt: number): void {
    this.send(new wire.ReqBRRecordsMsg({ from, cnt }));
  }

  reqBRMoveCity({ x, y }: Tile): void {
    this.send(new wire.ReqBRMoveCityMsg({ point: new wire.PointBean({ x, y }) }));
  }

  reqBRViewObjDetail(viewObjId: bigint): void {
    this.send(new wire.ReqBRViewObjDetailMsg({ viewObjId }));
  }

  reqBRGuideInfo(): void {
    this.send(new wire.ReqBRGuideInfoMsg());
  }

  reqBRSaveGuideGroupId(groupId: number): void {
    this.send(new wire.ReqBRSaveGuideGroupIdMsg({ groupId }));
  }

  private send(request: object): void {
    if (this.node.getData().season.hasSeason) MsgDispatcher.Instance.sendNetData(request);
  }

  private ask(request: WireMessage, reply: new () => object, callback?: () => void): void {
    if (!callback) this.send(request);
    else if (this.node.getData().season.hasSeason) askServer(this, request, reply, () => callback());
  }
}
