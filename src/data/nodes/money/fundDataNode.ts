/*
 * Asks for the two fund panels and keeps the last reply of each whole.
 */
import {
  ReqExcellentFundPanelMsg,
  ReqLuxuryFundPanelMsg,
  ResExcellentFundPanelMsg,
  ResLuxuryFundPanelMsg,
} from '../../../protocol/benefits';
import { DataNode } from '../dataNode';

/** The growth funds, as their panels showed them last. */
export class FundDataNode extends DataNode {
  /**
   * Undefined until the first reply, so readers must allow for a panel that hasn't come yet.
   */
  luxury?: ResLuxuryFundPanelMsg;
  excellent?: ResExcellentFundPanelMsg;

  init(): void {
    this.onQuietly(ResLuxuryFundPanelMsg, panel => {
      this.luxury = panel;
    });
    // Each reply replaces only its own panel; the other one stays.
    this.onQuietly(ResExcellentFundPanelMsg, panel => {
      this.excellent = panel;
    });
  }

  reqLuxuryFundPanel(): void {
    this.send(new ReqLuxuryFundPanelMsg());
  }

  reqExcellentFundPanel(): void {
    this.send(new ReqExcellentFundPanelMsg());
  }
}
