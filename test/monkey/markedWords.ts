import { stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { pathOf } from '../hand';
import { textFaults } from '../screens/layoutFaults';
import { shownNodes } from '../shownNodes';

// Words of players with markup in them. No text of the game has letters of this size.
const SIZE = 77;

export const marked = (words: string, turn: number): string =>
  turn % 2 ? `[size=${SIZE}]${words}` : `<font size=${SIZE}>${words}`;

/** What is wrong with the texts on the screen. A player's markup must be shown as it was typed, and no other. */
export function wordFaults(): string[] {
  const obeyed = shownNodes(stage).filter(
    node => node instanceof TextField && node.text.includes(`=${SIZE}`) && !node.text.includes('\u200b'),
  ) as TextField[];
  return [
    ...obeyed
      .filter(field => !field.runs.some(run => /[[<]/.test(run.text)))
      .map(field => `A player's markup is obeyed in ${pathOf(field)}`),
    ...textFaults(stage, /\[\u200b?size|<\u200b?font( s|[^ ]| ?$)/g),
  ];
}
