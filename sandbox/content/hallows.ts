/*
 * Builds all tables for hallows when imported, out of two short lists: the hallows with their
 * skills, and the halos that each of them has. Level and stage rows are calculated, and the tables
 * find each other through ids made from hallow, halo place, stage and level. Three items pay for
 * growth: dust for levels and stages, sparks for halos, oil for refining. The order matters, since
 * the buffs and skill templates are made while the list of hallows is built, before the rows that
 * use their ids.
 */
import * as tables from '../../src/data/config/holyLand/hallowTables';
import {
  q_holyrelic_desc,
  q_holyrelic_halo_desc,
  q_holyrelic_skill_desc,
} from '../../src/data/config/modeTextTables';
import { rows, upTo } from './content';
import { activeSkill, buff } from './fight/outcomeRows';
import { BY_ATTACK, filled, filledBuff } from './fight/templates';
import { GOLD, items } from './items';
import { say } from './say';
import { texts } from './texts';

export const HALLOW_DUST = 1500500161;
export const HALO_SPARK = 1500630002;
export const REFINING_OIL = 1500630003;

items({
  [HALLOW_DUST]: {
    name: say('Hallowed dust', 'Святая пыль'),
    icon: 'bag',
    quality: 3,
    about: say('Raises the level of a hallow.', 'Повышает уровень святыни.'),
    ways: ['campaign'],
  },
  [HALO_SPARK]: {
    name: say('Halo spark', 'Искра ореола'),
    icon: 'sun',
    quality: 4,
    about: say('Makes a halo shine brighter.', 'Ореол сияет от неё ярче.'),
    ways: ['campaign'],
  },
  [REFINING_OIL]: {
    name: say('Refining oil', 'Закалочное масло'),
    icon: 'drop-orange',
    quality: 4,
    about: say('Refines a hallow.', 'Закаляет святыню.'),
    ways: ['campaign'],
  },
});

// q_getway_desc of each hallow names this key, so the two must be renamed together.
texts({ hallowWay: say('Found in {0}', 'Где найти: {0}') });

/**
 * With five stages this gives 25 levels in all. The skill, level and stage tables are all
 * calculated from it, so their limits move together.
 */
const LEVELS_A_STAGE = 5;
const STAGES = [0, 1, 2, 3, 4];
const TOP_LEVEL = LEVELS_A_STAGE * STAGES.length;
const TOP_HALO_LEVEL = 10;
/** Per cent that each of the first stages adds to a skill, whose text has room for three gains. */
const STAGE_GAIN = 10;
/**
 * Caps the stages that strengthen a skill. The fifth stage, number 4, raises the level limit but
 * adds no further gain.
 */
const GAINS = 3;
/**
 * Passed as `on` by the skills that heal, shield or strengthen the troop. Thunder Horn, which hits
 * enemies, leaves it out.
 */
const OWN_TEAM = 2;
const WON_IN_ADVENTURE = 1;
const STATUS = { attackUp: 330, shield: 704 };

/**
 * Wraps a buff in a skill that applies it. The buff's id has to appear twice, filled in among the
 * skill's own buffs and as text in q_buff_template_ids.
 */
const buffFor = (on: number, id: number) =>
  filled(activeSkill({ buffs: [filledBuff(id, 1)], on }), { q_buff_template_ids: String(id) });

