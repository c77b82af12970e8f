/*
 * Follows one box from the arrival of its id through its contents and draws until it is given up.
 * A new id is stored and leads to a request for the panel; the panel reply replaces the data and
 * calls show, which opens the dialog if the player is still where he asked from. Replies to draws
 * change the slots of that data in place, and the queries of the box read them from there.
 */
import { placeOfNow } from '../../../core/whereabouts';
import { services } from '../../../framework/services';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ReqTurntableBoxGiveUpMsg,
  ReqTurntableBoxPanelMsg,
  ReqTurntableBoxRewardMsg,
  ResTurntableBoxIdMsg,
  ResTurntableBoxPanelMsg,
  ResTurntableBoxRewardMsg,
  ResTurntableBoxUpdateIdMsg,
  type TurntableBox,
} from '../../../protocol/turntable';
import { DataNode } from '../dataNode';

const Slot = { open: 0, taken: 2 } as const;
export const TurntableDraw = { wheel: 1, free: 3 } as const;

const openBox = () => services.windows.openRotateBoxDlg();

/** The box whose rewards are drawn from a wheel. */
export class RotateBoxDataNode extends DataNode {
  private readonly box = new RotateBoxInfo();
  /** Shows the box whose contents have come. Whoever has left the bag meanwhile finds it there again. */
  private show = openBox;

  init(): void {
    const { box } = this;
    // The id is written into the data held now, so hasRotateBox can answer true before the panel
    // has come.
    this.onQuietly(ResTurntableBoxIdMsg, ({ turntableId }) => {
      box.setBoxId(turntableId);
      this.reqTurntableBoxPanel(turntableId);
    });
    // Here the id alone changes; the contents stay, and nothing is asked for or shown.
    this.onQuietly(ResTurntableBoxUpdateIdMsg, ({ turntableId }) => box.setBoxId(turntableId));
    this.onQuietly(ResTurntableBoxPanelMsg, panel => {
      box.setBoxPanel(panel);
      // Until the first request show is openBox itself, so a panel that comes unasked opens the
      // dialog at once. Later the check of the latest request applies.
      this.show();
    });
    this.onQuietly(ResTurntableBoxRewardMsg, reward => box.setBoxReward(reward));
    this.onQuietly(ResMyPlayerInfoMsg, () => box.init());
  }

  override getData(): RotateBoxInfo {
    return this.box;
  }

  reqTurntableBoxPanel(turntableId: bigint): void {
    // Taken before the request goes out, so that the later check compares with the place of asking
    // and not with that of the reply.
    const isHere = placeOfNow();
    this.show = () => {
      if (isHere()) openBox();
    };
    this.send(new ReqTurntableBoxPanelMsg({ turntableId }));
  }
  reqTurntableBoxReward(
    turntableId: bigint,
    type: number,
    callback: (reply: ResTurntableBoxRewardMsg) => void,
  ): void {
    this.ask(new ReqTurntableBoxRewardMsg({ turntableId, type }), ResTurntableBoxRewardMsg, callback);
  }
  /**
   * The box is reset at once, without waiting for an answer.
   */
  reqTurntableBoxGiveUp(): void {
    this.send(new ReqTurntableBoxGiveUpMsg());
    this.box.init();
  }
}

/** Its slots: 0 is the free reward, 1 to 8 lie on the wheel. */
export class RotateBoxInfo {
  /**
   * Replaced as a whole by init and setBoxPanel, so a kept reference to it goes stale, while the
   * RotateBoxInfo around it stays the same.
   */
  data = new ResTurntableBoxPanelMsg();

  init(): void {
    this.data = new ResTurntableBoxPanelMsg();
  }
  setBoxPanel(panel: ResTurntableBoxPanelMsg): void {
    this.data = panel;
  }
  setBoxId(turntableId: bigint): void {
    this.data.turntableId = turntableId;
  }
  setBoxReward({ addInfos, consumes, leftCnt }: ResTurntableBoxRewardMsg): void {
    Object.assign(this.data, { consumes, leftCnt });
    // If one reply names a slot several times, its last entry counts. For a slot that isn't named
    // findLast gives undefined, which Object.assign ignores, so the slot stays as it was.
    for (const slot of this.data.infos)
      Object.assign(
        slot,
        addInfos.findLast(({ index }) => index === slot.index),
      );
  }

  hasRotateBox(): boolean {
    return this.data.turntableId > 0n;
  }
  /**
   * The length is checked because every is true for an empty list, which would make a box without
   * contents complete.
   */
  isComplete(): boolean {
    const { infos } = this.data;
    return infos.length > 0 && infos.every(({ state }) => state !== Slot.open);
  }
  getRewardByIndex(index: number): TurntableBox | undefined {
    return this.data.infos.find(slot => slot.index === index);
  }
  /** The places that the wheel skips on its way to a slot. */
  getGotIndexs(index: number): number[] {
    // Slots 1 to 8 become the places 0 to 7. With 3 and 5 taken and 5 as the goal the result is
    // [2], as the goal itself must not be skipped.
    return this.data.infos
      .filter(slot => slot.state === Slot.taken && slot.index !== index)
      .map(slot => slot.index - 1);
  }
}
