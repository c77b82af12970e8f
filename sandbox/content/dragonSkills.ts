/*
 * Creates the buffs and skills of the dragons while it is being imported, and exports them as a
 * main skill for each kind and a list of passive ones. Buffs come first because `buff` gives a
 * number, which is then written into the scripts and cells of the skills. Each finished skill
 * keeps the number of its `q_skills` row beside the icon, text and percentage for the player.
 * `dragons.ts` later turns that percentage into values for all levels, so the skills here are told
 * at level 1.
 */
import type { DragonKind } from './dragonKinds';
import type { Buff, Passive } from './fight/lines';
import { activeSkill, buff, passiveSkill } from './fight/outcomeRows';
import { BY_ATTACK, filled, filledBuff } from './fight/templates';
import { say } from './say';

/**
 * What the tables of dragons need to know of a skill. `percent` is the base of all its levels:
 * `dragons.ts` multiplies it by 80 + 20 × level, so 70 becomes 7000 at level 1 and 12600 at level
 * 5, in hundredths of a per cent.
 */
interface DragonSkill {
  icon: string;
  /** With "{0}" for its one value. */
  about: string;
  /** That value at level 1, in per cent. */
  percent: number;
  /** Its row of `q_skills`. */
  skill: number;
}

/**
 * Codes for the first place of a buff's `status`. The code 101 also stands as plain text in
 * `STRIKE`, so the two must stay equal.
 */
const STATUS = {
  nothing: 100,
  damage: 101,
  heal: 201,
  defenceUp: 323,
  attackUp: 330,
  slower: 411,
  shield: 704,
};
/**
 * Codes of `q_condition`, for the `when` of a passive skill. A `timed` one needs `every` as well.
 */
const WHEN = { ownDeath: 10, timed: 25, ownHurt: 47, ownBigSkill: 99 };
/**
 * Codes of `q_skill_target`, for `on`: they choose whom an outcome is done to in place of those
 * whom the action reached.
 */
const ON = { given: 1, ownTeam: 2, weakestFriend: 20 };

/**
 * Each tick is worth 10 per cent of the giver's attack, because of the third item of `status`.
 * Both `seconds` and `every` count seconds here, while the `every` of a passive skill counts
 * milliseconds.
 */
const burning = buff({
  name: say('Dragon fire', 'Драконье пламя'),
  about: say('Loses life every second.', 'Теряет здоровье каждую секунду.'),
  icon: 'flame',
  harmful: true,
  seconds: 4,
  every: 1,
  status: [STATUS.damage, 10, 'attack'],
  effect: ['buff_burning', 'body'],
});
/**
 * The status itself does nothing: it is `holds` that stops the victim, and `seconds` that says for
 * how long.
 */
const frozen = buff({
  name: say('Frozen', 'Заморозка'),
  about: say('Sees stars and does nothing.', 'Звёздочки перед глазами, и ни с места.'),
  icon: 'crystal-blue',
  harmful: true,
  seconds: 1.5,
  holds: 'stun',
  status: [STATUS.nothing],
  effect: ['buff_frost', 'ground'],
});
/**
 * The 5000 is a fixed value, since no 'attack' follows it. There is no `holds`, so the victim is
 * slowed but can still act.
 */
const tangled = buff({
  name: say('Tangled', 'Путы'),
  about: say('Moves as if in deep snow.', 'Бредёт, как по глубокому снегу.'),
  icon: 'leaf',
  harmful: true,
  seconds: 4,
  status: [STATUS.slower, 5000],
  effect: ['buff_frost', 'ground'],
});

/**
 * The same hold as `frozen` for a third of its time, 0.5 seconds against 1.5, with a look of its
 * own.
 */
const dazzled = buff({
  name: say('Dazzled', 'Ошеломление'),
  about: say('Sees stars and does nothing.', 'Звёздочки перед глазами, и ни с места.'),
  icon: 'star',
  harmful: true,
  seconds: 0.5,
  holds: 'stun',
  status: [STATUS.nothing],
  effect: ['buff_stun', 'head'],
});

