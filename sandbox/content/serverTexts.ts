/*
 * Gives the Russian of texts that other modules write in English, and does so by being loaded, as
 * it exports nothing. Fixed texts go through sayAll, those with a changing part through sayLike. A
 * lookup tries the fixed texts first, then the patterns in the order they were added, and the
 * first match wins. What a pattern captures is looked up in turn, so a name inside a sentence is
 * translated too. Texts have to match to the letter, with their curly apostrophes, marks and
 * trailing spaces. Where a text already has its Russian, sayAll leaves it.
 */
import { sayAll, sayLike } from './say';

/*
 * The Russian of what the server itself tells in words: its activities, letters and notices. They are written in
 * English where they are made, below `sandbox/game/`.
 */

// The names of activities

sayAll({
  Capsules: 'Капсулы',
  'Card tower': 'Карточная башня',
  Darts: 'Дротики',
  'Road of glory': 'Дорога славы',
  'Wish basket': 'Корзина желаний',
  'Old friends': 'Старые друзья',
  'Market day': 'Базарный день',
  'Week of plenty': 'Неделя изобилия',
  'Lantern night': 'Ночь фонарей',
  'Wishing well': 'Колодец желаний',
  'Town crier': 'Глашатай',
  'Guests of honour': 'Почётные гости',
  'Altar feast': 'Праздник призыва',
  'To the fair': 'На ярмарку',
  'Smiths’ week': 'Неделя кузнецов',
  Jeweller: 'Ювелир',
  'Lucky cat': 'Кот удачи',
  'Fair stalls': 'Ярмарка',
  Caravan: 'Караван',
  'Weekly packs': 'Наборы недели',
  'Daily deals': 'Сделки дня',
  Supplies: 'Припасы',
  'One of a kind': 'Только раз',
  'Fair news': 'Вести с ярмарки',
  'Hero reels': 'Барабаны героев',
  'Treasure reels': 'Барабаны клада',
  'Star ladder': 'Звёздная лестница',
  'Bard’s tale': 'Песнь барда',
  'Seven gifts': 'Семь даров',
  'Town vote': 'Выборы',
  'Festive wheel': 'Колесо праздника',
  'Devil shop': 'Лавка демонов',
  'Boss race': 'Гонка за боссом',
  'Dice board': 'Игровое поле',
  'Guest trial': 'Испытание гостей',
  'Star pass': 'Звёздный пропуск',
  Mightiest: 'Силачи',
  Pioneers: 'Первые',
  Flowers: 'Цветы',
  Goals: 'Цели',
  'First steps': 'Первые шаги',
  'Further on': 'Всё дальше',
  'On the road': 'В пути',
  'The summit': 'Вершина',
  'The tower': 'Башня',
  'Glory advert': 'Весть о славе',
  'Feast summon': 'Призыв праздника',
  'Wish summon': 'Призыв по желанию',
  'Miracle summon': 'Чудесный призыв',
  Comet: 'Комета',
  'Comet packs': 'Наборы кометы',
  'To the comet': 'К комете',
  'A comet is passing, and it brings the hero of your choice.': 'Летит комета и несёт героя на ваш выбор.',
  'Hero transfer': 'Замена героя',
  'Skin transfer': 'Замена облика',
  'Flash packs': 'Срочные наборы',
  'Picks of the day': 'Выбор дня',
  'The great gift pack': 'Большой набор',
  Signposts: 'Указатели',
  'First week': 'Первая неделя',
  'Great goal': 'Большая цель',
  Spring: 'Весна',
  Summer: 'Лето',
  Autumn: 'Осень',
  'The caravan is here': 'Караван пришёл',
  'Cash-back': 'Кешбэк',
  'Feast of the elements': 'Праздник стихий',
  'Orb stall': 'Лавка сфер',
  'Orbs for the feast of the elements.': 'Сферы к празднику стихий.',
});
// Takes a single digit: "Day 7" becomes "День 7", but "Day 10" doesn't match.
sayLike(/^Day (\d)$/, 'День $1');

// Buttons and short lines

