import { ByteBuffer } from '../../src/framework/byteBuffer';
import { type Markup, TextField } from '../../src/platform/text/textField';
import * as protocol from '../../src/protocol';
import type { Fields, WireRecord } from '../../src/protocol/wire';
import { outside } from '../headless';

/*
 * Every player is hostile: whatever he may have written gets a tag of each markup as it comes from the wire. The tags
 * are taken out again where they reach a text field, so no screen looks otherwise, and there it shows whether they
 * would have been obeyed.
 */

/** Its first letter occurs nowhere else. */
const MARK = '\ue000[u]<u>';
/** The mark as it may have become on its way: made harmless, turned into the other markup, cut short. */
const MARKS = /\ue000(?:(?:[[<]|&lt;)\u200b?(?:u(?:[\]>]|&gt;)?)?){0,2}/g;
const OBEYED: Record<Markup, string | undefined> = { none: undefined, ubb: '[u]', html: '<u>' };

/** Fields that hold names, what players say, or values of any kind, among which are names, notices and signatures. */
const PLAYERS_FIELDS =
  /(?<!display)name$|^(attacker|defender|lastChampion|fanTitle|guildBulletin|condition|message|values?|params|paramList|otherMsg)$|^BulletCommentBean\.content$/i;
/** Numbers, and lists of them, are read by the client. */
const WORDS = /^\p{L}|\p{L}{2}/u;
/** Names in a text of JSON. */
const NAMED = /(name"\s*:\s*"[^"]+)"/gi;

/** The fields that show what players have written. */
export const playersFields = new WeakSet<TextField>();

/** Tells `complain` of each text in which a player's markup is obeyed. */
export function watchPlayersWords(complain: (fault: string) => void): void {
  for (const [name, type] of Object.entries<unknown>(protocol))
    if (isRecordClass(type) && !name.startsWith('Req')) markOnReading(name, type);

  const { WS } = ByteBuffer.prototype;
  ByteBuffer.prototype.WS = function (text) {
    return WS.call(this, text && unmarked(text));
  };

  // biome-ignore-start lint/complexity/useLiteralKeys: it is private
  const setText = TextField.prototype['setText'];
  TextField.prototype['setText'] = function (this: TextField, text, reading) {
    const tag = OBEYED[reading];
    if (tag && isMarked(text) && text.match(MARKS)?.some(mark => mark.includes(tag)))
      complain(`A player's markup is obeyed in ${this.name} of ${callers()}\n  "${unmarked(text)}"`);
    if (isMarked(text)) playersFields.add(this);
    else playersFields.delete(this);
    setText.call(this, unmarked(text), reading);
  };
  // biome-ignore-end lint/complexity/useLiteralKeys: it is private
}

export interface RecordClass {
  fields: Fields;
  prototype: WireRecord;
}

export const isRecordClass = (value: unknown): value is RecordClass =>
  typeof value === 'function' && 'fields' in value;

function markOnReading(className: string, { fields, prototype }: RecordClass): void {
  const names = Object.keys(fields).filter(
    name => PLAYERS_FIELDS.test(name) || PLAYERS_FIELDS.test(`${className}.${name}`),
  );
  if (!names.length) return;
  const mark = className === 'WidgetInfo' ? withMarkedNames : marked;
  const { read } = prototype;
  prototype.read = function (this: WireRecord & Record<string, unknown>, buffer) {
    read.call(this, buffer);
    // A line of the chat that nobody has sent is the operator's.
    const isOperators = Array.isArray(this.sender) && !this.sender.length;
    for (const name of names) if (name !== 'condition' || !isOperators) this[name] = mark(this[name]);
  };
}

function marked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(marked);
  if (typeof value !== 'string' || !WORDS.test(value)) return value;
  return /^\[?\{/.test(value) ? value.replace(NAMED, `$1${MARK}"`) : value + MARK;
}

/** The texts of activities are the operator's, with markup that is meant. Winners' names stand in them. */
function withMarkedNames(texts: unknown): string[] {
  const { neighbours, players } = outside.world;
  // A player called "-1" is not what a price means.
  const names = [...neighbours, ...players].map(({ name }) => name).filter(name => WORDS.test(name));
  return (texts as string[]).map(text => {
    const name = names.find(one => text.includes(one));
    return name ? text.replace(name, `$&${MARK}`) : text;
  });
}

const isMarked = (text: unknown) => typeof text === 'string' && text.includes(MARK[0]);

const unmarked = (text: string) => (isMarked(text) ? text.replace(MARKS, '') : text);

/** The nearest places in the client's screens that have led here. */
const callers = () =>
  new Error().stack
    ?.match(/src\/(?!platform)[\w/]+\.ts:\d+/g)
    ?.slice(0, 2)
    .join(', ');
