/*
 * Keeps three separate lists of gifts, each of them replaced by its panel reply and then changed
 * in place when a reward reply names a gift. The request methods only send and hand on an optional
 * callback; the lists themselves change in the handlers that init registers, so init has to run
 * before replies come in. The queries look up one gift by its id in the stored list and compare
 * its state, without asking the server.
 */
import * as wire from '../../../protocol/channelRewards';
import { DataNode } from '../dataNode';

export const GiftState = { notEarned: 0, claimable: 1, taken: 2 } as const;

/**
 * Readonly covers the array and not the gifts in it, whose state is still written by take.
 */
type Gifts = readonly wire.PrivilegeGiftInfo[];
type Reply<M> = (reply: M) => void;

/**
 * Before the first panel reply the list is empty, so an id yields 0 and is neither taken nor
 * claimable. With one gift of qId 4 and state 1, id 4 yields 1 and id 5 yields 0.
 */
const stateOfGift = (gifts: Gifts, qId: number): number =>
  gifts.find(gift => gift.qId === qId)?.state ?? GiftState.notEarned;

/**
 * Writes to the gift objects themselves, so whoever got the list from a getter sees the change
 * too. Entries that share the qId are all marked, and an id that isn't listed changes nothing.
 */
function take(gifts: Gifts, qId: number): void {
  for (const gift of gifts) if (gift.qId === qId) gift.state = GiftState.taken;
}

/** The gifts of the QQ game hall, of its blue diamond membership, and for levels. */
export class QQGameNode extends DataNode {
  private m_qqPrivilgeInfos: Gifts = [];
  private m_qqBlueInfos: Gifts = [];
  private m_lvGiftInfos: Gifts = [];

  init(): void {
    // The new list isn't merged with the old one: a gift that the reply leaves out counts as not
    // earned again.
    this.onQuietly(wire.ResQQPrivilegePanelMsg, ({ infos }) => (this.m_qqPrivilgeInfos = infos));
    this.onQuietly(wire.ResQQBluePrivilegePanelMsg, ({ infos }) => (this.m_qqBlueInfos = infos));
    this.onQuietly(wire.ResLevelPrivilegePanelMsg, ({ infos }) => (this.m_lvGiftInfos = infos));
    // The field is read when the reply comes, so the gift is marked in the newest list and not in
    // the one of registration time.
    this.onQuietly(wire.ResQQPrivilegeGetRewardMsg, ({ qId }) => take(this.m_qqPrivilgeInfos, qId));
    this.onQuietly(wire.ResQQBluePrivilegeGetRewardMsg, ({ qId }) => take(this.m_qqBlueInfos, qId));
    this.onQuietly(wire.ResLevelPrivilegeGetRewardMsg, ({ qId }) => take(this.m_lvGiftInfos, qId));
  }

  // the game hall

  get qqPrivilgeInfos(): Gifts {
    return this.m_qqPrivilgeInfos;
  }
  reqQQPvilPanel(callback?: Reply<wire.ResQQPrivilegePanelMsg>): void {
    this.ask(new wire.ReqQQPrivilegePanelMsg(), wire.ResQQPrivilegePanelMsg, callback);
  }
  reqQQPvilGetReward(qId: number, callback?: Reply<wire.ResQQPrivilegeGetRewardMsg>): void {
    this.ask(new wire.ReqQQPrivilegeGetRewardMsg({ qId }), wire.ResQQPrivilegeGetRewardMsg, callback);
  }
  isGotQQGift(qId: number): boolean {
    return stateOfGift(this.m_qqPrivilgeInfos, qId) === GiftState.taken;
  }
  /**
   * Not the opposite of isGotQQGift: for a gift in state 0 both are false.
   */
  isAllowGetQQGift(qId: number): boolean {
    return stateOfGift(this.m_qqPrivilgeInfos, qId) === GiftState.claimable;
  }

  // blue diamond members

  get qqBlueInfos(): Gifts {
    return this.m_qqBlueInfos;
  }
  reqQQBluePanel(callback?: Reply<wire.ResQQBluePrivilegePanelMsg>): void {
    this.ask(new wire.ReqQQBluePrivilegePanelMsg(), wire.ResQQBluePrivilegePanelMsg, callback);
  }
  reqQQBlueGetReward(qId: number, callback?: Reply<wire.ResQQBluePrivilegeGetRewardMsg>): void {
    this.ask(new wire.ReqQQBluePrivilegeGetRewardMsg({ qId }), wire.ResQQBluePrivilegeGetRewardMsg, callback);
  }
  isGotQQBlueGift(qId: number): boolean {
    return stateOfGift(this.m_qqBlueInfos, qId) === GiftState.taken;
  }
  isAllowGetQQBlueGift(qId: number): boolean {
    return stateOfGift(this.m_qqBlueInfos, qId) === GiftState.claimable;
  }

  // levels

  get lvGiftInfos(): Gifts {
    return this.m_lvGiftInfos;
  }
  reqLvGiftPanel(callback?: Reply<wire.ResLevelPrivilegePanelMsg>): void {
    this.ask(new wire.ReqLevelPrivilegePanelMsg(), wire.ResLevelPrivilegePanelMsg, callback);
  }
  reqLvGiftGetReward(qId: number, callback?: Reply<wire.ResLevelPrivilegeGetRewardMsg>): void {
    this.ask(new wire.ReqLevelPrivilegeGetRewardMsg({ qId }), wire.ResLevelPrivilegeGetRewardMsg, callback);
  }
  isGotLvGift(qId: number): boolean {
    return stateOfGift(this.m_lvGiftInfos, qId) === GiftState.taken;
  }
  isAllowGetLvGift(qId: number): boolean {
    return stateOfGift(this.m_lvGiftInfos, qId) === GiftState.claimable;
  }
}