sayAll({
  'Ends in {0}': 'Ещё {0}',
  'Ends&nbsp;in {0}': 'Ещё&nbsp;{0}',
  Challenge: 'Вызов',
  Sweep: 'Зачистить',
  Go: 'Перейти',
  Claim: 'Забрать',
  'Claim all': 'Забрать всё',
  Claimed: 'Получено',
  Done: 'Готово',
  Buy: 'Купить',
  'Sold out': 'Распродано',
  'Not yet': 'Ещё рано',
  Build: 'Строить',
  Together: 'Вместе',
  Exchange: 'Обменять',
  'Send off': 'Отправить',
  'Say it': 'Сказать',
  Said: 'Сказано',
  Marmalade: 'Мармелад',
  'Old Tom': 'Старина Том',
  'Have a look': 'Взглянуть',
  'To the altar': 'К призыву',
  'To the gifts': 'К подаркам',
  'To the festival': 'На праздник',
  'To the stalls': 'К лавкам',
  'To the forge': 'В кузницу',
  'Become a patron': 'Стать покровителем',
  'Earn verses': 'Нужны строфы',
  Unlock: 'Открыть',
  Free: 'Бесплатно',
  Spin: 'Крутить',
  'Spin ×1': 'Крутить ×1',
  'Spin ×10': 'Крутить ×10',
  'Throw ×1': 'Бросить ×1',
  'Throw ×10': 'Бросить ×10',
  'Throw the dice': 'Бросайте кубик',
  'Grand prize': 'Главный приз',
  Turn: 'Открыть',
  Deal: 'Раздать',
  'Go up': 'Наверх',
  Choose: 'Выбрать',
  'Stroke the cat': 'Погладить кота',
  'The cat sleeps': 'Кот спит',
  Vote: 'Голосовать',
  Transfer: 'Заменить',
  Summon: 'Призвать',
  'Go golden': 'Золотой пропуск',
  'Buy stars': 'Купить звёзды',
  'Attempts left: {0}': 'Осталось попыток: {0}',
  'Turns left: {0}': 'Осталось оборотов: {0}',
  'Exchanges left: {0}': 'Осталось обменов: {0}',
  'Transfers left: {0}': 'Осталось замен: {0}',
  'Free spins today: {0}': 'Бесплатно сегодня: {0}',
  'Tickets: {0}   Spins: {1}': 'Билеты: {0}   Обороты: {1}',
  'Sure to come: {0}/{1}. The count stays for the next comet.':
    'Гарантия: {0}/{1}. Счёт сохранится до новой кометы.',
  '{0} points': 'Очки: {0}',
  'Chapter {0}': 'Глава {0}',
  'At least': 'Не меньше',
  'Rank,Reward,Player': 'Место,Награда,Игрок',
  'Rank,Player,Flowers;Rank,Reward,Needs': 'Место,Игрок,Цветы;Место,Награда,Нужно',
  Reward: 'Награда',
  Player: 'Игрок',
  'Win up to': 'Выигрыш до',
  Growth: 'Рост',
  Battles: 'Битвы',
  Bargain: 'Выгода',
});
// The line break is part of the text, so both lines have to arrive as one string. With 30 the
// first reads "не позже 30-го призыва": only the digit behind "$" is the reference, and "-го"
// stays as an ending.
sayLike(
  /^The hero comes within (\d+) summons\.\nThe count stays for the next event\.$/,
  'Герой придёт не позже $1-го призыва.\nСчёт сохранится и для нового события.',
);
// Both numbers keep their order: "Floor 3 of 20" becomes "Этаж 3 из 20". The lone word "Floor" is
// a fixed text and doesn't come this way.
sayLike(/^Floor (\d+) of (\d+)$/, 'Этаж $1 из $2');
// Only digits may follow, so "Sell 500" matches and "Sell 1,000" doesn't.
sayLike(/^Sell (\d+)$/, 'Продать $1');

// Tasks

