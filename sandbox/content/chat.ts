/*
 * Fills the tables behind the chat: emojis, quick phrases, limits, prompts and the list of
 * channels. Emojis and phrases get their numbers from their place in a list, while prompts and
 * settings have fixed ids. Some ids and the rest between phrases are exported, so that other
 * modules can use the values that stand in the tables. The names of the channels are plain English
 * in the lists and get their Russian from one sayAll().
 */
import { q_chatquick_text, q_emoji } from '../../src/data/config/chatTables';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { emojis } from '../art/icons';
import { rows } from './content';
import { say, sayAll } from './say';
import { texts } from './texts';

export const HORN = 1500450090;
/** Seconds between two quick phrases. */
export const QUICK_PHRASE_REST = 30;
/**
 * These are the keys of three rows of q_prompt_def below. The rows read them from here, so a
 * number is changed in one place.
 */
export const chatPrompts = { titleArrives: 231950, welcome: 231951, news: 231952 } as const;

rows(
  q_emoji,
  Object.keys(emojis).map((q_icon, i) => ({ q_id: i + 1, q_flag: `@${i + 1}@`, q_icon })),
);

// Phrases are numbered from 1 in this order, so moving one changes its q_id.
rows(
  q_chatquick_text,
  [
    say('Hello, everybody!', 'Всем привет!'),
    say('Who wants to be my friend?', 'Кто хочет дружить?'),
    say('I am looking for a guild.', 'Ищу гильдию.'),
    say('Which hero should I raise first?', 'Какого героя развивать первым?'),
    say('That boss is too strong for me.', 'Этот босс мне не по зубам.'),
    say('Well done!', 'Молодцы!'),
    say('Thank you!', 'Спасибо!'),
    say('Good night!', 'Спокойной ночи!'),
  ].map((q_text, i) => ({ q_id: i + 1, q_text })),
);

// Keys and values are both strings here, which is why QUICK_PHRASE_REST is turned into '30'. The
// exported constant and the setting thus stay the same.
rows(q_globalcfg, [
  { q_id: '1002103', q_val: '1' }, // the VIP level that opens private lines
  // lines that are kept of the channels between servers, of the city and of the world
  { q_id: '1002111', q_val: '100' },
  { q_id: '1002112', q_val: '100' },
  { q_id: '1002115', q_val: '300' },
  // the length of a line in English and in Russian
  { q_id: '1002122', q_val: '80' },
  { q_id: '1002126', q_val: '80' },
  { q_id: '1002127', q_val: String(QUICK_PHRASE_REST) },
]);

// Where a number is followed by words between slashes, Russian picks the form that fits it: 1
// знак, 2 знака, 80 знаков. Rows without a q_type leave that column empty or 0.
rows(q_prompt_def, [
  {
    q_id: 27027,
    q_text: say('A line may have {0} characters.', 'В строке может быть {0} {0/знак/знака/знаков}.'),
  },
  { q_id: 27064, q_text: say('This channel opens at level {0}.', 'Канал откроется на уровне {0}.') },
  { q_id: 101005, q_text: say('You have no guild yet.', 'У вас пока нет гильдии.') },
  { q_id: 101015, q_text: say('Everybody has heard you.', 'Вас услышали все.') },
  { q_id: 138005, q_text: say('Shared!', 'Отправлено!') },
  { q_id: 190001, q_text: say('Look at my trophy!', 'Посмотрите на мой трофей!') },
  { q_id: chatPrompts.titleArrives, q_type: '20', q_text: say('has come to town', 'уже в городе') },
  {
    q_id: chatPrompts.welcome,
    q_type: '7,8',
    q_text: say('Make way for [color=#ffd97a]{0}[/color]!', 'Дорогу: [color=#ffd97a]{0}[/color]!'),
  },
  {
    q_id: chatPrompts.news,
    q_type: '21,8',
    q_text: say(
      '[color=#ffd97a]{0}[/color] has summoned a hero of five stars. The whole town is talking about it!',
      '[color=#ffd97a]{0}[/color] призывает героя с пятью звёздами. Об этом говорит весь город!',
    ),
  },
]);

// The lists below hold these words bare, not wrapped in say(), so their Russian has to come from
// here. A channel renamed there must be renamed here too.
sayAll({
  All: 'Все',
  World: 'Общий',
  Realms: 'Серверы',
  City: 'Город',
  Guild: 'Гильдия',
  Private: 'Личное',
  News: 'Вести',
});

// The channels form one string: semicolons part them, and commas part name, picture and number. A
// name may therefore contain neither sign. World has its Russian both here and in sayAll() above,
// and the two have to agree.
texts({
  '102089': [
    'All,chat_star.png,100',
    'World,chat_map.png,0',
    'Realms,chat_moon.png,1',
    'City,chat_castle.png,4',
    'Guild,chat_flag.png,2',
    'Private,chat_letter.png,3',
    'News,chat_bell.png,99|100',
  ].join(';'),
  '106901': [say('Share with', 'Поделиться'), say('World', 'Общий'), 'Guild', 'Realms', 'City'],
  qd0047_ko: say(
    'Be kind. Never tell anybody your password. Tap a face to see who speaks, to write to them alone, or to hear no more of them.',
    'Будьте добры друг к другу и никому не сообщайте пароль. Коснитесь портрета, чтобы узнать, кто пишет, написать лично или заблокировать.',
  ),
});
