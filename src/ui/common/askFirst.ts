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

/** Another draw is paid at once, so a thumb that only hurries through the prizes is asked whether it means that. */
export function ifMeant(draw: string, { id, num }: CostInfo, act: () => void): void {
  const go = () => {
    meant.diamonds = id === DIAMONDS ? num : 0;
    try {
      act();
    } finally {
      meant.diamonds = 0;
    }
  };
  if (isHasty()) alert(`${draw}: ${getRichIcon(id)} ${num}?`, ifConfirmed(go));
  else act();
}
