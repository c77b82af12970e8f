/** By the English text of the content. */
export const russian: Readonly<Record<string, string>> = {
  // login
  OK: 'ОК',
  Cancel: 'Отмена',
  Start: 'Начать',
  Notice: 'Внимание',
  News: 'Новости',
  Account: 'Аккаунт',
  Agree: 'Согласен',
  Disagree: 'Не согласен',
  Register: 'Регистрация',
  Repair: 'Починить',
  'Repair the game': 'Починить игру',
  'All files will be loaded again. Go on?': 'Все файлы загрузятся заново. Продолжить?',
  'Please accept the terms of play first.': 'Сначала примите правила игры.',
  'Terms of play': 'Правила игры',
  'Change server': 'Сменить сервер',
  'The gods are putting on their shoes ...': 'Боги надевают ботинки ...',
  'Entering the world': 'Входим в мир',
  'Unrolling the maps': 'Разворачиваем карты',
  'Try again': 'Ещё раз',
  'To the login': 'К входу',
  'Looking for your servers ...': 'Ищем ваши серверы ...',
  'The connection is lost. Try again?': 'Связь потеряна. Попробовать снова?',
  'Connecting again ...': 'Соединяемся снова ...',
  'The servers do not answer. Try again?': 'Серверы не отвечают. Попробовать снова?',
  'The server is closing. See you soon!': 'Сервер закрывается. До скорой встречи!',
  'This could not be loaded. Please check your connection.': 'Не удалось загрузить. Проверьте связь.',
  'Play a little, rest a little: even gods need sleep.': 'Играйте и отдыхайте: даже богам нужен сон.',
  'I accept the [url=tessanlicense]terms of play[/url].': 'Я принимаю [url=tessanlicense]правила игры[/url].',
  'By playing you accept the [url=tessanlicense]terms of play[/url].':
    'Играя, вы принимаете [url=tessanlicense]правила игры[/url].',
  Closed: 'Закрыт',
  Resting: 'Отдыхает',
  Quiet: 'Тихо',
  Open: 'Открыт',
  Full: 'Полон',
  New: 'Новый',
  'Not open yet': 'Ещё не открыт',
  'My worlds': 'Мои миры',
  'New worlds': 'Новые миры',
  'Old worlds': 'Старые миры',
  'Sunny Hill': 'Ясный холм',
  'Moon Valley': 'Лунная долина',
  'Star Harbour': 'Звёздная гавань',
  'Old Oak': 'Старый дуб',
  'Sleepy Lake': 'Сонное озеро',
  opening: 'открытие',
  'This server is closed.': 'Этот сервер закрыт.',
  'This server is being looked after. Please come back later.':
    'На этом сервере идут работы. Загляните позже.',
  'This server is full. Please choose another one.': 'Этот сервер полон. Выберите другой.',
  'This server opens at {0}.': 'Этот сервер откроется {0}.',
  'Until then, have a cup of tea.': 'А пока выпейте чаю.',
  'Welcome to the floating island': 'Добро пожаловать на летающий остров',
  [`The castle is swept, the dragons are fed and the gods have had their breakfast.

[color=#ffd97a]New here?[/color] Press Start: a hero and a small quarrel with some goblins are waiting for you.`]: `Замок выметен, драконы накормлены, а боги позавтракали.

[color=#ffd97a]Вы здесь впервые?[/color] Нажмите «Начать»: вас ждут герой и небольшая ссора с гоблинами.`,
  'Lost and found': 'Бюро находок',
  [`Found: one thunderbolt, slightly used. Its owner may fetch it at the gate.

Lost: the left boot of a giant. [color=#ff8a7a]Please look up before you stand still.[/color]`]: `Найдена молния, почти новая. Хозяин может забрать её у ворот.

Потерян левый сапог великана. [color=#ff8a7a]Прежде чем остановиться, посмотрите вверх.[/color]`,
  'The minstrels ask all travellers for kind words, warm soup and a dry place under the bridge':
    'Менестрели просят супа и добрых слов',
  'They play every evening until somebody pays them to stop.':
    'Они играют каждый вечер, пока кто-нибудь не заплатит им за тишину.',
  [`[color=#ffd97a]Terms of play[/color]

1. Be kind to the goblins. They are new here, too.

2. What you find in a chest is yours. The chest is not.

3. Whoever wakes the stone giant sings him back to sleep.

4. This is a small world for trying things out. It runs on your own machine, and nothing that you do here leaves it.`]: `[color=#ffd97a]Правила игры[/color]

1. Будьте добры к гоблинам. Они здесь тоже недавно.

2. Что нашли в сундуке, то ваше. Сундук не ваш.

3. Кто разбудил каменного великана, тот и поёт ему колыбельную.

4. Это маленький мир для проб. Он живёт на вашем компьютере, и ничто из того, что вы здесь делаете, его не покинет.`,

  // the main page and its functions
  Fight: 'В бой',
  Heroes: 'Герои',
  Bag: 'Сумка',
  Summon: 'Призыв',
  Shop: 'Лавка',
  Guild: 'Гильдия',
  Tasks: 'Задания',
  Mail: 'Почта',
  Friends: 'Друзья',
  Campaign: 'Поход',
  Profile: 'Профиль',
  Office: 'Чин',
  Diamonds: 'Алмазы',
  Benefits: 'Подарки',
  Events: 'События',
  Arena: 'Арена',
  Abyss: 'Бездна',
  Adventure: 'Приключение',
  Airship: 'Корабль',
  Rankings: 'Рейтинг',
  Forge: 'Кузница',
  Pantheon: 'Пантеон',
  Devils: 'Демоны',
  Gifts: 'Дары',
  'Quick fight': 'Быстрый бой',
  'Daily tasks': 'Дела дня',
  'Hero book': 'Книга героев',
  Market: 'Рынок',
  'Star tower': 'Башня звёзд',
  'Great arena': 'Большая арена',
  'Guild war': 'Война гильдий',
  'Festival square': 'Площадь',
  'Treasure hunt': 'Поиск клада',
  'Daily dungeons': 'Подземелья',

  // buttons
  Back: 'Назад',
  Buy: 'Купить',
  Go: 'Вперёд',
  Nothing: 'Ничего',
  'Level up': 'Развить',
  Sell: 'Продать',
  Use: 'Открыть',
  Wear: 'Надеть',
  Replace: 'Заменить',
  'Take off': 'Снять',
  Edit: 'Изменить',
  Skip: 'Пропустить',
  Send: 'Отправить',
  'Not so fast!': 'Не так быстро!',
  'This is not open yet.': 'Это ещё не открыто.',
  'Say something nice ...': 'Скажите что-нибудь доброе ...',

  // items and attributes
  Gold: 'Золото',
  Experience: 'Опыт',
  Honour: 'Честь',
  'Hero experience': 'Опыт героев',
  'Breakthrough stone': 'Камень прорыва',
  'Honey bread': 'Медовый хлеб',
  'Old map': 'Старая карта',
  'Moon feather': 'Лунное перо',
  'Giant mushroom': 'Гриб-великан',
  'Wooden chest': 'Сундучок',
  'Birthday parcel': 'Подарок',
  'Altar bead': 'Бусина алтаря',
  Attack: 'Атака',
  Life: 'Жизнь',
  Defence: 'Защита',
  Water: 'Вода',
  Fire: 'Огонь',
  Wood: 'Дерево',
  Shadow: 'Тень',
  Light: 'Свет',

  // heroes and places
  Ardan: 'Ардан',
  Fenna: 'Фенна',
  Borin: 'Борин',
  Velia: 'Велия',
  Kaito: 'Кайто',
  Soluna: 'Солуна',
  'Master Bao': 'Мастер Бао',
  Rowan: 'Рован',
  Mirabel: 'Мирабель',
  Tamsin: 'Тамсин',
  'Old Grumm': 'Старый Грумм',
  Ember: 'Искра',
  'Clover Meadow': 'Клеверный луг',
  'Whispering Wood': 'Шепчущий лес',
  'Sands of Noon': 'Пески полудня',
  'Sugar Frost Peaks': 'Сахарные вершины',
  'Twilight Court': 'Сумеречный двор',
  Wanderer: 'Странник',

  // the first day
  'There you are, {0}! We have been waiting for ages. Well, since breakfast.':
    'Вот и ты, {0}! Мы ждём целую вечность. Ну ладно, с завтрака.',
  'For me? I only wanted to ask the way.': 'Меня? Я только хотел спросить дорогу.',
  'That is how all great journeys begin. Here, a chest for you. It rattles, so it must be good!':
    'Так начинаются все великие путешествия. Держи сундук. Он гремит, значит, внутри что-то хорошее!',
  'I have put the chest into your bag. Go on, the bag does not bite.':
    'Сундук уже в твоей сумке. Смелее, сумка не кусается.',
  'There it is! Tap the chest.': 'Вот он! Коснись сундука.',
  'Open it! I can hardly wait.': 'Открывай! Мне уже не терпится.',
  'Gold! Let us spend it before it gets too heavy.':
    'Золото! Давай потратим его, пока оно не оттянуло карман.',
  'The market is over here. It smells of honey bread again.': 'Рынок вот здесь. Опять пахнет медовым хлебом.',
  'Take one of these! A full bag is a happy bag.': 'Возьми вот это! Полная сумка — счастливая сумка.',
  'A little less gold, a little more life!': 'Чуть меньше золота, чуть больше радости!',
  'Come back whenever your purse feels heavy. Now to the town!':
    'Заходи, когда кошелёк станет тяжёлым. А теперь в город!',
  'This is Greenland. Behind every door there is something to do. Try this one!':
    'Это Гринландия. За каждой дверью найдётся дело. Загляни сюда!',
  'You will find your way in here. Let us go out again.': 'Здесь ты разберёшься сам. Пойдём обратно.',
  'That was all I know. The rest you will find out by yourself.':
    'Это всё, что я знаю. Остальное узнаешь сам.',
  'And the way that I wanted to ask for?': 'А дорога, о которой я хотел спросить?',
  'You are on it, {0}. Good luck!': 'Ты уже на ней, {0}. Удачи!',

  // where things can be found
  'The shop has some': 'Есть в лавке',
  'Enemies of the campaign drop it': 'Бывает у врагов в походе',
  'Sometimes it comes with a summoning': 'Иногда приходит с призывом',
  'A reward for daily tasks': 'Награда за ежедневные задания',
  'Buy diamonds': 'Купить алмазы',
  'Look among the benefits': 'Поищите среди подарков',
  'See what VIPs get': 'Что получают VIP',
  'Something new waits for you: {0}': 'Вас ждёт новое: {0}',
  'Something new!': 'Кое-что новое!',
  'Touch to go on': 'Коснитесь, чтобы продолжить',
  'is missing': 'не хватает',
  'You can find more here:': 'Ещё можно найти здесь:',
  'Where to find it': 'Где найти',
};
