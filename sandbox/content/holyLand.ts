/*
 * Adds the function rows that lead to the holy land's page, and the labels and prompts of the
 * screens for hallows. It all happens on import, and nothing is exported. The function rows share
 * one page and one level, while the texts are found by their keys.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The holy land's page, and what the screens of hallows say.

const PAGE = { q_ui_type: PageUIType.holyLand, q_needlv: 20 };

// `PAGE` gives all four rows the same page and level 20. The first three differ in the foot they
// open, 0 to 2; the last names none and has an icon instead.
rows(q_funcopen, [
  { q_id: 6001, q_title: say('Hallows', 'Святыни'), ...PAGE, q_page_foot: 0 },
  { q_id: 6002, q_title: say('Stars', 'Звёзды'), ...PAGE, q_page_foot: 1 },
  { q_id: 6003, q_title: say('Dragons', 'Драконы'), ...PAGE, q_page_foot: 2 },
  { q_id: 148, q_title: say('Holy land', 'Святая земля'), ...PAGE, q_noticeicon: 'amulet' },
]);

// The keys are fixed by whoever looks the texts up. Keep `{0}` in both languages, as the number is
// put in its place.
texts({
  8002: say('Go there', 'Перейти'),
  8003: say(
    'Reset this hallow? You get back all that you have spent on it.',
    'Сбросить святыню? Всё потраченное вернётся.',
  ),
  8004: say('Halos', 'Ореолы'),
  8005: say('Full-grown', 'В полной силе'),
  8006: say('All halos at their highest', 'Все ореолы на пределе'),
  8007: say('Opens at stage {0}', 'Откроется на ступени {0}'),
  8011: say('Opens with the hallow', 'Откроется вместе со святыней'),
  8012: say('The skill at its highest', 'Навык на пределе'),
  8013: say('The skill grows', 'Навык усилится'),
  8014: say('A new halo', 'Новый ореол'),
  8015: say('Refine', 'Закалка'),
  8022: say('Spirit', 'Дух'),
  8023: say('Activate', 'Активировать'),
  8024: say('All spirits awake', 'Все духи пробуждены'),
  trigger: say('Awake', 'Пробуждён'),
  max: say('max', 'макс.'),
  funcopen_4: say('This is yet to come.', 'Это ещё впереди.'),
});

rows(q_prompt_def, [
  { q_id: 140001, q_text: say('Nothing was spent on this hallow.', 'На эту святыню ничего не потрачено.') },
  { q_id: 140003, q_text: say('The hallow needs level {0} first.', 'Сначала святыне нужен уровень {0}.') },
]);
