import type { ShowRecord } from '../../../fight/records';
import { askServer } from '../../../framework/askServer';
import { ReqAbyssSglBuyTimesMsg, ResAbyssSglBuyTimesMsg } from '../../../protocol/abyss';
import { AwaitedNode } from '../awaitedNode';

/** The abyss. */
export class AbyssDataNode extends AwaitedNode {
  inSubZone = false;
  curZoneId = 0;
  readonly onlyAbyss: boolean = false;
  /** The sides of the last fight. */
  readonly self: unknown = null;
  readonly target: unknown = null;
  readonly TorchCnt: number = 0;
  getAbyssInfo(_zoneId: number): { readonly passedfloor: number } | undefined {
    return undefined;
  }
  getPassedfloor(zoneId: number): number {
    return this.getAbyssInfo(zoneId)?.passedfloor ?? 0;
  }
  /** The one element that may fight in a zone, 0 for all. */
  getNeedGodEle(_zoneId: number): number {
    return 0;
  }
  getWarteamTips(_zoneId: number): string {
    return '';
  }
  showHurtDialog(
    _self: unknown,
    _target: unknown,
    _records: readonly ShowRecord[],
    _recordId: string | undefined,
    _endPanel: unknown,
    _onClosed: (() => void) | null,
    _copyType: number,
  ): void {}
  PlayVideoRecord(
    _recordId: string,
    _self: unknown,
    _target: unknown,
    _endPanel: unknown,
    _isRepeat: boolean,
  ): void {}

  /** The sweeps that were bought today. */
  getBuyTimes(_zoneId: number): number {
    return 0;
  }
  ReqAbyssSglBuyTimes(
    zoneId: number,
    buyTimes: number,
    _price: number,
    done: (reply: ResAbyssSglBuyTimesMsg) => void,
  ): void {
    askServer(this, new ReqAbyssSglBuyTimesMsg({ zoneId, buyTimes }), ResAbyssSglBuyTimesMsg, done);
  }
}