/** `percent` is the one value of its skill at level 1. */
const hallows = [
  {
    name: say('Thunder Horn', 'Громовой рог'),
    about: say('Blown once, it is heard for a week.', 'Протрубишь раз, а слышно неделю.'),
    thing: 'horn',
    skillName: say('Thunderclap', 'Раскат грома'),
    does: say(
      "Hits all enemies with {0}% of the leader's attack.",
      'Наносит всем врагам урон в {0}% атаки лидера.',
    ),
    percent: 60,
    skill: filled(activeSkill({ script: '{collectAllTarget,doStatusWithTarget:101}', row: BY_ATTACK }), {
      q_fixed_index: 1,
    }),
  },
  {
    name: say('Cup of Dew', 'Чаша росы'),
    about: say('It is full again every morning.', 'Каждое утро она снова полна.'),
    thing: 'cup',
    skillName: say('Morning Rain', 'Утренний дождь'),
    does: say("Heals the troop by {0}% of the leader's attack.", 'Лечит отряд на {0}% атаки лидера.'),
    percent: 80,
    skill: filled(activeSkill({ heal: 80, on: OWN_TEAM }), { q_fixed_index: 1 }),
  },
  {
    name: say('Night Lantern', 'Ночной фонарь'),
    about: say('Nothing bad gets into its light.', 'В его свет не войдёт ничто дурное.'),
    thing: 'lantern',
    skillName: say('Circle of Light', 'Круг света'),
    does: say("Shields the troop with {0}% of the leader's attack.", 'Даёт отряду щит в {0}% атаки лидера.'),
    percent: 90,
    skill: buffFor(
      OWN_TEAM,
      buff({
        name: say('Lantern light', 'Свет фонаря'),
        about: say('Takes the next blows.', 'Принимает удары на себя.'),
        icon: 'lantern',
        seconds: 6,
        status: [STATUS.shield, 90, 'attack'],
        effect: ['buff_shield', 'body'],
      }),
    ),
  },
  {
    name: say('Crown of Courage', 'Корона отваги'),
    about: say('Too large for anybody, and yet it fits.', 'Всем велика и всем впору.'),
    thing: 'crown',
    skillName: say('Royal Command', 'Королевский приказ'),
    does: say(
      "Raises the troop's attack by {0}% for 6 seconds.",
      'На 6 секунд повышает атаку отряда на {0}%.',
    ),
    percent: 15,
    skill: buffFor(
      OWN_TEAM,
      buff({
        name: say('Courage', 'Отвага'),
        about: say('Hits harder.', 'Бьёт сильнее.'),
        icon: 'crown',
        seconds: 6,
        status: [STATUS.attackUp, 1500],
        effect: ['buff_strength', 'ground'],
      }),
    ),
  },
].map((hallow, i) => ({ ...hallow, id: i + 1 }));

/** Every hallow has these, one with each of its first stages. */
const halos = [
  { name: say('Halo of Might', 'Ореол мощи'), icon: 'sword', attribute: 10, each: 40 },
  { name: say('Halo of Life', 'Ореол жизни'), icon: 'heart', attribute: 2, each: 400 },
  { name: say('Halo of Calm', 'Ореол покоя'), icon: 'shield', attribute: 12, each: 25 },
  { name: say('Halo of Luck', 'Ореол удачи'), icon: 'star', attribute: 122, each: 50 },
];
/**
 * Hallow 2 has the halos 201 to 204. The last two digits belong to the place, so the ids of one
 * hallow follow one another without a gap.
 */
const haloId = (hallow: number, place: number) => 100 * hallow + place + 1;

/**
 * Ids of text rows. stageGain shares its table with the skill texts, which use the hallow ids 1 to
 * 4, so it must stay clear of them.
 */
const Text = { halo: 1, stageGain: 9 };

// q_desc and q_skill_name hold an id, not words: both lead to the row of the hallow in
// q_holyrelic_desc, where the description and the skill's name stand side by side. Hallow 1 lists
// its halos as "101,102,103,104".
rows(
  tables.q_holyrelic,
  hallows.map(({ id, name, thing }) => ({
    q_id: id,
    q_name: name,
    q_desc: id,
    q_img: thing,
    q_icon: thing,
    q_mod: `hallow_${thing}`,
    q_main_ui_effect: `hallow_${thing}_ui`,
    q_order: id,
    q_getway: `${WON_IN_ADVENTURE},${id}`,
    q_getway_desc: 'hallowWay',
    q_halo_id: halos.map((_, place) => haloId(id, place)).join(','),
    q_skill_tag: id,
    q_skill_icon: thing,
    q_skill_name: id,
    q_skill_cd: 10_000 + 1000 * id,
  })),
);

rows(
  q_holyrelic_desc,
  hallows.map(({ id, about, skillName }) => ({ q_id: id, q_desc0: about, q_desc1: skillName })),
);
rows(q_holyrelic_halo_desc, [{ q_id: Text.halo, q_desc: say('{0} of the troop +{1}', '{0} отряда +{1}') }]);
rows(q_holyrelic_skill_desc, [
  ...hallows.map(({ id, does }) => ({ q_id: id, q_desc: does })),
  { q_id: Text.stageGain, q_desc: say('Stage {0}: {1}% stronger.', 'Ступень {0}: сильнее на {1}%.') },
]);

