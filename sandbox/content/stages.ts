import {
  q_expedition_mon_build,
  q_hook_mon_build,
  q_lvattr_base,
  q_mgroup,
  q_monster_model,
  q_sglzone_mon_factor,
} from '../../src/data/config/monsterTables';
import { rows } from './content';
import { Maps, mapNames } from './maps';
import { monsterKinds } from './monsterKinds';
import { POINTS } from './properties';
import { sayAll, sayLike } from './say';

/** A monster: its number, kind, element, and attack, life and defence in per cent. */
const monsters = [
  [1, 'slime', 1, 80, 90, 70],
  [2, 'mushroom', 3, 85, 110, 90],
  [3, 'goblin', 4, 100, 100, 100],
  [4, 'golem', 5, 90, 150, 140],
  [5, 'dragon', 2, 130, 130, 110],
] as const;
/** What skills summon when they name no other pet. */
const PET = 107;
const BOSS = 3;
const bossOf = (monster: number) => monster + 100;

rows(
  q_monster_model,
  monsters.flatMap(([id, kind, q_ele, attack, life, defence]) => {
    const { god, name, model } = monsterKinds[kind];
    const monster = {
      q_id: id,
      q_name: name,
      q_ele,
      q_type: 1,
      q_quality: 2,
      q_addgod: god,
      q_featureid: model,
      q_faceid: kind,
      q_body_r: 1,
      q_scale: 100,
      q_exp: 10,
      q_r_attack: attack * 100,
      q_r_maxhp: life * 100,
      q_r_defence: defence * 100,
    };
    const boss = {
      q_id: bossOf(id),
      q_name: `Great ${name}`,
      q_type: BOSS,
      q_quality: 5,
      q_scale: 150,
      q_r_maxhp: life * 300,
    };
    const pets = kind === 'slime' ? [{ ...monster, q_id: PET, q_scale: 70, q_exp: 0 }] : [];
    return [monster, { ...monster, ...boss }, ...pets];
  }),
);

/** As a hero's. */
const HIT_RATE = 9500;
const LEVELS = 330;
const attributesAt = (level: number) => ({
  q_maxhp: 550 + 150 * level,
  q_attack: 41 + 9 * level,
  q_defence: 12 + 3 * level,
  /** So much defence halves the damage. */
  q_defend_param: 440 + 60 * level,
});
rows(
  q_lvattr_base,
  Array.from({ length: LEVELS }, (_, i) => ({
    q_id: i + 1,
    ...attributesAt(i + 1),
    q_hitRate: HIT_RATE,
    q_Star: Math.min(1 + Math.floor(i / 30), 10),
    q_skilllv: '1,1,1,1',
  })),
);

/** Monsters that are as strong as their level. */
const USUAL_FACTOR = 1;
const usualFactor = {
  q_id: USUAL_FACTOR,
  q_r_maxhp: 10_000,
  q_r_attack: 10_000,
  q_r_defence: 10_000,
  // It only counts for the power that is shown, of which a hero's usual aim is no part either.
  q_r_hitRate: -HIT_RATE,
  q_r_maxhp_show: 10_000,
  q_r_attack_show: 10_000,
};
rows(q_sglzone_mon_factor, [usualFactor]);

/** Groups 1 to 5 are packs of one kind, 101 to 105 a boss with its friends. */
rows(
  q_mgroup,
  monsters.flatMap(([id], i) => {
    const [friend] = monsters[(i + 1) % monsters.length];
    return [
      { q_id: id, q_monGroup: `${id},3;${friend},2` },
      { q_id: bossOf(id), q_monGroup: `${friend},2;${bossOf(id)},1;${id},2` },
    ];
  }),
);

/** The lands of the campaign. Each is a chapter with ten stages. */
export const chapters = [
  { id: 1, name: mapNames.meadow, map: Maps.meadow },
  { id: 2, name: mapNames.wood, map: Maps.wood },
  { id: 3, name: mapNames.sands, map: Maps.sands },
  { id: 4, name: mapNames.frost, map: Maps.frost },
  { id: 5, name: mapNames.twilight, map: Maps.twilight },
] as const;
export const STAGES = 10;
const stageId = (chapter: number, stage: number) => chapter * 10000 + stage;

/** All stages on the way. */
export const stages = chapters.flatMap(({ id, map }) =>
  Array.from({ length: STAGES }, (_, i) => ({ id: stageId(id, i + 1), map })),
);