sayAll({
  'Look in today': 'Войдите сегодня',
  'Look in today ': 'Войдите сегодня ',
  'Build floors ': 'Стройте этажи ',
  'Visit the market ': 'Загляните в лавку ',
  'Levels reached: ': 'Достигнуто уровней: ',
  'Throw the dice three times': 'Трижды бросьте кубик',
  'Raise to {0} stars': 'Поднимите до {0} {0/звезды/звёзд/звёзд}',
});
// The part in brackets may be missing; it then counts as empty, and "Reach level 20" gives just
// "Достигните уровня 20". With it, "Reach level 20(3/20)" keeps the brackets right behind the
// number, without a space.
sayLike(/^Reach level (\d+)(\(.*\))?$/, 'Достигните уровня $1$2');
// Doesn't clash with the pattern above, which allows only brackets or the end behind the number.
// "Reach level 20 for another turn" thus comes here whichever of the two is added first.
sayLike(/^Reach level (\d+) for another turn$/, 'Ещё один оборот на уровне $1');
// The colon right behind the number is part of the match: "Level 30: a turn a day" becomes
// "Уровень 30: оборот в день".
sayLike(/^Level (\d+): a turn a day$/, 'Уровень $1: оборот в день');
// Has the same Russian as "Reach level" without brackets. That is no trouble, since lookups go
// from English to Russian and not back.
sayLike(/^Be level (\d+)$/, 'Достигните уровня $1');
// The Russian turns the phrase round but needs the number just once: "Balance, at level 20"
// becomes "На счету, с уровня 20".
sayLike(/^Balance, at level (\d+)$/, 'На счету, с уровня $1');
// Here the brackets are required and follow without a space: "Have 10 heroes at the same
// time(4/10)" becomes "Героев одновременно: 10(4/10)". With the number behind a colon the noun
// needs no form to go with it.
sayLike(/^Have (\d+) heroes at the same time(\(.*\))$/, 'Героев одновременно: $1$2');
// Set behind a colon as well, so that one wording fits every number: "Этажей в башне: 1" reads as
// well as "Этажей в башне: 40".
sayLike(/^The tower reaches (\d+) floors$/, 'Этажей в башне: $1');
// Three things happen here. The number picks its word: 1 задание, 3 задания, 5 заданий. The title
// in quotes is looked up by itself, so "First week" comes out as «Первая неделя». And {0} is
// matched as it stands and handed on, because the text is translated before that number is put in;
// a text with the number already in it wouldn't match.
sayLike(
  /^Finish (\d+) tasks of "(.*)" for the great reward\. Claimed: \{0\}$/,
  'Выполните $1 {$1/задание/задания/заданий} раздела «$2» и получите большую награду. Взято: {0}',
);
// The space before the brackets stands outside the group, and the Russian writes its own. "Come
// into the game (0/1)" becomes "Войдите в игру (0/1)"; without brackets there is no match.
sayLike(/^Come into the game (\(.*\))$/, 'Войдите в игру $1');
// Progress such as "(2/5)" has no Russian of its own, so the lookup finds nothing and it is kept
// as it is.
sayLike(/^Raise your level (\(.*\))$/, 'Повысьте уровень $1');
sayLike(/^Summon heroes\u200b? (\(.*\))$/, 'Призывайте героев $1');
// The group takes the brackets along with whatever is in them, so "(3/10)" needs no brackets in
// the Russian.
sayLike(/^Face bosses (\(.*\))$/, 'Сражайтесь с боссами $1');
sayLike(/^Duel in the arena (\(.*\))$/, 'Сражайтесь на арене $1');
// The last of the tasks with brackets. Should their wording change where they are made, the
// pattern has to change with it, or the task shows in English.
sayLike(/^Raid the daily dungeons (\(.*\))$/, 'Ходите на вылазки $1');

// Packs and offers

