/*
 * Supplies the wording of the guild screens when imported: prompts, one help page and the labels,
 * each in English and Russian. Prompts that code sends by name take their ids from guildPrompts in
 * guild.ts, the others have theirs written out. Some labels are bare English words, such as
 * 'Recruit', 'Settings' and 'Activity', whose Russian is given in a say call elsewhere here.
 * Change the English in one of those places and the bare copies need the same change.
 */
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { guildPrompts } from './guild';
import { say, sayAll } from './say';
import { texts } from './texts';

/**
 * Values of q_type, kept as strings. Only the call for members and the news of a joined member set
 * one: the first goes to the world, the second to the guild. The prompts listed in short form
 * below leave the column out.
 */
const Shown = { guild: '3', world: '4' } as const;
/**
 * Two url tags without any text between them, put behind the message in both languages. Only the
 * welcome id is filled in while the module loads, giving "[url=guildBtn,0,27907,{0}]"; {0} and {1}
 * have no dollar sign before them and stay as placeholders for later. The prompt about a joined
 * member therefore needs two values, although its visible sentence uses only the first.
 */
const BUTTONS = `[url=guildBtn,0,${guildPrompts.welcome},{0}][/url][url=guildBtn,3,cardApplied,{0},{1}][/url]`;

// The first two rows are written out because they carry a q_type; the rest come from a map of id
// to text. Object keys are strings, hence Number(id), and whole-number keys are walked in
// ascending order, not as written. An id that appears twice in the map would leave just its last
// text. In the Russian of 27104 the slashes part three word forms that go with the number in {0}.
// The last two are equal, since the genitive after "не больше" has no separate form for 2 to 4.
rows(q_prompt_def, [
  {
    q_id: guildPrompts.recruiting,
    q_text: say('The guild {0} is looking for members!', 'Гильдия {0} ищет участников!'),
    q_type: Shown.world,
  },
  {
    q_id: guildPrompts.joined,
    q_text: say(`{0} has joined the guild.${BUTTONS}`, `{0} теперь в гильдии.${BUTTONS}`),
    q_type: Shown.guild,
  },
  ...Object.entries({
    [guildPrompts.welcome]: say('Welcome among us, {0}!', 'Добро пожаловать к нам, {0}!'),
    [guildPrompts.noRight]: say('Your job does not allow that.', 'Ваша должность этого не позволяет.'),
    [guildPrompts.full]: say('The guild is full.', 'В гильдии нет мест.'),
    [guildPrompts.nameTaken]: say('Another guild has this name.', 'Гильдия с таким названием уже есть.'),
    [guildPrompts.leaderStays]: say('Hand the guild over before you leave.', 'Сначала передайте гильдию.'),
    27023: say('After leaving a guild you must wait {0} h.', 'После выхода из гильдии нужно ждать {0} ч.'),
    27059: say('No more of this tribute today.', 'Сегодня эту дань больше не внести.'),
    27076: say('The guild has its highest level.', 'У гильдии наивысший уровень.'),
    27081: say('This class has learned nothing yet.', 'Этот класс ещё ничего не выучил.'),
    27104: say(
      'You may hold no more than {0} borrowed.',
      'Взять можно не больше {0} {0/чужого героя/чужих героев/чужих героев}.',
    ),
    27106: say('You have too many open applications.', 'У вас слишком много заявок.'),
    27110: say('There is nothing to answer.', 'Отвечать не на что.'),
    28033: say('You have grabbed enough for today.', 'На сегодня конвертов хватит.'),
    28034: say('Too late: it is empty.', 'Поздно: конверт пуст.'),
    28036: say('This red packet has expired.', 'Срок конверта истёк.'),
    28037: say('Reach its goal first.', 'Сначала достигните цели.'),
    106029: say('Your red packet is out!', 'Ваш конверт отправлен!'),
    241001: say(
      'The guild needs a higher level for these pieces.',
      'Для этих осколков нужен уровень гильдии выше.',
    ),
    241003: say('This request has expired.', 'Срок просьбы истёк.'),
    241004: say('This request is closed.', 'Просьба закрыта.'),
    241005: say('You cannot help yourself.', 'Себе помочь нельзя.'),
    241009: say('You have none of these pieces.', 'У вас нет таких осколков.'),
    241010: say('All pieces have been given.', 'Все осколки уже собраны.'),
  }).map(([id, q_text]) => ({ q_id: Number(id), q_text })),
]);

