/*
 * Builds the tables of the run: one road of segments, the stages with what each waits for, two
 * chapters and the texts. The lists above are turned into rows as the module loads, and ids come
 * from the position in a list wherever none is given.
 */
import {
  FIRST_STAGE,
  q_temple_run_cfg,
  q_temple_run_chapter,
  q_temple_run_stage,
  q_temple_run_stage_info,
  q_temple_run_team,
  RoadKind,
} from '../../src/data/config/adventure/breakThroughProtoMgr';
import { rows } from './content';
import { DIAMONDS, GOLD } from './items';
import { say } from './say';
import { stages } from './stages';
import { texts } from './texts';

/**
 * Text and not numbers, since a side goes straight into q_param.
 */
const [LEFT, RIGHT] = ['-1', '1'];
const LARGEST_GAIN = 400;

/**
 * The kind of gain comes first, its amount second: plus(5) is "1,5" and times(2) is "2,2".
 */
const plus = (value: number) => `1,${value}`;
const times = (value: number) => `2,${value}`;
/**
 * Left gate, then right: the first pair of the road becomes "1,5;2,2".
 */
const gates = (left: string, right: string) => ({ q_type: RoadKind.gates, q_param: `${left};${right}` });
const monsters = (q_count: number) => ({ q_type: RoadKind.monsters, q_count });

/** Who always takes the better gate meets the boss with about 150; who takes the worse doesn't get there. */
const segments = [
  gates(plus(5), times(2)),
  monsters(6),
  gates(plus(20), plus(4)),
  { q_type: RoadKind.roadblock, q_param: LEFT },
  gates(plus(6), times(2)),
  monsters(16),
  { q_type: RoadKind.needle, q_param: '10,20;40,15' },
  { q_type: RoadKind.champion, q_param: RIGHT, q_count: 20 },
  gates(times(2), plus(10)),
  monsters(30),
  { q_type: RoadKind.roadblock, q_param: RIGHT },
  gates(plus(5), plus(40)),
  { q_type: RoadKind.champion, q_param: LEFT, q_count: 25 },
  monsters(25),
  gates(plus(30), plus(8)),
  { q_type: RoadKind.boss, q_count: 60 },
];

/** Each with the stage of the campaign that it waits for, counted through. */
const runs = [
  [FIRST_STAGE, 0],
  [102, 0],
  [103, 2],
  [201, 4],
  [202, 8],
  [203, 12],
];

rows(q_temple_run_cfg, [{ q_id: 1, q_param: `${GOLD},3000;${DIAMONDS},10` }]);
// Ids 1 to 16 in the order of the road, the boss last. A segment put in between moves the ids of
// all behind it.
rows(
  q_temple_run_stage,
  segments.map((segment, i) => ({ q_id: i + 1, ...segment })),
);
// Rows 1 to 400 that carry nothing but their id.
rows(
  q_temple_run_team,
  Array.from({ length: LARGEST_GAIN }, (_, i) => ({ q_id: i + 1 })),
);
rows(q_temple_run_chapter, [
  { q_id: 1, q_need_stage: 103 },
  { q_id: 2, q_need_stage: 203 },
]);
// Each run names the one after it, and the last, 203, gets 0. What a run waits for is counted from
// 1: run 103 with its 2 takes the id of stages[1], while 0 looks at stages[-1], finds nothing and
// falls back to 0.
rows(
  q_temple_run_stage_info,
  runs.map(([q_id, needed], i) => ({
    q_id,
    q_next_stage: runs[i + 1]?.[0] ?? 0,
    q_need_exped: stages[needed - 1]?.id ?? 0,
  })),
);

texts({
  220009: say('Skip', 'Выйти'),
  220010: say('You have broken through!', 'Вы прорвались!'),
  220016: say('Nobody is left to run.', 'Бежать больше некому.'),
  220017: say('Give up', 'Сдаться'),
  220018: say('Try again', 'Ещё раз'),
  220019: say('Leave this run?', 'Прервать забег?'),
});
