import { orders } from '../../../core/orders';
import { search } from '../../../core/orders/ifLost';
import { isTapped } from '../../../core/orders/outbox';
import { held } from '../../../data/config/gods/costs';
import { q_item } from '../../../data/config/itemTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { type GiftReward, RewardKind } from '../icons/rewardList';
import { openDialog } from '../openDialog';
import type { UISystem } from './uiSystem';

const hub = MsgDispatcher.Instance;
const { GetGiftTip } = DialogWindowType;

interface Holdings {
  items: ReadonlyMap<number, number>;
  gods: ReadonlySet<bigint>;
}

/**
 * Tells the player what came of a payment whose answer was lost with the connection: what it has brought, or that it never
 * reached the server. Before that the screens show by themselves what has come, and the client asks again for what hasn't.
 */
export class LostAnswers {
  /** What the player held when the connection broke. */
  private before: Holdings | undefined;
  private gains: GiftReward[] = [];
  /** Since when they could have been shown. */
  private returnedAt = 0;

  constructor(private readonly ui: UISystem) {
    hub.addListener(Message.SOCKET_CLOSED, this, () => {
      if (orders.isPaying) this.before ??= holdings();
    });
    hub.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.before = undefined;
      this.gains = [];
    });
    hub.addListener(Message.RECONNECT_SOCKET, this, this.onReturn);
    hub.addListener(Message.FIRST_ANSWERS, this, this.tell);
  }

  private onReturn(): void {
    const { before } = this;
    this.before = undefined;
    const untold = orders.unanswered.filter(({ isLost, message }) => !isLost && !search(message));
    // The line may break again before the player was told of the first gains.
    if (!this.gains.length) this.returnedAt = clock.now;
    // A long absence has a report of its own. What was earned then can't be told from what a payment has brought.
    if (untold.length && before && !services.data.OffLineData) this.gains.push(...gainsSince(before));
  }

  private tell(): void {
    const { gains, returnedAt } = this;
    this.gains = [];
    const shownAt = this.ui.getDlgViewByType(GetGiftTip)?.openedAt ?? -Infinity;
    if (gains.length && shownAt < returnedAt) openDialog(GetGiftTip, gains);
    if (orders.unanswered.some(one => one.isLost && isTapped(one))) services.texts.ShowText('lostTap');
    orders.forgetUnanswered();
  }
}

const holdings = (): Holdings => ({
  items: new Map(q_item.keys().map(id => [id, held(id)])),
  gods: new Set(services.data.GodData.getPicData().keys()),
});

function gainsSince({ items, gods }: Holdings): GiftReward[] {
  const { GodData } = services.data;
  return [
    ...GodData.getPicData()
      .values()
      .flatMap(({ godId, modelId, starCnt, assKey }) =>
        gods.has(godId) || assKey
          ? []
          : [{ type: RewardKind.hero, itemModelId: modelId, num: 1, star: starCnt }],
      ),
    ...[...items].flatMap(([itemModelId, was]) => {
      const num = held(itemModelId) - was;
      return num > 0 ? [{ itemModelId, num }] : [];
    }),
  ];
}
