/*
 * Hands the texts of login, server choice, connection trouble and limits on play to loginTexts,
 * then fills q_artres_preload with the packages to load. All of it happens when the module loads.
 * Most texts are an English and Russian pair made by say, under a key that is a number or a word;
 * two keys have a list instead. Placeholders such as {0} and the tags around links stand in both
 * languages, so a change to one must be made in the other too.
 */
import { q_artres_preload } from '../../src/data/config/resLoadProtoMgr';
import { rows } from './content';
import { say } from './say';
import { loginTexts } from './texts';

// What the login screen shows, and what it loads on the way into the game.

loginTexts({
  sure: say('OK', 'ОК'),
  cancel: say('Cancel', 'Отмена'),
  '42': say('Please accept the terms of play first.', 'Сначала примите правила игры.'),
  '43': say('Terms of play', 'Правила игры'),
  '54': say('Repair', 'Починить'),
  '55': say('Repair the game', 'Починить игру'),
  '56': say('All files will be loaded again. Go on?', 'Все файлы загрузятся заново. Продолжить?'),
  '71': say('The gods are putting on their shoes ...', 'Боги надевают ботинки…'),
  '72': say('Entering the world', 'Входим в мир'),
  '110': say('Unrolling the maps', 'Разворачиваем карты'),
  '115': say('Change server', 'Сменить сервер'),
  '116': say('Terms of play', 'Правила игры'),
  '117': say('Start', 'Играть'),
  '117Google': say('Start', 'Играть'),
  '201': say('Notice', 'Внимание'),
  '202': say('Agree', 'Принимаю'),
  '203': say('Disagree', 'Не принимаю'),
  '350': say('opening', '— открытие'),
  '351': say('News', 'Новости'),
  '410': [say('Register', 'Регистрация'), 'about:blank'],
  '465': say('To the login', 'К экрану входа'),
  '466': say('Try again', 'Ещё раз'),
  '468': say('Cancel', 'Отмена'),
  '469': say('OK', 'ОК'),
  '533': say('This server is closed.', 'Этот сервер закрыт.'),
  '534': say(
    'This server is being looked after. Please come back later.',
    'На этом сервере идут работы. Загляните позже.',
  ),
  '535': say('This server is full. Please choose another one.', 'Этот сервер полон. Выберите другой.'),
  '536': say('This server opens at {0}.', 'Этот сервер откроется {0}.'),
  '537': [
    say('Closed', 'Закрыт'),
    say('Resting', 'Отдыхает'),
    say('Quiet', 'Свободен'),
    say('Open', 'Открыт'),
    say('Full', 'Полон'),
    say('New', 'Новый'),
    say('Not open yet', 'Ещё не открыт'),
    say('Resting', 'Отдыхает'),
  ],
  '541': say('This server is being looked after.', 'Сервер на обслуживании.'),
  '2302': say(
    'Play a little, rest a little: even gods need sleep.',
    'Играйте и отдыхайте: даже богам нужен сон.',
  ),
  '2303': say('Account', 'Аккаунт'),
  funcopen_5: say('Coming soon', 'Уже скоро'),
  LoginAfter: say('Looking for your servers ...', 'Ищем ваши серверы…'),
  LoginAgreement: say(
    'I accept the [url=tessanlicense][color=#ffd97a]terms of play[/color][/url].',
    'Я принимаю [url=tessanlicense][color=#ffd97a]правила игры[/color][/url].',
  ),
  NewLoginAgreement: say(
    'By playing you accept the [url=tessanlicense][color=#ffd97a]terms of play[/color][/url].',
    'Играя, вы принимаете [url=tessanlicense][color=#ffd97a]правила игры[/color][/url].',
  ),
  ReLink_1: say('The connection is lost. Try again?', 'Связь потеряна. Попробовать снова?'),
  ReLink_2: say('Connecting again ...', 'Соединяемся снова…'),
  ReLink_4: say('The servers do not answer. Try again?', 'Серверы не отвечают. Попробовать снова?'),
  ReLink_5: say('The server is closing. See you soon!', 'Сервер закрывается. До скорой встречи!'),
  NetCrash: say(
    'This could not be loaded. Please check your connection.',
    'Не удалось загрузить. Проверьте связь.',
  ),
  promptTips: say('Prompt {0}', 'Сообщение {0}'),
});

// No key here repeats one of the first call. Where an English text comes back, as "News" does, it
// has the same Russian again: inRussian is given nothing but the English text, so it couldn't tell
// two meanings apart.
loginTexts({
  gotodo: say('Go', 'Перейти'),
  '107706': say(
    'That is more than players under 16 may spend.',
    'Игрокам младше 16 лет столько тратить нельзя.',
  ),
  '107709': say('Children under 8 can’t buy anything.', 'Детям младше 8 лет покупки недоступны.'),
  '107710': say(
    'That is more than players under 18 may spend.',
    'Игрокам младше 18 лет столько тратить нельзя.',
  ),
  '107711': say(
    'Guests have played enough for today. Log in to go on.',
    'Гостям на сегодня хватит. Войдите, чтобы продолжить.',
  ),
  '107712': say(
    'This game is for people from 12 years on.\nPlay with friends, and take a break now and then.',
    'Игра для всех от 12 лет.\nИграйте с друзьями и не забывайте отдыхать.',
  ),
  '107713': say('Who may play', 'Кому можно играть'),
  '107714': say(
    'That was a lot of play for a holiday. See you tomorrow!',
    'Для праздника вы играли немало. До завтра!',
  ),
  '107715': say('That was enough play for today. See you tomorrow!', 'На сегодня хватит. До завтра!'),
  '107718': say('News', 'Новости'),
  '107719': say('Help', 'Помощь'),
  '5717': say('This code has been used already.', 'Этот код уже использован.'),
  '5718': say('This code is too old.', 'Срок кода истёк.'),
  '5719': say('There is no such code.', 'Такого кода нет.'),
  '5720': say('This code belongs to somebody else.', 'Этот код принадлежит другому игроку.'),
  '5721': say('This code is not valid here.', 'Здесь этот код не действует.'),
});

/**
 * Goes into q_file_type of each row below. Both lists share it, so a file of another type would
 * need a value of its own.
 */
const PACKAGE = 0;
/**
 * This and the next constant are the two values that q_load_type gets here. The list in which a
 * name stands decides between them.
 */
const BEFORE_THE_GAME = 0;
const DURING_THE_GAME = 1;

/**
 * The length of this list is also the border between the two groups, so a name added here needs no
 * other change.
 */
const early = ['CommonCom', 'D3', 'PageMain', 'PageMainCity', 'Z_effec_pkg', 'PageJiTan2'];
/**
 * Comes after the early ones in the table, and its numbers go on from theirs.
 */
const late = ['PageGod', 'PageShop'];

// The lists are joined first, so the numbers run through both without a gap. With six early names,
// i from 0 to 5 gives rows 1 to 6 the value 0 for q_load_type; PageGod and PageShop become rows 7
// and 8 with the value 1. The comparison with early.length holds only while the early names come
// first in the joined list.
rows(
  q_artres_preload,
  [...early, ...late].map((name, i) => ({
    q_id: i + 1,
    q_file_type: PACKAGE,
    q_load_type: i < early.length ? BEFORE_THE_GAME : DURING_THE_GAME,
    q_resaddr: name,
  })),
);
