import { q_ani_time, q_godskill, q_skill_display } from '../../../src/data/config/skillTables';
import { figures } from '../../models/figures';
import { blowTime, type Motion, motionsOf } from '../../models/motions';
import { rows } from '../content';
import { heroes, skillIdsOf } from '../heroes';
import { withMonsters } from '../monsterKinds';
import { actionEvents } from './actionRows';
import type { Action, Fighter, Learnt } from './lines';
import { activeSkill, passiveSkill } from './outcomeRows';

/** Actions by the number in their clip's name. */
const COMBO = [100, 101, 102];
const STRONG_COMBO = [110, 111, 112];
const SPECIALS = [201, 202, 203];
const BIG = 105;
const BY_THE_CLOCK = 25;
/** `q_cpu_type` by the length of the combo. */
const CPU_TYPES = [2, 3, 1];
/** The numbers under which a model's reach is kept: for its attack and for its big skill. */
const REACHES = [101, 5];

/** The share of an attack after which the next action may cut in, and the milliseconds of rest after a combo. */
const LOCKED = 0.7;
const REST = 700;

/** What each skill of a hero does, by the skill's id. */
export const toldSkills = new Map<number, Learnt>();

/**
 * Gives a hero his rows in all tables of fights, and the same to the monsters that fight as he does. Their times are
 * those of his model's clips.
 */
export function fighter(heroId: number, { reach, attack, big, learnt, passives = [] }: Fighter) {
  const [first, ...others] = skillIdsOf(heroId);
  toldSkills.set(first, { special: big });
  for (const [i, skill] of learnt.entries()) toldSkills.set(others[i], skill);
  const specials = learnt.flatMap(({ special }, i) => (special ? { ...special, growsWith: others[i] } : []));
  const passiveIds = [
    ...passives.map(passive => passiveSkill(passive)),
    ...learnt.flatMap((skill, i) => skill.passives?.map(passive => passiveSkill(passive, others[i])) ?? []),
    ...specials.flatMap(({ every, growsWith }, i) =>
      every ? passiveSkill({ when: BY_THE_CLOCK, every, script: `{useOnceSp${i + 1}}` }, growsWith) : [],
    ),
  ];
  const { style = 'swing', motions = motionsOf(style) } =
    figures[heroes.find(({ id }) => id === heroId)!.model];
  const clip = (action: number): Motion | undefined => motions[`atk${action}`];
  const combo = COMBO.filter(clip);
  const shaft: (readonly [number, Action])[] = [
    ...[...combo, ...STRONG_COMBO.filter(clip)].map(action => [action, attack] as const),
    [BIG, big],
    ...specials.map((special, i) => [SPECIALS[i], special] as const),
  ];

  const skills = [
    activeSkill(big, first),
    ...specials.map(special => activeSkill(special, special.growsWith)),
  ];
  const [q_big_skill, q_sp_skill1 = 0, q_sp_skill2 = 0, q_sp_skill3 = 0] = skills;
  const shots = [big, ...specials].map(({ shot }, i) => Array<number>(shot?.amount ?? 0).fill(skills[i]));
  const linkSkills = shots.find(same => same.length) ?? [];
  rows(
    q_godskill,
    withMonsters({
      q_id: heroId,
      q_show_skillId: heroId,
      q_cpu_type: CPU_TYPES[combo.length - 1],
      q_animation_shaft: shaft
        .map(
          ([number, action]) => `${number},${actionEvents(action, blowTime(clip(number)!), number === BIG)}`,
        )
        .join(';'),
      q_big_skill,
      q_sp_skill1,
      q_sp_skill2,
      q_sp_skill3,
      q_passive_skill: passiveIds.join(';'),
      q_chain_skill: linkSkills.map((skill, i) => `${i + 1},${skill}`).join(';'),
    }),
  );
  rows(
    q_skill_display,
    REACHES.map(number => ({ q_id: 1000 * heroId + number, q_use_range: reach })),
  );
  rows(q_ani_time, withMonsters({ q_id: heroId, ...timesOf(motions) }));
}

function timesOf(motions: Readonly<Record<string, Motion>>): Record<string, number> {
  const length = (clip: string) => Math.round(1000 * (motions[clip] ?? motions.atk100).duration);
  const times: Record<string, number> = { q_strike: length('strike'), q_strikeup: length('strikeup') };
  const add = (column: string, action: number, isInCombo: boolean) => {
    const ms = length(`atk${action}`);
    times[column] = ms;
    times[`${column}_interval`] = ms + REST;
    if (isInCombo) times[`${column}_lock`] = Math.round(ms * LOCKED);
  };
  for (const i of [0, 1, 2]) {
    add(`q_atk${i + 1}`, COMBO[i], true);
    add(`q_spatk${i + 1}`, STRONG_COMBO[i], true);
    add(`q_sp${i + 1}`, SPECIALS[i], false);
  }
  add('q_skill3', BIG, false);
  return times;
}
