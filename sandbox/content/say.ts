import { inForms } from '../../src/framework/utils/text';

const words = new Map<string, string>();
const sentences: (readonly [english: RegExp, russian: string])[] = [];

/** Stands, unseen, behind an English text that means something else than before: "Mine" is a pit, or what I have. */
const OTHER_SENSE = '\u200b';

/**
 * An English text with its Russian beside it, for a text key or a cell of a row. It gives the English, which the
 * content is written in. A text that has its Russian somewhere needs none a second time, unless it has two senses.
 * Call it as a module loads: a mail is read after the server has started anew, too.
 *
 *     texts({ buyItem: say('Buy', 'Купить') });
 */
export function say<Text extends string>(english: Text, russian: string): Text {
  let text: string = english;
  while ((words.get(text) ?? russian) !== russian) text += OTHER_SENSE;
  words.set(text, russian);
  return text as Text;
}

/** The Russian of texts that the content puts together, or joins by "|", ";", "," or "#". */
export function sayAll(byEnglish: Readonly<Record<string, string>>): void {
  for (const [english, russian] of Object.entries(byEnglish))
    if (!words.has(english)) words.set(english, russian);
}

/**
 * The Russian of sentences that are made of other texts: `sayLike(/^Camp (\d+)$/, 'Лагерь $1')`. Words go with a number
 * as in other texts: "$1 {$1/день/дня/дней}".
 */
export function sayLike(english: RegExp, russian: string): void {
  sentences.push([english, russian]);
}

/** For a text that has a number in place of its mark by the time when it is read: "Attack +{0}%". */
export function sayWithNumber(english: string): void {
  const pattern = english.replace(/[.+]/g, '\\$&').replace('{0}', '([\\d.]+)');
  const russian = inRussian(english)!.replaceAll('{0}', '$1').replaceAll('{0/', '{$1/');
  sayLike(new RegExp(`^${pattern}$`), russian);
}

/** All that has a Russian text, with it. */
export const sayings = (): (readonly [english: string, russian: string])[] =>
  [...words].map(([text, russian]) => [inEnglish(text), russian]);

export const inEnglish = (text: string): string => text.replaceAll(OTHER_SENSE, '');

export function inRussian(text: string): string | undefined {
  if (words.has(text)) return words.get(text);
  for (const [pattern, sentence] of sentences) {
    const parts = pattern.exec(text);
    if (parts)
      return sentence
        .replace(/\{\$(\d)(\/[^{}]+)\}/g, (_, i, forms) => inForms(`{0${forms}}`, [parts[i]]))
        .replace(/\$(\d)/g, (_, i) => inRussian(parts[i] ?? '') ?? parts[i] ?? '');
  }
  return undefined;
}
