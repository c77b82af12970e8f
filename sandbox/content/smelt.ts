/*
 * Sets up the forge: four charms as items, the rates of two of them, the rates of the compounds
 * themselves and the texts of its windows. The ids in Charm tie the parts together, since the same
 * number keys the item and its rate. Everything is handed over while the module loads, and only
 * Charm is exported.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_godemblem_item, q_godemblem_synth } from '../../src/data/config/gods/godArmProtoMgr';
import { rows } from './content';
import { items } from './items';
import { say } from './say';
import { texts } from './texts';

// The forge: what raises the chance of a compound, and the chances themselves.

export const Charm = {
  clover: 1500500175,
  goldenClover: 1500500176,
  ember: 1500500177,
  sunEmber: 1500500178,
} as const;

/**
 * These three texts are shared: the first tells the use of all four charms, the others divide them
 * into two for arms and two for job equipment.
 */
const helps = say('Raises the chance that a compound holds.', 'Повышает шанс на удачное соединение.');
const forArms = say('Arms hold together better with it.', 'С ним оружие соединяется лучше.');
const forJobs = say('Equipment for a job likes its warmth.', 'Классовое снаряжение любит его тепло.');
/**
 * Fills in what the charms have in common, their use and the shop as the one way to get them. The
 * const assertion keeps 'shop' a literal type instead of widening it to string.
 */
const charm = (name: string, icon: string, quality: number, about: string) => ({
  name,
  icon,
  quality,
  about,
  use: helps,
  ways: ['shop'] as const,
});
// Each pair has a plain charm of quality 3 and a golden or sunny one of quality 5. The computed
// keys keep the items in step with Charm if an id changes.
items({
  [Charm.clover]: charm(say('Clover', 'Клевер'), 'leaf-green', 3, forArms),
  [Charm.goldenClover]: charm(say('Golden clover', 'Золотой клевер'), 'leaf-gold', 5, forArms),
  [Charm.ember]: charm(say('Forge ember', 'Уголёк горна'), 'flame-orange', 3, forJobs),
  [Charm.sunEmber]: charm(say('Sun ember', 'Солнечный уголёк'), 'flame-gold', 5, forJobs),
});

// Only the two clovers, the charms for arms, get a rate in this table. The golden one is worth two
// and a half plain ones.
rows(q_godemblem_item, [
  { q_Id: Charm.clover, q_rate: 2000 },
  { q_Id: Charm.goldenClover, q_rate: 5000 },
]);
// The ids count from 1, so the rates are 8000 for 1, 6000 for 2 and 4000 for 3: each step up is
// harder than the last. The order of the array therefore matters.
rows(
  q_godemblem_synth,
  [8000, 6000, 4000].map((q_rate, i) => ({ q_Id: i + 1, q_rate })),
);
/** The level from which equipment for a job is made. */
rows(q_globalcfg, [{ q_id: '1310003', q_val: '40' }]);

const rate = say('Chance:', 'Шанс:');
/**
 * Two keys show the same words, so they share one text and can't drift apart.
 */
const allAtOnce = say('All at once', 'Всё сразу');
// Key 114035 holds a list of three labels where the others hold a single text; their order is that
// of the levels. The numbers in braces are places for values and must stay in both languages.
texts({
  106031: allAtOnce,
  114013: allAtOnce,
  114014: rate,
  106033: say('Choose what to make.', 'Выберите, что сделать.'),
  106034: say('Choose how many first.', 'Сначала выберите количество.'),
  106035: say('Spend {0} to make these?', 'Потратить {0} и сделать это?'),
  106435: say(
    'Without a charm it may fail, and the pieces are lost. Go on?',
    'Без талисмана может не выйти, и вещи пропадут. Продолжить?',
  ),
  586: say('This opens at level {0}, or with VIP {1}.', 'Откроется на уровне {0} или с VIP {1}.'),
  102209: say('Go there', 'Перейти'),
  114012: say('Combine', 'Соединить'),
  114015: say('Put in three first.', 'Сначала положите три.'),
  114025: say('All three need the same colour and level.', 'У всех трёх должны быть один цвет и уровень.'),
  114029: say('There is room for three only.', 'Поместится только три.'),
  114030: say(
    'The three become one of the next level, of either kind. If that fails, two of them and the gold are lost. Try it?',
    'Из трёх выйдет одно уровнем выше, вид случаен. При неудаче два из трёх и золото пропадут. Попробовать?',
  ),
  114032: say(
    'Add a clover to each, as far as they last? You have {0}.',
    'Добавить к каждой тройке клевер, пока хватит? У вас {0}.',
  ),
  114034: say(
    'Three of one colour make one a level up, or two are lost.',
    'Три одного цвета дают одно уровнем выше, или два пропадут.',
  ),
  quality: say('Quality:', 'Качество:'),
  114035: [say('Level 1', 'Уровень 1'), say('Level 2', 'Уровень 2'), say('Level 3', 'Уровень 3')],
  114036: say('Charms', 'Талисманы'),
  114037: say('A charm raises the chance, and is used up.', 'Талисман повышает шанс и тратится.'),
  114038: say('Charm', 'Талисман'),
  114039: say('There are no three alike.', 'Нет трёх одинаковых.'),
  114040: say('With clover', 'С клевером'),
  114041: say('Success', 'Успех'),
  114042: say('Failed', 'Неудача'),
  114043: say('Successes: {0}. Failures: {1}.', 'Успехов: {0}. Неудач: {1}.'),
  114044: say('You have no arms of this colour.', 'Оружия этого цвета нет.'),
});
