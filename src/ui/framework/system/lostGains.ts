/*
 * Compares what the player holds before a broken connection and after the return, and shows the
 * difference in a window. The snapshot is taken on `SOCKET_CLOSED` while a payment is under way,
 * and used up on `RECONNECT_SOCKET`. The window waits a moment and stays away if something else
 * has begun to tell of the gains.
 */
import { orders } from '../../../core/orders';
import { search } from '../../../core/orders/ifLost';
import { held } from '../../../data/config/gods/costs';
import { q_item } from '../../../data/config/itemTables';
import { type GainedEntry, getGodEffect } from '../../../data/gods/gainedGods';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { openDialog } from '../openDialog';

const hub = MsgDispatcher.Instance;
/** Milliseconds in which the screens tell what they know by themselves. */
const OTHERS_FIRST = 1500;
const GOD = 2;

interface Holdings {
  items: ReadonlyMap<number, number>;
  gods: ReadonlySet<bigint>;
}

/**
 * Tells what a payment has brought whose answer was lost with the connection. The player has it, but the window that says
 * so would have come with the answer.
 */
export class LostGains {
  /** What the player held when the connection broke. */
  private before: Holdings | undefined;

  constructor() {
    hub.addListener(Message.SOCKET_CLOSED, this, () => {
      // A line that breaks again before the return keeps the first snapshot, so nothing gained in
      // between is overlooked.
      if (orders.isPaying) this.before ??= holdings();
    });
    hub.addListener(Message.CHANGE_ACCOUNT, this, () => this.end());
    hub.addListener(Message.RECONNECT_SOCKET, this, this.onReturn);
  }

  private onReturn(): void {
    const gains = this.before ? gainsSince(this.before) : [];
    // Must come before the new timer is set, since it clears all timers of this object, and after
    // `gainsSince`, since it drops the snapshot.
    this.end();
    const returnedAt = clock.now;
    if (gains.length) clock.once(OTHERS_FIRST, this, () => search.begunAt < returnedAt && tell(gains));
  }

  private end(): void {
    this.before = undefined;
    clock.clearAll(this);
  }
}

function tell(gains: GainedEntry[]): void {
  const { uiSystem } = services;
  if (uiSystem.isOnResult || uiSystem.hasDialogOpening(DialogWindowType.GetGiftTip)) return;
  // One new god is enough to send the whole list, items included, to the effect.
  if (gains.some(({ type }) => type === GOD)) getGodEffect(gains);
  else openDialog(DialogWindowType.GetGiftTip, gains);
}

const holdings = (): Holdings => ({
  items: new Map(q_item.keys().map(id => [id, held(id)])),
  gods: new Set(services.data.GodData.getPicData().keys()),
});

function gainsSince({ items, gods }: Holdings): GainedEntry[] {
  const { GodData } = services.data;
  return [
    ...GodData.getPicData()
      .values()
      .flatMap(({ godId, modelId, starCnt, assKey }) =>
        gods.has(godId) || assKey ? [] : [{ type: GOD, itemModelId: modelId, num: 1, star: starCnt }],
      ),
    ...[...items].flatMap(([itemModelId, was]) => {
      // From 5 to 8 gives a gain of 3, from 8 to 5 gives none. The map has an entry for each id in
      // `q_item`, so an item that the player had none of is compared too.
      const num = held(itemModelId) - was;
      return num > 0 ? [{ type: 1, itemModelId, num }] : [];
    }),
  ];
}
