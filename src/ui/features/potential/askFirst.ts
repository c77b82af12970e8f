import { alert } from '../../framework/alerts';

const SURE = 2;

/** Goes on only when the player says yes. */
export function askFirst(question: string, goOn: () => void): void {
  alert(question, (answer: number) => {
    if (answer === SURE) goOn();
  });
}
