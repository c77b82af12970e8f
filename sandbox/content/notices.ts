import type { Notice } from '../../src/core/login/loginServer';
import { type Language, translator } from './languages';

const firstDay = Date.UTC(2024, 0, 1);
const lastDay = Date.UTC(2100, 0, 1);

const news = [
  {
    title: 'Welcome to the floating island',
    content: `The castle is swept, the dragons are fed and the gods have had their breakfast.

[color=#ffd97a]New here?[/color] Press Start: a hero and a small quarrel with some goblins are waiting for you.`,
  },
  {
    title: 'Lost and found',
    content: `Found: one thunderbolt, slightly used. Its owner may fetch it at the gate.

Lost: the left boot of a giant. [color=#ff8a7a]Please look up before you stand still.[/color]`,
  },
  {
    title: 'The minstrels ask all travellers for kind words, warm soup and a dry place under the bridge',
    content: 'They play every evening until somebody pays them to stop.',
  },
];

/** What the login screen tells of the world. The first one matters most. */
export function notices(language: Language): Notice[] {
  const translate = translator(language);
  return news.map(({ title, content }, i) => ({
    title: translate(title),
    content: translate(content),
    startTime: firstDay,
    endTime: lastDay,
    sort: news.length - i,
  }));
}
