/*
 * Checks how many rewards the own guild's row shows, depending on whether the guild has entered
 * and holds a rank.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_gvg_award } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { ResCrossGvgInfoMsg } from '../../../protocol/crossGuildWar';
import { Window_GVG_2 } from './weekWindows';

test.each([
  ['that leads', { signup: 1, rank: 1 }, 3],
  ['without a rank', { signup: 1 }, 1],
  ['that has not entered', {}, 0],
])('a guild %s reads which rewards are its own', (_, news, rewards) => {
  const { tell } = givenPlayer();
  // Rank 1 falls into the first tier with three rewards. A guild that entered but has no rank gets
  // the last tier's single one, and a guild that hasn't entered gets none.
  given(q_gvg_award, [
    { q_id: 1, q_range_begin: 1, q_range_end: 1, q_rank_day_awards: '-1,5;-2,5;-3,5' },
    { q_id: 2, q_range_begin: 2, q_range_end: 99999999, q_rank_day_awards: '-1,5' },
  ]);
  tell(new ResCrossGvgInfoMsg(news));
  expect(givenDialog(Window_GVG_2).part('n8/n3').children).toHaveLength(rewards);
});
