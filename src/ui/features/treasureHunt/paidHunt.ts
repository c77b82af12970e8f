import { HUNT_DONE } from '../../../data/nodes/holyLand/tanBaoDataNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ReqHuntMsg, ResHuntResultMsg } from '../../../protocol/treasureHunt';
import { afterEffect } from '../../framework/guardTaps';
import { openDialog } from '../../framework/openDialog';

/** A change of page closes dialogs, so the reward waits until it is over. */
const AFTER_LEAVING = 400;
/** The background of dialogs on which the prizes' names can be read. */
const DARK = 6;

interface Stage {
  readonly hasParent: boolean;
  onResHuntResult(result: ResHuntResultMsg): void;
}

/** The way from a press to the reward. It outlives the panel's showing: what was paid is shown wherever the player is. */
export class PaidHunt {
  constructor(private readonly panel: Stage) {}

  send(type: number, count: number): void {
    const hub = MsgDispatcher.Instance;
    // One listener for all panels there ever were.
    hub.removeNetListen(PaidHunt, hear);
    hub.addNetListen(PaidHunt, hear as (message: object) => void, ResHuntResultMsg);
    latest = this;
    hub.sendNetData(new ReqHuntMsg({ type, count }));
  }

  receive(result: ResHuntResultMsg): void {
    if (result.code !== HUNT_DONE) return;
    if (this.panel.hasParent) this.panel.onResHuntResult(result);
    else this.showReward(result);
  }

  showReward({ type, count, items }: ResHuntResultMsg): void {
    const open = () =>
      openDialog(
        DialogWindowType.TanBaoReward,
        { type, count, items, isLast: !this.panel.hasParent },
        { scaleTween: false, bgType: DARK, bgAlpha: 0.92 },
      );
    if (this.panel.hasParent) open();
    else afterEffect(AFTER_LEAVING, this, open);
  }
}

let latest: PaidHunt | undefined;
const hear = (result: ResHuntResultMsg) => latest?.receive(result);
