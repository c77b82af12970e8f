import { cfg } from '../framework/cfg';
import { HTTP, type HTTPResult } from '../framework/http';
import { loadedTables } from '../framework/loadedTables';
import { parseJson } from '../framework/utils/text';
import { ETransLangs } from './languages';
import { moneyText } from './moneyTags';

type Translated = { text: string; lang: string; params: unknown };
type NotTranslated = { error: unknown; params: unknown };

/** Puts the player's language in the place of markers such as "[$loc=123]". */
export class I18nMgr {
  private static instance?: I18nMgr;
  static get Instance() {
    return (I18nMgr.instance ??= new I18nMgr());
  }

  readonly prefix = '[$loc=';
  readonly suffix = ']';
  readonly prefixLen = this.prefix.length;
  readonly transApi = '/translate';

  /** The translation service. Without a setting it is where the page comes from. */
  get transHost(): string {
    return cfg.transHost || '';
  }

  /** The text of a marker's key, or the marker itself. */
  getTranslate(key: string): string {
    const table = loadedTables.get('q_translate') as Record<string, { q_value: string }> | undefined;
    return table && Object.hasOwn(table, key) ? table[key].q_value : this.prefix + key + this.suffix;
  }

  /** A text that holds a marker becomes the translation of that marker, as a whole. */
  parseLocName(text: string | null | undefined): string {
    if (!text) return '';
    const [key] = this.markers(text);
    return key === undefined ? text : this.getTranslate(key);
  }

  /** Translates every marker where it stands. */
  parseLocString(text: string | null | undefined): string {
    if (!text) return '';
    return this.markers(text).reduce(
      (done, key) => done.replace(this.prefix + key + this.suffix, () => this.getTranslate(key)),
      text,
    );
  }

  replaceLocNameArr(texts: string[] | null | undefined): void {
    texts?.forEach((text, i) => {
      texts[i] = this.parseLocName(text);
    });
  }

  hasLocString(text: string): boolean {
    return text.includes(this.prefix);
  }

  /** Takes the player's language out of a JSON text that holds one text for each. Any other text stays. */
  parseLocJson(text: string | null | undefined): string {
    if (!text) return '';
    const texts = text.startsWith('{') && text.endsWith('}') ? parseJson<Record<string, string>>(text) : null;
    if (!texts) return text;
    const languages = [
      cfg.language ?? '',
      String(cfg.overseasPkg) === '1' ? 'en' : 'cn',
      ...languagesOnOffer(),
    ];
    const language = languages.find(one => Object.hasOwn(texts, one) && texts[one]);
    return language === undefined ? text : String(texts[language]);
  }

  /** Writes prices in the player's currency. */
  getMoneyTxt(text: string): string {
    return moneyText(text);
  }

  removeUBB(text: string): string {
    return text
      .replace(/\[color=#\w+\]|\[\/color\]/gi, '')
      .replace(/\[(?:font|size|url)=\w+\]|\[\/(?:font|size|url)\]/gi, '')
      .replace(/\[\/?su[pb]\]/gi, '')
      .replace(/\[img[=\]].*\[\/img\]/gi, '');
  }

  /** Asks the translation service for a text in another language, named by the game's own code for it. */
  reqTranslate(
    text: string,
    language: string,
    owner: object | null,
    onText: (result: Translated) => void,
    onError: (result: NotTranslated) => void,
    params?: unknown,
  ): void {
    if (!text) {
      onError.call(owner, { error: 'translate text is empty', params });
      return;
    }
    const question = { tl: ETransLangs[language], q: this.removeUBB(text) };
    new HTTP().get(this.transHost, this.transApi.slice(1), question, null, (result: HTTPResult) => {
      const answer = result.data as { text: string; msg: unknown } | null;
      if (result.state === 200 && result.code === 1 && answer) {
        onText.call(owner, { text: answer.text, lang: language, params });
      } else {
        onError.call(owner, { error: answer?.msg ?? result.msg, params });
      }
    });
  }

  /** The keys of a text's markers, in order. */
  private markers(text: string): string[] {
    const keys: string[] = [];
    let start = text.indexOf(this.prefix);
    while (start >= 0) {
      const end = text.indexOf(this.suffix, start + this.prefixLen);
      if (end < 0) break;
      keys.push(text.slice(start + this.prefixLen, end));
      start = text.indexOf(this.prefix, end + 1);
    }
    return keys;
  }
}

export function languagesOnOffer(): string[] {
  return Array.isArray(cfg.languageList) ? cfg.languageList.map(String) : [];
}
