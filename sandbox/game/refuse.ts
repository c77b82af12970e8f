import { PersonalNoticeMsg } from '../../src/protocol/notice';
import { prompts } from '../content/prompts';
import type { Turn } from './handlers';

type Sender = Pick<Turn, 'send'>;

/** Its values are the server’s own words, and are told in the player’s language. */
export class NoticeInWords extends PersonalNoticeMsg {}

/** Shows the player a prompt whose gaps are filled with things, not with names of players. */
export function notifyOfThings({ send }: Sender, promptIndex: number, ...values: string[]): void {
  send(new NoticeInWords({ promptIndex, values }));
}

/** Shows the player a prompt, with the values for its gaps. */
export function notify({ send }: Sender, promptIndex: number, ...values: unknown[]): void {
  send(new PersonalNoticeMsg({ promptIndex, values: values.map(String) }));
}

/** Says no, and why. */
export function refuse(turn: Sender, promptIndex: number = prompts.notNow, ...values: unknown[]): void {
  notify(turn, promptIndex, ...values);
}

/** The same for a check that answers whether it went well. */
export function refused(turn: Sender, promptIndex?: number): false {
  refuse(turn, promptIndex);
  return false;
}
