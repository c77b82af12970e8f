/*
 * Adds the texts of the campaign map and of the windows for idle earnings and for a player's
 * return, on import and with no exports.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The campaign map, and the windows that tell what was earned meanwhile.

rows(q_prompt_def, [{ q_id: 102029, q_text: say('Passed', 'Пройдено') }]);

// Some sentences run over several keys, such as 235 with 236 and 237 with 238, so change them
// together. The leading space in " lv." keeps it apart from a number before it. In
// `{0/день/дня/дней}` the number picks the Russian form: 1, 2 or 5 days.
texts({
  '542': [
    say('While you were away', 'Пока вас не было'),
    say('Found on the road', 'Найдено в пути'),
    say(
      'All of it is yours. The heroes go on until their box is full.',
      'Всё это уже у вас. Герои трудятся, пока не полон сундук.',
    ),
  ],
  '354': say(' lv.', ' ур.'),
  guaji_1: say('Your troop was at', 'Где был отряд'),
  guaji_2: say('Earned', 'Добыто'),
  guaji_6: say('Become a VIP', 'Стать VIP'),
  gjvipget_1: say('VIP extra', 'Бонус VIP'),

  '234': say('Welcome back!', 'С возвращением!'),
  '235': say('The road has been quiet without you,', 'Без вас на дороге было тихо,'),
  '236': say('and the monsters have grown bold.', 'а чудовища осмелели.'),
  '237': say('Your heroes kept the fire burning', 'Герои поддерживали огонь'),
  '238': say('for [color=#8CFF50]{0} days[/color].', 'все [color=#8CFF50]{0} {0/день/дня/дней}[/color]'),
  '239': say('Take this, and lead them on!', 'Возьмите это и ведите их дальше!'),
  '240': say('Take the gift', 'Забрать подарок'),
  '176': say('This gift has been taken already.', 'Этот подарок уже получен.'),
  '177': say('There is no room for it in your bag.', 'В сумке нет для него места.'),
});
