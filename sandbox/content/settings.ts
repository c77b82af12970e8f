import { say } from './say';
import { texts } from './texts';

// The player's own page and the settings.

texts({
  funcopen_1: say('Open', 'Открыто'),

  '107401': [
    say('Honours', 'Достижения'),
    '',
    say('Power', 'Мощь'),
    say('Arena', 'Арена'),
    say('Settings', 'Настройки'),
  ],
  '107409': say('Cross arena', 'Арена миров'),
  '107410': say('Trophies', 'Трофеи'),
  '107417': say('Write to us', 'Написать нам'),
  '107418': say('Dragons', 'Драконы'),
  '107419': say('No dragons yet.', 'Драконов пока нет.'),
  '107420': say('They meet attackers.', 'Встречают нападающих.'),
  '107426': say('Others see your VIP level', 'Другие видят ваш VIP'),
  '107427': say('New look', 'Облик'),
  '107430': say('Delete account', 'Удалить аккаунт'),
  '107707': say('Tell it', 'Указать'),
  '107708': say('Your age', 'Ваш возраст'),
  '111023': say('None yet', 'Пока нет'),
  '116014': say('On guard', 'Оборона'),
  '129010': say('Ladder', 'Лестница'),
  '130014': say('Masters', 'Мастера'),
  '216001': say('Gift code', 'Промокод'),
  '547': ['', ''],
  nomingci: say('None yet', 'Пока нет'),
});
