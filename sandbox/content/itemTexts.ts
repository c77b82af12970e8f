/*
 * Adds the texts of the windows in which items are opened, put together, chosen or bought, and one
 * prompt about guilds. They are entered on import, under the keys by which the windows ask for
 * them.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// A key may hold one text or a list, and in a list the order counts. The `buyTxt` texts are pieces
// of a sentence, so their spaces at the end are needed: "Spend " is followed by a price. Where a
// number stands before a Russian noun, the three forms after the slash serve 1, 2 and 5 pieces.
texts({
  19: say('How many', 'Сколько'),
  112009: say('What you may get', 'Что можно получить'),
  hcNeedTxt2: say('{0} pieces make a hero', 'Для героя нужно {0} {0/осколок/осколка/осколков}'),
  hcNeedTxt3: say('{0} pieces make a skin', 'Для облика нужно {0} {0/кусочек/кусочка/кусочков}'),
  106401: say('{0} pieces make an artifact', 'Для артефакта нужно {0} {0/осколок/осколка/осколков}'),
  hcCanTxt2: say('How many heroes?', 'Сколько героев?'),
  hcCanTxt3: say('How many skins?', 'Сколько обликов?'),
  106402: say('How many artifacts?', 'Сколько артефактов?'),
  compGodnum: say('You will get {0}', 'Вы получите: {0}'),
  hcGodTips: say('Choose how many first.', 'Сначала выберите количество.'),
  2801: say('Chances', 'Шансы'),
  2802: say('Heroes to choose', 'Герои на выбор'),
  showreward: say('Rewards', 'Награды'),
  3001: say('Take your pick', 'Выбирайте'),
  3002: say('Choose {0}.', 'Выберите: {0}.'),
  3003: say('No more than {0}.', 'Не больше {0}.'),
  15001: say('Draw {0}', 'Тянуть {0}'),
  15002: say('Draws left: {0}. No prize comes twice.', 'Осталось попыток: {0}. Призы не повторяются.'),
  15003: say(
    'What is still in the box will be lost. Close it?',
    'Всё, что осталось в ящике, пропадёт. Закрыть?',
  ),
  getreward1: say('Take it', 'Забрать'),
  546: [say('Your pass', 'Ваш пропуск'), say('Subscribe', 'Подписаться')],
  102160: say('More entries', 'Ещё попытки'),
  102161: say('More tickets', 'Ещё билеты'),
  590: say(' (more at a higher VIP level)', ' (больше с уровнем VIP)'),
  buyTxt1: say('Spend ', 'Потратить '),
  buyTxt2: say('to bring the boss back now?', 'и вернуть босса сейчас?'),
  buyTxt3: say('on this?', 'на это?'),
  buyTxt4: [say('Spend ', 'Потратить '), say('on ', 'на '), '?'],
});

// A prompt, so it goes into the table of prompts and not among the texts above.
rows(q_prompt_def, [{ q_id: 27024, q_text: say('You are in no guild.', 'Вы не в гильдии.') }]);
