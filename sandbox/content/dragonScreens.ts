/*
 * Registers the interface data of the dragon screens as soon as it is imported, and exports
 * nothing. Three functions go into `q_funcopen`, and the numbered labels of their pages go to
 * `texts`. The English and Russian wording stand side by side in `say`, so both are changed in one
 * place.
 */
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

/**
 * Shared by the three functions, so they stay on one page type with one required level and differ
 * by `q_page_foot`.
 */
const PAGE = { q_ui_type: PageUIType.dragons, q_needlv: 1 };

rows(q_funcopen, [
  { q_id: 6006, q_title: say('Dragon', 'Дракон'), ...PAGE, q_page_foot: 0 },
  { q_id: 6007, q_title: say('Its skills', 'Навыки дракона'), ...PAGE, q_page_foot: 1 },
  { q_id: 6008, q_title: say('Training', 'Уроки'), ...PAGE, q_page_foot: 2 },
]);

// The keys are the numbers by which a text is looked up, so a new wording keeps its number. 128021
// is told in `dragons.ts`, and giving it here too would define it twice. 128018 to 128020 repeat
// the names of the ages there.
texts({
  128001: say('Ages', 'Возрасты'),
  128002: say('Feed', 'Кормить'),
  128003: say(
    'Passive skills help in every fight, also from home.',
    'Пассивные навыки помогают даже из логова.',
  ),
  128004: say('The next star takes', 'Для новой звезды нужно'),
  128006: say('Add a star', 'Добавить звезду'),
  128007: say('It could not be mightier', 'Могучее уже некуда'),
  128011: say('They attack in this order', 'Они нападают в таком порядке'),
  128014: say('Choose a trainer', 'Выбор наставника'),
  128017: say('What this place gives', 'Что даёт это место'),
  128018: say('Hatchling', 'Малыш'),
  128019: say('Youngster', 'Подросток'),
  128020: say('Elder', 'Старейшина'),
  128023: say('In all', 'В сумме'),
  128024: say('Attributes of all dragons', 'Свойства всех драконов'),
  128025: say('Passive skills', 'Пассивные навыки'),
  128026: say('From training', 'От уроков'),
  128030: say('Fighting dragons', 'Боевые драконы'),
  128031: say('A new star!', 'Новая звезда!'),
  128033: say('Hatch', 'Высидеть'),
  128035: say('None is learned yet.', 'Пока ничего не выучено.'),
  128036: say('Nobody trains a dragon yet.', 'Драконов пока никто не учит.'),
  128038: say('Heroes can train it now', 'Теперь его могут учить герои'),
  128039: say('A whole egg takes', 'Для целого яйца нужно'),
  128040: say('Its skills are open', 'Его навыки открыты'),
  128044: say('With more stars a dragon grows up.', 'Со звёздами дракон взрослеет.'),
});
