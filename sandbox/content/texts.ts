import { q_lang, q_login_desc } from '../../src/data/config/langProtoMgr';
import type { ownTexts } from '../../src/data/ownTexts';
import { rows } from './content';

/** A server has all but the texts that the client brings along. */
type Texts = Record<string, string | readonly string[]> & { [Key in keyof typeof ownTexts]?: never };

const rowsOf = (texts: Texts) =>
  Object.entries(texts).map(([q_id, text]) =>
    typeof text === 'string' ? { q_id, q_text: text } : { q_id, q_text: text.join('|'), q_isArr: 1 },
  );

/** Adds texts of the game, by the key with which screens ask for them. A list stays a list. */
export function texts(added: Texts): void {
  rows(q_lang, rowsOf(added));
}

/** Adds texts that are needed before the game has loaded its tables. */
export function loginTexts(added: Texts): void {
  rows(q_login_desc, rowsOf(added));
}
