import { GameConfig } from '../../core/gameConfig';
import { ResPath } from '../../core/resPath';
import { cfg } from '../../framework/cfg';
import { services } from '../../framework/services';
import { setLvStr, setNumberUnits, warpWords } from '../../framework/utils/text';
import { loginTexts } from '../ownTexts/login';
import type { OwnTexts } from '../ownTexts/ownTexts';
import { loc, num, textTable, txt } from './table';

const languageText = { q_id: txt, q_text: loc, q_isArr: num };
/** Texts that the login screen needs; they come with the page. */
export const q_login_desc = textTable('q_login_desc', languageText);
export const q_lang = textTable('q_lang', languageText);
/** Words to replace in texts, such as those that a market doesn't allow. */
export const q_replacestr = textTable('q_replacestr', { q_string: txt, q_replace: txt });

/** "Lv.{0}" */
const LEVEL = '124001';

/** Texts that stand beside another word and need a blank there, except in Chinese. */
const SPACED: Readonly<Record<string, (text: string) => string>> = {
  lacktips_5: text => (text.startsWith(' ') ? text : ` ${text}`),
  funcopen_3: text => (text.startsWith(' ') ? text : ` ${text}`),
  canbuy: text => (text.endsWith(' ') ? text : `${text} `),
};

/** Server states 0 to 6: the picture, its colour, and which entry of text "537" names the state. */
const SERVER_STATES = [
  { sprite: 'gonggao_weihu1', color: '#7D7D7D', name: 0 },
  { sprite: 'gonggao_weihu1', color: '#7D7D7D', name: 1 },
  { sprite: 'gonggao_liuchang1', color: '#00FF00', name: 2 },
  { sprite: 'gonggao_liuchang1', color: '#00FF00', name: 3 },
  { sprite: 'gonggao_huobao1', color: '#FF0000', name: 4 },
  { sprite: 'gonggao_weihu1', color: '#7D7D7D', name: 6 },
  { sprite: 'gonggao_weihu1', color: '#7D7D7D', name: 7 },
] as const;

/** All labels and messages of the screens, by key. Screens ask through `lang` and `langList`. */
export class LangProtoMgr {
  static readonly Instance = new LangProtoMgr();

  private complete = false;
  private own: OwnTexts = loginTexts;

  /** To be called when the data sheet is there. Until then only the texts of the login screen are known. */
  read_q_lang(): void {
    this.complete = true;
    if (this.row(LEVEL)) setLvStr(this.wrapTexts(LEVEL, ''));
    setNumberUnits(this.list('numberUnits'));
  }

  /** Adds texts that are shown where the server's tables have none. */
  bringAlong(texts: OwnTexts): void {
    this.own = { ...this.own, ...texts };
  }

  getLangText(key: string): string | string[] {
    const row = this.row(key);
    if (!row) return `undefine:${key}`;
    if (row.q_isArr === 1) return row.q_text.split('|');
    return GameConfig.IS_CN_TW || !Object.hasOwn(SPACED, key) ? row.q_text : SPACED[key](row.q_text);
  }

  wrapTexts(key: string, ...values: unknown[]): string {
    const row = this.row(key);
    return row ? warpWords(row.q_text, ...values) : `undefine:${key}`;
  }

  /** Lets a text float up. An unknown key shows nothing and is given back. */
  ShowText(key: string, ...values: unknown[]): string | undefined {
    const text = this.wrapTexts(key, ...values);
    if (!this.row(key)) return text;
    services.floatTip(text);
    return undefined;
  }

  replaceLangStr(text: string): string {
    const words = this.complete ? replacements() : [];
    return words.reduce((done, [word, by]) => done.replace(word, () => by), text);
  }

  getGodTroopTxt(index: number): string {
    return this.list('106413')[index] ?? '';
  }

  /** The ways to become stronger. */
  get StrongWayTip() {
    return this.list('390').map(entry => {
      const [title, icon, key] = entry.split(',');
      return { title, icon: ResPath.mainUrl + icon, key: Number.parseInt(key, 10) };
    });
  }

  get allServerState() {
    const names = this.list('537');
    return SERVER_STATES.map(({ sprite, color, name }, state) => ({
      state,
      font: names[name] ?? '',
      sprite,
      color,
    }));
  }

  /** The states that the login screen explains. */
  get ServerState() {
    const all = this.allServerState;
    return [all[4], all[3], all[1]];
  }

  private list(key: string): string[] {
    const text = this.row(key) ? this.getLangText(key) : [];
    return Array.isArray(text) ? text : text.split('|');
  }

  /** A text that came with the page stays, whatever the sheet says. */
  private row(key: string) {
    return q_login_desc.get(key) ?? (this.complete ? q_lang.get(key) : undefined) ?? this.ownRow(key);
  }

  private ownRow(key: string) {
    if (!Object.hasOwn(this.own, key)) return undefined;
    const words = this.own[key][cfg.language === 'ru' ? 'ru' : 'en'];
    return typeof words === 'string'
      ? { q_text: words, q_isArr: 0 }
      : { q_text: words.join('|'), q_isArr: 1 };
  }
}

const replacements = q_replacestr.derive(rows => [
  ...new Map(rows.map(row => [row.q_string, row.q_replace])),
]);
