import {
  chapterOf,
  q_exped_target_reward,
  q_expedition_main,
  q_expedition_stage,
} from '../../src/data/config/campaignTables';
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_main_hook_cfg } from '../../src/data/config/mainHookProto';
import { roadPlaces } from '../art/road';
import { rows } from './content';
import { gearId, piecesOf } from './gear';
import { BREAKTHROUGH_STONE } from './items';
import { sayLike } from './say';
import { chapters, STAGES, stages } from './stages';
import { Ticket } from './summon';

// The way through the world: its maps, what a troop earns while it waits there, and rewards for coming far.

rows(
  q_expedition_main,
  chapters.map(({ id, name }) => ({
    q_key: id,
    q_name: `Chapter ${id} · ${name} `,
    q_picture: `chapter${id}.jpg`,
  })),
);

const dropOf = (chapter: number) => 100 + chapter;

/** The idle fight finds each of these once an hour. */
rows(
  q_sgl_zone_drop,
  chapters.map(({ id }) => ({
    q_id: dropOf(id),
    q_show: `${BREAKTHROUGH_STONE},${2 * id};${gearId(id, id)},1;${piecesOf(1000 + id)},1;1500460001,1`,
  })),
);

const places = chapters.flatMap(({ id }) => roadPlaces(id, STAGES));

rows(
  q_expedition_stage,
  stages.map(({ id }, number) => ({
    q_stageId: id,
    q_nextStage: stages[number + 1]?.id ?? -1,
    q_pos: places[number].join(','),
    q_hookGold: 12 + 3 * number,
    // A quick fight is worth about two levels: more would open too much at once.
    q_hookExp: 1 + Math.floor(number / 8),
    q_hookGodExp: 6 + 2 * number,
    q_hookFarWar: 1,
    q_hookItemDrop: dropOf(chapterOf(id)),
  })),
);

/** One each five stages. */
const REWARDS = ['-2,100', `${Ticket.high},3`, '-1,20000', '1500470002,1', '1500450202,1'];
rows(
  q_exped_target_reward,
  stages
    .filter((_, number) => number % 5 === 4)
    .map(({ id }, i) => ({
      q_id: i + 1,
      q_type: chapterOf(id),
      q_need: id,
      q_reward: REWARDS[i % REWARDS.length],
    })),
);

rows(q_main_hook_cfg, [{ q_id: 1, q_max_time: 12 * 3600, q_guide_time: 180, q_godfire_map: 4 }]);

// The blank parts a chapter's name from a stage's, which the offline report writes right behind it.
sayLike(/^Chapter (\d+) · (.+) $/, 'Глава $1 · $2 ');
