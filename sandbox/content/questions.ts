/*
 * Keeps a few questions with their answers and hands them out in the language asked for. The list
 * holds what `say` returned, and translation happens anew on each call of `questions`.
 */
import { type Language, translator } from './languages';
import { say } from './say';

/**
 * Shared by two questions, so that both come out under exactly the same topic.
 */
const HEROES = say('Fighting', 'Сражения');
const FRIENDS = say('Presents', 'Подарки');

const answered = [
  [
    HEROES,
    say('Who should stand in front?', 'Кого ставить вперёд?'),
    say('Whoever has the most life.', 'Того, у кого больше здоровья.'),
  ],
  [
    FRIENDS,
    say('Does a present cost me anything?', 'Подарки друзьям стоят денег?'),
    say('No. Give one each day.', 'Нет. Дарите каждый день.'),
  ],
  [
    HEROES,
    say('Do they fight while I sleep?', 'Герои сражаются, пока я сплю?'),
    say('Yes, and they keep the loot for you.', 'Да, и берегут добычу для вас.'),
  ],
] as const;

/** What players ask most, as the login server tells it. */
export function questions(language: Language) {
  // One translator serves the whole list.
  const translate = translator(language);
  // The colour tags go around the finished translation, because the translator has to be given the
  // sentence as `say` returned it.
  return answered.map(([topic, question, answer]) => ({
    model: translate(topic),
    quest: `[color=#ffd97a]${translate(question)}[/color]`,
    answer: translate(answer),
  }));
}
