/*
 * Adds the help pages and the screen texts of the ruins on import. A help entry leads to its page
 * by number, while the other texts are looked up by key. Numbers in braces are places for values,
 * and both languages have to keep the same ones even where the word order differs.
 */
import { q_help_content, q_help_main } from '../../../src/data/config/helpProtoManager';
import { rows } from '../content';
import { say } from '../say';
import { texts } from '../texts';

// The entry and its page are joined by q_contents alone: 61 leads to 6101 and 62 to 6201.
// Renumbering a page means changing it in both calls.
rows(q_help_main, [
  { q_id: '61', q_contents: '6101' },
  { q_id: '62', q_contents: '6201' },
]);
// The first page tells players rules that other data and code carry out, such as wounds that last
// and boxes that stay empty. When such a rule changes, these words have to follow.
rows(q_help_content, [
  {
    q_id: '6101',
    q_title: say('Old ruins', 'Старые руины'),
    q_content: say(
      'Walk with the joystick, or tap the ground, and step up to whatever you find. Wounds stay from fight to fight, yours and the enemy’s. If you end a chapter, it begins anew, but for the boxes that you have opened.',
      'Ходите джойстиком или касанием земли и подходите ко всему, что найдёте. Раны остаются от боя к бою, и ваши, и вражеские. Завершённая глава начнётся заново, но открытые сундуки останутся пустыми.',
    ),
  },
  {
    q_id: '6201',
    q_title: say('Souls', 'Души'),
    q_content: say(
      'A soul card strengthens the heroes whom it fits. It stays with you until this journey ends.',
      'Карта души усиливает героев, которым она подходит. Она остаётся с вами до конца этого похода.',
    ),
  },
]);

// Most keys are numbers that the screens ask for, so a text can be reworded but not moved to
// another key. 110003 is a list whose entries are told apart by place; a new one belongs at the
// end. In 110014 the first value is the chapter and the second the percentage. The keys 110207 and
// 110208 stand here although the rest of their run is in dungeon.ts, so look in both before taking
// a new number. adventure.ts also gives 110021, 110030 and 110208, and a new wording here does not
// reach it.
texts({
  110001: say(
    'It is sealed. Something else must be done first.',
    'Запечатано. Сначала нужно сделать что-то ещё.',
  ),
  110002: say(
    'You are still exploring {0}. End that chapter? What you have gathered for it will be lost: souls, items and companions.',
    'Вы ещё исследуете главу «{0}». Завершить её? Всё, что собрано для неё, пропадёт: души, предметы и спутники.',
  ),
  110003: [
    say('Set out', 'В путь'),
    say('Go on', 'Продолжить'),
    say('End chapter', 'Завершить'),
    say('Boxes found', 'Найдено сундуков'),
  ],
  110006: say(
    'One of these heroes will go with you through this chapter.',
    'Один из этих героев пройдёт с вами эту главу.',
  ),
  110007: say('Choose a hero first.', 'Сначала выберите героя.'),
  110009: say('Only a bomb would move this boulder.', 'Этот валун возьмёт только бомба.'),
  110010: say('Blow the boulder away with a bomb?', 'Взорвать валун бомбой?'),
  110011: say('Journal', 'Дневник'),
  110012: say('To open this chapter:', 'Чтобы открыть главу:'),
  110013: say('Pass stage {0} of the campaign', 'Пройдите этап похода {0}'),
  110014: say('Explore {0} to {1}%', 'Исследуйте «{0}» на {1}%'),
  110015: say('Souls', 'Души'),
  110016: say('What they give to this troop', 'Что они дают этому отряду'),
  110017: say('Only cards that fit a hero count.', 'Учитываются только карты, которые подходят героям.'),
  110018: say('Details', 'Подробнее'),
  110019: say('Heroes whom it fits', 'Кому она подходит'),
  110020: say('Choose a soul', 'Выберите душу'),
  110021: say('A hallow is yours', 'Святыня ваша'),
  110022: say('Your heroes have rested.', 'Ваши герои отдохнули.'),
  110023: say('Your heroes have rested, and a soul has helped.', 'Ваши герои отдохнули, и душа помогла им.'),
  110024: say('{0} is in full health again.', '{0}: здоровье полностью восстановлено.'),
  110027: say('Still to be found', 'Ещё можно найти'),
  110028: say(
    'You have found all that this chapter hides. End it, or look around some more.',
    'Вы нашли всё, что скрывала эта глава. Завершите её или осмотритесь ещё.',
  ),
  110029: say('You have opened all of these boxes.', 'Все эти сундуки уже открыты.'),
  110030: say('You enter: {0}', 'Впереди: {0}'),
  110031: say('No way leads up from here.', 'Отсюда нет пути наверх.'),
  110032: say('No way leads down from here.', 'Отсюда нет пути вниз.'),
  110207: say('Choose a target', 'Выберите цель'),
  110208: say('Floor {0}', 'Этаж {0}'),
  jitanylTitle: say('Heroes', 'Герои'),
});
