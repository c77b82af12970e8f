import { services } from '../services';
import { warpWords } from './text';

/**
 * The text of a key in the player's language, with "{0}", "{1}" and so on filled by the values. Where a table names no
 * key there is none.
 */
export function lang(key: string | number | undefined, ...values: unknown[]): string {
  if (key === undefined || key === '') return '';
  const text = services.texts.getLangText(String(key));
  return warpWords(Array.isArray(text) ? text.join('|') : text, ...values);
}

/** The texts of a key whose row holds a list: the captions of a menu, the days of a week. */
export function langList(key: string | number): string[] {
  const text = services.texts.getLangText(String(key));
  return Array.isArray(text) ? text : [];
}
