import { alert } from '../framework/alerts';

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
