/*
 * Registers, in a single call, the English and Russian wording of labels that many screens use. A
 * key holds either one text or a list, and a list is read by place, so its order matters and
 * blanks must stay. In week an empty first entry puts Monday at 1 and Sunday at 7, whereas 111003
 * begins with Sunday at 0. In 106413 the place of 0 is taken by All, which leaves Water at 1.
 * Entries without say(), such as Guilds in MenuPageGuild, rely on a pair given elsewhere, here the
 * one at 106.
 */
import { say, sayAll } from './say';
import { texts } from './texts';

// Texts that several features share. One that a single feature shows stands in that feature's file.

texts({
  secret_order2: say('The pass', 'Пропуск'),
  secret_order3: say(
    'The golden pass opens the second reward of every level here, also of those that you have reached. It counts for no other pass.',
    'Здесь золотой пропуск открывает вторую награду каждого уровня, в том числе уже пройденных. На другие пропуска он не действует.',
  ),
  secret_order8: say('Level', 'Уровень'),
  secret_order9: say('Free', 'Бесплатно'),
  secret_order10: say('Golden pass', 'Золотой пропуск'),
  4003: say('Missed', 'Упущено'),
  // times
  '14': say('ago', 'назад'),
  // Short forms, which fit any number.
  timeUnit: [
    '',
    say(' mo', ' мес.'),
    say(' d', ' дн.'),
    say(' h', ' ч'),
    say(' min', ' мин'),
    say(' s', ' с'),
    '',
  ],
  ExteaRewards: [say('Extra reward', 'Особая награда'), ''],
  111003: [
    say('Sunday', 'в воскресенье'),
    say('Monday', 'в понедельник'),
    say('Tuesday', 'во вторник'),
    say('Wednesday', 'в среду'),
    say('Thursday', 'в четверг'),
    say('Friday', 'в пятницу'),
    say('Saturday', 'в субботу'),
  ],
  week: [
    '',
    say('Monday', 'пн'),
    say('Tuesday', 'вт'),
    say('Wednesday', 'ср'),
    say('Thursday', 'чт'),
    say('Friday', 'пт'),
    say('Saturday', 'сб'),
    say('Sunday', 'вс'),
  ],

  // buttons and short answers
  back: say('Back', 'Назад'),
  buy: say('Buy', 'Купить'),
  fight: say('Fight', 'В бой'),
  nothing: say('Nothing', 'Ничего'),
  LevelUp: say('Level up', 'Повысить'),
  Sell: say('Sell', 'Продать'),
  Use: say('Use', 'Применить'),
  '106423': say('Wear', 'Надеть'),
  '106425': say('Replace', 'Заменить'),
  '106426': say('Take off', 'Снять'),
  '109032': say('Edit', 'Изменить'),
  '532': say('Skip', 'Пропустить'),
  '556': say('Skip', 'Пропустить'),
  canbuy: say('You can buy', 'Можно купить'),
  tooFastTips: say('Not so fast!', 'Не так быстро!'),
  funcopen_3: say('Opens at level\u00a0{0}', 'Откроется на уровне\u00a0{0}'),
  lacktips_4: say('You need more: {0}.', 'Не хватает: {0}.'),
  lacktips_5: say('needed', '— нужно больше'),
  '473': say('Spend ', 'Потратить '),
  '474': say('go on?', 'продолжить?'),
  '200001': say('Something new waits for you: {0}', 'Вас ждёт новое: {0}'),
  '1301': say('After the fight.', 'После боя.'),
  '1304': say('Tap to go on', 'Коснитесь экрана'),
  '102088': say('Tap to go on', 'Коснитесь экрана'),
  '1303': say('Something new!', 'Кое-что новое!'),

  '107222': say('You have', 'У вас'),
  BuyChallengle: [
    say('Higher VIP levels may buy more attempts.', 'С высоким VIP можно купить больше попыток.'),
  ],

  // items and where they come from
  '102084': say('full', 'полно'),
  '106301': say(' tenths', ' из 10'),
  '190003': say('Or take a look at the gifts.', 'Или загляните в подарки.'),
  GetWay: say('Where to find it', 'Где найти'),
  GetWay2: say('You can find more here:', 'Ещё можно найти здесь:'),
  useDesc: say('What it does', 'Что даёт'),
  '102025': say('Attributes', 'Свойства'),
  '106016': say('Type:', 'Тип:'),
  '106433': say('Set', 'Комплект'),
  '106810': say('Collect these:', 'Соберите:'),
  '114006': say('Arm', 'Оружие'),
  '120': [
    say('There is no room for more heroes. Make room?', 'Для новых героев нет места. Освободить?'),
    say('Buy room', 'Купить место'),
    say('Recycle', 'Отпустить'),
  ],
  hcTitle: say('Put together', 'Собрать'),
  hcBtnTxt: say('Put together', 'Собрать'),
  hcItemTips: say('There are too few.', 'Слишком мало.'),

  // heroes
  // By element, from 1.
  '106413': [
    say('All', 'Все'),
    say('Water', 'Вода'),
    say('Fire', 'Огонь'),
    say('Wood', 'Лес'),
    say('Shadow', 'Тень'),
    say('Light', 'Свет'),
  ],
  '106903': ['{0}'],
  '390': ['Level up heroes,helmet.png,132', 'Summon heroes,crystal.png,101', 'Daily dungeons,key.png,149'],

  // chat
  '53': say('New messages', 'Новые сообщения'),
  '65': say('Send', 'Отправить'),
  '66': say('Say something first.', 'Сначала что-нибудь напишите.'),
  '67': say('Choose somebody to talk to.', 'Выберите собеседника.'),
  '1001': say('Nobody has written yet.', 'Пока никто не писал.'),
  '102063': say('Say something nice ...', 'Скажите что-нибудь доброе…'),
  '102134': say('Phrases', 'Фразы'),
  '102135': say('Opens at level {0}.', 'Откроется на уровне {0}.'),
  '102137': say('Opens at level {0} or VIP {1}.', 'Откроется на уровне {0} или VIP {1}.'),
  speakerchat1: say('Speaking horn', 'Рупор'),
  speakerchat2: say('Hear, hear!', 'Слушайте!'),

  // the guild war
  '109015': say('Opens at level\u00a0{0}', 'Откроется на уровне\u00a0{0}'),
  '111032': say('Nobody yet', 'Пока никто'),
  '111038': say('Finished', 'Завершено'),
  '111049': [
    say('Rest', 'Отдых'),
    say('Points race', 'Сбор очков'),
    say('Last 16', '1/8 финала'),
    say('Last 8', 'Четвертьфинал'),
    say('Last 4', 'Полуфинал'),
    say('Final', 'Финал'),
  ],

  // rewards
  gxhd: say('It is yours!', 'Это ваше!'),
  '409': say('Tap anywhere to go on', 'Коснитесь экрана'),
  '44': say('Gathered in {0}', 'Собрано за {0}'),
  '100108': say(
    'Your heroes go on alone for up to {0} hours.',
    'Без вас герои собирают добычу не дольше {0} {0/часа/часов/часов}.',
  ),
  '100109': say(
    'Your heroes go on alone for up to {0} hours. Your VIP {1} already adds {2} to what they gather.',
    'Без вас герои собирают добычу не дольше {0} {0/часа/часов/часов}. Ваш VIP {1} уже добавляет к ней {2}.',
  ),
  '101015': say('Your rank', 'Ваше место'),
  '101019': say('For taking part', 'За участие'),
  '101021': say('In all', 'Всего'),

  // the shell
  qd0013: say('Friends of the game meet here.', 'Здесь встречаются друзья игры.'),
  qd0014: say('Meeting place', 'Место встречи'),
  qd0043: say('Your video is ready. Share it?', 'Ваше видео готово. Поделиться?'),
  qd0045: say('Forum', 'Форум'),
  qd0046_ko: say('You have paid {0}. Thank you!', 'Вы заплатили {0}. Спасибо!'),

  // the campaign
  '700': say('Journey', 'Экспедиции'),
  '1701': say('Stage', 'Этап'),
  '1703': say('Who stands here', 'Кто здесь'),
  '1706': say('You are in', 'Вы сейчас здесь'),
  '1707': say('Your progress: {0}', 'Пройдено: {0}'),
  '1708': say('Nobody yet. Be the first!', 'Пока никто. Будьте первым!'),
  '1710': say('Passed by {0} of all players', 'Прошли {0} игроков'),
  '1711': say('Later', 'Позже'),
  passreward: say('Rewards', 'Награды'),
  '2004': say('Stages to go: {0}', 'Осталось этапов: {0}'),
  '3101': say('Take it!', 'Берите!'),
  enemytroop: say('Enemies', 'Враги'),
  atkfight_1: say('Fight', 'В бой'),
  worldLv: say('World level', 'Уровень мира'),
  worldLv1: say('The world grows with its players.', 'Мир растёт вместе с игроками.'),
  worldLv2: say('Its level is the average of theirs.', 'Его уровень — средний уровень игроков.'),
  worldLv3: say('The world level is {0}.', 'Уровень мира: {0}.'),

  // the names of tabs
  '106': say('Guilds', 'Гильдии'),
  MenuPageBoss: [say('World bosses', 'Мировые боссы')],
  MenuPageElementStar: [say('Elements', 'Стихии'), say('Exchange', 'Обмен')],
  MenuPageGod: [
    say('Heroes', 'Герои'),
    say('Book', 'Книга'),
    say('Fates', 'Судьбы'),
    say('Skins', 'Облики'),
    say('Troops', 'Отряды'),
  ],
  MenuPageGuild: [
    say('Guild', 'Гильдия'),
    say('Boss', 'Босс'),
    say('Skills', 'Навыки'),
    say('Helpers', 'Помощники'),
    say('Shop', 'Лавка'),
    'Guilds',
  ],
  MenuPageHolyLand: [say('Hallows', 'Святыни'), say('Stars', 'Звёзды'), say('Dragons', 'Драконы')],
  MenuPageJiTan: [say('Heroes', 'Герои'), say('Arms', 'Оружие'), say('Dragons', 'Драконы')],
  MenuPageShip: [
    say('Dismiss', 'Проводы'),
    say('Reset', 'Сброс'),
    say('Change', 'Замена'),
    say('Inherit', 'Наследие'),
    say('Return', 'Возврат'),
  ],
  MenuPageShop: [say('Shops', 'Лавки')],
  MenuPageSmelt: [say('Smelt', 'Ковка'), say('Arms', 'Оружие'), say('Skins', 'Облики')],
  MenuPageSociety: [say('Friends', 'Друзья'), say('Mail', 'Почта')],
  MenuPageVip: [say('Diamonds', 'Алмазы'), 'VIP'],
  Copy: [say('Dungeons', 'Вылазки'), say('Mine', 'Шахта'), say('Altar', 'Алтарь'), say('Legion', 'Легион')],
});

// These are the opening words of the three entries under 390, where a picture and a number follow
// after commas. They can't be wrapped in say() there without taking those along, so their Russian
// is given apart. Each key must match the words before the first comma letter for letter, and a
// new entry under 390 needs its own line here.
sayAll({
  'Level up heroes': 'Усилить героев',
  'Summon heroes': 'Призвать героев',
  'Daily dungeons': 'На вылазки',
});