// q_contents names the q_id of the page in q_help_content below. Both are strings, so a new page
// needs the same spelling in both tables.
rows(q_help_main, [{ q_id: '25', q_contents: '2501' }]);
// The page describes two ways into a guild, at once or by decision of the officers. Label '509'
// offers the same two as a setting and oldGuilds has takesAll for them, so the wording should
// change along with these.
rows(q_help_content, [
  {
    q_id: '2501',
    q_title: say('Find a guild', 'Как найти гильдию'),
    q_content: say(
      'Apply to a guild, or found your own. Some take everybody at once, in others the officers decide. Members fight bosses together, learn guild skills and help one another with pieces of heroes.',
      'Подайте заявку или создайте свою гильдию. Одни принимают всех сразу, в других решают офицеры. Участники вместе бьются с боссами, изучают навыки гильдии и помогают друг другу с осколками героев.',
    ),
  },
]);

// Labels in an array are picked by position, so new ones belong at the end. '500' and '501' begin
// with an empty string, which makes their first label number 1. Some entries pack several fields
// into one string: '107131' has a label and a picture parted by a comma, '127001' a name, a number
// and a colour parted by underscores, and a translation must keep those parts. In '107150' the
// backslash stops the template from filling in a value, so the text holds a dollar sign followed
// by the placeholder {0}.
texts({
  // the list, the home and the details
  '50': say('Apply', 'Подать заявку'),
  '51': say('Withdraw', 'Отозвать'),
  '90': say('Write a notice for the members', 'Напишите объявление'),
  '91': say('The name of the guild', 'Название гильдии'),
  '92': say('The leader has written nothing yet.', 'Глава ещё ничего не написал.'),
  '93': say('Found a guild', 'Основать'),
  '95': say(
    'Leave the guild? You will have to wait before you join another.',
    'Покинуть гильдию? Перед вступлением в другую придётся подождать.',
  ),
  '96': say('Raise the guild to level {0}?', 'Поднять гильдию до уровня {0}?'),
  '98': say('Do you really want to leave the guild?', 'Вы точно хотите покинуть гильдию?'),
  '99': say('Recruit', 'Набор'),
  // before the level at which a badge opens
  '100': say('Guild: ', 'Гильдия: '),
  '103': say('Settings', 'Настройки'),
  '500': [
    '',
    say('Level up', 'Повысить'),
    say('Applicants', 'Заявки'),
    'Recruit',
    say('Top level', 'Предел'),
    say('Leave', 'Выйти'),
    say('Dissolve', 'Распустить'),
  ],
  '501': [
    '',
    say('Confirm', 'Подтвердить'),
    say('Save', 'Сохранить'),
    say('Accept all', 'Принять всех'),
    say('Refuse all', 'Отказать всем'),
  ],
  '502': [say('Accept', 'Принять'), say('Refuse', 'Отказать')],
  '506': [
    'Guild',
    say('Power', 'Мощь'),
    say('Members', 'Участники'),
    say('Job', 'Должность'),
    say('Merit', 'Заслуги'),
    say('Seen', 'В игре'),
  ],
  '507': say('Nobody is waiting at the door.', 'У дверей никто не ждёт.'),
  '509': [say('Take everybody', 'Принимать всех'), say('Officers decide', 'По заявкам')],
  '514': 'Applicants',
  '518': say('Notice', 'Объявление'),
  '519': say('Badge', 'Герб'),
  '521': ['Found a guild', say('A new name', 'Новое название'), 'Settings'],
  '522': [
    say('Your application is on its way.', 'Заявка отправлена.'),
    say('Your application is withdrawn.', 'Заявка отозвана.'),
  ],
  '523': say('The world has heard your call.', 'Мир услышал ваш зов.'),
  '107196': say('Our guild', 'Наша гильдия'),
  zm99: say('The guild needs a higher level for this badge.', 'Для этого герба нужен уровень гильдии выше.'),
  zm100: say('The guild has its new name.', 'У гильдии новое название.'),

  // rules and journal
  '107117': say('Journal', 'Летопись'),
  '107118': say('Guild funds', 'Казна гильдии'),
  '107119': say('Activity', 'Активность'),
  '107120': say('Funds and activity', 'Казна и активность'),
  '107121': say(
    'Tributes fill the funds. Officers spend them on levels, which make room for more members.',
    'Дань пополняет казну. На неё повышают уровень, и мест становится больше.',
  ),
  '107122': say('Saved up for the bosses', 'Накоплено для боссов'),
  '107123': say('Earned by the guild today', 'Гильдия за сегодня'),
  '107124': say('Earned by you today', 'Вы за сегодня'),

  // tributes
  '504': [say('Offer', 'Внести'), say('Done', 'Готово')],
  '508': say('Each tribute can be paid once a day.', 'Каждую дань можно внести раз в день.'),
  '513': 'Merit',
  '515': say('Funds', 'Казна'),
  '580': say('The cat brings luck to the generous.', 'Кот приносит удачу щедрым.'),
  '581': say('Tribute', 'Дань'),
  '582': [
    'Activity',
    say('Activity box', 'Сундук активности'),
    say('For every member:', 'Каждому участнику:'),
    say('Opens at {0} activity', 'Нужна активность {0}'),
  ],
  '583': 'Activity',
  '215007': say('Offer a fine gem for {0}{1}?', 'Поднести самоцвет за {0}{1}?'),
  '215008': say('Pay this tribute for {0}{1}?', 'Внести эту дань за {0}{1}?'),

  // skills
  '104001': say('{0}: step {1}', '{0}: ступень {1}'),
  '104002': say('Bonus of the class', 'Бонус класса'),
  '104003': say('Next level', 'Следующий уровень'),
  '104004': say('Learn', 'Изучить'),
  '104005': say('Reset the skills', 'Сброс навыков'),
  '104006': say(
    'Reset the skills of this class for {0}{1}? You get back what they cost.',
    'Сбросить навыки класса за {0}{1}? Затраты вернутся.',
  ),

  // red packets
  '107130': say('Red packets', 'Конверты'),
  '107131': ['For sale,gift.png', 'Earned,cup.png'],
  '107132': say('Left to send: ', 'Можно отправить: '),
  '107133': say('For the guild', 'Для гильдии'),
  '107134': [say('Holds', 'Внутри'), say('Shares', 'Долей'), say('Greeting', 'Пожелание')],
  '107135': say('For you', 'Для вас'),
  '107137': say('Emptied in {0} s', 'Разобран за {0} с'),
  '107140': say('From {0}', 'От {0}'),
  '107141': say('Shares left', 'Осталось долей'),
  '107147': say('Send for ¥{0}', 'Отправить за ¥{0}'),
  '107150': say(`Send for $\{0}`, `Отправить за $\{0}`),
  '107154': say('Send for {0} {1}', 'Отправить за {0} {1}'),
  '107192': say('You have no packets to send.', 'Отправлять пока нечего.'),
  '107193': say('Ready', 'Готов'),
  '107194': say(
    'Goals that you reach earn packets for the guild.',
    'За достигнутые цели дают конверты для гильдии.',
  ),
  '108207': say('To be earned', 'Не заработан'),
  // of packets as of the star maze's difficulties
  '127001': [
    say('Plain_0_ffffff', 'Простой_0_ffffff'),
    say('Bronze_0_f5b98a', 'Бронза_0_f5b98a'),
    say('Silver_0_d8e4f2', 'Серебро_0_d8e4f2'),
    say('Gold_0_ffd75a', 'Золото_0_ffd75a'),
  ],

  // help with pieces
  '107185': say('Ask for pieces', 'Попросить осколки'),
  '107186': say('Whose pieces do you need?', 'Чьи осколки вам нужны?'),
  '107187': say('Ask the guild', 'Просьба к гильдии'),
  '107188': say('Ask the members for these pieces?', 'Попросить эти осколки у участников?'),
  '107189': say('Give', 'Отдать'),
  '107191': say('Each piece earns you merit.', 'Каждый осколок приносит заслуги.'),
  '107195': say('Pieces', 'Осколки'),
  '108201': say('The time is up.', 'Время вышло.'),
  '108202': say('needs these pieces.', 'просит эти осколки.'),
  '108206': say('has all pieces. Thank you!', 'получает всё. Спасибо!'),
  '108208': say('The request is closed.', 'Просьба закрыта.'),

  // lent heroes
  '107163': say('Goes home in {0}', 'Вернётся через {0}'),
  '107165': say('Open applications: {0}/{1}', 'Открытые заявки: {0}/{1}'),
  '107166': say('Borrow a hero', 'Взять героя'),
  '107167': say('Request', 'Заявка'),
  '107168': say('Asked for by {0}', 'Заявок: {0}'),
  '107169': say('Lent to {0}', 'Сейчас у игрока {0}'),
  '107170': say('Withdraw your application?', 'Отозвать заявку?'),
  '107171': say('My heroes', 'Ваши герои'),
  '107172': say('Lent to', 'Сейчас у игрока'),
  '107173': say('Lend', 'Одолжить'),
  '107174': 'Refuse all',
  '107175': say('Wanted by', 'Просит'),
  '107176': say('Nobody is asking for your heroes.', 'Ваших героев никто не просит.'),
  '107177': say('All your heroes are at home.', 'Все ваши герои дома.'),
});

// These two words are the first halves of the entries of '107131', where a comma joins them to a
// picture name. The translations are given here for the words alone, so that the picture names
// need not be repeated in Russian. The spelling has to match the part before the comma, or the
// word would have no translation under its key.
sayAll({ 'For sale': 'В продаже', Earned: 'За труды' });
