/*
 * Asks the server for the states of packs and stores the answer by function. The answer comes
 * through the handler that `init` registers, not as a result of the request. Until then, readers
 * get the default state.
 */
import {
  type InnerGiftInfo,
  ReqInnerGiftPanelMsg,
  ResInnerGiftPanelMsg,
} from '../../../protocol/innerActivities';
import { DataNode } from '../dataNode';

const ON_OFFER = 1;

/** Packs that are sold under a function's icon. The server tells only their states. */
export class InnerCommonGiftNode extends DataNode {
  /**
   * The class is declared further down, which works because this line runs only when a node is
   * made.
   */
  private readonly data = new CommonGiftData();

  init(): void {
    this.onQuietly(ResInnerGiftPanelMsg, message => this._updateInnerGiftInfo(message));
  }

  override getData(): CommonGiftData {
    return this.data;
  }

  reqInnerGift(): void {
    this.send(new ReqInnerGiftPanelMsg());
  }

  private _updateInnerGiftInfo({ panelInfo }: ResInnerGiftPanelMsg): void {
    this.data.setInfo(panelInfo.funcId, panelInfo.giftInfos);
  }
}

/** The states of the packs, by function. */
export class CommonGiftData {
  private readonly m_dic = new Map<number, readonly InnerGiftInfo[]>();

  /**
   * The list is stored as it is, in place of the function's earlier one.
   */
  setInfo(funcId: number, list: readonly InnerGiftInfo[]): void {
    this.m_dic.set(funcId, list);
  }
  getInfos(funcId: number): readonly InnerGiftInfo[] | undefined {
    return this.m_dic.get(funcId);
  }
  /**
   * An unknown function and an unlisted pack both give 1. `getInfos` tells them apart, as it gives
   * undefined for the first.
   */
  getState(funcId: number, qId: number): number {
    return this.getInfos(funcId)?.find(gift => gift.qId === qId)?.state ?? ON_OFFER;
  }
}
