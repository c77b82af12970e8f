/*
 * Tells how each hero fights and hands it to `fighter` as the module loads. `melee` and `ranged`
 * give the reach, the plain attack and the shared training, after which each hero adds a big skill
 * and what he learns. `passive` and `timed` shorten the telling of skills that work by themselves,
 * and the ids in `buffs` tie skills to their buffs. At the end come rows for flying swords, which
 * need fixed ids and so are written here directly.
 */
import { q_skill_atkevent, q_skills } from '../../src/data/config/skillTables';
import { EmitterType, TotemPlace } from '../../src/fight/missiles/rows';
import { rows } from './content';
import { attackCells } from './fight/actionRows';
import { fighter } from './fight/fighterRows';
import type { Action, Fighter, Learnt, Outcome, Passive } from './fight/lines';
import { activeLevels } from './fight/outcomeRows';
import { buffs } from './fightBuffs';
import { skillIdsOf } from './heroes';

// How each hero fights; `monsterKinds.ts` says which monsters fight as he does. `fight/lines.ts` has the words, and
// `skills.ts` what players read of each skill.

/** Codes of `q_skill_target`. */
const THE_OTHER = 1;
const THE_TROOP = 2;
/**
 * Needed in the `also` of an action, where an outcome without `on` goes to those whom the action
 * reached.
 */
const THE_CASTER = 3;
const BACK_ROW = 39;
const NEEDIEST_FRIEND = 40;

/** Codes of `q_condition`, and of whose death is meant. */
const WHEN = {
  struck: 2,
  bigSkill: 8,
  death: 10,
  begin: 13,
  atNoLife: 23,
  clock: 25,
  striking: 28,
  knocked: 29,
  halfLost: 93,
};
const WHOSE = { own: 1, enemy: 4, friend: 6 };

/**
 * The values told with these codes have no base, so they are stored as they stand and grow with
 * the level: a dodge of 1000 becomes 1200, then 1500.
 */
const STATUS = {
  lessAnger: 102,
  harderBlow: 104,
  anger: 202,
  dodge: 308,
  critRate: 309,
  lessDamage: 313,
  drain: 320,
  critDamage: 324,
  attackUp: 330,
};

/** What everybody can: hit where it hurts, now and then. */
const training: readonly Passive[] = [
  { status: [STATUS.critRate, 1500] },
  { status: [STATUS.critDamage, 15000] },
];

/**
 * Several passives given together are learnt as one skill, as when hero 1002 gets an escape and
 * some dodge at once.
 */
const passive = (...passives: Passive[]): Learnt => ({ passives });
/**
 * Do not carry an `every` over from a buff. There a 1 stands for each second, while here the
 * numbers run into thousands.
 */
const timed = (every: number, outcome: Outcome) => passive({ when: WHEN.clock, every, ...outcome });

type Manner = Pick<Fighter, 'reach' | 'attack' | 'passives'>;
/**
 * Heroes spread this first, so whatever they tell after it takes its place.
 */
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

/**
 * Parts of an action that several skills share. They hold no outcome, so each skill has to add its
 * own.
 */
const thunder: Action = { sound: 'thunder', shake: true };
const blessing: Action = { effect: 'skill_heal', hitEffect: 'skill_heal', sound: 'blessing' };

