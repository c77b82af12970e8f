import { GmCommandMsg } from '../../src/protocol/connection';
import { EXPERIENCE } from '../content/items';
import { prompts } from '../content/prompts';
import { on, type Turn } from './handlers';
import { addHero } from './heroes';
import { sendMail } from './mail';
import { refuse } from './refuse';
import { stock } from './wallet';

const LONGEST_LETTER = 500;

/** What a tester can write into the command box of the main page. With `debug` any player can, so it touches nobody else. */
const commands: Readonly<Record<string, (turn: Turn, ...words: string[]) => void>> = {
  /** give 1500450020 10 */
  give: (turn, item, count = '1') => stock(turn, `${item},${count}`),
  /** experience 5000 */
  experience: (turn, amount) => stock(turn, `${EXPERIENCE},${amount}`),
  /** hero 1007 */
  hero: (turn, model) => addHero(turn, Number(model)),
  /** mail Some words */
  mail: (turn, ...words) => sendMail(turn, 'A letter', words.join(' ').slice(0, LONGEST_LETTER), '-1,1000'),
};

on(GmCommandMsg, (turn, { command }) => {
  const { player, world } = turn;
  if (world.visitorOf(player) && !world.switches.debug) return refuse(turn);
  const [name, ...words] = command.trim().split(/\s+/);
  if (Object.hasOwn(commands, name)) commands[name](turn, ...words);
  else refuse(turn, prompts.commands, Object.keys(commands).join(', '));
});
