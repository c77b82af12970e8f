/*
 * Builds the list of notices for the login screen in one language. The texts stay untranslated at
 * module level, and each call to the function translates them and adds dates and sort values. A
 * pause notice goes in front when one has been announced, which moves the standing news down by
 * one place.
 */
import type { Notice } from '../../src/core/login/loginServer';
import { type Language, translator } from './languages';
import { say } from './say';

/**
 * Months count from 0 in Date.UTC, so both dates are the first of January.
 */
const firstDay = Date.UTC(2024, 0, 1);
const lastDay = Date.UTC(2100, 0, 1);

export const PAUSE = say('The server rests tonight from 2 to 3.', 'Сервер отдыхает сегодня ночью с 2 до 3.');

/**
 * Order matters here: position decides the sort value.
 */
const news = [
  {
    title: say('Welcome to the floating island', 'Добро пожаловать на летающий остров'),
    content: say(
      `The castle is swept, the dragons are fed and the gods have had their breakfast.

[color=#ffd97a]New here?[/color] A hero and a small quarrel with some goblins are waiting for you.`,
      `Замок выметен, драконы накормлены, а боги позавтракали.

[color=#ffd97a]Вы здесь впервые?[/color] Вас ждут герой и небольшая ссора с гоблинами.`,
    ),
  },
  {
    title: say('Lost and found', 'Бюро находок'),
    content: say(
      `Found: one thunderbolt, slightly used. Its owner may fetch it at the gate.

Lost: the left boot of a giant. [color=#ff8a7a]Please look up before you stand still.[/color]`,
      `Найдена молния, почти новая. Хозяин может забрать её у ворот.

Потерян левый сапог великана. [color=#ff8a7a]Прежде чем остановиться, посмотрите вверх.[/color]`,
    ),
  },
  {
    title: say(
      'The minstrels ask all travellers for kind words, warm soup and a dry place under the bridge',
      'Менестрели просят супа и добрых слов',
    ),
    content: say(
      'They play every evening until somebody pays them to stop.',
      'Они играют каждый вечер, пока кто-нибудь не заплатит им за тишину.',
    ),
  },
];

/** What the login screen tells of the world. The first one matters most, and a new one opens by itself. */
export function notices(language: Language, pauseAnnounced = 0): Notice[] {
  const translate = translator(language);
  const pause = { title: say('A pause', 'Перерыв'), content: PAUSE, startTime: pauseAnnounced };
  // The dates come before the spread, so the pause keeps its own startTime while news without one
  // gets firstDay. Title and content come after it, or the untranslated words would win. With a
  // pause the sort values run 0, -1, -2, -3; with pauseAnnounced at 0 the pause is left out and
  // they end at -2.
  return [...(pauseAnnounced ? [pause] : []), ...news].map((notice, i) => ({
    startTime: firstDay,
    endTime: lastDay,
    ...notice,
    title: translate(notice.title),
    content: translate(notice.content),
    sort: -i,
  }));
}
