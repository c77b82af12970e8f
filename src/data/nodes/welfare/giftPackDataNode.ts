import {
  ReqBuyPrivilegeCardMsg,
  ResBuyPrivilegeCardMsg,
  ResPrivileInfoMsg,
} from '../../../protocol/benefits';
import { AwaitedNode } from '../awaitedNode';

/** Gift packs, and rewards for being online. */
export class GiftPackDataNode extends AwaitedNode {
  // raised when the reward for ten times online, or the daily one, has changed
  static readonly ONLINE_TENINFO_CHANGE = 'ONLINE_TENINFO_CHANGE';
  static readonly ONLINE_DAILYINFO_CHANGE = 'ONLINE_DAILYINFO_CHANGE';
  readonly hasNewGift: boolean = false;
  /** 1 while the last reward of the online series may have been claimed, 2 when it was. */
  getEightRewrad: 0 | 1 | 2 = 0;
  /** The online reward that comes next, 0 when none is left; and the seconds until then. */
  readonly onlineGiftID: number = 0;
  readonly leftTime: number = 0;
  readonly timeString: string = '';
  // the reward for ten times online
  readonly TenOnlineInfo?: { readonly countNum: number };
  readonly tenLineTime: number = 0;
  readonly tenTimeString: string = '';
  // the daily one
  readonly reward?: { readonly itemId: number; readonly itemNum: number };
  readonly canGetReward: boolean = false;
  readonly dailyTimeString: string = '';
  /** Seconds until the last gift pack goes, and whether the player has looked at them. */
  readonly maxTimeLength: number = 0;
  isOpenGiftPack = false;

  private cards: readonly number[] = [];

  override init(): void {
    this.onQuietly(ResPrivileInfoMsg, ({ privilegeCardList }) => {
      this.cards = privilegeCardList.map(card => card.qid);
    });
    this.onQuietly(ResBuyPrivilegeCardMsg, ({ record }) => (this.cards = [...this.cards, record.qid]));
    this.onChangeAccount(() => (this.cards = []));
  }

  hasPrivileCard(cardId: number): boolean {
    return this.cards.includes(cardId);
  }

  ReqBuyPrivilegeCard(qid: number): void {
    this.send(new ReqBuyPrivilegeCardMsg({ qid }));
  }
}
