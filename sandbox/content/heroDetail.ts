/*
 * Supplies what a hero's page shows, all of it registered while the module loads: the function's
 * row, a level setting, the heroes' stories, three help windows, the labels and the prompts. The
 * stories are taken from the shared list of heroes. The help windows come from one local list that
 * is mapped twice, once into main rows and once into the contents they point to. Prompts go into a
 * table of their own, apart from the labels, and one prompt id is exported for use in code.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_godstory_desc } from '../../src/data/config/gods/godStoryProtoMgr';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { heroes } from './heroes';
import { say } from './say';
import { texts } from './texts';

// The page of one hero, and the windows around it.

rows(q_funcopen, [{ q_id: 190, q_title: say('Hero', 'Герой'), q_needlv: 1, q_ui_type: -1 }]);
// Below this level a tap raises five levels.
rows(q_globalcfg, [{ q_id: '1006002', q_val: '60' }]);
// The story lives with the hero in the shared list and is only copied into a row here under the
// hero's id. A hero added to that list gets a story row without a change in this module.
rows(
  q_godstory_desc,
  heroes.map(({ id, story }) => ({ q_id: id, q_describe: story })),
);

// of what growing costs
const helps = [
  [
    '1023',
    say('Rising stones', 'Камни прорыва'),
    say(
      'Heroes break through with them, which raises their highest level. The campaign, tasks and the shop have them.',
      'С ними герои совершают прорыв, и предел уровня растёт. Их дают поход, задания и лавка.',
    ),
  ],
  [
    '1055',
    say('Altar beads', 'Бусины алтаря'),
    say(
      'They charge the "Potential" of a hero. The altar enchants them, and the shop has some.',
      'Они заряжают «Потенциал» героя. Их зачаровывает алтарь, есть они и в лавке.',
    ),
  ],
  [
    '1056',
    say('Golden beads', 'Золотые бусины'),
    say(
      'A hero whose "Potential" is full needs them to go on with it. The shop has them.',
      'Они нужны герою с полным «Потенциалом», чтобы расти дальше. Ищите их в лавке.',
    ),
  ],
] as const;
// A main row carries no words, only a pointer to its contents: help '1023' points to '102301'.
// Each help has a single content entry, which is why the suffix is fixed.
rows(
  q_help_main,
  helps.map(([q_id]) => ({ q_id, q_contents: `${q_id}01` })),
);
// The id must be built just as q_contents is above, since the two rows meet only through this
// string: '1055' gives '105501' in both places. If one pattern changes without the other, the help
// loses its title and text.
rows(
  q_help_content,
  helps.map(([id, q_title, q_content]) => ({ q_id: `${id}01`, q_title, q_content })),
);

// Quoted numbers and bare ones make the same keys in JavaScript, so '103000' here would equal
// 103000 in another module's texts. Several ids carry the same words, such as 8008, 103008 and
// 102024; each is a separate entry, so rewording one leaves the others as they were. The texts of
// lock_1 and unlock_1 begin with a space in both languages, which keeps them from running into a
// word set before them. The Russian for 106601 has no {0}, so a value given to it shows in English
// only.
texts({
  // the page
  '103000': say('Growth', 'Рост'),
  '106422': say('Equip', 'Вещи'),
  '103001': say('Star up', 'Новая звезда'),
  '112001': say('Awaken', 'Пробудить'),
  '8008': say('Attributes', 'Свойства'),
  lock_1: say(' is locked now.', ' теперь под замком.'),
  unlock_1: say(' is unlocked now.', ' больше не под замком.'),

  // levels and breaches
  '103002': say('Breakthrough', 'Прорыв'),
  '103003': say(
    'Breakthroughs and stars raise the highest level.',
    'Прорывы и звёзды поднимают предел уровня.',
  ),
  '103006': say('Level +{0}', 'Уровень +{0}'),
  '103014': say('Unlocks a skill', 'Открывает навык'),
  '103040': say(
    'A breakthrough raises the limit. Dailies and the shop have stones.',
    'Прорыв поднимет предел. Камни ищите на вылазках и в лавке.',
  ),
  '103041': say('Another star raises the highest level.', 'Новая звезда поднимет предел уровня.'),
  '103042': say('Awakening raises the highest level.', 'Пробуждение поднимет предел уровня.'),
  '106703': say('Skills', 'Навыки'),
  '107216': say('The pantheon lends this hero its level.', 'Уровень этому герою даёт пантеон.'),

  // stars
  '103008': say('Attributes', 'Свойства'),
  '103009': say('Skill rises', 'Усиление'),
  '103010': say('Tap a slot to choose heroes.', 'Коснитесь ячейки и выберите героев.'),
  '103011': say('All stars reached', 'Все звёзды получены'),
  '103012': say('Several skills', 'Несколько навыков'),
  '103032': say(
    'Precious heroes will be used up: {0}. What you spent on their levels comes back. Go on?',
    'Будут потрачены ценные герои: {0}. Всё, что ушло на их уровни, вернётся. Продолжить?',
  ),
  '103034': say('Materials', 'Материалы'),
  '106601': say('Any {0}', 'Любой герой'),

  // awakening
  '112002': say('New rune', 'Новая руна'),
  '112003': say(
    'Each awakening brings a rune. Tap a rune that you hold to change it.',
    'Каждое пробуждение даёт руну. Коснитесь своей руны, чтобы сменить её.',
  ),
  '112005': say('Runes', 'Руны'),
  '112011': say('Opens with awakening {0}.', 'Откроется с пробуждением {0}.'),
  '112013': say('Choose a rune', 'Выбор руны'),
  '112014': say('You can change it later, for free.', 'Потом её можно сменить бесплатно.'),
  '112015': say('The runes are changed.', 'Руны заменены.'),

  // results
  '103016': say('Limit raised!', 'Прорыв!'),
  '103017': say('A new star!', 'Новая звезда!'),
  '103021': say('A new skill!', 'Новый навык!'),
  '106704': say('Highest level', 'Предел уровня'),
  '107212': say('The pantheon shares its level.', 'Пантеон делится своим уровнем.'),
  '107220': say('Grown!', 'Уровень вырос!'),
  '112016': say('Awakened!', 'Пробуждение!'),
  '112017': say('A new rune!', 'Новая руна!'),

  // choosing one
  '107218': say('Choose a hero', 'Выбор героя'),
  '203003': say('Choose a skin', 'Выбор облика'),

  // attributes and skills
  '102024': say('Attributes', 'Свойства'),
  '102026': say('In fights', 'В бою'),
  '102027': say('Players', 'Против игроков'),
  '102028': say('Monsters', 'Против монстров'),
  '102033': say('Active skill', 'Активный навык'),
  '102034': say('Passive skill', 'Пассивный навык'),
  '106416': say('(breakthrough {0})', '(с прорыва {0})'),
  '106417': say('(needs {0})', '(нужно: {0})'),
});

/**
 * Exported so that code can raise this prompt by name; the row below uses the same constant, which
 * keeps the id and its text together.
 */
export const TOO_FEW_HEROES = 80206;

// The order of values matters in 160003: {0} is the player's own level and {1} the world's, and
// the wording says that either is enough. 100612 takes just one value, the level that the pantheon
// has to reach.
rows(q_prompt_def, [
  {
    q_id: TOO_FEW_HEROES,
    q_text: say('That is not enough.', 'Этого мало.'),
  },
  { q_id: 100553, q_text: say('Choose a hero first.', 'Сначала выберите героя.') },
  {
    q_id: 100612,
    q_text: say('The pantheon must reach level {0} first.', 'Сначала пантеон должен достичь уровня {0}.'),
  },
  { q_id: 103113, q_text: say('You cannot pay for that yet.', 'На это пока не хватает.') },
  {
    q_id: 160003,
    q_text: say(
      'Opens at your level {0}, or at world level {1}.',
      'Откроется на вашем уровне {0} или на уровне мира {1}.',
    ),
  },
]);