// The slice keeps at most the last eleven levels up to the stage's limit: stage 0 has 1 to 5,
// stage 1 has 1 to 10, stage 2 has 5 to 15. The template is the same in all rows of a hallow; the
// strength of a level is in q_skill_p1 and the texts.
rows(
  tables.q_holyrelic_skill,
  hallows.flatMap(({ id, percent, skill }) =>
    STAGES.flatMap(stage =>
      // the levels of the stage before are there for its preview
      upTo(LEVELS_A_STAGE * (stage + 1))
        .slice(-2 * LEVELS_A_STAGE - 1)
        .map(level => {
          // Each level adds 4% of the starting value, and the stage multiplies the result. Thunder
          // Horn at stage 2 and level 11 has 60 × 1.4 × 1.2 = 100.8, rounded to 101, which becomes
          // 10100 in q_skill_p1.
          const value = Math.round(
            percent * (1 + (level - 1) / 25) * (1 + (Math.min(stage, GAINS) * STAGE_GAIN) / 100),
          );
          // The text id stands before the bar and its values after it, so gain(2) is "9|2,10". The
          // three gains are the same in every row, whatever its stage.
          const gain = (at: number) => `${Text.stageGain}|${at},${STAGE_GAIN}`;
          return {
            q_id: tables.getSkillId(id, stage, level),
            q_skill_des1: `${id}|${value}`,
            q_skill_des2: gain(1),
            q_skill_des3: gain(2),
            q_skill_des4: gain(3),
            // the same in short, without the gains
            q_skill_des5: `${id}|${value}`,
            q_skill_template_id: skill,
            q_skill_p1: String(100 * value),
          };
        }),
    ),
  ),
);

// A row's cost is paid for leaving that level: 2 dust and 1000 gold at level 1, and nothing at 25,
// where there is no next one.
rows(
  tables.q_holyrelic_level,
  upTo(TOP_LEVEL).map(level => ({
    q_id: level,
    q_cost: level < TOP_LEVEL ? `${HALLOW_DUST},${2 * level};${GOLD},${1000 * level}` : '',
    q_power: 200 * level,
  })),
);
// Stage 0 allows levels up to 5, stage 4 up to 25. The first four stages each unlock a skill step
// and a halo, counted from 1; the last one has 0 for both and no cost.
rows(
  tables.q_holyrelic_break,
  STAGES.map(stage => ({
    q_id: stage,
    q_maxLv: LEVELS_A_STAGE * (stage + 1),
    q_cost: stage < STAGES.length - 1 ? `${HALLOW_DUST},${30 * (stage + 1)}` : '',
    q_power: 800 * stage,
    q_unlock_skill: stage < 4 ? stage + 1 : 0,
    q_unlock_halo: stage < halos.length ? stage + 1 : 0,
  })),
);

for (const { id } of hallows) {
  halos.forEach(({ name, icon, attribute, each }, place) => {
    const q_halo_id = haloId(id, place);
    // Links the halos of one hallow in order. The last gets 0, because adding 1 would give an id
    // that no halo has.
    const q_next_id = place < halos.length - 1 ? q_halo_id + 1 : 0;
    rows(tables.q_holyrelic_haloinfo, [
      { q_id: q_halo_id, q_halo_name: name, q_halo_icon: icon, q_halo_desc: Text.halo, q_next_id },
    ]);
    // Halo 203 at level 10 has the id 20310 and the attributes "12,250". Two digits are left for
    // the level, so it must stay below 100.
    rows(
      tables.q_holyrelic_halo,
      upTo(TOP_HALO_LEVEL).map(level => ({
        q_id: 100 * q_halo_id + level,
        q_halo_id,
        q_halo_level: level,
        q_halo_attrs: `${attribute},${each * level}`,
        q_halo_power: 120 * level,
        q_cost: level < TOP_HALO_LEVEL ? `${HALO_SPARK},${level}` : '',
      })),
    );
  });
}

rows(tables.q_refine_cost, [
  { q_id: 1, q_cost_item: `${REFINING_OIL},2`, q_atrrs: '10,10;2,100', q_power: 60 },
]);
rows(tables.q_refine_level, [
  { q_id: 1, q_lv_limit: 5 },
  { q_id: 10, q_lv_limit: 15 },
  { q_id: 20, q_lv_limit: 30 },
]);
// The demands rise with the position: the three spirits ask for q_skill_lv 8, 16 and 24. A fourth
// would ask for 32, more than TOP_LEVEL.
rows(
  tables.q_holyspirit,
  ['leaf', 'moon', 'sun'].map((q_pic, i) => ({
    q_id: i + 1,
    q_pic,
    q_skill_lv: 8 * (i + 1),
    q_halo_lv: 10 * i + 6,
    q_refine_lv: 10 * i + 5,
    q_atrrs: '110,200;102,200',
    q_power: 1000 * (i + 1),
  })),
);
// The player's levels from which hallows are refined, and have spirits.
rows(tables.q_holyrelic_cfg, [
  { q_id: 101, q_param: '30' },
  { q_id: 102, q_param: '50' },
]);
