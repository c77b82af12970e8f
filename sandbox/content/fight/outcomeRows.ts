/*
 * Turns told outcomes and buffs into rows of the skill and buff tables, and gives back the ids
 * under which they were written. For each level, `atStrength` scales an outcome, `mainEffect`
 * reduces it to one main effect, and `cellsOf` adds target and chance, writing a row of its own
 * for each outcome in `also`. `toldBuffs` keeps what each buff was told as, so that a skill of a
 * higher level can ask for a stronger copy by id. Such a copy is written on first demand and
 * shared afterwards.
 */
import { q_buffinfo, q_buffs, q_skills } from '../../../src/data/config/skillTables';
import type { Row } from '../../../src/data/config/table';
import { addRow } from './addRow';
import type { Buff, Outcome, Passive } from './lines';

type SkillCells = Partial<Row<typeof q_skills>>;

const FIRST_SKILL = 700_001;
const FIRST_BUFF = 710_001;
const FIRST_BUFF_INFO = 720_001;

const PERCENT = 100;
const STATUS = { nothing: 100, damage: 101, heal: 201, addBuffs: 706, script: 901 };
const KIND = { active: 1, passive: 2, withActive: 3, withPassive: 4 };
/** The condition of a skill that comes with another. */
const WITH_ITS_SKILL = 16;
const WHO_WAS_REACHED = 1;
const THE_CASTER = 3;
const BASE = { blow: 1, attack: 2 };

const fixed = (q_fixed: number) => ({ q_effectFormula: 1, q_fixed });
/**
 * Percent goes in and hundredths of a percent come out: a damage of 220 is stored as 22000.
 */
const shareOf = (q_valueType: number, percent: number) => ({
  q_effectFormula: 2,
  q_valueObject: 1,
  q_valueType,
  q_fixed: percent * PERCENT,
});

/** How strong a skill is at each of its levels. */
export const STRENGTHS = [1, 1.2, 1.5];

/** The rows of a skill that an action carries out. With the id of a hero's skill it has that one's levels. */
export const activeSkill = (outcome: Outcome, growsWith = 0) => addLevels(activeLevels(outcome, growsWith));

export const activeLevels = (outcome: Outcome, growsWith: number) =>
  levelsOf(outcome, { q_type: KIND.active }, KIND.withActive, growsWith);

export function passiveSkill(passive: Passive, growsWith = 0): number {
  const { when = 0, every = 0, coolDown = 0, limit = 0, whose = 0, only = '' } = passive;
  const cells = {
    q_type: KIND.passive,
    q_condition: String(when),
    q_condition_target: String(whose),
    q_if: only,
    q_ratio: every,
    q_cd: coolDown,
    q_limit: String(limit),
  };
  // A passive without `on` lands on its owner. That default is for the passive alone: outcomes in
  // its `also` still fall back to whoever was reached.
  return addLevels(levelsOf({ on: THE_CASTER, ...passive }, cells, KIND.withPassive, growsWith));
}

/** Gives the id of the first level, which the others follow without a gap. */
const addLevels = (levels: readonly SkillCells[]) =>
  levels.map(level => addRow(q_skills, FIRST_SKILL, level))[0];

/**
 * All levels are worked out before `addLevels` writes the first, so follower rows added on the way
 * cannot come between them and break their run of ids. Without a skill to grow with there is one
 * level, at strength 1.
 */
const levelsOf = (
  outcome: Outcome,
  cells: SkillCells,
  followersKind: number,
  q_growSID: number,
): SkillCells[] =>
  (q_growSID ? STRENGTHS : [1]).map(strength => ({
    ...cells,
    q_growSID,
    ...cellsOf(outcome, followersKind, strength),
  }));

function cellsOf(outcome: Outcome, followersKind: number, strength: number): SkillCells {
  const { on = WHO_WAS_REACHED, chance = 100, also = [], row } = outcome;
  const followers = also.map(next =>
    addRow(q_skills, FIRST_SKILL, {
      q_type: followersKind,
      q_condition: String(WITH_ITS_SKILL),
      ...cellsOf(next, followersKind, strength),
    }),
  );
  // `row` comes last, so it can replace any cell worked out here.
  return {
    ...mainEffect(atStrength(outcome, strength)),
    q_skill_target: on,
    q_conditionP: chance * PERCENT,
    q_lowRank: followers.join(';'),
    ...row,
  };
}

