/*
 * Adds the words of the altar's screens, by the keys with which they ask for them, and one prompt.
 * Numbers in braces are places for values.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

/**
 * Used under two keys below. The three words after {2/ are the Russian forms that go with one, two
 * and five, so their order must stay.
 */
const tenFor = say(
  'Spend {0}{1} to summon {2} times?',
  'Потратить {0}{1} на {2} {2/призыв/призыва/призывов}?',
);

// The numbers of the places must mean the same in both languages, but their order is free: in
// 102164 the Russian text names {1} before {0}. A place left out of one language would lose its
// value there.
texts({
  jitanAfterTxt: say('Free in {0}', 'Даром через {0}'),
  buyAgain: say('Summon again', 'Ещё раз'),
  chou1again: say('One more', 'Ещё один'),
  chou10again: say('Ten more', 'Ещё десять'),
  skip: say('Skip', 'Пропустить'),
  hasbuyed: say('Bought', 'Куплено'),
  WishSummon: say('Make a wish', 'Загадайте героя'),
  viplvllack: say('Your VIP level is too low.', 'Слишком низкий уровень VIP.'),
  powerlack: say('The power has not gathered yet.', 'Сила ещё не накопилась.'),
  lacktips_2: say(
    'Too few: {0}. Spend {1} {2} on {3} × {4}?',
    'Не хватает: {0}. Потратить {1} ({2}) на {3} × {4}?',
  ),
  lacktips_3: say('Too few of both: {0}, {1}. Get more?', 'Не хватает: {0}, {1}. Пополнить?'),
  264: say('Rewards', 'Награды'),
  102163: say('Call a legend', 'Зов легенды'),
  102164: say(
    '{0} {1} call a hero of five stars. From VIP {2}.',
    'Когда {1} достигнет {0}, придёт герой с 5 звёздами. Нужен VIP {2}.',
  ),
  102167: say(
    'Each summon of a hero gathers {0}. Those of events don’t.',
    'За каждый призыв героя, кроме событий, даётся {0}.',
  ),
  105001: say('summon power', 'сила призыва'),
  105003: say('Any', 'Любая'),
  121001: say(
    'This card waits for you. It opens a summon in which nobody has fewer than four stars.',
    'Эта карта ждёт вас. С ней приходят герои от четырёх звёзд.',
  ),
  121006: say(
    'Summon ten with your black card for {0} diamonds?',
    'Призвать десятерых по чёрной карте за {0} {0/алмаз/алмаза/алмазов}?',
  ),
  121007: say('What may come', 'Что может выпасть'),
  128043: say('This one is free', 'Этот бесплатно'),
  215005: tenFor,
  215006: tenFor,
});

// Prompts have a table of their own, so this text can't go through `texts`.
rows(q_prompt_def, [{ q_id: 133001, q_text: say('Choose a hero first.', 'Сначала выберите героя.') }]);
