import { russian } from './russian';
import { russianScreens } from './russianScreens';
import { russianStories } from './russianStories';
import { russianThings } from './russianThings';

/** The languages of the sandbox, by the game's codes. The content is written in English. */
const languages = {
  en: {},
  ru: { ...russianScreens, ...russianThings, ...russianStories, ...russian },
} satisfies Record<string, Readonly<Record<string, string>>>;
export type Language = keyof typeof languages;
export const languageNames: Record<Language, string> = { en: 'English', ru: 'Русский' };

export const isLanguage = (code: string): code is Language => Object.hasOwn(languages, code);

/** Sentences that the content makes of other texts; "$1" is the first of them. */
const sentences: Readonly<Record<Language, readonly (readonly [RegExp, string])[]>> = {
  en: [],
  ru: [
    [/^Now open: (.+)!$/, 'Открыто: $1!'],
    [/^(.+): from level (\d+)\.$/, '$1: с уровня $2.'],
    [/^(\d+) diamonds$/, 'Алмазы: $1'],
    [/^Great (Jelly|Toadstool|Goblin|Stone Head|Young Dragon)$/, '$1-великан'],
    [/^(Legendary|Divine) (\+?\d)$/, '$1 $2'],
    [/^Camp (\d+)$/, 'Лагерь $1'],
    [/^Chapter (\d+) · (.+)$/, 'Глава $1 · $2'],
  ],
};

/**
 * Gives texts in a language. What has no translation stays English. In a text that joins several by "|", ";", "," or "#"
 * each may have its own.
 */
export function translator(language: Language): (text: string) => string {
  const known: Readonly<Record<string, string>> = languages[language];
  const translated = (text: string): string | undefined => {
    if (Object.hasOwn(known, text)) return known[text];
    for (const [pattern, sentence] of sentences[language]) {
      const parts = pattern.exec(text);
      if (parts) return sentence.replace(/\$(\d)/g, (_, i) => translated(parts[i]) ?? parts[i]);
    }
    return undefined;
  };
  return text =>
    translated(text) ??
    text
      .split(/([|;,#])/)
      .map(part => translated(part) ?? part)
      .join('');
}
