/*
 * Fills the client's tables with what the formation window needs: two functions, their help page,
 * troop rules in words, refusals and labels. Everything runs once, when the module is loaded, and
 * hands its rows over through rows() and texts(). Wording is given in English and Russian side by
 * side by say(). Rows find one another only by number, so a help page, a prompt or a tip whose
 * number changes on one side is no longer found from the other.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_special_troop_desc } from '../../src/data/config/modeTextTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';
import { MAZE_TIP, SMALL_TROOP_TIP } from './troops';

// The formation window, the presets, and the troops for late bosses.

const HELP = 21300;
/**
 * Exported so that other code can name this refusal by the same number as the prompt below, which
 * uses it as a computed key.
 */
export const TOO_MANY_PRESETS = 100702;

// These two go straight into the table and skip the list in functions.ts, so they get no news
// columns or description rows from there. levelOfFunction does not read them either: a new
// q_needlv here does not change its answer. The title of 213 carries the help number behind a
// question mark, "Formation?21300", in both languages.
rows(q_funcopen, [
  {
    q_id: 196,
    q_title: say('Presets', 'Шаблоны отрядов'),
    q_needlv: 1,
    q_ui_type: PageUIType.gods,
    q_page_foot: 4,
  },
  { q_id: 213, q_title: say(`Formation?${HELP}`, `Построение?${HELP}`), q_needlv: 1, q_ui_type: -1 },
]);

// The chapters that announce a second and a third troop.
rows(q_globalcfg, [
  { q_id: '1001415', q_val: '4' },
  { q_id: '1001416', q_val: '5' },
]);

// The main row 21300 leads to the content row 21301, both as strings. HELP + 1 has to stay the
// same here and in the content row, or the help opens without its text.
rows(q_help_main, [{ q_id: String(HELP), q_contents: String(HELP + 1) }]);
// One page only. A second one would need a content row with its own number, and that number in
// q_contents above.
rows(q_help_content, [
  {
    q_id: String(HELP + 1),
    q_title: say('Formation', 'Построение'),
    q_content: say(
      'Tap a hero to send him into the troop or to take him out, and drag him to give him another place. Heroes of one element make one another stronger. No hero fights beside his twin.',
      'Коснитесь героя, чтобы взять его в отряд или убрать, и перетащите, чтобы сменить место. Герои одной стихии усиливают друг друга. Двойники вместе не сражаются.',
    ),
  },
]);

// The limits stand here in words only: three heroes, water or fire, 5 stars. Nothing derives them
// from the rules of those troops, so whoever changes a rule has to change its sentence too.
rows(q_special_troop_desc, [
  {
    q_id: SMALL_TROOP_TIP,
    q_desc: say('Only three heroes, of water or of fire.', 'Только три героя, воды или огня.'),
  },
  {
    q_id: MAZE_TIP,
    q_desc: say(
      'Only heroes who came with 5 stars. If you have one twice, only the stronger.',
      'Только герои, пришедшие с 5 звёздами; из одинаковых — сильнейший.',
    ),
  },
]);

/**
 * Places such as {0} and {1} have to appear in both languages, with the same numbers. Where a
 * Russian noun depends on a number, its three forms follow the slash, as in
 * {0/героя/героев/героев}.
 */
const prompts = {
  27069: say('The preset has its new name.', 'Шаблон переименован.'),
  27105: say('Your helper has fought here often enough.', 'Ваш помощник здесь уже навоевался.'),
  100701: say('This troop is a preset already.', 'Такой шаблон уже есть.'),
  [TOO_MANY_PRESETS]: say('There is no room for more presets.', 'Для новых шаблонов нет места.'),
  104023: say('You can call again in {0}:{1}.', 'Позвать снова можно через {0}:{1}.'),
  110052: say('This hero has fought enough in this chapter.', 'В этой главе герой уже навоевался.'),
  111079: say('At most {0} heroes may fight here.', 'Здесь сражается не больше {0} {0/героя/героев/героев}.'),
  115044: say('This hero guards a city.', 'Этот герой охраняет город.'),
  115118: say('This hero has no energy left.', 'У героя не осталось сил.'),
  210006: say('Improve your sail to take more heroes.', 'Улучшите парус, чтобы взять больше героев.'),
};
// Object.entries gives keys as strings, so Number turns '27069' back into 27069 for the numeric
// q_id.
rows(
  q_prompt_def,
  Object.entries(prompts).map(([id, q_text]) => ({ q_id: Number(id), q_text })),
);

