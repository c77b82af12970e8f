/*
 * Writes the names, icons and descriptions of the heroes' skills into two tables. The texts are
 * kept by hero, and all flattens them into one list in which each skill gets a number made from
 * its hero and its place. That number is also the key by which skillNumbers finds how the skill
 * fights, so the words here and the fighting data meet only through it. The first table says what
 * kind of skill it is, and the second adds the numbers for each strength to the words.
 */
import { q_skill_desc } from '../../src/data/config/modeTextTables';
import { q_skill } from '../../src/data/config/skillTables';
import { rows } from './content';
import { STRENGTHS } from './fight/outcomeRows';
import { say } from './say';
import { isActive, numbersOf } from './skillNumbers';

/**
 * The place of a skill in its hero's list matters as much as its words. The number is the hero's
 * times 10 plus the place from 1, so the third skill of hero 1004 is 10043, and the first of each
 * hero is the main one. Swapping two entries would give each the other's strength and kind,
 * because those are looked up by number. A list must also stay short: an eleventh skill of hero
 * 1001 would get 10021, which is the first of hero 1002.
 */
type Skill = readonly [name: string, icon: string, about: string];

/** The four skills of each hero: what he does with his whole strength, then what he learns with breakthroughs. */
const skills: Readonly<Record<number, readonly Skill[]>> = {
  1001: [
    [
      say('Big Swing', 'Большой замах'),
      'sword',
      say(
        'Ardan swings the big sword once around. Everybody near him takes a hit.',
        'Ардан описывает большим мечом круг. Достаётся всем, кто рядом.',
      ),
    ],
    [
      say('Bigger Swing', 'Ещё больший замах'),
      'swords',
      say('The same again, with his eyes open.', 'То же самое, но с открытыми глазами.'),
    ],
    [
      say('Pond Luck', 'Удача пруда'),
      'drop',
      say(
        'The sword remembers the pond: now and then a blow slides off him.',
        'Меч помнит пруд: иногда удары соскальзывают, как по воде.',
      ),
    ],
    [
      say('Not Without Me', 'Только не без меня'),
      'flame',
      say('When a friend falls, Ardan hits harder.', 'Когда падает друг, Ардан бьёт сильнее.'),
    ],
  ],
  1002: [
    [
      say('Apple Shot', 'Выстрел в яблоко'),
      'apple',
      say('Fenna hits whoever stands farthest away.', 'Фенна попадает в того, кто стоит дальше всех.'),
    ],
    [say('Fox Step', 'Лисий шаг'), 'paw', say('She is somewhere else already.', 'А она уже в другом месте.')],
    [
      say('Green Rain', 'Зелёный дождь'),
      'leaf',
      say('Arrows fall on all enemies.', 'Стрелы сыплются на всех врагов.'),
    ],
    [
      say('Two Hundred Steps', 'Двести шагов'),
      'bow',
      say('The farther the enemy, the deeper the arrow.', 'Чем дальше враг, тем глубже стрела.'),
    ],
  ],
  1003: [
    [
      say('Last Keg', 'Последний бочонок'),
      'shield',
      say(
        'Borin stands before his friends, and nothing gets past him.',
        'Борин встаёт перед друзьями, и мимо него не пройдёт никто.',
      ),
    ],
    [say('Beard of Iron', 'Железная борода'), 'helmet', 'Less of every blow arrives.'],
    [
      say('Hammer Time', 'Время молота'),
      'hammer',
      say(
        'He knocks the nearest enemy off their feet, and they see stars.',
        'Он сбивает врага с ног, и у того искры из глаз.',
      ),
    ],
    [
      say('One for All', 'Один за всех'),
      'potion-gold',
      say('A sip for everybody heals a little.', 'По глотку каждому: немного лечит.'),
    ],
  ],
  1004: [
    [
      say('Page 394', 'Страница 394'),
      'book',
      say('Velia reads aloud, and water answers.', 'Велия читает вслух, и ей отвечает вода.'),
    ],
    [
      say('Cold Chapter', 'Холодная глава'),
      'crystal-blue',
      say(
        'A cold spark runs from enemy to enemy. They move as if in deep snow.',
        'Холодная искра бежит от врага к врагу. Они бредут, как по снегу.',
      ),
    ],
    [
      say('Margin Notes', 'Заметки на полях'),
      'scroll',
      say('Her next spell is stronger than the last.', 'Каждое новое заклинание сильнее прежнего.'),
    ],
    [
      say('The Book Reads Back', 'Книга читает в ответ'),
      'moon',
      say('Whoever hits her loses some of their rage.', 'Кто её ударит, растеряет часть ярости.'),
    ],
  ],
  1005: [
    [
      say('Red Scarf', 'Красный шарф'),
      'cloak-red',
      say('Kaito throws a blade at the weakest enemy.', 'Кайто мечет клинок в самого слабого врага.'),
    ],
    [
      say('Thousand Needles', 'Тысяча игл'),
      'shard-violet',
      say(
        'Blades gather behind him. The third sends them all at the strongest enemy.',
        'За его спиной собираются клинки. С третьим все летят в сильнейшего врага.',
      ),
    ],
    [say('Gone', 'Исчез'), 'moon', say('For a moment nobody can find him.', 'На миг его никому не найти.')],
    [
      say('Second Shadow', 'Вторая тень'),
      'swords',
      say(
        'Now and then his shadow comes loose and fights beside him.',
        'Порой его тень отделяется и бьётся рядом.',
      ),
    ],
  ],
  1006: [
    [
      say('Small Sun', 'Маленькое солнце'),
      'sun',
      say('Warm light heals the whole troop.', 'Тёплый свет лечит весь отряд.'),
    ],
    [say('Morning', 'Утро'), 'flame-gold', say('Bad spells melt away.', 'Злые чары тают.')],
    [
      'Noon',
      'star',
      say(
        'She hangs up a little sun. Friends in its light hit harder.',
        'Она зажигает маленькое солнце. Друзья в его свете бьют сильнее.',
      ),
    ],
    [
      say('Good Night', 'Спокойной ночи'),
      'lantern',
      say('Once in a fight, a friend who has fallen gets up again.', 'Раз за бой павший друг снова встаёт.'),
    ],
  ],
  1007: [
    [
      say('Calm Fist', 'Спокойный кулак'),
      'paw',
      say(
        'Master Bao moves one hand. The enemy moves a lot farther.',
        'Мастер Бао двигает рукой. Враг двигается куда дальше.',
      ),
    ],
    [say('First Nap', 'Первый сон'), 'leaf', say('He rests, and heals.', 'Отдыхает и лечится.')],
    [
      say('Second Nap', 'Второй сон'),
      'cloak-green',
      say('He rests again, and hardly feels what hits him.', 'Снова отдыхает и почти не замечает ударов.'),
    ],
    [
      say('Lunch', 'Обед'),
      'bread',
      say('Every blow is a small meal: a part of it heals him.', 'Каждый удар как перекус: понемногу лечит.'),
    ],
  ],
  1008: [
    [
      say('To Me!', 'Ко мне!'),
      'flag',
      say('Rowan strikes all around him, and stands firm.', 'Рован бьёт всех вокруг и стоит твёрдо.'),
    ],
    [
      say('Old Shield', 'Старый щит'),
      'shield-gold',
      say(
        'He throws it, and it bounces from head to head. It has seen worse.',
        'Он бросает щит, и тот скачет по головам. Бывало и хуже.',
      ),
    ],
    [
      say('Patrol', 'Дозор'),
      'boots',
      say('The troop starts with some rage.', 'Отряд начинает бой уже слегка сердитым.'),
    ],
    [
      say('Still Looking', 'Всё ещё ищет'),
      'map',
      say(
        'Once in a fight he only seems to fall, and gets up again.',
        'Раз за бой он падает лишь для вида и встаёт снова.',
      ),
    ],
  ],
  1009: [
    [
      say('Watering Can', 'Лейка'),
      'drop',
      say('Mirabel heals whoever needs it most.', 'Мирабель лечит того, кому это нужнее всего.'),
    ],
    [
      say('Soft Rain', 'Тихий дождь'),
      'potion-blue',
      say('The troop heals for a while.', 'Какое-то время отряд лечится.'),
    ],
    [
      say('Cloud Pillow', 'Подушка из облака'),
      'feather',
      say('The next blow lands softly.', 'Следующий удар выйдет мягким.'),
    ],
    [
      say('Everything Grows', 'Всё растёт'),
      'flower',
      say(
        'Where she has watered, a slime grows and joins the fight.',
        'Где она полила, вырастает слизень и вступает в бой.',
      ),
    ],
  ],
  1010: [
    [
      say('Whoops', 'Ой'),
      'bow',
      say('Tamsin shoots somebody. Probably an enemy.', 'Тамсин в кого-то стреляет. Вероятно, во врага.'),
    ],
    [
      say('And Again', 'И ещё раз'),
      'bow-red',
      say('Another arrow, at somebody else.', 'Ещё одна стрела, в кого-нибудь другого.'),
    ],
    [
      say('Lucky Hat', 'Счастливая шляпа'),
      'dice',
      say('More of her arrows hit where it hurts.', 'Её стрелы чаще попадают туда, где больно.'),
    ],
    [
      say('No Plan', 'Без плана'),
      'flame',
      say('She sets a trap. Even she doesn’t know which.', 'Она ставит ловушку. Какую — не знает и сама.'),
    ],
  ],
  1011: [
    [
      say('Landslide', 'Оползень'),
      'ore',
      say(
        'Old Grumm leans forward. The ground does the rest.',
        'Дед Грумм наклоняется вперёд. Остальное делает земля.',
      ),
    ],
    [
      say('Sheep Meadow', 'Овечий луг'),
      'leaf',
      say('Grass grows over his wounds.', 'Его раны зарастают травой.'),
    ],
    [
      say('Nine Hundred Years', 'Девятьсот лет'),
      'hourglass',
      say('He can’t be pushed, and for a long while not stunned.', 'Его не сдвинуть и долго не оглушить.'),
    ],
    [
      say('Hill', 'Холм'),
      'shield-green',
      say('Friends behind him take less damage.', 'Друзьям за его спиной достаётся меньше.'),
    ],
  ],
  1012: [
    [
      say('Modest Fire', 'Скромный огонь'),
      'flame',
      say('Ember breathes on everybody in front of her.', 'Искра дышит на всех, кто перед ней.'),
    ],
    [
      say('Warm Scales', 'Тёплая чешуя'),
      'armor-red',
      say('Whoever hits her burns their fingers.', 'Кто её ударит, обожжёт пальцы.'),
    ],
    [
      say('Three Coins', 'Три монеты'),
      'coin',
      say('Each fallen enemy makes her stronger.', 'С каждым поверженным врагом она сильнее.'),
    ],
    [
      say('The Button', 'Пуговица'),
      'gem-gold',
      say(
        'When half her life is gone, she thinks of it and flies into a rage.',
        'Потеряв половину здоровья, она вспоминает о пуговице и приходит в ярость.',
      ),
    ],
  ],
};