sayAll({
  'Wish parcel': 'Посылка желаний',
  'Mason’s crate': 'Ящик каменщика',
  'Summoner’s chest': 'Сундук призывателя',
  'Market pack': 'Ярмарочный набор',
  'Traveller’s trunk': 'Дорожный сундук',
  'Morning pick': 'Утренний выбор',
  'Evening pick': 'Вечерний выбор',
  'The bargain of the day': 'Сделка дня',
  'Daily present': 'Подарок дня',
  'Small deal': 'Малая сделка',
  'Big deal': 'Большая сделка',
  'Both deals in one parcel': 'Обе сделки вместе',
  'A free sample': 'Бесплатная проба',
  'A spark': 'Искра',
  'The whole tail': 'Весь хвост',
  'For a day': 'На день',
  'For a week': 'На неделю',
  'For a month': 'На месяц',
  'Once a day': 'Раз в день',
  'Breakfast at the inn': 'Завтрак в трактире',
  Tomorrow: 'Завтра',
  'Inside: [item]-2,800[/item]': 'Внутри: [item]-2,800[/item]',
  'Only once, and only for a short time.': 'Только раз и ненадолго.',
  'You have come far! I have packed something for the road.': 'Вы далеко ушли! Вот кое-что в дорогу.',
  'Chosen for you by the shopkeeper.': 'Торговка выбрала это для вас.',
  'Packed by the shopkeeper herself.': 'Эти наборы торговка собрала сама.',
  'Everything for a long road.': 'Всё для долгой дороги.',
  'Every player can buy this only once.': 'Каждый может купить это только раз.',
  'New deals every morning': 'Новое каждое утро',
  'New deals every morning, and a present for looking in.': 'Каждое утро новые сделки и подарок за визит.',
  'New presents every day': 'Новые подарки каждый день',
  'Seven days, seven gifts: one waits for you every day.':
    'Семь дней, семь даров: каждый день вас ждёт один.',
  'More offers among the events': 'Другие предложения — в событиях',
  'Travelling traders have come to town.': 'В город пришли бродячие торговцы.',
  'The fair is in town': 'В городе ярмарка',
  'Stalls for gold and diamonds': 'Лавки за золото и алмазы',
  'A caravan that trades heroes': 'Караван меняет героев',
  'What the caravan brings': 'Что везёт караван',
  'A hero for the caravan': 'Герой для каравана',
  'The caravan has come! It trades beads for heroes and stones, and stays as long as the camels drink. Ask on the square for the master with the red hat, and tell him what you can spare. Whoever comes late finds footprints in the sand.':
    'Караван пришёл! Он даёт бусины за героев и камни и стоит, пока пьют верблюды. Спросите на площади хозяина в красной шапке и скажите, с чем готовы расстаться. Кто опоздает, найдёт лишь следы на песке.',
  'The mason pays 300 gold for a stone': 'Каменщик даёт 300 золота за камень',
  'Tap what an exchange takes to choose which of yours you give.':
    'Коснитесь того, что берут в обмен, и выберите, что отдать.',
});
// One digit is enough for the seven gifts: "The gifts of day 3" becomes "Подарки дня 3".
sayLike(/^The gifts of day (\d)$/, 'Подарки дня $1');

// What the activities are about

