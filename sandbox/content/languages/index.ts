import { inEnglish, inRussian } from '../say';

/** The languages of the sandbox, by the game's codes. The content is written in English. */
const languages = {
  en: inEnglish,
  ru: inRussian,
} satisfies Record<string, (english: string) => string | undefined>;
export type Language = keyof typeof languages;
export const languageNames: Record<Language, string> = { en: 'English', ru: 'Русский' };

export const isLanguage = (code: string): code is Language => Object.hasOwn(languages, code);

/**
 * Gives texts in a language. What has no translation stays English. In a text that joins several by "|", ";", "," or "#"
 * each may have its own.
 */
export function translator(language: Language): (text: string) => string {
  const translated = languages[language];
  return text =>
    translated(text) ??
    text
      .split(/([|;,#])/)
      .map(part => translated(part) ?? inEnglish(part))
      .join('');
}
