/*
 * Supplies the battle page with its labels, the prompts about speed and skipping, and the limits
 * from which these features open. Everything is handed over while the module loads, and nothing is
 * exported. The parts are tied together only by their meaning: some prompts spell out a limit that
 * stands as a number in the tables further down, so both have to be changed together.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The battle page and its dialogs.

texts({
  '131': say('Gained', 'Получено'),
  '331': say('Me', 'Я'),
  '336': say('Leave the fight', 'Покинуть бой'),
  '337': say(
    'Leave now? A fight that isn’t decided yet is lost.',
    'Выйти сейчас? Если исход ещё не решён, бой будет проигран.',
  ),
  '1302': say('Your heroes need you here.', 'Вы нужны своим героям.'),
  '2902': say('Damage dealt', 'Нанесено'),
  '2903': say('Damage taken', 'Получено'),
  '2904': say('Healing', 'Лечение'),
  '2905': say('My team', 'Ваш отряд'),
  '2906': say('Enemy', 'Противник'),
  '102065': say('Monsters beaten', 'Побеждено монстров'),
  '102066': say('Damage done', 'Нанесено урона'),
  '102067': say('Waves beaten', 'Отбито волн'),
  '102068': say('Gems found', 'Самоцветов'),
  '102069': say('Wave', 'Волна'),
  '102070': say('Enemies left', 'Осталось врагов'),
  '102071': say('Troop halos', 'Бонусы стихий'),
  '102072': say(
    'Heroes of one element make each other stronger. Light and dark count as any element.',
    'Герои одной стихии усиливают друг друга. Свет и тень считаются любой стихией.',
  ),
  '107112': say('Stacks: ', 'Накоплено: '),
  hurtRank: say('Damage ranking', 'Рейтинг урона'),
  jsshtj: say('Fight statistics', 'Итоги боя'),
  zd101: say('Tap an effect to read what it does.', 'Коснитесь эффекта, чтобы узнать о нём.'),
  zd102: say('Effects', 'Эффекты'),
  zz104: say('Heroes cast their big skills by themselves.', 'Герои сами применяют главные навыки.'),
  zz105: say('Auto fight off', 'Автобой выкл.'),
});

// The prompts with {0} and {1} get their numbers from whoever shows them, while the one about top
// speed has VIP 2 written into both languages. The Russian text on skipping gives {0} three word
// forms, as for 1, 2 and 5 fights.
rows(q_prompt_def, [
  { q_id: 110002, q_text: say('High speed', 'Высокая скорость') },
  { q_id: 110003, q_text: say('Normal speed', 'Обычная скорость') },
  {
    q_id: 110004,
    q_text: say(
      'Top speed opens after the first chapter, or at VIP 2.',
      'Предельная скорость: после первой главы или с VIP 2.',
    ),
  },
  { q_id: 110005, q_text: say('Top speed', 'Предельная скорость') },
  {
    q_id: 160002,
    q_text: say(
      'Skipping opens at level {0}, or at VIP {1}.',
      'Пропуск доступен с уровня {0} или с VIP {1}.',
    ),
  },
  {
    q_id: 103216,
    q_text: say('Skipping opens after {0} fights.', 'Пропуск доступен после {0} {0/боя/боёв/боёв}.'),
  },
]);

// The rows come in pairs, first the stage and then the VIP level: 10001 and 1 for high speed,
// 20000 and 2 for top speed. Prompt 110004 repeats the second pair in words.
rows(q_globalcfg, [
  // the stage after which, and the VIP level from which, high and top speed are allowed
  { q_id: '1001407', q_val: '10001' },
  { q_id: '1001408', q_val: '1' },
  { q_id: '1001417', q_val: '20000' },
  { q_id: '1001418', q_val: '2' },
]);

// A player's level opens these two, apart from the stage and VIP limits above: speed at 2, effects
// at 3.
rows(q_funcopen, [
  { q_id: 12001, q_title: say('Effects', 'Эффекты'), q_needlv: 3, q_ui_type: -1 },
  { q_id: 12004, q_title: say('Fight speed', 'Скорость боя'), q_needlv: 2, q_ui_type: -1 },
]);
