import { ActivityInfo, ParamChangeInfo, WidgetInfo } from '../../src/protocol/activities';
import { BulletCommentBean, ChatInfoBean } from '../../src/protocol/chat';
import { MailDetail, MailSimple } from '../../src/protocol/mail';
import { TopArenaZone } from '../../src/protocol/topArena';
import type { WireMessage } from '../../src/protocol/wire';
import { type Language, translator } from '../content/languages';
import { NoticeInWords } from './refuse';

/** What a neighbour calls out. Players’ own comments stay as they are written. */
export class Shout extends BulletCommentBean {}

/** A line of the chat that nobody has written. */
export class Announcement extends ChatInfoBean {}

/** Where the server itself speaks. All other texts are players' words, keys or addresses. */
const speech = new Map<unknown, readonly string[]>([
  [ActivityInfo, ['displayName']],
  [WidgetInfo, ['params']],
  [ParamChangeInfo, ['param']],
  [MailSimple, ['title', 'content']],
  [MailDetail, ['title', 'content']],
  [Announcement, ['condition']],
  [NoticeInWords, ['values']],
  [Shout, ['content']],
  [TopArenaZone, ['name']],
]);

/** All that a message says in the server’s own words. */
export function speechIn(record: object): string[] {
  const spoken = speech.get(record.constructor) ?? [];
  return Object.entries(record).flatMap(([key, value]) =>
    [value].flat().flatMap(one => {
      if (typeof one === 'string') return spoken.includes(key) ? one : [];
      return typeof one === 'object' && one ? speechIn(one) : [];
    }),
  );
}

/** A message as it is told to somebody who plays in a language. The server writes in English. */
export function inLanguage<M extends WireMessage>(message: M, language: Language): M {
  if (language === 'en') return message;
  const translate = translator(language);
  const said = <T>(value: T, isSpeech: boolean): T => {
    if (typeof value === 'string') return (isSpeech ? translate(value) : value) as T;
    if (Array.isArray(value)) return value.map(one => said(one, isSpeech)) as T;
    return typeof value === 'object' && value ? copyOf(value) : value;
  };
  const copyOf = <T extends object>(record: T): T => {
    const spoken = speech.get(record.constructor) ?? [];
    const copy = Object.create(Object.getPrototypeOf(record));
    for (const [key, value] of Object.entries(record)) copy[key] = said(value, spoken.includes(key));
    return copy;
  };
  return copyOf(message);
}
