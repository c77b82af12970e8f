/*
 * Fills the tables behind the mail page on import: the kinds of mail, the letter templates and the
 * page's labels. The two exported maps give names to the numbers, and the rows below take their
 * q_id from them, so code that sorts or sends mail can share the same constants. The labels are
 * keyed by bare text numbers and depend on neither map.
 */
import { q_mail } from '../../src/data/config/eMailProtoManager';
import { q_mail_topic_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

/**
 * Letters have kind 0, so a plain truthiness test on a kind would treat them as having none.
 */
export const MailKind = { letters: 0, rewards: 1, news: 2 } as const;
export const MailTemplate = { standard: 1, welcome: 2, officeNews: 68, duel: 105 } as const;

rows(q_mail_topic_desc, [
  { q_id: MailKind.letters, q_desc: say('Letters', 'Письма') },
  { q_id: MailKind.rewards, q_desc: say('Rewards', 'Награды') },
  { q_id: MailKind.news, q_desc: say('News', 'Новости') },
]);

// Values go in by position: {0} alone in the welcome and duel letters, {0}, {1} and {2} in the
// office news, where {1} stands inside an img tag and must be something that tag can show. Both
// languages have to use the same positions.
rows(q_mail, [
  {
    q_id: MailTemplate.standard,
    q_title: say('Your bag was full', 'Сумка была полна'),
    q_content: say('This did not fit in.', 'Это не поместилось.'),
  },
  {
    q_id: MailTemplate.welcome,
    q_title: say('Welcome!', 'Добро пожаловать!'),
    q_content: say(
      'The gods have heard of you, [color=#ffd97a]{0}[/color]. Here is something for the road.',
      'Боги слышали о вас, [color=#ffd97a]{0}[/color]. Вот кое-что в дорогу.',
    ),
  },
  {
    q_id: MailTemplate.officeNews,
    q_title: say('A friend has risen', 'Друга повысили'),
    q_content: say(
      '{0} holds a higher rank [img=28,28,0,middle]{1}[/img] since {2}.',
      '{0} в новом чине [img=28,28,0,middle]{1}[/img] с {2}.',
    ),
  },
  {
    q_id: MailTemplate.duel,
    q_title: say('A duel was won', 'Победа в поединке'),
    q_content: say('You have beaten {0}.', 'Вы победили игрока {0}.'),
  },
]);

texts({
  '136': say('Claimed', 'Получено'),
  '736': say('Claim all', 'Забрать всё'),
  '102101': say('The postman has not been here.', 'Почтальон не заходил.'),
  '102230': say('Throw away what is read and holds nothing?', 'Удалить прочитанные письма без вложений?'),
  '102231': say('This mail still holds something. Throw it away?', 'В письме есть вложение. Удалить?'),
  '102232': say('Throw this mail away?', 'Удалить это письмо?'),
  '102233': say('Delete', 'Удалить'),
  '102234': say('Throw away', 'Удалить'),
  '102235': say('Dear traveller,', 'Здравствуйте!'),
  '102236': say('Mails:', 'Писем:'),
  '102239': say('Mail', 'Почта'),
  '102241': say('Read all', 'Прочитать'),
});
