/** What the translation service calls each language. These are also the languages that it can translate into. */
export const ETransLangs: Readonly<Record<string, string>> = {
  cn: 'zh-CN',
  tw: 'zh-TW',
  tw2: 'zh-TW',
  en: 'en',
  idn: 'id',
  vn: 'vi',
  th: 'th',
  ko: 'ko',
  ru: 'ru',
  ja: 'ja',
  de: 'de',
  fr: 'fr',
  pl: 'pl',
  it: 'it',
  es: 'es',
  pt: 'pt',
  nl: 'nl',
  ar: 'ar',
};

/** The name that each language has for itself. */
export const ELangName: Readonly<Record<string, string>> = {
  cn: '简体中文',
  tw: '繁体中文',
  en: 'English',
  idn: 'bahasa Indonesia',
  ko: '한국어',
  vn: 'tiếng Việt',
  th: 'ไทย',
  ru: 'русский',
  de: 'Deutsch',
  pl: 'Polski',
  fr: 'Français',
  cs: 'čeština',
  it: 'italiano',
};
