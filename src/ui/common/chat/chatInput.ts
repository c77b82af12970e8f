/*
 * Keeps what a player types within a length that depends on the language. `ChatInput` joins a
 * field with its prompt and cuts the text when the field loses focus or gets an emoji. The limit
 * is the shared `GlobalConst.maxInputLength`, which `useLengthOfLanguage` sets. It counts weight
 * and not characters, as `cutToWeight` measures it.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ChatProtoMgr } from '../../../data/config/chatTables';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { getFaceHtmlText } from '../../../data/text/icons';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { isCJK, plain } from '../../../framework/utils/text';
import type { TextField } from '../../../platform/text/textField';
import type { TextInput } from '../../../platform/text/textInput';
import { alertOK } from '../../framework/alerts';

const TOO_LONG = 27027;
const EMOJI_WEIGHT = 4;

/** Global values with the length of a line. */
const lengthByLanguage: Readonly<Record<string, number>> = {
  cn: 1002119,
  tw: 1002120,
  tw2: 1002120,
  idn: 1002121,
  en: 1002122,
  ko: 1002123,
  vn: 1002124,
  th: 1002125,
  ru: 1002126,
  de: 1002128,
  pl: 1002129,
  fr: 1002130,
  cs: 1002131,
  it: 1002132,
};

/** Where a line is written: in the chat's panel, and for the horn. */
export class ChatInput {
  constructor(private readonly view: { readonly m_Text: TextInput; readonly m_prompt: TextField }) {
    const { m_Text: field, m_prompt: prompt } = view;
    prompt.text = lang('102063');
    field.wordWrap = true;
    field.markup = 'ubb';
    field.dress = text => getFaceHtmlText(plain(text));
    // Read once here, so a limit set later reaches `limitLength` but not this field.
    field.maxLength = GlobalConst.maxInputLength;
    field.on('focus', () => {
      prompt.visible = false;
    });
    field.on('blur', () => {
      prompt.visible = !field.text;
      this.limitLength();
    });
  }

  get text(): string {
    return this.view.m_Text.text;
  }
  set text(text: string) {
    this.view.m_Text.text = text;
    this.view.m_prompt.visible = !text;
  }

  addEmoji(code: unknown): void {
    // Goes through the setter, which also hides the prompt.
    this.text += String(code);
    this.limitLength();
  }

  limitLength(): void {
    const most = GlobalConst.maxInputLength;
    const fitting = cutToWeight(this.text, most);
    // The alert comes only when something was cut.
    if (fitting === this.text) return;
    this.text = fitting;
    // CJK letters weigh 2 each, so a limit of 60 is told to the player as 30.
    const letters = GameConfig.IS_CJK_LANGUAGE ? most / 2 : most;
    alertOK(PromptProtoMgr.Instance.wrapText(TOO_LONG, letters), null, {
      okTitle: lang('sure'),
      isModal: false,
      showClose: false,
    });
  }
}

/** Lets lines be as long as the player's language needs them. */
export function useLengthOfLanguage(): void {
  const setting = lengthByLanguage[cfg.language ?? ''];
  // An unknown language, a missing value or 0 leaves the limit as it was.
  const length = setting && Number(services.globalValue(setting));
  if (length) GlobalConst.maxInputLength = length;
}

/** As much of a text as weighs no more than `most`. An emoji stays or goes as a whole. */
export function cutToWeight(text: string, most: number): string {
  let weight = 0;
  let end = 0;
  // Finds the emoji codes by the position at which they begin.
  const emojis = new Map([...text.matchAll(GlobalConst.emojiReg)].map(({ index, 0: code }) => [index, code]));
  while (end < text.length) {
    const code = emojis.get(end);
    // A code that the table doesn't know is weighed letter by letter, like other text.
    const emoji = code && ChatProtoMgr.Instance.getEmoji(code) ? code : undefined;
    // Takes a whole code point, so that a surrogate pair is never cut in half.
    const piece = emoji ?? String.fromCodePoint(text.codePointAt(end)!);
    weight += emoji ? EMOJI_WEIGHT : isCJK(piece) ? 2 : 1;
    // With a limit of 5, a Latin letter and a CJK one weigh 3; an emoji would make it 7 and is
    // left out with all that follows it.
    if (weight > most) break;
    end += piece.length;
  }
  return text.slice(0, end);
}

/** What is sent of a text: nothing of one that is only spaces. */
export function wordsToSend(text: string, dropsSpaces: boolean): string {
  // The wide space U+3000 counts as a space here, but the line below removes only ordinary ones.
  if (/^[ \u3000]*$/.test(text)) return '';
  return dropsSpaces ? text.replaceAll(' ', '') : text;
}
