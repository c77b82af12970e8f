/*
 * Ties names to prompt numbers and gives each of those numbers its text. Code that imports
 * `prompts` can send a number, and the row with that `q_id` says what to show. A new entry in
 * `prompts` therefore needs a row here as well.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';

/** Numbers of the prompts that the server sends. */
export const prompts = {
  nameLength: 30,
  noAccount: 31,
  serverIsBusy: 32,
  tooFew: 33,
  commands: 35,
  gain: 36,
  nameTaken: 37,
  putOn: 38,
  alreadyWorn: 39,
  notNow: 231900,
} as const;

// The values for `{0}` and `{1}` are filled in when a prompt is shown. A Russian placeholder with
// three words chooses the form that suits the number: 21 takes «секунды», 2 and 5 take «секунд».
// The prompt for gains is nothing but its value, so it has no text to translate.
rows(q_prompt_def, [
  {
    q_id: 234001,
    q_text: say(
      'A video needs at least {0} seconds.',
      'Видео должно длиться не меньше {0} {0/секунды/секунд/секунд}.',
    ),
  },
  { q_id: prompts.notNow, q_text: say('That cannot be done now.', 'Сейчас это невозможно.') },
  {
    q_id: prompts.nameLength,
    q_text: say(
      'A name needs {0} to {1} characters.',
      'В имени должно быть от {0} до {1} {1/знака/знаков/знаков}.',
    ),
  },
  {
    q_id: prompts.nameTaken,
    q_text: say('Somebody else has this name already.', 'Это имя уже занято.'),
  },
  {
    q_id: prompts.noAccount,
    q_text: say('This account cannot play here.', 'Этот аккаунт не может играть здесь.'),
  },
  {
    q_id: prompts.serverIsBusy,
    q_text: say('The server is taking a nap. Please try again later.', 'Сервер дремлет. Попробуйте позже.'),
  },
  { q_id: prompts.tooFew, q_text: say('Not enough {0}.', 'Не хватает: {0}.') },
  { q_id: prompts.gain, q_text: '{0}' },
  {
    q_id: prompts.putOn,
    q_text: say(
      'You wear it now: {0}. All your heroes are stronger for it.',
      'Теперь на вас {0}. Все ваши герои стали сильнее.',
    ),
  },
  {
    q_id: prompts.alreadyWorn,
    q_text: say('You wear it already.', 'Вы это уже носите.'),
  },
  { q_id: prompts.commands, q_text: say('Commands: {0}', 'Команды: {0}') },
]);
