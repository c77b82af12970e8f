import { inEnglish, inRussian } from '../say';

/** The languages of the sandbox, by the game's codes. The content is written in English. */
const languages = {
  en: inEnglish,
  ru: inRussian,
} satisfies Record<string, (english: string) => string | undefined>;
export type Language = keyof typeof languages;
export const languageNames: Record<Language, string> = { en: 'English', ru: 'Русский' };

export const isLanguage = (code: string): code is Language => Object.hasOwn(languages, code);

/** What stands between the texts of a cell, and before those of a button's states and of a vote's answers: "2_Go", "1&Yes". */
const PARTS = /([|;,#]|^\d+_|\d+&|\[\/item\])/;

/**
 * Gives texts in a language. What has no translation stays English. In a text that joins several by "|", ";", "," or "#"
 * each may have its own.
 */
export function translator(language: Language): (text: string) => string {
  const translated = languages[language];
  const part = (text: string) => {
    const words = text.trimStart();
    const blanks = text.slice(0, text.length - words.length);
    return translated(text) ?? blanks + (translated(words) ?? inEnglish(words));
  };
  return text => translated(text) ?? text.split(PARTS).map(part).join('');
}
