import { DIAMONDS } from '../../data/config/currencies';
import type { CostInfo } from '../../data/config/gods/costs';
import { getRichIcon } from '../../data/text/icons';
import { alert } from '../framework/alerts';
import { isHasty } from '../framework/guardTaps';
import { meant } from '../framework/utils/confirmations';

/** The code with which alerts answer that the player has agreed. */
export const CONFIRMED = 2;

export const ifConfirmed = (act: () => void) => (answer: number) => {
  if (answer === CONFIRMED) act();
};

/** Acts when the player has agreed; without a question, at once. */
export function askFirst(question: string | false, act: () => void): void {
  if (question) alert(question, ifConfirmed(act));
  else act();
}

/**
 * What is paid at once, such as another draw, may have come up under a thumb that only hurries on: it is asked whether it
 * means that.
 */
export function ifMeant(deed: string, costs: readonly CostInfo[], act: () => void): void {
  const go = () => {
    meant.diamonds = costs.find(({ id }) => id === DIAMONDS)?.num ?? 0;
    try {
      act();
    } finally {
      meant.diamonds = 0;
    }
  };
  const price = costs.map(({ id, num }) => `${getRichIcon(id)} ${num}`).join(' ');
  if (isHasty()) alert(`${deed}: ${price}?`, ifConfirmed(go));
  else act();
}
