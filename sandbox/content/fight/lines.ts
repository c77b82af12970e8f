import type { q_buffs, q_skills } from '../../../src/data/config/skillTables';
import type { Row } from '../../../src/data/config/table';
import type { EmitterType, TotemPlace } from '../../../src/fight/missiles/rows';

// How skills are told in `fightSkills.ts`. Lengths are units of the scene, in which a hero is about 5 tall; times are
// milliseconds; effects are named as in `models/effects.ts`.

/** What a skill does to whom it has reached. Without damage, healing, buffs, script or status it does nothing. */
export interface Outcome {
  /** Per cent of a plain blow. */
  damage?: number;
  /** Per cent of the caster's attack. */
  heal?: number;
  /** As `buff` gives them. */
  buffs?: readonly number[];
  /** Commands, such as "{bbModelID:107,makeBB:1}"; or what writes them, given what raises a value to its level. */
  script?: string | ((grown: (value: number) => number) => string);
  /** Any other status, with a fixed value. */
  status?: readonly [id: number, value: number];
  /** Whom it is done to instead: a code of `q_skill_target`. */
  on?: number;
  /** Per cent. */
  chance?: number;
  /** What follows on the same target. */
  also?: readonly Outcome[];
  /** Cells that have no word here. */
  row?: Partial<Row<typeof q_skills>>;
}

export type Area = (
  | { circle: number; ahead?: number }
  | { sector: number; degrees: number }
  | { lane: number; width: number }
  | { all: true }
) & {
  friends?: true;
  /** No more than so many. */
  most?: number;
};

export interface Shot {
  effect: string;
  /** Without one: a bullet at the target. */
  by?: EmitterType;
  /** Units a second. */
  speed?: number;
  /** Items, or links of a chain. */
  amount?: number;
  /** Hits of one item. */
  hits?: number;
  /** Of those that fly straight or wander. */
  distance?: number;
  /** Degrees between straight ones. */
  spread?: number;
  /** How near it must come. */
  radius?: number;
  /** Until an item starts, and until a skill's selection is shot at. */
  delay?: number;
  emitterDelay?: number;
  /** It strikes the circle around it in place of one fighter. */
  blast?: Area;
}

export interface Totem {
  effect: string;
  at: TotemPlace;
  lasts: number;
  /** For one in front of the caster. */
  ahead?: number;
  /** For those on each enemy: how many beyond the skill's level. */
  more?: number;
  /** By which other skills find it. */
  index?: number;
  /** It strikes the circle around it: so often, or once as it goes. */
  blast?: Area;
  every?: number;
  endEffect?: string;
}

/** How an action reaches others, and how that looks. Without area, shot or totem it strikes the caster's target. */
export interface Action {
  /** "self" is for outcomes that choose their targets themselves. */
  area?: Area | 'self';
  shot?: Shot;
  /** Of several, one is drawn. */
  totem?: Totem | readonly Totem[];
  /** On the caster as he strikes. */
  effect?: string;
  /** On each who is hit. */
  hitEffect?: string;
  /** Those who are hit stagger back by so much, or are thrown up. */
  knock?: number | 'up';
  sound?: string;
  shake?: true;
}

export type Skill = Action & Outcome;

/** An outcome that waits for a `q_condition`; without one it counts from the start. */
export interface Passive extends Outcome {
  when?: number;
  /** For those that come by the clock. */
  every?: number;
  coolDown?: number;
  /** Uses in a fight. */
  limit?: number;
  /** Whose death or last hit point it waits for: its `q_condition_target`. */
  whose?: number;
  /** A condition, such as "{self.hp/self.hpMax<0.5}". */
  only?: string;
}

/** One of the skills that a hero learns with his breakthroughs. */
export interface Learnt {
  passives?: readonly Passive[];
  /** It takes the place of an attack, every so many milliseconds; without them, when a script says so. */
  special?: Skill & { every?: number };
  /** What its script does by rows of its own. Only the texts for players read it. */
  byScript?: Outcome;
}

export interface Fighter {
  /** The gap over which he attacks. */
  reach: number;
  attack: Action;
  /** His first skill. Like those that he learns it has three levels, and is told here as it is at the first. */
  big: Skill;
  learnt: readonly [second: Learnt, third: Learnt, fourth: Learnt];
  /** What he has from the start, and what never grows. */
  passives?: readonly Passive[];
}

export interface Buff {
  /** It floats up, and names the buff in the panel. */
  name: string;
  about: string;
  icon: string;
  seconds: number;
  /** With a fixed value, or with per cent of the giver's attack. */
  status: readonly [id: number, value?: number, of?: 'attack'];
  harmful?: true;
  /** Seconds after which it acts again. */
  every?: number;
  holds?: 'sleep' | 'stun';
  stacks?: number;
  effect?: readonly [name: string, where: 'ground' | 'head' | 'body'];
  row?: Partial<Row<typeof q_buffs>>;
}