sayAll({
  'Two guests fight at your side, with twice their health and half again their attack.':
    'Рядом с вами бьются два гостя: у них вдвое больше здоровья и в полтора раза сильнее атака.',
  'The gate': 'Ворота',
  'The yard': 'Двор',
  'The stairs': 'Лестница',
  'The hall': 'Зал',
  'The gallery': 'Галерея',
  'The throne': 'Трон',
  'The guest': 'Гость',
  'Two of us will fight for you today. Watch closely!': 'Сегодня за вас сразятся двое из нас. Смотрите!',
  'Then lead the way.': 'Тогда ведите.',
  'The strongest troops of this server.': 'Сильнейшие отряды этого сервера.',
  'Who has come the furthest on all servers?': 'Кто зашёл дальше всех на всех серверах?',
  'Every level brings ten flowers. The best places need enough of them.':
    'Каждый уровень даёт десять цветов. Для лучших мест их нужно немало.',
  'Tasks earn stars. Every hundred stars reach a level, with its rewards.':
    'Задания дают звёзды. Каждая сотня звёзд открывает уровень с наградами.',
  'The tasks begin anew every day.': 'Каждый день задания начинаются заново.',
  'The tower has {0} floors': 'Этажей в башне: {0}',
  'You have built {0} of them': 'Из них построили вы: {0}',
  'The left reward is for everybody, the right ones are for the bard’s patrons.':
    'Слева — награды для всех, справа — для покровителей барда.',
  'Become the bard’s patron: these at once, and two more rewards in every chapter.':
    'Станьте покровителем барда: эти награды вы получите сразу, и ещё по две в каждой главе.',
  'Every few levels the town has a present for you.': 'Каждые несколько уровней город дарит вам подарок.',
  'Tap the empty place and choose what goes into your basket.':
    'Коснитесь пустого места и выберите, что положить в корзину.',
  'The basket of level {0}': 'Корзина уровня {0}',
  'They once travelled together': 'Когда-то они странствовали вместе',
  'Find them all.': 'Найдите их всех.',
  'The old company': 'Старая компания',
  'Get each of these heroes once.': 'Получите каждого из этих героев хотя бы раз.',
  'The next breakfast': 'Следующий завтрак',
  'Come every day: the share of a missed day is lost.':
    'Заходите каждый день: пропущенная награда пропадает.',
  'Today’s reward': 'Награда дня',
  'Lanterns to light tonight: {0}': 'Фонарей на сегодня: {0}',
  'Once a day the well grants 3000 gold.': 'Раз в день колодец дарит 3000 золота.',
  'It is waiting for you.': 'Он ждёт вас.',
  'Somebody has to empty it now and then.': 'Кто-то же должен вычерпывать колодец.',
  'Say the word of the week, and the crier pays.': 'Скажите слово недели, и глашатай заплатит.',
  'The altar is decked with flowers. A good day to call a hero!':
    'Город убран цветами. Хороший день, чтобы призвать героя!',
  'The capsule machine': 'Автомат с капсулами',
  'Turn the knob. Each finished task earns one turn a day.':
    'Поверните ручку. Каждое выполненное задание даёт один оборот в день.',
  '[color=#ffd75a]{0}[/color] has won': '[color=#ffd75a]{0}[/color] получает',
  '[color=#ffd75a]{0}[/color] has won [item]{1}[/item]    ×{2}':
    '[color=#ffd75a]{0}[/color] получает [item]{1}[/item]    ×{2}',
  'Choose the grand prize, then spin. One spin a day is free. All others take tokens or diamonds. What others have won lately stands below.':
    'Выберите главный приз и крутите. Первый оборот дня бесплатный, остальные — за жетоны или алмазы. Ниже — чужие выигрыши.',
  'Choose the grand prize, then spin. One spin a day is free. The next two single spins take a wheel ticket each, all others tokens or diamonds.':
    'Выберите главный приз и крутите. Первый оборот дня бесплатный, ещё два по одному — за билет колеса, дальше — за жетоны или алмазы.',
  'Tap a card to turn it.': 'Коснитесь карты, чтобы открыть её.',
  'Found! Tap the arrow to go up.': 'Нашли! Коснитесь стрелки, чтобы подняться.',
  'You have found the last grand prize.': 'Последний главный приз найден.',
  'The cat always gives back more than it takes. Draws left: {0}':
    'Кот всегда отдаёт больше, чем берёт. Осталось попыток: {0}',
  'In the balloons': 'В шарах',
  'Throw when the aim is on a balloon. Each balloon holds a prize, and its points fill the bar of the target until the event ends.':
    'Бросайте, когда прицел на шаре. В каждом шаре приз, а его очки заполняют полосу цели до конца события.',
  'Steady hand': 'Твёрдая рука',
  'Sharp eye': 'Меткий глаз',
  'Terror of balloons': 'Гроза шаров',
  'Gems turn up as you grow. Bring them to the jeweller’s counter.':
    'Вы растёте и находите самоцветы. Несите их ювелиру.',
  'The counter': 'Прилавок',
  'The mayor wants to know. Everybody who votes gets 50 diamonds.':
    'Мэр хочет знать. Каждый, кто голосует, получит 50 алмазов.',
  'Thank you': 'Спасибо',
  'Who should light the festival’s bonfire?': 'Кто зажжёт праздничный костёр?',
  'The knight': 'Рыцарь',
  'The archer': 'Лучница',
  'Anybody but the dragon': 'Кто угодно, только не дракон',
  'What is to be served afterwards?': 'Что подать потом?',
  'Mushroom soup': 'Грибной суп',
  'Honey cakes': 'Медовики',
  'More honey cakes': 'Ещё медовики',
  'Each step that this hero climbs brings a present.': 'Каждая ступень этого героя приносит подарок.',
});
// The form in braces is chosen before $1 itself is filled in: 2 gives "каждые 2 уровня", 5 gives
// "каждые 5 уровней". The full stop is escaped, as a bare one would match any character.
sayLike(/^One for every (\d+) levels of yours\.$/, 'По одному каждые $1 {$1/уровень/уровня/уровней}.');
// The price of a card picks the noun: 1 фонарик, 3 фонарика, 5 фонариков. The English avoids the
// matter by putting its number behind a colon.
sayLike(
  /^Find the grand prize to go up\. Lanterns for a card: (\d+)\.$/,
  'Главный приз ведёт наверх. Карта стоит $1 {$1/фонарик/фонарика/фонариков}.',
);
// A pattern of its own for the highest floor, as only the second half is shared with the one
// above. A change to the wording or the forms of that half belongs in both.
sayLike(
  /^This is the top of the tower\. Lanterns for a card: (\d+)\.$/,
  'Это вершина башни. Карта стоит $1 {$1/фонарик/фонарика/фонариков}.',
);

