import type { ShowRecord } from '../../../fight/records';
import { ReqBreakFightFlgMsg, ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import { CopyTypeName } from '../../config/copyTypeName';
import { fetchRecord } from '../../replays/fetchRecord';
import type { ReplayObject } from '../../replays/replayObject';
import type { ModeData } from '../../replays/resultData';
import { AwaitedNode } from '../awaitedNode';

/** All zones of the abyss share one flag. */
const flagOf = (zoneId: number) => (CopyTypeName.isAbyssZone(zoneId) ? CopyTypeName.copyChasm : zoneId);

/** The arena's season. So far it only keeps which fights the player skips. */
export class ArenaSeasonDataNode extends AwaitedNode {
  private readonly skipFightDic = new Map<number, number>();

  override init(): void {
    this.on(ResBreakFightFlgMsg, ({ zoneModelId, flg }) => this.skipFightDic.set(zoneModelId, flg));
    this.onChangeAccount(() => this.skipFightDic.clear());
  }

  /** 1 where the player has asked to skip the fights of a zone. */
  GetFightSkipFlg(zoneId: number): number {
    return this.skipFightDic.get(flagOf(zoneId)) ?? 0;
  }

  ReqBreakFightFlg(zoneId: number): void {
    this.send(
      new ReqBreakFightFlgMsg({ zoneModelId: flagOf(zoneId), flg: 1 - this.GetFightSkipFlg(zoneId) }),
    );
  }
  showHurtDialog(_recordId: string | undefined, _records: readonly ShowRecord[], _others: ModeData): void {}
  PlayVideoRecord(_recordId: string, _context: ModeData['data'], _isRepeat: boolean): void {}
  /** Calls back in any case: without a record when it can't be had. */
  LoadRecord(recordId: string, done: (recordId: string, record?: ReplayObject) => void): void {
    fetchRecord(recordId, done);
  }
}
