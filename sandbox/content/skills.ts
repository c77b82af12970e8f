import { q_skill_desc } from '../../src/data/config/modeTextTables';
import { q_skill } from '../../src/data/config/skillTables';
import { rows } from './content';
import { say } from './say';

type Skill = readonly [name: string, icon: string, about: string];

/** The four skills of each hero: what he does with his whole strength, then what he learns with breakthroughs. */
const skills: Readonly<Record<number, readonly Skill[]>> = {
  1001: [
    ['Big Swing', 'sword', 'Ardan swings the big sword once around. Everybody near him takes a hit.'],
    ['Bigger Swing', 'swords', 'The same again, with his eyes open.'],
    ['Pond Luck', 'drop', 'The sword remembers the pond: now and then a blow slides off him.'],
    ['Not Without Me', 'flame', 'When a friend falls, Ardan hits harder.'],
  ],
  1002: [
    ['Apple Shot', 'apple', 'Fenna hits whoever stands farthest away.'],
    ['Fox Step', 'paw', 'She is somewhere else already.'],
    ['Green Rain', 'leaf', 'Arrows fall on all enemies.'],
    ['Two Hundred Steps', 'bow', 'The farther the enemy, the deeper the arrow.'],
  ],
  1003: [
    ['Last Keg', 'shield', 'Borin stands before his friends, and nothing gets past him.'],
    ['Beard of Iron', 'helmet', 'Less of every blow arrives.'],
    [
      'Hammer Time',
      'hammer',
      say(
        'He knocks the nearest enemy off their feet, and they see stars.',
        'Он сбивает врага с ног, и тот видит звёзды.',
      ),
    ],
    ['One for All', 'potion-gold', 'A sip for everybody heals a little.'],
  ],
  1004: [
    ['Page 394', 'book', 'Velia reads aloud, and water answers.'],
    [
      'Cold Chapter',
      'crystal-blue',
      say(
        'A cold spark runs from enemy to enemy. They move as if in deep snow.',
        'Холодная искра бежит от врага к врагу. Они бредут, как по снегу.',
      ),
    ],
    ['Margin Notes', 'scroll', 'Her next spell is stronger than the last.'],
    ['The Book Reads Back', 'moon', 'Whoever hits her loses some of their rage.'],
  ],
  1005: [
    [
      'Red Scarf',
      'cloak-red',
      say('Kaito throws a blade at the weakest enemy.', 'Кайто мечет клинок в самого слабого врага.'),
    ],
    [
      'Thousand Needles',
      'shard-violet',
      say(
        'Blades gather behind him. The third sends them all at the strongest enemy.',
        'За его спиной собираются клинки. С третьим все летят в сильнейшего врага.',
      ),
    ],
    ['Gone', 'moon', 'For a moment nobody can find him.'],
    [
      'Second Shadow',
      'swords',
      say(
        'Now and then his shadow comes loose and fights beside him.',
        'Порой его тень отделяется и бьётся рядом.',
      ),
    ],
  ],
  1006: [
    ['Small Sun', 'sun', 'Warm light heals the whole troop.'],
    ['Morning', 'flame-gold', 'Bad spells melt away.'],
    [
      'Noon',
      'star',
      say(
        'She hangs up a little sun. Friends in its light hit harder.',
        'Она вешает маленькое солнце. Друзья в его свете бьют сильнее.',
      ),
    ],
    [
      'Good Night',
      'lantern',
      say('Once in a fight, a friend who has fallen gets up again.', 'Раз за бой павший друг снова встаёт.'),
    ],
  ],
  1007: [
    ['Calm Fist', 'paw', 'Master Bao moves one hand. The enemy moves a lot farther.'],
    ['First Nap', 'leaf', 'He rests, and heals.'],
    ['Second Nap', 'cloak-green', 'He rests again, and hardly feels what hits him.'],
    [
      'Lunch',
      'bread',
      say('Every blow is a small meal: a part of it heals him.', 'Каждый удар как перекус: его часть лечит.'),
    ],
  ],
  1008: [
    [
      'To Me!',
      'flag',
      say('Rowan strikes all around him, and stands firm.', 'Роуэн бьёт всех вокруг и стоит твёрдо.'),
    ],
    [
      'Old Shield',
      'shield-gold',
      say(
        'He throws it, and it bounces from head to head. It has seen worse.',
        'Он бросает щит, и тот скачет по головам. Бывало и хуже.',
      ),
    ],
    ['Patrol', 'boots', 'The troop starts with some rage.'],
    [
      'Still Looking',
      'map',
      say(
        'Once in a fight he only seems to fall, and gets up again.',
        'Раз за бой он падает лишь для вида и встаёт снова.',
      ),
    ],
  ],
  1009: [
    ['Watering Can', 'drop', 'Mirabel heals whoever needs it most.'],
    ['Soft Rain', 'potion-blue', 'The troop heals for a while.'],
    ['Cloud Pillow', 'feather', 'The next blow lands softly.'],
    [
      'Everything Grows',
      'flower',
      say(
        'Where she has watered, a slime grows and joins the fight.',
        'Где она полила, вырастает слизень и вступает в бой.',
      ),
    ],
  ],
  1010: [
    ['Whoops', 'bow', 'Tamsin shoots somebody. Probably an enemy.'],
    ['And Again', 'bow-red', 'Another arrow, at somebody else.'],
    ['Lucky Hat', 'dice', 'More of her arrows hit where it hurts.'],
    [
      'No Plan',
      'flame',
      say('She sets a trap. Even she doesn’t know which.', 'Она ставит ловушку. Какую, не знает и сама.'),
    ],
  ],
  1011: [
    ['Landslide', 'ore', 'Old Grumm leans forward. The ground does the rest.'],
    ['Sheep Meadow', 'leaf', 'Grass grows over his wounds.'],
    [
      'Nine Hundred Years',
      'hourglass',
      say('He can’t be pushed, and for a long while not stunned.', 'Его не сдвинуть, и долго не оглушить.'),
    ],
    ['Hill', 'shield-green', 'Friends behind him take less damage.'],
  ],
  1012: [
    ['Modest Fire', 'flame', 'Ember breathes on everybody in front of her.'],
    ['Warm Scales', 'armor-red', 'Whoever hits her burns their fingers.'],
    ['Three Coins', 'coin', 'Each fallen enemy makes her stronger.'],
    [
      'The Button',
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

rows(
  q_skill,
  all.map(({ id, name, icon, isMain }) => ({
    q_id: id,
    q_name: name,
    q_type: isMain ? 1 : 2,
    q_desc: id,
    q_icon: icon,
    q_lvUpSwicth: 1,
  })),
);
rows(
  q_skill_desc,
  all.map(({ id, about }) => ({
    q_id: id,
    q_desc: about,
    q_desc_lv1: about,
    q_desc_lv2: say('It works a fifth better.', 'Действует на пятую часть сильнее.'),
    q_desc_lv3: say('It works half again as well.', 'Действует в полтора раза сильнее.'),
  })),
);
