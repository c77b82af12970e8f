/*
 * Supplies the wording, in English and Russian, for what surrounds the game on its platforms:
 * adverts, sponsoring a creator, the app and the desktop, the publishing channel, privileges,
 * sharing and cash-back. Everything goes to `texts` in a single call, as one object whose keys are
 * partly numbers and partly names such as `qd0004`. JavaScript turns the numeric keys into strings
 * and lists them first in ascending order, so the grouping by comments helps the reader but does
 * not survive as an order of the entries. Amounts and levels are left to placeholders, and rewards
 * are only announced here, never spelled out.
 */
import { say } from '../say';
import { texts } from '../texts';

// Some texts end in a colon and a space, such as `241`, `lefttime` and `qd0035`, so that a value
// can follow directly; trimming them would glue the two together. In Russian `{0/юань/юаня/юаней}`
// repeats the number of `{0}` with the forms for one, few and many: 1 юань, 2 юаня, 5 юаней. The
// English wording goes round this with phrases such as `Shares: {0}`. The steps `107603` to
// `107606` carry their numbers within the text, so moving or dropping one means renumbering the
// others in both languages.
texts({
  100116: say('Copied.', 'Скопировано.'),
  lefttime: say('Time left: ', 'Осталось времени: '),

  // adverts
  241: say('Turns left: ', 'Оборотов: '),
  217006: say('Watch adverts: ', 'Посмотрите рекламу: '),
  217007: say('Advert tasks', 'Задания за рекламу'),

  // sponsoring a creator
  230001: say('Pay code', 'Код автора'),
  230002: say('Channel', 'Канал'),
  230003: say('Refresh', 'Обновить'),
  230004: say('Learn more', 'Подробнее'),
  230005: say('Stop sponsoring', 'Прекратить'),
  230006: say('Sponsor', 'Поддержать'),
  230007: say('Type a pay code', 'Введите код'),
  230008: say("Your creator's pay code", 'Код вашего автора'),
  230009: say(
    'A part of every purchase goes to your creator, and you wear the title of their fans.',
    'Часть каждой покупки идёт вашему автору, а вы носите титул его поклонников.',
  ),
  230010: say('Stop sponsoring this creator?', 'Прекратить поддержку автора?'),
  230012: say('That pay code was not accepted.', 'Этот код не принят.'),
  230013: say('You now sponsor this creator.', 'Теперь вы поддерживаете автора.'),
  230014: say('Type a pay code first.', 'Сначала введите код.'),
  230015: say('You no longer sponsor anybody.', 'Вы больше никого не поддерживаете.'),

  // the app and the desktop
  5901: say('Account', 'Аккаунт'),
  5902: say('Password', 'Пароль'),
  5904: say('Copy the address', 'Копировать адрес'),
  5905: say(
    'Open the address in a browser to get the app, and log in there with this account.',
    'Откройте адрес в браузере, скачайте приложение и войдите с этим аккаунтом.',
  ),
  5906: say(
    'Download the app, and log in there with this account.',
    'Скачайте приложение и войдите с этим аккаунтом.',
  ),
  5907: say('Waiting for you in the app:', 'В приложении вас ждёт:'),
  204009: say('Add to your desktop', 'На рабочий стол'),
  204010: say(
    'Open the menu of your browser and add the game to your desktop. This is our thanks:',
    'Откройте меню браузера и добавьте игру на рабочий стол. Вот наша благодарность:',
  ),

  // the publishing channel
  218001: say(
    'Like the page of the game, and take our thanks.',
    'Оцените страницу игры и примите нашу благодарность.',
  ),
  218002: say(
    'Tell your friends of the game, and take a gift.',
    'Расскажите друзьям об игре и получите подарок.',
  ),
  218004: say('Share now', 'Поделиться'),
  218005: say('Like it', 'Оценить'),
  218006: say('Claimed', 'Получено'),
  218007: say('Claim', 'Забрать'),
  218008: say('Join the group', 'Вступить'),
  218009: say(
    'Join our group for news, advice and a gift.',
    'Вступайте в группу: там новости, советы и подарок.',
  ),
  219001: say('Get in touch', 'Связаться'),
  220001: say('Bind account', 'Привязать'),
  220002: say(
    'Bind your account so that it is never lost, and take a gift.',
    'Привяжите аккаунт, чтобы не потерять его, и получите подарок.',
  ),
  220003: say('Later', 'Позже'),
  220004: say('Take me there', 'Перейти'),
  220007: say('Bind your account first.', 'Сначала привяжите аккаунт.'),

  // privileges, and pinning the mini game
  qd0004: say('Welcome', 'Новичкам'),
  qd0005: say('Daily gift', 'Ежедневно'),
  qd0006: say('Level gifts', 'За уровни'),
  qd0007: say('Reach level {0}', 'Достигните уровня {0}'),
  107601: say('The arrow points at the menu {0}', 'Стрелка указывает на меню {0}'),
  107602: say('From your second day on this is yours:', 'Со второго дня это ваше:'),
  107603: say('1. Tap the menu at the top {0}', '1. Коснитесь меню сверху {0}'),
  107604: say('2. Choose to pin the game', '2. Выберите «Закрепить»'),
  107605: say('3. Come back by the pinned game', '3. Вернитесь через закреплённую игру'),
  107606: say('4. Take your reward here', '4. Заберите награду здесь'),

  // sharing, logins and communities
  qd0016: say('Share and win', 'Делитесь и получайте'),
  qd0017: say(
    'A share counts when the pause after the last is over.',
    'Между репостами должно пройти время.',
  ),
  qd0018: say('Shared today:', 'Сегодня:'),
  qd0019: say('Shares: {0}', 'Поделитесь {0} {0/раз/раза/раз}'),
  qd0020: say('Share', 'Поделиться'),
  qd0021: say('Allow', 'Разрешить'),
  qd0022: say('Join us', 'Вступить'),

  // cash-back
  qd0023: say('Red packet', 'Конверт'),
  qd0024: say('Withdraw', 'Вывод'),
  qd0025: say('Days in the game: {0}', 'Дней в игре: {0}'),
  qd0026: say('yuan', 'юаней'),
  qd0027: say('Not yet', 'Ещё рано'),
  qd0028: say('Lucky', 'Удачный'),
  qd0029: say('Your balance: {0} yuan', 'На счету: {0} {0/юань/юаня/юаней}'),
  qd0030: say('Take it', 'Забрать'),
  qd0032: say('{0} yuan went to your balance.', 'На счёт добавлено {0} {0/юань/юаня/юаней}.'),
  qd0033: say('Needs a balance of', 'Нужно на счету'),
  qd0034: say('Your task', 'Ваша задача'),
  qd0035: say('Your balance: ', 'На счету: '),
  qd0037: say('Not yet', 'Ещё рано'),
  qd0038: say('Exchange', 'Обменять'),
  qd0039: say('yuan', 'юаней'),
  qd0040: say('Needed', 'Нужно'),
});