function atStrength({ damage, heal, buffs, script, status }: Outcome, strength: number) {
  const grown = (value: number) => Math.round(value * strength);
  return {
    damage: damage && grown(damage),
    heal: heal && grown(heal),
    buffs: buffs?.map(id => strongerBuff(id, strength)),
    script: typeof script === 'function' ? script(grown) : script,
    status: status && [status[0], grown(status[1])],
  };
}

function mainEffect({ damage, heal, buffs, script, status }: ReturnType<typeof atStrength>): SkillCells {
  // One row holds one main effect. A value of 0 counts as absent, and a script is left out of the
  // count because it may stand beside one of the others.
  if ([damage, heal, buffs, status].filter(Boolean).length > 1)
    throw new Error('A second outcome belongs in `also`');
  const value = damage
    ? shareOf(BASE.blow, damage)
    : heal
      ? shareOf(BASE.attack, heal)
      : fixed(status?.[1] ?? 0);
  // a script's commands take the damage or healing beside it as their value
  if (script)
    return { ...value, q_main_effect: STATUS.script, q_doScript: script, q_buffIds: buffs?.join(';') ?? '' };
  if (buffs) return { q_main_effect: STATUS.addBuffs, q_buffIds: buffs.join(';') };
  return {
    ...value,
    q_main_effect: damage ? STATUS.damage : heal ? STATUS.heal : (status?.[0] ?? STATUS.nothing),
  };
}

const BUFF_TYPE = { harmful: 1000, helpful: 2000 };
const OVER_TIME = 1;
const HOLDS = { sleep: 1, stun: 2 };
const OVERLAP = { stacks: 1, replaces: 3 };
const PLACES = { ground: 1, head: 2, body: 3 };
const ON_THE_CARRIER = 2;

const toldBuffs = new Map<number, Buff>();
const strongerBuffs = new Map<string, number>();

/** The rows of a buff. Gives its id. */
export function buff(told: Buff): number {
  const id = buffRows(told);
  toldBuffs.set(id, told);
  return id;
}

/** The same buff with a higher value; one that has none lasts longer. */
function strongerBuff(id: number, strength: number): number {
  if (strength === 1) return id;
  const key = `${id} ${strength}`;
  // Skills that give the same buff at the same strength share one copy. The key needs the id that
  // `buff` gave, as copies are not entered in `toldBuffs`.
  if (!strongerBuffs.has(key)) strongerBuffs.set(key, buffRows(buffAt(id, strength)));
  return strongerBuffs.get(key)!;
}

/** What a buff is when a skill of this strength gives it. */
export function buffAt(id: number, strength: number): Buff {
  const told = toldBuffs.get(id)!;
  const [status, value, base] = told.status;
  // A frost of 5000 becomes 6000 at strength 1.2. A stun has no value, so its 2 seconds become
  // 2.4, rounded to a tenth.
  return value
    ? { ...told, status: [status, Math.round(value * strength), base] }
    : { ...told, seconds: Math.round(10 * told.seconds * strength) / 10 };
}

function buffRows({
  name,
  about,
  icon,
  seconds,
  status,
  harmful,
  every = 0,
  holds,
  stacks,
  effect,
  row,
}: Buff): number {
  const [q_main_effect, value = 0, base] = status;
  // The info row is written while these cells are gathered, so it exists before the buff that
  // points to it.
  return addRow(q_buffs, FIRST_BUFF, {
    q_type: harmful ? BUFF_TYPE.harmful : BUFF_TYPE.helpful,
    q_typeB: harmful && every ? OVER_TIME : 0,
    q_is_debuff: harmful ? 1 : 0,
    q_Tvalue: seconds,
    q_loopTime: every,
    q_main_effect,
    ...(base ? shareOf(BASE[base], value) : fixed(value)),
    q_conditionP: 100 * PERCENT,
    q_action: holds ? HOLDS[holds] : 0,
    q_overlapMode: stacks ? OVERLAP.stacks : OVERLAP.replaces,
    q_overlapMax: stacks ?? 1,
    q_triggerTarget: ON_THE_CARRIER,
    q_headicon: icon,
    q_piaozi: name,
    q_effect: effect?.[0] ?? '',
    q_effectlocation: effect ? PLACES[effect[1]] : 0,
    q_buffinfo_id: addRow(q_buffinfo, FIRST_BUFF_INFO, { q_name: name, q_buffDes: about, q_iconRes: icon }),
    ...row,
  });
}