fighter(1001, {
  ...melee('skill_cut'),
  big: { ...thunder, effect: 'skill_blast', area: { circle: 10 }, damage: 220 },
  learnt: [
    { special: { every: 9000, effect: 'skill_cut2', sound: 'blow', area: { circle: 8 }, damage: 130 } },
    passive({ status: [STATUS.dodge, 1000] }),
    passive({ when: WHEN.death, whose: WHOSE.friend, buffs: [buffs.strength] }),
  ],
});
// The harder blow counts only beyond a distance of 12, well inside the reach of 20, so this hero
// gains by keeping away. The script that moves him when struck works towards that.
fighter(1002, {
  ...ranged('skill_arrow'),
  big: {
    shot: { effect: 'skill_sun', by: EmitterType.Farthest },
    hitEffect: 'skill_hit',
    sound: 'shot',
    damage: 380,
  },
  learnt: [
    passive(
      { when: WHEN.struck, coolDown: 9000, script: '{flashToBestShootPos}' },
      { status: [STATUS.dodge, 500] },
    ),
    { special: { every: 11000, hitEffect: 'skill_hit', sound: 'shot', area: { all: true }, damage: 70 } },
    passive({ when: WHEN.striking, only: '{global.distanceAB>12}', status: [STATUS.harderBlow, 2000] }),
  ],
});
// The big skill gives a shield and no damage, and so shows no damage label; the test of big skills
// makes an exception for this hero. In the special the stun stands in `also`, because damage and
// buffs together in one outcome are refused.
fighter(1003, {
  ...melee('skill_smash'),
  big: {
    effect: 'skill_smash',
    hitEffect: 'skill_hit',
    sound: 'blessing',
    area: { all: true, friends: true },
    buffs: [buffs.shield],
  },
  learnt: [
    passive({ status: [STATUS.lessDamage, 1000] }),
    {
      special: {
        ...thunder,
        every: 8000,
        effect: 'skill_smash',
        knock: 'up',
        damage: 120,
        also: [{ buffs: [buffs.stun] }],
      },
    },
    timed(8000, { heal: 50, on: THE_TROOP }),
  ],
});
// Being struck would lower this hero's own anger if `on` were missing, since a passive falls back
// to its owner. `THE_OTHER` turns it on the one who struck.
fighter(1004, {
  ...ranged('skill_bolt'),
  big: {
    ...thunder,
    hitEffect: 'skill_frost',
    area: { all: true },
    damage: 140,
    also: [{ buffs: [buffs.frost] }],
  },
  learnt: [
    {
      special: {
        every: 8000,
        shot: { effect: 'skill_chain', by: EmitterType.Chain, amount: 3 },
        hitEffect: 'skill_frost',
        sound: 'shot',
        damage: 80,
        also: [{ buffs: [buffs.frost] }],
      },
    },
    passive({ when: WHEN.bigSkill, buffs: [buffs.notes] }),
    passive({ when: WHEN.struck, coolDown: 2000, on: THE_OTHER, status: [STATUS.lessAnger, 80] }),
  ],
});
/** Of each that flies. */
const KAITOS_SWORD = { damage: 70 };
// The damage of the flying swords is told once, in `KAITOS_SWORD`, and used twice: here as
// `byScript`, and at the end for the rows that the swords look up. Changing it there keeps both
// the same.
fighter(1005, {
  ...melee('skill_cut2'),
  big: {
    shot: { effect: 'skill_bolt', by: EmitterType.LowestHpShare, speed: 70 },
    effect: 'skill_cut2',
    hitEffect: 'skill_hit',
    sound: 'blow',
    damage: 400,
  },
  learnt: [
    {
      ...timed(2500, { script: '{lingfudaozhangSp1:1|3|10}' }),
      special: { area: 'self', effect: 'skill_cut2', sound: 'shot', script: '{lingfudaozhangSp1B}' },
      byScript: KAITOS_SWORD,
    },
    passive({ when: WHEN.halfLost, buffs: [buffs.gone] }),
    timed(10000, {
      // Only numbers passed through `grown` rise with the level. The phantom's share of life goes
      // from 3000 to 3600 and 4500, while its time of 7000 stays.
      script: grown =>
        `{phantomColor:1,phantomAliveTime:7000,phantomHpPer:${grown(3000)},phantomAttackPercent:${grown(5000)},makePhantom}`,
    }),
  ],
});
// The small heal stands in `also` because it goes to the troop, while the script beside it stays
// with the caster. Placed next to the script, it would become the value of the script's commands.
fighter(1006, {
  ...ranged('skill_sun'),
  big: { ...blessing, area: { all: true, friends: true }, heal: 250 },
  learnt: [
    timed(6000, { script: '{collectAllTeammate,dispelList:1}', also: [{ heal: 15, on: THE_TROOP }] }),
    {
      special: {
        every: 12000,
        sound: 'blessing',
        totem: {
          effect: 'skill_totem',
          at: TotemPlace.AmongFriends,
          lasts: 2500,
          every: 2000,
          blast: { circle: 14, friends: true },
        },
        buffs: [buffs.strength],
      },
    },
    passive({
      when: WHEN.death,
      whose: WHOSE.friend,
      only: '{self.dieTeammateCount>0}',
      limit: 1,
      // Gives 4000, 4800 and 6000, the shares that the test of the fallen friend expects.
      script: grown => `{randomReliveWithHp:${grown(4000)}}`,
    }),
  ],
});
fighter(1007, {
  ...melee('skill_smash'),
  big: { ...thunder, effect: 'skill_smash', hitEffect: 'skill_hit', knock: 8, damage: 360 },
  learnt: [
    timed(7000, { heal: 80 }),
    timed(12000, { buffs: [buffs.armour] }),
    passive({ status: [STATUS.drain, 3000] }),
  ],
});
// The armour of the big skill is meant for himself, so it names `THE_CASTER`; without that it
// would go to the enemies in the circle.
fighter(1008, {
  ...melee('skill_cut'),
  big: {
    ...thunder,
    effect: 'skill_cut2',
    area: { circle: 10 },
    damage: 160,
    also: [{ buffs: [buffs.armour], on: THE_CASTER }],
  },
  learnt: [
    {
      special: {
        every: 8000,
        shot: { effect: 'skill_sun', by: EmitterType.Bounce, hits: 4, speed: 35 },
        hitEffect: 'skill_hit',
        sound: 'shot',
        damage: 90,
      },
    },
    passive({ when: WHEN.begin, on: THE_TROOP, status: [STATUS.anger, 150] }),
    passive({
      when: WHEN.atNoLife,
      whose: WHOSE.own,
      limit: 1,
      // The 2500 stays the same at each level, and the second number grows from 3000 to 3600 and
      // 4500.
      script: grown => `{feignDeath:2500|${grown(3000)}}`,
    }),
  ],
});
// The area reaches no further than the healer himself, and `on` sends the heal to the neediest
// friend instead.
fighter(1009, {
  ...ranged('skill_bolt'),
  big: { ...blessing, area: 'self', heal: 450, on: NEEDIEST_FRIEND },
  learnt: [
    timed(10000, { buffs: [buffs.mending], on: THE_TROOP }),
    timed(9000, { buffs: [buffs.shield], on: NEEDIEST_FRIEND }),
    timed(11000, {
      script: grown => `{bbAliveTime:10000,bbHpPercent:${grown(4000)},bbAttackPercent:${grown(6000)},makeBB}`,
    }),
  ],
});
// The two totems of the last special share one damage of 60. The first strikes every 1000 and
// lasts 3100, which leaves a little room after the third beat; the second has no `every` and shows
// an effect at its end.
fighter(1010, {
  ...ranged('skill_arrow'),
  big: {
    shot: { effect: 'skill_sun', by: EmitterType.RandomTarget, amount: 3 },
    hitEffect: 'skill_hit',
    sound: 'shot',
    damage: 140,
  },
  learnt: [
    {
      special: {
        every: 6000,
        shot: { effect: 'skill_arrow', by: EmitterType.RandomTarget },
        sound: 'shot',
        damage: 150,
      },
    },
    passive({ status: [STATUS.critRate, 1500] }),
    {
      special: {
        every: 13000,
        hitEffect: 'skill_hit',
        totem: [
          {
            effect: 'skill_totem',
            at: TotemPlace.MainTarget,
            lasts: 3100,
            every: 1000,
            blast: { circle: 4 },
          },
          {
            effect: 'skill_totem',
            endEffect: 'skill_blast',
            at: TotemPlace.AmongEnemies,
            lasts: 1500,
            blast: { circle: 14 },
          },
        ],
        damage: 60,
      },
    },
  ],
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
  learnt: [
    timed(10000, { buffs: [buffs.mending] }),
    passive({ when: WHEN.knocked, script: '{blockThisStrike}' }, { when: WHEN.begin, buffs: [buffs.steady] }),
    passive({ when: WHEN.begin, on: BACK_ROW, status: [STATUS.lessDamage, 1000] }),
  ],
});
// `reach` has to follow the spread, or the 20 of `ranged` would replace the 12. The fire then
// reaches 22, further than he stands from his target.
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
  learnt: [
    passive({ when: WHEN.struck, coolDown: 3000, on: THE_OTHER, buffs: [buffs.burning] }),
    passive({ when: WHEN.death, whose: WHOSE.enemy, limit: 5, status: [STATUS.attackUp, 800] }),
    passive({ when: WHEN.halfLost, status: [STATUS.anger, 600] }),
  ],
});

// Flying swords look for their rows under numbers of their own.
const SWORD = { attackEvent: 250102012, skill: 250105101 };
/**
 * The second of his skill ids belongs to the first thing he learns, the swords. The sword rows
 * grow with that skill.
 */
const [, KAITOS_SWORDS] = skillIdsOf(1005);
rows(q_skill_atkevent, [
  {
    ...attackCells({ shot: { effect: 'skill_blade', speed: 55 }, hitEffect: 'skill_hit' }),
    q_id: SWORD.attackEvent,
  },
]);
// Takes the bare levels from `activeLevels`, since `activeSkill` would write them under ids of its
// own choosing. The three levels get 250105101 to 250105103, with 7000, 8400 and 10500 as their
// stored damage. `q_id` comes after the spread so that nothing replaces it.
rows(
  q_skills,
  activeLevels(KAITOS_SWORD, KAITOS_SWORDS).map((level, i) => ({ ...level, q_id: SWORD.skill + i })),
);
