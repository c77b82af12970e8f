import { sayAll } from '../say';

/** What is told of items, heroes and skills. */
sayAll({
  // items
  'Round, shiny and soon spent.': 'Круглое, блестящее и быстро кончается.',
  'Gods like them, and so do shops.': 'Их любят боги. И лавочники.',
  'What is left when everything has gone wrong.': 'То, что остаётся, когда всё пошло не так.',
  'They hum at night.': 'По ночам они гудят.',
  'Won in the arena.': 'Добывается на арене.',
  'For deeds that somebody saw.': 'За подвиги, которые кто-то заметил.',
  'Warm, although they come from far below.': 'Тёплые, хоть и с самого дна.',
  'Thanks from your guild.': 'Гильдия говорит вам спасибо.',
  'Heroes grow with it.': 'От него герои растут.',
  'Grows when it is given away.': 'Чем больше раздаёшь, тем больше её становится.',
  'A bit of every weather.': 'Понемногу от каждой погоды.',
  'Harder than a wall, which is the point.': 'Твёрже стены. В этом весь смысл.',
  'Says it once, and everybody hears it.': 'Скажет один раз, а услышат все.',
  'Roll it over the altar and see who comes.': 'Прокатите её по алтарю и посмотрите, кто придёт.',
  'Somebody great is listening.': 'Кто-то великий уже прислушался.',
  'Still warm.': 'Ещё тёплый.',
  'The cross is probably a coffee stain.': 'Крестик, скорее всего, пятно от кофе.',
  'Falls upwards at full moon.': 'В полнолуние падает вверх.',
  'The goblins say that it is a house.': 'Гоблины уверяют, что это дом.',
  'Puts anybody back on their feet.': 'Поставит на ноги кого угодно.',
  'For a fresh start under a new name.': 'Чтобы начать всё заново под новым именем.',
  'Something rattles inside.': 'Внутри что-то гремит.',
  "It is always somebody's birthday.": 'У кого-нибудь всегда день рождения.',
  'It keeps the rain off.': 'Защищает от дождя.',
  'It smells of pine needles.': 'Пахнет хвоей.',
  'It is never quite dry.': 'Никогда не просыхает до конца.',
  'It crackles when somebody lies.': 'Потрескивает, когда кто-то врёт.',
  'It wakes before you do.': 'Просыпается раньше вас.',

  // heroes
  'Found a sword in a pond and has been looking for its owner ever since. The sword is in no hurry.':
    'Нашёл в пруду меч и с тех пор ищет хозяина. Меч не торопится.',
  'Hits an apple at two hundred steps, and eats it on the way home.':
    'Попадает в яблоко с двухсот шагов и съедает его по дороге домой.',
  'Nobody has ever moved him from a spot that he liked. He likes most spots.':
    'Никто ещё не сдвинул его с места, которое ему нравится. А нравятся ему почти все.',
  'Has read every book of the tower but one. That one reads her.':
    'Прочла в башне все книги, кроме одной. Та читает её саму.',
  'Moves without a sound. The scarf was a present, and he would never hurt her feelings.':
    'Ходит бесшумно. Шарф ему подарили, и обидеть её он бы не посмел.',
  'The sun asked her to look after its youngest. It sleeps best in a warm hand.':
    'Солнце попросило её присмотреть за младшеньким. Лучше всего ему спится в тёплой ладони.',
  'Teaches the art of the calm fist. The first lesson is a nap, and so is the second.':
    'Учит искусству спокойного кулака. На первом уроке спят. На втором тоже.',
  'His patrol is not lost. It has simply not been found yet.':
    'Его дозор не пропал. Его просто ещё не нашли.',
  'Waters the clouds each morning, so that they can do the same for us.':
    'Каждое утро поливает облака, чтобы потом они полили нас.',
  'Shoots first and aims later. It works more often than it should.':
    'Сначала стреляет, потом целится. Выходит чаще, чем должно бы.',
  'Slept for nine hundred years under a sheep meadow. He still misses the sheep.':
    'Девятьсот лет проспал под овечьим лугом. До сих пор скучает по овцам.',
  'Guards a treasure of three coins and a button. She is very proud of the button.':
    'Стережёт сокровище: три монеты и пуговицу. Пуговицей очень гордится.',

  // their skills
  'Ardan swings the big sword once around. Everybody near him takes a hit.':
    'Ардан описывает большим мечом круг. Достаётся всем, кто рядом.',
  'The same again, with his eyes open.': 'То же самое, но с открытыми глазами.',
  'The sword remembers the pond: now and then a blow slides off him.':
    'Меч помнит пруд: иногда удары соскальзывают, как по воде.',
  'When a friend falls, Ardan hits harder.': 'Когда падает друг, Ардан бьёт сильнее.',
  'Fenna hits whoever stands farthest away.': 'Фенна попадает в того, кто стоит дальше всех.',
  'She is somewhere else already.': 'А она уже в другом месте.',
  'Arrows fall on all enemies.': 'Стрелы сыплются на всех врагов.',
  'The farther the enemy, the deeper the arrow.': 'Чем дальше враг, тем глубже стрела.',
  'Borin stands before his friends, and nothing gets past him.':
    'Борин встаёт перед друзьями, и мимо него не пройдёт никто.',
  'Less of every blow arrives.': 'От каждого удара доходит лишь часть.',
  'A sip for everybody heals a little.': 'По глотку каждому: немного лечит.',
  'Velia reads aloud, and water answers.': 'Велия читает вслух, и ей отвечает вода.',
  'Her next spell is stronger than the last.': 'Каждое новое заклинание сильнее прежнего.',
  'Whoever hits her loses some of their rage.': 'Кто её ударит, растеряет часть ярости.',
  'For a moment nobody can find him.': 'На миг его никому не найти.',
  'Warm light heals the whole troop.': 'Тёплый свет лечит весь отряд.',
  'Bad spells melt away.': 'Злые чары тают.',
  'Master Bao moves one hand. The enemy moves a lot farther.':
    'Мастер Бао двигает рукой. Враг двигается куда дальше.',
  'He rests, and heals.': 'Отдыхает и лечится.',
  'He rests again, and hardly feels what hits him.': 'Снова отдыхает и почти не замечает ударов.',
  'The troop starts with some rage.': 'Отряд начинает бой уже слегка сердитым.',
  'Mirabel heals whoever needs it most.': 'Мирабель лечит того, кому это нужнее всех.',
  'The troop heals for a while.': 'Какое-то время отряд лечится.',
  'The next blow lands softly.': 'Следующий удар выйдет мягким.',
  'Tamsin shoots somebody. Probably an enemy.': 'Тамсин в кого-то стреляет. Вероятно, во врага.',
  'Another arrow, at somebody else.': 'Ещё одна стрела, в кого-нибудь другого.',
  'More of her arrows hit where it hurts.': 'Её стрелы чаще попадают туда, где больно.',
  'Old Grumm leans forward. The ground does the rest.':
    'Старый Грумм наклоняется вперёд. Остальное делает земля.',
  'Grass grows over his wounds.': 'Его раны зарастают травой.',
  'Friends behind him take less damage.': 'Друзьям за его спиной достаётся меньше.',
  'Ember breathes on everybody in front of her.': 'Искра дышит на всех, кто перед ней.',
  'Whoever hits her burns their fingers.': 'Кто её ударит, обожжёт пальцы.',
  'Each fallen enemy makes her stronger.': 'С каждым поверженным врагом она сильнее.',
});
