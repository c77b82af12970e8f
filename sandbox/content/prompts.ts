import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';

/** Numbers of the prompts that the server sends. */
export const prompts = {
  nameLength: 30,
  noAccount: 31,
  serverIsBusy: 32,
  tooFew: 33,
  commands: 35,
} as const;

rows(q_prompt_def, [
  { q_id: prompts.nameLength, q_text: 'A name needs {0} to {1} characters.' },
  { q_id: prompts.noAccount, q_text: 'This account cannot play here.' },
  { q_id: prompts.serverIsBusy, q_text: 'The server is taking a nap. Please try again later.' },
  { q_id: prompts.tooFew, q_text: 'Not enough {0}.' },
  { q_id: prompts.commands, q_text: 'Commands: {0}' },
]);
