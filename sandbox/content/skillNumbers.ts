/*
 * Turns the fighting data of a skill into short phrases for the player, such as its damage, its
 * buffs and how often it may be used. numbersOf looks the skill up in toldSkills, partsOf collects
 * phrases from each of its outcomes at a given strength, and put writes the numbers into them. The
 * import of fightSkills is there only for what it does on loading. The phrases and the patterns
 * that join them are also registered for translation at load.
 */
import { toldSkills } from './fight/fighterRows';
import type { Buff, Outcome, Passive, Skill } from './fight/lines';
import { buffAt } from './fight/outcomeRows';
import './fightSkills';
import { say, sayLike, sayWithNumber } from './say';

// What players read of a skill's strength is written from the very lines by which it is fought.

/** Hundredths of a per cent, and how a text names them. */
const statuses: Readonly<Record<number, string>> = {
  102: say('rage taken: {0}%', 'отнимает {0}% ярости'),
  104: say('damage +{0}%', 'урон +{0}%'),
  202: say('rage +{0}%', 'ярость +{0}%'),
  308: say('dodging +{0}%', 'уклонение +{0}%'),
  309: say('critical hits +{0}%', 'критические удары +{0}%'),
  313: say('damage taken −{0}%', 'получаемый урон −{0}%'),
  320: say('heals by {0}% of the damage', 'лечит на {0}% урона'),
  323: say('defence +{0}%', 'защита +{0}%'),
  330: say('attack +{0}%', 'атака +{0}%'),
  342: say('damage of skills +{0}%', 'урон навыков +{0}%'),
  411: say('speed −{0}%', 'скорость −{0}%'),
};
/** Rage is full at 1000. */
const RAGE: readonly number[] = [102, 202];
/**
 * These count for buffs that have a base. Their value is already a per cent and is written as it
 * is, so 40 reads "40%", while the values in statuses are divided first.
 */
const ofAttack: Readonly<Record<number, string>> = {
  101: say('{0}% of the attack a second', 'урон {0}% атаки в секунду'),
  201: say('heals {0}% of the attack a second', 'лечит на {0}% атаки в секунду'),
  704: say('takes {0}% of the attack', 'поглощает урон: {0}% атаки'),
};
/** What has no strength. */
const states: Readonly<Record<number, string>> = {
  100: say('stuns', 'оглушает'),
  603: say('no stuns', 'защита от оглушения'),
  606: say('out of sight', 'скрыт от врагов'),
};
/** What the commands of a script mean to a player. Times are milliseconds. */
const commands: readonly (readonly [command: RegExp, unit: number, words: string])[] = [
  [/(?:phantom|bb)AliveTime:(\d+)/, 1000, say('stays {0} s', 'остаётся на {0} с')],
  [
    /(?:phantomHpPer|bbHpPercent|randomReliveWithHp|feignDeath:\d+\||bbHpPer):?(\d+)/,
    100,
    say('with {0}% of the life', 'здоровье {0}%'),
  ],
  [/(?:phantom|bb)AttackPercent:(\d+)/, 100, say('with {0}% of the attack', 'атака {0}%')],
];

const words = {
  damage: say('{0}% damage', '{0}% урона'),
  heal: say('heals {0}% of the attack', 'лечит на {0}% атаки'),
  every: say('every {0} s', 'раз в {0} с'),
  atMost: say('at most every {0} s', 'не чаще раза в {0} с'),
  lasts: say('for {0} s', 'на {0} с'),
  times: say('up to {0}× a fight', 'до {0} {0/раза/раз/раз} за бой'),
};
// The same with any number in place of the mark.
const all = [...Object.values(words), ...Object.values(statuses), ...Object.values(ofAttack)];
// The phrases in states are left out because they hold no number.
for (const english of [...all, ...commands.map(([, , text]) => text)]) sayWithNumber(english);
sayLike(/^(.+)\nLv\.1: (.+)$/, '$1\nУр.\u00a01: $2');
// The first group is lazy, so a longer list is cut at its first dot and the rest stays whole in
// the second group.
sayLike(/^(.+?) • (.+)$/, '$1 • $2');
// Splits a buff from its duration: "stuns for 2.5 s" gives "stuns" and "for 2.5 s".
sayLike(/^(.+) (for [\d.]+ s)$/, '$1 $2');

/**
 * Rounds to one decimal and drops a trailing zero: 12.34 is written 12.3, and 9 stays 9.
 */
const put = (text: string, value: number) => text.replace('{0}', String(Number(value.toFixed(1))));

/** Whether a hero uses the skill in place of an attack. */
export const isActive = (skillId: number): boolean => !!toldSkills.get(skillId)?.special;

/** "130% damage • every 9 s", for a skill of this strength. */
export function numbersOf(skillId: number, strength: number): string {
  const { special, byScript, passives = [] } = toldSkills.get(skillId) ?? {};
  const parts = [
    ...(special ? partsOf(special, strength) : []),
    ...(byScript ? partsOf(byScript, strength) : []),
    ...passives.flatMap(one => partsOf(one, strength)),
  ];
  // Equal phrases are told once, where they first came up. A skill that isn't in toldSkills gives
  // an empty string.
  return [...new Set(parts)].join(' • ');
}

/**
 * Calls itself for the outcomes in also, which get the same strength and must not lead back in a
 * circle.
 */
function partsOf(
  skill: Outcome & Partial<Pick<Skill & Passive, 'coolDown' | 'limit'>> & { every?: number },
  strength: number,
): string[] {
  const { damage, heal, status, buffs = [], script, also = [], every, coolDown, limit } = skill;
  // Strength scales what a skill does, never its times or its limit: 130 at strength 1.2 becomes
  // 156.
  const grown = (value: number) => Math.round(value * strength);
  const text = typeof script === 'function' ? script(grown) : '';
  return [
    damage ? put(words.damage, grown(damage)) : '',
    heal ? put(words.heal, grown(heal)) : '',
    status ? statusText(status[0], grown(status[1])) : '',
    ...commands.map(([command, unit, said]) => {
      // The script is read as text, and only the first match of each command counts.
      // "phantomAliveTime:8000" yields 8000, told as "stays 8 s".
      const value = command.exec(text)?.[1];
      return value ? put(said, Number(value) / unit) : '';
    }),
    ...buffs.map(id => buffText(buffAt(id, strength))),
    ...also.flatMap(next => partsOf(next, strength)),
    every ? put(words.every, every / 1000) : '',
    coolDown ? put(words.atMost, coolDown / 1000) : '',
    limit ? put(words.times, limit) : '',
  ].filter(Boolean);
}

/**
 * Rage is divided by 10 and the rest by 100, so 300 rage and 3000 of another status both read 30%.
 * A status without words gives nothing.
 */
const statusText = (status: number, value: number) =>
  statuses[status] ? put(statuses[status], value / (RAGE.includes(status) ? 10 : 100)) : '';

/**
 * A base picks the words about attack, a value without one those of statuses, and no value those
 * of states.
 */
function buffText({ status: [status, value = 0, base], seconds }: Buff): string {
  const effect = base
    ? put(ofAttack[status] ?? '', value)
    : value
      ? statusText(status, value)
      : (states[status] ?? '');
  return `${effect} ${put(words.lasts, seconds)}`;
}
