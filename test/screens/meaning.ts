import '../../sandbox/content';
import { sayings } from '../../sandbox/content/say';
import { cfg } from '../../src/framework/cfg';
import { inForms } from '../../src/framework/utils/text';

/** The names of those who have got longer ones. Some lists cut them. */
export const longNames = new Map<string, string>();

/** Samples name English texts. Gives all that may stand on the screen for one, in the language that is played. */
export function shownFor(english: string): readonly string[] {
  const long = longNames.get(english);
  if (long) return [long, `${long}…`, ...Array.from(long, (_, letters) => `${long.slice(0, letters)}…`)];
  if (cfg.language !== 'ru') return [english];
  let texts = known.get(english);
  if (!texts) known.set(english, (texts = [english, ...translations(english)]));
  return texts;
}

const known = new Map<string, readonly string[]>();
const VALUE = /\{(\d+)\}/g;
/** Words that go with a number, as `inForms` finds them, in a pattern. */
const FORMS = /\\\{\d+\/([^{}\\]+)\\\}/g;
/** "Go on (3)" */
const COUNTED = /^(.+)( \(\d+\))$/;
const MARKS = /[.*+?^${}()|[\]\\]/g;

interface Saying {
  readonly english: string;
  readonly russian: string;
  /** Finds the text with its values, which stand in this order. */
  readonly pattern?: RegExp;
  readonly order: readonly string[];
}

let all: readonly Saying[] | undefined;

function read(): Saying[] {
  return sayings().flatMap(([english, russian]) => {
    const parts = english.split('|');
    const theirs = russian.split('|');
    const isList = parts.length > 1 && parts.length === theirs.length;
    return [toSaying(english, russian), ...(isList ? parts.map((part, i) => toSaying(part, theirs[i])) : [])];
  });
}

function toSaying(english: string, russian: string): Saying {
  const order = [...english.matchAll(VALUE)].map(([, place]) => place);
  const hasWords = /\p{L}/u.test(english.replaceAll(VALUE, ''));
  if (!order.length || !hasWords) return { english, russian, order };
  const pieces = english
    .split(/\{\d+\}/)
    .map(piece =>
      piece.replace(MARKS, '\\$&').replace(FORMS, (_, forms) => `(?:${forms.replaceAll('/', '|')})`),
    );
  return { english, russian, order, pattern: new RegExp(`^${pieces.join('(.+)')}$`) };
}

function translations(text: string): string[] {
  const [, counted, count] = COUNTED.exec(text) ?? [];
  if (counted) return translations(counted).map(translated => translated + count);
  all ??= read();
  return all.flatMap(({ english, russian, pattern, order }) => {
    if (english === text) return [russian];
    const values = pattern?.exec(text)?.slice(1);
    if (!values) return [];
    const theirs: string[] = [];
    order.forEach((place, i) => {
      theirs[Number(place)] = translations(values[i])[0] ?? values[i];
    });
    return [inForms(russian, theirs).replace(VALUE, (_, place) => theirs[place] ?? '')];
  });
}
