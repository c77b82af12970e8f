/*
 * Sets up the statues that players take from guardians and from whose titles they gain attributes.
 * One list of statues feeds two tables: the titles with their attributes, and the promotions, in
 * which each statue's guards have a column of their own. Tasks reward the number of statues taken.
 * The rest registers prices, the level that opens the mode, and texts.
 */
import {
  GbsId,
  GbsSetting,
  q_statue_cfg,
  q_statue_promotion,
  q_statue_task,
  q_statue_title,
} from '../../src/data/config/copies/gbsProtoMgr';
import { q_cfgzone_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { DIAMONDS, GOLD, HONOUR } from './items';
import { monsterKinds } from './monsterKinds';
import { say, sayLike } from './say';
import { texts } from './texts';
import { descriptionOf } from './zones';

/**
 * Serves both as the number of promotion rows and as the setting below, so the limit can't point
 * past the last row.
 */
const TOP_PROMOTION = 30;
/**
 * The attribute numbers used in the titles' strings.
 */
const [ATTACK, LIFE] = [110, 102];
const { slime, mushroom, goblin, golem, dragon } = monsterKinds;

/** Each statue: its title, its guardian's name, the kind that he is of, his group of monsters, and the grade. */
const statues = [
  [GbsId.epic1, say('The Patient', 'Терпеливый'), say('Jelly Warden', 'Страж-слизень'), slime, 101, 1],
  [GbsId.epic2, say('The Watchful', 'Бдительный'), say('Grove Warden', 'Страж рощи'), mushroom, 102, 1],
  [GbsId.epic3, say('The Cunning', 'Хитроумный'), say('Goblin Warden', 'Страж-гоблин'), goblin, 103, 1],
  [GbsId.legend1, say('The Unbroken', 'Несломленный'), say('Stone Warden', 'Каменный страж'), golem, 104, 2],
  [GbsId.legend2, say('The Fearless', 'Бесстрашный'), say('Wild Warden', 'Дикий страж'), goblin, 103, 2],
  [GbsId.god, say('The Supreme', 'Верховный'), say('Dragon Warden', 'Страж-дракон'), dragon, 105, 3],
] as const;

// The grade multiplies the bonus: a statue of grade 2 gives 110,300;102,500. The monster group is
// skipped here, as only the promotions need it.
rows(
  q_statue_title,
  statues.map(([q_id, q_title_name, q_bot_name, kind, , q_level]) => ({
    q_id,
    q_title_name,
    q_bot_name,
    q_guardian_model: kind.god,
    q_level,
    q_attr: `${ATTACK},${150 * q_level};${LIFE},${250 * q_level}`,
  })),
);

// The columns q_mon_info1 to q_mon_info6 follow the order of the list, not the statues' ids, so
// reordering it would change whose guards stand where. Levels start at 15 for each grade and rise
// by 4: grade 1 begins at 15, and grade 3 ends at 45 + 116 = 161.
rows(
  q_statue_promotion,
  Array.from({ length: TOP_PROMOTION }, (_, i) => ({
    q_id: i + 1,
    ...Object.fromEntries(
      statues.map(([, , , , group, grade], column) => [
        `q_mon_info${column + 1}`,
        `${group},${15 * grade + 4 * i},1`,
      ]),
    ),
  })),
);

rows(q_statue_cfg, [
  { q_id: GbsSetting.ticketPrice, q_value: '50' },
  { q_id: GbsSetting.ticketsForSale, q_value: '5' },
  { q_id: GbsSetting.topPromotion, q_value: String(TOP_PROMOTION) },
]);

/** So many statues must be taken for each task, by its number from 1 on. */
export const STATUE_TASKS = [1, 3, 10] as const;

// Rewards grow with the statues needed: the task for 3 gives 150 diamonds, 300 honour and 30000
// gold.
rows(
  q_statue_task,
  STATUE_TASKS.map((wins, i) => ({
    q_id: i + 1,
    q_desc: `Statues taken: ${wins}`,
    q_reward: `${DIAMONDS},${50 * wins};${HONOUR},${100 * wins};${GOLD},${10_000 * wins}`,
  })),
);
// The pattern must match the descriptions built above word for word. The number goes in twice, to
// be shown and to stand before the three Russian forms, which 1, 3 and 10 all need.
sayLike(/^Statues taken: (\d+)$/, 'Захватите $1 {$1/статую/статуи/статуй}');

rows(q_funcopen, [
  { q_id: 1715, q_title: say('Statues', 'Статуи'), q_needlv: 18, q_ui_type: PageUIType.grabStatue },
]);
rows(q_cfgzone_desc, [
  { q_id: descriptionOf('copyGbs'), q_desc: say('Take a statue, bear its title', 'Статуя даёт титул') },
]);

texts({
  116008: say('Who has taken it', 'Кто её захватывал'),
  116009: say('Promotion {0}', 'Усиление {0}'),
  116013: say(' +{0}', ' +{0}'),
  116017: say('Tasks', 'Задания'),
});
