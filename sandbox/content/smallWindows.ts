/*
 * Supplies the English and Russian labels of a few small windows under their text keys; {0} in the
 * question about a sweep leaves room for the last stage to be passed.
 */
import { say } from './say';
import { texts } from './texts';

texts({
  // the tip about a hero
  107421: say('Arms and potential', 'Оружие и потенциал'),
  106047: say('Growth', 'Рост'),
  106049: say('Skills', 'Навыки'),
  106050: say('Equipment', 'Снаряжение'),
  3203: say('Potential', 'Потенциал'),
  107164: say('Return', 'Вернуть'),

  // a trophy, a chest, a sweep
  107411: say('Honour points:', 'Очки почёта:'),
  107412: say('Not won yet', 'Ещё не получен'),
  zz109: say(
    'Your troop is far ahead of its enemies. Pass all stages up to {0} at once?',
    'Ваш отряд намного сильнее врагов. Пройти сразу все этапы до {0}?',
  ),
});