/**
 * Helpful buffs are made here, so `harmful` stays unset. `Pick` lets a caller pass just the three
 * cells that differ, and a wrong one such as `holds` won't compile.
 */
const blessing = (
  name: string,
  about: string,
  icon: string,
  rest: Pick<Buff, 'seconds' | 'status' | 'effect'>,
) => buff({ name, about, icon, ...rest });
const hitsHarder = say('Hits harder.', 'Бьёт сильнее.');
/**
 * Every buff from here has the same fixed 1000, whatever percentage its skill promises. That
 * percentage stands in the `DragonSkill` and has to be changed there.
 */
const might = (name: string, seconds: number) =>
  blessing(name, hitsHarder, 'sword', {
    seconds,
    status: [STATUS.attackUp, 1000],
    effect: ['buff_strength', 'ground'],
  });
/**
 * The shield's size follows the giver's attack, here 100 per cent of it, and it lasts 6 seconds at
 * most. The percentage that players read comes from the skill that gives it.
 */
const ward = (name: string) =>
  blessing(name, say('Takes the next blows.', 'Принимает удары на себя.'), 'shield', {
    seconds: 6,
    status: [STATUS.shield, 100, 'attack'],
    effect: ['buff_shield', 'body'],
  });

const UNDER_ITS_FLIGHT = 'collectTargetRectangle:60|120';
/**
 * Commands are separated by commas. The one that collects the targets stands first, then comes the
 * damage, and the main skills append what else befalls those who were struck.
 */
const STRIKE = `${UNDER_ITS_FLIGHT},doStatusWithTarget:101`;

/**
 * Adds the braces that a script needs, so `commands` must come without them. `percent` is not
 * written into the script: it goes into the result alone, for the tables of levels.
 */
const scripted = (icon: string, about: string, percent: number, commands: string): DragonSkill => ({
  icon,
  about,
  percent,
  skill: filled(activeSkill({ script: `{${commands}}`, row: BY_ATTACK }), { q_fixed_index: 1 }),
});

/**
 * Made ahead of the skill because its number is needed there twice, in `buffs` and in
 * `q_buff_template_ids`, and both must name the same buff. The 8 seconds are also written out in
 * the skill's text, so they change together.
 */
const amethystGlow = filledBuff(might(say('Amethyst glow', 'Сияние аметиста'), 8), 1);
const goldenScales = filledBuff(ward(say('Golden scales', 'Золотая чешуя')), 1);

/**
 * The `Record` type makes a new kind fail to compile until it has a skill here. In scripts the
 * numbers of buffs are joined by bars and their places matter, so they can't be reordered freely.
 * Amethyst, gold and pearl need no script: they act on the own team through a buff or healing.
 * Pearl tells its 130 twice, as `heal` and as `percent`.
 */
export const mainSkills: Readonly<Record<DragonKind, DragonSkill>> = {
  fire: scripted(
    'flame',
    say(
      'Hits all enemies with {0} of its attack and sets them on fire.',
      'Наносит всем врагам урон в {0} атаки и поджигает их.',
    ),
    100,
    `${STRIKE},useBuffToList:${burning}`,
  ),
  frost: scripted(
    'crystal-blue',
    say(
      'Hits all enemies with {0} of its attack and freezes them.',
      'Наносит всем врагам урон в {0} атаки и замораживает их.',
    ),
    70,
    `${STRIKE},useBuffToList:${frozen}`,
  ),
  moss: scripted(
    'leaf',
    say(
      'Hits all enemies with {0} of its attack and slows them.',
      'Наносит всем врагам урон в {0} атаки и замедляет их.',
    ),
    90,
    `${STRIKE},useBuffToList:${tangled}`,
  ),
  storm: scripted(
    'star',
    say(
      'Lightning of {0} leaps through the three strongest enemies.',
      'Молния наносит трём сильнейшим врагам урон в {0} атаки.',
    ),
    180,
    `compositeLong4:10000|2000|${dazzled}|${tangled}|${frozen}|${burning}`,
  ),
  amethyst: {
    icon: 'gem',
    about: say(
      "Raises the troop's attack by {0} for 8 seconds.",
      'На 8 секунд повышает атаку отряда на {0}.',
    ),
    percent: 25,
    skill: filled(activeSkill({ buffs: [amethystGlow], on: ON.ownTeam }), {
      q_buff_template_ids: String(amethystGlow),
    }),
  },
  night: scripted(
    'moon',
    say(
      'Hits all enemies with {0} of its attack and devours the dying.',
      'Наносит всем врагам урон в {0} атаки и добивает слабых.',
    ),
    80,
    `${STRIKE},compositeLong2:1000|${tangled}|${dazzled}|${frozen}`,
  ),
  gold: {
    icon: 'shield',
    about: say('Shields the troop with {0} of its attack.', 'Даёт отряду щит в {0} атаки.'),
    percent: 150,
    skill: filled(activeSkill({ buffs: [goldenScales], on: ON.ownTeam }), {
      q_buff_template_ids: String(goldenScales),
    }),
  },
  pearl: {
    icon: 'drop',
    about: say('Heals the troop by {0} of its attack.', 'Лечит отряд на {0} атаки.'),
    percent: 130,
    skill: filled(activeSkill({ heal: 130, on: ON.ownTeam }), { q_fixed_index: 1 }),
  },
};

