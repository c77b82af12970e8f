import { DialogWindowType } from '../../framework/dialogTypes';
import type { MessageClass } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import type { Offer } from '../../ui/framework/offers';

/** Further attempts at a mode. */
export interface Tickets {
  /** Tells how many were bought today: the price rises with each. */
  told: MessageClass;
  bought: number;
  /** How many may still be bought today. */
  left: number;
  priceAfter(bought: number): number;
  buy(count: number): void;
  /** Why, when none may be bought. */
  soldOut?: string | number;
  /** Says how many may be bought. */
  msg?: string;
  title?: string;
}

/** Offers to sell them. Where nothing else is said, a higher VIP level may buy more. */
export const ticketOffer = ({
  told,
  bought,
  left,
  priceAfter,
  buy,
  soldOut,
  msg,
  title,
}: Tickets): Offer => ({
  told,
  whyNot: left <= 0 && (soldOut ?? lang('101005')),
  needsVip: soldOut === undefined,
  does: () =>
    services.openDialog(DialogWindowType.BuyChallengle, {
      args: {
        msg: msg ?? lang('102152', left),
        title: title ?? lang('102160'),
        butMsg: lang('102153'),
        buyable: left,
        moneyType: '{d}',
        prices: Array.from({ length: left }, (_, k) => priceAfter(bought + k)),
        call: count => count > 0 && buy(count),
      },
      isModal: true,
    }),
});
