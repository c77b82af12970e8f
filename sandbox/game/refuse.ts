import { PersonalNoticeMsg } from '../../src/protocol/notice';
import { prompts } from '../content/prompts';
import type { Turn } from './handlers';

/** Says no, with a prompt and the values for its gaps. */
export function refuse(
  { send }: Pick<Turn, 'send'>,
  promptIndex: number = prompts.notNow,
  ...values: unknown[]
): void {
  send(new PersonalNoticeMsg({ promptIndex, values: values.map(String) }));
}
