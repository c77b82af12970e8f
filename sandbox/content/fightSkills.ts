import { EmitterType } from '../../src/fight/missiles/rows';
import { fighter } from './fight/fighterRows';
import type { Action, Fighter, Passive } from './fight/lines';
import { buffs } from './fightBuffs';

// How each hero fights; monsters fight as the hero that they stand for. `fight/lines.ts` has the words.

/** Codes of `q_skill_target`. */
const THE_CASTER = 3;
const NEEDIEST_FRIEND = 40;

const STATUS = { hit: 307, critRate: 309, critDamage: 324 };

/** What everybody can: hit where he aims, and now and then where it hurts. */
const training: readonly Passive[] = [
  { status: [STATUS.hit, 9500] },
  { status: [STATUS.critRate, 1500] },
  { status: [STATUS.critDamage, 15000] },
];

type Manner = Pick<Fighter, 'reach' | 'attack' | 'passives'>;
const melee = (effect: string): Manner => ({
  reach: 3,
  attack: { effect, sound: 'blow' },
  passives: training,
});
const ranged = (effect: string): Manner => ({
  reach: 20,
  attack: { shot: { effect }, sound: 'shot' },
  passives: training,
});

const thunder: Action = { sound: 'thunder', shake: true };
const blessing: Action = { effect: 'skill_heal', hitEffect: 'skill_heal', sound: 'blessing' };

fighter(1001, {
  ...melee('skill_cut'),
  big: { ...thunder, effect: 'skill_blast', area: { circle: 10 }, damage: 220 },
});
fighter(1002, {
  ...ranged('skill_arrow'),
  big: {
    shot: { effect: 'skill_sun', by: EmitterType.Farthest },
    hitEffect: 'skill_hit',
    sound: 'shot',
    damage: 380,
  },
});
fighter(1003, {
  ...melee('skill_smash'),
  big: {
    effect: 'skill_smash',
    hitEffect: 'skill_hit',
    sound: 'blessing',
    area: { all: true, friends: true },
    buffs: [buffs.shield],
  },
});
fighter(1004, {
  ...ranged('skill_bolt'),
  big: {
    ...thunder,
    hitEffect: 'skill_frost',
    area: { all: true },
    damage: 140,
    also: [{ buffs: [buffs.frost] }],
  },
});
fighter(1005, {
  ...melee('skill_cut2'),
  big: {
    shot: { effect: 'skill_bolt', by: EmitterType.LowestHpShare, speed: 70 },
    effect: 'skill_cut2',
    hitEffect: 'skill_hit',
    sound: 'blow',
    damage: 400,
  },
});
fighter(1006, {
  ...ranged('skill_sun'),
  big: { ...blessing, area: { all: true, friends: true }, heal: 250 },
});
fighter(1007, {
  ...melee('skill_smash'),
  big: { ...thunder, effect: 'skill_smash', hitEffect: 'skill_hit', knock: 8, damage: 360 },
});
fighter(1008, {
  ...melee('skill_cut'),
  big: {
    ...thunder,
    effect: 'skill_cut2',
    area: { circle: 10 },
    damage: 160,
    also: [{ buffs: [buffs.armour], on: THE_CASTER }],
  },
});
fighter(1009, {
  ...ranged('skill_bolt'),
  big: { ...blessing, area: 'self', heal: 450, on: NEEDIEST_FRIEND },
});
fighter(1010, {
  ...ranged('skill_arrow'),
  big: {
    shot: { effect: 'skill_sun', by: EmitterType.RandomTarget, amount: 3 },
    hitEffect: 'skill_hit',
    sound: 'shot',
    damage: 140,
  },
});
fighter(1011, {
  ...melee('skill_smash'),
  big: {
    ...thunder,
    effect: 'skill_smash',
    hitEffect: 'skill_hit',
    area: { lane: 24, width: 10 },
    damage: 220,
  },
});
fighter(1012, {
  ...ranged('skill_sun'),
  reach: 12,
  big: {
    ...thunder,
    effect: 'skill_dragonFire',
    area: { sector: 22, degrees: 90 },
    damage: 180,
    also: [{ buffs: [buffs.burning] }],
  },
});
