import { hasTold } from '../../../core/orders';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { type ResBRGuideInfoChangeMsg, ResBRGuideInfoMsg } from '../../../protocol/battleRoyale';
import { BattleRoyaleProtoMgr } from '../../config/battleRoyale/battleRoyaleProtoMgr';
import { Setting } from '../../config/battleRoyale/tables';
import { MapEvent } from './mapEvent';

/** How far the player has come in the mode's tutorial. */
export class BattleRoyaleGuideInfo {
  private m_info = new ResBRGuideInfoMsg();

  /** Whether the player is taught at all. Until the server has told what he knows, nobody is. */
  get hasGuide(): boolean {
    return (
      hasTold(ResBRGuideInfoMsg) &&
      this.m_info.joinTimes <= BattleRoyaleProtoMgr.Instance.getMainOfNumber(Setting.guidedSeasons)
    );
  }

  /** Whether he has sent out a troop. */
  get isDispatched(): boolean {
    return this.m_info.dispatched === 1;
  }

  setData(info: ResBRGuideInfoMsg): void {
    this.m_info = info;
  }

  updateData({ joinTimes, dispatched }: ResBRGuideInfoChangeMsg): void {
    const hasChanged = dispatched !== this.m_info.dispatched;
    Object.assign(this.m_info, { joinTimes, dispatched });
    if (hasChanged) MsgDispatcher.Instance.sendEvent(MapEvent.RESET_GUIDE_CHECK);
  }

  getGroupIds(): number[] {
    return this.m_info.guideGroupIds;
  }
}