// Most keys are numbers in quotes, a few are words; both are looked up as they stand, so a key may
// not be tidied up. The space at the end of "Preset " is part of the text, since a name or number
// can follow it directly.
texts({
  // the confirming button
  '101036': say('Confirm', 'Готово'),
  '109028': say('Next troop', 'Следующий отряд'),
  '109029': say('Save all', 'Сохранить все'),
  '115057': say('Attack', 'В атаку'),
  '115058': say('Garrison', 'В гарнизон'),
  deffight: say('Defend', 'В защиту'),

  // refusals and questions
  troopfull: say('The troop is full.', 'Отряд полон.'),
  troopnull: say(
    'Heroes needed in the troop: at least {0}.',
    'В отряде нужно не меньше {0} {0/героя/героев/героев}.',
  ),
  '102220': say('A twin of this hero fights already.', 'Двойник этого героя уже в бою.'),
  '109018': say('This takes heroes from another troop. Go on?', 'Герои уйдут из другого отряда. Продолжить?'),
  '109022': say('Every troop needs a hero.', 'В каждом отряде нужен герой.'),
  '200201': say('A trial hero has to fight.', 'Пробный герой должен сражаться.'),
  '1305': say('This trial is for this very hero.', 'Это его испытание: он должен сражаться.'),
  '205072': say('This troop is on its way.', 'Этот отряд в пути.'),

  // tips and marks
  '107030': say('Skip the fight', 'Пропустить бой'),
  '107302': say(
    'Tap heroes to add or remove them. Drag to change places.',
    'Коснитесь, чтобы взять или убрать. Тяните, чтобы переставить.',
  ),
  '110026': say('Heroes from level {0} may go.', 'Идти могут герои не ниже уровня {0}.'),
  '110220': say('Choose your dungeon team first.', 'Сначала выберите отряд для подземелья.'),
  '111064': say('All three troops fight for the guild.', 'За гильдию сражаются все три отряда.'),
  '115014': say('On guard', 'В дозоре'),

  // devils
  '201001': say('Favoured hero', 'Избранный герой'),
  '201002': say('Slows this devil at first', 'Сперва замедляет этого демона'),
  '201003': say('It leaves pieces of this hero', 'Демон оставит осколки героя'),

  // hallows
  '8009': say('Choose a hallow', 'Выбор святыни'),

  // presets
  '103103': say('Presets wait for you before every fight.', 'Шаблоны ждут вас перед каждым боем.'),
  '103104': say('Name of the preset', 'Название шаблона'),
  '103105': say('Preset ', 'Шаблон '),
  '103106': say('Saved as a preset.', 'Шаблон сохранён.'),
  '103107': say('Some of these heroes can’t fight here.', 'Не все эти герои могут здесь сражаться.'),
  '103109': say('Presets', 'Шаблоны'),
  '103110': say('Your presets', 'Ваши шаблоны'),

  // bosses who take several troops
  '101037': say('Drag a troop to change the order.', 'Перетащите отряд, чтобы сменить порядок.'),
  '115055': say('Troop {0}', 'Отряд {0}'),
  zz106: say('A second troop!', 'Второй отряд!'),
  zz107: say('A third troop!', 'Третий отряд!'),
  zz108: say(
    'Well done, {0}! Some bosses ahead bring more followers. For those you need one more troop; your troops fight one after the other.',
    'Отлично, {0}! У некоторых боссов впереди больше свиты. Против них выходит ещё один ваш отряд: сражаются они по очереди.',
  ),
});
