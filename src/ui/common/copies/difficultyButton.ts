import { hasTold } from '../../../core/orders';
import { DIAMONDS } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { diamondQuestion } from '../../../data/text/icons';
import type { MessageClass } from '../../../framework/msgDispatcher';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import type { Offer } from '../../framework/offers';
import { spendDiamondConfirm } from '../../framework/utils/confirmations';
import type { PageDailyCopy } from '../../packages/PageDailyCopy';

type DifficultyButton = View<(typeof PageDailyCopy)['components']['CopyButton']>;

const TITLES = { sweep: 'quickatk', fight: 'atkfight_1' } as const;

/** A way into a difficulty of a daily copy or a maze. */
export interface Entry {
  /** Tells how far the player is, and what he has left. */
  told: MessageClass;
  /** Why the difficulty is closed to him. */
  lock: string | false;
  free: number;
  forSale: number;
  /** Of the next one for sale, in diamonds. */
  price: number;
  does: () => void;
}

/** Draws the button that fights or sweeps there, and gives its offer. */
export function drawEntry(
  button: DifficultyButton,
  kind: keyof typeof TITLES,
  entry: () => Entry,
): () => Offer {
  const { told, lock, free, forSale, price } = entry();
  const isLocked = !!lock && hasTold(told);
  const isSold = !lock && free <= 0 && forSale > 0;
  button.m_n3.text = lang(isLocked ? 'funcopen_2' : TITLES[kind]);
  button.m_color.selectedPage = kind;
  button.m_type.selectedPage = isSold ? 'price' : 'plain';
  button.m_n1.url = itemIconUrl(DIAMONDS);
  button.m_n2.text = String(price);
  return () => {
    const { told, lock, free, forSale, price, does } = entry();
    return {
      told,
      whyNot: lock || (free + forSale <= 0 && lang('102221')),
      needsVip: !lock,
      costs: free > 0 ? [] : [{ id: DIAMONDS, num: price }],
      priceField: button.m_n2,
      question: free <= 0 && questionOfEntry(price),
      does,
    };
  };
}

/** The button turns from free to paid under the finger of a player who sweeps on. */
export const questionOfEntry = (price: number) => (yes: () => void) =>
  spendDiamondConfirm(price, 'entry', yes, diamondQuestion('copyBuyEntry', price));