/**
 * Takes the number of a buff that hasn't been through `filledBuff` yet, since that happens here.
 * The same number goes into `buffs` and `q_buff_template_ids`. As `buffs` comes after the spread,
 * it would replace any that `passive` brought along.
 */
const givesBuff = (id: number, passive: Passive) =>
  filled(passiveSkill({ ...passive, buffs: [filledBuff(id, 1)] }), { q_buff_template_ids: String(id) });

/**
 * Doesn't go through `givesBuff`, because the number of this buff is written into a script instead
 * of `buffs`. It lasts a single second, unlike the other buffs of might with 5 or 8.
 */
const inTheCircle = filledBuff(might(say('Amethyst circle', 'Аметистовый круг'), 1), 1);

/** Each dragon has two of them. */
export const passiveSkills: readonly DragonSkill[] = [
  {
    icon: 'heart',
    about: say(
      'Every 6 seconds heals the weakest hero by {0} of its attack.',
      'Раз в 6 секунд лечит слабейшего на {0} атаки.',
    ),
    percent: 25,
    skill: filled(passiveSkill({ when: WHEN.timed, every: 6000, heal: 25, on: ON.weakestFriend }), {
      q_fixed_index: 1,
    }),
  },
  {
    icon: 'sword',
    about: say(
      'A hero who uses his big skill gains {0} attack.',
      'Главный навык повышает атаку героя на {0}.',
    ),
    percent: 8,
    skill: givesBuff(might(say("Dragon's pride", 'Гордость дракона'), 5), {
      when: WHEN.ownBigSkill,
      on: ON.given,
    }),
  },
  {
    icon: 'shield',
    about: say(
      'Twice shields a wounded hero with {0} of its attack.',
      'Дважды даёт раненому щит в {0} атаки.',
    ),
    percent: 40,
    skill: givesBuff(ward(say("Dragon's wing", 'Крыло дракона')), {
      when: WHEN.ownHurt,
      on: ON.given,
      limit: 2,
    }),
  },
  {
    icon: 'horn',
    about: say(
      'When a hero falls, the troop gains {0} attack.',
      'Когда герой падает, атака отряда растёт на {0}.',
    ),
    percent: 10,
    skill: givesBuff(might(say("Dragon's wrath", 'Гнев дракона'), 8), {
      when: WHEN.ownDeath,
      on: ON.ownTeam,
    }),
  },
  {
    icon: 'gem',
    about: say(
      "A hero's big skill leaves a circle in which the troop gains {0} attack.",
      'Главный навык оставляет круг, где атака отряда выше на {0}.',
    ),
    percent: 6,
    skill: filled(
      passiveSkill({ when: WHEN.ownBigSkill, script: `{compositeLong1:${inTheCircle}}`, limit: 2 }),
      { q_buff_template_ids: String(inTheCircle) },
    ),
  },
];
