import { say } from './say';
import { loginTexts } from './texts';

// Making a role, and taking one along to another game.

loginTexts({
  '2201': say(
    'Welcome to Greenland! What shall we call you?',
    'Добро пожаловать в Зеленоземье! Как вас называть?',
  ),
  '2202': say('Your name', 'Ваше имя'),
  '2204': say('Choose your look', 'Выберите облик'),
  '2205': say('Here I come!', 'В путь!'),
  '57': say('Move house', 'Переезд'),
  '5702': say('1. Copy the code below.', '1. Скопируйте код.'),
  '5703': say('2. Open the other game and enter it there.', '2. Откройте другую игру и введите его там.'),
  '5704': say(
    '3. Your hero moves in with all that belongs to you.',
    '3. Ваш герой переедет со всеми вещами.',
  ),
  '5706': say('To the other game', 'В другую игру'),
  '5707': say('Your code', 'Ваш код'),
  '5708': say('Take your hero along', 'Возьмите героя с собой'),
  '5709': say('[url=about:blank]How does that work?[/url]', '[url=about:blank]Как это сделать?[/url]'),
  '5710': say('Enter your code.', 'Введите код.'),
  '5711': say('From the server {0}', 'С сервера {0}'),
  '5712': say(
    'You have a hero here already. Which one shall stay?',
    'Здесь у вас уже есть герой. Кто останется?',
  ),
  '5713': say('Choose your hero', 'Выберите героя'),
  '5714': say('The other one will be gone for good.', 'Другой исчезнет навсегда.'),
  '5715': say(
    'The other game does not open. Is it installed?',
    'Другая игра не открывается. Она установлена?',
  ),
  '5722': say('Enter the code that the other game has given you.', 'Введите код из другой игры.'),
  '5723': say(
    'This hero has moved to the other game. Go there?',
    'Этот герой переехал в другую игру. Открыть её?',
  ),
  '107716': say('No new heroes can be made on this server.', 'На этом сервере нельзя создать нового героя.'),
});
