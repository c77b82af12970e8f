/*
 * Supplies the wording for the cards of players and dragons and for the dialogs behind them: guild
 * jobs, reports, and deleting an account. Most of it goes to `texts`, one refusal goes to the
 * prompt table, and the check of a player's identity goes to `loginTexts` instead, apart from the
 * rest.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { loginTexts, texts } from './texts';

// The cards of players and dragons, and the small dialogs that they lead to.

rows(q_prompt_def, [
  { q_id: 27046, q_text: say('All seats of this job are taken.', 'Все места на этой должности заняты.') },
]);

// In `496` and `497` the placeholders keep their meaning although the English order turns round:
// `{0}` is the player and `{1}` the job in both. A translation may move them but must not renumber
// them. The lists are told apart by position, so a new reason in `214002` belongs at the end
// unless whatever counts the reasons changes too. `107431` closes with a colon because it
// introduces the words that the player has to write.
texts({
  '52': say('Player', 'Игрок'),
  '411': say('Whisper', 'Написать'),
  '413': say('Block', 'Заблокировать'),
  '415': say('Add friend', 'В друзья'),
  '418': say('Expel', 'Исключить'),
  '419': say('Make leader', 'Сделать главой'),
  '476': say('Unblock', 'Разблокировать'),
  '496': say('Give {0} the job "{1}"?', 'Назначить игрока {0} на должность «{1}»?'),
  '497': say('Take the job "{1}" from {0}?', 'Снять игрока {0} с должности «{1}»?'),
  '498': [say('Jobs', 'Должности'), say('Appoint', 'Назначить'), say('Dismiss', 'Снять')],
  '499': say('Change job', 'Должность'),
  '640': say('Duel', 'Поединок'),
  '641': say('Report', 'Пожаловаться'),
  '102017': say('No guild', 'Без гильдии'),
  '107423': say('Overview', 'Обзор'),
  '109006': [
    say('Done', 'Готово'),
    say('Troop {0}', 'Отряд {0}'),
    say('Hide', 'Скрыть'),
    say('Show', 'Открыть'),
  ],
  '117017': say('Challenge', 'Вызвать'),
  '128008': say('Skills', 'Навыки'),
  '128045': say('Trainers', 'Наставники'),
  '129011': say('Sweep ({0})', 'Зачистка ({0})'),
  quickatk: say('Sweep', 'Зачистка'),

  '214001': say('You report {0}{1}', 'Жалоба на {0}{1}'),
  '214002': [
    say('Insults', 'Оскорбления'),
    say('Advertising', 'Реклама'),
    say('Cheating', 'Нечестная игра'),
    say('Fraud', 'Мошенничество'),
    say('An offensive name', 'Недопустимое имя'),
    say('Something else', 'Другое'),
  ],
  '214003': say('Tell us what happened.', 'Расскажите, что случилось.'),
  '214004': 'Cancel',
  '214005': 'Send',
  '214006': say('Choose at least one reason.', 'Выберите хотя бы одну причину.'),
  '214007': say('Thank you. We will look into it.', 'Спасибо. Мы разберёмся.'),
  '214008': say('Please wait before you report again.', 'Подождите, прежде чем жаловаться снова.'),

  '107431': say(
    'Your heroes, your dragons and everything that you have bought will be gone for good. Nobody can bring them back. If you are sure, write these words below:',
    'Герои, драконы и все покупки исчезнут навсегда. Вернуть их будет нельзя. Если вы уверены, напишите ниже эти слова:',
  ),
  '107432': say('Delete my account', 'Удалить мой аккаунт'),
  '107433': say('Write the words exactly as they stand.', 'Напишите слова в точности так же.'),
});

// One list holds the whole dialog, from title to button. The two entries before the last keep the
// button's caption at index 6, so removing either would shift it.
loginTexts({
  '107705': [
    say('Your real name', 'Настоящее имя'),
    say(
      'The law of your country asks who plays. Your name and the number of your identity card are used for this check only.',
      'Закон вашей страны требует знать, кто играет. Имя и номер удостоверения нужны только для этой проверки.',
    ),
    say('Name', 'Имя'),
    say('Number of the identity card', 'Номер удостоверения'),
    '',
    '',
    say('Verify', 'Проверить'),
  ],
});