// Places

sayAll({ 'Sunrise zone': 'Зона рассвета', 'Moonrise zone': 'Зона луны' });

// Letters and notices

sayLike(/^([^,\s][^,]*) × (\d+)$/, '$1 × $2');

// Entries match whole texts, not beginnings: "Prize of the day" does nothing for "Prize of the day
// for your grade", so each title needs its own line. A title with a number in it belongs in
// sayLike.
sayAll({
  'From your grandmother': 'От бабушки',
  'Eat well, sleep well, and do not let the goblins do your laundry.':
    'Хорошо ешь, хорошо спи и не доверяй стирку гоблинам.',
  'Prize of the day for your grade': 'Приз дня за ваш ранг',
  'Ladder prize of the day': 'Приз дня на лестнице',
  'Prize of the peak arena': 'Приз арены вершины',
  'Cross arena: your grade': 'Арена миров: ваш ранг',
  'Cross arena: your place': 'Арена миров: ваше место',
  'Prize of the season for your grade': 'Приз сезона за ваш ранг',
  'Ladder prize of the season': 'Приз сезона на лестнице',
  'A lucky place on the ladder': 'Счастливое место на лестнице',
  'Prize of the day': 'Приз дня',
  'Tasks of the day': 'Задания дня',
  'Tasks of the week': 'Задания недели',
  'Chests of the arena': 'Сундуки арены',
  'Chests of the devils': 'Сундуки за демонов',
  'Chests of the guild': 'Сундуки гильдии',
  'Tasks of the ladder': 'Задания лестницы',
  'Arena prize of the day': 'Арена: приз дня',
  'Arena prize of the season': 'Арена: приз сезона',
  'Prize of the guild war': 'Приз войны гильдий',
  'Builders of the tower': 'Строители башни',
  'For your part in the lair': 'За ваш вклад в логове',
  'Nobody has hurt him more than you.': 'Никто не нанёс ему больше урона, чем вы.',
  'For you!': 'Для вас!',
  'Somebody was thinking of you.': 'Кто-то о вас подумал.',
  'A letter': 'Письмо',
});
// The full stop is required: "You took place 4." becomes "Вы заняли место 4.", while the same
// words without it find nothing here.
sayLike(/^You took place (\d+)\.$/, 'Вы заняли место $1.');
// Apart from "Your rank" alone, which is a fixed text of the result screen. The colon and the
// number make this a sentence: "Your rank: 4." becomes "Ваше место: 4."
sayLike(/^Your rank: (\d+)\.$/, 'Ваше место: $1.');
// The pattern above can't take this one, as it wants the colon right behind "rank". The order of
// the two is therefore free.
sayLike(/^Your rank in the points race: (\d+)\.$/, 'Ваше место в сборе очков: $1.');

// What neighbours call out in the peak arena

sayAll({
  'Go, left side!': 'Левые, вперёд!',
  'All my chips on the underdog': 'Все фишки на слабейшего!',
  'What a round!': 'Вот это раунд!',
  'That healer decides it': 'Всё решит лекарь',
  'Good luck, both!': 'Удачи обоим!',
});