rows(
  q_hook_mon_build,
  stages.map(({ id, map }, number) => ({
    q_id: id,
    q_map: map,
    q_mon_info: [0, 1, 2]
      .map(wave => `${1 + ((number + wave) % monsters.length)},${1 + 3 * number},1`)
      .join(';'),
  })),
);

/**
 * Some late bosses bring weaker friends, against whom further troops must fight. A troop is announced when the first
 * stage of its land is won, and is needed at the second.
 */
const TROOPS: Readonly<Record<number, number>> = {
  40002: 2,
  40010: 2,
  50002: 3,
  50008: 2,
  50009: 2,
  50010: 3,
};
/** These two fall to whoever has followed the tutorial. For the third more than one hero must have grown. */
const FIRST_BOSSES = [2, 5];
/** So many bosses the tutorial leads through. */
const FIRST_LESSONS = 5;
/** How strong each kind's boss and his friends are on the same level, in per cent of the goblins. */
const strengths = [83, 93, 100, 120, 105];
/** What everybody has from the start is worth so many levels. */
const HEAD_START = 4;
/**
 * Of which level a boss has his life and attack. Each is stronger than the last: the weaker kinds get more levels. They
 * grow as fast as the heroes of a newcomer who raises them now and then; from the second land on he has also the stones
 * of the daily dungeons.
 */
function strengthOf(number: number): number {
  const ofGoblins = number < STAGES ? 9.5 + 4.1 * number : 30 + 5.2 * number;
  const level = Math.round((100 * ofGoblins) / strengths[number % strengths.length]) - HEAD_START;
  return FIRST_BOSSES[number] ?? level;
}
/**
 * Each third boss is hard for whoever has only raised levels now and then. A star, a better hero, the day's dungeons or a
 * quick fight are enough then.
 */
const toughnessOf = (number: number) => (number > FIRST_LESSONS && number % 3 === 2 ? 1.5 : 1);

/** The level that players see, about that of the heroes who win. */
const bossLevel = (number: number) => 2 + 2 * number;
/** The power that players see, about that of the troops who win: they go by nothing else. */
const shownPower = (number: number) =>
  toughnessOf(number) * ((number < STAGES ? 4000 : 13_000) + 1400 * number);

/** Makes a boss and his friends as strong as they are to be, whatever their level says. */
function factorOf(number: number) {
  const own = attributesAt(bossLevel(number));
  const wanted = attributesAt(strengthOf(number));
  const toughness = toughnessOf(number);
  const defence = (wanted.q_defence / wanted.q_defend_param) * (own.q_defend_param / own.q_defence);

  const [id, , , ...boss] = monsters[number % monsters.length];
  const [, , , ...friend] = monsters[id % monsters.length];
  /** Of all five, in per cent of one: the boss counts with his two like, and has thrice their life. */
  const [attacks, lives, defences] = [3, 5, 3].map((count, i) => count * boss[i] + 2 * friend[i]);
  const ofDefence = POINTS.defence * own.q_defence * defence * defences;
  const ofOthers = POINTS.life * own.q_maxhp * lives + POINTS.attack * own.q_attack * attacks;
  const shown = Math.round((10_000 * (100 * shownPower(number) - ofDefence)) / ofOthers);
  return {
    ...usualFactor,
    q_id: stages[number].id,
    q_r_maxhp: Math.round((10_000 * toughness * wanted.q_maxhp) / own.q_maxhp),
    q_r_attack: Math.round((10_000 * toughness * wanted.q_attack) / own.q_attack),
    q_r_defence: Math.round(10_000 * defence),
    q_r_maxhp_show: shown,
    q_r_attack_show: shown,
  };
}
rows(
  q_sglzone_mon_factor,
  stages.map((_, number) => factorOf(number)),
);
const troopsAt = (stage: number) => TROOPS[stage] ?? 1;

rows(
  q_expedition_mon_build,
  stages.map(({ id }, number) => ({
    q_id: id,
    q_troopNum: troopsAt(id),
    q_mon_info: Array.from({ length: troopsAt(id) }, (_, round) => {
      const strength = round ? [2 + number, USUAL_FACTOR] : [bossLevel(number), id];
      return [bossOf(1 + ((number + round) % monsters.length)), ...strength].join();
    }).join(';'),
    q_stopTime: '30,20',
    q_levelTime: '15,10',
    q_level: strengthOf(number),
    q_show_lv: bossLevel(number),
  })),
);

sayAll({ 'Great Stone Head': 'Каменный великан', 'Great Young Dragon': 'Дракон-переросток' });
sayLike(/^Great (Jelly|Toadstool|Goblin)$/, '$1-великан');