/** As in the heroes' own list. */
const all = Object.entries(skills).flatMap(([hero, own]) =>
  own.map(([name, icon, about], i) => ({
    id: Number(hero) * 10 + i + 1,
    name,
    icon,
    about,
    isMain: i === 0,
  })),
);

// The type is chosen in order: 1 for the first skill of a hero, 2 for one used in place of an
// attack, and 7 for the rest. Being first is asked before isActive, so a main skill stays 1
// whatever its fighting data says. For example, 10011 gets 1, while 10012 gets 2 only if its data
// has a special outcome. A skill without any fighting data counts as 7. q_desc holds no text but
// the skill's number, which is the q_id of its row in the next table.
rows(
  q_skill,
  all.map(({ id, name, icon, isMain }) => ({
    q_id: id,
    q_name: name,
    q_type: isMain ? 1 : isActive(id) ? 2 : 7,
    q_desc: id,
    q_icon: icon,
    q_lvUpSwicth: 1,
  })),
);
// One row for each skill, under the number that q_desc in q_skill points to, so both tables have
// to be built from the same list. The numbers are worked out once, while this module loads, and
// stay as plain text afterwards. The fighting data must be there by then, which holds because
// skillNumbers imports fightSkills itself and is loaded before this code runs.
rows(
  q_skill_desc,
  all.map(({ id, about }) => {
    // There is one text for each entry of STRENGTHS, in its order, so the order of that list is
    // the order of the levels. If its first two entries were 1 and 1.5, a skill of 130 damage
    // would read "130% damage" in first and "195% damage" at the head of later. STRENGTHS needs at
    // least one entry, or first would be undefined and be written into the text as that word.
    const [first, ...later] = STRENGTHS.map(strength => numbersOf(id, strength));
    // This exact shape, a line of words and then "Lv.1: " with the numbers, is what a sayLike
    // pattern in skillNumbers matches to put the text together in Russian. Change the mark or the
    // line break here and the pattern must change with it. The pattern's groups don't reach across
    // line breaks, so the words about a skill have to stay on a single line. It also wants
    // something after the mark.
    const whole = `${about}\nLv.1: ${first}`;
    // The first level is written twice, as the general description and as that of level 1, and
    // both carry the words about the skill. Higher levels hold the numbers alone. Since later
    // starts at the second strength, its index 0 becomes q_desc_lv2 and its index 1 q_desc_lv3.
    // The number of these columns follows the length of STRENGTHS, so a strength added there
    // brings a further column without a change here.
    return {
      q_id: id,
      q_desc: whole,
      q_desc_lv1: whole,
      ...Object.fromEntries(later.map((numbers, i) => [`q_desc_lv${i + 2}`, numbers])),
    };
  }),
);
